// Things the special games once had: the pig's jump button, and an end for the cat in the rain.
#include "daily_rewards/gift/gift_button.h"
#include "engine/graphics/draw.h"
#include "older/older_room.h"
#include "special_games/cat_water/garden.h"
#include "special_games/pig_race/race.h"

namespace {
/// The pig hears every finger anyway, so a tap on the button makes it jump twice.
struct obj_pigAction : Object<obj_pigAction, mtObj> {
    void create() override {
        depth = buttons_depth;
        hit_box = Box::around({}, 140, 140);
    }
    void press() override { first<obj_pigRacer>()->act(); }
    void end_step() override { pin_to_screen(*this); }
    void draw() const override {
        draw_disk(place(), 60, {0xffc928, is_held() ? 1 : 0.8});
        draw_ring(place(), 60, {}, 6);
        for (const double up : {22, -8})
            for (const int side : {-1, 1})
                draw_line(place() - Point{0, up}, place() + Point{24.0 * side, 24 - up}, {}, 9);
    }
};

/// Ends the game as soon as the cat is soaked.
struct obj_cat_referee : Object<obj_cat_referee> {
    void step() override {
        if (garden().cat->hp <= 0 && !exists<obj_game_over>()) ::create<obj_game_over>(0, 0);
    }
    void draw() const override {}
};

const GameRoom rm_older_pig_race{"rm_older_pig_race", older_facts(RoomMusic::gameplay), [] {
                                     setup_view();
                                     create<obj_pigRaceMain>(room_width / 2, room_height / 2);
                                     destroy_all<obj_daily_rewards_v2_gift_button>();
                                     create<obj_pigAction>(global::view_width - 100, global::view_height - 100);
                                 }};
const GameRoom rm_older_cat_water{"rm_older_cat_water", older_facts(RoomMusic::gameplay), [] {
                                      setup_view();
                                      create<obj_cat_controller>(room_width / 2, room_height / 2, garden_depth::ground);
                                      destroy_all<obj_daily_rewards_v2_gift_button>();
                                      create<obj_cat_referee>(0, 0);
                                  }};
}
