// The pond that all three games are played on: its water in two layers, the fish that swim between them, an aquarium.
#pragma once

#include "assets/game_folder.h"
#include "engine/particles/particles.h"
#include "framework/controller.h"
#include "framework/drag.h"

#include <span>

inline constexpr Point lake_middle{512, 278.5};
inline constexpr double fish_size = 0.4, size_in_aquarium = 0.3;

/// What stands around the pond, from the viewer to the ground.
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

/// Where something falls into the water that was let go over the lake: there, if that is open water, or else nearer to
/// the middle. Nothing when it was not over the lake.
std::optional<Point> water_below(Point let_go, std::span<const Point> open_water);

/// Half of the lake: the water behind the fish, or that before them. Both rise and fall together.
struct obj_fish_layer : Object<obj_fish_layer> {
    void create() override;
    bool is_idle() const { return skeleton().animation().starts_with("idle"); }
    /// One of five steps down, 0 to 4, or the same one up again.
    void fall(int step);
    void rise(int step);
};

/// The minigame on the pond.
struct obj_fish_pond : Object<obj_fish_pond, obj_parrent_game_controller> {
    void create() override;

    /// Not for a pond that is drained.
    void put_lilies() const;
    void splash(Point, int drops);
    void blow_bubbles(Point);

  private:
    Ref<obj_fish_spray> drops_, bubbles_;
};
inline obj_fish_pond& pond() { return *first<obj_fish_pond>(); }

/// Swims from place to place. Those that a child may take are dragged like anything else.
struct obj_pond_fish : Object<obj_pond_fish, obj_dragable> {
    std::vector<Point> walk_pos;
    bool need_move = true;     // wanders
    bool blows_bubbles = true; // while it swims
    std::string_view diving_sound = "games/fish/mini1/sounds/snd_fish_drop";

    void swim_to(const Spot&, double speed, std::function<void()> then);
    void look_at(Point);
    /// One step nearer to this size.
    void grow_to(double size);
    /// Where it swims in the aquarium: each of the five has a corner for itself.
    std::vector<Point> own_corner(Point aquarium) const;
    /// Stays where it is until `need_move` says otherwise.
    void stay();
    /// It splashes into the lake, and from then on wanders there.
    void dive(std::vector<Point> places_in_lake);
    /// After each way that it wandered.
    virtual void arrived() {}

    void create() override;
    void step() override;
    void animation_event(std::string_view, int) override;

  private:
    int number_ = 0; // of its colour
    void wander();
    Point next_place() const;
    Point goal() const { return way_.running() ? to_ : place(); }
    Flight way_;
    Point to_;
    int moving_timer_ = random_int(5, 20), timer_for_bubble_ = random_int(30, 50);
};

/// The folder of the first game has what all three show.
constexpr GameFolder pond_folder{"games/fish/mini1/sprites/", "games/fish/mini1/sounds/"};
