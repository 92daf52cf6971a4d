// Finds opaque and clear areas in pictures, and lays them where a frame has them.
#include "engine/graphics/cover.h"

#include <cstring>
#include <utility>

namespace {
/// Pixels. A cell counts with its neighbours, since each pixel that is drawn mixes several, of smaller copies too.
constexpr int cell = 8;
constexpr int most_areas = 6;

class Cells {
  public:
    struct Area {
        int left = 0, top = 0, right = 0, bottom = 0;
        int size() const { return (right - left) * (bottom - top); }
    };

    Cells(int width, int height) : width(width), height(height), set_(std::size_t(width) * height, true) {}
    bool has(int x, int y) const { return set_[std::size_t(y) * width + x]; }
    void remove(const Area& area) {
        for (int y = std::max(area.top, 0); y < std::min(area.bottom, height); ++y)
            for (int x = std::max(area.left, 0); x < std::min(area.right, width); ++x)
                set_[std::size_t(y) * width + x] = false;
    }

    /// Each row is the floor of columns; the largest box on it ends where a column is lower than the one before.
    Area largest() const {
        Area best;
        std::vector<int> high(std::size_t(width) + 1);
        std::vector<std::pair<int, int>> rising; // where a box begins, and how high it is
        for (int y = 0; y < height; ++y) {
            for (int x = 0; x < width; ++x) high[std::size_t(x)] = has(x, y) ? high[std::size_t(x)] + 1 : 0;
            for (int x = 0; x <= width; ++x) {
                int left = x;
                while (!rising.empty() && rising.back().second >= high[std::size_t(x)]) {
                    left = rising.back().first;
                    const Area box{left, y + 1 - rising.back().second, x, y + 1};
                    if (box.size() > best.size()) best = box;
                    rising.pop_back();
                }
                rising.emplace_back(left, high[std::size_t(x)]);
            }
            rising.clear();
        }
        return best;
    }

    const int width, height;

  private:
    std::vector<char> set_;
};

enum class Cell { opaque, clear, mixed };
Cell look_at(const Pixels& pixels, int column, int row) {
    const int right = std::min((column + 1) * cell, pixels.width), bottom = std::min((row + 1) * cell, pixels.height);
    std::uint32_t in_all = ~0u, in_any = 0; // whole pixels at once
    for (int y = row * cell; y < bottom; ++y)
        for (int x = column * cell; x < right; ++x) {
            std::uint32_t pixel = 0;
            std::memcpy(&pixel, &pixels.bytes[(std::size_t(y) * pixels.width + x) * 4], sizeof pixel);
            in_all &= pixel, in_any |= pixel;
        }
    return in_all >> 24 == 255 ? Cell::opaque : in_any >> 24 == 0 ? Cell::clear : Cell::mixed;
}

std::vector<Box> largest_areas(const Pixels& pixels, Cells cells) {
    std::vector<Box> areas;
    while (areas.size() < most_areas) {
        const Cells::Area found = cells.largest();
        if (found.size() * 64 < cells.width * cells.height || found.size() == 0) break;
        cells.remove(found);
        const auto across = [&](int x) { return std::min(1.0, double(x) * cell / pixels.width); };
        const auto down = [&](int y) { return std::min(1.0, double(y) * cell / pixels.height); };
        areas.push_back({across(found.left), down(found.top), across(found.right), down(found.bottom)});
    }
    return areas;
}
}

Areas find_areas(const Pixels& pixels) {
    Cells opaque((pixels.width + cell - 1) / cell, (pixels.height + cell - 1) / cell), clear = opaque;
    for (int y = 0; y < opaque.height; ++y)
        for (int x = 0; x < opaque.width; ++x) {
            const Cell what = look_at(pixels, x, y);
            const Cells::Area with_neighbours{x - 1, y - 1, x + 2, y + 2};
            if (what != Cell::opaque) opaque.remove(with_neighbours);
            if (what != Cell::clear) clear.remove(with_neighbours);
        }
    return {largest_areas(pixels, std::move(opaque)), largest_areas(pixels, std::move(clear))};
}

// --- in a frame -------------------------------------------------------------------------------------------------

namespace {
/// A triangle, of which more and more is cut off.
class Shape {
  public:
    Shape(const Vertex& a, const Vertex& b, const Vertex& c) : corners_{a, b, c} {}

    void keep_within(const Box& area) {
        cut(&Vertex::u, float(area.left), 1);
        cut(&Vertex::u, float(area.right), -1);
        cut(&Vertex::v, float(area.top), 1);
        cut(&Vertex::v, float(area.bottom), -1);
    }

    /// All sides move inwards, so that it covers no pixel which the triangle lacks. False when little remains.
    bool shrink(double by) {
        if (count_ < 3) return false;
        Point middle;
        for (int i = 0; i < count_; ++i) middle = middle + at(i) * (1.0 / count_);
        double nearest = INFINITY;
        for (int i = 0; i < count_; ++i) {
            const Point side = at(i + 1) - at(i), to_middle = middle - at(i);
            const double length = std::hypot(side.x, side.y);
            if (length > 0) nearest = std::min(nearest, std::abs(side.x * to_middle.y - side.y * to_middle.x) / length);
        }
        if (nearest < 10 * by) return false;
        for (int i = 0; i < count_; ++i) {
            const Point p = mix(at(i), middle, by / nearest);
            corners_[std::size_t(i)].x = float(p.x), corners_[std::size_t(i)].y = float(p.y);
        }
        return true;
    }

