// On the main menu the store may offer a newer version, but not over and over.
#include "core/at_start.h"
#include "core/platform.h"
#include "core/record.h"
#include "core/remote.h"
#include "engine/world/world.h"

namespace {
constexpr double two_days = 2;
constexpr int most_closed = 2;

struct UpdateMap {
    int flexible_start = 0;   // how often the offer was closed
    double last_showFlex = 0; // when it was last closed
    void fields(auto& f) { f("flexible_start", flexible_start, 0, 1e6), f("last_showFlex", last_showFlex, 0, 1e6); }
};
Record<UpdateMap> updMap{"upd.map"};
bool immediate_closed = false; // in this run

struct obj_update_prompt : Object<obj_update_prompt> {
    void create() override {
        updMap.data = {};
        updMap.load();
        alarm[0] = 10;
    }
    void on_alarm(int) override {
        if (global::prio == -4) return;
        const bool rests = updMap.data.last_showFlex + two_days >= device::now();
        if (global::prio > 0.5) {
            if (!immediate_closed) platform<UpdateService>().ask_immediate();
        } else if (!rests && updMap.data.flexible_start < most_closed) {
            platform<UpdateService>().ask_flexible();
        }
    }
    void message(const device::Message& message) override {
        if (message.service != "Update") return;
        if (message.what == "Immediate_close") immediate_closed = true;
        if (message.what == "Flexible_close") updMap.data = {updMap.data.flexible_start + 1, device::now()};
        if (message.what == "Last_ver") updMap.data = {}, immediate_closed = false;
        updMap.save();
    }
};

const AtStart on_the_main_menu{[] {
    world::after_rooms([] {
        if (current_room()->name == "rm_main_menu") create<obj_update_prompt>(0, 0);
    });
}};
}
