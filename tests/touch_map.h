// Where a touch gets an answer, judged like a child: by what can be seen and heard, whatever the game means to do.
#pragma once

#include "headless.h"

#include <vector>

struct Probe {
    Point at;
    bool seen = false, heard = false; // that something changed within an eighth of a second
};

/// Touches points all over the screen, each in a copy of the game as it is now; the game itself goes on untouched. The
/// renderer must keep to one thread: call touch_map_possible() before the game starts.
std::vector<Probe> touch_everywhere(Headless&, int columns = 18, int rows = 10);
void touch_map_possible();

/// The picture as it is now with a dot at each point: green where both changed, yellow what was only seen, blue what
/// was only heard, and red where nothing happened.
void save_touch_map(Headless&, const std::string& png_path);
