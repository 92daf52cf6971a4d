// Sounds follow rooms, switches and languages; pictures last as long as their room.
#include "assets/loaders.h"
#include "assets/music.h"
#include "core/animals.h"
#include "core/navigation.h"
#include "core/progress.h"
#include "core/rooms.h"
#include "core/settings.h"
#include "headless.h"

#include <gtest/gtest.h>

namespace {
// Begun by rm_test_game itself as it opens, so tests can see which changes of room spare it.
sound::Handle early;
const GameRoom rm_test_menu{"rm_test_menu", {.music = RoomMusic::menu}, [] {}};
const GameRoom rm_other_menu{"rm_other_menu", {.music = RoomMusic::menu}, [] {}};
const GameRoom rm_test_game{
    "rm_test_game", {}, [] { early = global::sm->play_file("progress/snd_progress_1", {.loop = true}); }};
const GameRoom rm_test_film{"rm_test_film", {.music = RoomMusic::movie}, [] {}};
const GameRoom rm_quiet{"rm_quiet", {.music = RoomMusic::own}, [] {}};

struct SoundsTest : testing::Test {
    // The order matters: the game has to stand before an object can be created in it and before
    // global::sm is read.
    Headless game;
    obj_music_new& music = create<obj_music_new>(0, 0);
    SoundManager& sm = *global::sm;
    void SetUp() override { global::sound = global::music = true; }
    void TearDown() override { global::sound = global::music = true; }
};

TEST_F(SoundsTest, MusicFollowsTheRooms) {
    game.go_to("rm_test_menu");
    ASSERT_TRUE(sm._is_playing("snd_menu"));
    const auto voice = sm.play_file("snd_reward", {.voice = true});
    ASSERT_TRUE(voice);
    // Both rooms want the menu music, so it plays on, while the voice ends with its room.
    game.go_to("rm_other_menu");
    EXPECT_TRUE(sm._is_playing("snd_menu"));
    // Music that is already playing is not started twice; the handle that comes back is empty.
    EXPECT_FALSE(sm.play_file("snd_menu", {.music = true})) << "it never began anew";
    EXPECT_FALSE(sound::playing(voice));

    game.go_to("rm_test_game");
    EXPECT_FALSE(sm._is_playing("snd_menu"));
    EXPECT_TRUE(sound::playing(music.bg_music));
    EXPECT_TRUE(sound::playing(early)) << "what the room itself began goes on";

    game.go_to("rm_quiet");
    EXPECT_FALSE(sound::playing(music.bg_music));
    EXPECT_FALSE(sound::playing(early));
    // The film's sound is picked by the current animal: number 3 gives ambient_3.
    set_current_animal(get_stc_by_animal_id(3));
    game.go_to("rm_test_film");
    EXPECT_TRUE(sm._is_playing("to_down_load/sound/action/ambient_3"));
    set_current_animal(nullptr);
}

TEST_F(SoundsTest, ThePauseKeepsEverything) {
    game.go_to("rm_test_game");
    const Picture picture = load_sprite("menu/lang/spr_nowifi.png", {.name = "sign"});
    // Going to rm_quiet with go_to() would end both sounds; as a pause it ends neither, and the
    // picture is still found by its name.
    pause_window(&rm_quiet);
    game.steps(10);
    leave_pause();
    game.steps(10);
    EXPECT_TRUE(sound::playing(music.bg_music));
    EXPECT_TRUE(sound::playing(early));
    auto& shows = create<obj_music_new>(0, 0);
    safe_init_spr(shows, "sign");
    EXPECT_EQ(shows.picture(), picture);
    EXPECT_TRUE(safe_compare_spr(shows, "sign"));
}

TEST_F(SoundsTest, SwitchesSilenceTheirOwnKind) {
    game.go_to("rm_test_menu");
    global::sound = false;
    EXPECT_FALSE(sm.play_file("snd_click"));
    EXPECT_TRUE(sm._is_playing("snd_menu"));
    global::sound = true, global::music = false;
    // Puts the changed switch into effect for the music that is already playing.
    music.choose_music();
    EXPECT_FALSE(sm._is_playing("snd_menu"));
    EXPECT_TRUE(sm.play_file("snd_click"));
    // Without the second argument the click goes on; with `true` it ends at once.
    sm._stop("snd_click");
    EXPECT_TRUE(sm._is_playing("snd_click"));
    sm._stop("snd_click", true);
    EXPECT_FALSE(sm._is_playing("snd_click"));
}

TEST_F(SoundsTest, NothingMissingEndsTheGame) {
    game.go_to("rm_quiet");
    EXPECT_FALSE(sm.play_file("no/such/sound", {.voice = true}));
    EXPECT_EQ(sm.length("no/such/sound", true), 0);
    EXPECT_EQ(load_sprite("no/such/picture.png"), placeholder_picture());
    EXPECT_EQ(load_sprite("no/such/skeleton.json"), placeholder_picture());
    // Four lookups of three missing files leave three faults.
    EXPECT_EQ(game.faults(), 3);
}

TEST_F(SoundsTest, EveryAnimalHasItsFilm) {
    for (const Animal& animal : get_all_stc()) EXPECT_TRUE(film_hooks.exists(animal.id_game)) << animal.name;
    EXPECT_FALSE(film_hooks.exists(0));
    EXPECT_FALSE(film_hooks.exists(23));
}
}
