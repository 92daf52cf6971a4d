// What pigs do: wander, run, eat, wallow, bathe.
#include "minigames/location1/pig/pig.h"

#include "assets/loaders.h"
#include "core/sounds.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/looks.h"
#include "framework/walkers.h"
#include "framework/win_show/win_show.h"

#include <cmath>
#include <numbers>

namespace {

// A leap takes this many steps. leap_ counts down from it, and hops() is true until it reaches 0.
constexpr int leap_lasts = 24; // steps

Walker on_foot() {
    return {load_sprite("sprites/spr_pigs_mini2_pig_mud_front.json"),
            load_sprite("sprites/spr_pigs_mini2_pig_mud_back.json")};
}
Walker afloat() {
    return {load_sprite("sprites/spr_pigs_mini3_pig_front.json"), load_sprite("sprites/spr_pigs_mini3_pig_back.json")};
}
}

void obj_pig::create() {
    way_ = on_foot();
    set_picture(way_.front);
    has_manners(*this, {.touched = [this] { hop(); }});
    // The creator in mud.cpp sets zone only after create(), so the first walk is left to an alarm
    // instead of starting here.
    alarm[next_walk] = 1;
    alarm[next_puddle] = 3 * second; // it looks round first
}

void obj_pig::step() {
    Base::step();
    if (!mouse_down) depth = -y;
    // The callback is moved out of then_ before it runs, so it may start another walk and store a
    // new one. Calling an empty std::function throws, so whatever starts a walk or a jump must
    // also set then_.
    if (jump_.step(*this) || way_.step(*this)) std::exchange(then_, {})();
    if (state == State::bathing && !is_flying() && one_in(240)) hop();
    leap_ = std::max(leap_ - 1, 0);
    make_sounds();
}

// Adds the height of a big jump to that of a small hop, which follows half a sine wave: with leap_
// at 24 it is 0, at 12 it peaks at 55, and at 0 it is down again.
void obj_pig::pose_ready() {
    const double hop = std::sin(std::numbers::pi * leap_ / leap_lasts);
    const double height = jump_.height() + 55 * hop;
    lift_off(*this, height, 14 * hop);
    for (const std::string_view leg : {"front_near", "front_far", "hind_near", "hind_far"}) {
        auto bone = skeleton().bone_in_parent(leg);
        if (!bone || bone->yscale >= 1) continue; // only in water and mud are they drawn up
        // Legs stretch as the pig rises: a leg at 0.4 becomes 0.9 at height 10, and from height 20
        // on any leg is at full length.
        bone->yscale = std::min(bone->yscale + height / 20, 1.);
        skeleton().set_bone(leg, *bone);
    }
}

void obj_pig::make_sounds() {
    const auto& motion = skeleton();
    if (state == State::running) global::sm->play_file("game/snd_pigs_mini1_run");
    if (state == State::eating && motion.passed(motion.frames() / 2)) global::sm->play_file("game/snd_pigs_mini1_eat");
    // Quietly: with several pigs about, one is always grunting, and the spoken words must be understood.
    if (state == State::wandering && one_in(91))
        sound::set_gain(global::sm->play_file("game/snd_pigs_mini1_touch"), 0.4);
    if (state == State::bathing && one_in(91)) global::sm->play_file("game/snd_pigs_mini3_swim");
}

void obj_pig::on_alarm(int timer) {
    // Walking and resting keep each other going: on arrival rest() sets this same alarm for 10 to
    // 60 steps later.
    if (timer == next_walk) go(free_place(), move_speed, "Walk", [this] { rest(random_int(10, 60)); });
    if (timer == next_puddle) want_swim = true;
    if (timer == end_of_bath) jump_out();
}

