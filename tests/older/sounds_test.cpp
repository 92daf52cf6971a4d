// The earlier ways to play sounds: everything that a room has started can be stopped at once.
#include "core/sounds.h"
#include "menus/menu_ground.h"
#include "older/sounds/sounds.h"

#include <gtest/gtest.h>

namespace {
TEST(OlderSounds, TheRoomIsHushedAndTheMenusMusicOnlyWaits) {
    MenuGround game;
    global::sound = global::music = true;
    game.go_to("rm_older_sounds");
    const auto plays = [](std::string_view name) { return global::sm->_is_playing(name); };
    const auto music = play_music("snd_menu");
    const auto call = play_sound("game/snd_cow_mini3_myy");
    EXPECT_TRUE(n_stack_sound("gc_hello", true));
    EXPECT_FALSE(n_stack_sound("gc_hello", true)) << "it speaks already";
    game.steps(30);
    stop_voice();
    stop_sound(true);
    EXPECT_FALSE(sound::playing(call) || plays("gc_hello"));
    const double heard = sound::position(music);
    game.steps(30);
    EXPECT_EQ(sound::position(music), heard);
    EXPECT_EQ(play_music("snd_menu"), music);
    game.steps(30);
    EXPECT_GT(sound::position(music), heard);
    stop_sound();
    EXPECT_FALSE(sound::playing(music));
    stop_snd_n({});
    stop_snd("nothing of that name");
    EXPECT_EQ(game.faults(), 0);
}
}
