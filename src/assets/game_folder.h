// A game's own pictures and sounds, by their short names.
#pragma once

#include "core/sounds.h"
#include "engine/graphics/picture.h"

#include <fmt/core.h>

#include <string>
#include <string_view>

/// Says once how the names of a game's files begin; the endings are found.
///
///     constexpr GameFolder ours{"games/goat/mini1/sprites/", "games/goat/mini1/sounds/snd_goat_g1_"};
///
///     set_picture(ours.picture("nest"));
///     basket.set_picture(ours.picture("basket_{}", food));
///     ours.play("eat");
///     LastingSound steps{ours.sound("steps")};
struct GameFolder {
    std::string_view pictures;
    std::string_view sounds = pictures;

    /// A moving picture where a skeleton has that name, otherwise a still one. It stays until the room ends.
    Picture picture(std::string_view name) const;
    /// If the sound is already playing, it simply goes on.
    sound::Handle play(std::string_view name) const;
    /// Starts it even then, for things that are hit again and again.
    sound::Handle play_again(std::string_view name) const;
    /// The full name, for whatever else plays it.
    std::string sound(std::string_view name) const;

    // The same with numbers and words in the name.
    template <class... Parts> Picture picture(fmt::format_string<Parts...> name, Parts&&... parts) const {
        return picture(fmt::format(name, std::forward<Parts>(parts)...));
    }
    template <class... Parts> sound::Handle play(fmt::format_string<Parts...> name, Parts&&... parts) const {
        return play(fmt::format(name, std::forward<Parts>(parts)...));
    }
    template <class... Parts> sound::Handle play_again(fmt::format_string<Parts...> name, Parts&&... parts) const {
        return play_again(fmt::format(name, std::forward<Parts>(parts)...));
    }
};
