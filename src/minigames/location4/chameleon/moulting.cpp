// A new skin: a sponge loosens the old one, and the child peels it off piece by piece.
#include "assets/game_folder.h"
#include "core/rooms.h"
#include "engine/world/hits.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/help_hand.h"
#include "framework/looks.h"
#include "framework/props.h"

#include <fmt/format.h>

namespace {
constexpr GameFolder folder{"games/tesk_4/chameleon/mini4/", "games/tesk_4/chameleon/mini4/snd_chameleon_game4_"};
constexpr int areas = 10;

/// A loose piece of skin, invisible until it comes off: it flies to the finger and drops.
struct obj_chameleon_mini_4_lether : Object<obj_chameleon_mini_4_lether> {
    int area = 0;

    bool is_on() const { return state_ == on; }
    void come_off(Point bone, Point finger);
    void be_on();

    void step() override;

  private:
    enum { on, coming_off, falling, gone } state_ = on;
    double lp_cf_ = 0; // how far it has come off
    Fall fall_;
    Point from_, to_;
};

struct obj_chameleon_mini_4 : Object<obj_chameleon_mini_4, mtObj> {
    bool can_take_lether = false; // the skin is loose

    void init();
    /// Rubs the skin under the point; returns false if there is no old skin there.
    bool change_slots_alpha(Point);
    /// Places where the old skin is still firm.
    std::vector<Point> firm_places() const;
    Point area_place(int area) const;
    obj_chameleon_mini_4_lether* next_piece() const;

    void create() override;
    void global_press() override;
    void animation_end(std::string_view name, int track) override;
    void on_alarm(int) override { minigame()->win_now(); }

  private:
    void rest();
    bool is_loose(int area) const;
    void fade(int area, double old, double loose); // fades the two skins to these opacities
    bool need_action_ = false;                     // it is about to show its joy
};

struct obj_chameleon_mini_4_sponge : Object<obj_chameleon_mini_4_sponge, obj_dragable> {
    Ref<obj_chameleon_mini_4> chameleon;
    bool is_all = false; // its work is done

    void create() override {
        set_picture(folder.picture("spondjik"));
        has_manners(*this, {}); // also when its work is done
    }
    bool may_take() const override { return !is_all; }
    void pressed() override { tickled_ = false; }
    void drag() override;
    void step() override;
    Hint shows();

  private:
    LastingSound rubbing_{folder.sound("sponge")};
    bool rubs_ = false;
    bool tickled_ = false;  // the chameleon's face, since it was taken
    bool was_used_ = false; // until then it wobbles now and then to get noticed
    Wobble wobble_;
};

struct obj_controller_chameleon_game4 : Object<obj_controller_chameleon_game4, obj_parrent_game_controller> {
    Ref<obj_chameleon_mini_4> chameleon;
    Ref<obj_chameleon_mini_4_sponge> sponge;

