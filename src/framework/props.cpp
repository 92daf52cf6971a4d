// Fades, sounds, taps.
#include "framework/props.h"

#include "core/sounds.h"
#include "engine/draw.h"
#include "framework/screen_frame.h"
#include "framework/win_show/win_show.h"

bool appear_obj(Instance& who, double step) {
    who.alpha = std::min(who.alpha + step, 1.0);
    return at_least(who.alpha, 1);
}
bool obj_disapear(Instance& who, double step) {
    who.alpha = std::max(who.alpha - step, 0.0);
    return at_most(who.alpha, 0);
}

void LastingSound::play(bool on) {
    if (on == sound::playing(handle_)) return;
    if (on)
        handle_ = global::sm->play_file(name_);
    else
        sound::stop(handle_);
}

void obj_decor::draw() const {
    if (need_shadow) {
        Placement below = placement();
        below.y += 3;
        has_skeleton() ? draw_skeleton(skeleton(), below, {black, 0.35 * alpha})
                       : draw_picture(picture(), frame, below, {black, 0.35 * alpha});
    }
    draw_self();
}

void obj_tap_collider::press() {
    if (const auto answer = callback) answer();
}
void obj_tap_collider::end_step() {
    if (follow_inst) move_to(follow_inst->place());
}

void obj_tap_errand::global_press() {
    if (waiting_ || exists<obj_controller_reward_show>() || is_on_frame_button(finger())) return;
    waiting_ = spot_for(finger());
    next();
}
void obj_tap_errand::next() {
    if (waiting_ && go(*waiting_)) waiting_ = {};
}
