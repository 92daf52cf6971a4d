// Room on the screen: what a thing must not lie under, and how it is kept clear of it.
#pragma once

#include "core/view.h"

#include <optional>

class Instance;

namespace global {
/// The advertising banner: -2 none, -1 left top, 1 middle bottom, 2 right top, 3 middle top; its size in device pixels.
inline int baner_pos = -2;
inline double baner_w = 350, baner_h = 80;
}

/// Where the banner lies in the room, if one does.
std::optional<Box> banner_rect();
/// What a banner at the bottom takes away there, in units.
double bottom_banner_height();

// Each gives the box moved by as little as it takes.
Box push_into(Box, const Box& zone); // of one that is larger, left top stays inside
Box push_below(Box, const Box& obstacle);
Box push_above(Box, const Box& obstacle);

/// Whether the progress bar would cover a part of it there.
bool is_behind_the_bar(const Instance&, Point there);

/// Inside the zone, below Home and above Next, and out of the banner's way.
Box keep_clear(Box, const Box& zone = view_box(), bool may_cover_next = false);
