// How the saucer flies, lifts and crashes.
#include "special_games/shooting_pigs/ufo.h"

#include "core/view.h"
#include "engine/graphics/draw.h"

namespace {
constexpr double pace = 6;    // units per step
constexpr double above = 118; // the height at which it hovers over its pig
}

void obj_shooting_ufo::create() {
    set_picture(slingshot_game.picture("ufo"));
    xscale = yscale = 0.9;
    skeleton().play("idle");
}

void obj_shooting_ufo::destroyed() {
    // The beam is an object of its own and would stay behind without its saucer.
    if (beam_) destroy(*beam_);
}

// The tie goes both ways, so letting a pig go means clearing pig.ufo as well as pig_, as
// catch_up() does.
void obj_shooting_ufo::choose(obj_shooting_pig& pig) {
    pig_ = pig;
    pig.ufo = *this;
}

void obj_shooting_ufo::step() {
    ++steps_;
    light_ = toward_by(light_, state_ == lifts ? 1 : 0, 0.06);
    switch (state_) {
    case catches_up: catch_up(); break;
    case lifts: break; // waits until the pig is up
    case flies_off: carry_off(); break;
    case breaks: smoke(); break;
    case falls_down: fall_off_screen(); break;
    case leaves:
        if (steps_ > 10) destroy(*this);
    }
}

// Looks for a new pig when its own is gone, rolls off or has 4 apples, and moves towards it only
// from the next step on. With no pig free it stays where it is and looks again in the next step.
void obj_shooting_ufo::catch_up() {
    if (!pig_ || pig_->state == obj_shooting_pig::rolls_off || pig_->apples == 4) {
        if (pig_) pig_->ufo = {};
        pig_ = {};
        std::vector<obj_shooting_pig*> free;
        for (auto& pig : all<obj_shooting_pig>())
            if (pig.is_free()) free.push_back(&pig);
        if (!free.empty()) choose(*choose_from(free));
        return;
    }
    if (!was_seen_ && y + height() / 2 < view_box().bottom) {
        was_seen_ = true;
        slingshot_game.play_again("ufo_appearance");
    }
    const Point over{pig_->x, pig_->y - above}, by = toward(::direction(place(), over), pace);
    // Each axis stops within one pace of its goal, so the saucer does not tremble around it. The
    // height has a limit too: a step that would end at banner_edge + 100 or higher is not taken.
    if (std::abs(over.x - x) > pace) x += by.x;
    if (std::abs(over.y - y) > pace && y + by.y > meadow().banner_edge + 100) y += by.y;
    if (distance({x, y + above}, pig_->place()) < 20 && pig_->state != obj_shooting_pig::eats) slow_down();
}

/// The pig stops under the saucer and floats up.
void obj_shooting_ufo::slow_down() {
    // catch_up() calls this in each step while the pig is near, so the speed ebbs away first: from
    // 0.2 it goes to 0.11, 0.02 and -0.07, and the fourth call begins the lifting.
    if (pig_->move_speed > 0) return void(pig_->move_speed -= 0.09);
    state_ = lifts;
    pig_->rise_to({x, y - (pig_->is_small() ? 28 : -10)});
    // Noted now, as pig_->y changes when the pig rises and the foot of the beam has to stay on the
    // ground.
    beam_at_ = {x, pig_->y + 36};
    auto& beam = ::create<obj_sparks>(0, 0, pig_->depth);
    const Box ground = Box::around({x, pig_->y}, 122, 44);
    beam.particles.stream({"beam", ground, Area::ellipse, Spread::even, 2});
    beam.particles.stream({"beam_flare", ground, Area::ellipse, Spread::even, -3});
    beam_ = beam;
}

void obj_shooting_ufo::stop_beam() {
    if (beam_) beam_->particles.stop_all();
}

// Besides crash(), this is the only way out of `lifts`.
void obj_shooting_ufo::run_away() {
    state_ = flies_off;
    stop_beam();
}

void obj_shooting_ufo::carry_off() {
    const Point away{global::view_width + 600, 400}, by = toward(::direction(place(), away), pace);
    const bool there_x = std::abs(away.x - x) <= pace, there_y = std::abs(away.y - y) <= pace;
    const Point step{there_x ? 0 : by.x, there_y ? 0 : by.y};
    move_to(place() + step);
    if (pig_) {
        pig_->move_to(pig_->place() + step);
        pig_->depth = -(y + 250);
    }
    if (!there_x || !there_y) return;
    if (pig_) destroy(*pig_);
    // With the count at 0 again, step() destroys the saucer in the 11th step from here.
    state_ = leaves, steps_ = 0;
}

/// A beam of light from its belly, wider towards the ground.
void obj_shooting_ufo::draw() const {
    if (light_ > 0) {
        const Ink bright{Color{0xf4ffd0}, 0.7 * light_}, faint{Color{0xd3ffa8}, 0.25 * light_};
        const Corner cone[] = {{{x - 30, y + 10}, {}, bright},
                               {{x + 30, y + 10}, {}, bright},
                               {beam_at_ - Point{64, 0}, {}, faint},
                               {beam_at_ + Point{64, 0}, {}, faint}};
        draw_strip(pixel_picture(), 0, cone);
    }
    draw_self();
}

// --- hit --------------------------------------------------------------------------------------------------------

bool obj_shooting_ufo::crash() {
    // Relies on the order of the enum: breaks, falls_down and leaves come last, so a new state in
    // which it can still be hit belongs before them.
    if (state_ >= breaks) return false;
    if (pig_) {
        pig_->regain_speed();
        if (pig_->state == obj_shooting_pig::rises) pig_->drop();
    }
    state_ = breaks, steps_ = 0;
    stop_beam();
    slingshot_game.play_again("ufo_crash");
    skeleton().hold_at_end(true);
    play_then("broken_falling", [this] { state_ = falls_down; });
    return true;
}

void obj_shooting_ufo::smoke() {
    const auto body = skeleton().bone("bone", placement());
    // Puffs come in steps 4, 6, 8 and so on until the animation ends.
    if (body && steps_ > 2 && steps_ % 2 == 0) sparks_in_front().emit("ufo_smoke", {body->x, body->y - 20}, 3);
}

void obj_shooting_ufo::fall_off_screen() {
    if (bounds().top < view_box().bottom) return void(y += 8);
    state_ = leaves, steps_ = 0;
}
