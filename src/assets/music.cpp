// Chooses music for each room, and stops what ends with a room.
#include "assets/music.h"

#include "assets/loaders.h"
#include "assets/sound_manager.h"
#include "core/animals.h"
#include "core/at_start.h"
#include "core/navigation.h"
#include "core/rooms.h"
#include "core/service.h"
#include "core/settings.h"

namespace {
constexpr auto menu = "snd_menu", cat = "games/cat_water/sounds/snd_cat_musik";
constexpr const char* gameplay[] = {"snd_gameplay_1", "snd_gameplay_2"};
constexpr int last_animal_with_ambience = 11;

std::string ambience() { return "to_down_load/sound/action/ambient_" + std::to_string(global::current_anim); }

sound::Handle start(std::string_view name) { return global::sm->play_file(name, {.loop = true, .music = true}); }

const Service<obj_music_new> plays{{.begins = Begins::with_sounds}};

const AtStart rooms_are_marked{[] {
    world::before_rooms([] {
        if (auto* music = first<obj_music_new>()) music->before_room();
    });
}};
}

obj_music_new::obj_music_new()
    : sounds_(std::make_unique<GameSounds>()), before_(std::exchange(global::sm, sounds_.get())) {}
obj_music_new::~obj_music_new() { global::sm = before_; }

void obj_music_new::before_room() { sounds_->mark_older_sounds(); }

void obj_music_new::choose_music() {
    if (!global::music) {
        for (const std::string& name :
             {std::string(menu), ambience(), std::string(gameplay[0]), std::string(gameplay[1])})
            global::sm->_stop(name, true);
        return;
    }
    switch (room_facts().music) {
    case RoomMusic::menu: start(menu); return;
    case RoomMusic::gameplay: bg_music = start(gameplay[random_int(0, 1)]); return;
    case RoomMusic::movie:
        if (global::current_anim >= 1 && global::current_anim <= last_animal_with_ambience) start(ambience());
        return;
    case RoomMusic::cat:
        if (const auto started = start(cat)) {
            sound::set_gain(started, 0.05);
            sound::set_gain(started, 0.5, 15000);
        }
        return;
    case RoomMusic::own:
    case RoomMusic::unchanged: return;
    }
}

// Nothing ends or begins while a room waits behind a pause.

void obj_music_new::room_start(bool) {
    if (global::last_pause_room) return;
    sounds_->stop_older_sounds();
    choose_music();
}

void obj_music_new::room_end(bool) {
    pre_room = current_room();
    if (global::last_pause_room) return;
    global::sm->_stop_all();
    free_res();
    sound::forget_unused();
}
