// Fitting the room to the display.
#include "core/view.h"

#include "core/events.h"
#include "engine/graphics/draw.h"
#include "engine/system/device.h"

void setup_view() {
    const double reported = device::facts().window_width;
    double width = reported, height = device::facts().window_height;
    if (width < height) std::swap(width, height); // the game is played in landscape
    if (width < 1 || height < 1) {
        send_event("other", "invalid_display_width", width);
        send_event("other", "invalid_display_height", height);
        return;
    }
    const double ratio = width / height;
    const bool wide = ratio > room_width / room_height;
    global::view_width = wide ? ratio * room_height : room_width;
    global::view_height = wide ? room_height : room_width / ratio;
    global::view_delta_w = (room_width - global::view_width) / 2;
    global::view_delta_h = (room_height - global::view_height) / 2;
    global::gui_sc = reported / global::view_width; // as reported, even by a display that is upright
    set_camera(view_box());
}

KeptView::KeptView()
    : width_(global::view_width), height_(global::view_height), delta_w_(global::view_delta_w),
      delta_h_(global::view_delta_h), gui_sc_(global::gui_sc), camera_(camera()) {}

void KeptView::give_back() const {
    global::view_width = width_, global::view_height = height_;
    global::view_delta_w = delta_w_, global::view_delta_h = delta_h_;
    global::gui_sc = gui_sc_;
    set_camera(camera_);
}
