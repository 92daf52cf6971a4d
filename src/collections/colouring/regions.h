// The regions of a page: their numbers, which of them a finger means, and where the hand can point.
#pragma once

#include "engine/math/numbers.h"

#include <array>
#include <optional>
#include <string_view>
#include <vector>

inline constexpr int most_regions = 200;
inline constexpr int no_region = -1;

/// The region of a slot in the page's skeleton: "slot7", "slot_7" and "slot7_2" are region 7, other slots none.
int region_of(std::string_view slot);

/// For each pixel of a part of the page, the region it shows, or none.
struct RegionMap {
    int width = 0, height = 0;
    std::vector<int> cells;

    int at(int x, int y) const { return cells[std::size_t(y) * width + x]; }
};

using RegionSizes = std::array<int, most_regions>; // in pixels
RegionSizes sizes_of(const RegionMap&);

/// The region that has the largest share of itself under the finger. So a finger that touches a small region and a
/// large one means the small one.
int region_under(const RegionMap& finger, const RegionSizes& whole);

/// The middle of the region's longest row or column, then centred the other way, too. Nothing if the region is hidden.
std::optional<Point> middle_of(int region, const RegionMap&);
