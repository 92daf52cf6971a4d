// Facts about the device, and the messages of its services. A test sets every one of them.
#pragma once

#include "engine/system/json.h"

#include <string>

namespace device {
struct Facts {
    double window_width = 1280, window_height = 720; // pixels
    double dots_per_inch = 160;
    std::string language = "en"; // two letters
    bool online = true;
};
const Facts& facts();
Facts& change_facts();

/// Local date and time, in days since the start of 1970, with a fraction.
double now();
inline constexpr double an_hour = 1.0 / 24, a_minute = an_hour / 60; // of such a day
/// Stops the clock at this time until it is given another; without a time it runs again.
void set_now(std::optional<double> days);

struct Date {
    int year, month, day, hour, minute, second;
};
Date date(double days);
double days(const Date&);

/// The screen does not fall asleep while this is set.
void keep_awake(bool);
bool kept_awake();

/// A message from a service of the platform. The world hands it to all instances at the start of the next step.
struct Message {
    std::string service; // "ads", "packs", "links"…
    std::string what;
    Json data;
};
void send_message(Message);
std::vector<Message> take_messages();
}
