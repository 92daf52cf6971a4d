// What the records do besides storing data.
#include "core/records.h"

#include "core/events.h"
#include "core/settings.h"
#include "engine/system/device.h"

namespace {
constexpr std::array<std::string_view, 4> special_games{"rm_pig_race", "rm_shooting_pigs1", "rm_endelles_cat",
                                                        "rm_new_year"};
}

// --- timers and counters ----------------------------------------------------------------------------------------

SkinTimer* SkinTimers::of(std::string_view animal) {
    const auto found = std::ranges::find(all, animal, &SkinTimer::name);
    // Points into the record itself, so changes made through it reach what save() writes.
    return found == all.end() ? nullptr : &*found;
}

void PlayCounterRecord::inc_counter() {
    if (data.anal_sended) return;
    if (!data.any_animal_complate || !data.any_endeless_game_enter) {
        // Written once per five seconds of counting, so a sudden end loses little. The check
        // precedes the increment, so zero is saved too.
        if (std::fmod(data.counter, 5 * second) == 0) save();
        ++data.counter;
        return;
    }
    // Sent in periods of ten seconds, rounded up: 125 seconds give 12.5 and are sent as 13.
    send_event("action", std::ceil(data.counter / second / 10));
    // Saved with the record, so later launches neither count nor send again.
    data.anal_sended = true;
    save();
}

void PlayCounterRecord::enter_endless_game(std::string_view launches) {
    global::setting.add(launches);
    data.any_endeless_game_enter = true;
    save();
}

bool DiscoveredRecord::check_discover(std::string_view name, bool is_room) const {
    // Only the presence of the key matters, not the value stored with it.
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
// A special game that was never played counts as sad at once, a played one when more than an hour
// has passed; other rooms never do. Played at 12:00, it is still false at 13:00 sharp.
bool LaunchTimesRecord::check_sad(const Room& room) const {
    if (std::ranges::count(special_games, room.name) == 0) return false;
    const auto played = data.times.find(std::string(room.name));
    return played == data.times.end() || played->second + device::an_hour < device::now();
}

// --- stars and gifts --------------------------------------------------------------------------------------------

void StarsRecord::add_stars(int n) {
    data.current_stars += n;
    save();
}
int StarsRecord::take_stars(int n) {
    // With 5 stars, asking for 8 takes and returns 5, and a negative request takes none.
    n = std::clamp(n, 0, data.current_stars);
    data.current_stars -= n;
    save();
    return n;
}

void PigGiftRecord::open() {
    ++data.open_cnt, ++data.taked_today;
    save();
}

// --- ratings ----------------------------------------------------------------------------------------------------

bool AnimalRatingsRecord::animal_rated(int id) const {
    // Ids outside the list count as rated, so nobody is asked about them; -1 marks an animal
    // without a rating, and id 1 sits at index 0.
    return id < 1 || id > int(data.animals.size()) || data.animals[id - 1] != -1;
}
void AnimalRatingsRecord::rate_animal(int id, int rating) {
    if (id >= 1 && id <= int(data.animals.size())) data.animals[id - 1] = rating;
    save();
}

void load_records() {
    using namespace global;
    // Data that an earlier launch in this process left in memory does not count as saved.
    const auto read = [](auto& record) {
        record.data = {};
        return record.load();
    };
    read(timer_anim);
    read(action_counter_lifetime);
    read(discovered_struct);
    read(stars_struct);
    read(game_launch_time_struct);
    read(animal_rating);
    // The flag is used up only when the gift record was read, and then just once, so another call
    // in this process keeps today's count.
    if (!read(pig_gift_button_time_struct) || !std::exchange(first_launch_of_today, false)) return;
    pig_gift_button_time_struct.data.taked_today = 0;
    pig_gift_button_time_struct.save(); // today's next launch must not find yesterday's gift
}
