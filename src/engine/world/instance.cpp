// What an object knows about itself: its picture, its box, its path.
#include "engine/world/instance.h"

#include "engine/graphics/draw.h"
#include "engine/world/world.h"

Alarm& Alarm::operator=(double steps) {
    left_ = steps < 0 ? -1 : std::max(int(steps), 1);
    set_in_ = world::now();
    return *this;
}

Instance::~Instance() { end_life(); }

void Instance::end_life() {
    if (!life_) return;
    life_->instance = nullptr;
    if (life_->watchers == 0) delete life_;
    life_ = nullptr;
}

Kind& Instance::static_kind() {
    static Kind kind{"instance", nullptr, nullptr};
    return kind;
}

void Instance::set_picture(Picture picture) {
    if (picture == picture_) {
        picture_ = std::move(picture); // it may have another origin
        if (skeleton_) skeleton_->set_origin(picture_.origin());
        return;
    }
    picture_ = std::move(picture);
    frame = 0;
    skeleton_.reset();
    thens_.clear();
    if (has_skeleton()) skeleton();
}

Skeleton& Instance::skeleton() {
    if (!skeleton_) skeleton_ = std::make_unique<Skeleton>(picture_);
    return *skeleton_;
}
const Skeleton& Instance::skeleton() const { return const_cast<Instance*>(this)->skeleton(); }

void Instance::play_then(std::string_view animation, std::function<void()> then, int track) {
    skeleton().play(animation, track);
    take_then(track);
    thens_.push_back({std::string(animation), track, std::move(then)});
}
Instance::Then Instance::take_then(int track) {
    const auto found = std::ranges::find(thens_, track, &Then::track);
    if (found == thens_.end()) return {};
    Then taken = std::move(*found);
    thens_.erase(found);
    return taken;
}
void Instance::tell_end(std::string_view animation, int track) {
    const Then then = take_then(track);
    animation_end(animation, track);
    if (active_ && then.what && then.animation == animation) then.what();
}

double Instance::width() const { return std::abs(picture_.width() * xscale); }
double Instance::height() const { return std::abs(picture_.height() * yscale); }

Box Instance::bounds() const {
    if (!hit_box && has_skeleton()) {
        if (const Box pose = skeleton().bounds(placement()); !pose.empty()) return pose;
    }
    const Box box = hit_box ? *hit_box : picture_.box();
    const Placement here = placement();
    const Point corner = here.to_room({box.left, box.top});
    Box all{corner.x, corner.y, corner.x, corner.y};
    for (const Point p : {Point{box.right, box.top}, {box.right, box.bottom}, {box.left, box.bottom}})
        all = all.with(here.to_room(p));
    return all;
}

void Instance::follow(Path path, double speed) {
    path_ = std::move(path);
    path_speed_ = path_.empty() ? 0 : speed;
    path_position = speed < 0 ? 1 : 0;
}
void Instance::leave_path() { path_speed_ = 0; }

void Instance::draw_at(const Placement& there, Ink ink) const {
    if (has_skeleton())
        draw_skeleton(skeleton(), there, ink);
    else
        draw_picture(picture_, frame, there, ink);
}
