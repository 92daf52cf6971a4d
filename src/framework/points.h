// Lists of places: where animals may go and where things may lie.
#pragma once

#include "engine/math/numbers.h"

#include <span>
#include <vector>

/// Random places inside a polygon: those of 500 throws that hit it.
std::vector<Point> create_coords(std::span<const Point> polygon);
/// Up to n random ones of them, no two closer than `distance`.
std::vector<Point> get_unique_rand_coords(std::vector<Point> places, int n, double distance = 75);
/// A random one, different from `here` if possible; `here` itself for an empty list.
Point select_coord(std::span<const Point> places, Point here);
/// One of the places; the point itself for an empty list.
Point nearest_point(Point, std::span<const Point> places);
/// The places from the nearest one on to the last.
std::vector<Point> get_short_point_path(Point, std::span<const Point> places);
