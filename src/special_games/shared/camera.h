// A camera that runs along, what stays on the screen meanwhile, and the scenery that goes by.
//
// The camera moves in step(), with the runner; what hangs on it finds its place in end_step(). So nothing trembles.
#pragma once

#include "engine/graphics/draw.h"
#include "framework/screen_frame.h"

#include <optional>

/// Goes after a runner, softly.
class ChaseCamera {
  public:
    /// Where the runner is kept: from the middle of the view, to the right and down.
    explicit ChaseCamera(Point runner_from_middle) : runner_(runner_from_middle) {}

    void jump_to(Point runner) { move(runner, 1); }
    void step(Point runner) { move(runner, 0.4); }

  private:
    void move(Point runner, double share);
    Point runner_;
};

/// A room's point as one of the screen layer, and back.
inline Point on_screen(Point in_room) { return in_room - Point{camera().left, camera().top}; }
inline Point in_room(Point on_screen) { return on_screen + Point{camera().left, camera().top}; }

/// Keeps it where it was created, counted from the screen's left top corner. For its end_step().
inline void pin_to_screen(Instance& who) { who.move_to(in_room({who.xstart, who.ystart})); }

/// Home in a room whose camera moves. Created in points of the screen: (global::view_width - 55, 55).
struct obj_btnHome : Object<obj_btnHome, obj_home> {
    void end_step() override { pin_to_screen(*this); }
};

/// The sky: it goes along with the camera.
struct obj_skyPR : Object<obj_skyPR> {
    void end_step() override { move_to(camera().middle()); }
};

/// Scenery that goes by more slowly than the road, the farther the slower. Out of sight on one side it comes again on
/// the other, so a few of them never end. Created where it stands while the camera shows the room's middle. A layer
/// that draws more than its picture sets its hit_box.
struct obj_layer : Object<obj_layer> {
    double follows = 0.5;               // share of the camera's way that it goes along: 1 stands on the screen
    std::optional<double> follows_up;   // the same up and down, where it is another
    double drift = 0;                   // units a step, to the left
    double round = 0, round_varies = 0; // from one coming to the next, and up to so much more by chance
    bool comes_again = true;

    /// It is out of sight and about to come once more: another selection of trees, another height.
    virtual void renew() {}

    void end_step() override;

  private:
    void place_it();
};
