// Polygons.
#pragma once

#include "engine/math/numbers.h"

#include <span>

/// The border belongs to the polygon.
bool inside(std::span<const Point> polygon, Point);
