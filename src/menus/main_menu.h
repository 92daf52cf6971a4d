// The main menu: a house for each animal, and the special games.
#pragma once

#include "menus/menu_screen.h"

/// A special game, the book of animal facts or the gallery.
struct MenuGame {
    std::string_view name; // in reports, and for marks on what is new
    std::string_view picture;
    Point at;
    Point badge; // measured from that place
    std::string_view launch_counter;
    std::string_view room;
    std::string_view pack = {}; // empty if it ships with the game
    double scale = 1;

    bool can_open() const;
};

struct obj_main_menu_item_ : Object<obj_main_menu_item_, mtObj> {
    const MenuGame* game = nullptr;
    bool new_game = false;

    void settle(const MenuGame&);
    void launch();

    void create() override;
    void press() override;
    void global_release() override;
    void on_alarm(int) override { launch(); }
    void draw() const override;

  private:
    double pressed_at_ = 0;
};

/// The house, with the animal in its usual or its new look.
Picture main_menu_picture(const Animal&, bool in_new_look);

/// Draws the farm. A touch that hits no item goes to the nearest house.
struct obj_new_main_menu_controller : Object<obj_new_main_menu_controller, obj_menu_screen> {
    void create() override;
    void press() override;
    void step() override;
    void key(input::Key) override;
    std::vector<Hint> hints() const override;

  private:
    void make_houses();
    void make_items();
    void open_by_link();
};
