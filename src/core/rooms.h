// What each room of the game answers about itself, in its own row, so that nobody has to ask for its name.
#pragma once

#include "engine/world/world.h"

/// Where an advertising banner may lie: the number that reports and placements know.
enum class Banner { none = -2, left_top = -1, middle_bottom = 1, right_top = 2, middle_top = 3 };
/// Where gifts and stars stand; below where a game needs the top of the screen: for thoughts, grapes, what hangs there.
enum class Gifts { beside_home, below_home };
enum class RoomMusic { gameplay, menu, movie, cat, own, unchanged };

struct RoomFacts {
    std::string_view animal;     // minigames: whose
    int game = 0;                // and which one
    bool aside = false;          // a minigame that the others do not lead to
    std::string_view event_name; // in reports, where it is not the room's name
    int event_number = 0;        // of menus and special games in reports
    std::string_view discovery;  // the word under which a first visit is remembered
    std::string_view counted_as; // the word for the time spent in it, where that is another one
    std::string_view task;       // its name among the tasks that were begun; minigames have one by themselves
    RoomMusic music = RoomMusic::gameplay;
    bool interstitial_before = false;   // one may show on the way into it
    bool no_interstitial_after = false; // leaving it never brings one
    Banner banner = Banner::left_top;
    Gifts gifts = Gifts::beside_home;
    bool no_downloads = false;   // content packs wait here, and leave the line to others
    bool is_pause = false;       // stands over a room that waits
    bool queues_changes = false; // a room change asked for during a transition waits for its end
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
/// Of the present room; those of an ordinary room when there is none.
const RoomFacts& room_facts();

/// The room of an animal's minigame, or null.
const Room* minigame_room(std::string_view animal, int game);
/// How many follow each other, from the first on.
int count_minigames(std::string_view animal);
