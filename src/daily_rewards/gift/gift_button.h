// The gift button: it shows how long the next present takes, calls the child when it is ready, and opens it.
#pragma once

#include "daily_rewards/gift/gift_face.h"
#include "daily_rewards/gift/reward_button.h"
#include "framework/curves.h"

/// 0 or less once the present is ready.
double minutes_to_gift();

inline constexpr double gift_size = 0.35; // the size of Home, which it stands beside

/// A menu's row makes its own; in games it stands beside Home, with the child's stars between the two.
struct obj_daily_rewards_v2_gift_button : Object<obj_daily_rewards_v2_gift_button, obj_reward_button> {
    /// In a game, keeps this distance from Home, even if Home moves.
    void stay_by_home(Point from_there);

    void open() override;
    bool is_ready() const override { return face_.is_ready(); }

    void create() override;
    void press() override;
    bool touchable_in_show() const override { return false; }
    void step() override;
    void end_step() override;
    void room_start(bool resumed) override;
    void draw() const override;
    void destroyed() override;

  protected:
    /// Not while stars still fly into its stand-in, whose clock is running down.
    bool calls() const override { return is_ready() && alpha > 0; }
    void say() override;

  private:
    void look_at_clock();
    void beckon();

    GiftFace face_;
    int looked_in_ = 0; // steps until it looks at the clock
    Ref<Instance> home_;
    Point from_home_;
    AnimationCurve pump_{5, 0.03}, glow_{5, 0.02};
    int pumps_in_ = 0;
};
