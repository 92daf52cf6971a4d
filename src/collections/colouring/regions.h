// The regions of a page: their numbers, which of them a finger means, and where a hand may point.
#pragma once

#include "engine/math/numbers.h"

#include <array>
#include <optional>
#include <string_view>
#include <vector>

inline constexpr int most_regions = 200;
inline constexpr int no_region = -1;

/// Of a slot of the page's skeleton: "slot7", "slot_7" and "slot7_2" all belong to region 7, other slots to none.
int region_of(std::string_view slot);

/// What each pixel of a part of the page shows: a region or none.
struct RegionMap {
    int width = 0, height = 0;
    std::vector<int> cells;

    int at(int x, int y) const { return cells[std::size_t(y) * width + x]; }
};

using RegionSizes = std::array<int, most_regions>; // in pixels
RegionSizes sizes_of(const RegionMap&);

/// The region with the largest share of itself under the finger: a finger that touches a small one and its large
/// neighbour alike means the small one.
int region_under(const RegionMap& finger, const RegionSizes& whole);

/// The middle of the region's longest row or column, moved to the middle across it. Nothing when it does not show.
std::optional<Point> middle_of(int region, const RegionMap&);
