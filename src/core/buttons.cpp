// How buttons squash and when they act.
#include "core/buttons.h"

#include "core/sounds.h"

// A press stores the button's scales and starts the squash; each step moves it on until tick
// returns true once, and then act runs. The press methods refuse while a button of their kind
// moves, since a second start would take the squashed scales for the resting ones.
void PressAnim::start(Instance& button, double factor, double step) {
    phase_ = step_ = step;
    factor_ = factor;
    xscale_ = button.xscale, yscale_ = button.yscale;
}

bool PressAnim::tick(Instance& button) {
    if (!running()) return false;
    phase_ = std::min(phase_ + step_, 1.0);
    // Deepest at half time: with a factor of 0.9, phase 0.25 gives 0.95 and phase 0.5 gives 0.9.
    const double size = mix(factor_, 1, std::abs(2 * phase_ - 1));
    button.xscale = xscale_ * size, button.yscale = yscale_ * size;
    if (less(phase_, 1)) return false;
    phase_ = 0;
    button.xscale = xscale_, button.yscale = yscale_;
    return true;
}

void obj_btn::press() {
    for (const auto& other : all<obj_btn>())
        if (other.is_one_btn_pressed()) return;
    const double side = var_obj_btn_pixd > 0 ? std::min(width(), height()) : std::max(width(), height());
    // A shorter side of 60 and 6 units give 0.9. At -6 a longer side of 120 gives 1.05, so the
    // button grows.
    const double factor = side > 0 ? std::max((side - var_obj_btn_pixd) / side, 0.5) : 1;
    squash_.start(*this, factor, var_obj_btn_spd);
    if (clicks) play_click();
}
void obj_btn::step() {
    if (squash_.tick(*this)) act();
}

void obj_btn_2::press() {
    for (const auto& other : all<obj_btn_2>())
        if (other.squash_.running()) return;
    squash_.start(*this, 0.95, btn_delta_pos);
    if (btn_sfx) play_click();
}
void obj_btn_2::step() {
    if (squash_.tick(*this)) act();
}
