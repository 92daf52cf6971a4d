// What touches what: boxes, exact shapes, circles, lines, polygons.
#pragma once

#include "engine/world/world.h"

/// Exact shape of the picture or the present pose; an object with a hit box has only that.
bool covers(const Instance&, Point);

/// Whether part of it can be seen there, even if that part cannot be touched.
bool shows(const Instance&, Point);

bool touches(const Instance&, const Instance&);         // boxes
bool touches_exactly(const Instance&, const Instance&); // shapes
bool touches_exactly(const Instance&, const Box&);
bool touches_exactly(const Instance&, Point middle, double radius);
/// The ellipse that fills the box.
bool touches_ellipse(const Instance&, const Box&);
bool touches(const Box&, Point middle, double radius);
bool touches(const Box&, Point from, Point to); // a line
/// The gap between two boxes; 0 when they touch.
double gap(const Box&, const Box&);

/// Would it touch one of these if it stood there? Gives the first in creation order.
template <class T> T* would_touch(Instance& who, Point there) {
    const Box box = who.bounds().moved(there.x - who.x, there.y - who.y);
    for (auto& other : all<T>())
        if (&other != &who && box.touches(other.bounds())) return &other;
    return nullptr;
}

/// All of a kind for which the test holds, nearest to the point first.
template <class T, class Test> std::vector<T*> nearest_first(Point from, Test test) {
    std::vector<T*> found;
    for (auto& one : all<T>())
        if (test(one)) found.push_back(&one);
    std::stable_sort(found.begin(), found.end(),
                     [&](T* a, T* b) { return distance(from, a->place()) < distance(from, b->place()); });
    return found;
}
