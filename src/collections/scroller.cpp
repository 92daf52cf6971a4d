// How the row follows the finger, slides, glides and stops at its ends.
#include "collections/scroller.h"

#include "core/navigation.h"
#include "core/view.h"
#include "framework/help_hand.h"

#include <numeric>

namespace {
constexpr double fling = 2.75;  // how much faster than the finger a slide starts
constexpr double slowest = 50;  // a slide ends below this speed
constexpr double slows_by = 10; // units per step
}

std::vector<obj_scroll_item*> obj_scroll_controller::in_order() const {
    std::vector<obj_scroll_item*> items;
    for (auto& item : all<obj_scroll_item>()) items.push_back(&item);
    std::ranges::stable_sort(items, {}, [this](auto* item) { return along(item->place()); });
    return items;
}

void obj_scroll_controller::global_press() {
    if (block || held_ || insists_ || (is_no_grip && is_no_grip(finger()))) return;
    slides_ = glides_ = false;
    held_ = true, scrolling_ = false;
    press_point_ = along(finger());
}
void obj_scroll_controller::global_release() {
    if (block || !std::exchange(held_, false)) return;
    if (!std::exchange(scrolling_, false) || moves_.empty()) return;
    speed_ = fling * std::accumulate(moves_.begin(), moves_.end(), 0.0) / double(moves_.size());
    slides_ = !same(speed_, 0);
}

void obj_scroll_controller::step() {
    if (!global::screen_switch_end) return;
    if (held_) {
        follow_finger();
    } else {
        if (slides_) slide();
        if (glides_) glide();
        try_fix_scroll();
    }
    if (!glides_) border_followers();
}

void obj_scroll_controller::follow_finger() {
    const double now = along(finger());
    if (!scrolling_) {
        if (!at_least(std::abs(now - press_point_), dead_zone)) return;
        scrolling_ = true;
        last_point_ = now;
        moves_.clear();
    }
    const double move = now - std::exchange(last_point_, now);
    if (int(moves_.size()) > inertion_steps) moves_.erase(moves_.begin());
    moves_.push_back(move);
    move_followers(move);
}

void obj_scroll_controller::slide() {
    speed_ -= speed_ / inertion_decrese_spd;
    slides_ = at_least(std::abs(speed_), slowest);
    if (!slides_) return;
    speed_ = toward_by(speed_, 0, slows_by);
    move_followers(speed_);
}

/// Covers a tenth of the way per step, more when it is near; in the last ten units it swings past the place and back.
void obj_scroll_controller::glide() {
    if (same(left_, 0)) {
        glides_ = insists_ = false;
        if (came_to_rest) came_to_rest();
        return;
    }
    double move = left_ / 10;
    if (std::abs(left_) < 10)
        move += left_;
    else if (std::abs(left_) < 100)
        move += std::copysign(10, left_);
    left_ -= move;
    move_followers(-move);
}

void obj_scroll_controller::move_followers(double by) {
    offset_ += by;
    if (auto* hand = first<obj_all_help>(); hand && !same(by, 0)) hand->cancel();
    for (auto& item : all<obj_scroll_item>())
        (is_horizontal_scroll ? item.x : item.y) = (is_horizontal_scroll ? item.xstart : item.ystart) + offset_;
}

void obj_scroll_controller::border_followers() {
    const auto items = in_order();
    if (items.empty()) return;
    const double beyond_start = along(items.front()->place()) - corner_pos_start;
    const double beyond_end = along(items.back()->place()) - corner_pos_end;
    const double excess = less(0, beyond_start) ? beyond_start : std::min(beyond_end, 0.0);
    if (same(excess, 0)) return;
    moves_.clear();
    move_followers(-excess / bordering_decrese_spd);
}

obj_scroll_item* obj_scroll_controller::find_near_scrollable() const {
    const auto items = in_order();
    obj_scroll_item* nearest = nullptr;
    double least = 0;
    for (std::size_t n = 0; n < items.size(); ++n) {
        const double place = n + 1 == items.size() ? corner_pos_end : corner_pos_start;
        const double gap = std::abs(along(items[n]->place()) - place);
        if (!nearest || at_most(gap, least)) nearest = items[n], least = gap;
    }
    return nearest;
}
void obj_scroll_controller::try_fix_scroll() {
    if (slides_ || glides_) return;
    auto* item = find_near_scrollable();
    if (item && !same(along(item->place()), along(room_middle))) impuls_to_object(*item);
}

void obj_scroll_controller::impuls_to_object(obj_scroll_item& item, bool insist) {
    const double place = in_order().back() == &item ? corner_pos_end : corner_pos_start;
    left_ = along(item.place()) - place;
    insists_ |= insist;
    glides_ = true;
    last_obj_n_ = item.index;
}
