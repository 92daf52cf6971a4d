// What a child waits for: the first picture, the logo, the main menu. Also what the menu costs while nobody touches it.
#include "core/rooms.h"
#include "game.h"

#include <benchmark/benchmark.h>
#include <chrono>
#include <ctime>
#include <fstream>
#include <sstream>
#include <unistd.h>

namespace {
/// Since the system created this process, loading of libraries included.
double seconds_of_this_process() {
    std::ifstream file("/proc/self/stat");
    std::string line;
    std::getline(file, line);
    std::istringstream fields(line.substr(line.rfind(')') + 2));
    std::string skipped;
    for (int n = 3; n < 22; ++n) fields >> skipped;
    double started = 0; // in ticks since the machine started
    fields >> started;
    timespec now{};
    ::clock_gettime(CLOCK_BOOTTIME, &now);
    return double(now.tv_sec) + double(now.tv_nsec) / 1e9 - started / double(::sysconf(_SC_CLK_TCK));
}

void first_picture(benchmark::State& state) {
    Game game;
    for (auto _ : state) {
        const double before = seconds_of_this_process();
        if (!game.open()) return state.SkipWithError(game.why.c_str());
        state.counters["ms for the graphics driver"] = 1000 * (seconds_of_this_process() - before);
        app::step();
        app::draw_frame();
        state.SetIterationTime(seconds_of_this_process());
    }
    state.SetLabel("aim: below 300 ms");
}

void logo(benchmark::State& state) {
    Game game;
    if (!game.open()) return state.SkipWithError(game.why.c_str());
    for (auto _ : state) {
        app::step();
        const Skeleton& shown = first<obj_start>()->skeleton();
        state.SetIterationTime(double(shown.frames()) / second);
    }
    state.SetLabel("aim: at most 1200 ms");
}

void menu_room(benchmark::State& state) {
    Game game;
    if (!game.open()) return state.SkipWithError(game.why.c_str());
    const Room& menu = *find_room("rm_main_menu");
    for (auto _ : state) {
        go_to_room(menu);
        app::step();
        app::draw_frame();
    }
    state.SetLabel("aim: below 400 ms");
}

void menu_step(benchmark::State& state) {
    Game game;
    if (!game.open()) return state.SkipWithError(game.why.c_str());
    game.until_menu();
    for (int n = 0; n < 120; ++n) app::step();
    for (auto _ : state) app::step();
    state.SetLabel("aim: below 1667 us, a tenth of a core");
}
}

BENCHMARK(first_picture)->Name("start/first_picture")->Iterations(1)->UseManualTime()->Unit(benchmark::kMillisecond);
BENCHMARK(logo)->Name("menu/logo")->Iterations(1)->UseManualTime()->Unit(benchmark::kMillisecond);
BENCHMARK(menu_room)->Name("menu/room")->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK(menu_step)->Name("menu/step")->Iterations(1200)->Unit(benchmark::kMicrosecond);
