// Touches: one dispatcher gives each finger to the one object that is meant.
#pragma once

#include "engine/world/world.h"

/// Everything that can be touched.
struct mtObj : Object<mtObj> {
    int mt_devId_p = -1;                   // the finger that it holds, or -1
    int mt_devId_r = -1;                   // the last that lifted anywhere, for those with mt_global
    double mt_mouse_x = 0, mt_mouse_y = 0; // where that finger is, in the room
    double mt_mouse_xprev = 0, mt_mouse_yprev = 0;
    bool mt_enable = true;
    bool mt_prec = false;        // hit by its exact shape, not by its box
    bool mt_over = false;        // the held finger is over it
    bool mt_global = false;      // hears every finger that goes down anywhere, and holds the last
    bool mt_keeps_first = false; // with mt_global: deaf to others while it holds one, as a joystick

    Point finger() const { return {mt_mouse_x, mt_mouse_y}; }
    bool is_held() const { return mt_devId_p >= 0; }

    /// The finger went down on it and is its own until it lifts.
    virtual void press() {}
    /// Its finger lifted over it.
    virtual void release() {}
    /// Its finger lifted, wherever it was; after release(). Also when it is let go of: for a pause, for a win show.
    virtual void global_release() {}
    /// For those with mt_global: any finger went down.
    virtual void global_press() {}

    /// Also while a win show runs, as buttons can be. Everything else is let go of when it begins and hears nothing
    /// until it ends, so no game has to guard itself.
    virtual bool touchable_in_show() const { return false; }
    /// Can be touched though nothing of it shows.
    virtual bool touchable_unseen() const { return false; }
};

struct obj_mtPool : Object<obj_mtPool> {
    bool enable = true; // without it nobody is touched

    /// The finger goes over to an object that was made or moved under it, as if it had been pressed itself. Who gave
    /// it is still told when the finger lifts.
    void give(int finger, mtObj&);
    /// While a cover is over the screen, only those who hear everything are told of new touches.
    void shield(bool on) { shielded_ = on; }
    /// A win show begins or ends.
    void bar_play(bool on);
    /// Nothing is held any more, though fingers may still be down.
    void let_go_of_all();
    /// A finger has something in hand. Who only listens does not count, nor a palm: what lies still for ten seconds.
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
