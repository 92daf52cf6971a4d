// How the snake dances, where she eats, and what her eggs need.
#include "minigames/try_out.h"

#include "framework/items_panel.h"

namespace {
/// Notes are tapped during certain moves; then she is left alone until she rests in the middle again.
struct Dance {
    std::string_view name;
    std::vector<std::pair<std::string_view, char>> taps; // while this move plays, a tap on the left (l) or right (r)
    std::string_view way;
};
struct SnakeDance : testing::TestWithParam<Dance> {};
TEST_P(SnakeDance, FollowsTheNotes) {
    GameGround game;
    game.go_to("rm_snake_game3");
    game.tap({450, 370}); // low on the basket
    auto& dance = named("obj_snake_mini3_snake_3").skeleton();
    ASSERT_TRUE(game.until([&] { return dance.animation() == "idle_center"; }));

    std::string way;
    std::string_view before = "idle_center";
    const auto watch = [&] {
        if (dance.animation() != before) way += (way.empty() ? "" : " ") + std::string(dance.animation());
        before = dance.animation();
    };
    const auto comes_to = [&](std::string_view animation) {
        return game.until([&] {
            watch();
            return dance.animation() == animation;
        });
    };
    for (const auto& [during, side] : GetParam().taps) {
        ASSERT_TRUE(comes_to(during)) << "she never did " << during;
        game.steps(4);
        const Point at{side == 'l' ? 232.0 : 792.0, 300};
        auto& note = *create_named("obj_snake_mini3_note", at.x, at.y, -1700);
        game.tap(note.place());
        watch();
    }
    ASSERT_TRUE(comes_to("idle_center"));
    EXPECT_EQ(way, GetParam().way);
    EXPECT_EQ(dance.speed, 1);
}
INSTANTIATE_TEST_SUITE_P(
    Notes, SnakeDance,
    testing::Values(Dance{"Right", {{"idle_center", 'r'}}, "center_right idle_right right_center idle_center"},
                    Dance{"OverTheMiddle",
                          {{"idle_center", 'r'}, {"center_right", 'l'}},
                          "center_right center_left idle_left left_center idle_center"},
                    Dance{"BackAndYetOn",
                          {{"idle_center", 'r'}, {"center_right", 'l'}, {"center_right", 'r'}},
                          "center_right idle_right right_center idle_center"},
                    Dance{"FromSideToSide",
                          {{"idle_center", 'l'}, {"idle_left", 'r'}},
                          "center_left idle_left left_right idle_right right_center idle_center"},
                    Dance{"TurnsBackOnTheWay",
                          {{"idle_center", 'l'}, {"idle_left", 'r'}, {"left_right", 'l'}},
                          "center_left idle_left left_right idle_left left_center idle_center"},
                    Dance{"DriftsAndReturns",
                          {{"idle_center", 'l'}, {"left_center", 'l'}},
                          "center_left idle_left left_center idle_left left_center idle_center"},
                    Dance{"DriftsAndGoesOn",
                          {{"idle_center", 'l'}, {"left_center", 'r'}},
                          "center_left idle_left left_center center_right idle_right right_center idle_center"}),
    [](const auto& one) { return std::string(one.param.name); });

TEST(SnakeFeeding, FoodFallsWhereSheCanEatAndNothingElseCounts) {
    GameGround game;
    game.go_to("rm_snake_game2");
    const auto food = "obj_snake_2_food";
    const auto feed = [&](Point to) {
        game.press(named("obj_snake_2_food_bag").place());
        game.steps(2);
        game.drag(to);
        game.release();
        game.steps();
    };
    feed({200, 100});
    EXPECT_TRUE(game.until([&] { return all_named(food).empty(); }, 120))
        << "beside the terrarium it falls out of sight";
    EXPECT_EQ(global::progress, 0);
    int meals = 0;
    for (const auto& [x, column] : {std::pair{300, 343}, {490, 524}, {820, 809}}) {
        feed({double(x), 300});
        ASSERT_TRUE(game.until([&] { return named(food).y == 440; }, 120));
        EXPECT_EQ(named(food).x, column);
        game.tap(named("obj_snake_2_food_bag").place());
        EXPECT_EQ(named(food).y, 440) << "one piece at a time";
        ASSERT_TRUE(game.until([&] { return all_named(food).empty(); })) << "she does not eat at " << column;
        EXPECT_EQ(global::progress, ++meals);
    }
}

TEST(SnakeEggs, HatchWhenAirAndWaterAreFull) {
    GameGround game;
    game.go_to("rm_snake_game4");
    const auto& eggs = named("obj_snake_4_snakes").skeleton();
    for (const int gauge : {0, 1})
        for (int taps = 1; taps <= 8; ++taps) {
            EXPECT_EQ(global::progress, gauge) << taps;
            EXPECT_EQ(eggs.animation(), "waiting");
            game.tap(named("obj_snake_4_regulator", gauge).place());
        }
    game.tap(named("obj_snake_4_regulator").place());
    EXPECT_EQ(global::progress, 2) << "full is full";
    game.steps(150);
    EXPECT_EQ(global::progress, 3);
    EXPECT_EQ(eggs.animation(), "hatching");
    game.steps(100);
    EXPECT_FALSE(exists<obj_controller_reward_show>()) << "they need their time";
    ASSERT_TRUE(game.until([] { return exists<obj_controller_reward_show>(); }, 60));
    EXPECT_EQ(eggs.animation(), "waiting") << "new eggs";
}

TEST(SnakeEggs, ASwipeIsWorthOneTap) {
    GameGround game;
    game.go_to("rm_snake_game4");
    const Point gauge = named("obj_snake_4_regulator").place();
    for (int swipes = 1; swipes <= 8; ++swipes) {
        game.press(gauge);
        game.steps(2);
        game.drag(gauge - Point{0, 120});
        game.release();
        game.steps(2);
        ASSERT_EQ(global::progress, swipes / 8) << swipes;
    }
}

TEST(SnakeTerrarium, APartMayBeLetGoAnywhereInIt) {
    GameGround game;
    game.go_to("rm_snake_game1");
    ASSERT_TRUE(game.until([] { return first<obj_items_panel>()->offered(); }));
    game.press(first<obj_items_panel>()->offered()->place());
    game.steps(2);
    game.drag({830, 170}); // its own place is at the bottom, in the middle
    game.release();
    EXPECT_TRUE(game.until([] { return global::progress == 1; }, 120));
}
}
