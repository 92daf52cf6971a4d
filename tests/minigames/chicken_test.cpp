// Hens: grain, eggs, the pen.
#include "core/view.h"
#include "minigames/location1/chicken/tumbling.h"
#include "minigames/try_out.h"

#include <algorithm>
#include <list>

namespace {
using Where = TumblingEgg::Where;

/// Eggs and a basket without the game around them.
struct Tumbling {
    static constexpr Box room{0, 0, 1024, 568};
    Point basket{512, 549};
    std::list<TumblingEgg> eggs;

    TumblingEgg& drop(double x) {
        eggs.push_back({.at = {x, 350}});
        return eggs.back();
    }
    void step(double way = 0) {
        const Point before = basket;
        basket.x += way;
        std::vector<TumblingEgg*> all;
        for (auto& egg : eggs) all.push_back(&egg);
        tumble(all, before, basket, room);
        for (const auto& egg : eggs) ASSERT_TRUE(room.has(egg.at)) << egg.at.x << ' ' << egg.at.y;
    }
    void rest(int steps = 200) {
        while (steps--) step();
    }
    void fill(int eggs) {
        for (int n = 0; n < eggs; ++n) drop(basket.x + 20 * (n % 5 - 2)), rest(100);
    }
    int inside() const { return int(std::ranges::count(eggs, Where::inside, &TumblingEgg::where)); }
};

TEST(TumblingEggs, NoneStaysOnTheRim) {
    for (const int before : {0, 6})
        for (double x = 360; x < 670; x += 4) {
            Tumbling game;
            game.fill(before);
            const auto& egg = game.drop(x);
            game.rest(240);
            EXPECT_NE(egg.where, Where::above) << x;
            EXPECT_EQ(game.inside(), before + (egg.where == Where::inside)) << x;
            for (const auto& one : game.eggs)
                EXPECT_TRUE(one.where != Where::inside || distance({}, one.speed) < 0.1) << x;
        }
}

TEST(TumblingEggs, LieSafelyUntilTheBasketIsFullAndShaken) {
    Tumbling game;
    game.fill(3);
    for (int n = 0; n < 600; ++n) game.step(n / 20 % 2 ? 13 : -13);
    EXPECT_EQ(game.inside(), 3);
    game.fill(3);
    for (int n = 0; n < 30; ++n) game.step(13);
    EXPECT_EQ(game.inside(), 6) << "once across the room";
    for (int n = 0; n < 1200; ++n) game.step(n / 20 % 2 ? 13 : -13);
    EXPECT_LT(game.inside(), 6);
    EXPECT_GE(game.inside(), 3);
}

struct HensTest : AnimalTest {};

TEST_F(HensTest, HensInTheYardAreFedAndNotCarried) {
    game.go_to("rm_chicken_game1");
    game.steps(200);
    for (auto* hen : all_named("obj_miniChicken")) {
        const Point before = hen->place();
        game.tap(before - Point{0, 40});
        EXPECT_LT(distance(hen->place(), before), 20);
    }
    game.steps(120);
    for (auto* hen : all_named("obj_miniChicken")) EXPECT_GT(hen->y, 190) << "it flew away";
}

TEST_F(HensTest, AnEggThatIsShakenOutAndBreaksMustBeCaughtAgain) {
    game.go_to("rm_chicken_game2");
    const auto& basket = named("obj_basket");
    game.press(basket.place());
    game.steps(2);
    game.drag({788, basket.y}, 40);
    ASSERT_TRUE(game.until([] { return global::progress == 5; }, 5 * 60 * 60));
    minigame()->alarm[0] = -1; // no more eggs for now
    for (int n = 0; n < 300 && global::progress == 5; ++n) game.drag({n % 2 ? 300.0 : 788.0, basket.y}, 30);
    EXPECT_EQ(global::progress, 4);
    minigame()->alarm[0] = 1;
    game.drag({788, basket.y}, 40);
    EXPECT_TRUE(game.until([] { return exists<obj_controller_reward_show>(); }, 5 * 60 * 60));
    game.steps(150);
    EXPECT_TRUE(all_named("obj_egg").empty()) << "the basket took them along";
    EXPECT_EQ(basket.y, basket.ystart);
}

TEST_F(HensTest, AMissedEggBreaksInFullSight) {
    const auto lies_there = [] { return !all_named("obj_egg_anim").empty(); };
    for (const auto& [width, height] : {std::pair{1024, 768}, {1280, 720}, {1680, 720}}) {
        game.resize(width, height);
        game.go_to("rm_chicken_game2");
        ASSERT_TRUE(game.until([&] { return !lies_there(); }, 60 * 20)) << "the example of one";
        ASSERT_TRUE(game.until(lies_there, 60 * 20));
        game.steps(20);
        EXPECT_LE(named("obj_egg_anim").bounds().bottom, view_box().bottom) << width;
    }
}

TEST_F(HensTest, AQuickSwipeTakesTheBasketAllTheWay) {
    game.go_to("rm_chicken_game2");
    const auto& basket = named("obj_basket");
    bring(basket.place(), {788, basket.y}, 60);
    EXPECT_EQ(basket.x, 788);
}

TEST_F(HensTest, AHenLeavesThePenOnceAndThenStays) {
    game.go_to("rm_chicken_game3");
    auto& hen = named("obj_chiken_game3");
    const auto carry = [&] {
        for (auto* other : all_named("obj_chiken_game3"))
            if (other != &hen) other->move_to({200, 500}); // no other hen may stand in front of it
        game.press(hen.place() - Point{0, 40});
        game.steps(2);
        game.drag({950, 300}, 30);
        game.release();
    };
    carry();
    ASSERT_TRUE(game.until([] { return global::progress == 1; }, 100));
    EXPECT_TRUE(game.until([] { return global::progress == 0; }, 12 * 60 + 5));
    game.steps(60);
    EXPECT_LT(hen.x, 799);
    carry();
    ASSERT_TRUE(game.until([] { return global::progress == 1; }, 100));
    game.steps(20 * 60);
    EXPECT_EQ(global::progress, 1);
}
}
