// The cost of a frame of each room, drawn by one core without a graphics card.
#include "core/rooms.h"
#include "engine/graphics/graphics.h"
#include "game.h"

#include <benchmark/benchmark.h>
#include <epoxy/gl.h>

namespace {
void picture(benchmark::State& state, const Room& room) {
    Game game;
    if (!game.open()) return state.SkipWithError(game.why.c_str());
    late_pictures::allow(false); // the steps below draw nothing, and late pictures come only with frames
    game.until_menu(app::step);
    go_to_room(room);
    for (int n = 0; n < 120; ++n) app::step(); // until everything is in place
    game.frame();
    game.frame();
    glFinish();
    for (auto _ : state) {
        game.frame();
        glFinish();
    }
    state.counters["draw calls"] = graphics::draw_calls();
    state.SetLabel("aim: below 16 ms of CPU");
}

}

void add_pictures() {
    for (const Room* room : all_rooms())
        benchmark::RegisterBenchmark(("picture/" + std::string(room->name)).c_str(), picture, std::cref(*room))
            ->Iterations(60)
            ->MeasureProcessCPUTime()
            ->Unit(benchmark::kMillisecond);
}
