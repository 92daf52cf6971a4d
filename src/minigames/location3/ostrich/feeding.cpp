// The ostriches' yard: the child gives them grass and water, and gathers the feathers and eggs that they leave behind.
#include "assets/game_folder.h"
#include "core/developer.h"
#include "core/rooms.h"
#include "engine/world/hits.h"
#include "framework/answers.h"
#include "framework/claims.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/looks.h"
#include "framework/points.h"
#include "framework/props.h"
#include "framework/walkers.h"

namespace {
constexpr GameFolder folder{"games/ostrich/mini1/sprites/", "games/ostrich/mini1/sounds/snd_"};
constexpr int ostriches = 3, feathers_each = 2;
constexpr int counted_fillings = 2; // per trough, even though each ostrich needs a filling of its own
constexpr double thing_scale = 0.75;
constexpr double hurry = 1.7; // how much faster an ostrich walks when the child waits for it

enum Meal { grass, water, meals };

/// Empty, being filled, full, or going down while an ostrich eats from it.
struct obj_ostrich1_trough : Object<obj_ostrich1_trough> {
    Meal meal = grass;

    bool empty() const { return skeleton().animation() == "idle_0"; }
    bool full() const { return skeleton().animation() == "idle_1"; }
    bool sinks() const { return skeleton().animation() == "sinks"; }
    void fill() {
        play_then("action", [this] { skeleton().play("idle_1"); });
    }
    void clear() { skeleton().play("idle_0"); }
    void sink() {
        play_then("sinks", [this] { clear(); });
    }
    // An ostrich eats at the right end, behind the trough, and has to walk round this corner to get there.
    Point corner() const { return {x + 155, y + 60}; }
    Point seat() const { return {x + 90, y + 40}; }
};

/// Bucket or bag while it pours, in front of all the birds: the trough's own picture, of which only this part shows.
struct obj_ostrich1_pouring : Object<obj_ostrich1_pouring> {
    void pour_into(const obj_ostrich1_trough&, std::function<void()> then);
};

/// Flies to its trough, pours, and flies back. Into a full trough it pours a little more, which counts for nothing.
struct obj_ostrich1_vessel : Object<obj_ostrich1_vessel, obj_dragable> {
    Ref<obj_ostrich1_trough> trough;
    int count_to_do = counted_fillings;

    bool is_wanted() const;
    bool is_brought() const;
    void come_back();
    bool released() override;
    void on_alarm(int) override { pour(); }

  private:
    void pour();
};
// Two types, so that two children can carry one each at the same time.
struct obj_ostrich1_bucket : Object<obj_ostrich1_bucket, obj_ostrich1_vessel> {};
struct obj_ostrich1_beg_grass : Object<obj_ostrich1_beg_grass, obj_ostrich1_vessel> {};

/// The front of the egg basket or the feather bag. The things in it show between this and its back.
struct obj_ostrich1_store : Object<obj_ostrich1_store> {
    Ref<Instance> back;
    Point first_slot;
    double slot_width = 0;
    int filled = 0;

    Point next_slot() { return place() + first_slot + Point{slot_width * filled++, 0}; }
};

/// An egg or a feather on the ground. A tap is enough to send it to its place.
struct obj_ostrich1_find : Object<obj_ostrich1_find, obj_dragable> {
    Ref<obj_ostrich1_store> store;

    void pressed() override { folder.play_again("feather_in_slot"); }
    bool released() override;
};
struct obj_ostrich1_drop_egg : Object<obj_ostrich1_drop_egg, obj_ostrich1_find> {
    void create() override;
};
struct obj_ostrich1_stylus : Object<obj_ostrich1_stylus, obj_ostrich1_find> {
    void create() override;
    void fall_to(Point);
    void pressed() override;
    void came_home() override;
};

/// Each ostrich wants to eat once and drink once, and then lays an egg. Now and then it loses a feather.
struct obj_ostrich1_mini : Object<obj_ostrich1_mini, obj_default_walking_animal> {
    bool wants[meals];
    bool is_bearing;
    int feathers_left;
    Ref<obj_ostrich1_trough> trough; // where it is eating or going to eat

    void fresh_start();
    void create() override;
    void step() override;
    void animation_event(std::string_view, int) override;

