// Anything just won is marked on the menus until somebody looks at it.
#include "daily_rewards/model/catalogue.h"
#include "menus/animal_house.h"
#include "menus/main_menu.h"
#include "menus/menu_ground.h"

#include <gtest/gtest.h>

namespace {
struct NewsTest : testing::Test, MenuGround {
    static void win(const std::string& group) {
        for (auto& part : daily_rewards_get_array_by_group_id(group)) part.taked = part.is_new = true;
    }
    bool is_marked(std::string_view name) {
        go_to("rm_main_menu");
        for (auto& item : all<obj_main_menu_item_>())
            if (item.game->name == name) return item.new_game;
        return false;
    }
};

TEST_F(NewsTest, AWholeNewFactMarksTheMuseum) {
    for (RewardGroup& group : reward_groups()) daily_rewards_set_group_is_new(group.parts, false);
    EXPECT_FALSE(is_marked("arhive"));
    win("animal_facts_pig_1");
    EXPECT_TRUE(is_marked("arhive"));
    EXPECT_FALSE(is_marked("gallery"));
}
TEST_F(NewsTest, AnAnimalThatWasWonIsMarkedInItsPlace) {
    for (RewardGroup& group : reward_groups()) daily_rewards_set_group_is_new(group.parts, false);
    win("animal_parts_ox");
    go_to("rm_menu_2");
    for (auto& house : all<obj_anim_house>()) EXPECT_EQ(house.new_game, house.animal->name == "ox");
}
}
