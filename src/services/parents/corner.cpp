// The parents' corner: sound, music, language, full screen, and links to the maker's pages where there are any. The
// gate guards the way in.
#include "assets/language_room.h"
#include "assets/loaders.h"
#include "assets/music.h"
#include "assets/texts.h"
#include "core/build_rules.h"
#include "core/events.h"
#include "core/navigation.h"
#include "core/platform.h"
#include "core/rooms.h"
#include "core/settings.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/app.h"
#include "framework/looks.h"
#include "framework/props.h"
#include "framework/screen_frame.h"
#include "menus/full_device.h"
#include "menus/menu_screen.h"

#include <fmt/format.h>

namespace {
bool on_ios() { return global::build.is_apples_store; }

struct obj_btn_sound : Object<obj_btn_sound, obj_btn_2> {
    void create() override { show(); }
    void act() override {
        global::sound = !global::sound;
        global::setting.set("sound", int(global::sound));
        show();
        global::sm->_stop_voice();
    }

  private:
    void show() { set_picture(load_sprite(global::sound ? "ui/spr_btn_sound_1.png" : "ui/spr_btn_sound_0.png")); }
};

struct obj_btn_music : Object<obj_btn_music, obj_btn_2> {
    void create() override { show(); }
    void act() override {
        global::music = !global::music;
        global::setting.set("music", int(global::music));
        show();
        if (auto* music = first<obj_music_new>()) music->choose_music();
    }

  private:
    void show() { set_picture(load_sprite(global::music ? "ui/spr_btn_music_1.png" : "ui/spr_btn_music_0.png")); }
};

/// The way out of the full screen for those who have no keys.
struct obj_btn_full_screen : Object<obj_btn_full_screen, obj_btn_2> {
    void step() override {
        Base::step();
        set_picture(
            load_sprite(app::is_full_screen() ? "ui/spr_btn_full_screen_1.png" : "ui/spr_btn_full_screen_0.png"));
    }
    void act() override { app::show_full_screen(!app::is_full_screen()); }
};

struct obj_other_games : Object<obj_other_games, obj_btn> {
    void create() override {
        set_picture(load_sprite("ui/button_vintaro.png"));
        const auto [text, size] = t_other_name();
        caption_ = {text, size, global::buttons_text_color, 150};
    }
    void act() override { platform<StoreService>().open_page_of_maker(MakerPage::other_games); }
    void draw() const override {
        draw_self();
        const double from_middle = 100 - picture().width() / 2;           // the rest of the button is a present
        caption_.draw({x + from_middle * xscale, y - 4, xscale, yscale}); // above the rim
    }

  private:
    Caption caption_;
};

struct obj_hyperlink_button : Object<obj_hyperlink_button, obj_btn> {
    MakerPage link{};

    void init(const std::string& text, MakerPage to) {
        link = to;
        set_picture(text_picture(text, {.size = 20,
                                        .color = 0xb54e08,
                                        .outline = 2.5, // it stands on the meadow
                                        .outline_color = 0xfff8ec,
                                        .language = global::locale}));
        hit_box = Box::around({}, picture().width() + 20, 44); // a line of text is too low for a finger
        var_obj_btn_pixd = 0.05 * 44;
    }
    void act() override {
        send_event("ads_counter", "age_gate", "policy_link");
        platform<StoreService>().open_page_of_maker(link);
    }
};

bool has_page(MakerPage page) { return platform<StoreService>().has_page_of_maker(page); }

void add_links(double y) {
    create<obj_hyperlink_button>(view_point(32.5, 0).x, y, -10)
        .init(scr_daily_rewards_loc("term_of_use"), MakerPage::terms_of_use);
    create<obj_hyperlink_button>(view_point(67.5, 0).x, y, -10)
        .init(scr_daily_rewards_loc("privacy_policy"), MakerPage::privacy_policy);
}

void put_families_on_the_meadow() {
    struct Member {
        std::string_view animal;
        Point feet;
        double size;
    };
    for (const Member& one :
         {Member{"cow", {300, 416}, 1}, {"cow", {472, 432}, 0.55}, {"cat", {776, 422}, 1}, {"cat", {640, 436}, 0.55}}) {
        auto& figure = put_decor(load_sprite(fmt::format("ui/parents/{}.json", one.animal)), one.feet, 0);
        figure.xscale = figure.yscale = one.size;
        out_of_step(figure);
    }
}

/// Lets the bushes open first, or the panel would stand in front of their leaves.
struct obj_full_device_to_come : Object<obj_full_device_to_come> {
    void step() override {
        if (!global::screen_switch_end) return;
        destroy(*this);
        tell_of_full_device();
    }
};

/// Not after a visit to the languages, since that belongs to the same visit.
void greet() {
    const auto* music = first<obj_music_new>();
    const Room* before = music ? music->pre_room : nullptr;
    if (before && (before->name == "rm_lang" || before->name == "rm_pc_subs")) return;
    if (!is_device_full()) global::sm->play_file("open_parents_section", {.voice = true}); // the panel would cut it off
    platform<StoreService>().ask_for_rating();
}

const GameRoom rm_pc_subs{
    "rm_pc_subs",
    {.music = RoomMusic::menu,
     .is_menu = true,
     .no_interstitial_after = true,
     .banner = Banner::none,
     .no_downloads = true},
    [] {
        setup_view();
        create<obj_menu_bg>(room_width / 2, room_height / 2).load_include_bg("sprites/bg/rm_parents.png", 0.9);
        put_families_on_the_meadow();
        const bool links = on_ios() && has_page(MakerPage::terms_of_use) && has_page(MakerPage::privacy_policy);
        const bool other_games = has_page(MakerPage::other_games);
        const double row = view_box().bottom - (links ? 95 : 70);
        create<obj_menu_btn_home>(75, 75, -1);
        create<obj_btn_sound>(75, row, -1);
        create<obj_btn_music>(225, row, -1);
        create<obj_btn_langroom>(room_width * (on_ios() && other_games ? 0.43 : 0.5), row, -1);
        create<obj_btn_full_screen>(view_box().right - 75, 75, -1);
        if (other_games) create<obj_other_games>(room_width * 0.87, row, -1);
        if (links) add_links(view_box().bottom - 25);
        greet();
        create<obj_full_device_to_come>(0, 0);
    }};
}
