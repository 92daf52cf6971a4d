// Keeping things clear of buttons and banner.
#include "framework/screen_space.h"

#include "core/settings.h"
#include "framework/screen_frame.h"

std::optional<Box> banner_rect() {
    if (!global::ad || global::baner_pos == Banner::none) return {};
    const Box view = view_box();
    const double w = global::baner_w / global::gui_sc, h = global::baner_h / global::gui_sc;
    double left = (room_width - w) / 2;
    if (global::baner_pos == Banner::left_top) left = view.left;
    if (global::baner_pos == Banner::right_top) left = view.right - w;
    if (global::baner_pos == Banner::middle_bottom) return Box{left, view.bottom - h, left + w, view.bottom};
    return Box{left, view.top - 20, left + w, view.top + h};
}

double bottom_banner_height() {
    const auto banner = banner_rect();
    return banner && global::baner_pos == Banner::middle_bottom ? banner->height() : 0;
}

Box push_into(Box box, const Box& zone) {
    box = box.moved(std::min(zone.right - box.right, 0.0), std::min(zone.bottom - box.bottom, 0.0));
    return box.moved(std::max(zone.left - box.left, 0.0), std::max(zone.top - box.top, 0.0));
}
Box push_below(Box box, const Box& obstacle) {
    return box.touches(obstacle) ? box.moved(0, obstacle.bottom - box.top) : box;
}
Box push_above(Box box, const Box& obstacle) {
    return box.touches(obstacle) ? box.moved(0, obstacle.top - box.bottom) : box;
}
Box push_off_banner(Box box) {
    const auto banner = banner_rect();
    if (!banner) return box;
    const Box around = banner->grown(10);
    return global::baner_pos == Banner::middle_bottom ? push_above(box, around) : push_below(box, around);
}

bool is_behind_the_bar(const Instance& one, Point there) {
    const auto* bar = first<obj_progress_bar>();
    return bar && one.bounds().moved(there.x - one.x, there.y - one.y).touches(bar->bounds());
}

Box keep_clear(Box box, const Box& zone, bool may_cover_next) {
    box = push_into(box, zone);
    if (const auto* home = first<obj_home>()) box = push_below(box, home->bounds());
    const auto* next = may_cover_next ? nullptr : first<obj_next>();
    if (next) box = push_above(box, next->bounds());
    return push_off_banner(box);
}
