// When and where the bursts go off.
#include "daily_rewards/dialogs/fire_show.h"

#include "framework/win_show/win_show.h"

namespace {
constexpr int fire_show_max = 14;
constexpr int between_bursts = 0.1 * second;
}

void obj_main_menu_fire_show::step() {
    if (fire_show_waits() || fire_show_time_-- > 0) return;
    fire_show_time_ = between_bursts;
    if (fire_show_count_ == fire_show_max) {
        std::erase_if(created_fire_shows_, [](const auto& burst) { return !burst; });
        if (created_fire_shows_.empty()) destroy(*this);
        return;
    }
    const Point at{x + xoff * std::cos(radians(fire_angle_)), y - yoff * std::sin(radians(fire_angle_))};
    auto& burst = ::create<obj_fire_show>(at.x, at.y, depth - 2);
    burst.xscale = burst.yscale = 0.5;
    created_fire_shows_.emplace_back(burst);
    ++fire_show_count_;
    // The arc is meant to reach farther down on the right than on the left.
    fire_angle_ = at_most(fire_angle_, 30) ? 135 : fire_angle_ - 15;
}

void obj_main_menu_fire_show::end_step() {
    if (target_obj) x = target_obj->x;
}
