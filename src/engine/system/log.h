// The log: lines on standard error, counted, and kept for whoever wants to read them back.
#pragma once

#include <functional>
#include <string>
#include <string_view>

namespace log_book {
/// Something a developer may want to know.
void note(std::string_view line);
/// Something that must not happen in a finished game; tests and `./look --all` fail on it. Each text is written once a
/// room.
void fault(std::string_view line);

int faults();
/// Gets every line, too, faults included. Returns the previous listener.
using Listener = std::function<void(std::string_view line, bool fault)>;
Listener listen(Listener);
/// Lets the same fault be written again: a new room has begun.
void new_page();
}
