// The table of the animals and what is asked about them.
#include "core/animals.h"

#include "core/rooms.h"
#include "core/settings.h"

#include <array>

namespace {
// Keeps the animals in one fixed table; the lookups hand out pointers and spans into it, so what
// callers change there is what gets saved. Skins are read from a file for each animal, the places
// to go on from one common log. Saving that log writes the whole table, so load_continue_log has
// to run before the first remember_minigame or start_anew, or the starting places replace the
// stored ones. Questions about progress join the table's columns with the settings and the two
// hooks.
Animal row(std::string_view name, int id, int location, std::string_view folder = {}, bool allowed = true) {
    // The ox with "games/tesk_2/" gets the pack folder "games/tesk_2/ox"; without a folder the
    // field stays empty.
    return {name, id, location, allowed, folder.empty() ? "" : std::string(folder) + std::string(name), {}, 1};
}

// Bee, ant and spider are meant not to count toward the progress.
std::array<Animal, animal_count> animals{
    row("horse", 1, 1),
    row("cow", 2, 1),
    row("pig", 4, 1),
    row("chicken", 3, 1),
    row("dog", 5, 1),
    row("bee", 9, 2, "games/tesk_2/", false),
    row("sheep", 6, 2, "games/tesk_2/"),
    row("ox", 7, 2, "games/tesk_2/"),
    row("donkey", 8, 2, "games/tesk_2/"),
    row("duck", 10, 2, "games/tesk_2/"),
    row("cat", 11, 2, "games/tesk_2/"),
    row("rabbit", 17, 3, "games/"),
    row("goat", 16, 3, "games/"),
    row("ostrich", 12, 3, "games/"),
    row("lama", 14, 3, "games/"),
    row("pigeon", 15, 3, "games/"),
    row("fish", 13, 3, "games/"),
    row("ant", 18, 4, "games/tesk_4/", false),
    row("chameleon", 19, 4, "games/tesk_4/"),
    row("snake", 20, 4, "games/tesk_4/"),
    row("spider", 21, 4, "games/tesk_4/", false),
    row("turtle", 22, 4, "games/tesk_4/"),
};

std::string skin_file(const Animal& animal) { return "selected_skins/stc_" + std::string(animal.name); }
// For the cow it accepts "default", "skin_cow_default" and "skin_cow_" with a single digit, so
// "skin_cow_3" passes and "skin_cow_12" does not.
bool is_known_skin(const Animal& animal, std::string_view skin) {
    const std::string own = "skin_" + std::string(animal.name) + "_";
    if (skin == "default" || skin == own + "default") return true;
    return skin.starts_with(own) && skin.size() == own.size() + 1 && std::isdigit(skin.back());
}

// The continue log as its file has it: one entry an animal.
struct LogEntry {
    std::string name;
    int id_game = 0, all_game = 0, end_game = 1;
    AnimalSkin data;
    void fields(auto& f) {
        f("name", name), f("id_game", id_game), f("data", data), f("all_game", all_game), f("end_game", end_game);
    }
};
constexpr auto log_file = "save_lvl_log.json";

void save_continue_log() {
    std::vector<LogEntry> log;
    for (const Animal& a : animals) log.push_back({std::string(a.name), a.id_game, a.all_game(), a.end_game, a.data});
    save_struct(log, log_file);
}
}

int Animal::all_game() const { return count_minigames(name); }

std::span<Animal> get_all_stc() { return animals; }
// Relies on the animals of a location standing next to each other in the table: the span runs from
// the first match to the first animal that lives elsewhere. Location 3 gives the six from rabbit
// to fish, an unknown location an empty span.
std::span<Animal> animals_of(int location) {
    const auto from = std::ranges::find(animals, location, &Animal::location);
    const auto to = std::find_if(from, animals.end(), [&](const Animal& a) { return a.location != location; });
    return {from, to};
}
Animal* get_stc_by_animal_id(int id) {
    const auto found = std::ranges::find(animals, id, &Animal::id_game);
    return found == animals.end() ? nullptr : &*found;
}
Animal* get_stc_by_animal_name(std::string_view name) {
    const auto found = std::ranges::find(animals, name, &Animal::name);
    return found == animals.end() ? nullptr : &*found;
}
void set_current_animal(Animal* animal) {
    global::current_animal_struct = animal;
    global::current_anim = animal ? animal->id_game : 0;
}

// A stored skin that fails the check is dropped, and the animal keeps the one it has.
void init_animal_relation() {
    for (Animal& animal : animals) {
        AnimalSkin stored;
        load_struct(stored, skin_file(animal));
        if (is_known_skin(animal, stored.selected_skin)) animal.data = stored;
    }
}
void scr_save_selected_skins() {
    for (const Animal& animal : animals) save_struct(animal.data, skin_file(animal));
}
void set_new_skin(std::string_view name, int number) {
    Animal* animal = get_stc_by_animal_name(name);
    if (!animal) return;
    animal->data.selected_skin = "skin_" + std::string(name) + "_" + std::to_string(number);
    save_struct(animal->data, skin_file(*animal));
}
std::string_view get_animation_skin_name_for_skin(std::string_view skin) {
    return skin == "skin_dog_0" || skin == "skin_horse_0" || skin == "skin_duck_0" ? "skin" : "default";
}

// Of an entry only the name and end_game are used. The place is brought into the range 1 to
// all_game(), so a stored 9 becomes 5 for an animal with five minigames. Animals without an entry
// stay as they are.
void load_continue_log() {
    std::vector<LogEntry> log;
    load_struct(log, log_file);
    for (const LogEntry& entry : log)
        if (Animal* animal = get_stc_by_animal_name(entry.name))
            animal->end_game = std::clamp(entry.end_game, 1, animal->all_game());
}
void remember_minigame(const Room& entered) {
    const RoomFacts& room = facts(entered);
    Animal* animal = get_stc_by_animal_name(room.animal);
    // With end_game at 3, only minigame 4 moves it on; 2, 3 and 5 change nothing. The null test
    // has to come first.
    if (!animal || room.game != animal->end_game + 1 || room.game > animal->all_game()) return;
    animal->end_game = room.game;
    save_continue_log();
}
void start_anew(Animal& animal) {
    animal.end_game = 1;
    save_continue_log();
}

bool is_pack_present(const Animal& a) { return a.location == 1 || animal_hooks.pack_present(a); }
bool is_unlocked(const Animal& a) { return animal_hooks.unlocked(a); }
bool is_done(const Animal& a) { return global::setting.flag("progress", game_key(a.id_game)); }

bool all_complete_game() {
    for (const Animal& a : animals) {
        // Locations 1 and 2 count with or without their pack, location 3 only with it, location 4
        // never. An unfinished rabbit is passed over while its pack is absent.
        const bool counts = a.allowed && a.location < 4 && (a.location < 3 || is_pack_present(a));
        if (counts && !is_done(a)) return false;
    }
    for (const auto key : {"pig_runner_launch_cnt", "new_year_launch_cnt", "shoting_pigs_launch_cnt"})
        if (global::setting.number(key) == 0) return false; // -1, not known, counts as started
    return true;
}
// Unlike all_complete_game, this includes location 4 and passes over locked animals.
bool is_not_complete_mini_game(int location) {
    return std::ranges::any_of(animals_of(location), [](const Animal& a) {
        return a.allowed && !is_done(a) && (a.location < 3 || is_pack_present(a)) && is_unlocked(a);
    });
}
