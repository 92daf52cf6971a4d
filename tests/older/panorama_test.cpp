// The panorama menu: it scrolls within its bounds, a slide opens nothing, and a new place presents itself.
#include "older/panorama/panorama.h"

#include "assets/download_panels.h"
#include "core/dialogs.h"
#include "core/records.h"
#include "core/view.h"
#include "daily_rewards/gift/reward_button.h"
#include "daily_rewards/model/catalogue.h"
#include "framework/help_hand.h"
#include "menus/menu_ground.h"

#include <gtest/gtest.h>

namespace {
struct Panorama : testing::Test {
    MenuGround game;

    void enter() {
        game.go_to("rm_older_panorama");
        game.until([] { return global::screen_switch_end; });
        destroy_all<obj_reward_button>(); // they would ask for a tap first
    }
    static obj_main_menu_corner_& land() { return *first<obj_main_menu_corner_>(); }
    static obj_panorama_sign& sign(std::string_view name) {
        for (auto& one : all<obj_panorama_sign>())
            if (one.game->name == name) return one;
        throw std::runtime_error("no sign " + std::string(name));
    }
    void slide(double by) {
        game.press({512, 540});
        game.drag({512 + by, 540});
    }
};

TEST_F(Panorama, ScrollsWithItsSignsAndStopsAtBothEnds) {
    const double entered = global::setting.number("menu_enter_cnt");
    enter();
    EXPECT_EQ(global::setting.number("menu_enter_cnt"), entered + 1);
    const double beside = sign("gallery").x - land().x;
    slide(400);
    EXPECT_NEAR(land().x, view_box().left - 175, 0.01);
    game.drag({900, 540}, 1);
    EXPECT_LT(land().x, view_box().left - 180) << "what was dragged beyond the end is not made up for";
    game.release();
    for (int n = 0; n < 5; ++n) slide(-500), game.release(), game.steps(2);
    EXPECT_NEAR(land().x + land().landscape_width(), view_box().right, 0.01);
    EXPECT_TRUE(view_box().has(sign("pig_race").place()));
    EXPECT_NEAR(sign("gallery").x - land().x, beside, 0.01);
    EXPECT_EQ(current_room()->name, "rm_older_panorama");
    game.tap(sign("pig_race").place());
    EXPECT_TRUE(game.comes_to("rm_pig_race"));
    EXPECT_EQ(game.faults(), 0);
}

TEST_F(Panorama, GlidesToANewPlaceAndShowsIt) {
    global::setting.set("is_update_0004", 1);
    global::setting.set("what_new__update_0004", 0);
    global::discovered_struct.data.animals.erase("spider");
    for (auto& part : daily_rewards_get_array_by_group_id("animal_parts_spider")) part.taked = true;
    enter();
    ASSERT_TRUE(game.until([] { return first<obj_all_help>()->hint() != nullptr; }, 80));
    EXPECT_EQ(first<obj_all_help>()->hint()->from.object(), &sign("menu_4"));
    EXPECT_NEAR(sign("menu_4").x, 512, 1);
    EXPECT_TRUE(global::sm->_is_playing("all_games_new_game"));
    game.tap(sign("menu_4").hint().from.now());
    EXPECT_TRUE(game.comes_to("rm_menu_4"));
}

TEST_F(Panorama, APlaceWithoutAnimalsWaitsForOneWithABar) {
    game.lose({"games/lama", "games/goat", "games/fish", "games/rabbit", "games/ostrich", "games/pigeon"});
    enter();
    slide(-300);
    game.release();
    const Point there = sign("menu_3").hint().from.now();
    game.tap(there);
    game.steps(10);
    bool shows = false;
    for (const auto& bar : all<obj_prog_download>()) shows |= bar.visible;
    EXPECT_TRUE(shows);
    EXPECT_EQ(current_room()->name, "rm_older_panorama");
}
}
