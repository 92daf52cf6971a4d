// Particles whose speed is simply how far they moved in the last step, and springs that hold two of them apart.
#pragma once

#include "engine/world/world.h"

/// Something that falls, swings and bumps into things. To move it by hand, just change its position.
struct verlet_part : Object<verlet_part> {
    Point prev_pos;     // one step ago
    double drag = 0.98; // share of its speed that it keeps per step
    double radius = 10; // for collisions
    double gravity_force = 0;

    /// Units per step.
    Point vel() const { return place() - prev_pos; }
    void set_vel(Point vel) { prev_pos = place() - vel; }

    /// Takes effect in the next step.
    void apply_force(Point force) { forces_ = forces_ + force; }
    /// Takes effect at once. The lighter the particle, the faster it gets.
    void apply_impulse(Point impulse) { prev_pos = prev_pos - impulse * inv_mass(); }
    /// Pushes away from the middle: full strength there, none at the radius.
    void apply_explosion_impulse(Point middle, double explosion_radius, double intensity);

    void set_mass(double mass) { mass_ = mass; }
    double mass() const { return is_static_ ? 0 : mass_; }
    double inv_mass() const { return is_static_ ? 0 : 1 / mass_; }
    /// While static, it moves only by hand; later it has its mass again.
    void set_static(bool on) { is_static_ = on; }
    bool is_static() const { return is_static_; }

    /// Removes it after this many seconds.
    void set_life(double seconds) { life_ = ini_life_ = seconds; }
    /// How much of its life is left, from 1 to 0; also 0 if it stays for ever.
    double get_life_norm() const { return ini_life_ <= 0 ? 0 : life_ / ini_life_; }

    void constrain_in_bounds(const Box&);
    void solve_collision(verlet_part&);

    void create() override { prev_pos = place(); }
    void step() override;

  private:
    Point forces_;
    double mass_ = 1, life_ = 0, ini_life_ = 0;
    bool is_static_ = false;
};

struct verlet_spring : Object<verlet_spring> {
    enum Works { both_ways, pushes, pulls } works = both_ways;
    Ref<verlet_part> part_a, part_b;
    double rest_distance = 0;
    double strength = 1; // share of the error that it corrects per step

    /// Joins two particles at their present distance.
    void join(verlet_part& a, verlet_part& b);
    double length() const { return distance(part_a->place(), part_b->place()); }
    void end_step() override;
};
