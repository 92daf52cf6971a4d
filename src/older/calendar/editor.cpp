// How chips move between things and days.
#include "older/calendar/editor.h"

#include "assets/loaders.h"
#include "core/developer.h"
#include "engine/graphics/draw.h"
#include "framework/screen_frame.h"
#include "menus/menu_screen.h"
#include "older/older_room.h"

#include <fmt/format.h>

#include <map>

namespace {
// Lets a developer spread the parts over the days as chips and save the result as the plan. Each
// chip's day reference is the only record of where it belongs: dragging, the right button and
// loading just change it. At the end of each step, lay_out() derives positions, visibility and the
// counts on the rows from these references, and save_days() builds the plan from them. At most one
// day is open at a time, and chips can be added only to that one.
constexpr double first_row = 50, between_rows = 55, between_chips = 40;
constexpr double groups_x = room_width / 8, days_x = room_width * 2.75 / 4;
constexpr double rows_depth = -10, chips_depth = -20;

void write(const std::string& text, Point at) { first<obj_daily_rewards_controller_>()->write(text, at); }
bool is_seen(const Instance& one) { return view_box().touches(one.bounds()); }

/// Limits how far a column scrolls: its last row stays in view.
double clamp_scroll(double scroll, int rows) {
    const double room_for_rows = room_height - 2 * first_row;
    // With room for 500, 20 rows can scroll down to 500 - 55 * 19 = -545, while 5 rows give a
    // positive number, which min() turns into 0. This also keeps the lower limit from exceeding
    // the upper one, as std::clamp requires.
    return std::clamp(scroll, std::min(0.0, room_for_rows - between_rows * (rows - 1)), 0.0);
}

const GameRoom rm_older_days_editor{"rm_older_days_editor", older_facts(), [] {
                                        // Comes first because the controller places its home
                                        // button by the view.
                                        setup_view();
                                        create<obj_daily_rewards_controller_>(0, 0, 100);
                                    }};
}

// --- rows -------------------------------------------------------------------------------------------------------

void obj_daily_rewards_group_::create() { set_picture(load_sprite("sprites/Sprite622.png")); }
void obj_daily_rewards_group_::draw() const {
    if (!is_seen(*this)) return;
    draw_self();
    write(fmt::format("{}  {}", group_id, rewards), place());
}

void obj_daily_rewards_day_::create() { set_picture(load_sprite("sprites/Sprite622.png")); }
void obj_daily_rewards_day_::press() {
    // A reference, so the assignments below change the controller's own field. While a day is open
    // the other rows are disabled, so the press that closes it comes from the open row.
    auto& open = first<obj_daily_rewards_controller_>()->open_day;
    if (open)
        open = {};
    else
        open = *this;
}
void obj_daily_rewards_day_::draw() const {
    if (!is_seen(*this)) return;
    draw_self();
    write(fmt::format("{} ({})", day, rewards), place());
    // Only the open day goes on to list its things.
    if (first<obj_daily_rewards_controller_>()->open_day.get() != this) return;
    const Box row = bounds();
    if (groups.empty()) write("nothing", {x, y + 50});
    for (int line = 0; line < int(groups.size()); ++line) {
        // The middle of a label lies 15 + 13 = 28 below the row, plus 40 for each line. lay_out()
        // puts the chips at the same height and starts them 220 from the left, just past the 200
        // of the label, so change both together.
        const Box label = Box{row.left, 0, row.left + 200, 26}.moved(0, row.bottom + 15 + between_chips * line);
        draw_box(label, {Color(0x000080), 0.5});
        write(groups[line], label.middle());
    }
}

// --- chips ------------------------------------------------------------------------------------------------------

