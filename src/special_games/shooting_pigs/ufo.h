// The saucer that wants a pig. A single apple brings it down.
#pragma once

#include "special_games/shooting_pigs/meadow.h"
#include "special_games/shooting_pigs/pig.h"

struct obj_shooting_ufo : Object<obj_shooting_ufo> {
    void choose(obj_shooting_pig&);
    /// Flies off to the right with its pig.
    void run_away();
    /// Called when an apple hits it: it drops the pig and crashes. False if it is already crashing.
    bool crash();

    void create() override;
    void destroyed() override;
    void step() override;
    void draw() const override;

  private:
    void catch_up();
    void slow_down();
    void carry_off();
    void smoke();
    void fall_off_screen();
    void stop_beam();

    enum { catches_up, lifts, flies_off, breaks, falls_down, leaves } state_ = catches_up;
    Ref<obj_shooting_pig> pig_;
    Ref<obj_sparks> beam_;
    Point beam_at_;    // on the ground
    double light_ = 0; // of the beam, 0 to 1
    bool was_seen_ = false;
    int steps_ = 0; // in this state
};
