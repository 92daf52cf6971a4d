// Sowing for the sheep: the child scatters seeds, a can waters them by itself, and sheep come running to the grass that
// grows.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/view.h"
#include "framework/answers.h"
#include "framework/claims.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/looks.h"
#include "framework/props.h"

namespace {
constexpr GameFolder folder{"game/tesk_2/sheep/mini1/"};
constexpr Box soil{148, 185, 852, 460}; // as it is painted
constexpr Box near_soil{soil.left - 25, soil.top - 25, soil.right + 25, soil.bottom + 25};
constexpr Box sowing_field{170, 200, 830, 430};

/// Grows until it has been watered, then makes way for grass.
struct obj_sheep_wheat : Object<obj_sheep_wheat> {
    bool disapear = false;

    void grow_grass();
    void create() override;
    void step() override;
};

/// A tuft of grass: two bites for one sheep. If nobody eats it, it withers.
struct obj_sheep1_grass : Object<obj_sheep1_grass> {
    bool is_ready() const { return skeleton().animation() == "idle_0"; }
    bool is_eaten() const { return skeleton().animation() == "idle_2"; }
    void being_eaten() { alarm[0] = -1; }
    void bite();

    void create() override;
    void step() override;
    void on_alarm(int) override;

  private:
    bool disapear_ = false;
};

struct obj_sheep : Object<obj_sheep> {
    Ref<obj_sheep1_grass> current_grass;
    bool hungry = true;

    void create() override;
    void step() override;
    void on_alarm(int) override;
    void path_end() override;

  private:
    enum { next_walk, hunger };
    enum { wandering, running, eating } state_ = wandering;
    void go(Point, double speed, std::string_view gait);
    void run_to_grass();
    void wander();
    void eat();
    void eat_up();

    Point targ_;                                                                           // its destination
    const double move_speed_ = random_real(2.5, 5), run_move_speed_ = random_real(6, 8.5); // units per step
};

/// Rests at the seed bag. It sows where it is let go over the field, or flies to where the child taps.
struct obj_scoop : Object<obj_scoop, obj_dragable> {
    bool is_home() const { return place() == home() && can_drag && !mouse_down; }
    void sow();

    void create() override;
    void step() override;
    bool released() override;
    void came_home() override;

  private:
    double depth_at_bag_ = 0;
};

/// Waters whatever has been sown, newest first.
struct obj_watering_can_sheep : Object<obj_watering_can_sheep> {
    std::vector<Ref<obj_sheep_wheat>> wheats_arr; // waiting for water

    void create() override;
    void step() override;

  private:
    void water(obj_sheep_wheat&);
    Flight flight_;
    bool busy_ = false;
};

struct obj_sheep1_drag_n_click : Object<obj_sheep1_drag_n_click, obj_tap_errand> {
    std::optional<Point> spot_for(Point tap) override;
    bool go(Point) override;
};

struct obj_sheep_seeds_bag : Object<obj_sheep_seeds_bag, obj_decor> {};
struct obj_chair : Object<obj_chair, obj_decor> {};

struct obj_controller_sheep_game1 : Object<obj_controller_sheep_game1, obj_parrent_game_controller> {
    void create() override {
        Base::create();
        max_progress = 6;
        for (const Point beside_field : {Point{600, 200}, Point{892, 380}, Point{884, 546}})
            ::create<obj_sheep>(beside_field.x, beside_field.y);

        auto& bag = put_decor<obj_sheep_seeds_bag>(load_sprite("sprites/obj_sheep_seeds_bag.png"), {775, 158}, -140);
        ::create<obj_scoop>(bag.x, bag.bounds().bottom, -bag.bounds().bottom); // lower sheep are nearer
        auto& chair = put_decor<obj_chair>(load_sprite("sprites/obj_chair.png"), {170, 120}, -140);
        ::create<obj_watering_can_sheep>(chair.x - 14, chair.bounds().top + 29, -700); // it stands on the stool
        ::create<obj_sheep1_drag_n_click>(0, 0);
        say("sheep_g1_new");
    }

