// What stands behind a Picture. Only the loader and the renderer know pixels.
#pragma once

#include "engine/graphics/cover.h"
#include "engine/graphics/picture.h"
#include "engine/graphics/pixels.h"
#include "engine/graphics/texture.h"

#include <functional>
#include <future>

class PictureData {
  public:
    struct Area { // 0 to 1 over the texture
        float left, top, right, bottom;
    };

    /// What goes to the graphics card: the picture and smaller copies of it, and where in it each frame lies.
    struct Sheet {
        std::vector<Pixels> sizes;
        std::vector<Area> areas;
        Areas seen;
    };

    std::string file;
    double width = 0, height = 0; // of a frame, in units
    double density = 1;
    Point origin;
    int frames = 1;
    std::shared_ptr<const SkeletonData> skeleton;

    /// Gives the pixels, all frames side by side, whenever they are needed.
    std::function<Pixels()> pixels;
    /// What was drawn on the card has no such source: if the card forgets it, it turns transparent.
    int surface_width = 0, surface_height = 0;
    bool live = false; // a surface that is still drawn into

    /// Frames beyond the last start over.
    int which(double frame) const {
        if (frames == 1) return 0;
        const double n = std::fmod(std::floor(frame), frames);
        return n >= 0 ? int(n) : n < 0 ? int(n + frames) : 0;
    }

    /// The texture is made when it is first asked for. A picture that may load late is clear until then.
    const Texture& texture() const { return texture_ ? texture_ : make_texture(); }
    /// Reads the pixels and lays them out, on any thread.
    std::function<Sheet()> reader() const;
    mutable std::future<Sheet> coming; // while another thread does so
    bool has_texture() const { return bool(texture_); }
    const Area& area(int frame) const { return areas_[std::size_t(frame)]; }
    void set_texture(Texture) const;

    /// More than half opaque there? Measured 0 to 1 over the frame.
    bool covers(int frame, double across, double down) const;

  private:
    const Texture& make_texture() const;
    void find_shape() const;

    mutable Texture texture_;
    mutable std::vector<Area> areas_;
    struct Shape { // a bit for each pixel
        int width = 0, height = 0;
        std::vector<bool> covered;
    };
    mutable Shape shape_;
};
