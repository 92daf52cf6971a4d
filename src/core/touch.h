// Touches: one dispatcher gives each finger to the object that the child means.
#pragma once

#include "engine/world/world.h"

/// Everything that can be touched.
struct mtObj : Object<mtObj> {
    int mt_devId_p = -1;                   // its finger, or -1
    int mt_devId_r = -1;                   // the last finger that lifted anywhere, for objects with mt_global
    double mt_mouse_x = 0, mt_mouse_y = 0; // where that finger is, in the room
    double mt_mouse_xprev = 0, mt_mouse_yprev = 0;
    bool mt_enable = true;
    bool mt_prec = false;        // hit by its exact shape instead of its box
    bool mt_over = false;        // its finger is over it
    bool mt_global = false;      // hears every finger that goes down anywhere, and holds the last
    bool mt_keeps_first = false; // with mt_global: ignores others while it holds one, like a joystick

    Point finger() const { return {mt_mouse_x, mt_mouse_y}; }
    bool is_held() const { return mt_devId_p >= 0; }

    /// A finger went down on it and belongs to it until it lifts.
    virtual void press() {}
    /// Its finger lifted over it.
    virtual void release() {}
    /// Its finger lifted, wherever it was; called after release(). Also when a pause or a win show makes it let go.
    virtual void global_release() {}
    /// Any finger went down; only called with mt_global.
    virtual void global_press() {}

    /// Whether it can be touched during a win show, as buttons can. Everything else lets go when the show begins and
    /// hears nothing until it ends, so no game has to guard itself.
    virtual bool touchable_in_show() const { return false; }
    /// Whether it can be touched while it is invisible.
    virtual bool touchable_unseen() const { return false; }
};

struct obj_mtPool : Object<obj_mtPool> {
    bool enable = true; // when false, nothing can be touched

    /// Hands the finger over to an object that was created or moved under it, as if that had been pressed itself. The
    /// object that gave it is still told when the finger lifts.
    void give(int finger, mtObj&);
    /// While something covers the screen, only objects that hear everything are told of new touches.
    void shield(bool on) { shielded_ = on; }
    /// A win show begins or ends.
    void bar_play(bool on);
    /// Makes every object let go, though fingers may still be down.
    void let_go_of_all();
    /// Whether a finger holds something. Neither mere listeners count, nor a palm, which lies still for ten seconds.
    bool holds_something() const;

    void create() override { persistent = true; }
    void poll();

  private:
    void lift(mtObj&);
    bool reaches(const mtObj&) const;
    void tell_listeners(int finger);
    mtObj* under(int finger) const;
    bool shielded_ = false, barred_ = false;
};
