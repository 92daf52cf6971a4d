// Things that only developers can do, after starting the game with --developer.
#pragma once

#include "core/rooms.h"
#include "engine/world/input.h"

bool is_developer();

/// Keeps their rooms out of reports and free of adverts.
inline constexpr RoomFacts makers_room{
    .music = RoomMusic::menu, .is_menu = true, .no_interstitial_after = true, .banner = Banner::none};

/// The key that a developer pressed, as a character: 'a', '7', ' ' or '\n'. 0 for other keys, and always for a child.
char developer_key(input::Key pressed);
/// Where the mouse points in the room.
Point developer_mouse();
