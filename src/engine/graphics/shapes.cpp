// Draws boxes, disks, rings, sectors and lines. Their edges fade over one pixel, which makes them smooth.
#include "engine/graphics/renderer.h"

namespace {
/// Fills a grid of corners, cell by cell. `corner(row, column)` gives each.
template <class Tell> void fill_grid(int rows, int columns, Tell corner) {
    std::vector<Vertex> vertices;
    std::vector<std::uint16_t> triangles;
    vertices.reserve(std::size_t(rows) * columns);
    triangles.reserve(std::size_t(rows - 1) * (columns - 1) * 6);
    for (int row = 0; row < rows; ++row)
        for (int column = 0; column < columns; ++column) {
            const Corner c = corner(row, column);
            const auto alpha = to_byte(c.ink.alpha);
            vertices.push_back(
                {float(c.at.x), float(c.at.y), 0.5f, 0.5f, c.ink.tint.red, c.ink.tint.green, c.ink.tint.blue, alpha});
            if (row == 0 || column == 0) continue;
            const int here = row * columns + column;
            for (const int n : {here - columns - 1, here - columns, here, here - columns - 1, here, here - 1})
                triangles.push_back(std::uint16_t(n));
        }
    draw_triangles(pixel_picture(), 0, vertices, triangles);
}

/// The width over which an edge fades. Where drawing replaces what is there, a fading edge would leave a seam.
double edge() { return renderer::blend() == Blend::off ? 0 : renderer::pixel(); }

/// Along a line: where something begins, is full, stops being full, and ends.
struct Span {
    std::array<double, 4> at;
    double full = 1;

    Span(double from, double to) {
        const double fade = edge() / 2, middle = (from + to) / 2;
        if (to - from >= 2 * fade) {
            at = {from - fade, from + fade, to - fade, to + fade};
        } else { // thinner than a pixel: fainter instead
            at = {middle - 2 * fade, middle, middle, middle + 2 * fade};
            full = std::max(0.0, (to - from) / (2 * fade));
        }
    }
    double strength(double x) const {
        if (x < at[0] || x > at[3]) return 0;
        if (x >= at[1] && x <= at[2]) return full;
        return full * (x < at[1] ? (x - at[0]) / (at[1] - at[0]) : (at[3] - x) / (at[3] - at[2]));
    }
};

Ink weaker(Ink ink, double strength) { return {ink.tint, ink.alpha * strength}; }

/// `box` is measured from the placement.
void fill_box(const Box& box, const Placement& at, Ink ink) {
    const Span across(box.left, box.right), down(box.top, box.bottom);
    fill_grid(4, 4, [&](int row, int column) {
        const Point p{across.at[std::size_t(column)], down.at[std::size_t(row)]};
        const double strength = (column % 3 ? across.full : edge() == 0) * (row % 3 ? down.full : edge() == 0);
        return Corner{at.to_room(p), {}, weaker(ink, strength)};
    });
}

/// One of the circles that a round shape is made of: its distance from the middle, and the ink there.
struct Circle {
    double radius;
    Ink ink;
};

int steps_around(double radius, double sweep) {
    const double pixels = std::max(1.0, radius / renderer::pixel());
    const double step = 2 * std::acos(1 - std::min(0.5, 0.05 / pixels)); // at most 0.05 pixels off the true line
    return std::clamp(int(std::ceil(radians(sweep) / step)), 3, 720);
}

void fill_circles(Point middle, std::span<const Circle> circles) {
    const int steps = steps_around(circles.back().radius, 360);
    fill_grid(steps + 1, int(circles.size()), [&](int row, int column) {
        const Circle& circle = circles[std::size_t(column)];
        return Corner{middle + toward(360.0 * (row % steps) / steps, circle.radius), {}, circle.ink};
    });
}
}

void draw_box(const Box& box, Ink ink) {
    if (renderer::ready()) fill_box(box, {}, ink);
}

void draw_line(Point from, Point to, Ink ink, double width) {
    if (!renderer::ready()) return;
    fill_box({0, -width / 2, distance(from, to), width / 2}, {from.x, from.y, 1, 1, direction(from, to)}, ink);
}

void draw_box_outline(const Box& box, Ink ink, double width) {
    if (!renderer::ready()) return;
    const Box outer = box.grown(width / 2), inner = box.grown(-width / 2);
    if (inner.empty()) return draw_box(outer, ink);
    const Span across(outer.left, outer.right), down(outer.top, outer.bottom);
    const Span hole_across(inner.left, inner.right), hole_down(inner.top, inner.bottom);
    const auto lines = [](const Span& one, const Span& other) {
        std::array<double, 8> all;
        std::copy_n(other.at.begin(), 4, std::copy_n(one.at.begin(), 4, all.begin()));
        std::sort(all.begin(), all.end());
        return all;
    };
    const auto x = lines(across, hole_across), y = lines(down, hole_down);
    fill_grid(8, 8, [&](int row, int column) {
        const Point p{x[std::size_t(column)], y[std::size_t(row)]};
        const double strength =
            across.strength(p.x) * down.strength(p.y) - hole_across.strength(p.x) * hole_down.strength(p.y);
        return Corner{p, {}, weaker(ink, strength)};
    });
}

void draw_disk(Point middle, double radius, Ink ink) {
    if (!renderer::ready() || radius <= 0) return;
    const Span across(-radius, radius);
    const Ink full = weaker(ink, across.full);
    fill_circles(middle, std::array<Circle, 3>{{{0, full}, {across.at[2], full}, {across.at[3], weaker(ink, 0)}}});
}

void draw_ring(Point middle, double radius, Ink ink, double width) {
    if (!renderer::ready() || radius <= 0) return;
    if (width >= 2 * radius) return draw_disk(middle, radius + width / 2, ink);
    const Span line(radius - width / 2, radius + width / 2);
    const Ink full = weaker(ink, line.full), none = weaker(ink, 0);
    fill_circles(middle, std::array<Circle, 4>{
                             {{line.at[0], none}, {line.at[1], full}, {line.at[2], full}, {line.at[3], none}}});
}

void draw_sector(Point middle, double radius, double from, double to, Ink middle_ink, Ink rim_ink) {
    const double sweep = std::min(360.0, to - from < 0 ? to - from + 360 * std::ceil((from - to) / 360) : to - from);
    if (!renderer::ready() || radius <= 0 || sweep <= 0) return;
    const Span across(-radius, radius);
    const std::array<Circle, 3> circles{{{0, middle_ink}, {across.at[2], rim_ink}, {across.at[3], weaker(rim_ink, 0)}}};
    if (sweep == 360) return fill_circles(middle, circles);

    // Two more rows, one beyond each straight side, let the sides fade, too.
    const int steps = steps_around(radius, sweep);
    fill_grid(steps + 3, 3, [&](int row, int column) {
        const Circle& circle = circles[std::size_t(column)];
        const double turn = from + sweep * std::clamp(row - 1, 0, steps) / steps;
        const Point p = middle + toward(turn, circle.radius);
        if (row == 0) return Corner{p + toward(turn - 90, edge()), {}, weaker(circle.ink, 0)};
        if (row == steps + 2) return Corner{p + toward(turn + 90, edge()), {}, weaker(circle.ink, 0)};
        return Corner{p, {}, circle.ink};
    });
}
