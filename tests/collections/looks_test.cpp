// An animal's looks are chosen at its house, and the way in stays open whatever the child does there.
#include "collections/looks/strip.h"
#include "core/records.h"
#include "daily_rewards/gift/reward_button.h"
#include "daily_rewards/model/catalogue.h"
#include "framework/movie/film.h"
#include "menus/animal_house.h"
#include "menus/main_menu.h"
#include "menus/menu_ground.h"

#include <gtest/gtest.h>

namespace {
using Strip = daily_rewards_menu_skin_panel2;

struct Looks : testing::Test, MenuGround {
    Animal& horse = *get_stc_by_animal_name("horse");

    void SetUp() override {
        horse.data.selected_skin = "default";
        SkinTimer& timer = *global::timer_anim.data.of("horse");
        timer.ended = true;
        timer.view = false;
    }
    void win_parts(int n) {
        for (auto& part : daily_rewards_get_array_by_group_id("animal_skins_horse")) part.taked = n-- > 0;
    }
    obj_anim_house& house() {
        for (auto& one : all<obj_anim_house>())
            if (one.animal == &horse) return one;
        throw std::runtime_error("the horse has no house");
    }
    void tap_house() { tap(house().place() + Point{0, 20}); }
    void enter_menu() {
        go_to("rm_main_menu");
        until([] { return !first<obj_screan_switcher>()->swetching(); });
        destroy_all<obj_reward_button>(); // these would ask for a tap first
    }
    bool comes_to_the_horse() { return comes_to("rm_horse_game" + std::to_string(horse.end_game)); }
};

TEST_F(Looks, TheTappedLookIsWornAndKeptAndLeadsIn) {
    win_parts(4);
    for (const auto& [look, name] :
         {std::pair{1, "skin_horse_0"}, {0, "skin_horse_default"}, {0, "skin_horse_default"}}) {
        SCOPED_TRACE(name);
        enter_menu();
        const Picture before = house().picture();
        const bool changes =
            get_animation_skin_name_for_skin(horse.data.selected_skin) != get_animation_skin_name_for_skin(name);
        tap_house();
        ASSERT_EQ(count<Strip>(), 1);
        tap(first<Strip>()->place_of(look));
        ASSERT_TRUE(until([&] { return horse.data.selected_skin == name; }, 15));
        EXPECT_EQ(house().picture() != before, changes);
        EXPECT_TRUE(comes_to_the_horse());
        horse.data.selected_skin = "default";
        init_animal_relation();
        EXPECT_EQ(horse.data.selected_skin, name);
    }
}

TEST_F(Looks, AHouseWithoutAChoiceLeadsStraightIn) {
    win_parts(3);
    enter_menu();
    EXPECT_FALSE(looks_are_due(horse));
    tap_house();
    EXPECT_FALSE(exists<Strip>());
    EXPECT_TRUE(comes_to_the_horse());
}

TEST_F(Looks, ASecondTapOnTheHouseGoesIn) {
    win_parts(4);
    enter_menu();
    EXPECT_TRUE(looks_are_due(horse));
    tap_house();
    EXPECT_FALSE(looks_are_due(horse));
    tap_house();
    EXPECT_TRUE(comes_to_the_horse());
    EXPECT_EQ(horse.data.selected_skin, "default");
}

TEST_F(Looks, ATapBesideTheStripClosesItAndLeadsNowhere) {
    win_parts(4);
    enter_menu();
    tap_house();
    tap(first<Strip>()->place_of(1));
    until([&] { return horse.data.selected_skin == "skin_horse_0"; }, 15);
    tap({330, 560});
    EXPECT_FALSE(exists<Strip>());
    steps(60);
    EXPECT_EQ(current_room()->name, "rm_main_menu");
}

TEST_F(Looks, TheLessonOfTheCardsWaitsForTheChoice) {
    win_parts(4);
    global::setting.set("menu_enter_cnt", 2);
    go_to("rm_main_menu");
    ASSERT_TRUE(until([] { return !first<obj_screan_switcher>()->swetching(); }));
    ASSERT_FALSE(exists<obj_tap_zone_block>());
    tap_house();
    ASSERT_TRUE(exists<Strip>());
    EXPECT_FALSE(until([] { return exists<obj_tap_zone_block>(); }, 30 * second));
    tap({330, 560});
    EXPECT_TRUE(until([] { return exists<obj_tap_zone_block>(); }, 60));
}

TEST_F(Looks, AWonLookIsWornInTheFilmAtOnce) {
    for (const std::string name : {"horse", "dog", "duck"}) {
        SCOPED_TRACE(name);
        set_new_skin(name, 0);
        set_current_animal(get_stc_by_animal_name(name));
        go_to("rm_action");
        EXPECT_TRUE(first<obj_action_scene>()->skeleton().has_skin("skin"));
        EXPECT_EQ(first<obj_action_scene>()->skeleton().skin(), "skin");
    }
}
}
