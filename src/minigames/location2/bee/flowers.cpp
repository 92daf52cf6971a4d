// Flowers for the bees: give a bud earth from the shovel and it blooms, and a bee comes to gather.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "engine/world/hits.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/help_hand.h"
#include "framework/props.h"
#include "framework/walkers.h"

namespace {
constexpr GameFolder folder{"games/tesk_2/bee/mini2/spr_bee_mini2_", "game/tesk_2/bee/"};
constexpr int max_flowers = 8;

// Its animation is part of its state: it grows in "action_0", waits as a bud in "idle_0", is fed,
// opens in "action_1" and calls a bee in "idle_1". When the bee is done it sets disapear, and the
// flower fades and is destroyed.
struct obj_bee_flower : Object<obj_bee_flower, mtObj> {
    bool can_action = true;       // it still needs earth
    bool bee_moving_here = false; // or is already there
    bool disapear = false;

    // can_action is already true while the flower grows, so the animation must be checked too, or
    // it could be fed before it is a bud.
    bool is_bud() const { return can_action && skeleton().animation() == "idle_0"; }
    // The offset follows the scale: at 1.3 the blossom is 83.2 above the flower's place.
    Point blossom() const { return place() - Point{0, 64 * yscale}; }
    void feed();

    void create() override;
    void press() override;
    void step() override;
    void on_alarm(int) override;
};

// alarm[0] has two meanings: for a wandering bee it ends the rest, for a working one it ends the
// work. While coming it is off, and path_end() takes over.
struct obj_bee : Object<obj_bee> {
    enum { wandering, coming, working } state = wandering;

    void fly_to(obj_bee_flower&);

    void create() override;
    void step() override { depth = -y - 100; }
    void on_alarm(int) override;
    void path_end() override;

  private:
    void fly(Point to);
    void wander();
    void finish();
    Ref<obj_bee_flower> flower_;
    // Target of the latest flight. wander() has it compared between bees, so they spread by where
    // they are going.
    Point to_;
};

/// Stuck in the bag of earth, so it is full whenever it is taken out.
struct obj_bee_shovel : Object<obj_bee_shovel, obj_dragable> {
    Picture empty_one, full_one, digging;
    bool full = false;

    // False while digging too, as dig() clears can_drag. The bag, a tapped flower and the hint all
    // ask this first, so none of them disturbs a shovel at work.
    bool is_home() const { return can_drag && !mouse_down && place() == home(); }
    void send_to(obj_bee_flower&);

    void create() override;
    void step() override;
    void pressed() override;
    /// Held by its handle, wherever the child grabbed it, so that the finger hides neither earth nor bud.
    Point held_place(Point) const override { return clear_place(finger() - Point{55, 0}); }
    bool released() override;

  private:
    void fill(bool);
    void dig(obj_bee_flower&);
    // The depth it was created with, one more than the bag's, which puts it behind the bag.
    double depth_in_bag_ = 0;
};

struct obj_bee_mini2_manure_bag : Object<obj_bee_mini2_manure_bag, mtObj> {
    void create() override { set_picture(folder.picture("manure_bag")); }
    void press() override {
        if (auto& shovel = *first<obj_bee_shovel>(); shovel.is_home()) give(mt_devId_p, shovel);
    }
};

struct obj_controller_bee_game2 : Object<obj_controller_bee_game2, obj_parrent_game_controller> {
    LastingSound fly{folder.sound("fly")}, action{folder.sound("action")};

    /// As many flowers as there is room for, up to eight.
    void fill_meadow() const;

