// What the cat does in all of her games. Each of them has its own cat.
#pragma once

#include "framework/props.h"

struct obj_cat : Object<obj_cat> {
    void create() override { alpha = 0; }
    void step() override { appear_obj(*this); }
};
