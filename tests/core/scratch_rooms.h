// Rooms that may be missing from the game.
#pragma once

#include "core/rooms.h"

#include <list>
#include <string>

/// The room with that name; if there is none, an empty one is made.
inline const Room& room_named(std::string_view name, const RoomFacts& facts = {}) {
    static std::list<std::string> names;
    static std::list<GameRoom> made;
    const Room* found = find_room(name);
    return found ? *found : made.emplace_back(names.emplace_back(name), facts, [] {});
}
