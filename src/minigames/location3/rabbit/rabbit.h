// What the rabbits of the first and the third game share: they hop, and in the end they live in a pen.
#pragma once

#include "framework/walkers.h"

inline constexpr std::string_view rabbit_skeleton = "games/rabbit/mini1/sprites/cages_for_rabbits.json";
inline constexpr std::string_view hopping_sound = "games/rabbit/mini1/sounds/snd_rabbits_jump";

/// Its back and its front, between which the rabbits stand.
void build_pen(Point back, Point front, bool mirrored);
/// Over the fence to its place inside, where it sits up or makes itself small.
void jump_into_pen(obj_default_walking_animal& rabbit, Point place, std::function<void()> then = {});
