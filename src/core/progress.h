// The way from one minigame to the next, to the film, and home.
#pragma once

#include <functional>

/// Whether an animal has a film.
struct FilmHooks {
    std::function<bool(int animal)> exists = [](int) { return false; };
};
inline FilmHooks film_hooks;

/// Leaves a minigame that was won, or the film, for whatever comes next.
void next_room();
