// Connects the daily gifts with the special games.
#pragma once

#include "engine/math/numbers.h"

#include <functional>

/// What the gifts add to the special games. The gifts fill this in.
struct SpecialGameGifts {
    std::function<void()> add_button; // puts the gift button beside Home, if this child gets gifts
    /// Called for each filled level bar, with its place on the screen: there the stars start.
    std::function<void(Point)> give_star;
};
inline SpecialGameGifts special_game_gifts;
