// The earlier ways to choose how an animal looks: a strip that stays over its house, and one in the middle of the
// screen that comes before the animal's games.
#pragma once

#include "collections/looks/strip.h"
#include "menus/animal_house.h"

/// What is chosen is worn at once. Nobody goes anywhere, unless a house waits for the choice.
struct daily_rewards_menu_skin_panel : Object<daily_rewards_menu_skin_panel, daily_rewards_menu_skin_panel2> {
    Ref<obj_anim_house> go_on_click;

    void global_press() override {}
    void on_alarm(int) override;
};

/// Darkens the screen behind such a strip. A touch beside it closes both.
struct daily_rewards_click_skin_controller : Object<daily_rewards_click_skin_controller, mtObj> {
    /// False when the child has to choose first.
    static bool check_go(obj_anim_house&);

    void create() override;
    void press() override;
    void step() override;
    void draw() const override;

  private:
    Ref<daily_rewards_menu_skin_panel> panel_;
};

/// Puts a strip over each house whose animal has two looks, and goes.
struct daily_rewards_menu_skin_controller : Object<daily_rewards_menu_skin_controller> {
    void create() override;
};
