// Reads the films' facts, and checks whether a film's files are there: it arrives in packs, and where one is missing
// the game goes on without it.
#include "framework/movie/film_facts.h"

#include "core/at_start.h"
#include "core/progress.h"
#include "core/record.h"
#include "engine/system/log.h"

#include <algorithm>

namespace {
// Turns the texts of the films' facts into a list and tells whether a film can be shown. A text
// that fails to parse is left out, so its animal counts as one without a film. The check reaches
// the game's progress through a hook, and it wants both the pictures and the sounds.
std::vector<FilmFacts> read_films() {
    std::vector<FilmFacts> films;
    for (const auto& [name, text] : film_texts()) {
        FilmFacts film;
        if (const auto told = parse_json(text); told && from_json(*told, film)) films.push_back(std::move(film));
    }
    return films;
}

bool has_sound(const std::string& name) { return files::exists("to_down_load/sound/action/" + name + ".ogg"); }

bool has_pictures(const FilmFacts& film, const std::string& id) {
    const std::string skeleton = "to_down_load/sprites/animation/action/spr_action_" + id;
    std::vector<std::string> needed{skeleton + ".json", skeleton + ".atlas"};
    // Pages count from 1: for animal 7 with two pages and the word "p", the names end in
    // "_7_p1.png" and "_7_p2.png".
    for (int page = 1; page <= film.pages; ++page)
        needed.push_back(skeleton + "_" + film.page_name + std::to_string(page) + ".png");
    if (film.own_backdrop) needed.push_back(skeleton + "_bg.png");
    return std::ranges::all_of(needed, files::exists);
}

bool has_sounds(const FilmFacts& film, const std::string& id) {
    // For a film of one part its own sound is enough; without it the full list below decides.
    if (film.one_part && has_sound("action_" + id)) return true;
    return has_sound("intro") && has_sound("outro") && has_sound("action_1_" + id) &&
           std::ranges::all_of(film.sounds, [&](const std::string& name) { return has_sound(name + "_" + id); });
}

bool action_exist_check(int animal) {
    const FilmFacts* film = film_of(animal);
    if (!film) return false;
    const std::string id = std::to_string(animal);
    const bool whole = has_pictures(*film, id) && has_sounds(*film, id);
    log_book::note("action_exsist_check " + id + (whole ? ": 1" : ": 0"));
    return whole;
}

// Setting the hook at the start lets the progress code ask without calling this code by name.
const AtStart asked_by_progress{[] { film_hooks.exists = action_exist_check; }};
}

const FilmFacts* film_of(int animal) {
    // Read at the first call and never changed afterwards, so the pointers handed out stay valid;
    // the film's scene keeps one for its whole life.
    static const std::vector<FilmFacts> films = read_films();
    const auto found = std::ranges::find(films, animal, &FilmFacts::id);
    return found == films.end() ? nullptr : &*found;
}
