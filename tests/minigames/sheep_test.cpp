// The sheep's games.
#include "minigames/try_out.h"

#include "core/remote.h"
#include "framework/drag.h"
#include "framework/tool.h"

namespace {
int count_of(std::string_view kind) {
    int n = 0;
    for (const auto& one : all<Instance>()) n += one.name() == kind;
    return n;
}

TEST(SheepTest, AScoopTakenByItsBowlSowsTheLowestFurrow) {
    GameGround game;
    game.go_to("rm_sheep_game1");
    game.steps(60);
    game.press(first<obj_dragable>()->place() - Point{0, 20});
    game.steps(2);
    game.drag({400, 430});
    game.release();
    EXPECT_TRUE(game.until([] { return count_of("obj_sheep_wheat") == 1; }, 120));
}

TEST(SheepTest, OneFastSwipeLeavesFoamAllAlongItsWay) {
    GameGround game;
    game.go_to("rm_sheep_game3");
    ASSERT_TRUE(game.until([] { return exists<obj_tool>() && at_least(first<obj_tool>()->alpha, 1); }));
    auto& soap = *first<obj_tool>();
    game.press(soap.place());
    game.drag({760, 420});
    EXPECT_EQ(count_of("obj_sheep3_bubbles"), 0) << "beside the sheep";
    game.drag({250, 420}, 1);
    const int foam = count_of("obj_sheep3_bubbles");
    EXPECT_GE(foam, 2 * 10);
    game.drag({760, 420}, 40);
    EXPECT_EQ(count_of("obj_sheep3_bubbles"), foam) << "nothing is soaped twice";
    game.release();
    game.steps(60);
    EXPECT_EQ(soap.place(), soap.home());
}

TEST(SheepTest, TheNextSheepIsWashedFromTheStart) {
    GameGround game;
    game.go_to("rm_sheep_game3");
    for (int n = 0; n < 2; ++n) {
        ASSERT_TRUE(Player(game).win());
        global::auto_next = 0;
        ASSERT_TRUE(game.until([] { return !exists<obj_controller_reward_show>(); }));
        EXPECT_EQ(count_of("obj_sheep_game3"), 1);
        EXPECT_EQ(count_of("obj_kudr"), 0);
    }
    global::auto_next = 1;
}
}
