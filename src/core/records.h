// The game's small records: when things were last played, stars, ratings. Each has its own file.
#pragma once

#include "core/animals.h"
#include "core/record.h"
#include "engine/world/world.h"

#include <vector>

/// After a quarter of an hour of play these animals may change their looks.
struct SkinTimer {
    std::string name;
    int type = 0;       // animal
    int time_games = 0; // steps since it was started
    bool ended = false, started = false, view = false, click_panel = false;
    void fields(auto& f) {
        f("time_games", time_games, 0, 1e9);
        f("ended", ended), f("started", started), f("view", view), f("click_panel", click_panel);
    }
};
struct SkinTimers {
    std::vector<SkinTimer> all{{"duck", 10}, {"dog", 5}, {"horse", 1}};
    void fields(auto& f) {
        for (SkinTimer& timer : all) f(timer.name, timer); // the file only tells how far each has come
    }
    SkinTimer* of(std::string_view animal);
};

struct PlayCounter {
    double counter = 0; // steps over all launches
    bool any_animal_complate = false, any_endeless_game_enter = false;
    bool anal_sended = false;
    void fields(auto& f) {
        f("counter", counter, 0, 1e12), f("any_animal_complate", any_animal_complate);
        f("any_endeless_game_enter", any_endeless_game_enter), f("anal_sended", anal_sended);
    }
};

struct Discovered {
    std::map<std::string, int> rooms, animals;
    void fields(auto& f) { f("rooms", rooms, 0, 1e6), f("animals", animals, 0, 1e6); }
};

struct PigGift {
    int open_cnt = 0;
    int taked_today = 0;
    void fields(auto& f) { f("open_cnt", open_cnt, 0, 1e6), f("taked_today", taked_today, 0, 1e6); }
};

struct Stars {
    int current_stars = 0;
    int spent = 0; // in all
    void fields(auto& f) { f("current_stars", current_stars, 0, 1e6), f("spent", spent, 0, 1e9); }
};

/// When each special game was last played.
struct LaunchTimes {
    std::map<std::string, double> times;
    void fields(auto& f) { f("times", times, 0, 1e6); }
};

struct AnimalRatings {
    std::array<int, animal_count> animals;
    AnimalRatings() { animals.fill(-1); }
    void fields(auto& f) { f("animals", animals, -1, 10); }
};

struct PlayCounterRecord : Record<PlayCounter> {
    using Record::Record;
    /// Counts one step of play. Reports once how long it took until an animal was done and an endless game was started.
    void inc_counter();
    /// An endless game was opened, so its own count goes up.
    void enter_endless_game(std::string_view launches);
};

struct DiscoveredRecord : Record<Discovered> {
    using Record::Record;
    bool check_discover(std::string_view name, bool is_room) const;
    void discover_room(std::string_view name, bool is_room);
};

struct PigGiftRecord : Record<PigGift> {
    using Record::Record;
    void open();
};

struct StarsRecord : Record<Stars> {
    using Record::Record;
    void add_stars(int n = 3);
    /// Takes up to n stars, and returns how many that were.
    int take_stars(int n = 1);
};

struct LaunchTimesRecord : Record<LaunchTimes> {
    using Record::Record;
    void remember_launch_time(const Room&);
    /// Whether this special game was not played for more than an hour.
    bool check_sad(const Room&) const;
};

struct AnimalRatingsRecord : Record<AnimalRatings> {
    using Record::Record;
    /// Ids that belong to no animal count as rated.
    bool animal_rated(int id) const;
    void rate_animal(int id, int rating);
};

namespace global {
inline Record<SkinTimers> timer_anim{"timer_anim.json"};
inline PlayCounterRecord action_counter_lifetime{"action_counter_lifetime.map"};
inline DiscoveredRecord discovered_struct{"discovered_rooms.map"};
inline PigGiftRecord pig_gift_button_time_struct{"pig_gift_button_time_struct"};
inline StarsRecord stars_struct{"stars_struct.map"};
inline LaunchTimesRecord game_launch_time_struct{"game_launch_time_struct.map"};
inline AnimalRatingsRecord animal_rating{"save_data/animal_rating.txt"};
}

/// Call it once a launch.
void load_records();
