// What every minigame must stand: children who only follow the hand, and wild ones.
#pragma once

#include "core/animals.h"
#include "core/records.h"
#include "core/settings.h"
#include "game_ground.h"
#include "menus/animal_house.h"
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

/// From the animal's house in the main menu through its games, its film and the question how it was, and home again.
inline void expect_whole_road(Animal& animal) {
    GameGround game;
    startup_set();
    global::animal_rating.data = {};
    const auto reaches = [&](const Room* room) {
        return room && game.until([&] { return current_room() == room && !first<obj_screan_switcher>()->swetching(); },
                                  2 * 60 * 60);
    };
    game.go_to("rm_main_menu");
    game.steps(30);
    for (auto& house : all<obj_anim_house>())
        if (house.animal == &animal) game.tap(house.bounds().middle());
    for (int n = 1; n <= animal.all_game; ++n) {
        ASSERT_TRUE(reaches(minigame_room(animal.name, n))) << "game " << n;
        ASSERT_TRUE(Player(game).win()) << "game " << n;
    }
    ASSERT_TRUE(reaches(find_room("rm_action")));
    ASSERT_TRUE(reaches(find_room("rm_rate_mini_game")));
    game.tap({812, 450}); // the happiest face
    ASSERT_TRUE(reaches(find_room("rm_main_menu")));
    EXPECT_TRUE(global::animal_rating.animal_rated(animal.id_game));
    EXPECT_TRUE(is_done(animal));
    EXPECT_EQ(game.faults(), 0);
}
