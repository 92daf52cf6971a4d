// The flight of an apple, and what happens where it comes down.
#include "special_games/shooting_pigs/throw.h"

#include "assets/loaders.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "framework/props.h"
#include "special_games/shooting_pigs/apple_gun.h"
#include "special_games/shooting_pigs/meadow.h"
#include "special_games/shooting_pigs/slingshot.h"
#include "special_games/shooting_pigs/ufo.h"

namespace {
constexpr double faster = 0.06; // sideways, added in each step
constexpr double bounces[] = {-10, -8, -3};

struct Puddle {
    Point middle;
    double radius;
};
constexpr Puddle puddles[] = {{{556, 345}, 39}, {{425, 341}, 25}, {{491, 349}, 33}, {{208, 264}, 51}};

double sign(double n) { return same(n, 0) ? 0 : std::copysign(1, n); }

const Meeting pigs{&obj_vegetable_shooting_pigs::hit_pig};
const Meeting gifts{&obj_vegetable_shooting_pigs::hit_gift};
const Meeting saucers{&obj_vegetable_shooting_pigs::hit_ufo};
}

// --- before it flies --------------------------------------------------------------------------------------------

/// The same movement that the apple makes step by step, but for any moment in between.
Point Throw::at(double steps) const {
    const double gains = steps * (steps - 1) / 2;
    return from + Point{ximp * steps + sign(ximp) * faster * gains, yimp * steps + graw * gains};
}

std::vector<Point> object_trajectory(const Throw& way, int skip) {
    std::vector<Point> dots;
    for (int tenths = skip + 11; tenths < 10 * way.n_steps; tenths += 11) dots.push_back(way.at(tenths / 10.0));
    return dots;
}

void obj_trajectory_dots_shooting_pigs::create() { set_picture(load_sprite("sprites/spr_shooting_pigs_aim.png")); }

void obj_trajectory_dots_shooting_pigs::show(const Throw& way) {
    skip_ = dots_.empty() ? 0 : (skip_ + 1) % 11;
    dots_ = object_trajectory(way, skip_);
}

void obj_trajectory_dots_shooting_pigs::draw() const {
    for (int n = int(dots_.size()) - 1; n >= 0; --n) {
        const double size = 0.9 - 0.03 * n;
        draw_picture(picture(), 0, {dots_[n].x, dots_[n].y, size, size});
    }
}

// --- in flight and on the ground --------------------------------------------------------------------------------

void obj_vegetable_shooting_pigs::create() {
    set_picture(load_sprite("sprites/spr_shooting_pigs_apple.png"));
    xscale = yscale = 0.4;
}

void obj_vegetable_shooting_pigs::launch(const Throw& way) {
    way_ = way;
    ximp_ = way.ximp, yimp_ = way.yimp;
    spin_ = std::abs(ximp_);
}

void obj_vegetable_shooting_pigs::step() {
    if (!rolls_)
        fly();
    else if (!same(ximp_, 0))
        x += ximp_, angle -= sign(ximp_) * 2 * spin_;
    else if (++steps_ > 600 && obj_disapear(*this)) // an apple thrown straight up stays where it fell
        return destroy(*this);
    if (depth < -1000 && y <= 440) depth += 1100; // it is behind the bushes now
    constexpr Box buttons{820, 0, 1012, 190};
    if (landed_ && buttons.has(place())) return burst();
    if (!view_box().grown(100).has(place())) destroy(*this);
}

void obj_vegetable_shooting_pigs::fly() {
    const bool back_on_ground = landed_ && y + yimp_ >= ground_;
    x += ximp_, y += yimp_;
    ximp_ += sign(ximp_) * faster, yimp_ += way_.graw;
    angle -= sign(ximp_) * spin_;
    if (back_on_ground) y = ground_;
    if (++steps_ == way_.n_steps || back_on_ground) touch_ground();
}

void obj_vegetable_shooting_pigs::touch_ground() {
    bool in_mud = false;
    for (const Puddle& puddle : puddles) {
        if (distance(puddle.middle, place()) > puddle.radius) continue;
        in_mud = true;
        sparks_on_the_grass().emit("dirt", place(), 5);
    }
    if (!in_mud) sparks_on_the_grass().emit("dust", place(), 3);
    if (!std::exchange(landed_, true)) {
        slingshot_game.play_again("dropping_vegetable_to_{}", in_mud ? "mud" : "ground");
        ground_ = y;
        depth = -y;
    }
    if (bounces_ == int(std::size(bounces)))
        rolls_ = true;
    else
        yimp_ = bounces[bounces_++];
}

void obj_vegetable_shooting_pigs::burst(int crumbs) {
    sparks_in_front().emit("apple_piece", place(), crumbs);
    sparks_in_front().emit("apple_drop", place(), crumbs);
    destroy(*this);
}

// --- what it hits -----------------------------------------------------------------------------------------------

void obj_vegetable_shooting_pigs::hit_pig(obj_shooting_pig& pig) {
    if (!can_hit()) return;
    if (pig.state == obj_shooting_pig::sleeps) {
        pig.wake();
        ximp_ = -ximp_;
        return;
    }
    const bool has_time = pig.state <= obj_shooting_pig::eats || pig.state == obj_shooting_pig::caged;
    // The same stretch in which cages fall.
    if (!has_time || pig.x <= global::view_delta_w + 150 || pig.x >= global::view_width - 150) return;
    if (pig.state == obj_shooting_pig::caged) {
        first<obj_rubber_shooting_pigs>()->has_hit_guest = true;
        if (pig.hit_cage()) burst();
        return;
    }
    if (pig.apples == 4 || (pig.state == obj_shooting_pig::runs_in && pig.y > 430)) return;
    pig.eat();
    destroy(*this);
}

void obj_vegetable_shooting_pigs::hit_gift(obj_shooting_gift& gift) {
    if (!can_hit() || !gift.open()) return;
    destroy(*this);
}

void obj_vegetable_shooting_pigs::hit_ufo(obj_shooting_ufo& ufo) {
    if (!can_hit() || landed_ || !ufo.crash()) return;
    first<obj_rubber_shooting_pigs>()->has_hit_guest = true;
    burst(30);
}
