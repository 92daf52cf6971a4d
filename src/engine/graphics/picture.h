// One handle for everything that can be shown: a still picture, a strip of frames, a skeleton, a text, a surface's
// copy.
#pragma once

#include "engine/math/numbers.h"

#include <memory>
#include <string>
#include <string_view>

class PictureData;
class SkeletonData;

/// Cheap to copy; the pixels live as long as the last handle. An empty handle draws nothing and has no size.
/// Lengths are room units and belong to one frame.
class Picture {
  public:
    Picture() = default;
    explicit Picture(std::shared_ptr<const PictureData> data);

    explicit operator bool() const { return data_ != nullptr; }
    friend bool operator==(const Picture& a, const Picture& b) { return a.data_ == b.data_; }

    double width() const;
    double height() const;
    /// The point that is put at an object's position, from the left top corner.
    Point origin() const { return origin_; }
    Picture with_origin(Point origin) const;
    /// Frames of a strip; a skeleton answers with the length of its first animation.
    int frames() const;
    /// The picture's rectangle around its origin.
    Box box() const;
    /// The file it came from; empty for pictures made at run time.
    std::string_view file() const;
    /// Null for everything but a skeleton.
    const SkeletonData* skeleton() const;

    const PictureData& data() const { return *data_; }

  private:
    std::shared_ptr<const PictureData> data_;
    Point origin_;
};

/// Reads a .png or a .json skeleton with its atlas, by a name relative to the content's root ("ui/home.png").
/// A file that is missing or damaged costs one log line and gives an empty handle. The same file is read once as long
/// as anybody holds it. Pixels reach the graphics card when they are first drawn.
Picture load_picture(std::string_view file);
/// The same for a strip of `frames` frames, for files that do not say it themselves.
Picture load_strip(std::string_view file, int frames);
/// From the bytes of a PNG file, such as a save of the player's own painting.
Picture picture_from_png(std::string file);
/// Built into the program: the plain square that replaces a picture which could not be loaded, and a single white
/// pixel.
const Picture& placeholder_picture();
const Picture& pixel_picture();

/// True where the picture is more than half opaque; p is measured from the origin, in units.
bool picture_covers(const Picture&, int frame, Point p);

struct TextStyle {
    double size = 32; // height of a line, room units
    std::uint32_t color = 0xffffff;
    double outline = 0; // units around each letter
    std::uint32_t outline_color = 0x000000;
    double widest_line = 0; // 0: lines break only where the text says so
    bool bold = true;
    std::string language = "en"; // chooses font, shaping and line breaks
};
/// Text in any script, shaped and wrapped, as a picture with its origin in the middle.
Picture text_picture(std::string_view text, const TextStyle& = {});
