// Earlier ways to choose an animal's look: a strip that stays over its house, and one in the middle of the screen that
// appears before the animal's games.
#pragma once

#include "collections/looks/strip.h"
#include "menus/animal_house.h"

/// The animal puts on the chosen look at once. The child goes in only if a house is waiting for the choice.
struct daily_rewards_menu_skin_panel : Object<daily_rewards_menu_skin_panel, daily_rewards_menu_skin_panel2> {
    Ref<obj_anim_house> go_on_click;

    void global_press() override {}
    void on_alarm(int) override;
};

/// Darkens the screen behind the strip. A touch beside the strip closes both.
struct daily_rewards_click_skin_controller : Object<daily_rewards_click_skin_controller, mtObj> {
    /// False if the child has to choose first.
    static bool check_go(obj_anim_house&);

    void create() override;
    void press() override;
    void step() override;
    void draw() const override;

  private:
    Ref<daily_rewards_menu_skin_panel> panel_;
};

/// Puts a strip over each house whose animal has two looks; then it is done and destroys itself.
struct daily_rewards_menu_skin_controller : Object<daily_rewards_menu_skin_controller> {
    void create() override;
};
