// Feeding the snake: tongs take food from the bag over to the terrarium, and the snake crawls to where it falls.
#include "assets/game_folder.h"
#include "core/rooms.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/curves.h"
#include "framework/drag.h"
#include "framework/looks.h"
#include "framework/props.h"

#include <fmt/format.h>

namespace {
constexpr GameFolder folder{"games/tesk_4/snake/mini2/"};
constexpr double columns[] = {343, 394, 443, 524, 574, 641, 703, 758, 809}; // where the snake can eat
constexpr Point in_tongs{45, 20};                                           // what they hold, relative to the tongs
constexpr double sand = 440;
constexpr int a_bite = 11; // steps; the third takes the last of it

Picture any_food() { return folder.picture("food_{}", random_int(0, 2)); }

/// One piece at a time. Over the terrarium the tongs hold it; when it is let go anywhere else, it drops out of sight.
struct obj_snake_2_food : Object<obj_snake_2_food, obj_dragable> {
    bool can_show_hand = false; // the tongs are holding it
    void fall_to_terrarium(int column);
    void be_eaten(Point mouth) { eaten_ = 1, mouth_ = mouth; }

    void create() override;
    void drag() override;
    bool released() override;
    void came_home() override { destroy(*this); } // back into the bag
    void step() override;
    void draw() const override;

  private:
    Fall fall_;
    int eaten_ = 0; // steps since the first bite
    Point mouth_;   // that eats it
};

struct obj_snake_2_food_bag : Object<obj_snake_2_food_bag, mtObj> {
    void create() override { set_picture(folder.picture("food_bag")); }
    void press() override;
};

/// The tongs hang above the terrarium and follow the finger sideways.
struct obj_snake_2_hand : Object<obj_snake_2_hand> {
    void let_fall();

    void create() override;
    void step() override;
    void end_step() override;
    void draw() const override;

  private:
    void open();
    enum { follows, jumps, opens } state_ = follows;
    int place_ind_ = 0;
    double jump_from_ = 0;
    AnimationCurve jump_{8, 0.1};
};

struct obj_snake_mini2 : Object<obj_snake_mini2> {
    void eat_at_pos(int column);

    void create() override { set_picture(folder.picture("snake")); }
    void animation_end(std::string_view name, int track) override;
    void animation_event(std::string_view name, int track) override;

  private:
    std::optional<int> eat_ind_; // the column where food is waiting
};

struct obj_controller_snake_game2 : Object<obj_controller_snake_game2, obj_parrent_game_controller> {
    Ref<obj_decor> terrarium_collision;

