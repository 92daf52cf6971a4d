// The one stream of triangles that everything drawn goes through. A new draw call starts only when the texture, the
// shader, the blend or the target changes.
#pragma once

#include "engine/graphics/draw.h"
#include "engine/graphics/mesh.h"
#include "engine/graphics/picture_data.h"
#include "engine/graphics/shader.h"

namespace renderer {
/// What is drawn into, and which part of the room lies there.
struct Target {
    unsigned texture = 0;
    int width = 0, height = 0; // pixels; 0: nothing can be drawn now
    Box shown;
};

struct Space {
    Vertex* vertices; // to be filled; measured from the corner of what is shown
    std::uint16_t* triangles;
    std::uint16_t first; // the number of the first of these vertices
};

namespace detail {
struct Batch {
    unsigned texture = 0;
    Vertex* vertices = nullptr;
    std::uint16_t* triangles = nullptr;
    int used_vertices = 0, used_indices = 0;
    int most_vertices = 0, most_indices = 0;
};
inline Batch batch;
inline Target target;
void make_space(unsigned texture, int vertices, int indices);
}

inline const Target& target() { return detail::target; }
inline bool ready() { return detail::target.width > 0; }
/// The size of a pixel in units.
inline double pixel() { return detail::target.shown.width() / detail::target.width; }

inline Space take(unsigned texture, int vertices, int indices) {
    auto& b = detail::batch;
    if (b.texture != texture || b.used_vertices + vertices > b.most_vertices ||
        b.used_indices + indices > b.most_indices)
        detail::make_space(texture, vertices, indices);
    const Space space{b.vertices + b.used_vertices, b.triangles + b.used_indices, std::uint16_t(b.used_vertices)};
    b.used_vertices += vertices;
    b.used_indices += indices;
    return space;
}
inline Space take(const Texture& texture, int vertices, int indices) { return take(texture.name(), vertices, indices); }

/// Whatever is drawn into this target from now on shows at the end, all at once. The target keeps what it showed, so
/// only the differences need to be drawn.
void begin_frame(const Target&);
/// False when there are no differences.
bool end_frame();

// Each of these first draws what was collected so far.
void flush();
void push_target(const Target&);
void pop_target();
void clear(Color, double alpha);
void set_blend(Blend);
/// Null means the plain one.
void set_shading(std::shared_ptr<const Shading>);
/// Keeps a released texture that the frame still shows, until that is painted. False when the texture may go now.
bool keeps_until_painted(Texture&);
void before_delete(unsigned texture);
/// Says where the texture is opaque or clear, which saves much painting.
void set_areas(unsigned texture, Areas);

Blend blend();

void open();
void close();
void show_painting(bool);
/// Since this was last asked.
int take_draw_calls();
}
