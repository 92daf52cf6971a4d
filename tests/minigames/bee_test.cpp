// The bees' games.
#include "minigames/try_out.h"

#include "core/view.h"
#include "framework/drag.h"
#include "framework/help_hand.h"

#include <fmt/format.h>

namespace {
/// The part in the strip, or null.
obj_dragable* offered(int part) {
    for (auto& one : all<obj_dragable>())
        if (one.picture().file().ends_with(fmt::format("spr_beehive_{}.png", part))) return &one;
    return nullptr;
}
void carry_to_hive(GameGround& game, const Instance& part) {
    game.press(part.place());
    game.drag({700, 300});
    game.release();
    game.steps(10);
}

TEST(BeeTest, OnlyTheWantedPartIsPutIn) {
    GameGround game;
    game.go_to("rm_bee_game1");
    game.steps(90);
    for (int part = 1; part < 10; ++part)
        if (const auto* wrong = offered(part)) carry_to_hive(game, *wrong), game.steps(120);
    EXPECT_EQ(global::progress, 0);
    ASSERT_TRUE(offered(0));
    carry_to_hive(game, *offered(0));
    EXPECT_EQ(global::progress, 1);
    game.steps(120);
    EXPECT_TRUE(offered(1)) << "the strip comes back with the next part";
}

TEST(BeeTest, CombsThatLookAlikeAreAsGoodAsEachOther) {
    for (int seed = 1; seed < 40; ++seed) {
        GameGround game{{.seed = std::uint64_t(seed)}};
        game.go_to("rm_bee_game1");
        for (int part = 0; part < 5; ++part) {
            ASSERT_TRUE(game.until([&] { return offered(part); }, 120));
            game.steps(90);
            EXPECT_TRUE(part != 4 || !offered(5)) << "two that look alike, and one of them wrong";
            carry_to_hive(game, *offered(part));
        }
        ASSERT_TRUE(game.until([&] { return offered(5); }, 120));
        game.steps(90);
        if (!offered(4)) continue;
        carry_to_hive(game, *offered(4));
        EXPECT_EQ(global::progress, 6);
        return;
    }
    FAIL() << "never offered together";
}

TEST(BeeTest, ATapOnABudSendsTheShovelThere) {
    GameGround game;
    game.go_to("rm_bee_game2");
    game.steps(60);
    for (auto& flower : all<mtObj>()) {
        if (flower.name() != "obj_bee_flower") continue;
        game.tap(flower.place() - Point{0, 40});
        break;
    }
    EXPECT_TRUE(game.until([] { return global::progress == 1; }, 20 * 60));
    game.steps(5 * 60);
    EXPECT_EQ(global::progress, 1) << "the others wait for earth of their own";
}

TEST(BeeTest, AShovelThatIsSentOffIsSeenThoughTheHandCarriedIt) {
    GameGround game;
    game.go_to("rm_bee_game2");
    auto& hand = *first<obj_all_help>();
    const auto& shovel = *first<obj_dragable>();
    ASSERT_TRUE(game.until([&] {
        if (!hand.hint()) hand.show_task_soon();
        return !shovel.visible;
    }));
    ASSERT_TRUE(hand.insists());
    game.tap(named("obj_bee_flower").bounds().middle());
    game.steps();
    EXPECT_NE(shovel.place(), shovel.home());
    EXPECT_TRUE(shovel.visible);
}

TEST(BeeTest, TheShovelComesHomeFromTheEdgeOfAWideWindow) {
    GameGround game{{.width = 1560, .height = 720}};
    game.go_to("rm_bee_game2");
    game.steps(60);
    const auto& shovel = *first<obj_dragable>();
    for (double across = 0; across < 12; across += 0.7) {
        game.press(shovel.bounds().middle());
        game.steps(2);
        game.drag(view_point(across, 50));
        game.release();
        game.steps(120);
        ASSERT_TRUE(minigame()->idle_hint()) << "let go at " << across;
    }
}

TEST(BeeTest, TheJarIsNoFasterThanItCan) {
    GameGround game;
    game.go_to("rm_bee_game3");
    game.steps(30);
    auto& jar = *first<obj_dragable>();
    const Point start = jar.place();
    game.press(start);
    game.steps(2);
    game.drag({900, 100}, 1);
    EXPECT_LE(jar.x - start.x, 50);
    game.steps(60);
    EXPECT_EQ(jar.y, start.y);
    EXPECT_LT(jar.bounds().right, 1024 - 85) << "clear of the buttons";
}
}
