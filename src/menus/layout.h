// Developers can move the houses and signs of the main menu about, and the menu keeps what they saved.
#pragma once

#include "core/touch.h"

/// Puts everything where the saved layout says, if that layout is sound.
void restore_layout();

/// Developers only: the right button drags, the wheel resizes, S saves.
struct obj_layout_editor : Object<obj_layout_editor> {
    void step() override;
    void key(input::Key) override;

  private:
    Ref<Instance> held_;
    Point grip_; // from the pointer to the middle of the thing it holds
};
