// Fingers and keys: reports wait here until a step takes them.
#include "engine/world/input.h"

#include "engine/graphics/draw.h"

#include <array>
#include <deque>
#include <utility>

namespace input {
namespace {
/// A finger or a key. A key has no place.
struct Line {
    // What the game sees during a step; reports change it only through step().
    Finger now;
    struct Report {
        bool down;
        Point in_window;
    };
    std::deque<Report> waiting;

    void step() {
        now.pressed = now.released = false;
        // A press or a lift ends the step's share: no object misses a short one, and each is told where it happened.
        while (!waiting.empty() && !now.pressed && !now.released) {
            const auto [down, at] = waiting.front();
            waiting.pop_front();
            // Only a change counts. A repeated "down" merely moves the place, and the loop goes on
            // to the next report.
            now.pressed = down && !now.down;
            now.released = !down && now.down;
            now.down = down;
            // Shares become units here, with the camera's size in this step.
            now.at = {at.x * camera().width(), at.y * camera().height()};
            last = at;
        }
    }
    void let_go() {
        // Looks at the newest report rather than at `now`: a press still waiting needs its lift as
        // well. The lift joins the end of the queue, so that press is still delivered first.
        const Report latest = waiting.empty() ? Report{now.down, last} : waiting.back();
        if (latest.down) waiting.push_back({false, latest.in_window});
    }

    // Kept as a share of the window, because let_go() has to queue a report in that form.
    Point last;
};

std::array<Line, most_fingers> fingers;
std::array<Line, std::size_t(Key::count)> keys;
Line right;
Point pointer_in_window;
int notches = 0, notches_to_come = 0;
}

const Finger& finger(int number) {
    static const Finger none;
    // Numbers out of range read as a finger that is never down.
    return number >= 0 && number < most_fingers ? fingers[number].now : none;
}
Point in_room(const Finger& f) { return f.at + Point{camera().left, camera().top}; }
Point pointer() { return {pointer_in_window.x * camera().width(), pointer_in_window.y * camera().height()}; }
const Finger& right_button() { return right.now; }
int wheel() { return notches; }
bool key_down(Key key) { return keys[int(key)].now.down; }
bool key_pressed(Key key) { return keys[int(key)].now.pressed; }

void report_finger(int number, bool down, Point in_window) {
    // The pointer moves at once, without waiting for a step.
    if (number == 0) report_pointer(in_window);
    if (number >= 0 && number < most_fingers) fingers[number].waiting.push_back({down, in_window});
}
void report_pointer(Point in_window) { pointer_in_window = in_window; }
void report_key(Key key, bool down) { keys[int(key)].waiting.push_back({down, {}}); }
void report_right_button(bool down, Point in_window) { right.waiting.push_back({down, in_window}); }
void report_wheel(int n) { notches_to_come += n; }

void step() {
    // Notches count for one step; those reported from now on gather for the next.
    notches = std::exchange(notches_to_come, 0);
    right.step();
    for (Line& line : fingers) line.step();
    for (Line& line : keys) line.step();
}
// Only queues the lifts, so they show from the next step() on.
void release_all() {
    right.let_go();
    for (Line& line : fingers) line.let_go();
    for (Line& line : keys) line.let_go();
}
}
