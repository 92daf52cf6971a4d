// A gear that leads to another game's page in the store.
#include "assets/loaders.h"
#include "core/view.h"
#include "framework/screen_frame.h"
#include "menus/menu_screen.h"
#include "older/facts.h"
#include "services/parents/gate.h"
#include "services/platform.h"

namespace {
struct obj_spromo_btn : Object<obj_spromo_btn, obj_btn> {
    std::string url = "https://example.com/";

    void create() override { set_picture(load_sprite("sprites/spr_promo_gear.png")); }
    void act() override {
        leave_the_game(*this, [this] { platform<StoreService>().open_link(url); });
    }
};

const GameRoom rm_older_promotion{
    "rm_older_promotion", older_facts, [] {
        setup_view();
        create<obj_menu_bg>(room_width / 2, room_height / 2).load_include_bg("sprites/bg/rm_pc.png", 0.9);
        create<obj_menu_btn_home>(view_box().right - 55, view_box().top + 55, buttons_depth);
        create<obj_spromo_btn>(room_width / 2, room_height / 2, -200);
    }};
}
