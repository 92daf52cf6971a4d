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
constexpr int most_vertices = 1 << 16; // what 16 bits can number
constexpr int most_indices = most_vertices * 3 / 2;

std::vector<Vertex> vertices;
std::vector<std::uint16_t> triangles;
unsigned vertex_buffer, index_buffer, vertex_layout, framebuffer;
struct {
    unsigned name;
    int width, height;
} depth_buffer;
Program plain, depth_only;

unsigned present_program = 0;
int present_view = -1;
Blend present_blend = Blend::normal;
std::array<bool, 4> present_channels{true, true, true, true};
int draw_calls = 0;
std::vector<Target> outer_targets;

Target frame;
DrawnFrame frame_now, frame_before;
bool keeping = false; // what is drawn into the frame, instead of drawing it
std::set<unsigned> repainted;
std::unordered_map<unsigned, Areas> all_areas;
const Areas& areas_of(unsigned texture) {
    static const Areas none;
    const auto found = all_areas.find(texture);
    return found == all_areas.end() ? none : found->second;
}

bool in_frame() { return frame.texture != 0 && detail::target.texture == frame.texture; }

void apply_view() {
    const Box& shown = detail::target.shown;
    if (!ready()) return;
    glUniform4f(present_view, float(2 / shown.width()), float(2 / shown.height()), float(shown.left), float(shown.top));
}

void apply_blend() {
    // Colours are multiplied with alpha. Where alpha stays, a colour must not grow stronger than it.
    const GLenum one = present_channels[3] ? GL_ONE : GL_DST_ALPHA;
    switch (present_blend) {
    case Blend::normal: return glBlendFuncSeparate(one, GL_ONE_MINUS_SRC_ALPHA, GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    case Blend::additive: return glBlendFuncSeparate(one, GL_ONE, GL_ONE, GL_ONE);
    case Blend::subtractive: return glBlendFunc(GL_ZERO, GL_ONE_MINUS_SRC_ALPHA);
    case Blend::off: return glBlendFuncSeparate(one, GL_ZERO, GL_ONE, GL_ZERO);
    }
}

void enter(const Target& target) {
    detail::target = target;
    glFramebufferTexture2D(GL_DRAW_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, target.texture, 0);
    glViewport(0, 0, target.width, target.height);
    apply_view();
}

/// Nothing else may show through the frame, whatever was drawn.
void make_opaque() {
    const auto channels = present_channels;
    set_channels({false, false, false, true});
    clear(black, 1);
    set_channels(channels);
}

/// Depth tells covers from what they hide: one step nearer with each. What lies on a cover is drawn half a step before.
constexpr float depth_step = 1.0f / 4096;
void set_depth(double covers) {
    flush();
    const float depth = 1 - float(covers) * depth_step;
    glDepthRangef(depth, depth);
}

/// Only their depth. All that comes later is tested against it.
void draw_covers(const std::vector<Cover>& covers) {
    glEnable(GL_DEPTH_TEST);
    glDepthMask(true);
    glClear(GL_DEPTH_BUFFER_BIT);
    set_channels({false, false, false, false});
    set_program(depth_only.name, depth_only.view);
    for (std::size_t i = 0; i < covers.size(); ++i) {
        set_depth(double(i) + 1);
        const auto& [piece, corners, order] = covers[i];
        const Space space = take(batch.texture, int(corners.size()), int(order.size()));
        std::copy(corners.begin(), corners.end(), space.vertices);
        std::copy(order.begin(), order.end(), space.triangles);
    }
    set_depth(0.5);
    set_program(0, 0);
    set_channels({true, true, true, true});
    glDepthMask(false);
}

void keep_within(const Box& box) {
    flush();
    glScissor(int(box.left), int(box.top), int(box.width()), int(box.height()));
}

void draw_piece(const DrawnFrame::Piece& piece) {
    const Space space = take(piece.look.texture, int(piece.vertices.size()), int(piece.triangles.size()));
    std::copy(piece.vertices.begin(), piece.vertices.end(), space.vertices);
    std::transform(piece.triangles.begin(), piece.triangles.end(), space.triangles,
                   [&](std::uint32_t n) { return std::uint16_t(space.first + n - piece.first); });
}

void draw_around(const DrawnFrame::Piece& piece, std::span<const Box> holes, const Box& part) {
    if (part.empty()) return;
    if (holes.empty()) {
        keep_within(part);
        return draw_piece(piece);
    }
    const Box hole{std::clamp(holes[0].left, part.left, part.right), std::clamp(holes[0].top, part.top, part.bottom),
                   std::clamp(holes[0].right, part.left, part.right),
                   std::clamp(holes[0].bottom, part.top, part.bottom)};
    for (const Box& beside :
         {Box{part.left, part.top, part.right, hole.top}, Box{part.left, hole.top, hole.left, hole.bottom},
          Box{hole.right, hole.top, part.right, hole.bottom}, Box{part.left, hole.bottom, part.right, part.bottom}})
        draw_around(piece, holes.subspan(1), beside);
}

/// All that was kept, as far as it touches this part of the frame.
void draw_kept(const Box& part, const std::vector<Cover>& covers) {
    glEnable(GL_SCISSOR_TEST);
    keep_within(part);
    set_channels({true, true, true, true});
    clear(black, 1);
    if (!covers.empty()) draw_covers(covers);
    std::size_t below = 0; // so many covers
    for (std::size_t i = 0; i < frame_now.size(); ++i) {
        const DrawnFrame::Piece piece = frame_now[i];
        if (!piece.box.touches(part)) continue;
        for (; below < covers.size() && covers[below].piece <= i; ++below) set_depth(double(below) + 1.5);
        if (piece.look.blend != present_blend) set_blend(piece.look.blend);
        if (piece.look.channels != present_channels) set_channels(piece.look.channels);
        const std::vector<Box> clear = holes(frame_now, piece, areas_of(piece.look.texture), part);
        if (clear.empty()) {
            draw_piece(piece);
        } else {
            draw_around(piece, clear, part);
            keep_within(part);
        }
    }
    make_opaque();
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_SCISSOR_TEST);
}

