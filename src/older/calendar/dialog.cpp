// The calendar's five large days, and what it says when today's present has been taken.
#include "assets/game_folder.h"
#include "assets/texts.h"
#include "core/at_start.h"
#include "core/sounds.h"
#include "core/view.h"
#include "daily_rewards/dialogs/fire_show.h"
#include "engine/graphics/draw.h"
#include "older/calendar/calendar.h"

#include <fmt/format.h>

namespace {
// Shows the five days of the calendar and decides what a press on one of them opens. A waiting day
// leads to the window with the cards; a taken one leads to a panel that asks the child to come
// back, provided no other day is waiting. Both lie in front of the calendar and remove it when
// they are destroyed. The source given to open_calendar() is kept globally and becomes part of
// each report until the calendar is opened again.
constexpr GameFolder images{"games/daily_rewards/imgs/"}, window{"games/daily_rewards/dialog_window/"};
constexpr double in_front = -3000, size = 0.7, between_days = 128;
constexpr auto greeting = "main_manu_daily_greetings2";

// Registered at start, so the hook can tell whether the calendar is open before anyone has opened
// it.
const AtStart fills_hooks{[] { fire_show_waits = [] { return exists<obj_bar_dialog_controller_new>(); }; }};
}

void open_calendar(std::string source) {
    // A second call changes nothing, not even the source, so reports keep naming the place the
    // calendar was opened from.
    if (exists<obj_bar_dialog_controller_new>()) return;
    global::reward_panel_open_sourse = std::move(source);
    // Reads the global, since source has been moved from by now.
    send_event("daily_rewards_folder", "daily_rewards", "enter_" + global::reward_panel_open_sourse);
    create_instance_percents_position<obj_bar_dialog_controller_new>(50, 50, in_front);
}
void say(std::string_view voice) {
    // Stops the voice that is speaking, so that two do not talk over each other.
    global::sm->_stop_voice();
    global::sm->play_file(voice, {.voice = true});
}
void report_calendar(int day, std::vector<EventValue> what) {
    // Puts the common values in front of the caller's. For day 2, opened from "menu", {"enter"}
    // becomes {"daily_rewards", "day_3_menu", "enter"}.
    what.insert(what.begin(), {"daily_rewards", fmt::format("day_{}_{}", day + 1, global::reward_panel_open_sourse)});
    send_event("daily_rewards_folder", std::move(what));
}

void obj_bar_dialog_controller_new::create() {
    hit_box = Box::around({}, 5 * between_days, 240);
    Base::create();
    // The middle day stands at the dialog's own x: the offsets run from -256 for day 0 to 256 for
    // day 4.
    for (int day = 0; day < 5; ++day)
        ::create<obj_bar_dialog_btn_new>(x + between_days * (day - 2), y, depth - 1).day = day;
    if (global::animals_rewards_config.is_waiting) say(greeting);
}
void obj_bar_dialog_controller_new::key(input::Key key) {
    if (key == input::Key::back) destroy(*this);
}
void obj_bar_dialog_controller_new::destroyed() {
    destroy_all<obj_bar_dialog_btn_new>();
    // The greeting may still be playing when the calendar closes.
    global::sm->_stop(greeting);
    Base::destroyed();
}

// --- a day ------------------------------------------------------------------------------------------------------

void obj_bar_dialog_btn_new::create() { xscale = yscale = size; }

std::vector<obj_calendar_day::Layer> obj_bar_dialog_btn_new::layers(DayState state) const {
    const bool is_last = day == 4;
    const std::string_view shine = state == DayState::waiting ? "_shine" : "";
    const double aside = is_last ? 0 : -10; // the others point to the next day
    // The picture names are put together from the state. A waiting day 0 uses
    // "rewards_arrow_reward_plate_shine"; day 4, if it is not waiting, uses
    // "rewards_reward_plate".
    std::vector<Layer> all{{images.picture("rewards{}_reward_plate{}", is_last ? "" : "_arrow", shine)}};
    if (state == DayState::taken)
        all.push_back({images.picture("rewards_check_icon"), {aside, 0}, 2.5});
    else
        all.push_back(
            {images.picture(state == DayState::waiting ? "reward_current" : "reward_closed"), {aside, 0}, 0.5});
    all.push_back({images.picture("rewards_number_plate{}", shine), {aside, -112}, 1.5});
    all.push_back({images.picture("numbers/rewards_middle_number{}_{}", shine, day + 1), {aside, -112}});
    return all;
}

void obj_bar_dialog_btn_new::press() {
    // A closed day does not react, so act() deals with waiting and taken days.
    if (state_of_day(day) != DayState::closed) Base::press();
}
void obj_bar_dialog_btn_new::act() {
    // The buttons still exist behind an open window or panel; without this check a press could
    // open a second one.
    if (exists<obj_get_reward_controller_new>() || exists<obj_closed_panel_again>()) return;
    if (state_of_day(day) == DayState::waiting) {
        report_calendar(day, {"enter"});
        // The day is set after creation, which is why the window deals its cards in its first step
        // and not in create().
        create_instance_percents_position<obj_get_reward_controller_new>(50, 50, depth - 3).day = day;
    } else if (!global::animals_rewards_config.is_waiting) {
        // Reached for a taken day. While another day's present is waiting, a press here does
        // nothing, as "come back" would be wrong.
        report_calendar(day, {"tap_opened"});
        create_instance_percents_position<obj_closed_panel_again>(50, 45, depth - 3);
        say("main_manu_daily_repeat");
    }
}

// --- "come back tomorrow" ---------------------------------------------------------------------------------------

void obj_closed_panel_again::create() {
    constexpr Color brown{0xa45d07}, violet{0x802fc0}, pale{0xf0edf2};
    set_picture(window.picture("dialog_again_frame"));
    pig_ = window.picture("pig_with_gift");
    Base::create();
    const int today = global::animals_rewards_config.next_reward_cycle_day + 1;
    day_ = {fmt::format("{} {}", scr_daily_rewards_loc("day"), today), 35, pale, 180};
    line_1_ = {scr_daily_rewards_loc("reward_click_again_1"), 32.5, brown, 0.9 * width()};
    line_2_ = {scr_daily_rewards_loc("reward_click_again_2"), 32.5, brown, 330};
    const auto [text, text_size] = t_ok();
    ok = ::create<obj_dlg_btn>(x, y + 240, depth - 1);
    ok->set({.text = text,
             .spr = window.picture("button_again"),
             .callback = [this] { destroy(*this); },
             .color = violet,
             .text_size = text_size,
             .w_cf = 0.95});
}
void obj_closed_panel_again::key(input::Key key) {
    if (key == input::Key::back) destroy(*this);
}
void obj_closed_panel_again::destroyed() {
    // The button is an instance of its own and would stay on the screen without this.
    if (ok) destroy(*ok);
    // Leaving the panel leaves the calendar, too.
    destroy_all<obj_bar_dialog_controller_new>();
    Base::destroyed();
}
void obj_closed_panel_again::draw() const {
    draw_self();
    day_.draw({x, y - 152});
    line_1_.draw({x, y - 60});
    line_2_.draw({x + 95, y + 80});
    draw_picture(pig_, 0, {x - 185, y + 85});
}
