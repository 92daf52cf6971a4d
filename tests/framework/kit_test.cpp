// The minigame kit: things to drag, panels, walkers, values that follow curves.
#include "assets/loaders.h"
#include "framework/cloud.h"
#include "framework/curves.h"
#include "framework/drag.h"
#include "framework/items_panel.h"
#include "framework/props.h"
#include "framework/tool.h"
#include "framework/walkers.h"
#include "game_ground.h"

#include <gtest/gtest.h>

#include <map>

namespace {
const GameRoom rm_playroom{"rm_playroom", {}, [] { setup_view(); }};

struct obj_block : Object<obj_block, obj_dragable> {
    bool fits = false;
    void create() override { hit_box = Box::around({}, 60, 60); }
    bool released() override { return fits; }
};

struct KitTest : testing::Test {
    GameGround game;
    void SetUp() override { game.go_to("rm_playroom"); }
    void TearDown() override { global::baner_pos = Banner::none; }
    void take(Point at, int finger = 0) {
        game.press(at, finger);
        game.steps();
    }
};

TEST_F(KitTest, WhatNobodyTakesFliesHome) {
    auto& block = create<obj_block>(300, 300, -5);
    take({310, 300});
    game.drag({710, 400});
    EXPECT_EQ(block.place(), (Point{700, 400})) << "held where it was taken";
    EXPECT_LT(block.depth, -1000);
    game.release();
    game.steps(5);
    EXPECT_LT(block.x, 700);
    take(block.place());
    EXPECT_FALSE(block.mouse_down) << "not on its way";
    game.release();
    ASSERT_TRUE(game.until([&] { return block.can_drag; }, 100));
    EXPECT_EQ(block.place(), (Point{300, 300}));
    EXPECT_EQ(block.depth, -5);

    take({300, 300});
    game.drag({700, 400});
    game.release();
    ASSERT_TRUE(game.until([&] { return distance(block.place(), {300, 300}) < 15; }, 100));
    take(block.place());
    EXPECT_TRUE(block.mouse_down) << "to the eye it is there already";
    game.release();
    game.steps(60);

    block.fits = true;
    take({300, 300});
    game.drag({500, 200});
    game.release();
    game.steps(60);
    EXPECT_EQ(block.place(), (Point{500, 200})) << "it found its place";
}

TEST_F(KitTest, AToolIsThereForWhoReachesForItsPlace) {
    struct obj_sponge : Object<obj_sponge, obj_tool> {
        void create() override { hit_box = Box::around({}, 60, 60); }
    };
    auto& sponge = create<obj_sponge>(300, 300);
    for (int strokes = 0; strokes < 3; ++strokes) {
        take({300, 300});
        ASSERT_TRUE(sponge.mouse_down) << strokes;
        game.drag({700, 400});
        game.release();
        game.steps(5);
        ASSERT_GT(sponge.x, 400) << "still on its way";
    }
    sponge.leave();
    game.steps(2);
    take({300, 300});
    EXPECT_FALSE(sponge.mouse_down) << "its work is done";
}

TEST_F(KitTest, WhatIsTakenIsHeardOnce) {
    struct obj_duckling : Object<obj_duckling, obj_block> {
        void pressed() override { global::sm->play_file("calls/duck"); }
    };
    create<obj_block>(300, 300);
    create<obj_duckling>(700, 300);
    for (const Point place : {Point{300, 300}, Point{700, 300}}) {
        const int before = sound::begun();
        take(place);
        EXPECT_EQ(sound::begun(), before + 1) << place.x;
        game.release();
        game.steps(60);
    }
}

TEST_F(KitTest, ATapIsNoDrag) {
    struct obj_magnet : Object<obj_magnet, obj_block> {
        int asked = 0;
        void drag() override { ++asked; }
    };
    auto& magnet = create<obj_magnet>(300, 300);
    take({300, 300});
    game.drag({310, 305}, 5); // small fingers tremble
    EXPECT_EQ(magnet.asked, 0);
    game.drag({400, 300}, 5);
    EXPECT_GT(magnet.asked, 0);
}

TEST_F(KitTest, WhatCannotBeTakenWobblesAndKeepsItsSize) {
    auto& block = create<obj_block>(400, 300);
    block.can_drag = false;
    double largest = 0;
    for (int n = 0; n < 40; ++n) {
        if (n % 4)
            game.steps();
        else
            game.tap({400, 300}); // an impatient child
        largest = std::max(largest, block.xscale);
    }
    EXPECT_GT(largest, 1.05);
    game.steps(40);
    EXPECT_NEAR(block.xscale, 1, 1e-9);
}

TEST_F(KitTest, OneOfAKindIsHeldAtATime) {
    auto& one = create<obj_block>(300, 300);
    auto& other = create<obj_block>(600, 300);
    take({300, 300}, 0);
    game.drag({300, 500}, 5, 0);
    take({600, 300}, 1);
    EXPECT_TRUE(other.mouse_down);
    ASSERT_TRUE(game.until([&] { return one.can_drag; }, 100));
    EXPECT_EQ(one.place(), (Point{300, 300}));
}

TEST_F(KitTest, NothingIsDraggedUnderButtonsOrBanner) {
    create<obj_home>(969, 55, buttons_depth);
    auto& block = create<obj_block>(500, 300);
    take({500, 300});
    game.drag({960, 40});
    EXPECT_GE(block.bounds().top, first<obj_home>()->bounds().bottom);
    game.drag({500, -300});
    EXPECT_NEAR(block.bounds().top, 0, 1);
    global::baner_pos = Banner::middle_top;
    game.steps();
    EXPECT_NEAR(block.bounds().top, banner_rect()->bottom + 10, 0.01);
    global::baner_pos = Banner::middle_bottom;
    game.drag({500, 900});
    EXPECT_NEAR(block.bounds().bottom, banner_rect()->top - 10, 0.01);
}

struct obj_bag : Object<obj_bag, mtObj> {
    void create() override { hit_box = Box::around({}, 100, 100); }
    void press() override { give(mt_devId_p, ::create<obj_block>(x, y, depth - 1)); }
};

TEST_F(KitTest, ABagGivesIntoTheFinger) {
    create<obj_bag>(100, 400);
    take({80, 420});
    ASSERT_EQ(count<obj_block>(), 1);
    game.drag({500, 300});
    EXPECT_EQ(first<obj_block>()->place(), (Point{500, 300}));
}

TEST_F(KitTest, TheWinShowTakesEverythingOutOfTheHand) {
    auto& block = create<obj_block>(300, 300);
    block.fits = true;
    take({300, 300});
    game.drag({500, 300});
    auto& show = create<obj_controller_reward_show>(0, 0);
    game.steps(60);
    EXPECT_EQ(block.place(), (Point{300, 300})) << "home, not to where it would have fitted";
    game.release();
    game.steps();
    take({300, 300});
    EXPECT_FALSE(block.mouse_down);
    destroy(show);
    game.release();
    game.steps();
    take({300, 300});
    EXPECT_TRUE(block.mouse_down);
}

// --- the item panel ---------------------------------------------------------------------------------------------

struct obj_part : Object<obj_part, obj_panel_item> {
    void create() override { hit_box = Box::around({}, 100, 100); }
    bool fits_anywhere = false;
    bool use() override {
        if (x < 500 && !fits_anywhere) return false;
        destroy(*this);
        return true;
    }
};

TEST_F(KitTest, ThePanelOffersOneItemAfterTheOther) {
    auto& panel = create<obj_items_panel>(0, 0);
    panel.place_full = true;
    obj_part* parts[] = {&create<obj_part>(0, 0, -1), &create<obj_part>(0, 0, -2)};
    for (auto* part : parts) panel.add(*part);
    ASSERT_TRUE(game.until([&] { return panel.offered() == parts[0]; }, 100));
    game.steps(60);

    take(parts[0]->place() + Point{80, 90});
    ASSERT_TRUE(parts[0]->mouse_down) << "taken by its row";
    game.drag({400, 300});
    EXPECT_TRUE(panel.is_hidden());
    game.release();
    ASSERT_TRUE(game.until([&] { return panel.offered() == parts[0]; }, 100)) << "both come back";
    EXPECT_NEAR(parts[0]->x, panel.strip().middle().x, 0.01);

    parts[0]->fits_anywhere = true;
    take(parts[0]->place());
    game.drag({150, 300});
    game.release();
    game.steps(60);
    ASSERT_EQ(panel.offered(), parts[0]) << "over the strip it is not used";

    take(parts[0]->place());
    game.drag({600, 300});
    game.release();
    game.steps(40);
    EXPECT_TRUE(panel.has_items());
    EXPECT_EQ(panel.offered(), nullptr);
    panel.show();
    ASSERT_TRUE(game.until([&] { return panel.offered() == parts[1]; }, 100));
}

TEST_F(KitTest, ThePanelComesBackAfterTheWinShow) {
    auto& panel = create<obj_items_panel>(0, 0);
    game.steps(60);
    auto& show = create<obj_controller_reward_show>(0, 0);
    panel.come_back(20);
    game.steps(200);
    EXPECT_TRUE(panel.is_hidden());
    destroy(show);
    game.steps(10);
    EXPECT_FALSE(panel.is_hidden());
}

// --- motion and numbers -----------------------------------------------------------------------------------------

TEST_F(KitTest, FollowersVisitTheirPointsFromTheNearestOn) {
    struct obj_hiker : Object<obj_hiker, obj_multi_path> {
        std::vector<Point> seen;
        void in_end_node() override { seen.push_back(place()); }
        void end_multi_path() override { seen.push_back(place()); }
    };
    auto& hiker = create<obj_hiker>(205, 100);
    // It passes its last point on the way.
    hiker.init_multi_path({{100, 100}, {200, 100}, {300, 100}, {400, 100}, {300, 100}});
    game.until([&] { return !hiker.is_follow_line(); }, 1000);
    EXPECT_EQ(hiker.seen, (std::vector<Point>{{200, 100}, {300, 100}, {400, 100}, {300, 100}}));
    hiker.init_multi_path({});
    EXPECT_FALSE(hiker.is_follow_line());
}

TEST_F(KitTest, WalkersShowTheSideThatIsSeen) {
    auto& pig = create<Instance>(500, 300);
    Walker walker{load_sprite("sprites/spr_pigs_mini2_pig_mud_front.json"),
                  load_sprite("sprites/spr_pigs_mini2_pig_mud_back.json")};
    const struct {
        Point to;
        bool front, mirrored;
    } ways[] = {
        {{400, 400}, true, false}, {{600, 500}, true, true}, {{700, 300}, false, false}, {{500, 200}, false, true}};
    for (const auto& [to, front, mirrored] : ways) {
        walker.head_for(pig, to, 2.5);
        EXPECT_EQ(pig.picture(), front ? walker.front : walker.back);
        EXPECT_EQ(pig.xscale, mirrored ? -1 : 1);
        EXPECT_EQ(pig.skeleton().animation(), "Walk");
        int steps = 1;
        while (!walker.step(pig)) ++steps;
        EXPECT_EQ(pig.place(), to);
        EXPECT_NEAR(steps, 85, 35);
    }
    Jump jump;
    jump.start(-10);
    double top = 0;
    while (!jump.step(pig)) top = std::max(top, jump.height());
    EXPECT_NEAR(top, 130, 10);
    EXPECT_EQ(jump.height(), 0);
    EXPECT_EQ(pig.place(), (Point{100, 200})) << "it lands where its shadow was";
}

TEST_F(KitTest, AWandererWalksAndRests) {
    auto& cow = create<obj_default_walking_animal>(300, 300);
    cow.walk_pos = {{300, 300}, {400, 200}};
    cow.need_move = true;
    game.until([&] { return cow.place() == Point{400, 200}; }, 400);
    EXPECT_FALSE(cow.walks());
    game.steps(20);
    EXPECT_EQ(cow.place(), (Point{400, 200}));
    bool fed = false;
    cow.walk_to({500, 300}, 5, [&] { fed = true, cow.need_move = false; });
    game.steps(100);
    EXPECT_TRUE(fed);
    EXPECT_EQ(cow.place(), (Point{500, 300}));
}

struct obj_caller : Object<obj_caller, obj_tap_errand> {
    std::vector<Point> sent;
    bool busy = false;
    std::optional<Point> spot_for(Point tap) override {
        if (tap.y < 200) return {};
        return tap;
    }
    bool go(Point spot) override {
        if (busy) return false;
        sent.push_back(spot);
        return busy = true;
    }
};

TEST_F(KitTest, AnErrandKeepsOneTapForLater) {
    create<obj_home>(969, 55, buttons_depth);
    auto& caller = create<obj_caller>(0, 0);
    for (const Point tap : {Point{969, 55}, {300, 100}, {300, 300}, {400, 400}, {500, 500}}) game.tap(tap);
    EXPECT_EQ(caller.sent.size(), 1u);
    caller.busy = false;
    caller.next();
    caller.busy = false;
    caller.next();
    EXPECT_EQ(caller.sent, (std::vector<Point>{{300, 300}, {400, 400}}));
}

TEST_F(KitTest, ThoughtsComeTrueOneByOneAndGoWithTheThinker) {
    const Picture corn = load_sprite("ui/play.png"), beet = load_sprite("ui/retry.png");
    auto& thinker = create<Instance>(1000, 60);
    auto& cloud = create<obj_games_cloud>(0, 0);
    cloud.my_target = thinker;
    for (int n = 0; n < 60; ++n) {
        cloud.show({corn, beet}); // asked for in every step, but shown only once
        game.steps();
    }
    EXPECT_EQ(cloud.skeleton().animation(), "idle");
    EXPECT_TRUE(view_box().grown(0.1).has({cloud.bounds().right, cloud.bounds().top})) << "it stays on the screen";
    cloud.take(corn);
    cloud.hide();
    cloud.show({beet});
    EXPECT_TRUE(cloud.is_shown());
    destroy(thinker);
    game.steps(60);
    EXPECT_FALSE(exists<obj_games_cloud>());
}

TEST(SequenceTest, ValuesGoFromKeyToKey) {
    int ends = 0;
    seq_struct sequence{25, 1, [&] { ++ends; }};
    EXPECT_FALSE(sequence.add_element({{0, 10}, {1}}));
    sequence.add_element({{5, 13, 20}, {1, 3, 2}});
    sequence.add_element({{0}, {7}});
    sequence.start_play();
    std::vector<double> seen;
    while (sequence.is_playing()) {
        sequence.play();
        seen.push_back(sequence.value(0));
        EXPECT_EQ(sequence.value(1), 7);
    }
    ASSERT_EQ(seen.size(), 26u);
    EXPECT_EQ(ends, 1);
    for (const auto& [frame, value] : std::map<int, double>{{0, 1}, {5, 1}, {13, 3}, {20, 2}, {25, 2}})
        EXPECT_EQ(seen[frame], value);
    EXPECT_GT(seen[9], 1);
    EXPECT_LT(seen[9], 3);
}

TEST(NoiseTest, StaysTheSameAndMeetsItsLattice) {
    EXPECT_EQ(noise(0, 5), 1 - 1376312589 / 1073741824.0);
    const double there = mix(-20, 50, (noise(3, 77) + 1) / 2);
    EXPECT_NEAR(nx_noise(30, 10, 50, -20, 77), there, 1e-9);
    EXPECT_NE(noise(3, 77), noise(4, 77));
}
}
