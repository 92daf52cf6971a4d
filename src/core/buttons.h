// Buttons: a press is answered at once by a squash and a click; the action follows when the button has sprung back.
#pragma once

#include "core/touch.h"

#include <functional>
#include <string>

namespace global {
/// For captions on buttons and panels.
inline constexpr Color buttons_text_color{0xb54e08};
}

/// The squash. It remembers the scales that the button returns to.
class PressAnim {
  public:
    bool running() const { return phase_ > 0; }
    /// `factor`: the size at the deepest point.
    void start(Instance&, double factor, double step);
    /// True in the step in which the squash ends.
    bool tick(Instance&);

  private:
    double phase_ = 0, step_ = 0, factor_ = 1;
    double xscale_ = 1, yscale_ = 1;
};

/// The button that most screens use. Only one on the whole screen is pressed at a time.
struct obj_btn : Object<obj_btn, mtObj> {
    double var_obj_btn_spd = 0.1; // how much of the squash happens in a step
    double var_obj_btn_pixd = 6;  // how much the shorter side shrinks, in units; below 0: how much the longer one grows
    bool clicks = true;

    /// What the button does. Others may call it, too, to skip the squash.
    virtual void act() {}

    void press() override;
    void step() override;
    bool touchable_in_show() const override { return true; }
    bool is_one_btn_pressed() const { return squash_.running(); }

  private:
    PressAnim squash_;
};

/// The switches of the parents' corner and of the colouring screen: while one moves, the others do not react.
struct obj_btn_2 : Object<obj_btn_2, mtObj> {
    double btn_delta_pos = 0.1;
    bool btn_sfx = true;

    virtual void act() {}

    void press() override;
    void step() override;
    bool touchable_in_show() const override { return true; }

  private:
    PressAnim squash_;
};

/// Describes a button or a decoration that a panel wants.
struct dlg_btn {
    double x = 0, y = 0;
    std::string text;
    Picture spr;
    std::function<void()> callback;
    Color color = white;
    double text_size = 22;
    double w_cf = 0; // widest line as a share of the button's width
    double x_sc = 1, y_sc = 1;
};
