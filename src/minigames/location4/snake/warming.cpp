// Warming the eggs: the child taps until the gauges for air and water are full, and little snakes hatch.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/curves.h"
#include "framework/motion.h"
#include "framework/props.h"
#include "framework/win_show/win_show.h"

namespace {
constexpr GameFolder folder{"games/tesk_4/snake/mini4/"};

/// An arrow, a lamp or a pane, moved and lit by whatever created it.
struct obj_snake_4_arrow : Object<obj_snake_4_arrow> {};

/// Each tap pushes its arrow on until it is full. Until then, its lamp blinks.
struct obj_snake_4_regulator : Object<obj_snake_4_regulator, mtObj> {
    struct Look {
        double y;
        std::string_view picture, warning;
        std::string_view scale, level;
    };
    void build(const Look&);
    void clear() { prg_ = 0; }
    double progress() const { return prg_; }
    bool correct() const { return at_least(prg_, 1); }

    void press() override;
    void step() override;

  private:
    double prg_ = 0;
    Ref<Instance> arrow_inst_, light_instance_, indicator_instance_;
    seq_struct blink_{15};
};
constexpr double gauge_x = 887, home_x = 417; // the eggs' home stands aside for buttons too large to miss
constexpr double lamp_below = 92;
constexpr double empty = 43, full = -55; // heights of the arrow
constexpr double a_push = 0.135;         // of a tap
constexpr obj_snake_4_regulator::Look air{205, "thermometer5", "tr_5", "thermometer1", "tr_1"};
constexpr obj_snake_4_regulator::Look water{401, "thermometer6", "tr_6", "thermometer2", "tr_2"};

struct obj_snake_4_snakes : Object<obj_snake_4_snakes> {
    void clear();
    /// The warmer and wetter it gets, the more the eggs stir.
    void stir() { wobble_.start(); }

    void create() override;
    void step() override;
    void on_alarm(int) override { minigame()->success(); }

  private:
    bool start_ = false; // they are hatching
    Wobble wobble_;
};

struct obj_controller_snake_game4 : Object<obj_controller_snake_game4, obj_parrent_game_controller> {
    LastingSound squeak{folder.sound("snd_snake_game4_squeak")};

    void create() override;
    void step() override;
    void fresh_start() override;
    Hint idle_hint() override;
};
const MinigameRoom rm_snake_game4{"rm_snake_game4", "snake", 4, [] { create<obj_controller_snake_game4>(0, 0); }};

bool all_correct() {
    for (const auto& one : all<obj_snake_4_regulator>())
        if (!one.correct()) return false;
    return true;
}

// --- the scene --------------------------------------------------------------------------------------------------
Instance& stands(const Picture& picture, Point at, double depth) {
    return put_decor<obj_snake_4_arrow>(picture, at, depth);
}

void obj_controller_snake_game4::create() {
    Base::create();
    max_progress = 3;
    win_delay = 2.5 * second; // time for the little snakes to dance
    auto& home = stands(load_sprite("games/tesk_4/snake/mini2/terrarium.json"), {home_x, 352.5}, -1000);
    stands(folder.picture("thermometer7"), {gauge_x, 322}, -1048);
    for (const auto* look : {&air, &water}) ::create<obj_snake_4_regulator>(gauge_x, look->y, -1052).build(*look);
    auto& eggs = ::create<obj_snake_4_snakes>(home_x, 352.5, -1300);
    has_manners(home, {.touched = [&eggs] { // they hear who knocks
                    global::sm->play_file("games/tesk_4/snake/mini2/knock", {.overlap = true});
                    eggs.stir();
                }});
    stands(folder.picture("front_glass"), {home_x + 46.2, 331.6}, -1500);
    say("snake_g4");
}
void obj_controller_snake_game4::step() { squeak.play(!all_correct() && !exists<obj_controller_reward_show>()); }
void obj_controller_snake_game4::fresh_start() {
    for (auto& one : all<obj_snake_4_regulator>()) one.clear();
    first<obj_snake_4_snakes>()->clear();
}
Hint obj_controller_snake_game4::idle_hint() {
    for (auto& one : all<obj_snake_4_regulator>())
        if (!one.correct()) return {Hint::double_tap, one};
    return {};
}

// --- air and water ----------------------------------------------------------------------------------------------
void obj_snake_4_regulator::build(const Look& look) {
    set_picture(folder.picture(look.picture));
    light_instance_ = stands(folder.picture(look.warning), place(), depth + 2);
    stands(folder.picture(look.scale), {x, y + lamp_below}, depth + 1);
    indicator_instance_ = stands(folder.picture(look.level), {x, y + lamp_below}, depth);
    arrow_inst_ = stands(folder.picture("thermometer3"), place(), depth - 1);
    blink_.add_element({{0, 7, 15}, {0, 1, 0}});
    step(); // so that it stands at nothing from the first
}
void obj_snake_4_regulator::press() {
    if (correct()) return;
    minigame()->helped();
    play_click();
    prg_ = std::min(prg_ + a_push, 1.0);
    first<obj_snake_4_snakes>()->stir();
    if (correct()) minigame()->success();
}
void obj_snake_4_regulator::step() {
    if (!blink_.is_playing()) blink_.start_play();
    blink_.play();
    arrow_inst_->move_to(place() + Point{-66, mix(empty, full, prg_)});
    light_instance_->alpha = correct() ? 0 : blink_.value(0);
    indicator_instance_->alpha = prg_;
}

// --- the eggs ---------------------------------------------------------------------------------------------------
void obj_snake_4_snakes::create() {
    set_picture(folder.picture("snakes"));
    clear();
}
void obj_snake_4_snakes::clear() {
    start_ = false;
    skeleton().hold_at_end(false);
    skeleton().play("waiting");
}
void obj_snake_4_snakes::step() {
    double warmth = 0; // at most 2
    for (const auto& one : all<obj_snake_4_regulator>()) warmth += one.progress();
    yscale = wobble_.step(0.02 + 0.03 * warmth);
    if (!start_) skeleton().speed = 1 + warmth;
    if (start_ || !all_correct()) return;
    start_ = true;
    skeleton().speed = 1;
    skeleton().hold_at_end(true);
    skeleton().play("hatching");
    folder.play("snd_snake_game4_hatching_smoke");
    alarm[0] = 2.35 * second;
}
}
