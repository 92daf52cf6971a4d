// When a hint is due, and how the hand plays it.
#include "framework/help_hand.h"

#include "core/dialogs.h"
#include "engine/graphics/draw.h"
#include "engine/graphics/picture.h"
#include "engine/world/hits.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/screen_space.h"
#include "framework/win_show/win_show.h"

#include <ranges>

namespace {
// Waits until the child has been idle, then lets a hand act out the hint that is due. step()
// counts down and calls begin(); from there alarms and animation ends lead through set_off(),
// next_leg() and finish(), and give_back() ends the loan of a carried thing. Meanwhile the real
// thing is hidden and a copy drawn at the hand, unless the hint brings a picture of its own.
// Touching the copy or the vacated place withdraws the hint and passes the finger on to the real
// thing.
constexpr double in_front = -5000;
constexpr double pace = 4; // slow enough to be understood
constexpr int rubs = 3;
constexpr double growth_speed = 0.07; // a step
constexpr int ask_again = second / 2;
constexpr int a_tap = second / 4; // at most

/// Held by its middle, a small thing would be hidden by the hand.
Point above_the_finger(const Box& thing) {
    // Up and to the left, within limits: a box of 50 by 50 gives -10, -20, one of 200 by 200 gives
    // -20, -36.
    return {-std::min(0.2 * thing.width(), 20.0), -std::min(0.4 * thing.height(), 36.0)};
}

/// The place where the carried thing lay. Touching it picks up the real one.
struct obj_vacated_place : Object<obj_vacated_place, mtObj> {
    Ref<mtObj> thing;

    void lies_under(mtObj& one) {
        thing = one;
        mt_prec = one.mt_prec;
        depth = one.depth;
        // A box around its place is enough here. An exact test also needs the picture, scale and
        // angle that are copied below.
        if (!mt_prec) return void(hit_box = one.bounds().moved(-one.x, -one.y));
        set_picture(one.picture());
        hit_box = one.hit_box;
        xscale = one.xscale, yscale = one.yscale, angle = one.angle;
    }
    void create() override { visible = false; }
    bool touchable_unseen() const override { return thing && thing->mt_enable; }
    void press() override {
        // While the hand insists, a short tap does not end the hint; step() waits until the touch
        // is serious.
        if (first<obj_all_help>()->insists()) {
            play_pick_up();
            touch_.begin(*this);
        } else {
            hand_over();
        }
    }
    void step() override {
        if (is_held() && touch_.is_serious(*this)) hand_over();
    }
    void end_step() override {
        if (!thing) return destroy(*this);
        move_to(thing->place()); // a strip may slide
    }
    void hand_over() {
        // Both are saved first, because withdraw() destroys this very object through give_back().
        const Ref<mtObj> taken = thing;
        const int finger = std::exchange(mt_devId_p, -1);
        first<obj_all_help>()->withdraw();
        if (taken) first<obj_mtPool>()->give(finger, *taken);
    }

  private:
    SeriousTouch touch_;
};

/// Whether a press there hits the thing, and the thing can be seen there.
bool can_be_pressed(const Instance& thing, Point p) { return thing.bounds().has(p) && shows(thing, p); }
/// A child presses what it sees, and the middle of a collar is a hole: this is the way from `p` to the thing itself.
Point way_to_what_is_drawn(const Instance& thing, Point p) {
    // Looks in rings 8 apart, in 12 directions, so it finds about the nearest spot. A hit at 24 is
    // moved on to 32 if the thing can be pressed there too. Without a picture or a hit the point
    // stays as it is.
    constexpr double step = 8, farthest = 160;
    for (double away = 0; away < farthest && thing.picture(); away += step)
        for (int turn = 0; turn < 360; turn += 30) {
            if (!can_be_pressed(thing, p + toward(turn, away))) continue;
            const Point deeper = toward(turn, away + (away > 0 ? step : 0)); // not just its rim
            return can_be_pressed(thing, p + deeper) ? deeper : toward(turn, away);
        }
    return {};
}
Spot moved(const Spot& spot, Point by) {
    Instance* object = spot.object();
    // A spot on an object stays tied to it and follows it; a free one is simply shifted.
    return object ? Spot(object, spot.now() - object->place() + by) : Spot(spot.now() + by);
}
}

void SeriousTouch::begin(const mtObj& touched) { at_ = touched.finger(), steps_ = 0; }
bool SeriousTouch::is_serious(const mtObj& touched) {
    constexpr double trembling = 12;
    // Counts its own calls, so it has to be asked once a step.
    return ++steps_ > a_tap || distance(touched.finger(), at_) > trembling;
}

