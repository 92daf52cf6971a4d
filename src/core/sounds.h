// How the game asks for sounds. The sound manager finds the file, the language and the switches behind it.
#pragma once

#include "engine/sound/sound.h"

#include <string_view>

struct PlayFlags {
    bool voice = false;
    bool loop = false;
    bool overlap = false; // while it plays already, a second one lies over the first
    bool music = false;
    bool ignore_settings = false;
};

/// What is heard when a button is pressed.
void play_click();

/// Sounds go by name, without the folder of the language and without ending. What a room started ends with it.
class SoundManager {
  public:
    virtual ~SoundManager() = default;

    /// An empty handle when nothing started: a switch is off, the file is missing, it plays already, or it is praise
    /// and somebody speaks. Asking for the same sound in every step is cheap and keeps it going.
    virtual sound::Handle play_file(std::string_view name, const PlayFlags& = {}) = 0;

    // Without force, what belongs to the present room plays on: the menu's music, a click.
    virtual void _stop(std::string_view name, bool force = false) = 0;
    virtual void _stop_voice(bool force = false) = 0;
    virtual void _stop_sound(bool force = false) = 0; // effects and music
    void _stop_all(bool force = false) { _stop_voice(force), _stop_sound(force); }

    virtual bool _is_playing(std::string_view name) const = 0;
    /// Praise is a voice whose name holds "gc_inspiration_".
    virtual bool _have_not_inspiration_voice() const = 0;
    virtual bool _have_inspiration_voice() const = 0;
    bool is_speaking() const { return _have_not_inspiration_voice() || _have_inspiration_voice(); }

    /// Holds for the sound whenever it plays, until it is stopped.
    virtual void _set_gain(std::string_view name, double gain, double milliseconds) = 0;
    /// In seconds; 0 for what cannot be played.
    virtual double length(std::string_view name, bool voice = false) = 0;
};

namespace global {
/// Silent until the real one is made.
extern SoundManager* sm;
}
