// Time is counted for animals, games and collections, and for nothing else.
#include "core/events.h"
#include "menus/menu_ground.h"
#include "services/counters.h"

#include <gtest/gtest.h>

namespace {
TEST(Counters, NameWhatIsPlayed) {
    const std::pair<std::string_view, std::string> rooms[] = {{"rm_cow_game1", "cow"},
                                                              {"rm_archive", "animals_facts"},
                                                              {"rm_daily_reward_gallery", "colorings"},
                                                              {"rm_main_menu", ""},
                                                              {"rm_whats_new", ""},
                                                              {"rm_fake_load", ""}};
    MenuGround game;
    std::string told;
    const EventSink before = set_event_sink([&](const std::string& name, const std::string& what) {
        if (name == "animal_counter") told = what;
    });
    for (const auto& [room, word] : rooms) {
        game.go_to(room);
        told.clear();
        create<obj_send_counter>(0, 0).on_alarm(0);
        EXPECT_EQ(told.empty(), word.empty()) << room << " " << told;
        EXPECT_NE(told.find(word), told.npos) << room << " " << told;
    }
    set_event_sink(before);
}
}
