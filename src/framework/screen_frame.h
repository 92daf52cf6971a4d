// What stands at the edges of every minigame's screen: Home, Next, the progress bar, a bush; and the picture behind.
#pragma once

#include "core/buttons.h"

/// The depth of Home in every room. Scenes lie behind it, and a thing that is being dragged lies just behind it.
inline constexpr double buttons_depth = -2000;

/// The picture behind a minigame or a menu screen.
struct obj_menu_bg : Object<obj_menu_bg> {
    /// By file; an empty name shows nothing.
    void load_include_bg(std::string_view file, double scale = 1);
};

/// Leads to the next minigame. It waits unseen and deactivated until it is needed, then it comes up and beckons.
struct obj_next : Object<obj_next, mtObj> {
    /// Stands in a lower corner: the right one, unless more of the toys lie there than in the left one.
    void stand_clear();
    void create() override;
    void press() override;
    bool touchable_in_show() const override { return true; }
    void step() override;
    void on_alarm(int) override;

  private:
    enum { growing, shrinking, resting } state_ = growing;
    int blink_counter_ = 0;
};

/// Opens the pause. Where small hands press it too easily, it must be held for three seconds.
struct obj_home : Object<obj_home, obj_btn> {
    bool taps_leave = false; // even then a tap is enough to leave for the main menu

    void act() override;

    void create() override;
    void press() override;
    void global_release() override;
    void key(input::Key) override;
    void step() override;
    void on_alarm(int) override;
    void draw() const override;
    bool touchable_in_show() const override;

  private:
    void leave();
    bool mouse_down_ = false, was_pressed_ = false;
    int counter_ = 0; // steps it has been held
    Picture hint_;    // says how long
    double hint_alpha_ = 1;
};

struct obj_progress_bar : Object<obj_progress_bar> {
    double progress = 0; // the share that shows; it follows the true one

    void create() override;
    void step() override;
    void draw() const override;

  private:
    Picture fill_;
    double timer_ = 0;
};

struct obj_shrub : Object<obj_shrub> {
    void create() override;
    void step() override;
};

/// The finger is on a button over the scene, so the scene must not answer it.
bool is_on_frame_button(Point);
