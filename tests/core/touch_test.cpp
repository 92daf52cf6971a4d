// Each finger reaches exactly the object that it is meant for.
#include "core/buttons.h"
#include "core/dialogs.h"
#include "core/view.h"
#include "headless.h"

#include <gtest/gtest.h>

namespace {
struct obj_toy : Object<obj_toy, mtObj> {
    int presses = 0, releases = 0, lifts = 0;
    bool is_button = false;
    std::function<void()> when_pressed;
    void create() override { hit_box = Box{-20, -20, 20, 20}; }
    void press() override {
        ++presses;
        if (when_pressed) when_pressed();
    }
    void release() override { ++releases; }
    void global_release() override { ++lifts; }
    bool touchable_in_show() const override { return is_button; }
};
struct obj_listener : Object<obj_listener, mtObj> {
    int heard = 0;
    void create() override { mt_global = true; }
    void global_press() override { ++heard; }
};

struct TouchTest : testing::Test {
    Headless game;
    obj_mtPool& pool = create<obj_mtPool>(0, 0);
    void SetUp() override { setup_view(); }
};

TEST_F(TouchTest, TheNearestIsPressedAndHoldsItsFinger) {
    auto& below = create<obj_toy>(100, 100, -10);
    auto& above = create<obj_toy>(110, 100, -20);
    auto& newest = create<obj_toy>(110, 100, -20);
    auto& listener = create<obj_listener>(0, 0);
    game.press({105, 100});
    game.steps();
    EXPECT_EQ(newest.presses, 1);
    EXPECT_EQ(above.presses + below.presses, 0);
    EXPECT_EQ(listener.heard, 1);
    game.drag({300, 300}, 3);
    EXPECT_NEAR(newest.mt_mouse_x, 300, 1);
    game.release();
    game.steps();
    EXPECT_EQ(newest.releases, 0) << "it lifted elsewhere";
    EXPECT_EQ(newest.lifts, 1);
    EXPECT_FALSE(newest.is_held());
}

TEST_F(TouchTest, FiveFingersHoldFiveThings) {
    std::vector<obj_toy*> toys;
    for (int f = 0; f < 5; ++f) {
        toys.push_back(&create<obj_toy>(100 + 100 * f, 200, -f));
        game.press({100.0 + 100 * f, 200}, f);
        game.steps();
    }
    for (int f = 0; f < 5; ++f) EXPECT_EQ(toys[f]->mt_devId_p, f);
    for (int f = 0; f < 5; ++f) game.release(f);
    game.steps();
    for (const auto* toy : toys) EXPECT_EQ(toy->releases, 1);
}

TEST_F(TouchTest, AFingerIsHandedOn) {
    auto& heap = create<obj_toy>(100, 100);
    auto& listener = create<obj_listener>(0, 0);
    obj_toy* given = nullptr;
    heap.when_pressed = [&] {
        given = &create<obj_toy>(100, 100, -1);
        pool.give(heap.mt_devId_p, *given);
    };
    game.press({100, 100});
    game.steps();
    ASSERT_TRUE(given);
    EXPECT_EQ(given->presses, 1);
    EXPECT_EQ(listener.heard, 1);
    game.release();
    game.steps();
    EXPECT_EQ(given->lifts, 1);
    EXPECT_EQ(heap.lifts, 1);
}

TEST_F(TouchTest, NobodyKeepsAFingerThatIsGone) {
    auto& toy = create<obj_toy>(100, 100);
    game.press({100, 100});
    game.steps();
    toy.mt_enable = false;
    pool.enable = false;
    game.release();
    game.steps();
    EXPECT_FALSE(toy.is_held());
    EXPECT_EQ(toy.lifts, 1);
    EXPECT_EQ(toy.releases, 0);
}

TEST_F(TouchTest, DuringAWinShowOnlyButtonsAreTouched) {
    auto& apple = create<obj_toy>(100, 100);
    auto& listener = create<obj_listener>(0, 0);
    auto& home = create<obj_toy>(300, 100);
    home.is_button = true;
    game.press({100, 100});
    game.steps();
    pool.bar_play(true);
    EXPECT_EQ(apple.lifts, 1);
    game.release();
    game.steps();
    game.tap({100, 100});
    game.tap({300, 100});
    EXPECT_EQ(apple.presses, 1);
    EXPECT_EQ(apple.lifts, 1);
    EXPECT_EQ(listener.heard, 1);
    EXPECT_EQ(home.presses, 1);
    pool.bar_play(false);
    game.tap({100, 100});
    EXPECT_EQ(apple.presses, 2);
}

TEST_F(TouchTest, APanelClosesByATouchBesideIt) {
    auto& toy = create<obj_toy>(100, 100, 0);
    auto& panel = create<obj_toy>(500, 300, -10);
    auto& blur = create<obj_blur>(0, 0, -9);
    int closed = 0, after = 0;
    blur.is_inside = [&](Point p) { return panel.bounds().has(p); };
    blur.close_panel = [&] { ++closed; };
    blur.callback = [&] { ++after; };
    game.tap({500, 300});
    EXPECT_EQ(closed, 0);
    game.tap({100, 100});
    EXPECT_EQ(toy.presses, 0);
    EXPECT_EQ(closed, 1);
    EXPECT_EQ(after, 1);
    EXPECT_FALSE(is_panel_open());
}

struct obj_test_button : Object<obj_test_button, obj_btn> {
    int acted = 0;
    void act() override { ++acted; }
};

TEST_F(TouchTest, AButtonActsOnceItHasSprungBack) {
    auto& one = create<obj_test_button>(100, 100);
    auto& other = create<obj_test_button>(300, 100);
    for (auto* button : {&one, &other}) button->hit_box = Box{-30, -30, 30, 30};
    one.xscale = -1;
    game.press({100, 100}, 0);
    game.steps();
    game.press({300, 100}, 1);
    game.steps(7);
    EXPECT_EQ(one.acted, 0);
    game.steps();
    EXPECT_EQ(one.acted, 1);
    EXPECT_EQ(one.xscale, -1);
    game.steps(20);
    EXPECT_EQ(other.acted, 0) << "one button at a time";
}

TEST(View, FitsTheRoomToEachDisplay) {
    struct Case {
        int width, height;
        double view_width, view_height, gui_sc;
    };
    const Case cases[] = {
        {2400, 1080, 1277.7778, 575, 1.87826}, {2048, 1536, 1024, 768, 2},
        {1920, 1080, 1024, 576, 1.875},        {1024, 575, 1024, 575, 1},
        {1080, 2400, 1277.7778, 575, 0.84522},
    };
    for (const Case& c : cases) {
        Headless game({.width = c.width, .height = c.height});
        setup_view();
        EXPECT_NEAR(global::view_width, c.view_width, 1e-3);
        EXPECT_NEAR(global::view_height, c.view_height, 1e-3);
        EXPECT_NEAR(global::gui_sc, c.gui_sc, 1e-4);
        EXPECT_NEAR(view_box().middle().x, 512, 1e-9);
        EXPECT_NEAR(view_point(50, 50).y, 287.5, 1e-9);
    }
}
}
