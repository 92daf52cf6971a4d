// The turtle's food, her terrarium, her bath and her eggs.
#include "minigames/try_out.h"

#include "core/remote.h"
#include "core/settings.h"
#include "framework/items_panel.h"
#include "framework/win_show/win_show.h"
#include "framework/wishes.h"
#include "minigames/location4/turtle/washing/washing.h"

namespace {
struct TurtleTest : AnimalTest {
    void SetUp() override {
        startup_set();
        global::auto_next = 0; // play goes on in the same room
    }
    void TearDown() override { global::auto_next = 1; }

    void bring(Instance& item, Point to) {
        const auto* strip = first<obj_items_panel>();
        ASSERT_TRUE(game.until([&] { return strip->offered() && item.as<obj_panel_item>()->can_drag; }));
        game.press(item.place());
        game.steps(2);
        game.drag(to);
        game.release();
        game.steps(2);
    }
    void play_until(const std::function<bool()>& holds) {
        Player player(game);
        for (int tries = 0; tries < 100 && !game.until(holds, 60); ++tries) player.follow();
        ASSERT_TRUE(holds());
    }
};

TEST_F(TurtleTest, EachGameCanBePlayedAgain) {
    for (const auto room : {"rm_turtle_game1", "rm_turtle_game2", "rm_turtle_game3", "rm_turtle_game4"}) {
        game.go_to(room);
        for (int round = 1; round <= 3; ++round) {
            ASSERT_TRUE(Player(game).win()) << room << ", round " << round;
            ASSERT_TRUE(game.until([] { return !exists<obj_controller_reward_show>(); }));
            deactivate_all<obj_next>(); // or the hand would go there
        }
    }
}

TEST_F(TurtleTest, EatsOnlyWhatItThinksOf) {
    game.go_to("rm_turtle_game1");
    auto& turtle = *first<obj_wishing_animal>();
    const auto& strip = *first<obj_items_panel>();
    for (const bool right : {false, true}) {
        ASSERT_TRUE(game.until([&] { return turtle.wanted_food() >= 0 && strip.offered(); }));
        turtle.rest(600);
        for (auto* food : all_named("obj_turtle_1_panel_item"))
            if ((food->picture() == turtle.picture_of(turtle.wanted_food())) == right) {
                bring(*food, turtle.mouth());
                break;
            }
        game.steps(60);
        EXPECT_EQ(turtle.is_eating(), right);
        EXPECT_FALSE(strip.is_hidden());
        EXPECT_EQ(all_named("obj_turtle_1_panel_item").size(), right ? 3u : 4u);
    }
}

TEST_F(TurtleTest, EatsWhereverSheStands) {
    game.resize(1024, 768); // here the strip reaches furthest into the sand
    game.go_to("rm_turtle_game1");
    auto& turtle = *first<obj_wishing_animal>();
    ASSERT_TRUE(game.until([&] { return turtle.wanted_food() >= 0; }));
    turtle.rest(600);
    turtle.move_to(*std::ranges::min_element(turtle.walk_pos, {}, &Point::x));
    turtle.xscale = std::abs(turtle.xscale); // she faces the strip
    for (auto* food : all_named("obj_turtle_1_panel_item"))
        if (food->picture() == turtle.picture_of(turtle.wanted_food())) {
            bring(*food, turtle.mouth() - Point{20, 0}); // a small hand misses by a little
            break;
        }
    EXPECT_TRUE(game.until([&] { return turtle.is_eating(); }, 60));
}

TEST_F(TurtleTest, FurnitureIsPutUpInAnyOrderAndAllAtOnce) {
    game.go_to("rm_turtle_game2");
    auto things = all_named("obj_turtle_2_panel_item");
    const auto& terrarium = named("obj_turtle_2_constructor");
    bring(*things[3], {640, 520}); // the lamp hangs higher up than this
    EXPECT_EQ(all_named("obj_turtle_2_panel_item").size(), 4u);
    bring(*things[3], {703, 250});
    first<obj_items_panel>()->show();
    game.steps(20);
    game.press(things[1]->place());
    game.steps(2);
    EXPECT_EQ(terrarium.skeleton().animation(7), "idle2") << "its place is marked";
    game.drag({540, 309}, 5);
    game.release();
    game.steps(2);
    EXPECT_EQ(all_named("obj_turtle_2_panel_item").size(), 2u);
    EXPECT_EQ(global::progress, 0);
    game.steps(60);
    EXPECT_EQ(global::progress, 2);
    EXPECT_EQ(terrarium.skeleton().animation(7), "");
    EXPECT_EQ(terrarium.skeleton().animation(2), "action2") << "it stands there for good";

    game.tap(things[0]->place());
    game.steps(60);
    EXPECT_EQ(terrarium.skeleton().animation(6), "") << "a tap leaves no mark";
}

TEST_F(TurtleTest, TheLeafUnderTheFingerFallsAndNotTheOneBesideIt) {
    game.go_to("rm_turtle_game3");
    ASSERT_TRUE(game.until([] { return first<obj_turtle_3_trash>()->can_drag; }));
    std::vector<obj_turtle_3_trash*> leaves;
    for (auto& leaf : all<obj_turtle_3_trash>()) leaves.push_back(&leaf);
    auto &meant = *leaves.front(), &beside = *leaves.back(); // the newest lies on top
    beside.bone.clear();
    beside.angle = 45; // its corners are empty
    const Box box = beside.bounds().moved(-beside.x, -beside.y);
    beside.move_to(meant.place() - Point{box.left + 3, box.top + 3});
    game.tap(meant.place());
    EXPECT_TRUE(meant.bone.empty());
    EXPECT_TRUE(beside.can_drag);
}

TEST_F(TurtleTest, AStrokeOfTheBrushTakesOnePiece) {
    game.go_to("rm_turtle_game3");
    auto& leaf = *first<obj_turtle_3_trash>();
    game.steps(30);
    game.tap(leaf.place());
    EXPECT_FALSE(leaf.bone.empty()) << "she still walks";
    play_until([] { return !exists<obj_turtle_3_trash>(); });
    ASSERT_TRUE(game.until([] { return first<obj_turtle_3_brush>()->can_drag; }));

    const auto& brush = *first<obj_turtle_3_brush>();
    const auto& dirt = *first<obj_turtle_3_dirt>();
    const Point there = dirt.place() - brush.tip;
    game.press(brush.place() + brush.grip);
    game.steps(2);
    const auto lead_to = [&](Point to) { game.drag(to + brush.grip); };
    lead_to(there);
    for (const double aside : {10, -10, 20}) lead_to(there + Point{aside, 0});
    EXPECT_EQ(dirt.pieces_left(), 3) << "it never left the spot";
    lead_to(there + Point{0, 150});
    lead_to(there);
    EXPECT_EQ(dirt.pieces_left(), 2);
}

TEST_F(TurtleTest, EachToolWaitsForItsTurnAndNothingStaysWet) {
    game.go_to("rm_turtle_game3");
    auto& soap = named("obj_turtle_3_soap");
    game.steps(200);
    game.press(soap.place());
    game.steps(2);
    game.drag(turtle().place());
    game.release();
    EXPECT_EQ(soap.place(), (Point{soap.xstart, soap.ystart}));
    play_until([] { return turtle().etap == obj_turtle_mini3::drying; });
    EXPECT_FALSE(all_named("obj_water_drop").empty());
    play_until([] { return turtle().etap == obj_turtle_mini3::clean; });
    EXPECT_TRUE(all_named("obj_water_drop").empty());
    EXPECT_EQ(global::progress, 4);
}

TEST_F(TurtleTest, EggsHatchInTheLightOfTheLamp) {
    game.go_to("rm_turtle_game4");
    const Point lamp{500, 191};
    const auto eggs = [&] { return all_named("obj_turtle_4_egg"); };
    const auto tap_egg = [&](int n) {
        game.tap(eggs()[n]->place() - Point{0, 54});
        game.steps(40);
    };
    game.tap(lamp);
    bring(*all_named("obj_turtle_4_panel_item").back(), {600, 300});
    EXPECT_FALSE(first<obj_items_panel>()->is_hidden());
    game.steps(60);
    tap_egg(0);
    game.tap(lamp);
    EXPECT_EQ(global::progress, 1) << "there is another egg";
    bring(named("obj_turtle_4_panel_item"), {600, 300});
    game.steps(60);
    tap_egg(0);
    EXPECT_EQ(global::progress, 2) << "it is dark";
    game.tap(lamp);
    game.tap(lamp);
    EXPECT_EQ(global::progress, 3);
    for (int taps = 1; taps <= 3; ++taps) tap_egg(0);
    game.steps(100); // first she peeps out from under her shell
    EXPECT_EQ(global::progress, 3 + 3 + 1);
    tap_egg(0);
    EXPECT_EQ(global::progress, 7) << "it has hatched";
}
}
