// What the older rooms have in common.
#pragma once

#include "core/rooms.h"
#include "core/view.h"

/// Keeps these rooms out of reports and free of adverts.
constexpr RoomFacts older_facts(RoomMusic music = RoomMusic::menu) {
    return {.music = music, .no_interstitial_after = true, .banner = Banner::none};
}

/// Fits the view, and shows a scene with a Home button. Without a picture it is a meadow.
void set_older_scene(std::string_view picture = "sprites/bg/rm_pc.png");
