// What the child sees and hears when it taps something that it has yet to win.
#pragma once

#include "core/dialogs.h"

enum class Locked { animal, coloring, fact };
/// "Not yet": a panel and a voice, which go by themselves. `subject` names the animal or the page in reports.
void show_locked(Locked, const std::string& subject);

struct obj_closed_panel : Object<obj_closed_panel, obj_modal_panel> {
    Caption text;
    std::function<void()> closed;

    void create() override;
    void destroyed() override;
    void on_alarm(int) override { destroy(*this); }
    void key(input::Key) override;
    void draw() const override;

  private:
    Picture hourglass_;
};
