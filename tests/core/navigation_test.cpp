// The transition never leaves the screen covered, and the pause gives back what it kept.
#include "core/housekeeping.h"
#include "core/navigation.h"
#include "core/progress.h"
#include "core/rooms.h"
#include "headless.h"

#include <gtest/gtest.h>

namespace {
struct obj_ball : Object<obj_ball> {
    void step() override { ++x; }
};
const GameRoom rm_here{"rm_here", {}, [] { create<obj_ball>(0, 0); }};
const GameRoom rm_there{"rm_there", {}, [] {}};
const GameRoom rm_elsewhere{"rm_elsewhere", {.queues_changes = true}, [] {}};
const GameRoom rm_test_pause{"rm_test_pause", {}, [] {}};

struct NavigationTest : testing::Test {
    Headless game;
    obj_screan_switcher* bushes = nullptr;
    void SetUp() override {
        create<obj_mtPool>(0, 0);
        bushes = &create<obj_screan_switcher>(0, 0, -10);
        game.go_to("rm_here");
    }
    void TearDown() override { interstitials = {}; }
    bool settled() {
        return game.until([&] { return !bushes->swetching(); }, 60 * 70);
    }
};

TEST_F(NavigationTest, TheRoomChangesBehindTheBushes) {
    EXPECT_TRUE(room_goto_ext(rm_there));
    EXPECT_FALSE(room_goto_ext(rm_elsewhere)) << "one change at a time";
    game.steps(10);
    EXPECT_EQ(current_room(), &rm_here);
    ASSERT_TRUE(settled());
    EXPECT_EQ(current_room(), &rm_there);
    EXPECT_TRUE(global::screen_switch_end);
}

TEST_F(NavigationTest, SomeRoomsKeepAChangeForLater) {
    game.go_to("rm_elsewhere");
    room_goto_ext(rm_elsewhere);
    game.steps(20);
    EXPECT_TRUE(room_goto_ext(rm_there));
    ASSERT_TRUE(settled());
    EXPECT_EQ(current_room(), &rm_there);
}

TEST_F(NavigationTest, AnAdvertThatNeverEndsDoesNotKeepTheScreenCovered) {
    interstitials.due = [](const Room&, const Room&) { return true; };
    room_goto_ext(rm_there);
    game.steps(60);
    EXPECT_TRUE(bushes->waits());
    EXPECT_TRUE(settled());

    room_goto_ext(rm_here);
    game.steps(60);
    bushes->uncover();
    game.steps(60);
    EXPECT_FALSE(bushes->swetching());
}

TEST_F(NavigationTest, AStageChangeKeepsTheRoom) {
    int covered = 0;
    bushes->fake_switch([&] { ++covered; });
    EXPECT_TRUE(room_goto_ext(rm_there)) << "a change asked for meanwhile follows";
    game.steps(20);
    EXPECT_EQ(covered, 1);
    EXPECT_EQ(current_room(), &rm_here);
    ASSERT_TRUE(settled());
    EXPECT_EQ(current_room(), &rm_there);
}

TEST_F(NavigationTest, AChangeAskedForWhileTheStageOpensFollowsToo) {
    bushes->fake_switch();
    game.steps(20);
    EXPECT_TRUE(room_goto_ext(rm_there));
    ASSERT_TRUE(settled());
    EXPECT_EQ(current_room(), &rm_there);
}

TEST_F(NavigationTest, AChangeAskedForWithThePauseFollowsIt) {
    ASSERT_TRUE(pause_window(&rm_test_pause));
    room_goto_ext(rm_there);
    game.steps(5);
    ASSERT_EQ(current_room(), &rm_test_pause);
    leave_pause();
    game.steps();
    EXPECT_EQ(current_room(), &rm_here);
    EXPECT_EQ(global::last_pause_room, nullptr);
    ASSERT_TRUE(settled());
    EXPECT_EQ(current_room(), &rm_there);
}

TEST_F(NavigationTest, ThePauseGivesBackTheRoomAsItWas) {
    game.steps(5);
    const double x = first<obj_ball>()->x;
    ASSERT_TRUE(pause_window(&rm_test_pause));
    game.steps(50);
    EXPECT_EQ(current_room(), &rm_test_pause);
    EXPECT_FALSE(exists<obj_ball>());
    bool went_on = false;
    leave_pause([&] { went_on = true; });
    game.steps();
    EXPECT_TRUE(went_on);
    EXPECT_EQ(global::last_pause_room, nullptr);
    EXPECT_NEAR(first<obj_ball>()->x, x + 1, 1);

    room_goto_ext(rm_there);
    game.steps(3);
    EXPECT_FALSE(pause_window(&rm_test_pause)) << "not while the bushes move";
}
}
