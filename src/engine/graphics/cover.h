// Nothing is painted where it would not be seen: behind the opaque parts of pictures, and in their clear parts.
#pragma once

#include "engine/graphics/drawn_frame.h"
#include "engine/graphics/pixels.h"

#include <functional>

/// A few large areas of a texture, 0 to 1, where all is opaque or all is clear, however small it is drawn.
struct Areas {
    std::vector<Box> opaque, clear;
    bool empty() const { return opaque.empty() && clear.empty(); }
};
Areas find_areas(const Pixels&);

/// Triangles that hide all of a frame's pieces before `piece`, wherever they lie.
struct Cover {
    std::size_t piece;
    std::vector<Vertex> vertices;
    std::vector<std::uint16_t> triangles;
};
using AreasOf = std::function<const Areas&(unsigned texture)>;
/// In the order of the pieces.
std::vector<Cover> covers(const DrawnFrame&, const AreasOf&);

/// Large boxes of whole pixels in this part of the frame, where the piece shows nothing.
std::vector<Box> holes(const DrawnFrame&, const DrawnFrame::Piece&, const Areas&, const Box& part);
