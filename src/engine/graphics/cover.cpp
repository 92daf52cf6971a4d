// Finds opaque and clear areas in pictures, and lays them where a frame has them.
#include "engine/graphics/cover.h"

#include <cstring>
#include <utility>

namespace {
/// In pixels. A cell counts only together with its neighbours: each drawn pixel mixes several, of smaller copies too.
constexpr int cell = 8;
// Bounds the work that follows: covers cuts each triangle once for each opaque area, and each hole
// splits boxes further in leave_out.
constexpr int most_areas = 12;

// A grid of flags that starts full. Callers take out what does not count and then ask for the
// largest box that is left.
class Cells {
  public:
    // Right and bottom are the first cells beyond the area, so a default one has size 0.
    struct Area {
        int left = 0, top = 0, right = 0, bottom = 0;
        int size() const { return (right - left) * (bottom - top); }
    };

    Cells(int width, int height) : width(width), height(height), set_(std::size_t(width) * height, true) {}
    bool has(int x, int y) const { return set_[std::size_t(y) * width + x]; }
    // Clips to the grid, because callers pass the surroundings of cells at the rim.
    void remove(const Area& area) {
        for (int y = std::max(area.top, 0); y < std::min(area.bottom, height); ++y)
            for (int x = std::max(area.left, 0); x < std::min(area.right, width); ++x)
                set_[std::size_t(y) * width + x] = false;
    }

