// Hens on their nests lay eggs, and the child catches them in a basket.
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/props.h"
#include "framework/win_show/win_show.h"
#include "minigames/location1/chicken/tumbling.h"

#include <fmt/format.h>

namespace {
// From far to near: hens, the basket's back, eggs, the basket's front.
constexpr double hens_depth = -10, basket_depth = -20, eggs_depth = -21, front_depth = -23;

struct Nest {
    Point at;
    double xscale, yscale, angle;
    int hen; // number of her picture
};
constexpr Nest nests[] = {
    {{200, 217}, 0.93, 0.93, 0, 0}, {{478, 220}, -0.93, 0.93, -1, 2}, {{788, 208}, 0.89, 0.89, 0, 4},
    {{320, 341}, 0.89, 0.89, 1, 2}, {{628, 340}, -0.89, 0.89, 2, 4},
};

struct obj_chiken_game2 : Object<obj_chiken_game2> {
    void sit_in(const Nest&);
    void lay();

    void create() override { alpha = 0; }
    void step() override { appear_obj(*this); }
};

struct obj_egg : Object<obj_egg> {
    enum { in_nest, falling, taken_away } state = in_nest;
    TumblingEgg body;
    bool egg_in_basket = false; // caught, and counted as a success

    void create() override;
    void step() override;
    void on_alarm(int) override; // it leaves the nest

  private:
    void break_up();
    bool was_caught_ = false;
};

/// A broken egg on the floor. It bounces up a little from where it broke, since the window's edge would cut it there.
struct obj_egg_anim : Object<obj_egg_anim> {
    int lies_for = 0; // steps, once it is broken
    static double lies_at() { return view_box().bottom - 45; }

    void create() override;
    void step() override;
    void animation_end(std::string_view, int) override;

  private:
    bool broken_ = false;
};

/// Follows the finger to the left and right. After a win it takes its eggs away and comes back empty.
struct obj_basket : Object<obj_basket, mtObj> {
    Ref<Instance> front;

    Point bottom() const { return {x, y + 60}; } // the eggs lie on straw, so that they can be seen
    void empty_out();

    void create() override;
    void press() override;
    void global_release() override { basket_mouse_down_ = false; }
    void step() override;

  private:
    void follow_finger();
    void sink();
    enum { playing, sinking, rising } state_ = playing;
    bool basket_mouse_down_ = false;
    double difference_x_ = 0; // from the basket to the finger
    double wanted_x_ = 0;     // it keeps going to where the finger let go
};

struct obj_controller_chiken_game2 : Object<obj_controller_chiken_game2, obj_parrent_game_controller> {
    void create() override;
    void on_alarm(int) override; // the next egg
    void fresh_start() override {
        first<obj_basket>()->empty_out();
        alarm[0] = 8 * second;
    }

    /// The basket belongs under the egg that will land first, or else under the hen that lays next.
    Hint idle_hint() override {
        auto* basket = first<obj_basket>();
        const auto* egg = first_above(basket->bounds().top);
        const double due = egg ? egg->x : next_->x;
        if (std::abs(due - basket->x) < 40) return {};
        return {.gesture = Hint::drag,
                .from = {basket, {0, 10}},
                .to = Point{due, basket->y},
                .brings = load_sprite("sprites/s_basket_to_come.png")};
    }

    bool is_on_its_way(Instance& one) const override {
        const auto* egg = one.as<obj_egg>();
        const bool falls = egg && egg->state == obj_egg::falling && egg->body.where != TumblingEgg::Where::inside;
        return falls || Base::is_on_its_way(one);
    }

