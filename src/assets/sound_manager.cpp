// Where sounds lie, which of them go on, and when praise keeps quiet.
#include "assets/sound_manager.h"

#include "core/rooms.h"
#include "core/settings.h"
#include "engine/system/files.h"
#include "engine/system/log.h"

#include <algorithm>
#include <array>
#include <optional>

namespace {
/// Sounds that go on when others are stopped without force, in rooms with that music or in all.
struct Persistent {
    std::string_view name;
    std::optional<RoomMusic> rooms;
};
constexpr Persistent persistent_sound_map[] = {
    {"snd_menu", RoomMusic::menu},
    {"games/new_year/sounds/tesk_new_year_bg", RoomMusic::unchanged},
    {"snd_click", {}},
    {"sprites/screan_switch/snd_screan_bushes", {}},
};
bool is_persistent(std::string_view name, std::optional<RoomMusic> music) {
    return std::ranges::any_of(persistent_sound_map, [&](const Persistent& row) {
        return row.name == name && (!row.rooms || row.rooms == music);
    });
}

std::string find_file(std::string_view name) {
    for (const std::string& folder : {"langs/" + global::locale + "/", std::string(), std::string("langs/"),
                                      std::string("sound/"), std::string("sound/music/")}) {
        std::string file = folder + std::string(name) + ".ogg";
        if (files::exists(file)) return file;
    }
    return {};
}

bool is_praise(std::string_view name) { return name.find("gc_inspiration_") != name.npos; }
}

bool GameSounds::Stream::plays() const { return std::ranges::any_of(started, sound::playing); }

GameSounds::Stream& GameSounds::stream(std::string_view name, bool voice) {
    Streams& streams = voice ? streams_voices_ : streams_sounds_;
    const auto known = streams.find(name);
    if (known != streams.end()) return known->second;
    Stream& made = streams.emplace(name, Stream{find_file(name)}).first->second;
    if (made.file.empty()) log_book::fault("sound missing: " + std::string(name) + " (" + global::locale + ")");
    return made;
}

sound::Handle GameSounds::play_file(std::string_view name, const PlayFlags& flags) {
    if (!flags.ignore_settings && !(flags.music ? global::music : global::sound)) return {};
    Stream& asked = stream(name, flags.voice);
    if (asked.file.empty()) return {};
    if (is_praise(name) && is_speaking()) return {};
    if (!flags.overlap && asked.plays()) return {};

    // A click goes on while the pause opens over its room.
    const sound::Handle started =
        sound::play(asked.file, {.loop = flags.loop, .gain = asked.gain, .through_rooms = is_persistent(name, {})});
    std::erase_if(asked.started, [](sound::Handle one) { return !sound::playing(one); });
    if (started) asked.started.push_back(started);
    return started;
}

void GameSounds::stop(Streams& streams, std::string_view name, bool force) {
    const auto known = streams.find(name);
    if (known == streams.end() || (!force && is_persistent(name, room_facts().music))) return;
    std::ranges::for_each(known->second.started, sound::stop);
    streams.erase(known);
}
void GameSounds::_stop(std::string_view name, bool force) {
    stop(streams_voices_, name, force);
    stop(streams_sounds_, name, force);
}
void GameSounds::stop_all_of(Streams& streams, bool force) {
    for (auto next = streams.begin(); next != streams.end();) {
        const std::string name = next++->first;
        stop(streams, name, force);
    }
}

void GameSounds::mark_older_sounds() {
    older_.clear();
    for (const auto& [name, stream] : streams_sounds_) older_.push_back(name);
}
void GameSounds::stop_older_sounds() {
    for (const std::string& name : older_) stop(streams_sounds_, name, false);
    older_.clear();
}

bool GameSounds::_is_playing(std::string_view name) const {
    return std::ranges::any_of(std::array{&streams_voices_, &streams_sounds_}, [&](const Streams* streams) {
        const auto known = streams->find(name);
        return known != streams->end() && known->second.plays();
    });
}
bool GameSounds::speaks(bool praise) const {
    return std::ranges::any_of(streams_voices_,
                               [&](auto& voice) { return is_praise(voice.first) == praise && voice.second.plays(); });
}

void GameSounds::_set_gain(std::string_view name, double gain, double milliseconds) {
    for (Streams* streams : {&streams_voices_, &streams_sounds_}) {
        const auto known = streams->find(name);
        if (known == streams->end()) continue;
        known->second.gain = gain;
        for (const sound::Handle one : known->second.started) sound::set_gain(one, gain, milliseconds);
        return;
    }
}
double GameSounds::length(std::string_view name, bool voice) {
    const std::string& file = stream(name, voice).file;
    return file.empty() ? 0 : sound::length(file);
}
