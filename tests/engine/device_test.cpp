// Clock, fingers and keys as the game sees them.
#include "engine/graphics/draw.h"
#include "engine/system/device.h"
#include "engine/world/input.h"

#include <gtest/gtest.h>

namespace {
TEST(DeviceTest, DatesAndDaysAreTheSameTime) {
    using device::Date;
    EXPECT_EQ(device::days({1970, 1, 2, 12, 0, 0}), 1.5);
    for (const Date d : {Date{2024, 2, 29, 23, 59, 59}, Date{1999, 12, 31, 0, 0, 1}, Date{2038, 1, 19, 3, 14, 8}}) {
        const Date back = device::date(device::days(d));
        EXPECT_EQ(std::tie(d.year, d.month, d.day, d.hour, d.minute, d.second),
                  std::tie(back.year, back.month, back.day, back.hour, back.minute, back.second));
    }
    EXPECT_EQ(device::date(device::days({2023, 14, 30, 3, 0, 0})).month, 3) << "30 February runs on into March";

    device::set_now(100.5);
    EXPECT_EQ(device::now(), 100.5);
    device::set_now({});
    EXPECT_GT(device::now(), 20000);
}

struct InputTest : testing::Test {
    void SetUp() override { set_camera({100, 0, 1124, 576}); }
    void TearDown() override {
        input::release_all();
        input::step(), input::step();
    }
};

TEST_F(InputTest, AShortTapLastsTwoSteps) {
    input::report_finger(1, true, {0.5, 0.5});
    input::report_finger(1, false, {0.5, 0.5});
    input::report_finger(1, true, {0.25, 0.5});
    input::step();
    const auto& finger = input::finger(1);
    EXPECT_TRUE(finger.pressed && finger.down && !finger.released);
    EXPECT_EQ(finger.at, (Point{512, 288}));
    EXPECT_EQ(input::in_room(finger), (Point{612, 288}));
    input::step();
    EXPECT_TRUE(finger.released && !finger.down && !finger.pressed);
    input::step();
    EXPECT_TRUE(finger.pressed);
    EXPECT_EQ(finger.at.x, 256);
    input::step();
    EXPECT_TRUE(finger.down && !finger.pressed);
}

TEST_F(InputTest, AFastDragIsTakenAtOnce) {
    input::report_finger(0, true, {0, 0});
    input::step();
    for (int i = 1; i <= 8; ++i) input::report_finger(0, true, {i / 16.0, 0});
    input::step();
    EXPECT_EQ(input::finger(0).at.x, 512);
    EXPECT_FALSE(input::finger(0).pressed);
    input::release_all();
    input::step();
    EXPECT_TRUE(input::finger(0).released);
    EXPECT_EQ(input::finger(0).at.x, 512);
    EXPECT_FALSE(input::finger(9).down);
}

TEST_F(InputTest, KeysArePressedOnce) {
    input::report_key(input::Key::back, true);
    input::step();
    EXPECT_TRUE(input::key_pressed(input::Key::back));
    input::step();
    EXPECT_FALSE(input::key_pressed(input::Key::back));
    EXPECT_TRUE(input::key_down(input::Key::back));
}
}
