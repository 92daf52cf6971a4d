// Eggs under the lamp: the child lays two into the nest and warms them, and then taps to help the little turtles out.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/rooms.h"
#include "framework/controller.h"
#include "framework/items_panel.h"
#include "framework/props.h"
#include "framework/walkers.h"

#include <array>
#include <fmt/format.h>

namespace {
constexpr GameFolder folder{"games/tesk_4/turtle/mini4/", "games/tesk_4/turtle/mini4/snd_turtle_game4_"};
constexpr Point nest{room_width / 2, room_height / 2}; // an egg that is let go anywhere around here goes into the nest
constexpr Point places[] = {{436, 456}, {557, 491}};   // the eggs' places in the nest
constexpr int eggs = std::size(places), cracks = 3;

/// An egg in the nest. Once it lies still and warm, each tap cracks it, and the last one opens it.
struct obj_turtle_4_egg : Object<obj_turtle_4_egg, mtObj> {
    bool active = false; // it can be tapped once the lamp is on

    void create() override;
    void press() override;

  private:
    void cracked();
    int pressed_cnt_ = 0;
};

struct obj_turtle_4_lamp : Object<obj_turtle_4_lamp, mtObj> {
    bool lamp_on = false;

    bool can_turn_on() const;
    void turn_off();
    void create() override;
    void press() override;
};

/// Walks up and down behind the nest, and comes to see each of her little ones.
struct obj_turtle_4_mother : Object<obj_turtle_4_mother, obj_default_walking_animal> {
    void create() override;
    void come_to(Point egg);

  private:
    static constexpr std::array<Point, 4> way{{{810, 372}, {835, 364}, {862, 378}, {890, 370}}};
};

struct obj_turtle_4_panel_item : Object<obj_turtle_4_panel_item, obj_panel_item> {
    int item_ind = 0;

    void drag() override;
    bool use() override;
};

struct obj_controller_turtle_game4 : Object<obj_controller_turtle_game4, obj_parrent_game_controller> {
    Ref<obj_items_panel> panel;

    void create() override;
    void fresh_start() override;
    Hint idle_hint() override;

  private:
    void create_turtle_4_panel_items();
};
const MinigameRoom rm_turtle_game4{"rm_turtle_game4", "turtle", 4, [] { create<obj_controller_turtle_game4>(0, 0); },
                                   Banner::middle_top};

// --- the scene --------------------------------------------------------------------------------------------------

void obj_controller_turtle_game4::create() {
    Base::create();
    max_progress = eggs * (1 + cracks + 1) + 1; // each egg is laid, cracked and hatched; plus the lamp
    ::create<obj_turtle_4_mother>(850, 376);
    ::create<obj_turtle_4_lamp>(500, 191, -300); // its light falls behind mother and eggs, or it would pale them
    panel = ::create<obj_items_panel>(0, 0, -1000);
    panel->panel_width = 260 + progress_bar_offset;
    panel->delta_x = 60 + progress_bar_offset;
    panel->delta_y = 140;
    panel->delta_yy = -20;
    panel->goes_when_used = false;
    create_turtle_4_panel_items();
    say("turtle_g3_1");
}
void obj_controller_turtle_game4::create_turtle_4_panel_items() {
    for (int n = 0; n < eggs; ++n) {
        auto& egg = ::create<obj_turtle_4_panel_item>(0, 0, -1001 - n);
        egg.item_ind = n;
        egg.set_picture(folder.picture("item_egg"));
        panel->add(egg);
    }
}
void obj_controller_turtle_game4::fresh_start() {
    destroy_all<obj_turtle_4_egg>();
    first<obj_turtle_4_lamp>()->turn_off();
    create_turtle_4_panel_items();
    panel->come_back();
}

Hint obj_controller_turtle_game4::idle_hint() {
    if (auto* egg = panel->offered())
        return {.gesture = Hint::drag,
                .from = egg,
                .to = places[egg->as<obj_turtle_4_panel_item>()->item_ind] - Point{0, 54},
                .carries = true};
    auto& lamp = *first<obj_turtle_4_lamp>();
    if (lamp.can_turn_on()) return {.from = lamp};
    for (auto& egg : all<obj_turtle_4_egg>())
        if (egg.active && lamp.lamp_on) return {.from = Spot(egg, {0, -54})};
    return {};
}

// --- out of the strip, which stays for the other egg ------------------------------------------------------------

void obj_turtle_4_panel_item::drag() {
    Base::drag();
    panel->show();
}
bool obj_turtle_4_panel_item::use() {
    if (distance(place(), nest) >= 350) return false;
    if (count<obj_turtle_4_panel_item>() == 1) panel->hide();
    const Point there = places[item_ind];
    ::create<obj_turtle_4_egg>(there.x, there.y, -there.y);
    destroy(*this);
    return true;
}

// --- their mother -----------------------------------------------------------------------------------------------

void obj_turtle_4_mother::create() {
    set_picture(load_sprite("games/tesk_4/turtle/mini1/sprites/turtle_fon_terrarium_korm_01.json"));
    Base::create();
    walk_pos.assign(way.begin(), way.end());
    move_speed = 0.3;
    shortest_rest = 60, longest_rest = 150;
    need_move = true;
    stand();
    rest(90);
}

/// Stands beside the egg, so that she doesn't hide the little one, and looks at it.
void obj_turtle_4_mother::come_to(Point egg) {
    walk_to({egg.x + 150, way.front().y}, 0.7, [this] {
        stand();
        xscale = std::abs(xscale);
    });
}

// --- the lamp ---------------------------------------------------------------------------------------------------

void obj_turtle_4_lamp::create() {
    set_picture(folder.picture("lamp"));
    hit_box = {-90, -90, 90, 90}; // the light does not count
    turn_off();
}
void obj_turtle_4_lamp::turn_off() {
    lamp_on = false;
    skeleton().hold_at_end(false);
    skeleton().play("light_off");
}
/// Only once both eggs lie still.
bool obj_turtle_4_lamp::can_turn_on() const {
    int lying = 0;
    for (const auto& egg : all<obj_turtle_4_egg>()) lying += egg.active;
    return !lamp_on && lying == eggs;
}
void obj_turtle_4_lamp::press() {
    if (!can_turn_on()) return nudge(*this);
    lamp_on = true;
    skeleton().hold_at_end(true);
    skeleton().play("light_on");
    folder.play_again("lamp");
    minigame()->say("turtle_g3_2");
    minigame()->success();
}

// --- eggs -------------------------------------------------------------------------------------------------------

void obj_turtle_4_egg::create() {
    set_picture(folder.picture("turtle_eggs"));
    hit_box = Box::around({0, -54}, 120, 120);
    skeleton().hold_at_end(true);
    folder.play_again("egg");
    play_then("place", [this] {
        active = true;
        if (first<obj_turtle_4_lamp>()->can_turn_on()) minigame()->say("tesk4_game4_turtle_lamp");
        minigame()->success();
    });
}
void obj_turtle_4_egg::press() {
    if (!active || !first<obj_turtle_4_lamp>()->lamp_on) return nudge(*this);
    active = false;
    folder.play_again("egg_crack");
    play_then(fmt::format("hit{}", ++pressed_cnt_), [this] { cracked(); });
}
void obj_turtle_4_egg::cracked() {
    minigame()->success();
    active = pressed_cnt_ < cracks;
    if (active) return;
    folder.play_again("turtles");
    first<obj_turtle_4_mother>()->come_to(place());
    play_then("action", [this] {
        skeleton().hold_at_end(false);
        skeleton().play("idle");
        minigame()->success();
    });
}
}
