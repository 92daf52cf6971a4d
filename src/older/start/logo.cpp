// How the game once opened on its birthday.
#include "assets/loaders.h"
#include "core/navigation.h"
#include "core/settings.h"
#include "core/sounds.h"
#include "engine/graphics/draw.h"
#include "older/older_room.h"

namespace {
// Control passes from the end of the animation to an alarm, and from the alarm to the next room.
struct obj_start_logo : Object<obj_start_logo> {
    void create() override {
        set_picture(load_sprite("sprites/logo/logo_anniversary.json"));
        // Without this the last pose would not be held through the pause that animation_end()
        // starts.
        skeleton().hold_at_end(true);
        global::sm->play_file("sprites/logo/logo_anniversary", {.music = true});
    }
    void animation_end(std::string_view, int) override { alarm[0] = 0.6 * second; }
    // The language room comes first if the player still has to choose one, otherwise the main
    // menu.
    void on_alarm(int) override { room_goto_ext(*find_room(global::show_lang_sel ? "rm_lang" : "rm_main_menu")); }
    void draw() const override {
        // Fills the whole view before the logo is drawn over it.
        draw_box(view_box(), {white});
        draw_self();
    }
};
const GameRoom rm_older_start{"rm_older_start", older_facts(), [] {
                                  setup_view();
                                  create<obj_start_logo>(room_width / 2, room_height / 2);
                              }};
}
