// What the lama's games share.
#pragma once

#include "framework/props.h"

/// The sound of the lamas' meadow: a breeze, birds, and a lama calling now and then.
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
