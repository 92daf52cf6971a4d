// Who gets which finger.
#include "core/touch.h"

#include "engine/world/hits.h"

namespace {
const bool first_in_each_step = [] {
    world::before_steps([] {
        if (auto* pool = first<obj_mtPool>()) pool->poll();
    });
    return true;
}();

Point place_of(int finger) { return input::in_room(input::finger(finger)); }

void move_finger(mtObj& one, Point to) {
    one.mt_mouse_xprev = one.mt_mouse_x, one.mt_mouse_yprev = one.mt_mouse_y;
    one.mt_mouse_x = to.x, one.mt_mouse_y = to.y;
}
bool hit(const mtObj& one, Point p) { return one.mt_prec ? covers(one, p) : one.bounds().has(p); }
bool takes_part(const mtObj& one) {
    return one.mt_enable && ((one.visible && one.alpha > 0) || one.touchable_unseen());
}
}

void obj_mtPool::poll() {
    for (int f = 0; f < input::most_fingers; ++f) {
        // A lift is told even while input is off: nobody may keep a finger that is gone.
        if (input::finger(f).released) lift(f);
        if (!enable) continue;
        for (auto& one : all<mtObj>()) {
            if (one.mt_devId_p != f || !takes_part(one)) continue;
            const Point here = place_of(f);
            move_finger(one, here);
            one.mt_over = hit(one, here);
        }
        if (input::finger(f).pressed) tell_listeners(f);
    }
    if (!enable || shielded_) return;

    // One press a step, for the nearest of all that were hit.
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
        if (!takes_part(one) || (barred_ && one.is_draggable())) continue;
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

void obj_mtPool::lift(int finger) {
    const Point here = place_of(finger);
    for (auto& one : all<mtObj>()) {
        if (one.mt_global) one.mt_devId_r = finger;
        if (one.mt_devId_p != finger) continue;
        move_finger(one, here);
        one.mt_devId_p = -1;
        one.mt_over = false;
        Ref<mtObj> still = one;
        if (enable && takes_part(one) && hit(one, here)) one.release();
        if (still) one.global_release();
    }
}

void obj_mtPool::tell_listeners(int finger) {
    for (auto& one : all<mtObj>()) {
        if (!one.mt_global || !one.mt_enable || (barred_ && one.is_draggable())) continue;
        if (one.mt_keeps_first && one.is_held()) continue;
        move_finger(one, place_of(finger));
        one.mt_devId_p = finger;
        one.global_press();
    }
}

void obj_mtPool::bar_draggables(bool on) {
    if (on && !barred_) release_draggables();
    barred_ = on;
}

void obj_mtPool::release_draggables() {
    for (auto& one : all<mtObj>()) {
        if (!one.is_draggable() || one.mt_devId_p < 0) continue;
        one.mt_devId_p = -1;
        one.mt_over = false;
        one.global_release();
    }
}
