// The cat in the rain: it runs up a garden path past sprinklers, and the child keeps it dry with an umbrella.
//
// The cat stays in place on the screen; everything else comes down towards it, as fast as the controller says.
#pragma once

#include "assets/game_folder.h"
#include "core/touch.h"
#include "engine/particles/particles.h"
#include "framework/hint.h"
#include "framework/props.h"

inline constexpr GameFolder cat_water{"games/cat_water/img/", "games/cat_water/sounds/snd_cat_"};
inline constexpr GameFolder cat_water_moving{"games/cat_water/anim/"};

namespace garden_depth {
inline constexpr double ground = 10, grass = 5, path = 2, bowl = 1, cat = 0, water = -1, controls = -10, bar = -50;
}

// --- the garden (garden.cpp) ------------------------------------------------------------------------------------

/// Comes down with the ground, and is removed below the screen.
struct obj_move_down_parent : Object<obj_move_down_parent> {
    void step() override;
};

/// The winding path. Its points are numbered, starting below the screen.
struct obj_road_drawer : Object<obj_road_drawer> {
    double off = 0; // how far it has come down
    Point point(int number) const;
    /// The lowest point above this height.
    int first_above(double height) const;

    void create() override;
    void step() override;
    void draw() const override;

  private:
    double foot_ = 0; // where the path began
    int seed_ = 0;
    Picture tiles_[2];
};

/// The lawn, made of tiles one above the other.
struct obj_grass : Object<obj_grass> {
    void create() override;
    void step() override;
    void draw() const override;
};

/// The hedge at one edge of the screen.
struct obj_side_bushes : Object<obj_side_bushes> {
    void create() override;
    void step() override;
    void draw() const override;

  private:
    struct Bush {
        Point at; // measured from the column's place
        double scale;
    };
    std::vector<Bush> bushes_list_;
    double my_height_ = 0;
};

// --- what stands in the garden (water.cpp) ----------------------------------------------------------------------

/// Things that need room: nothing else is put too close to them.
struct obj_garden_thing : Object<obj_garden_thing, obj_move_down_parent> {};

/// An animal that spits water at the cat until the two are level.
struct obj_sprinkler : Object<obj_sprinkler, obj_garden_thing> {
    enum Shape { fish, whale, starfish };

    void freeze(); // it never moves again
    bool shoots() const { return shoots_; }

    void create() override;
    void step() override;
    void on_alarm(int) override;

  private:
    struct obj_drop& spit(Point from, double direction) const;
    Shape shape_ = fish;
    bool shoots_ = true;
    int arm_ = 0, burst_ = 0; // only the starfish uses these
};
void freeze_sprinklers();

struct obj_drop : Object<obj_drop, obj_move_down_parent> {
    double curves = 0; // how much of the turn towards the cat's feet it makes in each step

    void create() override;
    void step() override;
    void end_step() override;

  private:
    void splash(std::string_view animation, double towards, double size = 1);
    void wet_the_cat();
};

struct obj_splash : Object<obj_splash, obj_move_down_parent> {
    void create() override;
    void animation_end(std::string_view, int) override { destroy(*this); }
};

/// Bushes, gnomes, flowers… beside the path.
struct obj_obstacle : Object<obj_obstacle, obj_garden_thing> {
    bool stops_drops = false;
    void create() override;
};

/// The fish that end a level.
struct obj_cat_plate : Object<obj_cat_plate, obj_garden_thing> {
    static constexpr int fish = 3;
    int eaten = 0;
    bool full() const { return eaten < fish; }

    void create() override;
    void draw() const override;

  private:
    Picture fish_[fish];
};

// --- the cat and its helpers ------------------------------------------------------------------------------------

struct obj_cat_water : Object<obj_cat_water> {
    static constexpr int dry = 100;
    int hp = dry;
    bool first_wet = false; // it has been wet during this visit

    /// Whether it is running to the bowl, or eating.
    bool follow_plate() const { return follow_plate_; }
    bool is_eating() const { return eat_stp_ >= 0 || fix_after_eat_; }
    bool plays(std::string_view animation) const { return skeleton().animation() == animation; }
    void play(std::string_view animation) { skeleton().play(animation); }
    /// Makes the cat stand still to be dried.
    void stop();

