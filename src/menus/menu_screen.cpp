// The frame of the menu screens, and how a child gets from there to an animal.
#include "menus/menu_screen.h"

#include "assets/download_panels.h"
#include "assets/downloader.h"
#include "assets/loaders.h"
#include "core/dialogs.h"
#include "core/events.h"
#include "core/navigation.h"
#include "core/records.h"
#include "core/remote.h"
#include "core/rooms.h"
#include "core/settings.h"
#include "core/sounds.h"
#include "core/view.h"
#include "framework/help_hand.h"
#include "framework/screen_frame.h"
#include "menus/full_device.h"

#include <fmt/format.h>

namespace {
constexpr double panels_depth = -10000;
}

void obj_menu_screen::create() {
    setup_view();
    global::last_menu = current_room();
    set_current_animal(nullptr);
    ::create<obj_all_help>(0, 0).ask = [this] {
        const std::vector<Hint> all = hints();
        return all.empty() ? Hint{} : choose_from(all);
    };
}

void obj_menu_screen::make_place(int location) {
    const auto name = fmt::format("sprites/bg/rm_menu_{}.png", location);
    ::create<obj_menu_bg>(room_middle.x, room_middle.y).load_include_bg(name, location == 1 ? 0.9 : 1);
    ::create<obj_menu_btn_home>(view_box().right - 55, view_box().top + 55, buttons_depth);
    global::setting.add(fmt::format("tesk_{}_launch_cnt", location));
}

void obj_menu_screen::make_reward_buttons() {
    if (global::daily_rewards_on) create_named("obj_daily_rewards_check_for_new", 0, 0);
    create_named("obj_daily_rewards_v2_menu_controller", 0, 0, buttons_depth);
}

void say_hello(bool first_time) {
    if (std::exchange(global::hello, true)) return;
    global::sm->play_file(first_time ? "gc_hello" : choose({"gc_hello", "gc_hello_2"}), {.voice = true});
}

// --- Home -------------------------------------------------------------------------------------------------------

void obj_menu_btn_home::create() { set_picture(load_sprite("ui/home_button.png")); }
void obj_menu_btn_home::act() {
    if (!is_panel_open()) room_goto_ext(main_menu());
}
void obj_menu_btn_home::key(input::Key key) {
    if (key == input::Key::back && !is_one_btn_pressed()) act();
}

// --- going to an animal -----------------------------------------------------------------------------------------

namespace {
/// The room where the child left off, or the first minigame if that room does not exist.
const Room* room_of(const Animal& animal, int game) {
    const Room* wanted = minigame_room(animal.name, game);
    return wanted ? wanted : minigame_room(animal.name, 1);
}
}

bool can_play(const Animal& animal) { return room_of(animal, animal.end_game) && is_pack_present(animal); }

void enter_animal(Animal& animal, int game) {
    if (!room_goto_ext(*room_of(animal, game))) return;
    global::create_internet_requierer = true;
    set_current_animal(&animal);
    const std::string name(animal.name);
    global::setting.set("visit", std::to_string(animal.id_game), 2);
    if (!global::setting.flag("first_animal_sel")) {
        global::setting.set("first_animal_sel", 1);
        send_event("first_choise", name, game_time());
    }
    menu_hooks.entered(animal);
}

bool is_closed(const Animal& animal) { return global::daily_rewards_on && !is_unlocked(animal); }
void show_lock(mtObj& house, const Animal& animal, Point at, double depth) {
    menu_hooks.show_lock(house, animal, at, depth);
}

void answer_locked(const Animal& animal) {
    if (!is_pack_ready("games/daily_rewards")) return answer_missing("games/daily_rewards", false);
    menu_hooks.show_locked(animal);
}

void answer_missing(std::string_view pack, bool can_wait) {
    if (device::facts().online && tell_of_full_device()) return;
    if (can_wait && device::facts().online)
        // If the pack is there but its rooms are missing, the panel only waits for a moment.
        create<obj_load_anim>(room_middle.x, room_middle.y, panels_depth).pack = is_pack_ready(pack) ? "" : pack;
    else
        create<obj_oops_not_internet>(room_middle.x, room_middle.y, panels_depth);
}

bool looks_are_due(const Animal& animal) {
    const SkinTimer* timer = global::timer_anim.data.of(animal.name);
    return timer && !timer->view && menu_hooks.has_looks(animal);
}
