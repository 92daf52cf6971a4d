// Where ants can walk, cell by cell, and the shortest way between two points.
#pragma once

#include "engine/graphics/color.h"
#include "engine/math/numbers.h"

#include <functional>
#include <span>
#include <vector>

/// It begins as solid earth.
class WayGrid {
  public:
    explicit WayGrid(const Box& area);

    void dig_floor(std::span<const Point> polygon);
    void dig_tunnel(std::span<const Point> line, double radius);
    /// Something stands there now: blocks the ellipse that fills the box.
    void block(const Box&);

    bool is_free(Point) const;
    /// Empty if there is no way. An ant standing inside an obstacle first walks out of it.
    std::vector<Point> find(Point from, Point to) const;
    /// Draws the places where ants cannot walk.
    void draw_earth(Ink) const;

  private:
    static constexpr double cell_size = 2;
    void mark(const Box&, bool free, const std::function<bool(Point)>& covers);
    int cell_at(Point) const; // -1 outside
    Point middle(int cell) const;
    int nearest_free(Point) const;
    bool sees(Point from, Point to) const;
    std::vector<Point> straighten(const std::vector<Point>&) const;

    Box area_;
    int width_, height_;
    std::vector<bool> free_;
};
