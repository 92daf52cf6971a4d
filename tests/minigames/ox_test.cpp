// What is special about ploughing, carting and lifting hay with the ox.
#include "core/remote.h"
#include "core/view.h"
#include "minigames/try_out.h"

namespace {
struct OxTest : AnimalTest {
    void TearDown() override { global::auto_next = 1; }

    static Instance& ox() { return named("obj_ox"); }
    bool shows(std::string_view animation) {
        return game.until([&] { return ox().skeleton().animation() == animation; }, 900);
    }
    bool wins(int steps) {
        return game.until([] { return exists<obj_controller_reward_show>(); }, steps);
    }
};

TEST_F(OxTest, PloughsThreeRowsAndGetsThirstyOnceInEach) {
    constexpr Point field{500, 520}, items{107, 489};
    game.go_to("rm_ox_game1");
    game.press(field); // a finger that is already resting there makes it plough at once
    ASSERT_TRUE(shows("ustal"));
    game.release();
    for (int row = 1; row <= 3; ++row) {
        if (row > 1) {
            ASSERT_TRUE(shows("idle"));
            game.tap(field);
            ASSERT_TRUE(shows("ustal")) << "it ploughs on after the finger was lifted";
        }
        game.tap(field), game.steps(30);
        EXPECT_EQ(ox().skeleton().animation(), "ustal") << "thirsty, it does not move";
        bring(items, {500, 500}), game.steps(40);
        EXPECT_EQ(global::progress, row - 1);

        const Box body = ox().bounds(); // the finger stays down while the ox drinks
        game.press(items), game.steps(2);
        game.drag({ox().xscale < 0 ? body.right - 60 : body.left + 60, body.top + 70});
        EXPECT_EQ(global::progress, row);
        ASSERT_TRUE(shows("idle"));
        const double there = ox().x;
        game.steps(30);
        EXPECT_EQ(ox().x, there) << "only a new touch drives it on";
        game.release(), game.steps(2);
        game.tap(field);
        game.steps(200);
    }
    const auto furrows = all_named("obj_ox_earth");
    EXPECT_GT(furrows.size(), 20u);
    for (const auto* piece : furrows) EXPECT_TRUE(piece->x > view_point(20, 0).x && piece->x < view_point(80, 0).x);

    ASSERT_FALSE(all_named("obj_ox_mini1_bag").empty());
    bring(items, {60, 560}), game.steps(60);
    EXPECT_TRUE(all_named("obj_ox_wheat").empty()) << "no furrow was met";
    bring(items, {400, 330});
    EXPECT_TRUE(game.until([] { return global::progress == 4; }, 60)) << "one stroke sows the whole field";
    EXPECT_EQ(all_named("obj_ox_wheat").size(), furrows.size());
    game.steps(150);
    EXPECT_FALSE(exists<obj_controller_reward_show>()) << "nothing has sprouted yet";
    EXPECT_TRUE(wins(300));
}

TEST_F(OxTest, DrinksWhereverOnItTheWaterIsLetGo) {
    game.go_to("rm_ox_game1");
    ASSERT_TRUE(shows("idle"));
    game.tap({500, 520});
    ASSERT_TRUE(shows("ustal"));
    const Box body = ox().bounds();
    const double behind = ox().xscale < 0 ? body.left - 40 : body.right + 40; // at the plough
    bring({107, 489}, {behind, body.middle().y});
    EXPECT_EQ(global::progress, 1);
}

TEST_F(OxTest, LoadsTheCartAndUnloadsItIntoTheBarn) {
    constexpr Point cart{400, 200}, meadow{500, 520}, barn{160, 200};
    global::auto_next = 0; // play goes on with the second level
    game.go_to("rm_ox_game2");
    game.steps(30);
    const auto loose = all_named("obj_ox_mini2_bag");
    ASSERT_EQ(loose.size(), 4u);
    game.tap(loose[0]->place()), game.steps(60); // it lies in front of the ox, not on it
    bring(loose[0]->place(), {100, 500}), game.steps(60);
    EXPECT_EQ(global::progress, 0);
    EXPECT_EQ(loose[0]->x, loose[0]->xstart);
    for (const auto& sack : std::vector<Ref<Instance>>(loose.begin(), loose.end())) {
        EXPECT_EQ(ox().skeleton().animation(), "idle_0");
        bring(sack->place(), sack == loose[0] ? Point{360, 380} : Point{700, 200}); // at a wheel, or anywhere on the ox
        ASSERT_TRUE(game.until([&] { return !sack; }, 120));
    }
    EXPECT_EQ(global::progress, 4);
    ASSERT_TRUE(shows("idle_1"));

    const auto on_cart = [] {
        int n = 0;
        for (const auto slot : {"beg_1", "beg_2", "beg_3", "beg_4"}) n += !ox().skeleton().attachment(slot).empty();
        return n;
    };
    game.tap({240, 200}), game.steps(60);
    EXPECT_EQ(on_cart(), 4) << "the end of the cart reaches into the barn";
    bring(cart, meadow);
    EXPECT_EQ(on_cart(), 3);
    game.steps(60);
    EXPECT_EQ(on_cart(), 4) << "it flew back to its place";
    const auto unload = [&] {
        for (int left = 3; left >= 0; --left) {
            bring(cart, barn);
            game.steps(60);
            EXPECT_EQ(on_cart(), left);
        }
    };
    unload();
    ASSERT_TRUE(wins(120));
    ASSERT_TRUE(game.until([] { return !exists<obj_controller_reward_show>(); }, 3000));
    EXPECT_TRUE(all_named("obj_ox_mini2_bag").empty());
    unload();
    EXPECT_TRUE(wins(120)) << "from now on four are enough";
}

TEST_F(OxTest, LiftsFiveForkfulsIntoTheLoft) {
    constexpr Point handle{460, 270}, loft{800, 250};
    game.go_to("rm_ox_game3");
    game.steps(5);
    bring(handle, {600, 450}), game.steps(60);
    EXPECT_EQ(global::progress, 0);
    for (int n = 1; n <= 5; ++n) {
        bring(handle, loft);
        game.tap(handle); // the fork is on its way
        ASSERT_TRUE(game.until([n] { return global::progress == n; }, 200));
        if (n < 5) game.steps(60);
    }
    EXPECT_EQ(ox().skeleton().animation(), "action");
    game.steps(60);
    bring(handle, loft);
    EXPECT_EQ(named("obj_ox_hay_stack").skeleton().animation(), "idle_1") << "the ox has it all, and nothing is to do";
    EXPECT_TRUE(wins(200));
}
}
