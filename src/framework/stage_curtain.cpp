// One scene after the other.
#include "framework/stage_curtain.h"

#include "core/sounds.h"
#include "framework/screen_frame.h"

void obj_stage_curtain::show(const std::function<void()>& build) {
    if (scene_since_)
        clear_scene();
    else
        scene_since_ = World::next_serial();
    build();
}

void obj_stage_curtain::clear_scene() const {
    const auto clear = [&](Instance& one) {
        if (one.serial() >= scene_since_ && one.depth > buttons_depth && !one.persistent && &one != this) destroy(one);
    };
    for (auto* one : World::inactive(Instance::static_kind())) clear(*one);
    for (auto& one : all<Instance>()) clear(one);
}

void obj_stage_curtain::change(std::function<void()> build) {
    if (is_moving()) return;
    build_ = std::move(build);
    visible = true;
    const auto animations = skeleton().animations();
    skeleton().play(animations.empty() ? "action" : animations.front());
    if (!sound.empty()) global::sm->play_file(sound);
}

void obj_stage_curtain::swap() {
    if (const auto build = std::exchange(build_, {})) show(build);
}
void obj_stage_curtain::pose_ready() {
    if (covers_at >= 0 && skeleton().passed(covers_at)) swap();
}
void obj_stage_curtain::animation_event(std::string_view name, int) {
    if (name == "closed") swap();
}
void obj_stage_curtain::animation_end(std::string_view, int) {
    swap(); // also when its picture lacks the moment
    visible = false;
}
