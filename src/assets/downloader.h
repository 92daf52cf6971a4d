// The table of content packs, and the service that fetches the missing ones while the child plays.
#pragma once

#include "engine/world/world.h"

#include <span>
#include <string_view>

struct ContentPack {
    std::string_view path; // its folder
    int animal = 0;        // whose minigames it holds
    bool present = false;
    bool no_room = false;      // the disk was full when it should have come
    bool cannot_write = false; // its folder took nothing, and no pack has come since
};

namespace global {
/// In the order in which they are fetched.
std::span<const ContentPack> for_load();
/// The pack that is being fetched, even while the connection is gone; empty when there is none.
inline std::string_view resources_name;
}

bool is_pack_ready(std::string_view path);
/// The animals of location 1 come with the game.
bool is_pack_ready_for(int animal);
/// How many bytes have to be freed on a full disk before everything can come; 0 while it is not full.
double room_lacking();
/// Whether packs stay away because the game may not write where they belong.
bool cannot_write_packs();

/// Called with each pack that arrives while the game runs.
inline std::vector<std::function<void(const ContentPack&)>> when_pack_arrives;

struct obj_downloader : Object<obj_downloader> {
    double pr_cur = 0, pr_max = 0;         // bytes of the present or the last download
    bool is_begin_download_animal = false; // an animal's pack was started

    bool resources_loading() const { return request_ != 0; }
    bool have_not_completed_downloads() const;
    /// Starts with the next missing pack if the room allows it, or stops.
    void check_to_start_download();

    void create() override;
    void step() override;
    void room_start(bool) override { check_to_start_download(); }

  private:
    void start_next();
    void follow_download();
    void be_idle();

    int request_ = 0;
    int row_ = 0;            // the one being fetched, or the one where the search for the next begins
    int download_timer_ = 0; // steps
};
