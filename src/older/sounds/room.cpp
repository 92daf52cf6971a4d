// A farm to listen to: the animals call, a book says hello, the notes play the menu's music, the red button stops it.
#include "assets/loaders.h"
#include "core/animals.h"
#include "framework/help_hand.h"
#include "menus/main_menu.h"
#include "older/older_room.h"
#include "older/sounds/sounds.h"

namespace {
// Runs whatever callback put() gives it. press() calls it without checking, so a button created
// without one would throw.
struct obj_sound_btn : Object<obj_sound_btn, obj_btn> {
    std::function<void()> sounds;

    void create() override { clicks = false; }
    void press() override {
        if (is_one_btn_pressed()) return;
        Base::press();
        sounds();
    }
};
// The third value is the negated y: a button at y 400 gets -400, one at 200 gets -200.
void put(const Picture& picture, Point at, std::function<void()> sounds) {
    auto& button = create<obj_sound_btn>(at.x, at.y, -at.y);
    button.set_picture(picture);
    button.sounds = std::move(sounds);
}

struct Call {
    std::string_view animal, sound;
    Point at;
};
constexpr Call calls[] = {
    {"horse", "game/snd_horse_mini1_wait", {180, 330}}, {"cow", "game/snd_cow_mini3_myy", {350, 400}},
    {"pig", "game/snd_pigs_mini1_touch", {520, 330}},   {"dog", "game/snd_dog_mini1_bark", {690, 400}},
    {"chicken", "game/snd_chickens_1", {860, 330}},
};

/// Only one animal can be heard at a time.
void call(std::string_view sound) {
    // Static, so it outlives a visit to the room. On the first call it is still an empty handle.
    static sound::Handle before;
    stop_snd_n(before);
    before = play_sound(sound);
}

const GameRoom rm_older_sounds{
    "rm_older_sounds", older_facts(RoomMusic::own), [] {
        set_older_scene();
        // The callbacks keep a reference to the entry, which works because the table has static
        // storage and outlives this setup.
        for (const Call& one : calls)
            put(main_menu_picture(*get_stc_by_animal_name(one.animal), false), one.at, [&one] { call(one.sound); });
        // Pressing again while the greeting sounds does not stack it.
        put(load_sprite("sprites/new_menu_spr/dog_1.png"), {330, 200}, [] { n_stack_sound("gc_hello", true); });
        // If the red button has paused the music, this resumes it instead of starting it again.
        put(load_sprite("ui/spr_btn_music_1.png"), {520, 200}, [] { play_music("snd_menu"); });
        put(load_sprite("ui/spr_btn_stop.png"), {710, 200}, [] { stop_voice(), stop_sound(true); });
        create<obj_all_help>(0, 0).ask = [] { return Hint{.from = any_one<obj_sound_btn>()}; };
    }};
}
