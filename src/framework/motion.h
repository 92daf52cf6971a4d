// Ways to get somewhere: flying, walking, jumping. Each is a member of the object that it moves, which calls step()
// once a step while it lasts; step() returns true on arrival.
#pragma once

#include "framework/hint.h"

#include <functional>

/// Flights, and everything with a `spd`, count speed in the game's own unit: at 1 the room's width takes ten seconds.
/// If you know the units a step: `spd = a_step(35)`.
constexpr double a_step(double units) { return units * 10 * second / 1024; }

/// Glides to a spot, which may move meanwhile.
class Flight {
  public:
    /// The speed is an average; it starts and lands softly.
    void start(Point from, const Spot& to, double speed = 7, std::function<void()> then = {});
    void stop() { running_ = false; }
    /// Call it after start(): it flies in an arc, which in its middle lies this many units above the straight way.
    void rise(double height) { height_ = height; }
    /// Changes the goal without starting over.
    void aim(const Spot& to) { goal_ = to; }
    bool running() const { return running_; }
    /// On arrival it calls `then`, which may start the next flight.
    bool step(Instance&);

  private:
    Point from_, to_;
    Spot goal_;
    double position_ = 0, pace_ = 0, height_ = 0;
    std::function<void()> then_;
    bool running_ = false;
};

/// Walks an animal, which shows its front on the way down the screen and its back on the way up. The front looks to the
/// left, the back to the right, and both have the same animations.
class Walker {
  public:
    Walker() = default;
    Walker(Picture front, Picture back) : front(std::move(front)), back(std::move(back)) {}

    Picture front, back;

    /// `speed`: units a step.
    void head_for(Instance&, Point to, double speed, std::string_view animation = "Walk");
    /// Stands where it is.
    void stop(Instance&, std::string_view animation = "Idle");
    bool walking() const { return walking_; }
    Point target() const { return to_; }
    bool step(Instance&);

  private:
    Point to_;
    double speed_ = 0;
    bool walking_ = false;
};

/// A leap in an arc, 40 steps long and 130 units high. It moves the animal's place along the ground; the animal itself
/// is raised in pose_ready(), with its shadow below it:
///
///     void obj_pig::pose_ready() { lift_off(*this, jump.height()); }
class Jump {
  public:
    void start(double sideways) { sideways_ = sideways, rise_ = push, height_ = 0; }
    bool running() const { return rise_ > -push; }
    double height() const { return running() ? height_ : 0; }
    bool step(Instance&);

  private:
    static constexpr int push = 20;
    double sideways_ = 0; // units a step
    double height_ = 0;
    int rise_ = -push;
};

/// Falls out of the view, faster and faster. step() returns true when nothing of it can be seen any more.
class Fall {
  public:
    /// Units a step, and how much more in each.
    void start(double speed, double gains) { speed_ = speed, gains_ = gains, running_ = true; }
    bool running() const { return running_; }
    bool step(Instance&);

  private:
    double speed_ = 0, gains_ = 0;
    bool running_ = false;
};

/// How things that stay where they are answer a touch: for a third of a second they swell, shrink and settle again.
/// step() returns their size, which differs from 1 by `strength` at most:
///
///     void obj_sack::press() { wobble.start(); }
///     void obj_sack::step() { yscale = wobble.step(0.1); }
class Wobble {
  public:
    void start() { left_ = 20; }
    double step(double strength);
    bool running() const { return left_ > 0; }

  private:
    int left_ = 0; // steps
};
