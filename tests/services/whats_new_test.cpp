// The two ways out of the room that tells what an update brought.
#include "core/dialogs.h"
#include "daily_rewards/model/catalogue.h"
#include "menus/menu_ground.h"

#include <gtest/gtest.h>

namespace {
TEST(WhatsNew, PlayLeadsToTheNewPlaceIfSomebodyCanBeVisitedThere) {
    struct Case {
        bool plays, is_unlocked;
        std::string_view room;
    };
    for (const Case& c :
         {Case{true, true, "rm_menu_4"}, {true, false, "rm_main_menu"}, {false, true, "rm_main_menu"}}) {
        SCOPED_TRACE(testing::Message() << c.plays << c.is_unlocked);
        MenuGround game;
        for (const Animal& animal : animals_of(4))
            for (auto& part : daily_rewards_get_array_by_group_id("animal_parts_" + std::string(animal.name)))
                part.taked = c.is_unlocked;
        game.go_to("rm_whats_new");
        game.steps(10);
        game.tap((c.plays ? last<obj_dlg_btn>() : first<obj_dlg_btn>())->place());
        EXPECT_TRUE(game.comes_to(c.room));
        EXPECT_EQ(game.faults(), 0);
    }
}
}
