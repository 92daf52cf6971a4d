// The gate before everything that is for adults: a small sum, which a child who cannot read does not solve.
#pragma once

#include "core/dialogs.h"

#include <functional>

/// The card with the sum and its four answers. Only the right one opens the way; anything else closes the gate, and the
/// next one asks another sum.
struct obj_captcha : Object<obj_captcha, obj_modal_panel> {
    Ref<Instance> target;          // who asked for it; nobody: the way leads to the parents' corner
    std::function<void()> tar_ind; // what that one does after the right answer. It closes the gate itself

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

/// Asks before `then` is done for the target.
void captcha(Instance& target, std::function<void()> then);
/// The way out of the game, to a store or a page: the gate opens, and after the right answer it closes and `way` leads
/// on.
void leave_the_game(Instance& who, std::function<void()> way);
/// Closes the gate, if one is open.
void captcha_destroy();
