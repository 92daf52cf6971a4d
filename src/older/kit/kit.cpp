// How the earlier buttons and the message dialog behave.
#include "older/kit/kit.h"

#include "assets/loaders.h"
#include "assets/texts.h"
#include "core/sounds.h"
#include "engine/graphics/draw.h"

// Runs the earlier buttons and puts the message dialog together. A press starts the squash and
// remembers that the button is held; the step then acts once after the squash, or, with a timeout,
// counts the held steps until a release anywhere ends it. The dialog places its buttons as
// separate objects by its own frame and scale, so these must be settled before init, and it
// removes the buttons when it goes.
void obj_btn1::press() {
    if (timeout > 0) time_ = 0, popUpAlpha_ = 2;
    if (squash_.running()) return;
    const double side = (width() + height()) / 2;
    squash_.start(*this, std::max((side - 8) / side, 0.5), 1 / 6.0);
    popDown_ = true;
    play_click();
}
void obj_btn1::step() {
    if (squash_.tick(*this) && timeout == 0 && callback) callback();
    // Drawing caps this at 1, so from 2 the pop-up stays solid for about five steps and fades over
    // the next five.
    popUpAlpha_ = std::max(popUpAlpha_ - 0.2, 0.0);
    if (timeout == 0 || !popDown_) return;
    // With a timeout of 30, 29 held steps show the pop-up; the thirtieth and each later one call
    // back.
    if (++time_ < timeout)
        popUpAlpha_ = 2;
    else if (popUpAlpha_ = 0; callback)
        callback();
}
void obj_btn1::draw() const {
    draw_self();
    if (popUpAlpha_ > 0)
        draw_picture(popUp, 0, {x + popUpOff.x, y + popUpOff.y, 0.45, 0.45}, {white, std::min(popUpAlpha_, 1.0)});
}

void obj_dlg::create() {
    set_picture(load_sprite("ui/mid_frame.png"));
    depth = -5000;
    Base::create();
}

void obj_dlg::init(std::string_view text_key, double text_size) {
    message = {myloc(text_key), text_size, global::buttons_text_color, 0.75 * width()};
    const Box frame = bounds();
    // The buttons keep a pointer to this dialog through the callback, so they must not outlive it.
    const auto closes = [this] { close(); };
    add_button({.x = frame.right - 15 * xscale,
                .y = frame.top + 15 * yscale,
                .spr = load_sprite("ui/spr_capthca_close.png"),
                .callback = closes});
    // Read only here, so ok_btn has to be set before init is called.
    if (ok_btn)
        add_button({.x = x,
                    .y = frame.bottom - 75 * yscale,
                    .text = myloc("phrase_ok"),
                    .spr = load_sprite("ui/button_big_sh.png"),
                    .callback = closes,
                    .color = global::buttons_text_color,
                    .text_size = 38,
                    .w_cf = 0.95});
}
void obj_dlg::add_button(const dlg_btn& row) {
    auto& button = ::create<obj_dlg_btn>(row.x, row.y, depth - 1);
    button.set(row);
    button.xscale = xscale, button.yscale = yscale;
    btns_.push_back(button);
}
void obj_dlg::destroyed() {
    for (const auto& button : btns_)
        if (button) destroy(*button);
    Base::destroyed();
}
void obj_dlg::draw() const {
    draw_self();
    message.draw({x, y - 50 * yscale, xscale, yscale});
}
