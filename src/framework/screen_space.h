// Space on the screen: what must not cover a thing, and how the thing is kept clear of it.
#pragma once

#include "core/rooms.h"
#include "core/view.h"

#include <optional>

class Instance;

namespace global {
/// The advertising banner, and its size in device pixels.
inline Banner baner_pos = Banner::none;
inline double baner_w = 350, baner_h = 80;
}

/// Where the banner lies in the room, if there is one.
std::optional<Box> banner_rect();
/// The height that a banner at the bottom takes away, in units.
double bottom_banner_height();

// Each returns the box, moved as little as possible.
Box push_into(Box, const Box& zone); // if it is larger, its left top corner stays inside
Box push_below(Box, const Box& obstacle);
Box push_above(Box, const Box& obstacle);
/// Below a banner, or above one at the bottom; with a little air.
Box push_off_banner(Box);

/// Whether the progress bar would cover a part of it there.
bool is_behind_the_bar(const Instance&, Point there);

/// Inside the zone, below Home and above Next, and out of the banner's way.
Box keep_clear(Box, const Box& zone = view_box(), bool may_cover_next = false);
