// From the logo to the first room, and what is kept up to date from then on.
#include "core/animals.h"
#include "core/events.h"
#include "core/housekeeping.h"
#include "core/navigation.h"
#include "core/progress.h"
#include "core/records.h"
#include "core/remote.h"
#include "core/settings.h"
#include "core/start.h"
#include "headless.h"
#include "scratch_rooms.h"

#include <gtest/gtest.h>

namespace {

struct Events {
    std::vector<std::string> sent;
    EventSink before = set_event_sink([this](const auto& name, const auto& values) { sent.push_back(name + values); });
    ~Events() { set_event_sink(before); }
    auto count(std::string_view event) const { return std::ranges::count(sent, event); }
};

bool leaves_start(Headless& game, int steps) {
    return game.until([] { return current_room() != &rm_start; }, steps);
}
void tap_the_notification() { device::send_message({"notifications", "", Json::Fields{{"push_id", "pig_push"}}}); }

TEST(Start, LeadsToTheRoomThatIsDue) {
    struct Case {
        std::string_view language;
        bool notified, gift_taken;
        std::string_view first_room;
    };
    const Case cases[] = {
        {"en", false, false, "rm_main_menu"},
        {"en", true, false, "rm_dr_run_gift"},
        {"en", true, true, "rm_main_menu"},
        {"ru", true, false, "rm_lang"},
    };
    room_named("rm_main_menu"), room_named("rm_dr_run_gift");
    for (const Case& c : cases) {
        Headless game({.language = std::string(c.language)});
        global::pig_gift_button_time_struct.data = {};
        if (c.gift_taken) global::pig_gift_button_time_struct.open();
        game.go_to("rm_start");
        if (c.notified) tap_the_notification();
        ASSERT_TRUE(leaves_start(game, 20 * 60));
        EXPECT_EQ(current_room()->name, c.first_room);
    }
}

TEST(Start, WaitsOnAndroidForItsFiles) {
    room_named("rm_main_menu");
    for (const std::string answer : {"copied", "failed", ""}) {
        Headless game({.build = android_build});
        game.go_to("rm_start");
        EXPECT_FALSE(leaves_start(game, 600));
        if (answer.empty())
            game.steps(50 * 60);
        else
            device::send_message({"assets", answer, {}});
        EXPECT_FALSE(leaves_start(game, 5 * 60)) << "the first start takes its time";
        EXPECT_TRUE(leaves_start(game, 5 * 60));
        EXPECT_TRUE(files::save_exists("first_start.txt"));
    }
}

struct HousekeepingTest : testing::Test {
    Headless game;
    Events events;
    void SetUp() override {
        startup_set();
        global::discovered_struct.data = {};
        global::room_count = 0;
        create<obj_mtPool>(0, 0);
        create<obj_variable_stash>(0, 0);
        create<obj_screan_switcher>(0, 0);
    }
    void TearDown() override { global::daily_goto_queue.clear(); }
};

TEST_F(HousekeepingTest, AVisitIsReported) {
    const Room& fair = room_named("rm_fair", {.event_name = "rm_the_fair", .discovery = "fair"});
    room_named("rm_field");
    for (int visits = 0; visits < 2; ++visits) {
        game.go_to("rm_field");
        game.go_to(fair.name);
        game.steps(15 * 60);
    }
    game.go_to("rm_field");
    EXPECT_EQ(events.count(R"(discovered{"rm_fair":""})"), 1);
    EXPECT_EQ(events.count(R"(animal_discovered{"fair":""})"), 1);
    EXPECT_EQ(events.count(R"(user_flow{"1":{"2":{"rm_the_fair":"2"}}})"), 1);
    EXPECT_EQ(events.count(R"(user_flow{"1":{"4":{"rm_the_fair":"2"}}})"), 1);
}

TEST_F(HousekeepingTest, AWayThroughRoomsIsFollowedAlsoFromAPause) {
    const Room &field = room_named("rm_field"), &fair = room_named("rm_fair");
    game.go_to("rm_field");
    pause_window(&room_named("rm_break"));
    game.steps(2);
    std::string done;
    global::daily_goto_queue = {{&field, [&] { done += global::last_pause_room ? "?" : "field "; }},
                                {&fair, [&] { done += "fair"; }}};
    leave_pause();
    game.steps(5);
    EXPECT_EQ(done, "field ");
    first<obj_variable_stash>()->check_room_queue();
    game.steps(60); // through the bushes
    EXPECT_EQ(done, "field fair");
}

TEST_F(HousekeepingTest, TheWinterRaceHasItsSeason) {
    struct Case {
        double remote;
        int month;
        bool open;
    };
    for (const Case c : {Case{0, 1, false}, {1, 1, true}, {1, 12, true}, {1, 3, false}, {2, 6, true}}) {
        global::new_year = c.remote;
        device::set_now(device::days({2025, c.month, 10, 12, 0, 0}));
        game.steps();
        EXPECT_EQ(global::new_year_lvl, c.open) << c.remote << " in month " << c.month;
    }
    global::new_year = 1;

    create<obj_start_async_handler>(0, 0);
    const auto leads_there = [&](std::string link) {
        device::send_message({"links", std::move(link), {}});
        game.steps();
        return global::need_to_season_room;
    };
    EXPECT_FALSE(leads_there("https://game/event_season/")) << "while a child plays";
    game.go_to("rm_start");
    EXPECT_FALSE(leads_there("https://game/event_season"));
    EXPECT_TRUE(leads_there("https://game/event_season/"));
}

TEST_F(HousekeepingTest, YesterdaysGiftIsNotTakenToday) {
    const double day = std::floor(device::now());
    const auto taken_at = [](double time) {
        device::set_now(time);
        startup_set();
        load_records();
        return global::pig_gift_button_time_struct.data.taked_today;
    };
    global::pig_gift_button_time_struct.open();
    EXPECT_EQ(taken_at(day + 0.9), 1);
    EXPECT_EQ(taken_at(day + 1.1), 0);
    EXPECT_EQ(taken_at(day + 1.2), 0);
}

TEST_F(HousekeepingTest, EachGameLeadsToTheNext) {
    struct Case {
        std::string_view room, next;
        bool film = true, rated = false;
    };
    const Case cases[] = {
        {"rm_horse_game1", "rm_horse_game2"},
        {"rm_horse_game3", "rm_action"},
        {"rm_sheep_game4", "rm_sheep_game5"},
        {"rm_horse_game3", "rm_main_menu", false},
        {"rm_action", "rm_rate_mini_game"},
        {"rm_action", "rm_main_menu", true, true},
        {"rm_fair", "rm_menu_1"},
    };
    for (const auto name : {"rm_main_menu", "rm_menu_1", "rm_rate_mini_game", "rm_fair", "rm_action"}) room_named(name);
    const FilmHooks before = film_hooks;
    for (const Case& c : cases) {
        film_hooks.exists = [&](int) { return c.film; };
        global::animal_rating.data = {};
        if (c.rated) global::animal_rating.rate_animal(1, 3);
        game.go_to(c.room);
        set_current_animal(get_stc_by_animal_name(c.room.starts_with("rm_sheep") ? "sheep" : "horse"));
        next_room();
        const Room* here = current_room();
        ASSERT_TRUE(game.until([&] { return current_room() != here; }, 60)) << c.room;
        EXPECT_EQ(current_room()->name, c.next) << c.room;
        game.until([] { return !first<obj_screan_switcher>()->swetching(); }, 100);
    }
    EXPECT_TRUE(global::setting.flag("progress", "g1"));
    EXPECT_TRUE(global::setting.flag("action", "g1"));
    film_hooks = before;
}
}
