// A game that needs a connection opens if there is one, waits if there is none, and lets the child go home without it.
#include "core/remote.h"
#include "game_ground.h"
#include "services/connection_gate.h"

#include <gtest/gtest.h>

namespace {
struct ConnectionGate : testing::Test {
    GameGround game{{.build = android_build}};
    void SetUp() override {
        game.begin();
        global::play_with_internet_test = 1;
        global::game_internet_requirer_chance_cnt = 5; // so that none opens by chance any more
        global::ad = true;
    }
    void TearDown() override { global::play_with_internet_test = 2; }

    bool comes_to(std::string_view room, int steps = 10 * 60) {
        return game.until([&] { return current_room()->name == room; }, steps);
    }
    void enter(bool online) {
        device::change_facts().online = online;
        global::create_internet_requierer = true;
        game.go_to("rm_cow_game1");
        ASSERT_TRUE(comes_to("rm_fake_load"));
    }
    bool asks() {
        return game.until([] { return first<obj_game_internet_requirer>()->error; }, 10 * 60);
    }
};

TEST_F(ConnectionGate, OpensAsSoonAsThereIsAConnection) {
    enter(true);
    EXPECT_TRUE(comes_to("rm_cow_game1"));
    enter(false);
    ASSERT_TRUE(asks());
    game.steps(10 * 60);
    EXPECT_EQ(current_room()->name, "rm_fake_load");
    device::change_facts().online = true;
    EXPECT_TRUE(comes_to("rm_cow_game1"));
    game.steps(5 * 60);
    EXPECT_EQ(current_room()->name, "rm_cow_game1") << "it asks once";
    EXPECT_EQ(game.faults(), 0);
}

TEST_F(ConnectionGate, LetsTheChildGoHome) {
    enter(false);
    ASSERT_TRUE(asks());
    game.tap(first<obj_dlg_btn>()->place());
    EXPECT_TRUE(comes_to("rm_main_menu"));
}
}
