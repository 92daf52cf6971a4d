// One scene after the other.
#include "framework/stage_curtain.h"

#include "core/sounds.h"
#include "engine/graphics/draw.h"
#include "framework/screen_frame.h"
#include "framework/win_show/win_show.h"

#include <algorithm>

namespace {
constexpr int longest_wait = 2 * second;
}

void obj_stage_curtain::show(const std::function<void()>& build) {
    if (scene_since_)
        clear_scene();
    else
        scene_since_ = World::next_serial();
    build();
}

void obj_stage_curtain::clear_scene() const {
    const auto clear = [&](Instance& one) {
        const bool is_spared = std::ranges::count(spared_, &one, &Ref<Instance>::get) > 0;
        const bool stays = one.persistent || &one == this || one.as<obj_won_level>() || is_spared;
        if (one.serial() >= scene_since_ && one.depth > buttons_depth && !stays) destroy(one);
    };
    for (auto* one : World::inactive(Instance::static_kind())) clear(*one);
    for (auto& one : all<Instance>()) clear(one);
}

void obj_stage_curtain::change(std::function<void()> build) {
    if (is_moving()) return;
    if (exists<obj_controller_reward_show>()) return show(build); // the won level hides the change
    build_ = std::move(build);
    alpha = 1;
    const auto animations = skeleton().animations();
    skeleton().play(animations.empty() ? "action" : animations.front());
    if (!sound.empty()) global::sm->play_file(sound);
}

void obj_stage_curtain::swap() {
    if (const auto build = std::exchange(build_, {})) show(build);
}
/// It stays closed while other threads read what the new scene shows.
void obj_stage_curtain::cover() {
    if (!build_) return;
    swap();
    let_pictures_come_late(true);
    skeleton().speed = 0;
    waits_ = longest_wait;
}
void obj_stage_curtain::step() {
    if (waits_ > 0 && (all_pictures_came() || --waits_ == 0)) uncover();
}
void obj_stage_curtain::uncover() {
    let_pictures_come_late(false);
    skeleton().speed = 1;
    waits_ = 0;
}
void obj_stage_curtain::room_end(bool) {
    if (waits_ > 0) uncover();
}

void obj_stage_curtain::pose_ready() {
    if (covers_at >= 0 && skeleton().passed(covers_at)) cover();
}
void obj_stage_curtain::animation_event(std::string_view name, int) {
    if (name == "closed") cover();
}
void obj_stage_curtain::animation_end(std::string_view, int) {
    swap(); // also when its picture never reaches that moment
    alpha = 0;
}
