// The last picture before the game ends.
#include "menus/exit/exit_overlay.h"

#include "assets/download_panels.h"
#include "assets/loaders.h"
#include "core/blur.h"
#include "core/languages.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/app.h"
#include "engine/graphics/draw.h"
#include "menus/full_device.h"

void step_back_from_menu() {
    if (exists<obj_exit>()) return;
    if (exists<obj_load_anim>()) return destroy_all<obj_load_anim>();
    if (exists<obj_oops_not_internet>()) return destroy_all<obj_oops_not_internet>();
    if (exists<obj_full_device>()) return destroy_all<obj_full_device>();
    if (!is_panel_open()) create<obj_exit>(room_width / 2, room_height / 2, -10000);
}

void obj_exit::create() {
    set_picture(load_sprite("menu/exit/spr_exit_" + global::locale + ".png"));
    global::sm->_stop_voice();
    back_ = get_blur_back(128);
    alarm[over] = 3 * second;
}

void obj_exit::step() { pos_ = std::min(pos_ + 0.1, 1.0); }

void obj_exit::key(input::Key key) {
    if (key == input::Key::back) leave();
}
void obj_exit::leave() {
    if (std::exchange(bye_, true)) return;
    alarm[over] = -1;
    global::sm->_stop_all();
    bye_snd_ = global::sm->play_file(choose({"gc_bye_bye", "gc_come_again"}), {.voice = true});
    alarm[gone] = 20;
}

void obj_exit::on_alarm(int which) {
    if (which == over) return destroy(*this);
    if (sound::playing(bye_snd_))
        alarm[gone] = 10;
    else
        app::quit();
}

void obj_exit::draw() const {
    draw_stretched(back_, 0, view_box(), {white, pos_});
    draw_picture(picture(), 0, placement(), {white, pos_});
}
