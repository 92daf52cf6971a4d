// Where the gifts of the day meet the special games.
#pragma once

#include <functional>

/// What the gifts add to the special games, once they are there.
struct SpecialGameGifts {
    std::function<void()> add_button; // the gift button beside Home, if the child gets gifts
    std::function<void()> give_star;  // for a filled level bar
};
inline SpecialGameGifts special_game_gifts;
