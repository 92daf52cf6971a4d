// Stars are won in games and collected beside Home. Then they fly into the gift, and each takes a minute off the wait
// for it.
#pragma once

#include "daily_rewards/gift/gift_face.h"
#include "engine/particles/particles.h"
#include "engine/world/world.h"
#include "framework/curves.h"

/// A star with the number of stars the child has.
struct obj_daily_rewards_level_star_indicator : Object<obj_daily_rewards_level_star_indicator> {
    int shown = 0; // goes up only when a new star arrives

    void add_star(int n);

    void create() override;
    void step() override;
    void draw() const override;

  private:
    Caption number_{"", 30, global::buttons_text_color};
    AnimationCurve get_in_curve_{13, 0.07};
};

/// A trail of sparks to an object, or to where that object was last.
struct obj_daily_rewards_v2_fly_star : Object<obj_daily_rewards_v2_fly_star> {
    Ref<Instance> target;
    int x_channel = 7, y_channel = 7; // of the curve that it follows
    std::function<void()> arrives;

    void create() override;
    void step() override;
    void draw() const override;

  private:
    AnimationCurve curve_{8, 0.035};
    Point from_, to_, at_; // on the screen, whatever the camera does
    bool landed_ = false;
    Particles trail_{"particles/gift.json"};
    int sparks_ = 0, sparkles_ = 0;
};

/// Stands in for the gift button while stars fly into it; each star takes a minute off its clock.
struct obj_daily_rewards_v2_gift_button_doll : Object<obj_daily_rewards_v2_gift_button_doll> {
    std::function<void()> gone;

    void glide_to(Point on_screen);
    bool glides() const { return glided_ < 1; }
    void show_wait(double minutes);
    void reduce_cooldown(int minutes, bool last);

    void create() override;
    void step() override;
    void end_step() override;
    void draw() const override;

  private:
    double size() const;
    GiftFace face_;
    double left_ = 0; // minutes
    Point from_, to_; // on the screen
    double glided_ = 1;
    bool fades_ = false;
    AnimationCurve get_in_curve_{13, 0.1};
    Particles burst_{"particles/gift.json"};
};
