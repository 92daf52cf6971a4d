// When the next gift comes, and what is reported about past ones.
#include "daily_rewards/model/gift_records.h"

#include "core/events.h"
#include "core/records.h"
#include "engine/system/device.h"

namespace {
constexpr std::array gift_waits{0, 5, 10, 15, 30, 45, 60, 90, 120}; // minutes, by the number of openings
}

// --- the wait ---------------------------------------------------------------------------------------------------

int GiftTimerRecord::get_ready_time() const {
    return gift_waits[std::min<std::size_t>(data.open_cnt, gift_waits.size() - 1)];
}
/// The wait is a second short, so the clock is seen to run at once.
void GiftTimerRecord::open() {
    ++data.open_cnt;
    data.next_open_time = device::now() + get_ready_time() * device::a_minute - device::a_minute / 60;
    save();
}
void GiftTimerRecord::reduce_timer(double minutes) {
    data.next_open_time -= minutes * device::a_minute;
    save();
}
double GiftTimerRecord::get_progress() {
    const double wait = get_ready_time() * device::a_minute, now = device::now();
    if (wait == 0) return 1;
    if (data.next_open_time > now + wait) { // the clock was set back: the child waits one turn, not until that date
        data.next_open_time = now + wait;
        save();
    }
    return 1 - (data.next_open_time - now) / wait;
}

/// Stars are noted in the gift before they are taken, so if the game ends in between, the next launch can tell.
static void take_spent_stars() {
    using namespace global;
    const int owed = gift_button_time_struct.data.stars - stars_struct.data.spent;
    stars_struct.data.spent = gift_button_time_struct.data.stars;
    if (owed > 0) stars_struct.take_stars(owed);
}
int global::spend_stars() {
    const int stars = stars_struct.data.current_stars;
    gift_button_time_struct.data.stars += stars;
    gift_button_time_struct.reduce_timer(stars);
    take_spent_stars();
    return stars;
}

// --- reports of the daily rewards -------------------------------------------------------------------------------

void DailyEventsRecord::up_card(CardCounts* group, std::string_view name, bool premium) {
    const auto kind = premium ? "premium_card" : "free_card";
    const auto count = [&](CardCounts& of) { return ++(premium ? of.premium_card : of.free_card); };
    if (group) send_event("daily_events", name, kind, count(*group));
    send_event("daily_events", "cards_get_count", kind, count(data.cards_get_count));
    save();
}
void DailyEventsRecord::pig_gift_card(bool premium) { up_card(&data.pig_gift, "pig_gift", premium); }
void DailyEventsRecord::cat_wheel_card(bool premium) { up_card(&data.cat_wheel, "cat_wheel", premium); }
void DailyEventsRecord::card(bool premium) { up_card(nullptr, {}, premium); }
void DailyEventsRecord::pick_up_fish(int n) {
    send_event("daily_events", "cat_wheel", "fish_count", data.fish_count += n);
    save();
}
void DailyEventsRecord::roll_whell() {
    send_event("daily_events", "cat_wheel", "roll_count", ++data.roll_count);
    save();
}
void DailyEventsRecord::loot_box_open() {
    data.open_sended = false;
    send_event("daily_events", "loot_box", "open");
    save();
}
void DailyEventsRecord::loot_box_ready() {
    if (data.open_sended) return;
    data.open_sended = true;
    send_event("daily_events", "loot_box", "ready", "time", global::gift_button_time_struct.get_ready_time());
    save();
}

// --- buttons that were introduced -------------------------------------------------------------------------------

void HelpedObjectsRecord::set_obj_helped(const Instance& one) {
    if (get_obj_help(one)) data.objs.emplace_back(one.name());
    save();
}
bool HelpedObjectsRecord::get_obj_help(const Instance& one) const {
    return std::ranges::count(data.objs, one.name()) == 0;
}

// --- a launch ---------------------------------------------------------------------------------------------------

void load_gift_records() {
    using namespace global;
    // Values left in memory by an earlier launch in this process don't count as a save.
    const auto read = [](auto& record) {
        record.data = {};
        record.load();
    };
    read(gift_button_time_struct);
    read(daily_events);
    read(menu_gifts_help_tap);
    had_a_lesson = false;
    take_spent_stars();
}
