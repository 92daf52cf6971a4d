// Pulling, aiming, letting go; and the hand that shows how.
#include "special_games/shooting_pigs/slingshot.h"

#include "assets/loaders.h"
#include "engine/graphics/draw.h"
#include "framework/curves.h"
#include "framework/help_hand.h"
#include "special_games/shooting_pigs/meadow.h"
#include "special_games/shooting_pigs/ufo.h"

namespace {
constexpr Point between_tips{779.5, 396}, at_rest{779.5, 471}; // where the pouch hangs
constexpr Box grip{676, 340, 901, 540};                        // a finger has to go down here to pull
constexpr Box reach{664, 470, 930, 573};                       // how far the pouch can be pulled
constexpr Box all_of_it{660, 350, 900, 550};
constexpr double freely = 20; // units; beyond that the pouch follows at a third of the speed

Point toward_zero(Point lean, double by) { return {toward_by(lean.x, 0, by), toward_by(lean.y, 0, by)}; }
}

// --- the fork ---------------------------------------------------------------------------------------------------

void obj_slingshot_shooting_pigs::create() {
    set_picture(slingshot_game.picture("spr_shooting_pigs_slingshot"));
    xscale = yscale = 0.5;
}
/// The left tip is -1.
Point obj_slingshot_shooting_pigs::tip(int side) const { return between_tips + Point{side * 42.0, -6} - lean; }

void obj_slingshot_shooting_pigs::draw() const {
    const Box box = bounds();
    draw_on_corners(picture(), 0,
                    {Point{box.left, box.top} - lean,
                     Point{box.right, box.top} - lean,
                     {box.right, box.bottom},
                     {box.left, box.bottom}});
}

// --- fingers ----------------------------------------------------------------------------------------------------

void obj_pulled::global_press() {
    first<obj_all_help>()->cancel();
    if (grip_.has(finger())) return be_pulled_by(mt_devId_p);
    if (!pulls_) return;
    mt_devId_p = puller_;
    mt_mouse_x = mt_mouse_xprev, mt_mouse_y = mt_mouse_yprev;
}
void obj_pulled::be_pulled_by(int finger) {
    mt_devId_p = puller_ = finger;
    pulls_ = true;
}
int obj_pulled::let_go() {
    mt_devId_p = -1;
    return std::exchange(pulls_, false) ? puller_ : -1;
}

void obj_rubber_shooting_pigs::create() {
    Base::create();
    strap_ = slingshot_game.picture("spr_shooting_pigs_rubber");
    skin_ = slingshot_game.picture("spr_shooting_pigs_skin");
    apple_ = load_sprite("sprites/spr_shooting_pigs_loaded_apple.png");
    hit_box = Box{};
    grip_ = grip;
}

void obj_rubber_shooting_pigs::global_press() {
    Base::global_press();
    was_pulled_ |= pulls_;
}

void obj_rubber_shooting_pigs::global_release() {
    loaded_ |= pulls_;
    apple_in_pouch_ = false;
    Base::global_release();
}

int obj_rubber_shooting_pigs::hide() {
    const int finger = pulls_ ? mt_devId_p : -1;
    pulls_ = loaded_ = apple_in_pouch_ = visible = mt_enable = fork->visible = false;
    mt_devId_p = -1;
    sound::stop(band_);
    band_sound_ = silent;
    return finger;
}

void obj_rubber_shooting_pigs::come_back() {
    visible = mt_enable = fork->visible = true;
    sparks_in_front().burst({"cloud", all_of_it, Area::ellipse}, 80);
}

// --- pulling ----------------------------------------------------------------------------------------------------

void obj_rubber_shooting_pigs::step() {
    if (!visible) return;
    auto& hand = *first<obj_all_help>();
    const bool shown = hand.presses();
    if (pulls_) hand.cancel();
    if (!was_pulled_) hand.hurry(230);
    if (!has_hit_guest && guest()) hand.hurry(150);
    if (shown_ && !shown) loaded_ = false; // the hand only demonstrates; the shot is left to the child
    shown_ = shown;
    if (pulls_ || shown)
        pull(pulls_ ? finger() : hand.place());
    else if (pouch_)
        snap_back();
}

