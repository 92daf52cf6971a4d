// The pose: animations laid over each other, and where that puts the bones.
#include "engine/skeleton/skeleton_state.h"

#include <utility>

// Turns the playing tracks into bone transforms, in two stages that share `values`, a flat list of
// bone properties. pose() starts from rest and lets the tracks overwrite what they move, in order.
// bones() later makes the matrices in `world` from it, but only if `moved` is set, so code that
// writes to `values` must set that flag too. The functions for single bones read and write the
// same list, which is why a bone set by hand keeps its place only until the next pose().
Affine operator*(const Affine& l, const Affine& r) {
    return {l.a * r.a + l.c * r.b, l.b * r.a + l.d * r.b,       l.a * r.c + l.c * r.d,
            l.b * r.c + l.d * r.d, l.a * r.x + l.c * r.y + l.x, l.b * r.x + l.d * r.y + l.y};
}
// Inverts the transform through its determinant. With a = d = 2, b = c = 0 and x = 10, y = 0, the
// point (14, 6) goes back to (2, 3). A transform squashed flat has no inverse and gives a default
// point instead of a division by zero.
Point Affine::back(Point p) const {
    const double area = a * d - b * c, px = p.x - x, py = p.y - y;
    return area == 0 ? Point{} : Point{(d * px - c * py) / area, (a * py - b * px) / area};
}

// --- the animations' part ---------------------------------------------------------------------------------------

void Skeleton::State::pose() {
    values = data.rest;
    attachments = data.shown_at_rest;
    order = nullptr;
    moved = true;
    for (const Track& track : tracks) {
        if (!track.animation) continue;
        apply(track, data, values);
        const auto& animation = *track.animation;
        const double frame = track.head.frame();
        // Attachments switch and never blend, so frame 2.9 still reads row 2; with three changing
        // slots that row starts at index 6. Past the end the last row holds.
        const std::size_t row = std::min(int(frame), animation.rows - 1) * animation.changing.size();
        for (std::size_t i = 0; i < animation.changing.size(); ++i)
            attachments[animation.changing[i]] = animation.attachments[row + i];
        // The last key reached wins, so the keys must be sorted by frame. Before its first key a
        // track leaves the order of the tracks below it alone.
        for (const auto& key : animation.orders)
            if (key.frame <= frame) order = &key.slots;
    }
}

void Skeleton::State::apply(const Track& track, const SkeletonData& data, std::vector<float>& values) {
    if (!track.animation) return;
    const auto& animation = *track.animation;
    const std::size_t count = animation.moving.size();
    const double frame = track.head.frame();
    const int row = std::min(int(frame), animation.rows - 1);
    const float* from = animation.numbers.data() + row * count;
    // The last row has no successor, so its share is 0 and nothing is read beyond the numbers. At
    // frame 2.25 a value going from 10 to 20 between rows 2 and 3 becomes 12.5.
    const float share = row + 1 < animation.rows ? float(frame - row) : 0;
    if (share == 0) {
        for (std::size_t i = 0; i < count; ++i) values[animation.moving[i]] = from[i];
    } else {
        for (std::size_t i = 0; i < count; ++i)
            values[animation.moving[i]] = from[i] + (from[count + i] - from[i]) * share;
    }
    // This also returns when `mix` is 0, which keeps the division below valid.
    if (track.mixed >= track.mix) return;
    const float mixed = float(track.mixed) / float(track.mix);
    for (const int i : track.mixing) {
        const float way = values[i] - track.mixed_from[i];
        // Turns take the short way round: from 350 to 10 the difference of -340 becomes 20, so
        // halfway is 360 and not 180. Note that `mixed_from` is indexed by property, not by
        // position in `mixing`.
        values[i] = track.mixed_from[i] + (data.is_turn(i) ? std::remainder(way, 360.0f) : way) * mixed;
    }
}

// --- bones ------------------------------------------------------------------------------------------------------

Affine Skeleton::State::local(int bone) const {
    const auto value = [&](SkeletonData::Property property) { return values[data.value(bone, property)]; };
    const float turn = value(SkeletonData::turn), xscale = value(SkeletonData::xscale),
                yscale = value(SkeletonData::yscale);
    Affine local{xscale, 0, 0, yscale, value(SkeletonData::x), value(SkeletonData::y)};
    if (turn == 0) return local;
    const float angle = turn * float(std::numbers::pi / 180), sine = std::sin(angle), cosine = std::cos(angle);
    local.a = cosine * xscale, local.b = sine * xscale;
    local.c = -sine * yscale, local.d = cosine * yscale;
    return local;
}

