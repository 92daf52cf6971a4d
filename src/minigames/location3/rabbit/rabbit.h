// What the rabbits of the first and the third game share: they hop, and end up in a pen.
#pragma once

#include "framework/walkers.h"

#include <optional>

inline constexpr std::string_view rabbit_skeleton = "games/rabbit/mini1/sprites/cages_for_rabbits.json";
inline constexpr std::string_view hopping_sound = "games/rabbit/mini1/sounds/snd_rabbits_jump";

/// Between the back and the front of the pen, side by side, so that every face shows.
struct PenPlace {
    Point at;
    double depth;
};

/// Puts up both halves of a pen.
void build_pen(Point pen, bool mirrored);
/// The place that is free when so many rabbits are inside.
PenPlace place_in_pen(Point pen, int inside);
/// Jumps over the fence to its place inside, where it sits up or makes itself small.
void jump_into_pen(obj_default_walking_animal& rabbit, Point place, std::function<void()> then = {});

/// How many rabbits of this kind are in the pen, or on their way over its fence.
template <class Rabbit> int rabbits_in_pen() {
    int inside = 0;
    for (const auto& rabbit : all<Rabbit>()) inside += rabbit.in_pen.has_value();
    return inside;
}
