// What is special about feeding, shoeing and harnessing the horse.
#include "minigames/try_out.h"

#include "core/animals.h"
#include "core/records.h"
#include "core/view.h"
#include "framework/help_hand.h"

namespace {
struct HorseTest : AnimalTest {
    bool progresses_to(double n) {
        return game.until([n] { return global::progress == n; }, 600);
    }
};

TEST_F(HorseTest, EatsTheMangerEmptyAndNotMore) {
    constexpr Point hay{770, 350}, by_manger{190, 480}, nowhere{700, 110};
    game.go_to("rm_horse_game1");
    game.steps(5);
    bring(hay, nowhere, 20);
    EXPECT_TRUE(all_named("obj_handful").empty());
    for (int n = 0; n < 3; ++n) bring(hay, by_manger, 20);
    EXPECT_TRUE(progresses_to(3));
    game.steps(600);
    EXPECT_EQ(global::progress, 3);

    bring(hay, by_manger, 10); // a new level takes the hay away while the horse bends to it
    minigame()->fresh_start();
    game.steps(300);
    EXPECT_EQ(global::progress, 3);
    bring(hay, by_manger, 20);
    EXPECT_TRUE(progresses_to(4)) << "the next handful is eaten like any other";
}

TEST_F(HorseTest, TheHoofWearsTheCoatThatWasChosen) {
    Animal& horse = *get_stc_by_animal_name("horse");
    for (const bool is_new : {true, false}) {
        horse.data.selected_skin = is_new ? "skin_horse_0" : "default";
        game.go_to("rm_horse_game2");
        EXPECT_EQ(named("obj_horse_leg").picture().file().ends_with("_skin.png"), is_new);
    }
}

TEST_F(HorseTest, ThreeBlowsDriveANailHome) {
    game.go_to("rm_horse_game2");
    const auto driven = [] {
        double sum = 0;
        for (const auto* nail : all_named("obj_nail")) sum += nail->frame;
        return sum;
    };
    const auto tap = [&] { game.tap({500, 520}), game.steps(60); };
    game.steps(200);
    tap();
    EXPECT_EQ(named("obj_hummer").place(), (Point{705, 424})) << "the nails are not there yet";
    game.steps(60);
    tap(); // sends it to the first nail
    for (int blows = 1; blows <= 12; ++blows) {
        EXPECT_EQ(global::progress, (blows - 1) / 3);
        game.tap({500, 520}), game.tap({300, 300}); // a second tap during the blow does nothing
        game.steps(60);
        ASSERT_EQ(driven(), blows);
    }
    EXPECT_EQ(global::progress, 4);
    EXPECT_TRUE(game.until([&] { return driven() == 0; }, 300)) << "no second hoof";
}

TEST_F(HorseTest, StopsWhenItIsLetGoAndNoPushIsAMiss) {
    game.go_to("rm_horse_game3");
    game.steps(30);
    for (const Point part : {Point{805, 465}, Point{225, 465}, Point{790, 480}}) bring(part, {490, 310}, 30);
    auto& horse = named("obj_horse_mini3");
    ASSERT_TRUE(game.until([&] { return std::abs(horse.x - room_width / 2) > 600; }, 600));
    ASSERT_TRUE(game.until([&] { return horse.skeleton().animation() == "Idle4"; }, 600));
    for (int push = 1; push <= 7; ++push) {
        const double from = horse.x;
        bring(horse.place() - Point{0, 80}, {950, 300});
        const double let_go_at = horse.x;
        EXPECT_GT(let_go_at, from) << push;
        EXPECT_FALSE(first<obj_all_help>()->insists()) << push;
        game.steps(30);
        EXPECT_EQ(horse.x, let_go_at) << push;
    }
}

TEST_F(HorseTest, ThreeRowsAndTheirHarvestMakeOneLevel) {
    for (const bool saddle_first : {false, true}) {
        game.go_to("rm_horse_game3");
        const Point saddle{805, 465}, collar{225, 465}, back{490, 310};
        game.steps(30);
        bring(saddle, {760, 470}, 20);
        game.steps(30);
        EXPECT_EQ(all_named("obj_saddle").size(), 1u) << "too far, so it flew back";
        bring(saddle_first ? saddle : collar, back, 20);
        EXPECT_TRUE(all_named("obj_thill").empty());
        bring(saddle_first ? collar : saddle, back, 20);
        ASSERT_EQ(all_named("obj_thill").size(), 1u);
        game.steps(30);
        bring({790, 480}, back, 20);

        auto& horse = named("obj_horse_mini3");
        const auto stands = [&] { return horse.skeleton().animation() == "Idle4"; };
        for (int row = 1; row <= 3; ++row) {
            const auto from_the_middle = [&] { return std::abs(horse.x - room_width / 2); };
            ASSERT_TRUE(game.until([&] { return from_the_middle() > 600; }, 600));
            // A finger that is already waiting for the horse must work, too.
            ASSERT_TRUE(game.until([&] { return saddle_first ? from_the_middle() < 330 : stands(); }, 600));
            const double sprouted = global::progress + all_named("obj_vegetable").size();
            game.press(horse.place() - Point{0, 80});
            if (row == 2) { // its head is out of the view, so it finishes the furrow alone
                ASSERT_TRUE(game.until([&] { return from_the_middle() > 400; }, 600));
                game.release();
            }
            ASSERT_TRUE(
                game.until([&] { return global::progress + all_named("obj_vegetable").size() > sprouted; }, 600));
            game.release();
        }
        EXPECT_EQ(global::progress + all_named("obj_vegetable").size(), 13);
        EXPECT_TRUE(game.until([] { return exists<obj_controller_reward_show>(); }, 1200));
    }
}
}
