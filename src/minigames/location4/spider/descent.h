// The way down, which the spider and whoever waits on the branches share.
#pragma once

#include "engine/sound/sound.h"
#include "framework/controller.h"

/// Sails down on its thread; a finger on one half of the screen steers it there.
struct obj_spider_4 : Object<obj_spider_4, mtObj> {
    /// Pushed aside, and the way down waits until it has recovered. `dir`: the way that it faces, -1 or 1.
    void be_struck(int dir, double push);
    /// The time is over: nobody steers any more.
    void let_drift();
    void land_on(const Instance& lawn);
    bool has_landed() const { return state == landing; }

    void create() override;
    void global_press() override;
    void global_release() override { mouse_down = false; }
    void step() override;
    void animation_end(std::string_view, int) override;
    void draw() const override;

  private:
    void steer(int side);
    void drop();
    void recover();

    enum { sailing, struck, drifting, landing } state = sailing;
    bool mouse_down = false;
    double spd = 0;           // to the side, units a step
    int one_edge_counter = 0; // steps held to the left, less those to the right
    double ty = 0, to_lawn_spd = 10, thread = 1;
    int unsteered = 0;                           // steps since a finger was held
    double l_sc = rest_scale, r_sc = rest_scale; // of the arrows
    static constexpr double rest_scale = 0.75;
    sound::Handle fly;
    Picture spr_arrow;
};

struct obj_controller_spider_game4 : Object<obj_controller_spider_game4, obj_parrent_game_controller> {
    int play_time = 0;  // steps still to go
    bool waits = false; // for a spider that was struck
    int patience = 0;   // steps for which it waits for a child that was shown what to do
    double spd = -3;    // of what the spider passes, units a step
    Ref<obj_spider_4> spider;

    bool is_on_the_way() const { return play_time > 0 && !waits && patience == 0; }
    /// The branches and the forest go by.
    bool world_moves() const;

    void create() override;
    void step() override;
    void key(input::Key) override;
    void on_alarm(int) override { init(); }
    void fresh_start() override;
    Hint idle_hint() override;
    std::string background() const override { return ""; }

  private:
    void init();
    void praise_at(double before, double now) const;
    void time_is_up();
    void arrive();
    Ref<Instance> lawn, warned_of;
    bool end_scene = false; // the lawn rises
};

/// Lets branches come up on both sides by turns, most with an animal that strikes at what comes near.
struct obj_spider_4_enemy_controller : Object<obj_spider_4_enemy_controller> {
    void create() override;
    void step() override;

  private:
    void next_branch();
    double cnt = 0; // units until the next branch
    int dir = choose({-1, 1});
    bool was_bare = true;
    std::size_t bra = 0;
    std::string_view bras; // the shapes of the branches, one after the other
};
/// The animal that will strike at the spider unless it moves aside, or null.
Instance* danger_below(const obj_spider_4&);
/// Takes away the branches and their animals; with `unseen_only` those that are still far below the screen.
void clear_branches(bool unseen_only = false);
