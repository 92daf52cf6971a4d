// What a walk through all minigames costs: the longest wait for a picture while rooms change and when the pause opens,
// and the memory of the fullest room, with all that is on the graphics card by then.
#include "core/rooms.h"
#include "engine/graphics/graphics.h"
#include "framework/screen_frame.h"
#include "game.h"

#include <benchmark/benchmark.h>
#include <ctime>
#include <malloc.h>

namespace {
/// Of this thread alone, so that other work on the machine counts little.
double milliseconds() {
    timespec now{};
    ::clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
    return double(now.tv_sec) * 1e3 + double(now.tv_nsec) / 1e6;
}

constexpr double megabyte = 1 << 20;
/// The software renderer keeps textures in the program's own memory, so they are counted.
double megabytes_in_use() { return double(::mallinfo2().uordblks) / megabyte; }

void changes(benchmark::State& state) {
    Game game;
    if (!game.open()) return state.SkipWithError(game.why.c_str());
    game.frame();
    const double empty = megabytes_in_use();
    game.until_menu();

    struct {
        double cost = 0;
        std::string_view room = "none";
        void see(double cost_now, const Room& now) {
            if (cost_now > cost) cost = cost_now, room = now.name;
        }
    } slowest, pause, fullest;
    double held = 0;
    for (auto _ : state)
        for (const Room* room : all_rooms()) {
            if (facts(*room).game == 0) continue;
            game.change_to(room->name, [&] {
                const double before = milliseconds();
                game.frame();
                slowest.see(milliseconds() - before, *room);
            });
            for (int n = 0; n < 60; ++n) game.frame();
            held = std::max(held, megabytes_in_use() - empty);
            if (auto* home = first<obj_home>()) {
                home->press();
                for (int n = 0; n < 60 && current_room() == room; ++n) {
                    const double before = milliseconds();
                    game.frame();
                    pause.see(milliseconds() - before, *room);
                    fullest.see(double(graphics::texture_bytes()) / megabyte, *room);
                }
                leave_pause();
                game.frame();
            }
        }
    state.counters["longest frame in ms"] = slowest.cost;
    state.counters["pause's first frame in ms"] = pause.cost;
    state.counters["textures in megabytes"] = fullest.cost;
    state.counters["megabytes in use"] = held;
    state.SetLabel("aim: both below 50 ms (" + std::string(slowest.room) + "), below 60 megabytes (" +
                   std::string(fullest.room) + ")");
}
}

BENCHMARK(changes)->Name("all_rooms/changes")->Iterations(1)->Unit(benchmark::kMillisecond);
