// The cat's games.
#include "minigames/try_out.h"

#include "core/progress.h"
#include "framework/drag.h"
#include "framework/help_hand.h"

namespace {
TEST(CatTest, RubbingOnATangleIsOneStroke) {
    GameGround game;
    game.go_to("rm_cat_game1");
    game.steps(60);
    game.press(first<obj_dragable>()->place());
    const Point tangle = named("obj_wool_ball", 3).place();
    for (int n = 0; n < 20; ++n) game.drag(tangle + Point{n % 2 ? 40.0 : -40.0, 0}, 5);
    game.steps(60);
    EXPECT_EQ(all_named("obj_wool_ball").size(), 7u);
    for (int n = 0; n < 3; ++n) game.drag({875, 150}, 10), game.drag(tangle, 10);
    game.steps(60);
    EXPECT_LT(all_named("obj_wool_ball").size(), 7u);
}

TEST(CatTest, MiceNeverHideForLongAllAtOnce) {
    GameGround game;
    game.go_to("rm_cat_game2");
    const auto seen = [] {
        for (const auto* mouse : all_named("obj_mouse"))
            if (mouse->skeleton().animation() != "action_1") return true;
        return false;
    };
    game.steps(60);
    for (int tries = 0; tries < 40; ++tries) {
        EXPECT_TRUE(game.until(seen, 60));
        game.steps(53);
    }
}

TEST(CatTest, AMouseTouchedOnItsWayOutIsCaughtAsSoonAsItIsOut) {
    GameGround game;
    game.go_to("rm_cat_game2");
    const auto peeping = [] {
        for (auto* mouse : all_named("obj_mouse"))
            if (mouse->skeleton().animation() == "action_0") return mouse;
        return static_cast<Instance*>(nullptr);
    };
    ASSERT_TRUE(game.until(peeping));
    game.tap(peeping()->bounds().middle());
    EXPECT_TRUE(game.until([] { return global::progress == 1; }, 4 * second));
}

TEST(CatTest, ATapOnTheHoleOfACaughtMouseCatchesNothingLater) {
    GameGround game;
    game.go_to("rm_cat_game2");
    ASSERT_TRUE(game.until([] { return bool(minigame()->idle_hint()); }));
    const Hint shown = minigame()->idle_hint();
    const Instance& mouse = *shown.from.object();
    game.tap(shown.from.now());
    ASSERT_TRUE(game.until([&] { return mouse.alpha == 0; }));
    ASSERT_TRUE(game.until([] { return named("obj_hunting_cat").skeleton().animation() == "idle"; }));
    game.steps(2);
    ASSERT_EQ(mouse.alpha, 0) << "choose another seed";
    game.tap(shown.from.now());
    game.steps(20 * second);
    EXPECT_EQ(global::progress, 1);
}

TEST(CatTest, NoStrokeOfTheBrushIsAMiss) {
    GameGround game;
    game.go_to("rm_cat_game1");
    game.steps(60);
    const auto& brush = *first<obj_dragable>();
    const auto x = [](const Instance* tangle) { return tangle->x; };
    for (int strokes = 1; !minigame()->level_done(); ++strokes) {
        game.press(brush.place());
        game.steps(2);
        game.drag(std::ranges::max(all_named("obj_wool_ball"), {}, x)->place());
        game.release();
        game.steps(25);
        ASSERT_FALSE(first<obj_all_help>()->insists()) << strokes;
    }
}

TEST(CatTest, KittensInTheBasketAreNoSuccess) {
    GameGround game;
    game.go_to("rm_cat_game3");
    game.steps(30);
    for (const auto* kitten : all_named("obj_mini_cat")) game.tap(kitten->place());
    game.steps(120);
    EXPECT_EQ(global::progress, 0);
}

TEST(CatTest, KittensComeHomeAsOftenAsTheyRunOff) {
    GameGround game;
    game.go_to("rm_cat_game3");
    minigame()->max_progress = 99;
    const auto walking = [] {
        for (auto* kitten : all_named("obj_mini_cat"))
            if (kitten->skeleton().animation() == "action_2") return kitten;
        return static_cast<Instance*>(nullptr);
    };
    for (int n = 0; n < 6; ++n) {
        ASSERT_TRUE(game.until([&] { return walking(); }));
        const double before = global::progress;
        game.press(walking()->place());
        game.steps(2);
        game.drag(n % 2 ? Point{512, 320} : Point{512, 475}); // or low in front of the basket
        game.release();
        EXPECT_TRUE(game.until([&] { return global::progress > before; }, 100))
            << "the one that ran off as number " << n;
    }
}

TEST(CatTest, AThreadMayBePulledOffBitByBit) {
    GameGround game;
    game.go_to("rm_cat_game4");
    game.steps(60);
    auto& thread = *first<obj_dragable>();
    const auto pull = [&](Point way) {
        const Point there = thread.bounds().middle();
        game.press(there);
        game.drag(there + way, 10);
        game.release();
        game.steps(60);
    };
    pull({0, 100});
    EXPECT_NEAR(distance(thread.place(), thread.home()), 100, 1) << "it stays there";
    EXPECT_EQ(global::progress, 0);
    pull({0, 25});
    EXPECT_EQ(global::progress, 1);
    EXPECT_EQ(all_named("obj_threads").size(), 3u);
}

TEST(CatTest, ABallLetGoInTheBasketIsInTheBasket) {
    constexpr Point green_ball{788, 440}, basket{880, 472};
    GameGround game;
    game.go_to("rm_cat_game4");
    game.steps(60);
    game.press(green_ball);
    game.drag(basket, 10);
    game.release();
    game.steps(60);
    EXPECT_EQ(global::progress, 1);
}

TEST(CatTest, AKittenPulledFromItsHidingPlaceComesHome) {
    GameGround game;
    game.go_to("rm_cat_game5");
    game.steps(5 * 60);
    const Point peeping = minigame()->idle_hint().from.now(), mother{512, 230};
    game.press(peeping);
    game.drag(mother, 10);
    game.release();
    EXPECT_TRUE(game.until([] { return global::progress == 1; }, 120));
}

TEST(CatTest, HideAndSeekLeadsOnToTheFilm) {
    GameGround game;
    game.go_to("rm_cat_game5");
    next_room();
    EXPECT_TRUE(game.until([] { return current_room()->name == "rm_action"; }));
}

TEST(CatTest, NothingIsLiftedBeforeAllKittensHide) {
    GameGround game;
    game.go_to("rm_cat_game5");
    game.steps(10);
    auto& thing = named("obj_cat5_barrier", 4);
    game.tap(thing.place());
    game.steps(30);
    EXPECT_EQ(thing.y, thing.ystart);
    game.steps(10 * 60);
    game.tap(thing.place());
    game.steps(20);
    EXPECT_NEAR(thing.y, thing.ystart - 150, 1);
}
}
