// The cartoon that ends the sled race: everybody has arrived, and the tree lights up.
#include "assets/loaders.h"
#include "core/navigation.h"
#include "core/rooms.h"
#include "core/settings.h"
#include "core/sounds.h"
#include "core/view.h"
#include "special_games/new_year/race.h"

namespace {
void go_home() { room_goto_ext(main_menu()); }

/// Only for children who have seen all of it before.
struct obj_new_year_action_scene_skip : Object<obj_new_year_action_scene_skip, obj_btn> {
    void create() override { set_picture(load_sprite("ui/spr_next.png")); }
    void act() override { go_home(); }
};

struct obj_new_year_action_scene : Object<obj_new_year_action_scene> {
    void create() override;
    void room_start(bool resumed) override;
    void animation_end(std::string_view name, int track) override;
    void on_alarm(int) override { go_home(); }
};
const GameRoom rm_new_year_action{"rm_new_year_action",
                                  {.discovery = "new_year_animals_action_scene",
                                   .counted_as = "new_year_animals",
                                   .music = RoomMusic::unchanged,
                                   .banner = Banner::none},
                                  [] {
                                      setup_view();
                                      create<obj_new_year_action_scene>(room_width / 2, room_height / 2, -10);
                                  }};
}

void obj_new_year_action_scene::create() {
    set_picture(snow_folder.picture("new_year_action"));
    skeleton().set_attachment("bg", snow_folder.picture("new_year_action_bg"));
    ::create<obj_new_year_snowfall>(0, 0, sled_depth::falling_snow);
    if (global::hat) skeleton().set_skin("hat");
    skeleton().play("action_0");

    const Box view = view_box();
    if (global::setting.number("new_year_action_launch_cnt") > 0)
        ::create<obj_new_year_action_scene_skip>(view.right - 85, view.bottom - 85, depth - 25);
    global::setting.add("new_year_action_launch_cnt");
}

void obj_new_year_action_scene::room_start(bool resumed) {
    if (!resumed) snow_folder.play("tesk_new_year_action");
}

void obj_new_year_action_scene::animation_end(std::string_view name, int) {
    if (name != "action_0") return;
    skeleton().play("idle_0");
    alarm[0] = 1.5 * second;
}
