// Every animal's film runs to its end and leads on, whether its pictures are there or not.
#include "core/animals.h"
#include "core/rooms.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "framework/movie/film.h"
#include "framework/win_show/win_show.h"
#include "game_ground.h"

#include <gtest/gtest.h>

TEST(Film, EachRunsToItsDanceAndHome) {
    for (const std::string content : {"content", "tests/nothing_here"}) {
        for (Animal& animal : get_all_stc()) {
            GameGround game({.content = content});
            set_current_animal(&animal);
            game.go_to("rm_action");
            EXPECT_TRUE(game.until([] { return exists<obj_controller_reward_show>(); }, 60 * 60)) << animal.name;
            EXPECT_TRUE(game.until([] { return current_room()->name != "rm_action"; }, 60 * 60)) << animal.name;
        }
    }
}

TEST(WinShow, EveryAnimalDancesWithinTheScreen) {
    for (Animal& animal : get_all_stc()) {
        GameGround game({.content = "content"});
        set_current_animal(&animal);
        game.go_to("rm_test_game1");
        create<obj_controller_reward_show>(0, 0).start_fireshow();
        ASSERT_TRUE(game.until([] { return exists<obj_dancing_animal>(); }, 60)) << animal.name;
        for (int beat = 0; beat < 8; ++beat) {
            game.steps(15);
            const Box dancer = first<obj_dancing_animal>()->bounds(), view = view_box();
            EXPECT_GT(dancer.top, view.top) << animal.name;
            EXPECT_LT(dancer.bottom, view.bottom + 10) << animal.name; // a shadow may reach over the edge
        }
    }
}

TEST(Film, SomeGoDarkBehindTheirDancer) {
    for (const auto& [animal, is_veiled] : {std::pair{"lama", true}, {"pigeon", false}}) {
        GameGround game({.pictures = true, .width = 200, .height = 112});
        set_current_animal(get_stc_by_animal_name(animal));
        game.go_to("rm_action");
        ASSERT_TRUE(game.until([] { return exists<obj_dancing_animal>(); }, 60 * 60)) << animal;
        Surface corner(1, 1);
        {
            const TargetScope into(corner);
            draw_box({0, 0, 1, 1}, {white});
            first<obj_dancing_animal>()->draw();
        }
        EXPECT_NEAR(corner.read({0, 0, 1, 1})[0], is_veiled ? 77 : 255, 2) << animal;
    }
}
