// Everything that a child has won stays won: through damaged files, older files and new content.
#include "core/animals.h"
#include "core/housekeeping.h"
#include "core/records.h"
#include "core/settings.h"
#include "daily_rewards/model/pools.h"
#include "headless.h"

#include <gtest/gtest.h>

namespace {
constexpr auto file = "content/daily_rewards/all_rewards.json";

struct CatalogueTest : testing::Test {
    Headless game;
    void SetUp() override {
        global::discovered_struct.data = {};
        startup_set();
        daily_rewards_init_on_launch();
    }
    void TearDown() override { animal_hooks = {}; }
    static int taken() {
        int n = 0;
        for (const auto& group : reward_groups())
            n += int(std::ranges::count(group.parts, true, &daily_rewards_reward::taked));
        return n;
    }
};

TEST_F(CatalogueTest, BeginsWithFourAnimalsAPictureAndAFact) {
    std::size_t parts = 0;
    for (const auto& group : reward_groups()) parts += group.parts.size();
    EXPECT_EQ(reward_groups().size(), 172u);
    EXPECT_EQ(parts, 602u);
    EXPECT_EQ(taken(), 23);
    EXPECT_TRUE(is_unlocked(*get_stc_by_animal_name("pig")));
    EXPECT_FALSE(is_unlocked(*get_stc_by_animal_name("cow")));
    EXPECT_TRUE(is_one_animal_unlock(4));
    EXPECT_EQ(daily_rewards_get_by_category()[1]->id, "colorings_coloring_1");
    EXPECT_EQ(daily_rewards_get_by_category()[2]->id, "colorings_coloring_10");
}

TEST_F(CatalogueTest, WhatWasWonSurvives) {
    for (int i = 0; i < 4; ++i) EXPECT_TRUE(daily_rewards_mark_reward_as_taked({"animal_parts_cow", i}));
    EXPECT_FALSE(daily_rewards_mark_reward_as_taked({"animal_parts_cow", 7}));
    EXPECT_FALSE(daily_rewards_mark_reward_as_taked({"animal_parts_yeti", 0}));
    EXPECT_TRUE(is_group_complete("animal_parts_cow"));
    EXPECT_TRUE(daily_rewards_get_group_is_new(daily_rewards_get_array_by_group_id("animal_parts_cow")));

    daily_rewards_init_on_launch();
    EXPECT_EQ(taken(), 27);
    files::finish_saves();
    files::write_save(file, "[{cut");
    daily_rewards_init_on_launch();
    EXPECT_GE(taken(), 26) << "the copy before the last write";

    files::write_save(
        file, R"([{"group_id":"animal_parts_ox","value":1,"taked":1},{"group_id":"old","value":0,"taked":1},5])");
    daily_rewards_init_on_launch();
    EXPECT_EQ(taken(), 24) << "an older collection gains what is new since";
    EXPECT_NE(files::read_save(file)->find("animal_facts_ant_2"), std::string::npos) << "its file, too";
    daily_rewards_mark_reward_as_taked({"animal_parts_ox", 2});
    EXPECT_NE(files::read_save(file)->find(R"({"group_id":"old")"), std::string::npos) << "a newer version knows it";
}

TEST_F(CatalogueTest, WithoutCardsAllIsTheirsAndOnlyUpdatesAreNew) {
    struct Case {
        double first_key, last_key;
        std::string_view is_new, is_not;
    };
    const Case cases[] = {
        {-1, -1, "", "colorings_coloring_38"},
        {0, 0, "", "colorings_coloring_38"},
        {2, 1, "colorings_coloring_38", "colorings_coloring_37"},
        {1, 2, "colorings_coloring_17", "colorings_coloring_20"},
    };
    global::build = android_build;
    for (const Case& c : cases) {
        for (const int n : {1, 2, 3, 4, 5, 6})
            global::setting.set("is_update_000" + std::to_string(n), n == 1 ? c.first_key : c.last_key);
        create<obj_variable_stash>(0, 0);
        EXPECT_EQ(taken(), 602);
        const auto is_new = [](std::string_view id) {
            return daily_rewards_get_group_is_new(daily_rewards_get_array_by_group_id(id));
        };
        EXPECT_TRUE(is_new(c.is_new)) << c.is_new;
        EXPECT_FALSE(is_new(c.is_not)) << c.is_not;
        EXPECT_EQ(global::setting.number("is_update_0006"), c.last_key == -1 ? 0 : c.last_key == 1 ? 2 : c.last_key);
    }
    EXPECT_EQ(get_stc_by_animal_name("dog")->data.selected_skin, "skin_dog_0");
}

TEST_F(CatalogueTest, LooksAreWornWhenTheyAreWhole) {
    for (int i = 0; i < 4; ++i) daily_rewards_mark_reward_as_taked({"animal_skins_dog", i});
    EXPECT_EQ(get_stc_by_animal_name("dog")->data.selected_skin, "skin_dog_0");
}

TEST_F(CatalogueTest, TimeWithoutAdvertsEnds) {
    EXPECT_FALSE(no_ads_rewards_check());
    daily_rewards_mark_reward_as_taked({"no_ads_3_hour", 0});
    EXPECT_TRUE(no_ads_rewards_check());
    device::set_now(device::now() + 3.1 / 24);
    EXPECT_FALSE(no_ads_rewards_check());
}

TEST_F(CatalogueTest, CardsAreDealtFromWhatIsDue) {
    files::write_save(
        "content/daily_rewards/rews.txt",
        R"({"day_1":["animal_parts_pig","animal_parts_cow"],"day_2":[{"group_id":"animal_skins_dog","value":0}]})");
    load_day_plans();
    EXPECT_EQ(daily_rewards_get_rewards_(RewardDay::free_pool).size(), 4u) << "the pig is there already";
    EXPECT_EQ(daily_rewards_get_rewards_(RewardDay::free_pool, true).size(), 8u);
    EXPECT_TRUE(daily_rewards_get_rewards_(RewardDay::premium_pool).empty()) << "no looks for a dog that nobody met";
    for (int i = 0; i < 4; ++i) daily_rewards_mark_reward_as_taked({"animal_parts_dog", i});
    global::discovered_struct.discover_room("dog", false);
    EXPECT_EQ(daily_rewards_get_rewards_(RewardDay::premium_pool).size(), 1u);

    add_to_deck({}, {{"animal_skins_dog", 0}, {"animal_skins_dog", 0}});
    load_day_plans();
    EXPECT_EQ(daily_rewards_get_rewards_(RewardDay::premium_deck).size(), 1u);
    EXPECT_TRUE(daily_rewards_get_rewards_(RewardDay::premium_pool).empty()) << "it is in the deck";
    EXPECT_EQ(daily_rewards_get_reward_cost_type({"animal_skins_dog", 0}), CostType::premium);
    EXPECT_EQ(daily_rewards_get_reward_cost_type({"animal_parts_ant", 0}), CostType::none);
}
}
