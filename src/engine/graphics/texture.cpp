// Uploads, counts and frees textures.
#include "engine/graphics/texture.h"

#include "engine/graphics/renderer.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <utility>
#include <vector>

namespace {
// Creates textures, fills them and lets them go, while keeping a running total of their bytes.
// Storage starts either transparent, to be drawn into, or filled from pixels, and then it may come
// from a spare of the same shape. Destruction and move assignment both end in forget(), which
// deletes the texture or keeps it as a spare. An object counts as filled only while its context_
// equals present_context, so use_context() empties all older ones at once. Reading, copying and
// showing go through a short-lived framebuffer.
std::size_t bytes_in_use = 0;

// A spare still occupies memory, so its bytes stay in bytes_in_use until it is taken or deleted.
struct Spare {
    unsigned name;
    int width, height, copies;
    std::size_t bytes;
};
// In bytes, smaller copies included: 2,097,152, which a single picture of 1024 by 512 reaches
// exactly.
constexpr std::size_t large = 2 << 20;
bool hands_on = false;
std::vector<Spare> spares;

// The shape must match exactly, because storage from glTexStorage2D can change neither its size
// nor its number of levels. 0 means that none fits; OpenGL never gives that name to a texture.
unsigned take_spare(int width, int height, int copies) {
    const auto found = std::find_if(spares.begin(), spares.end(), [&](const Spare& spare) {
        return spare.width == width && spare.height == height && spare.copies == copies;
    });
    if (found == spares.end()) return 0;
    const unsigned name = found->name;
    // The constructor adds the bytes again for the new owner, so they would count twice without
    // this.
    bytes_in_use -= found->bytes;
    spares.erase(found);
    glBindTexture(GL_TEXTURE_2D, name);
    return name;
}

// Leaves the texture bound, which the constructors rely on when they set its filter and storage.
unsigned new_texture() {
    unsigned name = 0;
    glGenTextures(1, &name);
    glBindTexture(GL_TEXTURE_2D, name);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    return name;
}
}

Texture::Texture(int width, int height)
    : name_(new_texture()), context_(present_context), width_(width), height_(height),
      bytes_(std::size_t(width) * height * 4) {
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, width, height);
    bytes_in_use += bytes_;
    // Fresh storage has undefined content, so it is cleared by way of a drawing target.
    renderer::push_target({name_, width, height, {0, 0, 1, 1}});
    renderer::clear(black, 0);
    renderer::pop_target();
}

// Needs at least one entry. Entry n fills level n, so the sizes must follow OpenGL's halving, such
// as 256 by 128, then 128 by 64. A spare keeps its filter, which depends only on the number of
// copies.
Texture::Texture(std::span<const Pixels> sizes)
    : context_(present_context), width_(sizes[0].width), height_(sizes[0].height), copies_(int(sizes.size())) {
    name_ = take_spare(width_, height_, copies_);
    if (name_ == 0) {
        name_ = new_texture();
        // Mixing two copies would double the work; drawn() chooses the larger one, so that no change between them
        // shows.
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, copies_ > 1 ? GL_LINEAR_MIPMAP_NEAREST : GL_LINEAR);
        glTexStorage2D(GL_TEXTURE_2D, copies_, GL_RGBA8, width_, height_);
    }
    for (int copy = 0; copy < copies_; ++copy) {
        const Pixels& now = sizes[std::size_t(copy)];
        glTexSubImage2D(GL_TEXTURE_2D, copy, 0, 0, now.width, now.height, GL_RGBA, GL_UNSIGNED_BYTE, now.bytes.data());
        bytes_ += now.bytes.size();
    }
    bytes_in_use += bytes_;
}

Texture::~Texture() { forget(); }

// The members' defaults make this object empty first, so the forget() inside the assignment
// returns at once.
Texture::Texture(Texture&& other) noexcept { *this = std::move(other); }

Texture& Texture::operator=(Texture&& other) noexcept {
    if (this == &other) return *this;
    forget();
    name_ = std::exchange(other.name_, 0);
    // Makes the source empty, so that its destructor leaves the handed-over name alone.
    context_ = std::exchange(other.context_, -1);
    width_ = other.width_, height_ = other.height_, copies_ = other.copies_;
    bytes_ = std::exchange(other.bytes_, 0);
    return *this;
}

