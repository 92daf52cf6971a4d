// What the main menu costs while it stands on a family's screen and nobody touches it: in summer, when little moves,
// and under falling snow. It needs a window, since copying pictures there is a part of the price.
#include "core/rooms.h"
#include "engine/system/device.h"
#include "game.h"

#include <benchmark/benchmark.h>
#include <ctime>

namespace {
constexpr int until_calm = 15 * second, measured = 10 * second;

double seconds_of_all_threads() {
    timespec now{};
    ::clock_gettime(CLOCK_PROCESS_CPUTIME_ID, &now);
    return double(now.tv_sec) + double(now.tv_nsec) / 1e9;
}

/// Lets the menu stand for a while, then ends the game.
struct obj_patient_parent : Object<obj_patient_parent> {
    int steps = 0;
    double before = 0, used = 0;

    void create() override { persistent = true; }
    void step() override {
        const bool stands = current_room() && current_room()->name == "rm_main_menu";
        steps = stands ? steps + 1 : 0;
        if (steps == until_calm) before = seconds_of_all_threads();
        if (steps < until_calm + measured) return;
        used = seconds_of_all_threads() - before;
        app::quit();
    }
};

void standing_menu(benchmark::State& state, int month) {
    device::set_now(device::days({2024, month, 14, 10, 0, 0}));
    Game game;
    if (!game.open(app::Mode::window)) return state.SkipWithError(game.why.c_str());
    auto& parent = create<obj_patient_parent>(0, 0);
    for (auto _ : state) app::run();
    state.counters["% of a core"] = 100 * parent.used / (double(measured) / second);
    state.SetLabel("aim without a graphics card: below 10 in summer, 30 in winter");
    device::set_now({});
}
}

BENCHMARK_CAPTURE(standing_menu, summer, 7)->Name("standing_menu/summer")->Iterations(1)->Unit(benchmark::kSecond);
BENCHMARK_CAPTURE(standing_menu, winter, 1)->Name("standing_menu/winter")->Iterations(1)->Unit(benchmark::kSecond);
