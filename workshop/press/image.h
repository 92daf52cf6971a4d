// Pixels with straight alpha: drawn from SVG, trimmed, written as PNG.
#pragma once

#include <cstdint>
#include <stdexcept>
#include <string>
#include <vector>

/// What is wrong with a recipe, in words for its author.
struct Fault : std::runtime_error {
    using std::runtime_error::runtime_error;
};

struct Area {
    int x = 0, y = 0, width = 0, height = 0;
};

struct Image {
    int width = 0, height = 0;
    std::vector<std::uint32_t> pixels; // red in the lowest byte

    Image() = default;
    Image(int width, int height) : width(width), height(height), pixels(std::size_t(width) * height) {}
    std::uint32_t* row(int y) { return &pixels[std::size_t(y) * width]; }
    const std::uint32_t* row(int y) const { return &pixels[std::size_t(y) * width]; }
};

/// A document, stretched to a size in pixels when it is drawn.
class Drawing {
  public:
    explicit Drawing(const std::string& svg);
    ~Drawing();
    Drawing(const Drawing&) = delete;

    Image draw(int width, int height, double hand = 0) const {
        return draw(width, height, {0, 0, width, height}, hand);
    }
    /// Only this part of it. `hand` draws it by hand, with so many pixels to a unit; without, it comes out exact.
    Image draw(int width, int height, const Area& part, double hand = 0) const;

  private:
    struct _RsvgHandle* handle_;
};

/// The smallest area that holds everything visible; empty when nothing is.
Area ink(const Image&);

/// Gives invisible pixels beside visible ones their colour, so that smooth scaling draws no dark rim.
void spread_colors(Image&);

/// `note` becomes the text chunk "tollivane" unless it is empty.
void write_png(const Image&, const std::string& file, const std::string& note);
