// How an apple flies, and the dots that show its path beforehand.
#pragma once

#include "engine/world/world.h"

#include <vector>

struct Throw {
    Point from;
    double ximp = 0, yimp = 0; // units per step at the start
    double graw = 3;           // added to yimp in each step
    int n_steps = 26;          // the apple is on the ground after this many steps

    Point at(double steps) const;
};

/// Points along the path. Raising `skip` from 0 to 10, one per frame, makes them creep along.
std::vector<Point> object_trajectory(const Throw&, int skip);

/// Draws these dots, larger when they are nearer.
struct obj_trajectory_dots_shooting_pigs : Object<obj_trajectory_dots_shooting_pigs> {
    void show(const Throw&);
    void hide() { dots_.clear(); }
    void create() override;
    void draw() const override;

  private:
    std::vector<Point> dots_;
    int skip_ = 0;
};

/// An apple with make-believe depth: it is high up until its steps are over, then it bounces on the ground and rolls
/// away. It can hit things only on its way down and on the ground.
struct obj_vegetable_shooting_pigs : Object<obj_vegetable_shooting_pigs> {
    void launch(const Throw&);

    void create() override;
    void step() override;
    void hit_pig(struct obj_shooting_pig&);
    void hit_gift(struct obj_shooting_gift&);
    void hit_ufo(struct obj_shooting_ufo&);

  private:
    bool can_hit() const { return steps_ > way_.n_steps / 2; }
    void fly();
    void touch_ground();
    void burst(int crumbs = 8);

    Throw way_;
    double ximp_ = 0, yimp_ = 0, spin_ = 0;
    int steps_ = 0, bounces_ = 0;
    double ground_ = 0;
    bool landed_ = false, rolls_ = false;
};
