// What a failed language offers.
#include "assets/language_error.h"

#include "assets/language_room.h"
#include "assets/loaders.h"
#include "assets/texts.h"
#include "core/settings.h"
#include "core/sounds.h"
#include "engine/graphics/draw.h"

namespace {
constexpr double wide = 440, high = 88; // the three buttons

std::string voice_of(std::string_view code) { return std::string(code) + "/language_download"; }

std::string with_line_breaks(std::string text) {
    std::ranges::replace(text, '#', '\n');
    return text;
}
}

void obj_load_error::create() {
    Base::create();
    set_picture(load_sprite("ui/mid_frame.png"));
    cloud_ = load_sprite("menu/lang/spr_connerror.png");
    code_ = first<obj_langsel>()->pending_loc;
    alarm[check] = 5 * second;
    if (global::show_lang_sel) {
        tell_language_step("download_room", "download_error");
        tell_language_step("error_room", "enter");
        tell_language_step("error_room", "count", std::to_string(++global::error_count));
    }
    disk_trouble_ = first<obj_langsel>()->disk_trouble();
    const std::string& what = disk_trouble_.empty() ? t_conn_error(code_) : disk_trouble_;
    message_ = {what, 24, global::buttons_text_color, width() * 0.7, code_};
    if (!global::show_lang_sel)
        offer_to_begin_anew();
    else if (global::show_all_langs)
        alarm[choices] = 5 * second;
    else
        offer_choices();
    backdrop->outside = [this] {
        if (global::show_lang_sel)
            offer_choices();
        else
            restart_room();
    };
    if (disk_trouble_.empty()) global::sm->play_file(voice_of(code_), {.voice = true}); // it speaks of the connection
}

void obj_load_error::destroyed() {
    Base::destroyed();
    destroy_all<obj_btn_retry>();
    destroy_all<obj_btn_ok>();
    global::sm->_stop(voice_of(code_));
}

void obj_load_error::offer_to_begin_anew() {
    auto& ok = ::create<obj_btn_ok>(x, 398, depth - 1); // away from the panel's rim
    const auto [text, size] = t_ok(code_);
    ok.caption = {text, size, global::buttons_text_color, ok.picture().width() * 0.95, code_};
    ok.callback = restart_room;
    if (disk_trouble_.empty()) ok.press_itself_after(8);
}

void obj_load_error::offer_choices() {
    if (std::exchange(choices_, true)) return;
    alarm[choices] = -1;
    global::show_all_langs = false;
    destroy_all<obj_btn_lang>();

    const auto [message, again, english, other] = t_alternative_lang_err(code_);
    message_ = {with_line_breaks(message), 24 * 1.2, global::buttons_text_color, width() * 0.9, code_};
    if (!disk_trouble_.empty()) message_ = {disk_trouble_, 22, global::buttons_text_color, width() * 0.9, code_};
    const std::string texts[] = {again + "\n" + t_lang(code_).text, english, other};
    for (int n = 0; n < 3; ++n) {
        auto& button = ::create<obj_btn_retry>(x, bounds().top + 140 + n * 102, depth - 1);
        button.state = obj_btn_retry::State(n);
        button.caption = {with_line_breaks(texts[n]), 22, global::buttons_text_color, wide * 0.85, code_};
    }
}

void obj_load_error::on_alarm(int which) {
    switch (which) {
    case check:
        if (device::facts().online)
            alarm[retry] = 4 * second;
        else
            alarm[check] = 5 * second;
        return;
    case retry:
        for (auto& button : all<obj_btn_retry>())
            if (button.state == obj_btn_retry::retry) return button.act();
        if (disk_trouble_.empty()) return;
        if (auto& list = *first<obj_langsel>(); !list.loading()) list.fetch(); // behind this panel
        alarm[check] = 5 * second;
        return;
    case choices: return offer_choices();
    }
}

void obj_load_error::draw() const {
    if (choices_) {
        draw_self();
        return message_.draw({x, bounds().top + 55});
    }
    draw_picture(picture(), 0, {x, y, 0.78, 0.78});
    if (!disk_trouble_.empty()) return message_.draw({x, y - 40});
    draw_picture(cloud_, 0, {x, y});
    message_.draw({x, 156});
}

void obj_btn_retry::create() {
    set_picture(load_sprite("ui/button_big.png"));
    hit_box = Box::around({}, wide, high);
}
void obj_btn_retry::act() {
    constexpr std::string_view reports[] = {"press_retry", "press_play_english", "press_other"};
    tell_language_step("error_room", reports[state]);
    destroy_all<obj_load_error>(); // and this button with it
    auto& list = *first<obj_langsel>();
    if (state == retry) {
        destroy_all<obj_btn_lang>();
        list.choose_by_itself();
    } else if (state == play_english) {
        list.pending_loc = "en";
        list.apply();
    } else {
        global::show_all_langs = true;
        list.show_list();
    }
}
void obj_btn_retry::draw() const {
    draw_nine_slice(picture(), Box::around(place(), wide * xscale, high * yscale), {40, 40, 40, 39});
    caption.draw({x, y - 4, xscale, yscale}); // in the middle of its face, above the rim
}
