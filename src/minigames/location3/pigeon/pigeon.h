// What the pigeon's games share: pigeons that walk, hop and coo, and the window.
#pragma once

#include "framework/curves.h"
#include "framework/walkers.h"

inline constexpr std::string_view pigeon_skeleton = "games/pigeon/mini1/sprites/pigeon_mini1.json";

/// Call it in every step: its feet can be heard while it walks, and now and then it coos.
void sound_like_a_pigeon(bool walks);
/// Gives it one of the three colours.
void wear_any_color(Instance& pigeon);

struct obj_pigeon : Object<obj_pigeon, obj_default_walking_animal> {
    void jump_to(Point, std::function<void()> then);
    /// Much faster than on foot.
    void fly_over(Point, std::function<void()> then);
    /// Jumps up and down on the spot in fright. From then on, all of its jumps are faster.
    void flutter(std::function<void()> then);
    bool jumps() const { return bool(landed_); }
    bool flies() const { return walks() && walk_animation == "o1_fly"; }

    void create() override;
    void step() override;

  private:
    void leap(Point to, int rise, std::function<void()> then);
    AnimationCurve jump_curve_{9, 0.03};
    int rise_ = 0; // the curve's channel for its height
    Point from_, to_;
    std::function<void()> landed_;
};

/// Moves a little in the wind.
struct obj_pigeon_window_decor : Object<obj_pigeon_window_decor> {
    void step() override;
};
