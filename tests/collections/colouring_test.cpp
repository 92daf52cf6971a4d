// Colouring a page: which region a finger means, what is saved, and that the hand leads through the whole page.
#include "collections/colouring/book.h"
#include "collections/colouring/page.h"
#include "collections/colouring/screen.h"
#include "daily_rewards/model/catalogue.h"
#include "engine/system/files.h"
#include "game_ground.h"
#include "player.h"

#include <gtest/gtest.h>

namespace {
TEST(Regions, HaveTheirNumbersFromTheirSlots) {
    const std::pair<std::string_view, int> cases[] = {
        {"slot7", 7},           {"slot_7", 7},         {"slot7_2", 7},      {"slot199", 199},
        {"slot200", no_region}, {"slot-3", no_region}, {"slot", no_region}, {"art_7", no_region}};
    for (const auto& [slot, region] : cases) EXPECT_EQ(region_of(slot), region) << slot;
}

RegionMap map_of(std::vector<std::string_view> rows) {
    RegionMap map{int(rows[0].size()), int(rows.size()), {}};
    for (const auto row : rows)
        for (const char sign : row) map.cells.push_back(sign == '.' ? no_region : sign - '0');
    return map;
}

TEST(Regions, SmallOnesAreMeantBeforeTheirLargeNeighbours) {
    RegionSizes whole{};
    whole[1] = 1000, whole[2] = 10, whole[3] = 10;
    EXPECT_EQ(region_under(map_of({"1112", "1111"}), whole), 2);
    EXPECT_EQ(region_under(map_of({"3322"}), whole), 2) << "the lower number when both are as much";
    EXPECT_EQ(region_under(map_of({"...."}), whole), no_region);
}

TEST(Regions, AreShownInTheirMiddle) {
    EXPECT_EQ(middle_of(1, map_of({"..1..", "11111", "..1..", "..1.."})), (Point{2, 2}));
    EXPECT_EQ(middle_of(1, map_of({"1....", "1....", "111..", "1...."})), (Point{0, 1}));
    EXPECT_EQ(middle_of(2, map_of({"11", ".2"})), (Point{1, 1}));
    EXPECT_EQ(middle_of(3, map_of({"11", ".2"})), std::nullopt);
}

struct Coloring : testing::Test {
    GameGround game{{.pictures = true}};

