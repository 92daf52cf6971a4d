// Whether the player is a developer, and which key a developer pressed.
#include "core/developer.h"

#include "core/build_rules.h"
#include "engine/graphics/draw.h"

// Takes the answer from the build rules alone, and turns keys and pointer into what developer
// tools use.
bool is_developer() { return global::build.is_for_makers; }

char developer_key(input::Key pressed) {
    using input::Key;
    if (!is_developer()) return 0;
    // Needs the letters, and below them the digits, to be consecutive in Key.
    if (pressed >= Key::letter_a && pressed <= Key::letter_z) return char('a' + int(pressed) - int(Key::letter_a));
    if (pressed >= Key::digit_0 && pressed <= Key::digit_9) return char('0' + int(pressed) - int(Key::digit_0));
    return pressed == Key::space ? ' ' : pressed == Key::enter ? '\n' : 0;
}

// With the camera's left at 200, a pointer at 10 means 210 in the room.
Point developer_mouse() { return input::pointer() + Point{camera().left, camera().top}; }
