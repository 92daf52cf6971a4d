// The slingshot game: apples go where the dots show, pigs grow when they eat them, and its guests leave all in order.
#include "ear.h"
#include "game_ground.h"
#include "player.h"

#include "core/view.h"
#include "special_games/shooting_pigs/apple_gun.h"
#include "special_games/shooting_pigs/meadow.h"
#include "special_games/shooting_pigs/slingshot.h"
#include "special_games/shooting_pigs/ufo.h"

#include <gtest/gtest.h>

#include <map>
#include <set>

namespace {
using Pig = obj_shooting_pig;

struct Meadow : testing::Test {
    GameGround game{{.glances = true}};
    Meadow() { game.go_to("rm_shooting_pigs1"); }

    static obj_progress_shooting_pigs& bar() { return *first<obj_progress_shooting_pigs>(); }
    Pig& running_pig() {
        Pig* found = nullptr;
        game.until([&] {
            for (auto& pig : all<Pig>())
                if (pig.state == Pig::runs && pig.x > 250 && pig.x < 750) found = &pig;
            return found;
        });
        return *found;
    }
    /// Drops an apple on it.
    void feed(Instance& who) {
        const Throw way{{who.x, who.y - 1}, 0, 0, 0};
        create<obj_vegetable_shooting_pigs>(who.x, who.y - 1).launch(way);
        game.steps(15);
    }
    void shoot(Point finger) {
        game.press({779, 471});
        game.steps(2);
        game.drag(finger, 10);
        game.release();
    }
};

TEST_F(Meadow, AnApplePassesThroughItsDots) {
    for (const Throw way : {Throw{{800, 500}, -17, -43}, Throw{{760, 480}, 9, -40, 2.5, 21}}) {
        const auto& apple = create<obj_vegetable_shooting_pigs>(way.from.x, way.from.y);
        first<obj_vegetable_shooting_pigs>()->launch(way);
        const auto dots = object_trajectory(way, 9); // the first one comes after two full steps
        game.steps(2);
        EXPECT_LT(distance(apple.place(), dots[0]), 0.01);
        game.steps(11);
        EXPECT_LT(distance(apple.place(), dots[10]), 0.01);
        destroy(*first<obj_vegetable_shooting_pigs>());
        game.steps();
    }
}

TEST_F(Meadow, FourApplesMakeAPigRollAwayAndNineOfThemALevel) {
    auto& pig = running_pig();
    const Ref<Pig> eaten_enough = pig;
    for (int n = 0; n < 5; ++n) feed(pig);
    EXPECT_EQ(pig.apples, 4) << "the fifth passes";
    ASSERT_TRUE(game.until([&] { return pig.state == Pig::rolls_off; }, 600));
    ASSERT_TRUE(game.until([&] { return !eaten_enough; }, 600));
    EXPECT_TRUE(same(bar().progress, 0.12));
    for (int n = 1; n < 9; ++n) bar().progressAdd += 0.12, game.steps(30);
    EXPECT_EQ(bar().level, 2);
    game.steps(90);
    EXPECT_TRUE(same(bar().progress, 0));
    EXPECT_EQ(count<obj_shooting_gift>(), 1);
}

TEST_F(Meadow, NeverMoreThanFivePigsAndEachHasItsOwnLoop) {
    for (int n = 0; n < 40; ++n) {
        game.steps(50);
        std::set<const Loop*> taken;
        for (auto& pig : all<Pig>()) EXPECT_TRUE(taken.insert(pig.loop).second);
        EXPECT_LE(count<Pig>(), 5);
        if (n % 8 == 7) destroy(*first<Pig>());
    }
    EXPECT_GE(count<Pig>(), 4);
}

TEST_F(Meadow, NoPigJumpsOrPopsUp) {
    bar().level = 3;
    std::map<std::uint64_t, Point> before;
    for (int n = 0; n < 3 * 60 * 60; ++n) {
        if (n % 50 == 0)
            create<obj_vegetable_shooting_pigs>(780, 490).launch(
                {{780, 490}, random_real(-24, 0), random_real(-48, -40)});
        game.steps();
        std::map<std::uint64_t, Point> now;
        for (auto& pig : all<Pig>()) {
            now[pig.serial()] = pig.place();
            const auto was = before.find(pig.serial());
            if (was != before.end())
                EXPECT_LT(distance(was->second, pig.place()), 16) << "in state " << pig.state;
            else
                EXPECT_TRUE(!view_box().touches(pig.bounds()) || pig.x < 120) << "seen at " << pig.x << ", " << pig.y;
        }
        before = std::move(now);
    }
}

TEST_F(Meadow, ThreeHitsOpenACage) {
    bar().level = 2;
    ASSERT_TRUE(game.until([] { return exists<obj_cage_collision_instance>(); }, 4000));
    Pig* caged = nullptr;
    ASSERT_TRUE(game.until([&] {
        for (auto& pig : all<Pig>())
            if (pig.waits_in_cage()) caged = &pig;
        return caged;
    }));
    bar().level = 1; // no other cage falls
    const Ear ear;
    game.steps(7 * 60);
    EXPECT_GE(std::ranges::count(ear.sounds, "game/shooting_pigs/snd_pig_in_a_cage"), 2) << "it goes on calling";
    for (const auto look : {"whole", "cracked", "splintered"}) {
        game.steps(100);
        EXPECT_EQ(caged->state, Pig::caged);
        EXPECT_EQ(caged->skeleton().attachment("cage_thing"), look);
        EXPECT_TRUE(exists<obj_cage_collision_instance>());
        for (auto& other : all<Pig>())
            if (&other != caged) destroy(other); // or they would eat the apple
        feed(*caged);
    }
    EXPECT_FALSE(exists<obj_cage_collision_instance>());
    ASSERT_TRUE(game.until([&] { return caged->state == Pig::runs; }, 300));
    EXPECT_EQ(caged->apples, 0);
}

TEST_F(Meadow, APigLeavesTheGroundOnWhichACageFell) {
    auto& pig = running_pig();
    const auto& cage = create<obj_cage_collision_instance>(pig.x + 20, pig.y);
    pig.cage_fell(cage);
    EXPECT_EQ(pig.state, Pig::makes_way);
    ASSERT_TRUE(game.until([&] { return pig.state == Pig::runs; }, 200));
    EXPECT_FALSE(pig.bounds().grown(-13).touches(cage.bounds()));
}

TEST_F(Meadow, ASaucerTakesAPigUnlessAnAppleHitsIt) {
    auto& pig = running_pig();
    const Ref<Pig> carried = pig;
    const auto send = [&]() -> obj_shooting_ufo& {
        auto& ufo = create<obj_shooting_ufo>(300, global::view_height + 300, -5000);
        ufo.choose(pig);
        EXPECT_FALSE(pig.is_free());
        EXPECT_TRUE(game.until([&] { return pig.state == Pig::rises; }, 3000));
        return ufo;
    };
    const Ref<obj_shooting_ufo> hit = send();
    game.steps(20);
    feed(*hit);
    EXPECT_EQ(pig.state, Pig::falls);
    EXPECT_TRUE(same(pig.move_speed, 0.9));
    ASSERT_TRUE(game.until([&] { return !hit; }, 600));
    ASSERT_TRUE(game.until([&] { return pig.state == Pig::runs; }, 600));
    EXPECT_TRUE(pig.is_free());
    send();
    EXPECT_TRUE(game.until([&] { return !carried; }, 2000));
}

TEST_F(Meadow, AHandThatRestsOnTheScreenDoesNotDisturbThePull) {
    game.press({100, 500}, 1);
    game.steps();
    game.press({779, 471});
    game.steps(2);
    game.drag({840, 510});
    for (int n = 0; n < 3; ++n) game.tap({300, 480}, 2), game.steps();
    game.release(1);
    game.steps(20);
    EXPECT_FALSE(exists<obj_vegetable_shooting_pigs>()) << "it is still pulled";
    game.release();
    game.steps(6);
    ASSERT_TRUE(exists<obj_vegetable_shooting_pigs>());
    EXPECT_LT(first<obj_vegetable_shooting_pigs>()->x, 779) << "away from the pull";
}

TEST_F(Meadow, ThePrizeBringsTheAppleGunIntoTheHandThatPulls) {
    meadow().drop_gift();
    game.press({779, 471});
    game.steps(2);
    game.drag({840, 510});
    feed(*first<obj_shooting_gift>());
    const auto& gun = *first<obj_shooting_pig_gun>();
    ASSERT_TRUE(game.until([&] { return gun.visible; }, 60));
    EXPECT_FALSE(first<obj_rubber_shooting_pigs>()->visible);
    game.steps(60);
    EXPECT_GT(count<obj_vegetable_shooting_pigs>(), 5);
    game.release();
    game.steps(150);
    EXPECT_FALSE(exists<obj_vegetable_shooting_pigs>()) << "nobody holds it";
    ASSERT_TRUE(game.until([&] { return !gun.visible; }, 200));
    game.steps(20);
    EXPECT_FALSE(exists<obj_vegetable_shooting_pigs>());
    shoot({840, 510});
    game.steps(3);
    EXPECT_EQ(count<obj_vegetable_shooting_pigs>(), 1);
}
}
