// What is saved about gifts: when the next one comes, what was opened, and which buttons the child has been shown.
#pragma once

#include "core/record.h"
#include "engine/world/world.h"

#include <string>
#include <vector>

struct GiftTimer {
    int open_cnt = 0;
    double next_open_time = 0;
    int stars = 0; // how many have shortened the wait, in all
    void fields(auto& f) {
        f("open_cnt", open_cnt, 0, 1e6), f("next_open_time", next_open_time, 0, 1e6), f("stars", stars, 0, 1e9);
    }
};

struct CardCounts {
    int free_card = 0, premium_card = 0;
    void fields(auto& f) { f("free_card", free_card, 0, 1e6), f("premium_card", premium_card, 0, 1e6); }
};
struct DailyEvents {
    CardCounts pig_gift, cards_get_count, cat_wheel;
    int roll_count = 0, fish_count = 0;
    bool open_sended = false; // the loot box has been reported as ready
    void fields(auto& f) {
        f("pig_gift", pig_gift), f("cards_get_count", cards_get_count), f("cat_wheel", cat_wheel);
        f("roll_count", roll_count, 0, 1e6), f("fish_count", fish_count, 0, 1e6), f("open_sended", open_sended);
    }
};

struct HelpedObjects {
    std::vector<std::string> objs;
    void fields(auto& f) { f("objs", objs); }
};

struct GiftTimerRecord : Record<GiftTimer> {
    using Record::Record;
    void open();
    void reduce_timer(double minutes = 1);
    /// How much of the current wait is over; 1 when the gift may be opened.
    double get_progress();
    /// The length of the current wait in minutes.
    int get_ready_time() const;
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

namespace global {
inline GiftTimerRecord gift_button_time_struct{"gift_button_time_struct"};
inline DailyEventsRecord daily_events{"daily_events.txt"};
inline HelpedObjectsRecord menu_gifts_help_tap{"menu_gifts_help_tap.map"};

/// A menu button was introduced in this run; the next one waits for another day of play.
inline bool had_a_lesson = false;

/// Uses up all stars; each takes a minute off the wait for the gift. Returns how many there were.
int spend_stars();
}

/// Once per launch, after the other records.
void load_gift_records();