    void create() override;
    Hint idle_hint() override;
};
const MinigameRoom rm_snake_game2{"rm_snake_game2", "snake", 2, [] { create<obj_controller_snake_game2>(0, 0); }};

// --- the scene --------------------------------------------------------------------------------------------------
void obj_controller_snake_game2::create() {
    Base::create();
    max_progress = 6;
    terrarium_collision = put_decor(folder.picture("terrarium"), {512, 352.5}, -1000);
    terrarium_collision->hit_box = Box{-235, -240, 325, 145}; // the glass and the air above it
    has_manners(put_decor(folder.picture("temometer"), {879.7, 352.5}, -1010), {});
    auto& snake = ::create<obj_snake_mini2>(512, 352.5, -1200);
    has_manners(*terrarium_collision, {.touched = [&snake] { // she hears who knocks
        folder.play_again("knock");
        nudge(snake);
    }});
    put_decor(folder.picture("glass"), {557.5, 330.1}, -1205);
    put_decor(folder.picture("polka"), {191.7, 551.2}, -1210);
    ::create<obj_snake_2_food_bag>(173.7, 498.4, -1220);
    ::create<obj_snake_2_hand>(0, 122.5, -1300);
    say("snake_g2");
}

Hint obj_controller_snake_game2::idle_hint() {
    if (exists<obj_snake_2_food>()) return {};
    return {.gesture = Hint::drag,
            .from = Spot(first<obj_snake_2_food_bag>(), {0, -70}), // the opening of the bag
            .to = room_middle,
            .brings = any_food()};
}

// --- food -------------------------------------------------------------------------------------------------------
void obj_snake_2_food_bag::press() {
    if (exists<obj_snake_2_food>()) return;
    folder.play_again("paket");
    folder.play_again("up");
    give(mt_devId_p, ::create<obj_snake_2_food>(x, y, depth - 1));
}

void obj_snake_2_food::create() {
    set_picture(any_food());
    spd = 8;
}
void obj_snake_2_food::drag() {
    can_show_hand = touches(*this, *first<obj_controller_snake_game2>()->terrarium_collision);
}
bool obj_snake_2_food::released() {
    can_drag = false;
    if (can_show_hand) {
        folder.play_again("down");
        first<obj_snake_2_hand>()->let_fall();
    } else {
        fall_.start(8, 0.8);
    }
    return true;
}
void obj_snake_2_food::step() {
    Base::step();
    if (is_flying()) can_show_hand = false;
    if (fall_.step(*this)) return destroy(*this);
    if (eaten_ == 0) return;
    xscale = yscale = 0.9 - 0.25 * (eaten_ / a_bite);
    move_to(mix(place(), mouth_, 0.2));
    if (++eaten_ > 3 * a_bite) destroy(*this);
}
void obj_snake_2_food::fall_to_terrarium(int column) {
    lie_at(-1202); // in front of the snake, so that the child sees it vanish in her mouth
    fly_to(Point{x, sand}, [this, column] {
        folder.play_again("snd_snake_game2_landing");
        first<obj_snake_mini2>()->eat_at_pos(column);
    });
}
void obj_snake_2_food::draw() const {
    if (!can_show_hand) Base::draw();
}

// --- the tongs --------------------------------------------------------------------------------------------------
void obj_snake_2_hand::create() {
    set_picture(folder.picture("hand_"));
    alpha = 0;
}
void obj_snake_2_hand::let_fall() {
    const double food = x + in_tongs.x;
    const auto* nearest = std::ranges::min_element(columns, {}, [food](double at) { return std::abs(at - food); });
    place_ind_ = int(nearest - columns);
    jump_from_ = x;
    jump_.clear();
    state_ = jumps;
}
void obj_snake_2_hand::step() {
    if (state_ != jumps) return;
    jump_.move();
    x = mix(jump_from_, columns[place_ind_] - in_tongs.x, jump_.evaluate());
    if (at_least(jump_.curv_pos, 1)) open();
}
void obj_snake_2_hand::open() {
    state_ = opens;
    if (auto* food = first<obj_snake_2_food>()) {
        food->move_to(place() + in_tongs);
        food->fall_to_terrarium(place_ind_);
    }
    play_then("animation_2", [this] {
        state_ = follows;
        skeleton().play("idle");
    });
}
void obj_snake_2_hand::end_step() {
    const auto* food = first<obj_snake_2_food>();
    const bool holds = food && food->can_show_hand;
    if (state_ == follows && holds) x = food->x - in_tongs.x;
    alpha = std::clamp(alpha + (holds || state_ != follows ? 0.25 : -0.25), 0.0, 1.0);
}
void obj_snake_2_hand::draw() const {
    const auto* food = first<obj_snake_2_food>();
    const Point there = place() + in_tongs;
    if (food && food->can_show_hand) draw_picture(food->picture(), 0, {there.x, there.y}, {white, alpha});
    draw_self();
}

// --- the snake --------------------------------------------------------------------------------------------------
void obj_snake_mini2::eat_at_pos(int column) {
    eat_ind_ = column;
    skeleton().speed = 5; // hurries through what she is doing
}
void obj_snake_mini2::animation_end(std::string_view name, int) {
    if (name != "idle") return skeleton().play("idle");
    if (!eat_ind_) return;
    skeleton().speed = 1;
    skeleton().play(fmt::format("action_{}", *std::exchange(eat_ind_, {})));
    folder.play_again("snd_snake_game2_eating");
}
void obj_snake_mini2::animation_event(std::string_view name, int) {
    if (name != "eat") return;
    if (auto* food = first<obj_snake_2_food>()) food->be_eaten(bone_place(*this, "snake_muzzle"));
    minigame()->success();
}
}
