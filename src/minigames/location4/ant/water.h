// Fresh water for the ants: the old flasks come out, clean ones are filled at the bench and put in.
#pragma once

#include "assets/game_folder.h"
#include "engine/sound/sound.h"
#include "framework/controller.h"
#include "framework/stage_curtain.h"

#include <optional>

struct obj_controller_ant_game4 : Object<obj_controller_ant_game4, obj_parrent_game_controller> {
    enum Stage { old_flasks, bench, new_flasks };
    /// Changes the stage behind the bushes after this many steps.
    void go_on_to(Stage next, int steps = 0);

    void create() override;
    void fresh_start() override;
    void step() override;
    void room_end(bool held) override;
    Hint idle_hint() override;
    std::string background() const override { return {}; } // each stage has its own

  private:
    void show(Stage);
    Stage stage_ = old_flasks;
    std::optional<Stage> next_;
    int wait_ = 0;
    Ref<obj_stage_curtain> scene_;
};
inline obj_controller_ant_game4& water_game() { return *first<obj_controller_ant_game4>(); }

// The stages.
void build_old_flasks(), build_bench(), build_new_flasks();
Hint old_flasks_hint(), bench_hint(), new_flasks_hint();

constexpr GameFolder water_folder{"games/tesk_4/ant/mini4/", "games/tesk_4/ant/mini4/snd_ants_game4_"};
