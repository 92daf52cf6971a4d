// Animals that wish for food in thought clouds, and the food that the child brings them.
#pragma once

#include "framework/cloud.h"
#include "framework/drag.h"
#include "framework/walkers.h"

/// Wanders. After each walk it thinks of the next food on its list, and eats only that; then it takes another walk
/// before it wants more. Foods are numbers that the minigame chooses, each lying in a heap:
///
///     struct obj_goat : Object<obj_goat, obj_wishing_animal> {
///         void create() override {
///             set_picture(load_sprite("games/goat/goat.json"));
///             Base::create();
///             cloud_offset = {-125, -170};
///             wish_for_all(3);
///         }
///         Point mouth() const override { return place() + Point{-100 * facing(), -50}; }
///     };
///     for (int n = 0; n < 3; ++n) create<obj_food_heap>(256 + 240 * n, 510).holds(n, cabbage_carrot_or_apple[n]);
///     Hint idle_hint() override { return wish_hint(); }
struct obj_wishing_animal : Object<obj_wishing_animal, obj_default_walking_animal> {
    std::vector<int> wanted_food_list;           // the next one first
    int shortest_wish = 140, longest_wish = 180; // how long it stands and thinks of it before it walks on
    double reach = 100;                          // food this near to its mouth counts as offered
    Ref<obj_games_cloud> my_cloud;
    Point cloud_offset{0, -150};  // while it looks to the left; the cloud turns with it
    Point cloud_scale{0.6, 0.75}; // room for one food

    /// Wishes for every food from 0 on, each once, in random order.
    void wish_for_all(int foods);
    /// The food that it thinks of now, or -1.
    int wanted_food() const;
    void start_eat(int food);
    /// It leaps for joy ("o1_joy") and calls: for fed(), once nothing is left to wish for.
    void rejoice();
    bool is_eating() const { return state_ == eating; }
    /// It stays for a while, so that the child can bring what it was shown.
    void wait_for_food() { rest(random_int(shortest_wish, longest_wish)); }
    /// 1 while it looks to the left, -1 to the right.
    double facing() const { return xscale < 0 ? -1 : 1; }

    // --- answered by the kind -----------------------------------------------------------------------------------
    virtual Point mouth() const { return place(); }
    /// How the food looks in its thoughts: like the heap's.
    virtual Picture picture_of(int food) const;
    /// Its animation for this food, as seen from the front.
    virtual std::string eating_animation(int /*food*/) { return "o1_eat"; }
    /// It has finished eating, which already counted as a success.
    virtual void fed() {}

    void create() override;
    void step() override;

  private:
    friend obj_wishing_animal* who_takes(int, const Instance&);
    enum { wandering, expecting, eating } state_ = wandering;
    bool wishes_for(int food) const;
    void think();
    bool hungry_ = false;
};

/// The animal that takes this piece of food where the child lets it go: at its mouth, anywhere on its body, or in its
/// thought. It stands still from then on: let the piece fly to its mouth() and call start_eat(). If it is brought to
/// somebody who thinks of something else, that one refuses it, and nobody takes it. Who has no wish just now only
/// wobbles and calls.
obj_wishing_animal* who_takes(int food, const Instance& piece);
/// Whoever thinks of this food waits. Call it in each step in which the child holds a piece.
void wait_for_held(int food);

/// A piece of food from a heap. Where nobody wants it, it flies back and is gone.
struct obj_wished_food : Object<obj_wished_food, obj_dragable> {
    int food_ind = 0;
    double mouth_spd = 7; // speed of its flight into a mouth

    bool released() override;
    void came_home() override { destroy(*this); }
    void step() override;
    void draw() const override;
};

/// Puts a piece of its food under the finger, one at a time.
struct obj_food_heap : Object<obj_food_heap, mtObj> {
    int food_ind = 0;
    Picture food;
    double food_scale = 1;

    void holds(int which, Picture piece) { food_ind = which, food = std::move(piece); }
    /// Override it to hand out food of another kind.
    virtual obj_wished_food& piece() { return ::create<obj_wished_food>(x, y, depth - 1); }

    void press() override;
};

/// Leads from the heap to an animal that thinks of its food now and waits for it.
Hint wish_hint();
