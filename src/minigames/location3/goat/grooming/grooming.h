// Grooming the goat, five jobs: wash her udder, milk her, rub in cream, trim a hoof, comb her. Each has a file of its
// own.
#pragma once

#include "assets/game_folder.h"
#include "framework/controller.h"
#include "framework/props.h"
#include "framework/stage_curtain.h"
#include "minigames/location3/goat/goat.h"

GameStage washing(), milking(), creaming(), trimming(), combing();

struct obj_controller_goat_game2 : Object<obj_controller_goat_game2, obj_parrent_game_controller> {
    /// Starts the next job: at the udder once the things of this job have faded, otherwise behind a curtain of hay.
    void job_is_done() { switch_mini_stage_ = true; }
    bool is_switching() const { return switch_mini_stage_ || curtain_->is_moving(); }
    /// Lets a thing come and go with the present job.
    void add_prop(Instance&);

    std::string background() const override { return {}; } // each scene has its own
    void create() override;
    void fresh_start() override;
    void on_alarm(int) override;
    void step() override;
    void end_step() override;
    void key(input::Key) override;
    Hint idle_hint() override;

  private:
    void start(int job);
    void next_job();
    int job_ = 0;
    bool switch_mini_stage_ = false;
    std::vector<Ref<Instance>> stage_objects_0_;
    double shown_ = 0; // how far the things of the job have faded in
    Ref<obj_stage_curtain> curtain_;
    LastingSound pen_{goat_pen};
    NowAndThen bleats_{{"games/goat/mini2/sounds/snd_goat_g2_voice"}, 7, 9.7, NowAndThen::far};
};
inline obj_controller_goat_game2& grooming() { return *first<obj_controller_goat_game2>(); }

constexpr GameFolder grooming_folder{"games/goat/mini2/sprites/", "games/goat/mini2/sounds/snd_goat_g2_"};
