// Rubbing something all over: cells, strokes between two steps, pauses.
#include "engine/world/world.h"
#include "framework/coverage.h"
#include "headless.h"

#include <gtest/gtest.h>

namespace {
struct obj_wall : Object<obj_wall> {
    void create() override { hit_box = {0, 0, 259, 9}; } // 26 cells of 10
};
struct obj_sponge : Object<obj_sponge> {
    void create() override { hit_box = {-4, -4, 4, 4}; }
};

struct CoverageTest : testing::Test {
    Headless game;
    obj_wall& wall = create<obj_wall>(100, 100);
    obj_sponge& sponge = create<obj_sponge>(100, 104);
    CoverageGrid grid;
};

TEST_F(CoverageTest, AStrokeOfFourStepsMeetsEverythingOnItsWay) {
    for (const bool by_middle : {false, true}) {
        sponge.x = 100;
        grid.lay_over(wall, {.cell = 10, .by_middle = by_middle});
        ASSERT_EQ(grid.left(), 26);
        for (const double x : {170, 240, 310, 365}) {
            game.steps();
            sponge.x = x;
            grid.rub(sponge);
        }
        EXPECT_EQ(grid.left(), 0) << by_middle;
        EXPECT_EQ(grid.share(), 1);
        grid.clear();
        EXPECT_EQ(grid.left(), 26);
    }
}

TEST_F(CoverageTest, ACellRestsBetweenItsTouchesAndGoesAlong) {
    grid.lay_over(wall, {.cell = 10, .touches = 2, .rest = 5});
    EXPECT_TRUE(grid.rub(sponge).empty());
    game.steps(4);
    EXPECT_TRUE(grid.rub(sponge).empty()) << "it rests";
    game.steps();
    grid.move_to({100, 300});
    EXPECT_TRUE(grid.rub(sponge).empty()) << "it is elsewhere now";
    const auto done = grid.rub(sponge, sponge.bounds().moved(0, 200));
    ASSERT_EQ(done.size(), 1);
    EXPECT_EQ(done[0].box, (Box{100, 300, 110, 310}));
}

TEST(PaintTest, ALookShowsOnlyWhereTheToolWent) {
    Headless game({.pictures = true});
    auto& sponge = create<obj_sponge>(90, 100);
    sponge.set_picture(pixel_picture());
    sponge.xscale = sponge.yscale = 12;
    PaintMask mask(60, 60);
    mask.middle = {100, 100};

    const auto strength_at = [&](Point p) {
        Surface seen(60, 60);
        {
            const TargetScope target(seen, {70, 70});
            const PaintedScope only_there(mask);
            draw_box({70, 70, 130, 130}, {white});
        }
        return seen.read({p.x - 70, p.y - 70, p.x - 69, p.y - 69})[3];
    };
    game.steps();
    sponge.x = 120;
    mask.paint(sponge);
    for (const double x : {105, 115, 125}) EXPECT_EQ(strength_at({x, 106}), 255) << x;
    EXPECT_EQ(strength_at({105, 118}), 0);
    mask.wipes = true;
    mask.paint({105, 106}, 5);
    EXPECT_EQ(strength_at({105, 106}), 0);
    EXPECT_EQ(strength_at({125, 106}), 255);
}
}
