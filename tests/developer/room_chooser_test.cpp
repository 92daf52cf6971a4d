// The developers' room chooser leads into every room, whatever that needs to know first, and their keys lead back.
#include "core/view.h"
#include "developer/chooser.h"
#include "developer/walk_zone.h"
#include "engine/system/log.h"
#include "framework/walkers.h"
#include "game_ground.h"
#include "menus/animal_house.h"

#include <fmt/format.h>
#include <gtest/gtest.h>

#include <set>

namespace {
struct RoomChooser : testing::Test {
    GameGround game{{.glances = true, .build = makers_build}};

    void SetUp() override {
        game.begin();
        game.go_to("rm_main_menu");
        game.steps();
    }
    void press_key(char letter) {
        const auto key = input::letter(letter);
        input::report_key(key, true);
        input::report_key(key, false);
        game.steps(2);
    }
    void hold_key(input::Key key, int steps) {
        input::report_key(key, true);
        game.steps(steps);
        input::report_key(key, false);
        game.steps();
    }
    obj_test_menu_ch* chapter(std::string_view name) {
        for (auto& one : all<obj_test_menu_ch>())
            if (one.name == name) return &one;
        return nullptr;
    }
    /// Goes back to the chooser from wherever the game is.
    void choose() {
        game.until([] { return !first<obj_screan_switcher>()->swetching(); });
        press_key('i');
        ASSERT_EQ(current_room()->name, "room_test");
    }
    void unfold(std::string_view name) {
        if (!chapter(name)->open) game.tap(chapter(name)->place());
        ASSERT_TRUE(chapter(name)->open);
    }
    void open(const Room& room) {
        for (auto& button : all<obj_test_menu_el>()) {
            if (button.my_room != &room) continue;
            ASSERT_TRUE(view_box().has(button.place()));
            return game.tap(button.place());
        }
        FAIL() << "it is not there";
    }
};

TEST_F(RoomChooser, OpensEveryRoomOfTheGame) {
    choose();
    std::vector<std::pair<std::string, std::vector<const Room*>>> chapters;
    for (auto& one : all<obj_test_menu_ch>())
        if (!one.animal || one.name == "snake") chapters.emplace_back(one.name, one.rms); // one stands for all
    std::set<const Room*> seen;
    for (const auto& [name, rooms] : chapters) {
        ASSERT_NO_FATAL_FAILURE(unfold(name));
        for (const Room* room : rooms) {
            SCOPED_TRACE(room->name);
            ASSERT_NO_FATAL_FAILURE(open(*room));
            bool came = room->name == "room_test" || room->name == "rm_zu_promo"; // it has no film here and moves on
            game.until([&] { return came |= current_room() == room; }, 60);
            EXPECT_TRUE(came);
            game.steps(120);
            EXPECT_EQ(game.faults(), 0);
            seen.insert(room);
            ASSERT_NO_FATAL_FAILURE(choose());
            ASSERT_TRUE(chapter(name)->open) << "the next room is one tap away";
        }
        game.tap(chapter(name)->place());
        EXPECT_FALSE(exists<obj_test_menu_el>());
    }
    EXPECT_EQ(seen.size(), all_rooms().size());
}

TEST_F(RoomChooser, SharedRoomsOpenForTheChosenAnimal) {
    choose();
    unfold("snake");
    open(*find_room("rm_action"));
    game.until([] { return current_room()->name == "rm_action"; }, 60);
    EXPECT_EQ(global::current_animal_struct->name, "snake");
}

TEST_F(RoomChooser, TheRoomBeginsAnewInAnotherLanguage) {
    game.go_to("rm_menu_2");
    const Ref<obj_anim_house> house = *first<obj_anim_house>();
    input::report_key(input::Key::alt, true);
    hold_key(input::Key::up, 1);
    EXPECT_EQ(global::locale, "en") << "the first one";
    for (auto n = global::lang_list.size() + 2; n > 0; --n) hold_key(input::Key::down, 1);
    input::report_key(input::Key::alt, false);
    EXPECT_EQ(global::locale, global::lang_list.back()) << "the last one";
    EXPECT_EQ(current_room()->name, "rm_menu_2");
    EXPECT_FALSE(house);
}

TEST_F(RoomChooser, WhatDevelopersMoveIsToldInTheLog) {
    std::string told;
    const auto before = log_book::listen([&](std::string_view line, bool) { told = line; });
    game.go_to("rm_menu_2");
    auto& house = *nth<obj_anim_house>(1);
    const Point badge = house.sad_indicator_off;
    hold_key(input::Key(int(input::Key::digit_0) + 2), 1);
    hold_key(input::Key::left, 5);
    hold_key(input::Key::enter, 1);
    EXPECT_EQ(house.sad_indicator_off, badge - Point(5, 0));
    EXPECT_EQ(told, fmt::format("[{}, {}]", badge.x - 5, badge.y));

    input::report_pointer({0.5, 0.5});
    input::report_right_button(true, {0.5, 0.5});
    input::report_right_button(false, {0.5, 0.5});
    game.steps(2);
    hold_key(input::Key::right, 3);
    hold_key(input::Key::enter, 1);
    log_book::listen(before);
    EXPECT_TRUE(told.starts_with("[515.3, 287")) << told << ": a held key moves by 1, 1.1, 1.2";
}

TEST_F(RoomChooser, AnimalsWalkWhereDevelopersDrew) {
    const auto press_digit = [&](int digit) { hold_key(input::Key(int(input::Key::digit_0) + digit), 1); };
    game.go_to("rm_older_walk_zone");
    const auto corners = first<obj_walk_zone>()->arr;
    game.tap({100, 100});
    EXPECT_EQ(first<obj_walk_zone>()->arr, corners) << "nobody draws yet";
    press_digit(3);
    game.tap({600, 300});
    for (int n = 0; n < 4; ++n) press_digit(1);
    game.tap({600, 550});
    ASSERT_EQ(first<obj_walk_zone>()->arr.size(), 5u);
    press_digit(4);
    press_digit(5);
    for (const Point there : first<obj_default_walking_animal>()->walk_pos)
        EXPECT_FALSE(Box(250, 300, 400, 400).has(there)) << "the corner at the left is gone";
}
}
