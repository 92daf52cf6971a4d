// The spinning wheel: each tap spins it a little further, and at the end of each round a ball of yarn hops into the
// basket.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "framework/controller.h"
#include "framework/props.h"
#include "minigames/location2/sheep/sheep.h"

namespace {
constexpr GameFolder folder{"games/tesk_2/sheep/mini4/", "game/tesk_2/sheep/pryalka/pryalka_"};
constexpr double wheel_depth = buttons_depth + 50;
constexpr Point spindle{-5, -140}, handle{80, -15}; // relative to the wheel
constexpr int last = 3;                             // number of the last of its four steps
constexpr int colors = 5;

/// Stands still in "idle_n", spins in "action_n"; a tap leads from each of these to the next "action". After the last
/// one, "idle_4" hands over the yarn.
struct obj_spinning_whell : Object<obj_spinning_whell, mtObj> {
    bool takes_taps() const;

    void create() override;
    void press() override;
    void animation_end(std::string_view, int) override;

  private:
    bool spins() const { return skeleton().animation().starts_with("action"); }
    int number() const { return skeleton().animation().back() - '0'; }
    void show(std::string_view animation, int number);
    int anim_played_ = 0; // each step spins three times
    int color_ = 0;       // of the yarn, another one for each ball
};

struct obj_yarn_basket : Object<obj_yarn_basket> {};
struct obj_yarn_basket_back : Object<obj_yarn_basket_back> {};

struct obj_spinning_item : Object<obj_spinning_item> { // a ball of yarn
    void create() override;
    void step() override;
    void path_end() override;
};

struct obj_controller_sheep_game4 : Object<obj_controller_sheep_game4, obj_parrent_game_controller> {
    bool can_action = true; // until the last ball is on its way
    Ref<obj_spinning_whell> wheel;

    void create() override {
        Base::create();
        max_progress = 5;
        win_delay = 25;
        wheel = ::create<obj_spinning_whell>(room_width / 2, room_height / 2, wheel_depth);
        const Point basket{0.8 * room_width, 540};
        ::create<obj_yarn_basket_back>(basket.x, basket.y, wheel_depth + 5)
            .set_picture(load_sprite("sprites/obj_yarn_basket_back.png"));
        ::create<obj_yarn_basket>(basket.x, basket.y, wheel_depth)
            .set_picture(load_sprite("sprites/obj_yarn_basket.png"));
        ::create<obj_watching_sheep>(205, 492, wheel_depth);
        say("sheep_g4.3");
    }
    void fresh_start() override {
        destroy_all<obj_spinning_item>();
        can_action = true;
    }
    Hint idle_hint() override { return wheel->takes_taps() ? Hint{.from = {*wheel, handle}} : Hint{}; }
};
const MinigameRoom rm_sheep_game4{"rm_sheep_game4", "sheep", 4, [] { create<obj_controller_sheep_game4>(0, 0); }};

// --- the wheel --------------------------------------------------------------------------------------------------
void obj_spinning_whell::create() {
    set_picture(folder.picture("pryalka"));
    xscale = yscale = 0.8;
    skeleton().play("idle_0");
}

bool obj_spinning_whell::takes_taps() const {
    if (!first<obj_controller_sheep_game4>()->can_action) return false;
    return spins() ? number() < last : number() <= last;
}

void obj_spinning_whell::press() {
    bool is_free = takes_taps();
    for (const auto& ball : all<obj_spinning_item>()) is_free &= ball.place() != place() + spindle;
    if (!is_free) {
        nudge(*this);
        return void(folder.play_again("idle_2"));
    }
    minigame()->helped();
    show("action_", spins() ? number() + 1 : number());
    anim_played_ = 0;
    global::sm->_stop("game/tesk_2/sheep/pryalka/pryalka_idle_2");
    global::sm->_stop(folder.sound("action_1")); // to let the whirring start over
    folder.play("action_1");
}

void obj_spinning_whell::show(std::string_view animation, int number) {
    skeleton().play(std::string(animation) + std::to_string(number));
    skeleton().speed = 1 + 0.2 * global::progress; // faster with each ball
}

void obj_spinning_whell::animation_end(std::string_view name, int) {
    if (name == "idle_0" || (spins() && ++anim_played_ < 3)) return;
    if (spins()) {
        show("idle_", number() + 1);
    } else if (name == "idle_4") {
        show("idle_", 0);
        ::create<obj_spinning_item>(x + spindle.x, y + spindle.y, depth - 1).frame = color_;
        color_ = (color_ + 1) % colors;
        skeleton().set_skin("color_" + std::to_string(color_));
    }
    if (name != "action_3") folder.play("idle_2");
}

// --- its yarn ---------------------------------------------------------------------------------------------------
void obj_spinning_item::create() {
    set_picture(load_sprite("sprites/obj_spinning_item.png"));
    frame_speed = 0;
    xscale = yscale = 0.8;
    const Point basket{double(random_int(769, 904)), double(random_int(473, 505))};
    follow(Path({{place()}, {basket}}), 25);
    if (minigame()->max_progress - global::progress == 1) first<obj_controller_sheep_game4>()->can_action = false;
}
void obj_spinning_item::step() {
    const auto& back = *first<obj_yarn_basket_back>();
    if (touches(*this, back)) depth = back.depth - 1; // inside the basket
}
void obj_spinning_item::path_end() {
    first<obj_watching_sheep>()->rejoice();
    minigame()->success();
}
}
