// Goats, plants, hay, milk.
#include "minigames/try_out.h"

#include "framework/drag.h"
#include "framework/win_show/win_show.h"

namespace {
struct GoatTest : AnimalTest {};

TEST_F(GoatTest, TheNearestGoatTriesThePlantAndLeavesWhatIsHorrible) {
    game.go_to("rm_goat_game4");
    const auto plants = all_named("obj_goat_plant");
    game.tap(plants.front()->place());
    game.steps(300);
    EXPECT_EQ(all_named("obj_goat_plant").size(), plants.size()) << "no goat is out yet";
    play_to(3);
    game.steps(200);

    const std::size_t bad = (plants.size() - 1) / 2; // the bad ones are made first
    const auto cries = [&] {
        for (const auto* goat : all_named("obj_goat_mini4"))
            if (goat->skeleton().animation() == "o1_cry") return true;
        return false;
    };
    const auto try_plant = [&](const Instance& plant) {
        for (auto* goat : all_named("obj_goat_mini4")) goat->move_to({plant.x + 150, plant.y});
        game.tap(plant.place() - Point{0, 20});
    };
    try_plant(*plants.front());
    EXPECT_TRUE(game.until(cries, 20 * 60));
    EXPECT_TRUE(game.until([&] { return !cries(); }, 5 * 60));
    EXPECT_EQ(global::progress, 3);
    EXPECT_EQ(all_named("obj_goat_plant").size(), plants.size());

    try_plant(*plants[bad]);
    EXPECT_TRUE(game.until([] { return global::progress == 4; }, 20 * 60));
    EXPECT_EQ(all_named("obj_goat_plant").size(), plants.size() - 1);
}

TEST_F(GoatTest, ThePailHandsOverItsRag) {
    game.go_to("rm_goat_game2");
    game.steps(60);
    const auto& rag = *named("obj_goat_milking_rag").as<obj_dragable>();
    game.press(named("obj_goat_udder_jar").bounds().middle() + Point{0, 40}); // below the rag
    game.steps(2);
    EXPECT_TRUE(rag.mouse_down);
    game.release();
}

TEST_F(GoatTest, TheRakeCarriesOutWhatItHolds) {
    game.go_to("rm_goat_game3");
    const auto hay = [&] { return all_named("obj_goat5_hay").size(); };
    const auto& rake = named("obj_goat_3_raken");
    const Point home = rake.place();
    const auto rake_to = [&](Point to) {
        game.press(rake.place());
        game.drag(to, 40);
        game.release();
        game.steps();
        game.until([&] { return distance(rake.place(), home) < 1; });
    };
    const std::size_t all_of_it = hay();
    rake_to({600, 360});
    EXPECT_EQ(hay(), all_of_it) << "benches and bucket are in its way";
    play_to(3);
    rake_to({600, 360});
    EXPECT_LT(hay(), all_of_it);
    EXPECT_EQ(global::progress, 3);
    play_to(4);
    EXPECT_TRUE(all_named("obj_goat_3_raken").empty());
    EXPECT_EQ(hay(), 0) << "a few pieces fade by themselves";
}

TEST_F(GoatTest, TapsByTheDozenFillOneJugAndTrimOneHoof) {
    game.go_to("rm_goat_game2");
    play_to(1);
    game.steps(60);
    const auto tap_wildly = [&](double progress) {
        for (int n = 0; n < 2000 && global::progress < progress; ++n) game.tap({n % 2 ? 379.0 : 479.0, 270});
        EXPECT_EQ(global::progress, progress);
    };
    tap_wildly(2);
    for (int n = 0; n < 10; ++n) game.tap({379, 270});
    EXPECT_EQ(global::progress, 2);
    play_to(3);
    game.steps(200);
    tap_wildly(9);
    for (int n = 0; n < 200; ++n) game.tap({379, 270});
    EXPECT_EQ(global::progress, 9);
    EXPECT_EQ(all_named("obj_goat_2_wool_goat").size(), 1);
}
}
