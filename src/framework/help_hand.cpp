// When a hint is due, and how the hand plays it.
#include "framework/help_hand.h"

#include "core/dialogs.h"
#include "engine/graphics/draw.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/win_show/win_show.h"

namespace {
constexpr double in_front = -5000;
constexpr double pace = 4; // slow enough to be understood
constexpr int rubs = 3;
constexpr double growth_speed = 0.07; // a step

/// The hand would hide a small thing that it held by its middle.
Point above_the_finger(const Box& thing) {
    return {-std::min(0.2 * thing.width(), 20.0), -std::min(0.4 * thing.height(), 36.0)};
}
Spot moved(const Spot& spot, Point by) {
    Instance* object = spot.object();
    return object ? Spot(object, spot.now() - object->place() + by) : Spot(spot.now() + by);
}
}

void obj_all_help::create() {
    set_picture(load_picture("sprites/help/sprite_hand_anm.json"));
    mt_enable = false;
    depth = in_front;
    alpha = 0;
    reset_timer();
}

void obj_all_help::step() {
    if (flight_.running()) flight_.step(*this);
    if (returning_ && (!carried_ || carried_->place() != taken_from_)) give_back(); // the game needs it
    grow_copy();
    offer_copy();
    const auto* pool = first<obj_mtPool>();
    if ((pool && pool->holds_something()) || exists<obj_controller_reward_show>() || is_panel_open()) {
        if (shows_) cancel();
        return reset_timer();
    }
    if (shows_) alpha = std::min(alpha + 0.1, 1.0);
    tilt_ = toward_by(tilt_, due_tilt(), 4);
    if (shows_ && !moves()) move_to(hint_.from.now()); // what it points at may walk
    if (shows_ && !hint_) return cancel();             // what it pointed at is gone
    if (shows_ || returning_ || timer_prompt_-- > 0) return;
    reset_timer();

    const auto* next = first<obj_next>();
    to_next_ = next && !to_next_;
    if (to_next_) return begin({.from = Spot(first<obj_next>(), {0, -10})});
    if (const Hint due = ask ? ask() : minigame() ? minigame()->idle_hint() : Hint{})
        begin(due);
    else if (next)
        begin({.from = Spot(first<obj_next>(), {0, -10})});
}

void obj_all_help::begin(const Hint& hint) {
    hint_ = hint;
    shows_ = true;
    move_to(hint.from.now());
    // At the right edge the hand comes from the left, so that all of it shows.
    xscale = x > mix(camera().left, camera().right, 0.85) ? -1 : 1;
    tilt_ = due_tilt();
    skeleton().play(moves() ? "action_2_0" : hint.gesture == Hint::tap ? "action_0" : "action_1");
    skeleton().speed = 0;
    alarm[move_finger] = stands_still;
}

/// At the lower edge it comes from above.
double obj_all_help::due_tilt() const { return y > camera().bottom - 120 ? 90 * xscale : 0; }

bool obj_all_help::moves() const { return hint_.gesture != Hint::tap && hint_.gesture != Hint::double_tap; }

void obj_all_help::on_alarm(int which) {
    skeleton().speed = 1;
    if (which == leave) finish();
}

void obj_all_help::animation_end(std::string_view name, int) {
    if (!shows_) return;
    if (name == "action_2_0") return set_off();
    if (name == "action_2_1" && (hint_.gesture == Hint::hold || !flight_.running()))
        return skeleton().play("action_2_2");
    if (name == "action_2_1") return;
    skeleton().speed = 0;
    alarm[leave] = stands_still;
}

void obj_all_help::set_off() {
    skeleton().play("action_2_1");
    if (hint_.gesture == Hint::hold) return;
    way_.clear();
    const std::vector<Point>& by = hint_.by_way_of;
    const auto there = [&] { way_.push_back(hint_.to), way_.insert(way_.end(), by.rbegin(), by.rend()); };
    if (hint_.gesture == Hint::rub)
        for (int n = 1; n < rubs; ++n) there(), way_.push_back(hint_.from);
    there();
    if (Instance* object = hint_.from.object(); object && (hint_.carries || hint_.brings) && object->visible) {
        carried_ = object;
        growth_ = 1;
        taken_from_ = object->place();
        grip_ = hint_.brings ? Point{} : taken_from_ - hint_.from.now();
        if (grip_ == Point{}) {
            grip_ = above_the_finger(hint_.brings ? hint_.brings.box() : object->bounds());
            grip_.x *= xscale;
            for (Spot& spot : way_) spot = moved(spot, Point{} - grip_); // the thing goes there, not the finger
        }
        object->visible = bool(hint_.brings);
    }
    next_leg();
}

void obj_all_help::next_leg() {
    if (way_.empty()) return;
    const Spot to = way_.back();
    way_.pop_back();
    flight_.start(place(), to, pace, [this] { next_leg(); });
}

void obj_all_help::finish() {
    shows_ = false;
    alpha = 0;
    reset_timer();
    flight_.stop();
    if (!carried_) return;
    returning_ = true;
    flight_.start(place(), Spot(carried_.get(), Point{} - grip_), 3 * pace, [this] { give_back(); });
}

void obj_all_help::cancel() {
    alarm[move_finger] = alarm[leave] = -1;
    if (shows_) finish();
    reset_timer();
}

void obj_all_help::give_back() {
    flight_.stop();
    returning_ = false;
    if (carried_) carried_->visible = true;
    carried_ = {};
}

// --- the copy ---------------------------------------------------------------------------------------------------

Placement obj_all_help::copy() const {
    Placement there = hint_.brings ? Placement{0, 0, hint_.brings_size, hint_.brings_size} : carried_->placement();
    there.x = x + grip_.x, there.y = y + grip_.y;
    there.xscale *= growth_, there.yscale *= growth_;
    return there;
}

void obj_all_help::grow_copy() {
    if (!carried_ || hint_.carried_size <= 0) return;
    const double own = std::abs(carried_->yscale);
    const double due = returning_ ? 1 : hint_.carried_size / own;
    growth_ = toward_by(growth_, due, growth_speed / own);
}

/// It can be touched where its copy is and where the hand points, and nowhere else.
void obj_all_help::offer_copy() {
    auto* thing = carried_ ? carried_->as<mtObj>() : nullptr;
    mt_enable = thing && thing->mt_enable;
    if (!mt_enable) return;
    const Box shape = hint_.brings ? hint_.brings.box() : thing->bounds().moved(-thing->x, -thing->y);
    hit_box = shape.moved(grip_.x, grip_.y).with({}); // and the finger's tip
    if (xscale < 0) hit_box = Box{-hit_box->right, hit_box->top, -hit_box->left, hit_box->bottom};
}

void obj_all_help::press() {
    const int finger = std::exchange(mt_devId_p, -1);
    mt_enable = false;
    const Ref<Instance> thing = carried_;
    if (!thing) return;
    const Placement seen = copy();
    cancel();
    give_back();
    if (auto* item = thing->as<obj_dragable>())
        item->xscale = seen.xscale, item->yscale = seen.yscale, give(finger, *item, {{seen.x, seen.y}});
    else if (auto* pool = first<obj_mtPool>())
        pool->give(finger, *thing->as<mtObj>());
}

void obj_all_help::draw() const {
    if (carried_ && hint_.brings)
        draw_picture(hint_.brings, 0, copy());
    else if (const auto* item = carried_ ? carried_->as<obj_dragable>() : nullptr)
        item->draw_copy(copy());
    else if (carried_)
        carried_->draw_at(copy());
    Placement hand = placement();
    hand.angle = tilt_;
    draw_at(hand);
}
