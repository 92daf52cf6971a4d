// Draws the zone in which animals walk.
#pragma once

#include "core/touch.h"

#include <vector>

/// 3 starts and ends drawing. While drawing, 1 and 2 choose a corner, a press moves it or adds one after the last, and
/// 4 removes the last one. 5 sends the animals there, and Enter writes the corners to the log.
struct obj_walk_zone : Object<obj_walk_zone, mtObj> {
    std::vector<Point> arr{{250, 300}, {800, 300}, {800, 500}, {250, 500}};

    void create() override;
    void global_press() override;
    void key(input::Key) override;
    void draw() const override;

  private:
    void try_out();
    bool edits_ = false;
    std::size_t point_ = 0;
};
