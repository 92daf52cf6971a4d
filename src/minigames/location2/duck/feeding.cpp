// Bread for the ducks: a hand throws crumbs on the pond, and the nearest duck comes to eat them.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "framework/claims.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/looks.h"
#include "framework/props.h"
#include "framework/walkers.h"

namespace {
constexpr GameFolder folder{"games/tesk_2/duck/mini1/", "game/tesk_2/duck/"};
constexpr Box feeding_field{120, 140, room_width - 120, room_height - 180}; // where a hand may throw
constexpr Point pond{512, 367}, pond_size{444, 246};                        // from its middle to its banks

/// How far from its middle: 1 is the bank.
double out_on_pond(Point p) { return std::hypot((p.x - pond.x) / pond_size.x, (p.y - pond.y) / pond_size.y); }
bool is_pond(Point p) { return out_on_pond(p) < 1; }
bool is_at_pond(Point p) { return out_on_pond(p) < 1.2; }
/// The nearest place from which crumbs fall where a duck can swim.
Point over_open_water(Point p) {
    constexpr Point middle = pond - Point{0, 40}, reach{300, 130};
    const double far = std::hypot((p.x - middle.x) / reach.x, (p.y - middle.y) / reach.y);
    return far > 1 ? middle + (p - middle) * (1 / far) : p;
}

/// Throws crumbs where the child lets go of it. It also comes out of the bag by itself when the child taps the pond.
struct obj_duck_mini1_feed_hand : Object<obj_duck_mini1_feed_hand, obj_dragable> {
    void feed_at(Point);
    void leave() { leaving_ = true; }

    void create() override;
    void step() override;
    bool released() override;
    void came_home() override { destroy(*this); }

  private:
    void throw_crumbs();
    bool leaving_ = false;
};

/// The crumbs of one throw. They sink after ten seconds if nobody eats them.
struct obj_duck_mini1_bread_crumbs : Object<obj_duck_mini1_bread_crumbs> {
    Ref<obj_duck_mini1_feed_hand> my_hand;

    bool has_landed() const { return !falls_; }
    void create() override;
    void step() override;
    void on_alarm(int) override { disapear_ = true; }

  private:
    void fall();
    double fall_speed_ = 1;
    bool falls_ = true, disapear_ = false;
};

struct obj_duck : Object<obj_duck> {
    Ref<obj_duck_mini1_bread_crumbs> wheat; // the crumbs that it is after

    void create() override;
    void step() override;
    void on_alarm(int) override;
    void path_end() override;

  private:
    void look_for_crumbs();
    void give_up();
    Point open_water() const;
    void swim_to(Point to, Point facing);
    void eat();
    /// Seen from the front or, on its way up the screen, from behind.
    std::string side() const { return skeleton().animation().ends_with('1') ? "1" : "0"; }

