// A bar that shows a few things out of many.
#pragma once

#include "core/lists.h"
#include "framework/drag.h"

#include <functional>
#include <vector>

/// Each of its places holds one thing; once that is gone, a random next one appears there. Numbers stand for things
/// until they are seen.
///
///     auto& bar = create<obj_slot_bar>(512, 530, depth);
///     for (int n = 1; n <= 5; ++n) bar.slots.push_back({bar.bounds().left + 95 * n, bar.y});
///     bar.bring = [](int jewel, Point at) -> obj_dragable& { ... create<obj_dress>(at.x, at.y) ... };
///     bar.fill({0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11});
///
/// A thing that was accepted somewhere leaves the bar when it is destroyed, or at once through give_away().
struct obj_slot_bar : Object<obj_slot_bar> {
    std::vector<Point> slots;
    std::function<obj_dragable&(int which, Point slot)> bring;

    /// Takes away what lies there and starts over with these.
    void fill(const std::vector<int>& things);
    void give_away(const Instance&);
    /// What lies there now, starting at the first place.
    std::vector<obj_dragable*> shown() const;
    bool is_full() const { return shown().size() == slots.size(); }

    void step() override;

  private:
    std::vector<Ref<obj_dragable>> items_; // one for each slot
    Bag<int> rest_;
};
