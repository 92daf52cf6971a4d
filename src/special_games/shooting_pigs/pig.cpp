// Everything a pig does on the meadow, from its first step to its last.
#include "special_games/shooting_pigs/pig.h"

#include "assets/loaders.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "framework/answers.h"
#include "framework/looks.h"
#include "framework/points.h"
#include "special_games/shooting_pigs/meadow.h"
#include "special_games/shooting_pigs/ufo.h"

namespace {
constexpr Box straw{160, 300, 330, 420}; // here a full belly makes it sleepy
constexpr double run_in_speed = 7, walk_speed = 6;

/// Only one pig at a time may sleep there, so that there is always somebody left to feed.
bool is_straw_free() {
    for (const auto& pig : all<obj_shooting_pig>())
        if (pig.state == obj_shooting_pig::sleeps) return false;
    return true;
}
}

void obj_shooting_pig::create() {
    set_picture(slingshot_game.picture("pigs"));
    apple_ = load_sprite("sprites/spr_shooting_pigs_apples.png");
    apple_shadow_ = load_sprite("sprites/spr_shooting_pigs_apple_shadow.png");
    skeleton().play("small_run");
    has_manners(*this, {}); // however small it is still
}

void obj_shooting_pig::step() {
    depth = -y;
    if (state != runs && state != runs_in && state != makes_way) skeleton().speed = 1;
    if (state != sleeps && state != wakes) ++awake_;
    snoring_.play(state == sleeps);
    switch (state) {
    case runs_in: run_in(); break;
    case runs: run(); break;
    case makes_way: make_way(); break;
    case eats: grow(0.0008); break;
    case rolls_off: roll_off(); break;
    case sleeps: sleep(); break;
    case rises: rise(); break;
    case falls: fall(); break;
    case caged:
    case wakes: break;
    }
    eat_from_heap();
}

std::string obj_shooting_pig::with_size(std::string_view animation) const {
    return (small_ ? "small_" : "midle_") + std::string(animation);
}

/// Continues after any interruption.
void obj_shooting_pig::go_on() {
    skeleton().play(small_ ? "small_run" : "midle_walk");
    state = on_loop_ ? runs : runs_in;
}

// --- running ----------------------------------------------------------------------------------------------------

/// Shows its front on the way down the screen and its back on the way up. Its front looks to the left.
void obj_shooting_pig::look(double dx, double dy) {
    if (!same(dx, 0)) xscale = std::copysign(xscale, -dx);
    const std::string front = small_ ? "small_run" : "midle_walk";
    const bool shows_front = skeleton().animation() == front;
    if (!shows_front && dy > 0) skeleton().play(front);
    if (shows_front && dy < 0) skeleton().play(front + "_back");
}

void obj_shooting_pig::kick_up_dust(int every) {
    if (one_in(every)) sparks_on_the_grass().emit("dust", {x + random_real(-12, 12), y + 34});
}

/// Runs to its loop: to the beginning as long as nobody can see it, then to the nearest point.
void obj_shooting_pig::run_in() {
    on_loop_ = false;
    if (view_box().has(place())) {
        const Point near = nearest_point(place(), *loop);
        position_ = double(std::ranges::find(*loop, near) - loop->begin());
    }
    const Point way = (*loop)[int(position_)] - place();
    skeleton().speed = 1.6;
    kick_up_dust(6);
    if (std::abs(way.x) <= run_in_speed && std::abs(way.y) <= run_in_speed) {
        lift_steps_ = 30;
        state = runs;
        return;
    }
    look(way.x, way.y);
    const double length = distance({}, way);
    if (std::abs(way.x) > run_in_speed) x += way.x / length * run_in_speed;
    if (std::abs(way.y) > run_in_speed) y += way.y / length * run_in_speed;
}

void obj_shooting_pig::run() {
    on_loop_ = true;
    const int last = int(loop->size()) - 1;
    if (position_ >= last) ++laps_, position_ = 0;
    const bool sleepy = laps_ > 0 && apples > 0 && awake_ > 300 && straw.has(place());
    if (sleepy && y + height() > meadow().banner_edge + 220 && one_in(752) && is_straw_free()) return fall_asleep();

    const int here = int(position_);
    const Point to = (*loop)[here], ahead = (*loop)[std::min(here + 3, last)];
    // The legs move as fast as the ground goes by.
    skeleton().speed = std::clamp(distance(to, ahead) * move_speed * (small_ ? 0.13 : 0.19), 0.6, 20.0);
    look(to.x - x, ahead.y - to.y);
    move_to(mix(place(), to, 0.1));
    position_ += std::max(move_speed, 0.0);
    kick_up_dust(small_ ? 9 : 14);
}

