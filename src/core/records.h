// The game's small records: what was played when, stars, gifts, ratings. Each lies in a file of its own.
#pragma once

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
        for (SkinTimer& timer : all) f(timer.name, timer); // a file only tells how far each has come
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

struct CardCounts {
    int free_card = 0, premium_card = 0;
    void fields(auto& f) { f("free_card", free_card, 0, 1e6), f("premium_card", premium_card, 0, 1e6); }
};
struct DailyEvents {
    CardCounts pig_gift, cards_get_count, cat_wheel;
    int roll_count = 0, fish_count = 0;
    bool open_sended = false; // that the loot box is ready was reported
    void fields(auto& f) {
        f("pig_gift", pig_gift), f("cards_get_count", cards_get_count), f("cat_wheel", cat_wheel);
        f("roll_count", roll_count, 0, 1e6), f("fish_count", fish_count, 0, 1e6), f("open_sended", open_sended);
    }
};

struct HelpedObjects {
    std::vector<std::string> objs;
    void fields(auto& f) { f("objs", objs); }
};

/// When the special games were played last.
struct LaunchTimes {
    std::map<std::string, double> times;
    void fields(auto& f) { f("times", times, 0, 1e6); }
};

struct GiftTimer {
    int open_cnt = 0;
    double next_open_time = 0;
    int stars = 0; // that made it come sooner, in all
    void fields(auto& f) {
        f("open_cnt", open_cnt, 0, 1e6), f("next_open_time", next_open_time, 0, 1e6), f("stars", stars, 0, 1e9);
    }
};

struct AnimalRatings {
    std::array<int, 22> animals;
    AnimalRatings() { animals.fill(-1); }
    void fields(auto& f) { f("animals", animals, -1, 10); }
};

struct PlayCounterRecord : Record<PlayCounter> {
    using Record::Record;
    /// One step of play. Says once how long it took until an animal was done and an endless game begun.
    void inc_counter();
    /// A game without an end was opened, and its own count of that goes up.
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
    /// Takes as many of n as there are, and says how many.
    int take_stars(int n = 1);
};

struct DailyEventsRecord : Record<DailyEvents> {
    using Record::Record;
    void pig_gift_card(bool premium);
    void cat_wheel_card(bool premium);
    void card(bool premium);
    void pick_up_fish(int n = 1);
    void roll_whell();
    void loot_box_open();
    void loot_box_ready();

  private:
    void up_card(CardCounts*, std::string_view name, bool premium);
};

struct HelpedObjectsRecord : Record<HelpedObjects> {
    using Record::Record;
    void set_obj_helped(const Instance&);
    /// Whether a hint may still point at this kind of object.
    bool get_obj_help(const Instance&) const;
};

struct LaunchTimesRecord : Record<LaunchTimes> {
    using Record::Record;
    void remember_launch_time(const Room&);
    /// One of the special games that was not played for more than an hour.
    bool check_sad(const Room&) const;
};

struct GiftTimerRecord : Record<GiftTimer> {
    using Record::Record;
    void open();
    void reduce_timer(double minutes = 1);
    /// The share of the present wait that is over; 1 when the gift may be opened.
    double get_progress();
    /// The length of the present wait in minutes.
    int get_ready_time() const;
};

struct AnimalRatingsRecord : Record<AnimalRatings> {
    using Record::Record;
    /// Ids that are no animal's count as rated.
    bool animal_rated(int id) const;
    void rate_animal(int id, int rating);
};

namespace global {
inline Record<SkinTimers> timer_anim{"timer_anim.json"};
inline PlayCounterRecord action_counter_lifetime{"action_counter_lifetime.map"};
inline DiscoveredRecord discovered_struct{"discovered_rooms.map"};
inline PigGiftRecord pig_gift_button_time_struct{"pig_gift_button_time_struct"};
inline StarsRecord stars_struct{"stars_struct.map"};
inline DailyEventsRecord daily_events{"daily_events.txt"};
inline HelpedObjectsRecord menu_gifts_help_tap{"menu_gifts_help_tap.map"};
inline LaunchTimesRecord game_launch_time_struct{"game_launch_time_struct.map"};
inline GiftTimerRecord gift_button_time_struct{"gift_button_time_struct"};
inline AnimalRatingsRecord animal_rating{"save_data/animal_rating.txt"};

/// Each of the child's stars takes a minute off the wait for the gift. Says how many there were.
int spend_stars();
}

/// Once a launch.
void load_records();
