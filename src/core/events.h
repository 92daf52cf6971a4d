// Reporting what happens: analytics events, and the log that developers read.
#pragma once

#include "engine/world/world.h"

#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace global {
inline int start = 1;          // launches so far, this one included
inline int start_language = 0; // languages chosen in this run
inline double game_time = 0;   // steps since the start, in all rooms
}

/// Where events go: a name and a JSON text, empty when the event has no parameters.
using EventSink = std::function<void(const std::string& name, const std::string& parameters)>;
EventSink set_event_sink(EventSink);

/// A parameter of an event: text or number.
struct EventValue {
    std::string text;
    EventValue(std::string_view t) : text(t) {}
    EventValue(const std::string& t) : text(t) {}
    EventValue(const char* t) : text(t) {}
    EventValue(double n);
    EventValue(int n) : EventValue(double(n)) {}
};

/// Each value but the last names a level, the last is what it holds: ("a", 1, 2) is sent as a {"1":"2"}.
/// An event whose first value is "flat" is switched off.
void send_event(std::string_view name, std::vector<EventValue> values);
template <class... Values> void send_event(std::string_view name, const Values&... values) {
    send_event(name, std::vector<EventValue>{EventValue(values)...});
}
/// During the very first launch it sends a copy marked "1st_" first.
void send_event_first(std::string_view category, std::string_view name, EventValue a, EventValue b);

/// Minutes of this run, rounded up.
int game_time();

/// The room's name in reports.
std::string room_get_human_name(const Room&);
/// The number of a menu or special-game room in reports; 0 for others.
int convert_room_to_anal(const Room&);
