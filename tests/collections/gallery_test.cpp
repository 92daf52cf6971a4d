// The gallery: what hangs where, what a tap opens, and the way there from a card that has just been won.
#include "collections/colouring/book.h"
#include "collections/colouring/saves.h"
#include "collections/gallery/gallery.h"
#include "core/housekeeping.h"
#include "daily_rewards/cards/showing.h"
#include "daily_rewards/dialogs/closed_panel.h"
#include "daily_rewards/model/catalogue.h"
#include "engine/graphics/draw.h"
#include "engine/system/files.h"
#include "menus/main_menu.h"
#include "menus/menu_ground.h"
#include "player.h"

#include <gtest/gtest.h>

namespace {
using Page = obj_rewards_gallery_button;

struct Gallery : testing::Test {
    MenuGround game{{.pictures = true}};

    static RewardParts parts_of(int page) {
        return daily_rewards_get_array_by_group_id("colorings_coloring_" + std::to_string(page));
    }
    /// Gives the child this many parts of the page.
    static void win(int page, int parts, bool is_new) {
        for (int n = 0; auto& part : parts_of(page)) part.taked = n++ < parts, part.is_new = part.taked && is_new;
    }
    Gallery() {
        for (int n = 0; n < colouring_pages; ++n) win(n, 0, false);
    }
    void enter() {
        game.go_to("rm_daily_reward_gallery");
        game.steps(60);
    }
    static Page& page(int n) {
        for (auto& one : all<Page>())
            if (one.scene == "coloring_" + std::to_string(n)) return one;
        throw std::out_of_range(std::to_string(n));
    }
    void scroll(double by) {
        game.press({512, 300}), game.steps(2);
        game.drag({512, 300 + by}, 12), game.release();
        game.steps(240);
    }
};

TEST_F(Gallery, HangsNewPagesFirstAndThoseStillToBeWonLast) {
    win(20, 4, true), win(7, 4, false), win(3, 4, false), win(5, 3, true);
    const std::string painted = files::read("games/zuvantic/previews/spr_preview_coloring_3.png").value();
    files::write_save(coloring_preview("coloring_3"), painted);
    enter();
    std::vector<std::string> order;
    for (auto& one : all<Page>()) order.push_back(one.scene);
    ASSERT_EQ(order.size(), 39U);
    order.resize(4);
    EXPECT_EQ(order, (std::vector<std::string>{"coloring_20", "coloring_7", "coloring_3", "coloring_0"}));
    EXPECT_EQ(page(20).place(), (Point{320, 165.125}));
    EXPECT_EQ(page(0).place(), (Point{720, 328.75}));
    EXPECT_TRUE(page(5).close) << "a quarter is missing";

    game.tap({page(1).x, 490}), game.steps(30);
    EXPECT_FALSE(exists<obj_closed_panel>()) << "there the frame hides the page";
    game.tap(page(0).place());
    EXPECT_TRUE(game.until([] { return exists<obj_closed_panel>(); }, 60));
    EXPECT_TRUE(game.until([] { return !exists<obj_closed_panel>(); }, 300));
    game.tap(page(20).place());
    ASSERT_TRUE(game.comes_to("rm_coloring"));
    EXPECT_EQ(global::scene, "coloring_20");
    EXPECT_FALSE(daily_rewards_get_group_is_new(parts_of(20)));
    game.steps(120);
    game.back();
    EXPECT_TRUE(game.comes_to("rm_daily_reward_gallery"));
    game.steps(120);
    game.back();
    ASSERT_TRUE(game.comes_to("rm_main_menu"));
    game.steps(120);
    for (auto& item : all<obj_main_menu_item_>())
        if (item.game->room == "rm_daily_reward_gallery") game.tap(item.place());
    EXPECT_TRUE(game.comes_to("rm_daily_reward_gallery"));
    EXPECT_EQ(game.faults(), 0);
}

TEST_F(Gallery, WaitsForItsPictures) {
    win(9, 4, false);
    for (const bool are_there : {false, true}) {
        game.lose(are_there ? std::set<std::string, std::less<>>{}
                            : std::set<std::string, std::less<>>{"games/zuvantic"});
        game.go_to("rm_main_menu");
        game.until([] { return global::screen_switch_end; }, 300);
        EXPECT_EQ(can_use("colorings_coloring_9"), are_there) << "the way from the card";
        for (auto& item : all<obj_main_menu_item_>())
            if (item.game->name == "gallery") game.tap(item.place());
        EXPECT_EQ(game.comes_to("rm_daily_reward_gallery"), are_there) << "the palette on the menu";
    }
}

TEST_F(Gallery, ScrollsToItsLastRowAndBackWithoutOpeningAnything) {
    for (int n = 0; n < colouring_pages; ++n) win(n, 4, false);
    enter();
    for (int n = 0; n < 25; ++n) scroll(-230);
    EXPECT_NEAR(page(38).y, 328.75, 0.01);
    EXPECT_NEAR(page(36).y, 165.125, 0.01);
    for (int n = 0; n < 25; ++n) scroll(230);
    EXPECT_NEAR(page(0).y, 165.125, 0.01);
    EXPECT_EQ(current_room()->name, "rm_daily_reward_gallery");
}

TEST_F(Gallery, ShowsAPageThatWasColouredJustBeforeASuddenEnd) {
    win(7, 4, false), win(9, 4, false);
    PageColors colors;
    colors.fill(Color(0xff0000));
    save_colors("coloring_9", colors);
    enter();
    const auto preview = files::read_save(coloring_preview("coloring_9"));
    ASSERT_TRUE(preview);
    EXPECT_FALSE(files::save_exists(coloring_preview("coloring_7"))) << "nobody touched it";
    const Picture painted = picture_from_png(std::string(*preview));
    Surface seen(painted.width(), painted.height());
    {
        const TargetScope into(seen);
        draw_stretched(painted, 0, {0, 0, painted.width(), painted.height()});
    }
    const auto pixels = seen.read({0, 0, seen.width(), seen.height()});
    std::size_t red = 0;
    for (std::size_t at = 0; at < pixels.size(); at += 4) red += pixels[at] > 200 && pixels[at + 1] < 60;
    EXPECT_GT(red, pixels.size() / 4 / 2);
}

TEST_F(Gallery, TheHandShowsANewPage) {
    win(11, 4, true), win(2, 4, false);
    enter();
    ASSERT_TRUE(Player(game).follow());
    ASSERT_TRUE(game.comes_to("rm_coloring"));
    EXPECT_EQ(global::scene, "coloring_11");
}

TEST_F(Gallery, ACardThatWasJustWonLeadsToItsPage) {
    win(9, 4, true);
    game.go_to("rm_main_menu");
    game.steps(60);
    go_to_reward("colorings_coloring_9");
    EXPECT_TRUE(global::dont_show_inter) << "no advert comes in between";
    ASSERT_TRUE(game.comes_to("rm_coloring"));
    EXPECT_EQ(global::scene, "coloring_9");
    EXPECT_TRUE(game.until([] { return global::screen_switch_end; }, 300));
}

TEST_F(Gallery, StandsAMonkey) {
    for (int n = 0; n < colouring_pages; ++n) win(n, n % 5, n % 2);
    enter();
    play_like_a_monkey(game, "rm_daily_reward_gallery", 60 * 60);
    EXPECT_EQ(game.faults(), 0);
}
}
