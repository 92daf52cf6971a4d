// What the older rooms have in common.
#pragma once

#include "core/rooms.h"
#include "core/view.h"

/// Keeps these rooms out of reports and free of adverts.
constexpr RoomFacts older_facts(RoomMusic music, bool is_menu = false) {
    return {.music = music, .is_menu = is_menu, .no_interstitial_after = true, .banner = Banner::none};
}
constexpr RoomFacts older_facts() { return older_facts(RoomMusic::menu, true); }

/// Fits the view, and shows a scene with a Home button. Without a picture it is a meadow.
void set_older_scene(std::string_view picture = "sprites/bg/rm_pc.png");
