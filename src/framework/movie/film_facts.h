// What the film.json in an animal's folder says of its film. Both the game and the recipes of its pictures and sounds
// read it, so a film is changed in one place.
#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <vector>

struct FilmFacts {
    int id = 0; // of the animal

    // Its files: page pictures, called by the animal's number, this word and their own number; the sounds that it needs
    // beside those of every film; whether its backdrop is a picture of its own.
    int pages = 1;
    std::string page_name;
    std::vector<std::string> sounds;
    bool own_backdrop = false;

    // One part, "action", in place of "action_0", "idle" and "action_1".
    bool one_part = false;

    // Frames of the last part: when the closing music starts; when the iris closes, 20 later by default; a last still.
    int outro = 0, closes = 0, still = 0;
    bool dances_at_end = false; // the dance waits until the last part is over

    int closes_from() const { return closes ? closes : outro + 20; }

    // The recipes read more: `steps` and `step_seconds`, the ground it comes over and its pace, and its `tune`.
    void fields(auto& f) {
        f("id", id), f("pages", pages), f("page_name", page_name), f("sounds", sounds);
        f("own_backdrop", own_backdrop), f("one_part", one_part);
        f("outro", outro), f("closes", closes), f("still", still), f("dances_at_end", dances_at_end);
    }
};

/// Null for an animal without a film.
const FilmFacts* film_of(int animal);

/// The files as the build puts them into the program.
std::vector<std::pair<std::string_view, std::string_view>> film_texts();
