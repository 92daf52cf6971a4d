// The gate before everything that is meant for adults: a small sum, which a child who cannot read will not solve.
#pragma once

#include "core/dialogs.h"

#include <functional>

/// The card with the sum and four answers. Only the right one opens the way; anything else closes the gate, and next
/// time it asks another sum.
struct obj_captcha : Object<obj_captcha, obj_modal_panel> {
    Ref<Instance> target;          // the object that asked; if none, the way leads to the parents' corner
    std::function<void()> tar_ind; // called after the right answer; it has to close the gate itself

    void pass() const;

    void create() override;
    void destroyed() override;
    void key(input::Key) override;
    void draw() const override;

  private:
    void add_answers(int right);
    Caption question_;
};

struct obj_captcha_btn : Object<obj_captcha_btn, obj_btn> {
    int value = 0;
    bool done = false; // the right one

    void set(int shown, bool right);
    void act() override;
    void draw() const override;

  private:
    Caption number_;
};

/// Asks a sum, and calls `then` for the target after the right answer.
void captcha(Instance& target, std::function<void()> then);
/// For links out of the game, to a store or a web page: asks a sum, and after the right answer closes the gate and
/// calls `way`.
void leave_the_game(Instance& who, std::function<void()> way);
/// Closes the gate if it is open.
void captcha_destroy();
