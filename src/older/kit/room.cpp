// A stable behind glass. Hold the first button to steam it up and the next to wipe it; the last opens a message.
#include "assets/loaders.h"
#include "core/animals.h"
#include "framework/help_hand.h"
#include "menus/main_menu.h"
#include "older/kit/kit.h"
#include "older/older_room.h"

namespace {

// Shows a picture of a cow that one button blurs step by step and another makes clear again. The
// object keeps the sharp picture and blurs that one anew for each radius, so blurs don't pile up.
// The buttons' callbacks hold a reference to it, so it has to live as long as they do.
struct obj_blur_area_draw : Object<obj_blur_area_draw> {
    double radius = 0;
    Picture clear;

    void soften(double to) {
        // Saves drawing the blur again in every step while the button is held at the largest
        // radius.
        if (same(radius, to)) return;
        radius = to;
        set_picture(blur_area(clear, radius));
    }
    void create() override {
        clear = outline_sprite_get(main_menu_picture(*get_stc_by_animal_name("cow"), false));
        set_picture(clear);
        xscale = yscale = 1.8;
    }
};

obj_btn1& put(std::string_view picture, double x, std::function<void()> does) {
    auto& button = create<obj_btn1>(x, 480, -1);
    button.set_picture(load_sprite(picture));
    button.callback = std::move(does);
    return button;
}
void ask() {
    auto& dialog = create<obj_dlg>(room_middle.x, room_middle.y);
    // Must come before init, which decides there whether to add the OK button.
    dialog.ok_btn = true;
    dialog.init("play_loc", 48);
}

const GameRoom rm_older_kit{"rm_older_kit", older_facts(), [] {
                                set_older_scene();
                                auto& glass = create<obj_blur_area_draw>(room_middle.x, 250);
                                auto& steam = put("ui/spr_btn_play.png", 380,
                                                  [&glass] { glass.soften(std::min(glass.radius + 0.25, 8.0)); });
                                // After 30 held steps the radius grows by 0.25 per step, so 32
                                // calls take it from 0 to its limit of 8.
                                steam.timeout = 30;
                                steam.popUp = load_sprite("ui/retry.png");
                                steam.popUpOff = {0, -80};
                                put("ui/spr_clear.png", 512, [&glass] { glass.soften(0); });
                                put("ui/spr_next.png", 644, ask);
                                create<obj_all_help>(0, 0).ask = [] { return Hint{.from = last<obj_btn1>()}; };
                            }};
}
