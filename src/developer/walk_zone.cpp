// Where animals may walk: developers draw the zone, and rabbits try it out.
#include "developer/walk_zone.h"
#include "assets/loaders.h"
#include "core/developer.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "engine/system/log.h"
#include "framework/points.h"
#include "framework/screen_frame.h"
#include "framework/walkers.h"
#include "menus/menu_screen.h"

#include <fmt/format.h>

namespace {
constexpr Color line_color{0x2060d0}, point_color{0xd02020};

const GameRoom rm_older_walk_zone{
    "rm_older_walk_zone", makers_room, [] {
        setup_view();
        create<obj_menu_bg>(room_width / 2, room_height / 2, 100).load_include_bg("sprites/bg/rm_pc.png");
        create<obj_menu_btn_home>(view_box().right - 55, view_box().top + 55, buttons_depth);
        for (int n = 0; n < 3; ++n) {
            auto& rabbit = create<obj_default_walking_animal>(350 + 150 * n, 400);
            rabbit.set_picture(load_sprite("games/dog/mini1/sprites/rabbit.json"));
            rabbit.walk_animation = "o1_jump";
            rabbit.need_move = true;
        }
        // Comes after the rabbits, since its create() hands the corners to the animals it finds at
        // that moment.
        create<obj_walk_zone>(0, 0, -1000);
    }};
}

void obj_walk_zone::create() {
    mt_global = true;
    try_out();
}

void obj_walk_zone::try_out() {
    for (auto& animal : all<obj_default_walking_animal>()) animal.walk_pos = create_coords(arr);
}

void obj_walk_zone::global_press() {
    // Without the second check, a press on a frame button would also move a corner.
    if (!edits_ || is_on_frame_button(finger())) return;
    // The new corner stays chosen, so further presses move it until 1 steps past it.
    if (point_ == arr.size()) arr.emplace_back();
    arr[point_] = finger();
}

void obj_walk_zone::key(input::Key pressed) {
    const char sign = developer_key(pressed);
    if (sign == '3') edits_ = !edits_;
    if (sign == '5') try_out();
    if (sign == '\n')
        for (const Point p : arr) log_book::note(fmt::format("[{}, {}]", p.x, p.y));
    // Switching, trying out and logging come before this, so they work while drawing is off too.
    if (!edits_) return;
    // May stop one past the last corner, the place where a press adds one; any further,
    // arr[point_] would miss the new corner.
    if (sign == '1') point_ = std::min(point_ + 1, arr.size());
    // point_ is unsigned, so going below 0 would wrap round to a huge index.
    if (sign == '2' && point_ > 0) --point_;
    // With four corners and point_ at 4, three remain and point_ becomes 3, ready to add again.
    if (sign == '4' && !arr.empty()) arr.pop_back(), point_ = std::min(point_, arr.size());
}

void obj_walk_zone::draw() const {
    if (!is_developer()) return;
    for (std::size_t n = 0; n < arr.size(); ++n) {
        // The remainder closes the outline: of four corners, the last joins number 0.
        draw_line(arr[n], arr[(n + 1) % arr.size()], {line_color}, 3);
        draw_disk(arr[n], edits_ && n == point_ ? 9 : 5, {edits_ && n == point_ ? point_color : line_color});
    }
}
