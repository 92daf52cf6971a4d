// Asks whether the child wants to leave the game.
#pragma once

#include "core/touch.h"
#include "engine/sound/sound.h"

/// The back key on a main menu: closes an open panel, or asks whether to leave.
void step_back_from_menu();

/// Pressing Esc again, or touching the question, says goodbye and ends the game; otherwise it disappears by itself.
struct obj_exit : Object<obj_exit, mtObj> {
    void create() override;
    void press() override { leave(); }
    void step() override;
    void key(input::Key) override;
    void on_alarm(int which) override;
    void draw() const override;

  private:
    void leave();
    enum { over, gone };
    double pos_ = 0; // how far it has faded in
    bool bye_ = false;
    sound::Handle bye_snd_;
    Picture back_;
};
