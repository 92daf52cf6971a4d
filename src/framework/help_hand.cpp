// When a hint is due, and how the hand plays it.
#include "framework/help_hand.h"

#include "core/dialogs.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "framework/controller.h"
#include "framework/win_show/win_show.h"

namespace {
constexpr double in_front = -5000;
constexpr double pace = 4; // slow enough to be understood
constexpr int rubs = 3;
constexpr int stands_still = 25; // steps
}

void obj_all_help::create() {
    set_picture(load_picture("sprites/help/sprite_hand_anm.json"));
    mt_global = true;
    depth = in_front;
    alpha = 0;
    reset_timer();
}

void obj_all_help::step() {
    const bool busy = is_held() || exists<obj_controller_reward_show>() || is_panel_open();
    if (busy) {
        if (shows_) cancel();
        return reset_timer();
    }
    if (flight_.running()) flight_.step(*this);
    if (shows_) alpha = std::min(alpha + 0.1, 1.0);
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
    xscale = x > room_width * 0.85 ? -1 : 1;
    skeleton().play(moves() ? "action_2_0" : hint.gesture == Hint::tap ? "action_0" : "action_1");
    skeleton().speed = 0;
    alarm[move_finger] = stands_still;
}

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
    if (Instance* object = hint_.from.object(); object && hint_.carries && object->visible) {
        carried_ = object;
        object->visible = false;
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
    if (!carried_) return;
    returning_ = true;
    flight_.start(place(), Spot(carried_.get(), Point{} - shift()), 3 * pace, [this] { give_back(); });
}

void obj_all_help::cancel() {
    alarm[move_finger] = alarm[leave] = -1;
    reset_timer();
    alpha = 0;
    shows_ = false;
    // Who reaches for the copy has the thing itself in the hand.
    if (carried_ && is_held()) {
        const Point copy = place() + shift(), start = carried_->place();
        carried_->move_to(copy);
        if (!carried_->bounds().has(finger())) carried_->move_to(start);
    }
    give_back();
}

void obj_all_help::give_back() {
    flight_.stop();
    returning_ = false;
    if (carried_) carried_->visible = true;
    carried_ = {};
}

Point obj_all_help::shift() const { return carried_ ? carried_->place() - hint_.from.now() : Point{}; }

void obj_all_help::draw() const {
    if (carried_) {
        Placement copy = carried_->placement();
        copy.x = x + shift().x, copy.y = y + shift().y;
        if (carried_->has_skeleton())
            draw_skeleton(carried_->skeleton(), copy, {carried_->tint, carried_->alpha});
        else
            draw_picture(carried_->picture(), carried_->frame, copy, {carried_->tint, carried_->alpha});
    }
    draw_self();
}