    void open(std::string_view page = "coloring_0") {
        global::scene = page;
        game.go_to("rm_coloring");
        game.steps(20);
    }
    obj_scene& page() { return *first<obj_scene>(); }
    void color_next() {
        game.tap(page().next_white_spot().value());
        game.steps(2);
    }
    void take_back() {
        game.tap(first<obj_paint_btn_clear>()->place());
        game.steps(3);
    }
};

TEST_F(Coloring, IsKeptAndTakenBack) {
    open();
    color_next(), color_next(), color_next();
    ASSERT_EQ(page().scene_hit_cnt, 3);
    open("coloring_1");
    EXPECT_EQ(page().scene_hit_cnt, 0);
    EXPECT_TRUE(files::save_exists(coloring_preview("coloring_0"))) << "left before it was due";
    open();
    ASSERT_EQ(page().scene_hit_cnt, 3);
    for (int left = 2; left >= 0; --left) {
        take_back();
        EXPECT_EQ(page().scene_hit_cnt, left);
    }
    game.steps(60);
    EXPECT_FALSE(files::save_exists(coloring_preview("coloring_0"))) << "a white page was never touched";
    open();
    EXPECT_EQ(page().scene_hit_cnt, 0);
    EXPECT_EQ(game.faults(), 0);
}

TEST_F(Coloring, ThePreviewFollowsWhatWasTakenBack) {
    const auto left_with = [&](auto&& change) {
        open();
        change();
        open("coloring_1");
        return files::read_save(coloring_preview("coloring_0"));
    };
    const auto one = left_with([&] { color_next(); });
    const auto two = left_with([&] { color_next(); });
    ASSERT_TRUE(one && two);
    EXPECT_NE(*one, *two);
    EXPECT_NE(left_with([&] { take_back(); }), two);
}

TEST_F(Coloring, ForeignAndDamagedSavesDoNoHarm) {
    const std::pair<std::string_view, int> cases[] = {
        {R"({"0":255,"199":255,"x":3,"1":"red","2":-5})", 1}, // a region that isn't on the page, and no colours
        {"[1,2]", 0},
        {"{\"0\":", 0}};
    for (int n = 0; const auto& [text, colored] : cases) {
        const auto name = "coloring_" + std::to_string(n++);
        files::write_save("content/games/zuvantic/saves/" + name + ".map", text);
        open(name);
        EXPECT_EQ(page().scene_hit_cnt, colored) << text;
        color_next();
        EXPECT_EQ(page().scene_hit_cnt, colored + 1) << text;
    }
}

TEST_F(Coloring, HeldTheButtonTakesBackEverything) {
    open();
    for (int n = 0; n < 5; ++n) color_next();
    game.press(first<obj_paint_btn_clear>()->place());
    game.steps(60);
    EXPECT_EQ(page().scene_hit_cnt, 0);
    game.release();
    game.steps(5);
    EXPECT_EQ(page().scene_hit_cnt, 0);
}

TEST_F(Coloring, AfterItWasTakenBackOnlyADoubleTapColorsNothing) {
    open();
    color_next(), color_next();
    take_back();
    color_next();
    EXPECT_EQ(page().scene_hit_cnt, 1);
    game.steps(12);
    color_next();
    EXPECT_EQ(page().scene_hit_cnt, 2);
}

TEST_F(Coloring, APageWithoutItsFileLeadsBack) {
    global::scene = "coloring_no";
    game.go_to("rm_coloring");
    game.tap({900, 300});
    EXPECT_TRUE(game.until([] { return current_room() == &room_of_the_gallery(); }, 60));
}

TEST_F(Coloring, EveryPageIsDoneByTappingWhereTheHandPoints) {
    for (int n = 0; n < colouring_pages; ++n) {
        open("coloring_" + std::to_string(n));
        for (int tap = 0; tap < page().scene_col_cnt && page().next_white_spot(); ++tap) color_next();
        EXPECT_EQ(page().scene_hit_cnt, page().scene_col_cnt) << page().page();
        EXPECT_TRUE(game.until([&] { return first<obj_next_coloring_btn>()->offered; }, 900)) << page().page();
    }
    EXPECT_EQ(game.faults(), 0);
}

TEST_F(Coloring, StandsAMonkey) {
    open();
    play_like_a_monkey(game, "rm_coloring", 60 * 60);
    EXPECT_EQ(game.faults(), 0);
}

TEST_F(Coloring, TheHandLeadsToAPageThatPlays) {
    open();
    Player child(game);
    for (int n = 0; n < 2 * page().scene_col_cnt && page().scene_hit_cnt < page().scene_col_cnt; ++n)
        ASSERT_TRUE(child.follow()) << page().scene_hit_cnt << " of " << page().scene_col_cnt;
    ASSERT_EQ(page().scene_hit_cnt, page().scene_col_cnt);
    EXPECT_TRUE(game.until([&] { return page().lives(); }, 200));
    EXPECT_TRUE(game.until([&] { return first<obj_next_coloring_btn>()->alpha == 1; }, 600));
    global::colorings_struct_arr_ = {{"coloring_0", 100}, {"coloring_1", 101}, {"coloring_2", 1002}};
    game.tap(first<obj_next_coloring_btn>()->place());
    EXPECT_TRUE(game.until([&] { return page().page() == "coloring_2"; }, 600)) << "a new page comes first";
    EXPECT_FALSE(global::colorings_struct_arr_[2].is_new());
    EXPECT_EQ(game.faults(), 0);
}
}
