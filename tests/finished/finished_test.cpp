// A finished room shows no stand-in, speaks in every language and points at what to do. Who finishes a room adds it
// here.
#include "core/animals.h"
#include "core/languages.h"
#include "ear.h"
#include "engine/system/files.h"
#include "framework/help_hand.h"
#include "game_ground.h"
#include "player.h"

#include <gtest/gtest.h>

#include <set>
#include <sstream>

namespace {
struct Finished {
    std::string_view room;
    int animal = 0; // for rooms that belong to whoever was played last
    friend std::ostream& operator<<(std::ostream& out, const Finished& one) { return out << one.room; }
};
constexpr Finished rooms[] = {
    {"rm_start"},
    {"rm_lang"},
    {"rm_main_menu"},
    {"rm_menu_1"},
    {"rm_menu_2"},
    {"rm_menu_3"},
    {"rm_menu_4"},
    {"room_pause"},
    {"rm_pig_game1"},
    {"rm_pig_game2"},
    {"rm_pig_game3"},
    {"rm_cow_game1"},
    {"rm_cow_game2"},
    {"rm_cow_game3"},
    {"rm_action", 2},
    {"rm_action", 4},
    {"rm_rate_mini_game", 2},
};

std::set<std::string> stand_ins() {
    std::set<std::string> all;
    std::istringstream lines(files::read("stand_ins.txt").value_or(""));
    for (std::string line; std::getline(lines, line);) all.insert(line);
    return all;
}

class FinishedRoom : public testing::TestWithParam<Finished> {};

TEST_P(FinishedRoom, HasNoStandIn) {
    GameGround game;
    const auto [name, animal] = GetParam();
    if (animal) set_current_animal(get_stc_by_animal_id(animal));
    Ear ear;
    std::set<std::string> seen;
    const auto look = [&] {
        for (const auto& one : all<Instance>()) seen.emplace(one.picture().file());
    };
    game.go_to(name);
    if (minigame()) {
        EXPECT_TRUE(game.until([] { return first<obj_all_help>()->hint() != nullptr; }, 30 * 60)) << "no hint";
        EXPECT_TRUE(Player(game).win(10 * 60 * 60, look));
    }
    for (int n = 0; n < 60 && current_room()->name == name; ++n) game.steps(10), look();

    const std::set<std::string> debts = stand_ins();
    for (const auto& file : seen) EXPECT_FALSE(debts.contains(file)) << file;
    const std::set<std::string> sounds(ear.sounds.begin(), ear.sounds.end()),
        voices(ear.voices.begin(), ear.voices.end());
    for (const auto& sound : sounds)
        for (const auto folder : {"", "sound/", "sound/music/"})
            EXPECT_FALSE(debts.contains(folder + sound + ".ogg")) << sound;
    for (const auto& voice : voices)
        for (const auto code : global::lang_list) {
            // English comes with the game, the others in packs of their own.
            const std::string file = (code == "en" ? "sound/" : "langs/" + std::string(code) + "/") + voice + ".ogg";
            EXPECT_TRUE(files::exists(file) && !debts.contains(file)) << file;
        }
}
INSTANTIATE_TEST_SUITE_P(Room, FinishedRoom, testing::ValuesIn(rooms), [](const auto& one) {
    return std::string(one.param.room) + (one.param.animal ? "_" + std::to_string(one.param.animal) : "");
});
}
