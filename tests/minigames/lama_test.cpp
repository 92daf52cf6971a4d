// The lama's shelter, and what becomes of her wool.
#include "minigames/try_out.h"

#include "core/remote.h"
#include "framework/building.h"
#include "framework/win_show/win_show.h"

namespace {
struct LamaTest : testing::Test {
    GameGround game;
    void SetUp() override { global::auto_next = 0; } // play goes on in the same room
    void TearDown() override { global::auto_next = 1; }
};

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
}
