// The earlier ways to play sounds. They remember what a room has started, so that it can be stopped all at once.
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

/// Each gives an empty handle when nothing started.
sound::Handle play_sound(std::string_view name, bool loop = false);
sound::Handle play_voice(std::string_view name);
/// Goes on where stop_sound() has paused it.
sound::Handle play_music(std::string_view name);
/// Not while it plays already.
sound::Handle n_stack_sound(std::string_view name, bool voice = false, bool loop = false);

/// All of the room. The menu's music may pause instead.
void stop_sound(bool keep_menu = false);
void stop_voice();
/// One, by its name or its handle.
void stop_snd(std::string_view name);
void stop_snd_n(sound::Handle);
