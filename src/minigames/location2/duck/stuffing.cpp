// Pillows: stuffed with feathers from a basket, sewn up, and dressed in a case that the child chooses.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/looks.h"
#include "framework/props.h"
#include "framework/slot_bar.h"

namespace {
constexpr GameFolder folder{"games/tesk_2/duck/mini5/", "game/tesk_2/duck/pillow_"};
// Added to the pillow's place. With y growing downward, the first leg of a feather's flight ends
// 150 above the pillow, and the second drops straight down into it.
constexpr Point opening{0, -150}; // feathers reach the pillow from above
constexpr int feathers_in_a_pillow = 3;

/// The stages of a pillow. Each lasts as long as its animation and leads to the next; where the pillow waits for the
/// child, the animation repeats. The stage of the pillow in work decides what the child may take.
struct PillowState {
    std::string_view animation;
    // What the child may drag during this stage. Feathers and cases both ask the pillow for it,
    // when they are picked up as well as when they arrive.
    enum { nothing, feathers, cases } takes = nothing;
    double speed = 1;
};
// These numbers are the indexes into states, so both lists must keep the same order. next_state()
// also counts on it: the waiting stages with 0, 1 and 2 feathers are 0, 2 and 4, and the filling
// stage for feather n is 2n - 1.
enum { flat, filling_1, holds_1, filling_2, holds_2, filling_3, full, sewing, bare, case_comes, dressing, dressed };
constexpr PillowState states[] = {
    {"idle_stuff_0", PillowState::feathers},
    {"action_stuff_0", PillowState::feathers},
    {"idle_stuff_1", PillowState::feathers},
    {"action_stuff_1", PillowState::feathers},
    {"idle_stuff_2", PillowState::feathers},
    {"action_stuff_2"},
    {"idle_stuff_3"},
    {"action_sew_up", PillowState::nothing, 2},
    {"action_put_on", PillowState::cases},
    {"action_put_on"},
    {"action_put_on"},
    {"idle_put_on_0"},
};

struct obj_pillow : Object<obj_pillow> {
    // Goes up when a feather lands, not when it sets out. The animation catches up later, so for a
    // while this can be ahead of what the pillow shows.
    int count = 0; // feathers in it

    bool takes_feathers() const { return states[state_].takes == PillowState::feathers; }
    bool takes_cases() const { return states[state_].takes == PillowState::cases; }
    // Changes the stage without starting an animation: the running one plays on, but takes_cases()
    // is false at once, so no second case can be sent while the first is in the air.
    void expect_case() { state_ = case_comes; }
    void put_on(int design);

    void create() override;
    void step() override;
    void on_alarm(int) override { minigame()->win_now(); }

  private:
    void enter(int state);
    int next_state() const;
    void go_to_stack();
    int state_ = flat;
    bool is_finished_ = false;
    Flight to_stack_;
};
/// The pillow in work; the others lie on the stack.
obj_pillow& pillow() { return *last<obj_pillow>(); }

// A thing may be held off its centre, so either its own place or the finger being over the pillow
// is enough.
bool is_over_pillow(const mtObj& held) { return covers(pillow(), held.place()) || covers(pillow(), held.finger()); }
/// Near enough for what is let go.
bool is_at_pillow(const mtObj& held) { return touches_exactly(pillow(), held.bounds()); }

/// A single feather, which becomes a handful once it has been let go.
struct obj_pillow_feather : Object<obj_pillow_feather, obj_dragable> {
    // Set from the moment it flies off until it is destroyed on landing. may_take() looks for it
    // on all the feathers.
    bool to_pillow = false;

    void create() override;
    void step() override;
    void draw() const override;
    bool may_take() const override;
    void drag() override;
    bool released() override;
    void came_home() override { is_handful_ = true; }

  private:
    void go_in();
    struct Another {
        int frame = random_int(0, 7);
        Point offset{double(random_int(-30, 30)), double(random_int(-30, 30))};
        double size = random_int(6, 9) / 10.0, angle = random_int(0, 359);
    };
    // Rolled once for each feather, so its handful keeps the same shape from one drawing to the
    // next.
    Another surrounding_feathers_[3];
    bool is_handful_ = false, sinks_in_ = false;
};

struct obj_pillowcase : Object<obj_pillowcase, obj_dragable> {
    void create() override;
    void step() override;
    bool may_take() const override { return pillow().takes_cases(); }
    void drag() override;
    bool released() override;

