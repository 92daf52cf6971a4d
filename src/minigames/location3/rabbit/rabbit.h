// What the rabbits of the first and the third game share: they hop, and end up in a pen.
#pragma once

#include "framework/walkers.h"

inline constexpr std::string_view rabbit_skeleton = "games/rabbit/mini1/sprites/cages_for_rabbits.json";
inline constexpr std::string_view hopping_sound = "games/rabbit/mini1/sounds/snd_rabbits_jump";

/// Puts up the back and the front of the pen; the rabbits stand in between.
void build_pen(Point back, Point front, bool mirrored);
/// Jumps over the fence to its place inside, where it sits up or makes itself small.
void jump_into_pen(obj_default_walking_animal& rabbit, Point place, std::function<void()> then = {});
