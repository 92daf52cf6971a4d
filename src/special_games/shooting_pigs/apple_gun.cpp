// The prize box and the apple gun.
#include "special_games/shooting_pigs/apple_gun.h"

#include "engine/math/curve.h"
#include "framework/help_hand.h"
#include "special_games/shooting_pigs/meadow.h"

namespace {
constexpr Point slingshot{780, 446};
constexpr Box grip{673, 360, 933, 560}, aims{673, 480, 933, 520};
constexpr Point middle{803, 380}; // a finger below this shoots straight up
constexpr Box all_of_it{700, 300, 900, 550};
constexpr int bonus_time = 250; // steps

void throw_confetti(Point at, int count) {
    for (const auto* color : {"confetti_1", "confetti_2", "confetti_3"}) sparks_in_front().emit(color, at, count);
}
}

// --- the box ----------------------------------------------------------------------------------------------------

void obj_shooting_gift::create() {
    set_picture(slingshot_game.picture("gift"));
    xscale = yscale = 0.7;
    skeleton().play("gift");
    skeleton().hold_at_end(true);
}
void obj_shooting_gift::destroyed() {
    if (auto* here = first<obj_controller_shooting_pigs>()) here->free_gift_spots.push_back({xstart, ystart});
}

bool obj_shooting_gift::open() {
    if (!std::exchange(visible, false)) return false;
    const Point lid{x, y - 15};
    sparks_in_front().emit("gift_smoke", lid, 30);
    throw_confetti(lid, 10);
    slingshot_game.play_again("hitting_the_prize");
    return true;
}

void obj_shooting_gift::step() {
    if (visible) return;
    if (way_ < 1) {
        static const Curve* elastic = find_curve("elastic");
        const Point at = mix(place(), slingshot, elastic ? read(*elastic, 1, way_) : way_);
        throw_confetti(at, 5);
        sparks_in_front().emit("trail", at, 5);
        way_ += 0.05;
        return;
    }
    if (auto* gun = first<obj_shooting_pig_gun>()) gun->come();
    destroy(*this);
}

// --- the gun ----------------------------------------------------------------------------------------------------

void obj_shooting_pig_gun::create() {
    Base::create();
    set_picture(slingshot_game.picture("applle_gun_all_new2"));
    xscale = yscale = 0.41;
    grip_ = grip;
    mt_enable = visible = false;
    aim({middle.x, aims.top});
}

void obj_shooting_pig_gun::come() {
    time_left_ = bonus_time;
    meadow().play_music(true);
    if (visible) return;
    visible = mt_enable = true;
    sparks_in_front().burst({"cloud", all_of_it, Area::ellipse}, 80);
    first<obj_all_help>()->cancel();
    first<obj_all_help>()->hurry(100);
    const int finger = first<obj_rubber_shooting_pigs>()->hide();
    if (finger >= 0) be_pulled_by(finger);
}

void obj_shooting_pig_gun::go() {
    visible = mt_enable = false;
    let_go();
    first<obj_all_help>()->cancel();
    meadow().play_music(false);
    first<obj_rubber_shooting_pigs>()->come_back();
}

void obj_shooting_pig_gun::step() {
    if (!visible) return;
    if (time_left_-- <= 0) {
        dots->hide();
        return go();
    }
    auto& hand = *first<obj_all_help>();
    const bool shown = hand.presses();
    if (!pulls_ && !shown) {
        skeleton().keep_playing("idle");
        return dots->hide();
    }
    skeleton().keep_playing(pulls_ ? "action" : "idle");
    aim(pulls_ ? finger() : hand.place());
    if (const auto muzzle = skeleton().bone("bone2", placement())) throw_.from = {muzzle->x, muzzle->y};
    dots->show(throw_);
    if (!pulls_) return;
    hand.cancel();
    if (++reloads_ > 3) fire();
}

/// The farther the finger pulls to one side, the farther the apples fly to the other.
void obj_shooting_pig_gun::aim(Point finger) {
    const Point there{std::clamp(finger.x, aims.left, aims.right), std::clamp(finger.y, aims.top, aims.bottom)};
    aim_ = aim_ == Point{} ? there : mix(aim_, there, 0.4);
    throw_.ximp = (middle.x - aim_.x) * 0.3, throw_.yimp = (middle.y - aim_.y) * 0.25;
    throw_.graw = 2.5, throw_.n_steps = 21;
}

/// Points the barrel where the apples fly.
void obj_shooting_pig_gun::pose_ready() {
    const auto barrel = skeleton().bone("barrel", placement());
    if (!barrel) return;
    skeleton().put_bone("target", placement(), Point{barrel->x, barrel->y} + Point{throw_.ximp, throw_.yimp} * 10);
}

void obj_shooting_pig_gun::fire() {
    reloads_ = 0;
    sparks_in_front().emit("muzzle", throw_.from, 5);
    slingshot_game.play_again("shooting_pigs_shoot_pulemet");
    ::create<obj_vegetable_shooting_pigs>(throw_.from.x, throw_.from.y, depth + 2).launch(throw_);
}

Hint obj_shooting_pig_gun::hint() const { return {.gesture = Hint::hold, .from = Point{861, 510}, .rests = 60}; }
