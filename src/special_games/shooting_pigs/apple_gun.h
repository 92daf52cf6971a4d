// The prize for a new level: a box that turns the slingshot into an apple gun for a while.
#pragma once

#include "special_games/shooting_pigs/slingshot.h"

struct obj_shooting_gift : Object<obj_shooting_gift> {
    /// Called when an apple hits it. False if it is already open.
    bool open();

    void create() override;
    void destroyed() override;
    void step() override;

  private:
    double way_ = 0; // how far its confetti has flown to the slingshot, 0 to 1
};

/// While held, it aims at the finger and keeps firing.
struct obj_shooting_pig_gun : Object<obj_shooting_pig_gun, obj_pulled> {
    Ref<obj_trajectory_dots_shooting_pigs> dots;

    /// Takes the slingshot's place, or stays longer if it is there already.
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
