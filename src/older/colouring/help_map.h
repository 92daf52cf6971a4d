// Where a region of a page to colour is broadest.
#pragma once

#include "collections/colouring/regions.h"

/// A cell of the map, or nothing if the region is hidden.
std::optional<Point> gen_help_map(int region, const RegionMap&);