  private:
    void look_for_errand();
    bool is_nearest_to(const obj_ostrich1_trough&) const;
    bool loses_feather() const;
    void find_room_at(Point seat);
    void go_to_eat();
    void go_to_leave(std::string_view animation, std::string_view sound);
    void wander_on();
    int timer_drop_stylus_ = 0;
    LastingSound going_{folder.sound("ostrich_going")};
};

struct obj_controller_ostrich_game1 : Object<obj_controller_ostrich_game1, obj_parrent_game_controller> {
    Ref<obj_ostrich1_store> basket, feather_bag;

    void create() override;
    void step() override { calls_.step(); }
    void fresh_start() override;
    void key(input::Key) override;
    Hint idle_hint() override;

  private:
    template <class Vessel> void add_trough(Meal, Point, std::string_view picture, std::string_view vessel, Point);
    obj_ostrich1_store& add_store(Point, std::string_view front, std::string_view back);
    NowAndThen calls_{{"games/ostrich/mini1/sounds/snd_ostrich_sound"}, 2, 7};
};
const MinigameRoom rm_ostrich_game1{
    "rm_ostrich_game1", "ostrich",        1, [] { create<obj_controller_ostrich_game1>(0, 0); },
    Banner::middle_top, Gifts::below_home};

// --- the yard ---------------------------------------------------------------------------------------------------
void obj_controller_ostrich_game1::create() {
    Base::create();
    max_progress = meals * counted_fillings + ostriches * (1 + feathers_each);
    add_decors(folder, {{"bushes_ostrich", {20, 560}}, {"bushes_ostrich", {1015, 565}, -1}});

    add_trough<obj_ostrich1_beg_grass>(grass, {740, 260}, "feeder_ostrich", "beg_of_grass_ostrich", {375, 504});
    add_trough<obj_ostrich1_bucket>(water, {310, 260}, "drinker_ostrich", "bucket_ostrich", {218, 500});
    basket = add_store({666, 510}, "basket_ostrich_front", "basket_ostrich_backend");
    basket->first_slot = {-40, -34}, basket->slot_width = 40;
    feather_bag = add_store({839, 500}, "bag_feathers_ostrich_front", "bag_feathers_ostrich");
    feather_bag->first_slot = {-25, -62}, feather_bag->slot_width = 10;

    // Each ostrich has a part of the yard to itself, so that they don't overlap.
    constexpr double parts[ostriches] = {215, 545, 795};
    for (const double x : parts) {
        auto& ostrich = ::create<obj_ostrich1_mini>(x, 346);
        const Point part[] = {{x - 22, 325}, {x + 22, 325}, {x + 22, 372}, {x - 22, 372}};
        ostrich.walk_pos = create_coords(part);
    }
    say("ostrich_g1_feed_eggs_feathers");
}

template <class Vessel> void obj_controller_ostrich_game1::add_trough(Meal meal, Point at, std::string_view picture,
                                                                      std::string_view vessel, Point vessel_at) {
    auto& trough = ::create<obj_ostrich1_trough>(at.x, at.y, -at.y - 45);
    trough.set_picture(folder.picture(picture));
    trough.xscale = trough.yscale = thing_scale;
    if (meal == water) trough.xscale *= -1; // each is filled at its inner end, where no bird stands in the way
    trough.meal = meal;
    for (const auto part : {"vessel", "falls"}) trough.skeleton().set_attachment(part, "");

    auto& one = ::create<Vessel>(vessel_at.x, vessel_at.y, -vessel_at.y);
    one.set_picture(folder.picture(vessel));
    one.xscale = one.yscale = thing_scale;
    one.hit_box = one.picture().box().grown(30);
    one.trough = trough;
}

obj_ostrich1_store& obj_controller_ostrich_game1::add_store(Point at, std::string_view front, std::string_view back) {
    auto& store = ::create<obj_ostrich1_store>(at.x, at.y, -at.y - 10);
    store.set_picture(folder.picture(front));
    store.back = put_decor(folder.picture(back), at, -at.y);
    for (Instance* part : {static_cast<Instance*>(&store), store.back.get()}) part->xscale = part->yscale = thing_scale;
    return store;
}

void obj_controller_ostrich_game1::fresh_start() {
    destroy_all<obj_ostrich1_find>();
    destroy_all<obj_ostrich1_pouring>();
    basket->filled = feather_bag->filled = 0;
    for (auto& trough : all<obj_ostrich1_trough>()) trough.clear();
    global::sm->_stop(folder.sound("water_in_the_drinker"));
    for (auto& vessel : all<obj_ostrich1_vessel>()) vessel.count_to_do = counted_fillings, vessel.come_back();
    for (auto& ostrich : all<obj_ostrich1_mini>()) ostrich.fresh_start();
}

/// Developers can call an egg or a feather.
void obj_controller_ostrich_game1::key(input::Key key) {
    if (developer_key(key) == 'z')
        ::create<obj_ostrich1_drop_egg>(room_middle.x, room_middle.y, -room_middle.y).store = basket;
    if (developer_key(key) == 'x')
        ::create<obj_ostrich1_stylus>(room_middle.x, room_middle.y, -room_middle.y).store = feather_bag;
}

Hint obj_controller_ostrich_game1::idle_hint() {
    std::vector<Hint> useful;
    for (auto& find : all<obj_ostrich1_find>())
        if (find.can_drag) useful.push_back({.from = find});
    for (auto& vessel : all<obj_ostrich1_vessel>()) {
        if (vessel.can_drag && vessel.is_wanted())
            useful.push_back({Hint::drag, vessel, Spot(*vessel.trough, {0, -10}), {}, true});
    }
    return useful.empty() ? Hint{} : choose_from(useful);
}

// --- bucket and bag ---------------------------------------------------------------------------------------------
bool obj_ostrich1_vessel::is_wanted() const {
    for (const auto& ostrich : all<obj_ostrich1_mini>())
        if (ostrich.wants[trough->meal]) return trough->empty();
    return false;
}
/// To the trough, or right to somebody who would like some, who then comes to the trough.
bool obj_ostrich1_vessel::is_brought() const {
    if (distance(place(), trough->place()) < 165) return true;
    obj_ostrich1_mini* other_wish = nullptr;
    for (auto& ostrich : all<obj_ostrich1_mini>()) {
        if (!touches(*this, ostrich)) continue;
        if (ostrich.wants[trough->meal]) return true;
        if (ostrich.wants[grass] || ostrich.wants[water]) other_wish = &ostrich;
    }
    if (other_wish) refuse(*other_wish);
    return false;
}
bool obj_ostrich1_vessel::released() {
    if (!was_led() || !is_brought()) return false;
    const double side = trough->xscale < 0 ? 1 : -1;
    fly_to(trough->place() + Point{side * 110, -101}, [this] { pour(); });
    return true;
}
void obj_ostrich1_vessel::pour() {
    if (trough->sinks()) return void(alarm[0] = 5); // whoever eats there may finish first
    visible = false;
    ::create<obj_ostrich1_pouring>(trough->x, trough->y, -450).pour_into(*trough, [this] { come_back(); });
    folder.play_again(trough->meal == water ? "water_in_the_drinker" : "feed_in_the_trough");
    if (!trough->empty()) return minigame()->helped();
    trough->fill();
    if (count_to_do-- > 0) minigame()->success();
}
void obj_ostrich1_vessel::come_back() {
    alarm[0] = -1;
    visible = true;
    move_back();
}

void obj_ostrich1_pouring::pour_into(const obj_ostrich1_trough& trough, std::function<void()> then) {
    set_picture(trough.picture());
    xscale = trough.xscale, yscale = trough.yscale;
    for (const auto part : {"trough", "full"}) skeleton().set_attachment(part, "");
    play_then("action", [this, then = std::move(then)] {
        then();
        destroy(*this);
    });
}

// --- eggs and feathers ------------------------------------------------------------------------------------------
bool obj_ostrich1_find::released() {
    if (was_led() && distance(place(), store->place()) >= 100) {
        nudge(*store), nudge(*store->back); // here, please
        return false;
    }
    hop_into(*store->back, store->next_slot(), [] { minigame()->success(); });
    return true;
}

void obj_ostrich1_drop_egg::create() {
    set_picture(folder.picture("egg_3"));
    xscale = yscale = 0.7;
    hit_box = picture().box().grown(50);
}

void obj_ostrich1_stylus::create() {
    set_picture(folder.picture("ostrich_stylus"));
    xscale = yscale = 0.8;
    hit_box = picture().box().grown(25);
}
void obj_ostrich1_stylus::fall_to(Point ground) {
    spd = 1.4;
    set_home(ground);
    move_back();
}
void obj_ostrich1_stylus::pressed() {
    Base::pressed();
    angle = 70; // the angle at which it stands in the bag
}
void obj_ostrich1_stylus::came_home() {
    spd = 7;
    angle = 0;
}

// --- the ostrich ------------------------------------------------------------------------------------------------
void obj_ostrich1_mini::create() {
    set_picture(folder.picture("ostrich"));
    xscale = yscale = 0.7;
    move_speed = 0.8;
    shortest_rest = 20, longest_rest = 50;
    fresh_start();
    wander_on();
}
void obj_ostrich1_mini::fresh_start() {
    wants[grass] = wants[water] = is_bearing = true;
    feathers_left = feathers_each;
}
void obj_ostrich1_mini::wander_on() {
    skeleton().speed = 1;
    need_move = true;
    stand();
}

void obj_ostrich1_mini::step() {
    const bool was_walking = walks();
    Base::step();
    going_.play(walks());
    --timer_drop_stylus_;
    if (need_move && was_walking) look_for_errand();
}

void obj_ostrich1_mini::look_for_errand() {
    for (auto& one : all<obj_ostrich1_trough>()) {
        if (!one.full() || !is_free(one, &obj_ostrich1_mini::trough) || !is_nearest_to(one)) continue;
        trough = one;
        return go_to_eat();
    }
    if (is_bearing && !wants[grass] && !wants[water]) {
        is_bearing = false;
        return go_to_leave("o1_egg_drop", "lays_an_egg");
    }
    if (walks() || !loses_feather()) return;
    --feathers_left;
    timer_drop_stylus_ = random_int(8 * second, 13 * second);
    go_to_leave("o1_action", "drop_stylus");
}

/// Of all that want what is in it and are not busy: nobody walks past a hungry neighbour.
bool obj_ostrich1_mini::is_nearest_to(const obj_ostrich1_trough& one) const {
    const auto hungry = nearest_first<obj_ostrich1_mini>(
        one.place(), [&](const auto& ostrich) { return ostrich.wants[one.meal] && ostrich.need_move; });
    return !hungry.empty() && hungry.front() == this;
}
/// Now and then, and at once when the child has nothing else to do.
bool obj_ostrich1_mini::loses_feather() const {
    return feathers_left > 0 && (timer_drop_stylus_ <= 0 || !minigame()->idle_hint());
}

/// Who strolls where it is going to eat takes its part of the yard instead.
void obj_ostrich1_mini::find_room_at(Point seat) {
    for (auto& other : all<obj_ostrich1_mini>())
        if (&other != this && other.need_move && std::abs(other.walk_pos.front().x - seat.x) < 100)
            return std::swap(walk_pos, other.walk_pos);
}
void obj_ostrich1_mini::go_to_eat() {
    find_room_at(trough->seat());
    need_move = wants[trough->meal] = false;
    skeleton().speed = hurry;
    const auto leave = [this] {
        const Point corner = trough->corner();
        trough = {};
        skeleton().speed = hurry;
        walk_to(corner, hurry * move_speed, [this] { wander_on(); });
    };
    const auto eat = [this, leave] {
        skeleton().speed = 1;
        turn(*this, place());
        folder.play_again(trough->meal == water ? "ostrich_drinks" : "ostrich_chews");
        play_then("o1_eat", leave);
        trough->sink();
    };
    const double fast = hurry * move_speed;
    walk_to(trough->corner(), fast, [this, eat, fast] { walk_to(trough->seat(), fast, eat); });
}

/// Eggs and feathers are left where nothing hides them.
void obj_ostrich1_mini::go_to_leave(std::string_view animation, std::string_view sound) {
    need_move = false;
    skeleton().speed = hurry;
    walk_to({std::clamp(x, 225.0, 760.0), std::clamp(y, 330.0, 368.0)}, hurry * move_speed, [this, animation, sound] {
        skeleton().speed = 1;
        folder.play_again(sound);
        play_then(from_side_of(*this, animation), [this] { wander_on(); });
    });
}
void obj_ostrich1_mini::animation_event(std::string_view name, int) {
    auto& game = *first<obj_controller_ostrich_game1>();
    if (name == "event_drop") ::create<obj_ostrich1_drop_egg>(x, y - 15, -y - 15).store = game.basket;
    if (name != "event_action") return;
    auto& feather = ::create<obj_ostrich1_stylus>(x + 25 * (xscale > 0 ? 1 : -1), y - 110, -y - 10);
    feather.store = game.feather_bag;
    feather.fall_to({x, y + 10});
}
}
