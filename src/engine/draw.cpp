// Draws pictures: whole, in parts, stretched, tiled, on corners, as strips.
#include "engine/draw.h"

#include "engine/renderer.h"

namespace {
using Area = PictureData::Area;

// Clamps before the cast, since a double beyond a byte's range has no defined result there, and
// adds 0.5 to round to the nearest. Alpha 0.5 gives 127.5 + 0.5, so 128; alpha 1.2 gives 255.
Vertex vertex(double x, double y, float u, float v, Ink ink) {
    const auto alpha = std::uint8_t(std::clamp(ink.alpha, 0.0, 1.0) * 255 + 0.5);
    return {float(x), float(y), u, v, ink.tint.red, ink.tint.green, ink.tint.blue, alpha};
}

// Alpha 0 leaves nothing to see when blended, but with blending off the pixels are overwritten all
// the same, so such a draw still has to pass.
bool shows(const Picture& picture, Ink ink) {
    return picture && renderer::ready() && (ink.alpha > 0 || renderer::blend() == Blend::off);
}

// Corners 0, 1, 2 and 0, 2, 3 share the side from 0 to 2. Numbers count from `space.first`: with 8
// there, they are 8, 9, 10 and 8, 10, 11.
void add_quad_triangles(const renderer::Space& space) {
    const std::uint16_t n = space.first;
    const std::uint16_t numbers[] = {n,          std::uint16_t(n + 1), std::uint16_t(n + 2),
                                     n, std::uint16_t(n + 2), std::uint16_t(n + 3)};
    std::copy_n(numbers, 6, space.triangles);
}

/// `box` is measured from the placement; `area` lies on it.
void add_quad(const Texture& texture, const Area& area, const Box& box, const Placement& at, Ink ink) {
    const renderer::Space space = renderer::take(texture, 4, 6);
    // Vertices are measured from the left top of what the target shows, so this corner is taken
    // off the placement.
    const Point corner{renderer::target().shown.left, renderer::target().shown.top};
    const double x = at.x - corner.x, y = at.y - corner.y;
    // A negative scale puts right before left, which mirrors the picture while its texture places
    // stay as they are.
    const double left = box.left * at.xscale, right = box.right * at.xscale;
    const double top = box.top * at.yscale, bottom = box.bottom * at.yscale;
    // The colour is worked out once here; `put` changes the place and the texture place and then
    // copies the whole vertex.
    Vertex one = vertex(x + left, y + top, area.left, area.top, ink);
    const auto put = [&](int n, double across, double down, float u, float v) {
        one.x = float(x + across), one.y = float(y + down), one.u = u, one.v = v;
        space.vertices[n] = one;
    };
    if (at.angle == 0) {
        put(0, left, top, area.left, area.top);
        put(1, right, top, area.right, area.top);
        put(2, right, bottom, area.right, area.bottom);
        put(3, left, bottom, area.left, area.bottom);
    } else {
        // y grows downwards, hence the signs: a quarter turn takes (1, 0) to (0, -1), which is up.
        const double c = std::cos(radians(at.angle)), s = std::sin(radians(at.angle));
        const auto turned = [&](int n, double across, double down, float u, float v) {
            put(n, across * c + down * s, down * c - across * s, u, v);
        };
        turned(0, left, top, area.left, area.top);
        turned(1, right, top, area.right, area.top);
        turned(2, right, bottom, area.right, area.bottom);
        turned(3, left, bottom, area.left, area.bottom);
    }
    add_quad_triangles(space);
}

/// The area of a part, given in units from the frame's left top corner.
Area part_of(const PictureData& data, const Area& frame, const Box& part) {
    // On a frame from 0.25 to 0.5 of the texture and 64 units wide, x = 16 gives 0.3125. An x
    // outside 0 to the width would land beyond the frame, so callers have to keep parts within it.
    const auto across = [&](double x) { return float(mix(frame.left, frame.right, x / data.width)); };
    const auto down = [&](double y) { return float(mix(frame.top, frame.bottom, y / data.height)); };
    return {across(part.left), down(part.top), across(part.right), down(part.bottom)};
}
}

void draw_picture(const Picture& picture, double frame, const Placement& at, Ink ink) {
    if (!shows(picture, ink)) return;
    // A picture with a skeleton is posed instead, so this has to come before its texture and frame
    // area are used.
    if (picture.skeleton()) return draw_pose(picture, {}, frame, {}, at, ink);
    const PictureData& data = picture.data();
    const Texture& texture = data.texture();
    add_quad(texture, data.area(data.which(frame)), picture.box(), at, ink);
}

