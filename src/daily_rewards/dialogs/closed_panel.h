// What the child sees and hears when it taps something it has not won yet.
#pragma once

#include "core/dialogs.h"

enum class Locked { animal, coloring, fact };
/// A panel and a voice say "not yet" and then go away. `subject` names the animal or page in reports.
void show_locked(Locked, const std::string& subject);

struct obj_closed_panel : Object<obj_closed_panel, obj_modal_panel> {
    Caption text;
    std::function<void()> closed;

    void create() override;
    void destroyed() override;
    void on_alarm(int) override;
    void key(input::Key) override;
    void draw() const override;

  private:
    Picture hourglass_;
};
