// Feeding the goats: each thinks of one food after another, and eats only that. A pigeon is brooding above them.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/rooms.h"
#include "engine/graphics/draw.h"
#include "framework/controller.h"
#include "framework/wishes.h"
#include "minigames/location3/goat/goat.h"

#include <fmt/format.h>

namespace {
constexpr GameFolder folder{"games/goat/mini1/sprites/", "games/goat/mini1/sounds/snd_"};
constexpr int foods = 3;
constexpr std::string_view bites[foods] = {"o1_eating_k", "o1_eating_m", "o1_eating_y"};
// Each goat has its own part of the yard, clear of the progress bar, and they are wide: none may cover another's face.
constexpr Point pastures[] = {{252, 388}, {520, 378}, {788, 388}};
constexpr Point strolls[] = {{-12, 0}, {0, -12}, {12, 4}};

struct obj_goat1_character : Object<obj_goat1_character, obj_wishing_animal> {
    LastingSound steps{goat_steps};

    void create() override {
        set_picture(load_sprite(goat_skeleton));
        Base::create();
        move_speed = 0.4;
        shortest_wish = 150, longest_wish = 180;
        shortest_rest = 20, longest_rest = 40;
        cloud_offset = {30, -262};
        cloud_scale = {0.5, 0.56};
        my_cloud->mini_cloud_x_offset = -45;
        wish_for_all(foods);
    }
    void step() override {
        Base::step();
        steps.play(walks());
    }
    Point mouth() const override { return place() + Point{-100 * facing(), -50}; }
    std::string eating_animation(int food) override { return std::string(bites[food]); }
    void fed() override {
        if (wanted_food_list.empty()) rejoice();
    }
    void pose_ready() override {
        if (is_eating() && skeleton().passed(goat_bites)) folder.play("goat_g1_eat");
    }
};

/// Sits on its nest, coos now and then, and hops when it is tapped.
struct obj_goat_decor_pigeon : Object<obj_goat_decor_pigeon, mtObj> {
    Picture nest = folder.picture("nest"), nest_top = folder.picture("nest_top");
    NowAndThen coos{{"games/goat/mini1/sounds/snd_rumbling_pigeons"}, 4.25, 5.75, NowAndThen::far};
    Flight hop;

    void create() override {
        set_picture(folder.picture("pigeons"));
        skeleton().set_skin(fmt::format("skin_{}", random_int(0, 2)));
        xscale = -1;
    }
    void press() override {
        if (hop.running()) return;
        folder.play("pigeon_flaps_its_wings_and_hums");
        play_then("o1_jump", [this] { skeleton().play("o1_idle"); });
        hop.start(place(), home());
        hop.rise(40);
    }
    void step() override {
        hop.step(*this);
        coos.step();
    }
    void draw() const override {
        draw_picture(nest, 0, {xstart, ystart + 35});
        draw_self();
        draw_picture(nest_top, 0, {xstart + 3, ystart + 39});
    }

  private:
    Point home() const { return {xstart, ystart}; }
};

struct obj_controller_goat_game1 : Object<obj_controller_goat_game1, obj_parrent_game_controller> {
    LastingSound pen{goat_pen};

    void create() override {
        Base::create();
        max_progress = 9;

        constexpr struct {
            std::string_view name;
            Point at;
        } baskets[foods] = {{"cabbage", {256, 492}}, {"carrot", {498, 492}}, {"apple", {740, 492}}};
        for (int food = 0; food < foods; ++food) {
            const auto& [name, at] = baskets[food];
            auto& basket = ::create<obj_food_heap>(at.x, at.y, -at.y);
            basket.set_picture(folder.picture("basket_{}", name));
            basket.holds(food, folder.picture("item_{}", food));
        }
        for (const Point pasture : pastures) {
            auto& goat = ::create<obj_goat1_character>(pasture.x, pasture.y);
            for (const Point stroll : strolls) goat.walk_pos.push_back(pasture + stroll);
        }
        ::create<obj_goat_decor_pigeon>(100, 95, -287);
        say("goat_g1_feed");
    }
    void step() override {
        Base::step();
        pen.play(true);
    }
    void fresh_start() override {
        for (auto& goat : all<obj_goat1_character>()) goat.wish_for_all(foods);
    }
    Hint idle_hint() override { return wish_hint(); }
};
const MinigameRoom rm_goat_game1{
    "rm_goat_game1", "goat", 1, [] { create<obj_controller_goat_game1>(0, 0); }, Banner::middle_top, Gifts::below_home};
}
