// The sheep's games.
#include "minigames/try_out.h"

#include "core/remote.h"
#include "framework/drag.h"
#include "framework/help_hand.h"
#include "framework/tool.h"

namespace {
TEST(SheepTest, AScoopTakenByItsBowlSowsTheLowestFurrow) {
    GameGround game;
    game.go_to("rm_sheep_game1");
    game.steps(60);
    game.press({790, 195}); // the bowl reaches into the field
    game.steps(2);
    game.drag({400, 430});
    game.release();
    ASSERT_TRUE(game.until([] { return all_named("obj_sheep_wheat").size() == 1; }, 120));
    EXPECT_LT(distance(all_named("obj_sheep_wheat")[0]->place(), {400, 430}), 40);
}

TEST(SheepTest, ASeedAtTheFeetOfAWaitingSheepIsWatered) {
    GameGround game;
    for (const Point at_sheep : {Point{600, 195}, Point{840, 340}}) {
        game.go_to("rm_sheep_game1");
        game.steps(60);
        game.tap(at_sheep);
        EXPECT_TRUE(game.until([] { return global::progress == 1; }, 15 * second)) << at_sheep.x;
    }
}

TEST(SheepTest, OneFastSwipeLeavesFoamAllAlongItsWay) {
    GameGround game;
    game.go_to("rm_sheep_game3");
    ASSERT_TRUE(game.until([] { return exists<obj_tool>() && at_least(first<obj_tool>()->alpha, 1); }));
    auto& soap = *first<obj_tool>();
    game.press(soap.place());
    game.drag({760, 420});
    EXPECT_EQ(all_named("obj_sheep3_bubbles").size(), 0u) << "beside the sheep";
    game.drag({250, 420}, 1);
    const auto foam = all_named("obj_sheep3_bubbles").size();
    EXPECT_GE(foam, 20u);
    game.drag({760, 420}, 40);
    EXPECT_EQ(all_named("obj_sheep3_bubbles").size(), foam) << "nothing is soaped twice";
    game.release();
    game.steps(60);
    EXPECT_EQ(soap.place(), soap.home());
}

TEST(SheepTest, AWhiteSheepIsSoapedEnough) {
    GameGround game;
    game.go_to("rm_sheep_game3");
    ASSERT_TRUE(game.until([] { return exists<obj_tool>() && at_least(first<obj_tool>()->alpha, 1); }));
    game.press(first<obj_tool>()->place());
    for (const double y : {260, 340, 420}) game.drag({310, y}), game.drag({600, y}); // neither ears nor tail
    EXPECT_EQ(global::progress, 1);
}

TEST(SheepTest, YarnWaitsOnTheGarmentUntilTheNeedlesAreFree) {
    GameGround game;
    game.go_to("rm_sheep_game5");
    game.steps(30);
    const auto yarn = all_named("obj_thread");
    for (const auto* ball : std::vector(yarn.end() - 2, yarn.end())) {
        game.press(ball->place());
        game.steps(2);
        game.drag({470, 250});
        game.release();
        game.steps(2);
    }
    EXPECT_EQ(all_named("obj_clothes").size(), 1u) << "one after the other";
    EXPECT_TRUE(game.until([] { return global::progress == 2; }, 300));
}

TEST(SheepTest, AFingerThatWaitsForTheSheepGetsItsJewel) {
    GameGround game;
    game.go_to("rm_sheep_game2");
    ASSERT_TRUE(game.until([] { return exists<obj_dragable>() && at_least(first<obj_dragable>()->alpha, 1); }));
    auto& jewel = *first<obj_dragable>();
    ASSERT_FALSE(jewel.may_take()) << "the sheep is still coming";
    game.press(jewel.place());
    EXPECT_TRUE(game.until([&] { return jewel.mouse_down; }, 300));
}

TEST(SheepTest, NoTapThatSpinsTheWheelIsAMiss) {
    GameGround game;
    game.go_to("rm_sheep_game4");
    while (!minigame()->level_done()) {
        if (const Hint tap = minigame()->idle_hint()) game.tap(tap.from.now());
        game.steps(8);
        ASSERT_FALSE(first<obj_all_help>()->insists()) << global::progress;
    }
}

TEST(SheepTest, TheNextSheepIsWashedFromTheStart) {
    GameGround game;
    game.go_to("rm_sheep_game3");
    for (int n = 0; n < 2; ++n) {
        ASSERT_TRUE(Player(game).win());
        global::auto_next = 0;
        ASSERT_TRUE(game.until([] { return !exists<obj_controller_reward_show>(); }));
        EXPECT_EQ(all_named("obj_sheep_game3").size(), 1u);
        EXPECT_EQ(all_named("obj_kudr").size(), 0u);
    }
    global::auto_next = 1;
}
}
