// Maps the earlier ways to play sounds onto today's.
#include "older/sounds/sounds.h"

#include "core/sounds.h"

#include <utility>

namespace {
constexpr std::string_view menu_music = "snd_menu";

// Entries that have ended are dropped first, so the list does not grow with each press. An empty
// handle is passed back but not recorded.
sound::Handle remember(std::vector<StartedSound>& list, std::string_view name, sound::Handle started) {
    std::erase_if(list, [](const StartedSound& one) { return !sound::playing(one.handle); });
    if (started) list.push_back({std::string(name), started});
    return started;
}
}

sound::Handle play_sound(std::string_view name, bool loop) {
    return remember(global::room_sounds, name, global::sm->play_file(name, {.loop = loop, .overlap = true}));
}
sound::Handle play_voice(std::string_view name) {
    return remember(global::room_voices, name, global::sm->play_file(name, {.voice = true}));
}
sound::Handle play_music(std::string_view name) {
    // Looks for the same name among the room's sounds first. Starting it anew would lose the
    // position at which stop_sound() paused it.
    for (const StartedSound& one : global::room_sounds)
        if (one.name == name && sound::playing(one.handle)) {
            sound::resume(one.handle);
            return one.handle;
        }
    return remember(global::room_sounds, name, global::sm->play_file(name, {.loop = true, .music = true}));
}
// Asks by name and not through the room's lists. For a voice, loop has no effect.
sound::Handle n_stack_sound(std::string_view name, bool voice, bool loop) {
    if (global::sm->_is_playing(name)) return {};
    return voice ? play_voice(name) : play_sound(name, loop);
}

void stop_sound(bool keep_menu) {
    // Paused music stays in the list, or play_music() could not find it again. With snd_menu and a
    // cow call listed, stop_sound(true) pauses and keeps the first, and stops and drops the
    // second.
    std::erase_if(global::room_sounds, [&](const StartedSound& one) {
        const bool pauses = keep_menu && one.name == menu_music;
        if (pauses)
            sound::pause(one.handle);
        else
            stop_snd(one.name);
        return !pauses;
    });
}
void stop_voice() {
    // The list is emptied before the first voice is stopped; the loop runs over the old contents.
    for (const StartedSound& one : std::exchange(global::room_voices, {})) stop_snd(one.name);
}
void stop_snd(std::string_view name) { global::sm->_stop(name, true); }
void stop_snd_n(sound::Handle handle) { sound::stop(handle); }
