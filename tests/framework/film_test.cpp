// Every animal's film runs to its end and leads on, whether its pictures are there or not.
#include "core/animals.h"
#include "core/rooms.h"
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
