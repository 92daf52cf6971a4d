// How the game responds to a child who touches things that do nothing, or who tries in vain.
#include "framework/answers.h"

#include "assets/loaders.h"
#include "ear.h"
#include "framework/drag.h"
#include "framework/help_hand.h"
#include "framework/props.h"
#include "game_ground.h"

#include <gtest/gtest.h>

#include <algorithm>

namespace {
struct AnswersTest : testing::Test {
    GameGround game;
    Ear ear;
    Instance* pig = nullptr;

    void SetUp() override {
        game.go_to("rm_test_game1");
        for (auto& one : all<Instance>())
            if (one.name() == "obj_hungry_pig") pig = &one;
        game.steps(60);
    }
    int heard(std::string_view sound) const { return int(std::ranges::count(ear.sounds, sound)); }
    Point on_the_pig() const { return pig->bounds().middle(); }
    void drop_an_apple(Point there) {
        game.press(first<obj_dragable>()->place());
        game.steps(2);
        game.drag(there);
        game.release();
        game.steps(2);
    }
};

TEST_F(AnswersTest, WhomTheGameHasNothingToSayWobblesAndCalls) {
    const Placement before = pig->placement();
    game.tap(on_the_pig());
    game.steps(4);
    EXPECT_NE(pig->yscale, before.yscale);
    EXPECT_EQ(heard("calls/pig"), 1);
    game.steps(30);
    EXPECT_NEAR(pig->xscale, before.xscale, 1e-9);
    EXPECT_NEAR(pig->yscale, before.yscale, 1e-9);
    EXPECT_EQ(global::progress, 0);

    drop_an_apple(first<obj_dragable>()->place());
    EXPECT_EQ(heard("calls/pig"), 1) << "an apple that is taken answers itself";
}

TEST_F(AnswersTest, AThingKnocks) {
    auto& hill = put_decor(load_sprite("sprites/bg/rm_pc.png"), {0, 0});
    hill.xscale = hill.yscale = 0.25;
    game.steps(20);
    game.tap(hill.bounds().middle());
    game.steps(4);
    EXPECT_EQ(heard("game/snd_thing_touched"), 1);
}

TEST_F(AnswersTest, AGameKnowsBetter) {
    int touched = 0;
    has_manners(*pig, {.touched = [&] { ++touched; }});
    game.tap(on_the_pig());
    EXPECT_EQ(touched, 1);
    EXPECT_EQ(heard("calls/pig"), 0);
}

TEST_F(AnswersTest, TheRightThingIsNeverRefused) {
    drop_an_apple(pig->place() + Point{-105, 0}); // it touches the pig, but is too far from its mouth
    EXPECT_EQ(heard("calls/pig_no"), 0);
}

TEST_F(AnswersTest, WhoOnlyTapsSeesTheTaskToItsEnd) {
    const auto told = [&] { return std::ranges::count(ear.voices, "g4_pigs_feed"); };
    game.steps(300);
    const auto* hand = first<obj_all_help>();
    const Point apple = first<obj_dragable>()->place();
    double farthest = 0;
    for (int seconds = 0; seconds < 30; ++seconds) {
        game.tap(apple);
        for (int n = 0; n < 58; ++n) {
            game.steps();
            if (hand->hint()) farthest = std::max(farthest, distance(hand->place(), hand->hint()->from.now()));
        }
    }
    EXPECT_GT(farthest, 300) << "the hand never got to the pig";
    EXPECT_GE(told(), 2);
}

TEST_F(AnswersTest, AfterThreeTriesInVainTheTaskIsShownAndToldAgain) {
    const auto told = [&] { return std::ranges::count(ear.voices, "g4_pigs_feed"); };
    game.steps(600); // the task has been told, and the hand has shown it
    first<obj_all_help>()->cancel();
    for (int tries = 1; tries <= 3; ++tries) {
        EXPECT_FALSE(first<obj_all_help>()->hint()) << tries;
        EXPECT_EQ(told(), 1) << tries;
        drop_an_apple({60, 500});
        if (tries < 3) game.steps(60);
    }
    EXPECT_TRUE(game.until([] { return first<obj_all_help>()->hint() != nullptr; }, 60));
    EXPECT_EQ(told(), 2);
}

TEST_F(AnswersTest, WhoKeepsTappingHearsTheTaskNowAndThen) {
    int tellings = 0;
    auto heard = world::now(); // last
    for (int taps = 0; taps < 180; ++taps) {
        game.tap(on_the_pig());
        game.steps(18);
        if (!global::sm->_is_playing("g4_pigs_feed")) continue;
        const auto quiet = world::now() - std::exchange(heard, world::now());
        if (quiet == 20) continue; // it still speaks
        ++tellings;
        EXPECT_GE(quiet, 10 * second);
    }
    EXPECT_GE(tellings, 3) << "in a minute";
}
}
