// The pig race's own rules: how it jumps, what a stumble costs, how a level ends.
#include "special_games/pig_race/race.h"

#include "core/settings.h"
#include "game_ground.h"

#include <gtest/gtest.h>

namespace {
using State = obj_pigRacer::State;

struct PigRace : testing::Test {
    GameGround game;
    PigRace() {
        global::setting.open();
        game.go_to("rm_pig_race");
        game.steps(20);
    }
    static obj_pigRacer& pig() { return *first<obj_pigRacer>(); }
    static obj_prog_race& bar() { return *first<obj_prog_race>(); }
    static obj_road& road() { return *first<obj_pigRaceMain>()->road; }

    void tap() { game.tap(in_room({500, 400})); }
    bool runs_again() {
        return game.until([] { return pig().on_road() && pig().skeleton().animation() == "run"; }, 4 * 60);
    }
    /// An empty road with a single thing on it, this far ahead of the pig.
    static obj_barrier& only(std::string_view what, double ahead) {
        destroy_all<obj_barrier>();
        destroy_all<obj_pigItem>();
        const double x = pig().x + ahead;
        auto& it = create<obj_barrier>(x, road().height(x) + 36, race_depth::things);
        it.be(what);
        return it;
    }
};

TEST_F(PigRace, ATapJumpsASecondOneJumpsAgainAndAThirdDoesNothing) {
    only("spr_stone", -500);
    const auto height = [&](int taps) {
        const double ground = pig().y;
        double high = 0;
        for (int n = 0; n < taps; ++n) tap(), game.steps(4);
        EXPECT_TRUE(game.until(
            [&] {
                high = std::max(high, ground - pig().y);
                return pig().on_road();
            },
            200));
        return high;
    };
    const double once = height(1), twice = height(2), thrice = height(3);
    EXPECT_NEAR(once, 120, 25);
    EXPECT_GT(twice, once + 30);
    EXPECT_NEAR(thrice, twice, 25);
}

TEST_F(PigRace, HomeDoesNotMakeItJump) {
    game.press(first<obj_home>()->place());
    game.steps(2);
    EXPECT_TRUE(pig().on_road());
    game.release();
}

TEST_F(PigRace, EveryMishapCostsALittleAndEndsSoon) {
    for (const auto what : {"spr_stone", "spr_fences", "spr_watermelon", "spr_pumpkin", "spr_hayProps", "spr_flour",
                            "spr_dry", "spr_cactus", "spr_treeProps", "spr_ball", "spr_banan"}) {
        SCOPED_TRACE(what);
        ASSERT_TRUE(runs_again());
        bar().progressAdd = 0.5 - bar().progress;
        game.steps(25);
        pig().count_eated_food = 5;
        only(what, 250);
        ASSERT_TRUE(game.until([] { return pig().skeleton().animation() != "run"; }, 60)) << "nothing happened";
        EXPECT_EQ(count<obj_pig_drop>(), 3);
        game.steps(25);
        EXPECT_NEAR(bar().progress, 0.4, tolerance);
        EXPECT_TRUE(runs_again()) << "it never runs on";
        destroy_all<obj_pig_drop>();
    }
    only("spr_smola", 250);
    ASSERT_TRUE(game.until([] { return same(pig().move, 5); }, 60)) << "tar slows it";
    EXPECT_TRUE(game.until([] { return pig().move > 14; }, 120));
    EXPECT_EQ(game.faults(), 0);
}

TEST_F(PigRace, ComingDownOnAMelonThrowsItUpAgainForNothing) {
    bar().progressAdd = 0.5;
    game.steps(25);
    tap();
    game.steps(18);
    auto& melon = only("spr_watermelon", 75);
    ASSERT_TRUE(game.until([&] { return melon.touch; }, 20));
    EXPECT_EQ(pig().state, State::jumping);
    EXPECT_LT(pig().imp, 0);
    game.steps(25);
    EXPECT_NEAR(bar().progress, 0.5, tolerance);
}

TEST_F(PigRace, AFullBarBringsTheCartOutOfSightAndTheNextLevelIsHarder) {
    bar().progressAdd = 1;
    ASSERT_TRUE(game.until([] { return exists<obj_pigFinish>(); }, 60));
    EXPECT_GT(first<obj_pigFinish>()->bounds().left, camera().right + 300);
    for (double x = camera().left; x < camera().left + 7000; ++x)
        ASSERT_LT(std::abs(road().height(x + 1) - road().height(x)), 2.6) << "a step in the road at " << x;
    ASSERT_TRUE(game.until([] { return bar().level == 2; }, 20 * 60));
    EXPECT_DOUBLE_EQ(first<obj_pigRaceMain>()->adding_portion, 0.03);
    EXPECT_DOUBLE_EQ(pig().progDec, -0.09);
    ASSERT_TRUE(game.until([] { return pig().state == State::watching; }, 5 * 60));
    for (const auto slot : {"11_carrot_5", "10_beet", "10_cabbage3"})
        EXPECT_FALSE(first<obj_pigFinish>()->skeleton().attachment(slot).empty()) << slot << " is not in the cart";
    for (int moment = 0; moment < 3; ++moment) {
        game.steps(50);
        int in_reach = 0;
        for (auto& one : all<mtObj>()) in_reach += one.name() == "obj_baloon" && camera().has(one.place());
        EXPECT_GT(in_reach, 5) << "balloons to pop as long as the pig watches";
    }
    EXPECT_TRUE(runs_again());
    EXPECT_TRUE(same(bar().progress, 0));
    EXPECT_EQ(game.faults(), 0);
}
}
