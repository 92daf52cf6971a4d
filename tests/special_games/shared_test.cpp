// What the races and the slingshot share: a road without a step, scenery that never pops up, a bar that counts right.
#include "game_ground.h"
#include "special_games/shared/camera.h"
#include "special_games/shared/level_bar.h"
#include "special_games/shared/road.h"

#include "core/view.h"

#include <gtest/gtest.h>

namespace {
const GameRoom rm_meadow{"rm_test_road", {.music = RoomMusic::own}, [] { setup_view(); }};

struct SharedKit : testing::Test {
    GameGround game;
    SharedKit() { game.go_to("rm_test_road"); }

    static obj_road& road(std::uint64_t seed) {
        auto& one = create<obj_road>(0, 0);
        one.tops = {pixel_picture()};
        one.lay_start(10, seed);
        for (int n = 0; n < 40; ++n) one.lay(n >= 30 && n < 34);
        return one;
    }
};

TEST_F(SharedKit, TheRoadHasNoStepAndEverySeedItsOwnHills) {
    auto &one = road(99'999'999'999), &same_seed = road(99'999'999'999), &other = road(7);
    EXPECT_NEAR(one.height(0), 441.58, 0.01); // every race begins here
    double most = 0, differs = 0;
    for (double x = 0; x < 50 * 192; ++x) {
        EXPECT_LT(std::abs(one.height(x + 1) - one.height(x)), 2.6) << "at " << x;
        EXPECT_EQ(one.height(x), same_seed.height(x));
        differs = std::max(differs, std::abs(one.height(x) - other.height(x)));
        most = std::max(most, std::abs(one.height(x) - one.height(10 * 192)));
    }
    EXPECT_GT(differs, 50);
    EXPECT_GT(most, 50) << "no hills";
    EXPECT_EQ(one.height(41 * 192), one.height(43 * 192 + 100)) << "flat parts are flat";
}

TEST_F(SharedKit, ARewoundRoadGoesOnAsItWouldHave) {
    auto &one = road(5), &untouched = road(5);
    auto &near = create<Instance>(0, 0), &far = create<Instance>(0, 0);
    const Ref<Instance> stays = near, goes = far;
    one.carry(far);
    one.take_up_behind(5 * 192);
    EXPECT_EQ(one.first_part(), 5);
    one.rewind(20);
    EXPECT_FALSE(goes);
    one.carry(near);
    for (int n = 0; n < 15; ++n) one.lay();
    EXPECT_TRUE(stays);
    for (double x = 5 * 192; x < 35 * 192; x += 16)
        EXPECT_NEAR(one.height(x), untouched.height(x), tolerance) << "at " << x;
}

TEST_F(SharedKit, SceneryComesAgainOutOfSight) {
    auto& hill = create<obj_layer>(300, 300);
    hill.hit_box = Box{-200, -100, 200, 100};
    hill.round = 700;
    ChaseCamera chase({0, 0});
    int rounds = 0;
    for (double x = 512; x < 60'000; x += 40) {
        const Box before = hill.bounds();
        chase.jump_to({x, 287});
        game.steps();
        if (hill.x < before.left + 400 || hill.x - before.middle().x < 100) continue;
        ++rounds;
        EXPECT_LT(before.right, camera().left);
        EXPECT_GT(hill.bounds().left, camera().right);
    }
    EXPECT_GT(rounds, 5);
}

TEST_F(SharedKit, TheBarAddsWhatFliesInAndLocksWhenFull) {
    struct Bar : Object<Bar, obj_level_bar> {
        void full() override { lock = true; }
    };
    auto& bar = create<Bar>(200, 100);
    for (int n = 0; n < 7; ++n) {
        bar.fly(pixel_picture(), {500, 300}, 1.0 / 7);
        game.steps(n % 2 ? 50 : 5); // some arrive while it is still moving
    }
    game.steps(60);
    EXPECT_TRUE(bar.lock) << "seven sevenths fill it";
    bar.progressAdd = -0.5;
    game.steps(30);
    EXPECT_TRUE(same(bar.progress, 1)) << "locked, it loses nothing";
    bar.next_level();
    game.steps(30);
    EXPECT_TRUE(same(bar.progress, 0));
    EXPECT_EQ(bar.level, 2);
    EXPECT_EQ(game.faults(), 0);
}
}