    /// Each row is the foot of columns; the largest box on it ends where a column is lower than the one before.
    Area largest() const {
        Area best;
        // The extra column at the end stays 0 high, so it closes the boxes still open at the right
        // side.
        std::vector<int> high(std::size_t(width) + 1);
        std::vector<std::pair<int, int>> rising; // where a box begins, and how high it is
        for (int y = 0; y < height; ++y) {
            // Counts the set cells from this row upwards; a gap starts again at 0.
            for (int x = 0; x < width; ++x) high[std::size_t(x)] = has(x, y) ? high[std::size_t(x)] + 1 : 0;
            for (int x = 0; x <= width; ++x) {
                int left = x;
                // Heights in `rising` grow from front to back. With columns 2, 3, 1, the 1 closes
                // the box of height 3 (size 3) and then that of height 2 (two columns, size 4);
                // the end closes height 1 (size 3), so 4 wins.
                while (!rising.empty() && rising.back().second >= high[std::size_t(x)]) {
                    left = rising.back().first;
                    const Area box{left, y + 1 - rising.back().second, x, y + 1};
                    if (box.size() > best.size()) best = box;
                    rising.pop_back();
                }
                // Begins where the last closed box began, since those columns are at least this
                // high.
                rising.emplace_back(left, high[std::size_t(x)]);
            }
            // The entry of height 0 from the extra column is still there and must not reach the
            // next row.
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
    // The last cells are smaller where a side is no multiple of 8: at a width of 20 the third cell
    // spans 16 to 20.
    const int right = std::min((column + 1) * cell, pixels.width), bottom = std::min((row + 1) * cell, pixels.height);
    // The top byte is alpha, the fourth byte in memory on a little-endian machine. It stays 255
    // through all the ands only if each alpha is 255, and 0 through all the ors only if each is 0.
    // Alphas 255 and 254 give 254, so the cell is mixed.
    std::uint32_t in_all = ~0u, in_any = 0; // whole pixels at once
    for (int y = row * cell; y < bottom; ++y)
        for (int x = column * cell; x < right; ++x) {
            std::uint32_t pixel = 0;
            // Copied, as the bytes need not be aligned for a 32-bit read.
            std::memcpy(&pixel, &pixels.bytes[(std::size_t(y) * pixels.width + x) * 4], sizeof pixel);
            in_all &= pixel, in_any |= pixel;
        }
    return in_all >> 24 == 255 ? Cell::opaque : in_any >> 24 == 0 ? Cell::clear : Cell::mixed;
}

// Takes the largest box again and again. `cells` is a copy of its own, since each find is removed
// to keep the areas from overlapping.
std::vector<Box> largest_areas(const Pixels& pixels, Cells cells) {
    std::vector<Box> areas;
    while (areas.size() < most_areas) {
        const Cells::Area found = cells.largest();
        // Stops below 1/128 of the grid: of 64 by 64 cells, a box of 32 still counts and one of 31
        // does not. The test for 0 ends the loop on a grid without cells, where 0 < 0 is false.
        if (found.size() * 128 < cells.width * cells.height || found.size() == 0) break;
        cells.remove(found);
        // The last cell may reach beyond the picture: 3 cells at a width of 20 would give 24 / 20,
        // so the share stops at 1.
        const auto across = [&](int x) { return std::min(1.0, double(x) * cell / pixels.width); };
        const auto down = [&](int y) { return std::min(1.0, double(y) * cell / pixels.height); };
        areas.push_back({across(found.left), down(found.top), across(found.right), down(found.bottom)});
    }
    return areas;
}

/// Cuts off what lies beyond the line, where `distance` is below 0.
std::vector<Point> cut(const std::vector<Point>& shape, const std::function<double(Point)>& distance) {
    std::vector<Point> left;
    for (std::size_t i = 0; i < shape.size(); ++i) {
        // The last corner is joined to the first again.
        const Point a = shape[i], b = shape[(i + 1) % shape.size()];
        const double at_a = distance(a), at_b = distance(b);
        if (at_a >= 0) left.push_back(a);
        // With distances 3 and -1 the new corner lies 3/4 of the way from a to b. A corner right
        // on the line has a product of 0 and is not added twice.
        if (at_a * at_b < 0) left.push_back(mix(a, b, at_a / (at_a - at_b)));
    }
    return left;
}

// Adds up cross products of neighbouring corners. Positive for shapes that go left top, right top,
// right bottom, left bottom: the unit square gives 2 / 2 = 1. The other way around would be
// negative.
double area(const std::vector<Point>& shape) {
    double twice = 0;
    for (std::size_t i = 0; i < shape.size(); ++i) {
        const Point a = shape[i], b = shape[(i + 1) % shape.size()];
        twice += a.x * b.y - b.x * a.y;
    }
    return twice / 2;
}

/// A box without its clear corners; `size` is the picture's in cells.
std::vector<Point> find_outline(const Cells& clear, Point size) {
    std::vector<Point> seen; // the ends of each row
    for (int y = 0; y < clear.height; ++y) {
        int left = 0, right = clear.width;
        while (left < right && clear.has(left, y)) ++left;
        while (left < right && clear.has(right - 1, y)) --right;
        // A row that is clear throughout has no ends.
        if (left == right) continue;
        for (const int x : {left, right})
            for (const int edge : {y, y + 1}) seen.push_back({std::min(x / size.x, 1.0), std::min(edge / size.y, 1.0)});
    }
    // A picture that is all clear gets no outline, and find_areas then counts it as whole.
    if (seen.empty()) return {};
    std::vector<Point> outline{{0, 0}, {1, 0}, {1, 1}, {0, 1}};
    // Five slopes from each of four corners make 20 cuts. The signs in `from` point inwards from a
    // corner: {-1, 1} belongs to the right top one.
    for (const Point slope : {Point{1, 1}, {2, 1}, {1, 2}, {3, 1}, {1, 3}})
        for (const Point from : {Point{1, 1}, {-1, 1}, {-1, -1}, {1, -1}}) {
            const auto along = [&](Point p) { return p.x * slope.x * from.x + p.y * slope.y * from.y; };
            // The line moves in until it touches the first seen point, so no seen point is ever
            // cut off.
            double nearest = INFINITY;
            for (const Point p : seen) nearest = std::min(nearest, along(p));
            outline = cut(outline, [&](Point p) { return along(p) - nearest; });
        }
    // An outline that leaves out a tenth of the picture or less is dropped.
    return area(outline) < 0.9 ? outline : std::vector<Point>{};
}

/// Fills `left` with boxes side by side that make up `box` without its clear parts.
void leave_out(std::span<const Box> clear, const Box& box, std::vector<Box>& left) {
    // Pieces without any extent end here, and a hole at the rim of a box makes several.
    if (box.empty()) return;
    if (clear.empty()) return left.push_back(box);
    // A hole outside the box shrinks to nothing at its side; the pieces around it still make up
    // the whole box.
    const Box hole{std::clamp(clear[0].left, box.left, box.right), std::clamp(clear[0].top, box.top, box.bottom),
                   std::clamp(clear[0].right, box.left, box.right), std::clamp(clear[0].bottom, box.top, box.bottom)};
    // Pieces above and below take the full width, those beside only the height of the hole, so
    // none overlap. Each goes on to the remaining holes.
    for (const Box& beside :
         {Box{box.left, box.top, box.right, hole.top}, Box{box.left, hole.top, hole.left, hole.bottom},
          Box{hole.right, hole.top, box.right, hole.bottom}, Box{box.left, hole.bottom, box.right, box.bottom}})
        leave_out(clear.subspan(1), beside, left);
}
}

Areas find_areas(const Pixels& pixels) {
    // Rounds up, so a width of 20 gives 3 cells. Both grids start full, and each cell below takes
    // itself out of at least one.
    Cells opaque((pixels.width + cell - 1) / cell, (pixels.height + cell - 1) / cell), clear = opaque;
    for (int y = 0; y < opaque.height; ++y)
        for (int x = 0; x < opaque.width; ++x) {
            const Cell what = look_at(pixels, x, y);
            // Three by three cells around this one, as right and bottom are not included.
            const Cells::Area with_neighbours{x - 1, y - 1, x + 2, y + 2};
            if (what != Cell::opaque) opaque.remove(with_neighbours);
            if (what != Cell::clear) clear.remove(with_neighbours);
        }
    Areas areas;
    // Has to come before `clear` is moved away below. The size is not rounded, so that cell
    // numbers turn into shares of the real picture.
    areas.outline = find_outline(clear, {double(pixels.width) / cell, double(pixels.height) / cell});
    const double within = areas.outline.empty() ? 1 : area(areas.outline);
    const std::vector<Box> holes = largest_areas(pixels, std::move(clear));
    double in_holes = 0;
    for (const Box& hole : holes) in_holes += hole.width() * hole.height();
    // Boxes must save more than 0.05 beyond what the outline saves. With an outline of 0.8 and
    // holes of 0.3 they are kept, as 0.7 is below 0.75. Holes do not overlap, so their sizes can
    // simply be added.
    if (1 - in_holes < within - 0.05) leave_out(holes, {0, 0, 1, 1}, areas.seen);
    areas.opaque = largest_areas(pixels, std::move(opaque));
    return areas;
}

// --- in a frame -------------------------------------------------------------------------------------------------

namespace {
/// A triangle that is cut down piece by piece.
class Shape {
  public:
    Shape(const Vertex& a, const Vertex& b, const Vertex& c) : corners_{a, b, c} {}

