// The wheel's room: a cat eats the fish that the child has found, and turns the wheel for each.
#include "core/dialogs.h"
#include "core/events.h"
#include "core/housekeeping.h"
#include "core/rooms.h"
#include "daily_rewards/cards/gift_room.h"
#include "daily_rewards/wheel/fish.h"
#include "daily_rewards/wheel/wheel.h"
#include "engine/graphics/draw.h"
#include "framework/answers.h"
#include "framework/help_hand.h"
#include "framework/props.h"

namespace {
constexpr GameFolder folder{"games/daily_rewards/roulette/", "games/daily_rewards/tesk_gifts_new_menu_"};
constexpr double near_mouth = 150;
constexpr int most_in_bag = 5;

struct FishPlace {
    Point from_bag;
    double angle, behind_bag;
};
constexpr FishPlace fish_places[most_in_bag] = {
    {{-58, -53}, -61, 9}, {{-27, -54}, -79, 8}, {{3, -58}, -87.7, 7}, {{33, -64}, -99.6, 6}, {{69, -66}, -117.9, 5}};

struct obj_dr_roulette_controller : Object<obj_dr_roulette_controller> {
    void create() override;
    void step() override;

  private:
    void ask_for_fish();
    int calm_ = 0;  // steps since the wheel stopped and the last card was put away
    int quiet_ = 0; // steps without any sound on top of that
    int asks_after_ = 5 * second;
    bool asked_ = false; // for the next fish
    bool leaves_ = false;
};
}

// --- the cat ----------------------------------------------------------------------------------------------------

void obj_dr_roulette_cat::create() {
    set_picture(folder.picture("koleso_fortuna"));
    skeleton().play("idle");
}

bool obj_dr_roulette_cat::is_hungry() const {
    return is_in_idle() && !expects_fish && !first<obj_dr_roulette>()->is_roll && !is_panel_open();
}

void obj_dr_roulette_cat::eat() {
    folder.play("feed_cat");
    play_then("eat", [this] { push(); });
    expects_fish = false;
}
void obj_dr_roulette_cat::push() {
    folder.play("feed_cat_wheel_start");
    play_then("action", [this] {
        first<obj_dr_roulette>()->roll(); // in case its paw has not done so yet
        skeleton().play("idle");
    });
}
void obj_dr_roulette_cat::end_step() {
    constexpr int paw_at_wheel = 97;
    if (skeleton().animation() == "action" && skeleton().passed(paw_at_wheel)) first<obj_dr_roulette>()->roll();
}

// --- a fish -----------------------------------------------------------------------------------------------------

void obj_dr_roulette_cookie::create() {
    set_picture(folder.picture("fish"));
    xscale = -0.5, yscale = 0.5;
}
bool obj_dr_roulette_cookie::may_take() const { return first<obj_dr_roulette_cat>()->is_hungry(); }

void obj_dr_roulette_cookie::pressed() {
    if (is_spare_ || fish_count() <= most_in_bag) return;
    is_spare_ = true;
    first<obj_dr_roulette_bag>()->put_fish(in_bag);
}
void obj_dr_roulette_cookie::came_home() {
    if (is_spare_) destroy(*this);
}

bool obj_dr_roulette_cookie::released() {
    auto& cat = *first<obj_dr_roulette_cat>();
    const bool there = distance(place(), cat.mouth) < near_mouth || cat.skeleton().covers(cat.placement(), place());
    if (!there || !cat.is_hungry()) return false;
    cat.expects_fish = true;
    fly_to(cat.mouth, [this, &cat] {
        cat.eat();
        first<obj_dr_roulette_bag>()->update_cnt(1);
        destroy(*this);
    });
    return true;
}

// --- the bag ----------------------------------------------------------------------------------------------------

void obj_dr_roulette_bag::create() {
    set_picture(folder.picture("bag"));
    xscale = yscale = 0.75;
    for (int i = 0; i < std::min(fish_count(), most_in_bag); ++i) put_fish(i);
    update_cnt();
}

