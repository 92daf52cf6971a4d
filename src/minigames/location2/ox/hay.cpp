// The ox in its shed: the child lifts hay from the cart into the loft, forkful by forkful.
#include "assets/game_folder.h"
#include "core/rooms.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/props.h"

#include <fmt/format.h>

namespace {
constexpr GameFolder folder{"games/tesk_2/ox/mini3/", "game/tesk_2/vol/"};
constexpr Box loft{749, 0, room_width, 451};
constexpr Point pitchfork_start{room_width / 2 - 70, room_height / 2 + 90};
constexpr Point pitchfork_shaft{-15, -65};      // its middle, relative to the fork's place
constexpr Point pitchfork_path_end{602, 286.5}; // where it throws the hay
constexpr Point pitchfork_end{747, 369.5};      // where it shows again afterwards

struct obj_ox : Object<obj_ox> {
    void create() override { set_picture(folder.picture("hlev")); }
    void step() override { breathes_.play(skeleton().animation() == "idle"); }
    bool has_all() const { return skeleton().animation() == "action"; }
    /// The more hay there is, the livelier.
    void watch_it_grow(int forkfuls);
    void rejoice();

  private:
    LastingSound breathes_{folder.sound("hlev_idle")};
};

/// Grows in six stages, then the ox gets all of it. Its animations show the fork bringing the next load.
struct obj_ox_hay_stack : Object<obj_ox_hay_stack> {
    void create() override;
    /// Adds a forkful; `then` is called when the fork is free again.
    void grow(std::function<void()> then);

  private:
    static constexpr int full = 6;
    int stage_ = 1;
};

struct obj_pitchfork : Object<obj_pitchfork, obj_dragable> {
    void create() override;
    bool may_take() const override { return !first<obj_ox>()->has_all(); }
    void pressed() override;
    void drag() override;
    bool released() override;
    void came_home() override { rest(); }
    void path_end() override;

  private:
    void pitch();
    void return_empty();
    void rest();
};

/// Its heap shrinks with each forkful, and the fork sinks with it. Who takes the hay itself gets it with the fork.
struct obj_ox_mini3_cart : Object<obj_ox_mini3_cart, mtObj> {
    void press() override;
    /// A finger that waits on the hay gets the fork as soon as it is back.
    void step() override {
        if (is_held() && mt_over && !first<obj_pitchfork>()->mouse_down) hand_out();
    }
    void be_full() {
        frame = frame_speed = 0;
        hit_box = picture().box();
        hit_box->top -= 45; // where the fork stands
    }
    void give_a_forkful() { frame = std::min(frame + 1, 5.0); }
    Point top() const { return pitchfork_start + Point{-4, 11} * frame; }

