// Tells once what an update brought: the place where ant, chameleon, snake, spider and turtle live.
#include "assets/loaders.h"
#include "assets/texts.h"
#include "core/animals.h"
#include "core/dialogs.h"
#include "core/navigation.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "daily_rewards/model/catalogue.h"
#include "framework/answers.h"
#include "framework/props.h"

namespace {
constexpr int new_place = 4;

void go_to_menu() { room_goto_ext(main_menu()); }
void go_and_see() {
    const bool can_play =
        std::ranges::any_of(animals_of(new_place), is_pack_present) && is_one_animal_unlock(new_place);
    if (can_play)
        room_goto_ext(*find_room("rm_menu_4"));
    else
        go_to_menu();
}

struct obj_whats_new : Object<obj_whats_new> {
    void create() override {
        set_picture(load_sprite("whats_new/v_0004/banner.png"));
        auto& close = ::create<obj_dlg_btn>(view_box().right - 50, view_box().top + 50, depth - 1);
        close.set({.spr = load_sprite("ui/spr_capthca_close.png"), .callback = go_to_menu});
        auto& play = ::create<obj_dlg_btn>(512, 510, depth - 1);
        play.set({.text = myloc("play_loc"),
                  .spr = load_sprite("ui/button_big.png"),
                  .callback = go_and_see,
                  .color = {0x008000},
                  .text_size = 40,
                  .w_cf = 2});
        // A child touches the new animals first.
        auto& animals = ::create<obj_tap_collider>(room_middle.x, room_middle.y, depth);
        animals.cover(view_box().width(), view_box().height());
        animals.callback = [&play] { answer_touch(play); };
    }
    void step() override {
        if (!global::screen_switch_end || std::exchange(told_, true)) return;
        global::sm->play_file("all_games_new_game", {.voice = true});
    }
    void key(input::Key key) override {
        if (key == input::Key::back) go_to_menu();
    }

  private:
    bool told_ = false;
};

const GameRoom rm_whats_new{"rm_whats_new",
                            {.discovery = "rm_whats_new",
                             .counted_as = "",
                             .is_menu = true,
                             .no_interstitial_after = true,
                             .banner = Banner::none},
                            [] {
                                setup_view();
                                create<obj_whats_new>(room_width / 2, room_height / 2);
                            }};
}
