// Clock, facts and messages.
#include "engine/system/device.h"

#include <chrono>
#include <cmath>
#include <ctime>
#include <utility>

namespace device {
namespace {
Facts the_facts;
std::optional<double> stopped_at;
bool awake = false;
std::vector<Message> messages;

constexpr double seconds_a_day = 24 * 60 * 60;
}

const Facts& facts() { return the_facts; }
Facts& change_facts() { return the_facts; }

double now() {
    if (stopped_at) return *stopped_at;
    const std::chrono::duration<double> since_1970 = std::chrono::system_clock::now().time_since_epoch();
    const std::time_t whole = std::time_t(since_1970.count());
    std::tm local{};
    ::localtime_r(&whole, &local);
    return (since_1970.count() + double(local.tm_gmtoff)) / seconds_a_day;
}
void set_now(std::optional<double> days) { stopped_at = days; }

Date date(double days) {
    using namespace std::chrono;
    // Whole seconds from days with a fraction: a value a hair below a second means that second.
    const auto all = seconds((long long)std::floor(days * seconds_a_day + 0.001));
    const auto day = floor<std::chrono::days>(all);
    const year_month_day calendar{sys_days(day)};
    const hh_mm_ss clock{all - day};
    return {int(calendar.year()),       int(unsigned(calendar.month())), int(unsigned(calendar.day())),
            int(clock.hours().count()), int(clock.minutes().count()),    int(clock.seconds().count())};
}

double days(const Date& d) {
    using namespace std::chrono;
    // Through months, so that a 13th month or a 32nd day runs on into the next.
    const year_month month = year(d.year) / std::chrono::month(1) + months(d.month - 1);
    const sys_days day = sys_days(month / 1) + std::chrono::days(d.day - 1);
    return double(day.time_since_epoch().count()) + (d.hour * 3600.0 + d.minute * 60.0 + d.second) / seconds_a_day;
}

void keep_awake(bool on) { awake = on; }
bool kept_awake() { return awake; }

void send_message(Message m) { messages.push_back(std::move(m)); }
std::vector<Message> take_messages() { return std::exchange(messages, {}); }
}