    // Cuts by texture place, and each new corner gets the x and y that go with it.
    void keep_within(const Box& area) {
        cut(&Vertex::u, float(area.left), 1);
        cut(&Vertex::u, float(area.right), -1);
        cut(&Vertex::v, float(area.top), 1);
        cut(&Vertex::v, float(area.bottom), -1);
    }

    /// Moves all sides inwards, so that it covers no pixel that the triangle misses. False when little remains.
    bool shrink(double by) {
        // The cuts may have left nothing, and `at` would then divide by 0.
        if (count_ < 3) return false;
        Point middle;
        for (int i = 0; i < count_; ++i) middle = middle + at(i) * (1.0 / count_);
        double nearest = INFINITY;
        for (int i = 0; i < count_; ++i) {
            // The cross product divided by the side's length is the distance from the middle to
            // that side. Cuts can leave two corners on one spot, hence the test of the length.
            const Point side = at(i + 1) - at(i), to_middle = middle - at(i);
            const double length = std::hypot(side.x, side.y);
            if (length > 0) nearest = std::min(nearest, std::abs(side.x * to_middle.y - side.y * to_middle.x) / length);
        }
        // Also ensures that the share below is at most 1/10, so corners never pass the middle.
        if (nearest < 10 * by) return false;
        for (int i = 0; i < count_; ++i) {
            // Each side moves in by this share of its distance: by 0.25 with the nearest side 5
            // away is 0.05, and a side 20 away moves by 1. Texture places are left as they were.
            const Point p = mix(at(i), middle, by / nearest);
            corners_[std::size_t(i)].x = float(p.x), corners_[std::size_t(i)].y = float(p.y);
        }
        return true;
    }

    void add_to(Mesh& cover) const {
        const std::size_t first = cover.vertices.size();
        // Vertex numbers have 16 bits; a shape that would go beyond them is left out, which merely
        // hides less.
        if (first + std::size_t(count_) > 0xffff) return;
        cover.vertices.insert(cover.vertices.end(), corners_.begin(), corners_.begin() + count_);
        // A fan around corner 0, which fits because cuts keep the shape convex.
        for (int i = 2; i < count_; ++i)
            for (const int n : {0, i - 1, i}) cover.triangles.push_back(std::uint16_t(first + std::size_t(n)));
    }

  private:
    // Wraps around, so that `at(count_)` is the first corner again.
    Point at(int i) const {
        const Vertex& v = corners_[std::size_t(i % count_)];
        return {v.x, v.y};
    }

