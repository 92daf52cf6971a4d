// What the rooms of the older things have in common.
#pragma once

#include "core/rooms.h"
#include "core/view.h"

/// Reports and adverts take no notice of them.
constexpr RoomFacts older_facts(RoomMusic music = RoomMusic::menu) {
    return {.music = music, .no_interstitial_after = true, .banner = Banner::none};
}

/// Fits the view, and puts up a scene with the way home: a meadow where no other is named.
void set_older_scene(std::string_view picture = "sprites/bg/rm_pc.png");
