// Five fish in an aquarium want to live in the lake, and the child carries them over.
#include "core/rooms.h"
#include "framework/points.h"
#include "framework/props.h"
#include "minigames/location3/fish/pond.h"

namespace {
constexpr int fry = 5;
constexpr Point aquarium{848, 448};
constexpr Point walk_arr_in_lake[] = {{302, 238}, {509, 205}, {752, 165}, {816, 275}, {661, 315},
                                      {542, 349}, {428, 368}, {310, 385}, {223, 305}};
constexpr Point fish_arr_throw[] = {{346, 249}, {547, 183}, {761, 179}, {836, 316}, {682, 342},
                                    {575, 377}, {405, 387}, {309, 380}, {295, 325}, {272, 287}};

struct obj_fish_character_mini1 : Object<obj_fish_character_mini1, obj_pond_fish> {
    bool is_hide = false; // it is making room for the next level's fish

    /// Leaps out of the lake and back in, for joy or because it was touched.
    void leap();
    void create() override;
    void press() override;
    void on_alarm(int) override { leap(); }
    void step() override;
    void pressed() override;
    void lose_patience();
    bool released() override;
    void came_home() override { need_move = true; }

  private:
    bool is_in_aquarium() const { return can_drag && !mouse_down; }
    void splash_in();
    static constexpr int patience = second;
    int timer_delay_ = patience;
    Point held_still_at_;
};

/// Its glass is in front of the fish, so pressing anywhere on it takes out the nearest one.
struct obj_fish1_aquarium : Object<obj_fish1_aquarium, mtObj> {
    void press() override;
};

struct obj_controller_fish_game1 : Object<obj_controller_fish_game1, obj_fish_pond> {
    void create() override;
    void fresh_start() override;
    Hint idle_hint() override;

  private:
    void create_fish();
};
const MinigameRoom rm_fish_game1{"rm_fish_game1", "fish", 1, [] { create<obj_controller_fish_game1>(0, 0); }};

std::vector<obj_fish_character_mini1*> fish_to_take(Point from) {
    return nearest_first<obj_fish_character_mini1>(from, [](auto& one) { return one.can_drag && !one.is_hide; });
}

void obj_controller_fish_game1::create() {
    Base::create();
    max_progress = fry;
    put_lilies();
    win_delay = 4 * second; // time for all of them to leap for joy
    put_decor(pond_folder.picture("aquarium_fish"), aquarium, layer::shore);
    put_decor(pond_folder.picture("this_way"), {926, 356}, layer::shore + 1);
    ::create<obj_fish1_aquarium>(aquarium.x, aquarium.y, layer::glass)
        .set_picture(pond_folder.picture("opacity_layer_aquarium"));
    create_fish();
    say("fish_g1_fry");
}
void obj_controller_fish_game1::create_fish() {
    for (int n = 0; n < fry; ++n) ::create<obj_fish_character_mini1>(aquarium.x, aquarium.y, layer::in_aquarium);
}
void obj_controller_fish_game1::fresh_start() {
    for (auto& one : all<obj_fish_character_mini1>()) one.is_hide = true;
    create_fish();
}
Hint obj_controller_fish_game1::idle_hint() {
    auto there = fish_to_take(aquarium);
    if (there.empty()) return {};
    return {.gesture = Hint::drag,
            .from = choose_from(there),
            .to = lake_middle,
            .carries = true,
            .carried_size = fish_size};
}

void obj_fish1_aquarium::press() {
    const auto there = fish_to_take(finger());
    if (!there.empty()) give(mt_devId_p, *there.front());
}

// --- a fish -----------------------------------------------------------------------------------------------------
void obj_fish_character_mini1::create() {
    Base::create();
    xscale = yscale = size_in_aquarium;
    walk_pos = own_corner(aquarium);
    move_to(walk_pos[1]);
    set_home(place());
    blows_bubbles = false;
}
void obj_fish_character_mini1::step() {
    Base::step();
    if (mouse_down) lose_patience();
    grow_to(is_in_aquarium() ? size_in_aquarium : fish_size);
    if (is_hide && obj_disapear(*this, 0.08)) destroy(*this);
}

void obj_fish_character_mini1::leap() {
    if (blows_bubbles && need_move) dive(walk_pos);
}
void obj_fish_character_mini1::press() {
    if (blows_bubbles)
        leap();
    else
        Base::press();
}

void obj_fish_character_mini1::pressed() {
    stay();
    timer_delay_ = patience;
}
/// It does not wait long out of the water: if it is held still, it leaps off by itself.
void obj_fish_character_mini1::lose_patience() {
    if (distance(place(), held_still_at_) >= 10) held_still_at_ = place(), timer_delay_ = patience;
    if (timer_delay_-- <= 0) global_release();
}
bool obj_fish_character_mini1::released() {
    const auto water = was_led() ? water_below(place(), fish_arr_throw) : std::nullopt;
    if (!water) return false;
    fly_to(*water + Point{0, 10}, [this] { splash_in(); });
    return true;
}
void obj_fish_character_mini1::splash_in() {
    blows_bubbles = true;
    dive(create_coords(walk_arr_in_lake));
    minigame()->success();
    int turn = 0;
    if (!minigame()->level_done()) return;
    for (auto& one : all<obj_fish_character_mini1>()) one.alarm[0] = 50 + 25 * turn++;
}
}
