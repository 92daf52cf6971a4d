// What touches what. Exact shapes are tested point by point, which works for stills and poses alike.
#include "engine/world/hits.h"

namespace {
/// Looks for a point within the box, every four units: fine enough for a finger.
template <class Test> bool any_point(const Box& in, Test test) {
    // Boxes that do not overlap give a common box with its sides swapped. One of zero width or
    // height still passes and is searched along its line.
    if (in.right < in.left || in.bottom < in.top) return false;
    // A width of 10 gives 4 columns, so points at 0, 2.5, 5, 7.5 and 10: both edges are included.
    // The added 2 keeps the divisor above zero. The cap of 64 limits the work to 65 by 65 points,
    // so the steps grow in large boxes: 8 units at a width of 512.
    const int columns = std::min(int(in.width() / 4) + 2, 64), rows = std::min(int(in.height() / 4) + 2, 64);
    for (int row = 0; row <= rows; ++row)
        for (int column = 0; column <= columns; ++column)
            if (test(Point{mix(in.left, in.right, double(column) / columns),
                           mix(in.top, in.bottom, double(row) / rows)}))
                return true;
    return false;
}
Box common(const Box& a, const Box& b) {
    return {std::max(a.left, b.left), std::max(a.top, b.top), std::min(a.right, b.right), std::min(a.bottom, b.bottom)};
}
}

bool covers(const Instance& one, Point p) {
    const Placement at = one.placement();
    // A hit box replaces the shape entirely, so it is asked first. It is given in the object's own
    // coordinates, hence the way back from the room.
    if (one.hit_box) return one.hit_box->has(at.from_room(p));
    if (one.has_skeleton()) return one.skeleton().covers(at, p);
    return one.picture() && picture_covers(one.picture(), int(one.frame), at.from_room(p));
}

bool shows(const Instance& one, Point p) {
    // Unlike covers(), this ignores the hit box and asks whether the object is drawn at all.
    if (!one.visible || at_most(one.alpha, 0) || !one.picture()) return false;
    if (one.has_skeleton()) return one.skeleton().covers(one.placement(), p);
    return picture_covers(one.picture(), int(one.frame), one.placement().from_room(p));
}

bool touches(const Instance& a, const Instance& b) { return a.bounds().touches(b.bounds()); }
bool touches_exactly(const Instance& a, const Instance& b) {
    // Both must cover the same point; shapes that merely share the area of their boxes do not
    // count.
    return any_point(common(a.bounds(), b.bounds()), [&](Point p) { return covers(a, p) && covers(b, p); });
}
bool touches_exactly(const Instance& one, const Box& box) {
    return any_point(common(one.bounds(), box), [&](Point p) { return covers(one, p); });
}
bool touches_exactly(const Instance& one, Point middle, double radius) {
    return touches_ellipse(one, Box::around(middle, 2 * radius, 2 * radius));
}
bool touches_ellipse(const Instance& one, const Box& box) {
    return any_point(common(one.bounds(), box), [&](Point p) {
        const Point from_middle = p - box.middle();
        // Dividing by the full width and height puts the rim at 0.5: in a box 40 wide, a point 20
        // to the right of the middle is just inside.
        return std::hypot(from_middle.x / box.width(), from_middle.y / box.height()) <= 0.5 && covers(one, p);
    });
}

bool touches(const Box& box, Point middle, double radius) {
    // Clamping gives the point of the box nearest to the middle. For a middle inside the box that
    // is the middle itself, at distance 0.
    return distance(middle, {std::clamp(middle.x, box.left, box.right), std::clamp(middle.y, box.top, box.bottom)}) <=
           radius;
}

bool touches(const Box& box, Point from, Point to) {
    // The part of the line that lies between both pairs of sides.
    double enter = 0, leave = 1;
    // Narrows the shares of the line from `enter` to `leave` by one pair of sides. From 0 to 10
    // with sides at 4 and 6, 0.4 to 0.6 remains. Both calls narrow the same range, so the line
    // must be between both pairs at once.
    const auto cut = [&](double start, double way, double low, double high) {
        if (way == 0) return start >= low && start <= high;
        // A line that runs left or up meets the far side first, so the two are put in order.
        const auto [first, last] = std::minmax({(low - start) / way, (high - start) / way});
        enter = std::max(enter, first), leave = std::min(leave, last);
        return enter <= leave;
    };
    return cut(from.x, to.x - from.x, box.left, box.right) && cut(from.y, to.y - from.y, box.top, box.bottom);
}

double gap(const Box& a, const Box& b) {
    // An axis on which the boxes overlap counts as 0. Gaps of 3 across and 4 down give 5, from
    // corner to corner.
    const double x = std::max({a.left - b.right, b.left - a.right, 0.0});
    const double y = std::max({a.top - b.bottom, b.top - a.bottom, 0.0});
    return std::hypot(x, y);
}
