// Building the lama's shelter: twelve parts come out of the strip, and finally its gate opens.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "framework/building.h"
#include "framework/controller.h"
#include "framework/props.h"
#include "framework/walkers.h"

#include <fmt/format.h>

namespace {
constexpr GameFolder folder{"games/lama/mini1/sprites/", "games/lama/mini1/sounds/lama_game1_"};
/// The shelter that the lama dreams of until she has it.
struct obj_lama1_wish : Object<obj_lama1_wish, obj_decor> {};

/// The lama waits behind it, and looks over its wall until the roof is on. Then she walks round it to the gate, where
/// the shelter's own picture shows her moving in.
struct obj_lama1_tenant : Object<obj_lama1_tenant, obj_default_walking_animal> {
    void create() override {
        set_picture(load_sprite("games/lama/mini2/sprites/lama_character.json"));
        wait();
    }
    void wait() {
        move_to({xstart, ystart});
        visible = true;
        stand();
    }
    void move_in(std::function<void()> then) {
        walk_to({850, 366}, 1.7, [this, then = std::move(then)] {
            walk_to({850, 434}, 1.7, [this, then] {
                visible = false;
                then();
            });
        });
    }
};

struct obj_lama1_tilt : Object<obj_lama1_tilt, obj_building> {
    void create() override {
        set_picture(folder.picture("lama_building_tilt"));
        reach = 330;
        build(1, 12);
    }
    Part part(int n) const override {
        const bool stands_beside = n == 7, is_wide = n == 4;
        return {.picture = fmt::format("games/lama/mini1/sprites/item_{}", n),
                .place = stands_beside ? Point{928, 267} : place(),
                .fin_scale = is_wide ? 0.5 : 1};
    }
    void installs(int n) override { folder.play_again("item_{}", n); }
    void complete() override {
        first<obj_lama1_wish>()->visible = false;
        first<obj_lama1_tenant>()->move_in([this] {
            folder.play("gate_action");
            play_closing([] { global::sm->play_file("games/lama/mini2/sounds/lama_game2_lama_2"); });
        });
    }
};

struct obj_controller_lama_game1 : Object<obj_controller_lama_game1, obj_parrent_game_controller> {
    Ref<obj_lama1_tilt> shelter;
    LastingSound ambient{"games/lama/mini2/sounds/lama_game_ambient"};

    void create() override {
        Base::create();
        max_progress = 12;
        win_delay = 5 * second; // time for her to move in
        shelter = ::create<obj_lama1_tilt>(512, 288, -500);
        constexpr Point bushes[] = {{872, 472}, {170, 485}};
        for (int i = 0; i < 2; ++i) put_decor(folder.picture("bush_{}", i), bushes[i], shelter->depth - 1 - i);
        put_decor<obj_lama1_wish>(folder.picture("wish"), {396, 112}, shelter->depth + 1);
        ::create<obj_lama1_tenant>(600, 352, shelter->depth + 2);
        say("lama_g1_building");
    }
    void step() override { ambient.play(true); }
    void fresh_start() override {
        shelter->clear();
        first<obj_lama1_wish>()->visible = true;
        first<obj_lama1_tenant>()->wait();
    }
    Hint idle_hint() override { return shelter->next_part(); }
};
const MinigameRoom rm_lama_game1{"rm_lama_game1", "lama", 1, [] { create<obj_controller_lama_game1>(0, 0); },
                                 Banner::middle_top};
}