  private:
    void go_on();
    bool disapear_ = false;
};

struct obj_pillowcase_bar : Object<obj_pillowcase_bar, obj_slot_bar> {
    void create() override;
    void lay_out() { fill({0, 1, 2, 3, 4, 5, 6, 7, 8, 9}); }
};

struct obj_duck_mini5_basket_bot : Object<obj_duck_mini5_basket_bot> {};
struct obj_duck_mini5_basket_top : Object<obj_duck_mini5_basket_top> {};

/// The pillows are for its family.
struct obj_sleepy_duckling : Object<obj_sleepy_duckling> {
    void create() override;
    // Brings it up from the alpha of 0 that create() sets.
    void step() override { appear_obj(*this); }
    void rejoice() {
        play_then("glad", [this] { skeleton().play("idle"); });
    }
};

struct obj_controller_duck_game5 : Object<obj_controller_duck_game5, obj_parrent_game_controller> {
    void create() override;
    void fresh_start() override;
    void new_pillow();
    Hint idle_hint() override;
};
const MinigameRoom rm_duck_game5{"rm_duck_game5", "duck",           5, [] { create<obj_controller_duck_game5>(0, 0); },
                                 Banner::none,    Gifts::below_home};

void obj_controller_duck_game5::create() {
    Base::create();
    max_progress = 3;
    holds_win = true; // until the last pillow lies on the stack
    ::create<obj_pillowcase_bar>(150, 100, buttons_depth + 99);

    constexpr Point basket{820, 335};
    const auto add = [](Instance& part, std::string_view picture) {
        part.set_picture(load_sprite(picture));
        part.xscale = part.yscale = 0.85;
    };
    add(::create<obj_duck_mini5_basket_bot>(basket.x, basket.y, buttons_depth + 99),
        "sprites/obj_duck_mini5_basket_bot.png");
    add(::create<obj_duck_mini5_basket_top>(basket.x, basket.y, buttons_depth + 97),
        "sprites/obj_duck_mini5_basket_top.png");
    ::create<obj_sleepy_duckling>(955, 556, buttons_depth + 90);
    auto& shelf = ::create<obj_tap_collider>(220, 355, buttons_depth + 100);
    shelf.cover(180, 350);
    shelf.callback = [] { // the pillows belong there
        folder.play_again("stuffing");
        for (auto& one : all<obj_pillow>()) nudge(one);
    };
    // Has to come after the bar and the basket have been made, because it looks both of them up
    // and uses them unchecked.
    fresh_start();
    say("duck_g5.1");
}

void obj_sleepy_duckling::create() {
    set_picture(folder.picture("sleepy"));
    skeleton().set_skin(worn_skin("duck"));
    skeleton().play("idle");
    alpha = 0;
}

void obj_controller_duck_game5::fresh_start() {
    // pillow() needs a pillow to exist, and the feathers and cases ask for it while they live, so
    // new_pillow() has to follow within this same call.
    destroy_all<obj_pillow>();
    destroy_all<obj_pillow_feather>();
    first<obj_pillowcase_bar>()->lay_out();
    new_pillow();
    const Point basket = first<obj_duck_mini5_basket_top>()->place();
    // Each pillow uses up three and nothing refills the basket: three pillows take 9 of the 25.
    // Their depth lies between the basket's back (+99) and its front (+97), so they appear to be
    // inside it.
    for (int n = 0; n < 25; ++n)
        ::create<obj_pillow_feather>(basket.x + random_int(-50, 50), basket.y + 10 + random_int(-50, 50),
                                     buttons_depth + 98);
}
// The pillow made last is the one pillow() returns. Its depth is one less for each pillow already
// there, which puts it in front of them.
void obj_controller_duck_game5::new_pillow() {
    ::create<obj_pillow>(518, 405, buttons_depth + 10 - count<obj_pillow>());
}

Hint obj_controller_duck_game5::idle_hint() {
    Instance* thing = nullptr;
    // The stage alone is not enough: after the third feather has landed, the pillow still counts
    // as taking feathers until its waiting animation ends.
    if (pillow().takes_feathers() && pillow().count < feathers_in_a_pillow) thing = any_one<obj_pillow_feather>();
    if (pillow().takes_cases()) thing = touched_one<obj_pillowcase>();
    // Falls back on any case when touched_one() finds none.
    if (pillow().takes_cases() && !thing) thing = any_one<obj_pillowcase>();
    return {.gesture = Hint::drag, .from = thing, .to = pillow(), .carries = true};
}

// --- the pillow -------------------------------------------------------------------------------------------------
void obj_pillow::create() {
    set_picture(folder.picture("pillow"));
    xscale = yscale = 0.86;
    alpha = 0;
    enter(flat);
}

// Starts a stage and, when its animation ends, the one after it, so the pillow runs by itself from
// flat onward. A stage that leads to itself simply plays again. Setting the speed each time keeps
// the doubled speed of sewing from lasting into the next stage.
void obj_pillow::enter(int state) {
    state_ = state;
    skeleton().speed = states[state].speed;
    play_then(states[state].animation, [this] {
        // The stage is read when the animation ends, not remembered from its start, since
        // expect_case() may have changed it in between.
        if (state_ == dressed) return go_to_stack();
        // Here state_ is still the stage that has just ended, so this is spoken once the sewing is
        // done and a case can be chosen. The check below enter() already sees the new stage and
        // starts the sound together with the sewing.
        if (state_ == sewing) minigame()->say("duck_g5.6");
        enter(next_state());
        if (state_ == sewing) folder.play_again("sewing");
    });
}
int obj_pillow::next_state() const {
    // No animation leads out of these two. A case does: expect_case() ends the first, and put_on()
    // the second.
    if (state_ == bare || state_ == case_comes) return state_;
    if (state_ != flat && state_ != holds_1 && state_ != holds_2) return state_ + 1;
    const int shown = state_ / 2; // feathers that can be seen in it
    // Goes straight to the filling stage of the newest feather. With one feather in a flat pillow,
    // 1 > 0 gives stage 1, filling_1. If two more land while holds_1 plays, 3 > 1 gives stage 5,
    // filling_3, and filling_2 is skipped. With nothing new, the waiting stage repeats.
    return count > shown ? 2 * count - 1 : state_;
}

void obj_pillow::put_on(int design) {
    skeleton().set_skin("skin_" + std::to_string(design));
    folder.play_again("dressing");
    enter(dressing);
}
void obj_pillow::go_to_stack() {
    is_finished_ = true;
    skeleton().speed = 0;
    first<obj_sleepy_duckling>()->rejoice();
    // The count includes this pillow, so the first three go to 0.4, 0.6 and 0.8 of the room's
    // height, each below the one before.
    const int storey = std::min(::count<obj_pillow>(), 3);
    to_stack_.start(place(), Point{0.215 * room_width, 0.2 * (storey + 1) * room_height}, a_step(15), [this] {
        // Only now does pillow() mean a new one; during the flight it is still this one, whose
        // stage accepts nothing. The new pillow comes after the last one, too.
        first<obj_controller_duck_game5>()->new_pillow();
        if (minigame()->level_done()) alarm[0] = 10;
    });
}
void obj_pillow::step() {
    appear_obj(*this);
    // Shrinks while it flies, from 0.86 by 0.025 a step, reaching 0.35 after 21 steps.
    if (is_finished_) xscale = yscale = std::max(xscale - 0.025, 0.35);
    to_stack_.step(*this);
}

// --- feathers ---------------------------------------------------------------------------------------------------
void obj_pillow_feather::create() {
    set_picture(load_sprite("sprites/obj_pillow_feather.png"));
    frame = random_int(0, 7);
    frame_speed = 0;
    angle = random_int(0, 359);
    xscale = yscale = 0.85;
    hit_box = Box::around({}, 110, 110);
    spd = a_step(35);
}
/// Only one feather at a time.
bool obj_pillow_feather::may_take() const {
    for (const auto& feather : all<obj_pillow_feather>())
        if (feather.to_pillow) return false;
    return pillow().takes_feathers();
}
void obj_pillow_feather::drag() {
    if (!pillow().takes_feathers() || !is_over_pillow(*this)) return;
    // A feather already in hand when the third one landed may still be brought here before the
    // stage changes. It is sent back, so the count stays within the stages there are.
    if (pillow().count == feathers_in_a_pillow)
        move_back();
    else
        go_in();
}
bool obj_pillow_feather::released() {
    // More lenient than drag(): touching the pillow with its bounds is enough, where dragging
    // needs its place or the finger over it.
    const bool is_brought = was_led() && pillow().takes_feathers() && is_at_pillow(*this);
    if (!is_brought || pillow().count == feathers_in_a_pillow) return false;
    go_in();
    return true;
}
// Flies in two legs and fades only on the second. Feathers do not add to the progress; that
// happens when a case arrives.
void obj_pillow_feather::go_in() {
    to_pillow = true;
    minigame()->helped();
    spd = a_step(15);
    fly_to(pillow().place() + opening, [this] {
        sinks_in_ = true;
        fly_to(pillow().place(), [this] {
            ++pillow().count;
            folder.play_again("stuffing");
            destroy(*this);
        });
    });
}
void obj_pillow_feather::step() {
    Base::step();
    // The handful is drawn with the same alpha, so it fades along with the feather.
    if (sinks_in_) obj_disapear(*this, 0.08);
}
void obj_pillow_feather::draw() const {
    Base::draw();
    if (!is_handful_ && !mouse_down && !to_pillow) return;
    for (const auto& one : surrounding_feathers_)
        draw_picture(picture(), one.frame,
                     {x + one.offset.x, y + one.offset.y, xscale * one.size, yscale * one.size, one.angle},
                     {white, alpha});
}

// --- cases ------------------------------------------------------------------------------------------------------
void obj_pillowcase_bar::create() {
    set_picture(folder.picture("spr_duck_mini5_bar"));
    // Five slots for ten designs, at x = 260, 390, 520, 650 and 780 for a bar placed at 150.
    for (int n = 0; n < 5; ++n) slots.push_back({x + 110 + 130 * n, y});
    bring = [this](int design, Point slot) -> obj_dragable& {
        auto& one = ::create<obj_pillowcase>(slot.x, slot.y, depth - 1);
        // The picture's frame is also the number of the design: go_on() passes it to put_on(),
        // where 3 becomes "skin_3". It must not advance, so create() sets the frame speed to 0.
        one.frame = design;
        return one;
    };
}

void obj_pillowcase::create() {
    set_picture(load_sprite("sprites/obj_pillowcase.png"));
    has_manners(*this, {}); // though it is small
    frame_speed = 0;
    alpha = 0;
    spd = a_step(35);
}
void obj_pillowcase::step() {
    Base::step();
    // Must return before the next line, which would pull alpha back toward 0.5 while the case is
    // fading out.
    if (disapear_) return void(obj_disapear(*this));
    alpha = toward_by(alpha, may_take() ? 1 : 0.5, 0.15); // faint until the pillow is ready for it
}
void obj_pillowcase::drag() {
    if (pillow().takes_cases() && is_over_pillow(*this)) go_on();
}
bool obj_pillowcase::released() {
    const bool is_brought = was_led() && pillow().takes_cases() && is_at_pillow(*this);
    if (is_brought) go_on();
    return is_brought;
}
// The pillow is reserved before the flight and dressed after it. The progress goes up on landing,
// but the win waits until the pillow has been dressed and has reached the stack.
void obj_pillowcase::go_on() {
    disapear_ = true;
    pillow().expect_case();
    // This line was spoken when the sewing ended; with a case chosen, it is cut short.
    global::sm->_stop("duck_g5.6");
    spd = a_step(15);
    fly_to(pillow().place(), [this] {
        pillow().put_on(int(frame));
        minigame()->success();
        destroy(*this);
    });
}
}
