// How animals look: which skin they wear, from which side they are seen, where their bones are.
#pragma once

#include "core/animals.h"
#include "engine/world/world.h"

#include <string>

/// "skin" or "default". Duck, dog and horse wear a new look as soon as it is won, until the child chooses another.
std::string_view worn_skin(const Animal&);
inline std::string_view worn_skin(std::string_view animal) { return worn_skin(*get_stc_by_animal_name(animal)); }

/// Where one of its bones is in the room, such as a mouth or a paw. Without such a bone it is the object's own place.
///
///     food.fly_to(bone_place(*this, "muzzle"));
Point bone_place(const Instance&, std::string_view bone);

/// Raises an animal above its shadow, and turns it around its feet by so many degrees. Call it in pose_ready().
void lift_off(Instance&, double height, double turn = 0);

// Skeletons that hold both sides of an animal call its animations "o1_walk" when it comes and "o2_walk" when it goes.

/// Turns the animal toward a point. It is drawn facing left, as most are, or right.
void turn(Instance&, Point to, bool drawn_to_the_right = false);
/// Plays "o1_eat" or "o2_eat", whichever side is seen now.
void right_anim(Instance&, std::string_view animation);
/// Who has just begun a motion is somewhere in the middle of it, depending on the place, so that a herd does not move
/// in step.
void out_of_step(Instance&);
/// Its name, for play_then().
std::string from_side_of(const Instance&, std::string_view animation);
