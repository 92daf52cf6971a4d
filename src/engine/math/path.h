// Paths of points, and the motion along them.
#pragma once

#include "engine/math/numbers.h"

#include <vector>

struct PathPoint {
    Point at;
    double speed = 1; // share of the mover's speed around this point
};

class Path {
  public:
    Path() = default;
    explicit Path(std::vector<PathPoint> points, bool smooth = false);

    bool empty() const { return points_.empty(); }
    double length() const { return length_; }
    /// 0 is the first point, 1 the last.
    Point at(double position) const { return find(position).at; }
    double speed_at(double position) const { return find(position).speed; }
    const std::vector<PathPoint>& points() const { return points_; }

  private:
    PathPoint find(double position) const;
    std::vector<PathPoint> points_; // a smooth path is kept as its many short legs
    std::vector<double> reached_;   // length of the way up to each point
    double length_ = 0;
};
