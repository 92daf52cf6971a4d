// The reward buttons of a menu, in a row along its top.
#pragma once

#include "daily_rewards/gift/reward_button.h"
#include "framework/curves.h"

/// Called when the child is back from its cards: buttons may have changed, and a menu may celebrate what is new.
void after_cards();

struct obj_daily_rewards_v2_menu_controller : Object<obj_daily_rewards_v2_menu_controller> {
    std::vector<Ref<obj_reward_button>> buttons;

    /// Adds buttons that now have something behind them.
    void update();
    /// It is this button's turn to pulse.
    void track(obj_reward_button&);

    void create() override;
    void step() override;

  private:
    void buttons_pos();
    void choose_next();

    double my_sc_new_ = 0.5;
    seq_struct scale_seq_{40};
    Ref<obj_reward_button> traked_button_;
    int scale_seq_time_ = 0; // steps until the next pulse
};
