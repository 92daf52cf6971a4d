// The sled race: two reindeer pull a sled through the snow, and the child picks up the animals beside the road.
#pragma once

#include "assets/game_folder.h"
#include "core/touch.h"
#include "engine/particles/particles.h"
#include "framework/motion.h"
#include "special_games/shared/camera.h"
#include "special_games/shared/level_bar.h"
#include "special_games/shared/road.h"

#include <deque>

namespace sled_depth {
inline constexpr double sky = 30, lights = 27, stars = 24, far_clouds = 19, middle_clouds = 15, far_hills = 14,
                        far_snow = 12, near_clouds = 10, near_hills = 9, near_snow = 3, road = -5, powder = -19,
                        reindeer = -20, sled = -22, beside_road = -50, leaping = -60, falling_snow = -150;
}
inline constexpr GameFolder snow_folder{"games/new_year/sprites/", "games/new_year/sounds/"};
/// Team, sled and animals are drawn at full size and shown at this scale.
inline constexpr double new_year_sc = 0.625;

namespace global {
/// The pig came along with its cap on, so it wears the cap in the cartoon, too.
inline bool hat = false;
}

// --- who rides along (animals.cpp) ------------------------------------------------------------------------------

struct SnowAnimal {
    /// What it does while waiting.
    struct Look {
        bool still = false; // stands still until it has come into view
        bool walks = false; // comes to meet the sled
        bool rests = true;  // greets once and then rests; others keep greeting
    };
    std::string_view name;
    Point seat;       // in the sled, measured from the sled's place
    double lower = 0; // units it stands lower than the others
    Look looks[2] = {};
    int look_count = 2;
    bool own_files = false; // each of its looks has its own skeleton
    int turns_at = 0;       // the frame of its greeting at which it has turned round
    bool has_cart = false;
};
inline constexpr int snow_animals = 7;

/// A place in the queue.
struct Passenger {
    const SnowAnimal* animal;
    int look;
    Passenger in_other_look() const { return {animal, (look + 1) % animal->look_count}; }
};
/// All animals, in random order and looks.
std::deque<Passenger> new_passengers();

/// Waits beside the road. When tapped it leaps into the sled and leaves its things behind.
struct obj_new_year_animal : Object<obj_new_year_animal, mtObj> {
    Passenger who{};
    bool taken = false;

    void settle(Passenger);
    bool has_come_in() const { return greets_; }

    void press() override;
    void global_press() override;
    void step() override;
    void animation_end(std::string_view name, int track) override;
    void pose_ready() override;

  private:
    std::string does(std::string_view what) const;
    void greet();
    std::string voice() const;
    void call() const;
    void hush() const;
    std::string left_behind() const;
    void create_sitting();

    const SnowAnimal::Look& look() const { return who.animal->looks[who.look]; }
    bool greets_ = false;
    int cart_tilts_ = 0; // steps; then it stays tilted
};

struct obj_new_year_animal_sit : Object<obj_new_year_animal_sit> {
    void leap_from(const obj_new_year_animal&);
    /// Called by the sled that carries it.
    void ride();

    void animation_end(std::string_view name, int track) override;

  private:
    const SnowAnimal* animal_ = nullptr;
    Point from_;      // measured from the sled
    double leap_ = 0; // how much of the leap is done, 0 to 1
};

// --- the team (team.cpp) ----------------------------------------------------------------------------------------

/// Touches the road at two points and leans with it.
struct obj_on_snow : Object<obj_on_snow, mtObj> {
  protected:
    void stand_on_road(double rear, double front);
};

/// The first reindeer sets the pace for everybody, and the camera follows it.
struct obj_new_year_racer_forward : Object<obj_new_year_racer_forward, obj_on_snow> {
    double move = 0; // units per step on level ground
    double move_max = 8;
    bool end_race = false; // out of sight

    double speed() const { return move + speed_dumping_; }
    /// Everybody is in the sled, so they race home as fast as they can.
    void run_off();

    void create() override;
    void press() override;
    void step() override;

  private:
    void choose_speed();
    void choose_gait();
    bool rise_ = true, leaves_ = false;
    double speed_dumping_ = 0; // more downhill, less uphill
    int end_race_time_ = 0;
    ChaseCamera chase_{{110, 85}};
};

struct obj_new_year_racer_middle : Object<obj_new_year_racer_middle, obj_on_snow> {
    void create() override;
    void press() override;
    void end_step() override;

  private:
    int change_anim_timer_ = -1;
};

struct obj_new_year_racer_back : Object<obj_new_year_racer_back, obj_on_snow> {
    void jolt();

    void create() override;
    void press() override;
    void step() override;
    void end_step() override;
    void animation_end(std::string_view name, int track) override;
    void draw() const override;

  private:
    Ref<Instance> bench_; // between the two rows of seats
};

/// Snow thrown up by hooves and runners.
struct obj_new_year_powder : Object<obj_new_year_powder> {
    Particles particles{"particles/new_year.json"};
    void step() override { particles.step(); }
    void draw() const override { particles.draw(); }
};
/// Snow that stays on the screen and blows into the team's face.
struct obj_new_year_snowfall : Object<obj_new_year_snowfall> {
    void blow(double speed);
    void create() override;
    void step() override { particles_.step(); }
    void draw() const override;

  private:
    Particles particles_{"particles/new_year.json"};
};

// --- the race (race.cpp) ----------------------------------------------------------------------------------------

struct obj_new_year_prog_race : Object<obj_new_year_prog_race, obj_level_bar> {
    void create() override;
    void full() override { lock = true; }
};

struct obj_new_year_race_main : Object<obj_new_year_race_main> {
    int taked_animals = 0;             // how many sit in the sled
    std::deque<Passenger> all_animals; // the first one waits beside the road, or will be the next to do so
    Ref<obj_road> road;
    Ref<obj_new_year_racer_forward> forward;
    Ref<obj_new_year_racer_back> sled;

    /// The animal beside the road that still wants to come along, or null.
    obj_new_year_animal* waiting() const;
    void comes_in();
    void was_tapped();
    void sits();
    void build_finish(); // for developers

    void create() override;
    void room_start(bool resumed) override;
    void step() override;

  private:
    void lay_batch();
    void leave_behind(obj_new_year_animal&);
    void speak();
    bool needs_help() const;
    Hint hint() const;
    void key(input::Key) override;

    Ref<obj_new_year_animal> beside_road_;
    bool skip_first_ = false; // an animal was left behind
    int skiped_animals_ = 0;  // missed since the last tap
    int said_ = 0;
};
inline obj_new_year_race_main& sled_race() { return *first<obj_new_year_race_main>(); }

// --- the land (land.cpp) ----------------------------------------------------------------------------------------

void make_winter_land();
/// Where the developers' finish stretch ends.
struct obj_new_year_last_hill : Object<obj_new_year_last_hill> {
    void create() override;
    void step() override;
    void draw() const override;

  private:
    std::vector<Picture> pictures_;
};
