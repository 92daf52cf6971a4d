// Things dragged into a day of the calendar are saved with it, without giving anything to the child or losing anything.
#include "older/calendar/editor.h"

#include "menus/menu_ground.h"

#include <gtest/gtest.h>

namespace {
using Chip = obj_daily_rewards_reward_;
using Day = obj_daily_rewards_day_;

struct DaysEditor : testing::Test, MenuGround {
    void SetUp() override { go_to("rm_older_days_editor"); }

    static int chips_in(const DaysPlan& plan) {
        int n = 0;
        for (const auto& [day, parts] : plan) n += int(parts.size());
        return n;
    }
    void lead(Chip& chip, Point to) {
        press(chip.place());
        steps(2);
        drag(to);
        steps(2);
        release();
        steps(2);
    }
    static auto& editor() { return *first<obj_daily_rewards_controller_>(); }
};

TEST_F(DaysEditor, SavesWhatWasDraggedIntoADay) {
    const DaysPlan before = daily_rewards_load_days();
    auto& chip = *first<Chip>();
    lead(chip, {700, 300});
    EXPECT_FALSE(chip.day) << "no day is open";
    tap(first<Day>()->place());
    steps(2);
    lead(chip, {700, 300});
    ASSERT_EQ(chip.day.get(), first<Day>());
    editor().save_days();
    const DaysPlan after = daily_rewards_load_days();
    EXPECT_EQ(after.at("day_1").size(), before.at("day_1").size() + 1);
    EXPECT_TRUE(find_reward({"animal_parts_pig", 0})->taked);
    EXPECT_FALSE(find_reward(chip.data)->taked);

    input::report_right_button(true, {chip.x / room_width, chip.y / room_height});
    steps(2);
    EXPECT_FALSE(chip.day) << "sent back";
}

TEST_F(DaysEditor, DaysComeAndGoWithoutLosingChips) {
    tap(nth<Day>(1)->place());
    steps(2);
    editor().add_day();
    EXPECT_EQ(count<Day>(), 5) << "not while one is open";
    editor().delete_day();
    steps(2);
    editor().add_day();
    editor().add_day();
    editor().save_days();
    const DaysPlan plan = daily_rewards_load_days();
    EXPECT_EQ(plan.size(), 6u) << "each has a name of its own";
    EXPECT_TRUE(plan.at("day_2").empty());
    int held = 0;
    for (const auto& chip : all<Chip>()) held += bool(chip.day);
    EXPECT_EQ(chips_in(plan), held);

    while (exists<Day>()) editor().open_day = *first<Day>(), editor().delete_day();
    editor().save_days();
    EXPECT_EQ(chips_in(daily_rewards_load_days()), 0) << "an empty plan stays empty";
}
}
