// The editor of the calendar's days: on the left everything there is to win, on the right the days. Drag chips from one
// side to the other, or send them there with the right button.
#pragma once

#include "core/dialogs.h"
#include "framework/drag.h"
#include "older/calendar/days.h"

/// A thing to win, with those of its parts that are in no day yet.
struct obj_daily_rewards_group_ : Object<obj_daily_rewards_group_> {
    std::string group_id;
    int rewards = 0; // chips that lie here

    void create() override;
    void draw() const override;
};

/// When pressed, it opens and shows its chips; pressed again, all days come back.
struct obj_daily_rewards_day_ : Object<obj_daily_rewards_day_, mtObj> {
    std::string day;
    int rewards = 0;
    std::vector<std::string> groups; // of its chips

    void create() override;
    void press() override;
    void draw() const override;
};

struct obj_daily_rewards_reward_ : Object<obj_daily_rewards_reward_, obj_dragable> {
    daily_rewards_reward data;
    Ref<obj_daily_rewards_group_> group;
    Ref<obj_daily_rewards_day_> day; // empty while the chip lies with its group

    void show(const daily_rewards_reward&, obj_daily_rewards_group_&);
    bool released() override;
    void draw() const override;
};

struct obj_daily_rewards_controller_ : Object<obj_daily_rewards_controller_> {
    Ref<obj_daily_rewards_day_> open_day;

    void add_day();
    void delete_day();
    void save_days() const;
    /// Rows and chips call this in their draw().
    void write(const std::string& text, Point middle) const;

    void create() override;
    void step() override;
    void end_step() override;
    void draw() const override;

  private:
    obj_daily_rewards_day_& make_day(std::string name);
    void scroll();
    void lay_out();
    double group_scroll_ = 0, day_scroll_ = 0;
    mutable std::map<std::string, Picture> texts_;
};
