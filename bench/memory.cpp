// What a minigame takes beyond an empty OpenGL picture of the same size. The software renderer keeps textures in the
// program's own memory, so they are counted.
#include "engine/graphics/graphics.h"
#include "engine/system/app.h"
#include "engine/system/files.h"
#include "engine/world/world.h"

#include <benchmark/benchmark.h>
#include <cstdlib>
#include <fstream>
#include <unistd.h>

namespace {
double megabytes_held() {
    double pages = 0;
    std::ifstream("/proc/self/statm") >> pages >> pages; // the second number is what lies in memory
    return pages * double(::sysconf(_SC_PAGESIZE)) / (1 << 20);
}

void memory(benchmark::State& state, std::string_view room) {
    files::set_roots({"content", "build/packs", ""});
    ::setenv("LP_NUM_THREADS", "0", 1); // that renderer's threads would bring memory of their own
    std::string why;
    if (!app::open({.mode = app::Mode::pictures}, &why)) return state.SkipWithError(why.c_str());
    app::draw_frame();
    const double empty = megabytes_held();
    for (auto _ : state) {
        go_to_room(*find_room(room));
        for (int n = 0; n < 60; ++n) app::step(), app::draw_frame();
    }
    state.counters["megabytes"] = megabytes_held() - empty;
    state.counters["textures"] = double(graphics::texture_bytes()) / (1 << 20);
    state.SetLabel("aim: below 60 megabytes");
    app::close();
}
}

// One in each run: what an earlier room left behind would count for the next.
BENCHMARK_CAPTURE(memory, cow_feeding, "rm_cow_game1")->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(memory, pig_mud, "rm_pig_game2")->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(memory, main_menu, "rm_main_menu")->Iterations(1)->Unit(benchmark::kMillisecond);
