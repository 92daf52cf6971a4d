// Draws pictures: whole, in parts, stretched, tiled, on corners, as strips.
#include "engine/graphics/draw.h"

#include "engine/graphics/late_pictures.h"
#include "engine/graphics/renderer.h"

#include <cstring>

namespace {
using Area = PictureData::Area;

// Ink of alpha 0 changes nothing when blended, yet overwrites pixels with blending off.
// late_pictures can also ask for draws that would otherwise be skipped here.
bool shows(const Picture& picture, const Ink& ink) {
    return picture && renderer::ready() &&
           (ink.alpha > 0 || renderer::blend() == Blend::off || late_pictures::asks_for_all());
}

void add_triangles(const renderer::Space& space) {
    // Numbers count from the space's first vertex, so a quad at 12 uses 12, 13, 14 and 12, 14, 15.
    const auto n = [first = space.first](int i) { return std::uint16_t(first + i); };
    std::uint16_t* t = space.triangles;
    t[0] = n(0), t[1] = n(1), t[2] = n(2);
    t[3] = n(0), t[4] = n(2), t[5] = n(3);
}

// Leaves scale and turn to `to_room` for each corner; add_quad comes here for any angle but 0.
void add_turned_quad(const Texture& texture, const Area& area, const Box& box, const Placement& at, const Ink& ink) {
    const renderer::Space space = renderer::take(texture, 4, 6);
    const Box& shown = renderer::target().shown;
    const auto corner = [&](double x, double y, float u, float v) {
        const Point p = at.to_room({x, y});
        return Vertex{float(p.x - shown.left), float(p.y - shown.top), u, v, ink.tint.red, ink.tint.green,
                      ink.tint.blue,           to_byte(ink.alpha)};
    };
    // Goes around from the left top corner. add_triangles relies on this for its common side, and
    // is_picture in cover.cpp to recognise a picture.
    space.vertices[0] = corner(box.left, box.top, area.left, area.top);
    space.vertices[1] = corner(box.right, box.top, area.right, area.top);
    space.vertices[2] = corner(box.right, box.bottom, area.right, area.bottom);
    space.vertices[3] = corner(box.left, box.bottom, area.left, area.bottom);
    add_triangles(space);
}

/// `box` is measured from the placement; `area` lies on it. Nearly all of a frame passes here.
inline void add_quad(const Texture& texture, const Area& area, const Box& box, const Placement& at, const Ink& ink) {
    // Without a turn two x and two y values serve all four corners, which the rest makes use of.
    if (at.angle != 0) return add_turned_quad(texture, area, box, at, ink);
    const renderer::Space space = renderer::take(texture, 4, 6);
    const Box& shown = renderer::target().shown;
    // Worked out in double and rounded to float once at the end, so that places far from 0 lose
    // less.
    const double x = at.x - shown.left, y = at.y - shown.top;
    const auto left = float(x + box.left * at.xscale), right = float(x + box.right * at.xscale);
    const auto top = float(y + box.top * at.yscale), bottom = float(y + box.bottom * at.yscale);
    // One write for the four bytes of the colour.
    const std::uint32_t color = std::uint32_t(ink.tint.red) | std::uint32_t(ink.tint.green) << 8 |
                                std::uint32_t(ink.tint.blue) << 16 | std::uint32_t(to_byte(ink.alpha)) << 24;
    // Copies over red, green, blue and alpha together, so they must lie in this order, with the
    // lowest byte first in memory. Tint 0xff8000 at alpha 1 is 0xff0080ff here.
    const auto corner = [color](Vertex& v, float x, float y, float across, float down) {
        v.x = x, v.y = y, v.u = across, v.v = down;
        std::memcpy(&v.red, &color, sizeof color);
    };
    corner(space.vertices[0], left, top, area.left, area.top);
    corner(space.vertices[1], right, top, area.right, area.top);
    corner(space.vertices[2], right, bottom, area.right, area.bottom);
    corner(space.vertices[3], left, bottom, area.left, area.bottom);
    add_triangles(space);
}

/// The area of a part, given in units from the frame's left top corner.
Area part_of(const PictureData& data, const Area& frame, const Box& part) {
    // For a frame from 0.5 to 1 that is 100 units wide, x = 20 gives 0.6. Nothing is clipped here,
    // so a part beyond the frame would show its neighbours on the texture.
    const auto across = [&](double x) { return float(mix(frame.left, frame.right, x / data.width)); };
    const auto down = [&](double y) { return float(mix(frame.top, frame.bottom, y / data.height)); };
    return {across(part.left), down(part.top), across(part.right), down(part.bottom)};
}
}