  private:
    static const obj_egg* first_above(double height) {
        for (const auto& egg : all<obj_egg>())
            if (egg.state != obj_egg::taken_away && egg.y < height) return &egg;
        return nullptr;
    }
    void join(std::size_t hen);
    std::vector<obj_chiken_game2*> hens_;            // one for each nest
    std::vector<obj_chiken_game2*> visible_chikens_; // those that have laid
    obj_chiken_game2* next_ = nullptr;
    bool first_is_laid_ = true; // it waits in the nest while the child hears what to do
};
const MinigameRoom rm_chicken_game2{
    "rm_chicken_game2", "chicken",        2, [] { create<obj_controller_chiken_game2>(0, 0); },
    Banner::none,       Gifts::below_home};

void obj_controller_chiken_game2::create() {
    Base::create();
    max_progress = 6;
    for (const Nest& nest : nests) {
        hens_.push_back(&::create<obj_chiken_game2>(nest.at.x, nest.at.y, hens_depth));
        hens_.back()->sit_in(nest);
    }
    visible_chikens_ = {hens_[0], hens_[2], hens_[3]};
    deactivate(*hens_[1]);
    deactivate(*hens_[4]);
    next_ = choose_from(visible_chikens_);
    ::create<obj_basket>(room_width / 2, view_box().bottom - 100, basket_depth);
    alarm[0] = say("g5_hens_eggs", second);
    next_->lay();
    last<obj_egg>()->alarm[0] = alarm[0];
    // An egg that nobody caught.
    ::create<obj_egg_anim>(next_->x, obj_egg_anim::lies_at(), basket_depth + 1).lies_for = alarm[0];
}

void obj_controller_chiken_game2::on_alarm(int) {
    double interval = random_real(2, 4);
    if (global::progress >= 3) join(1);
    if (global::progress >= 5) {
        join(4);
        interval -= 1;
    }
    if (!std::exchange(first_is_laid_, false)) next_->lay();
    next_ = choose_from(visible_chikens_);
    alarm[0] = interval * second;
}
void obj_controller_chiken_game2::join(std::size_t hen) {
    if (hens_[hen]->active()) return;
    activate(*hens_[hen]);
    visible_chikens_.push_back(hens_[hen]);
}

// --- laying -----------------------------------------------------------------------------------------------------
void obj_chiken_game2::sit_in(const Nest& nest) {
    set_picture(load_sprite(fmt::format("sprites/s_chiken_game2_{}.json", nest.hen)));
    xscale = nest.xscale, yscale = nest.yscale;
    angle = nest.angle;
    skeleton().play("Idle");
}
void obj_chiken_game2::lay() {
    global::sm->play_file("game/snd_chickens_mini2_chicken");
    play_then("Shoot", [this] { skeleton().play("Idle"); });
    ::create<obj_egg>(x, y, eggs_depth);
}

/// It shows in the nest for a moment, which gives the child time to get there.
void obj_egg::create() {
    set_picture(load_sprite("sprites/spr_chicken_mini2_egg.png"));
    frame = random_int(0, 1);
    frame_speed = 0;
    xscale = yscale = 0;
    alarm[0] = second;
}
void obj_egg::on_alarm(int) {
    state = falling;
    body.at = place();
    body.speed = {random_real(-0.7, 0.7), -1.5};
    body.spin = body.speed.x * 4;
}

// --- falling ----------------------------------------------------------------------------------------------------
void obj_egg::step() {
    if (state == taken_away) return;
    if (state == in_nest) {
        xscale = yscale = std::min(yscale + 0.02, 0.7);
        angle = 8 * std::sin(alarm[0] * 0.4);
        return;
    }
    move_to(body.at);
    angle = body.angle;
    if (body.where == TumblingEgg::Where::inside && !was_caught_) {
        was_caught_ = true;
        const double before = global::progress;
        minigame()->success();
        egg_in_basket = global::progress > before;
        global::sm->play_file("game/snd_chickens_mini2_catch");
    }
    const double floor = view_box().bottom - 7;
    if (at_least(y + TumblingEgg::radius, floor) && !exists<obj_controller_reward_show>()) break_up();
}
void obj_egg::break_up() {
    auto& remains = ::create<obj_egg_anim>(x, y, basket_depth + 1);
    if (frame < 1) remains.skeleton().play("white_egg");
    if (egg_in_basket) global::progress = std::max(global::progress - 1, 0.0);
    global::sm->play_file("game/snd_chickens_mini2_miss", {.overlap = true});
    destroy(*this);
}

void obj_egg_anim::create() {
    set_picture(load_sprite("sprites/spr_egg_destroy.json"));
    xscale = yscale = 0.8;
    skeleton().speed = 0.5;
}
void obj_egg_anim::animation_end(std::string_view, int) {
    broken_ = true;
    skeleton().speed = 0;
}
void obj_egg_anim::step() {
    y = toward_by(y, lies_at(), 3);
    if (broken_ && lies_for-- <= 0 && obj_disapear(*this, 0.05)) destroy(*this);
}

// --- the basket -------------------------------------------------------------------------------------------------
void obj_basket::create() {
    set_picture(load_sprite("sprites/s_basket_back.png"));
    wanted_x_ = x;
    front = put_decor(load_sprite("sprites/s_basket.png"), place(), front_depth);
}
void obj_basket::press() {
    if (state_ != playing) return;
    play_pick_up();
    nudge(*this);
    nudge(*front);
    basket_mouse_down_ = true;
    // A child who touches the hand's copy has a finger far from the basket: the basket comes to it.
    difference_x_ = std::clamp(finger().x - x, -width() / 2, width() / 2);
}
void obj_basket::empty_out() {
    state_ = sinking;
    basket_mouse_down_ = false;
    wanted_x_ = x;
}

void obj_basket::step() {
    const Point before = bottom();
    if (state_ == playing) follow_finger();
    if (state_ == sinking) {
        sink();
    } else {
        std::vector<TumblingEgg*> eggs;
        for (auto& egg : all<obj_egg>())
            if (egg.state == obj_egg::falling) eggs.push_back(&egg.body);
        tumble(eggs, before, bottom(), {0, 0, room_width, view_box().bottom - 7});
    }
    if (state_ == rising) {
        y = std::max(y - 5, ystart);
        if (same(y, ystart)) state_ = playing;
    }
    front->move_to(place());
}
void obj_basket::follow_finger() {
    constexpr double pace = 13;
    if (basket_mouse_down_) wanted_x_ = finger().x - difference_x_;
    x = toward_by(x, wanted_x_, pace);
    x = std::clamp(x, width() / 2, room_width - width() / 2);
}
/// Takes along whatever eggs are in it.
void obj_basket::sink() {
    y += 5;
    for (auto& egg : all<obj_egg>()) {
        egg.state = obj_egg::taken_away;
        egg.alarm[0] = -1;
        egg.y += 5;
        obj_disapear(egg);
    }
    if (y < view_box().bottom + height() / 2) return;
    destroy_all<obj_egg>();
    state_ = rising;
}
}
