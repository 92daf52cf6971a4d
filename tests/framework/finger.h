// A finger that does what a hint says.
#pragma once

#include "framework/hint.h"
#include "headless.h"

inline void follow(Headless& game, const Hint& hint) {
    game.press(hint.from.now());
    game.steps();
    if (hint.gesture == Hint::drag) {
        for (const Point by_way : hint.by_way_of) game.drag(by_way);
        game.drag(hint.to.now(), 30);
    }
    game.release();
    game.steps();
}
