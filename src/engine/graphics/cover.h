// Saves painting what would not be seen: whatever lies behind opaque parts of pictures, and their clear parts.
#pragma once

#include "engine/graphics/drawn_frame.h"
#include "engine/graphics/pixels.h"

#include <functional>

/// On a texture, 0 to 1, however small it is drawn.
struct Areas {
    std::vector<Box> opaque;    // a few large ones
    std::vector<Box> seen;      // side by side; all else is clear. Empty when that saves little
    std::vector<Point> outline; // the same for a convex shape
    bool empty() const { return opaque.empty() && seen.empty() && outline.empty(); }
};
Areas find_areas(const Pixels&);

struct Mesh {
    std::vector<Vertex> vertices;
    std::vector<std::uint16_t> triangles;
    void clear() { vertices.clear(), triangles.clear(); }
};

/// Triangles that hide all pieces of a frame before `piece`, wherever those lie.
struct Cover {
    std::size_t piece;
    Mesh mesh;
};
using AreasOf = std::function<const Areas&(unsigned texture)>;
/// In the order of the pieces.
std::vector<Cover> covers(const DrawnFrame&, const AreasOf&);

/// What is left of the piece without its clear parts; empty when it is best drawn as it is.
void find_seen(const DrawnFrame&, const DrawnFrame::Piece&, const Areas&, Mesh&);
