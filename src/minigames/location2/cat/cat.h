// The cat, as all of her games know her. Each has one of its own.
#pragma once

#include "framework/props.h"

struct obj_cat : Object<obj_cat> {
    void create() override { alpha = 0; }
    void step() override { appear_obj(*this); }
};
