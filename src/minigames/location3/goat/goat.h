// What the goat's games share: the goats that walk about, and how their pen sounds.
#pragma once

#include "framework/props.h"

inline constexpr std::string_view goat_skeleton = "games/goat/mini4/sprites/goat_mini1.json";
inline constexpr int goat_bites = 22; // the frame of each of its eating animations

inline constexpr std::string_view goat_steps = "games/goat/mini1/sounds/snd_goat_g1_movestatic";
inline constexpr std::string_view goat_pen = "games/goat/mini1/sounds/snd_goat_g1_idle";
