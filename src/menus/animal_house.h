// The house of one animal: a door into its minigames, on the main menu and in the places of the animals.
#pragma once

#include "menus/menu_screen.h"

struct obj_mark;

struct obj_anim_house : Object<obj_anim_house, mtObj> {
    Animal* animal = nullptr;
    bool is_downloaded = false; // it can be played
    bool closed = false;        // until the child has won the animal
    bool sad_indicator = false; // it waits for the child
    bool new_game = false;
    Point new_game_off, sad_indicator_off, skin_panel_off;
    double radius_button = 0; // on the main menu: how far from its middle a touch still counts
    Point tap_point;          // elsewhere: where it stands, since its origin is the room's middle there
    std::string sound_folder;

    bool is_usable() const { return is_downloaded && !closed; }
    /// What a touch does. The code may call it on the child's behalf, too.
    void tap();
    /// Shows the animal in the looks that the child has chosen for it; a closed house stays empty.
    void update_skin();

    void create() override;
    void press() override { tap(); }
    void pose_ready() override;
    void draw() const override;

  private:
    void put_marks();
    void settle_sad_mark(obj_mark&) const;
};