    enum { wandering, fetching, eating, swallowing } state_ = wandering;
    Point targ_;                                      // where it swims
    const double move_speed_ = random_real(2.2, 2.8); // units per step
};

/// The bag of bread: pressing it puts a hand under the finger.
struct obj_duck_mini1_loaf : Object<obj_duck_mini1_loaf, mtObj> {
    obj_duck_mini1_feed_hand* new_hand();
    void create() override { set_picture(load_sprite("sprites/spr_duck_mini1_bag.png")); }
    void press() override {
        if (auto* hand = new_hand()) give(mt_devId_p, *hand);
    }
};

struct obj_duck_mini1_tap : Object<obj_duck_mini1_tap, obj_tap_errand> {
    std::optional<Point> spot_for(Point tap) override;
    bool go(Point) override;
};

struct obj_controller_duck_game1 : Object<obj_controller_duck_game1, obj_parrent_game_controller> {
    void create() override {
        Base::create();
        max_progress = 6;
        ::create<obj_duck_mini1_loaf>(140, 520, buttons_depth + 10);
        ::create<obj_duck_mini1_tap>(0, 0);
        for (const Point there : {Point{255, 300}, {450, 262}, {680, 275}, {385, 390}, {590, 385}})
            ::create<obj_duck>(there.x + random_int(-10, 10), there.y + random_int(-8, 8));
        say("duck_g1");
    }
    Hint idle_hint() override {
        if (exists<obj_duck_mini1_feed_hand>()) return {};
        return {.gesture = Hint::drag,
                .from = {first<obj_duck_mini1_loaf>(), {0, -30}},
                .to = feeding_field.middle(),
                .brings = folder.picture("bread")};
    }
};
const MinigameRoom rm_duck_game1{"rm_duck_game1", "duck", 1, [] { create<obj_controller_duck_game1>(0, 0); }};

// --- the hand ---------------------------------------------------------------------------------------------------
obj_duck_mini1_feed_hand* obj_duck_mini1_loaf::new_hand() {
    if (exists<obj_duck_mini1_feed_hand>()) return nullptr;
    return &::create<obj_duck_mini1_feed_hand>(x, y, depth - 1);
}

std::optional<Point> obj_duck_mini1_tap::spot_for(Point tap) {
    const bool is_bag = first<obj_duck_mini1_loaf>()->bounds().has(tap); // its loaves stick out over the water
    const bool is_meant = is_pond(tap) && !is_bag && !exists<obj_duck_mini1_feed_hand>();
    return is_meant ? std::optional(over_open_water(tap)) : std::nullopt;
}
bool obj_duck_mini1_tap::go(Point spot) {
    if (auto* hand = first<obj_duck_mini1_loaf>()->new_hand()) {
        global::sm->play_file("calls/duck"); // they know what comes
        for (auto& duck : all<obj_duck>())
            if (covers(duck, finger())) nudge(duck);
        hand->feed_at(spot);
    }
    return true;
}

void obj_duck_mini1_feed_hand::create() {
    set_picture(load_sprite("sprites/obj_duck_mini1_feed_hand.json"));
    hit_box = {-70, -50, 70, 50};
    spd = a_step(25);
    play_then("animation", [this] { skeleton().play("idle"); });
}
void obj_duck_mini1_feed_hand::feed_at(Point spot) {
    can_drag = false;
    play_then("animation", [this, spot] {
        skeleton().play("idle");
        fly_to(spot, [this] { throw_crumbs(); });
    });
}
void obj_duck_mini1_feed_hand::step() {
    Base::step();
    if (leaving_ && obj_disapear(*this, 0.1)) destroy(*this);
}
bool obj_duck_mini1_feed_hand::released() {
    can_drag = false;
    // The bag stands at the bank, too.
    const bool has_left_bag = was_led() && !first<obj_duck_mini1_loaf>()->bounds().has(finger());
    if (feeding_field.has(place()) || (has_left_bag && is_at_pond(finger()))) {
        const Point there = over_open_water(place());
        if (there == place())
            throw_crumbs();
        else
            fly_to(there, [this] { throw_crumbs(); });
    } else {
        leave();
        if (was_led()) minigame()->missed();
    }
    return true;
}
void obj_duck_mini1_feed_hand::throw_crumbs() {
    ::create<obj_duck_mini1_bread_crumbs>(x, y, -1).my_hand = *this;
    minigame()->helped();
    play_then("animation_2", [this] { leave(); });
}

// --- crumbs -----------------------------------------------------------------------------------------------------
void obj_duck_mini1_bread_crumbs::create() {
    set_picture(load_sprite("sprites/obj_duck_mini1_bread_crumbs.json"));
    skeleton().play("idle_" + std::to_string(random_int(1, 3)));
    skeleton().speed = 0.5;
    alarm[0] = 10 * second;
}
void obj_duck_mini1_bread_crumbs::step() {
    if (falls_) fall();
    if (disapear_ && obj_disapear(*this, 0.04)) destroy(*this);
}
void obj_duck_mini1_bread_crumbs::fall() {
    y += fall_speed_++ - random_real(1, 2);
    angle += 30 + random_int(1, 15);
    if (y <= ystart + 40) return;
    falls_ = false;
    angle = 0;
    if (my_hand) my_hand->leave();
}

// --- ducks ------------------------------------------------------------------------------------------------------
void obj_duck::create() {
    set_picture(folder.picture("spr_duck_mini1_sit_duck"));
    skeleton().set_skin(worn_skin("duck"));
    skeleton().play("idle_0");
    targ_ = place();
    alarm[0] = 10;
}

void obj_duck::step() {
    depth = -y;
    if (state_ == wandering) look_for_crumbs();
    if ((state_ == fetching || state_ == eating) && !wheat) give_up();
    if (state_ == eating && skeleton().passed(28)) {
        state_ = swallowing;
        destroy(*wheat);
    }
}

/// It goes for the nearest crumbs only. When another duck is after them, it waits and watches.
void obj_duck::look_for_crumbs() {
    auto* crumbs = nearest<obj_duck_mini1_bread_crumbs>(place());
    if (!crumbs || !crumbs->has_landed()) return;
    alarm[0] = 3;
    if (!is_free(*crumbs, &obj_duck::wheat)) return;
    wheat = *crumbs;
    leave_path();
    state_ = fetching;
}
void obj_duck::give_up() {
    state_ = wandering;
    alarm[0] = 5;
}

void obj_duck::on_alarm(int) {
    if (state_ == fetching && wheat) {
        const double ahead = wheat->x > x ? 1 : -1; // it stops with the crumbs in front of its beak
        return swim_to(wheat->place() - Point{80 * ahead, 25}, wheat->place());
    }
    const Point there = open_water();
    swim_to(there, there);
}
Point obj_duck::open_water() const {
    const auto somewhere = [] {
        return Point{double(random_int(0.2 * room_width, 0.75 * room_width)),
                     double(random_int(0.45 * room_height, 0.7 * room_height))};
    };
    return open_place(*this, &obj_duck::targ_, 150, somewhere);
}
void obj_duck::swim_to(Point to, Point facing) {
    skeleton().keep_playing(facing.y < y ? "idle_1" : "idle_0");
    xscale = facing.x > x ? 1 : -1;
    targ_ = to;
    follow(Path({{place()}, {to}}), move_speed_);
}
void obj_duck::path_end() {
    if (state_ == fetching && wheat) return eat();
    skeleton().keep_playing("idle_0");
    alarm[0] = random_int(5, 7); // steps, not seconds: ducks on the water hardly rest
}

void obj_duck::eat() {
    state_ = eating;
    folder.play("feed_ducks");
    play_then("action_" + side(), [this] {
        skeleton().play("idle_" + side());
        if (state_ != swallowing) return; // the crumbs sank under its beak
        state_ = wandering;
        alarm[0] = random_int(10, 60);
        minigame()->success();
    });
}
}
