// A child that only follows the hand wins; a wild one breaks nothing.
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

TEST_F(HandTest, ItComesAfterFiveSecondsWithoutATouch) {
    game.steps(290);
    EXPECT_FALSE(hand().hint());
    game.press({500, 100});
    game.steps(400);
    game.release();
    game.steps(290);
    EXPECT_FALSE(hand().hint()) << "the time counts from the last touch";
    game.steps(20);
    EXPECT_TRUE(hand().hint());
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
}
