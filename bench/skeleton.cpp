// How fast a full room runs without pictures: 500 objects, 100 of them skeletons of 40 bones. 3000 steps a second are
// fifty times real time.
#include "engine/system/files.h"
#include "engine/world/world.h"

#include <benchmark/benchmark.h>
#include <filesystem>
#include <fmt/format.h>
#include <fstream>

namespace {
constexpr int bones = 40;

/// An animal whose every bone turns and moves all the time.
std::string animal() {
    std::string list, slots, skin, keys;
    for (int i = 0; i < bones; ++i) {
        const char* comma = i == 0 ? "" : ",";
        list += fmt::format(R"({}{{"name":"b{}","x":5,"y":1)", comma, i);
        list += i == 0 ? "}" : fmt::format(R"(,"parent":"b{}"}})", (i - 1) / 2);
        slots += fmt::format(R"({}{{"name":"s{}","bone":"b{}","attachment":"a"}})", comma, i, i);
        skin += fmt::format(R"({}"s{}":{{"a":{{"box":[-5,-5,5,-5,5,5,-5,5]}}}})", comma, i);
        keys += fmt::format(R"({}"b{}":{{"turn":[[0,-9,"smooth"],[30,9,"smooth"],[60,-9]],"move":[[0,0,0],[60,3,3]]}})",
                            comma, i);
    }
    return fmt::format(R"({{"size":[100,100],"bones":[{}],"slots":[{}],"skins":{{"default":{{{}}}}},)"
                       R"("animations":{{"walk":{{"frames":60,"bones":{{{}}}}}}}}})",
                       list, slots, skin, keys);
}

struct obj_stone : Object<obj_stone> {
    void step() override { x += 1; }
};
struct obj_cow : Object<obj_cow> {
    void create() override { set_picture(load_picture("cow.json")); }
};
/// Its bones are read in every step, like those of a cow that is drawn.
struct obj_seen_cow : Object<obj_seen_cow, obj_cow> {
    void pose_ready() override { benchmark::DoNotOptimize(skeleton().bone("b39", placement())); }
};

template <class Cow> void full_room(benchmark::State& state) {
    const std::filesystem::path folder = std::filesystem::temp_directory_path() / "tollivane-bench";
    std::filesystem::create_directories(folder);
    std::ofstream(folder / "cow.json") << animal();
    std::ofstream(folder / "cow.atlas") << "";
    files::set_roots({folder, "", ""});
    for (int i = 0; i < 400; ++i) create<obj_stone>(i, i);
    for (int i = 0; i < 100; ++i) create<Cow>(i, i);
    for (auto _ : state) world::step();
    state.counters["steps"] = benchmark::Counter(double(state.iterations()), benchmark::Counter::kIsRate);
    state.counters["times_real_time"] =
        benchmark::Counter(double(state.iterations()) / second, benchmark::Counter::kIsRate);
    state.SetLabel("aim: 50 times real time");
    world::clear();
    std::filesystem::remove_all(folder);
}
}

BENCHMARK(full_room<obj_cow>)->Name("room/500_objects_100_skeletons");
BENCHMARK(full_room<obj_seen_cow>)->Name("room/the_same_with_bones_placed");
