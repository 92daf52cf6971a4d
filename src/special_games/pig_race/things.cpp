// What lies on the road of the pig race, and how it moves.
#include "special_games/pig_race/race.h"

#include "assets/loaders.h"
#include "engine/math/curve.h"
#include "engine/math/random.h"
#include "framework/props.h"

#include <fmt/format.h>

Picture vegetable(int which) {
    static constexpr const char* names[vegetables]{"cabbage", "carrot", "beet"};
    return load_sprite(fmt::format("sprites/spr_{}.png", names[which]));
}

/// It sways a little, as a sign that it can be taken. A near miss collects it, too.
void obj_pigItem::step() {
    sway_ += 6;
    hit_box = picture().box().grown(20);
}
void obj_pigItem::draw() const {
    Placement there = placement();
    there.y += 5 * std::sin(radians(sway_ + x));
    there.angle = 6 * std::sin(radians(sway_ * 0.7 + x));
    draw_at(there);
}

// --- obstacles --------------------------------------------------------------------------------------------------

/// Only the middle of an obstacle counts, so that the pig never stumbles over something it seemed to clear.
void obj_barrier::be(std::string_view picture) {
    what = picture;
    set_picture(load_sprite(fmt::format("sprites/{}.png", picture)));
    const Box all = this->picture().box();
    hit_box = Box{all.left * 0.6, all.top * 0.7, all.right * 0.6, 0};
}

void obj_barrier::fly_off() { yimp_ = -25; }

void obj_barrier::step() {
    x += ximp;
    ximp = toward_by(ximp, 0, dump);
    if (squeeze)
        yscale = std::max(yscale - 0.05, 0.5), squeeze = less(0.5, yscale);
    else
        yscale = std::min(yscale + 0.05, 1.0);
    if (!yimp_) return;
    y += *yimp_, x -= 2, angle += 7;
    if (++*yimp_ > 60) destroy(*this);
}

void obj_barrier::draw() const {
    if (what == "spr_banan" || what == "spr_hayProps") draw_shadow(*this, {3, 5}, 0.25);
    draw_self();
}

// --- the lake ---------------------------------------------------------------------------------------------------

namespace {
enum LakeLayer { basin, surface, bed, film };
Picture lake_picture() { return load_sprite("sprites/spr_lake.png"); }
}

void obj_lake::create() {
    set_picture(lake_picture());
    hit_box = Box{-165, 10, 165, 120};
}
void obj_lake::draw() const {
    draw_picture(picture(), basin, placement());
    draw_picture(picture(), bed, placement());
}

void obj_lakeUp::create() { set_picture(lake_picture()); }
void obj_lakeUp::draw() const {
    draw_picture(picture(), film, placement(), {white, 0.3});
    draw_picture(picture(), surface, placement());
}

void obj_bubble::create() {
    set_picture(load_sprite("sprites/spr_bubble.png"));
    xscale = yscale = random_real(0.5, 1.1);
}
void obj_bubble::step() {
    y -= imp;
    imp += 0.01;
    if (y <= top) destroy(*this);
}

// --- out of the backpack ----------------------------------------------------------------------------------------

void obj_pig_drop::create() {
    set_picture(vegetable(random_int(0, vegetables - 1)));
    accelerator_ = random_int(1, 3);
}
void obj_pig_drop::step() {
    static const Curve* curve = find_curve("drop");
    enum { rise, drift, size };
    constexpr double a_step = 1.0 / second;
    if (curve && less(position_, 1)) {
        position_ += a_step;
        y -= 5 * read(*curve, rise, position_);
        x -= 5 * accelerator_ * read(*curve, drift, position_);
        xscale = yscale = 1 / read(*curve, size, position_);
        angle += 5 * accelerator_;
    }
    if (obj_disapear(*this, a_step / 2)) destroy(*this);
}
