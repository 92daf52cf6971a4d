// A region is pointed at where it is broadest, and a page can be made white again.
#include "older/colouring/help_map.h"

#include "collections/colouring/page.h"
#include "game_ground.h"

#include <gtest/gtest.h>

TEST(HelpMap, FindsTheBroadestPlace) {
    const auto map_of = [](std::vector<std::string_view> rows) {
        RegionMap map{int(rows[0].size()), int(rows.size()), {}};
        for (const auto row : rows)
            for (const char sign : row) map.cells.push_back(sign == '.' ? no_region : sign - '0');
        return map;
    };
    // The longest row is narrow in its middle, but broad a little to the side.
    const RegionMap lying = map_of({"...1.....", "...1.....", "111111111", "...1....2", "...1....."});
    EXPECT_EQ(gen_help_map(1, lying), (Point{3, 2}));
    EXPECT_EQ(gen_help_map(2, lying), (Point{8, 3}));
    EXPECT_EQ(gen_help_map(3, lying), std::nullopt);
    const RegionMap standing = map_of({"..1..", "..1..", "..1..", "11111", "..1..", "..1..", "..1.."});
    EXPECT_EQ(gen_help_map(1, standing), (Point{2, 3}));
}

TEST(ClearButton, MakesThePageWhite) {
    GameGround game({.pictures = true});
    game.go_to("rm_older_coloring");
    game.steps(20);
    const auto& page = *first<obj_scene>();
    for (int n = 0; n < 3; ++n) game.tap(page.next_white_spot().value()), game.steps(2);
    EXPECT_EQ(page.scene_hit_cnt, 3);
    game.tap({540, 100});
    game.steps(20);
    EXPECT_EQ(page.scene_hit_cnt, 0);
}
