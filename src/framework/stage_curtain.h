// Minigames in several scenes: a curtain of hay or bushes sweeps over the screen, and behind it the scene changes.
#pragma once

#include "framework/hint.h"

#include <functional>
#include <string_view>
#include <vector>

/// One of several scenes, in a file of its own.
struct GameStage {
    std::string_view voice;
    std::function<void()> build;
    std::function<Hint()> hint;
};

/// Anything that a scene creates behind the screen's buttons, at once or later, belongs to it and goes when the next
/// one is built. What stood there before the first scene stays.
///
///     curtain = ::create<obj_stage_curtain>(room_width / 2, room_height / 2, buttons_depth);
///     curtain->set_picture(load_sprite("games/goat/mini2/sprites/hay.json"));
///     curtain->covers_at = 19;
///     curtain->show([this] { udder(); });    // the first scene, at once
///     ...
///     curtain->change([this] { hooves(); }); // the next one, behind the hay
struct obj_stage_curtain : Object<obj_stage_curtain> {
    double covers_at = -1;  // the frame that hides the screen; without it the animation has the event "closed"
    std::string_view sound; // played when it comes

    void show(const std::function<void()>& build);
    /// Does nothing while it is on its way.
    void change(std::function<void()> build);
    /// This belongs to no scene, though it came after the first.
    void spare(Instance& one) { spared_.push_back(one); }
    bool is_moving() const { return alpha > 0; }

    void create() override { alpha = 0; } // still drawn, so that its pictures are loaded when it comes
    void step() override;
    void pose_ready() override;
    void animation_event(std::string_view name, int track) override;
    void animation_end(std::string_view name, int track) override;
    void room_end(bool held) override;

  private:
    void clear_scene() const;
    void swap();
    void cover();
    void uncover();
    std::function<void()> build_;
    std::vector<Ref<Instance>> spared_;
    int waits_ = 0;                 // the most steps that it stays closed, until the new scene's pictures are loaded
    std::uint64_t scene_since_ = 0; // everything from this serial number on belongs to the scene
};