void obj_dr_roulette_bag::put_fish(int at) {
    const FishPlace& row = fish_places[at];
    auto& fish = ::create<obj_dr_roulette_cookie>(x + row.from_bag.x, y + row.from_bag.y, depth + row.behind_bag);
    fish.angle = row.angle;
    fish.in_bag = at;
}

void obj_dr_roulette_bag::update_cnt(int eaten) {
    const int left = std::clamp(fish_count() - eaten, 0, most_in_bag);
    number_ = left > 0 ? folder.picture("number_{}", left) : Picture();
}

/// Reaching into the bag takes out a fish as well.
void obj_dr_roulette_bag::press() {
    if (auto* fish = nearest<obj_dr_roulette_cookie>({mt_mouse_x, mt_mouse_y})) give(mt_devId_p, *fish);
}

void obj_dr_roulette_bag::draw() const {
    draw_self();
    draw_picture(number_, 0, {x + 12, y + 20, xscale, yscale});
}

// --- the room ---------------------------------------------------------------------------------------------------

namespace {
Hint feed_the_cat() {
    const auto* cat = first<obj_dr_roulette_cat>();
    auto* fish = any_one<obj_dr_roulette_cookie>();
    if (!fish || !cat->is_hungry()) return {};
    return {.gesture = Hint::drag, .from = *fish, .to = cat->mouth, .carries = true};
}

void obj_dr_roulette_controller::create() {
    setup_view();
    ::create<obj_answers>(0, 0);
    set_picture(folder.picture("spr_roulette_bg"));
    ::create<obj_gift_room_home>(view_box().right - 55, view_box().top + 55, buttons_depth);
    ::create<obj_dr_roulette_cat>(room_middle.x, room_middle.y, -300);
    ::create<obj_dr_roulette>(room_middle.x, room_middle.y, -287.5);
    put_decor(folder.picture("spr_roulette_legs"), {512, 404.5}, -250);
    put_decor(folder.picture("spr_roulette_legs_sh"), {519, 525.5}, -230);
    const Point bag{214, 514};
    auto& hay = put_decor(folder.picture("hay"), bag + Point{7, -91}, -90);
    hay.xscale = hay.yscale = 1.05;
    hay.need_shadow = true;
    ::create<obj_dr_roulette_bag>(bag.x, bag.y, -100);

    auto& hand = ::create<obj_all_help>(0, 0);
    hand.ask = feed_the_cat;
    hand.hurry(second);
    global::sm->play_file("tesk_wheel", {.voice = true});
    send_event("daily_events", "cat_wheel", "enter");
}

void obj_dr_roulette_controller::step() {
    const auto& wheel = *first<obj_dr_roulette>();
    if (is_panel_open()) asked_ = false, asks_after_ = second / 2;
    calm_ = wheel.is_roll || is_panel_open() ? 0 : calm_ + 1;
    if (calm_ > 3 * second) any_one<obj_dr_roulette_gift>()->start_idle();

    quiet_ = first<obj_dr_roulette_cat>()->is_hungry() && !global::sm->is_speaking() ? quiet_ + 1 : 0;
    if (leaves_ && quiet_ > 15) return leave_gift_room();
    if (!leaves_ && quiet_ > asks_after_) ask_for_fish();
}

void obj_dr_roulette_controller::ask_for_fish() {
    quiet_ = 0;
    asks_after_ = 6 * second;
    leaves_ = !exists<obj_dr_roulette_cookie>();
    const bool again = std::exchange(asked_, true);
    // Two of the recordings are spelled like this.
    const auto none = choose<std::string_view>({"tesk_whee_fact_none", "tesk_whee_fact-none", "tesk_wheel_more"});
    global::sm->play_file(leaves_ ? none : again ? "tesk_wheel_eat_repeat" : "tesk_wheel_eat_eat", {.voice = true});
    if (!leaves_ && !first<obj_mtPool>()->holds_something()) first<obj_all_help>()->show(feed_the_cat());
}

const GameRoom rm_dr_roulette{
    "rm_dr_roulette",
    {.event_name = "rm_daily_rewards_cat_roulette", .discovery = "cat_roulette", .is_menu = true},
    [] { create<obj_dr_roulette_controller>(room_middle.x, room_middle.y); }};
}
