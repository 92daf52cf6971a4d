// Catching flies: the child taps one, and the chameleon's tongue gets it.
#include "assets/game_folder.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "framework/controller.h"
#include "framework/help_hand.h"
#include "framework/looks.h"
#include "framework/props.h"

#include <fmt/format.h>

namespace {
constexpr GameFolder folder{"games/tesk_4/chameleon/mini1/"};

struct obj_chameleon_mini1 : Object<obj_chameleon_mini1> {
    Point traked; // where the tip of its tongue is going, in the room

    bool is_idle() const { return skeleton().animation() == "idle"; }
    void hunt();

    void create() override { set_picture(folder.picture("chameleon_01_front")); }
    void step() override;
    void pose_ready() override;
    void animation_event(std::string_view name, int track) override;

  private:
    double tongue_ = 0; // 0 in the mouth, 1 at the fly
    bool strikes_ = false;
};

/// Five flies in one skeleton. Fly n, from 0, plays on track n + 1.
struct obj_chameleon_mini1_fly : Object<obj_chameleon_mini1_fly> {
    static constexpr int fly_cnt = 5;
    Ref<obj_chameleon_mini1> hunter;

    void press_fly(int);
    /// Removes the fly that has been caught.
    void kill_fly();
    /// The next fly to tap, each in turn, or null while the chameleon is busy.
    obj_tap_collider* next_fly();

    void create() override;
    void on_alarm(int fly) override { come(fly); }
    void pose_ready() override;

  private:
    void play(int fly, std::string_view what) { skeleton().play(fmt::format("muha{}_{}", fly + 1, what), fly + 1); }
    void come(int fly);

    std::array<Ref<obj_tap_collider>, fly_cnt> bboxes_;
    std::array<int, fly_cnt> respawn_timers_{};
    int catch_ind_ = -1, shown_ = -1;
};

struct obj_controller_chameleon_game1 : Object<obj_controller_chameleon_game1, obj_parrent_game_controller> {
    Ref<obj_chameleon_mini1_fly> flies;
    LastingSound buzz{folder.sound("snd_chameleon_game1_flies")};

    void create() override {
        Base::create();
        max_progress = 9;
        auto& hunter = ::create<obj_chameleon_mini1>(873.8, 363.9, -1500);
        flies = ::create<obj_chameleon_mini1_fly>(512, 287.5, -1300);
        flies->hunter = hunter;
        say("chameleon_g1");
    }
    void step() override { buzz.play(true); }
    std::string background() const override { return "games/tesk_4/chameleon/rm_pc.png"; } // the jungle, in fact
    Hint idle_hint() override {
        if (auto* fly = flies->next_fly()) return {.from = fly};
        first<obj_all_help>()->hurry(1);
        return {};
    }
};
const MinigameRoom rm_chameleon_game1{"rm_chameleon_game1", "chameleon", 1,
                                      [] { create<obj_controller_chameleon_game1>(0, 0); }};

// --- the flies --------------------------------------------------------------------------------------------------
void obj_chameleon_mini1_fly::create() {
    set_picture(folder.picture("much_01_front"));
    for (int n = 0; n < fly_cnt; ++n) {
        respawn_timers_[n] = random_int(int(0.45 * second), int(1.3 * second));
        auto& box = ::create<obj_tap_collider>(x, y, depth - 1);
        box.cover(150, 150);
        box.callback = [this, n] { press_fly(n); };
        bboxes_[n] = box;
        come(n);
    }
}

void obj_chameleon_mini1_fly::come(int fly) {
    play_then(
        fmt::format("muha{}_start", fly + 1), [this, fly] { play(fly, "idle"); }, fly + 1);
}

void obj_chameleon_mini1_fly::pose_ready() {
    constexpr std::array bones{"bone3", "bone7", "bone22", "bone4", "bone5"};
    for (int n = 0; n < fly_cnt; ++n) bboxes_[n]->move_to(bone_place(*this, bones[n]));
    if (catch_ind_ >= 0) hunter->traked = bboxes_[catch_ind_]->place();
}

void obj_chameleon_mini1_fly::press_fly(int fly) {
    if (!hunter->is_idle()) { // one at a time, says the fly
        sound::set_pitch(global::sm->play_file("calls/bee"), 1.45);
        return;
    }
    catch_ind_ = fly;
    hunter->traked = bboxes_[fly]->place();
    hunter->hunt();
}

void obj_chameleon_mini1_fly::kill_fly() {
    if (catch_ind_ < 0) return;
    const int fly = std::exchange(catch_ind_, -1);
    play(fly, "empty");
    alarm[fly] = respawn_timers_[fly];
    minigame()->success();
}

obj_tap_collider* obj_chameleon_mini1_fly::next_fly() {
    if (!hunter->is_idle()) return nullptr;
    shown_ = (shown_ + 1) % fly_cnt;
    return bboxes_[shown_].get();
}

// --- the chameleon ----------------------------------------------------------------------------------------------
void obj_chameleon_mini1::hunt() {
    const auto gulp = folder.play_again("snd_chameleon_game1_tongue_eat");
    sound::set_pitch(gulp, 1 + 0.04 * global::progress); // each one tastes better
    strikes_ = true;
    play_then("hunter_1", [this] { skeleton().play("idle"); });
}

void obj_chameleon_mini1::step() {
    constexpr double mouth_open = 5, a_step = 1.0 / 7;
    const bool out = strikes_ && skeleton().frame() > mouth_open;
    tongue_ = std::clamp(tongue_ + (out ? a_step : -a_step), 0.0, 1.0);
}

void obj_chameleon_mini1::pose_ready() {
    skeleton().put_bone("telo11", placement(), mix(bone_place(*this, "muzzle"), traked, tongue_));
}

void obj_chameleon_mini1::animation_event(std::string_view name, int) {
    if (name != "start") return;
    strikes_ = false;
    first<obj_chameleon_mini1_fly>()->kill_fly();
}
}
