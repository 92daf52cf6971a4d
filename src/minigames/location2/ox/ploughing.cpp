// The ox on the field: it ploughs three rows and gets thirsty in each, then the child sows the field.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/view.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/help_hand.h"
#include "framework/looks.h"
#include "framework/props.h"

#include <fmt/format.h>

namespace {
constexpr GameFolder folder{"games/tesk_2/ox/mini1/", "game/tesk_2/vol/"};
/// The place of the bucket, and later of the seed bag: beside the field, however wide the view is.
Point place_for_items() { return {view_box().left + 107, 489}; }
constexpr double rows[] = {room_height / 2 - 110, room_height / 2, room_height / 2 + 110};

/// The part of a row that is ploughed.
struct Band {
    double left, right;
    bool has(double x) const { return left < x && x < right; }
};
Band field() { return {view_point(20, 0).x, view_point(80, 0).x}; }

struct obj_ox : Object<obj_ox, mtObj> {
    enum State { coming, waiting, ploughing, tired, drinking, leaving, done };
    State state = done;

    void drink();
    bool is_thirsty() const { return state == tired; }
    bool is_drinking() const { return state == drinking; }
    /// Where it can be given water.
    Box head() const;
    Point muzzle() const { return bone_place(*this, "muzzle"); }

    void create() override;
    void step() override;

  private:
    void be(State);
    double ahead() const { return xscale < 0 ? 1 : -1; } // it is drawn facing left
    Point share() const { return placement().to_room({220, 70}); }
    void walk() { x += ahead() * move_speed; }
    void plough();
    void tire();
    void turn_into_next_row();
    bool is_told_to_go() const { return is_held() && !is_on_frame_button(finger()); }
    void make_sounds();

    static constexpr double move_speed = 7; // units per step
    int row_ = 0;
    bool has_drunk_ = false; // in this row
    LastingSound breathes_{folder.sound("vol_idle")}, pulls_{folder.sound("vol_action")},
        pants_{folder.sound("vol_ustal")};
};

struct obj_water_bucket : Object<obj_water_bucket, obj_dragable> {
    void create() override;
    void step() override;
    bool may_take() const override { return first<obj_ox>()->is_thirsty(); }
    void drag() override;
    bool released() override;

  private:
    void hang_at(const obj_ox&);
};

/// A piece of the furrow.
struct obj_ox_earth : Object<obj_ox_earth> {
    int row = 0;
    bool has_plant = false, has_sprouted = false;

    void sprout();
    void create() override;
    void step() override { appear_obj(*this); }
};

/// A handful of seed. It falls, lies there for a while, and then something grows.
struct obj_ox_wheat : Object<obj_ox_wheat> {
    Ref<obj_ox_earth> my_earth;

    void create() override;
    void step() override;
    void on_alarm(int) override;

  private:
    static constexpr double fall_delta = 40;
    double fall_speed_ = 1;
    bool lies_ = false, disapear_ = false;
};

/// Once a handful of seed has come over the furrows, it sows by itself until there is nothing left to sow.
struct obj_ox_mini1_bag : Object<obj_ox_mini1_bag, mtObj> {
    bool is_hand_used = false;

    void create() override;
    void step() override;
    void press() override;