/// They pay where much is painted.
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

/// Draws these parts of the frame, whatever else is going on, and keeps no more.
void draw_frame(const std::vector<Box>& parts) {
    keeping = false;
    const Target target = detail::target;
    const auto program = std::pair(present_program, present_view);
    const Blend blend = present_blend;
    const auto channels = present_channels;
    enter(frame);
    set_program(0, 0);
    const std::vector<Cover> covers = find_covers(parts);
    if (!covers.empty()) attach_depth();
    for (const Box& part : parts) draw_kept(part, covers);
    if (!covers.empty()) detach_depth();
    set_program(program.first, program.second);
    set_blend(blend);
    set_channels(channels);
    enter(target);
}

/// For what cannot wait until the frame is complete: from here on all is drawn at once.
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
    if (in_frame() && present_program != plain.name) stop_keeping();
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

void end_frame() {
    flush();
    if (keeping) {
        draw_frame(frame_now.differences(frame_before, repainted));
        std::swap(frame_now, frame_before);
    } else {
        make_opaque();
        frame_before = {};
    }
    repainted.clear();
    pop_target();
    frame = {};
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
    if (keeping && in_frame())
        return frame_now.add({batch.texture, present_blend, present_channels},
                             {batch.vertices, std::size_t(used_vertices)},
                             {batch.triangles, std::size_t(used_indices)});
    glBindTexture(GL_TEXTURE_2D, batch.texture);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(sizeof(Vertex)) * used_vertices, batch.vertices, GL_STREAM_DRAW);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, 2 * GLsizeiptr(used_indices), batch.triangles, GL_STREAM_DRAW);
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

void set_channels(const std::array<bool, 4>& channels) {
    flush();
    present_channels = channels;
    glColorMask(channels[0], channels[1], channels[2], channels[3]);
    apply_blend();
}

void set_program(unsigned program, int view_uniform) {
    flush();
    if (program != 0 && program != plain.name && in_frame()) stop_keeping();
    present_program = program ? program : plain.name;
    present_view = program ? view_uniform : plain.view;
    glUseProgram(present_program);
    apply_view();
}

void set_areas(unsigned texture, Areas areas) {
    if (!areas.empty()) all_areas[texture] = std::move(areas);
}

void before_delete(unsigned texture) {
    before_change(texture);
    all_areas.erase(texture);
    if (batch.texture != texture) return;
    flush();
    batch.texture = 0; // the next texture may get the same number
}

Blend blend() { return present_blend; }
const std::array<bool, 4>& channels() { return present_channels; }

void open() {
    vertices.resize(most_vertices);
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

    // One for all targets: they only change what hangs on it.
    glGenFramebuffers(1, &framebuffer);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, framebuffer);

    depth_buffer = {};
    glGenRenderbuffers(1, &depth_buffer.name);

    plain = compile("void main() { color = drawn(); }");
    depth_only = compile("void main() { color = vec4(0.0); }");
    glEnable(GL_BLEND);
    set_program(0, 0);
    set_blend(Blend::normal);
    set_channels({true, true, true, true});
}

void close() {
    batch = {};
    detail::target = {};
    frame = {};
    frame_now = frame_before = {};
    keeping = false;
    outer_targets.clear();
    vertices = {};
    triangles = {};
    all_areas.clear();
    glDeleteProgram(plain.name);
    glDeleteProgram(depth_only.name);
    glDeleteRenderbuffers(1, &depth_buffer.name);
    glDeleteBuffers(1, &vertex_buffer);
    glDeleteBuffers(1, &index_buffer);
    glDeleteVertexArrays(1, &vertex_layout);
    glDeleteFramebuffers(1, &framebuffer);
}

int take_draw_calls() { return std::exchange(draw_calls, 0); }
}