void obj_all_help::create() {
    set_picture(load_picture("sprites/help/sprite_hand_anm.json"));
    // offer_copy() turns this on while the hand carries something that can be touched.
    mt_enable = false;
    depth = in_front;
    alpha = 0;
    reset_timer();
}

void obj_all_help::step() {
    if (flight_.running()) flight_.step(*this), keep_off_banner();
    // Somebody moved or removed the thing while its copy was flying back, so the copy must not go
    // on.
    if (returning_ && (!carried_ || carried_->place() != taken_from_)) give_back(); // the game needs it
    if (const auto* item = carried_ ? carried_->as<obj_dragable>() : nullptr; item && item->mouse_down) withdraw();
    grow_copy();
    offer_copy();
    if (is_held() && touch_.is_serious(*this)) hand_over();
    const bool is_won = exists<obj_controller_reward_show>() || (minigame() && minigame()->level_done());
    // child_is_busy() stands first because it counts steps and must run in each of them.
    if (child_is_busy() || is_won || (is_panel_open() && !over_panels)) {
        if (shows_) cancel();
        return reset_timer();
    }
    if (shows_) alpha = std::min(alpha + 0.1, 1.0);
    tilt_ = toward_by(tilt_, due_tilt(), 4);
    // What it points at may walk, and what it holds may turn.
    if (shows_ && (!moves() || hint_.gesture == Hint::hold)) move_to(hint_.from.now());
    if (shows_ && !hint_) return cancel(); // what it pointed at is gone
    // The countdown runs in idle steps alone, since the conditions before it cut it short.
    if (shows_ || returning_ || held_ > 0 || timer_prompt_-- > 0) return;
    reset_timer();
    // What was taken away needs time to get home before a hint can use it.
    if (take_from_palms()) return hurry(second);

    const auto* next = first<obj_next>();
    // With a next button the hints take turns: first the button, then the task. Without one it is
    // always the task.
    to_next_ = next && !to_next_;
    if (to_next_) return begin({.from = Spot(first<obj_next>(), {0, -10})});
    if (const Hint due = due_hint()) {
        begin(due);
        // After begin(), which clears it.
        shows_task_ = true;
        return;
    }
    task_was_shown_ = true; // there is none
    if (next)
        begin({.from = Spot(first<obj_next>(), {0, -10})});
    else
        hurry(ask_again); // something may fall or come just now
}

bool obj_all_help::child_is_busy() {
    const auto* pool = first<obj_mtPool>();
    held_ = pool && pool->holds_something() ? held_ + 1 : 0;
    // While the hand insists, a hold of up to a_tap steps does not count as busy.
    return held_ > (insists_ ? a_tap : 0);
}
void obj_all_help::reset_timer() { timer_prompt_ = insists_ ? ask_again : time_for_prompt; }

void obj_all_help::ask_instead(Instance& who, std::function<Hint()> hint) {
    std::erase_if(asked_instead_, [](const Asked& one) { return !one.who; });
    asked_instead_.push_back({who, std::move(hint)});
}

Hint obj_all_help::due_hint() const {
    // The latest one asked that still exists decides, even if its hint is empty; older ones are
    // not asked then.
    for (const Asked& one : std::views::reverse(asked_instead_))
        if (one.who) return one.ask();
    return ask ? ask() : minigame() ? minigame()->idle_hint() : Hint{};
}

void obj_all_help::begin(const Hint& hint) {
    hint_ = hint;
    shows_ = true;
    shows_task_ = false;
    if (const auto* thing = hint_.from.object(); thing && thing->visible) {
        const Point aside = way_to_what_is_drawn(*thing, hint_.from.now());
        hint_.from = moved(hint_.from, aside);
        // The thing is gripped off its middle by this much, so the finger has to end just as far
        // beside the goal.
        if (hint_.carries && hint_.to) hint_.to = moved(hint_.to, aside);
    }
    move_to(hint_.from.now());
    // At the right edge the hand comes from the left, so that all of it can be seen.
    xscale = x > mix(camera().left, camera().right, 0.85) ? -1 : 1;
    // After xscale, whose sign gives the tilt its direction.
    tilt_ = due_tilt();
    skeleton().play(moves() ? "action_2_0" : hint.gesture == Hint::tap ? "action_0" : "action_1");
    // The first frame stands still until the alarm sets the speed to 1.
    skeleton().speed = 0;
    alarm[move_finger] = stands_still;
}

