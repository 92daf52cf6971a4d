// The search for the shortest way, and its straightening.
#include "minigames/location4/ant/ways.h"

#include "engine/graphics/draw.h"
#include "engine/math/polygon.h"
#include "engine/world/hits.h"

#include <limits>
#include <queue>

namespace {
constexpr double out_of_the_way = 24; // how far inside an obstacle an ant may be standing

double distance_to(Point p, Point from, Point to) {
    const Point way = to - from;
    const double square = way.x * way.x + way.y * way.y;
    const double share = square > 0 ? ((p.x - from.x) * way.x + (p.y - from.y) * way.y) / square : 0;
    return distance(p, mix(from, to, std::clamp(share, 0.0, 1.0)));
}
}

WayGrid::WayGrid(const Box& area)
    : area_(area), width_(int(area.width() / cell_size)), height_(int(area.height() / cell_size)),
      free_(std::size_t(width_ * height_)) {}

int WayGrid::cell_at(Point p) const {
    const int column = int(std::floor((p.x - area_.left) / cell_size)),
              row = int(std::floor((p.y - area_.top) / cell_size));
    return column < 0 || row < 0 || column >= width_ || row >= height_ ? -1 : row * width_ + column;
}
Point WayGrid::middle(int cell) const {
    return {area_.left + (cell % width_ + 0.5) * cell_size, area_.top + (cell / width_ + 0.5) * cell_size};
}
bool WayGrid::is_free(Point p) const {
    const int cell = cell_at(p);
    return cell >= 0 && free_[cell];
}

void WayGrid::mark(const Box& where, bool free, const std::function<bool(Point)>& covers) {
    for (double y = where.top; y <= where.bottom + cell_size; y += cell_size)
        for (double x = where.left; x <= where.right + cell_size; x += cell_size)
            if (const int cell = cell_at({x, y}); cell >= 0 && covers(middle(cell))) free_[cell] = free;
}
void WayGrid::dig_floor(std::span<const Point> polygon) {
    Box around{polygon[0].x, polygon[0].y, polygon[0].x, polygon[0].y};
    for (const Point corner : polygon) around = around.with(corner);
    mark(around, true, [&](Point p) { return inside(polygon, p); });
}
void WayGrid::dig_tunnel(std::span<const Point> line, double radius) {
    for (std::size_t n = 1; n < line.size(); ++n) {
        const Point from = line[n - 1], to = line[n];
        const Box around = Box{from.x, from.y, from.x, from.y}.with(to).grown(radius);
        mark(around, true, [&](Point p) { return distance_to(p, from, to) <= radius; });
    }
}
void WayGrid::block(const Box& thing) {
    const Point heart = thing.middle();
    mark(thing, false,
         [&](Point p) { return std::hypot((p.x - heart.x) / thing.width(), (p.y - heart.y) / thing.height()) <= 0.5; });
}

int WayGrid::nearest_free(Point p) const {
    if (is_free(p)) return cell_at(p);
    for (double away = cell_size; away <= out_of_the_way; away += cell_size)
        for (int turn = 0; turn < 360; turn += 15)
            if (const Point there = p + toward(turn, away); is_free(there)) return cell_at(there);
    return -1;
}

std::vector<Point> WayGrid::find(Point from, Point to) const {
    const int start = nearest_free(from), goal = cell_at(to);
    if (start < 0 || !is_free(to)) return {};
    struct Open {
        double length;
        int cell;
        bool operator<(const Open& other) const { return length > other.length; } // the shortest comes first
    };
    std::priority_queue<Open> open;
    std::vector<float> reached(free_.size(), std::numeric_limits<float>::max());
    std::vector<int> came_from(free_.size(), -1);
    const auto left = [&](int cell) { return distance(middle(cell), middle(goal)) / cell_size; };
    reached[start] = 0;
    open.push({left(start), start});
    while (!open.empty() && open.top().cell != goal) {
        const int cell = open.top().cell;
        open.pop();
        for (int dy = -1; dy <= 1; ++dy)
            for (int dx = -1; dx <= 1; ++dx) {
                const int column = cell % width_ + dx, row = cell / width_ + dy;
                if (column < 0 || row < 0 || column >= width_ || row >= height_) continue;
                const int next = row * width_ + column;
                const float length = reached[cell] + float(dx && dy ? std::numbers::sqrt2 : 1);
                if (!free_[next] || length >= reached[next]) continue;
                reached[next] = length;
                came_from[next] = cell;
                open.push({length + left(next), next});
            }
    }
    if (open.empty()) return {};
    std::vector<Point> way{to};
    for (int cell = came_from[goal]; cell >= 0; cell = came_from[cell]) way.push_back(middle(cell));
    way.push_back(from);
    std::reverse(way.begin(), way.end());
    return straighten(way);
}

bool WayGrid::sees(Point from, Point to) const {
    const double steps = std::ceil(distance(from, to) / cell_size);
    for (double n = 1; n < steps; ++n)
        if (!is_free(mix(from, to, n / steps))) return false;
    return true;
}
/// Going from cell to cell would be a zigzag; ants walk straight on as far as they can see.
std::vector<Point> WayGrid::straighten(const std::vector<Point>& way) const {
    std::vector<Point> legs{way.front()};
    for (std::size_t n = 2; n < way.size(); ++n)
        if (!sees(legs.back(), way[n])) legs.push_back(way[n - 1]);
    legs.push_back(way.back());
    return legs;
}

void WayGrid::draw_earth(Ink ink) const {
    for (int cell = 0; cell < int(free_.size()); ++cell)
        if (!free_[cell]) draw_box(Box::around(middle(cell), cell_size, cell_size), ink);
}
