// A picture on the graphics card.
#pragma once

#include "engine/graphics/pixels.h"

#include <cstddef>
#include <span>

/// Belongs to the graphics context it was made in: once that is closed, it is empty.
class Texture {
  public:
    Texture() = default;
    /// Transparent, to be drawn into.
    Texture(int width, int height);
    /// A picture, and copies of it that are half as large each, for being drawn small.
    explicit Texture(std::span<const Pixels> sizes);
    ~Texture();
    Texture(Texture&&) noexcept;
    Texture& operator=(Texture&&) noexcept;

    explicit operator bool() const { return context_ == present_context; }
    unsigned name() const { return name_; }
    int width() const { return width_; }
    int height() const { return height_; }

    /// Transparent outside the texture.
    Pixels read(int left, int top, int width, int height) const;

    Texture copy(int left, int top, int width, int height) const;
    /// Places are pixels from the window's left top corner; the rest of the window turns black.
    void show_in_window(const Box& place, int window_height) const;

    static std::size_t all_bytes();
    /// While this is on, large pictures that go leave their memory to others of the same size: a room's backdrop is as
    /// large as the next one's, and fresh memory is what costs most.
    static void hand_on(bool);
    /// Called by the graphics with a number for each context, 0 when there is none.
    static void use_context(int number);

  private:
    void forget();

    static inline int present_context = 0;
    unsigned name_ = 0;
    int context_ = -1;
    int width_ = 0, height_ = 0, copies_ = 0;
    std::size_t bytes_ = 0;
};
