// The flock: a cock and his hens, in the yard and in their pen.
#pragma once

#include "framework/drag.h"

/// Wanders about, and goes back to wandering after anything a game makes it do.
struct obj_chicken : Object<obj_chicken, obj_dragable> {
    Box zone; // where it wanders
    const double move_speed = random_real(1.8, 2.2);

    /// 1 is the cock; each hen has her own colour.
    void be(int kind);
    void wander() { rest(1); }
    /// Stands still for a moment.
    void rest(int steps);
    /// Stands still until it is sent somewhere.
    void face_viewer();
    void run_to(Point, double speed, std::string_view animation, std::function<void()> then);
    /// A random spot in its zone that is not crowded by the others.
    Point free_place() const;
    /// Stands so that its beak points to the thing.
    void peck_at(Point thing);
    void cluck() const;

    bool may_take() const override { return false; } // only in games where it is carried
    void step() override;
    void on_alarm(int) override; // its next walk

  protected:
    Walker way_;

  private:
    Point goal() const { return way_.walking() ? way_.target() : place(); }
    std::function<void()> then_; // called when it arrives
    int kind_ = 1;
};
