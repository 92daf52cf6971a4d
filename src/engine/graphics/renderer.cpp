// Collects triangles and hands them to the graphics card.
#include "engine/graphics/renderer.h"

#include "engine/graphics/cover.h"
#include "engine/graphics/drawn_frame.h"
#include "engine/graphics/shader.h"

#include <epoxy/gl.h>

#include <cstddef>
#include <unordered_map>
#include <utility>

namespace renderer {
using detail::batch;

namespace {
constexpr int most_vertices = 1 << 16; // the most that 16 bits can number
constexpr int most_indices = most_vertices * 3 / 2;

std::vector<Vertex> vertices;
std::vector<std::uint16_t> triangles;
unsigned vertex_buffer, index_buffer, depths_buffer, vertex_layout, framebuffer;
struct {
    unsigned name;
    int width, height;
} depth_buffer;
Program plain, depth_only, touch;
bool shows_painting = false;

std::shared_ptr<const Shading> present_shading;
bool is_applied = false; // to the graphics card, for the present target
Blend present_blend = Blend::normal;
int draw_calls = 0;
std::vector<Target> outer_targets;

Target frame;
DrawnFrame frame_now, frame_before;
bool keeping = false; // collects what is drawn into the frame, to draw it later
std::set<unsigned> repainted;
std::vector<Texture> outlived; // released, but the frame still shows them
std::unordered_map<unsigned, Areas> all_areas;
const Areas& areas_of(unsigned texture) {
    static const Areas none;
    const auto found = all_areas.find(texture);
    return found == all_areas.end() ? none : found->second;
}

bool in_frame() { return frame.texture != 0 && detail::target.texture == frame.texture; }

void use(const Program& program) {
    const Box& shown = detail::target.shown;
    glUseProgram(program.name);
    if (!ready()) return;
    glUniform4f(program.view, float(2 / shown.width()), float(2 / shown.height()), float(shown.left), float(shown.top));
}

void apply_shading() {
    if (is_applied) return;
    use(shows_painting ? touch : present_shading ? *present_shading->program : plain);
    if (present_shading && !shows_painting) present_shading->apply();
    is_applied = true;
}

void apply_blend() {
    if (shows_painting) return glBlendFunc(GL_ONE, GL_ONE);
    switch (present_blend) {
    case Blend::normal: return glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    case Blend::additive: return glBlendFunc(GL_ONE, GL_ONE);
    case Blend::subtractive: return glBlendFunc(GL_ZERO, GL_ONE_MINUS_SRC_ALPHA);
    case Blend::off: return glBlendFunc(GL_ONE, GL_ZERO);
    }
}

void enter(const Target& target) {
    detail::target = target;
    glFramebufferTexture2D(GL_DRAW_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, target.texture, 0);
    glViewport(0, 0, target.width, target.height);
    is_applied = false;
}

Point corner_of(const Target& target) { return {target.shown.left, target.shown.top}; }

void look_from(Point corner) {
    if (corner_of(detail::target) == corner) return;
    flush();
    const Box& shown = detail::target.shown;
    detail::target.shown = {corner.x, corner.y, corner.x + shown.width(), corner.y + shown.height()};
    is_applied = false;
}

/// Lets nothing show through the frame, whatever was drawn.
void make_opaque() {
    flush();
    glColorMask(false, false, false, true);
    clear(black, 1);
    glColorMask(true, true, true, true);
}

/// Depth separates covers from what they hide: each lies one step nearer, and what lies on it another half step.
constexpr float depth_step = 1.0f / 2048;
constexpr int depth_place = 3;
std::vector<float> depths; // of the vertices
bool with_depths = false;  // while there are covers
float present_depth = 0;
void set_depth(double covers) { present_depth = 1 - float(covers) * depth_step; }
void use_depths(bool on) {
    flush();
    with_depths = on;
    if (on)
        glEnableVertexAttribArray(depth_place);
    else
        glDisableVertexAttribArray(depth_place);
}

void draw(unsigned texture, std::span<const Vertex> corners, auto&& triangles, int first) {
    const Space space = take(texture, int(corners.size()), int(triangles.size()));
    std::copy(corners.begin(), corners.end(), space.vertices);
    std::transform(triangles.begin(), triangles.end(), space.triangles,
                   [&](int n) { return std::uint16_t(space.first + n - first); });
    if (with_depths) std::fill_n(depths.begin() + space.first, corners.size(), present_depth);
}

/// Draws only their depth. Everything that comes later is tested against it.
void draw_covers(const std::vector<Cover>& covers) {
    glEnable(GL_DEPTH_TEST);
    glDepthMask(true);
    glClear(GL_DEPTH_BUFFER_BIT);
    use_depths(true);
    glColorMask(false, false, false, false);
    for (std::size_t i = 0; i < covers.size(); ++i) {
        set_depth(double(i) + 1);
        draw(batch.texture, covers[i].mesh.vertices, covers[i].mesh.triangles, 0);
    }
    use(depth_only);
    is_applied = true;
    flush();
    is_applied = false;
    set_depth(0.5);
    glColorMask(true, true, true, true);
    glDepthMask(false);
}

/// Draws all that was collected, as far as it touches this part of the frame.
void draw_kept(const Box& part, const std::vector<Cover>& covers) {
    glEnable(GL_SCISSOR_TEST);
    glScissor(int(part.left), int(part.top), int(part.width()), int(part.height()));
    clear(black, 1);
    if (!covers.empty()) draw_covers(covers);
    std::size_t below = 0; // number of covers
    Mesh seen;
    for (std::size_t i = 0; i < frame_now.size(); ++i) {
        const DrawnFrame::Piece piece = frame_now[i];
        if (!piece.box.touches(part)) continue;
        for (; below < covers.size() && covers[below].piece <= i; ++below) set_depth(double(below) + 1.5);
        if (piece.look.blend != present_blend) set_blend(piece.look.blend);
        if (piece.look.shading != present_shading) set_shading(piece.look.shading);
        if (piece.look.shading) look_from(piece.look.corner);
        find_seen(frame_now, piece, areas_of(piece.look.texture), seen);
        if (seen.triangles.empty())
            draw(piece.look.texture, piece.vertices, piece.triangles, int(piece.first));
        else
            draw(piece.look.texture, seen.vertices, seen.triangles, 0);
    }
    make_opaque();
    if (!covers.empty()) use_depths(false);
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_SCISSOR_TEST);
}

/// They pay off where much is painted.
std::vector<Cover> find_covers(const std::vector<Box>& parts) {
    double pixels = 0;
    for (const Box& part : parts) pixels += part.width() * part.height();
    if (pixels * 8 < double(frame.width) * frame.height) return {};
    return covers(frame_now, areas_of);
}

void attach_depth() {
    if (depth_buffer.width != frame.width || depth_buffer.height != frame.height) {
        depth_buffer.width = frame.width, depth_buffer.height = frame.height;
        glBindRenderbuffer(GL_RENDERBUFFER, depth_buffer.name);
        glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH_COMPONENT16, frame.width, frame.height);
    }
    glFramebufferRenderbuffer(GL_DRAW_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, depth_buffer.name);
}

