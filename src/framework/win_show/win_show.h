// The reward for a level: the screen dims, fireworks burst, and an animal of the kind that was just played dances.
#pragma once

#include "engine/world/world.h"

#include <functional>

/// While it exists, play holds still: nothing counts, nothing can be dragged, no hand points. When the dance is over it
/// goes, and the next minigame follows by itself, where that is switched on.
struct obj_controller_reward_show : Object<obj_controller_reward_show> {
    Ref<Instance> film; // the film that it ends: there the show dims nothing, and the dance is in front of it

    /// Starts the fireworks and the dance. This happens by itself unless stars are dealt out first.
    void start_fireshow();

    void create() override;
    void destroyed() override;
    void room_start(bool resumed) override;
    void room_end(bool held) override;
    void on_alarm(int) override;
    void draw() const override;

  private:
    enum { begin, salute };
    double fire_angle_ = 135; // of the next salute, on an arc over the screen
    int fire_show_count_ = 0;
    bool dealing_ = false, started_ = false;
};

/// Deals out stars, if there are any, and calls start_fireshow() when they have landed. Returns true if it does.
inline std::function<bool(obj_controller_reward_show&)> deal_stars;

/// The level as it looked when it was won, with everything at rest. Behind the show it hides the next one, which is
/// already there. Create it before the show, which would dim the picture, too.
struct obj_won_level : Object<obj_won_level> {
    void create() override;
    void step() override;
};

struct obj_dancing_animal : Object<obj_dancing_animal> {
    bool disapear = false; // the last salute went off: it fades and takes the show with it

    void create() override;
    void step() override;
    void draw() const override;

  private:
    bool veil_ = false; // dims the film behind it
};

/// One burst. It goes by itself.
struct obj_fire_show : Object<obj_fire_show> {
    void create() override;
    void animation_end(std::string_view, int) override;
};
