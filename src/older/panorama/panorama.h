// The panorama, an earlier main menu: one wide landscape to drag sideways, with the animals' places and the special
// games in it.
#pragma once

#include "menus/main_menu.h"

/// A sign in the landscape.
struct PanoramaSign {
    MenuGame game;
    Point sad;        // the mark of a sad animal, measured from there
    int location = 0; // number of the animals' place it leads to
    Point hint = {};  // where the hand taps it, measured from there
};

struct obj_panorama_sign : Object<obj_panorama_sign, obj_main_menu_item_> {
    const PanoramaSign* sign = nullptr;
    bool sad_indicator = false;
    bool call_help_and_new_game_voice = false; // the landscape glides to it and introduces it

    void stand_for(const PanoramaSign&);
    /// Whether the hand may point at it.
    bool is_ready() const;
    Hint hint(Hint::Gesture = Hint::tap) const;

    void press() override;
    void on_alarm(int) override;
    void draw() const override { draw_self(); } // without the veil

  private:
    void show_downloads();
};

/// The landscape, with everything that stands on it. Its position is its left edge, halfway up.
struct obj_main_menu_corner_ : Object<obj_main_menu_corner_, mtObj> {
    /// A glide to a sign. Once the sign is in the middle of the screen, the hand taps it.
    struct Glide {
        Ref<obj_panorama_sign> obj;
        double spd = 10; // hundredths of the way per step
        double lerp_t = 0, h = 0, tar_x = 0;
        bool voiced = false;
    } impuls;

    void glide_to(obj_panorama_sign&, double speed = 10);
    double landscape_width() const;

    void create() override;
    void global_press() override;
    void step() override;
    void draw() const override;

  private:
    void follow_finger();
    void glide();
    void stay_in_view();
    double prev_mouse_x_ = 0;
};

struct obj_main_menu_controller_ : Object<obj_main_menu_controller_, obj_menu_screen> {
    bool recheck_progress = false; // presents may have become available

    void create() override;
    void step() override;
    void key(input::Key) override;
    std::vector<Hint> hints() const override;

  private:
    void make_signs(const obj_main_menu_corner_&);
};
