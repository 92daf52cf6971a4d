// How the scene answers a touch that the game has no use for: animals and large things always respond; nothing counts.
#pragma once

#include "core/touch.h"

#include <functional>
#include <string>

/// A touch that changes nothing makes the animal or the large thing that a child sees there wobble. The animal calls,
/// the thing knocks. No game needs a line for it; one that knows a better answer says so when it makes the creature:
///
///     has_manners(*this, {.voice = "cat"});                                   // a kitten in the duck's game
///     has_manners(*this, {.touched = [this] { skeleton().play("laugh"); }});
///     has_manners(terrarium, {}); // a thing to touch, though it is as wide as a wall, or as small as a hammer
struct Manners {
    std::string voice = {};             // the animal whose calls it has; otherwise the name of its kind decides
    std::function<void()> touched = {}; // in place of wobble and call
};
void has_manners(Instance&, Manners);

/// The animal or the large thing that a child sees at this place of the room, or null.
Instance* who_is_at(Point);

/// It calls, if it is an animal; false for a thing.
bool greet(const Instance&);
/// It wobbles and calls, or knocks if it is a thing: the answer to a touch that changes nothing.
void answer_touch(Instance& who);

/// It was brought something while it wishes for something else: it wobbles and calls softly, or knocks if it is a
/// thing. The right thing is never refused, however clumsily it is brought.
void refuse(Instance& who);

/// What is seen and heard, to find out whether something has changed it.
struct Impression {
    static Impression now();
    bool operator==(const Impression&) const = default;
    std::size_t look = 0;
    int sounds = 0;
};

/// One in each minigame. It hears of a touch before all others, and checks afterwards whether that did anything. It
/// also counts touches, so that help comes to a child who touches in vain.
struct obj_answers : Object<obj_answers, mtObj> {
    bool things_answer = true; // in the yard only those who were given manners do

    void create() override;
    void global_press() override;
    void begin_step() override;
    void draw() const override {}
    Point touched_at() const { return touched_at_; }

  private:
    Ref<Instance> touched_;
    Point touched_at_; // last
    Impression before_;
};

/// The one that a child touched last, or null. For hints: the hand shows what to do with that very piece.
///
///     auto* sack = touched_one<obj_sack>();
///     if (!sack) sack = any_one<obj_sack>();
template <class T> T* touched_one() {
    const auto* answers = first<obj_answers>();
    for (auto& one : all<T>())
        if (answers && one.bounds().has(answers->touched_at())) return &one;
    return nullptr;
}
