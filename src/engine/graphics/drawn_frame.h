// What a frame is drawn with, piece by piece. The screen is repainted only where that differs from the last frame.
#pragma once

#include "engine/graphics/draw.h"
#include "engine/graphics/mesh.h"
#include "engine/graphics/shader.h"

#include <set>

class DrawnFrame {
  public:
    struct Look {
        unsigned texture;
        Blend blend;
        std::shared_ptr<const Shading> shading; // null: the plain one
        Point corner{};                         // of what the target shows; for shaders, which may ask
        bool uses(unsigned other) const { return texture == other || (shading && shading->uses(other)); }
        friend bool operator==(const Look&, const Look&);
    };
    /// Triangles that hang together: a picture, or a part of an animated figure.
    struct Piece {
        const Look& look; // valid as long as the frame
        std::span<const Vertex> vertices;
        std::span<const std::uint32_t> triangles; // subtract `first` to number `vertices`
        std::uint32_t first;
        Box box; // pixels
    };

    /// Width and height are pixels, `scale` is pixels a unit.
    void begin(double width, double height, double scale);
    void add(const Look&, std::span<const Vertex>, std::span<const std::uint16_t> triangles);

    bool uses(unsigned texture) const;
    std::size_t size() const { return pieces_.size(); }
    Piece operator[](std::size_t) const;
    Box whole() const { return {0, 0, width_, height_}; }
    double pixel() const { return 1 / scale_; } // in units

    /// A few boxes of whole pixels, outside of which both frames look the same. `repainted` lists textures that kept
    /// their name but not their content.
    std::vector<Box> differences(const DrawnFrame& before, const std::set<unsigned>& repainted) const;

  private:
    struct Kept {
        Look look;
        std::uint32_t first_vertex, end_vertex, first_index, end_index;
        Box box;
    };
    Box box_of(const Kept&) const;
    void note(std::vector<Box>& parts, Box) const;

    double width_ = 0, height_ = 0, scale_ = 1;
    std::vector<Kept> pieces_;
    std::vector<Vertex> vertices_;
    std::vector<std::uint32_t> triangles_;
};
