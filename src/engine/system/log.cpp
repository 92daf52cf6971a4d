// The log: writes, counts and passes on.
#include "engine/system/log.h"

#include <algorithm>
#include <cstdio>
#include <mutex>
#include <unordered_set>
#include <utility>

namespace log_book {
namespace {
int fault_count = 0;
std::unordered_set<std::string> on_this_page;
Listener listener;
std::recursive_mutex one_at_a_time; // saves are written by a thread of their own

void write(std::string_view text, bool fault) {
    std::string line(text);
    // Text from a file or a service must not look like further lines.
    std::replace_if(
        line.begin(), line.end(), [](unsigned char c) { return c < ' ' || c == 127; }, ' ');
    std::fprintf(stderr, "%s%s\n", fault ? "FAULT: " : "", line.c_str());
    const std::lock_guard lock(one_at_a_time);
    if (listener) listener(line, fault);
}
}

void note(std::string_view line) { write(line, false); }

void fault(std::string_view line) {
    const std::lock_guard lock(one_at_a_time);
    if (!on_this_page.emplace(line).second) return;
    ++fault_count;
    write(line, true);
}

int faults() {
    const std::lock_guard lock(one_at_a_time);
    return fault_count;
}
Listener listen(Listener l) {
    const std::lock_guard lock(one_at_a_time);
    return std::exchange(listener, std::move(l));
}
void new_page() {
    const std::lock_guard lock(one_at_a_time);
    on_this_page.clear();
}
}
