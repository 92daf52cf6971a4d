// Paths: measured once, so that a position is found quickly.
#include "engine/math/path.h"

namespace {
// Turns points into straight legs and finds the place and speed at a share of the whole length.
// The constructor replaces a smooth path by short legs, then sums their lengths in reached_, which
// find() searches.
constexpr int legs_a_bend = 16;

/// The curve from b to c, whose directions at both ends follow from a and d (Catmull and Rom's).
Point bend(Point a, Point b, Point c, Point d, double t) {
    return (b * 2 + (c - a) * t + (a * 2 - b * 5 + c * 4 - d) * (t * t) + (b * 3 - a - c * 3 + d) * (t * t * t)) * 0.5;
}
}

Path::Path(std::vector<PathPoint> points, bool smooth) : points_(std::move(points)) {
    if (smooth && points_.size() > 2) {
        const int last = int(points_.size()) - 1;
        // The end points stand in for their missing neighbours.
        const auto at = [&](int i) { return points_[std::clamp(i, 0, last)].at; };
        std::vector<PathPoint> legs;
        for (int i = 0; i < last; ++i)
            for (int n = 0; n < legs_a_bend; ++n) {
                const double t = double(n) / legs_a_bend;
                legs.push_back(
                    {bend(at(i - 1), at(i), at(i + 1), at(i + 2), t), mix(points_[i].speed, points_[i + 1].speed, t)});
            }
        // t stops at 15/16, so the last point is added here: 3 points become 33.
        legs.push_back(points_.back());
        points_ = std::move(legs);
    }
    reached_.assign(points_.size(), 0);
    for (std::size_t i = 1; i < points_.size(); ++i)
        reached_[i] = reached_[i - 1] + distance(points_[i - 1].at, points_[i].at);
    length_ = points_.empty() ? 0 : reached_.back();
}

PathPoint Path::find(double position) const {
    if (points_.empty()) return {};
    const double way = std::clamp(position, 0.0, 1.0) * length_;
    // With 0, 10 and 30 reached, position 0.5 is way 15, a quarter into the second leg. Being
    // strictly beyond way, next skips legs without length, so the share never divides by zero.
    const auto next = std::upper_bound(reached_.begin(), reached_.end(), way) - reached_.begin();
    if (next == std::ptrdiff_t(points_.size())) return points_.back(); // exactly there, without rounding
    const PathPoint &from = points_[next - 1], &to = points_[next];
    const double share = (way - reached_[next - 1]) / (reached_[next] - reached_[next - 1]);
    return {mix(from.at, to.at, share), mix(from.speed, to.speed, share)};
}
