// How geometry reaches the screen, for the engine's own files. The game draws through draw.h.
#pragma once

#include "engine/graphics/picture.h"

#include <cstdint>
#include <memory>
#include <span>
#include <string_view>

struct Vertex {
    float x, y;                                                   // in the room
    float u, v;                                                   // 0 to 1 over the frame
    std::uint8_t red = 255, green = 255, blue = 255, alpha = 255; // straight alpha; shaders get it unchanged
};

/// Three indices a triangle, clockwise or not. Copied into the batch at once. Does nothing in a run without pictures.
void draw_triangles(const Picture&, int frame, std::span<const Vertex>, std::span<const std::uint16_t> triangles);

/// Red, green, blue and straight alpha of each pixel, rows from the top. Frames stand side by side.
Picture picture_from_pixels(int width, int height, std::span<const std::uint8_t> pixels, double density = 1,
                            int frames = 1);
