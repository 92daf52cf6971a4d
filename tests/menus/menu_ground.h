// A game at its menus, with every room that they lead to and packs that a test can remove.
#pragma once

#include "assets/downloader.h"
#include "assets/music.h"
#include "assets/packs.h"
#include "core/animals.h"
#include "core/housekeeping.h"
#include "core/navigation.h"
#include "core/rooms.h"
#include "core/settings.h"
#include "headless.h"

#include <list>
#include <set>
#include <string>

/// Every pack is there unless it is listed as missing, and nothing ever arrives by itself.
struct FewPacks : PackService {
    std::set<std::string, std::less<>> missing;
    double bytes_lacking = 0; // on a full disk
    bool cannot_write = false;
    bool check(std::string_view pack) const override { return !missing.contains(pack); }
    int download(std::string_view) override { return 1; }
    PackProgress progress(int) const override {
        if (bytes_lacking > 0) return {.state = PackState::failed, .no_room = true};
        if (cannot_write) return {.state = PackState::failed, .cannot_write = true};
        return {.state = PackState::running};
    }
    double lacking(std::span<const std::string_view>) const override { return bytes_lacking; }
    void cancel(int) override {}
};

/// Makes an empty room with this name if the game has none.
inline void make_sure_of_room(std::string name, const RoomFacts& facts = {}) {
    static std::list<std::string> names;
    static std::list<GameRoom> rooms;
    if (!find_room(name)) rooms.emplace_back(names.emplace_back(std::move(name)), facts, [] {});
}

struct MenuGround : Headless {
    explicit MenuGround(How how = {}) : Headless(std::move(how)) {
        auto few = std::make_unique<FewPacks>();
        packs = few.get();
        set_remote_assets(std::move(few));
        global::last_pause_room = nullptr;
        global::screen_switch_end = true;
        startup_set();
        create<obj_music_new>(0, 0);
        create<obj_variable_stash>(0, 0);
        create<obj_mtPool>(0, 0);
        create<obj_downloader>(0, 0);
        create<obj_screan_switcher>(0, 0, -14999);
        steps();
    }
    ~MenuGround() { set_remote_assets(nullptr); }

    /// Removes packs; go to the menu after this.
    void lose(std::set<std::string, std::less<>> all) {
        packs->missing = std::move(all);
        destroy_all<obj_downloader>();
        create<obj_downloader>(0, 0);
    }
    bool comes_to(std::string_view room) {
        return until([&] { return current_room()->name == room; }, 120);
    }

    FewPacks* packs;
};
