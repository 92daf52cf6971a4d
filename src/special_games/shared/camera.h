// A camera that follows the runner, things that stay in place on the screen meanwhile, and scenery that goes by.
//
// The camera moves in step(), with the runner. What depends on it takes its place in end_step(), so nothing jitters.
#pragma once

#include "engine/graphics/draw.h"
#include "framework/screen_frame.h"

#include <optional>

/// Follows a runner smoothly.
class ChaseCamera {
  public:
    /// Where on the screen the runner is kept, measured to the right and down from the middle of the view.
    explicit ChaseCamera(Point runner_from_middle) : runner_(runner_from_middle) {}

    void jump_to(Point runner) { move(runner, 1); }
    void step(Point runner) { move(runner, 0.4); }

  private:
    void move(Point runner, double share);
    Point runner_;
};

/// Keeps the object where it was created, measured from the screen's top left corner. Call it in end_step().
inline void pin_to_screen(Instance& who) { who.move_to(in_room({who.xstart, who.ystart})); }

/// The Home button for rooms whose camera moves. Create it at a point of the screen: (global::view_width - 55, 55).
struct obj_btnHome : Object<obj_btnHome, obj_home> {
    void end_step() override { pin_to_screen(*this); }
};

/// The sky, which moves with the camera.
struct obj_skyPR : Object<obj_skyPR> {
    void end_step() override { move_to(camera().middle()); }
};

/// Scenery that goes by more slowly than the road; the farther away, the slower. When a layer leaves the screen on one
/// side it comes back on the other, so a few are enough. Create it where it should stand while the camera shows the
/// room's middle. A layer that draws more than its picture has to set its hit_box.
struct obj_layer : Object<obj_layer> {
    double follows = 0.5;               // share of the camera's movement that it joins: 1 stays put on the screen
    std::optional<double> follows_up;   // the same for moving up and down, if that differs
    double drift = 0;                   // units per step, to the left
    double round = 0, round_varies = 0; // distance until it comes back, and the random extra on top of that
    bool comes_again = true;

    /// Called out of sight, before it comes back: a chance to choose other trees or another height.
    virtual void renew() {}

    void end_step() override;

  private:
    void place_it();
};
