// The sheep that sits and watches while something is made of its wool.
#pragma once

#include "assets/loaders.h"
#include "framework/props.h"

struct obj_watching_sheep : Object<obj_watching_sheep> {
    void create() override {
        set_picture(load_sprite("games/tesk_2/sheep/watching.json"));
        alpha = 0;
        rest();
    }
    void step() override { appear_obj(*this); }
    void rejoice() {
        play_then("glad", [this] { rest(); });
    }

  private:
    void rest() { skeleton().play("idle"); }
};
