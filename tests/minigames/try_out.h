// What an animal's own tests stand on. What every minigame must stand is asked of all of them in every_room_test.cpp.
#pragma once

#include "game_ground.h"
#include "player.h"

#include <gtest/gtest.h>

#include <map>

/// In rooms where the hand shows but an example, the finger needs to know better. At namespace scope:
///
///     const Means swing{"rm_horse_game2", [](const Hint& shown) { return Hint{.gesture = Hint::rub, ...}; }};
struct Means {
    Means(std::string_view room, std::function<Hint(const Hint&)> finger) { table()[room] = std::move(finger); }
    static std::map<std::string_view, std::function<Hint(const Hint&)>>& table() {
        static std::map<std::string_view, std::function<Hint(const Hint&)>> all;
        return all;
    }
};
