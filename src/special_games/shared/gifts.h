// Where the gifts of the day meet the special games.
#pragma once

#include "engine/math/numbers.h"

#include <functional>

/// What the gifts add to the special games, once they are there.
struct SpecialGameGifts {
    std::function<void(Point, double depth)> add_button; // the small gift button, if the child has gifts yet
    std::function<void()> give_star;                     // for a filled level bar
};
inline SpecialGameGifts special_game_gifts;
