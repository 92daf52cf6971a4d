// What only developers get to do: the game was started with --developer.
#pragma once

#include "engine/world/input.h"

bool is_developer();

/// The key that a developer pressed, as a sign: 'a', '7', ' ' or '\n'. Always 0 for other keys, and in a child's hands.
char developer_key(input::Key pressed);
/// Where the mouse points in the room.
Point developer_mouse();