// --- a cage fell on its way -------------------------------------------------------------------------------------

bool obj_shooting_pig::touches_cage(Point there) const {
    const Box box = bounds().moved(there.x - x, there.y - y);
    for (const auto& one : all<obj_cage_collision_instance>())
        if (&one != cage_.get() && box.touches(one.bounds())) return true;
    return false;
}

int obj_shooting_pig::free_place_on_loop() const {
    const int n = int(loop->size());
    for (int i = 0; i < n; ++i) {
        const int there = (int(position_) + i) % n;
        if (!touches_cage((*loop)[there])) return there;
    }
    return n - 1;
}

/// A pig avoids a cage only as it falls. Later it runs through cages, so that it never gets stuck.
void obj_shooting_pig::cage_fell(const obj_cage_collision_instance& fallen) {
    if ((state != runs && state != runs_in) || !touches(*this, fallen)) return;
    position_ = free_place_on_loop();
    way_out_ = (*loop)[int(position_)];
    state = makes_way;
}

/// Walks straight out, and continues from there.
void obj_shooting_pig::make_way() {
    const Point by = toward(::direction(place(), way_out_), walk_speed);
    move_to(place() + by);
    look(by.x, by.y);
    if (distance(place(), way_out_) < 2 * walk_speed) state = runs;
}

// --- eating -----------------------------------------------------------------------------------------------------

void obj_shooting_pig::eat() {
    struct Meal {
        std::string_view first, then;
        int steps; // that its apple lasts
    };
    constexpr Meal meals[] = {{"small_eat_1", "small_eat_1", 80},
                              {"small_eat_1", "small_to_midle", 110},
                              {"midle_eat_1", "midle_eat_1", 80},
                              {"midle_eat_1", "midle_to_big", 100}};
    const Meal& meal = meals[apples++];
    bites_.insert(bites_.end(), {meal.first, meal.then});
    heap_.push_front({meal.steps / 6});
    if (state == eats) return;
    state = eats;
    lift_steps_ = 60;
    slingshot_game.play("pig_eat");
    next_bite();
}

void obj_shooting_pig::next_bite() {
    if (bites_.empty()) return go_on();
    const std::string_view bite = bites_.front();
    bites_.pop_front();
    if (bite == "small_to_midle" || bite == "midle_to_big") {
        slingshot_game.play("pig_eat");
        slingshot_game.play_again("pig_big");
    }
    play_then(bite, [this, bite] {
        if (bite == "small_to_midle") small_ = false, regain_speed();
        if (bite != "midle_to_big") return next_bite();
        slingshot_game.play_again("pig_rolls_out");
        skeleton().play("big_rolling_out");
        loop = nullptr;
        state = rolls_off;
        xscale = std::copysign(xscale, global::view_width / 2 - x);
        sinks_ = std::max(0.0, (286 - y) / 18.2);
        if (auto* bar = first<obj_progress_shooting_pigs>()) bar->fly(bar->pig(), place(), 0.12);
    });
}

void obj_shooting_pig::grow(double by) {
    if (skeleton().animation() == "small_to_midle") by -= 0.002;
    if (skeleton().animation() == "midle_to_big") by -= 0.001;
    yscale += by;
    xscale += std::copysign(by, by * xscale);
}

/// The heap lies under its snout, which moves away as it grows. The oldest apple shrinks until it is gone.
void obj_shooting_pig::eat_from_heap() {
    const double snout = bone_place(*this, "pig_muzzle").x - x;
    heap_x_ = heap_.empty() || heap_x_ * snout < 0 ? snout : mix(heap_x_, snout, 0.05);
    if (heap_.empty()) return void(heap_steps_ = 0);
    Apple& oldest = heap_.back();
    if (++heap_steps_ % oldest.each == 0 && ++oldest.frame > 5) heap_.pop_back();
}

