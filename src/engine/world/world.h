// The world: rooms, the instances in them, and the order in which a step happens.
#pragma once

#include "engine/math/random.h"
#include "engine/world/instance.h"

#include <functional>
#include <iterator>
#include <utility>

// --- making, finding and removing objects -----------------------------------------------------------------------

/// Runs the object's create() and gives it back; its first step comes after the present event.
template <class T> T& create(double x, double y, double depth = 0);
/// The same for a kind of another floor, by its name. An unknown name is logged as a fault and gives null.
Instance* create_named(std::string_view kind, double x, double y, double depth = 0);
/// Gone for every query and Ref at once. Its memory lives until the frame ends, so a running handler may finish.
void destroy(Instance&);
template <class T> void destroy_all();

/// A deactivated object neither runs nor shows, and no query finds it. Activated, it has its old place in the order.
void deactivate(Instance&);
void activate(Instance&);
template <class T> void deactivate_all();
template <class T> void activate_all();

/// An instance that may be gone: empty once it is destroyed or its room was left.
template <class T> class Ref;

/// for (auto& duck : all<obj_duck>()): derived kinds too, in creation order. Creating and destroying meanwhile is fine;
/// what is created meanwhile is not visited.
template <class T> class Live;
template <class T> Live<T> all() { return {}; }
template <class T> int count();
template <class T> bool exists();
template <class T> T* first();
template <class T> T* last();
template <class T> T* nth(int);
template <class T> T* nearest(Point);
template <class T> T* any_one();

// --- rooms ------------------------------------------------------------------------------------------------------

/// A row of the rooms' table. It adds itself: `const Room rm_pond{"rm_pond", [] { create<obj_pond>(512, 287); }};`
struct Room {
    Room(std::string_view name, std::function<void()> set_up);
    Room(const Room&) = delete;

    const std::string_view name;
    const std::function<void()> set_up;
};
const Room* find_room(std::string_view name);
const std::vector<const Room*>& all_rooms();

const Room* current_room();
/// After the present step; the last request wins. A held room is resumed as it was.
void go_to_room(const Room&);
/// Goes there and keeps the present room as it is: objects, timers, particles, sounds.
void hold_and_go_to_room(const Room&);
void restart_room();
/// Lets go of a held room; its objects vanish without being told.
void drop_held_room(const Room&);
bool is_held(const Room&);

// --- steps ------------------------------------------------------------------------------------------------------

namespace world {
std::uint64_t now(); // steps since the start
void step();
/// Without the screen layer it is a picture of the room, for a surface.
void draw(bool with_screen_layer = true);
/// Removes everything, as before the first room. For tests and the end of the game.
void clear();

/// Runs at the start of each step, before any object: this is where touches are handed out.
void before_steps(std::function<void()>);
/// Runs for each room before its own set_up.
void before_rooms(std::function<void()>);
/// Runs when a room has started and all its objects know it.
void after_rooms(std::function<void()>);
}

/// Calls `meet` in every step for each pair of the two kinds whose boxes touch, after the motion.
/// At namespace scope: `const Meeting apples{&obj_apple::hits};` with void obj_apple::hits(obj_pig&).
class Meeting {
  public:
    template <class A, class B> explicit Meeting(void (A::*meet)(B&));

    struct Row {
        Kind &one, &other;
        std::function<void(Instance&, Instance&)> meet;
    };
};

#include "engine/world/world_inline.h"
