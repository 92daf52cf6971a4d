// The edges of a minigame's screen.
#include "framework/screen_frame.h"

#include "assets/loaders.h"
#include "assets/texts.h"
#include "core/animals.h"
#include "core/navigation.h"
#include "core/progress.h"
#include "core/remote.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "engine/math/curve.h"
#include "framework/controller.h"
#include "framework/pause.h"
#include "framework/win_show/win_show.h"

#include <fmt/format.h>

namespace {
// Handles what frames a minigame: the ways out at its edges, the bar that follows its progress,
// and the decoration. Home has two modes: either a tap acts, or it must be held, and then step()
// counts while the finger stays on it. Next pulses between rests timed by an alarm. The bar reads
// the controller's progress in each step and catches up smoothly. Scenes ask is_on_frame_button()
// before they answer a touch, so that one tap does not do two things.
constexpr double fade_in = 0.05;

bool home_is_held_open() { return global::btn_3sec == 2; }
}

void obj_menu_bg::load_include_bg(std::string_view file, double scale) {
    set_picture(file.empty() ? Picture() : load_sprite(file));
    xscale = yscale = scale;
}

// --- Next -------------------------------------------------------------------------------------------------------

void obj_next::create() {
    set_picture(load_sprite("ui/spr_next.png"));
    alpha = 0;
}
void obj_next::stand_clear() {
    // Gives the share of the button's area that toys would cover at this place. Toys that overlap
    // each other are counted separately, so it can exceed 1.
    const auto covers_at = [this](Point there) {
        const Box mine = Box::around(there, width(), height());
        double area = 0;
        for (const auto& toy : all<mtObj>()) {
            const Box box = toy.bounds();
            // Something wider than half the room is taken for ground; it would otherwise count as
            // covering both corners.
            const bool is_ground = box.width() > room_width / 2;
            if (!toy.mt_enable || toy.depth <= buttons_depth || is_ground || !box.touches(mine)) continue;
            area += (std::min(box.right, mine.right) - std::max(box.left, mine.left)) *
                    (std::min(box.bottom, mine.bottom) - std::max(box.top, mine.top));
        }
        return area / (mine.width() * mine.height());
    };
    constexpr double hardly = 0.1;
    const Box view = view_box();
    const Point right{view.right - 85, view.bottom - 85}, left{view.left + 75, view.bottom - 68}; // below the bar
    const double covered = covers_at(right);
    // With 0.3 covered on the right and 0.1 on the left it goes left. Up to 0.1 on the right, or
    // when both are equal, it stays right.
    move_to(covered > hardly && covers_at(left) < covered ? left : right);
}
void obj_next::press() {
    next_room();
    play_click();
}
void obj_next::step() {
    alpha = std::min(alpha + fade_in, 1.0);
    if (state_ == resting) return;
    xscale = yscale += state_ == growing ? 0.02 : -0.02;
    if (state_ == growing && less(1.2, yscale)) {
        state_ = shrinking;
    } else if (state_ == shrinking && less(yscale, 1)) {
        // The first shrinking brings the counter to 1 and starts another pulse; the second brings
        // it to 2 and rests.
        state_ = ++blink_counter_ < 2 ? growing : resting;
        // Shrinking ends a little below 1, so the size is set back exactly before the two seconds
        // of rest.
        if (state_ == resting) xscale = yscale = 1, alarm[0] = 2 * second;
    }
}
void obj_next::on_alarm(int) {
    // Without this the counter would stay at 2, and later rounds would have one pulse instead of
    // two.
    blink_counter_ = 0;
    state_ = growing;
}

// --- Home -------------------------------------------------------------------------------------------------------

void obj_home::create() {
    set_picture(load_sprite("ui/pause_button.png"));
    if (home_is_held_open())
        hint_ = text_picture(t_sec(),
                             {.color = 0xffa040, .outline = 2, .outline_color = 0xffffff, .language = global::locale});
}

// If the pause is switched on it opens. Otherwise the way leads to the menu of the animal's
// location, such as rm_menu_farm for "farm", or to the main menu for a room without an animal. If
// no such room is found, nothing happens.
void obj_home::leave() {
    if (global::pause_menu != 0) return void(pause_window());
    const Animal* animal = get_stc_by_animal_name(room_facts().animal);
    const Room* menu = find_room(animal ? fmt::format("rm_menu_{}", animal->location) : "rm_main_menu");
    if (menu) room_goto_ext(*menu);
}

