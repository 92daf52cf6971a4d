// Pictures for the game's objects. What a room loads stays in memory until the room ends, even if no object shows it.
#pragma once

#include "engine/world/instance.h"

#include <optional>
#include <string>
#include <string_view>

struct SpriteHow {
    std::optional<double> xo, yo; // the origin, from the left top corner; without it the file decides
    int strip = 0;                // frames side by side; 0: as the file says
    std::string_view name;        // other objects in this room find the picture under this name
};

/// Loads a .png or a .json skeleton. A failure is logged and gives the placeholder, which is a plain square and, as a
/// skeleton, ends every animation at once; the next call tries again.
Picture load_sprite(std::string_view file, const SpriteHow& = {});
/// The same for objects that outlive the room: the picture stays as long as they hold it.
Picture load_sprite_u(std::string_view file, const SpriteHow& = {});

/// Adds the ending: ".json" where a skeleton of that name exists, else ".png".
std::string png_or_json(std::string_view name);

/// The picture that was loaded under this name in this room; one pixel when there is none.
void safe_init_spr(Instance&, std::string_view name);
bool safe_compare_spr(const Instance&, std::string_view name);

/// Releases a large picture before the room ends.
void delete_sprite(Picture&);
/// Releases everything that the room loaded.
void free_res();
