// The store's prompt for a newer version appears on the main menu, and stays away for a while once it has been closed.
#include "core/platform.h"
#include "core/remote.h"
#include "game_ground.h"

#include <gtest/gtest.h>

namespace {
struct Store : UpdateService {
    int immediate = 0, flexible = 0;
    void ask_immediate() override { ++immediate; }
    void ask_flexible() override { ++flexible; }
    Store() { set_platform<UpdateService>(this), global::prio = -4; }
    ~Store() override { set_platform<UpdateService>(nullptr), global::prio = -4; }
};

TEST(UpdatePrompt, RestsOnceItWasClosed) {
    GameGround game;
    game.begin();
    Store store;
    const auto visit = [&](std::string_view answer = {}) {
        game.go_to("rm_main_menu");
        game.steps(20);
        if (!answer.empty()) device::send_message({"Update", std::string(answer), {}});
        game.steps();
    };
    visit();
    EXPECT_EQ(store.immediate + store.flexible, 0) << "nobody knows yet";

    global::prio = 0;
    visit("Flexible_close");
    visit();
    EXPECT_EQ(store.flexible, 1) << "it rests for two days";
    device::set_now(device::now() + 3);
    visit("Flexible_close");
    device::set_now(device::now() + 3);
    visit();
    EXPECT_EQ(store.flexible, 2) << "and for good after the second time";

    global::prio = 1;
    visit();
    visit("Immediate_close");
    visit();
    EXPECT_EQ(store.immediate, 2);
}
}
