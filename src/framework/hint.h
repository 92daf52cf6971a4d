// What to do next, for a child that cannot read: the minigame says it, a hand shows it, and the finger of the tests
// does it.
#pragma once

#include "engine/world/world.h"

/// A point in the room, or one that moves along with an object: its place, shifted by `offset`.
class Spot {
  public:
    Spot() = default;
    Spot(Point at) : offset_(at), is_set_(true) {}
    Spot(Instance* object, Point offset = {})
        : object_(object), offset_(offset), is_set_(object != nullptr), rides_(true) {}
    Spot(Instance& object, Point offset = {}) : Spot(&object, offset) {}

    /// False for a spot that was never set, and as soon as its object is gone.
    explicit operator bool() const { return is_set_ && (!rides_ || object_); }
    Point now() const { return rides_ && object_ ? object_->place() + offset_ : offset_; }
    Instance* object() const { return object_.get(); }

  private:
    Ref<Instance> object_;
    Point offset_;
    bool is_set_ = false, rides_ = false;
};

/// `return {Hint::drag, first<obj_hay>(), first<obj_horse>()};` If an object is missing, the hint is empty.
struct Hint {
    enum Gesture {
        tap,
        double_tap,
        hold, // press and stay until the hint changes
        drag, // take it at `from`, let go at `to`
        rub,  // press at `from` and move to and fro between there and `to`
    };
    Gesture gesture = tap;
    Spot from;
    Spot to;
    /// Points on the way of a drag or a rub, when it should not be straight.
    std::vector<Point> by_way_of = {};
    /// The hand carries a copy of the object that it takes, which is hidden meanwhile.
    bool carries = false;
    /// In the hand the copy grows to this scale; 0 leaves it as it is.
    double carried_size = 0;
    /// Or it brings something that does not exist yet, out of a bag or a heap.
    Picture brings = {};
    double brings_size = 1;
    /// Steps that the finger stays down at its goal, so that the child sees what it does there.
    int rests = 0;

    explicit operator bool() const {
        return from && (gesture == tap || gesture == double_tap || gesture == hold || to);
    }
};
