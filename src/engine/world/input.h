// Fingers and keys as the device reports them. Which object they touch is decided above the engine.
#pragma once

#include "engine/math/numbers.h"

namespace input {
inline constexpr int most_fingers = 5;

struct Finger {
    bool down = false;
    bool pressed = false, released = false; // in this step
    Point at;                               // on the screen layer, in units; stays where it was lifted
};
/// The mouse is finger 0. A finger that went down and up within one step is delivered over two.
const Finger& finger(int number);
/// The same in the room, under the present camera.
Point in_room(const Finger&);

enum class Key {
    back,
    up,
    down,
    left,
    right,
    space,
    enter,
    alt,
    control,
    shift,
    end,
    pad_2, // on the number pad
    pad_4,
    pad_6,
    pad_8,
    digit_0,
    digit_9 = digit_0 + 9,
    letter_a,
    letter_z = letter_a + 25,
    count
};
/// The key of a small letter.
constexpr Key letter(char sign) { return Key(int(Key::letter_a) + sign - 'a'); }
bool key_down(Key);
bool key_pressed(Key);

/// For developers' tools: where the mouse is, pressed or not, on the screen layer; its right button, and how many
/// notches its wheel turned up in this step.
Point pointer();
const Finger& right_button();
int wheel();

// What the window or a test reports; it counts from the next step on. Positions are shares of the window, 0 to 1.
void report_finger(int number, bool down, Point in_window);
void report_key(Key, bool down);
void report_pointer(Point in_window);
void report_right_button(bool down, Point in_window);
void report_wheel(int notches);
/// Begins a step: takes what was reported.
void step();
void release_all();
}
