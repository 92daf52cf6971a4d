// The pig race: who runs, what lies on the road, where the way leads.
#pragma once

#include "assets/game_folder.h"
#include "engine/particles/particles.h"
#include "framework/hint.h"
#include "special_games/shared/camera.h"
#include "special_games/shared/level_bar.h"
#include "special_games/shared/road.h"

struct obj_pigRacer;

inline constexpr GameFolder pig_race{"sprites/pigRace/", "pork/snd_"};

namespace race_depth {
inline constexpr double sky = 20, road = -5, things = -6, seashell = -7, pig = -10, before_pig = -11, balloons = -45;
}

// --- the race (race.cpp) ----------------------------------------------------------------------------------------

/// Where the hand taps: anywhere will do, so it stays in the middle of the screen.
struct obj_tap_place : Object<obj_tap_place> {
    void end_step() override { pin_to_screen(*this); }
    void draw() const override {}
};

/// Lays the road with all that is on it, always some thousand units ahead of the pig.
struct obj_pigRaceMain : Object<obj_pigRaceMain> {
    Ref<obj_road> road;
    Ref<obj_pigRacer> pig;
    double adding_portion = 0.04; // of the bar, for one vegetable; less from level to level

    /// The bar is full: flat ground and the cart come up ahead.
    void build_finish();

    void create() override;
    void room_start(bool resumed) override;
    void step() override;
    void key(input::Key) override;

  private:
    void lay_block();
    void put_things(int part);
    void speak();
    Hint hint() const;
    int said_ = 0;
};

struct obj_prog_race : Object<obj_prog_race, obj_level_bar> {
    void create() override;
    void full() override;
};

// --- what lies on the road (things.cpp) -------------------------------------------------------------------------

/// A vegetable or the seashell; whoever gathers it destroys it.
struct obj_pigItem : Object<obj_pigItem> {
    void step() override;
    void draw() const override;

  private:
    double sway_ = 0;
};

/// What the pig can run into. What then happens to the pig is its own affair.
struct obj_barrier : Object<obj_barrier> {
    bool touch = false;          // the pig has met it
    double ximp = 0, dump = 0.5; // it slides: units a step, and how much less in each
    bool squeeze = false;        // something landed on it

    std::string_view what;
    void be(std::string_view picture);
    void fly_off();

    void step() override;
    void draw() const override;

  private:
    std::optional<double> yimp_; // while it flies off
};

struct obj_lake : Object<obj_lake> {
    bool touch = false;
    void create() override;
    void draw() const override;
};
/// The water before whoever swims.
struct obj_lakeUp : Object<obj_lakeUp> {
    void create() override;
    void draw() const override;
};
struct obj_bubble : Object<obj_bubble> {
    double top = 0, imp = 2;
    void create() override;
    void step() override;
};
/// A vegetable that a stumble throws out of the backpack.
struct obj_pig_drop : Object<obj_pig_drop> {
    void create() override;
    void step() override;

  private:
    double position_ = 0, accelerator_ = 1;
};

Picture vegetable(int which);
inline constexpr int vegetables = 3;

// --- the pig (pig.cpp, mishaps.cpp) -----------------------------------------------------------------------------

struct obj_pigRacer : Object<obj_pigRacer, mtObj> {
    enum class State {
        running,
        jumping,
        jumping_twice,
        stopped, // by what it ran into; it falls to the road if it was in the air
        dropping,
        floating,
        diving,
        leaping, // out of the water
        shaking, // the water off
        caught,  // over the fan
        unloading,
        watching // the balloons
    };
    State state = State::running;
    double move = 0;  // units a step
    bool rise = true; // it speeds up
    double imp = 0;   // up and down; below 0 it rises
    bool finish_ahead = false;
    double progDec = -0.1;    // what a stumble costs
    int count_eated_food = 0; // vegetables since the last finish that it has not lost

    /// What a tap does: a jump, a second one in the air, a dive.
    void act();
    bool on_road() const { return state == State::running; }
    /// The cart is so near that the rest goes by itself.
    bool nearly_there() const;
    void take(obj_pigItem&);
    void meet(obj_barrier&);
    void enter(obj_lake&);
    /// Where its feet would be on the road.
    double ground() const;

    void create() override;
    void global_press() override;
    void key(input::Key) override;
    void step() override;
    void end_step() override;
    void animation_end(std::string_view name, int track) override;
    void animation_event(std::string_view name, int track) override;
    void draw() const override;

  private:
    void be(State, std::string_view animation, double speed = 1);
    void run();
    void land();
    void stop();
    void fall(double gravity = 1);

    void be_carried();
    void follow_road();
    void fly();
    void swim();
    void stand_at_cart();
    void reach_finish();

    // mishaps.cpp
    void stumble(std::string_view animation, std::string_view sound);
    void bounce_on(obj_barrier&);
    void stick_in_tar();
    void be_blown(obj_barrier&);
    void trip_over_log(obj_barrier&);
    void slip(obj_barrier&);

    void laugh(int steps);
    void fill_backpack();
    void spill();
    void puff(std::string_view type, int count = 1);

    ChaseCamera chase_{{-250, 150}};
    Picture shadow_;
    Ref<obj_lake> lake_;
    double ximp_ = 0, xdump_ = 0.5; // a push, and how much less of it in each step
    int smola_ = 0;                 // steps that it still sticks in the tar
    int count_ = 0;                 // steps in the present state
    int played_ = 0;                // steps since the start or the last finish
    bool blown_next_ = false;       // how it shakes a mishap off
    bool floury_ = false;
    int laughs_ = 0;    // steps
    double squash_ = 0; // after landing
};

/// Dust, chips and drops of the race, before the pig.
struct obj_race_dust : Object<obj_race_dust> {
    Particles particles{"particles/pig_race.json"};
    void step() override { particles.step(); }
    void draw() const override { particles.draw(); }
};
inline Particles& dust() { return first<obj_race_dust>()->particles; }

// --- the finish (finish.cpp) ------------------------------------------------------------------------------------

/// The cart that takes the vegetables.
struct obj_pigFinish : Object<obj_pigFinish> {
    static constexpr int rows = 6;
    /// The next row flies over from the pig.
    void load(Point from);
    /// It lies in the cart now.
    void show(int row);

    void create() override;

  private:
    int vegetable_ = 0;
};
void let_balloons_rise();
bool is_on_balloon(Point);

// --- the land (land.cpp) ----------------------------------------------------------------------------------------

void make_land();
