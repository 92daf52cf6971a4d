// The chameleon's tongue, its hiding places and its old skin.
#include "minigames/try_out.h"

#include "ear.h"
#include "framework/help_hand.h"
#include "framework/looks.h"

#include <set>

namespace {
struct ChameleonTest : AnimalTest {};

TEST_F(ChameleonTest, TheTongueGetsTheFlyThatWasTappedFirst) {
    game.go_to("rm_chameleon_game1");
    game.steps(200);
    const auto& flies = named("obj_chameleon_mini1_fly");
    game.tap({390, 140});
    game.tap({280, 350});
    EXPECT_TRUE(game.until([] { return global::progress == 1; }, 60));
    EXPECT_EQ(flies.skeleton().animation(2), "muha2_empty");
    EXPECT_EQ(flies.skeleton().animation(4), "muha4_idle");
    EXPECT_TRUE(game.until([&] { return flies.skeleton().animation(2) == "muha2_idle"; }, 3 * 60)) << "it comes back";
    EXPECT_EQ(global::progress, 1);
}

TEST_F(ChameleonTest, HidesAnewAndIsFoundOnlyWhereItIs) {
    game.go_to("rm_chameleon_game2");
    const auto& room = named("obj_chameleon_mini2_room");
    std::vector<std::string> places;
    for (int found = 0; found < 8; ++found) {
        game.steps(130);
        places.emplace_back(room.skeleton().animation(1));
        const std::set<std::string> recent(places.end() - std::min<int>(4, int(places.size())), places.end());
        EXPECT_EQ(recent.size(), std::min<std::size_t>(4, places.size())) << "a place came up again too soon";

        game.tap({216, 515}); // the teddy bear, which is no hiding place
        EXPECT_EQ(global::progress, found);
        EXPECT_EQ(room.skeleton().animation(7), "empty_5");
        game.steps(60);
        EXPECT_EQ(room.skeleton().animation(7), "");

        const Box seen = room.skeleton().bounds(room.placement());
        EXPECT_LT(seen.width(), 100) << "only the chameleon counts";
        game.tap(seen.middle());
        EXPECT_EQ(global::progress, found + 1);
        game.tap(seen.middle());
        EXPECT_EQ(global::progress, found + 1) << "it is coming out already";
        game.steps(20);
        EXPECT_GE(room.skeleton().bounds(room.placement()).top, 0) << "its head is in the picture";
    }
}

TEST_F(ChameleonTest, ItAndItsThingsAnswerWhileItDances) {
    game.go_to("rm_chameleon_game2");
    play_to(9, 130);
    const auto& room = named("obj_chameleon_mini2_room");
    ASSERT_TRUE(room.skeleton().animation(1).starts_with("joy_"));
    game.tap({216, 515}); // the teddy bear
    EXPECT_EQ(room.skeleton().animation(7), "empty_5");
    const Ear ear;
    game.tap(bone_place(room, "hider") - Point{0, 60});
    EXPECT_EQ(ear.sounds.size(), 1);
    EXPECT_TRUE(room.skeleton().animation(1).starts_with("joy_")) << "it dances on";
}

TEST_F(ChameleonTest, OnlyLooseSkinComesOffAndEachPieceOnce) {
    game.go_to("rm_chameleon_game4");
    game.steps(30);
    const auto& chameleon = named("obj_chameleon_mini_4");
    const auto piece = [&](int n) { return bone_place(chameleon, "bone_koga_0" + std::to_string(n)); };
    game.tap(piece(1));
    EXPECT_EQ(global::progress, 0);
    play_to(1, 60);
    game.steps(60);
    ASSERT_EQ(minigame()->max_progress, 11);
    for (int n = 1; n <= 10; ++n) {
        for (int taps = 0; taps < 2; ++taps) game.tap(piece(n)), game.steps(10);
        EXPECT_EQ(chameleon.skeleton().slot_alpha("t_koga" + std::to_string(n)), 0) << n;
        EXPECT_EQ(global::progress, 1 + n) << "only what lies under the finger";
    }
}
}
