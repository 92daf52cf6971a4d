// Feeding the pigs, covering their mud, bathing them.
#include "minigames/try_out.h"

#include "core/remote.h"
#include "framework/help_hand.h"
#include "minigames/location1/pig/pig.h"

namespace {
struct PigTest : testing::Test {
    GameGround game;
    void TearDown() override { global::auto_next = 1; }
    void carry(Point from, Point to) {
        game.press(from);
        game.steps();
        game.drag({from.x, 560}); // clear of the troughs, which grab anything that comes near
        game.drag({to.x, 560});
        game.drag(to, 30);
        game.release();
        game.steps(60);
    }
    template <class Test> int pigs_that(Test test) {
        int n = 0;
        for (auto& pig : all<obj_pig>()) n += test(pig);
        return n;
    }
};

TEST_F(PigTest, TheSecondMealIsThreeTroughsThatComeBackFull) {
    global::auto_next = 0;
    game.go_to("rm_pig_game1");
    ASSERT_TRUE(Player(game).win());
    ASSERT_TRUE(game.until([] { return !exists<obj_controller_reward_show>(); }));
    EXPECT_EQ(minigame()->max_progress, 3);
    EXPECT_TRUE(Player(game).win());
}

TEST_F(PigTest, AFoodGoesOnlyWhereItIsWanted) {
    game.go_to("rm_pig_game1");
    game.steps(60);
    const Hint hint = minigame()->idle_hint();
    auto& food = *static_cast<obj_dragable*>(hint.from.object());
    const Point wrong = hint.to.now().x > 400 ? Point{250, 320} : Point{774, 320};
    carry(food.place(), wrong);
    EXPECT_EQ(global::progress, 0);
    EXPECT_EQ(food.place(), food.home());
    carry(food.place(), hint.to.now());
    EXPECT_EQ(global::progress, 1);

    const Hint next = minigame()->idle_hint();
    game.press(next.from.now());
    game.steps(2);
    game.drag(next.to.now() - Point{0, 230}); // into the pig's thought, not past its trough
    game.release();
    game.steps(60);
    EXPECT_EQ(global::progress, 2);
}

TEST_F(PigTest, TheSandMayBeTakenWhileTheShovelIsOnItsWayBack) {
    for (const int waits : {2, 120}) { // a quick finger, and one that stays until the shovel is there
        game.go_to("rm_pig_game2");
        ASSERT_TRUE(game.until([] { return all_named("obj_mud").size() == 2; }, 900));
        const Point heap = named("obj_heap_sand").place() + Point{-20, 30};
        const auto lead_to = [&](Point mud, int steps) {
            game.press(heap);
            game.steps(steps);
            game.drag(mud, 10);
            game.steps(waits);
            game.release();
        };
        const Point first = named("obj_mud", 0).place(), second = named("obj_mud", 1).place();
        lead_to(first, 60);
        ASSERT_TRUE(game.until([] { return global::progress == 1; }, 200));
        lead_to(second, waits);
        EXPECT_TRUE(game.until([] { return global::progress == 2; }, 300)) << waits;
    }
}

TEST_F(PigTest, AShovelThatIsSentOffIsSeenThoughTheHandHadIt) {
    for (const bool insists : {false, true})
        for (const int shown_for : {5, 70}) { // the hand is about to take it, or carries it
            game.go_to("rm_pig_game2");
            auto& hand = *first<obj_all_help>();
            const auto& shovel = *first<obj_dragable>();
            ASSERT_TRUE(game.until([] { return bool(minigame()->idle_hint()); }));
            if (insists) hand.show_task_soon();
            ASSERT_TRUE(game.until([&] { return hand.hint(); }));
            game.steps(shown_for);
            ASSERT_EQ(shovel.visible, shown_for == 5);
            game.tap(named("obj_mud").place());
            game.until([&] { return !shovel.visible || global::progress == 1; }, 300);
            EXPECT_EQ(global::progress, 1) << insists << " " << shown_for;
        }
}

TEST(PigMud, AThirdPuddleComesSoon) {
    const auto puddles = [] {
        int n = 0;
        for (auto& one : all<mtObj>()) n += one.name() == "obj_mud";
        return n;
    };
    for (std::uint64_t seed = 1; seed <= 20; ++seed) {
        GameGround game({.seed = seed});
        game.go_to("rm_pig_game2");
        EXPECT_TRUE(game.until([&] { return puddles() == 3; }, 20 * 60)) << seed;
    }
}

TEST_F(PigTest, AllPigsGetTheirMudAndComeOutOfIt) {
    game.go_to("rm_pig_game2");
    ASSERT_TRUE(
        game.until([&] { return pigs_that([](auto& pig) { return pig.state == obj_pig::State::wallowing; }); }));
    ASSERT_TRUE(game.until([&] { return pigs_that([](auto& pig) { return pig.in_mud; }) == 5; }));
    ASSERT_TRUE(Player(game).win());
    EXPECT_TRUE(
        game.until([&] { return !pigs_that([](auto& pig) { return pig.state == obj_pig::State::wallowing; }); }));
}

TEST_F(PigTest, TheShovelIsDraggedOrHandedOutOfTheHeap) {
    game.go_to("rm_pig_game2");
    auto& shovel = *first<obj_dragable>();
    const Point handle = shovel.home() + Point{40, -40}, heap = shovel.home() + Point{-60, 75};
    int filled = 0;
    for (const Point from : {handle, heap}) {
        ASSERT_TRUE(game.until([] { return bool(minigame()->idle_hint()); }));
        game.press(from);
        game.steps(60);
        EXPECT_EQ(global::progress, filled) << "it needs a puddle";
        game.release();
        game.steps(30);
        EXPECT_EQ(shovel.place(), shovel.home());
        carry(from, minigame()->idle_hint().to.now());
        EXPECT_TRUE(game.until([&] { return shovel.can_drag; }));
        EXPECT_EQ(global::progress, ++filled);
    }
}

TEST_F(PigTest, OnlyAMuddyPigIsWashed) {
    game.go_to("rm_pig_game3");
    while (count<obj_pig>() > 1) destroy(*last<obj_pig>());
    auto& pig = *first<obj_pig>();
    pig.in_mud = false;
    for (const int washed : {0, 1}) {
        pig.rest(600);
        carry(pig.place() - Point{0, 40}, {800, 400});
        ASSERT_EQ(pig.state, obj_pig::State::bathing);
        ASSERT_TRUE(game.until([&] { return pig.state == obj_pig::State::wandering; }));
        EXPECT_FALSE(pig.in_mud);
        EXPECT_EQ(global::progress, washed);
        pig.in_mud = true;
    }
}

TEST_F(PigTest, OnlyWhoIsLedIntoTheBathBathes) {
    game.go_to("rm_pig_game3");
    while (count<obj_pig>() > 1) destroy(*last<obj_pig>());
    auto& pig = *first<obj_pig>();
    const Box bath = named("obj_bath").bounds();
    pig.move_to({bath.left - 20, bath.middle().y});
    pig.rest(600);
    game.press(pig.place() - Point{0, 40}), game.steps(6);
    EXPECT_NE(pig.state, obj_pig::State::bathing) << "it stands right beside";
    game.drag(bath.middle());
    EXPECT_EQ(pig.state, obj_pig::State::bathing);
}
}
