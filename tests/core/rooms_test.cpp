// Each room states its own facts; together they must add up to what adverts and reports count on.
#include "core/animals.h"
#include "core/rooms.h"

#include <gtest/gtest.h>

#include <map>
#include <set>

namespace {
using Names = std::set<std::string_view>;

const std::map<Banner, Names> banners{
    {Banner::none,
     {"rm_rate_mini_game",
      "rm_whats_new",
      "rm_dr_run_gift",
      "rm_fake_load",
      "rm_pc_subs",
      "rm_pc",
      "rm_start",
      "rm_lang",
      "rm_action",
      "rm_main_menu",
      "rm_menu_1",
      "rm_menu_2",
      "rm_menu_3",
      "rm_menu_4",
      "room_pause",
      "rm_new_year_action",
      "rm_daily_reward_gallery",
      "rm_chicken_game2",
      "rm_duck_game5",
      "rm_bee_game3"}},
    {Banner::middle_top,
     {"rm_horse_game2",     "rm_cow_game2",      "rm_bee_game1",    "rm_ostrich_game1",   "rm_ostrich_game2",
      "rm_pigeon_game3",    "rm_pigeon_game4",   "rm_rabbit_game2", "rm_rabbit_game3",    "rm_goat_game1",
      "rm_goat_game2",      "rm_lama_game1",     "rm_lama_game4",   "rm_chameleon_game2", "rm_chameleon_game3",
      "rm_chameleon_game4", "rm_spider_game3",   "rm_spider_game4", "rm_turtle_game1",    "rm_turtle_game2",
      "rm_turtle_game4",    "rm_shooting_pigs1", "rm_pig_race",     "rm_new_year",        "rm_archive"}},
    {Banner::right_top, {"rm_coloring"}},
    {Banner::middle_bottom, {"rm_spider_game1", "rm_spider_game2", "rm_snake_game3"}},
};
const Names menus{"rm_main_menu", "rm_menu_1", "rm_menu_2", "rm_menu_3", "rm_menu_4", "rm_daily_reward_gallery"};
const Names quiet{"rm_whats_new", "rm_start", "rm_lang", "rm_pc", "rm_pc_subs"}; // no advert after these

struct Words {
    std::string_view event_name, discovery, counted_as;
    int event_number = 0;
};
const std::map<std::string_view, Words> reports{
    {"rm_shooting_pigs1", {"rm_shooting_pigs", "shooting_pigs", {}, 5}},
    {"rm_pig_race", {{}, "pig_race", {}, 4}},
    {"rm_new_year", {{}, "new_year_animals", {}, 6}},
    {"rm_new_year_action", {{}, "new_year_animals_action_scene", "new_year_animals"}},
    {"rm_endelles_cat", {{}, "endelles_cat"}},
    {"rm_archive", {{}, "animals_facts"}},
    {"rm_coloring", {{}, "colorings"}},
    {"rm_daily_reward_gallery", {{}, "colorings_gallery", "colorings"}},
    {"rm_dr_roulette", {"rm_daily_rewards_cat_roulette", "cat_roulette"}},
    {"rm_dr_run_gift", {"rm_daily_rewards_pig_gift", "pig_gift"}},
    {"rm_whats_new", {{}, "rm_whats_new"}},
    {"rm_fake_load", {{}, "rm_fake_load"}},
    {"rm_rate_mini_game", {{}, "rm_rate_mini_game", "rate_mini"}},
    {"rm_action", {"rm_action_scene"}},
    {"rm_menu_1", {{}, {}, {}, 1}},
    {"rm_menu_2", {{}, {}, {}, 2}},
    {"rm_menu_3", {{}, {}, {}, 3}},
    {"rm_menu_4", {{}, {}, {}, 7}},
};

TEST(Rooms, SayWhatAdvertsAndReportsCountOn) {
    Names known;
    for (const auto& [banner, names] : banners) known.insert(names.begin(), names.end());
    for (const auto& [name, words] : reports) known.insert(name);
    for (const Room* room : all_rooms()) {
        const RoomFacts& here = facts(*room);
        if (!known.contains(room->name) && here.animal.empty()) continue;
        SCOPED_TRACE(room->name);
        Banner banner = Banner::left_top;
        for (const auto& [place, names] : banners)
            if (names.contains(room->name)) banner = place;
        EXPECT_EQ(int(here.banner), int(banner));
        EXPECT_EQ(here.interstitial_before, menus.contains(room->name) || room->name == "rm_coloring");
        EXPECT_EQ(here.no_interstitial_after, menus.contains(room->name) || quiet.contains(room->name));
        const auto row = reports.find(room->name);
        const Words words = row == reports.end() ? Words{{}, here.animal} : row->second;
        EXPECT_EQ(here.event_name, words.event_name);
        EXPECT_EQ(here.event_number, words.event_number);
        EXPECT_EQ(here.discovery, words.discovery);
        EXPECT_EQ(here.counted_as.value_or(""), words.counted_as);
    }
}
}
