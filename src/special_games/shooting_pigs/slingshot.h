// The slingshot: pulled back with a finger, it throws an apple at the pigs.
#pragma once

#include "core/touch.h"
#include "engine/sound/sound.h"
#include "framework/hint.h"
#include "special_games/shooting_pigs/throw.h"

#include <optional>

/// The wooden fork. Its tips lean toward the pull.
struct obj_slingshot_shooting_pigs : Object<obj_slingshot_shooting_pigs> {
    Point lean; // of the tips
    Point tip(int side) const;
    void create() override;
    void draw() const override;
};

/// Pulled by the last finger that went down within its grip. A palm or a sibling elsewhere changes nothing.
struct obj_pulled : Object<obj_pulled, mtObj> {
    void create() override { mt_global = true; }
    void global_press() override;
    void global_release() override { pulls_ = false; }

  protected:
    void be_pulled_by(int finger);
    /// Whose finger that was, or -1.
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

    /// The apple gun takes its place for a while, and goes on with the finger that pulls; -1 when none does.
    int hide();
    void come_back();
    /// A pull to the middle of the meadow, or at the saucer or cage that is there.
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

    bool was_pulled_ = false;  // ever, by a finger
    bool loaded_ = true;       // an apple leaves as soon as nobody pulls
    bool shown_ = false;       // the hand has been pulling
    bool shows_guest_ = false; // in the last hint, if there was one
    bool apple_in_pouch_ = false;
    std::optional<Point> pouch_; // nothing before the first pull
    Throw throw_;
    Point pulled_to_;
    double back_ = 1, back_speed_ = 0; // how far it has sprung back: 0 to 1

    sound::Handle band_;
    enum { silent, stretches, creaks } band_sound_ = silent;
    int creaks_in_ = 0; // steps
    Picture strap_, skin_, apple_;
};
