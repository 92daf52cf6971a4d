// How much of the machine's memory the game holds after a child has wandered through 120 rooms, and how much of that is
// in use.
#include "core/rooms.h"
#include "game.h"

#include <benchmark/benchmark.h>
#include <fstream>
#include <malloc.h>
#include <unistd.h>

namespace {
constexpr double megabyte = 1 << 20;

/// With the program itself, and what it keeps for later.
double megabytes_resident() {
    std::ifstream pages("/proc/self/statm");
    double all = 0, resident = 0;
    pages >> all >> resident;
    return resident * double(::sysconf(_SC_PAGESIZE)) / megabyte;
}

void wander(benchmark::State& state) {
    Game game;
    if (!game.open()) return state.SkipWithError(game.why.c_str());
    game.until_menu();
    const double at_first = megabytes_resident();
    int changes = 0;
    for (auto _ : state)
        while (changes < 120)
            for (const Room* room : all_rooms()) {
                if (facts(*room).game == 0 || changes == 120) continue;
                game.change_to(room->name, Game::frame);
                ++changes;
            }
    state.counters["megabytes in the menu"] = at_first;
    state.counters["megabytes at the end"] = megabytes_resident();
    state.counters["in use"] = double(::mallinfo2().uordblks) / megabyte;
    state.SetLabel("aim: below 250, the graphics driver included");
}
}

BENCHMARK(wander)->Name("memory/120_rooms")->Iterations(1)->Unit(benchmark::kSecond);