void Texture::forget() {
    if (!*this || renderer::keeps_until_painted(*this)) return;
    renderer::before_delete(name_);
    context_ = -1;
    // copies_ is 0 for textures made to be drawn into, so only uploaded pictures become spares.
    if (hands_on && copies_ > 0 && bytes_ >= large) return spares.push_back({name_, width_, height_, copies_, bytes_});
    glDeleteTextures(1, &name_);
    bytes_in_use -= bytes_;
}

void Texture::hand_on(bool on) {
    hands_on = on;
    if (on) return;
    for (const Spare& spare : spares) {
        glDeleteTextures(1, &spare.name);
        bytes_in_use -= spare.bytes;
    }
    spares.clear();
}

namespace {
/// The part of a requested area that a texture has, and where in the request it lies.
struct Overlap {
    // Asking for 100 columns from -10 of a texture 64 wide gives left 0, width 64 and to_x 10.
    int left, top, width, height;
    int to_x, to_y;
    Overlap(const Texture& t, int x, int y, int w, int h)
        : left(std::max(x, 0)), top(std::max(y, 0)), width(std::min(x + w, t.width()) - left),
          height(std::min(y + h, t.height()) - top), to_x(left - x), to_y(top - y) {}
    bool empty() const { return width <= 0 || height <= 0; }
};

/// Lets the texture be read as long as this lives.
class Reader {
  public:
    explicit Reader(const Texture& texture) {
        // Drawing that still waits has to reach the texture before it is read.
        renderer::flush();
        glGenFramebuffers(1, &framebuffer_);
        glBindFramebuffer(GL_READ_FRAMEBUFFER, framebuffer_);
        glFramebufferTexture2D(GL_READ_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture.name(), 0);
    }
    ~Reader() { glDeleteFramebuffers(1, &framebuffer_); }

  private:
    unsigned framebuffer_ = 0;
};
}

Pixels Texture::read(int left, int top, int width, int height) const {
    Pixels pixels{width, height, std::vector<std::uint8_t>(std::size_t(width) * height * 4)};
    const Overlap part(*this, left, top, width, height);
    if (!*this || part.empty()) return pixels;
    const Reader reader(*this);
    // Rows in memory are as long as the request, even where the texture covers only part of them.
    glPixelStorei(GL_PACK_ROW_LENGTH, width);
    glReadPixels(part.left, part.top, part.width, part.height, GL_RGBA, GL_UNSIGNED_BYTE,
                 &pixels.bytes[(std::size_t(part.to_y) * width + part.to_x) * 4]);
    glPixelStorei(GL_PACK_ROW_LENGTH, 0);
    return pixels;
}

Texture Texture::copy(int left, int top, int width, int height) const {
    Texture other(width, height);
    const Overlap part(*this, left, top, width, height);
    if (!*this || part.empty()) return other;
    const Reader reader(*this);
    glBindTexture(GL_TEXTURE_2D, other.name_);
    glCopyTexSubImage2D(GL_TEXTURE_2D, 0, part.to_x, part.to_y, part.left, part.top, part.width, part.height);
    return other;
}

void Texture::show_in_window(const Box& place, int window_height) const {
    const Reader reader(*this);
    // Remembered because framebuffer 0, the window, is bound for drawing only during this call.
    int usual = 0;
    glGetIntegerv(GL_DRAW_FRAMEBUFFER_BINDING, &usual);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT);
    // A window counts its rows from the bottom.
    glBlitFramebuffer(0, 0, width_, height_, int(place.left), int(window_height - place.top), int(place.right),
                      int(window_height - place.bottom), GL_COLOR_BUFFER_BIT, GL_LINEAR);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, unsigned(usual));
}

std::size_t Texture::all_bytes() { return bytes_in_use; }

// The old context's names mean nothing in the new one, so spares are dropped without deleting
// them. Each context needs a number of its own, or old textures would seem filled again.
void Texture::use_context(int number) {
    present_context = number;
    bytes_in_use = 0;
    spares.clear();
}
