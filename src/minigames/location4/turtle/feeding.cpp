// Feeding the turtle: wherever she stops she thinks of a food, and that is the only one she eats.
#include "assets/game_folder.h"
#include "core/rooms.h"
#include "engine/graphics/draw.h"
#include "framework/controller.h"
#include "framework/items_panel.h"
#include "framework/points.h"
#include "framework/props.h"
#include "framework/wishes.h"

#include <fmt/format.h>

namespace {
constexpr GameFolder folder{"games/tesk_4/turtle/mini1/sprites/", "games/tesk_4/turtle/mini1/"};
constexpr int foods = 4;
/// Where she walks. Her mouth stays clear of the strip, because food that is let go there flies back into it.
constexpr Point sand[] = {{400, 345}, {496, 334}, {651, 321}, {780, 335}, {839, 361},
                          {851, 426}, {778, 480}, {609, 505}, {400, 485}};

Picture picture_of_food(int food) { return folder.picture("item_{}", food); }

struct obj_turtle_mini1 : Object<obj_turtle_mini1, obj_wishing_animal> {
    void create() override;
    void step() override;
    Point mouth() const override { return place() + Point{-95 * facing(), -50}; }
    Picture picture_of(int food) const override { return picture_of_food(food); }
    std::string eating_animation(int food) override;
    void fed() override { skeleton().set_skin("default"); }

  private:
    LastingSound steps_{folder.sound("snd_turtle_game1_went")};
};

struct obj_turtle_1_panel_item : Object<obj_turtle_1_panel_item, obj_panel_item> {
    int item_ind = 0;
    Picture bg_sprite; // the plate under the food while it is in the strip

    void create() override { spd = 20; }
    bool use() override;
    void step() override;
    void draw() const override;
};

struct obj_controller_turtle_game1 : Object<obj_controller_turtle_game1, obj_parrent_game_controller> {
    Ref<obj_turtle_mini1> turtle;
    Ref<obj_items_panel> panel;

    void create() override;
    void fresh_start() override;
    Hint idle_hint() override;

  private:
    void create_turtle_mini1_panel_items();
};
const MinigameRoom rm_turtle_game1{"rm_turtle_game1", "turtle", 1, [] { create<obj_controller_turtle_game1>(0, 0); },
                                   Banner::middle_top};

// --- the terrarium ----------------------------------------------------------------------------------------------

void obj_controller_turtle_game1::create() {
    Base::create();
    max_progress = foods;
    add_decors(folder, {{"turtle_house_left", {372, 282}}, {"turtle_house_right", {800, 276}}, {"kust_0", {590, 268}}});
    turtle = ::create<obj_turtle_mini1>(437, 331);
    turtle->walk_pos = create_coords(sand);

    panel = ::create<obj_items_panel>(0, 0, -1000);
    panel->panel_width = 230 + progress_bar_offset;
    panel->delta_x = 60 + progress_bar_offset;
    panel->delta_y = 35;
    panel->goes_when_used = false;
    create_turtle_mini1_panel_items();
    say("turtle_g1");
}

/// The order in the strip has nothing to do with the order of her wishes.
void obj_controller_turtle_game1::create_turtle_mini1_panel_items() {
    std::vector<int> order{0, 1, 2, 3};
    shuffle(order);
    for (const int n : order) {
        auto& food = ::create<obj_turtle_1_panel_item>(0, 0, -1001 - n);
        food.item_ind = n;
        food.set_picture(picture_of_food(n));
        food.bg_sprite = folder.picture("item_{}_bg", n);
        panel->add(food);
    }
    turtle->wish_for_all(foods);
}

void obj_controller_turtle_game1::fresh_start() {
    create_turtle_mini1_panel_items();
    panel->come_back();
}

Hint obj_controller_turtle_game1::idle_hint() {
    if (!panel->offered()) return {};
    for (auto& food : all<obj_turtle_1_panel_item>()) {
        if (food.item_ind != turtle->wanted_food() || !food.can_drag) continue;
        turtle->rest(4 * second); // until the hand gets there
        return {.gesture = Hint::drag,
                .from = food,
                .to = Spot(*turtle, turtle->mouth() - turtle->place()),
                .carries = true};
    }
    return {};
}

// --- the turtle -------------------------------------------------------------------------------------------------

void obj_turtle_mini1::create() {
    set_picture(folder.picture("turtle_fon_terrarium_korm_01"));
    Base::create();
    move_speed = 0.52;
    longest_way = 160; // keeps the walks short: a hungry child has to wait for each
    reach = 175;
    cloud_offset = {-80, -190};
    cloud_scale = {0.65, 0.75};
}
void obj_turtle_mini1::step() {
    Base::step();
    steps_.play(walks());
}
/// She always faces the viewer while she eats.
std::string obj_turtle_mini1::eating_animation(int food) {
    folder.play_again("snd_turtle_game1_eat");
    skeleton().set_skin(fmt::format("skin_{}", food));
    skeleton().play("o1_idle");
    return "o1_eat";
}

// --- the food ---------------------------------------------------------------------------------------------------

bool obj_turtle_1_panel_item::use() {
    auto* turtle = who_takes(item_ind, *this);
    if (!turtle) return false;
    if (count<obj_turtle_1_panel_item>() > 1)
        panel->show();
    else
        panel->hide();
    spd = 10;
    fly_to(turtle->mouth(), [this, turtle] {
        turtle->start_eat(item_ind);
        destroy(*this);
    });
    return true;
}
void obj_turtle_1_panel_item::step() {
    Base::step();
    if (mouse_down) wait_for_held(item_ind);
}
void obj_turtle_1_panel_item::draw() const {
    if (panel && !mouse_down) draw_picture(bg_sprite, 0, placement(), {white, alpha});
    Base::draw();
}
}
