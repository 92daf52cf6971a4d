// The jungle before its animals have arrived: saw and hammer are busy in front of grey houses.
#include "assets/loaders.h"
#include "core/navigation.h"
#include "core/sounds.h"
#include "engine/graphics/draw.h"
#include "framework/props.h"
#include "menus/menu_screen.h"
#include "older/older_room.h"

#include <fmt/format.h>

namespace {

struct obj_unfinished_house : Object<obj_unfinished_house, obj_decor> {
    void draw() const override {
        ShaderScope gray("shd_desaturateL");
        draw_self();
    }
};

/// Saws by itself. When touched it hammers for a moment; only one can hammer at a time.
struct obj_in_progress : Object<obj_in_progress, mtObj> {
    void create() override;
    void press() override;
    void pose_ready() override;
    void animation_end(std::string_view, int) override { rest(); }

  private:
    static constexpr std::string_view snd_idle = "sprites/menu/in_progress/sawhammer_idle",
                                      snd_action = "sprites/menu/in_progress/sawhammer_action";
    void rest() { skeleton().keep_playing("idle"); }
};

/// Back to the first farm.
struct obj_btn_backMenu : Object<obj_btn_backMenu, mtObj> {
    void create() override { set_picture(load_sprite("ui/back.png")); }
    void press() override { room_goto_ext(*find_room("rm_menu_1")); }
};

struct obj_building_site : Object<obj_building_site, obj_menu_screen> {
    void create() override;
    std::vector<Hint> hints() const override { return {{.from = first<obj_menu_btn_home>()}}; }
};
const GameRoom rm_older_building_site{"rm_older_building_site", older_facts(), [] { create<obj_building_site>(0, 0); }};

void obj_building_site::create() {
    Base::create();
    make_place(4);
    const std::pair<std::string_view, Point> houses[] = {
        {"ant", {638, 187}},    {"chameleon", {178, 300}}, {"snake", {645, 353}},
        {"spider", {409, 300}}, {"turtle", {853, 425}},
    };
    double depth = -100;
    for (const auto& [animal, at] : houses) {
        const Picture house = load_sprite(fmt::format("sprites/menu/tesk_4/{}.json", animal));
        put_decor<obj_unfinished_house>(house, room_middle, depth--).skeleton().play("joy");
        ::create<obj_in_progress>(at.x, at.y, -at.y - 5);
    }
    ::create<obj_btn_backMenu>(view_box().left + 55, view_box().top + 55, -room_height);
}

void obj_in_progress::create() {
    set_picture(load_sprite("sprites/menu/in_progress/saw_hammer.json"));
    xscale = yscale = 0.5;
    rest();
    skeleton().set_frame(random_int(0, skeleton().frames() - 1)); // so that they don't saw in step
}
void obj_in_progress::press() {
    if (skeleton().animation() != "idle") return;
    for (auto& other : all<obj_in_progress>()) other.rest();
    skeleton().play("action");
    global::sm->_stop(snd_action);
    global::sm->play_file(snd_action);
}
/// One sound for all of them, in time with the one that started it.
void obj_in_progress::pose_ready() {
    if (skeleton().animation() != "idle") return;
    const sound::Handle saw = global::sm->play_file(snd_idle);
    if (!saw) return;
    sound::set_position(saw, skeleton().frame() / second);
    global::sm->_set_gain(snd_idle, 0.2, 0);
}
}
