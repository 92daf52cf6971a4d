// What the pig collects, and what goes wrong. Nothing stops it for long.
#include "special_games/pig_race/race.h"

#include <fmt/format.h>

namespace {
/// What happens at an obstacle that simply stops the pig.
struct Halt {
    std::string_view obstacle, animation, sound;
    std::string_view chips;
    int count;
    std::string_view skin = {};
    enum { hurts, carries, throws_up } from_above = hurts; // when the pig lands on it
    bool breaks = false;
    bool blown = false; // how the pig shakes it off
};
constexpr Halt halts[]{
    {"spr_stone", "stone", "stone", "stone", 20, "", Halt::carries},
    {"spr_fences", "stone", "stone", "splinter", 14, "", Halt::carries},
    {"spr_watermelon", "punch_start", "watmel", "watermelon", 20, "skin_2", Halt::throws_up, true},
    {"spr_pumpkin", "punch_start", "pumpk", "pumpkin", 20, "skin_4", Halt::throws_up, true},
    {"spr_hayProps", "punch_start", "hempth", "straw", 40, "skin_0", Halt::hurts, true},
    {"spr_flour", "punch_start", "flore", "flour", 14, "skin_1", Halt::hurts, true},
    {"spr_cactus", "punch_start", "stone", "spine", 20, "skin_5", Halt::hurts, false, true},
    {"spr_ball", "ball", "ball", "", 0, "", Halt::throws_up},
};
/// how near, in units, the fan and the banana start to work
constexpr double over_fan = 25, on_banana = 40;

obj_prog_race& bar() { return *first<obj_prog_race>(); }
}

// --- gathering --------------------------------------------------------------------------------------------------

void obj_pigRacer::take(obj_pigItem& item) {
    bar().fly(item.picture(), item.place(), first<obj_pigRaceMain>()->adding_portion);
    dust().emit("sparkle", item.place(), 7);
    ++count_eated_food;
    pig_race.play_again("collect");
    if (state == State::diving) move = 9;
    destroy(item);
    fill_backpack();
    laugh(45);
}

void obj_pigRacer::laugh(int steps) {
    laughs_ = steps;
    if (steps > 0)
        skeleton().set_attachment("pig_mouth", "laugh");
    else
        skeleton().release_slot("pig_mouth");
}

void obj_pigRacer::fill_backpack() {
    if (state == State::unloading || state == State::watching) return;
    const double full = bar().expected();
    const int load = less(0.85, full) ? 3 : less(0.6, full) ? 2 : less(0.3, full) ? 1 : 0;
    skeleton().set_attachment("bag_4", fmt::format("bag_{}", load));
}

/// Up to three vegetables fall out, if it had any.
void obj_pigRacer::spill() {
    bar().progressAdd += progDec;
    if (bar().progress > 0)
        for (int n = std::min(3, count_eated_food); n > 0; --n, --count_eated_food)
            ::create<obj_pig_drop>(x, y - 50, depth - 1);
    fill_backpack();
}

// --- running into things ----------------------------------------------------------------------------------------

void obj_pigRacer::meet(obj_barrier& it) {
    if (it.touch || (state != State::running && state != State::jumping && state != State::jumping_twice)) return;
    if (it.what == "spr_smola") return stick_in_tar();
    if (it.what == "spr_dry") return be_blown(it);
    if (it.what == "spr_treeProps") return trip_over_log(it);
    if (it.what == "spr_banan") return slip(it);

    const Halt& halt = *std::ranges::find(halts, it.what, &Halt::obstacle);
    const bool from_above = imp > 0;
    if (from_above && halt.from_above == Halt::throws_up) return bounce_on(it);
    it.touch = true;
    if (from_above && halt.from_above == Halt::carries) {
        imp = 0;
        return void(pig_race.play_again("down"));
    }
    blown_next_ = halt.blown;
    floury_ = it.what == "spr_flour";
    stumble(halt.animation, halt.sound);
    stop();
    if (!halt.skin.empty()) skeleton().set_skin(halt.skin);
    if (halt.count > 0) dust().emit(halt.chips, it.bounds().middle(), halt.count);
    if (halt.breaks)
        destroy(it);
    else if (it.what == "spr_ball")
        it.fly_off();
}

void obj_pigRacer::stumble(std::string_view animation, std::string_view sound) {
    be(state, animation);
    laugh(0);
    pig_race.play_again(sound);
    spill();
}

void obj_pigRacer::bounce_on(obj_barrier& it) {
    it.touch = it.squeeze = true;
    pig_race.play_again("ball");
    be(State::jumping, "jump");
    imp = -15;
    puff("jump", 3);
}

void obj_pigRacer::stick_in_tar() {
    if (state != State::running) return;
    move = 5;
    rise = false;
    smola_ = 3;
    skeleton().speed = 0.5;
    if (one_in(4)) dust().emit("tar", {x + 30, y - 4});
}

void obj_pigRacer::be_blown(obj_barrier& it) {
    if (std::abs(x - it.x) > over_fan) return;
    it.touch = true;
    stumble("dry_start", "flore");
    state = State::caught;
    imp = move = 0;
    rise = false;
    blown_next_ = true;
    skeleton().set_skin("skin_3");
}

/// The pig turns a somersault over the log, which rolls back underneath.
void obj_pigRacer::trip_over_log(obj_barrier& it) {
    it.touch = true;
    it.ximp = -12, it.dump = 0.4;
    if (state != State::running && imp > 0) {
        imp = 0;
        return void(pig_race.play_again("down"));
    }
    state = State::running;
    imp = move = 0;
    rise = false;
    stumble("brevno", "treeProp");
    ximp_ = 18, xdump_ = 0.5;
}

void obj_pigRacer::slip(obj_barrier& it) {
    if (std::abs(x - it.x) > on_banana) return;
    it.touch = true;
    it.ximp = 10;
    state = State::running;
    imp = move = 0;
    rise = false;
    stumble("banan", "banan");
    skeleton().speed = 1.2;
    ximp_ = 9, xdump_ = 0.1;
}

// --- and on -----------------------------------------------------------------------------------------------------

void obj_pigRacer::animation_end(std::string_view name, int) {
    if (name == "punch_start" || name == "dry_start") {
        skeleton().play(blown_next_ ? "punch_finish_1" : "punch_finish_0");
        skeleton().speed = 1.6;
        return void(pig_race.play_again("head"));
    }
    const bool at_cart = state == State::unloading || state == State::watching;
    if (at_cart && name != "idle") {
        skeleton().hold_at_end(false);
        return skeleton().play("idle");
    }
    const bool over =
        name == "stone" || name == "banan" || name == "brevno" || name == "ball" || name.starts_with("punch_finish");
    if (over && !at_cart) run();
}

void obj_pigRacer::animation_event(std::string_view name, int) {
    if (name == "dyrt") {
        dust().emit("dirt", {x - 44, y - 2}, 4);
        pig_race.play_again("dirt");
    } else if (name == "dry") {
        dust().emit(floury_ ? "flour" : "leaf", {x, y - 50}, floury_ ? 5 : 10);
    }
}
