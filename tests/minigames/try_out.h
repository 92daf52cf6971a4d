// What every minigame must stand: children who only follow the hand, and wild ones.
#pragma once

#include "core/animals.h"
#include "core/records.h"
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

/// One game after the other, the film, and the question how it was.
inline void expect_road_through_all_games(Animal& animal) {
    GameGround game;
    global::animal_rating.data = {};
    game.go_to(minigame_room(animal.name, 1)->name);
    const auto reaches = [&](const Room* room) {
        return room && game.until([&] { return current_room() == room; }, 2 * 60 * 60);
    };
    for (int n = 2; n <= animal.all_game + 1; ++n) {
        ASSERT_TRUE(Player(game).win()) << "game " << n - 1;
        ASSERT_TRUE(reaches(n > animal.all_game ? find_room("rm_action") : minigame_room(animal.name, n)));
        game.until([] { return !first<obj_screan_switcher>()->swetching(); });
    }
    ASSERT_TRUE(reaches(find_room("rm_rate_mini_game")));
    game.until([] { return !first<obj_screan_switcher>()->swetching(); });
    game.tap({812, 450}); // the happiest face
    game.steps(60);
    EXPECT_TRUE(global::animal_rating.animal_rated(animal.id_game));
    EXPECT_EQ(game.faults(), 0);
}
