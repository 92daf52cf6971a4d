// Connects the daily gifts with the special games.
#pragma once

#include <functional>

/// What the gifts add to the special games. The gifts fill this in.
struct SpecialGameGifts {
    std::function<void()> add_button; // puts the gift button beside Home, if this child gets gifts
    std::function<void()> give_star;  // called for each filled level bar
};
inline SpecialGameGifts special_game_gifts;
