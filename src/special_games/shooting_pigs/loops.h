// The closed ways on which the pigs run round the meadow.
#pragma once

#include "engine/math/numbers.h"

#include <vector>

/// Points close to each other; behind the last comes the first again.
using Loop = std::vector<Point>;

/// More loops than pigs, all of them low enough for an advert at the top that reaches down to there.
std::vector<Loop> loops_below(double banner_edge);
