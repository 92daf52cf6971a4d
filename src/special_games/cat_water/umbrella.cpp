// Turning the umbrella: with the lever, with the umbrella itself, and as the hand shows it.
#include "core/developer.h"
#include "engine/graphics/draw.h"
#include "framework/help_hand.h"
#include "framework/looks.h"
#include "special_games/cat_water/garden.h"

using input::Key, input::key_down;

namespace {
constexpr double above_cat = 100;
constexpr double quickly = 0.35, gently = 0.165; // how much of the turn is made in each step
constexpr double in_reach = 125;                 // how near the lever a finger has to go down

/// The hand holds the lever.
bool is_shown() {
    const auto* hand = first<obj_all_help>();
    return hand->presses() && hand->hint()->from.object() == garden().joystick->knob.get();
}
}

// --- the umbrella -----------------------------------------------------------------------------------------------

void obj_umbrella::create() {
    set_picture(cat_water.picture("umbrella"));
    stick_ = cat_water.picture("umbrella_stick");
    paw_ = cat_water.picture("umbrella_paw");
    angle = 90;
}

/// The finger that came last steers; the other one may just be resting there.
void obj_umbrella::press() { by_lever = false; }

void obj_umbrella::step() {
    auto& lever = *garden().joystick;
    if (turns_itself || is_shown()) {
        go_to_nearest_drop();
    } else if (lever.is_held() && (by_lever || !is_held())) {
        if (const auto wanted = lever.wanted()) {
            lever.dir = *wanted;
            angle += quickly * turn_between(angle, lever.dir);
        }
    } else if (is_held()) {
        follow_finger();
    } else if (is_developer() && key_down(Key::left) != key_down(Key::right)) {
        angle = std::clamp(angle + (key_down(Key::left) ? 5 : -5), 30.0, 150.0);
    }
    move_to(garden().cat->place() + toward(angle, above_cat));
    pushed_ = std::max(pushed_ - 0.12, 0.0);
    alpha = toward_by(alpha, garden().cat->follow_plate() ? 0.25 : 1, 0.05); // so that the meal can be seen
}

/// A finger below the cat's head steers as if it were above the head.
void obj_umbrella::follow_finger() {
    auto& cat = *garden().cat;
    double there = ::direction({cat.x, cat.bounds().top}, finger());
    if (there > 185) there = 370 - there;
    garden().joystick->dir = there;
    angle += quickly * turn_between(angle, there);
}

/// Turns towards the nearest drop.
void obj_umbrella::go_to_nearest_drop() {
    const Point cat = garden().cat->place();
    const auto* drop = nearest<obj_drop>(cat);
    if (!drop) return;
    angle = std::clamp(angle + gently * turn_between(angle, ::direction(cat, drop->place())), 10.0, 170.0);
    garden().joystick->dir = angle;
}

void obj_umbrella::draw() const {
    Placement there = placement();
    const Point back = toward(angle, -7 * pushed_);
    there.x += back.x, there.y += back.y;

    // The stick reaches from the cat's paw into the dome; its hook points away from the arm.
    constexpr double stick_length = 148; // as it is drawn
    const auto& cat = *garden().cat;
    const Point paw = bone_place(cat, "grip"), dome = there.to_room({66, 0});
    draw_picture(stick_, 0, {paw.x, paw.y, distance(paw, dome) / stick_length, -1, ::direction(paw, dome)},
                 {white, alpha});
    draw_at(there);
    draw_picture(paw_, 0, {paw.x, paw.y, cat.xscale, cat.yscale, cat.angle});
}

// --- the lever --------------------------------------------------------------------------------------------------

void obj_joystick_knob::create() {
    set_picture(cat_water.picture("j"));
    xscale = yscale = 0.6;
}

void obj_joystick::create() {
    set_picture(cat_water_moving.picture("umbrella_antenna"));
    xscale = yscale = 0.5;
    hit_box = Box::around({}, 2 * in_reach / xscale, 2 * in_reach / yscale);
    skeleton().speed = 0;
    handle_bar_ = cat_water.picture("j1");
    knob = ::create<obj_joystick_knob>(x, y, depth - 1);
}

void obj_joystick::press() {
    garden().umbrella->by_lever = true;
    move_to(finger());
    skeleton().speed = 1;
}

std::optional<double> obj_joystick::wanted() const {
    if (distance(finger(), place()) < 4) return {};
    return ::direction({0, 75}, {finger().x - x, 0});
}

void obj_joystick::step() {
    if (is_held()) return;
    move_to(mix(place(), {xstart, ystart}, 0.4));
    if (skeleton().passed(skeleton().frames())) skeleton().speed = 0;
}

void obj_joystick::end_step() {
    knob->move_to(place() + toward(dir, handle_bar_.width()));
    knob->angle = dir - 90;
}

void obj_joystick::draw() const {
    draw_self();
    draw_picture(handle_bar_, 0, {x, y + 2, 1, 1, dir});
}
