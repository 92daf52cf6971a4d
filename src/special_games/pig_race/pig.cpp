// The racing pig: it runs by itself, and taps make it jump, jump again in the air, or dive.
#include "core/developer.h"
#include "core/events.h"
#include "core/navigation.h"
#include "core/settings.h"
#include "framework/answers.h"
#include "framework/help_hand.h"
#include "special_games/pig_race/race.h"
#include "special_games/shared/gifts.h"

#include <fmt/format.h>

namespace {

constexpr double full_speed = 15;   // units a step on the ground; act() has what it does in the air
constexpr double lively = 1.5;      // pace of its legs
constexpr double half_length = 50;  // from its middle to its front and back feet
constexpr double stands_below = 20; // below the road's upper edge, so that it runs in the middle of the road

void show_banner(bool on) {
    if (global::ad) interstitials.show_banner(on);
}
obj_road& road() { return *first<obj_pigRaceMain>()->road; }
obj_prog_race& bar() { return *first<obj_prog_race>(); }

const Meeting gathers{&obj_pigRacer::take}, runs_into{&obj_pigRacer::meet}, comes_to{&obj_pigRacer::enter};
}

void obj_pigRacer::create() {
    set_picture(pig_race.picture("pig_mini_game"));
    shadow_ = pig_race.picture("shadow");
    hit_box = Box{-52, -130, 62, 0};
    mt_global = true;
    has_manners(*this, {.voice = "pig"}); // for touches while it cannot jump
    y = ground();
    chase_.jump_to(place());
    run();
    fill_backpack();
}

double obj_pigRacer::ground() const { return road().footing(x - half_length, x + half_length).y + stands_below; }

void obj_pigRacer::be(State next, std::string_view animation, double speed) {
    state = next;
    count_ = 0;
    skeleton().hold_at_end(true);
    skeleton().play(animation);
    skeleton().speed = speed;
}

void obj_pigRacer::run() {
    be(State::running, "run", lively);
    skeleton().hold_at_end(false);
    skeleton().set_skin("default");
    rise = true;
    ximp_ = 0;
    floury_ = false;
}

void obj_pigRacer::land() {
    y = ground();
    imp = 0;
    be(State::running, "run", lively);
    skeleton().hold_at_end(false);
    move = full_speed;
    squash_ = 1;
    pig_race.play("down");
    puff("landing", 6);
}

// --- taps -------------------------------------------------------------------------------------------------------

void obj_pigRacer::global_press() {
    if (auto* help = first<obj_all_help>()) help->cancel();
    if (!nearly_there() && !is_on_frame_button(finger()) && !is_on_balloon(finger())) act();
}

bool obj_pigRacer::nearly_there() const {
    const auto* cart = last<obj_pigFinish>();
    return finish_ahead && cart && cart->x - x < 1000;
}

void obj_pigRacer::act() {
    if (smola_ > 0 || ximp_ > 0) return;
    if (state == State::running && skeleton().animation() == "run") {
        const double slope = turn_between(0, angle);
        be(State::jumping, "jump");
        imp = slope > 14 && slope < 30 ? -22 : -15; // uphill it has to jump higher
        move = 13;
        pig_race.play("jump");
        puff("jump", 3);
    } else if (state == State::jumping) {
        be(State::jumping_twice, "double_jumping");
        imp = -15;
        move = 12;
        pig_race.play("dubJmp");
        puff("jump", 3);
    } else if (state == State::floating) {
        be(State::diving, "dive_idle_in");
        skeleton().hold_at_end(false);
        move = 4;
    }
}

/// For developers: space taps, the arrow keys carry the pig.
void obj_pigRacer::key(input::Key key) {
    if (is_developer() && key == input::Key::space) act();
}
void obj_pigRacer::be_carried() {
    using input::Key, input::key_down;
    x += 20 * (key_down(Key::right) - key_down(Key::left));
    y += 5 * (key_down(Key::down) - key_down(Key::up));
}

// --- its way ----------------------------------------------------------------------------------------------------

void obj_pigRacer::step() {
    ++played_, ++count_;
    if (is_developer()) be_carried();
    if (rise && state != State::unloading) {
        move = std::min(move + 1, full_speed);
        rise = less(move, full_speed);
    }
    const auto* cart = last<obj_pigFinish>();
    if (finish_ahead && cart && cart->x - x < 800 && move > 0) move = std::clamp(move, 12.0, full_speed) - 0.5;
    if (smola_ > 0 && --smola_ == 0) rise = true, skeleton().speed = lively;
    if (smola_ > 0) pig_race.play("stick");

    x += move;
    if (ximp_ > 0) x += ximp_, ximp_ = std::max(ximp_ - xdump_, 0.0);

    switch (state) {
    case State::running:
    case State::caught:
    case State::shaking: follow_road(); break;
    case State::jumping:
    case State::jumping_twice:
    case State::stopped: fly(); break;
    case State::dropping:
    case State::floating:
    case State::diving:
    case State::leaping: swim(); break;
    case State::unloading:
    case State::watching: stand_at_cart(); break;
    }
    chase_.step(place());
}

