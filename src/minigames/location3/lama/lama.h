// What the lama's games share.
#pragma once

#include "framework/props.h"

/// The lamas' meadow as it sounds: a breeze, birds, and now and then a lama that calls.
class LamaMeadow {
  public:
    void step() {
        breeze_.play(true);
        calls_.step();
    }

  private:
    LastingSound breeze_{"games/lama/mini2/sounds/lama_game_ambient"};
    NowAndThen calls_{{"games/lama/mini2/sounds/lama_game2_lama", "games/lama/mini2/sounds/lama_game2_lama_2"}, 10, 15};
};