// --- ways -------------------------------------------------------------------------------------------------------
void obj_pig::go(Point to, double speed, std::string_view motion, std::function<void()> then) {
    way_.head_for(*this, to, speed, look(motion));
    // Replaces a callback still waiting from an earlier walk, which then never runs.
    then_ = std::move(then);
}
// Only sets the alarm; the walk itself starts in on_alarm(). That makes it fit to be called from a
// then_ callback.
void obj_pig::wander() {
    state = State::wandering;
    alarm[next_walk] = 1;
}
// Passes goal() rather than place(), so a walking pig counts at the spot it is heading for.
Point obj_pig::free_place() const {
    return open_place(*this, &obj_pig::goal, 180, [this] { return zone(*this); });
}
// With -1 the alarm stays off, and the pig stands until something calls wander() or sets it
// moving.
void obj_pig::rest(int steps) {
    way_.stop(*this, look("Idle"));
    alarm[next_walk] = steps;
}
void obj_pig::run_to(Point to, double speed, std::function<void()> then) {
    state = State::running;
    // A walk that is still due would otherwise replace the run and its callback.
    alarm[next_walk] = -1;
    go(to, speed, "Run", std::move(then));
}
// A muddy pig uses a second set of motions: "Walk" becomes "WalkGraz". The name is built when a
// motion starts, so in_mud has to be changed before that.
std::string obj_pig::look(std::string_view motion) const { return std::string(motion) + (in_mud ? "Graz" : ""); }

// --- food and mud -----------------------------------------------------------------------------------------------
void obj_pig::eat() {
    state = State::eating;
    set_picture(way_.front);
    xscale = 1;
    skeleton().play("Eat");
}
// Sets no end of its own: the puddle's alarm in mud.cpp calls leave_mud() later.
void obj_pig::wallow() {
    state = State::wallowing;
    set_picture(load_sprite("sprites/spr_pigs_mini2_pig_mud_swim.json"));
    global::sm->play_file("game/snd_pigs_mini2_pig_dirty", {.overlap = true});
    global::sm->play_file("game/snd_pigs_mini2_pig_puddle_jump", {.overlap = true});
}
void obj_pig::leave_mud() {
    in_mud = true;
    alarm[next_puddle] = 10 * second;
    wander();
}

// --- the bath ---------------------------------------------------------------------------------------------------
void obj_pig::press() {
    if (state != State::bathing) return Base::press();
    if (is_flying() || hops()) return;
    minigame()->helped();
    hop();
    // Each tap shortens the bath by two seconds, so 7 seconds left become 5. With less than two
    // left it ends on the next step; the lower limit of 1 keeps the alarm from being switched off.
    alarm[end_of_bath] = std::max(int(alarm[end_of_bath]) - 2 * second, 1);
}
void obj_pig::hop() {
    // A touch in mid-leap is heard but does not restart the leap, which would make the pig drop
    // suddenly.
    if (!hops()) leap_ = leap_lasts;
    global::sm->play_file(state == State::bathing ? "game/snd_pigs_mini3_wash" : "game/snd_pigs_mini1_touch",
                          {.overlap = true});
}
void obj_pig::pressed() {
    set_home(place());
    rest(-1);
    global::sm->play_file("game/snd_pigs_mini1_touch", {.overlap = true});
}
Point obj_pig::held_place(Point wanted) const {
    Box zone = view_box();
    zone.top = 120;
    return clear_place(wanted, zone);
}

void obj_pig::bathe(Point water) {
    state = State::bathing;
    minigame()->helped();
    // Counts from take-off, so the flight to the water is part of the bath.
    alarm[end_of_bath] = (in_mud ? 10 : 4) * second;
    global::sm->play_file("game/snd_pigs_mini3_wash", {.overlap = true});
    fly_to(water, [this] {
        way_ = afloat();
        set_picture(way_.front);
        rest(1);
    });
}

void obj_pig::jump_out() {
    if (is_flying()) { // not in the water yet
        alarm[end_of_bath] = 1;
        return;
    }
    // Settled before in_mud is cleared, because the landing callback needs the answer. During the
    // reward show a muddy pig stays muddy and no success is counted.
    const bool is_washed = in_mud && !exists<obj_controller_reward_show>();
    if (is_washed) in_mud = false;
    state = State::jumping;
    leap_ = 0;
    alarm[end_of_bath] = -1;
    way_ = on_foot();
    set_picture(way_.front);
    xscale = 1;
    // Stops the swimming and the next walk, so that neither replaces then_ during the jump. It
    // also asks for "Idle", hence "Leap" has to come after it.
    rest(-1);
    skeleton().play(look("Leap"));
    mt_prec = true; // a touch between it and its shadow is meant for whoever stands there
    global::sm->play_file("game/snd_pigs_mini3_swim", {.overlap = true});
    jump_.start(-10);
    then_ = [this, is_washed] {
        can_drag = true;
        mt_prec = false;
        wander();
        if (is_washed) minigame()->success();
    };
}