void draw_picture(const Picture& picture, double frame, const Placement& at, Ink ink) {
    if (!shows(picture, ink)) return;
    const PictureData& data = picture.data();
    // Comes before texture and area, as a skeleton is drawn by its pose.
    if (data.skeleton) return draw_pose(picture, {}, frame, {}, at, ink);
    const Texture& texture = data.texture();
    const Point origin = picture.origin();
    // The origin lies on the placement: a width of 32 with origin 12 reaches from -12 to 20.
    const Box box{-origin.x, -origin.y, data.width - origin.x, data.height - origin.y};
    add_quad(texture, data.area(data.which(frame)), box, at, ink);
}

// Puts the corner of `part` on the placement and leaves the picture's origin out of it.
void draw_part(const Picture& picture, double frame, const Box& part, const Placement& at, Ink ink) {
    if (!shows(picture, ink) || picture.skeleton()) return;
    const PictureData& data = picture.data();
    const Box there{std::max(part.left, 0.0), std::max(part.top, 0.0), std::min(part.right, data.width),
                    std::min(part.bottom, data.height)};
    if (there.empty()) return;
    const Texture& texture = data.texture();
    // Moves by the corner before clipping, so the rest stays in place: from -5 to 10 clips to 0 to
    // 10 and lands on 5 to 15.
    add_quad(texture, part_of(data, data.area(data.which(frame)), there), there.moved(-part.left, -part.top), at, ink);
}

void draw_stretched(const Picture& picture, double frame, const Box& into, Ink ink) {
    // Has to come before the divisions by width and height.
    if (!shows(picture, ink) || picture.width() <= 0 || picture.height() <= 0) return;
    const double xscale = into.width() / picture.width(), yscale = into.height() / picture.height();
    const Point origin = picture.origin();
    // draw_picture takes the origin off again, so it is added here, scaled: width 50, origin 10
    // and into 0 to 100 give scale 2 and x = 20, which puts the left side at 0.
    draw_picture(picture, frame, {into.left + origin.x * xscale, into.top + origin.y * yscale, xscale, yscale}, ink);
}

// Nine pieces of frame 0: the corners keep their size unless squeezed, and the others stretch to
// fill the box.
void draw_nine_slice(const Picture& picture, const Box& into, const Box& borders, Ink ink) {
    if (!shows(picture, ink) || picture.skeleton()) return;
    // A box smaller than its borders squeezes them.
    const auto lines = [](double from, double to, double first, double last) {
        // Borders of 30 and 10 in a box 20 wide are halved to 15 and 5, which leaves no middle.
        // `tolerance` avoids dividing by 0 without borders.
        const double squeeze = std::min(1.0, (to - from) / std::max(first + last, tolerance));
        return std::array{from, from + first * squeeze, to - last * squeeze, to};
    };
    const PictureData& data = picture.data();
    const auto x = lines(into.left, into.right, borders.left, borders.right);
    const auto y = lines(into.top, into.bottom, borders.top, borders.bottom);
    // Taken from the full borders, even where the box squeezes them, so they shrink instead of
    // being cut.
    const std::array from_x{0.0, borders.left, data.width - borders.right, data.width};
    const std::array from_y{0.0, borders.top, data.height - borders.bottom, data.height};
    const Texture& texture = data.texture();
    for (int row = 0; row < 3; ++row)
        for (int column = 0; column < 3; ++column) {
            const Box box{x[column], y[row], x[column + 1], y[row + 1]};
            const Box part{from_x[column], from_y[row], from_x[column + 1], from_y[row + 1]};
            // Squeezed boxes have middle pieces without extent, which are left out.
            if (!box.empty()) add_quad(texture, part_of(data, data.area(0), part), box, {}, ink);
        }
}

