// What every minigame must stand: children who only follow the hand, and wild ones.
#pragma once

#include "game_ground.h"
#include "player.h"

#include <gtest/gtest.h>

#include <cstdlib>

/// Wins it five times by following the hand, with a finger of this manner.
inline void expect_won_by_hand(std::string_view room, const Player::Manner& manner = {}) {
    for (int seed = 1; seed <= 5; ++seed) {
        GameGround game({.seed = std::uint64_t(seed)});
        game.go_to(room);
        EXPECT_TRUE(Player(game, manner).win()) << room << ", seed " << seed;
        EXPECT_EQ(game.faults(), 0) << room << ", seed " << seed;
    }
}
/// Waits for the hand in its own time, moves slowly and misses the mark.
inline const Player::Manner clumsy{.waits = true, .slowness = 4, .slips = 12};

/// Random fingers for a minute; for ten in a long check.
inline void expect_no_harm_from_a_monkey(std::string_view room) {
    GameGround game;
    game.go_to(room);
    play_like_a_monkey(game, room, (std::getenv("LONG_CHECK") ? 10 : 1) * 60 * 60);
    EXPECT_EQ(game.faults(), 0) << room;
}
