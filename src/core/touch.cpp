// Which object gets which finger.
#include "core/touch.h"

#include "core/at_start.h"
#include "engine/world/hits.h"

namespace {
const AtStart first_in_each_step{[] {
    world::before_steps([] {
        if (auto* pool = first<obj_mtPool>()) pool->poll();
    });
}};

/// How long a finger has not moved. A palm trembles a little.
struct Rest {
    static constexpr int is_no_play = 10 * second;
    static constexpr double trembles = 12;
    Point at;
    int steps = 0;

    void step(const input::Finger& finger) {
        const bool lies = finger.down && !finger.pressed && distance(finger.at, at) < trembles;
        steps = lies ? steps + 1 : 0;
        if (!lies) at = finger.at;
    }
} rests[input::most_fingers];

Point place_of(int finger) { return input::in_room(input::finger(finger)); }

void move_finger(mtObj& one, Point to) {
    one.mt_mouse_xprev = one.mt_mouse_x, one.mt_mouse_yprev = one.mt_mouse_y;
    one.mt_mouse_x = to.x, one.mt_mouse_y = to.y;
}
bool hit(const mtObj& one, Point p) { return one.mt_prec ? covers(one, p) : one.bounds().has(p); }
bool takes_part(const mtObj& one) {
    return one.mt_enable && ((one.visible && one.alpha > 0) || one.touchable_unseen());
}
void let_go_of(mtObj& one) {
    one.mt_devId_p = -1;
    one.mt_over = false;
    one.global_release();
}
}

void obj_mtPool::poll() {
    for (int f = 0; f < input::most_fingers; ++f) rests[f].step(input::finger(f));
    for (auto& one : all<mtObj>()) {
        if (!one.is_held()) continue;
        // Also while input is off, and for objects that were away when it lifted: none may keep a lifted finger.
        if (!input::finger(one.mt_devId_p).down) {
            lift(one);
        } else if (enable && takes_part(one)) {
            const Point here = place_of(one.mt_devId_p);
            move_finger(one, here);
            one.mt_over = hit(one, here);
        }
    }
    for (int f = 0; f < input::most_fingers; ++f) {
        if (input::finger(f).released)
            for (auto& one : all<mtObj>())
                if (one.mt_global) one.mt_devId_r = f;
        if (enable && input::finger(f).pressed) tell_listeners(f);
    }
    if (!enable || shielded_) return;

    // One press each step, for the nearest of all objects that were hit.
    mtObj* nearest = nullptr;
    int with = -1;
    for (int f = 0; f < input::most_fingers; ++f) {
        if (!input::finger(f).pressed) continue;
        mtObj* one = under(f);
        if (one && (!nearest || one->depth < nearest->depth)) nearest = one, with = f;
    }
    if (nearest) give(with, *nearest);
}

mtObj* obj_mtPool::under(int finger) const {
    const Point here = place_of(finger);
    mtObj* nearest = nullptr;
    for (auto& one : all<mtObj>()) {
        if (nearest && one.depth > nearest->depth) continue; // at equal depth the newest lies on top
        if (!takes_part(one) || !reaches(one)) continue;
        if (hit(one, here)) nearest = &one;
    }
    return nearest;
}

void obj_mtPool::give(int finger, mtObj& to) {
    to.mt_devId_p = finger;
    move_finger(to, place_of(finger));
    to.mt_over = true;
    to.press();
}

void obj_mtPool::lift(mtObj& one) {
    const Point here = place_of(one.mt_devId_p);
    move_finger(one, here);
    one.mt_devId_p = -1;
    one.mt_over = false;
    const Ref<mtObj> still = one;
    if (enable && takes_part(one) && hit(one, here)) one.release();
    if (still) one.global_release();
}

bool obj_mtPool::reaches(const mtObj& one) const { return !barred_ || one.touchable_in_show(); }

void obj_mtPool::tell_listeners(int finger) {
    for (auto& one : all<mtObj>()) {
        if (!one.mt_global || !one.mt_enable || !reaches(one)) continue;
        if (one.mt_keeps_first && one.is_held()) continue;
        move_finger(one, place_of(finger));
        one.mt_devId_p = finger;
        one.global_press();
    }
}

void obj_mtPool::bar_play(bool on) {
    if (std::exchange(barred_, on) == on || !on) return;
    for (auto& one : all<mtObj>())
        if (one.is_held() && !reaches(one)) let_go_of(one);
}

void obj_mtPool::let_go_of_all() {
    for (auto& one : all<mtObj>())
        if (one.is_held()) let_go_of(one);
}

bool obj_mtPool::holds_something() const {
    const auto plays = [](int f) { return input::finger(f).down && rests[f].steps < Rest::is_no_play; };
    for (const auto& one : all<mtObj>())
        if (one.is_held() && !one.mt_global && takes_part(one) && plays(one.mt_devId_p)) return true;
    return false;
}