/// The hint may need a thing that a resting palm still holds.
bool obj_all_help::take_from_palms() {
    bool took = false;
    // The finger is taken off first, then it is let go as usual: it may find its place or fly
    // home.
    for (auto& item : all<obj_dragable>())
        if (item.mouse_down) took = true, item.mt_devId_p = -1, item.global_release();
    return took;
}

/// At the lower edge it comes from above.
double obj_all_help::due_tilt() const { return y > camera().bottom - 120 ? 90 * xscale : 0; }

bool obj_all_help::moves() const { return hint_.gesture != Hint::tap && hint_.gesture != Hint::double_tap; }

void obj_all_help::on_alarm(int which) {
    skeleton().speed = 1;
    if (which != leave) return;
    // Reached when a hint was shown to its end, not when cancel() cut it short.
    task_was_shown_ |= shows_task_;
    if (shows_task_) insists_ = false;
    finish();
}

void obj_all_help::animation_end(std::string_view name, int) {
    // The skeleton may still be playing after the hand has finished.
    if (!shows_) return;
    if (name == "action_2_0") return set_off();
    if (name == "action_2_1") {
        if (hint_.gesture != Hint::hold && flight_.running()) return;
        if (hint_.rests <= 0) return skeleton().play("action_2_2");
        // With rests = 50 and 20 frames a round, it goes to 30, 10 and -10, and the next end moves
        // on.
        hint_.rests -= skeleton().frames();
        return;
    }
    skeleton().speed = 0;
    alarm[leave] = stands_still;
}

void obj_all_help::set_off() {
    skeleton().play("action_2_1");
    if (hint_.gesture == Hint::hold) return;
    way_.clear();
    const std::vector<Point>& by = hint_.by_way_of;
    // The way is a stack whose last entry is flown first, so the goal goes in before its stops,
    // and those in reverse.
    const auto there = [&] { way_.push_back(hint_.to), way_.insert(way_.end(), by.rbegin(), by.rend()); };
    // Three strokes towards the goal, with two straight returns between them.
    if (hint_.gesture == Hint::rub)
        for (int n = 1; n < rubs; ++n) there(), way_.push_back(hint_.from);
    there();
    if (Instance* object = hint_.from.object(); object && (hint_.carries || hint_.brings) && object->visible) {
        carried_ = object;
        growth_ = 1;
        taken_from_ = object->place();
        grip_ = hint_.brings ? Point{} : taken_from_ - hint_.from.now();
        // Held exactly by its place, it would lie under the hand, so it is shifted and the way is
        // shifted back.
        if (grip_ == Point{}) {
            grip_ = above_the_finger(hint_.brings ? hint_.brings.box() : object->bounds());
            grip_.x *= xscale;
            for (Spot& spot : way_) spot = moved(spot, Point{} - grip_); // the way of the thing, not of the finger
        }
        // A brought picture leaves its source in sight; a carried thing is hidden, as its copy is
        // drawn instead.
        object->visible = bool(hint_.brings);
        if (auto* thing = object->as<mtObj>(); thing && !object->visible)
            ::create<obj_vacated_place>(object->x, object->y).lies_under(*thing);
    }
    next_leg();
}

void obj_all_help::next_leg() {
    if (way_.empty()) return;
    const Spot to = way_.back();
    way_.pop_back();
    // Each landing starts the next leg until the stack is empty.
    flight_.start(place(), to, pace, [this] { next_leg(); });
}

void obj_all_help::finish() {
    shows_ = false;
    alpha = 0;
    reset_timer();
    flight_.stop();
    if (!carried_) return;
    returning_ = true;
    // The hand is unseen by now, but the copy still flies back, three times as fast. The grip is
    // subtracted so that the thing, not the finger, arrives at its place.
    flight_.start(place(), Spot(carried_.get(), Point{} - grip_), 3 * pace, [this] { give_back(); });
}

void obj_all_help::show(const Hint& hint) {
    // Puts back what an earlier hint carried before begin() overwrites that hint.
    withdraw();
    begin(hint);
}

bool obj_all_help::show_beside(const Hint& hint) {
    constexpr int quiet = 2 * second;
    if (minigame() && minigame()->level_done()) return false; // the show is about to begin
    // The timer runs down from time_for_prompt, so this also demands two quiet seconds.
    if (shows_ || returning_ || insists_ || !task_was_shown_ || timer_prompt_ > time_for_prompt - quiet) return false;
    // The next hint of this kind has to wait until the task has had its turn again.
    task_was_shown_ = false;
    show(hint);
    return true;
}
void obj_all_help::show_task_soon() {
    to_next_ = true; // it has had its turn
    insists_ = true;
    hurry(0);
}
void obj_all_help::relent() {
    if (std::exchange(insists_, false)) cancel();
}

