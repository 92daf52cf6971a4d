// Hears what the game asks to be played, and passes it on.
#pragma once

#include "core/sounds.h"

#include <string>
#include <vector>

struct Ear : SoundManager {
    std::vector<std::string> sounds, voices; // by name, in the order in which they were asked for
    SoundManager& real = *global::sm;
    Ear() { global::sm = this; }
    ~Ear() override { global::sm = &real; }

    sound::Handle play_file(std::string_view name, const PlayFlags& how) override {
        (how.voice ? voices : sounds).emplace_back(name);
        return real.play_file(name, how);
    }
    void _stop(std::string_view name, bool force) override { real._stop(name, force); }
    void _stop_voice(bool force) override { real._stop_voice(force); }
    void _stop_sound(bool force) override { real._stop_sound(force); }
    bool _is_playing(std::string_view name) const override { return real._is_playing(name); }
    bool _have_not_inspiration_voice() const override { return real._have_not_inspiration_voice(); }
    bool _have_inspiration_voice() const override { return real._have_inspiration_voice(); }
    void _set_gain(std::string_view name, double gain, double ms) override { real._set_gain(name, gain, ms); }
    double length(std::string_view name, bool voice) override { return real.length(name, voice); }
};
