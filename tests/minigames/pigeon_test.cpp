// Hungry pigeons, the pigeon post, and pigeons let out by a cat.
#include "minigames/try_out.h"

#include "framework/drag.h"

namespace {
struct Pigeons : testing::Test {
    GameGround game;

    void wait(int seconds) { game.steps(seconds * second); }
    /// Returns the thing that was carried.
    obj_dragable* carry(Point from, Point to) {
        game.press(from);
        game.steps();
        game.drag(to);
        obj_dragable* held = nullptr; // only now: out of an insistent hand it comes when the finger leads it
        for (auto& one : all<obj_dragable>())
            if (one.mouse_down) held = &one;
        game.release();
        game.steps();
        return held;
    }
};

TEST_F(Pigeons, EatFirstAndDrinkLaterTwoAtATime) {
    game.go_to("rm_pigeon_game1");
    const auto bring_water = [&] { carry({802, 497}, {660, 480}), wait(3); };
    const auto bring_grain = [&] { carry({175, 500}, {369, 480}), wait(1); };
    for (int n = 0; n < 9; ++n) EXPECT_LT(minigame()->idle_hint().from.now().x, 300) << "water brings nobody yet";
    bring_water();
    wait(40);
    EXPECT_EQ(global::progress, 0) << "the hungry do not drink";
    bring_grain();
    wait(40);
    EXPECT_EQ(global::progress, 4) << "a handful is for two, and so is a bucket";
    for (int n = 0; n < 4; ++n) bring_grain(); // the trough holds three
    wait(60);
    EXPECT_EQ(global::progress, 8);
    bring_water();
    wait(40);
    EXPECT_EQ(global::progress, 10);
    bring_water();
    EXPECT_TRUE(game.until([] { return minigame()->level_done(); }, 40 * 60));
}

TEST_F(Pigeons, TheBucketFillsTheDrinkerFromItsLeftEndButNotFromTheFeeder) {
    for (const auto& [x, fills] : {std::pair{535.0, true}, {500.0, true}, {400.0, false}}) {
        game.go_to("rm_pigeon_game1");
        carry({802, 497}, {x, 490});
        wait(3);
        EXPECT_EQ(named("obj_pigeon_drinker").skeleton().animation() == "idle_1", fills) << x;
    }
}

TEST_F(Pigeons, OnlyTheOneWithTheTubeStaysOnThePole) {
    game.go_to("rm_pigeon_game2");
    game.steps(5);
    const Point body{0, -40}, pole{553, 243};
    EXPECT_FALSE(carry(first<obj_dragable>()->place() + body, pole)) << "its cage is shut";
    for (const double cage : {120, 750}) game.tap({cage, 220});
    game.steps(5);
    int came_back = 0, n = 0;
    for (; n < 6 && global::progress == 0; ++n) {
        const auto* pigeon = carry(nth<obj_dragable>(n)->place() + body, pole);
        ASSERT_TRUE(pigeon) << n;
        wait(2);
        if (global::progress == 0 && std::abs(pigeon->x - pole.x) > 200) ++came_back;
    }
    EXPECT_EQ(global::progress, 1);
    EXPECT_EQ(came_back, n - 1);
    EXPECT_GT(n, 1) << "choose another seed";
}

TEST_F(Pigeons, AFingerBesideAPigeonTakesIt) {
    game.go_to("rm_pigeon_game2");
    game.steps(5);
    game.tap({120, 220}); // opens the cage
    game.steps(5);
    const auto* on_perch = nth<obj_dragable>(2);
    EXPECT_EQ(carry(on_perch->place() + Point{60, -80}, {553, 243}), on_perch);
}

TEST_F(Pigeons, AFingerThatOpensTheCageTakesThePigeonAlong) {
    game.go_to("rm_pigeon_game2");
    game.steps(5);
    const auto* on_perch = nth<obj_dragable>(2);
    game.press(on_perch->place() + Point{60, -80});
    game.steps(5);
    game.drag({553, 243});
    EXPECT_TRUE(on_perch->mouse_down);
}

TEST_F(Pigeons, ABusyLetterTakesNothing) {
    game.go_to("rm_pigeon_game2");
    Player player(game);
    for (const int n : {1, 2, 3}) ASSERT_TRUE(player.follow()) << n; // the door, the pole, the paper
    game.steps(8);
    const Point strip{60, 420}, letter{470, 287};
    ASSERT_TRUE(carry(strip, letter)) << "the pencil cannot be taken yet";
    EXPECT_TRUE(player.win()) << "the pencil is used up";
}

TEST_F(Pigeons, DroppedOnTheWayItFliesBackToItsPerch) {
    game.go_to("rm_pigeon_game4");
    ASSERT_TRUE(game.until([] { return bool(minigame()->idle_hint()); }, 20 * 60));
    const Point perch = minigame()->idle_hint().from.now();
    auto* pigeon = carry(perch, {420, 480});
    ASSERT_TRUE(pigeon);
    wait(2);
    EXPECT_LT(distance(pigeon->place(), perch), 40);
    EXPECT_TRUE(Player(game).win());
}

TEST_F(Pigeons, ATouchedOneFliesARoundAndCanStillBeBroughtHome) {
    game.go_to("rm_pigeon_game4");
    ASSERT_TRUE(game.until([] { return bool(minigame()->idle_hint()); }, 20 * 60));
    const Hint shown = minigame()->idle_hint();
    const Point perch = shown.from.now();
    game.tap(perch);
    game.steps(30);
    EXPECT_GT(distance(shown.from.now(), perch), 50);
    wait(8);
    carry(perch, {780, 280});
    wait(2);
    EXPECT_EQ(global::progress, 1);
}
}
