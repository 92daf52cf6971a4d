// The closed paths on which the pigs run around the meadow.
#pragma once

#include "engine/math/numbers.h"

#include <vector>

/// Closely spaced points; after the last one comes the first again.
using Loop = std::vector<Point>;

/// At least one loop for each pig, all of them below an advert that reaches down to `banner_edge`.
std::vector<Loop> loops_below(double banner_edge);
