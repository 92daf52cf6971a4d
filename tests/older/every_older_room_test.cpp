// Every older room is finished, and wild tapping does no harm there.
#include "core/records.h"
#include "game_ground.h"
#include "player.h"
#include "witness.h"

#include <cstdlib>

namespace {
std::vector<std::string_view> older_rooms() {
    std::vector<std::string_view> names{"rm_pc", "rm_parental", "rm_menu", "rm_intro", "rm_whats_new"};
    for (const Room* room : all_rooms())
        if (room->name.starts_with("rm_older_")) names.push_back(room->name);
    return names;
}

struct OlderRoom : testing::TestWithParam<std::string_view> {};
TEST_P(OlderRoom, IsFinishedAndStandsAMonkey) {
    GameGround game{{.glances = true}};
    game.begin();
    Witness witness;
    global::action_counter_lifetime.data = {};
    game.go_to(GetParam());
    EXPECT_FALSE(global::action_counter_lifetime.data.any_endeless_game_enter) << "it counts as the game of today";
    for (int n = 0; n < 30 && current_room()->name == GetParam(); ++n) game.steps(10), witness.look();
    witness.expect_finished();
    play_like_a_monkey(game, GetParam(), (std::getenv("LONG_CHECK") ? 600 : 30) * second);
    EXPECT_EQ(game.faults(), 0);
}
INSTANTIATE_TEST_SUITE_P(Every, OlderRoom, testing::ValuesIn(older_rooms()),
                         [](const auto& one) { return std::string(one.param); });
}
