// The farm's pig, in all three of its games.
#pragma once

#include "framework/drag.h"

/// Wanders about, and goes back to wandering after anything a game makes it do.
struct obj_pig : Object<obj_pig, obj_dragable> {
    enum class State { wandering, running, eating, wallowing, bathing, jumping };
    State state = State::wandering;

    Point (*zone)(const obj_pig&) = nullptr; // picks where it walks next
    bool in_mud = false;                     // muddy from snout to tail
    bool want_swim = false;                  // it is looking for a puddle
    const double move_speed = random_real(2.2, 2.8), run_move_speed = random_real(3.4, 4.4);

    void wander();
    /// A random spot in its zone that is not crowded by the others.
    Point free_place() const;
    /// Stands still for a moment.
    void rest(int steps);
    void run_to(Point, double speed, std::function<void()> then);
    void eat();
    void wallow();
    /// It has had enough mud for now, and will want more later.
    void leave_mud();
    /// Jumps into the water and swims about. In the end it jumps out clean, which counts as a success.
    void bathe(Point water);
    void jump_out();
    /// A small leap for joy, wherever it is.
    void hop();
    bool hops() const { return leap_ > 0; }

    void create() override;
    void step() override;
    void pose_ready() override;
    void on_alarm(int) override;
    bool may_take() const override { return state == State::wandering; }
    void press() override;
    void pressed() override;
    Point held_place(Point wanted) const override;
    bool released() override {
        wander();
        return true;
    }
    void came_home() override { wander(); }

  private:
    enum { next_walk, next_puddle, end_of_bath };
    void go(Point, double speed, std::string_view motion, std::function<void()> then);
    void make_sounds();
    Point goal() const { return way_.walking() ? way_.target() : place(); }
    std::string look(std::string_view motion) const;

    Walker way_;
    int leap_ = 0; // steps left
    Jump jump_;
    std::function<void()> then_; // called when it arrives or lands
};
