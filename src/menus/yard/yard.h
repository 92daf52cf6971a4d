// The first farm: five stables around a yard.
#pragma once

#include "menus/menu_screen.h"

struct obj_menu_control : Object<obj_menu_control, obj_menu_screen> {
    void create() override;
    std::vector<Hint> hints() const override;

  private:
    void make_scenery();
};

/// The invisible button over a stable.
struct obj_btn_game : Object<obj_btn_game, obj_btn> {
    Animal* animal = nullptr;
    bool closed = false; // until the child has won the animal
    bool new_game = false;
    Point new_game_off, skin_panel_off;

    void create() override;
    void press() override;
    void act() override;
    bool touchable_unseen() const override { return true; }
};

/// What an animal thinks of while it waits for the child. Tapping the thought is like tapping the stable.
struct obj_think : Object<obj_think, mtObj> {
    Ref<obj_btn_game> stable;
    Point sad_indicator_off;

    void create() override;
    void press() override;
    void step() override;

  private:
    double st_pos_ = 0, st_dif_ = 0;
};
