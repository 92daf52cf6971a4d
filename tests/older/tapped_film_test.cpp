// The film that waits for the child goes on after a tap, and not before.
#include "framework/movie/film.h"
#include "game_ground.h"

#include <gtest/gtest.h>

TEST(TappedFilm, WaitsInItsMiddle) {
    GameGround game;
    game.begin();
    game.go_to("rm_older_action");
    const auto part = [] { return first<obj_action_scene>()->skeleton().animation(); };
    game.tap({500, 300}); // too early
    game.until([&] { return part() == "idle"; });
    game.steps(20 * second);
    ASSERT_EQ(part(), "idle");
    game.tap({500, 300});
    EXPECT_TRUE(game.until([&] { return part() == "action_1"; }));
    EXPECT_TRUE(game.until([] { return current_room()->name != "rm_older_action"; }));
    EXPECT_EQ(game.faults(), 0);
}
