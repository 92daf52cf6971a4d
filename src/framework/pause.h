// The pause: the waiting screen, blurred, and three ways on.
#pragma once

#include "core/buttons.h"

/// For a button that springs back before it opens the pause.
void read_pause_ahead();

/// Lies over the blurred picture of the room that waits. A touch beside it returns to play, like the back key.
struct obj_pause : Object<obj_pause, mtObj> {
    bool pressed = false; // the child has chosen a way on

    void resume();

    void create() override;
    void room_end(bool held) override;
    void global_press() override;
    void key(input::Key) override;
    void draw() const override;
};

struct obj_pause_btn : Object<obj_pause_btn, obj_btn> {
    enum Type { retry, play, home } type = play;

    void press() override;
    void act() override;
};