/// If a mishap leaves it above a dip in the road, it falls; it does not jump.
void obj_pigRacer::follow_road() {
    const Footing feet = road().footing(x - half_length, x + half_length);
    y = std::min(y + 24, feet.y + stands_below);
    angle += std::clamp(turn_between(angle, feet.angle), -2.0, 2.0);
    if (state != State::running) return;
    if (skeleton().animation() == "run" && count_ % 5 == 0 && move > 8) puff("run");
    const bool slides = ximp_ > 0;
    if (slides) puff("slide");
    if (slides && count_ % 5 == 0) pig_race.play("hitt2");
    const auto* cart = last<obj_pigFinish>();
    if (finish_ahead && (!cart || cart->x - x < 450)) reach_finish();
}

void obj_pigRacer::fall(double gravity) {
    y += imp;
    imp += gravity;
}

void obj_pigRacer::fly() {
    fall();
    if (y < ground()) return;
    if (state != State::stopped) return land();
    y = ground();
    imp = 0;
    state = State::running; // the animation that stopped it plays on
}

void obj_pigRacer::stop() {
    move = 0;
    rise = false;
    imp = std::max(imp, 0.0);
    state = State::stopped;
}

void obj_pigRacer::end_step() {
    if (laughs_ > 0 && --laughs_ == 0) laugh(0);
    squash_ = std::max(squash_ - 0.08, 0.0);
    const double flat = 0.14 * std::sin(std::numbers::pi * squash_);
    xscale = 1 + flat * 0.7, yscale = 1 - flat;
}

void obj_pigRacer::draw() const {
    if (!lake_) { // the shadow shows how high it is
        const double high = std::max(ground() - y, 0.0);
        const Footing feet = road().footing(x - half_length, x + half_length);
        const double size = std::max(1 - high / 400, 0.3);
        draw_picture(shadow_, 0, {x, feet.y + stands_below, size, size, feet.angle}, {white, size});
    }
    draw_self();
}

void obj_pigRacer::puff(std::string_view type, int count) { dust().emit(type, {x - 40, y - 4}, count); }

// --- in the lake ------------------------------------------------------------------------------------------------

void obj_pigRacer::enter(obj_lake& lake) {
    if (lake.touch || imp < 0) return;
    lake.touch = true;
    lake_ = lake;
    if (state == State::running) imp = -4; // a small hop in
    be(State::dropping, "dive_down");
    skeleton().set_skin("default");
    move = ximp_ = 0;
    rise = false;
    smola_ = 0;
    pig_race.play("jump");
}

void obj_pigRacer::swim() {
    const double past = lake_ ? x - lake_->x : 1000, surface = lake_ ? lake_->y : ground();
    const auto leap = [&](double up, double on) {
        be(State::leaping, "dive_up");
        imp = up, move = on;
        pig_race.play("waterJmp");
        dust().emit("drop", {x, surface + 40}, 20);
    };
    angle = toward_by(turn_between(0, angle), 0, 2);
    if (state == State::dropping) {
        if (past < -150) x += 5;
        if (past > 110) return leap(-13, 10); // it landed near the far shore
        fall(0.5);
        if (y < surface + 80) return;
        y = surface + 80;
        imp = 0;
        be(State::floating, "dive_idle_on");
        skeleton().hold_at_end(false);
        move = 1;
        pig_race.play("waterJmp");
        dust().emit("drop", {x, surface + 40}, 16);
    } else if (state == State::floating) {
        pig_race.play("swim");
        if (past > 180) leap(-13, 10);
    } else if (state == State::diving) {
        if (y < surface + 150) y += 2;
        if (count_ % 6 == 0) {
            auto& bubble = ::create<obj_bubble>(x + 40, y - 60, depth + 1);
            bubble.top = surface + 50;
            pig_race.play("bubble");
        }
        if (past > 110) leap(-18, 9);
    } else {
        fall();
        if (imp <= 0 || y < ground()) return;
        y = ground();
        imp = move = 0;
        lake_ = {};
        be(State::shaking, "punch_finish_0", 1.8);
        dust().emit("drop", {x, y - 60}, 14);
        squash_ = 1;
        pig_race.play("head");
    }
}

// --- at the finish ----------------------------------------------------------------------------------------------

void obj_pigRacer::reach_finish() {
    auto& race = *first<obj_pigRaceMain>();
    if (special_game_gifts.give_star) special_game_gifts.give_star(bar().place());
    race.adding_portion *= 0.75;
    progDec = -3 * race.adding_portion;
    count_eated_food = 0;
    finish_ahead = false;
    be(State::unloading, "brevno", 0.8);
    skeleton().set_attachment("bag_4", "bag_0");
    bar().next_level();
    send_event("other", fmt::format("pig_race_{}", bar().level), "level_duration",
               fmt::format("{}", std::ceil(played_ / (60.0 * second))));
    played_ = 0;
}

void obj_pigRacer::stand_at_cart() {
    auto* cart = last<obj_pigFinish>();
    if (state == State::watching) {
        if (count_ <= 2.7 * second) return;
        show_banner(true);
        return run();
    }
    if (move > 0) {
        move = std::max(move - 0.4, 0.0);
        y = ground();
        count_ = 0;
        pig_race.play("pigFin");
        return;
    }
    if (cart && count_ % 5 == 0) cart->load({x, y - 90});
    if (count_ <= 1.7 * second) return;
    show_banner(false); // it would hide the balloons
    let_balloons_rise();
    state = State::watching;
    count_ = 0;
}
