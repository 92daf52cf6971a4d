// The pig race: the pig, the things on the road, and the finish.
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

/// Where the hand taps. Any place will do, so it is the middle of the screen.
struct obj_tap_place : Object<obj_tap_place> {
    void end_step() override { pin_to_screen(*this); }
    void draw() const override {}
};

/// Lays the road with everything on it, always some thousand units ahead of the pig.
struct obj_pigRaceMain : Object<obj_pigRaceMain> {
    Ref<obj_road> road;
    Ref<obj_pigRacer> pig;
    double adding_portion = 0.04; // how much one vegetable fills the bar; less with each level

    /// Called when the bar is full: level ground and the cart come up ahead.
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

/// A vegetable or the seashell. Whatever collects it destroys it.
struct obj_pigItem : Object<obj_pigItem> {
    void step() override;
    void draw() const override;

  private:
    double sway_ = 0;
};

/// Something for the pig to run into. The pig decides what happens then.
struct obj_barrier : Object<obj_barrier> {
    bool touch = false;          // the pig has run into it
    double ximp = 0, dump = 0.5; // sliding: units per step, and how much that drops per step
    bool squeeze = false;        // something landed on it

    std::string_view what;
    void be(std::string_view picture);
    void fly_off();

    void step() override;
    void draw() const override;

  private:
    std::optional<double> yimp_; // set while it flies off
};

struct obj_lake : Object<obj_lake> {
    bool touch = false;
    void create() override;
    void draw() const override;
};
/// The water in front of a swimmer.
struct obj_lakeUp : Object<obj_lakeUp> {
    void create() override;
    void draw() const override;
};
struct obj_bubble : Object<obj_bubble> {
    double top = 0, imp = 2;
    void create() override;
    void step() override;
};
/// A vegetable that falls out of the backpack when the pig stumbles.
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
        stopped, // by an obstacle; if it was in the air it falls to the road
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
    double move = 0;  // units per step
    bool rise = true; // it is speeding up
    double imp = 0;   // vertical speed; negative is up
    bool finish_ahead = false;
    double progDec = -0.1;    // how much a stumble takes off the bar
    int count_eated_food = 0; // vegetables since the last finish, without those it lost

    /// What a tap does: a jump, a second jump in the air, or a dive.
    void act();
    bool on_road() const { return state == State::running; }
    /// The cart is so near that the pig manages the rest by itself.
    bool nearly_there() const;
    void take(obj_pigItem&);
    void meet(obj_barrier&);
    void enter(obj_lake&);
    /// The height of its feet if it stood on the road here.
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
    double ximp_ = 0, xdump_ = 0.5; // speed of a push, and how much that drops per step
    int smola_ = 0;                 // steps it still has to stick in the tar
    int count_ = 0;                 // steps in the present state
    int played_ = 0;                // steps since the start or the last finish
    bool blown_next_ = false;       // how it shakes a mishap off
    bool floury_ = false;
    int laughs_ = 0;    // steps
    double squash_ = 0; // after landing
};

/// Dust, chips and drops, drawn in front of the pig.
struct obj_race_dust : Object<obj_race_dust> {
    Particles particles{"particles/pig_race.json"};
    void step() override { particles.step(); }
    void draw() const override { particles.draw(); }
};
inline Particles& dust() { return first<obj_race_dust>()->particles; }

// --- the finish (finish.cpp) ------------------------------------------------------------------------------------

/// The cart that collects the vegetables.
struct obj_pigFinish : Object<obj_pigFinish> {
    static constexpr int rows = 6;
    /// The next row of vegetables flies over from the pig.
    void load(Point from);
    /// Shows a row that has arrived in the cart.
    void show(int row);

    void create() override;

  private:
    int vegetable_ = 0;
};
void let_balloons_rise();
bool is_on_balloon(Point);

// --- the land (land.cpp) ----------------------------------------------------------------------------------------

void make_land();
