// The facts about all rooms.
#include "core/rooms.h"

#include <map>
#include <string>

namespace {
std::map<const Room*, RoomFacts>& table() {
    static std::map<const Room*, RoomFacts> facts;
    return facts;
}
const RoomFacts ordinary;
}

GameRoom::GameRoom(std::string_view name, const RoomFacts& facts, std::function<void()> set_up)
    : Room(name, std::move(set_up)) {
    table()[this] = facts;
}

const RoomFacts& facts(const Room& room) {
    const auto row = table().find(&room);
    return row == table().end() ? ordinary : row->second;
}
const RoomFacts& room_facts() { return current_room() ? facts(*current_room()) : ordinary; }

const Room& main_menu() { return *find_room("rm_main_menu"); }

const Room* minigame_room(std::string_view animal, int game) {
    return find_room("rm_" + std::string(animal) + "_game" + std::to_string(game));
}
int count_minigames(std::string_view animal) {
    int count = 0;
    for (const Room* next; (next = minigame_room(animal, count + 1)) && !facts(*next).aside;) ++count;
    return count;
}