void obj_all_help::cancel() {
    // Otherwise an alarm of this hint could strike during the next one.
    alarm[move_finger] = alarm[leave] = -1;
    if (shows_) finish();
    reset_timer();
}

void obj_all_help::withdraw() {
    cancel();
    // Stops the flight home that cancel() may just have started, so the thing is back at once.
    give_back();
}

void obj_all_help::give_back() {
    destroy_all<obj_vacated_place>();
    flight_.stop();
    returning_ = false;
    if (carried_) carried_->visible = true;
    carried_ = {};
}

// --- the copy ---------------------------------------------------------------------------------------------------

Placement obj_all_help::copy() const {
    // Needs carried_ unless the hint brings a picture.
    Placement there = hint_.brings ? Placement{0, 0, hint_.brings_size, hint_.brings_size} : carried_->placement();
    there.x = x + grip_.x, there.y = y + grip_.y;
    there.xscale *= growth_, there.yscale *= growth_;
    return there;
}

void obj_all_help::grow_copy() {
    if (!carried_ || hint_.carried_size <= 0) return;
    const double own = std::abs(carried_->yscale);
    const double due = returning_ ? 1 : hint_.carried_size / own;
    // Dividing by its own scale makes the visible growth 0.07 a step: from 0.5 to 0.75 the factor
    // goes 1.14, 1.28, 1.42, 1.5.
    growth_ = toward_by(growth_, due, growth_speed / own);
}

/// It avoids the banner like a thing that a child drags.
void obj_all_help::keep_off_banner() {
    if (!carried_) return;
    const Placement there = copy();
    const Box shape = hint_.brings ? hint_.brings.box() : carried_->bounds().moved(-carried_->x, -carried_->y);
    const Box box = shape.moved(there.x, there.y);
    // Moves the hand, since the copy's place is worked out from it.
    y += push_off_banner(box).top - box.top;
}

/// Makes the hand react to touches where the copy is and where it points.
void obj_all_help::offer_copy() {
    auto* thing = carried_ ? carried_->as<mtObj>() : nullptr;
    mt_enable = thing && thing->mt_enable;
    if (!mt_enable) return;
    const Box shape = hint_.brings ? hint_.brings.box() : thing->bounds().moved(-thing->x, -thing->y);
    hit_box = shape.moved(grip_.x, grip_.y).with({}); // and the finger's tip
    // The hand is mirrored, so its box is mirrored beforehand: -30 to 10 becomes -10 to 30.
    if (xscale < 0) hit_box = Box{-hit_box->right, hit_box->top, -hit_box->left, hit_box->bottom};
}

void obj_all_help::press() {
    if (insists_) {
        play_pick_up();
        touch_.begin(*this);
    } else {
        hand_over();
    }
}
void obj_all_help::hand_over() {
    const int finger = std::exchange(mt_devId_p, -1);
    mt_enable = false;
    // Thing, placement and way are all read before withdraw(), which lets go of the thing.
    const Ref<Instance> thing = carried_;
    if (!thing) return;
    const Placement seen = copy();
    const Point way = place() - hint_.from.now();
    withdraw();
    if (auto* item = thing->as<obj_dragable>())
        item->xscale = seen.xscale, item->yscale = seen.yscale, give(finger, *item, {{seen.x, seen.y}});
    else if (auto* pool = first<obj_mtPool>())
        pool->give(finger, *thing->as<mtObj>());
    // Adds the hand's way to the finger's, so the thing counts as led although the finger has
    // hardly moved.
    for (auto& taken : all<obj_dragable>()) // what the hand carried, or what a heap gave
        if (taken.mouse_down && taken.mt_devId_p == finger) taken.carry_on(way);
}

void obj_all_help::draw() const {
    if (carried_ && hint_.brings)
        draw_picture(hint_.brings, 0, copy());
    else if (const auto* item = carried_ ? carried_->as<obj_dragable>() : nullptr)
        item->draw_copy(copy());
    else if (carried_)
        carried_->draw_at(copy());
    // Drawn last, so it lies over the copy. The tilt goes into this placement alone, not into the
    // object's angle.
    Placement hand = placement();
    hand.angle = tilt_;
    draw_at(hand);
}
