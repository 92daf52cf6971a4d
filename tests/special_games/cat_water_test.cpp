// The cat in the rain: what the umbrella catches, how a wet cat gets dry, and how a level ends.
#include "special_games/cat_water/garden.h"

#include "core/settings.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "framework/help_hand.h"
#include "game_ground.h"
#include "special_games/second_level.h"

#include <gtest/gtest.h>

namespace {
const SecondLevel fed{"rm_endelles_cat", [] { return garden().level >= 2; }};

struct CatInTheRain : testing::Test {
    GameGround game{{.glances = true}};
    CatInTheRain() {
        game.go_to("rm_endelles_cat");
        game.steps(90);
    }
    static obj_cat_water& cat() { return *garden().cat; }
    static obj_umbrella& umbrella() { return *garden().umbrella; }
    static obj_fen& dryer() { return *garden().fen; }
    static Point lever() { return {garden().joystick->xstart, garden().joystick->ystart}; }

    /// A drop flies at the cat from this direction while the ground moves down.
    void shoot(double from_direction) {
        const Point from = cat().place() + toward(from_direction, 300) - Point{0, 30 * garden().spd};
        auto& drop = create<obj_drop>(from.x, from.y, garden_depth::water);
        drop.direction = drop.angle = from_direction + 180;
        const Ref<obj_drop> flies = drop;
        EXPECT_TRUE(game.until([&] { return !flies; }, 120));
    }
    /// Hits the cat for certain, whatever else is going on.
    void soak(int drops) {
        for (int n = 0; n < drops; ++n) create<obj_drop>(cat().x, cat().y + 20, garden_depth::water), game.steps();
    }
    bool runs_dry() {
        return game.until([] { return cat().plays("dry_run"); }, 10 * 60);
    }
};

TEST_F(CatInTheRain, TheLeverGoesWhereTheFingerGoesToTheSide) {
    struct Case {
        Point way;
        double turned;
    };
    for (const auto& [way, turned] : {Case{{75, 0}, 45}, {{-75, 0}, 135}, {{0, -60}, 90}, {{-75, 40}, 135}}) {
        game.press(lever() + Point{10, 20});
        game.drag(lever() + Point{10, 20} + way, 10);
        game.steps(40);
        EXPECT_NEAR(umbrella().angle, turned, 1);
        EXPECT_NEAR(distance(umbrella().place(), cat().place()), 100, 1);
        game.release();
        game.steps(20);
        EXPECT_NEAR(umbrella().angle, turned, 1) << "it stays where it was left";
        EXPECT_LT(distance(garden().joystick->place(), lever()), 1);
    }
    game.press(lever() + Point{0, -130});
    EXPECT_FALSE(garden().joystick->is_held()) << "too far away";
    game.release();
}

TEST_F(CatInTheRain, TheUmbrellaGoesAlongWithTheFingerThatHoldsIt) {
    game.press(umbrella().bounds().middle());
    for (const double there : {150.0, 30.0, 90.0}) {
        game.drag(Point{cat().x, cat().bounds().top} + toward(there, 150), 20);
        game.steps(30);
        EXPECT_NEAR(umbrella().angle, there, 6);
    }
    game.drag(cat().place() + Point{0, 80}, 20);
    game.steps(30);
    EXPECT_NEAR(umbrella().angle, 100, 15) << "a finger below the cat steers as if it were above";
    game.release();
}

/// The hand that holds the tablet has its thumb on the screen, and a palm may rest anywhere.
TEST_F(CatInTheRain, AFingerThatOnlyRestsKeepsNobodyFromSteering) {
    const auto steer = [&](const char* what) {
        SCOPED_TRACE(what);
        game.steps(5);
        for (const int side : {-1, 1}) {
            game.press(lever(), 1);
            game.drag(lever() + Point{side * 75.0, 0}, 10, 1);
            game.steps(40);
            EXPECT_NEAR(umbrella().angle, 90 - 45 * side, 1);
            game.release(1);
            game.steps(30);
        }
        game.press(umbrella().bounds().middle(), 1);
        game.drag(Point{cat().x, cat().bounds().top} + toward(150, 150), 20, 1);
        game.steps(30);
        EXPECT_NEAR(umbrella().angle, 150, 6);
        game.release(1);
        game.release(0);
        game.steps(20);
    };
    game.press({room_width / 2, 100});
    steer("on the lawn");
    game.press(lever() - Point{90, 0});
    steer("on the lever");
    game.press(umbrella().bounds().middle());
    steer("on the umbrella");
}

TEST_F(CatInTheRain, WhatTheUmbrellaCoversStaysDry) {
    shoot(90);
    EXPECT_EQ(cat().hp, 100);
    shoot(180);
    EXPECT_EQ(cat().hp, 90);
    EXPECT_TRUE(cat().first_wet);
    EXPECT_TRUE(game.until([] { return cat().plays("wet_run"); }, 120));
    EXPECT_FALSE(garden().cat_stop) << "a wet cat runs on";
}

TEST_F(CatInTheRain, TenDropsStopItAndItDriesAndRunsOn) {
    auto& sprinkler = create<obj_sprinkler>(256, 0);
    soak(9);
    EXPECT_EQ(cat().hp, 10);
    EXPECT_FALSE(garden().cat_stop);
    soak(1);
    EXPECT_TRUE(garden().cat_stop);
    EXPECT_FALSE(sprinkler.shoots());
    game.steps(20);
    soak(1);
    EXPECT_EQ(cat().hp, 0) << "while it is dried no water reaches it";
    EXPECT_TRUE(runs_dry());
    EXPECT_EQ(cat().hp, 100);
    EXPECT_FALSE(garden().cat_stop);
    EXPECT_EQ(game.faults(), 0);
}

TEST_F(CatInTheRain, TheDryerHelpsAWetCatOnceItIsFull) {
    const auto tap_dryer = [&] { game.tap(dryer().place()); };
    tap_dryer();
    EXPECT_FALSE(dryer().fade) << "the cat is dry";
    soak(1);
    ASSERT_TRUE(game.until([] { return cat().plays("wet_run"); }, 120));
    tap_dryer();
    EXPECT_TRUE(dryer().fade);
    EXPECT_TRUE(runs_dry());
    soak(1);
    tap_dryer();
    EXPECT_FALSE(dryer().fade) << "it is not full yet";
    game.steps(100);
    tap_dryer();
    EXPECT_TRUE(dryer().fade);
}

TEST_F(CatInTheRain, EachLevelEndsWithABowlOfFishAndTheNextIsHarder) {
    constexpr double coefs[] = {1.05, 1.11, 1.18, 1.33, 1.43, 1.53, 1.63, 1.74, 2, 2};
    for (int level = 2; level <= 11; ++level) {
        SCOPED_TRACE(level);
        garden().cat_game_time = 10;
        if (level % 2) soak(1);
        ASSERT_TRUE(game.until([] { return exists<obj_cat_plate>(); }, 600));
        auto& bowl = *last<obj_cat_plate>();
        EXPECT_LT(bowl.y, view_box().top - 40) << "it comes into view from above";
        ASSERT_TRUE(game.until([] { return cat().is_eating(); }, 60 * 20));
        ASSERT_TRUE(game.until([&] { return garden().level == level; }, 60 * 20));
        EXPECT_FALSE(bowl.full());
        EXPECT_NEAR(garden().level_coef, coefs[level - 2], tolerance);
        EXPECT_NEAR(garden().bar->current_prg, 0, 0.05);
        ASSERT_TRUE(runs_dry());
        EXPECT_NEAR(garden().bar->current_prg, 0, 0.05);
        ASSERT_TRUE(game.until([] { return !exists<obj_cat_plate>(); }, 60 * 10)) << "the bowl scrolls away";
    }
    EXPECT_EQ(game.faults(), 0);
}

TEST_F(CatInTheRain, TheHandTurnsTheUmbrellaTowardsTheDropsAndPointsAWetCatToTheDryer) {
    auto* hand = first<obj_all_help>();
    umbrella().angle = 20;
    ASSERT_TRUE(game.until([&] { return hand->presses(); }, 20 * 60));
    EXPECT_NEAR(distance(hand->place(), garden().joystick->knob->place()), 0, 12);
    const double before = umbrella().angle;
    game.steps(60);
    EXPECT_GT(std::abs(umbrella().angle - before), 5);
    game.press(lever());
    game.steps(2);
    EXPECT_FALSE(hand->hint()) << "the child has taken over";
    game.release();
    soak(1);
    ASSERT_TRUE(game.until([&] { return hand->hint() != nullptr; }, 20 * 60));
    EXPECT_EQ(hand->hint()->from.object(), garden().fen.get());
    ASSERT_TRUE(game.until([&] { return !hand->hint(); }, 20 * 60));
    ASSERT_TRUE(game.until([&] { return hand->hint() != nullptr; }, 20 * 60));
    EXPECT_EQ(hand->hint()->from.object(), garden().joystick->knob.get()) << "a wet cat wants the umbrella, too";
}

TEST(GardenPath, ReachesFromEdgeToEdge) {
    GameGround game{{.pictures = true, .width = 400, .height = 225}};
    game.go_to("rm_endelles_cat");
    for (int n = 0; n < 200; ++n) {
        game.steps();
        for (auto& one : all<Instance>()) one.visible = one.as<obj_road_drawer>();
        game.draw();
        const Picture screen = screen_picture(400);
        Surface seen(screen.width(), screen.height());
        {
            const TargetScope into(seen);
            draw_picture(screen, 0, {});
        }
        for (const double row : {0.0, screen.height() - 1}) {
            const auto pixel = seen.read({200, row, 201, row + 1});
            ASSERT_GT(pixel[0], 150) << "after " << n << " steps, in row " << row;
        }
    }
}
}
