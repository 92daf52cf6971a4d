// Places rectangles on as few and as small pages as they need.
#pragma once

#include "image.h"

#include <vector>

struct Spot {
    int page = 0, x = 0, y = 0;
};
struct Layout {
    std::vector<Spot> spots; // one for each size, in their order
    std::vector<Area> pages; // width and height
};

constexpr int largest_page = 2048;

/// Spreads over at least so many pages, even if that leaves some all but empty.
Layout lay_out(const std::vector<Area>& sizes, int least_pages);
