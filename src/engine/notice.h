// A window with words that needs no graphics driver, for whatever keeps the game from starting.
#pragma once

#include <string>

struct Notice {
    std::string title, text;
    std::string button;   // "OK"
    std::string language; // of both texts
};
/// Opens the connection to the display, if there is one.
bool has_display();
/// Returns when somebody has read it. False without a display.
bool show_notice(const Notice&);