void obj_rubber_shooting_pigs::pull(Point finger) {
    finger = {std::clamp(finger.x, reach.left, reach.right), std::clamp(finger.y, reach.top, reach.bottom)};
    const double far = distance(at_rest, finger);
    pouch_ = far <= freely ? finger : mix(at_rest, finger, (freely + (far - freely) / 3) / far);
    pulled_to_ = *pouch_;
    // Pulling the pouch lower throws farther, but below a certain depth only a little.
    constexpr double strong = 39.22;
    const double up = (between_tips.y - pouch_->y) * 0.53;
    throw_ = {*pouch_, (between_tips.x - pouch_->x) * 0.48, up + std::abs(up + strong) / 1.5};
    back_ = 0;
    back_speed_ = -throw_.yimp * 0.0023;
    fork->lean = Point{throw_.ximp, throw_.yimp} * 0.2;
    dots->show(throw_);
    creak();
    if (std::exchange(apple_in_pouch_, true)) return;
    sparks_in_front().emit("smoke", *pouch_, 5);
    slingshot_game.play_again("apple_show_up");
}

/// While being stretched it sounds higher and higher; after that it creaks now and then.
void obj_rubber_shooting_pigs::creak() {
    if (!sound::playing(band_)) {
        if (band_sound_ == silent) {
            band_ = slingshot_game.play_again("rubber_pulling");
            band_sound_ = stretches;
        } else if (--creaks_in_ < 0) {
            band_ = slingshot_game.play_again("rubber_keeps");
            band_sound_ = creaks;
            creaks_in_ = random_int(15, 40);
        }
    }
    const double pitch = (distance(at_rest, *pouch_) - 31) / 11;
    sound::set_pitch(band_, std::clamp(pitch, 1.0, band_sound_ == stretches ? 5.0 : 1.2));
}

void obj_rubber_shooting_pigs::snap_back() {
    if (std::exchange(band_sound_, silent) != silent) sound::stop(band_);
    dots->hide();
    apple_in_pouch_ = false;
    fork->lean = toward_zero(fork->lean, 2);
    if (std::exchange(loaded_, false)) {
        ::create<obj_vegetable_shooting_pigs>(pouch_->x, pouch_->y, depth + 2).launch(throw_);
        slingshot_game.play_again("rubber_launch");
    }
    back_ = std::min(back_ + back_speed_, 1.0);
    static const Curve* elastic = find_curve("elastic");
    pouch_ = mix(pulled_to_, at_rest, elastic ? read(*elastic, 0, back_) : back_);
}

// --- showing how ------------------------------------------------------------------------------------------------

/// A cage or saucer that needs an apple more than the other pigs do.
const Instance* obj_rubber_shooting_pigs::guest() const {
    for (const auto& ufo : all<obj_shooting_ufo>())
        if (Box{0, 0, 950, 575}.has(ufo.place())) return &ufo;
    for (const auto& pig : all<obj_shooting_pig>())
        if (pig.waits_in_cage()) return &pig;
    return nullptr;
}

/// Points at it every other time, so that a child who only copies the hand feeds the other pigs, too.
Hint obj_rubber_shooting_pigs::hint() {
    Point pull{847, 514};
    shows_guest_ = !shows_guest_;
    if (const Instance* to = shows_guest_ ? guest() : nullptr)
        pull = {between_tips.x - 29.5 * (to->x - between_tips.x) / 160,
                std::clamp(465 - 47.2 * (to->y - 465) / 145, 496.0, 559.0)};
    return {.gesture = Hint::drag, .from = at_rest, .to = pull, .rests = 90};
}

// --- drawing ----------------------------------------------------------------------------------------------------

/// The longer the band, the thinner.
void obj_rubber_shooting_pigs::draw_band(int side) const {
    const Point tip = fork->tip(side), end = pouch_.value_or(at_rest) + Point{side * 15.0, 0};
    const double length = std::max(distance(tip, end), 1.0), width = std::clamp(500 / length, 4.0, 7.0);
    const Point across = toward(::direction(tip, end) + 90, width);
    draw_on_corners(strap_, 0, {tip + across, end + across, end - across, tip - across});
}

void obj_rubber_shooting_pigs::draw() const {
    const Point pouch = pouch_.value_or(at_rest);
    draw_band(-1);
    draw_band(1);
    if (apple_in_pouch_) draw_picture(apple_, 0, {pouch.x, pouch.y - 8, 0.5, 0.5});
    draw_picture(skin_, 0, {pouch.x, pouch.y, 0.5, 0.5});
}
