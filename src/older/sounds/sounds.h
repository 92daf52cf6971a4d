// Earlier ways to play sounds. They remember what a room has started, so that all of it can be stopped at once.
#pragma once

#include "engine/sound/sound.h"

#include <string>
#include <string_view>
#include <vector>

struct StartedSound {
    std::string name;
    sound::Handle handle;
};
namespace global {
inline std::vector<StartedSound> room_sounds, room_voices;
}

/// These return an empty handle if nothing started.
sound::Handle play_sound(std::string_view name, bool loop = false);
sound::Handle play_voice(std::string_view name);
/// Continues where stop_sound() paused it.
sound::Handle play_music(std::string_view name);
/// Does nothing if the sound is already playing.
sound::Handle n_stack_sound(std::string_view name, bool voice = false, bool loop = false);

/// Stops everything the room has started; the menu's music can be paused instead.
void stop_sound(bool keep_menu = false);
void stop_voice();
/// Stops one sound, by its name or its handle.
void stop_snd(std::string_view name);
void stop_snd_n(sound::Handle);
