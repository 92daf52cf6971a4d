// Skins and facing.
#include "framework/looks.h"

#include "core/remote.h"

#include <cmath>

std::string_view worn_skin(const Animal& animal) {
    return global::daily_rewards_on ? get_animation_skin_name_for_skin(animal.data.selected_skin) : "default";
}

Point bone_place(const Instance& who, std::string_view bone) {
    const auto there = who.skeleton().bone(bone, who.placement());
    return there ? Point{there->x, there->y} : who.place();
}

void lift_off(Instance& who, double height, double turn) {
    constexpr std::string_view animal = "whole"; // all of it but the shadow
    Skeleton& skeleton = who.skeleton();
    const auto there = skeleton.bone(animal, who.placement());
    if (!there || (height == 0 && turn == 0)) return;
    skeleton.put_bone(animal, who.placement(), {there->x, there->y - height});
    auto turned = *skeleton.bone_in_parent(animal);
    turned.angle += turn;
    skeleton.set_bone(animal, turned);
}

namespace {
/// "o1_walk" with the other side's number; other names stay as they are.
std::string from_side(std::string_view animation, char side) {
    std::string name(animation);
    if (name.size() > 1 && name[0] == 'o' && (name[1] == '1' || name[1] == '2')) name[1] = side;
    return name;
}
}

void turn(Instance& who, Point to, bool drawn_to_the_right) {
    Skeleton& skeleton = who.skeleton();
    skeleton.keep_playing(from_side(skeleton.animation(), to.y < who.y ? '2' : '1'));
    const bool goes_right = to.x > who.x;
    who.xscale = std::abs(who.xscale) * (goes_right == drawn_to_the_right ? 1 : -1);
}

std::string from_side_of(const Instance& who, std::string_view animation) {
    return from_side(animation, who.skeleton().animation().starts_with("o2") ? '2' : '1');
}
void right_anim(Instance& who, std::string_view animation) {
    who.skeleton().keep_playing(from_side_of(who, animation));
}
void out_of_step(Instance& who) {
    Skeleton& skeleton = who.skeleton();
    if (skeleton.frame() == 0) skeleton.set_frame(std::fmod(std::abs(7 * who.x + 3 * who.y), skeleton.frames()));
}
