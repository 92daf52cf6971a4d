// What is saved about a page: its colours, and whether the hand has shown what Play does.
#pragma once

#include "collections/colouring/regions.h"
#include "engine/graphics/color.h"

#include <array>
#include <string>

using PageColors = std::array<Color, most_regions>; // white: not coloured yet

bool was_colored(std::string_view page);
/// All white if nothing was saved.
PageColors load_colors(std::string_view page);
/// A page that is all white again counts as untouched, so its preview is deleted.
void save_colors(std::string_view page, const PageColors&);

bool needs_play_hint(std::string_view page);
void play_was_found(std::string_view page);
