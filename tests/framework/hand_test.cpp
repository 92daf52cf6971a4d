// A child who just follows the hand wins; a wild one breaks nothing.
#include "framework/drag.h"
#include "framework/help_hand.h"
#include "game_ground.h"
#include "player.h"

#include <gtest/gtest.h>

namespace {
struct HandTest : testing::Test {
    GameGround game;
    void SetUp() override { game.go_to("rm_test_game1"); }
    obj_all_help& hand() { return *first<obj_all_help>(); }
    bool shows() {
        return game.until([&] { return hand().hint() != nullptr; }, 600);
    }
};

TEST_F(HandTest, WhoFollowsItWins) { EXPECT_TRUE(Player(game).win()); }
TEST_F(HandTest, SlowAndClumsyFingersWinToo) {
    EXPECT_TRUE(Player(game, {.waits = true, .slowness = 4, .slips = 12}).win(20 * 60 * 60));
}
TEST_F(HandTest, RandomFingersBreakNothing) {
    play_like_a_monkey(game, "rm_test_game1", 60 * 60);
    EXPECT_EQ(game.faults(), 0);
}

TEST_F(HandTest, ItComesFiveSecondsAfterTheLastThingWasHeld) {
    game.steps(290);
    EXPECT_FALSE(hand().hint());
    game.press(nth<obj_dragable>(0)->place());
    game.steps(250);
    game.press({700, 80}, 1); // a second finger doesn't make it drop the apple
    game.steps(250);
    EXPECT_FALSE(hand().hint()) << "the child holds an apple";
    game.release();
    game.steps(290);
    EXPECT_FALSE(hand().hint());
    EXPECT_TRUE(game.until([&] { return hand().hint(); }, 20)) << "a finger that only rests there needs help too";
}

TEST_F(HandTest, WhatItCarriesCanBeTakenFromIt) {
    ASSERT_TRUE(shows());
    Instance* apple = hand().hint()->from.object();
    ASSERT_TRUE(apple);
    const Point home = apple->place();
    game.steps(85);
    EXPECT_FALSE(apple->visible) << "its copy is on the way";
    game.press(hand().place());
    game.steps(2);
    EXPECT_TRUE(apple->visible);
    EXPECT_GT(distance(home, apple->place()), 50) << "the real one is in the child's hand";
    game.drag({500, 60});
    game.release();
    EXPECT_TRUE(game.until([&] { return distance(apple->place(), home) < 1; }, 300));
}

TEST_F(HandTest, WhatItCarriesCanBeTakenWhereItLay) {
    ASSERT_TRUE(shows());
    auto& apple = *hand().hint()->from.object()->as<obj_dragable>();
    ASSERT_TRUE(game.until([&] { return !apple.visible; }, 200));
    game.steps(60);
    const Point home = apple.place();
    game.press(home);
    game.steps(2);
    EXPECT_TRUE(apple.mouse_down && apple.visible);
    EXPECT_EQ(apple.place(), home);
    EXPECT_FALSE(hand().hint());
    EXPECT_EQ(hand().alpha, 0);
}

TEST_F(HandTest, APalmOnAnAppleKeepsNoHelpAway) {
    auto& apple = *nth<obj_dragable>(0);
    game.steps(60);
    const Point home = apple.place();
    game.press(home);
    for (int n = 0; n < 60; ++n) game.steps(10), game.drag(home + Point{n % 2 * 5.0, 0}, 1); // the palm trembles
    EXPECT_TRUE(apple.mouse_down);
    EXPECT_TRUE(game.until([&] { return hand().hint(); }, 500));
    EXPECT_FALSE(apple.mouse_down) << "the hand may need it";
    EXPECT_TRUE(Player(game).win());
}

TEST_F(HandTest, WhatIsTakenFromItBelongsWhereItStood) {
    game.go_to("rm_pig_game3"); // a pig goes back to where it was picked up
    ASSERT_TRUE(shows());
    auto& pig = *hand().hint()->from.object()->as<obj_dragable>();
    ASSERT_TRUE(game.until([&] { return !pig.visible; }, 200));
    const Point home = pig.place();
    game.steps(5); // too few to reach the bath
    game.press(hand().place());
    game.steps();
    EXPECT_TRUE(pig.mouse_down);
    EXPECT_EQ(pig.home(), home);
    EXPECT_NE(pig.place(), home);
}

TEST_F(HandTest, ATouchElsewhereSendsItsCopyBack) {
    ASSERT_TRUE(shows());
    Instance* apple = hand().hint()->from.object();
    ASSERT_TRUE(game.until([&] { return !apple->visible; }, 200));
    game.steps(20);
    Instance* other = nullptr;
    for (auto& one : all<obj_dragable>())
        if (one.visible) other = &one;
    game.tap(other->place());
    EXPECT_FALSE(hand().hint());
    EXPECT_TRUE(game.until([&] { return apple->visible; }, 120));
}

TEST_F(HandTest, WhatItCarriesStaysOffABanner) {
    global::baner_pos = Banner::middle_bottom;
    auto& apple = *nth<obj_dragable>(0);
    game.steps(30);
    hand().show({.gesture = Hint::drag, .from = apple, .to = Point{512, 570}, .carries = true});
    ASSERT_TRUE(game.until([&] { return !apple.visible; }, 200));
    double lowest = 0;
    while (hand().hint()) game.steps(), lowest = std::max(lowest, hand().y);
    EXPECT_LT(lowest, banner_rect()->top);
    EXPECT_GT(lowest, banner_rect()->top - 100) << "it went there";
    global::baner_pos = Banner::none;
}

/// Panels that cover one another may close in any order.
TEST_F(HandTest, TheHandAsksWhoCameLastAndIsStillThere) {
    obj_all_help& hand = this->hand();
    const auto asked = [&] { return hand.due_hint().from.now().x; };
    hand.ask = [] { return Hint{.from = Point{1, 0}}; };
    std::vector<Instance*> panels;
    for (const double n : {2, 3, 4}) {
        panels.push_back(&create<mtObj>(0, 0));
        hand.ask_instead(*panels.back(), [n] { return Hint{.from = Point{n, 0}}; });
    }
    EXPECT_EQ(asked(), 4);
    destroy(*panels[1]);
    EXPECT_EQ(asked(), 4);
    destroy(*panels[2]);
    EXPECT_EQ(asked(), 2);
    destroy(*panels[0]);
    EXPECT_EQ(asked(), 1);
}
}
