// The cow. Each of her games has its own: a hungry one, one to milk, one out on the meadow.
#pragma once

#include "core/sounds.h"
#include "core/touch.h"

struct obj_cow : Object<obj_cow, mtObj> {
    void create() override { mt_enable = false; } // only the one to milk responds to a finger
    void moo() { global::sm->play_file("game/snd_cow_mini3_myy"); }
};
