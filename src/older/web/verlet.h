// Particles that keep their motion as the way they made in the last step, and springs that hold two of them apart.
#pragma once

#include "engine/world/world.h"

/// Something that falls, swings and bumps. Whoever moves it by hand only changes its place.
struct verlet_part : Object<verlet_part> {
    Point prev_pos;     // a step ago
    double drag = 0.98; // share of its speed that it keeps
    double radius = 10; // for collisions
    double gravity_force = 0;

    /// Units a step.
    Point vel() const { return place() - prev_pos; }
    void set_vel(Point vel) { prev_pos = place() - vel; }

    /// For the next step.
    void apply_force(Point force) { forces_ = forces_ + force; }
    /// At once: a lighter one gets faster.
    void apply_impulse(Point impulse) { prev_pos = prev_pos - impulse * inv_mass(); }
    /// Away from the middle: full strength there, nothing at the radius.
    void apply_explosion_impulse(Point middle, double explosion_radius, double intensity);

    void set_mass(double mass) { mass_ = mass; }
    double mass() const { return is_static_ ? 0 : mass_; }
    double inv_mass() const { return is_static_ ? 0 : 1 / mass_; }
    /// Nothing but a hand moves it; later it has its mass again.
    void set_static(bool on) { is_static_ = on; }
    bool is_static() const { return is_static_; }

    /// It is gone after so many seconds.
    void set_life(double seconds) { life_ = ini_life_ = seconds; }
    /// What is left of its life, from 1 to 0; 0 also for one that stays.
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
    double strength = 1; // share of what is wrong that it mends in a step

    /// Holds them as far apart as they are now.
    void join(verlet_part& a, verlet_part& b);
    double length() const { return distance(part_a->place(), part_b->place()); }
    void end_step() override;
};
