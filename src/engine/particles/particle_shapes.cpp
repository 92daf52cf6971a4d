// The built-in shapes of particles, as small pictures that are computed, not loaded.
#include "engine/graphics/mesh.h"
#include "engine/particles/particle_type.h"

#include <array>

namespace {
// Computes a strip of square white pictures side by side, whose alpha alone carries the form, and
// finds a form's number by its name. Each entry of the table pairs a name with a function that
// gives the alpha at a point. The place of an entry in the table is also its frame in the strip,
// so the lookup and the strip must go by the same order.
constexpr int size = 128; // pixels, two for each unit

/// 1 inside an edge and 0 outside, fading over one pixel.
double edge(double inside) { return std::clamp(inside * size / 2 + 0.5, 0.0, 1.0); }
// Falls from 1 in the middle to about 0.37 at the distance `width`, and never quite reaches 0.
double glow(double x, double y, double width) { return std::exp(-(x * x + y * y) / (width * width)); }
/// Fades out before the picture's border.
double faded(double alpha, double x, double y) { return alpha * std::clamp(3 - 3 * std::hypot(x, y), 0.0, 1.0); }
/// The distance to the nearest of `rays` rays from the middle.
double off_ray(double x, double y, int rays) {
    // The remainder folds the angle to the nearest ray: with 4 rays the step is 90 degrees, so a
    // point at 100 degrees is 10 away from the ray at 90.
    const double step = 2 * std::numbers::pi / rays, turn = std::remainder(std::atan2(y, x), step);
    return std::abs(std::sin(turn)) * std::hypot(x, y);
}
/// Balls that melt together, each with its place and radius; `soft` is the width of their edges.
double puffs(double x, double y, std::initializer_list<std::array<double, 3>> balls, double soft) {
    double clear = 1;
    for (const auto& [ball_x, ball_y, radius] : balls) {
        const double inside = (radius - std::hypot(x - ball_x, y - ball_y)) / soft;
        const double share = std::clamp(inside, 0.0, 1.0);
        // Multiplies what each ball lets through, so overlapping soft edges add up without passing
        // 1: two balls of 0.5 leave 0.25 clear and give 0.75. The polynomial smooths both ends of
        // the fade.
        clear *= 1 - share * share * (3 - 2 * share);
    }
    return 1 - clear;
}

struct Shape {
    std::string_view name;
    double (*alpha)(double x, double y); // both from -1 to 1
};
const Shape shapes[] = {
    {"pixel", [](double x, double y) { return double(std::max(std::abs(x), std::abs(y)) < 2.0 / size); }},
    {"disk", [](double x, double y) { return edge(0.95 - std::hypot(x, y)); }},
    {"ring", [](double x, double y) { return edge(0.05 - std::abs(std::hypot(x, y) - 0.9)); }},
    {"cloud",
     [](double x, double y) {
         return puffs(x, y, {{-0.52, 0.12, 0.42}, {-0.05, -0.12, 0.55}, {0.48, 0.1, 0.45}, {0, 0.25, 0.4}}, 0.15);
     }},
    {"smoke",
     [](double x, double y) {
         return 0.9 * puffs(x, y, {{0, 0, 0.9}, {-0.25, 0.15, 0.5}, {0.2, -0.25, 0.5}}, 0.85);
     }},
    {"spark",
     [](double x, double y) {
         // The width of the rays shrinks from 0.13 in the middle to about 0.05 at a distance of 1,
         // which makes them pointed.
         return faded(
             std::min(glow(x, y, 0.15) + glow(off_ray(x, y, 4), 0, 0.03 + 0.02 / (0.2 + std::hypot(x, y))), 1.0), x, y);
     }},
    {"star",
     [](double x, double y) {
         // Inside the line from the nearest tip to the nearest notch.
         const double turn = std::abs(std::remainder(std::atan2(x, -y), 2 * std::numbers::pi / 5));
         // The angle is folded to the nearest of five tips and made positive, so one edge serves
         // for all ten. The tip lies at (0.95, 0) and the notch at (0.37, 0.27), about 36 degrees
         // further round.
         const double r = std::hypot(x, y), tip = 0.95, notch_x = 0.37, notch_y = 0.27;
         const double way_x = notch_x - tip, along = r * std::cos(turn) - tip, across = r * std::sin(turn);
         return edge((way_x * across - notch_y * along) / std::hypot(way_x, notch_y));
     }},
    {"line", [](double x, double y) { return edge(0.95 - std::abs(x)) * edge(0.04 - std::abs(y)); }},
    {"flare", [](double x, double y) { return faded(std::min(glow(x, y, 0.5) * 0.7 + glow(x, y, 0.15), 1.0), x, y); }},
    {"snow",
     [](double x, double y) {
         // Zero where the distance to the arm equals the distance along it to a multiple of 0.3,
         // which draws slanting twigs that leave the arm at those points.
         const double r = std::hypot(x, y), twigs = off_ray(x, y, 6) - std::abs(std::remainder(r, 0.3));
         return edge(0.95 - r) * std::max(edge(0.05 - off_ray(x, y, 6)), edge(0.04 - std::abs(twigs)));
     }},
    {"square", [](double x, double y) { return edge(0.9 - std::max(std::abs(x), std::abs(y))); }},
    {"sphere",
     [](double x, double y) { return edge(0.95 - std::hypot(x, y)) * (0.45 + 0.55 * glow(x + 0.25, y + 0.3, 0.7)); }},
};
}

int find_particle_shape(std::string_view name) {
    const auto shape =
        std::find_if(std::begin(shapes), std::end(shapes), [&](const Shape& s) { return s.name == name; });
    return shape == std::end(shapes) ? -1 : int(shape - std::begin(shapes));
}

const Picture& particle_shapes() {
    static const Picture made = [] {
        constexpr int count = std::size(shapes), row = size * count;
        // Every byte starts at 255, so the colors are white already and the loop writes only the
        // alpha.
        std::vector<std::uint8_t> pixels(std::size_t(4) * row * size, 255);
        for (int y = 0; y < size; ++y)
            for (int x = 0; x < row; ++x) {
                // Samples the middle of each pixel: the first of 128 lies at about -0.992 and the
                // last at 0.992, so the picture is even on both sides.
                const double alpha = shapes[x / size].alpha((x % size + 0.5) * 2 / size - 1, (y + 0.5) * 2 / size - 1);
                pixels[std::size_t(4) * (y * row + x) + 3] = to_byte(alpha);
            }
        return picture_from_pixels(row, size, pixels, 2, count);
    }();
    return made;
}
