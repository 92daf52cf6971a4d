// The cost of opening a page of the colouring book, with its first picture.
#include "collections/colouring/book.h"
#include "core/rooms.h"
#include "game.h"

#include <benchmark/benchmark.h>
#include <ctime>
#include <epoxy/gl.h>

namespace {
constexpr int pages = 39;

/// Of all threads, since other ones may read the pictures.
double milliseconds() {
    timespec now{};
    ::clock_gettime(CLOCK_PROCESS_CPUTIME_ID, &now);
    return double(now.tv_sec) * 1e3 + double(now.tv_nsec) / 1e6;
}

void open_pages(benchmark::State& state) {
    Game game;
    if (!game.open()) return state.SkipWithError(game.why.c_str());
    game.until_menu();
    double slowest = 0, all = 0;
    std::string worst;
    for (auto _ : state)
        for (int n = 0; n < pages; ++n) {
            go_to_room(*find_room("rm_main_menu"));
            game.frame();
            glFinish();
            const double before = milliseconds();
            global::scene = "coloring_" + std::to_string(n);
            go_to_room(*find_room("rm_coloring"));
            game.frame();
            glFinish();
            const double cost = milliseconds() - before;
            all += cost;
            if (cost > slowest) slowest = cost, worst = global::scene;
        }
    state.counters["ms for the slowest page"] = slowest;
    state.counters["ms for each page"] = all / pages;
    state.SetLabel("aim: below 200 ms (" + worst + ")");
}
}

BENCHMARK(open_pages)->Name("colouring/open_pages")->Iterations(1)->Unit(benchmark::kMillisecond);
