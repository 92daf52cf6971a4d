// Which animal has set its mind on what, so that two do not run for the same crumb.
#pragma once

#include "engine/world/hits.h"

/// An animal remembers what it has claimed, and that is all: a thing is free while no living animal remembers it. So a
/// claim ends by itself when either of them goes.
///
///     struct obj_duck : Object<obj_duck> {
///         Ref<obj_crumb> wheat;
///         void step() override {
///             if (!wheat && claim(*this, &obj_duck::wheat, [](auto& crumb) { return crumb.has_landed(); }))
///                 run_to(wheat->place());
///         }
///         void scared() { wheat = {}; } // and another duck may have it
///     };
template <class T, class Animal> bool is_free(const T& thing, Ref<T> Animal::*claimed) {
    for (auto& one : all<Animal>())
        if (one.*claimed == &thing) return false;
    return true;
}

/// Claims the nearest one that is free and ready; null when there is none.
template <class T, class Animal, class Test> T* claim(Animal& who, Ref<T> Animal::*claimed, Test ready) {
    const auto free = [&](T& thing) { return ready(thing) && is_free(thing, claimed); };
    const auto found = nearest_first<T>(who.place(), free);
    if (found.empty()) return nullptr;
    who.*claimed = *found.front();
    return found.front();
}