// The left top corner of `part` lands on the placement, not the picture's origin.
void draw_part(const Picture& picture, double frame, const Box& part, const Placement& at, Ink ink) {
    if (!shows(picture, ink) || picture.skeleton()) return;
    const PictureData& data = picture.data();
    const Box there{std::max(part.left, 0.0), std::max(part.top, 0.0), std::min(part.right, data.width),
                    std::min(part.bottom, data.height)};
    if (there.empty()) return;
    const Texture& texture = data.texture();
    // Moved by the corner of the uncut part, so that cutting does not shift what remains: a part
    // from -10 to 20 is cut to 0 to 20 and drawn from 10 to 30.
    add_quad(texture, part_of(data, data.area(data.which(frame)), there), there.moved(-part.left, -part.top), at, ink);
}

// Sizes of 0 or less are turned away first, because the scales divide by them.
void draw_stretched(const Picture& picture, double frame, const Box& into, Ink ink) {
    if (!shows(picture, ink) || picture.width() <= 0 || picture.height() <= 0) return;
    const double xscale = into.width() / picture.width(), yscale = into.height() / picture.height();
    const Point origin = picture.origin();
    // The placement is where the origin goes, so the scaled origin is added. A width of 32 with
    // origin 16, stretched into 100 to 164, has scale 2 and x = 132, and its left side is back at
    // 132 - 32 = 100.
    draw_picture(picture, frame, {into.left + origin.x * xscale, into.top + origin.y * yscale, xscale, yscale}, ink);
}

// Corners keep their size, sides stretch one way and the middle both ways. It takes its pieces
// from frame 0.
void draw_nine_slice(const Picture& picture, const Box& into, const Box& borders, Ink ink) {
    if (!shows(picture, ink) || picture.skeleton()) return;
    // A box smaller than its borders squeezes them.
    const auto lines = [](double from, double to, double first, double last) {
        // A box 30 wide with borders of 20 and 20 has a squeeze of 0.75, so each border gets 15
        // and the middle nothing. `tolerance` keeps borders of 0 from dividing by 0.
        const double squeeze = std::min(1.0, (to - from) / std::max(first + last, tolerance));
        return std::array{from, from + first * squeeze, to - last * squeeze, to};
    };
    const PictureData& data = picture.data();
    const auto x = lines(into.left, into.right, borders.left, borders.right);
    const auto y = lines(into.top, into.bottom, borders.top, borders.bottom);
    // These lines are not squeezed: a narrow box shows whole borders made smaller, not borders cut
    // off.
    const std::array from_x{0.0, borders.left, data.width - borders.right, data.width};
    const std::array from_y{0.0, borders.top, data.height - borders.bottom, data.height};
    const Texture& texture = data.texture();
    for (int row = 0; row < 3; ++row)
        for (int column = 0; column < 3; ++column) {
            const Box box{x[column], y[row], x[column + 1], y[row + 1]};
            const Box part{from_x[column], from_y[row], from_x[column + 1], from_y[row + 1]};
            // Boxes are already where they belong, hence the empty placement. Middle ones that
            // were squeezed away are skipped.
            if (!box.empty()) add_quad(texture, part_of(data, data.area(0), part), box, {}, ink);
        }
}

// Copies lie on a grid that passes through `from` and are cut at the sides of `area`. The sign of
// a scale mirrors each copy in its place, so sizes use the absolute value.
void draw_tiled(const Picture& picture, double frame, Point from, const Box& area, double xscale, double yscale, Ink ink) {
    const double width = picture.width() * std::abs(xscale), height = picture.height() * std::abs(yscale);
    // Copies much smaller than a pixel would need a huge number of rounds, and a size of 0 would
    // divide by 0 below.
    if (!shows(picture, ink) || picture.skeleton() || width < renderer::pixel() || height < renderer::pixel()) return;
    const PictureData& data = picture.data();
    const Texture& texture = data.texture();
    const Area whole = data.area(data.which(frame));
    // The last grid line at or before the area. It needs floor, as `from` may lie further right:
    // with from 10, width 32 and area 0, floor(-10 / 32) is -1 and the line is -22.
    const double left = from.x + std::floor((area.left - from.x) / width) * width;
    const double top = from.y + std::floor((area.top - from.y) / height) * height;
    for (int row = 0; top + row * height < area.bottom; ++row)
        for (int column = 0; left + column * width < area.right; ++column) {
            const double x = left + column * width, y = top + row * height;
            // The right side is worked out just as the next copy's left side is, so neighbours
            // meet without a gap.
            const Box copy{std::max(x, area.left), std::max(y, area.top), std::min(left + (column + 1) * width, area.right),
                           std::min(top + (row + 1) * height, area.bottom)};
            // Back to units of the picture: the copy at -22, cut at 0 and with scale 1, shows 22
            // to 32.
            Box part{(copy.left - x) / std::abs(xscale), (copy.top - y) / std::abs(yscale),
                     (copy.right - x) / std::abs(xscale), (copy.bottom - y) / std::abs(yscale)};
            // Left and right change their order here, so the texture runs backwards: 22 to 32 of
            // 32 becomes 10 to 0.
            if (xscale < 0) part.left = data.width - part.left, part.right = data.width - part.right;
            if (yscale < 0) part.top = data.height - part.top, part.bottom = data.height - part.bottom;
            add_quad(texture, part_of(data, whole, part), copy, {}, ink);
        }
}

