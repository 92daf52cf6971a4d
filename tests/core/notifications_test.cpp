// Only the notifications that are meant get cancelled.
#include "core/notifications.h"
#include "core/platform.h"

#include <gtest/gtest.h>

namespace {
struct Waiting : NotificationService {
    std::vector<Scheduled> all{
        {1, R"({"push_id":"pig_push"})"}, {2, R"({"push_id":"other"})"}, {3, "no JSON"}, {4, ""}};
    Waiting() { set_platform<NotificationService>(this); }
    ~Waiting() { set_platform<NotificationService>(nullptr); }
    std::vector<Scheduled> scheduled() const override { return all; }
    void cancel(int id) override {
        std::erase_if(all, [&](const Scheduled& one) { return one.id == id; });
    }
};

TEST(Notifications, AreCancelledByKindOrAllTogether) {
    Waiting device;
    clear_concrete_pushes("pig_push");
    EXPECT_EQ(device.all.size(), 3u);
    EXPECT_EQ(device.all.front().id, 2);
    clear_pushes();
    EXPECT_TRUE(device.all.empty());
}
}
