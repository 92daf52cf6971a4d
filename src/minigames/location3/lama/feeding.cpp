// Feeding the lamas: each thinks of one food after another, and eats only that.
#include "assets/game_folder.h"
#include "core/rooms.h"
#include "framework/controller.h"
#include "framework/wishes.h"
#include "minigames/location3/lama/lama.h"

namespace {
constexpr GameFolder folder{"games/lama/mini2/sprites/", "games/lama/mini2/sounds/"};
constexpr int foods = 3;
constexpr std::string_view in_the_mouth[foods] = {"apple", "cabbage_list", "carrot"}; // named after skins of the lama
// Each lama has a part of the paddock to itself, beside the progress bar: two white ones close together look like one.
constexpr Point pastures[] = {{290, 390}, {535, 376}, {780, 390}};
constexpr Point strolls[] = {{-20, 18}, {0, -30}, {20, 10}};

struct obj_lama_character_mini2 : Object<obj_lama_character_mini2, obj_wishing_animal> {
    LastingSound steps{folder.sound("lama_game2_step")};

    void create() override {
        set_picture(folder.picture("lama_character"));
        Base::create();
        move_speed = 0.6;
        shortest_wish = 170, longest_wish = 210;
        shortest_rest = 10, longest_rest = 25;
        cloud_offset = {30, -245};
        cloud_scale = {0.55, 0.7};
        my_cloud->mini_cloud_x_offset = -40;
        wish_for_all(foods);
    }
    void step() override {
        Base::step();
        steps.play(walks());
    }
    Point mouth() const override { return place() + Point{-60 * facing(), -160}; }
    std::string eating_animation(int food) override {
        folder.play_again("lama_game2_eat");
        skeleton().set_skin(in_the_mouth[food]);
        return "o1_eat";
    }
    void fed() override {
        skeleton().set_skin("default");
        if (wanted_food_list.empty()) rejoice();
    }
};

/// Flies back when it is held still for long, so that a finger that is only resting there does not block it.
struct obj_lama_food : Object<obj_lama_food, obj_wished_food> {
    int one_point_counter = 0;

    void create() override { mouth_spd = 10; }
    void step() override {
        Base::step();
        const bool rests = mouse_down && x == xprevious && y == yprevious;
        one_point_counter = rests ? one_point_counter + 1 : 0;
        if (one_point_counter >= 5 * second) move_back();
    }
};

struct obj_lama2_food_basket : Object<obj_lama2_food_basket, obj_food_heap> {
    obj_wished_food& piece() override { return ::create<obj_lama_food>(x, y, depth - 1); }
};

struct obj_controller_lama_game2 : Object<obj_controller_lama_game2, obj_parrent_game_controller> {
    LamaMeadow meadow;

    void create() override {
        Base::create();
        max_progress = 9;

        auto& bag = put_decor(folder.picture("bag"), {962, 400}, -460);
        bag.xscale = bag.yscale = 0.75;
        bag.need_shadow = true;
        for (const Point pasture : pastures) {
            auto& lama = ::create<obj_lama_character_mini2>(pasture.x, pasture.y);
            for (const Point stroll : strolls) lama.walk_pos.push_back(pasture + stroll);
        }
        for (int food = 0; food < foods; ++food) {
            auto& basket = ::create<obj_lama2_food_basket>(270 + 250 * food, 480, buttons_depth + 450);
            basket.set_picture(folder.picture("basket_{}", food));
            basket.xscale = basket.yscale = basket.food_scale = 0.8;
            basket.holds(food, folder.picture("item_{}", food));
        }
        say("lama_g2_feed");
    }
    void step() override { meadow.step(); }
    void fresh_start() override {
        for (auto& lama : all<obj_lama_character_mini2>()) lama.wish_for_all(foods);
    }
    Hint idle_hint() override { return wish_hint(); }
};
const MinigameRoom rm_lama_game2{"rm_lama_game2",  "lama",           2, [] { create<obj_controller_lama_game2>(0, 0); },
                                 Banner::left_top, Gifts::below_home};
}
