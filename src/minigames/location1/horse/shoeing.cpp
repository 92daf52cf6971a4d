// Shoeing the horse: shoe and nails fly from the wall onto the hoof, and each tap swings the hammer.
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "engine/particles/particles.h"
#include "framework/controller.h"
#include "framework/help_hand.h"
#include "framework/looks.h"
#include "framework/motion.h"
#include "framework/props.h"

#include <fmt/format.h>

#include <cmath>
#include <numbers>
#include <vector>

namespace {
/// A part of the horse, in the coat that it is wearing.
Picture in_coat(std::string_view part) {
    const bool is_new = worn_skin("horse") == "skin";
    return load_sprite(fmt::format("games/horse/mini2/spr_horse_mini2_{}{}.png", part, is_new ? "_skin" : ""));
}

/// Hangs on the wall. Once it is taken down, only its outline is left.
struct obj_on_wall : Object<obj_on_wall> {
    void draw() const override {
        if (at_least(alpha, 1)) draw_self();
    }
};
struct obj_disapear_nail : Object<obj_disapear_nail, obj_on_wall> {
    void create() override { set_picture(load_sprite("games/horse/mini2/spr_horse_mini2_wall_nail.png")); }
};
struct obj_disapear_horseshoe : Object<obj_disapear_horseshoe, obj_on_wall> {
    void create() override { set_picture(load_sprite("games/horse/mini2/spr_horse_mini2_wall_horseshoe.png")); }
};

/// Comes from the wall: the more of it has appeared, the nearer it is to its place on the hoof.
struct obj_on_hoof : Object<obj_on_hoof> {
    Point hook;              // where it hung on the wall
    double size_on_hook = 1; // relative to its size on the hoof

    void draw() const override;
};

struct obj_horse_leg : Object<obj_horse_leg> {
    void create() override { set_picture(in_coat("leg")); }
};
struct obj_horseshoe : Object<obj_horseshoe, obj_on_hoof> {
    void create() override;
};
/// Three blows drive it home, frame by frame.
struct obj_nail : Object<obj_nail, obj_on_hoof> {
    void create() override;
    void step() override { sparks_.step(); }
    void draw() const override;
    /// Each blow sounds a note higher than the last, and each nail begins a note higher.
    void be_hit(int number);
    bool hammered() const { return frame >= 3; }

  private:
    bool is_next() const;
    Particles sparks_{"particles/horse.json"};
    Picture glow_ = load_sprite("games/horse/mini2/next_nail.png");
};

/// The foal watches from its box and learns how it is done. It nods with each blow and is happy about each nail, the
/// more the merrier, and about a touch.
struct obj_foal : Object<obj_foal, mtObj> {
    void create() override;
    void press() override { be_glad(0); }
    void nod();
    void be_glad(int joy); // 0 to 3
};

/// Hears taps anywhere: the first sends it to a nail, each further one is a blow.
struct obj_hummer : Object<obj_hummer, mtObj> {
    void create() override;
    void global_press() override;
    void step() override { flight_.step(*this); }
    void pose_ready() override;
    /// Shoe and nails are in place: a tap may send it off.
    void wake() { state_ = ready; }
    bool is_at_rest() const { return state_ == resting; }
    bool waits_for_tap() const { return state_ == ready || state_ == over_nail; }
    /// Where the pointing hand takes it.
    Spot handle() { return {*this, state_ == ready ? Point{190, 20} : Point{130, -40}}; }

  private:
    void next_nail();
    void strike();
    static int number() { return int(global::progress) % 4; } // of the nail on this hoof

    enum { resting, ready, flying, over_nail, striking } state_ = resting;
    Ref<obj_nail> nail_;
    Flight flight_;
};

/// One hoof to shoe, with everything that belongs to it.
struct obj_horse_game2_game_objects : Object<obj_horse_game2_game_objects> {
    void create() override;
    void destroyed() override;
    void step() override;
    /// A child who taps is too eager to wait for the shoe.
    void hurry() {
        if (state_ == waiting) alarm[0] = 1;
    }

  private:
    void on_alarm(int) override { state_ = shoe_comes; }
    static bool moves_over(Instance& on_wall, Instance& on_hoof);
    void bring_nails();
    void lift_leg();
    void lower_leg();

