// The visible part of the room on this display. What sits at an edge of the screen is placed from here.
#pragma once

#include "engine/math/numbers.h"
#include "engine/world/world.h"

inline constexpr double room_width = 1024, room_height = 575;
inline constexpr Point room_middle{room_width / 2, room_height / 2};

namespace global {
/// The room lies in the middle of the view, which is larger than the room on one side, unless both fit exactly.
inline double view_width = room_width, view_height = room_height;
/// The view's left top corner in the room: 0 or negative.
inline double view_delta_w = 0, view_delta_h = 0;
/// Device pixels in a unit.
inline double gui_sc = 1;
}

/// Fits the view to the display. Each room calls this before it places anything.
void setup_view();

/// Everything about a view. A waiting room gets its own back: its objects stand where that view shows them, whatever
/// size the window has by then, and the window shows all of it.
struct KeptView {
    KeptView();
    void give_back() const;

  private:
    double width_, height_, delta_w_, delta_h_, gui_sc_;
    Box camera_;
};

/// The view as a box in the room.
inline Box view_box() {
    return {global::view_delta_w, global::view_delta_h, global::view_delta_w + global::view_width,
            global::view_delta_h + global::view_height};
}
/// A point of the view as percentages of its width and height: 50, 50 is the middle of the screen.
inline Point view_point(double px, double py) {
    return {global::view_delta_w + global::view_width * px / 100,
            global::view_delta_h + global::view_height * py / 100};
}
template <class T> T& create_instance_percents_position(double px, double py, double depth) {
    const Point at = view_point(px, py);
    return create<T>(at.x, at.y, depth);
}
