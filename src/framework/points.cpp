// Choosing places.
#include "framework/points.h"

#include "core/lists.h"
#include "engine/math/polygon.h"

// Finds, thins out and picks places for a scene. Random throws into the box around a polygon are
// kept if they fall inside it, so their number varies: a polygon that fills half its box yields
// about 250, and a very thin one perhaps none. The other functions choose from such lists and
// leave the caller's list as it was.
std::vector<Point> create_coords(std::span<const Point> polygon) {
    std::vector<Point> found;
    if (polygon.empty()) return found;
    Box box{polygon[0].x, polygon[0].y, polygon[0].x, polygon[0].y};
    for (const Point corner : polygon) box = box.with(corner);
    for (int n = 0; n < 500; ++n) {
        const Point p{random_real(box.left, box.right), random_real(box.top, box.bottom)};
        if (inside(polygon, p)) found.push_back(p);
    }
    return found;
}

std::vector<Point> get_unique_rand_coords(std::vector<Point> places, int n, double distance) {
    shuffle(places);
    std::vector<Point> taken;
    // Takes each shuffled place that is far enough from those already taken, so crowded places can
    // give fewer than n. A distance of 0 is raised to the tolerance, which still keeps out
    // duplicates.
    for (const Point p : places)
        if (int(taken.size()) < n && array_index_of_diff(taken, p, std::max(distance, tolerance)) < 0)
            taken.push_back(p);
    return taken;
}

Point select_coord(std::span<const Point> places, Point here) {
    std::vector<Point> others;
    for (const Point p : places)
        if (p != here) others.push_back(p);
    // The list is also empty when every place equals `here`.
    return others.empty() ? here : choose_from(others);
}

// Gives the end of the list when it is empty, so a caller must check before it reads the place.
static auto nearest_in(std::span<const Point> places, Point from) {
    return std::ranges::min_element(places, {}, [&](Point p) { return distance(from, p); });
}
Point nearest_point(Point from, std::span<const Point> places) {
    return places.empty() ? from : *nearest_in(places, from);
}
std::vector<Point> get_short_point_path(Point from, std::span<const Point> places) {
    // If the third of four places is the nearest, the path is the third and fourth. The order
    // stays as given, and an empty list gives an empty path.
    return {nearest_in(places, from), places.end()};
}
