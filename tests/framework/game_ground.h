// A game that has started: the services that every room counts on, and the real content.
#pragma once

#include "core/housekeeping.h"
#include "core/navigation.h"
#include "headless.h"

struct GameGround : Headless {
    explicit GameGround(How how = {}) : Headless(std::move(how)) {
        create<obj_mtPool>(0, 0);
        create<obj_screan_switcher>(0, 0, -14999);
    }
};
