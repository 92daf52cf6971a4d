// The language room as it was when a language had just been added: that language is marked as new.
#include "assets/language_room.h"
#include "assets/loaders.h"
#include "core/developer.h"
#include "core/rooms.h"
#include "core/view.h"
#include "engine/graphics/draw.h"

namespace {
// Lays a badge over the button of one language in the language room. A single object, created in
// front of the language buttons, goes through them each time it draws and stamps its picture on
// those whose code matches. It draws nothing at its own position.
constexpr std::string_view new_language = "fa";

struct obj_new_language_badge : Object<obj_new_language_badge> {
    void create() override { set_picture(load_sprite("sprites/spr_new_game.png")); }
    void draw() const override {
        // It is news only for those who speak it.
        if (device::facts().language != new_language && !is_developer()) return;
        for (const auto& button : all<obj_btn_lang>()) {
            if (button.loc != new_language) continue;
            // Measured from the button's corner in the button's scale: at 0.8 the badge sits 12
            // units in and 8 down, at 0.4 of its size.
            const Box box = button.bounds();
            const double size = button.xscale;
            draw_at({box.left + 15 * size, box.top + 10 * size, size / 2, size / 2, 25});
        }
    }
};

const GameRoom rm_older_lang{"rm_older_lang",
                             {.music = RoomMusic::menu,
                              .is_menu = true,
                              .no_interstitial_after = true,
                              .banner = Banner::none,
                              .no_downloads = true,
                              .queues_changes = true},
                             [] {
                                 setup_view();
                                 create<obj_lang_control>(room_width / 2, room_height / 2);
                                 create<obj_new_language_badge>(0, 0, -3);
                             }};
}
