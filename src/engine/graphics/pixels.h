// Pixels in memory, and PNG files.
#pragma once

#include "engine/math/numbers.h"

#include <cstdint>
#include <istream>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

/// Red, green, blue, alpha of each pixel, rows from the top; colours multiplied with alpha.
struct Pixels {
    int width = 0, height = 0;
    std::vector<std::uint8_t> bytes;
};

/// Half as wide and high; each pixel is the mean of four.
Pixels half(const Pixels&);

void multiply_alpha(std::vector<std::uint8_t>& straight);
void divide_alpha(std::vector<std::uint8_t>& multiplied);

inline constexpr int longest_side = 8192;

/// What a file says before its pixels begin.
struct PngFacts {
    int width = 0, height = 0; // pixels, all frames together
    double density = 1;
    int frames = 1;
    std::optional<Point> origin;
};
/// Throws std::runtime_error with the reason, as the next one does.
PngFacts read_png_facts(std::istream&);
Pixels read_png(std::string_view file);
/// Takes straight alpha: colours that are not multiplied with it.
std::string write_png(int width, int height, const std::vector<std::uint8_t>& straight);
