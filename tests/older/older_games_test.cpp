// The older games can be played by following the hand; the particles of the web, and its file.
#include "game_ground.h"
#include "player.h"

#include "engine/system/files.h"
#include "older/web/web.h"
#include "special_games/cat_water/garden.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <unistd.h>

namespace {
/// In these rooms, games that can be won start over afterwards and give no stars.
struct OlderGames : testing::TestWithParam<std::string_view> {
    GameGround game;
};
TEST_P(OlderGames, AreDoneByFollowingTheHandAndBeginAnew) {
    game.begin();
    game.go_to(GetParam());
    Player player(game);
    double most = 0; // drops when the game starts over
    for (int tries = 0; tries < 200 && global::progress >= most; ++tries) {
        most = global::progress;
        player.follow();
        game.steps(30);
    }
    EXPECT_LT(global::progress, most) << "of " << minigame()->max_progress;
    EXPECT_TRUE(player.follow()) << "nothing to do any more";
    EXPECT_EQ(current_room()->name, GetParam());
    EXPECT_EQ(game.faults(), 0);
}
INSTANTIATE_TEST_SUITE_P(Every, OlderGames,
                         testing::Values("rm_older_web", "rm_older_sand", "rm_older_feathers", "rm_older_hive",
                                         "rm_older_field", "rm_older_ants", "rm_older_pigeons", "rm_older_snakes",
                                         "rm_older_grid"),
                         [](const auto& one) { return std::string(one.param); });

TEST(OlderCat, IsOverOnceItIsSoaked) {
    GameGround game{{.glances = true}};
    game.go_to("rm_older_cat_water");
    game.steps(60);
    EXPECT_FALSE(exists<obj_game_over>());
    garden().cat->hp = 0;
    game.steps(60);
    EXPECT_EQ(count<obj_game_over>(), 1);
    EXPECT_EQ(game.faults(), 0);
}

// --- particles --------------------------------------------------------------------------------------------------
struct Verlet : testing::Test {
    GameGround game;
    verlet_part& part(Point at) { return create<verlet_part>(at.x, at.y); }
};

TEST_F(Verlet, SpringsMoveEachEndByItsMassAndOnlyTheirWay) {
    auto &heavy = part({0, 0}), &light = part({100, 0}), &anchor = part({0, 100});
    heavy.set_mass(3);
    anchor.set_static(true);
    auto& spring = create<verlet_spring>(0, 0);
    spring.join(heavy, light);
    spring.rest_distance = 60;
    spring.end_step();
    EXPECT_NEAR(heavy.x, 10, 1e-9);
    EXPECT_NEAR(light.x, 70, 1e-9);
    spring.works = verlet_spring::pulls;
    spring.rest_distance = 80;
    spring.end_step();
    EXPECT_NEAR(light.x, 70, 1e-9) << "what only pulls pushed";
    spring.join(anchor, light);
    light.move_to({0, 180}); // straight below it
    spring.rest_distance = 50;
    spring.end_step();
    EXPECT_EQ(anchor.place(), (Point{0, 100}));
    EXPECT_NEAR(light.y, 150, 1e-9);
}

TEST_F(Verlet, AStaticPartHasItsMassAgainHoweverOftenItWasTold) {
    auto& one = part({0, 0});
    one.set_mass(4);
    for (const bool on : {true, true, false, false}) one.set_static(on);
    EXPECT_EQ(one.inv_mass(), 0.25);
}

// --- the net's file ---------------------------------------------------------------------------------------------
struct NetFile : testing::Test {
    const std::string content =
        std::filesystem::temp_directory_path() / ("tollivane_net_" + std::to_string(::getpid()));

    GameGround game{{.build = makers_build}};

    void SetUp() override {
        std::filesystem::create_directories(content + "/games/tesk_4/spider/mini1");
        roots_ = files::roots();
        files::set_roots({content, roots_.packs, roots_.saves});
    }
    void TearDown() override {
        files::set_roots(roots_);
        std::filesystem::remove_all(content);
    }

  private:
    files::Roots roots_;
};

TEST_F(NetFile, IsReadAsItWasWritten) {
    auto& editor = create<obj_cloth_manager>(0, 0);
    auto& a = editor.create_node({10, 20});
    a.need_static = true;
    editor.create_thread(a, editor.create_node({110, 20})).rest_distance = 70;
    editor.save();
    destroy_all<obj_particle>();
    ASSERT_TRUE(editor.load());
    EXPECT_EQ(count<obj_particle>(), 2);
    EXPECT_TRUE(first<obj_particle>()->need_static);
    EXPECT_EQ(first<obj_spring_max_dist>()->rest_distance, 70);
    EXPECT_EQ(editor.create_node({}).ind, 2);
}

TEST_F(NetFile, ThreadsWithoutTwoClearEndsAreLeftOut) {
    std::ofstream(content + "/games/tesk_4/spider/mini1/file.txt")
        << R"({"partic":[{"ind":0,"xx":1,"yy":1},{"ind":1,"xx":50,"yy":1},{"ind":7,"xx":9,"yy":9},{"ind":7,"xx":8,"yy":9},
{"ind":3,"xx":"nan","yy":1},{"ind":-5,"xx":1,"yy":1},{"ind":1e99,"xx":1,"yy":1}],
"springs":[{"xx":1,"yy":1,"part_a":0,"part_b":1},{"xx":1,"yy":1,"part_a":0,"part_b":7},{"xx":1,"yy":1,"part_a":0,"part_b":3},
{"xx":1,"yy":1,"part_a":1,"part_b":1},{"xx":1,"yy":1,"part_a":-4,"part_b":1e9},{"xx":"nan","yy":1,"part_a":0,"part_b":1}]})";
    auto& editor = create<obj_cloth_manager>(0, 0);
    ASSERT_TRUE(editor.load());
    EXPECT_EQ(count<obj_particle>(), 4);
    EXPECT_EQ(count<obj_spring_max_dist>(), 1);
}
}
