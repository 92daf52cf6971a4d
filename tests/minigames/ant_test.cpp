// The ants' home and the games there.
#include "minigames/location4/ant/colony.h"

#include "core/remote.h"
#include "framework/help_hand.h"
#include "framework/screen_space.h"
#include "framework/win_show/win_show.h"
#include "minigames/try_out.h"

namespace {
struct AntTest : AnimalTest {};

TEST_F(AntTest, EachChamberIsReachedFromEachOtherWithoutWalkingThroughEarth) {
    game.go_to("rm_ant_game1");
    const auto& home = colony();
    ASSERT_EQ(home.zones.size(), 11u);
    const auto is_free_near = [&](Point p) { // a path may cut the corner of a cell
        for (const Point aside : {Point{}, Point{2, 0}, Point{-2, 0}, Point{0, 2}, Point{0, -2}})
            if (home.move_grid.is_free(p + aside)) return true;
        return false;
    };
    for (const auto& from : home.zones)
        for (const auto& to : home.zones) {
            ASSERT_FALSE(to.walk_pos.empty());
            const auto way = home.move_grid.find(from.walk_pos.front(), to.pxy);
            ASSERT_FALSE(way.empty()) << "to " << to.pxy.x << ", " << to.pxy.y;
            for (std::size_t leg = 1; leg < way.size(); ++leg)
                for (double share = 0.1; share < 1; share += 0.1)
                    EXPECT_TRUE(is_free_near(mix(way[leg - 1], way[leg], share)));
        }
}

TEST_F(AntTest, LitterWaitsForTheLidAndForTheTweezersAndAnAntIsSetDownAgain) {
    game.go_to("rm_ant_game1");
    const auto litter = all_named("obj_ant_mini1_garbage");
    game.tap(litter[0]->place());
    game.steps(120);
    EXPECT_EQ(global::progress, 0);
    play_to(1, 130);
    game.tap(litter[0]->place());
    game.tap(litter[1]->place());
    EXPECT_EQ(global::progress, 2) << "they carry one piece at a time";
    game.steps(200);
    EXPECT_EQ(global::progress, 3) << "and come back for the other";
    EXPECT_EQ(all_named("obj_ant_mini1_garbage").size(), litter.size() - 2);

    for (auto* piece : all_named("obj_ant_mini1_garbage")) destroy(*piece);
    auto& ant = *first<obj_ant_parent>();
    ant.wait();
    ant.move_to({500, 490});
    game.steps(2);
    game.tap(ant.place());
    EXPECT_TRUE(game.until([&] { return !ant.visible; }, 60)) << "the tweezers have it";
    EXPECT_TRUE(game.until([&] { return ant.visible; }, 120));
    EXPECT_EQ(global::progress, 3);
}

TEST_F(AntTest, FoodHeldBeforeTheAntsInTheirTunnelsFallsOntoTheSand) {
    game.go_to("rm_ant_game2");
    const Point grip{-80, -80};
    game.press(named("obj_ant_mini2_food_bag_2").place() + grip);
    game.drag({560, 180});
    game.release();
    ASSERT_TRUE(game.until([] { return !all_named("obj_ant_mini2_food").empty(); }, 300));
    EXPECT_TRUE(obj_shared_objects_creator::arena.has(named("obj_ant_mini2_food").place()));
}

TEST_F(AntTest, AHeapFeedsTwo) {
    game.go_to("rm_ant_game2");
    Player(game).follow();
    EXPECT_TRUE(game.until([] { return global::progress == 2; }, 90 * 60));
    game.steps(60 * 60);
    EXPECT_EQ(global::progress, 2);
    EXPECT_TRUE(all_named("obj_ant_mini2_food").empty());
}

TEST_F(AntTest, FoodThatComesWithTheWinIsEatenInTheNextLevel) {
    global::auto_next = 0;                                                    // play goes on in the same room
    const auto dealt = std::exchange(deal_stars, [](auto&) { return true; }); // the longest celebration
    game.go_to("rm_ant_game2");
    Player player(game);
    for (int heaps = 0; heaps < 4; ++heaps) player.follow();
    ASSERT_TRUE(game.until([] { return global::progress == 8; }));
    auto& bag = named("obj_ant_mini2_food_bag_2");
    first<obj_all_help>()->cancel(); // the hand may be holding the bag
    game.steps(60);                  // the celebration is about to begin
    game.press(bag.place() + Point{-80, -80});
    game.steps(2);
    game.drag(Point{500, 500} + Point{-80, -80});
    game.release();
    ASSERT_TRUE(game.until([] { return exists<obj_controller_reward_show>(); }));
    ASSERT_TRUE(game.until([this] { return !all_named("obj_ant_mini2_food").empty(); }, 300));
    game.steps(60 * 60); // nobody touches anything
    ASSERT_FALSE(exists<obj_controller_reward_show>());
    deactivate_all<obj_next>(); // or the hand would go there
    EXPECT_TRUE(player.win());
    deal_stars = dealt;
    global::auto_next = 1;
}

TEST_F(AntTest, WaysLeadAroundAToy) {
    game.go_to("rm_ant_game3");
    const auto is_free = [](const Instance& toy) { return colony().move_grid.is_free(toy.place() + Point{0, 21}); };
    for (const auto* outline : all_named("obj_ant_mini3_toy_siluet")) EXPECT_TRUE(is_free(*outline));
    play_to(4, 130);
    for (const auto* toy : all_named("obj_ant_mini3_toy")) EXPECT_FALSE(is_free(*toy));
    EXPECT_FALSE(colony().move_grid.find({225, 500}, {850, 500}).empty());
}

TEST_F(AntTest, ToysInTheStripLieBelowTheBanner) {
    game.go_to("rm_ant_game3");
    global::baner_pos = Banner::left_top;
    game.steps(200);
    const Box banner = *banner_rect();
    for (const auto* toy : all_named("obj_ant_3_panel_item")) {
        EXPECT_FALSE(toy->bounds().touches(banner));
        EXPECT_TRUE(view_box().has(toy->place()));
    }
    global::baner_pos = Banner::none;
}

TEST_F(AntTest, AStopperBetweenTheFlasksClosesTheOneThatIsOpen) {
    game.go_to("rm_ant_game4");
    play_to(6, 130);
    const auto stoppers = all_named("obj_ant_4_paralon");
    ASSERT_EQ(stoppers.size(), 2u);
    for (const Point there : {Point{420, 317}, Point{490, 317}}) { // both are nearer to the left flask
        game.steps(60);
        game.press(all_named("obj_ant_4_paralon").front()->place());
        game.drag(there);
        game.release();
    }
    EXPECT_TRUE(game.until([] { return global::progress == 8; }, 120));
}
}