    /// Keeps what lies beyond the limit, or before it where `side` is -1.
    void cut(float Vertex::*axis, float limit, float side) {
        // Corners are written while others are still to be read, so the cut reads from a copy.
        const auto uncut = corners_;
        const int count = std::exchange(count_, 0);
        for (int i = 0; i < count; ++i) {
            const Vertex &a = uncut[std::size_t(i)], &b = uncut[std::size_t((i + 1) % count)];
            const float beyond_a = (a.*axis - limit) * side, beyond_b = (b.*axis - limit) * side;
            if (beyond_a >= 0) corners_[std::size_t(count_++)] = a;
            // Both ends lie on the same side of the limit, so there is no crossing; past here the
            // difference below cannot be 0.
            if ((beyond_a >= 0) == (beyond_b >= 0)) continue;
            const float part = beyond_a / (beyond_a - beyond_b);
            corners_[std::size_t(count_++)] = {std::lerp(a.x, b.x, part), std::lerp(a.y, b.y, part),
                                               std::lerp(a.u, b.u, part), std::lerp(a.v, b.v, part)};
        }
    }

    // Three corners and four cuts make 7 at most. Another keep_within on the same shape could go
    // beyond 8.
    std::array<Vertex, 8> corners_; // each cut adds one at most
    int count_ = 3;
};

// With these blends an opaque pixel replaces what lies behind it. Shading may change what a pixel
// becomes, so it rules a piece out.
bool may_hide(const DrawnFrame::Look& look) {
    return !look.shading && (look.blend == Blend::normal || look.blend == Blend::off);
}

// Each side is held at 0 by itself, as two negative ones would multiply to a positive area.
double common_area(const Box& a, const Box& b) {
    const double width = std::min(a.right, b.right) - std::max(a.left, b.left);
    const double height = std::min(a.bottom, b.bottom) - std::max(a.top, b.top);
    return std::max(width, 0.0) * std::max(height, 0.0);
}

/// Whether it hides many pixels of the pieces before it, starting at `from`.
bool lies_on_much(const DrawnFrame& frame, std::size_t from, std::size_t piece, double pixels) {
    // Neighbours that overlap by a few pixels at their rims should not count as lying on each
    // other.
    const Box box = frame[piece].box.grown(-4); // without the rims of both
    for (std::size_t i = from; i < piece; ++i)
        if (common_area(frame[i].box, box) >= pixels) return true;
    return false;
}
}

std::vector<Cover> covers(const DrawnFrame& frame, const AreasOf& areas_of) {
    std::vector<Cover> all;
    // For a frame of 1280 by 720 this is 3600 pixels.
    const double least = frame.whole().width() * frame.whole().height() / 256;
    for (std::size_t i = 1; i < frame.size(); ++i) {
        const DrawnFrame::Piece piece = frame[i];
        // These tests are cheap and come before the areas are asked for.
        if (common_area(piece.box, frame.whole()) < least || !may_hide(piece.look)) continue;
        const std::vector<Box>& areas = areas_of(piece.look.texture).opaque;
        if (areas.empty() || !lies_on_much(frame, 0, i, least)) continue;
        Cover cover{i, {}};
        // Things that lie side by side, like the parts of a road, make one cover.
        const bool goes_on = !all.empty() && !lies_on_much(frame, all.back().piece, i, least);
        // `into` may point into `all`, so nothing may be added to `all` while it is in use. When a
        // cover goes on, `cover` stays empty and is not added at the end.
        Cover& into = goes_on ? all.back() : cover;
        for (std::size_t n = 0; n < piece.triangles.size(); n += 3) {
            // Triangle numbers count through the frame, `piece.vertices` from the piece's first
            // vertex.
            const auto corner = [&](std::size_t k) { return piece.vertices[piece.triangles[n + k] - piece.first]; };
            const std::array corners{corner(0), corner(1), corner(2)};
            // The sum reaches 765 only if all three corners are fully opaque.
            if (corners[0].alpha + corners[1].alpha + corners[2].alpha < 3 * 255) continue;
            for (const Box& area : areas) {
                // A new shape for each area, because keep_within cuts it for good.
                Shape shape(corners[0], corners[1], corners[2]);
                shape.keep_within(area);
                // A quarter of a pixel, so shapes whose middle is within 2.5 pixels of a side are
                // dropped.
                if (shape.shrink(0.25 * frame.pixel())) shape.add_to(into.mesh);
            }
        }
        if (!cover.mesh.triangles.empty()) all.push_back(std::move(cover));
    }
    return all;
}

// --- in a picture -----------------------------------------------------------------------------------------------

namespace {
/// Corners go around from the left top one, as draw_picture has them.
bool is_picture(std::span<const Vertex> v) {
    // Texture places have to form an upright rectangle exactly. On screen a parallelogram will do,
    // so turned pictures pass: the sums of opposite corners are equal, give or take rounding.
    return v.size() == 4 && v[0].v == v[1].v && v[1].u == v[2].u && v[2].v == v[3].v && v[3].u == v[0].u &&
           std::abs(v[0].x + v[2].x - v[1].x - v[3].x) < 0.01f && std::abs(v[0].y + v[2].y - v[1].y - v[3].y) < 0.01f &&
           std::all_of(v.begin(), v.end(), [&](const Vertex& one) {
               // Compares red, green, blue and alpha at once, which relies on their lying side by
               // side.
               return std::memcmp(&one.red, &v[0].red, 4) == 0; // its colour
           });
}

class PictureParts {
  public:
    // Keeps references to the first corner and the mesh, so both must outlive it.
    PictureParts(std::span<const Vertex> picture, Mesh& mesh) : corner_(picture[0]), mesh_(mesh) {
        across_ = {picture[1].x - corner_.x, picture[1].y - corner_.y};
        down_ = {picture[3].x - corner_.x, picture[3].y - corner_.y};
        size_ = {picture[1].u - corner_.u, picture[3].v - corner_.v};
    }
    /// Convex; places are those of the texture.
    void add(std::span<const Point> shape) {
        const std::size_t first = mesh_.vertices.size();
        for (const Point& p : shape) {
            // Works for mirrored pictures too: with u from 1 to 0 the size is -1, and 0.25 gives a
            // share of 0.75.
            const Point share{(p.x - corner_.u) / size_.x, (p.y - corner_.v) / size_.y};
            // Starts as a copy of the first corner for its colour, which is_picture found to be
            // the same on all four.
            Vertex& v = mesh_.vertices.emplace_back(corner_);
            v.x = float(corner_.x + across_.x * share.x + down_.x * share.y);
            v.y = float(corner_.y + across_.y * share.x + down_.y * share.y);
            v.u = float(p.x), v.v = float(p.y);
        }
        for (std::size_t i = 2; i < shape.size(); ++i)
            for (const std::size_t n : {std::size_t(0), i - 1, i}) mesh_.triangles.push_back(std::uint16_t(first + n));
    }

