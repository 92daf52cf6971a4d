// What the goat's games share: the goats that walk about, their window, and how their pen sounds.
#pragma once

#include "framework/props.h"

inline constexpr std::string_view goat_skeleton = "games/goat/mini4/sprites/goat_mini1.json";
inline constexpr int goat_bites = 22; // the frame at which each of its eating animations bites

inline constexpr std::string_view goat_steps = "games/goat/mini1/sounds/snd_goat_g1_movestatic";
inline constexpr std::string_view goat_pen = "games/goat/mini1/sounds/snd_goat_g1_idle";

/// The window of the pen; a goat may look in and come in.
struct obj_goat_window : Object<obj_goat_window> {
    bool is_just_window = true;

    void wait_for_goat();
    /// The goat jumps in and is happy, which is a success.
    void action();

    void create() override;
    void step() override;
    void pose_ready() override;

  private:
    LastingSound outside_{"games/goat/mini3/sounds/window_idle1"}, goat_{goat_pen};
};
