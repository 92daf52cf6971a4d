// From dirty wool to a soft toy, in five stages. Each lives in a file of its own.
#pragma once

#include "assets/game_folder.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/props.h"
#include "framework/stage_curtain.h"
#include "minigames/location3/cheer.h"

#include <string>

GameStage cleaning_stage(), washing_stage(), drying_stage(), dyeing_stage(), toy_stage();

struct obj_controller_lama_game4 : Object<obj_controller_lama_game4, obj_parrent_game_controller> {
    int stage = -1;
    int toy_ind = 0; // the lama, the rabbit or the goat

    /// Changes the stage behind a curtain of hay. Once the toy is dressed, it starts over with new dirty wool.
    void next_stage();
    /// Called when a tuft is done with this stage, which counts as a success; the third one leads to the next stage.
    void wool_is_ready();
    /// The lama looks on in every stage, and is happier with each tuft of her wool.
    void success() override;
    /// Successes in this stage.
    int done_here() const { return done_here_; }

    void create() override;
    void on_alarm(int) override { next_stage(); }
    void fresh_start() override;
    void key(input::Key) override;
    Hint idle_hint() override;
    std::string background() const override { return {}; } // each stage has its own

  private:
    void choose_toy();
    void show_stage(int);
    int ready_wool_ = 0, done_here_ = 0;
    Ref<obj_stage_curtain> curtain_;
};
inline obj_controller_lama_game4& toy_game() { return *first<obj_controller_lama_game4>(); }

constexpr int tufts_of_wool = 3;

/// Each stage has its own folder of pictures, as in "3/coloring_wool"; the sounds are all in one place.
constexpr GameFolder wool_folder{"games/lama/mini4/sprites/stage_", "games/lama/mini4/sounds/lama_game4_"};
/// The same sound for each tuft and each part of the toy, but higher each time.
inline void play_rising(std::string_view sound) {
    sound::set_pitch(wool_folder.play_again(sound), rising(toy_game().done_here()));
}
/// Puts down a thing that just stands there.
obj_decor& put(int stage, std::string_view picture, Point, double depth);

/// A finger on the basket takes out the tuft that lies nearest.
template <class Tuft> void open_basket(Point at, double width = 240) {
    auto& basket = ::create<obj_tap_collider>(at.x, at.y, buttons_depth + 1900); // behind whatever is touched itself
    basket.cover(width, 130);
    basket.callback = [&basket, width] {
        const auto inside = nearest_first<Tuft>(basket.finger(), [&](const Tuft& one) {
            return one.can_drag && one.mt_enable && one.may_take() && distance(one.place(), basket.place()) < width / 2;
        });
        if (!inside.empty()) give(basket.mt_devId_p, *inside.front());
    };
}
