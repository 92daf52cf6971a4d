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
    /// Its finger lifted, wherever it was; after release(). Also when the object may not be held any longer.
    virtual void global_release() {}
    /// For those with mt_global: any finger went down.
    virtual void global_press() {}

    /// A win show lets go of it and bars it.
    virtual bool is_draggable() const { return false; }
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
    /// A win show begins or ends: what can be dragged is let go once and then barred.
    void bar_draggables(bool on);
    bool draggables_barred() const { return barred_; }
    /// Lets go of everything that can be dragged.
    void release_draggables();

    void create() override { persistent = true; }
    void poll();

  private:
    void lift(int finger);
    void tell_listeners(int finger);
    mtObj* under(int finger) const;
    bool shielded_ = false, barred_ = false;
};
