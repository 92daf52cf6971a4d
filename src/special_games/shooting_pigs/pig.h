// A pig that runs around the meadow, eats apples that hit it, and rolls away when it is full.
#pragma once

#include "framework/props.h"
#include "special_games/shooting_pigs/loops.h"

#include <deque>

struct obj_shooting_ufo;

/// The ground under a cage. Pigs that were heading there walk around it.
struct obj_cage_collision_instance : Object<obj_cage_collision_instance> {
    void create() override { hit_box = Box{-62, -24, 62, 42}; }
    void draw() const override {}
};

struct obj_shooting_pig : Object<obj_shooting_pig> {
    enum State { runs_in, runs, makes_way, eats, rolls_off, caged, sleeps, wakes, rises, falls };
    State state = runs_in;
    const Loop* loop = nullptr; // its own, until it rolls off
    double move_speed = 0.9;    // points of the loop per step; a saucer slows it down
    Ref<obj_shooting_ufo> ufo;  // the one that has picked this pig
    int apples = 0;             // eaten

    bool is_small() const { return small_; }
    /// Whether a cage or a saucer may pick this pig.
    bool is_free() const { return !ufo && state != eats && state != caged && state != rolls_off; }
    bool waits_in_cage() const; // once the cage has landed, and until it is hit
    bool leaves_cage() const { return cage_hits_ == 3; }

    /// Eats an apple that hit it, at most four. Apples that come meanwhile are eaten one after another.
    void eat();
    void cage(obj_cage_collision_instance&);
    /// A cage fell on another pig: this one gets out of the way.
    void cage_fell(const obj_cage_collision_instance&);
    /// False while the cage is still falling or already breaking.
    bool hit_cage();
    void fall_asleep();
    void wake();
    /// Floats up to the saucer, which then flies off with it.
    void rise_to(Point);
    void drop();
    void regain_speed() { move_speed = small_ ? 0.9 : 0.48; }

    void create() override;
    void step() override;
    void draw() const override;

  private:
    std::string with_size(std::string_view animation) const;
    void go_on();
    void look(double dx, double dy);
    void kick_up_dust(int every);

    void run_in();
    void run();
    void make_way();
    void roll_off();
    void sleep();
    void rise();
    void fall();
    void call_for_help();
    bool touches_cage(Point there) const;
    int free_place_on_loop() const;

    void next_bite();
    void grow(double by);
    void eat_from_heap();

    bool small_ = true;
    double position_ = 0; // on the loop
    bool on_loop_ = false;
    int laps_ = 0, awake_ = 0; // rounds; steps

    std::deque<std::string_view> bites_; // animations still to be played
    struct Apple {
        int each; // steps that a sixth of it takes
        int frame = 0;
    };
    std::deque<Apple> heap_; // the apples in front of it, newest first
    int heap_steps_ = 0;
    double heap_x_ = 0; // from its own place
    Picture apple_, apple_shadow_;

    Ref<obj_cage_collision_instance> cage_;
    int cage_hits_ = 0;
    Point way_out_;

    int lift_steps_ = 30;
    Point lift_to_;
    bool was_lifted_ = false;
    double sinks_ = 0; // units per step while it rolls off
    int snores_ = 60;  // steps since the last z
    LastingSound snoring_{"game/shooting_pigs/snd_pig_is_sleeping"};
};
