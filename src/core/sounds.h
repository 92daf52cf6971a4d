// How the game asks for sounds. The sound manager takes care of files, languages and switches.
#pragma once

#include "engine/sound/sound.h"

#include <string_view>

struct PlayFlags {
    bool voice = false;
    bool loop = false;
    bool overlap = false; // if it is already playing, a second one starts on top of it
    bool music = false;
    bool ignore_settings = false;
};

/// The sound of a pressed button.
void play_click();

/// Sounds have short names, without the language's folder and without ending. Those that a room started end with it.
class SoundManager {
  public:
    virtual ~SoundManager() = default;

    /// Returns an empty handle when nothing started: a switch is off, the file is missing, it is already playing, or it
    /// is praise and somebody is speaking. Asking for the same sound in every step is cheap and keeps it going.
    virtual sound::Handle play_file(std::string_view name, const PlayFlags& = {}) = 0;

    // Without force, sounds that belong to the present room go on: the menu's music, a click.
    virtual void _stop(std::string_view name, bool force = false) = 0;
    virtual void _stop_voice(bool force = false) = 0;
    virtual void _stop_sound(bool force = false) = 0; // effects and music
    void _stop_all(bool force = false) { _stop_voice(force), _stop_sound(force); }

    virtual bool _is_playing(std::string_view name) const = 0;
    /// Praise is any voice whose name contains "gc_inspiration_".
    virtual bool _have_not_inspiration_voice() const = 0;
    virtual bool _have_inspiration_voice() const = 0;
    bool is_speaking() const { return _have_not_inspiration_voice() || _have_inspiration_voice(); }

    /// Applies to the sound whenever it plays, until it is stopped.
    virtual void _set_gain(std::string_view name, double gain, double milliseconds) = 0;
    /// In seconds; 0 for a sound that cannot be played.
    virtual double length(std::string_view name, bool voice = false) = 0;
};

namespace global {
/// Silent until the real one is created.
extern SoundManager* sm;
}