  private:
    const Vertex& corner_;
    Point across_, down_, size_;
    Mesh& mesh_;
};
}

void find_seen(const DrawnFrame& frame, const DrawnFrame::Piece& piece, const Areas& areas, Mesh& mesh) {
    // Comes first, so that each early return leaves the mesh empty, which tells the caller to draw
    // the piece as it is.
    mesh.clear();
    const auto v = piece.vertices;
    if ((areas.seen.empty() && areas.outline.empty()) || piece.look.blend == Blend::off || piece.look.shading ||
        !is_picture(v))
        return;
    constexpr double least = 48; // pixels; below that the extra corners cost as much
    if (std::min(piece.box.width(), piece.box.height()) < least) return;
    PictureParts parts(v, mesh);
    // Two sides are enough, as is_picture has shown that the others run alongside.
    const bool straight = v[0].y == v[1].y && v[3].x == v[0].x;
    // More than 1/64 of the frame, which is 14400 pixels at 1280 by 720.
    const bool large = common_area(piece.box, frame.whole()) * 64 > frame.whole().width() * frame.whole().height();
    if (!areas.seen.empty() && straight && large) {
        // In a mirrored picture the first corner has the greater u or v, so the ends are sorted.
        const Box shown{std::min(v[0].u, v[1].u), std::min(v[0].v, v[3].v), std::max(v[0].u, v[1].u),
                        std::max(v[0].v, v[3].v)};
        for (const Box& seen : areas.seen) {
            // The piece may show just a part of its texture, so boxes are cut to that part.
            const Box part{std::max(seen.left, shown.left), std::max(seen.top, shown.top),
                           std::min(seen.right, shown.right), std::min(seen.bottom, shown.bottom)};
            if (part.empty()) continue;
            parts.add(std::array<Point, 4>{
                {{part.left, part.top}, {part.right, part.top}, {part.right, part.bottom}, {part.left, part.bottom}}});
        }
    } else if (!areas.outline.empty() && v[0].u == 0 && v[0].v == 0 && v[2].u == 1 && v[2].v == 1) {
        // The outline belongs to the whole texture and is not cut, hence the test for 0 to 1
        // without mirroring.
        parts.add(areas.outline);
    }
}
