// Events as nested JSON text.
#include "core/events.h"

#include "core/rooms.h"
#include "engine/system/json.h"

#include <cmath>

namespace {
// Turns the values of an event into nested JSON and hands it to one replaceable sink; without a
// sink events are dropped.
EventSink sink;
}

// Returns the former sink, so a caller can put it back.
EventSink set_event_sink(EventSink next) { return std::exchange(sink, std::move(next)); }

EventValue::EventValue(double n) : text(Json(n).dump()) {}

void send_event(std::string_view name, std::vector<EventValue> values) {
    if (name == "flat" || !sink) return;
    if (values.empty()) return sink(std::string(name), {});
    // A lone value becomes a level that holds an empty text: {"x":""}.
    if (values.size() == 1) values.push_back("");
    std::string inner = Json(values.back().text).dump();
    // Builds from the inside out: for "a", "b", "c" the text "c" becomes {"b":"c"} and then
    // {"a":{"b":"c"}}.
    for (std::size_t i = values.size() - 1; i-- > 0;) inner = "{" + Json(values[i].text).dump() + ":" + inner + "}";
    sink(std::string(name), inner);
}

void send_event_first(std::string_view category, std::string_view name, EventValue a, EventValue b) {
    if (global::start == 1) send_event(category, "1st_" + std::string(name), a.text, b.text);
    send_event(category, name, a.text, b.text);
}

// 61 seconds count as 2 minutes.
int game_time() { return int(std::ceil(global::game_time / second / 60)); }

std::string room_get_human_name(const Room& room) {
    const auto& name = facts(room).event_name;
    return std::string(name.empty() ? room.name : name);
}
int convert_room_to_anal(const Room& room) { return facts(room).event_number; }
