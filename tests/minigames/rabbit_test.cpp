// Feeding the rabbits, building their hutch, hide and seek.
#include "minigames/try_out.h"

#include "framework/wishes.h"

namespace {
struct RabbitGames : testing::TestWithParam<const char*> {};
INSTANTIATE_TEST_SUITE_P(Rabbit, RabbitGames, testing::Values("rm_rabbit_game1", "rm_rabbit_game2", "rm_rabbit_game3"),
                         [](const auto& game) { return std::string(game.param + 3); });
TEST_P(RabbitGames, TheHandLeadsToTheWin) { expect_won_by_hand(GetParam()); }
TEST_P(RabbitGames, AndASlowClumsyFingerToo) { expect_won_by_hand(GetParam(), clumsy); }
TEST_P(RabbitGames, AMonkeyDoesNoHarm) { expect_no_harm_from_a_monkey(GetParam()); }
TEST(RabbitRoad, LeadsThroughAllTheirGames) { expect_whole_road(*get_stc_by_animal_name("rabbit")); }
}
