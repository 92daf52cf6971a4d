// What a child drags: food, tools, animals.
#pragma once

#include "core/touch.h"
#include "framework/motion.h"
#include "framework/screen_frame.h"
#include "framework/screen_space.h"

/// It follows the finger that took it. Let go where nothing takes it, it flies home and can be taken again once it is
/// there. Only one of a kind is held at a time, and looks a little larger meanwhile. A tap moves nothing: drag() is
/// called only after the finger has led it a little. A kind answers the questions below:
///
///     struct obj_apple : Object<obj_apple, obj_dragable> {
///         bool released() override {
///             auto* horse = first<obj_horse>();
///             return touches(*this, *horse) && horse->eat(*this);
///         }
///     };
struct obj_dragable : Object<obj_dragable, mtObj> {
    bool can_drag = true;                  // also false while it flies
    bool mouse_down = false;               // a finger has it
    double held_depth = buttons_depth + 2; // while it is held or flies home
    double spd = 7;                        // of its flights

    // --- answered by the kind -----------------------------------------------------------------------------------
    virtual bool may_take() const { return true; }
    /// The child took it. This is the place for a sound of its own, or for set_home(place()) if it belongs wherever it
    /// stood. What makes no sound of its own is heard all the same: an animal calls, a thing pops.
    virtual void pressed() {}
    /// Where it goes when the finger wants it at `wanted`.
    virtual Point held_place(Point wanted) const { return clear_place(wanted); }
    /// Called in each step after it followed the finger. To accept it already here, call let_go() and then use it.
    virtual void drag() {}
    /// It was let go. True when it found its place; then it stays there, flies on or is gone.
    virtual bool released() { return false; }
    virtual void came_home() {}
    /// Draws it as the helping hand carries it: with everything that hangs on it.
    virtual void draw_copy(const Placement& there) const { draw_at(there); }

    // --- called by others ---------------------------------------------------------------------------------------
    /// Where it flies when nothing takes it: at first the place where it was created.
    Point home() const { return {xstart, ystart}; }
    void set_home(Point);
    void move_back();
    /// Nobody can take it until `then` is called, which may decide that again.
    void fly_to(const Spot&, std::function<void()> then = {});
    /// Over the rim of a basket and down into it, where it lies between the basket's back and its front: the back and
    /// the front are objects of their own, at least two steps of depth apart. `inside` is a place in the room.
    void hop_into(const Instance& back, Point inside, std::function<void()> then = {});
    bool is_flying() const { return flight_.running(); }
    /// Takes it from the finger, without released().
    void let_go();
    /// Whether the finger that has it, or had it last, led it away from where it was taken.
    bool was_led() const { return was_led_; }
    /// The finger took it from somebody who had led it so far.
    void carry_on(Point way) { taken_at_ = taken_at_ - way; }
    /// Its depth from now on, whenever nobody holds it.
    void lie_at(double new_depth) { s_depth_.reset(), depth = new_depth; }
    /// The nearest place where it lies inside the zone and covers neither buttons nor the banner.
    Point clear_place(Point wanted, const Box& zone = view_box(), bool may_cover_next = false) const;

    void press() override;
    void global_release() override;
    void step() override;
    void draw() const override;

  private:
    friend void give(int, obj_dragable&, std::optional<Point>);
    void watch_finger();
    void lie_down();
    Flight flight_;
    bool move_to_start_ = false;
    Point difference_;           // from its place to the finger
    Point taken_at_;             // by the finger
    std::uint64_t taken_in_ = 0; // the step
    bool was_led_ = false;
    double shown_size_ = 1; // so that even a short press is seen
    Box held_shape_;        // around its place, as it was when taken: a moving skeleton must not jitter at the edges
    std::optional<double> s_depth_; // the depth that it returns to from held_depth
};

/// The sound of most things that are taken.
void play_pick_up();

/// Puts it under the finger, which holds it from now on. This is how a bag or a heap hands out what lies in it:
///
///     void obj_bag::press() { give(mt_devId_p, ::create<obj_seed>(x, y)); }
///
/// With `seen_at` it keeps its place under the finger, as the child saw it there.
void give(int finger, obj_dragable&, std::optional<Point> seen_at = {});