const std::vector<Affine>& Skeleton::State::bones() {
    if (!std::exchange(moved, false)) return world;
    world.resize(data.bones.size());
    // All bones need a place before the first aim, because an aim reads the matrices of its target
    // and its parent.
    place_bones(0);
    for (const auto& aim : data.aims) {
        const int parent = data.bones[aim.bone].parent;
        const Point at{world[aim.target].x, world[aim.target].y};
        // A bone's turn is relative to its parent, so the target has to be brought into the
        // parent's space before the angle is taken.
        const Point target = parent < 0 ? at : world[parent].back(at);
        const double x = target.x - values[data.value(aim.bone, SkeletonData::x)];
        const double y = target.y - values[data.value(aim.bone, SkeletonData::y)];
        values[data.value(aim.bone, SkeletonData::turn)] = float(std::atan2(y, x) * 180 / std::numbers::pi);
        // Bones from here on are placed again, so children follow the turn and later aims see the
        // result of earlier ones.
        place_bones(aim.bone);
    }
    return world;
}

// Goes through the bones by index and relies on parents standing before their children. Bones
// before `first` keep their matrices.
void Skeleton::State::place_bones(int first) {
    for (int i = first; i < int(world.size()); ++i) {
        const int parent = data.bones[i].parent;
        world[i] = parent < 0 ? local(i) : world[parent] * local(i);
    }
}

Affine Skeleton::State::to_room(const Placement& at) const {
    // The second axis is (0, -1) because y points up in the skeleton and down in the room.
    // Subtracting the placement's position below leaves the bare directions.
    const Point x = at.to_room({1, 0}), y = at.to_room({0, -1}), root = at.to_room(data.origin - picture.origin());
    return {float(x.x - at.x), float(x.y - at.y), float(y.x - at.x), float(y.y - at.y), float(root.x), float(root.y)};
}

std::vector<std::string_view> Skeleton::bones() const {
    std::vector<std::string_view> names;
    for (const auto& bone : state_->data.bones) names.push_back(bone.name);
    return names;
}

std::optional<BonePlace> Skeleton::bone_in_parent(std::string_view name) const {
    State& s = *state_;
    const int bone = find_name(s.data.bones, name);
    if (bone < 0) return {};
    s.bones(); // aims turn bones
    const auto value = [&](SkeletonData::Property property) { return s.values[s.data.value(bone, property)]; };
    return BonePlace{value(SkeletonData::x), value(SkeletonData::y), value(SkeletonData::turn),
                     value(SkeletonData::xscale), value(SkeletonData::yscale)};
}

void Skeleton::set_bone(std::string_view name, const BonePlace& in_parent) {
    State& s = *state_;
    const int bone = find_name(s.data.bones, name);
    if (bone < 0) return;
    // The order must match SkeletonData::Property, as the loop uses the position as the property.
    const double numbers[] = {in_parent.x, in_parent.y, in_parent.angle, in_parent.xscale, in_parent.yscale};
    for (int i = 0; i < SkeletonData::properties; ++i)
        s.values[s.data.value(bone, SkeletonData::Property(i))] = float(numbers[i]);
    s.moved = true;
}

void Skeleton::shift_bone(std::string_view name, double dx, double dy) {
    auto place = bone_in_parent(name);
    if (!place) return;
    place->x += dx, place->y += dy;
    set_bone(name, *place);
}

std::optional<BonePlace> Skeleton::bone(std::string_view name, const Placement& skeleton) const {
    const int bone = find_name(state_->data.bones, name);
    if (bone < 0) return {};
    const Affine at = state_->to_room(skeleton) * state_->bones()[bone];
    // A mirrored skeleton has mirrored bones, not bones that are turned around.
    const double sign = skeleton.xscale < 0 ? -1 : 1, xscale = sign * std::hypot(at.a, at.b);
    // The sign takes the mirroring out of the angle: a bone with a = -1 and b = 0 in a mirrored
    // skeleton has angle 0 and xscale -1, not angle 180.
    const double angle = std::atan2(-at.b * sign, at.a * sign) * 180 / std::numbers::pi;
    return BonePlace{at.x, at.y, angle, xscale, xscale == 0 ? 0 : (at.b * at.c - at.a * at.d) / xscale};
}

void Skeleton::put_bone(std::string_view name, const Placement& skeleton, Point in_room) {
    State& s = *state_;
    const int bone = find_name(s.data.bones, name);
    if (bone < 0) return;
    const int parent = s.data.bones[bone].parent;
    const Affine room = s.to_room(skeleton);
    // Without a parent, the skeleton's own space is the one that x and y are measured in. Turn and
    // scale stay as they are.
    const Point to = (parent < 0 ? room : room * s.bones()[parent]).back(in_room);
    s.values[s.data.value(bone, SkeletonData::x)] = float(to.x);
    s.values[s.data.value(bone, SkeletonData::y)] = float(to.y);
    s.moved = true;
}