void detach_depth() {
    const GLenum depth = GL_DEPTH_ATTACHMENT;
    glInvalidateFramebuffer(GL_DRAW_FRAMEBUFFER, 1, &depth); // a phone need not write it to memory
    glFramebufferRenderbuffer(GL_DRAW_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, 0);
}

/// Draws these parts of the frame, whatever else is going on, and stops collecting.
void draw_frame(const std::vector<Box>& parts) {
    keeping = false;
    const Target target = detail::target;
    const auto shading = present_shading;
    const Blend blend = present_blend;
    enter(frame);
    set_shading(nullptr);
    const std::vector<Cover> covers = find_covers(parts);
    if (!covers.empty()) attach_depth();
    for (const Box& part : parts) draw_kept(part, covers);
    if (!covers.empty()) detach_depth();
    set_shading(shading);
    set_blend(blend);
    enter(target);
}

/// For anything that cannot wait until the frame is complete: from here on everything is drawn at once.
void stop_keeping() {
    flush();
    if (keeping) draw_frame({frame_now.whole()});
}

void before_change(unsigned texture) {
    if (keeping && frame_now.uses(texture)) stop_keeping();
    repainted.insert(texture);
}

void set_target(const Target& target) {
    flush();
    if (target.texture != frame.texture) before_change(target.texture);
    enter(target);
}
}

void begin_frame(const Target& target) {
    flush();
    if (repainted.contains(target.texture)) frame_before = {};
    frame = target;
    frame_now.begin(target.width, target.height, target.width / target.shown.width());
    keeping = true;
    push_target(target);
}

bool end_frame() {
    flush();
    bool changed = true;
    if (keeping) {
        const std::vector<Box> parts = frame_now.differences(frame_before, repainted);
        changed = !parts.empty();
        draw_frame(parts);
        std::swap(frame_now, frame_before);
    } else {
        make_opaque();
        frame_before = {};
    }
    repainted.clear();
    pop_target();
    frame = {};
    outlived.clear(); // their names may be given to others, which the next frame has to know
    return changed;
}

void detail::make_space(unsigned texture, int more_vertices, int more_indices) {
    flush();
    batch.texture = texture;
    if (more_indices > batch.most_indices) {
        triangles.resize(std::size_t(more_indices));
        batch.triangles = triangles.data();
        batch.most_indices = more_indices;
    }
    (void)more_vertices; // always fit: indices number them with 16 bits
}