void obj_home::act() {
    // When Home must be held, neither a tap nor the back key gets through here; step() calls
    // leave() instead.
    if (!home_is_held_open()) leave();
}
void obj_home::key(input::Key key) {
    if (key == input::Key::back) act();
}
bool obj_home::touchable_in_show() const { return !home_is_held_open(); }

void obj_home::press() {
    Base::press();
    if (global::pause_menu != 0) read_pause_ahead();
    if (!home_is_held_open()) return;
    mouse_down_ = true;
    hint_alpha_ = 1;
    const Room* menu = taps_leave ? &main_menu() : nullptr;
    if (menu) room_goto_ext(*menu);
}

void obj_home::step() {
    Base::step();
    if (!home_is_held_open() || exists<obj_controller_reward_show>()) return;
    // Sliding off the button ends the hold, and the count has to start again from a new press.
    if (!mt_over) mouse_down_ = false, counter_ = 0;
    // Compared with == so that one hold leaves once, and not again in each further step.
    if (mouse_down_ && ++counter_ == 3 * second) leave();
    // After release the hint fades from 1 to about 0.2, which takes some 80 steps, unless the
    // alarm hides it sooner.
    if (was_pressed_ && hint_alpha_ > 0.2) hint_alpha_ -= 0.01;
}

void obj_home::global_release() {
    counter_ = 0;
    // Releases are heard everywhere; only one that follows a hold on this button brings the fading
    // hint.
    if (!std::exchange(mouse_down_, false)) return;
    was_pressed_ = true;
    alarm[0] = 1.5 * second;
}
void obj_home::on_alarm(int) {
    was_pressed_ = false;
    hint_alpha_ = 1;
}

void obj_home::draw() const {
    draw_self();
    if (!(mouse_down_ || was_pressed_) || exists<obj_controller_reward_show>()) return;
    draw_picture(hint_, 0, {x - 145, y}, {white, was_pressed_ ? hint_alpha_ : 1});
}

// --- the bar and the bush ---------------------------------------------------------------------------------------

void obj_progress_bar::create() {
    set_picture(load_sprite("sprites/spr_progress_bg.png"));
    fill_ = load_sprite("sprites/spr_progress.png");
}

void obj_progress_bar::step() {
    const auto* game = minigame();
    // Without a positive maximum there is no share to show, and the divisions below would fail.
    if (!game || game->max_progress <= 0) return;
    const double target = std::clamp(global::progress / game->max_progress, 0.0, 1.0);
    if (same(progress, target)) {
        // The curve is read from its beginning again at the next gain.
        timer_ = 0;
        return;
    }
    timer_ += 0.005;
    static const Curve* speed = find_curve("10");
    // The more it lacks, the faster it fills: it is full before the win show.
    const double lacks = std::max((target - progress) * game->max_progress, 1.0);
    // With a maximum of 10, a bar at 0, a target of 0.4 and a curve value of 0.05, it lacks 4 and
    // moves by 0.02. If the target has fallen below the bar, the minimum brings it down at once.
    progress = std::min(progress + lacks * (speed ? read(*speed, 0, timer_) : 1) / game->max_progress, target);
}

void obj_progress_bar::draw() const {
    draw_self();
    const Box frame = bounds();
    const double height = fill_.height() * progress;
    // Cuts the lower part out of the fill, so that it rises from the bottom: at a quarter of a 200
    // high picture, the rows from 150 to 200 are drawn.
    const Box part{0, fill_.height() - height, fill_.width(), fill_.height()};
    // Leaves 3 free on either side of the frame; the lower limit of 1 avoids dividing by a width
    // of 0.
    const double stretch = (frame.width() - 6) / std::max(fill_.width(), 1.0);
    draw_part(fill_, 0, part, {frame.left + 3, frame.bottom - 4 - height, stretch, 1}, {white, alpha});
}

void obj_shrub::create() { set_picture(load_sprite("sprites/spr_chicken_mini1_shrub.png")); }
void obj_shrub::step() { alpha = std::min(alpha + fade_in, 1.0); }

bool is_on_frame_button(Point finger) {
    for (const auto& one : all<mtObj>()) {
        // Objects that hear every touch are left out, since they are no buttons and would claim
        // taps meant for the scene.
        const bool over_the_scene = one.depth <= buttons_depth + 2 && one.mt_enable && !one.mt_global;
        // A button that is still fully transparent does not block the scene.
        if (over_the_scene && one.visible && one.alpha > 0 && one.bounds().has(finger)) return true;
    }
    return false;
}
