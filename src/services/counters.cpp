// What the counters report, and where events are written.
#include "services/counters.h"

#include "core/at_start.h"
#include "core/events.h"
#include "core/languages.h"
#include "core/rooms.h"
#include "core/service.h"
#include "core/settings.h"
#include "engine/system/files.h"
#include "engine/system/json.h"
#include "framework/controller.h"

namespace {
constexpr int ten_seconds = 10 * second;

// Events stay on the device, in a small log without anything personal.
const AtStart events_are_logged{[] {
    set_event_sink([](const std::string& name, const std::string& parameters) {
        const std::string line = "{" + Json(name).dump() + ":" + (parameters.empty() ? "{}" : parameters) + "}";
        files::log_line("events.log", line, 64 << 10);
    });
}};

const Service<obj_analytics> reports;
const Service<obj_send_counter> counts_time;

const AtStart wins_are_counted{[] {
    minigame_hooks.won = [] {
        if (auto* counter = first<obj_analytics>()) counter->won();
    };
}};
}

void obj_analytics::report(std::string_view what) const {
    const RoomFacts& room = room_facts();
    std::string task(room.task);
    if (room.game) task = std::string(room.animal) + "_task_" + std::to_string(room.game);
    if (!task.empty()) send_event_first("funnel", task, what, game_time());
}
void obj_analytics::room_start(bool resumed) {
    if (resumed || room_facts().is_pause) return;
    won_ = false;
    report("enter");
}
void obj_analytics::won() {
    if (!std::exchange(won_, true)) report("end");
}

void obj_send_counter::create() {
    persistent = true;
    alarm[0] = ten_seconds;
}
void obj_send_counter::on_alarm(int) {
    alarm[0] = ten_seconds;
    if (!current_room()) return;
    send_event("session");
    const std::string_view room = current_room()->name;
    if (room == "rm_lang")
        send_event("10_counter", room, global::show_lang_sel ? "first" : "pc", device::facts().language);
    else
        send_event("10_counter", room);
    const RoomFacts& here = room_facts();
    const std::string_view played = here.counted_as.value_or(here.discovery);
    if (!played.empty()) send_event("animal_counter", played);
}
