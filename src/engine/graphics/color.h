// Colours as the game names them: 0xrrggbb.
#pragma once

#include <algorithm>
#include <cstdint>

struct Color {
    std::uint8_t red = 255, green = 255, blue = 255;

    constexpr Color() = default;
    constexpr Color(std::uint32_t rgb) : red(rgb >> 16), green(rgb >> 8), blue(rgb) {}
    constexpr Color(std::uint8_t r, std::uint8_t g, std::uint8_t b) : red(r), green(g), blue(b) {}
    friend constexpr bool operator==(Color, Color) = default;
};

/// 0 to 1 as a byte of a colour.
constexpr std::uint8_t to_byte(double share) { return std::uint8_t(std::clamp(share, 0.0, 1.0) * 255 + 0.5); }

constexpr Color mix(Color from, Color to, double share) {
    const auto one = [&](int a, int b) { return std::uint8_t(a + (b - a) * share + 0.5); };
    return {one(from.red, to.red), one(from.green, to.green), one(from.blue, to.blue)};
}

inline constexpr Color white{0xffffff}, black{0x000000};

/// How strongly and in what colour something is drawn.
struct Ink {
    Color tint = white;
    double alpha = 1;
};