    void add_to(Cover& cover) const {
        const std::size_t first = cover.vertices.size();
        if (first + std::size_t(count_) > 0xffff) return;
        cover.vertices.insert(cover.vertices.end(), corners_.begin(), corners_.begin() + count_);
        for (int i = 2; i < count_; ++i)
            for (const int n : {0, i - 1, i}) cover.triangles.push_back(std::uint16_t(first + std::size_t(n)));
    }

  private:
    Point at(int i) const {
        const Vertex& v = corners_[std::size_t(i % count_)];
        return {v.x, v.y};
    }

    /// Keeps what lies beyond the limit, or before it where `side` is -1.
    void cut(float Vertex::*axis, float limit, float side) {
        const auto uncut = corners_;
        const int count = std::exchange(count_, 0);
        for (int i = 0; i < count; ++i) {
            const Vertex &a = uncut[std::size_t(i)], &b = uncut[std::size_t((i + 1) % count)];
            const float beyond_a = (a.*axis - limit) * side, beyond_b = (b.*axis - limit) * side;
            if (beyond_a >= 0) corners_[std::size_t(count_++)] = a;
            if ((beyond_a >= 0) == (beyond_b >= 0)) continue;
            const float part = beyond_a / (beyond_a - beyond_b);
            corners_[std::size_t(count_++)] = {std::lerp(a.x, b.x, part), std::lerp(a.y, b.y, part),
                                               std::lerp(a.u, b.u, part), std::lerp(a.v, b.v, part)};
        }
    }

    std::array<Vertex, 8> corners_; // each cut adds one at most
    int count_ = 3;
};

bool may_hide(const DrawnFrame::Look& look) {
    const bool all = look.channels == std::array{true, true, true, true};
    return all && (look.blend == Blend::normal || look.blend == Blend::off);
}

double common_area(const Box& a, const Box& b) {
    const double width = std::min(a.right, b.right) - std::max(a.left, b.left);
    const double height = std::min(a.bottom, b.bottom) - std::max(a.top, b.top);
    return std::max(width, 0.0) * std::max(height, 0.0);
}

bool lies_on_much(const DrawnFrame& frame, std::size_t piece, double pixels) {
    const Box box = frame[piece].box.grown(-2); // without the rims of both
    for (std::size_t i = 0; i < piece; ++i)
        if (common_area(frame[i].box, box) >= pixels) return true;
    return false;
}
}

std::vector<Cover> covers(const DrawnFrame& frame, const AreasOf& areas_of) {
    std::vector<Cover> all;
    const double least = frame.whole().width() * frame.whole().height() / 64;
    std::size_t last = 0;
    for (std::size_t i = 1; i < frame.size(); ++i) {
        const DrawnFrame::Piece piece = frame[i];
        if (common_area(piece.box, frame.whole()) < least || !may_hide(piece.look)) continue;
        const std::vector<Box>& areas = areas_of(piece.look.texture).opaque;
        if (areas.empty() || !lies_on_much(frame, i, least)) continue;
        Cover cover{i, {}, {}};
        // Neighbours in a row, as the parts of a road, hide nothing of each other.
        const bool goes_on = !all.empty() && last + 1 == i;
        Cover& into = goes_on ? all.back() : cover;
        for (std::size_t n = 0; n < piece.triangles.size(); n += 3) {
            const auto corner = [&](std::size_t k) { return piece.vertices[piece.triangles[n + k] - piece.first]; };
            const std::array corners{corner(0), corner(1), corner(2)};
            if (corners[0].alpha + corners[1].alpha + corners[2].alpha < 3 * 255) continue;
            for (const Box& area : areas) {
                Shape shape(corners[0], corners[1], corners[2]);
                shape.keep_within(area);
                if (shape.shrink(0.25 * frame.pixel())) shape.add_to(into);
            }
        }
        if (!cover.triangles.empty()) all.push_back(std::move(cover));
        last = i;
    }
    return all;
}

// --- in a picture -----------------------------------------------------------------------------------------------

namespace {
/// Two sides go across and two down: then each area of the picture is a box of the frame.
bool stands_straight(const DrawnFrame::Piece& piece) {
    const auto v = piece.vertices;
    return v.size() == 4 && v[0].y == v[1].y && v[1].x == v[2].x && v[2].y == v[3].y && v[3].x == v[0].x &&
           v[0].v == v[1].v && v[1].u == v[2].u && v[2].v == v[3].v && v[3].u == v[0].u;
}
}

std::vector<Box> holes(const DrawnFrame& frame, const DrawnFrame::Piece& piece, const Areas& areas, const Box& part) {
    std::vector<Box> found;
    if (areas.clear.empty() || piece.look.blend == Blend::off || !stands_straight(piece)) return found;
    // Around a hole the piece is drawn in up to four parts.
    const double least = frame.whole().width() * frame.whole().height() / 64;
    const Vertex &from = piece.vertices[0], &to = piece.vertices[2];
    const auto across = [&](double u) { return mix(from.x, to.x, (u - from.u) / (to.u - from.u)) / frame.pixel(); };
    const auto down = [&](double v) { return mix(from.y, to.y, (v - from.v) / (to.v - from.v)) / frame.pixel(); };
    for (const Box& area : areas.clear) {
        const auto [left, right] = std::minmax({across(area.left), across(area.right)});
        const auto [top, bottom] = std::minmax({down(area.top), down(area.bottom)});
        const Box hole{std::max(std::ceil(left), part.left), std::max(std::ceil(top), part.top),
                       std::min(std::floor(right), part.right), std::min(std::floor(bottom), part.bottom)};
        if (!hole.empty() && hole.width() * hole.height() >= least) found.push_back(hole);
    }
    return found;
}
