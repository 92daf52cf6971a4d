// The meadow with its pigs: what everything on it shares.
#pragma once

#include "assets/game_folder.h"
#include "engine/particles/particles.h"
#include "special_games/shared/level_bar.h"
#include "special_games/shooting_pigs/loops.h"

inline constexpr GameFolder slingshot_game{"games/shooting_pigs/sprites/", "game/shooting_pigs/snd_"};

/// Puffs, crumbs and confetti, all at one depth.
struct obj_sparks : Object<obj_sparks> {
    Particles particles{"particles/shooting_pigs.json"};
    void step() override { particles.step(); }
    void draw() const override { particles.draw(); }
};
/// One for the grass, behind all pigs; the other in front of everything but the saucer.
Particles& sparks_on_the_grass();
Particles& sparks_in_front();

struct obj_progress_shooting_pigs : Object<obj_progress_shooting_pigs, obj_level_bar> {
    Picture pig() const { return icon; }
    void create() override;
    void full() override;
};

/// Sends out pigs, cages and saucers, and plays the music.
struct obj_controller_shooting_pigs : Object<obj_controller_shooting_pigs> {
    double banner_edge = 0; // how far down an advert at the top would reach
    std::vector<Loop> loops;
    std::vector<Point> free_gift_spots;

    void play_music(bool fast);
    void drop_gift();

    void create() override;
    void step() override;
    void key(input::Key) override;
    void draw() const override;

  private:
    /// Something that keeps coming back, each time a little sooner.
    struct Visit {
        int waited = 0; // steps
        double minutes = 0.5, less = random_real(0, 0.05);
        bool due() const;
        void begin_anew();
    };
    void build_scene();
    void send_pig();
    void drop_cage();
    void send_ufo();

    int steps_ = 80; // since the last pig came
    Visit cage_, ufo_;
    bool faded_in_ = false;
    bool shows_loops_ = false; // for developers
};
inline obj_controller_shooting_pigs& meadow() { return *first<obj_controller_shooting_pigs>(); }
