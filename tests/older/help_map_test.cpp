// A region is pointed at where it is broadest.
#include "older/colouring/help_map.h"

#include <gtest/gtest.h>

TEST(HelpMap, FindsTheBroadestPlace) {
    const auto map_of = [](std::vector<std::string_view> rows) {
        RegionMap map{int(rows[0].size()), int(rows.size()), {}};
        for (const auto row : rows)
            for (const char sign : row) map.cells.push_back(sign == '.' ? no_region : sign - '0');
        return map;
    };
    // The longest row is narrow in its middle, and broad a little beside it.
    const RegionMap lying = map_of({"...1.....", "...1.....", "111111111", "...1....2", "...1....."});
    EXPECT_EQ(gen_help_map(1, lying), (Point{3, 2}));
    EXPECT_EQ(gen_help_map(2, lying), (Point{8, 3}));
    EXPECT_EQ(gen_help_map(3, lying), std::nullopt);
    const RegionMap standing = map_of({"..1..", "..1..", "..1..", "11111", "..1..", "..1..", "..1.."});
    EXPECT_EQ(gen_help_map(1, standing), (Point{2, 3}));
}
