// How fast real rooms run.
#include "core/navigation.h"
#include "engine/app.h"
#include "engine/system/files.h"
#include "engine/world/world.h"

#include <benchmark/benchmark.h>

namespace {
struct Game {
    explicit Game(app::Mode mode) {
        files::set_roots({"content", "build/packs", ""});
        app::open({.mode = mode});
        create<obj_mtPool>(0, 0);
    }
    ~Game() {
        world::clear();
        app::close();
    }
};

void run(benchmark::State& state, std::string_view room) {
    const Game game(app::Mode::blind);
    go_to_room(*find_room(room));
    for (int n = 0; n < 600; ++n) app::step(); // until everything is in place
    for (auto _ : state) app::step();
    state.counters["steps_a_second"] = benchmark::Counter(double(state.iterations()), benchmark::Counter::kIsRate);
    state.SetLabel("aim: above 600, a tenth of one core");
}
}

BENCHMARK_CAPTURE(run, pig_feeding, "rm_pig_game1")->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(run, pig_mud, "rm_pig_game2")->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(run, sled_race, "rm_new_year")->Unit(benchmark::kMicrosecond);
