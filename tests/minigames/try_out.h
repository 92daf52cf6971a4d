// The base for each animal's own tests. What every minigame must withstand is tested in every_room_test.cpp.
#pragma once

#include "game_ground.h"
#include "player.h"

#include <gtest/gtest.h>

#include <map>
#include <stdexcept>
#include <vector>

/// The types are private to each game, so its tests find objects by their type's name.
inline std::vector<Instance*> all_named(std::string_view kind) {
    std::vector<Instance*> found;
    for (auto& one : all<Instance>())
        if (one.name() == kind) found.push_back(&one);
    return found;
}
/// The first of them, or the one at index `n`.
inline Instance& named(std::string_view kind, std::size_t n = 0) {
    const auto found = all_named(kind);
    if (n >= found.size()) throw std::runtime_error("there is no " + std::string(kind));
    return *found[n];
}

/// The rooms in the game's own table.
inline std::vector<std::string_view> minigames() {
    std::vector<std::string_view> names;
    for (const Room* room : all_rooms())
        if (facts(*room).game > 0) names.push_back(room->name);
    return names;
}

struct AnimalTest : testing::Test {
    GameGround game;

    /// Drags the thing there, lets go, and waits for this many steps.
    void bring(Point from, Point to, int then = 2) {
        game.press(from);
        game.steps(2);
        game.drag(to);
        game.release();
        game.steps(then);
    }
    /// Does what the hand shows until there is this much progress; some things take a moment to count.
    void play_to(double progress, int moment = 0) {
        Player player(game);
        for (int tries = 0; tries < 100 && global::progress < progress; ++tries) player.follow(), game.steps(moment);
        ASSERT_EQ(global::progress, progress);
    }
};

/// In rooms where the hand only shows an example, the finger has to know better. At namespace scope:
///
///     const Means swing{"rm_horse_game2", [](const Hint& shown) { return Hint{.gesture = Hint::rub, ...}; }};
class Means {
    using Finger = std::function<Hint(const Hint&)>;

  public:
    Means(std::string_view room, Finger finger) { table()[room] = std::move(finger); }
    /// What a finger does in this room; in most, just what the hand shows.
    static Finger in(std::string_view room) {
        const auto known = table().find(room);
        return known == table().end() ? [](const Hint& shown) { return shown; } : known->second;
    }

  private:
    static std::map<std::string_view, Finger>& table() {
        static std::map<std::string_view, Finger> all;
        return all;
    }
};
