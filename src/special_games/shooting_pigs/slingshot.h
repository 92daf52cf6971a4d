// The slingshot: a finger pulls it back, and it throws an apple at the pigs.
#pragma once

#include "core/touch.h"
#include "engine/sound/sound.h"
#include "framework/hint.h"
#include "special_games/shooting_pigs/throw.h"

#include <optional>

/// The wooden fork. Its tips bend towards the pull.
struct obj_slingshot_shooting_pigs : Object<obj_slingshot_shooting_pigs> {
    Point lean; // of the tips
    Point tip(int side) const;
    void create() override;
    void draw() const override;
};

/// Follows the last finger that went down within its grip. A palm or a sibling's finger elsewhere changes nothing.
struct obj_pulled : Object<obj_pulled, mtObj> {
    void create() override { mt_global = true; }
    void global_press() override;
    void global_release() override { pulls_ = false; }

  protected:
    void be_pulled_by(int finger);
    /// Lets go, and returns the finger that was pulling, or -1.
    int let_go();

    Box grip_;
    bool pulls_ = false;

  private:
    int puller_ = -1;
};

/// The band with its pouch.
struct obj_rubber_shooting_pigs : Object<obj_rubber_shooting_pigs, obj_pulled> {
    bool has_hit_guest = false; // a cage or a saucer
    Ref<obj_slingshot_shooting_pigs> fork;
    Ref<obj_trajectory_dots_shooting_pigs> dots;

    /// Makes room for the apple gun, which takes over the pulling finger: returns that finger, or -1.
    int hide();
    void come_back();
    /// A pull towards the middle of the meadow, or towards the saucer or cage that is there.
    Hint hint();

    void create() override;
    void global_press() override;
    void global_release() override;
    void step() override;
    void draw() const override;

  private:
    const Instance* guest() const;
    void pull(Point finger);
    void creak();
    void snap_back();
    void draw_band(int side) const;

    bool was_pulled_ = false;  // by a finger, at any time before
    bool loaded_ = true;       // an apple flies off as soon as nobody pulls
    bool shown_ = false;       // the hand was pulling
    bool shows_guest_ = false; // the last hint pointed at the saucer or cage, if there was one
    bool apple_in_pouch_ = false;
    std::optional<Point> pouch_; // empty before the first pull
    Throw throw_;
    Point pulled_to_;
    double back_ = 1, back_speed_ = 0; // how far it has sprung back: 0 to 1

    sound::Handle band_;
    enum { silent, stretches, creaks } band_sound_ = silent;
    int creaks_in_ = 0; // steps
    Picture strap_, skin_, apple_;
};