void flush() {
    if (batch.used_indices == 0) return;
    const int used_vertices = std::exchange(batch.used_vertices, 0);
    const int used_indices = std::exchange(batch.used_indices, 0);
    if (keeping && in_frame()) {
        const Point corner = present_shading ? corner_of(detail::target) : Point{};
        return frame_now.add({batch.texture, present_blend, present_shading, corner},
                             {batch.vertices, std::size_t(used_vertices)},
                             {batch.triangles, std::size_t(used_indices)});
    }
    apply_shading();
    glBindTexture(GL_TEXTURE_2D, batch.texture);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(sizeof(Vertex)) * used_vertices, batch.vertices, GL_STREAM_DRAW);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, 2 * GLsizeiptr(used_indices), batch.triangles, GL_STREAM_DRAW);
    if (with_depths) {
        glBindBuffer(GL_ARRAY_BUFFER, depths_buffer);
        glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(sizeof(float)) * used_vertices, depths.data(), GL_STREAM_DRAW);
        glBindBuffer(GL_ARRAY_BUFFER, vertex_buffer);
    }
    glDrawElements(GL_TRIANGLES, used_indices, GL_UNSIGNED_SHORT, nullptr);
    ++draw_calls;
}

void push_target(const Target& target) {
    outer_targets.push_back(detail::target);
    set_target(target);
}

void pop_target() {
    set_target(outer_targets.back());
    outer_targets.pop_back();
}

void clear(Color color, double alpha) {
    flush();
    const auto part = [&](int n) { return float(n / 255.0 * alpha); };
    glClearColor(part(color.red), part(color.green), part(color.blue), float(alpha));
    glClear(GL_COLOR_BUFFER_BIT);
}

void set_blend(Blend blend) {
    flush();
    present_blend = blend;
    apply_blend();
}

void set_shading(std::shared_ptr<const Shading> shading) {
    flush();
    present_shading = std::move(shading);
    is_applied = false;
}

void show_painting(bool on) {
    flush();
    shows_painting = on;
    is_applied = false;
    apply_blend();
    frame_before = {}; // the next one is painted whole
}

void set_areas(unsigned texture, Areas areas) {
    if (!areas.empty()) all_areas[texture] = std::move(areas);
}

bool keeps_until_painted(Texture& texture) {
    if (!keeping) return false;
    flush(); // what was collected may belong to the frame
    if (!frame_now.uses(texture.name())) return false;
    outlived.push_back(std::move(texture));
    return true;
}

void before_delete(unsigned texture) {
    repainted.insert(texture);
    all_areas.erase(texture);
    if (batch.texture != texture) return;
    flush();
    batch.texture = 0; // the next texture may get the same number
}

Blend blend() { return present_blend; }

void open() {
    vertices.resize(most_vertices);
    depths.resize(most_vertices);
    triangles.resize(most_indices);
    batch = {0, vertices.data(), triangles.data(), 0, 0, most_vertices, most_indices};

    glGenVertexArrays(1, &vertex_layout);
    glBindVertexArray(vertex_layout);
    glGenBuffers(1, &vertex_buffer);
    glBindBuffer(GL_ARRAY_BUFFER, vertex_buffer);
    glGenBuffers(1, &index_buffer);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, index_buffer);
    const auto attribute = [](int place, int size, GLenum type, std::size_t offset) {
        glEnableVertexAttribArray(place);
        glVertexAttribPointer(place, size, type, type == GL_UNSIGNED_BYTE, sizeof(Vertex),
                              reinterpret_cast<const void*>(offset));
    };
    attribute(0, 2, GL_FLOAT, offsetof(Vertex, x));
    attribute(1, 2, GL_FLOAT, offsetof(Vertex, u));
    attribute(2, 4, GL_UNSIGNED_BYTE, offsetof(Vertex, red));

    glGenBuffers(1, &depths_buffer);
    glBindBuffer(GL_ARRAY_BUFFER, depths_buffer);
    glVertexAttribPointer(depth_place, 1, GL_FLOAT, false, 0, nullptr);
    glBindBuffer(GL_ARRAY_BUFFER, vertex_buffer);

    // One for all targets: they only change what hangs on it.
    glGenFramebuffers(1, &framebuffer);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, framebuffer);

    depth_buffer = {};
    glGenRenderbuffers(1, &depth_buffer.name);

    plain = compile("void main() { color = drawn(); }");
    depth_only = compile("void main() { color = vec4(0.0); }");
    touch = compile("void main() { color = vec4(vec3(1.0 / 32.0), 0.0); }");
    glEnable(GL_BLEND);
    set_shading(nullptr);
    set_blend(Blend::normal);
}

void close() {
    batch = {};
    detail::target = {};
    frame = {};
    frame_now = frame_before = {};
    present_shading = {};
    keeping = false;
    outlived.clear();
    outer_targets.clear();
    vertices = {};
    depths = {};
    triangles = {};
    all_areas.clear();
    glDeleteProgram(plain.name);
    glDeleteProgram(depth_only.name);
    glDeleteProgram(touch.name);
    glDeleteRenderbuffers(1, &depth_buffer.name);
    glDeleteBuffers(1, &vertex_buffer);
    glDeleteBuffers(1, &index_buffer);
    glDeleteBuffers(1, &depths_buffer);
    glDeleteVertexArrays(1, &vertex_layout);
    glDeleteFramebuffers(1, &framebuffer);
}

int take_draw_calls() { return std::exchange(draw_calls, 0); }
}
