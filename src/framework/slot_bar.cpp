// Filling places.
#include "framework/slot_bar.h"

void obj_slot_bar::fill(const std::vector<int>& things) {
    for (auto* one : shown()) destroy(*one);
    rest_.fill(things);
}

void obj_slot_bar::give_away(const Instance& item) {
    for (auto& one : items_)
        if (one == &item) one = {};
}

std::vector<obj_dragable*> obj_slot_bar::shown() const {
    std::vector<obj_dragable*> found;
    for (const auto& one : items_)
        if (one) found.push_back(one.get());
    return found;
}

/// Fills one place in each step, so that things appear one after another.
void obj_slot_bar::step() {
    items_.resize(slots.size());
    const auto empty = std::ranges::find_if(items_, [](const auto& one) { return !one; });
    if (empty == items_.end()) return;
    if (const auto next = rest_.draw()) *empty = bring(*next, slots[empty - items_.begin()]);
}
