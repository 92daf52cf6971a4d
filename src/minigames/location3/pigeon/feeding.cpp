// Feeding the pigeons: grain from the sack goes into one trough, water from the bucket into the other. They come when
// they are hungry, eat first and drink later, and like to sit on the bench.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "engine/graphics/draw.h"
#include "framework/answers.h"
#include "framework/claims.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/points.h"
#include "framework/props.h"
#include "minigames/location3/pigeon/pigeon.h"

#include <fmt/format.h>

namespace {
constexpr GameFolder folder{"games/pigeon/mini1/sprites/", "games/pigeon/mini1/sounds/"};
constexpr int pigeons = 6;
constexpr double too_far_to_walk = 120;
constexpr Point seat_from{732, 85}, seat_to{863, 143}; // the two ends of the bench

struct obj_pigeon_trough;

/// The place of one pigeon at a trough.
struct obj_pigeon_place : Object<obj_pigeon_place> {
    Ref<obj_pigeon_trough> trough;
    double dirx = 1;              // -1: it faces right
    std::string_view side = "o1"; // or "o2", seen from behind
    void draw() const override {}
};

struct obj_pigeon_trough : Object<obj_pigeon_trough> {
    /// How many more meals there are in it.
    virtual int meals() const = 0;
    virtual void take_meal() = 0;
    /// Null if there is no meal left for another pigeon, or no room.
    obj_pigeon_place* find_free_place() const;
    /// There is food in it, or room beside it: the nearest pigeons that want some come at once.
    void call_pigeons() const;
};

struct obj_pigeon_feeder : Object<obj_pigeon_feeder, obj_pigeon_trough> {
    static constexpr int handful = 2, most = 3 * handful;
    int feed_count = 0;
    Picture layers[3];

    bool not_full() const { return feed_count <= most - handful; }
    bool add_feed();
    int meals() const override { return feed_count; }
    void take_meal() override { --feed_count; }
    void create() override;
    void draw() const override;
};

struct obj_pigeon_drinker : Object<obj_pigeon_drinker, obj_pigeon_trough> {
    int cnt = 0;

    bool empty() const { return skeleton().animation() == "idle_0"; }
    void fill(std::function<void()> then);
    void clear();
    int meals() const override { return cnt; }
    void take_meal() override;
    void create() override { set_picture(folder.picture("pigeon_drinker")); }
    void pose_ready() override;

  private:
    void show_bucket(bool);
    bool disfilling_ = false;
};

struct obj_pigeon_mini1 : Object<obj_pigeon_mini1, obj_pigeon> {
    bool is_hungry = true, is_thirst = true;
    Ref<obj_pigeon_place> lanch_place;

    void check_eat();
    void jump_bench();
    void scare();
    void create() override;
    void step() override;

  private:
    void wander();
    obj_pigeon_place* free_meal() const;
    void go_and_eat(obj_pigeon_place&);
    void eat();
    void eaten();
    bool on_bench_ = false, eating_ = false;
    int eat_time_ = random_int(90, 120), eat_timer_ = 0;
    int want_eat_timer_ = random_int(3 * second, 5 * second);
    int want_eat_time_ = want_eat_timer_;
};

/// A handful of grain.
struct obj_pigeon_hand : Object<obj_pigeon_hand, obj_dragable> {
    void create() override;
    bool released() override;
    void came_home() override { disapear_ = true; }
    void step() override;

  private:
    bool disapear_ = false;
};
struct obj_pigeon_zerno : Object<obj_pigeon_zerno, mtObj> {
    void press() override;
    void step() override;

  private:
    Wobble wobble_;
};

struct obj_pigeon_bucket : Object<obj_pigeon_bucket, obj_dragable> {
    bool released() override;
    void clear();
};

struct obj_controller_pigeon_game1 : Object<obj_controller_pigeon_game1, obj_parrent_game_controller> {
    int time = 160; // steps until a pigeon goes to the bench or leaves it

    void create() override;
    void step() override;
    void fresh_start() override;
    Hint idle_hint() override;

