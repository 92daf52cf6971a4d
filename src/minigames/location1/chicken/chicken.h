// The flock: a cock and his hens, in the yard and in their pen.
#pragma once

#include "framework/drag.h"

/// It wanders about, and goes on wandering after whatever a game had it do.
struct obj_chicken : Object<obj_chicken, obj_dragable> {
    Box zone; // where it wanders
    const double move_speed = random_real(1.8, 2.2);

    /// 1 is the cock; each of the others has another colour.
    void be(int kind);
    void wander() { rest(1); }
    /// Stands still for a moment.
    void rest(int steps);
    /// Stands until it is sent somewhere.
    void face_viewer();
    void run_to(Point, double speed, std::string_view animation, std::function<void()> then);
    /// Somewhere in its zone, where it has room beside the others.
    Point free_place() const;
    /// Where it stands; the beak points to the thing.
    void peck_at(Point thing);
    void cluck() const;

    bool may_take() const override { return false; } // only where a game wants it carried
    void step() override;
    void on_alarm(int) override; // its next walk

  protected:
    Walker way_;

  private:
    Point goal() const { return way_.walking() ? way_.target() : place(); }
    std::function<void()> then_; // where its way ends
    int kind_ = 1;
};
