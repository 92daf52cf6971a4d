// Building the snake's terrarium: nine parts come out of the strip, and finally its lid closes.
#include "framework/building.h"
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "framework/answers.h"
#include "framework/controller.h"

#include <fmt/format.h>

namespace {
constexpr struct {
    Point place;
    double size; // in the hand, relative to its size in the strip
} parts[] = {{{536, 398}, 2.7}, {{543, 235}, 2.7}, {{542, 369}, 2.7},  {{700, 330}, 1.55}, {{601, 263}, 2.3},
             {{537, 253}, 2.7}, {{554, 82}, 1.45}, {{349, 153}, 1.35}, {{902, 292}, 1.45}};

constexpr Box around_the_tank{262, 100, 900, 550};

/// Waits beside the terrarium and looks forward to it.
struct obj_snake_mini_1 : Object<obj_snake_mini_1> {
    void create() override { set_picture(load_sprite("sprites/obj_snake_mini_1.json")); }
};

struct obj_snake_construction : Object<obj_snake_construction, obj_building> {
    static constexpr double waiting_speed = 1.35;

    void create() override {
        set_picture(load_sprite("games/tesk_4/snake/mini1/terrarium_for_snace.json"));
        stage = "stage_";
        panel = ::create<obj_items_panel>(0, 0, -1000);
        panel->place_full = true;
        panel->panel_alpha = 0.65;
        panel->panel_width = 262;
        panel->delta_x = 80;
        build(0, std::size(parts) - 1);
        skeleton().speed = waiting_speed;
        has_manners(*this, {});
    }
    /// In the terrarium is in the terrarium, wherever the part belongs there.
    bool fits(const obj_building_part& one) const override {
        return around_the_tank.has(one.place()) || Base::fits(one);
    }
    Part part(int n) const override {
        const auto picture = fmt::format("games/tesk_4/snake/mini1/item_{}", n);
        return {
            .picture = picture, .place = parts[n].place, .fin_scale = parts[n].size, .behind = picture + "_outline"};
    }
    void installs(int n) override {
        skeleton().speed = 2;
        const auto sound = fmt::format("games/tesk_4/snake/mini1/snd_snake_game1_inst{}", n + 1);
        sound::set_pitch(global::sm->play_file(sound), 1.5);
    }
    void complete() override {
        first<obj_snake_mini_1>()->skeleton().play("action");
        play_closing();
    }
    void wakes() override { skeleton().speed = waiting_speed; }
};

struct obj_controller_snake_game1 : Object<obj_controller_snake_game1, obj_parrent_game_controller> {
    Ref<obj_snake_construction> terrarium;

    void create() override {
        Base::create();
        max_progress = std::size(parts);
        win_delay = 60; // she leaps in, and the lid closes
        terrarium = ::create<obj_snake_construction>(510.5, 352.5, -500);
        ::create<obj_snake_mini_1>(512, 287.5, -505);
        say("snake_g1");
    }
    void fresh_start() override {
        terrarium->clear();
        first<obj_snake_mini_1>()->skeleton().play("idle");
        win_delay = 280; // from now on there is time for her dance, too
    }
    Hint idle_hint() override { return terrarium->next_part(); }
};
const MinigameRoom rm_snake_game1{"rm_snake_game1", "snake", 1, [] { create<obj_controller_snake_game1>(0, 0); }};
}
