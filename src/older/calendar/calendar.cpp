// How the calendar moves on from morning to morning, and its bar.
#include "older/calendar/calendar.h"

#include "assets/game_folder.h"
#include "core/view.h"
#include "engine/graphics/draw.h"

namespace {
// Keeps the child's progress through five days in global::animals_rewards_config and shows it as a
// bar of five buttons. look_at_clock() moves on to the next day once the present has been opened
// and its time has come, and saves that. The days ask state_of_day() at each step and change their
// look when the answer changes. When the fifth day is past, the bar removes itself.
constexpr GameFolder images{"games/daily_rewards/imgs/"};
constexpr int days = 5;
Record<animals_rewards_config_> stored{"content/daily_rewards/animals_rewards_config.json"};

/// True if another present has come.
bool look_at_clock() {
    auto& calendar = global::animals_rewards_config;
    if (calendar.is_waiting || device::now() < calendar.next_reward_time) return false;
    ++calendar.next_reward_cycle_day;
    // After day 4 the number becomes 5, no present waits, and is_over() is true.
    calendar.is_waiting = calendar.next_reward_cycle_day < days;
    save_daily_rewards_data();
    return true;
}
bool is_over() { return global::animals_rewards_config.next_reward_cycle_day >= days; }
}

void init_daily_rewards_data() {
    stored.data = {};
    stored.load();
    global::animals_rewards_config = stored.data;
    // Makes the next present due at once. Saved on day 2 with its present opened, the calendar
    // moves to day 3; a present still waiting stays where it is.
    global::animals_rewards_config.next_reward_time = 0;
    look_at_clock();
    if (is_over()) global::animals_rewards_config = {};
}
void save_daily_rewards_data() {
    stored.data = global::animals_rewards_config;
    stored.save();
}

DayState state_of_day(int day) {
    const auto& calendar = global::animals_rewards_config;
    if (day > calendar.next_reward_cycle_day) return DayState::closed;
    // On day 2 with a present waiting, days 0 and 1 are taken, 2 waits, and 3 and 4 are closed.
    // Once it is opened, 2 counts as taken, too.
    return day == calendar.next_reward_cycle_day && calendar.is_waiting ? DayState::waiting : DayState::taken;
}

// --- a day ------------------------------------------------------------------------------------------------------

void obj_calendar_day::step() {
    Base::step();
    const DayState now = state_of_day(day);
    // Empty at first, so the first step builds the layers in any case. layers() must return at
    // least one, as the front one becomes the picture.
    if (shown_ == now) return;
    shown_ = now;
    layers_ = layers(now);
    set_picture(layers_.front().picture);
}
void obj_calendar_day::draw() const {
    for (const Layer& layer : layers_)
        draw_picture(layer.picture, 0, {x + layer.at.x, y + layer.at.y, xscale * layer.scale, yscale * layer.scale},
                     {white, alpha});
}

// --- the bar ----------------------------------------------------------------------------------------------------

void obj_daily_bar_controller_new::create() {
    for (int day = 0; day < days; ++day) {
        auto& one = ::create<obj_daily_bar_btn_new>(x + 64 * (day - 2), y + (day % 2 ? -3 : -17), depth - 1);
        one.day = day;
    }
    auto& last = *::last<obj_daily_bar_btn_new>();
    last.x += 6.4;
    // Has to agree with size_at_rest in end_step(), which sets the scale again and again.
    last.xscale = last.yscale = 1.2;
}
void obj_daily_bar_controller_new::step() {
    look_at_clock();
    if (is_over()) destroy(*this);
}
/// When one is pressed, all of them are squashed.
void obj_daily_bar_controller_new::end_step() {
    const auto size_at_rest = [](const obj_daily_bar_btn_new& one) { return one.day == days - 1 ? 1.2 : 1; };
    // A ratio, since the last day is larger: pressed down to 1.08 of its 1.2 it gives 0.9, and the
    // others shrink to 0.9. With none pressed it stays 1 and all return to rest.
    double squash = 1;
    for (const auto& one : all<obj_daily_bar_btn_new>())
        if (one.is_one_btn_pressed()) squash = one.xscale / size_at_rest(one);
    for (auto& one : all<obj_daily_bar_btn_new>()) one.xscale = one.yscale = size_at_rest(one) * squash;
}
void obj_daily_bar_controller_new::destroyed() { destroy_all<obj_daily_bar_btn_new>(); }

void obj_daily_bar_btn_new::act() { open_calendar("main_menu"); }

std::vector<obj_calendar_day::Layer> obj_daily_bar_btn_new::layers(DayState state) const {
    std::vector<Layer> all{
        {images.picture(state == DayState::waiting ? "rewards_number_plate_shine" : "rewards_number_plate")}};
    if (state == DayState::taken) {
        all.push_back({images.picture("rewards_check_icon")});
    } else {
        all.push_back({images.picture("rewards_calendar_icon"), {0, -1}});
        // Days count from 0 but the pictures from 1, so day 4 shows number 5.
        all.push_back({images.picture("numbers/rewards_top_number_{}", day + 1), {0, day == days - 1 ? 7.0 : 6.0}});
    }
    return all;
}
