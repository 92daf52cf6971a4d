// The prize for a new level: a box that turns the slingshot into an apple gun for a while.
#pragma once

#include "special_games/shooting_pigs/slingshot.h"

struct obj_shooting_gift : Object<obj_shooting_gift> {
    /// An apple has hit it. False when it is open already.
    bool open();

    void create() override;
    void destroyed() override;
    void step() override;

  private:
    double way_ = 0; // of its confetti to the slingshot, 0 to 1
};

/// Held, it aims at the finger and fires again and again.
struct obj_shooting_pig_gun : Object<obj_shooting_pig_gun, obj_pulled> {
    Ref<obj_trajectory_dots_shooting_pigs> dots;

    /// Takes the slingshot's place, or stays longer.
    void come();
    void go();
    Hint hint() const;

    void create() override;
    void step() override;
    void pose_ready() override;

  private:
    void aim(Point finger);
    void fire();

    int time_left_ = 0, reloads_ = 0; // steps
    Point aim_;
    Throw throw_;
};
