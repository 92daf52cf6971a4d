// The lama's shelter, and what happens to her wool.
#include "minigames/try_out.h"

#include "core/remote.h"
#include "core/settings.h"
#include "framework/building.h"
#include "framework/win_show/win_show.h"
#include "framework/wishes.h"
#include "minigames/location3/lama/toy/toy.h"

namespace {
struct LamaTest : testing::Test {
    GameGround game;
    void SetUp() override {
        startup_set();
        global::auto_next = 0; // play goes on in the same room
    }
    void TearDown() override { global::auto_next = 1; }
};

TEST_F(LamaTest, AFingerThatRestsDoesNotKeepTheFood) {
    game.go_to("rm_lama_game2");
    game.steps(30);
    game.press(first<obj_food_heap>()->place());
    game.steps(4 * 60);
    ASSERT_TRUE(exists<obj_wished_food>());
    EXPECT_TRUE(first<obj_wished_food>()->mouse_down);
    game.steps(2 * 60);
    EXPECT_FALSE(exists<obj_wished_food>()) << "it has flown back";
}

TEST_F(LamaTest, TheShelterTakesOnePartAfterTheOther) {
    game.go_to("rm_lama_game1");
    auto& shelter = *first<obj_building>();
    const auto offered = [&] { return shelter.panel->offered(); };
    const auto bring = [&](Point to) {
        ASSERT_TRUE(game.until(offered));
        game.press(offered()->place());
        game.steps();
        game.drag(to);
        game.release();
        game.steps();
    };
    bring({780, 500});
    EXPECT_TRUE(shelter.can_install()) << "too far";
    bring(shelter.place());
    EXPECT_FALSE(shelter.can_install());
    shelter.panel->show();
    bring(shelter.place());
    EXPECT_EQ(count<obj_building_part>(), 11) << "the first part is not yet in";
    ASSERT_TRUE(game.until([&] { return shelter.can_install(); }));
    EXPECT_EQ(global::progress, 1);

    for (int n = 2; n <= 12; ++n) {
        ASSERT_TRUE(game.until([&] { return shelter.can_install() && offered(); }));
        bring(n == 7 ? Point{928, 267} : shelter.place());
        ASSERT_TRUE(game.until([&] { return global::progress == n; })) << n;
    }
    game.steps(249);
    EXPECT_FALSE(exists<obj_controller_reward_show>());
    ASSERT_TRUE(game.until([] { return exists<obj_controller_reward_show>(); }, 5));
    game.steps(200);
    EXPECT_TRUE(shelter.panel->is_hidden());
    EXPECT_EQ(shelter.skeleton().speed, 0);
    ASSERT_TRUE(game.until(offered, 60 * 60)) << "all anew, once the show is over";
    EXPECT_EQ(shelter.skeleton().speed, 1);
}

TEST_F(LamaTest, ALamaEatsWhatItThinksOfAndNothingElse) {
    game.go_to("rm_lama_game2");
    auto& lama = *first<obj_wishing_animal>();
    for (const bool right : {false, true}) {
        ASSERT_TRUE(game.until([&] { return lama.wanted_food() >= 0; }));
        lama.wait_for_food();
        const int wanted = lama.wanted_food();
        for (auto& heap : all<obj_food_heap>())
            if (heap.food_ind == (right ? wanted : (wanted + 1) % 3)) game.press(heap.place());
        game.steps();
        for (auto& other : all<obj_wishing_animal>()) // so that no other lama takes it
            if (&other != &lama) other.move_to({900, 330});
        game.drag(lama.mouth());
        game.release();
        game.steps(60);
        EXPECT_EQ(lama.is_eating(), right);
    }
}

TEST_F(LamaTest, OnlyCurlsUnderTheBladeFall) {
    game.go_to("rm_lama_game3");
    game.steps(6 * 60); // she comes in
    const auto& clippers = named("obj_lama3_shave_machine");
    auto hanging = all_named("obj_lama3_kudr");
    ASSERT_EQ(hanging.size(), 40u);
    game.press(clippers.place());
    game.steps(2);
    game.after_step = [&] {
        std::erase_if(hanging, [&](const Instance* curl) {
            if (curl->visible) { EXPECT_NEAR(curl->x, clippers.x + 71, 30) << hanging.size() << " were left"; }
            return curl->visible;
        });
    };
    for (int strokes = 0; strokes < 40 && !hanging.empty(); ++strokes)
        game.drag(hanging.front()->place() - Point{71, 0}, 60);
    game.after_step = {};
    EXPECT_EQ(global::progress, 1);
}

TEST_F(LamaTest, EachToyIsMadeOnceBeforeAnyComesAgain) {
    const auto toy = [&] {
        game.go_to("rm_lama_game4");
        return toy_game().toy_ind;
    };
    for (int made = 0; made < 3; ++made) {
        EXPECT_EQ(toy(), made);
        EXPECT_EQ(toy_game().max_progress, 18 + 2 * made);
        toy_game().fresh_start();
    }
    for (const auto damaged : {"", "{", "[]", R"({"toys":[["lama"]]})", R"({"toys":3})"}) {
        global::setting.set("lama_4_st_4_toys_open", damaged);
        EXPECT_EQ(toy(), 0) << damaged;
    }
}

TEST_F(LamaTest, AFingerOnTheBasketTakesOutTheWoolThatIsLeft) {
    game.go_to("rm_lama_game4");
    game.steps(60);
    const auto held = [] {
        int all_held = 0;
        for (const auto& one : all<obj_dragable>()) all_held += one.mouse_down;
        return all_held;
    };
    const Point front{205, 515}, beside{420, 515};
    for (const Point at : {front, beside}) {
        game.press(at);
        game.steps(2);
        EXPECT_EQ(held(), at == front ? 1 : 0) << at.x;
        game.release();
        game.steps(60);
    }
}

TEST_F(LamaTest, TheTuftInPlayCanBeTakenFromBehindTheOthers) {
    game.go_to("rm_lama_game4");
    game.steps(120);
    global::progress = tufts_of_wool;
    toy_game().next_stage();
    ASSERT_TRUE(game.until([] { return toy_game().stage == 1; }));
    game.steps(120);
    auto& hindmost = *named("obj_lama4_st_1_dirty_wool").as<obj_dragable>();
    game.press({hindmost.x, hindmost.bounds().top + 2}); // where it sticks out
    game.steps(2);
    ASSERT_TRUE(hindmost.mouse_down);
    game.drag({150, 200});
    game.release();
    game.steps(60);
    ASSERT_EQ(hindmost.place(), hindmost.home());
    game.press(toy_game().idle_hint().from.now());
    game.steps(2);
    EXPECT_TRUE(hindmost.mouse_down);
}

TEST_F(LamaTest, DriedWoolLiesBehindTheRimOfItsBasket) {
    game.go_to("rm_lama_game4");
    Player player(game);
    for (int tries = 0; tries < 100 && global::progress <= 2 * tufts_of_wool; ++tries) player.follow();
    ASSERT_EQ(toy_game().stage, 2);
    const auto wool = all_named("obj_lama4_st_2_water_wool");
    const auto dry = std::ranges::find_if(wool, [](const Instance* one) { return one->has_skeleton(); });
    ASSERT_NE(dry, wool.end());
    bool rim = false, inside = false;
    for (const auto& basket : all<obj_decor>())
        if (distance(basket.place(), (*dry)->place()) < 50) (basket.depth < (*dry)->depth ? rim : inside) = true;
    EXPECT_TRUE(rim && inside);
}

TEST_F(LamaTest, TheNextTurnBeginsWithDirtyWool) {
    game.go_to("rm_lama_game4");
    ASSERT_TRUE(Player(game).win(10 * 60 * 60));
    EXPECT_EQ(toy_game().toy_ind, 1);
    ASSERT_TRUE(game.until([] { return !exists<obj_controller_reward_show>(); }));
    EXPECT_EQ(toy_game().stage, 0);
    EXPECT_TRUE(toy_game().idle_hint());
}
}