  private:
    bool hand_out();
};

struct obj_controller_ox_game3 : Object<obj_controller_ox_game3, obj_parrent_game_controller> {
    void create() override {
        Base::create();
        max_progress = 5;
        holds_win = true; // until the ox has shown its joy
        ::create<obj_ox_hay_stack>(room_width / 2, room_height / 2, buttons_depth + 21);
        ::create<obj_ox>(room_width / 2, room_height / 2); // after the stack, so that it takes the hay in the same step
        put_decor<obj_ox_mini3_cart>(folder.picture("spr_ox_mini3_cart"), {250, 500.5}, buttons_depth + 20).be_full();
        ::create<obj_pitchfork>(pitchfork_start.x, pitchfork_start.y, buttons_depth + 19);
        auto& loft_hay = ::create<obj_tap_collider>(884, 215, buttons_depth + 22);
        loft_hay.cover(240, 170);
        loft_hay.callback = [] { // the fork belongs here
            folder.play_again("vspahivaem_pole_skin_1_action_0");
            nudge(*first<obj_pitchfork>());
        };
        say("ox_g3");
    }
    void fresh_start() override {
        first<obj_ox_mini3_cart>()->be_full();
        auto& fork = *first<obj_pitchfork>();
        fork.set_home(pitchfork_start);
        fork.move_back();
    }
    Hint idle_hint() override {
        auto& fork = *first<obj_pitchfork>();
        if (!fork.can_drag || !fork.may_take()) return {};
        return {.gesture = Hint::drag,
                .from = {fork, pitchfork_shaft},
                .to = Point{loft.left + 120, pitchfork_path_end.y},
                .carries = true};
    }
};
const MinigameRoom rm_ox_game3{"rm_ox_game3", "ox", 3, [] { create<obj_controller_ox_game3>(0, 0); }};

void obj_ox_mini3_cart::press() {
    if (hand_out()) return;
    nudge(*this);
    folder.play_again("vspahivaem_pole_skin_1_action_0"); // the hay rustles
}
bool obj_ox_mini3_cart::hand_out() {
    auto& fork = *first<obj_pitchfork>();
    const bool is_ready = fork.can_drag && fork.visible && fork.may_take();
    if (is_ready) give(mt_devId_p, fork);
    return is_ready;
}

// --- the fork -------------------------------------------------------------------------------------------------------
void obj_pitchfork::create() {
    set_picture(folder.picture("spr_ox_mini3_pitchfork"));
    hit_box = {-110, -160, 100, 30};
    rest();
}
/// Sticks in the hay on the cart.
void obj_pitchfork::rest() {
    skeleton().set_skin("skin");
    skeleton().play("vili_1");
    skeleton().speed = 0;
    can_drag = true;
}
void obj_pitchfork::pressed() {
    skeleton().speed = 1;
    play_then("vili_1", [this] { skeleton().play("idle"); });
}

/// Once it is far enough over the loft, it goes on by itself.
void obj_pitchfork::drag() {
    const Box all = bounds();
    if (!Box{all.left, all.top, all.left + 150, all.top + 150}.touches(loft)) return;
    spd = a_step(25);
    fly_to(pitchfork_path_end, [this] { pitch(); });
}
bool obj_pitchfork::released() {
    if (auto& ox = *first<obj_ox>(); was_led() && covers(ox, finger())) {
        ox.watch_it_grow(3); // it gets all of it later
        greet(ox);
    }
    spd = a_step(35);
    play_then("vili_2", [this] { skeleton().speed = 0; });
    return false;
}

void obj_pitchfork::pitch() {
    visible = false; // from here on the loft's animation shows it
    first<obj_ox_mini3_cart>()->give_a_forkful();
    first<obj_ox_hay_stack>()->grow([this] { return_empty(); });
}
void obj_pitchfork::return_empty() {
    visible = true;
    lie_at(buttons_depth + 19);
    skeleton().set_skin("default");
    skeleton().play("vili_1");
    skeleton().speed = 0;
    move_to(pitchfork_end);
    set_home(first<obj_ox_mini3_cart>()->top());
    follow(Path({{pitchfork_end}, {pitchfork_end + Point{-70, -100}}, {home()}}, true), 25);
}
void obj_pitchfork::path_end() { rest(); }

// --- the loft -------------------------------------------------------------------------------------------------------
void obj_ox_hay_stack::create() {
    set_picture(folder.picture("spr_ox_mini3_hay_stack"));
    skeleton().speed = 1.5;
    skeleton().play("idle_1");
}
void obj_ox_hay_stack::grow(std::function<void()> then) {
    folder.play("vili2_vili_{}", stage_);
    ++stage_;
    play_then(fmt::format("vili_{}", stage_), [this, then = std::move(then)] {
        const bool was_last = stage_ == full;
        if (was_last) stage_ = 1;
        skeleton().play(fmt::format("idle_{}", stage_));
        then();
        if (was_last)
            first<obj_ox>()->rejoice();
        else
            first<obj_ox>()->watch_it_grow(stage_ - 1);
        minigame()->success();
    });
}

void obj_ox::watch_it_grow(int forkfuls) {
    skeleton().speed = 0.6 + 0.15 * forkfuls;
    play_then("glad", [this] {
        skeleton().speed = 1;
        skeleton().play("idle");
    });
}
/// The celebration of the win follows it.
void obj_ox::rejoice() {
    skeleton().speed = 1;
    folder.play("hlev_action");
    play_then("action", [this] {
        skeleton().play("idle");
        minigame()->win_now();
    });
}
}