void obj_shooting_pig::roll_off() {
    if (!view_box().grown(200).has(place())) return destroy(*this);
    skeleton().speed = 0.5; // so that it turns as far as it rolls
    const bool to_the_left = xscale > 0;
    x += to_the_left ? -5 : 5;
    if (!to_the_left && x > 809 && x < 900) y += sinks_; // around the slingshot
    kick_up_dust(3);
}

// --- sleep ------------------------------------------------------------------------------------------------------

void obj_shooting_pig::fall_asleep() {
    state = sleeps;
    awake_ = 0;
    lift_steps_ = 30;
    skeleton().speed = 1;
    play_then(with_size("sleep"), [this] { skeleton().play(small_ ? "small_sleep_idle" : "midle_speep_idle"); });
}

void obj_shooting_pig::sleep() {
    if (++snores_ <= 40) return;
    snores_ = 0;
    sparks_in_front().emit("sleep", {x + (xscale > 0 ? -25 : 29), y - 32});
}

void obj_shooting_pig::wake() {
    state = wakes;
    play_then(with_size("wake_to_f_up"), [this] {
        skeleton().play(with_size("walk"));
        state = runs;
    });
}

// --- the cage ---------------------------------------------------------------------------------------------------

bool obj_shooting_pig::waits_in_cage() const {
    return state == caged && skeleton().animation() == with_size("in_cage");
}

void obj_shooting_pig::cage(obj_cage_collision_instance& around) {
    cage_ = around;
    cage_hits_ = 0;
    state = caged;
    play_then(with_size("under_cage"), [this] { call_for_help(); });
}

/// Again and again, until an apple hits the cage.
void obj_shooting_pig::call_for_help() {
    slingshot_game.play_again("pig_in_a_cage");
    play_then(with_size("in_cage"), [this] { call_for_help(); });
}

bool obj_shooting_pig::hit_cage() {
    if (skeleton().animation() == with_size("under_cage") || leaves_cage()) return false;
    ++cage_hits_;
    const std::string breaks = with_size(small_ ? "destroy_cage" : "destroy_cage_") + std::to_string(cage_hits_ + 1);
    if (!leaves_cage()) {
        skeleton().play(breaks); // it goes on rattling the damaged cage
        return true;
    }
    slingshot_game.play_again("destroy_cage");
    destroy(*cage_);
    play_then(breaks, [this] {
        cage_hits_ = 0;
        go_on();
    });
    return true;
}

// --- the saucer -------------------------------------------------------------------------------------------------

void obj_shooting_pig::rise_to(Point there) {
    lift_to_ = there;
    state = rises;
    play_then(with_size("stolen"), [this] { skeleton().play(with_size("stolen_idle")); });
}

void obj_shooting_pig::rise() {
    if (!ufo || lift_steps_ >= 80) return;
    if (!was_lifted_) slingshot_game.play_again("ufo_suck_pig");
    was_lifted_ = true;
    const Point way = lift_to_ - place(), by = toward(::direction(place(), lift_to_), 1.5);
    if (std::abs(way.x) > 1) x += by.x;
    if (std::abs(way.y) > (small_ ? 100 : 70)) y += by.y;
    if (++lift_steps_ == 80) ufo->run_away();
}

void obj_shooting_pig::drop() {
    state = falls;
    lift_steps_ = 0;
    if (!was_lifted_) return go_on();
    play_then(with_size("falling"), [this] {
        on_loop_ = false;
        go_on();
    });
}

void obj_shooting_pig::fall() {
    if (skeleton().frame() < 18) y += 5;
}

// --- drawing ----------------------------------------------------------------------------------------------------

void obj_shooting_pig::draw() const {
    draw_self();
    if (heap_.empty()) return;
    const double apart = std::copysign(apple_.width() - 6, heap_x_); // away from its feet
    const Point places[] = {{0, 18}, {apart, 18}, {2 * apart, 20}, {apart / 2, 18 - apple_.height() / 2}};
    for (int n = int(heap_.size()) - 1; n >= 0; --n) {
        const Point at = place() + places[n] + Point{heap_x_, 0};
        const double left = std::clamp((7 - heap_[n].frame) / 5.0, 0.0, 1.0);
        if (n < 3) draw_picture(apple_shadow_, 0, {at.x + 2, y + 35, 0.51, 0.51}, {white, left});
        draw_picture(apple_, heap_[n].frame, {at.x, at.y, 0.9, 0.9});
    }
}
