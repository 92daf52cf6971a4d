// Timers, discoveries and reports.
#include "core/housekeeping.h"

#include "core/animals.h"
#include "core/developer.h"
#include "core/events.h"
#include "core/navigation.h"
#include "core/records.h"
#include "core/remote.h"
#include "core/rooms.h"
#include "core/settings.h"

namespace {
// One persistent object loads the saved state when it is created, then runs the work that others
// registered, and from then on keeps timers and reports going across rooms. Entering a room
// records discoveries and progress and then looks at the queue of rooms to visit; leaving it sends
// a report.
constexpr int play_for_new_looks = 900 * second;

void discover(std::string_view name, bool is_room) {
    auto& known = global::discovered_struct;
    if (!name.empty() && !known.check_discover(name, is_room)) known.discover_room(name, is_room);
}
std::vector<std::function<void()>>& launch_work() {
    // Being local, the list is built at its first use, so at_launch works even while other globals
    // are still being initialized.
    static std::vector<std::function<void()>> work;
    return work;
}
bool is_winter() {
    const int month = device::date(device::now()).month;
    return month == 12 || month <= 2;
}
}

void at_launch(std::function<void()> work) { launch_work().push_back(std::move(work)); }

void obj_variable_stash::create() {
    persistent = true;
    load_records();
    init_animal_relation();
    load_continue_log();
    // Comes after the loading, so registered work finds records, skins and places in memory. Work
    // added later than this is not run.
    for (const auto& work : launch_work()) work();
    alarm[room_clock] = 10 * second;
    alarm[save_timers] = second;
}

void obj_variable_stash::on_alarm(int which) {
    switch (which) {
    case room_clock:
        // Counts spells of ten seconds, starting from 1 in room_start: leaving after 25 seconds
        // reports 3.
        ++room_timer_;
        alarm[room_clock] = 10 * second;
        break;
    case save_timers:
        global::timer_anim.save();
        alarm[save_timers] = 30 * second;
        break;
    case go_on: check_room_queue(); break;
    }
}

void obj_variable_stash::step() {
    ++global::game_time;
    for (SkinTimer& timer : global::timer_anim.data.all) {
        if (!timer.started || timer.ended) continue;
        // Counts steps up to 900 seconds of play. An ended timer is skipped from then on, so its
        // save is asked for just once.
        timer.ended = ++timer.time_games >= play_for_new_looks;
        if (timer.ended) save_timers_soon();
    }
    // The exchange clears the request as it reads it, so the stars are reset once for each
    // request.
    if (std::exchange(global::need_clean_stars, false)) {
        global::stars_struct.data.current_stars = 0;
        global::stars_struct.save();
    }
    if (is_developer()) global::daily_rewards_on = global::new_year = 1;
    // 2 turns it on all year, 0 turns it off, and other values leave it to the months December to
    // February.
    global::new_year_lvl = global::new_year == 2 || (global::new_year != 0 && is_winter());
    global::action_counter_lifetime.inc_counter();
}

void obj_variable_stash::room_start(bool resumed) {
    const Room& room = *current_room();
    discover(room.name, true);
    discover(facts(room).discovery, false);
    remember_minigame(room);
    ++global::room_count;
    room_timer_ = 1;
    alarm[room_clock] = 10 * second;
    // After a pause the room is first told that it goes on; only then may it be left again.
    if (resumed)
        alarm[go_on] = 1;
    else
        check_room_queue();
}

void obj_variable_stash::room_end(bool) {
    if (!current_room()) return;
    send_event("user_flow", global::start, global::room_count, room_get_human_name(*current_room()), room_timer_);
}

void obj_variable_stash::check_room_queue() {
    if (global::daily_goto_queue.empty()) return;
    // The stop stays at the front while the game travels to its room; the start of that room leads
    // back here, and then the task runs.
    if (current_room() != global::daily_goto_queue.front().room)
        return void(room_goto_ext(*global::daily_goto_queue.front().room));
    // Taken off the queue first: a task that fails must not run again in every room.
    const global::Stop stop = std::move(global::daily_goto_queue.front());
    global::daily_goto_queue.pop_front();
    if (stop.then) stop.then();
}
