// How the game asks for sounds. The sound manager finds the file, the language and the switches behind it.
#pragma once

#include "engine/sound.h"

#include <string_view>

struct PlayFlags {
    bool voice = false;
    bool loop = false;
    bool restart = false; // also while it plays already
    bool music = false;
    bool ignore_settings = false;
};

class SoundManager {
  public:
    virtual ~SoundManager() = default;
    /// By name, without folder of the language or ending. An empty handle when nothing started.
    virtual sound::Handle play_file(std::string_view name, const PlayFlags& = {}) = 0;
    virtual void _stop(std::string_view name) = 0;
    virtual void _stop_voice() = 0;
    virtual void _stop_all(bool force = false) = 0;
    virtual bool _is_playing(std::string_view name) const = 0;
    virtual void _set_gain(std::string_view name, double gain, double milliseconds) = 0;
    /// In seconds; 0 for what cannot be played.
    virtual double length(std::string_view name, bool voice = false) = 0;
};

namespace global {
/// Silent until the real one is made.
extern SoundManager* sm;
}
