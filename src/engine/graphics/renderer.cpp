// Collects triangles and hands them to the graphics card.
#include "engine/graphics/renderer.h"

#include "engine/graphics/shader.h"

#include <epoxy/gl.h>

#include <cstddef>
#include <utility>

namespace renderer {
using detail::batch;

namespace {
constexpr int most_vertices = 1 << 16; // what 16 bits can number
constexpr int most_indices = most_vertices * 3 / 2;

std::vector<Vertex> vertices;
std::vector<std::uint16_t> triangles;
unsigned vertex_buffer, index_buffer, vertex_layout, framebuffer;
Program plain;

unsigned present_program = 0;
int present_view = -1;
Blend present_blend = Blend::normal;
std::array<bool, 4> present_channels{true, true, true, true};
int draw_calls = 0;
std::vector<Target> outer_targets;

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

void set_target(const Target& target) {
    flush();
    detail::target = target;
    glFramebufferTexture2D(GL_DRAW_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, target.texture, 0);
    glViewport(0, 0, target.width, target.height);
    apply_view();
}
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
    glBindTexture(GL_TEXTURE_2D, batch.texture);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(sizeof(Vertex)) * batch.used_vertices, batch.vertices, GL_STREAM_DRAW);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, 2 * GLsizeiptr(batch.used_indices), batch.triangles, GL_STREAM_DRAW);
    glDrawElements(GL_TRIANGLES, batch.used_indices, GL_UNSIGNED_SHORT, nullptr);
    batch.used_vertices = batch.used_indices = 0;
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
    present_program = program ? program : plain.name;
    present_view = program ? view_uniform : plain.view;
    glUseProgram(present_program);
    apply_view();
}

void before_delete(unsigned texture) {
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

    plain = compile("void main() { color = drawn(); }");
    glEnable(GL_BLEND);
    set_program(0, 0);
    set_blend(Blend::normal);
    set_channels({true, true, true, true});
}

void close() {
    batch = {};
    detail::target = {};
    outer_targets.clear();
    vertices = {};
    triangles = {};
    glDeleteProgram(plain.name);
    glDeleteBuffers(1, &vertex_buffer);
    glDeleteBuffers(1, &index_buffer);
    glDeleteVertexArrays(1, &vertex_layout);
    glDeleteFramebuffers(1, &framebuffer);
}

int take_draw_calls() { return std::exchange(draw_calls, 0); }
}
