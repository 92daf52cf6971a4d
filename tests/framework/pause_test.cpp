// The pause gives the minigame back exactly as it was, whatever was going on.
#include "framework/pause.h"

#include "game_ground.h"
#include "player.h"

#include <gtest/gtest.h>

#include <fmt/format.h>

namespace {
const GameRoom rm_some_menu{"rm_some_menu", {}, [] {}};

std::string present_state() {
    std::string all = fmt::format("{} {}\n", global::progress, global::lvl_restart_delay);
    for (const auto& one : ::all<Instance>()) {
        if (one.persistent) continue;
        all += fmt::format("{} {} {} {} {} {} {} {}", one.name(), one.x, one.y, one.depth, one.alpha, one.xscale,
                           one.skeleton().animation(), one.skeleton().frame());
        for (const int alarm : one.alarm) all += fmt::format(" {}", alarm);
        all += '\n';
    }
    return all;
}

/// Plays until the middle of the win's celebration. At some points the game is paused; the run that it is compared with
/// just goes on for a step instead.
std::vector<std::string> play(bool pauses) {
    GameGround game;
    game.go_to("rm_test_game1");
    std::vector<std::string> states;
    const auto go_on = [&](int steps) {
        for (int n = 0; n < steps; n += 9) {
            game.steps(8);
            if (pauses) {
                pause_window();
                game.steps(30);
                leave_pause();
            }
            game.steps();
            states.push_back(present_state());
        }
    };
    while (!exists<obj_controller_reward_show>()) {
        if (const Hint hint = minigame()->idle_hint()) Player(game).act(hint);
        go_on(40);
        game.tap({900, 500}); // a tap on nothing
    }
    go_on(300);
    return states;
}

TEST(PauseTest, EveryStateComesBackAsItWas) {
    const auto undisturbed = play(false), paused = play(true);
    ASSERT_EQ(undisturbed.size(), paused.size());
    ASSERT_GT(paused.size(), 50u);
    for (std::size_t i = 0; i < paused.size(); ++i) ASSERT_EQ(undisturbed[i], paused[i]) << "pause " << i;
}

struct PausePanelTest : testing::Test {
    GameGround game;
    void SetUp() override {
        game.go_to("rm_test_game1");
        global::progress = 2;
        global::last_menu = &rm_some_menu;
        game.tap(first<obj_home>()->place());
        game.steps(20);
        ASSERT_EQ(current_room()->name, "room_pause");
    }
    void TearDown() override { global::last_menu = nullptr; }
    void choose(obj_pause_btn::Type type) {
        for (const auto& button : all<obj_pause_btn>())
            if (button.type == type) return game.tap(button.place());
    }
    bool comes_to(std::string_view room) {
        return game.until([&] { return current_room()->name == room; }, 200);
    }
};

TEST_F(PausePanelTest, PlayGoesOn) {
    game.tap(first<obj_pause>()->place());
    game.steps(30);
    EXPECT_EQ(current_room()->name, "room_pause") << "the panel itself does nothing";
    choose(obj_pause_btn::play);
    ASSERT_TRUE(comes_to("rm_test_game1"));
    EXPECT_EQ(global::progress, 2);
}
TEST_F(PausePanelTest, TouchingBesideItGoesOn) {
    game.tap({20, 550});
    ASSERT_TRUE(comes_to("rm_test_game1"));
    game.back();
    ASSERT_TRUE(comes_to("room_pause"));
    game.back();
    ASSERT_TRUE(comes_to("rm_test_game1"));
    EXPECT_EQ(global::progress, 2);
}
TEST_F(PausePanelTest, RetryBeginsAfresh) {
    choose(obj_pause_btn::retry);
    choose(obj_pause_btn::home); // too late
    ASSERT_TRUE(comes_to("rm_test_game1"));
    game.steps(60);
    EXPECT_EQ(current_room()->name, "rm_test_game1");
    EXPECT_EQ(global::progress, 0);
    EXPECT_EQ(count<obj_parrent_game_controller>(), 1);
}
TEST_F(PausePanelTest, HomeLeadsToTheMenuOneCameFrom) {
    choose(obj_pause_btn::home);
    ASSERT_TRUE(comes_to("rm_some_menu"));
    EXPECT_FALSE(is_held(*find_room("rm_test_game1")));
}
}
