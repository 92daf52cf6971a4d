// The earlier strips of looks: one just changes the animal, the other comes before its games.
#include "older/looks/looks.h"

#include "daily_rewards/model/catalogue.h"
#include "menus/menu_ground.h"

#include <gtest/gtest.h>

namespace {
TEST(OlderLooks, AreWornAtOnceAndChosenBeforeGoingIn) {
    MenuGround game{{.glances = true}};
    Animal& horse = *get_stc_by_animal_name("horse");
    horse.data.selected_skin = "default";
    for (auto& part : daily_rewards_get_array_by_group_id("animal_skins_horse")) part.taked = true;
    game.go_to("rm_older_looks");
    game.until([] { return !first<obj_screan_switcher>()->swetching(); });
    ASSERT_EQ(count<daily_rewards_menu_skin_panel>(), 1) << "the others have but one look";
    const auto& house = *first<obj_anim_house>();
    const Picture usual = house.picture();
    game.tap(first<daily_rewards_menu_skin_panel>()->place_of(1));
    game.steps(60);
    EXPECT_EQ(horse.data.selected_skin, "skin_horse_0");
    EXPECT_NE(house.picture(), usual);
    EXPECT_EQ(current_room()->name, "rm_older_looks");

    game.tap(house.place());
    ASSERT_TRUE(exists<daily_rewards_click_skin_controller>());
    game.steps(20);
    game.tap({60, 500}); // next to it
    EXPECT_FALSE(exists<daily_rewards_click_skin_controller>());
    EXPECT_EQ(count<daily_rewards_menu_skin_panel>(), 1);
    game.tap(house.place());
    game.tap(last<daily_rewards_menu_skin_panel>()->place_of(0));
    EXPECT_TRUE(game.comes_to("rm_horse_game" + std::to_string(horse.end_game)));
    EXPECT_EQ(horse.data.selected_skin, "skin_horse_default");
}
}
