// Building the rabbit's hutch: twelve parts come out of the strip, and finally the rabbit moves in.
#include "framework/building.h"
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/rooms.h"
#include "engine/world/hits.h"
#include "framework/controller.h"
#include "framework/props.h"
#include "minigames/location3/rabbit/rabbit.h"

#include <fmt/format.h>

namespace {
constexpr GameFolder folder{"games/rabbit/mini2/sprites/", "games/rabbit/mini2/sounds/snd_"};
constexpr int parts = 12;

/// The rabbit waiting for its house, and its thought. In the end the hutch's own picture shows it moving in.
struct obj_rabbit_2_tenant : Object<obj_rabbit_2_tenant, obj_decor> {};

struct obj_rabbit_2_cage : Object<obj_rabbit_2_cage, obj_building> {
    void create() override {
        set_picture(folder.picture("building_cage"));
        build(1, parts);
    }
    Part part(int n) const override {
        return {.picture = fmt::format("games/rabbit/mini2/sprites/item_{}", n),
                .place = place(),
                .fin_scale = n == 1 ? 0.7 : 1};
    }
    /// Anywhere on the hutch, or close beside it.
    bool fits(const obj_building_part& one) const override { return gap(one.bounds(), bounds()) < 200; }
    void installs(int) override { folder.play_again("cage_detail_matching"); }
    void complete() override {
        folder.play("the_rabbit_jumps_into_open_cage");
        for (auto& one : all<obj_rabbit_2_tenant>()) one.visible = false;
        play_closing();
    }
};

struct obj_controller_rabbit_game2 : Object<obj_controller_rabbit_game2, obj_parrent_game_controller> {
    Ref<obj_rabbit_2_cage> cage;

    void create() override {
        Base::create();
        max_progress = parts;
        win_delay = 6 * second; // time for the rabbit to move in
        cage = ::create<obj_rabbit_2_cage>(542, 325, -900);
        auto& tenant = put_decor<obj_rabbit_2_tenant>(load_sprite(rabbit_skeleton), {890, 505}, -901);
        tenant.xscale = tenant.yscale = 0.97;
        put_decor<obj_rabbit_2_tenant>(folder.picture("wish"), {918, 290}, -899);
        say("rabbit_g2_cell");
    }
    void fresh_start() override {
        cage->clear();
        for (auto& one : all<obj_rabbit_2_tenant>()) one.visible = true;
    }
    Hint idle_hint() override { return cage->next_part(); }
};
const MinigameRoom rm_rabbit_game2{"rm_rabbit_game2", "rabbit", 2, [] { create<obj_controller_rabbit_game2>(0, 0); },
                                   Banner::middle_top};
}
