// Which files an animal's film needs. It arrives in packs, and the game goes on without it where one is missing.
#include "core/animals.h"
#include "core/progress.h"
#include "engine/system/files.h"
#include "engine/system/log.h"

#include <algorithm>
#include <string>
#include <vector>

namespace {
struct Film {
    int pages;
    std::string_view page_word; // between the animal's number and the page's
    bool idle = false, ambient = false, second_action = false;
    bool background = false;
};
/// By the animals' numbers, from 1 on.
constexpr Film films[] = {
    {2, "horse", true, true, true},
    {3, "cow", true, true, true},
    {5, "chicken", true, true, true},
    {7, "pig", true, true, true},
    {12, "dog_", true, true, true},
    {1, "sheep", false, false, true},
    {2, "ox"},
    {2, "donkey", true, false, true},
    {2, "bee", true, false, true},
    {3, "duck"},
    {2, "cat"},
    {2, ""},
    {1, ""},
    {3, ""},
    {1, ""},
    {1, ""},
    {2, ""},
    {2, "", false, false, false, true},
    {1, "", false, false, false, true},
    {3, "", false, false, false, true},
    {1, "", false, false, false, true},
    {6, ""},
};

bool has_sound(const std::string& name) { return files::exists("to_down_load/sound/action/" + name + ".ogg"); }

bool has_pictures(const Film& film, const std::string& id) {
    const std::string skeleton = "to_down_load/sprites/animation/action/spr_action_" + id;
    std::vector<std::string> needed{skeleton + ".json", skeleton + ".atlas"};
    for (int page = 1; page <= film.pages; ++page)
        needed.push_back(skeleton + "_" + std::string(film.page_word) + std::to_string(page) + ".png");
    if (film.background) needed.push_back(skeleton + "_bg.png");
    return std::ranges::all_of(needed, files::exists);
}

bool has_sounds(const Film& film, const std::string& id) {
    // The younger films have one sound in place of the three.
    if (film.page_word.empty() && has_sound("action_" + id)) return true;
    return has_sound("intro") && has_sound("outro") && has_sound("action_1_" + id) &&
           (!film.second_action || has_sound("action_2_" + id)) && (!film.idle || has_sound("idle_" + id)) &&
           (!film.ambient || has_sound("ambient_" + id));
}

bool action_exist_check(int animal) {
    if (animal < 1 || animal > int(std::size(films))) return false;
    const Film& film = films[animal - 1];
    const std::string id = std::to_string(animal);
    const bool whole = has_pictures(film, id) && has_sounds(film, id);
    log_book::note("action_exsist_check " + id + (whole ? ": 1" : ": 0"));
    return whole;
}

const bool asked_by_progress = (film_hooks.exists = action_exist_check, true);
}
