// A heap of marbles for trying out the particles: a tap blows them apart. Some are tied together in different ways.
#include "core/touch.h"
#include "engine/graphics/draw.h"
#include "older/games/older_game.h"
#include "older/web/verlet.h"

namespace {
constexpr std::array<Color, 5> colors = {0xf2645a, 0xffc928, 0x5fb95a, 0x2fb4ff, 0xb964f2};

struct obj_marble : Object<obj_marble, verlet_part> {
    void create() override {
        Base::create();
        tint = choose_from(colors);
        radius = random_int(16, 30);
        // The smallest marble weighs 0.8, the largest 1.5. Bigger ones are thus thrown less by a
        // burst.
        set_mass(radius / 20);
        gravity_force = 900;
    }
    void end_step() override {
        // Each pair is solved once, by the marble with the lower serial number. Otherwise each
        // collision would be corrected twice per step.
        for (auto& other : all<obj_marble>())
            if (other.serial() > serial()) solve_collision(other);
        // Comes after the marble's own collisions, because they may have pushed it out of the
        // view.
        constrain_in_bounds(view_box());
    }
    void draw() const override {
        draw_disk(place(), radius, {tint});
        draw_disk(place() - Point{radius / 3, radius / 3}, radius / 4, {white, 0.7});
    }
};

/// Bits that a burst throws about. They fade.
struct obj_marble_spark : Object<obj_marble_spark, verlet_part> {
    void create() override {
        Base::create();
        set_life(random_real(0.4, 0.9));
        // Must follow Base::create(), which sets prev_pos to the present place and so would take
        // the speed away again.
        set_vel(toward(random_real(0, 360), random_real(4, 12)));
        gravity_force = 600;
    }
    void draw() const override { draw_disk(place(), 6, {0xfff3b0, get_life_norm()}); }
};

struct obj_marble_spring : Object<obj_marble_spring, verlet_spring> {
    void draw() const override {
        // Indexed by works, so the order must be that of the enum.
        constexpr Color inks[] = {white, 0x2fb4ff, 0xff9d2e}; // holds both ways, pushes, pulls
        draw_line(part_a->place(), part_b->place(), {inks[works], 0.8}, 5);
    }
};

/// Reacts to any finger that goes down.
struct obj_marble_tap : Object<obj_marble_tap, mtObj> {
    void create() override { mt_global = true; }
    void global_press() override {
        // A marble of radius 20 has mass 1. At 130 from the finger, half of the 260, it gains half
        // of 30, so 15 units per step.
        for (auto& marble : all<obj_marble>()) marble.apply_explosion_impulse(finger(), 260, 30);
        for (int n = 0; n < 12; ++n) ::create<obj_marble_spark>(finger().x, finger().y, -20);
    }
    void draw() const override {}
};

struct obj_controller_marbles : Object<obj_controller_marbles, obj_controller_rabbit_game1537> {
    void create() override {
        Base::create();
        win_nothing();
        // Four rows, at y 40, 100, 160 and 220, with x running from 180 to 870.
        for (int n = 0; n < 24; ++n) ::create<obj_marble>(180 + 30 * n, 40 + 60 * (n % 4), -10);
        for (const int works : {verlet_spring::both_ways, verlet_spring::pushes, verlet_spring::pulls}) {
            auto& spring = ::create<obj_marble_spring>(0, 0, -5);
            // The values 0, 1 and 2 tie 0 to 2, 4 to 6 and 8 to 10, so no marble has two springs.
            // join() takes the rest distance from where they stand, so the marbles must exist
            // first.
            spring.join(*nth<obj_marble>(works * 4), *nth<obj_marble>(works * 4 + 2));
            spring.works = verlet_spring::Works(works);
            // Corrects a fifth of the error per step, which makes the spring give instead of being
            // stiff.
            spring.strength = 0.2;
        }
        ::create<obj_marble_tap>(0, 0);
    }
    Hint idle_hint() override { return {.from = any_one<obj_marble>()}; }
};
const OlderRoom<obj_controller_marbles> rm_older_marbles{"rm_older_marbles"};
}