    static constexpr double blink_intensive = 0.04, leg_speed = 10;
    enum { waiting, shoe_comes, nails_come, hammering, leg_leaves, leg_returns } state_ = waiting;
    std::vector<Ref<obj_disapear_nail>> d_nails_; // on the wall, each in the order of its place on the hoof
    std::vector<Ref<obj_nail>> nails_;
    std::size_t nails_there_ = 0;
    Ref<obj_disapear_horseshoe> wall_horseshoe_;
    Ref<obj_horse_leg> leg_;
    Ref<obj_horseshoe> horseshoe_;
    Ref<obj_hummer> hummer_;
};

struct obj_controller_horse_game2 : Object<obj_controller_horse_game2, obj_parrent_game_controller> {
    void create() override {
        Base::create();
        max_progress = 8;
        ::create<obj_foal>(700, 332, -10);
        fresh_start();
        say("g2_horse_horseshoe");
    }

    void fresh_start() override {
        destroy_all<obj_horse_game2_game_objects>();
        ::create<obj_horse_game2_game_objects>(x, y);
    }

    Hint idle_hint() override {
        auto& hummer = *first<obj_hummer>();
        return hummer.waits_for_tap() ? Hint{.from = hummer.handle()} : Hint{};
    }
};
const MinigameRoom rm_horse_game2{"rm_horse_game2", "horse", 2, [] { create<obj_controller_horse_game2>(0, 0); },
                                  Banner::middle_top};

// --- a round --------------------------------------------------------------------------------------------------------
void obj_horse_game2_game_objects::create() {
    constexpr double wall_nails[] = {735, 805, 875, 945};
    constexpr Point holes[] = {{389, 399}, {334, 479}, {218, 479}, {161, 399}};
    const Point corner = view_point(0, 0); // the leg hangs in from the upper edge

    wall_horseshoe_ = ::create<obj_disapear_horseshoe>(596, 160, -20);
    leg_ = ::create<obj_horse_leg>(corner.x + 247, corner.y + 235, -20);
    horseshoe_ = ::create<obj_horseshoe>(corner.x + 247, corner.y + 391, -30);
    for (int n = 0; n < 4; ++n) {
        d_nails_.push_back(::create<obj_disapear_nail>(wall_nails[n], 160, -20));
        nails_.push_back(::create<obj_nail>(corner.x + holes[n].x, corner.y + holes[n].y, -40));
        nails_.back()->hook = d_nails_.back()->place();
    }
    horseshoe_->hook = wall_horseshoe_->place();
    horseshoe_->size_on_hook = 0.42;
    hummer_ = ::create<obj_hummer>(705, 424, -50);
    alarm[0] = 2 * second;
}
void obj_horse_game2_game_objects::destroyed() {
    destroy_all<obj_disapear_nail>();
    destroy_all<obj_disapear_horseshoe>();
    destroy_all<obj_horse_leg>();
    destroy_all<obj_horseshoe>();
    destroy_all<obj_nail>();
    destroy_all<obj_hummer>();
}

void obj_horse_game2_game_objects::step() {
    switch (state_) {
    case waiting: break;
    case shoe_comes:
        if (moves_over(*wall_horseshoe_, *horseshoe_)) state_ = nails_come;
        break;
    case nails_come: bring_nails(); break;
    case hammering:
        if (hummer_->is_at_rest() && std::ranges::all_of(nails_, [](const auto& nail) { return nail->hammered(); }))
            state_ = leg_leaves;
        break;
    case leg_leaves: lift_leg(); break;
    case leg_returns: lower_leg(); break;
    }
    if (state_ == leg_leaves || state_ == leg_returns) first<obj_foal>()->be_glad(3); // it likes the new shoe
}

/// Returns true once it has arrived.
bool obj_horse_game2_game_objects::moves_over(Instance& on_wall, Instance& on_hoof) {
    appear_obj(on_hoof, blink_intensive);
    if (!obj_disapear(on_wall, blink_intensive)) return false;
    sound::set_gain(global::sm->play_file("game/snd_horse_mini2_hit_1", {.overlap = true}), 0.4);
    return true;
}
void obj_horse_game2_game_objects::bring_nails() {
    if (!moves_over(*d_nails_[nails_there_], *nails_[nails_there_]) || ++nails_there_ < d_nails_.size()) return;
    state_ = hammering;
    hummer_->wake();
}

void obj_horse_game2_game_objects::lift_leg() {
    leg_->y -= leg_speed;
    horseshoe_->y -= leg_speed;
    for (auto& nail : nails_) nail->y -= leg_speed;
    if (leg_->bounds().bottom > view_box().top) return;
    state_ = leg_returns;
    horseshoe_->alpha = 0;
    for (auto& nail : nails_) nail->alpha = 0;
}
/// Shows the next hoof, bare again.
void obj_horse_game2_game_objects::lower_leg() {
    leg_->y += leg_speed;
    if (at_least(leg_->y, leg_->ystart)) minigame()->fresh_start();
}

// --- shoe, nails and hammer -----------------------------------------------------------------------------------------
void obj_on_hoof::draw() const {
    if (alpha <= 0) return;
    const double size = mix(size_on_hook, 1, alpha);
    const Point at = mix(hook, place(), alpha) - Point{0, 70 * std::sin(std::numbers::pi * alpha)};
    draw_at({at.x, at.y, size * xscale, size * yscale, angle}, {tint, 1});
}
void obj_horseshoe::create() {
    set_picture(load_sprite("games/horse/mini2/spr_horse_mini2_horseshoe.png"));
    alpha = 0;
}
void obj_nail::create() {
    set_picture(load_sprite("sprites/spr_horse_mini2_nail.png"));
    frame_speed = 0;
    alpha = 0;
}
/// The hammer takes them in the order in which they came.
bool obj_nail::is_next() const {
    for (const auto& one : all<obj_nail>())
        if (!one.hammered()) return &one == this && alpha >= 1;
    return false;
}
void obj_nail::draw() const {
    if (is_next()) draw_picture(glow_, 0, {x, y - 6});
    Base::draw();
    sparks_.draw();
}
void obj_nail::be_hit(int number) {
    constexpr double notes[] = {1, 9. / 8, 5. / 4, 4. / 3, 3. / 2, 5. / 3}; // do, re, mi...
    const int note = number + int(frame++);
    sparks_.emit("spark", place(), hammered() ? 24 + 8 * number : int(4 + 4 * frame));
    const auto sound = hammered() ? "game/snd_horse_mini2_hit_2" : "game/snd_horse_mini2_hit_1";
    sound::set_pitch(global::sm->play_file(sound, {.overlap = true}), notes[note]);
}

void obj_foal::create() {
    set_picture(load_sprite("games/horse/mini2/foal.json"));
    skeleton().set_skin(worn_skin("horse"));
    skeleton().play("Idle");
}
void obj_foal::nod() {
    if (skeleton().animation().starts_with("Glad")) return;
    play_then("Nod", [this] { skeleton().play("Idle"); });
}
void obj_foal::be_glad(int joy) {
    if (skeleton().animation().starts_with("Glad")) return;
    sound::set_pitch(global::sm->play_file("game/snd_horse_mini1_wait"), 1.3 + 0.06 * joy); // a young one's voice
    play_then(fmt::format("Glad{}", joy), [this] { skeleton().play("Idle"); });
}

void obj_hummer::create() {
    set_picture(load_sprite("games/horse/mini2/spr_horse_mini2_hammer_hit.json"));
    skeleton().speed = 2;
    skeleton().play("IdleMolotokTen");
    mt_global = true;
}

void obj_hummer::global_press() {
    if (is_on_frame_button(finger())) return;
    first<obj_all_help>()->cancel();
    first<obj_horse_game2_game_objects>()->hurry();
    if (state_ == ready) next_nail();
    if (state_ == over_nail) strike();
}

/// On to the first nail that still sticks out, or home after the last.
void obj_hummer::next_nail() {
    for (auto& one : all<obj_nail>()) {
        if (one.hammered()) continue;
        nail_ = one;
        state_ = flying;
        skeleton().play("Idle");
        return flight_.start(place(), one, a_step(40), [this] { state_ = over_nail; });
    }
    state_ = flying;
    flight_.start(place(), Point{xstart, ystart}, a_step(35), [this] {
        state_ = resting;
        skeleton().play("IdleMolotokTen");
    });
}

void obj_hummer::strike() {
    state_ = striking;
    play_then(fmt::format("Boom{}", int(nail_->frame)), [this] {
        state_ = over_nail;
        skeleton().play("Idle");
        if (!nail_->hammered()) return;
        first<obj_foal>()->be_glad(number());
        minigame()->success();
        next_nail();
    });
}
void obj_hummer::pose_ready() {
    if (state_ != striking || !skeleton().passed(14)) return;
    nail_->be_hit(number());
    first<obj_foal>()->nod();
}
}
