// The horse on the field: put on its harness, plough three rows, and harvest what grows there.
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/looks.h"
#include "framework/props.h"
#include "framework/win_show/win_show.h"

#include <fmt/format.h>

namespace {
constexpr double sw = 386;                                              // the horse's width, with its plough
constexpr double row_start = 0.6 * sw, row_end = room_width - 0.6 * sw; // the furrow runs between them
constexpr double rows[] = {0.58 * room_height, 0.73 * room_height, 0.88 * room_height};
constexpr double near_by = 1.7;                // its size while it is being harnessed
constexpr double sizes[] = {1.15, 1.25, 1.35}; // its size in each row: the nearer, the larger

/// Walks for as long as a finger is on it.
struct obj_horse_mini3 : Object<obj_horse_mini3, mtObj> {
    bool in_inventory = false; // it wears its whole harness

    void create() override;
    void press() override;
    void global_release() override;
    void step() override;
    bool stands() const { return state_ == standing; }
    void wear(std::string_view idle) { skeleton().play(idle); }
    /// A point on its body, measured in the picture at size 1.
    Spot at_body(Point offset) { return {*this, offset * yscale}; }
    void set_off();

  private:
    double ahead() const { return xscale > 0 ? -1 : 1; }
    double muzzle() const { return x + ahead() * 128 * yscale; }
    double plough_end() const { return x - ahead() * 258 * yscale; }
    void walk(double speed);
    void leave_row();
    void enter_row();
    void plough();

    enum { leaving, entering, standing, ploughing } state_ = standing;
    int current_row_ = 0;
    std::optional<double> last_earth_; // x of the newest piece of furrow in this row
    LastingSound steps_{"game/snd_horse_mini3_move"};
};

/// A part of the harness. It snaps on as soon as it comes near its place.
struct obj_inventory : Object<obj_inventory, obj_dragable> {
    void create() override;
    void step() override;
    void drag() override;
    virtual Point target() const { return {0, -100}; } // on the horse
    virtual double reach() const { return 140; }
    virtual std::string_view sound() const { return "game/snd_horse_mini3_head_and_seat"; }
};
struct obj_collar : Object<obj_collar, obj_inventory> {
    Point target() const override { return {-48, -108}; }
};
struct obj_saddle : Object<obj_saddle, obj_inventory> {};
struct obj_thill : Object<obj_thill, obj_inventory> {
    double reach() const override { return 200; }
    std::string_view sound() const override { return "game/snd_horse_mini3_plow"; }
};

/// A piece of the furrow.
struct obj_earth : Object<obj_earth> {
    bool appear = true;
    bool was_plant = false; // something grows there, or nothing ever will

    void create() override;
    void step() override;
};

/// Once ripe, it flies into the progress bar: when a finger passes over it, or by itself at the end.
struct obj_vegetable : Object<obj_vegetable> {
    bool to_progress = false;

    void create() override;
    void step() override;
    bool is_ripe() const { return frame > 0; }

  private:
    void grow();
    double to_up_ = 0; // the y at which it is out of the ground
    bool is_touched() const;
    void fly();
};

struct obj_controller_horse_game3 : Object<obj_controller_horse_game3, obj_parrent_game_controller> {
    static constexpr int min_vegetable = 3, max_vegetable = 5;
    Ref<obj_horse_mini3> horse;

    void create() override {
        Base::create();
        max_progress = 13;
        praise_again = {0.8, 0.9};
        show_shrub(-1);
        horse = ::create<obj_horse_mini3>(room_width / 2, room_height / 2 + 195);
        lay<obj_saddle>("saddle", {805, 465});
        lay<obj_collar>("collar", {225, 465});
        say("g2_horse_saddle");
    }

    void put_on(obj_inventory&);
    void row_done(int row);
    void harvest();
    void new_field();
    void fresh_start() override { new_field(); }

    Hint idle_hint() override {
        if (!horse->stands() || level_done()) return {};
        if (horse->in_inventory) return {.gesture = Hint::hold, .from = horse->at_body({0, -80})};
        auto* item = first<obj_inventory>();
        return {.gesture = Hint::drag, .from = item, .to = horse->at_body(item->target()), .carries = true};
    }

