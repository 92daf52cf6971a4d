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

constexpr double shelter_depth = -500;

/// The lama waits behind it, and looks over its wall until the roof is on. Then she walks round it and moves in.
struct obj_lama1_tenant : Object<obj_lama1_tenant, obj_default_walking_animal> {
    void create() override {
        set_picture(load_sprite("games/lama/mini2/sprites/lama_character.json"));
        wait();
    }
    void step() override {
        Base::step();
        depth = shelter_depth + (y > beside.y ? -0.5 : 2); // the bushes stay in front of her
    }
    void wait() {
        move_to({xstart, ystart});
        xscale = yscale = 0.74; // she fits through the gate and under the beam
        stand();
    }
    void move_in() {
        skeleton().speed = 2.5;
        walk_to(beside, pace, [this] { walk_to(at_the_corner, pace, [this] { go_to_the_gate(); }); });
    }

  private:
    static constexpr Point beside{825, 385}, at_the_corner{745, 500}, at_the_gate{552, 500}, inside{542, 438};
    static constexpr double pace = 2.4;
    void go_to_the_gate() {
        walk_to(at_the_gate, pace, [this] { hop_to(inside, 1.6, 22, [this] { be_glad(); }); });
    }
    void be_glad() {
        skeleton().speed = 1;
        play_then("o1_joy", [this] { stand(); });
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
        first<obj_lama1_tenant>()->move_in();
        folder.play("gate_action");
        play_closing([] { global::sm->play_file("games/lama/mini2/sounds/lama_game2_lama_2"); });
    }
};

struct obj_controller_lama_game1 : Object<obj_controller_lama_game1, obj_parrent_game_controller> {
    Ref<obj_lama1_tilt> shelter;
    LastingSound ambient{"games/lama/mini2/sounds/lama_game_ambient"};

    void create() override {
        Base::create();
        max_progress = 12;
        win_delay = 250; // time for her to move in
        shelter = ::create<obj_lama1_tilt>(512, 288, shelter_depth);
        constexpr Point bushes[] = {{872, 472}, {170, 485}};
        for (int i = 0; i < 2; ++i) put_decor(folder.picture("bush_{}", i), bushes[i], shelter->depth - 1 - i);
        put_decor<obj_lama1_wish>(folder.picture("wish"), {396, 112}, shelter->depth + 1);
        ::create<obj_lama1_tenant>(585, 312, shelter_depth + 2);
        say("lama_g1_building");
    }
    void step() override { ambient.play(true); }
    void fresh_start() override {
        shelter->clear();
        first<obj_lama1_wish>()->visible = true;
        first<obj_lama1_tenant>()->wait();
        win_delay = 280; // from the second shelter on she may take a little longer
    }
    Hint idle_hint() override { return shelter->next_part(); }
};
const MinigameRoom rm_lama_game1{"rm_lama_game1", "lama", 1, [] { create<obj_controller_lama_game1>(0, 0); },
                                 Banner::middle_top};
}
