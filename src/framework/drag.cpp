// Taking, holding, letting go.
#include "framework/drag.h"

#include "core/sounds.h"
#include "engine/sound/sound.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/props.h"
#include "framework/win_show/win_show.h"

namespace {
// Lets a finger take a thing, lead it and let it go, and flies it home when nothing accepts it.
// press() remembers finger, step, shape and depth; step() follows the finger or the flight;
// global_release() asks released() and otherwise calls move_back(). All flights begin in fly_to(),
// which makes the thing untakable, so the callback at the end has to set can_drag again.
constexpr double trembling = 20; // how far a small finger slips in a tap
}

void play_pick_up() { global::sm->play_file("game/snd_pigs_mini1_swap_1"); }

void obj_dragable::press() {
    const auto* game = minigame();
    if (mouse_down) return;
    constexpr double as_good_as_home = 25; // it lands softly, and seems to stand there already
    // Finishes the flight at once. Its callback sets can_drag and clears move_to_start_, which
    // ends the loop.
    if (distance(place(), home()) < as_good_as_home)
        while (move_to_start_ && is_flying()) flight_.step(*this);
    if (!can_drag || (game && game->control_type == 1) || !may_take()) return nudge(*this);
    for (auto& other : all<obj_dragable>())
        if (other.mouse_down && &other.kind() == &kind()) other.mt_devId_p = -1, other.global_release();
    if (!can_drag || !may_take()) return nudge(*this); // the one that was let go may have taken the last place
    mouse_down = true;
    was_led_ = false;
    taken_at_ = finger();
    taken_in_ = world::now();
    difference_ = finger() - place();
    held_shape_ = bounds().moved(-x, -y);
    // A depth that is still stored is kept: the thing may be at held_depth now, and that must not
    // become its resting depth.
    if (!s_depth_) s_depth_ = depth;
    depth = held_depth;
    // Comparing the count before and after pressed() tells whether the kind made a sound of its
    // own.
    const int sounds = sound::begun();
    pressed();
    if (sound::begun() == sounds && !greet(*this)) play_pick_up();
}

void obj_dragable::step() {
    shown_size_ = mix(shown_size_, mouse_down ? 1.12 : 1, 0.25);
    if (mouse_down && at_least(alpha, 1)) {
        move_to(held_place(finger() - difference_));
        watch_finger();
        if (was_led_) drag();
    } else if (!flight_.step(*this) && flight_.running()) {
        const Box box = bounds();
        y += push_off_banner(box).top - box.top;
    }
}

// Once led, it stays led until the next press, even if the finger comes back.
void obj_dragable::watch_finger() { was_led_ |= distance(finger(), taken_at_) > trembling; }

void obj_dragable::draw() const {
    Placement shown = placement();
    shown.xscale *= shown_size_, shown.yscale *= shown_size_;
    draw_at(shown);
}

void obj_dragable::global_release() {
    if (!mouse_down) return;
    watch_finger();
    // Cleared before released(), so a nested call ends at the first line.
    mouse_down = false;
    if (exists<obj_controller_reward_show>()) return move_back();
    if (released()) {
        if (!is_flying()) lie_down();
        return;
    }
    // Neither a tap nor a hold during which something helped counts as a miss.
    if (auto* game = minigame(); game && was_led_ && !game->has_helped_since(taken_in_)) game->missed();
    move_back();
}

void obj_dragable::lie_down() {
    // A depth that was changed meanwhile, as hop_into() does, is left alone.
    if (const auto before = std::exchange(s_depth_, {}); before && depth == held_depth) depth = *before;
}

void obj_dragable::let_go() {
    mouse_down = false;
    mt_devId_p = -1;
}

void obj_dragable::set_home(Point p) {
    xstart = p.x, ystart = p.y;
    if (move_to_start_) flight_.aim(p);
}
void obj_dragable::move_back() {
    fly_to(home(), [this] {
        can_drag = true;
        lie_down();
        move_to_start_ = false;
        came_home();
    });
    // Has to follow fly_to(), which clears it. While it is set, set_home() redirects the flight.
    move_to_start_ = true;
}

void obj_dragable::fly_to(const Spot& to, std::function<void()> then) {
    let_go();
    can_drag = move_to_start_ = false;
    flight_.start(place(), to, spd, std::move(then));
}

void obj_dragable::hop_into(const Instance& back, Point inside, std::function<void()> then) {
    mt_enable = false; // a thing that was put away must not catch touches meant for what lies behind it
    // Half its height above the basket's top, so that it clears the rim before it sinks in.
    const Point rim{inside.x, back.bounds().top - height() / 2};
    fly_to(rim, [this, inside, between = back.depth - 1, then = std::move(then)]() mutable {
        depth = between;
        fly_to(inside, std::move(then));
    });
}

Point obj_dragable::clear_place(Point wanted, const Box& zone, bool may_cover_next) const {
    const Box box = held_shape_.moved(wanted.x, wanted.y);
    const Box clear = keep_clear(box, zone, may_cover_next);
    return wanted + Point{clear.left - box.left, clear.top - box.top};
}

void give(int finger, obj_dragable& item, std::optional<Point> seen_at) {
    auto* pool = first<obj_mtPool>();
    if (!pool || finger < 0) return;
    pool->give(finger, item);
    if (!item.mouse_down) return;
    // Replaces what press() measured: without seen_at, the thing's place jumps right under the
    // finger.
    item.difference_ = seen_at ? item.finger() - *seen_at : Point{};
    item.move_to(item.finger() - item.difference_);
}
