// Points, boxes, angles, and comparing of real numbers that were added up.
#pragma once

#include <algorithm>
#include <cmath>
#include <numbers>

/// Everything counts its time in steps.
inline constexpr int second = 60;

/// Adding 0.1 ten times must give 1, so sums are compared through the functions below.
inline constexpr double tolerance = 0.00001;
constexpr bool same(double a, double b) { return a - b <= tolerance && b - a <= tolerance; }
constexpr bool less(double a, double b) { return a < b - tolerance; }
constexpr bool at_least(double a, double b) { return a >= b - tolerance; }
constexpr bool at_most(double a, double b) { return a <= b + tolerance; }

/// One step from `from` toward `to`, no longer than `most`.
constexpr double toward_by(double from, double to, double most) { return from + std::clamp(to - from, -most, most); }
constexpr double mix(double from, double to, double share) { return from + (to - from) * share; }

struct Point {
    double x = 0, y = 0;
    friend constexpr Point operator+(Point a, Point b) { return {a.x + b.x, a.y + b.y}; }
    friend constexpr Point operator-(Point a, Point b) { return {a.x - b.x, a.y - b.y}; }
    friend constexpr Point operator*(Point a, double n) { return {a.x * n, a.y * n}; }
    friend constexpr bool operator==(Point, Point) = default;
};

constexpr Point mix(Point from, Point to, double share) { return from + (to - from) * share; }

// Directions are degrees, counter-clockwise from the right, on a screen whose y grows downward.
inline double radians(double degrees) { return degrees * std::numbers::pi / 180; }
inline double distance(Point a, Point b) { return std::hypot(b.x - a.x, b.y - a.y); }
inline double direction(Point from, Point to) {
    const double turn = std::atan2(from.y - to.y, to.x - from.x) * 180 / std::numbers::pi;
    return turn < 0 ? turn + 360 : turn;
}
inline Point toward(double direction, double length) {
    return {std::cos(radians(direction)) * length, -std::sin(radians(direction)) * length};
}
/// The shorter turn from one direction to another, -180 to 180.
inline double turn_between(double from, double to) { return std::remainder(to - from, 360); }

struct Box {
    double left = 0, top = 0, right = 0, bottom = 0;

    static constexpr Box around(Point middle, double width, double height) {
        return {middle.x - width / 2, middle.y - height / 2, middle.x + width / 2, middle.y + height / 2};
    }
    constexpr double width() const { return right - left; }
    constexpr double height() const { return bottom - top; }
    constexpr Point middle() const { return {(left + right) / 2, (top + bottom) / 2}; }
    constexpr bool empty() const { return right <= left || bottom <= top; }
    constexpr bool has(Point p) const { return p.x >= left && p.x <= right && p.y >= top && p.y <= bottom; }
    constexpr bool touches(const Box& o) const {
        return left <= o.right && o.left <= right && top <= o.bottom && o.top <= bottom;
    }
    constexpr Box grown(double by) const { return {left - by, top - by, right + by, bottom + by}; }
    constexpr Box moved(double dx, double dy) const { return {left + dx, top + dy, right + dx, bottom + dy}; }
    constexpr Box with(Point p) const {
        return {std::min(left, p.x), std::min(top, p.y), std::max(right, p.x), std::max(bottom, p.y)};
    }
    friend constexpr bool operator==(const Box&, const Box&) = default;
};

/// Where and how something stands in the room. A negative scale mirrors.
struct Placement {
    double x = 0, y = 0;
    double xscale = 1, yscale = 1;
    double angle = 0;

    /// The point in the room for a point of the picture, which is measured from the picture's origin.
    Point to_room(Point p) const {
        const double c = std::cos(radians(angle)), s = std::sin(radians(angle));
        p = {p.x * xscale, p.y * yscale};
        return {x + p.x * c + p.y * s, y - p.x * s + p.y * c};
    }
    Point from_room(Point p) const {
        const double c = std::cos(radians(angle)), s = std::sin(radians(angle));
        p = {p.x - x, p.y - y};
        return {(p.x * c - p.y * s) / xscale, (p.x * s + p.y * c) / yscale};
    }
};
