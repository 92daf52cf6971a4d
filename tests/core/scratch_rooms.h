// Rooms that the game may not have yet.
#pragma once

#include "core/rooms.h"

#include <list>
#include <string>

/// The room of that name; an empty one is made where there is none.
inline const Room& room_named(std::string_view name, const RoomFacts& facts = {}) {
    static std::list<std::string> names;
    static std::list<GameRoom> made;
    const Room* found = find_room(name);
    return found ? *found : made.emplace_back(names.emplace_back(name), facts, [] {});
}
