// What comes after a minigame and after a film.
#include "core/progress.h"

#include "core/animals.h"
#include "core/navigation.h"
#include "core/records.h"
#include "core/remote.h"
#include "core/rooms.h"
#include "core/settings.h"

namespace {
const Room* after_last_game(Animal& animal) {
    global::setting.set("progress", game_key(animal.id_game), 1);
    global::action_counter_lifetime.data.any_animal_complate = true;
    global::action_counter_lifetime.save();
    start_anew(animal);
    const Room* film = find_room("rm_action");
    // Without a film room, or a film for this animal, the way leads straight to the main menu.
    return film && film_hooks.exists(animal.id_game) ? film : &main_menu();
}

const Room* after_film() {
    const int animal = global::current_anim;
    if (animal) global::setting.set("action", game_key(animal), 1);
    const Room* rating = find_room("rm_rate_mini_game");
    // Without a current animal the id is 0, which animal_rated() counts as rated, so nobody is
    // asked.
    const bool ask = rating && global::animals_rate == 1 && !global::animal_rating.animal_rated(animal);
    return ask ? rating : &main_menu();
}

const Room* after(const Room& room) {
    const RoomFacts& here = facts(room);
    if (Animal* animal = get_stc_by_animal_name(here.animal)) {
        // With five games, game 3 leads to game 4, and game 5 to after_last_game().
        if (here.game >= animal->all_game()) return after_last_game(*animal);
        return minigame_room(here.animal, here.game + 1);
    }
    return room.name == "rm_action" ? after_film() : find_room("rm_menu_1");
}
}

void next_room() {
    if (!current_room()) return;
    const Room* next = after(*current_room());
    // after() may pass on a room that was not found; the main menu stands in.
    if (!next) next = &main_menu();
    if (next) room_goto_ext(*next);
}
