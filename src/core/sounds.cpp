// The silent sound manager, used until the real one exists.
#include "core/sounds.h"

namespace {
struct Silence : SoundManager {
    sound::Handle play_file(std::string_view, const PlayFlags&) override { return {}; }
    void _stop(std::string_view, bool) override {}
    void _stop_voice(bool) override {}
    void _stop_sound(bool) override {}
    bool _is_playing(std::string_view) const override { return false; }
    bool _have_not_inspiration_voice() const override { return false; }
    bool _have_inspiration_voice() const override { return false; }
    void _set_gain(std::string_view, double, double) override {}
    double length(std::string_view, bool) override { return 0; }
} silence;
}

SoundManager* global::sm = &silence;

void play_click() { global::sm->play_file("snd_click", {.overlap = true}); }
