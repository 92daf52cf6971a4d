// Hungry fish: the child drops food into the lake, and a fish comes to eat it and grows.
#include "assets/game_folder.h"
#include "core/rooms.h"
#include "framework/claims.h"
#include "framework/points.h"
#include "framework/props.h"
#include "minigames/location3/fish/pond.h"

namespace {
constexpr GameFolder folder{"games/fish/mini2/sprites/", "games/fish/mini2/sounds/"};
constexpr int fish = 5;
constexpr double fed_size = 0.6;
constexpr Point walk_arr_in_lake[] = {{375, 271}, {573, 206}, {752, 180}, {816, 275}, {639, 315},
                                      {553, 366}, {481, 356}, {418, 378}, {305, 380}, {235, 313}};
constexpr Point allow_cath_food[] = {{346, 249}, {547, 183}, {761, 179}, {836, 316}, {647, 330},
                                     {528, 338}, {329, 375}, {309, 380}, {295, 325}, {272, 287}};

Picture food_picture() { return folder.picture("food_fish"); }

struct obj_fish2_food : Object<obj_fish2_food, obj_dragable> {
    bool is_eated = false; // it is fading

    bool is_in_water() const { return in_water_ && !is_eated; }
    void create() override;
    void step() override;
    bool released() override;
    void came_home() override { destroy(*this); }

  private:
    void fall_in();
    void sink();
    bool in_water_ = false;
    int count_down_ = 0;
};

/// Never hands out more food at once than there are fish.
struct obj_fish2_bag_food : Object<obj_fish2_bag_food, mtObj> {
    bool is_full() const { return count<obj_fish2_food>() < fish; }
    void press() override;
};

struct obj_fish_character_mini2 : Object<obj_fish_character_mini2, obj_pond_fish> {
    Ref<obj_fish2_food> obj_feed_corn; // the food that it is after or eating
    bool is_hungry = true;

    void create() override;
    void step() override;
    void arrived() override;

  private:
    void eat();
};

struct obj_controller_fish_game2 : Object<obj_controller_fish_game2, obj_fish_pond> {
    void create() override;
    void fresh_start() override;
    Hint idle_hint() override;
};
const MinigameRoom rm_fish_game2{"rm_fish_game2", "fish", 2, [] { create<obj_controller_fish_game2>(0, 0); }};

void obj_controller_fish_game2::create() {
    Base::create();
    max_progress = fish;
    put_lilies();
    ::create<obj_fish2_bag_food>(848, 448, layer::shore).set_picture(folder.picture("bag_food"));
    for (int n = 0; n < fish; ++n) ::create<obj_fish_character_mini2>(310 + 110 * n, n % 2 ? 340 : 230, layer::in_lake);
    say("fish_g2_feed");
}
void obj_controller_fish_game2::fresh_start() {
    for (auto& one : all<obj_fish_character_mini2>()) one.is_hungry = true;
    for (auto& food : all<obj_fish2_food>()) food.is_eated = true;
}
Hint obj_controller_fish_game2::idle_hint() {
    auto* bag = first<obj_fish2_bag_food>();
    if (!bag->is_full()) return {};
    return {.gesture = Hint::drag,
            .from = {bag, {0, -40}},
            .to = lake_middle,
            .brings = food_picture(),
            .brings_size = fish_size};
}

// --- food -------------------------------------------------------------------------------------------------------
void obj_fish2_bag_food::press() {
    play_then("gives", [this] { skeleton().play("idle"); });
    if (is_full()) give(mt_devId_p, ::create<obj_fish2_food>(finger().x, finger().y, layer::splashes));
}

void obj_fish2_food::create() {
    set_picture(food_picture());
    xscale = yscale = fish_size;
}
bool obj_fish2_food::released() {
    const auto water = water_below(place(), allow_cath_food);
    if (!water) return false;
    fly_to(*water, [this] { fall_in(); }); // at once if it is over open water
    return true;
}
void obj_fish2_food::fall_in() {
    can_drag = mt_enable = false;
    in_water_ = true;
    count_down_ = 21;
}
void obj_fish2_food::step() {
    Base::step();
    if (count_down_ > 0) sink();
    if (is_eated && obj_disapear(*this, 0.05)) destroy(*this);
}
/// It drops onto the water and sinks slowly.
void obj_fish2_food::sink() {
    if (--count_down_ == 18) folder.play_again("snd_feed_drop");
    y += count_down_ > 10 ? 4 : 1;
    if (count_down_ != 10) return;
    pond().splash(place(), 7);
    lie_at(layer::in_lake);
}

// --- the fish ---------------------------------------------------------------------------------------------------
void obj_fish_character_mini2::create() {
    Base::create();
    mt_enable = false;
    walk_pos = create_coords(walk_arr_in_lake);
}

void obj_fish_character_mini2::arrived() {
    const auto in_water = [](auto& food) { return food.is_in_water(); };
    if (!is_hungry || !claim(*this, &obj_fish_character_mini2::obj_feed_corn, in_water)) return;
    is_hungry = need_move = false;
    const double side = obj_feed_corn->x > x ? -32 : 32;
    swim_to({*obj_feed_corn, {side, 0}}, 0.55, [this] { eat(); });
}
void obj_fish_character_mini2::eat() {
    if (obj_feed_corn) {
        look_at(obj_feed_corn->place());
        obj_feed_corn->is_eated = true;
    }
    minigame()->success();
    play_then("eat", [this] {
        skeleton().play("idle");
        need_move = true;
    });
}

/// A meal makes it grow; when it is hungry it is small again.
void obj_fish_character_mini2::step() {
    Base::step();
    const double wanted = is_hungry || !need_move ? fish_size : fed_size;
    yscale = toward_by(yscale, wanted, 0.00625);
    xscale = std::copysign(yscale, xscale);
}
}
