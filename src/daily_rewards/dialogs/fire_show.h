// Small fireworks over something the child has just won.
#pragma once

#include "engine/world/world.h"

#include <functional>
#include <vector>

namespace global {
/// Set when the child comes back from its cards, so that a menu may celebrate what is new.
inline bool after_get_reward = false;
}

/// True while a dialog is open that the fireworks wait for.
inline std::function<bool()> fire_show_waits = [] { return false; };

/// Fourteen bursts, one after another, along an arc above its place.
struct obj_main_menu_fire_show : Object<obj_main_menu_fire_show> {
    double xoff = 100, yoff = 100; // half the width of the arc, and its height
    Ref<Instance> target_obj;      // the arc follows it when a menu scrolls

    void step() override;
    void end_step() override;

  private:
    double fire_angle_ = 135;
    int fire_show_time_ = 0; // steps until the next burst
    int fire_show_count_ = 0;
    std::vector<Ref<Instance>> created_fire_shows_;
};
