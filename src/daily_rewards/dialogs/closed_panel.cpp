// The "not yet" panel: its three texts, and how it closes.
#include "daily_rewards/dialogs/closed_panel.h"

#include "assets/loaders.h"
#include "assets/texts.h"
#include "core/at_start.h"
#include "core/events.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "menus/menu_screen.h"

#include <fmt/format.h>

namespace {
// Tells the child by a panel and a voice that something is still locked, and reports when the
// panel comes and goes. `show_locked` picks a row of texts, creates the panel and then fills in
// its caption, its timer and the function that reports the end. The panel stays until its time is
// up and nobody is speaking, or until the back key is pressed.
constexpr double in_front = -6000;
constexpr Color text_color{0x891896};

struct Row {
    std::string_view text, voice;
    double font_size;
    std::vector<std::string_view> report; // {0}: the subject
};
const Row& row(Locked what) {
    // Indexed by the value of `Locked`, so the rows must keep the order of that enum.
    static const Row rows[] = {
        {"animal_locked_short", "animal_not_available_short", 32.5, {"{0}"}},
        {"coloring_locked_short", "coloring_not_available_short", 32.5, {"coloring_book", "{0}"}},
        {"fact_locked_short", "fact_not_available_short", 50, {"interesting_facts", "animal_{0}"}},
    };
    return rows[int(what)];
}

void report(Locked what, const std::string& subject, std::string_view happens) {
    std::vector<EventValue> values;
    // For a fact about "cow" the report reads "interesting_facts", "animal_cow", "tap_closed" and
    // then "enter" or "exit".
    for (const auto level : row(what).report) values.emplace_back(fmt::format(fmt::runtime(level), subject));
    values.emplace_back("tap_closed");
    values.emplace_back(happens);
    send_event("daily_rewards_folder", values);
}

Picture part(std::string_view name) {
    return load_sprite(fmt::format("games/daily_rewards/dialog_window/{}.png", name));
}

// The menus reach the panel through this hook, with the animal's name as the subject.
const AtStart fills_hooks{[] {
    menu_hooks.show_locked = [](const Animal& animal) { show_locked(Locked::animal, std::string(animal.name)); };
}};
}

void show_locked(Locked what, const std::string& subject) {
    // More taps while the panel is open neither restart the voice nor send another report.
    if (exists<obj_closed_panel>()) return;
    global::sm->_stop_voice();
    global::sm->play_file(row(what).voice, {.voice = true});
    report(what, subject, "enter");
    auto& panel = create_instance_percents_position<obj_closed_panel>(50, 50, in_front);
    panel.closed = [what, subject] { report(what, subject, "exit"); };
    // The shortest stay; `on_alarm` makes it longer while a voice is speaking.
    panel.alarm[0] = 3 * second;
    // Only possible after creation, because `create` sets the picture that gives the panel its
    // size.
    panel.text = caption_within(0.65 * panel.width(), 0.8 * panel.height(), scr_daily_rewards_loc(row(what).text),
                                row(what).font_size, text_color);
}

void obj_closed_panel::create() {
    set_picture(part("coloring_frame"));
    hourglass_ = part("hourglass");
    Base::create();
}
void obj_closed_panel::destroyed() {
    Base::destroyed();
    // Called from here so that the timer and the back key both lead to the "exit" report.
    if (closed) closed();
}
void obj_closed_panel::on_alarm(int) {
    // Looks again every 10 steps, so the panel does not vanish in the middle of a sentence.
    if (global::sm->is_speaking())
        alarm[0] = 10;
    else
        destroy(*this);
}
void obj_closed_panel::key(input::Key key) {
    if (key == input::Key::back) destroy(*this);
}
void obj_closed_panel::draw() const {
    draw_self();
    const Box frame = bounds();
    text.draw({frame.left + 0.4 * frame.width(), y});
    // Half the hourglass's width is taken off as well, which keeps a picture drawn around its
    // middle 5% of the frame away from the right edge.
    draw_picture(hourglass_, 0, {frame.right - 0.05 * frame.width() - hourglass_.width() / 2, y});
}
