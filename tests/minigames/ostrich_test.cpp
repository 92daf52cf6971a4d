// The ostriches' yard and their incubator.
#include "minigames/try_out.h"

#include "framework/drag.h"

namespace {
TEST(OstrichYard, EachOstrichDrinksAFillingOfItsOwn) {
    GameGround game;
    game.go_to("rm_ostrich_game1");
    Instance &bucket = named("obj_ostrich1_bucket"), &drinker = named("obj_ostrich1_trough", 1);
    const auto shows = [&](std::string_view look) {
        return game.until([&] { return drinker.skeleton().animation() == look; }, 60 * 60);
    };
    const auto fill = [&] {
        game.until([&] { return bucket.place() == Point{bucket.xstart, bucket.ystart}; }, 5 * 60);
        game.press(bucket.place());
        game.drag(drinker.place());
        game.release();
        EXPECT_TRUE(shows("idle_1")) << "not filled";
    };
    for (int ostrich = 0; ostrich < 3; ++ostrich) {
        fill();
        EXPECT_TRUE(shows("idle_0")) << "nobody drinks";
    }
    EXPECT_EQ(global::progress, 2) << "the third filling is no success";
    fill();
    EXPECT_FALSE(game.until([&] { return drinker.skeleton().animation() != "idle_1"; }, 60 * 60)) << "who is it?";

    fill();
    EXPECT_TRUE(game.until([] { return !all_named("obj_ostrich1_pouring").empty(); }, 5 * 60)) << "a little more fits";
    EXPECT_TRUE(game.until([&] { return bucket.visible && bucket.place() == Point{bucket.xstart, bucket.ystart}; }));
    EXPECT_EQ(global::progress, 2);
}

TEST(OstrichYard, ABucketMayBeBroughtRightToTheThirstyBird) {
    GameGround game;
    game.go_to("rm_ostrich_game1");
    game.steps(60);
    game.press(named("obj_ostrich1_bucket").place());
    game.drag(named("obj_ostrich1_mini", 2).place()); // far from the drinker
    game.release();
    EXPECT_TRUE(game.until([] { return named("obj_ostrich1_trough", 1).skeleton().animation() == "idle_1"; }, 5 * 60));
    EXPECT_EQ(global::progress, 1);
}

TEST(OstrichYard, AFingerMaySlipOnAFeather) {
    GameGround game;
    game.go_to("rm_ostrich_game1");
    const auto lies = [] {
        for (auto* feather : all_named("obj_ostrich1_stylus"))
            if (feather->as<obj_dragable>()->can_drag) return feather;
        return static_cast<Instance*>(nullptr);
    };
    ASSERT_TRUE(game.until(lies));
    const Point there = lies()->bounds().middle();
    game.press(there);
    game.drag(there + Point{15, 0}, 5);
    game.release();
    EXPECT_TRUE(game.until([] { return global::progress == 1; }, 120));
}

struct Tapping {
    int pause, most_taps; // steps between two taps; limit for both gauges together
};
struct OstrichGauges : testing::TestWithParam<Tapping> {};
TEST_P(OstrichGauges, CanBeSetByFingersOfAnySpeed) {
    GameGround game;
    game.go_to("rm_ostrich_game2");
    int taps = 0;
    for (int gauge : {0, 1})
        for (const double set = global::progress + 1; global::progress < set && taps < 100; ++taps) {
            game.tap(named("obj_ostrich2_gauge", gauge).place());
            game.steps(GetParam().pause);
        }
    EXPECT_LE(taps, GetParam().most_taps);
}
INSTANTIATE_TEST_SUITE_P(Taps, OstrichGauges, testing::Values(Tapping{10, 20}, Tapping{30, 25}, Tapping{300, 36}),
                         [](const auto& one) { return "every" + std::to_string(one.param.pause); });

TEST(OstrichGauges, SinkBackWhenTheChildStops) {
    GameGround game;
    game.go_to("rm_ostrich_game2");
    auto& gauge = named("obj_ostrich2_gauge");
    for (int n = 0; n < 6; ++n) game.tap(gauge.place()), game.steps(10);
    game.steps(10 * 60);
    game.tap(gauge.place());
    game.steps(10);
    game.tap(gauge.place());
    game.steps(10);
    EXPECT_EQ(global::progress, 0) << "eight quick taps would have set it";
}

TEST(OstrichIncubator, OpensWhereverItIsTouchedOnceAllIsWell) {
    GameGround game;
    game.go_to("rm_ostrich_game2");
    constexpr Point sign_below_the_window{506, 460};
    game.tap(sign_below_the_window);
    game.steps(60);
    EXPECT_FALSE(all_named("obj_ostrich2_inc_front_glass").empty());
    for (Player player(game); global::progress < 2;) player.follow();
    game.tap(sign_below_the_window);
    EXPECT_TRUE(game.until([] { return all_named("obj_ostrich2_inc_front_glass").empty(); }, 2 * 60));
}

TEST(OstrichCrafts, AFingerGlidesFromFeatherToFeather) {
    GameGround game;
    game.go_to("rm_ostrich_game3");
    for (Player player(game); global::progress == 0;) player.follow();
    game.steps(60);
    const auto coloured = [] {
        const auto feathers = all_named("obj_ostrich3_stylus");
        return std::ranges::count_if(feathers, [](auto* feather) { return feather->tint != white; });
    };
    const auto feathers = all_named("obj_ostrich3_stylus");
    game.press(feathers[0]->place());
    game.steps();
    EXPECT_EQ(coloured(), 1) << "one touch colours one";
    game.drag(feathers[3]->place(), 30);
    game.release();
    EXPECT_GE(coloured(), 3);
}

TEST(OstrichCrafts, QuickFeathersLieStraightAndAllTakeTheSameColour) {
    GameGround game;
    game.go_to("rm_ostrich_game3");
    while (global::progress == 0) {
        ASSERT_TRUE(game.until([] { return bool(minigame()->idle_hint()); }));
        const Hint hint = minigame()->idle_hint();
        const double gap = named("obj_ostrich3_shadow_draw").angle;
        game.press(hint.from.now());
        game.steps();
        game.drag(hint.to.now(), 1);
        game.release();
        game.steps(60);
        EXPECT_NEAR(turn_between(hint.from.object()->angle, gap), 0, 1);
    }
    const auto feathers = all_named("obj_ostrich3_stylus");
    for (std::size_t taps = 0; taps < feathers.size(); ++taps)
        game.tap(minigame()->idle_hint().from.now()), game.steps(20);
    for (const auto* feather : feathers) EXPECT_TRUE(feather->tint != white && feather->tint == feathers[0]->tint);
}
}
