// What the gallery and the page that is being coloured know of each other.
#pragma once

#include "engine/world/world.h"

#include <string>
#include <vector>

/// A page that is the child's.
struct coloring_struct {
    std::string name;     // "coloring_7"
    double pripority = 0; // 1000 and more: new, and not opened yet

    bool is_new() const { return pripority >= 1000; }
};

namespace global {
inline std::string scene = "coloring_0"; // the page to open
/// In the gallery's order.
inline std::vector<coloring_struct> colorings_struct_arr_;
/// Pages that were looked at for 20 seconds, since the last promotion.
inline int paint_enter_count = 0;
/// Where the promotion between two pages leads.
inline const Room* rm_after_paint = nullptr;
}

/// The gallery when it is there, else the main menu.
const Room& room_of_the_gallery();
/// Opens the page. False when the screen is just changing.
bool open_page(const coloring_struct&, const Room& by_way_of);

/// The save with the picture of a page as the child has coloured it. It is there once the page was touched.
std::string coloring_preview(std::string_view page);
/// Makes it for a page that was coloured just before the game ended suddenly.
void make_missing_preview(std::string_view page);