void obj_daily_rewards_reward_::show(const daily_rewards_reward& part, obj_daily_rewards_group_& its_group) {
    data = {part.group_id, part.value}; // the plan does not care whether it is won
    group = its_group;
    const auto is = [&](std::string_view category) { return data.group_id.starts_with(category); };
    // Goes by the start of the group's id; whatever matches none of the three gets the last
    // sprite.
    const int kind = is("animal_parts") ? 618 : is("animal_skins") ? 619 : is("colorings") ? 620 : 621;
    set_picture(load_sprite(fmt::format("sprites/Sprite{}.png", kind)));
}
bool obj_daily_rewards_reward_::released() {
    // Dropped on the right, the chip joins the open day, or none if no day is open; on the left it
    // returns to its group. lay_out() then moves it into place.
    day = x > room_width / 2 ? first<obj_daily_rewards_controller_>()->open_day : Ref<obj_daily_rewards_day_>();
    return true;
}
void obj_daily_rewards_reward_::draw() const {
    if (!is_seen(*this)) return;
    Base::draw();
    write(std::to_string(data.value), place());
}

// --- the editor -------------------------------------------------------------------------------------------------

void obj_daily_rewards_controller_::create() {
    // Finds the chip for a part while the plan is read below; needed only during create().
    std::map<std::pair<std::string, int>, obj_daily_rewards_reward_*> chips;
    std::map<std::string, RewardParts> groups;
    for (const RewardGroup& group : reward_groups()) {
        const bool is_old = group.category == "animal_facts" && !std::isdigit(group.id.back()); // of facts in one
        if (!is_old) groups[group.id] = daily_rewards_get_array_by_group_id(group.id);
    }
    for (const auto& [id, parts] : groups) {
        auto& row = ::create<obj_daily_rewards_group_>(groups_x, 0, rows_depth);
        row.group_id = id;
        for (const auto& part : parts) {
            auto& chip = ::create<obj_daily_rewards_reward_>(0, 0, chips_depth);
            chip.show(part, row);
            chips[{part.group_id, part.value}] = &chip;
        }
    }
    // A chip has one day, so a part listed twice ends up in the day that comes later in the map.
    // Parts without a chip are passed over and will be missing from the next save.
    for (const auto& [name, parts] : daily_rewards_load_days()) {
        auto& row = make_day(name);
        for (const auto& part : parts)
            if (const auto chip = chips.find({part.group_id, part.value}); chip != chips.end()) chip->second->day = row;
    }

    const auto add_button = [](double at, std::string_view picture, std::function<void()> act) {
        auto& button = ::create<obj_dlg_btn>(at, first_row, buttons_depth);
        button.set({.spr = load_sprite(fmt::format("sprites/days_{}.png", picture)), .callback = std::move(act)});
    };
    add_button(room_width / 2 - 8, "delete", [this] { delete_day(); });
    add_button(room_width / 2 + 40, "add", [this] { add_day(); });
    add_button(room_width * 3.45 / 4, "save", [this] { save_days(); });
    ::create<obj_menu_btn_home>(view_box().right - 55, view_box().top + 55, buttons_depth);
    // Rows and chips were created at provisional places; this puts them right before anything is
    // drawn.
    lay_out();
}

obj_daily_rewards_day_& obj_daily_rewards_controller_::make_day(std::string name) {
    auto& row = ::create<obj_daily_rewards_day_>(days_x, 0, rows_depth);
    row.day = std::move(name);
    return row;
}

void obj_daily_rewards_controller_::add_day() {
    // While a day is open the other rows are hidden, and a new one would be, too.
    if (open_day) return;
    const auto is_there = [](const std::string& name) {
        for (const auto& row : all<obj_daily_rewards_day_>())
            if (row.day == name) return true;
        return false;
    };
    // Takes the lowest free number: with "day_1" and "day_3" present, the new day is "day_2".
    int number = 1;
    while (is_there(fmt::format("day_{}", number))) ++number;
    make_day(fmt::format("day_{}", number));
}
void obj_daily_rewards_controller_::delete_day() {
    if (open_day) destroy(*open_day); // its chips go back to their groups
}
void obj_daily_rewards_controller_::save_days() const {
    DaysPlan plan;
    // Creates the entry even if no chip follows, so that empty days survive saving.
    for (const auto& row : all<obj_daily_rewards_day_>()) plan[row.day];
    for (const auto& chip : all<obj_daily_rewards_reward_>())
        if (chip.day) plan[chip.day->day].push_back(chip.data);
    daily_rewards_save_days(plan);
}