  private:
    void put_places();
};
const MinigameRoom rm_pigeon_game1{
    "rm_pigeon_game1", "pigeon",         1, [] { create<obj_controller_pigeon_game1>(0, 0); },
    Banner::left_top,  Gifts::below_home};

std::vector<Point> walk_pos() {
    static constexpr Point yard[] = {{87, 289},  {297, 179}, {550, 147}, {958, 353}, {959, 415}, {920, 422},
                                     {878, 417}, {760, 408}, {569, 435}, {445, 438}, {74, 405}};
    return create_coords(yard);
}
/// Anywhere on the beam but on its very edge.
Point bench_coords() { return mix(seat_from, seat_to, random_real(0, 0.9)); }

// --- the yard ---------------------------------------------------------------------------------------------------

void obj_controller_pigeon_game1::create() {
    Base::create();
    max_progress = 2 * pigeons;
    add_decors(folder, {{"bench", {827, 156}}, {"broom", {987, 188}}, {"cart", {225, 160}, -1}});
    ::create<obj_pigeon_drinker>(640, 493, -493);
    ::create<obj_pigeon_feeder>(369, 510, -510);
    ::create<obj_pigeon_zerno>(175, 500, -512).set_picture(folder.picture("pigeon_zerno"));
    ::create<obj_pigeon_bucket>(802.45, 497.42, -497.42).set_picture(folder.picture("pigeon_bucket"));
    put_places();
    const auto yard = walk_pos();
    for (int n = 0; n < pigeons; ++n) {
        const Point row_and_column{(n % 3 - 1) * 125.0, n < 3 ? -65.0 : 65.0}; // none hides another's face
        const Point at = room_middle + row_and_column + Point{random_real(-25, 25), random_real(-25, 25)};
        ::create<obj_pigeon_mini1>(at.x, at.y).walk_pos = yard;
    }
    say("pigeons_g1_feed");
}

void obj_controller_pigeon_game1::put_places() {
    const struct {
        obj_pigeon_trough* trough;
        Point at;
        double dirx;
        std::string_view side;
    } places[] = {{first<obj_pigeon_feeder>(), {407, 487}, 1, "o2"},
                  {first<obj_pigeon_feeder>(), {297, 492}, -1, "o1"},
                  {first<obj_pigeon_drinker>(), {677, 465}, 1, "o2"},
                  {first<obj_pigeon_drinker>(), {562, 463}, -1, "o1"}};
    for (const auto& [trough, at, dirx, side] : places) {
        auto& one = ::create<obj_pigeon_place>(at.x, at.y);
        one.trough = trough, one.dirx = dirx, one.side = side;
    }
}

void obj_controller_pigeon_game1::step() {
    if (--time > 0) return;
    any_one<obj_pigeon_mini1>()->jump_bench();
    time = 300 + random_int(-60, 90);
}

void obj_controller_pigeon_game1::fresh_start() {
    first<obj_pigeon_bucket>()->clear();
    first<obj_pigeon_feeder>()->feed_count = 0;
    first<obj_pigeon_drinker>()->clear();
    for (auto& pigeon : all<obj_pigeon_mini1>()) pigeon.is_hungry = pigeon.is_thirst = true;
}

Hint obj_controller_pigeon_game1::idle_hint() {
    if (exists<obj_pigeon_hand>()) return {}; // the child has just tried the grain, so that is shown next
    int hungry = 0, thirsty = 0, have_eaten = 0;
    for (const auto& pigeon : all<obj_pigeon_mini1>()) {
        hungry += pigeon.is_hungry, thirsty += pigeon.is_thirst;
        have_eaten += pigeon.is_thirst && !pigeon.is_hungry;
    }
    auto& feeder = *first<obj_pigeon_feeder>();
    auto& drinker = *first<obj_pigeon_drinker>();
    auto& bucket = *first<obj_pigeon_bucket>();
    const bool need_grain = feeder.not_full() && feeder.meals() < hungry;
    const bool need_water = drinker.empty() && thirsty > 0 && bucket.can_drag;
    // No pigeon drinks before it has eaten, so the grain comes first.
    if (need_grain && !(need_water && have_eaten > 0 && one_in(2)))
        return {.gesture = Hint::drag,
                .from = {first<obj_pigeon_zerno>(), {0, -30}},
                .to = Spot(feeder, {0, -40}),
                .brings = feeder.layers[0]};
    if (!need_water) return {};
    return {.gesture = Hint::drag, .from = bucket, .to = drinker, .carries = true};
}

// --- troughs ----------------------------------------------------------------------------------------------------

obj_pigeon_place* obj_pigeon_trough::find_free_place() const {
    int left = meals();
    obj_pigeon_place* found = nullptr;
    for (auto& place : all<obj_pigeon_place>()) {
        if (place.trough != this) continue;
        if (!is_free(place, &obj_pigeon_mini1::lanch_place))
            --left;
        else if (!found)
            found = &place;
    }
    return left > 0 ? found : nullptr;
}
void obj_pigeon_trough::call_pigeons() const {
    for (auto* pigeon : nearest_first<obj_pigeon_mini1>(place(), [](auto&) { return true; })) pigeon->check_eat();
}

void obj_pigeon_feeder::create() {
    set_picture(folder.picture("pigeon_feeder"));
    for (int n = 0; n < 3; ++n) layers[n] = folder.picture("zerno_{}", n);
}
bool obj_pigeon_feeder::add_feed() {
    if (feed_count == most) return false;
    feed_count = std::min(feed_count + handful, most);
    call_pigeons();
    return true;
}
void obj_pigeon_feeder::draw() const {
    Base::draw();
    Placement there = placement();
    there.x -= 8, there.y -= 13;
    for (int n = (feed_count + 1) / handful; n-- > 0;) draw_picture(layers[n], 0, there, {tint, alpha});
}

/// The pouring bucket is a part of the trough's picture.
void obj_pigeon_drinker::show_bucket(bool on) {
    for (const auto slot : {"blik_vodu1", "blik_vodu2", "blik_vodu3", "blik_vodu4", "blik_vodu5", "blik_vodu6",
                            "water_struya", "water_vedro", "vedro_back", "vedro_front"}) {
        if (on)
            skeleton().release_slot(slot);
        else
            skeleton().set_attachment(slot, "");
    }
}
void obj_pigeon_drinker::fill(std::function<void()> then) {
    show_bucket(true);
    folder.play("snd_pouring_water_into_the_drinker");
    skeleton().speed = 1.5;
    play_then("action", [this, then = std::move(then)] {
        skeleton().speed = 1;
        skeleton().play("idle_1");
        cnt = 2;
        call_pigeons();
        then();
    });
}
void obj_pigeon_drinker::clear() {
    cnt = 0;
    disfilling_ = false;
    skeleton().speed = 1;
    skeleton().play("idle_0");
    global::sm->_stop("games/pigeon/mini1/sounds/snd_pouring_water_into_the_drinker");
}
/// The water goes down by playing its rise backwards.
void obj_pigeon_drinker::take_meal() {
    if (--cnt == 1) {
        show_bucket(false);
        skeleton().play("action");
        skeleton().set_frame(85);
    }
    disfilling_ = true;
    skeleton().speed = -0.8;
}
void obj_pigeon_drinker::pose_ready() {
    const double half = 78, none = 65;
    if (!disfilling_ || skeleton().frame() >= (cnt ? half : none)) return;
    if (cnt == 0) return clear();
    disfilling_ = false;
    skeleton().speed = 0;
}

// --- the pigeons ------------------------------------------------------------------------------------------------

void obj_pigeon_mini1::create() {
    Base::create();
    need_move = true;
    rest(random_int(5, 20));
    auto& touch = ::create<obj_tap_collider>(x, y);
    touch.hit_box = Box{-45, -95, 45, 5};
    touch.follow_inst = this;
    touch.callback = [this] { scare(); };
}

void obj_pigeon_mini1::step() {
    Base::step();
    // Pigeons on the bench, at a trough or in the air are in front of the others.
    if (on_bench_ || eating_ || jumps() || flies()) depth = -y + first<obj_decor>()->depth;
    if (need_move && --want_eat_time_ <= 0) {
        want_eat_time_ = want_eat_timer_;
        check_eat();
    }
    if (!eating_) return;
    folder.play(is_hungry ? "snd_pigeons_eat_seeds" : "snd_pigeons_drink");
    if (--eat_timer_ <= 0) eaten();
}

void obj_pigeon_mini1::wander() {
    need_move = true;
    stand();
}

void obj_pigeon_mini1::jump_bench() {
    if (!need_move || (!on_bench_ && free_meal())) return;
    need_move = false;
    const Point aside{-100, 100};
    if (on_bench_) {
        on_bench_ = false;
        walk_pos = ::walk_pos();
        return jump_to(place() + aside, [this] { wander(); });
    }
    const Point seat = bench_coords();
    const auto sit_down = [this] {
        on_bench_ = true;
        walk_pos.clear();
        for (int n = 0; n < 10; ++n) walk_pos.push_back(bench_coords());
        wander();
    };
    if (distance(place(), seat) > too_far_to_walk) return fly_over(seat, sit_down);
    walk_to(seat + aside, move_speed, [this, seat, sit_down] { jump_to(seat, sit_down); });
}

void obj_pigeon_mini1::scare() {
    if (!need_move || jumps()) return;
    need_move = false;
    flutter([this] { wander(); });
}

/// A free place to eat or drink right now, whichever it wants.
obj_pigeon_place* obj_pigeon_mini1::free_meal() const {
    const obj_pigeon_trough* trough = nullptr;
    if (is_hungry)
        trough = first<obj_pigeon_feeder>();
    else if (is_thirst)
        trough = first<obj_pigeon_drinker>();
    return trough ? trough->find_free_place() : nullptr;
}
void obj_pigeon_mini1::check_eat() {
    auto* free = need_move ? free_meal() : nullptr;
    if (!free) return;
    if (!on_bench_) return go_and_eat(*free);
    jump_bench();
    want_eat_time_ = 1; // it goes on as soon as it has landed
}
void obj_pigeon_mini1::go_and_eat(obj_pigeon_place& place) {
    need_move = false;
    lanch_place = place;
    if (distance(this->place(), place.place()) > too_far_to_walk) return fly_over(place.place(), [this] { eat(); });
    const double side = place.x > x ? -55 : 55;
    walk_to(place.place() + Point{side, -55}, 0.55, [this] { jump_to(lanch_place->place(), [this] { eat(); }); });
}
void obj_pigeon_mini1::eat() {
    eating_ = true;
    eat_timer_ = eat_time_;
    xscale = std::abs(xscale) * lanch_place->dirx;
    skeleton().play(fmt::format("{}_{}", lanch_place->side, is_hungry ? "eat" : "drinks"));
}
void obj_pigeon_mini1::eaten() {
    eating_ = false;
    (is_hungry ? is_hungry : is_thirst) = false;
    auto& trough = *lanch_place->trough;
    trough.take_meal();
    lanch_place = {};
    trough.call_pigeons();
    want_eat_time_ = want_eat_timer_;
    const double middle = x > room_width / 2 ? -55 : 55;
    jump_to(place() + Point{middle, -55}, [this] {
        wander();
        check_eat();
    });
    minigame()->success();
}

// --- grain and water --------------------------------------------------------------------------------------------

void obj_pigeon_zerno::press() {
    wobble_.start();
    if (exists<obj_pigeon_hand>()) return;
    folder.play("snd_feeding_the_trough");
    give(mt_devId_p, ::create<obj_pigeon_hand>(finger().x, finger().y, depth - 1));
}
void obj_pigeon_zerno::step() {
    xscale = wobble_.step(0.05);
    yscale = 2 - xscale;
}

void obj_pigeon_hand::create() {
    set_picture(load_sprite("sprites/spr_pigeon_mini1_hand.json"));
    play_then("animation", [this] { skeleton().play("idle"); });
}
/// If the trough is full or too far away, the grain is lost.
bool obj_pigeon_hand::released() {
    can_drag = false;
    auto& feeder = *first<obj_pigeon_feeder>();
    if (!was_led() || !touches(feeder.bounds(), place(), 80) || !feeder.add_feed()) {
        auto* who = who_is_at(place());
        if (who && who->as<obj_pigeon_mini1>()) answer_touch(*who); // it eats only at the trough
        if (auto& drinker = *first<obj_pigeon_drinker>(); touches(drinker.bounds(), place(), 40)) refuse(drinker);
        disapear_ = true;
        return true;
    }
    folder.play("snd_feeding_the_trough");
    play_then("animation_2", [this] { disapear_ = true; });
    return true;
}
void obj_pigeon_hand::step() {
    Base::step();
    if (disapear_ && obj_disapear(*this, 0.1)) destroy(*this);
}

bool obj_pigeon_bucket::released() {
    auto& drinker = *first<obj_pigeon_drinker>();
    if (distance(place(), drinker.place()) > 150) {
        if (auto& feeder = *first<obj_pigeon_feeder>(); touches(*this, feeder)) refuse(feeder);
        return false;
    }
    if (!drinker.empty()) return false;
    fly_to(home(), [this, &drinker] {
        visible = false;
        drinker.fill([this] { clear(); });
    });
    return true;
}
void obj_pigeon_bucket::clear() {
    visible = true;
    move_back();
}
}
