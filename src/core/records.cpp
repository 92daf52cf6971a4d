// What the records do beyond being kept.
#include "core/records.h"

#include "core/events.h"
#include "core/settings.h"
#include "engine/system/device.h"

namespace {
constexpr double minute = 1.0 / (24 * 60);
constexpr std::array<std::string_view, 4> special_games{"rm_pig_race", "rm_shooting_pigs1", "rm_endelles_cat",
                                                        "rm_new_year"};
constexpr std::array gift_waits{0, 5, 10, 15, 30, 45, 60, 90, 120}; // minutes, by the number of openings
}

// --- timers and counters ----------------------------------------------------------------------------------------

SkinTimer* SkinTimers::of(std::string_view animal) {
    const auto found = std::ranges::find(all, animal, &SkinTimer::name);
    return found == all.end() ? nullptr : &*found;
}

void PlayCounterRecord::inc_counter() {
    if (data.anal_sended) return;
    if (!data.any_animal_complate || !data.any_endeless_game_enter) {
        if (std::fmod(data.counter, 5 * world::steps_a_second) == 0) save();
        ++data.counter;
        return;
    }
    send_event("action", std::ceil(data.counter / world::steps_a_second / 10));
    data.anal_sended = true;
    save();
}

void PlayCounterRecord::enter_endless_game(std::string_view launches) {
    global::setting.add(launches);
    data.any_endeless_game_enter = true;
    save();
}

bool DiscoveredRecord::check_discover(std::string_view name, bool is_room) const {
    return (is_room ? data.rooms : data.animals).contains(std::string(name));
}
void DiscoveredRecord::discover_room(std::string_view name, bool is_room) {
    (is_room ? data.rooms : data.animals)[std::string(name)] = 1;
    save();
    send_event(is_room ? "discovered" : "animal_discovered", name);
}

void LaunchTimesRecord::remember_launch_time(const Room& room) {
    if (std::ranges::count(special_games, room.name) == 0) return;
    data.times[std::string(room.name)] = device::now();
    save();
}
bool LaunchTimesRecord::check_sad(const Room& room) const {
    if (std::ranges::count(special_games, room.name) == 0) return false;
    const auto played = data.times.find(std::string(room.name));
    return played == data.times.end() || played->second + 60 * minute < device::now();
}

// --- stars and gifts --------------------------------------------------------------------------------------------

void StarsRecord::add_stars(int n) {
    data.current_stars += n;
    save();
}
int StarsRecord::take_stars(int n) {
    n = std::clamp(n, 0, data.current_stars);
    data.current_stars -= n;
    save();
    return n;
}

void PigGiftRecord::open() {
    ++data.open_cnt, ++data.taked_today;
    save();
}

int GiftTimerRecord::get_ready_time() const {
    return gift_waits[std::min<std::size_t>(data.open_cnt, gift_waits.size() - 1)];
}
void GiftTimerRecord::open() {
    ++data.open_cnt;
    data.next_open_time = device::now() + get_ready_time() * minute - minute / 60;
    save();
}
void GiftTimerRecord::reduce_timer(double minutes) {
    data.next_open_time -= minutes * minute;
    save();
}
double GiftTimerRecord::get_progress() {
    const double wait = get_ready_time() * minute, now = device::now();
    if (wait == 0) return 1;
    if (data.next_open_time > now + wait) { // the clock was set back: the child waits one turn, not until that day
        data.next_open_time = now + wait;
        save();
    }
    return 1 - (data.next_open_time - now) / wait;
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

// --- hints and ratings ------------------------------------------------------------------------------------------

void HelpedObjectsRecord::set_obj_helped(const Instance& one) {
    if (get_obj_help(one)) data.objs.emplace_back(one.name());
    save();
}
bool HelpedObjectsRecord::get_obj_help(const Instance& one) const {
    return std::ranges::count(data.objs, one.name()) == 0;
}

bool AnimalRatingsRecord::animal_rated(int id) const {
    return id < 1 || id > int(data.animals.size()) || data.animals[id - 1] != -1;
}
void AnimalRatingsRecord::rate_animal(int id, int rating) {
    if (id >= 1 && id <= int(data.animals.size())) data.animals[id - 1] = rating;
    save();
}

/// The gift knows of the stars before they are taken: what ends the game in between can be seen at the next start.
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

void load_records() {
    using namespace global;
    // What an earlier launch in this process left in memory is no save.
    const auto read = [](auto& record) {
        record.data = {};
        return record.load();
    };
    read(timer_anim);
    read(action_counter_lifetime);
    read(discovered_struct);
    read(stars_struct);
    read(daily_events);
    read(menu_gifts_help_tap);
    read(game_launch_time_struct);
    read(gift_button_time_struct);
    take_spent_stars();
    read(animal_rating);
    if (!read(pig_gift_button_time_struct) || !std::exchange(first_launch_of_today, false)) return;
    pig_gift_button_time_struct.data.taked_today = 0;
    pig_gift_button_time_struct.save(); // the next launch of today must not find yesterday's gift
}