  private:
    int next_ripe_ = 0; // steps until the next one may fly to the bar
    template <class Item> void lay(std::string_view name, Point at) {
        ::create<Item>(at.x, at.y, -room_height)
            .set_picture(load_sprite(fmt::format("games/horse/mini3/spr_horse_mini3_{}.png", name)));
    }
    static void horse_mini3_vegetables(int how_many);
};
const MinigameRoom rm_horse_game3{"rm_horse_game3", "horse", 3, [] { create<obj_controller_horse_game3>(0, 0); }};

auto& game() { return *first<obj_controller_horse_game3>(); }

// --- the harness ----------------------------------------------------------------------------------------------------
void obj_inventory::create() {
    alpha = 0;
    xscale = yscale = 1.35;
    spd = a_step(35);
    held_depth = buttons_depth + 10;
}
void obj_inventory::step() {
    appear_obj(*this);
    Base::step();
}
void obj_inventory::drag() {
    if (distance(place(), game().horse->at_body(target()).now()) >= reach()) return;
    global::sm->play_file(sound(), {.overlap = true});
    game().put_on(*this);
}

/// Collar and saddle in either order, then the plough.
void obj_controller_horse_game3::put_on(obj_inventory& item) {
    const bool is_plough = item.as<obj_thill>();
    destroy(item);
    helped();
    if (is_plough) {
        horse->set_off();
        say("g2_horse_plough");
    } else if (exists<obj_saddle>()) {
        horse->wear("Idle5");
    } else if (exists<obj_collar>()) {
        horse->wear("Idle2");
    } else {
        horse->wear("Idle3");
        lay<obj_thill>("thill", {790, 480});
    }
}

// --- the horse ------------------------------------------------------------------------------------------------------
void obj_horse_mini3::create() {
    set_picture(load_sprite("games/horse/mini3/spr_horse_mini3_horse.json"));
    skeleton().set_skin(worn_skin("horse"));
    skeleton().play("Idle1");
    hit_box = Box{-128, -243, 258, 13};
    xscale = yscale = near_by;
    depth = -y;
}
void obj_horse_mini3::set_off() {
    in_inventory = true;
    state_ = leaving;
}

void obj_horse_mini3::press() {
    if (!in_inventory || (!stands() && state_ != ploughing)) return;
    state_ = ploughing;
    minigame()->helped();
}
void obj_horse_mini3::global_release() {
    // Once its head is out of the view, it finishes the row by itself.
    if (state_ == ploughing && muzzle() > view_box().left && muzzle() < view_box().right) state_ = standing;
}

void obj_horse_mini3::step() {
    steps_.play(state_ == ploughing);
    switch (state_) {
    case leaving: leave_row(); break;
    case entering: enter_row(); break;
    case standing:
        if (in_inventory) skeleton().keep_playing("Idle4");
        if (is_held() && mt_over) press(); // the finger was waiting there already
        break;
    case ploughing: plough(); break;
    }
}
void obj_horse_mini3::walk(double speed) {
    skeleton().keep_playing("Walk");
    x += ahead() * speed;
}

/// Turns round as soon as all of it is out of sight, and enters the next row.
void obj_horse_mini3::leave_row() {
    walk(10);
    if (ahead() < 0 ? plough_end() > view_box().left : plough_end() < view_box().right) return;
    current_row_ = current_row_ % int(std::size(rows)) + 1;
    yscale = sizes[current_row_ - 1];
    xscale = xscale > 0 ? -yscale : yscale;
    x += (ahead() > 0 ? view_box().left : view_box().right) - muzzle();
    y = rows[current_row_ - 1];
    depth = -y;
    state_ = entering;
}

/// Before the first row it waits until everything is harvested. After the last harvest it comes to celebrate on its
/// field.
void obj_horse_mini3::enter_row() {
    if (current_row_ == 1) {
        if (exists<obj_vegetable>()) return game().harvest();
        if (!game().level_done()) game().new_field();
    }
    walk(10);
    const bool is_there = ahead() < 0 ? x < row_end : x > row_start;
    if (!is_there) return;
    state_ = standing;
    last_earth_ = {};
}

void obj_horse_mini3::plough() {
    walk(4);
    const double plow_x = x - ahead() * 0.4 * sw * yscale;
    if (plow_x > row_start && plow_x < row_end) {
        const Picture earth = load_sprite("games/horse/mini3/spr_horse_mini3_earth.png");
        if (last_earth_ && std::abs(plow_x - *last_earth_) <= 0.43 * earth.width()) return;
        ::create<obj_earth>(plow_x, y, depth - 1).set_picture(earth);
        last_earth_ = plow_x;
    } else if (ahead() > 0 ? plow_x >= row_end : plow_x <= row_start) {
        state_ = leaving;
        game().row_done(current_row_);
    }
}

// --- the field ------------------------------------------------------------------------------------------------------
/// After the last row, as much grows as the level still lacks.
void obj_controller_horse_game3::row_done(int row) {
    success();
    const int lacking = int(max_progress - global::progress) - count<obj_vegetable>();
    horse_mini3_vegetables(row < int(std::size(rows)) ? random_int(min_vegetable, max_vegetable) : lacking);
}
void obj_controller_horse_game3::horse_mini3_vegetables(int how_many) {
    std::vector<obj_earth*> furrow;
    for (auto& piece : all<obj_earth>())
        if (!std::exchange(piece.was_plant, true)) furrow.push_back(&piece);
    shuffle(furrow);
    furrow.resize(std::clamp(how_many, 0, int(furrow.size())));
    for (const auto* piece : furrow) ::create<obj_vegetable>(piece->x, piece->y, piece->depth - 1);
}

/// One after the other, oldest first, each as soon as it is ripe; so the bar keeps up with them.
void obj_controller_horse_game3::harvest() {
    if (next_ripe_-- > 0) return;
    for (auto& one : all<obj_vegetable>()) {
        if (one.to_progress) continue;
        if (!one.is_ripe()) return;
        one.to_progress = true;
        praises_on_the_way = false;
        next_ripe_ = 10;
        return;
    }
}
void obj_controller_horse_game3::new_field() {
    for (auto& piece : all<obj_earth>()) piece.appear = false;
    praises_on_the_way = true;
}

void obj_earth::create() { alpha = 0; }
void obj_earth::step() {
    if (appear)
        appear_obj(*this, 0.135);
    else if (obj_disapear(*this, 0.04))
        destroy(*this);
}

void obj_vegetable::create() {
    set_picture(load_sprite(fmt::format("sprites/spr_horse_mini3_vegetables_{}.png", random_int(1, 2))));
    frame_speed = 0;
    alpha = xscale = yscale = 0;
    to_up_ = y - 30;
}
void obj_vegetable::step() {
    appear_obj(*this);
    if (to_progress) return fly();
    y = std::max(y - 0.3, to_up_);
    if (!is_ripe()) return grow();
    if (!is_touched()) return;
    to_progress = true;
    minigame()->helped();
}
void obj_vegetable::grow() {
    xscale = yscale = std::min(xscale + 0.015, 1.0);
    if (at_least(xscale, 1)) frame = 1;
}
bool obj_vegetable::is_touched() const {
    if (exists<obj_controller_reward_show>()) return false;
    for (int f = 0; f < input::most_fingers; ++f)
        if (input::finger(f).down && bounds().has(input::in_room(input::finger(f)))) return true;
    return false;
}
void obj_vegetable::fly() {
    constexpr double pace = 20;
    const Point bar = first<obj_progress_bar>()->bounds().middle();
    depth = buttons_depth + 1;
    if (distance(place(), bar) > pace) return move_to(place() + toward(::direction(place(), bar), pace));
    global::sm->play_file("game/snd_horse_mini3_vegetables", {.overlap = true});
    minigame()->success();
    destroy(*this);
}
}
