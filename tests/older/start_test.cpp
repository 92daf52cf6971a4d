// What an older settings file still asks for, and the cartoon that used to open the game.
#include "core/events.h"
#include "core/records.h"
#include "core/start.h"
#include "core/view.h"
#include "daily_rewards/model/catalogue.h"
#include "game_ground.h"

#include <gtest/gtest.h>

namespace {
/// The file of a version from before the update.
void write_older_settings() { files::write_save("settings.dat", R"({"last_launch":19800,"start":7,"lang":"en"})"); }

TEST(OlderSettings, ShowWhatTheUpdateBroughtOnce) {
    struct Case {
        bool older, knows_spider;
        std::string_view first_room;
    };
    for (const Case& c :
         {Case{true, false, "rm_whats_new"}, {true, true, "rm_main_menu"}, {false, false, "rm_main_menu"}}) {
        Headless game({.build = android_build}); // all animals are free there
        files::write_save("first_start.txt", "");
        global::discovered_struct.data = {};
        if (c.older) write_older_settings();
        if (c.knows_spider) files::write_save("discovered_rooms.map", R"({"rooms":{},"animals":{"spider":1}})");
        game.go_to("rm_start");
        device::send_message({"assets", "copied", {}});
        ASSERT_TRUE(game.until([] { return current_room() != &rm_start; }));
        EXPECT_EQ(current_room()->name, c.first_room);
        EXPECT_NE(global::setting.number("what_new__update_0004"), 1 - c.knows_spider);
        EXPECT_EQ(game.faults(), 0);
    }
}

TEST(OlderSettings, MarkWhatTheNewestUpdateBrought) {
    GameGround game{{.build = android_build}};
    write_older_settings();
    game.begin();
    const auto is_new = [](std::string_view group) {
        return daily_rewards_get_array_by_group_id(group).front().is_new;
    };
    EXPECT_TRUE(is_new("colorings_coloring_38"));
    EXPECT_FALSE(is_new("colorings_coloring_37"));
    EXPECT_EQ(global::setting.number("is_update_0001"), 2);
    EXPECT_EQ(global::setting.number("is_update_0006"), 2);
}

TEST(Intro, PlaysToItsEndAndLeadsToTheMenu) {
    GameGround game;
    global::start = 1;
    game.go_to("rm_intro");
    game.steps(599);
    EXPECT_TRUE(global::screen_switch_end || !first<obj_screan_switcher>()->swetching());
    game.steps(2);
    EXPECT_TRUE(first<obj_screan_switcher>()->swetching());

    global::start = 2; // anybody who has seen it before may skip it
    game.until([] { return !first<obj_screan_switcher>()->swetching(); });
    game.go_to("rm_intro");
    game.steps(10);
    game.tap({view_box().right - 95, view_box().bottom - 95});
    EXPECT_TRUE(game.until([] { return current_room()->name == "rm_main_menu"; }, 60));
}
}
