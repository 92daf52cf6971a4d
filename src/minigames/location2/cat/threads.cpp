// The cat has played with wool until she got stuck in it. The child pulls the threads off her.
#include "assets/game_folder.h"
#include "core/rooms.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "minigames/location2/cat/cat.h"

namespace {
constexpr GameFolder folder{"games/tesk_2/cat/mini4/", "game/tesk_2/cat/mini_game4/"};

struct Thread {
    std::string_view picture;
    Box on_cat; // where a finger can grab it, from the middle of the room
    std::string_view ball;
    Point ball_at;   // from the middle of the room, too
    Point loose_end; // of the wound wool, where the ball hangs
    Color color;
};
constexpr Thread threads[] = {
    {"spr_cat_mini4_thread1", {-330, 30, 10, 128}, "ball1", {-282, 92}, {-250, 100}, 0xf0625a},
    {"spr_cat_mini4_thread2", {-215, 128, 10, 230}, "ball2", {-170, 186}, {-148, 190}, 0xa77be0},
    {"spr_cat_mini4_thread3", {22, -110, 140, 150}, "ball3", {104, -60}, {122, -46}, 0x4fa3e3},
    {"spr_cat_mini4_thread4", {180, -80, 330, 200}, "ball4", {276, 152}, {280, 140}, 0x6cbf4a}};

struct obj_tangled_cat : Object<obj_tangled_cat, obj_cat> {
    void create() override;
    void struggle();
    /// Called when one more thread comes off.
    void be_relieved();

  private:
    void go_on();
};

/// What is wound round the cat.
struct obj_wound_wool : Object<obj_wound_wool> {};

/// The ball at the thread's end. It stays where it is left, with the wool drawn out behind it, and the thread comes off
/// once the ball is in the basket or far enough from where it lay. The child may pull at the wound wool as well.
struct obj_threads : Object<obj_threads, obj_dragable> {
    bool appear = true;

    void lie_on_cat(const Thread&);
    void come_off();
    Point ball() const { return place() + thread_->ball_at; }
    void create() override { alpha = 0; }
    void step() override;
    void end_step() override;
    Point held_place(Point wanted) const override;
    void pressed() override;
    void drag() override;
    bool released() override { return true; }
    void draw() const override { draw_copy(placement()); }
    void draw_copy(const Placement& there) const override;

  private:
    const Thread* thread_ = nullptr;
    Ref<obj_wound_wool> wool_;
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
    Ref<obj_threads> tried; // touched last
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
    Hint idle_hint() override {
        std::vector<obj_threads*> left;
        for (auto& thread : all<obj_threads>())
            if (thread.appear) left.push_back(&thread);
        if (left.empty()) return {};
        auto& thread = tried && tried->appear ? *tried : *choose_from(left);
        return {.gesture = Hint::drag,
                .from = {thread, thread.ball() - thread.place()},
                .to = basket - Point{0, 20},
                .carries = true};
    }
};
const MinigameRoom rm_cat_game4{"rm_cat_game4", "cat", 4, [] { create<obj_controller_cat_game4>(0, 0); }};

// --- threads ----------------------------------------------------------------------------------------------------
void obj_threads::lie_on_cat(const Thread& thread) {
    thread_ = &thread;
    set_picture(folder.picture(thread.picture));
    skeleton().set_attachment("thread", "");
    hit_box = thread.on_cat;
    wool_ = ::create<obj_wound_wool>(x, y, depth + 0.5);
    wool_->set_picture(picture());
    wool_->skeleton().play("off"); // without the ball
    wool_->alpha = 0;
}
void obj_threads::step() {
    if (appear) {
        appear_obj(*this);
    } else if (obj_disapear(*this)) {
        if (wool_) destroy(*wool_);
        destroy(*this);
        return minigame()->success();
    }
    Base::step();
}
void obj_threads::end_step() {
    if (wool_) wool_->alpha = alpha; // after a win it may be gone already

    const Point back = home() - place(); // to the wool on the cat, which can be taken, too
    const Box ball = Box::around(thread_->ball_at, 84, 84), wool = thread_->on_cat.moved(back.x, back.y);
    hit_box = wool.with({ball.left, ball.top}).with({ball.right, ball.bottom});
}
void obj_threads::draw_copy(const Placement& there) const {
    const Point from = home() + thread_->loose_end, to = Point{there.x, there.y} + thread_->ball_at;
    for (const auto& [color, width] : {std::pair{mix(thread_->color, black, 0.32), 10.0}, {thread_->color, 6.5}}) {
        if (!appear) break;
        draw_line(from, to, {color, alpha}, width);
        draw_disk(from, width / 2, {color, alpha});
    }
    draw_at(there);
}
Point obj_threads::held_place(Point wanted) const {
    const Point low = view_point(15, 25), high = view_point(85, 85);
    return {std::clamp(wanted.x, low.x, high.x), std::clamp(wanted.y, low.y, high.y)};
}
void obj_threads::pressed() { first<obj_controller_cat_game4>()->tried = *this; }
void obj_threads::drag() {
    constexpr double off = 105;
    const Box in_basket = Box::around(basket, 150, 130);
    if (distance(place(), home()) > off || in_basket.has(ball()) || in_basket.has(finger())) come_off();
}
void obj_threads::come_off() {
    let_go();
    appear = can_drag = false;
    skeleton().play("off");
    folder.play_again("pulled");
    auto& ball = ::create<obj_yarn_ball>(0, 0, buttons_depth + 5);
    ball.set_picture(folder.picture(thread_->ball));
    ball.hop_from(this->ball());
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
