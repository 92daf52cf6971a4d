// What the lama's games share.
#pragma once

#include "core/sounds.h"
#include "engine/math/random.h"
#include "framework/props.h"

/// The lamas' meadow as it sounds: a breeze, birds, and now and then a lama that calls.
class LamaMeadow {
  public:
    explicit LamaMeadow(int first_call) : next_call_(first_call) {}
    void step() {
        ambient_.play(true);
        if (next_call_-- > 0) return;
        global::sm->play_file(one_in(2) ? "games/lama/mini2/sounds/lama_game2_lama"
                                        : "games/lama/mini2/sounds/lama_game2_lama_2");
        next_call_ = random_int(10 * world::steps_a_second, 15 * world::steps_a_second);
    }

  private:
    LastingSound ambient_{"games/lama/mini2/sounds/lama_game_ambient"};
    int next_call_;
};