    void create() override;
    void step() override;
    Hint idle_hint() override;
};
const MinigameRoom rm_bee_game2{"rm_bee_game2", "bee", 2, [] { create<obj_controller_bee_game2>(0, 0); }};

// --- the meadow -------------------------------------------------------------------------------------------------
void obj_controller_bee_game2::create() {
    Base::create();
    max_progress = 8;
    const auto& bag = ::create<obj_bee_mini2_manure_bag>(100, 515, buttons_depth + 10);
    ::create<obj_bee_shovel>(110, 475, bag.depth + 1);
    for (int n = 0; n < 3; ++n) ::create<obj_bee>(300 + random_int(-100, 100), 300 + random_int(-100, 100));
    fill_meadow();
    say("bees_g2_1_new");
}

// Both sounds can play together: with one bee working and two flying, each call finds a match. A
// bee on its way to a flower counts as flying.
void obj_controller_bee_game2::step() {
    const auto any = [](bool at_work) {
        for (const auto& bee : all<obj_bee>())
            if ((bee.state == obj_bee::working) == at_work) return true;
        return false;
    };
    fly.play(any(false));
    action.play(any(true));
}

void obj_controller_bee_game2::fill_meadow() const {
    const auto is_free = [](Point p) {
        const Box around = Box::around(p, 200, 200);
        // Fading flowers still take up their place here, although the count below leaves them out.
        // A replacement can therefore grow at once, but only somewhere else.
        for (const auto& flower : all<obj_bee_flower>())
            if (around.touches(flower.bounds())) return false;
        return true;
    };
    int flowers = 0;
    for (const auto& flower : all<obj_bee_flower>()) flowers += !flower.disapear;
    // Gives up after 21 misses in a row, or 20 after a flower was planted, since ++tries follows
    // the reset to 0. A full meadow thus cannot hang the loop.
    for (int tries = 0; flowers < max_flowers && tries <= 20; ++tries) {
        const Point there{room_width / 2 + random_int(-230, 380), room_height / 2 + random_int(-35, 225)};
        if (!is_free(there)) continue;
        ::create<obj_bee_flower>(there.x, there.y, -there.y);
        ++flowers, tries = 0;
    }
}

Hint obj_controller_bee_game2::idle_hint() {
    auto& shovel = *first<obj_bee_shovel>();
    std::vector<obj_bee_flower*> buds;
    for (auto& flower : all<obj_bee_flower>())
        if (flower.is_bud()) buds.push_back(&flower);
    if (buds.empty() || !shovel.is_home()) return {};
    auto& bud = *choose_from(buds);
    if (one_in(2)) return {.gesture = Hint::tap, .from = {bud, {0, -40}}};
    // The same offset at both ends makes the hand cover exactly the way from shovel to bud, so the
    // shovel's own place ends on the bud's.
    const Point handle{55, -66};
    return {.gesture = Hint::drag, .from = {shovel, handle}, .to = {bud, handle}, .carries = true};
}

// --- flowers ----------------------------------------------------------------------------------------------------
void obj_bee_flower::create() {
    set_picture(folder.picture("flower_{}", random_int(0, 6)));
    xscale = yscale = 1.3;
    alpha = 0;
    folder.play("cvetochki_0_action_0");
    play_then("action_0", [this] { skeleton().play("idle_0"); });
}
void obj_bee_flower::feed() {
    // Cleared at once, not when it blooms, so that a second load or tap in the next three seconds
    // does nothing.
    can_action = false;
    skeleton().play("fed");
    alarm[0] = 3 * second;
}
void obj_bee_flower::on_alarm(int) {
    folder.play("cvetochki_0_action_1");
    play_then("action_1", [this] { skeleton().play("idle_1"); });
}
void obj_bee_flower::press() {
    // One touch can do both: the bee answers, and a flower that still needs earth calls the shovel
    // as well.
    if (auto* bee = who_is_at(finger()); bee && bee->as<obj_bee>()) answer_touch(*bee); // it sits in front
    if (can_action) first<obj_bee_shovel>()->send_to(*this);
}
void obj_bee_flower::step() {
    if (disapear) {
        if (!obj_disapear(*this)) return;
        destroy(*this);
        // The spot is free only now, so the meadow is filled again, in case finish() found no room
        // for a replacement.
        return first<obj_controller_bee_game2>()->fill_meadow();
    }
    appear_obj(*this);
    // bee_moving_here is never reset, so a flower gets one bee in its life. If none is wandering
    // now, it asks again on the next step.
    if (bee_moving_here || skeleton().animation() != "idle_1") return;
    const auto free =
        nearest_first<obj_bee>(place(), [](const obj_bee& bee) { return bee.state == obj_bee::wandering; });
    if (!free.empty()) free.front()->fly_to(*this);
}

// --- bees -------------------------------------------------------------------------------------------------------
void obj_bee::create() {
    set_picture(load_sprite("games/tesk_2/bee/mini3/spr_bee.json"));
    skeleton().play("flight_0");
    to_ = place();
    alarm[0] = 10;
}
void obj_bee::fly(Point to) {
    constexpr double move_speed = 2.57;
    to_ = to;
    // y grows downwards, so "flight_1" is for flying up.
    skeleton().keep_playing(to.y < y ? "flight_1" : "flight_0");
    xscale = to.x > x ? yscale : -yscale;
    follow(Path({{place()}, {to}}), move_speed);
}
void obj_bee::wander() {
    state = wandering;
    fly(open_place(*this, &obj_bee::to_, 110, [] {
        return Point{double(random_int(0.25 * room_width, 0.75 * room_width)),
                     double(random_int(0.35 * room_height, 0.85 * room_height))};
    }));
}
void obj_bee::fly_to(obj_bee_flower& flower) {
    state = coming;
    // Otherwise the end of a rest would send the bee wandering, and the flower would wait for ever
    // with bee_moving_here set.
    alarm[0] = -1;
    flower_ = flower;
    flower.bee_moving_here = true;
    const double ahead = flower.x > x ? 1 : -1; // it stops before the blossom, leaving both in sight
    // For a flower at (500, 400) with scale 1.3 the blossom is at (500, 316.8), and a bee from the
    // left stops at (454, 304.8).
    fly(flower.blossom() - Point{46 * ahead, 12});
}
void obj_bee::path_end() {
    if (state == wandering) {
        alarm[0] = random_int(10, 60);
        return;
    }
    state = working;
    // It may have backed away to get here: from x 480 to 454 for a flower at 500 it flew facing
    // left, and now has to turn round.
    if (flower_) xscale = flower_->x > x ? yscale : -yscale;
    skeleton().play(skeleton().animation() == "flight_1" ? "action_1" : "action_0");
    alarm[0] = second;
}
void obj_bee::on_alarm(int) {
    if (state == working)
        finish();
    else
        wander();
}
void obj_bee::finish() {
    // A free flower can claim the bee from now on. If none does, the alarm sends it wandering
    // after 10 steps.
    state = wandering;
    skeleton().play(skeleton().animation() == "action_1" ? "flight_1" : "flight_0");
    alarm[0] = 10;
    // Has to come before fill_meadow(), which counts flowers without this mark; otherwise a meadow
    // of eight would get no replacement.
    if (flower_) flower_->disapear = true;
    minigame()->success();
    first<obj_controller_bee_game2>()->fill_meadow();
}

// --- the shovel -------------------------------------------------------------------------------------------------
void obj_bee_shovel::create() {
    empty_one = folder.picture("shovel");
    full_one = folder.picture("shovel2");
    digging = folder.picture("shovel_anim");
    fill(false);
    held_depth = buttons_depth + 5;
    spd = a_step(35);
    depth_in_bag_ = depth;
}
void obj_bee_shovel::fill(bool earth) {
    full = earth;
    set_picture(full ? full_one : empty_one);
}
void obj_bee_shovel::step() {
    Base::step();
    constexpr double stuck = 50; // degrees: only its handle sticks out of the bag
    angle = is_home() ? stuck : 0;
    // While it is held, the depth is left to the drag code. In flight and over a bud it keeps the
    // depth of a held thing.
    if (!mouse_down) depth = is_home() ? depth_in_bag_ : held_depth;
}
void obj_bee_shovel::pressed() {
    play_pick_up();
    // Only near the bag does it fill. Caught elsewhere it keeps what it has, and earth that was
    // not used stays on it.
    if (touches(first<obj_bee_mini2_manure_bag>()->bounds(), place(), 25)) fill(true);
}
bool obj_bee_shovel::released() {
    const auto buds = nearest_first<obj_bee_flower>(place(), [this](const obj_bee_flower& flower) {
        return flower.is_bud() && touches_exactly(flower, place(), 45);
    });
    // False means nothing was dug; send_to() then moves the shovel back itself.
    if (!full || buds.empty()) return false;
    dig(*buds.front());
    return true;
}
void obj_bee_shovel::dig(obj_bee_flower& bud) {
    can_drag = false;
    minigame()->helped();
    move_to(bud.place() + Point{0, 15});
    set_picture(digging);
    folder.play("shovel_action");
    play_then("action", [this] {
        fill(false);
        move_back();
    });
    // Runs right away, while the digging is still being shown, so the flower stops being a bud
    // before anything else can pick it.
    bud.feed();
}
// Plays a whole drag for a tap: pressed() fills the shovel while it is still at the bag, and
// released() on arrival makes the same check as a finger letting go. A flower that is still
// growing by then gets nothing, and the shovel returns.
void obj_bee_shovel::send_to(obj_bee_flower& flower) {
    if (!is_home()) return;
    first<obj_all_help>()->withdraw(); // it may be carrying the shovel
    pressed();
    // The speed of a_step(30) is set just for the call of fly_to(); after it, the a_step(35) from
    // create() is in force again.
    const double way_back = std::exchange(spd, a_step(30));
    fly_to(flower, [this] {
        if (!released()) move_back();
    });
    spd = way_back;
}
}