void draw_on_corners(const Picture& picture, double frame, const std::array<Point, 4>& corners, Ink ink) {
    // Two triangles alone would bend the picture along their common side.
    constexpr int steps = 8;
    // Mixes along the upper and lower sides, then between them. Corners go around from the left
    // top, so 3 and 2 are the lower side from left to right.
    const auto spot = [&](double across, double down) {
        return mix(mix(corners[0], corners[1], across), mix(corners[3], corners[2], across), down);
    };
    for (int row = 0; row < steps; ++row) {
        std::array<Corner, 2 * (steps + 1)> strip;
        for (int i = 0; i <= steps; ++i)
            for (int side = 0; side < 2; ++side) {
                // Row 0 ends at 1/8, where row 1 begins, from the same division, so no gap opens
                // between strips.
                const Point in_picture{double(i) / steps, double(row + side) / steps};
                // Even places hold the upper side and odd ones the lower, so that three in a row
                // always make a triangle.
                strip[2 * i + side] = {spot(in_picture.x, in_picture.y), in_picture, ink};
            }
        draw_strip(picture, frame, strip);
    }
}

// Tests no alpha, because each corner has its own ink.
void draw_strip(const Picture& picture, double frame, std::span<const Corner> corners) {
    if (!picture || !renderer::ready() || picture.skeleton()) return;
    constexpr std::size_t at_once = 4096;
    while (corners.size() >= 3) {
        // At most 4096 corners at a time stay within the limit of draw_triangles and its 16-bit
        // numbers.
        const auto part = corners.first(std::min(corners.size(), at_once));
        std::vector<Vertex> vertices;
        std::vector<std::uint16_t> triangles;
        for (const Corner& c : part)
            vertices.push_back({float(c.at.x), float(c.at.y), float(c.in_picture.x), float(c.in_picture.y),
                                c.ink.tint.red, c.ink.tint.green, c.ink.tint.blue, to_byte(c.ink.alpha)});
        // Four corners give the triangles 0, 1, 2 and 1, 2, 3.
        for (std::size_t i = 2; i < part.size(); ++i)
            for (std::size_t n : {i - 2, i - 1, i}) triangles.push_back(std::uint16_t(n));
        draw_triangles(picture, picture.data().which(frame), vertices, triangles);
        // Of 4097 corners the first round leaves 3, enough for one more triangle; a last round
        // leaves 2 and the loop ends.
        corners = corners.subspan(part.size() - 2); // the next part begins on the last side of this one
    }
}

// Expects texture places as shares of the frame and triangle numbers below the count of
// `vertices`, which are not checked.
void draw_triangles(const Picture& picture, int frame, std::span<const Vertex> vertices,
                    std::span<const std::uint16_t> triangles) {
    // Numbers of 16 bits cannot name more than 0x10000 vertices; longer lists are not drawn at
    // all.
    if (!picture || !renderer::ready() || vertices.empty() || vertices.size() > 0x10000) return;
    const Texture& texture = picture.data().texture();
    const Area& area = picture.data().area(picture.data().which(frame));
    const renderer::Space space = renderer::take(texture, int(vertices.size()), int(triangles.size()));
    const Box& shown = renderer::target().shown;
    const float width = area.right - area.left, height = area.bottom - area.top;
    for (std::size_t i = 0; i < vertices.size(); ++i) {
        // Changed as a copy, so the caller's vertices stay as they are and can be drawn again.
        Vertex v = vertices[i];
        v.x = float(v.x - shown.left), v.y = float(v.y - shown.top);
        // A share of 0.25 on a frame from 0.5 to 1 becomes 0.625.
        v.u = area.left + v.u * width, v.v = area.top + v.v * height;
        space.vertices[i] = v;
    }
    // Moves the caller's numbers, which begin at 0, to where the vertices lie in the space.
    for (std::size_t i = 0; i < triangles.size(); ++i) space.triangles[i] = std::uint16_t(space.first + triangles[i]);
}

// --- scopes -----------------------------------------------------------------------------------------------------

BlendScope::BlendScope(Blend blend) : before_(renderer::blend()) {
    if (can_draw()) renderer::set_blend(blend);
}
BlendScope::~BlendScope() {
    if (can_draw()) renderer::set_blend(before_);
}
