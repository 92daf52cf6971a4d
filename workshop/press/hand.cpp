#include "hand.h"

#include "image.h"

#include <cmath>

namespace {

/// From -1 to 1, by chance, but the same for the same place in every build.
double chance(int x, int y, int seed) {
    std::uint32_t hash =
        std::uint32_t(x) * 0x8da6b343u ^ std::uint32_t(y) * 0xd8163841u ^ std::uint32_t(seed) * 0xcb1ab31fu;
    hash = (hash ^ hash >> 15) * 0x2c1b3c6du;
    hash = (hash ^ hash >> 12) * 0x297a2d39u;
    return double(hash ^ hash >> 15) / 0x80000000u - 1;
}

/// Hills and valleys from -1 to 1, one for each whole number.
double waves(double x, double y, int seed) {
    const double left = std::floor(x), top = std::floor(y);
    auto eased = [](double part) { return part * part * (3 - 2 * part); };
    const double across = eased(x - left), down = eased(y - top);
    auto row = [&](int v) {
        const double from = chance(int(left), v, seed), to = chance(int(left) + 1, v, seed);
        return from + (to - from) * across;
    };
    const double from = row(int(top)), to = row(int(top) + 1);
    return from + (to - from) * down;
}

} // namespace

Offset tremor(double x, double y) {
    auto along = [&](int seed) { return 2.6 * waves(x / 78, y / 78, seed) + 0.5 * waves(x / 30, y / 30, seed + 1); };
    return {along(1), along(3)};
}

double stroke(double x, double y) {
    const double along = x * 0.6 - y * 0.8, across = x * 0.8 + y * 0.6;
    return 0.7 * waves(along / 14, across / 2.6, 8) + 0.3 * waves(along / 5, across / 1.2, 9);
}

void brush(Image& image, double density) {
    for (int y = 0; y < image.height; ++y)
        for (int x = 0; x < image.width; ++x) {
            const double u = x / density, v = y / density;
            const double wet = waves(u / 150 + v / 400, v / 30, 5) + 0.5 * waves(u / 60, v / 12, 6);
            if (wet < 0.3) continue;
            auto& pixel = image.row(y)[x];
            // Flat, since soft strokes make large files.
            auto deeper = [&](int shift) {
                const unsigned light = pixel >> shift & 255;
                return (light - light * (255 - light) / 3000) << shift;
            };
            pixel = deeper(0) | deeper(8) | deeper(16) | (pixel & 0xff000000);
        }
}