void obj_daily_rewards_controller_::write(const std::string& text, Point at) const {
    // Each different text is turned into a picture once and kept as long as the editor exists,
    // since rows and chips ask for theirs with every draw.
    Picture& written = texts_[text];
    if (!written) written = text_picture(text, {.size = 16});
    draw_picture(written, 0, {at.x, at.y});
}

void obj_daily_rewards_controller_::step() {
    scroll();
    const input::Finger& button = input::right_button();
    if (!button.pressed) return;
    for (auto& chip : all<obj_daily_rewards_reward_>()) {
        if (!chip.visible || !chip.bounds().has(input::in_room(button))) continue;
        // A chip lying with its group goes into the open day; one that is in a day or being
        // dragged goes back. This is worked out before let_go() ends the drag.
        const bool goes_in = !chip.day && !chip.mouse_down;
        chip.let_go();
        chip.day = goes_in ? open_day : Ref<obj_daily_rewards_day_>();
        // One click moves one chip, even if several overlap.
        return;
    }
}

/// The wheel scrolls the column that was pressed last.
void obj_daily_rewards_controller_::scroll() {
    double& column = developer_mouse().x < room_width / 2 ? group_scroll_ : day_scroll_;
    column += 100 * input::wheel();
    // Both columns are limited at each step, not just the scrolled one, because deleting a day
    // shortens its column.
    group_scroll_ = clamp_scroll(group_scroll_, count<obj_daily_rewards_group_>());
    day_scroll_ = clamp_scroll(day_scroll_, count<obj_daily_rewards_day_>());
}

void obj_daily_rewards_controller_::draw() const { draw_box(view_box(), {Color(0xdfe8ee)}); }
void obj_daily_rewards_controller_::end_step() { lay_out(); }

/// Puts rows and chips where they belong.
void obj_daily_rewards_controller_::lay_out() {
    double y = first_row + group_scroll_;
    // The counts start from 0 each time, because the chips below use them as their next free
    // place.
    for (auto& row : all<obj_daily_rewards_group_>()) row.y = y, row.rewards = 0, y += between_rows;
    y = first_row + day_scroll_;
    for (auto& row : all<obj_daily_rewards_day_>()) {
        // The open day moves to the top whatever the scroll, which leaves the space below for its
        // chips.
        row.y = open_day ? first_row : y;
        y += between_rows;
        row.visible = row.mt_enable = !open_day || open_day.get() == &row;
        row.rewards = 0;
        row.groups.clear();
    }
    int in_line = 0; // chips of the same thing lie side by side
    for (auto& chip : all<obj_daily_rewards_reward_>()) {
        // A chip in the hand keeps following the pointer and is not counted anywhere until it is
        // dropped.
        if (chip.mouse_down) continue;
        // If no day is open, chips that belong to a day compare with null and are hidden.
        chip.visible = chip.mt_enable = !chip.day || chip.day.get() == open_day.get();
        if (!chip.day) {
            // The count serves as the position before it grows: the third chip finds 2 and lies 25
            // + 80 = 105 to the right of the row.
            chip.move_to({chip.group->bounds().right + 25 + between_chips * chip.group->rewards++, chip.group->y});
            continue;
        }
        auto& day = *chip.day;
        // Hidden chips are counted as well, so a day that is not open still shows its number.
        ++day.rewards;
        if (day.groups.empty() || day.groups.back() != chip.data.group_id) {
            day.groups.push_back(chip.data.group_id);
            in_line = 0;
        }
        chip.move_to({day.bounds().left + 220 + between_chips * in_line++,
                      day.bounds().bottom + 28 + between_chips * double(day.groups.size() - 1)});
    }
}
