// It is getting late: the child carries the hens into their pen, but some don't want to stay there yet.
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/world/hits.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/looks.h"
#include "framework/props.h"
#include "minigames/location1/chicken/chicken.h"

namespace {
constexpr double pen_left = 0.73 * room_width, pen_top = 0.25 * room_height + 20;
constexpr Box yard{0.15 * room_width, pen_top + 105, pen_left - 105, 0.9 * room_height}; // below the tractor
/// Their dishes of grain, far to near, and where the hens stand around it: each has a place of her own.
constexpr Point supper[] = {{886, 306}, {880, 386}, {874, 466}, {868, 546}};
constexpr double beside = 60;
constexpr int places = 2 * std::size(supper);

struct obj_chiken_game3 : Object<obj_chiken_game3, obj_chicken> {
    enum class State { outside, walking_in, arrested, jumping };
    State state = State::outside;
    int seat = -1;            // in the pen
    bool has_escaped = false; // one escape per level is fun; with more, a small child would never get them all in

    void jump_out();
    void stay() { alarm[escape] = -1; }

    void create() override { zone = yard; }
    void step() override;
    void pose_ready() override { lift_off(*this, jump_.height()); }
    void on_alarm(int) override;
    bool may_take() const override { return state == State::outside; }
    void pressed() override;
    Point held_place(Point wanted) const override;
    void drag() override;
    bool released() override {
        wander();
        return true;
    }
    void came_home() override { wander(); }

  private:
    enum { next_walk, escape };
    void walk_in();
    void take_seat();
    void sup();
    Point grain() const { return supper[seat / 2]; }
    Jump jump_;
};

struct obj_controller_chiken_game3 : Object<obj_controller_chiken_game3, obj_parrent_game_controller> {
    void create() override {
        Base::create();
        max_progress = 7;
        for (const int kind : {1, 2, 2, 3, 3, 4, 4}) {
            auto& hen = ::create<obj_chiken_game3>(0, 0);
            hen.be(kind);
            hen.move_to(hen.free_place());
        }
        auto& house = ::create<obj_tap_collider>(880, 170); // painted on the backdrop, behind all hens
        house.cover(180, 130);
        house.callback = [] { global::sm->play_file("calls/chicken"); }; // somebody is in there
        for (const Point at : supper) {
            auto& dish = put_decor(load_sprite("games/chicken/mini3/dish.png"), at, -1);
            has_manners(dish, {.touched = [&dish] {
                            nudge(dish);
                            global::sm->play_file("game/snd_chickens_mini1_grain", {.overlap = true});
                        }});
        }
        say("g5_hens_collect");
    }

    void success() override {
        Base::success();
        if (!level_done()) return;
        for (auto& hen : all<obj_chiken_game3>()) hen.stay();
    }
    void fresh_start() override {
        for (auto& hen : all<obj_chiken_game3>()) hen.has_escaped = false, hen.jump_out();
        global::sm->play_file("game/snd_chickens_mini3_jump");
    }

    Hint idle_hint() override {
        const auto is_out = [](auto& hen) { return hen.state == obj_chiken_game3::State::outside && !hen.mouse_down; };
        const auto out = nearest_first<obj_chiken_game3>({pen_left, room_height / 2}, is_out);
        if (out.empty()) return {};
        out.front()->rest(5 * second); // it waits long enough for a small hand to catch it
        return {.gesture = Hint::drag,
                .from = {out.front(), {0, -45}},
                .to = Point{room_width - 60, room_height / 2},
                .carries = true};
    }
};
const MinigameRoom rm_chicken_game3{"rm_chicken_game3", "chicken", 3,
                                    [] { create<obj_controller_chiken_game3>(0, 0); }};

void obj_chiken_game3::step() {
    Base::step();
    if (!mouse_down && one_in(501)) cluck();
    if (!jump_.step(*this)) return;
    state = State::outside;
    wander();
}
void obj_chiken_game3::on_alarm(int timer) {
    if (timer == next_walk) {
        if (state == State::arrested) return sup();
        return Base::on_alarm(timer);
    }
    has_escaped = true;
    global::progress = std::max(global::progress - 1, 0.0);
    global::sm->play_file("game/snd_chickens_mini3_jump");
    jump_out();
}

// --- carried ----------------------------------------------------------------------------------------------------
void obj_chiken_game3::pressed() {
    set_home(place());
    face_viewer();
    cluck();
}
Point obj_chiken_game3::held_place(Point wanted) const {
    const Box view = view_box();
    return clear_place(wanted, {view.left, 120, 1040, view.bottom});
}
/// Once it is over the fence, it leaves the hand.
void obj_chiken_game3::drag() {
    if (x < pen_left) return;
    let_go();
    walk_in();
}

// --- in the pen -------------------------------------------------------------------------------------------------
void obj_chiken_game3::walk_in() {
    state = State::walking_in;
    take_seat();
    run_to(grain() + Point{seat % 2 ? beside : -beside, 0}, 10, "Run", [this] {
        state = State::arrested;
        if (!has_escaped) alarm[escape] = 12 * second;
        cluck();
        sup();
        minigame()->success();
    });
}
/// The first that nobody has, the ones before the hen house last.
void obj_chiken_game3::take_seat() {
    constexpr int order[places] = {2, 5, 3, 4, 7, 6, 0, 1};
    const auto is_taken = [this](int one) {
        for (const auto& hen : all<obj_chiken_game3>())
            if (&hen != this && hen.seat == one) return true;
        return false;
    };
    seat = *std::ranges::find_if_not(order, is_taken);
}
/// Pecks, then looks about for a moment.
void obj_chiken_game3::sup() {
    const bool pecks = skeleton().animation() != "Eat";
    peck_at(grain());
    if (!pecks) way_.stop(*this);
    alarm[next_walk] = random_int(second, pecks ? 4 * second : 2 * second);
}
void obj_chiken_game3::jump_out() {
    state = State::jumping;
    seat = -1;
    stay();
    face_viewer();
    skeleton().play("Leap");
    jump_.start(-5);
}
}
