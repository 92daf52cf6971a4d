// The cat has played with wool until she got stuck in it. The child pulls the threads off her.
#include "assets/game_folder.h"
#include "core/rooms.h"
#include "core/view.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "minigames/location2/cat/cat.h"

namespace {
constexpr GameFolder folder{"games/tesk_2/cat/mini4/", "game/tesk_2/cat/mini_game4/"};

struct Thread {
    std::string_view picture;
    Box on_cat; // where a finger can grab it, from the middle of the room
    std::string_view ball;
    Point ball_at; // from the middle of the room, too
};
constexpr Thread threads[] = {{"spr_cat_mini4_thread1", {-330, 30, 10, 128}, "ball1", {-282, 92}},
                              {"spr_cat_mini4_thread2", {-215, 128, 10, 230}, "ball2", {-170, 186}},
                              {"spr_cat_mini4_thread3", {22, -110, 140, 150}, "ball3", {104, -60}},
                              {"spr_cat_mini4_thread4", {180, -80, 330, 200}, "ball4", {276, 152}}};

struct obj_tangled_cat : Object<obj_tangled_cat, obj_cat> {
    void create() override;
    void struggle();
    /// Called when one more thread comes off.
    void be_relieved();

  private:
    void go_on();
};

/// Stays where it is left, and comes off once it is far enough from where it started.
struct obj_threads : Object<obj_threads, obj_dragable> {
    bool appear = true;

    void lie_on_cat(const Thread&);
    void come_off();
    void create() override { alpha = 0; }
    void step() override;
    Point held_place(Point wanted) const override;
    void drag() override;
    bool released() override { return true; }

  private:
    const Thread* thread_ = nullptr;
};

/// A thread pulled off her winds itself up into a ball, and hops into the basket.
struct obj_yarn_ball : Object<obj_yarn_ball> {
    void hop_from(Point);
    void step() override;

  private:
    Flight hop_;
};
constexpr Point basket{880, 462};

struct obj_controller_cat_game4 : Object<obj_controller_cat_game4, obj_parrent_game_controller> {
    void create() override {
        Base::create();
        max_progress = 4;
        holds_win = true; // until the freed cat has danced
        ::create<obj_tangled_cat>(room_middle.x, room_middle.y, buttons_depth + 50);
        put_decor(folder.picture("basket_back"), basket, buttons_depth + 49);
        put_decor(folder.picture("basket"), basket, buttons_depth + 40);
        fresh_start();
        say("cat_g4");
    }
    void fresh_start() override {
        destroy_all<obj_yarn_ball>();
        std::vector<const Thread*> order;
        for (const Thread& thread : threads) order.push_back(&thread);
        shuffle(order);
        for (int n = 0; n < int(order.size()); ++n)
            ::create<obj_threads>(room_middle.x, room_middle.y, buttons_depth + 25 + n).lie_on_cat(*order[n]);
        first<obj_tangled_cat>()->struggle();
    }
    /// Away from the cat, each thread to its own side.
    Hint idle_hint() override {
        std::vector<obj_threads*> left;
        for (auto& thread : all<obj_threads>())
            if (thread.appear) left.push_back(&thread);
        if (left.empty()) return {};
        auto& thread = *choose_from(left);
        const Point there = thread.bounds().middle(), side{there.x < room_middle.x ? -200.0 : 200.0, 50};
        return {.gesture = Hint::drag, .from = {thread, there - thread.place()}, .to = there + side, .carries = true};
    }
};
const MinigameRoom rm_cat_game4{"rm_cat_game4", "cat", 4, [] { create<obj_controller_cat_game4>(0, 0); }};

// --- threads ----------------------------------------------------------------------------------------------------
void obj_threads::lie_on_cat(const Thread& thread) {
    thread_ = &thread;
    set_picture(folder.picture(thread.picture));
    hit_box = thread.on_cat;
}
void obj_threads::step() {
    if (appear) {
        appear_obj(*this);
    } else if (obj_disapear(*this)) {
        destroy(*this);
        return minigame()->success();
    }
    Base::step();
}
Point obj_threads::held_place(Point wanted) const {
    const Point low = view_point(15, 25), high = view_point(85, 85);
    return {std::clamp(wanted.x, low.x, high.x), std::clamp(wanted.y, low.y, high.y)};
}
void obj_threads::drag() {
    constexpr double off = 105;
    if (distance(place(), home()) > off) come_off();
}
void obj_threads::come_off() {
    let_go();
    appear = can_drag = false;
    skeleton().play("off");
    folder.play_again("pulled");
    auto& ball = ::create<obj_yarn_ball>(0, 0, buttons_depth + 5);
    ball.set_picture(folder.picture(thread_->ball));
    ball.hop_from(place() + thread_->ball_at);
    first<obj_tangled_cat>()->be_relieved();
}

// --- balls ------------------------------------------------------------------------------------------------------
void obj_yarn_ball::hop_from(Point from) {
    const int lying = count<obj_yarn_ball>() - 1;
    const Point into = basket + Point{-54.0 + 36 * lying, lying % 2 ? -16.0 : -4.0};
    hop_.start(from, into, 7, [this] { depth = buttons_depth + 45; });
    hop_.rise(200);
}
void obj_yarn_ball::step() {
    if (!hop_.running()) return;
    angle -= 9;
    hop_.step(*this);
}

// --- the cat ----------------------------------------------------------------------------------------------------
void obj_tangled_cat::create() {
    Base::create();
    set_picture(folder.picture("cat_0"));
}
void obj_tangled_cat::struggle() {
    const bool has_hope = global::progress >= 2;
    folder.play("a_cat");
    play_then(has_hope ? "action_3" : "action_0", [this] { go_on(); });
}
void obj_tangled_cat::be_relieved() {
    play_then("action_2", [this] { go_on(); });
}
void obj_tangled_cat::go_on() {
    for (const auto& thread : all<obj_threads>())
        if (thread.appear) return struggle();
    folder.play("cat_0_action_1");
    play_then("action_1", [this] {
        minigame()->win_now();
        skeleton().play("action_2"); // glad until she is tangled again
    });
}
}
