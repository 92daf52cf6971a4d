// The older menus and corners are finished, and a monkey does no harm there.
#include "game_ground.h"
#include "player.h"
#include "witness.h"

namespace {
constexpr std::string_view rooms[] = {"rm_older_panorama", "rm_older_menu_2", "rm_older_menu_3", "rm_pc",
                                      "rm_older_lang"};

struct OlderMenu : testing::TestWithParam<std::string_view> {};
TEST_P(OlderMenu, IsFinishedAndStandsAMonkey) {
    GameGround game;
    game.begin();
    Witness witness;
    game.go_to(GetParam());
    for (int n = 0; n < 30 && current_room()->name == GetParam(); ++n) game.steps(10), witness.look();
    witness.expect_finished();
    play_like_a_monkey(game, GetParam(), (std::getenv("LONG_CHECK") ? 600 : 30) * 60);
    EXPECT_EQ(game.faults(), 0);
}
INSTANTIATE_TEST_SUITE_P(Every, OlderMenu, testing::ValuesIn(rooms),
                         [](const auto& one) { return std::string(one.param); });
}
