// "Not yet" disappears by itself, and small fireworks end.
#include "core/events.h"
#include "daily_rewards/dialogs/closed_panel.h"
#include "daily_rewards/dialogs/fire_show.h"
#include "framework/win_show/win_show.h"
#include "menus/menu_ground.h"

#include <gtest/gtest.h>

namespace {
struct Dialogs : testing::Test, MenuGround {
    std::vector<std::string> told;
    EventSink before = set_event_sink([this](const std::string&, const std::string& what) { told.push_back(what); });

    void SetUp() override {
        go_to("rm_menu_3");
        told.clear();
    }
    void TearDown() override { set_event_sink(before); }
};

TEST_F(Dialogs, WhatIsClosedSaysSoOnceAndLeaves) {
    const std::function<void()> ways[] = {
        [&] {
            ASSERT_TRUE(until([] { return !global::sm->is_speaking(); }, 10 * 60));
            EXPECT_TRUE(exists<obj_closed_panel>()) << "not before the voice is over";
            steps(11);
        },
        [&] {
            tap({20, 20});
        },
        [&] { back(); },
    };
    for (const auto& leave : ways) {
        told.clear();
        show_locked(Locked::fact, "goat");
        show_locked(Locked::fact, "goat"); // a second tap
        steps(30);
        EXPECT_EQ(count<obj_closed_panel>(), 1);
        tap(first<obj_closed_panel>()->place());
        EXPECT_TRUE(exists<obj_closed_panel>()) << "a tap on it does nothing";
        leave();
        EXPECT_FALSE(is_panel_open());
        EXPECT_EQ(current_room()->name, "rm_menu_3");
        const std::vector<std::string> both{R"({"interesting_facts":{"animal_goat":{"tap_closed":"enter"}}})",
                                            R"({"interesting_facts":{"animal_goat":{"tap_closed":"exit"}}})"};
        EXPECT_EQ(told, both);
    }
}

TEST_F(Dialogs, WhatIsClosedFitsItsPanelInEveryLanguage) {
    for (const std::string_view code : global::lang_list) {
        global::locale = code;
        for (const Locked what : {Locked::animal, Locked::coloring, Locked::fact}) {
            show_locked(what, "goat");
            auto& panel = *first<obj_closed_panel>();
            const Caption& text = panel.text;
            const Picture written = text_picture(
                text.text, {.size = text.size, .widest_line = text.widest_line, .language = global::locale});
            EXPECT_LE(written.width(), 420) << text.text << " touches the frame or the hourglass";
            EXPECT_LE(written.height(), panel.height() - 60) << text.text << " touches the frame";
            EXPECT_GE(text.size, 28) << text.text;
            destroy(panel);
        }
    }
    global::locale = "en";
}

TEST_F(Dialogs, FourteenBurstsAndThenNothing) {
    create<obj_main_menu_fire_show>(500, 300);
    std::set<std::uint64_t> bursts;
    EXPECT_TRUE(until(
        [&] {
            for (const auto& burst : all<obj_fire_show>()) bursts.insert(burst.serial());
            return !exists<obj_main_menu_fire_show>();
        },
        1000));
    EXPECT_EQ(bursts.size(), 14u);
    EXPECT_FALSE(exists<obj_fire_show>());
}
}
