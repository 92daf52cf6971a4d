// The cost of preparing sprites for the graphics card.
#include "engine/graphics/draw.h"
#include "engine/graphics/graphics.h"
#include "engine/graphics/mesh.h"

#include <benchmark/benchmark.h>

namespace {
constexpr int sprites = 10'000;

void draw_sprites() {
    static const Picture pixel = pixel_picture();
    for (int i = 0; i < sprites; ++i) draw_picture(pixel, 0, {double(i % 1000), double(i / 1000)});
}

/// The least that any way of drawing must do: write the same triangles.
void write_triangles() {
    static std::vector<Vertex> vertices(sprites * 4);
    static std::vector<std::uint16_t> triangles(sprites * 6);
    for (int i = 0; i < sprites; ++i) {
        const float x = float(i % 1000), y = float(i / 1000);
        Vertex* v = &vertices[std::size_t(i) * 4];
        v[0] = {x, y, 0, 0};
        v[1] = {x + 1, y, 1, 0};
        v[2] = {x + 1, y + 1, 1, 1};
        v[3] = {x, y + 1, 0, 1};
        std::uint16_t* t = &triangles[std::size_t(i) * 6];
        const auto n = std::uint16_t(i * 4);
        t[0] = n, t[1] = std::uint16_t(n + 1), t[2] = std::uint16_t(n + 2);
        t[3] = n, t[4] = std::uint16_t(n + 2), t[5] = std::uint16_t(n + 3);
    }
    benchmark::DoNotOptimize(vertices.data());
    benchmark::DoNotOptimize(triangles.data());
    benchmark::ClobberMemory();
}

/// Both run between frames that were completely drawn, so that both find the same cold memory.
void in_a_frame(benchmark::State& state, void (*prepare)()) {
    graphics::open_off_screen();
    for (auto _ : state) {
        state.PauseTiming();
        graphics::begin_frame(1024, 575);
        if (prepare != draw_sprites) draw_sprites();
        state.ResumeTiming();
        prepare();
        state.PauseTiming();
        graphics::end_frame();
        picture_covers(screen_picture(1), 0, {}); // waits for the card, which may be this very processor
        state.ResumeTiming();
    }
    state.counters["draw calls"] = graphics::draw_calls();
    if (prepare == draw_sprites) state.SetLabel("aim: below 4 times the bare loop");
    graphics::close();
}
BENCHMARK_CAPTURE(in_a_frame, bare, write_triangles)
    ->Name("10,000 sprites, bare loop")
    ->Unit(benchmark::kMicrosecond)
    ->Iterations(200);
BENCHMARK_CAPTURE(in_a_frame, drawn, draw_sprites)
    ->Name("10,000 sprites, draw_picture")
    ->Unit(benchmark::kMicrosecond)
    ->Iterations(200);
}
