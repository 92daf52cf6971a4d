// A finished room shows no placeholder and speaks in every language. Add a room here when you finish it; minigames are
// found by themselves.
#include "core/animals.h"
#include "game_ground.h"
#include "witness.h"

namespace {
struct Finished {
    std::string_view room;
    int animal = 0; // for rooms that belong to the animal that was played last
    friend std::ostream& operator<<(std::ostream& out, const Finished& one) { return out << one.room; }
};
constexpr Finished rooms[] = {
    {"rm_start"},     {"rm_lang"},      {"rm_main_menu"},
    {"rm_menu_1"},    {"rm_menu_2"},    {"rm_menu_3"},
    {"rm_menu_4"},    {"room_pause"},   {"rm_action", 2},
    {"rm_action", 4}, {"rm_action", 5}, {"rm_rate_mini_game", 2},
    {"rm_coloring"},  {"rm_archive"},   {"rm_daily_reward_gallery"},
    {"rm_pc_subs"},   {"rm_age_input"},
};

class FinishedRoom : public testing::TestWithParam<Finished> {};

TEST_P(FinishedRoom, HasNoStandIn) {
    GameGround game;
    const auto [name, animal] = GetParam();
    if (animal) set_current_animal(get_stc_by_animal_id(animal));
    Witness witness;
    game.go_to(name);
    for (int n = 0; n < 60 && current_room()->name == name; ++n) game.steps(10), witness.look();
    witness.expect_finished();
}
INSTANTIATE_TEST_SUITE_P(Room, FinishedRoom, testing::ValuesIn(rooms), [](const auto& one) {
    return std::string(one.param.room) + (one.param.animal ? "_" + std::to_string(one.param.animal) : "");
});
}
