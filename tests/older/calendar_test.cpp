// The five-day calendar gives out each day once, and nothing by itself.
#include "older/calendar/calendar.h"

#include "daily_rewards/dialogs/fire_show.h"
#include "engine/graphics/draw.h"
#include "framework/help_hand.h"
#include "framework/win_show/win_show.h"
#include "menus/menu_ground.h"
#include "older/calendar/closed_panel.h"
#include "older/calendar/pictures.h"

#include <gtest/gtest.h>

namespace {
int taken() {
    int n = 0;
    for (const auto& group : reward_groups())
        n += int(std::ranges::count(group.parts, true, &daily_rewards_reward::taked));
    return n;
}

struct Calendar : testing::Test, MenuGround {
    Calendar() : MenuGround({.glances = true}) {}
    void SetUp() override { go_to("rm_older_calendar"); }

    /// Does what the hand would show.
    bool follow() {
        const Hint hint = first<obj_all_help>()->due_hint();
        if (hint) tap(hint.from.now());
        steps(30);
        return bool(hint);
    }
    static int day() { return global::animals_rewards_config.next_reward_cycle_day; }
};

TEST_F(Calendar, GivesFiveDaysAndBeginsAnew) {
    for (int today = 0; today < 5; ++today) {
        const int before = taken();
        ASSERT_EQ(day(), today);
        for (int n = 0; n < 2; ++n) follow(); // first the bar, then the day
        EXPECT_EQ(taken(), before) << "nothing is given by looking";
        const int cards = count<obj_get_reward_item_new>();
        follow();
        EXPECT_EQ(taken(), before + cards) << "the first card brings the whole day";
        while (follow()) {}
        ASSERT_TRUE(until([] { return !is_panel_open(); }, 200));
        EXPECT_EQ(taken(), before + cards);

        tap(first<obj_daily_bar_btn_new>()->place());
        steps(30);
        tap(first<obj_bar_dialog_btn_new>()->place());
        steps(30);
        EXPECT_EQ(count<obj_closed_panel_again>(), 1) << "come back tomorrow";
        back();
        EXPECT_FALSE(is_panel_open());
        go_to("rm_older_calendar");
    }
    EXPECT_EQ(day(), 0);
    follow(), follow();
    EXPECT_GT(count<obj_get_reward_item_new>(), 0) << "a present is never empty";
}

TEST_F(Calendar, ADayThatWasLeftWaitsAndTheNextComesInTheMorning) {
    follow(), follow();
    std::string told;
    const EventSink before = set_event_sink([&](const std::string&, const std::string& what) { told = what; });
    back();
    set_event_sink(before);
    EXPECT_EQ(told, R"({"daily_rewards":{"day_1_main_menu":{"exit":"0"}}})");
    EXPECT_EQ(state_of_day(0), DayState::waiting);
    EXPECT_EQ(state_of_day(1), DayState::closed);
    follow(), follow(), follow();
    const double evening = device::now();
    device::set_now(std::floor(evening) + 1.1); // before three o'clock
    steps(30);
    EXPECT_EQ(state_of_day(0), DayState::taken);
    EXPECT_EQ(state_of_day(1), DayState::closed);
    device::set_now(std::floor(evening) + 1.13);
    steps(30);
    EXPECT_EQ(state_of_day(1), DayState::waiting);
}

TEST_F(Calendar, WhatItGivesIsMarkedAtOnceAndCelebratedWhenItHasClosed) {
    const RewardParts fact = daily_rewards_get_array_by_group_id("animal_facts_cow_0");
    daily_rewards_save_days({{"day_1", {fact.begin(), fact.end()}}});
    go_to("rm_main_menu");
    open_calendar("main_menu");
    steps(10);
    tap(first<obj_bar_dialog_btn_new>()->place());
    steps(30);
    tap(first<obj_get_reward_item_new>()->place());
    ASSERT_TRUE(until([] { return exists<obj_main_menu_fire_show>(); }, 30));
    EXPECT_FALSE(global::after_get_reward);
    EXPECT_FALSE(until([] { return exists<obj_fire_show>(); }, 300)) << "not behind the dialog";
    destroy_all<obj_get_reward_controller_new>();
    EXPECT_TRUE(until([] { return exists<obj_fire_show>(); }, 5));
}

TEST_F(Calendar, WhatIsClosedLeadsToThePresent) {
    tap({272, 350});
    ASSERT_TRUE(until([] { return exists<obj_closed_panel_with_ok>(); }, 60));
    follow();
    EXPECT_TRUE(until([] { return exists<obj_bar_dialog_controller_new>(); }, 60));
    EXPECT_TRUE(daily_rewards_loc_closed_panel("stars").empty());
}

TEST(RewardShade, LeavesOpenWhatWasWon) {
    const Headless game({.pictures = true});
    std::vector<daily_rewards_reward> parts{{"a", 0, true}, {"a", 1}, {"a", 2, true}, {"a", 3}};
    const auto opacity = [](const Picture& shade, Point at) {
        Surface seen(shade.width(), shade.height());
        {
            const TargetScope into(seen);
            draw_picture(shade.with_origin({}), 0, {});
        }
        return seen.read({at.x, at.y, at.x + 1, at.y + 1})[3];
    };
    const Picture four = shade_closed_rewards_parts(100, parts);
    EXPECT_EQ(opacity(four, {50, 50}), 0);
    EXPECT_GT(opacity(four, {78, 50}), 190);
    EXPECT_EQ(opacity(four, {50, 78}), 0);
    EXPECT_EQ(opacity(four, {5, 5}), 0) << "beside the disc";
    parts.resize(2);
    const Picture two = shade_closed_rewards_parts(100, parts);
    EXPECT_EQ(opacity(two, {78, 50}), 0);
    EXPECT_GT(opacity(two, {50, 78}), 190);
}
}
