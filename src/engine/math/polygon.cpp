// Polygons.
#include "engine/math/polygon.h"

// Counts the edges that a ray from p towards larger x crosses; an odd count means inside.
bool inside(std::span<const Point> polygon, Point p) {
    bool odd = false;
    for (std::size_t i = 0; i < polygon.size(); ++i) {
        const Point a = polygon[i], b = polygon[(i + 1) % polygon.size()];
        const double side = (b.x - a.x) * (p.y - a.y) - (b.y - a.y) * (p.x - a.x);
        const Box around = Box{a.x, a.y, a.x, a.y}.with(b);
        if (around.has(p) && std::abs(side) <= tolerance * distance(a, b)) return true;
        // An end level with p counts as not above it, so a corner that the outline passes through
        // counts once.
        if ((a.y > p.y) != (b.y > p.y) && (side < 0) == (b.y < a.y)) odd = !odd;
    }
    return odd;
}