    Hint idle_hint() override {
        auto& scoop = *first<obj_scoop>();
        if (!scoop.is_home()) return {};
        const Point grip = scoop.hit_box->middle();
        return {.gesture = Hint::drag, .from = {scoop, grip}, .to = free_spot() + grip, .carries = true};
    }
    bool is_on_its_way(Instance& one) const override {
        const bool waters = one.as<obj_watering_can_sheep>() && one.place() != Point{one.xstart, one.ystart};
        return waters || Base::is_on_its_way(one);
    }
    static Point free_spot();
};
const MinigameRoom rm_sheep_game1{"rm_sheep_game1", "sheep", 1, [] { create<obj_controller_sheep_game1>(0, 0); }};

/// Nothing grows behind the bag, where neither child nor sheep would find it.
Point onto_field(Point p) {
    constexpr double beside_bag = 690, below_bag = 275;
    const double top = p.x > beside_bag ? below_bag : sowing_field.top;
    return {std::clamp(p.x, sowing_field.left, sowing_field.right), std::clamp(p.y, top, sowing_field.bottom)};
}
/// Whether nothing grows there yet.
bool is_free_ground(Point p) {
    const auto grows = [p](const Instance& one) { return one.bounds().has(p); };
    for (const auto& sprout : all<obj_sheep_wheat>())
        if (grows(sprout)) return false;
    for (const auto& grass : all<obj_sheep1_grass>())
        if (grows(grass)) return false;
    return true;
}
Point obj_controller_sheep_game1::free_spot() {
    Point spot = sowing_field.middle();
    for (int tries = 0; tries < 30 && !is_free_ground(spot); ++tries)
        spot = onto_field({random_real(sowing_field.left + 60, sowing_field.right - 60),
                           random_real(sowing_field.top + 60, sowing_field.bottom - 30)});
    return spot;
}

// --- sowing -----------------------------------------------------------------------------------------------------
void obj_scoop::create() {
    set_picture(load_sprite("sprites/obj_scoop.json"));
    hit_box = {-50, -130, 100, 10}; // bowl and handle
    alpha = 0;
    spd = a_step(25);
    depth_at_bag_ = depth;
}
void obj_scoop::step() {
    appear_obj(*this, 0.1);
    Base::step();
    if (!mouse_down) depth = is_home() ? depth_at_bag_ : held_depth; // on its way it passes in front of the sheep
}
void obj_scoop::came_home() { first<obj_sheep1_drag_n_click>()->next(); }
/// A scoop held by its handle at the lower edge has its bowl below the field, so the finger counts, too.
bool obj_scoop::released() {
    const Point bed = onto_field(place());
    if (!was_led()) return false;
    if (!near_soil.has(place()) && !near_soil.has(finger())) {
        for (auto& sheep : all<obj_sheep>())
            if (touches(*this, sheep)) {
                refuse(sheep); // it likes grass better
                return false;
            }
        return false;
    }
    if (!is_free_ground(bed)) return false;
    fly_to(bed, [this] { sow(); });
    return true;
}
void obj_scoop::sow() {
    can_drag = false;
    folder.play_again("zerno");
    minigame()->helped();
    play_then("action_0", [this] {
        skeleton().play("idle_0");
        first<obj_watering_can_sheep>()->wheats_arr.push_back(::create<obj_sheep_wheat>(x, y, -y));
        move_to(home());
        alpha = 0; // it appears back at the bag, with new seeds
        can_drag = true;
        first<obj_sheep1_drag_n_click>()->next();
    });
}

std::optional<Point> obj_sheep1_drag_n_click::spot_for(Point tap) {
    const auto& scoop = *first<obj_scoop>();
    if (scoop.is_home() && scoop.bounds().has(tap)) return {}; // its bowl reaches into the field
    const Point bed = onto_field(tap);
    const bool is_meant = soil.has(tap) && !scoop.mouse_down && is_free_ground(bed);
    return is_meant ? std::optional(bed) : std::nullopt;
}
bool obj_sheep1_drag_n_click::go(Point spot) {
    auto& scoop = *first<obj_scoop>();
    if (!scoop.is_home()) return false;
    scoop.fly_to(spot, [&scoop] { scoop.sow(); });
    return true;
}

// --- watering ---------------------------------------------------------------------------------------------------
void obj_watering_can_sheep::create() {
    set_picture(load_sprite("sprites/obj_watering_can_sheep.json"));
    skeleton().play("idle_1_wc");
    alpha = 0;
}
void obj_watering_can_sheep::step() {
    appear_obj(*this);
    flight_.step(*this);
    if (busy_ || wheats_arr.empty()) return;
    const auto wheat = wheats_arr.back();
    wheats_arr.pop_back();
    if (wheat) water(*wheat);
}
void obj_watering_can_sheep::water(obj_sheep_wheat& wheat) {
    constexpr Point above{50, -70}; // from here its water falls on the sprout
    busy_ = true;
    flight_.start(place(), wheat.place() + above, a_step(25), [this, sprout = Ref(wheat)] {
        folder.play_again("poliv");
        play_then("action_1", [this, sprout] {
            if (sprout) sprout->grow_grass();
            skeleton().play("idle_1_wc");
            flight_.start(place(), Point{xstart, ystart}, a_step(35), [this] { busy_ = false; });
        });
    });
}

// --- grass ------------------------------------------------------------------------------------------------------
void obj_sheep_wheat::create() { set_picture(load_sprite("sprites/obj_sheep_wheat.json")); }
void obj_sheep_wheat::step() {
    xscale = yscale = std::min(xscale + 0.02, 1.5);
    if (disapear && obj_disapear(*this, 0.04)) destroy(*this);
}
void obj_sheep_wheat::grow_grass() {
    disapear = true;
    ::create<obj_sheep1_grass>(x, y, depth - 1);
}

void obj_sheep1_grass::create() {
    set_picture(load_sprite("sprites/obj_sheep1_grass.json"));
    xscale = yscale = 0.7;
    folder.play_again("trava");
    play_then("action_0", [this] {
        skeleton().play("idle_0");
        alarm[0] = random_int(10 * second, 11 * second);
    });
}
void obj_sheep1_grass::step() {
    if (disapear_ && obj_disapear(*this, 0.03)) destroy(*this);
}
void obj_sheep1_grass::on_alarm(int) {
    play_then("action_1", [this] {
        skeleton().speed = 0;
        disapear_ = true;
    });
}
void obj_sheep1_grass::bite() {
    if (is_ready()) return skeleton().play("idle_1");
    skeleton().play("idle_2");
    disapear_ = true;
    minigame()->success();
}

// --- sheep ------------------------------------------------------------------------------------------------------
void obj_sheep::create() {
    set_picture(load_sprite("sprites/obj_sheep.json"));
    skeleton().play("o1_idle");
    targ_ = place();
    alarm[next_walk] = 20;
}

void obj_sheep::step() {
    depth = -y;
    const auto motion = skeleton().animation().substr(3); // without the prefix for its side
    const bool makes_sound = motion == "walk" || motion == "run" || motion == "eat";
    if (makes_sound && skeleton().passed(1)) folder.play_again("o1_{}", motion);
    if (motion == "eat" && skeleton().passed(12) && current_grass) current_grass->bite();
    if (state_ == running && (!current_grass || !current_grass->is_ready())) return wander(); // it has withered
    const auto is_ready = [](const obj_sheep1_grass& grass) { return grass.is_ready(); };
    if (state_ == wandering && hungry && claim(*this, &obj_sheep::current_grass, is_ready)) run_to_grass();
}
void obj_sheep::on_alarm(int timer) {
    if (timer == hunger) hungry = true;
    if (timer != next_walk) return;
    // Each sheep waits at its own place, which leaves the soil free for seeds.
    go({xstart + random_int(-12, 12), ystart + random_int(-12, 20)}, move_speed_, "walk");
}

void obj_sheep::go(Point to, double speed, std::string_view gait) {
    const std::string pace = "o1_" + std::string(gait);
    targ_ = to;
    turn(*this, to);
    play_then(from_side_of(*this, pace + "_0"), [this, pace] { right_anim(*this, pace); });
    follow(Path({{place()}, {to}}), speed);
}
void obj_sheep::run_to_grass() {
    state_ = running;
    alarm[next_walk] = -1;
    // It stops with its mouth over the grass, and on no other plant.
    const auto beside = [this](double side) { return current_grass->place() + Point{68 * side, -2}; };
    const double near = current_grass->x < x ? 1 : -1;
    const bool is_near_free = is_free_ground(beside(near)), is_far_free = is_free_ground(beside(-near));
    go(beside(!is_near_free && is_far_free ? -near : near), run_move_speed_, "run");
}
void obj_sheep::path_end() {
    if (state_ == running) return eat();
    play_then(from_side_of(*this, "o1_walk_1"), [this] { right_anim(*this, "o1_idle"); });
    alarm[next_walk] = random_int(30, 60);
}
void obj_sheep::wander() {
    state_ = wandering;
    current_grass = {};
    leave_path();
    right_anim(*this, "o1_idle");
    alarm[next_walk] = random_int(30, 60);
}

void obj_sheep::eat() {
    state_ = eating;
    current_grass->being_eaten();
    xscale = current_grass->x < x ? 1 : -1;
    play_then("o1_run_1", [this] { eat_up(); });
}
/// Bends down to the grass, takes a bite, and comes up again, until nothing is left.
void obj_sheep::eat_up() {
    play_then("o1_eat_0", [this] {
        play_then("o1_eat", [this] {
            play_then("o1_eat_1", [this] {
                if (current_grass && !current_grass->is_eaten()) return eat_up();
                hungry = false;
                alarm[hunger] = 2 * second;
                wander();
                alarm[next_walk] = 1; // it leaves the soil to the next seeds
            });
        });
    });
}
}
