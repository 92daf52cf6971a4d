// Ten seconds of each special game, drawn: the dearest frame of the main thread, and the pictures on the graphics card.
#include "engine/graphics/graphics.h"
#include "game.h"

#include <benchmark/benchmark.h>
#include <ctime>

namespace {
double milliseconds() {
    timespec now{};
    ::clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
    return double(now.tv_sec) * 1e3 + double(now.tv_nsec) / 1e6;
}

void play(benchmark::State& state, std::string_view room) {
    Game game;
    if (!find_room(room)) return state.SkipWithError("there is no such room yet");
    if (!game.open()) return state.SkipWithError(game.why.c_str());
    game.until_menu();
    game.change_to(room, Game::frame);
    double slowest = 0, textures = 0;
    for (auto _ : state)
        for (int n = 0; n < 10 * world::steps_a_second; ++n) {
            const double before = milliseconds();
            Game::frame();
            slowest = std::max(slowest, milliseconds() - before);
            textures = std::max(textures, double(graphics::texture_bytes()) / (1 << 20));
        }
    state.counters["longest frame in ms"] = slowest;
    state.counters["textures in megabytes"] = textures;
    state.SetLabel("aim: below 8 ms, below 60 megabytes");
}
}

BENCHMARK_CAPTURE(play, slingshot, "rm_shooting_pigs1")->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(play, slingshot, "rm_shooting_pigs1")->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(play, pig_race, "rm_pig_race")->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(play, sled_race, "rm_new_year")->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(play, cat_in_the_rain, "rm_endelles_cat")->Iterations(1)->Unit(benchmark::kMillisecond);
