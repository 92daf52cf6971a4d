// The room where the calendar hangs, over three things that are still closed.
#include "core/developer.h"
#include "daily_rewards/cards/showing.h"
#include "engine/graphics/draw.h"
#include "engine/system/log.h"
#include "framework/help_hand.h"
#include "older/calendar/calendar.h"
#include "older/calendar/closed_panel.h"
#include "older/calendar/pictures.h"
#include "older/older_room.h"

namespace {
// Fills a room with the calendar bar and, for three kinds of rewards, a button showing the
// unfinished group with the most parts won. A tap on such a button speaks and opens a panel; which
// one depends on whether a present is waiting, and the panel with an OK button leads on to the
// calendar. The buttons do nothing while a panel is open. A help hand asks next_hint() where to
// point, following the child from day to panel to cards.
constexpr double on_the_wall = -100, in_front = -3000;
constexpr double disc = 180;

struct Closed {
    std::string_view category, kind, voice, source;
};
constexpr Closed closed_kinds[] = {
    {"animal_parts", "animals", "animal_not_available_short", "animal_"},
    {"colorings", "colorings", "coloring_not_available_short", "picture_"},
    {"animal_facts", "facts", "fact_not_available_short", "animal_fact_"},
};

/// The next thing of its kind to be won. It says that it comes later, and where from.
struct obj_still_closed : Object<obj_still_closed, obj_btn> {
    // Takes the unfinished group with the most won parts; on a tie the earlier one stays. With 1,
    // 3 and 3 parts won the second group is chosen.
    void show(const Closed& what) {
        what_ = &what;
        const RewardGroup* closed = nullptr;
        const auto won = [](const RewardGroup& one) {
            return std::ranges::count_if(one.parts, &daily_rewards_reward::taked);
        };
        for (const RewardGroup* one : daily_rewards_get_by_category(what.category))
            if (!is_group_complete(one->id) && (!closed || won(*one) > won(*closed))) closed = one;
        // Nothing is left to win in this category, so the button removes itself before closed is
        // used.
        if (!closed) return destroy(*this);
        name_ = showing_of(closed->id).name;
        reward_ = picture_of_reward(closed->id);
        shade_ = shade_closed_rewards_parts(disc, daily_rewards_get_array_by_group_id(closed->id), disc + 4, disc + 4);
    }
    void create() override { hit_box = Box::around({}, disc, disc); }
    void act() override;
    void draw() const override {
        draw_disk(place(), disc * xscale / 2 + 6, {white});
        // Brings the longer side to nine tenths of the disc: at xscale 1 a picture 324 wide and
        // 200 high is drawn at 0.5.
        const double fit = 0.9 * disc * xscale / std::max(reward_.width(), reward_.height());
        draw_picture(reward_, 0, {x, y, fit, fit});
        draw_picture(shade_, 0, placement());
    }

  private:
    const Closed* what_ = nullptr;
    std::string name_;
    Picture reward_, shade_;
};

void obj_still_closed::act() {
    if (is_panel_open()) return;
    const bool present_waits = global::animals_rewards_config.is_waiting;
    say(present_waits ? what_->voice : "main_manu_daily_repeat");
    if (!present_waits) {
        auto& panel = create_instance_percents_position<obj_closed_panel>(50, 50, in_front);
        panel.alarm[0] = 3 * second;
        return tell(panel, "rewards");
    }
    auto& panel = create_instance_percents_position<obj_closed_panel_with_ok>(50, 50, in_front);
    // The source is put together now and kept by the panel as its own string, so it does not
    // depend on this button later.
    panel.press_function = [source = std::string(what_->source) + name_] { open_calendar(source); };
    tell(panel, what_->kind);
}

// Looks from the front backwards: cards, then panels, then the days in the dialog, then those on
// the bar. While the card controller exists, nothing behind the cards is pointed at, even when
// they are open.
Hint next_hint() {
    if (exists<obj_get_reward_controller_new>()) {
        for (auto& card : all<obj_get_reward_item_new>())
            if (!card.open) return {.from = card};
        return {};
    }
    if (auto* panel = first<obj_closed_panel_again>()) return {.from = Spot(panel->ok.get())};
    if (auto* panel = first<obj_closed_panel_with_ok>()) return {.from = Spot(panel->ok_id.get())};
    for (auto& day : all<obj_bar_dialog_btn_new>())
        if (state_of_day(day.day) == DayState::waiting) return {.from = day};
    if (is_panel_open()) return {};
    for (auto& day : all<obj_daily_bar_btn_new>())
        if (state_of_day(day.day) == DayState::waiting) return {.from = day};
    return {};
}

struct obj_calendar_room : Object<obj_calendar_room> {
    void create() override {
        // Comes first because show() below asks for the reward groups.
        init_daily_rewards_data();
        ::create<obj_daily_bar_controller_new>(x, 110, on_the_wall);
        double at = x - 240;
        for (const Closed& what : closed_kinds) {
            ::create<obj_still_closed>(at, 350, on_the_wall).show(what);
            at += 240;
        }
        auto& hand = ::create<obj_all_help>(0, 0);
        hand.ask = next_hint;
        hand.over_panels = true;
    }
    void key(input::Key key) override {
        if (developer_key(key) == 'a') log_book::note(no_ads_rewards_check() ? "Free of adverts" : "Adverts may come");
    }
    void draw() const override {}
};

const GameRoom rm_older_calendar{"rm_older_calendar", older_facts(), [] {
                                     set_older_scene("games/daily_rewards/pig_gifter/pig_gifter_bg.png");
                                     create<obj_calendar_room>(room_width / 2, room_height / 2);
                                 }};
}
