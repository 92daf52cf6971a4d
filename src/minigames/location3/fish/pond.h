// The pond of all three games: its water in two layers, the fish that swim between them, an aquarium.
#pragma once

#include "assets/game_folder.h"
#include "engine/particles/particles.h"
#include "framework/controller.h"
#include "framework/drag.h"

#include <span>

inline constexpr Point lake_middle{512, 278.5};
inline constexpr double fish_size = 0.4, size_in_aquarium = 0.3;

/// Depths of the things around the pond, from the nearest down to the ground.
namespace layer {
inline constexpr double splashes = buttons_depth + 1, flowers = buttons_depth + 95;
inline constexpr double glass = buttons_depth + 140, in_aquarium = buttons_depth + 145, shore = buttons_depth + 150;
inline constexpr double water = buttons_depth + 180, in_lake = buttons_depth + 200, bubbles = buttons_depth + 210;
inline constexpr double lake = buttons_depth + 240, lake_bottom = buttons_depth + 300;
}

struct obj_fish_spray : Object<obj_fish_spray> {
    Particles particles{"particles/fish.json"};

    void step() override { particles.step(); }
    void draw() const override { particles.draw(); }
};

/// Where something lands in the water when it is let go over the lake: right there if that is open water, otherwise
/// nearer to the middle. Empty if it was not over the lake.
std::optional<Point> water_below(Point let_go, std::span<const Point> open_water);

/// Half of the lake: the water behind the fish, or the water in front of them. Both rise and fall together.
struct obj_fish_layer : Object<obj_fish_layer> {
    void create() override;
    bool is_idle() const { return skeleton().animation().starts_with("idle"); }
    /// Plays one of five steps down, 0 to 4, or the same one up again.
    void fall(int step);
    void rise(int step);
};

/// The base of the minigames on the pond.
struct obj_fish_pond : Object<obj_fish_pond, obj_parrent_game_controller> {
    void create() override;

    /// Leave them out if the pond is going to be drained.
    void put_lilies() const;
    void splash(Point, int drops);
    /// A finger touches the water.
    void ripple(Point);
    void blow_bubbles(Point);

  private:
    Ref<obj_fish_spray> rings_, drops_, bubbles_;
};
inline obj_fish_pond& pond() { return *first<obj_fish_pond>(); }

/// Swims from place to place. Fish that the child may take are dragged like anything else.
struct obj_pond_fish : Object<obj_pond_fish, obj_dragable> {
    std::vector<Point> walk_pos;
    bool need_move = true;     // it wanders about
    bool blows_bubbles = true; // while it swims
    std::string_view diving_sound = "games/fish/mini1/sounds/snd_fish_drop";

    void swim_to(const Spot&, double speed, std::function<void()> then);
    void look_at(Point);
    /// Grows or shrinks a little towards this size; call it in every step.
    void grow_to(double size);
    /// Where it swims in the aquarium: each of the five has a corner to itself.
    std::vector<Point> own_corner(Point aquarium) const;
    /// Stays where it is until `need_move` says otherwise.
    void stay();
    /// Splashes into the lake and wanders about there from then on.
    void dive(std::vector<Point> places_in_lake);
    /// Called at the end of each stretch that it swims by itself.
    virtual void arrived() {}

    void create() override;
    void step() override;
    void animation_event(std::string_view, int) override;

  private:
    int number_ = 0; // number of its colour
    void wander();
    Point next_place() const;
    Point goal() const { return way_.running() ? to_ : place(); }
    Flight way_;
    Point to_;
    int moving_timer_ = random_int(5, 20), timer_for_bubble_ = random_int(30, 50);
};

/// The first game's folder has the pictures and sounds that all three share.
constexpr GameFolder pond_folder{"games/fish/mini1/sprites/", "games/fish/mini1/sounds/"};
