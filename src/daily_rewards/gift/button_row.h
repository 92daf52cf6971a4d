// The reward buttons of a menu, in a row along its top.
#pragma once

#include "daily_rewards/gift/reward_button.h"
#include "framework/curves.h"

/// The child is back from its cards: other buttons may be due, and a menu may celebrate what became new.
void after_cards();

struct obj_daily_rewards_v2_menu_controller : Object<obj_daily_rewards_v2_menu_controller> {
    std::vector<Ref<obj_reward_button>> buttons;

    /// Makes the buttons that have got something behind them.
    void update();
    /// Lets this one pulse now.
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
