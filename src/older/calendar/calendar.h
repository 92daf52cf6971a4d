// The five-day calendar: a present each morning for five days. It was the first form of the daily rewards.
#pragma once

#include "core/dialogs.h"
#include "core/events.h"
#include "core/record.h"
#include "older/calendar/days.h"

// --- how far it is ----------------------------------------------------------------------------------------------

struct animals_rewards_config_ {
    int next_reward_cycle_day = 0; // 0 to 4; 5 when the calendar is over
    double next_reward_time = 0;   // when the next present comes
    bool is_waiting = true;        // that day's present has come and was not opened yet
    void fields(auto& f) {
        f("next_reward_cycle_day", next_reward_cycle_day, 0, 5), f("next_reward_time", next_reward_time, 0, 1e6);
        f("is_waiting", is_waiting);
    }
};
namespace global {
inline animals_rewards_config_ animals_rewards_config;
/// Where the calendar was opened from, for reports: "main_menu", "animal_cow", "picture_coloring_3",
/// "animal_fact_cow_0".
inline std::string reward_panel_open_sourse = "main_menu";
}
/// Each call is another morning, so that nobody has to wait to see it all. After the last day it starts again.
void init_daily_rewards_data();
void save_daily_rewards_data();

enum class DayState { taken, waiting, closed };
DayState state_of_day(int day);

// --- what is seen -----------------------------------------------------------------------------------------------

/// A day in the bar or the dialog. Its look shows whether it was taken, waits or is closed.
struct obj_calendar_day : Object<obj_calendar_day, obj_btn> {
    int day = 0;

    void step() override;
    void draw() const override;

  protected:
    struct Layer {
        Picture picture;
        Point at = {};
        double scale = 1;
    };
    virtual std::vector<Layer> layers(DayState) const = 0; // the first one receives touches

  private:
    std::optional<DayState> shown_;
    std::vector<Layer> layers_;
};

/// Lies over a menu. Its days act as one button, which opens the dialog. It disappears when the five days are over.
struct obj_daily_bar_controller_new : Object<obj_daily_bar_controller_new> {
    void create() override;
    void step() override;
    void end_step() override;
    void destroyed() override;
};
struct obj_daily_bar_btn_new : Object<obj_daily_bar_btn_new, obj_calendar_day> {
    void act() override;

  protected:
    std::vector<Layer> layers(DayState) const override;
};

/// Five large days.
struct obj_bar_dialog_controller_new : Object<obj_bar_dialog_controller_new, obj_modal_panel> {
    void create() override;
    void key(input::Key) override;
    void destroyed() override;
    void draw() const override {}
};
void open_calendar(std::string source);
/// Interrupts whatever is being said.
void say(std::string_view voice);
/// For reports: what the child does with a day.
void report_calendar(int day, std::vector<EventValue> what);

struct obj_bar_dialog_btn_new : Object<obj_bar_dialog_btn_new, obj_calendar_day> {
    void create() override;
    void press() override;
    void act() override;

  protected:
    std::vector<Layer> layers(DayState) const override;
};

/// "Come back tomorrow."
struct obj_closed_panel_again : Object<obj_closed_panel_again, obj_modal_panel> {
    Ref<obj_dlg_btn> ok;

    void create() override;
    void key(input::Key) override;
    void destroyed() override;
    void draw() const override;

  private:
    Caption day_, line_1_, line_2_;
    Picture pig_;
};

/// The cards of one day. Turning the first one gives the child the whole day.
struct obj_get_reward_controller_new : Object<obj_get_reward_controller_new, obj_modal_panel> {
    int day = 0;

    void card_opened();

    void create() override;
    void step() override;
    void on_alarm(int) override;
    void key(input::Key) override;
    void destroyed() override;
    void draw() const override;

  private:
    void deal();
    void take();

    DaysPlan plan_;
    Caption title_;
    Picture title_plate_;
    Ref<obj_dlg_btn> close_;
    bool is_dealt_ = false, get_ = false, auto_end_ = false;
};

struct obj_get_reward_item_new : Object<obj_get_reward_item_new, obj_btn> {
    int ind = 0;
    bool open = false;

    /// The card also shows the parts that were won before.
    void init(const daily_rewards_reward&, double size);
    void create() override;
    void press() override;
    void act() override;
    void step() override;
    void draw() const override;

  private:
    void draw_shade(const Box& card, int part) const;

    daily_rewards_reward reward_;
    RewardList rewards_; // all parts of its group
    Picture picture_, frame_;
    double off_ = 0; // how far the shade has slid off the new part
};
