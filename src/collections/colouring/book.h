// What the gallery and the colouring room share.
#pragma once

#include "engine/world/world.h"

#include <string>
#include <vector>

/// A page that the child has won.
struct coloring_struct {
    std::string name;     // "coloring_7"
    double pripority = 0; // 1000 or more: new, and not opened yet

    bool is_new() const { return pripority >= 1000; }
};

namespace global {
inline std::string scene = "coloring_0"; // the page to open
/// In the order of the gallery.
inline std::vector<coloring_struct> colorings_struct_arr_;
/// Pages that were looked at for 20 seconds since the last promotion.
inline int paint_enter_count = 0;
/// The room that follows the promotion between two pages.
inline const Room* rm_after_paint = nullptr;
}

/// The gallery, or the main menu if there is no gallery.
const Room& room_of_the_gallery();
/// Opens the page. False if a room change is already under way.
bool open_page(const coloring_struct&, const Room& by_way_of);

/// The save that holds the picture of a page as the child has coloured it. It exists once the page was touched.
std::string coloring_preview(std::string_view page);
/// For a page that was coloured just before the game ended suddenly.
void make_missing_preview(std::string_view page);