void draw_on_corners(const Picture& picture, double frame, const std::array<Point, 4>& corners, Ink ink) {
    // Two triangles alone would bend the picture along their common side.
    constexpr int steps = 8;
    // Goes along the top and bottom sides first and then between them, so corners are expected in
    // the order left top, right top, right bottom, left bottom.
    const auto spot = [&](double across, double down) {
        return mix(mix(corners[0], corners[1], across), mix(corners[3], corners[2], across), down);
    };
    for (int row = 0; row < steps; ++row) {
        std::array<Corner, 2 * (steps + 1)> strip;
        for (int i = 0; i <= steps; ++i)
            for (int side = 0; side < 2; ++side) {
                // The lower side of one row comes from the same numbers as the upper side of the
                // next, so rows meet exactly.
                const Point in_picture{double(i) / steps, double(row + side) / steps};
                // Upper and lower corners alternate, the zigzag that draw_strip expects.
                strip[2 * i + side] = {spot(in_picture.x, in_picture.y), in_picture, ink};
            }
        draw_strip(picture, frame, strip);
    }
}

// Each corner after the second makes a triangle with the two before it. Ink belongs to the
// corners, so there is no single alpha to test with `shows`.
void draw_strip(const Picture& picture, double frame, std::span<const Corner> corners) {
    if (!picture || !renderer::ready() || picture.skeleton()) return;
    // Keeps each call well below the 0x10000 vertices at which draw_triangles gives up.
    constexpr std::size_t at_once = 4096;
    while (corners.size() >= 3) {
        const auto part = corners.first(std::min(corners.size(), at_once));
        std::vector<Vertex> vertices;
        std::vector<std::uint16_t> triangles;
        for (const Corner& c : part)
            vertices.push_back(vertex(c.at.x, c.at.y, float(c.in_picture.x), float(c.in_picture.y), c.ink));
        for (std::size_t i = 2; i < part.size(); ++i)
            for (std::size_t n : {i - 2, i - 1, i}) triangles.push_back(std::uint16_t(n));
        draw_triangles(picture, picture.data().which(frame), vertices, triangles);
        // Of 5000 corners the first part takes 4096 and leaves 906. The last part leaves 2, which
        // ends the loop.
        corners = corners.subspan(part.size() - 2);          // the next part begins on the last side of this one
    }
}

// Texture places run from 0 to 1 across the frame, and triangle numbers count from 0 within
// `vertices`.
void draw_triangles(const Picture& picture, int frame, std::span<const Vertex> vertices,
                    std::span<const std::uint16_t> triangles) {
    // A 16-bit number reaches 65535, so no more than 0x10000 vertices can be told apart.
    if (!picture || !renderer::ready() || vertices.empty() || vertices.size() > 0x10000) return;
    const Texture& texture = picture.data().texture();
    const Area& area = picture.data().area(picture.data().which(frame));
    const renderer::Space space = renderer::take(texture, int(vertices.size()), int(triangles.size()));
    const Box& shown = renderer::target().shown;
    const float width = area.right - area.left, height = area.bottom - area.top;
    for (std::size_t i = 0; i < vertices.size(); ++i) {
        Vertex v = vertices[i];
        v.x = float(v.x - shown.left), v.y = float(v.y - shown.top);
        // From a share of the frame to a place on the texture: 0.5 on a frame from 0.25 to 0.5
        // becomes 0.375.
        v.u = area.left + v.u * width, v.v = area.top + v.v * height;
        space.vertices[i] = v;
    }
    for (std::size_t i = 0; i < triangles.size(); ++i) space.triangles[i] = std::uint16_t(space.first + triangles[i]);
}

// --- scopes -----------------------------------------------------------------------------------------------------

BlendScope::BlendScope(Blend blend) : before_(renderer::blend()) {
    if (can_draw()) renderer::set_blend(blend);
}
BlendScope::~BlendScope() {
    if (can_draw()) renderer::set_blend(before_);
}

// The four switches replace the earlier ones instead of narrowing them: an inner scope can turn on
// a channel that an outer one turned off.
ChannelScope::ChannelScope(bool red, bool green, bool blue, bool alpha) : before_(renderer::channels()) {
    if (can_draw()) renderer::set_channels({red, green, blue, alpha});
}
ChannelScope::~ChannelScope() {
    if (can_draw()) renderer::set_channels(before_);
}
