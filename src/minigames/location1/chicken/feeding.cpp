// Hungry hens in the yard: the child scatters grain, and they run for it.
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "framework/controller.h"
#include "framework/props.h"
#include "framework/win_show/win_show.h"
#include "minigames/location1/chicken/chicken.h"

#include <fmt/format.h>

namespace {
/// Falls out of the hand and lies on the ground until it is eaten up.
struct obj_chickenMini1Seed : Object<obj_chickenMini1Seed> {
    double fall_delta = 70; // down to where it lands
    double hp = 50;         // how much of it is left
    int eaters = 0;         // at most two

    bool lies() const { return fall_speed_ == 0; }

    void create() override;
    void step() override;

  private:
    double fall_speed_ = 1;
};

struct obj_miniChicken : Object<obj_miniChicken, obj_chicken> {
    void step() override;

  private:
    void look_for_grain();
    void go_and_eat(obj_chickenMini1Seed&);
    Ref<obj_chickenMini1Seed> my_seed_;
    bool eats_ = false;
};

/// A hand full of grain. It opens where the child lets it go, or where a tap sent it.
struct obj_miniFeedHand : Object<obj_miniFeedHand, obj_dragable> {
    void bring_to(Point spot);

    void create() override;
    void step() override;
    Point held_place(Point wanted) const override;
    bool released() override;
    void came_home() override { open(); }
    void destroyed() override;

  private:
    void open();
    bool is_open_ = false;
};

struct obj_seedsBag : Object<obj_seedsBag, mtObj> {
    void create() override { set_picture(load_sprite("sprites/obj_seedsBag.png")); }
    void step() override;
    /// Puts a handful of grain under the finger.
    void press() override;

  private:
    Wobble wobble_;
};

/// Tap the yard, and a hand comes out of the bag to that spot.
struct obj_hand_placer : Object<obj_hand_placer, obj_tap_errand> {
    std::optional<Point> spot_for(Point tap) override;
    bool go(Point spot) override;
};

/// Where grain may lie: beside the bag, so that the hens can be seen eating.
Box yard() {
    const Point from = view_point(25, 36), to = view_point(77, 85);
    return {from.x, from.y, to.x, to.y};
}
/// Grain falls a little way, so the hand may also be held above the far end of the yard.
bool is_over_yard(Point hand) { return yard().has(hand) || yard().has(hand + Point{0, 70}); }

struct obj_controller_chiken_game1 : Object<obj_controller_chiken_game1, obj_parrent_game_controller> {
    void create() override {
        Base::create();
        max_progress = 8;
        show_shrub();
        const Box view = view_box();
        ::create<obj_hand_placer>(1, 1);
        ::create<obj_seedsBag>(view.left + 164, view.bottom - 84, -room_height);
        Point queue{view.right + 60, 235}; // along the fence
        for (const int kind : {1, 2, 2, 2, 3, 3, 4, 4}) {
            auto& hen = ::create<obj_miniChicken>(queue.x, queue.y);
            queue = queue + Point{95, random_real(-20, 20)};
            hen.zone = {0.25 * room_width, 0.46 * room_height, 0.88 * room_width, 0.82 * room_height};
            hen.be(kind);
            hen.run_to(hen.free_place(), 4 * hen.move_speed, "Run", [&hen] { hen.rest(random_int(10, 60)); });
        }
        say("g5_hens_feed");
    }

