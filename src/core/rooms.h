// What each room of the game says about itself, in its own row, so that no code has to compare room names.
#pragma once

#include "engine/world/world.h"

#include <optional>

/// Where an advertising banner may lie, as the number that reports and placements use.
enum class Banner { none = -2, left_top = -1, middle_bottom = 1, right_top = 2, middle_top = 3 };
/// Where gifts and stars stand: lower where a game needs the top of the screen for thoughts, grapes or hanging things.
enum class Gifts { beside_home, below_home };
enum class RoomMusic { gameplay, menu, movie, cat, own, unchanged };

struct RoomFacts {
    std::string_view animal;     // for minigames: the animal
    int game = 0;                // and the number of its game
    bool aside = false;          // a minigame that is not on the way from one to the next
    std::string_view event_name; // in reports, if it is not the room's name
    int event_number = 0;        // of menus and special games in reports
    std::string_view discovery;  // the word under which a first visit is remembered
    /// The word for the time spent in it, if that is a different one. Empty: that time is not counted.
    std::optional<std::string_view> counted_as;
    std::string_view task; // its name among the started tasks; minigames get one by themselves
    RoomMusic music = RoomMusic::gameplay;
    bool is_menu = false;               // something to choose from or to look at, and no game
    bool interstitial_before = false;   // an advert may show on the way into it
    bool no_interstitial_after = false; // leaving it never brings an advert
    Banner banner = Banner::left_top;
    Gifts gifts = Gifts::beside_home;
    bool no_downloads = false;   // content packs wait here, and leave the connection to others
    bool is_pause = false;       // lies over a room that waits
    bool queues_changes = false; // a room change asked for during a transition waits until that is over
};

struct GameRoom : Room {
    GameRoom(std::string_view name, const RoomFacts& facts, std::function<void()> set_up);
};
/// rm_<animal>_game<n>.
struct MinigameRoom : GameRoom {
    MinigameRoom(std::string_view name, std::string_view animal, int game, std::function<void()> set_up,
                 Banner banner = Banner::left_top, Gifts gifts = Gifts::beside_home)
        : GameRoom(name, {.animal = animal, .game = game, .discovery = animal, .banner = banner, .gifts = gifts},
                   std::move(set_up)) {}
};

const RoomFacts& facts(const Room&);
const Room& main_menu();
/// The facts about the present room, or about an ordinary one when there is none.
const RoomFacts& room_facts();

/// The room of an animal's minigame, or null.
const Room* minigame_room(std::string_view animal, int game);
/// How many minigames follow each other, starting with the first.
int count_minigames(std::string_view animal);
