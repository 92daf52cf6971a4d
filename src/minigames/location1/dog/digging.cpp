// Little hills on the meadow: the child taps one, the dog digs it up, and often something comes out.
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/win_show/win_show.h"
#include "minigames/location1/dog/dog.h"

#include <fmt/format.h>

namespace {

// A tap on a hill sends the dog there, and its digging destroys the hill, which leaves a hole in
// the same place. After 15 steps the hole either frees the dog at once or gives up a toy or bone;
// then the dog digs until its animation ends and backs away. A find counts as a success only when
// its flight to the left edge is over. Taps are ignored while the dog digs or backs away. Hills it
// was called away from wait in a queue.
struct obj_hillock : Object<obj_hillock, mtObj> {
    void create() override;
    void step() override;
    void press() override;
    void destroyed() override;

  private:
    Wobble wobble_;
};

/// Opens under the dog, gives up what is buried there, and closes again.
struct obj_hillock_hole : Object<obj_hillock_hole> {
    void create() override;
    void step() override;
    void on_alarm(int) override;

  private:
    enum { decide, close };
    bool appear_ = true;
};

/// A toy or a bone. It rises, shows itself in full size and flies to the side of the progress bar.
struct obj_dog_reward : Object<obj_dog_reward> {
    void create() override;
    void step() override;
    void on_alarm(int) override;

  private:
    double grows_ = 0; // per step
    Flight way_;
};

/// It runs to the hill that was touched last, and then to those that were touched while it ran.
struct obj_digging_dog : Object<obj_digging_dog, obj_dog> {
    Ref<obj_hillock> hillock;

    void send_to(obj_hillock&);
    bool is_busy() const { return digs_ || back_.running(); }
    /// Called when the hole is empty.
    void leave_hole() { digs_ = false, rest(5), go_on(); }

    void step() override;

  private:
    void go_on();
    void dig();
    void back_away();
    std::vector<Ref<obj_hillock>> touched_; // in this order
    bool digs_ = false;
    Flight back_;
};

struct obj_controller_dog_game3 : Object<obj_controller_dog_game3, obj_parrent_game_controller> {
    static constexpr int max_hillock_on_screen = 8;
    bool first_reward = true; // the first hole of a level is never empty

    void create() override {
        Base::create();
        max_progress = 8;
        show_shrub(-10);
        ::create<obj_digging_dog>(room_width / 2 + random_int(-100, 100), room_height / 2 + random_int(-100, 100));
        say("g1_dog_dig_up");
    }
    void fresh_start() override { first_reward = true; }

    void step() override {
        Base::step();
        // Holes count too: with seven hills and one hole nothing is added, and the next hill comes
        // once that hole has faded out.
        while (count<obj_hillock>() + count<obj_hillock_hole>() < max_hillock_on_screen) {
            auto& hillock = ::create<obj_hillock>(0, 0, -1);
            place_apart(hillock);
        }
    }

    Hint idle_hint() override {
        const auto& dog = *first<obj_digging_dog>();
        if (dog.is_busy() || dog.hillock) return {};
        // Prefers a hill that the dog does not hide.
        const auto seen = nearest_first<obj_hillock>(room_middle, [&](auto& hillock) {
            // Hills still fading in are skipped. The dog's middle is taken as 60 above its place,
            // and a hill within 130 of that point counts as hidden.
            return at_least(hillock.alpha, 1) && distance(hillock.place(), dog.place() - Point{0, 60}) > 130;
        });
        return seen.empty() ? Hint{} : Hint{.from = seen.front()};
    }

