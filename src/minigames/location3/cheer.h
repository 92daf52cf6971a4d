// What keeps a task merry that has to be done again and again: somebody watches with growing joy, and sounds rise.
#pragma once

#include "core/sounds.h"
#include "framework/answers.h"
#include "framework/props.h"

#include <cmath>

/// The pitch of the n-th of some equal sounds, which together make a little tune:
///
///     sound::set_pitch(folder.play_again("feather_in_slot"), rising(feathers++));
inline double rising(int n) {
    constexpr int tune[] = {0, 2, 4, 7, 9}; // half tones
    constexpr int notes = std::size(tune);
    return std::exp2((tune[n % notes] + 12 * (n / notes)) / 12.0);
}

/// Looks on, and is glad with the child. Its picture comes from cheer.js.
struct obj_onlooker : Object<obj_onlooker, obj_decor> {
    std::string_view call;
    double pitch = 1; // of its call

    void create() override {
        has_manners(*this, {.touched = [this] { cheer(0.5, true); }});
    }
    /// From 0, a smile, to 1, laughing and dancing.
    void cheer(double joy, bool aloud) {
        constexpr int ways = 3;
        play_then(fmt::format("glad_{}", std::clamp(int(joy * ways), 0, ways - 1)),
                  [this] { skeleton().play("idle"); });
        if (aloud) sound::set_pitch(global::sm->play_file(call), pitch * (1 + 0.2 * joy));
    }
};
