// Things that are kept up to date in every room: timers of play, discoveries, the reports of a visit.
#pragma once

#include "core/touch.h"

#include <deque>
#include <functional>

namespace global {
/// The winter race can be played now.
inline bool new_year_lvl = false;
/// Rooms entered in this run.
inline int room_count = 0;
/// A link asked for the winter race; the main menu opens it as if the child had tapped it.
inline bool need_to_season_room = false;
/// Rooms to pass through after a reward's Play button, and what to do in each.
struct Stop {
    const Room* room;
    std::function<void()> then;
};
inline std::deque<Stop> daily_goto_queue;
/// One-shot: the next room shows no full-screen advert.
inline bool dont_show_inter = false;
}

struct obj_variable_stash : Object<obj_variable_stash> {
    /// Does what the queue wants in this room, or goes on to the queue's next room.
    void check_room_queue();
    /// The skins' timers changed: they are saved in the next step.
    void save_timers_soon() { alarm[save_timers] = 1; }

    void create() override;
    void step() override;
    void on_alarm(int which) override;
    void room_start(bool resumed) override;
    void room_end(bool held) override;

  private:
    enum { room_clock, save_timers, go_on };
    int room_timer_ = 1; // periods of ten seconds, the current one included
};

/// Registers work of upper floors for the start of each launch, when the records have been loaded.
void at_launch(std::function<void()>);
