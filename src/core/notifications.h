// Notifications still waiting on the device, perhaps from an earlier version of the game: this one schedules none.
#pragma once

#include <string>
#include <string_view>
#include <vector>

struct NotificationService {
    struct Scheduled {
        int id = 0;
        std::string data; // JSON; its `push_id` names the kind
    };
    virtual ~NotificationService() = default;
    virtual std::vector<Scheduled> scheduled() const { return {}; }
    virtual void cancel(int /*id*/) {}
};

/// Cancels all that are waiting.
void clear_pushes();
/// Cancels only one kind, such as "pig_push".
void clear_concrete_pushes(std::string_view kind);