    void create() override;
    void step() override;
    void pose_ready() override;
    void animation_event(std::string_view, int) override;
    void animation_end(std::string_view, int) override;
    void draw() const override;

  private:
    void follow_road();
    void go_to_plate();
    void start_eating();
    void after_meal();
    void lean_to(Point);
    void kick_up_dust();

    double row_ = 0; // its height on the screen
    Ref<obj_cat_plate> plate_;
    bool follow_plate_ = false;
    bool fix_after_eat_ = false; // it has finished eating, and the next level is due
    int eat_stp_ = -1;           // fish eaten, or -1
    LastingSound blows_{"games/cat_water/sounds/snd_cat_dryer"};
    Particles dust_{"particles/cat_water.json"};
};

/// The hair dryer in the corner.
struct obj_fen : Object<obj_fen, mtObj> {
    int fullness = 99; // it works at 100
    bool fade = false; // in use: drawn beside the cat
    int block = 0;     // steps during which it cannot be pressed

    bool help_bool() const;
    void come_back_empty();
    void draw_dryer(const Placement&, double alpha) const;

    void create() override;
    void press() override;
    void step() override;
    void draw() const override;
};

// --- the umbrella (umbrella.cpp) --------------------------------------------------------------------------------

/// Hovers over the cat wherever the child turns it, with the lever or by dragging the umbrella itself.
struct obj_umbrella : Object<obj_umbrella, mtObj> {
    bool turns_itself = false; // for developers
    bool by_lever = false;     // the child last used the lever, not the umbrella

    /// For a drop that hit it.
    void shake() { pushed_ = 1; }

    void create() override;
    void press() override;
    void step() override;
    void draw() const override;

  private:
    void follow_finger();
    void go_to_nearest_drop();
    Picture stick_, paw_;
    double pushed_ = 0; // towards the cat
};

struct obj_joystick_knob : Object<obj_joystick_knob> {
    void create() override;
};

/// A lever that jumps to any finger that goes down near it. Only moving left or right counts.
struct obj_joystick : Object<obj_joystick, mtObj> {
    double dir = 90;
    Ref<obj_joystick_knob> knob;

    /// Where the finger wants the umbrella; nothing until the finger moves.
    std::optional<double> wanted() const;

    void create() override;
    void press() override;
    void step() override;
    void end_step() override;
    void draw() const override;

  private:
    Picture handle_bar_;
};

// --- the game itself (game.cpp) ---------------------------------------------------------------------------------

/// Fills up in the course of a level.
struct obj_cat_progress_bar : Object<obj_cat_progress_bar> {
    double current_prg = 0;
    void run_empty();
    void write_level(int level);

    void create() override;
    void step() override;
    void draw() const override;

  private:
    Picture fill_, panel_, text_;
    double from_ = 0, position_ = 1; // where emptying the bar began, and how far that is
};

struct obj_cat_controller : Object<obj_cat_controller> {
    int level = 1;
    double level_coef = 1; // how hard it is, up to 2
    double spd = 0;        // units in a step
    bool cat_stop = false;
    int cat_game_time = 0; // steps left in this level

    Ref<obj_road_drawer> road;
    Ref<obj_cat_water> cat;
    Ref<obj_umbrella> umbrella;
    Ref<obj_joystick> joystick;
    Ref<obj_fen> fen;
    Ref<obj_cat_progress_bar> bar;

    void cat_level_up();

    void create() override;
    void step() override;
    void key(input::Key) override;

  private:
    void build_scene();
    void count_down();
    void run();
    void brake();
    bool place_bowl();
    Hint hint();

    double sprinklers_time_ = 0, obstacles_time_ = 0; // steps until the next one
    bool bowl_stands_ = false;                        // this level's bowl is there
    bool dryer_was_shown_ = false;                    // the hand's last hint was the dryer
};

/// Creating it ends the game: the screen goes dark, and the cat stays as wet as it is.
struct obj_game_over : Object<obj_game_over> {
    void create() override;
    void draw() const override;

  private:
    Picture words_;
};

inline obj_cat_controller& garden() { return *first<obj_cat_controller>(); }