    /// The first hint comes out of the bag, to show where the grain is; later ones show that a tap is enough.
    Hint idle_hint() override {
        if (exists<obj_miniFeedHand>()) return {};
        const Box field = yard();
        if (global::progress > 0 && one_in(2))
            return {.from = Point{random_real(field.left, field.right), random_real(field.top, field.bottom)}};
        return {.gesture = Hint::drag,
                .from = {first<obj_seedsBag>(), {0, -40}},
                .to = view_point(45, 70), // before the hens, not on their faces
                .brings = load_sprite("sprites/spr_chicken_mini1_seed_0.png", {.xo = 30, .yo = 38}), // over the finger
                .brings_size = 1.2};
    }
};
const MinigameRoom rm_chicken_game1{"rm_chicken_game1", "chicken", 1,
                                    [] { create<obj_controller_chiken_game1>(0, 0); }};

// --- a handful of grain -----------------------------------------------------------------------------------------
void obj_seedsBag::press() {
    wobble_.start();
    if (exists<obj_miniFeedHand>()) return;
    global::sm->play_file("game/snd_chickens_mini1_grain", {.overlap = true});
    give(mt_devId_p, ::create<obj_miniFeedHand>(finger().x, finger().y));
}
void obj_seedsBag::step() {
    xscale = wobble_.step(0.1);
    yscale = 2 - xscale;
}

std::optional<Point> obj_hand_placer::spot_for(Point tap) {
    if (first<obj_seedsBag>()->bounds().has(tap) || !is_over_yard(tap)) return {};
    return tap;
}
bool obj_hand_placer::go(Point spot) {
    if (exists<obj_miniFeedHand>()) return false;
    const Point bag = first<obj_seedsBag>()->place() + Point{random_real(-45, 45), random_real(-30, 30)};
    ::create<obj_miniFeedHand>(bag.x, bag.y).bring_to(spot);
    return true;
}

void obj_miniFeedHand::create() {
    set_picture(load_sprite("sprites/spr_feed_hand1.png"));
    depth = held_depth = buttons_depth + 1;
    spd = a_step(30);
}
void obj_miniFeedHand::bring_to(Point spot) {
    fly_to(spot, [this] { open(); });
}
Point obj_miniFeedHand::held_place(Point wanted) const {
    Box zone = yard();
    zone.top = view_point(0, 30).y;
    return clear_place(wanted, zone);
}
bool obj_miniFeedHand::released() {
    if (is_over_yard(place()))
        open();
    else
        destroy(*this);
    return true;
}
void obj_miniFeedHand::open() {
    is_open_ = true;
    can_drag = false;
    set_picture(load_sprite("sprites/spr_feed_hand2.png"));
    if (exists<obj_controller_reward_show>()) return;
    global::sm->play_file("game/snd_chickens_mini1_grain", {.overlap = true});
    auto& seed = ::create<obj_chickenMini1Seed>(x, y, -1);
    if (y > view_point(0, 70).y) seed.fall_delta = 15;
    minigame()->helped();
}
void obj_miniFeedHand::step() {
    Base::step();
    if (is_open_ && obj_disapear(*this, 0.08)) destroy(*this);
}
void obj_miniFeedHand::destroyed() { first<obj_hand_placer>()->next(); }

// --- grain ------------------------------------------------------------------------------------------------------
void obj_chickenMini1Seed::create() {
    set_picture(load_sprite(fmt::format("sprites/spr_chicken_mini1_seed_{}.png", random_int(0, 5))));
}
void obj_chickenMini1Seed::step() {
    if (!lies()) {
        y += fall_speed_++ - random_real(1, 2);
        angle += 30 + random_int(1, 15);
        if (y <= ystart + fall_delta) return;
        fall_speed_ = angle = 0;
        set_picture(load_sprite(fmt::format("sprites/spr_chicken_mini1_grain_{}.png", random_int(0, 2))));
    }
    if (less(hp, 50)) obj_disapear(*this, 0.003);
    if (!at_most(hp, 0)) return;
    minigame()->success();
    destroy(*this);
}

void obj_miniChicken::step() {
    Base::step();
    if (way_.walking() && one_in(251)) cluck();
    if (!eats_ && !my_seed_) look_for_grain();
    if (!eats_) return;
    if (my_seed_) {
        my_seed_->hp -= 0.2;
    } else {
        eats_ = false;
        rest(random_int(0, 30));
    }
}
void obj_miniChicken::look_for_grain() {
    for (auto& seed : all<obj_chickenMini1Seed>())
        if (seed.lies() && seed.eaters < 2 && distance(place(), seed.place()) <= 200) return go_and_eat(seed);
}
void obj_miniChicken::go_and_eat(obj_chickenMini1Seed& seed) {
    my_seed_ = seed;
    cluck();
    // The second hen comes to the other side.
    bool on_the_right = x > seed.x;
    for (auto& other : all<obj_miniChicken>())
        if (&other != this && other.my_seed_ == &seed) on_the_right = other.way_.target().x < seed.x;
    ++seed.eaters;
    const Point there = seed.place();
    run_to(there + Point{on_the_right ? 66.0 : -66.0, 0}, 2.5 * move_speed, "Run", [this, there] {
        eats_ = true;
        peck_at(there);
    });
}
}
