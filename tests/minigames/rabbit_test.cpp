// Hide and seek with the rabbits.
#include "minigames/try_out.h"

#include "framework/walkers.h"

namespace {
struct HideAndSeek : testing::Test {
    GameGround game;
    void SetUp() override { game.go_to("rm_rabbit_game3"); }

    /// Where the rabbit is, once the baskets have swapped places.
    Point hideout() {
        EXPECT_TRUE(game.until([] { return bool(minigame()->idle_hint()); }, 20 * 60));
        return minigame()->idle_hint().from.now();
    }
    std::vector<Point> empty_ones() {
        const Point full = hideout();
        std::vector<Point> others;
        for (const double x : {360, 560, 760})
            if (std::abs(x - full.x) > 50) others.push_back({x, full.y});
        return others;
    }
};

TEST_F(HideAndSeek, OneMissIsForgiven) {
    game.tap(empty_ones().front());
    game.steps(10);
    game.tap(hideout());
    EXPECT_EQ(global::progress, 1);
    EXPECT_TRUE(game.until([] { return global::progress == 2; }, 20 * 60)) << "it never came home";
}

TEST_F(HideAndSeek, AfterTwoTheRabbitSlipsAwayAndAnotherComes) {
    const Ref<Instance> rabbit = first<obj_default_walking_animal>();
    for (const Point empty : empty_ones()) game.tap(empty), game.steps(10);
    EXPECT_FALSE(rabbit);
    game.tap(hideout());
    EXPECT_EQ(global::progress, 1) << "the chances are new with each rabbit";
}
}