  private:
    static void place_apart(obj_hillock& hillock) {
        const auto somewhere = [] {
            return Point{room_width / 2 + random_int(-0.35 * room_width, 0.35 * room_width),
                         room_height / 2 + random_int(-0.1 * room_height, 0.45 * room_height)};
        };
        // The tries are limited because a crowded meadow may have no free spot. After 24 failures
        // the hill stays where the last try put it, even if it touches another.
        for (int tries = 0; tries < 24; ++tries) {
            hillock.move_to(somewhere());
            if (!would_touch<obj_hillock>(hillock, hillock.place()) &&
                !would_touch<obj_hillock_hole>(hillock, hillock.place()))
                return;
        }
    }
};
const MinigameRoom rm_dog_game3{"rm_dog_game3", "dog", 3, [] { create<obj_controller_dog_game3>(0, 0); }};

// --- a hill becomes a hole --------------------------------------------------------------------------------------
void obj_hillock::create() {
    set_picture(load_sprite("games/dog/mini3/spr_dog_mini3_hillock.png"));
    xscale = choose({-1, 1});
    alpha = 0;
}
void obj_hillock::step() {
    appear_obj(*this);
    yscale = wobble_.step(0.12);
}
void obj_hillock::press() {
    // The wobble and the sound answer every press, even one that send_to() ignores because the dog
    // is busy.
    wobble_.start();
    play_pick_up();
    first<obj_digging_dog>()->send_to(*this);
}
void obj_hillock::destroyed() { ::create<obj_hillock_hole>(x, y, depth); }

void obj_digging_dog::send_to(obj_hillock& one) {
    if (is_busy()) return;
    // Tapping A, B and C during one run makes the dog head for C, with A and B queued. After C it
    // goes to A, which is taken out of the queue here, and then to B.
    std::erase_if(touched_, [&](const Ref<obj_hillock>& other) { return !other || other.get() == &one; });
    if (!hillock) yelp();
    if (hillock && hillock.get() != &one) touched_.push_back(hillock);
    hillock = one;
    minigame()->helped();
    run_up_to(one.place(), [this] { dig(); });
}
// Callers clear digs_ and call rest() first. A digging dog would refuse send_to(), and a rest()
// afterwards would stop the run that has just begun.
void obj_digging_dog::go_on() {
    if (exists<obj_controller_reward_show>()) touched_.clear();
    if (!touched_.empty()) send_to(*touched_.front());
}
void obj_digging_dog::dig() {
    // With -1 no alarm is left to make the dog wander off in the middle of digging. Destroying the
    // hill also empties the hillock reference, which idle_hint() and send_to() test.
    rest(-1);
    digs_ = true;
    destroy(*hillock);
    play_then("Kopaet", [this] { back_away(); });
}

void obj_digging_dog::back_away() {
    digs_ = false;
    const bool comes = picture() == way_.front;
    // The front picture looks left at a positive xscale, so behind is then 100 to the right and 60
    // up. The rear picture at the same xscale looks right, so it backs 100 to the left and 60
    // down.
    const double behind = comes == (xscale > 0) ? 100 : -100;
    back_.start(place(), place() + Point{behind, comes ? -60.0 : 60.0}, a_step(run_move_speed), [this] {
        skeleton().speed = 1;
        rest(second);
        go_on();
    });
    // A negative speed plays the run backwards while the dog slides away. The flight's callback
    // restores it to 1, or later animations would run backwards too.
    skeleton().speed = -1;
    skeleton().play("Run");
}
void obj_digging_dog::step() {
    // The flight moves the dog first, so that the base step takes its depth from the new y.
    back_.step(*this);
    Base::step();
}

void obj_hillock_hole::create() {
    set_picture(load_sprite("games/dog/mini3/spr_dog_mini3_hole.json"));
    yscale = 0.6;
    alpha = 0;
    play_then("On", [this] { skeleton().play("Idle"); });
    alarm[decide] = 15;
    alarm[close] = random_int(second, 2 * second);
}
void obj_hillock_hole::step() {
    if (appear_)
        appear_obj(*this);
    else if (obj_disapear(*this))
        destroy(*this);
}

void obj_hillock_hole::on_alarm(int which) {
    if (which == close) {
        appear_ = false;
        return;
    }
    auto& game = static_cast<obj_controller_dog_game3&>(*minigame());
    auto& dog = *first<obj_digging_dog>();
    // The flag is read and cleared in one go. While it was still set, one_in(4) is not even asked
    // and a find is certain; later holes are empty one time in four.
    if (!std::exchange(game.first_reward, false) && one_in(4)) return dog.leave_hole();
    ::create<obj_dog_reward>(x, y, dog.depth + 1);
    global::sm->play_file("game/snd_horse_mini3_vegetables");
}

// --- toys and bones ---------------------------------------------------------------------------------------------
void obj_dog_reward::create() {
    set_picture(load_sprite(one_in(2) ? "games/dog/mini3/spr_dog_mini3_bone.png"
                                      : fmt::format("games/dog/mini2/spr_dog_mini2_item_{}.png", random_int(1, 6))));
    alpha = 0;
    alarm[0] = 1.5 * second;
}
void obj_dog_reward::on_alarm(int) {
    way_.start(place(), place() - Point{0, 100}, a_step(25), [this] { grows_ = 0.1; });
}
void obj_dog_reward::step() {
    appear_obj(*this);
    way_.step(*this);
    // Growing by 0.1 per step from 1, it reaches 2 after about ten steps. Turning grows_ negative
    // there shrinks it again in flight and keeps this block from starting a second flight.
    xscale = yscale = std::clamp(yscale + grows_, 1.0, 2.0);
    if (grows_ <= 0 || yscale < 2) return;
    grows_ = -0.1;
    way_.start(place(), Point{view_box().left - width() / 2, y}, a_step(25), [this] {
        minigame()->success();
        destroy(*this);
    });
}
}