    void create() override;
    void fresh_start() override;
    Hint idle_hint() override {
        const auto* piece = chameleon->next_piece();
        return piece ? Hint{.from = chameleon->area_place(piece->area)} : sponge->shows();
    }
};
const MinigameRoom rm_chameleon_game4{"rm_chameleon_game4", "chameleon", 4,
                                      [] { create<obj_controller_chameleon_game4>(0, 0); }, Banner::middle_top};

void obj_controller_chameleon_game4::create() {
    Base::create();
    max_progress = 1 + areas;
    win_delay = 7.5 * second; // for the case that its show of joy doesn't end the level first
    add_decors(folder, {{"kust_", {-18.5, 294.5}}, {"kust_0", {891, 449}}});
    chameleon = ::create<obj_chameleon_mini_4>(418.9, 377.9, -377.9);
    sponge = ::create<obj_chameleon_mini_4_sponge>(170, 482, -250);
    sponge->chameleon = chameleon;
    put_decor(folder.picture("podstavka"), {170, 529}, -251);
    for (int n = 0; n < areas; ++n) {
        auto& piece = ::create<obj_chameleon_mini_4_lether>(0, 0, buttons_depth);
        piece.set_picture(folder.picture("t_koga{}", n + 1));
        piece.area = n;
    }
    fresh_start();
    say("chameleon_g4_1");
}

void obj_controller_chameleon_game4::fresh_start() {
    for (auto& piece : all<obj_chameleon_mini_4_lether>()) piece.be_on();
    chameleon->init();
    sponge->is_all = false;
}

// --- the sponge -------------------------------------------------------------------------------------------------
void obj_chameleon_mini_4_sponge::drag() {
    const Box box = bounds();
    for (const Point at : {Point{box.left, box.top}, Point{box.right, box.top}, Point{box.left, box.bottom},
                           Point{box.right, box.bottom}, box.middle()})
        rubs_ |= chameleon->change_slots_alpha(at);
    if (!rubs_ && !tickled_ && ::shows(*chameleon, box.middle())) {
        tickled_ = true;
        nudge(*chameleon);
        folder.play("pleased");
    }
    if (!chameleon->firm_places().empty()) return;
    chameleon->can_take_lether = is_all = true;
    move_back();
    minigame()->say("chameleon_g4_2");
    minigame()->success();
}

void obj_chameleon_mini_4_sponge::step() {
    rubs_ = false;
    Base::step();
    rubbing_.play(rubs_ && mouse_down);
    was_used_ |= rubs_;
    if (!was_used_ && !mouse_down && world::now() % (2 * second) == 0) wobble_.start();
    yscale = wobble_.step(0.14);
}

Hint obj_chameleon_mini_4_sponge::shows() {
    auto places = chameleon->firm_places();
    if (!can_drag || mouse_down || is_all || places.empty()) return {};
    const Point last = places.back();
    places.pop_back();
    return {.gesture = Hint::drag, .from = *this, .to = last, .by_way_of = places, .carries = true};
}

// --- the chameleon ----------------------------------------------------------------------------------------------
// In the skeleton, areas are counted from 1, and the numbers of the old skin begin with a 0: even 010.
std::string old_skin(int area) { return fmt::format("koga_0{}", area + 1); }
std::string loose_skin(int area) { return fmt::format("t_koga{}", area + 1); }

void obj_chameleon_mini_4::create() {
    set_picture(folder.picture("chameleon"));
    mt_global = true;
    mt_prec = true; // the sponge lies within its box
    rest();
}

void obj_chameleon_mini_4::rest() { skeleton().play(choose({"idle_0", "idle_1", "idle_2"})); }

void obj_chameleon_mini_4::init() {
    can_take_lether = need_action_ = false;
    for (int n = 0; n < areas; ++n) fade(n, 1, 0);
}

void obj_chameleon_mini_4::fade(int area, double old, double loose) {
    const auto set = [this](const std::string& slot, double to) {
        skeleton().set_slot_color(slot, skeleton().slot_color(slot), std::clamp(to, 0.0, 1.0));
    };
    set(old_skin(area), old);
    set(loose_skin(area), loose);
}

bool obj_chameleon_mini_4::change_slots_alpha(Point at) {
    constexpr double by = 0.0475;
    bool met = false;
    for (const auto slot : skeleton().slots_at(placement(), at))
        for (int n = 0; n < areas; ++n) {
            if (slot != old_skin(n) && slot != loose_skin(n)) continue;
            if (!is_loose(n)) minigame()->helped();
            fade(n, skeleton().slot_alpha(old_skin(n)) - by, skeleton().slot_alpha(loose_skin(n)) + by);
            met = true;
        }
    return met;
}

bool obj_chameleon_mini_4::is_loose(int area) const { return skeleton().slot_alpha(loose_skin(area)) > 0.7; }
std::vector<Point> obj_chameleon_mini_4::firm_places() const {
    std::vector<Point> places;
    for (int n = 0; n < areas; ++n)
        if (!is_loose(n)) places.push_back(area_place(n));
    return places;
}

Point obj_chameleon_mini_4::area_place(int area) const {
    return bone_place(*this, fmt::format("bone_koga_0{}", area + 1));
}

obj_chameleon_mini_4_lether* obj_chameleon_mini_4::next_piece() const {
    if (!can_take_lether) return nullptr;
    for (auto& piece : all<obj_chameleon_mini_4_lether>())
        if (piece.is_on()) return &piece;
    return nullptr;
}

void obj_chameleon_mini_4::global_press() {
    if (!can_take_lether || is_on_frame_button(finger())) return;
    for (const auto slot : skeleton().slots_at(placement(), finger()))
        for (auto& piece : all<obj_chameleon_mini_4_lether>()) {
            if (!piece.is_on() || slot != loose_skin(piece.area)) continue;
            first<obj_all_help>()->cancel();
            piece.come_off(area_place(piece.area), finger());
            fade(piece.area, 0, 0);
            need_action_ = !next_piece();
            return;
        }
}

void obj_chameleon_mini_4::animation_end(std::string_view name, int) {
    if (name.starts_with("action_")) alarm[0] = 30;
    if (!std::exchange(need_action_, false)) return rest();
    skeleton().play(choose({"action_0", "action_1", "action_2"}));
    folder.play("pleased");
}

// --- the old skin -----------------------------------------------------------------------------------------------
void obj_chameleon_mini_4_lether::be_on() {
    state_ = on;
    alpha = 0;
    lp_cf_ = 0;
    fall_ = {};
}

void obj_chameleon_mini_4_lether::come_off(Point bone, Point finger) {
    folder.play_again("leather");
    state_ = coming_off;
    alpha = 1;
    from_ = bone, to_ = finger;
    move_to(from_);
}

void obj_chameleon_mini_4_lether::step() {
    if (state_ == coming_off) {
        lp_cf_ = std::min(lp_cf_ + 0.367, 1.0);
        move_to(mix(from_, to_, lp_cf_));
        if (less(lp_cf_, 1)) return;
        state_ = falling;
        minigame()->success();
        fall_.start(5, 1.3);
    } else if (fall_.step(*this)) {
        state_ = gone;
    }
}
}
