// Developers move the houses and signs of the main menu about, and the menu keeps what they saved.
#pragma once

#include "core/touch.h"

/// Puts everything where the saved layout has it, if there is a sound one.
void restore_layout();

/// Only in the developers' system: the right button drags, the wheel resizes, S saves.
struct obj_layout_editor : Object<obj_layout_editor> {
    void step() override;
    void key(input::Key) override;

  private:
    Ref<Instance> held_;
    Point grip_; // from the pointer to the middle of what it holds
};
