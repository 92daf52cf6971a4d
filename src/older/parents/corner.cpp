// The earlier parents' corner: a panel with switches for sound and music, which depend on each other.
#include "assets/loaders.h"
#include "assets/music.h"
#include "assets/texts.h"
#include "core/dialogs.h"
#include "core/navigation.h"
#include "core/platform.h"
#include "core/rooms.h"
#include "core/settings.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "framework/screen_frame.h"
#include "menus/menu_screen.h"

namespace {
// Shows a panel of labelled buttons and keeps the sound and music settings consistent. A tap on
// either switch works out both new values and hands them to switch_to(), which stores them,
// redraws both buttons and informs the music keeper. The music button also remembers the child's
// or parent's last wish for music, so that switching the sound off and on brings it back. The room
// fits the view, creates the panel, which creates its buttons, and finally may ask for a rating.
constexpr Color buttons_text_color_purp{0x802fc0};

/// A button with a sign on the left and its purpose written beside it.
struct obj_labelled_btn : Object<obj_labelled_btn, obj_btn> {
    void label(const std::string& text) {
        text_ = text_picture(text, {.size = 23, .language = global::locale});
        // Long words are shrunk to 130 units, short ones are left alone: a width of 200 gives
        // 0.65, a width of 100 gives 1. The inner max avoids dividing by zero when the text is
        // empty.
        size_ = std::min(1.0, 130 / std::max(text_.width(), 1.0));
    }
    void draw() const override {
        draw_self();
        // Offset and size follow the button's scale, so the text stays in place beside the sign if
        // the button is resized.
        draw_picture(text_, 0, {x + 20 * xscale, y - 3 * yscale, size_ * xscale, size_ * yscale},
                     {global::buttons_text_color});
    }

  private:
    Picture text_;
    double size_ = 1;
};

struct obj_btnMusic : Object<obj_btnMusic, obj_labelled_btn> {
    bool save = global::music; // the setting that the sound switch restores

    void create() override { label(myloc("music")), show(); }
    void show() { set_picture(load_sprite(global::music ? "ui/bnt_music_1.png" : "ui/bnt_music_0.png")); }
    void act() override;
};

struct obj_btnSound : Object<obj_btnSound, obj_labelled_btn> {
    void create() override { label(myloc("sound")), show(); }
    void show() { set_picture(load_sprite(global::sound ? "ui/btn_sound_1.png" : "ui/btn_sound_0.png")); }
    void act() override;
};

void switch_to(bool sound, bool music) {
    // The globals have to change first, because both show() calls choose their picture by them.
    // Both buttons must exist, while the music keeper may be absent.
    global::sound = sound, global::music = music;
    global::setting.set("sound", int(sound));
    global::setting.set("music", int(music));
    first<obj_btnSound>()->show();
    first<obj_btnMusic>()->show();
    if (auto* keeper = first<obj_music_new>()) keeper->choose_music();
}

/// Without sound there is no music.
void obj_btnSound::act() {
    const bool on = !global::sound;
    // Music that was on goes off with the sound, but save stays true, so the next tap restores it.
    // If music had been switched off by its own button, save is false and it stays off.
    switch_to(on, on && first<obj_btnMusic>()->save);
    global::sm->_stop_voice();
}
void obj_btnMusic::act() {
    save = !global::music;
    // Asking for music while the sound is off switches both on. Switching music off leaves the
    // sound as it is. So music is never passed as on without sound.
    switch_to(global::sound || save, save);
}

struct obj_lang_menu : Object<obj_lang_menu, obj_labelled_btn> {
    void create() override {
        set_picture(load_sprite("ui/btn_lang.png"));
        label(t_lang(global::locale).text);
    }
    void act() override { room_goto_ext(*find_room("rm_lang")); }
};

struct obj_btnOther : Object<obj_btnOther, obj_labelled_btn> {
    void create() override {
        set_picture(load_sprite("ui/btn_other_games.png"));
        label(myloc("other_games"));
    }
    void act() override { platform<StoreService>().open_page_of_maker(MakerPage::other_games); }
};

struct obj_btnBackParental : Object<obj_btnBackParental, obj_menu_btn_home> {};

struct obj_parental_control : Object<obj_parental_control> {
    void create() override {
        set_picture(load_sprite("ui/panel_btn.png"));
        heading_ = {myloc("settings"), 36, buttons_text_color_purp, 300};
        ::create<obj_btnBackParental>(view_box().left + 70, view_box().top + 70, -3);
        ::create<obj_btnSound>(320, 190, -3);
        ::create<obj_btnMusic>(320, 270, -3);
        ::create<obj_lang_menu>(320, 350, -3);
        ::create<obj_btnOther>(320, 430, -3);
    }
    void draw() const override {
        draw_self();
        heading_.draw({x, 120});
    }

  private:
    Caption heading_;
};

/// Not for someone who only went to choose a language.
void ask_for_rating() {
    // Without a keeper or an earlier room there is nothing to rule the question out, so it is
    // asked.
    const auto* keeper = first<obj_music_new>();
    const Room* before = keeper ? keeper->pre_room : nullptr;
    if (before && (before->name == "rm_lang" || before->name == "rm_pc")) return;
    platform<StoreService>().ask_for_rating();
}

const GameRoom rm_pc{"rm_pc",
                     {.music = RoomMusic::menu,
                      .is_menu = true,
                      .no_interstitial_after = true,
                      .banner = Banner::none,
                      .no_downloads = true},
                     [] {
                         // Has to come first, since the panel places its Home button by
                         // view_box().
                         setup_view();
                         create<obj_menu_bg>(room_width / 2, room_height / 2).load_include_bg("ui/blur_bg.png");
                         create<obj_parental_control>(320, 287);
                         ask_for_rating();
                     }};
}
