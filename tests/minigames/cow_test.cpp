// Feeding, milking and watering for the cow.
#include "minigames/try_out.h"

#include "ear.h"
#include "framework/drag.h"
#include "minigames/location1/cow/cow.h"

namespace {
struct CowTest : testing::Test {
    GameGround game;
    obj_cow& cow() { return *first<obj_cow>(); }
    void bring(obj_dragable& food) {
        game.press(food.place());
        game.steps();
        game.drag(cow().place());
        game.release();
        game.steps(150);
    }
};

TEST_F(CowTest, TheEmptyGlassComesBackAndNeverCounts) {
    game.go_to("rm_cow_game1");
    game.steps(30);
    auto& glass = *last<obj_dragable>();
    bring(glass);
    EXPECT_EQ(global::progress, 1);
    EXPECT_EQ(glass.place(), glass.home());
    bring(glass);
    EXPECT_EQ(global::progress, 1);
    EXPECT_EQ(glass.place(), glass.home());
    bring(*first<obj_dragable>());
    EXPECT_EQ(global::progress, 2);
}

TEST_F(CowTest, AHeldFingerMilksTwiceAndAStrokeOnce) {
    game.go_to("rm_cow_game2");
    const Point teat = cow().place() + Point{40, 40}, beside = teat + Point{0, 100};
    game.press(teat);
    game.steps(300);
    EXPECT_EQ(global::progress, 2);
    for (const Point to : {beside, teat}) game.drag(to), game.steps(150);
    EXPECT_EQ(global::progress, 3);
    game.release();
    game.steps(60);
    EXPECT_EQ(global::progress, 3);
}

TEST_F(CowTest, EveryQuickTapOnATeatIsMilked) {
    game.go_to("rm_cow_game2");
    for (int taps = 0; taps < 6; ++taps) game.tap(cow().place() + Point{40, 40}), game.steps(15);
    game.steps(100);
    EXPECT_EQ(global::progress, 6);
}

TEST_F(CowTest, SheMoosWhereverSheIsTouched) {
    game.go_to("rm_cow_game2");
    game.steps(60);
    for (const Point there : {Point{-10, -30}, Point{250, -150}, Point{480, 20}}) { // udder, belly, tail
        Ear ear;
        game.tap(cow().place() + there);
        game.steps(60);
        EXPECT_TRUE(std::ranges::count(ear.sounds, "game/snd_cow_mini3_myy")) << there.x;
    }
    EXPECT_EQ(global::progress, 0);
}

TEST_F(CowTest, EachSeedlingThatIsTouchedGetsItsWater) {
    game.go_to("rm_cow_game3");
    game.steps(60);
    const auto seedlings = all_named("obj_seedling");
    const Point first = seedlings[0]->place(), second = seedlings[1]->place();
    for (const Point there : {first, second}) game.tap(there - Point{0, 30}), game.steps(20);
    std::vector<Point> watered;
    game.until(
        [&] {
            for (const auto* water : all_named("obj_water"))
                if (watered.empty() || watered.back() != water->place()) watered.push_back(water->place());
            return false;
        },
        100);
    EXPECT_TRUE(std::ranges::count(watered, first) && std::ranges::count(watered, second));
}

TEST_F(CowTest, TheCanWatersWhereItIsLetGo) {
    game.go_to("rm_cow_game3");
    auto& can = *first<obj_dragable>();
    game.tap(can.place());
    game.steps(60);
    EXPECT_EQ(can.place(), can.home()) << "a tap on it moves nothing";
    EXPECT_TRUE(can.can_drag);
    game.press(can.place());
    game.steps();
    game.drag({600, 350});
    game.release();
    game.steps(20);
    EXPECT_NE(can.place(), can.home());
    EXPECT_TRUE(game.until([&] { return global::progress == 1; })) << "the cow found no grass";
    EXPECT_EQ(can.place(), can.home());
}

TEST_F(CowTest, TheCanWatersTheSeedlingThatItStandsOnOrAimsAt) {
    for (int n = 0; n < 16; ++n) {
        game.go_to("rm_cow_game3");
        game.steps(30);
        auto& can = *first<obj_dragable>();
        const auto seedlings = all_named("obj_seedling");
        const auto& seedling = *choose_from(seedlings);
        const Point root = seedling.place(), aiming = root + Point{can.width() / 2, -can.height() / 2};
        game.press(can.place());
        game.steps();
        game.drag(n < 8 ? seedling.bounds().middle() : aiming);
        game.release();
        ASSERT_TRUE(game.until([] { return !all_named("obj_water").empty(); }, 60));
        EXPECT_LT(distance(named("obj_water").place(), root), 1) << n;
    }
}
}
