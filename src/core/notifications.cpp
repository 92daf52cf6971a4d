// Cancelling what waits.
#include "core/notifications.h"

#include "core/platform.h"
#include "engine/system/json.h"

void clear_pushes() {
    auto& device = platform<NotificationService>();
    // The service hands over its list by value, so cancelling cannot disturb the loop.
    for (const auto& one : device.scheduled()) device.cancel(one.id);
}

void clear_concrete_pushes(std::string_view kind) {
    auto& device = platform<NotificationService>();
    for (const auto& one : device.scheduled()) {
        // Data that does not parse or holds no text `push_id` leaves its notification waiting.
        const auto data = parse_json(one.data);
        if (data && (*data)["push_id"].is_text() && (*data)["push_id"].text() == kind) device.cancel(one.id);
    }
}
