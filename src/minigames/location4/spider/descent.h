// The way down, shared by the spider and the animals on the branches.
#pragma once

#include "engine/sound/sound.h"
#include "framework/controller.h"

/// Sails down on its thread; a finger on one half of the screen steers it to that side.
struct obj_spider_4 : Object<obj_spider_4, mtObj> {
    /// It is pushed aside, and the way down waits until it has recovered. `dir` is the side that it faces, -1 or 1.
    void be_struck(int dir, double push);
    /// Time is up: steering stops.
    void let_drift();
    void land_on(const Instance& lawn);
    bool has_landed() const { return state_ == landing; }

    void create() override;
    void global_press() override;
    void global_release() override;
    void step() override;
    void animation_end(std::string_view, int) override;
    void draw() const override;

  private:
    void steer(int side);
    void drop();
    void recover();

    enum { sailing, struck, drifting, landing } state_ = sailing;
    bool mouse_down_ = false;
    int steers_on_ = 0;        // steps for which even a short tap steers
    double spd_ = 0;           // sideways, in units per step
    int one_edge_counter_ = 0; // steps steered to the left minus those to the right
    double ty_ = 0, to_lawn_spd_ = 10, thread_ = 1;
    int unsteered_ = 0;                            // steps since a finger was held
    double l_sc_ = rest_scale, r_sc_ = rest_scale; // sizes of the two arrows
    static constexpr double rest_scale = 0.75;
    sound::Handle fly_;
    Picture spr_arrow_;
};

struct obj_controller_spider_game4 : Object<obj_controller_spider_game4, obj_parrent_game_controller> {
    int play_time = 0;  // steps left
    bool waits = false; // until the spider has recovered from a strike
    int patience = 0;   // steps left to wait for a child that has just been shown what to do
    double spd = -3;    // how fast the spider passes things, in units per step
    Ref<obj_spider_4> spider;

    bool is_on_the_way() const { return play_time > 0 && !waits && patience == 0; }
    /// Whether the branches and the forest are passing by.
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
    Ref<Instance> lawn_, warned_of_;
    bool end_scene_ = false; // the lawn is rising
};

/// Sends up branches on either side in turn, most of them with an animal that strikes at anything that comes near.
struct obj_spider_4_enemy_controller : Object<obj_spider_4_enemy_controller> {
    void create() override;
    void step() override;

  private:
    void next_branch();
    double cnt_ = 0; // units until the next branch
    int dir_ = choose({-1, 1});
    bool was_bare_ = true;
    std::size_t bra_ = 0;
    std::string_view bras_; // the shapes of the branches, one after another
};
/// The animal that will strike the spider unless it moves aside, or null.
Instance* danger_below(const obj_spider_4&);
/// The animal that was touched there wobbles and is heard.
void answer_from_branch(Point touched);
/// Removes the branches and their animals; with `unseen_only`, just those that are still far below the screen.
void clear_branches(bool unseen_only = false);