  private:
    void sow();
    bool is_sown_ = false;
    Wobble wobble_;
};

struct obj_ox_hand : Object<obj_ox_hand, obj_dragable> {
    void create() override;
    void step() override;
    void drag() override;
    bool released() override;
};

struct obj_ox1_scarecrow : Object<obj_ox1_scarecrow, mtObj> {
    void create() override;
    void press() override;
};

struct obj_controller_ox_game1 : Object<obj_controller_ox_game1, obj_parrent_game_controller> {
    void create() override {
        Base::create();
        max_progress = 4; // a drink in each row, and the sown field
        holds_win = true; // until everything has sprouted
        ::create<obj_ox>(0, 0);
        ::create<obj_water_bucket>(place_for_items().x, place_for_items().y);
        // Between the lower rows, clear of the gifts.
        ::create<obj_ox1_scarecrow>(view_box().right - room_width / 2, room_height / 2 + 205, -room_height / 2 - 105);
        say("ox_game1_enter");
    }
    void fresh_start() override {
        destroy_all<obj_ox_earth>();
        destroy_all<obj_ox_wheat>();
        destroy_all<obj_ox_hand>();
        destroy_all<obj_ox_mini1_bag>();
        destroy_all<obj_ox>();
        ::create<obj_ox>(0, 0);
    }
    Hint idle_hint() override;
};
const MinigameRoom rm_ox_game1{
    "rm_ox_game1", "ox", 1, [] { create<obj_controller_ox_game1>(0, 0); }, Banner::left_top, Gifts::below_home};

Hint obj_controller_ox_game1::idle_hint() {
    auto& ox = *first<obj_ox>();
    if (ox.is_thirsty())
        return {.gesture = Hint::drag, .from = first<obj_water_bucket>(), .to = ox.head().middle(), .carries = true};
    if (ox.state == obj_ox::waiting) return {.from = {ox, {0, -30}}};

    auto* bag = first<obj_ox_mini1_bag>();
    if (!bag || bag->is_hand_used) return {};
    return {.gesture = Hint::drag,
            .from = bag,
            .to = any_one<obj_ox_earth>(),
            .brings = load_sprite("sprites/spr_chicken_mini1_seed_0.png"),
            .brings_size = 1.5};
}

// --- the ox ---------------------------------------------------------------------------------------------------------
/// What is shown in each state: how it begins, and what repeats for as long as it lasts.
struct Motion {
    std::string_view begins, goes_on;
};
constexpr Motion motions[] = {
    {"action_0", "action"}, // coming
    {"idle_1", "idle"},     // waiting
    {"action_0", "action"}, // ploughing
    {"ustal_0", "ustal"},   // tired
    {"piet_1", "idle"},     // drinking
    {"action_0", "action"}, // leaving
};

void obj_ox::be(State next) {
    state = next;
    const auto& [begins, goes_on] = motions[next];
    const auto now = skeleton().animation();
    if (now == begins || now == goes_on) return; // it is already walking
    folder.play("vol_{}", begins);
    play_then(begins, [this, goes_on] {
        skeleton().play(goes_on);
        if (state == drinking) be(waiting);
    });
}

void obj_ox::create() {
    set_picture(folder.picture("ox"));
    hit_box = {-330, -220, 260, 150};
    mt_global = true; // a touch anywhere tells it to go
    xscale = -0.5, yscale = 0.5;
    move_to({view_box().left - 200, rows[0]});
    skeleton().play("action");
    be(coming);
}

void obj_ox::step() {
    skeleton().speed = state == ploughing ? 1.5 : 1;
    depth = -y;
    switch (state) {
    case coming:
        walk();
        if (field().has(share().x)) be(waiting);
        break;
    case waiting:
        if (!is_told_to_go()) break;
        first<obj_all_help>()->cancel();
        be(ploughing);
        break;
    case ploughing: plough(); break;
    case leaving:
        walk();
        if (x < view_box().left - 200 || x > view_box().right + 200) turn_into_next_row();
        break;
    case tired:
    case drinking:
    case done: break;
    }
    make_sounds();
}

void obj_ox::plough() {
    walk();
    const Point cut = share();
    if (!field().has(cut.x)) return be(leaving);

    // The same box in both directions, so on the way to the left the pieces lie a little farther apart.
    const Box behind{cut.x - 1, cut.y - 10, cut.x + 10, cut.y + 10};
    bool is_ploughed = false;
    for (const auto& piece : all<obj_ox_earth>()) is_ploughed |= piece.bounds().touches(behind);
    if (!is_ploughed) ::create<obj_ox_earth>(cut.x, cut.y, depth - 1).row = row_;

    const double front = ahead() > 0 ? bounds().right : bounds().left;
    if (!has_drunk_ && !field().has(front)) tire();
}

void obj_ox::tire() {
    has_drunk_ = true;
    be(tired);
    minigame()->say("ox_g1.2");
}
Box obj_ox::head() const {
    const Box all = bounds();
    const double wide = 250 * std::abs(xscale), left = ahead() > 0 ? all.right - wide : all.left;
    return {left, all.top + 20, left + wide, all.top + 220 * yscale};
}
void obj_ox::drink() {
    mt_devId_p = -1; // the finger that brought the water must not also drive it on
    be(drinking);
    minigame()->success();
}

/// Called once it is beyond the edge of the view.
void obj_ox::turn_into_next_row() {
    xscale = -xscale;
    has_drunk_ = false;
    if (++row_ < int(std::size(rows))) {
        y = rows[row_];
        return be(coming);
    }
    state = done;
    skeleton().play("idle");
    ::create<obj_ox_mini1_bag>(place_for_items().x, place_for_items().y, buttons_depth + 10);
    minigame()->say("ox_g1.3");
}

void obj_ox::make_sounds() {
    const auto motion = skeleton().animation();
    breathes_.play(motion == "idle" && state != done);
    pulls_.play(motion == "action");
    pants_.play(motion == "ustal");
}

// --- water ----------------------------------------------------------------------------------------------------------
void obj_water_bucket::create() {
    set_picture(load_sprite("sprites/obj_water_bucket.png"));
    alpha = 0;
    depth = -y;
    spd = a_step(35);
}
void obj_water_bucket::step() {
    Base::step();
    const auto& ox = *first<obj_ox>();
    if (ox.is_drinking())
        hang_at(ox);
    else if (ox.is_thirsty())
        appear_obj(*this, 0.2);
    else if (obj_disapear(*this, 0.2))
        move_to(home()), lie_at(-y);
}
/// Keeps its rim at the ox's muzzle for as long as the ox drinks.
void obj_water_bucket::hang_at(const obj_ox& ox) {
    lie_at(ox.depth - 1);
    move_to(mix(place(), ox.muzzle() + Point{0, 24}, 0.3));
}
void obj_water_bucket::drag() {
    auto& ox = *first<obj_ox>();
    if (!bounds().touches(ox.head())) return;
    let_go();
    ox.drink();
}
/// Anywhere else on the ox and its plough will do, too: it turns to the water.
bool obj_water_bucket::released() {
    auto& ox = *first<obj_ox>();
    constexpr double plough = 80; // behind the ox
    const Box all = ox.bounds();
    if (!was_led() || !ox.is_thirsty() || !Box{all.left - plough, all.top, all.right + plough, all.bottom}.has(place()))
        return false;
    ox.drink();
    return true;
}

// --- sowing ---------------------------------------------------------------------------------------------------------
void obj_ox_mini1_bag::create() {
    set_picture(load_sprite("sprites/obj_ox_mini1_bag.png"));
    alpha = 0;
}
void obj_ox_mini1_bag::step() {
    appear_obj(*this);
    xscale = 0.6 * wobble_.step(0.1);
    yscale = 1.2 - xscale;
    if (is_hand_used && !is_sown_) sow();
}
void obj_ox_mini1_bag::press() {
    wobble_.start();
    if (is_hand_used) return;
    give(mt_devId_p, ::create<obj_ox_hand>(finger().x, finger().y, depth - 1));
}

/// Each step sows one piece of every row, from the left.
void obj_ox_mini1_bag::sow() {
    is_sown_ = true;
    for (int row = 0; row < int(std::size(rows)); ++row) {
        obj_ox_earth* next = nullptr;
        for (auto& piece : all<obj_ox_earth>())
            if (piece.row == row && !piece.has_plant && (!next || piece.x < next->x)) next = &piece;
        if (!next) continue;
        is_sown_ = false;
        next->has_plant = true;
        ::create<obj_ox_wheat>(next->x, next->y - 50, next->depth - 1).my_earth = next;
    }
    if (is_sown_) minigame()->success();
}

void obj_ox_hand::create() {
    set_picture(load_sprite("sprites/spr_feed_hand1.png"));
    held_depth = buttons_depth + 1;
}
void obj_ox_hand::drag() {
    for (const auto& piece : all<obj_ox_earth>()) {
        if (!touches(piece.bounds(), {xprevious, yprevious}, place())) continue;
        first<obj_ox_mini1_bag>()->is_hand_used = true;
        return set_picture(load_sprite("sprites/spr_feed_hand2.png"));
    }
}
bool obj_ox_hand::released() {
    can_drag = false;
    if (was_led() && !first<obj_ox_mini1_bag>()->is_hand_used) minigame()->missed();
    return true;
}
void obj_ox_hand::step() {
    Base::step();
    if (!can_drag && obj_disapear(*this, 0.1)) destroy(*this);
}

void obj_ox_wheat::create() {
    set_picture(load_sprite(fmt::format("sprites/spr_chicken_mini1_seed_{}.png", random_int(0, 5))));
    xscale = yscale = 0.5;
    alarm[0] = random_int(3 * second, 5 * second);
}
void obj_ox_wheat::step() {
    if (disapear_ && obj_disapear(*this, 0.04)) return destroy(*this);
    if (lies_) return;
    y += fall_speed_++;
    angle += 30 + random_int(1, 15);
    if (y <= ystart + fall_delta) return;
    lies_ = true;
    angle = 0;
    set_picture(load_sprite(fmt::format("sprites/spr_chicken_mini1_grain_{}.png", random_int(0, 2))));
}
void obj_ox_wheat::on_alarm(int) {
    disapear_ = true;
    if (my_earth) my_earth->sprout();
}

// --- the field ------------------------------------------------------------------------------------------------------
void obj_ox_earth::create() {
    set_picture(load_sprite("sprites/obj_ox_earth.json"));
    skeleton().set_skin(fmt::format("skin_{}", random_int(1, 9)));
    skeleton().speed = 2;
    xscale = choose({-0.5, 0.5}), yscale = 0.5;
    alpha = 0;
}
/// The last sprout wins the game.
void obj_ox_earth::sprout() {
    folder.play("vspahivaem_pole_skin_1_action_0");
    skeleton().speed = 1;
    skeleton().hold_at_end(true);
    play_then("action_0", [this] {
        has_sprouted = true;
        for (const auto& piece : all<obj_ox_earth>())
            if (!piece.has_sprouted) return;
        minigame()->win_now();
    });
}

void obj_ox1_scarecrow::create() {
    set_picture(load_sprite("sprites/obj_ox1_scarecrow.json"));
    skeleton().speed = 0;
}
void obj_ox1_scarecrow::press() {
    global::sm->play_file("calls/chick"); // the bird on its arm
    skeleton().speed = 1;
    play_then("idle", [this] { skeleton().speed = 0; });
}
}
