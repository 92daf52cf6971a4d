// Crumbs, a nest, eggs, feathers and pillows.
#include "minigames/try_out.h"

#include "core/view.h"
#include "framework/drag.h"

namespace {
struct DuckTest : AnimalTest {
    static obj_dragable& thing(std::string_view kind) { return *named(kind).as<obj_dragable>(); }
};

TEST_F(DuckTest, CrumbsFeedOneDuckAndTheHandThrowsOnlyOnThePond) {
    game.go_to("rm_duck_game1");
    const Point bag = named("obj_duck_mini1_loaf").place();
    const auto feed = [&](Point where) {
        game.press(bag);
        game.steps(5);
        game.drag(where);
        game.tap({500, 250}, 1); // only one hand at a time
        EXPECT_EQ(all_named("obj_duck_mini1_feed_hand").size(), 1u);
        game.release();
        game.steps(60);
        EXPECT_TRUE(all_named("obj_duck_mini1_feed_hand").empty());
    };
    feed({500, 60});
    EXPECT_TRUE(all_named("obj_duck_mini1_bread_crumbs").empty());
    feed({500, 330});
    game.steps(12 * 60);
    EXPECT_EQ(global::progress, 1);
    feed({880, 250}); // at the bank, where no duck swims
    EXPECT_LT(named("obj_duck_mini1_bread_crumbs").x, 880);
    ASSERT_TRUE(game.until([] { return global::progress == 2; }, 12 * 60));
    game.tap({400, 300});
    EXPECT_TRUE(game.until([] { return global::progress == 3; }, 12 * 60)) << "a tap feeds them, too";
}

TEST_F(DuckTest, ATapOnTheBagThrowsNoBread) {
    game.go_to("rm_duck_game1");
    const std::pair<Point, Point> taps[] = {
        {{140, 520}, {140, 520}}, {{175, 460}, {175, 445}}, {{140, 520}, {170, 480}}};
    for (const auto& [down, up] : taps) {
        bring(down, up);
        EXPECT_EQ(all_named("obj_duck_mini1_feed_hand").size(), 1u) << "it is answered";
        game.steps(60);
        EXPECT_TRUE(all_named("obj_duck_mini1_bread_crumbs").empty()) << up.y;
    }
}

TEST_F(DuckTest, EverythingSoftCanBeTakenWhereverItWasLaid) {
    for (std::uint64_t seed = 1; seed <= 20; ++seed) {
        seed_random(seed);
        game.go_to("rm_duck_game2");
        const Box nest = named("obj_duck_mini2_nest").bounds();
        ASSERT_EQ(count<obj_dragable>(), 8);
        for (const auto& piece : all<obj_dragable>()) {
            EXPECT_FALSE(piece.bounds().touches(nest)) << seed;
            EXPECT_TRUE(view_box().has(piece.place())) << seed;
        }
    }
}

TEST_F(DuckTest, WhatIsLetGoAtTheRimOfTheNestGoesIn) {
    game.go_to("rm_duck_game2");
    game.steps(30);
    const Box nest = named("obj_duck_mini2_nest").bounds();
    const auto& piece = *last<obj_dragable>();
    const Point below{piece.x < nest.middle().x ? nest.right - 60 : nest.left + 60,
                      nest.bottom + piece.bounds().height() / 2 + 10};
    bring(piece.place(), below, 90);
    EXPECT_EQ(global::progress, 1);
}

TEST_F(DuckTest, TheHandShowsWhatToDoWithThePieceThatWasTouched) {
    game.go_to("rm_duck_game2");
    game.steps(30);
    for (const std::size_t n : {1, 0}) {
        game.tap(named("obj_rag", n).place());
        game.steps(2);
        EXPECT_EQ(minigame()->idle_hint().from.object(), &named("obj_rag", n));
    }
}

TEST_F(DuckTest, ALoafThatSticksOutOfTheBagComesAlong) {
    game.go_to("rm_duck_game1");
    game.steps(30);
    bring({140, 472}, {720, 240}, 30);
    EXPECT_GT(named("obj_duck_mini1_bread_crumbs").x, 650);
}

TEST_F(DuckTest, EachDuckHasOneEggOutsideTheBasket) {
    game.go_to("rm_duck_game3");
    const auto lying = [] {
        int n = 0;
        for (auto* egg : all_named("obj_duck_egg")) n += egg->as<obj_dragable>()->can_drag;
        return n;
    };
    ASSERT_TRUE(game.until([&] { return lying() == 4; }, 2 * 60 * 60));
    game.steps(60 * 60);
    EXPECT_EQ(lying(), 4);
    ASSERT_TRUE(Player(game).follow());
    EXPECT_TRUE(game.until([&] { return lying() == 4; }, 60 * 60)) << "it lays no second egg";
}

TEST_F(DuckTest, TheWindSetsAFeatherDownWhereItCarriedIt) {
    game.go_to("rm_duck_game4");
    std::map<Instance*, Point> seen;
    int gusts = 0;
    for (int n = 0; n < 90 * 60; ++n) {
        game.steps();
        for (auto* feather : all_named("obj_duck_mini4_feather")) {
            const Point now = feather->skeleton().bounds(feather->placement()).middle();
            if (seen.contains(feather)) { EXPECT_LT(distance(seen[feather], now), 30) << "it jumps"; }
            seen[feather] = now;
            EXPECT_TRUE(view_box().has(now));
            gusts += feather->skeleton().animation().starts_with("action") && feather->skeleton().passed(1);
        }
    }
    EXPECT_GT(gusts, 12);
    const auto lies_there = [](const auto& feather) { return feather.can_drag && feather.visible; }; // not in the hand
    ASSERT_TRUE(game.until([&] { return lies_there(thing("obj_duck_mini4_feather")); }));
    game.tap(thing("obj_duck_mini4_feather").place());
    EXPECT_TRUE(game.until([] { return global::progress == 1; }, 120)) << "a tap is enough";

    Instance* blown = nullptr;
    ASSERT_TRUE(game.until([&] {
        for (auto* feather : all_named("obj_duck_mini4_feather"))
            if (feather->skeleton().animation().starts_with("action") && feather->skeleton().passed(30))
                blown = feather;
        return blown;
    }));
    game.tap(blown->skeleton().bounds(blown->placement()).middle());
    EXPECT_TRUE(game.until([] { return global::progress == 2; }, 120)) << "it is caught in the air, too";
}

TEST_F(DuckTest, APillowTakesThreeFeathersAndThenACase) {
    game.go_to("rm_duck_game5");
    game.steps(30);
    const Instance& pillow = named("obj_pillow");
    const auto feathers = [] { return all_named("obj_pillow_feather").size(); };
    const auto bring = [&](std::string_view kind) {
        game.press(thing(kind).place());
        game.steps();
        game.drag(pillow.place(), 8);
        game.release();
    };
    bring("obj_pillowcase");
    game.steps(60);
    EXPECT_EQ(global::progress, 0) << "no case before it is sewn";
    for (int n = 0; n < 6; ++n) bring("obj_pillow_feather"), game.steps(60);
    EXPECT_EQ(feathers(), 22u);
    ASSERT_TRUE(game.until([] { return thing("obj_pillowcase").may_take(); }));
    bring("obj_pillow_feather");
    game.steps(30);
    EXPECT_EQ(feathers(), 22u);
    bring("obj_pillowcase");
    bring("obj_pillowcase");
    game.steps(20 * 60);
    EXPECT_EQ(global::progress, 1);
    EXPECT_EQ(all_named("obj_pillow").size(), 2u);
    EXPECT_EQ(all_named("obj_pillowcase").size(), 5u) << "the next one took its place";
}

TEST_F(DuckTest, TwoFingersDoNotOverfillAPillow) {
    game.go_to("rm_duck_game5");
    game.steps(30);
    const Instance& pillow = named("obj_pillow");
    const Point basket = named("obj_duck_mini5_basket_top").place();
    for (int n = 0; n < 2; ++n) bring(basket, pillow.place(), 60);
    game.press(basket);
    game.steps();
    game.drag({pillow.bounds().right + 30, pillow.y}); // at the rim: near enough, once it is let go
    ASSERT_EQ(all_named("obj_pillow_feather").size(), 23u);
    game.press(basket, 1);
    game.steps();
    game.drag(pillow.place(), 5, 1);
    game.release(0), game.release(1);
    game.steps(120);
    EXPECT_EQ(all_named("obj_pillow_feather").size(), 22u);
    EXPECT_TRUE(Player(game).win());
}
}
