// The web, the larvae, and the way down between the branches.
#include "minigames/location4/spider/descent.h"
#include "minigames/try_out.h"

#include "core/view.h"
#include "ear.h"
#include "framework/help_hand.h"
#include "framework/win_show/win_show.h"

namespace {
struct SpiderTest : AnimalTest {
    void wait(int steps) { game.steps(steps); }
};

TEST_F(SpiderTest, SpinsOneHoleAfterTheOtherAndNoneTwice) {
    game.go_to("rm_spider_game1");
    constexpr Point first_hole{175, 292}, other_hole{747, 361};
    game.tap(first_hole);
    wait(10);
    game.tap(other_hole); // the spider is busy
    wait(180);
    EXPECT_EQ(global::progress, 1);
    game.tap(first_hole);
    wait(180);
    EXPECT_EQ(global::progress, 1);
    game.tap(other_hole);
    wait(180);
    EXPECT_EQ(global::progress, 2);
}

TEST_F(SpiderTest, SpinsAHoleWhereverInItsRingItIsTapped) {
    game.go_to("rm_spider_game1");
    int spun = 0;
    for (const Point ring : {Point{175, 292}, {290, 126}, {466, 130}, {705, 166}, {747, 361}}) {
        game.tap(ring + Point{spun % 2 ? 72.0 : -72.0, 0});
        wait(180);
        EXPECT_EQ(global::progress, ++spun);
    }
}

TEST_F(SpiderTest, IsNotDraggedToAHole) {
    game.go_to("rm_spider_game1");
    game.press({512, 300});
    wait(2);
    game.drag({747, 361});
    game.release();
    wait(180);
    EXPECT_EQ(global::progress, 0);
}

TEST_F(SpiderTest, FetchesTheLarvaThatIsTouched) {
    game.go_to("rm_spider_game2");
    auto& spider = named("obj_spider_2");
    auto& larva = named("obj_spider_2_larva");
    const double aside = spider.x < 512 ? 200 : -200;
    larva.move_to({spider.x + aside, 460});
    game.tap(larva.place());
    wait(150);
    EXPECT_EQ(global::progress, 1);
}

TEST_F(SpiderTest, CatchesOnlyWhatIsBelowIt) {
    game.go_to("rm_spider_game2");
    auto& spider = named("obj_spider_2");
    const auto drop_with_larva_at = [&](double aside) {
        game.until([&] { return spider.skeleton().animation() == "idle"; });
        for (auto& one : all<Instance>())
            if (one.name() == "obj_spider_2_larva") one.move_to({spider.x + aside, 460});
        game.tap({512, 300});
        wait(150);
    };
    drop_with_larva_at(300);
    EXPECT_EQ(global::progress, 0);
    drop_with_larva_at(0);
    EXPECT_EQ(global::progress, 1);
}

/// The hint that the hand is showing, or null.
const Hint* shown() { return first<obj_all_help>()->hint(); }

TEST_F(SpiderTest, WhoTapsAWhileAfterTheHandCatchesALarvaEachTime) {
    game.go_to("rm_spider_game2");
    for (int caught = 1; caught <= 5; ++caught) {
        ASSERT_TRUE(game.until([] { return shown(); }, 30 * 60));
        wait(150);
        game.tap({512, 287});
        wait(180);
        EXPECT_EQ(global::progress, caught);
    }
}

TEST_F(SpiderTest, OnlyASpiderThatIsOutCountsButEachAnswers) {
    game.go_to("rm_spider_game3");
    for (const std::string_view move : {"move_up", "move_down", "idle_spider"}) {
        const Instance* hole = nullptr;
        ASSERT_TRUE(game.until([&] {
            for (auto* one : all_named("obj_spider_hole"))
                if (one->skeleton().animation() == move && int(one->skeleton().frame()) == 8) hole = one;
            return hole;
        }));
        const Ear ear;
        game.tap(hole->place());
        wait(2);
        EXPECT_FALSE(ear.sounds.empty()) << move;
        wait(90);
        EXPECT_EQ(global::progress, move == "idle_spider" ? 1 : 0) << move;
    }
}

struct DescentTest : SpiderTest {
    obj_controller_spider_game4& way = (game.go_to("rm_spider_game4"), *first<obj_controller_spider_game4>());
    obj_spider_4& spider = *way.spider;
};

TEST_F(DescentTest, TheSpiderGoesWhereAFingerIsHeldAndStopsWithIt) {
    destroy_all<obj_spider_4_enemy_controller>(); // so that nothing is in its way
    clear_branches();
    game.press({900, 300});
    wait(90);
    EXPECT_EQ(spider.x, 874);
    game.drag({100, 300}, 1);
    wait(20);
    EXPECT_LT(spider.x, 874);
    game.release();
    wait(5);
    const double rests = spider.x;
    wait(20);
    EXPECT_EQ(spider.x, rests);
}

TEST_F(DescentTest, AShortTapSteersToo) {
    game.tap({240, 430});
    wait(20);
    EXPECT_LT(spider.x, 460);
}

TEST_F(DescentTest, ABlowHoldsTheClockUntilTheSpiderHasRecovered) {
    game.press({900, 300});
    wait(10);
    const double before = spider.x;
    spider.be_struck(1, 60);
    const int left = way.play_time;
    wait(20);
    EXPECT_EQ(spider.x, before - 60) << "the finger was let go of";
    EXPECT_EQ(way.play_time, left);
    wait(60);
    EXPECT_LT(way.play_time, left);
}

TEST_F(SpiderTest, WhoSlowlyCopiesTheHandIsHardlyStruckOnTheWayDown) {
    int shows = 0, blows = 0;
    for (int round = 0; round < 4; ++round) {
        game.go_to("rm_spider_game4");
        auto& way = *first<obj_controller_spider_game4>();
        const auto watch = [&](int steps) {
            for (bool struck = way.waits; steps-- > 0; struck = way.waits) {
                wait(1);
                blows += way.waits && !struck;
            }
        };
        while (way.play_time > 0) {
            watch(1);
            if (!shown()) continue;
            const Point there = shown()->from.now();
            ++shows;
            watch(90);
            game.press(there);
            watch(50);
            game.release();
        }
    }
    EXPECT_GE(shows, 20);
    EXPECT_LE(blows, 4);
}

TEST_F(DescentTest, ItLandsAndWinsWithoutAnyTouch) {
    ASSERT_TRUE(game.until([&] { return spider.has_landed(); }, 90 * 60));
    wait(60);
    EXPECT_TRUE(view_box().has(spider.place() + Point{0, 60})) << "it stands on the lawn, in sight";
    ASSERT_TRUE(game.until([] { return exists<obj_controller_reward_show>(); }, 10 * 60));
    wait(5 * 60);
    EXPECT_TRUE(way.spider->has_landed());
    wait(60);
    EXPECT_FALSE(way.spider->has_landed()) << "the next way down is there when the win show goes";
    EXPECT_GT(way.play_time, 34 * 60);
}
}
