// Ten seconds of each special game, drawn: the slowest frame of the main thread, and the pictures on the graphics card.
#include "engine/graphics/graphics.h"
#include "engine/graphics/pixels.h"
#include "game.h"

#include <benchmark/benchmark.h>
#include <ctime>
#include <fstream>

namespace {
double milliseconds(clockid_t of) {
    timespec now{};
    ::clock_gettime(of, &now);
    return double(now.tv_sec) * 1e3 + double(now.tv_nsec) / 1e6;
}

/// How often a pixel of the frame is painted.
double painting(const Game& game) {
    const std::string file = game.saves + "/painting.png";
    graphics::show_painting(true);
    Game::frame();
    graphics::show_painting(false);
    if (!graphics::save_frame(file)) return 0;
    std::ifstream in(file, std::ios::binary);
    const Pixels frame = read_png(std::string(std::istreambuf_iterator(in), {}));
    double reds = 0;
    for (std::size_t i = 0; i < frame.bytes.size(); i += 4) reds += frame.bytes[i];
    return reds / 255 * 32 / (frame.width * frame.height);
}

void play(benchmark::State& state, std::string_view room) {
    Game game;
    if (!find_room(room)) return state.SkipWithError("there is no such room yet");
    if (!game.open()) return state.SkipWithError(game.why.c_str());
    game.until_menu();
    game.change_to(room, Game::frame);
    double slowest = 0, textures = 0;
    constexpr int seconds = 10;
    double painted = 0, all_cores = 0;
    for (auto _ : state)
        for (int second = 0; second < seconds; ++second) {
            const double began = milliseconds(CLOCK_PROCESS_CPUTIME_ID);
            for (int n = 0; n < second; ++n) {
                const double before = milliseconds(CLOCK_THREAD_CPUTIME_ID);
                Game::frame();
                slowest = std::max(slowest, milliseconds(CLOCK_THREAD_CPUTIME_ID) - before);
                textures = std::max(textures, double(graphics::texture_bytes()) / (1 << 20));
            }
            all_cores += milliseconds(CLOCK_PROCESS_CPUTIME_ID) - began;
            painted += painting(game);
        }
    state.counters["each pixel painted"] = painted / seconds;
    state.counters["all cores, ms a frame"] = all_cores / seconds / second;
    state.counters["longest frame in ms"] = slowest;
    state.counters["textures in megabytes"] = textures;
    state.SetLabel("aim: below 8 ms, below 60 megabytes, painted twice at most");
}
}

BENCHMARK_CAPTURE(play, slingshot, "rm_shooting_pigs1")->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(play, slingshot, "rm_shooting_pigs1")->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(play, pig_race, "rm_pig_race")->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(play, sled_race, "rm_new_year")->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(play, cat_in_the_rain, "rm_endelles_cat")->Iterations(1)->Unit(benchmark::kMillisecond);
