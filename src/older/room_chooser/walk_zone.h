// The zone of walking animals, as developers draw it.
#pragma once

#include "core/touch.h"

#include <vector>

/// 3 begins and ends drawing. Then 1 and 2 choose a corner, a press moves it or adds one behind the last, and 4 takes
/// the last away. 5 sends the animals there, Enter writes the corners into the log.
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
