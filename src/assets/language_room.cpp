// Choosing, fetching and applying a language.
#include "assets/language_room.h"

#include "assets/language_error.h"
#include "assets/loaders.h"
#include "assets/packs.h"
#include "assets/texts.h"
#include "core/developer.h"
#include "core/events.h"
#include "core/navigation.h"
#include "core/rooms.h"
#include "core/settings.h"
#include "core/sounds.h"
#include "core/start.h"
#include "core/view.h"
#include "engine/graphics/draw.h"

#include <algorithm>

namespace {
constexpr double button_scale = 0.86;

const GameRoom rm_lang{"rm_lang",
                       {.music = RoomMusic::menu,
                        .is_menu = true,
                        .no_interstitial_after = true,
                        .banner = Banner::none,
                        .no_downloads = true,
                        .queues_changes = true},
                       [] {
                           setup_view();
                           create<obj_lang_control>(room_width / 2, room_height / 2);
                       }};

struct obj_btn_back : Object<obj_btn_back, obj_btn> {
    void create() override {
        set_picture(load_sprite("ui/spr_next.png"));
        xscale = -1;
    }
    void act() override { first<obj_lang_control>()->go_back(); }
};

/// Languages that can be heard now come first, and before them all the one that is most likely meant.
std::vector<std::string_view> languages_in_order() {
    std::vector<std::string_view> codes(global::lang_list.begin(), global::lang_list.end());
    std::ranges::stable_partition(codes, is_language_ready);
    const std::string_view meant = !global::show_lang_sel         ? global::locale
                                   : !global::loc_to_pend.empty() ? global::loc_to_pend
                                                                  : check_locale();
    if (const auto found = std::ranges::find(codes, meant); found != codes.end())
        std::rotate(codes.begin(), found, found + 1);
    return codes;
}
}

void tell_language_step(std::string_view stage, std::string_view action, std::string_view value) {
    if (!global::show_lang_sel) return;
    const std::string attempt = "locale_try_" + std::to_string(global::start);
    const auto known = check_locale().empty() ? "no_locale" : "have_locale";
    if (value.empty())
        send_event("other", attempt, known, stage, action);
    else
        send_event("other", attempt, known, stage, action, value);
}

// --- the room ---------------------------------------------------------------------------------------------------

void obj_lang_control::create() {
    set_picture(load_sprite("sprites/bg/rm_pc.png"));
    xscale = yscale = 0.9;
    ::create<obj_langsel>(0, 0, -1);
    if (!global::show_lang_sel) ::create<obj_btn_back>(75, 75, -1);
}
void obj_lang_control::key(input::Key key) {
    if (key != input::Key::back || global::show_lang_sel || !global::screen_switch_end) return;
    if (auto* ok = first<obj_btn_ok>())
        ok->act();
    else
        go_back();
}
void obj_lang_control::go_back() {
    if (!global::screen_switch_end || exists<obj_load_error>()) return;
    if (first<obj_langsel>()->loading()) return restart_room();
    const Room* corner = find_room("rm_pc_subs");
    if (!corner) corner = &main_menu();
    if (corner) room_goto_ext(*corner);
}

// --- the list and the download ----------------------------------------------------------------------------------

void obj_langsel::create() {
    pending_loc = global::loc_to_pend;
    empty_ = load_sprite("menu/lang/spr_progressbar_0.png");
    full_ = load_sprite("menu/lang/spr_progressbar_1.png");
    plate_ = load_sprite("ui/button_big.png");
    alarm[begin] = 10;
}

void obj_langsel::on_alarm(int which) {
    switch (which) {
    case begin:
        if (global::show_lang_sel)
            choose_by_itself();
        else
            alarm[list] = 5;
        return;
    case list: return show_list();
    case time_out:
        if (loading_) fail(2);
        return;
    case error:
        if (!exists<obj_load_error>()) ::create<obj_load_error>(room_width / 2, 288, -10);
        return;
    }
}

void obj_langsel::choose_by_itself() {
    if (pending_loc.empty()) pending_loc = check_locale();
    if (pending_loc.empty()) {
        tell_language_step("locale", device::facts().language);
        alarm[list] = 5;
    } else if (pending_loc == "en") {
        send_event("other", "locale_try_" + std::to_string(global::start), "en_locale");
        apply();
    } else {
        fetch();
    }
}

/// Asking for the list means giving up on a language that was still being fetched.
void obj_langsel::give_up() {
    remote_assets().cancel(std::exchange(request_, 0));
    loading_ = false;
    alarm[time_out] = alarm[error] = -1;
}

void obj_langsel::show_list() {
    give_up();
    tell_language_step("lang_room", "enter");
    int place = 0;
    for (const std::string_view code : languages_in_order()) {
        const double column = place / 5, row = place % 5;
        auto& button = ::create<obj_btn_lang>(235 + column * 232 * button_scale, 145 + row * 101 * button_scale, -2);
        button.set(code, place == 0 && global::show_lang_sel);
        ++place;
    }
}

void obj_langsel::fetch() {
    give_up();
    text_ = {t_load(pending_loc), 32, global::buttons_text_color, 600, pending_loc};
    destroy_all<obj_btn_lang>();
    tell_language_step("download_room", "enter_download");
    disk_trouble_.clear();
    request_ = remote_assets().download("langs/" + pending_loc);
    loading_ = true;
    alarm[time_out] = 60 * second;
}

void obj_langsel::fail(int steps) {
    loading_ = false;
    alarm[error] = steps;
}

void obj_langsel::step() {
    if (!request_) return;
    const PackProgress now = remote_assets().progress(request_);
    progress_.step(now.total_size > 0 ? now.downloaded_size / now.total_size : 0);
    if (now.state == PackState::running) return;
    request_ = 0;
    const std::string pack = "langs/" + pending_loc;
    if (now.no_room) {
        const double bytes = remote_assets().lacking(std::array<std::string_view, 1>{pack});
        disk_trouble_ = t_no_room(std::max(1.0, bytes), pending_loc);
    }
    if (now.cannot_write) disk_trouble_ = t_cannot_write(pending_loc);
    if (now.state == PackState::complete)
        apply();
    else
        fail(5);
}

/// For developers: space makes the download fail.
void obj_langsel::key(input::Key pressed) {
    if (loading_ && developer_key(pressed) == ' ') fail(5);
}

void obj_langsel::apply() {
    const bool at_start = global::show_lang_sel;
    if (pending_loc != "en") tell_language_step("download_room", "download_complete");
    if (pending_loc != global::locale) global::hello = false;
    give_up();
    destroy_all<obj_load_error>(); // or it might try again while the bushes close

    global::locale = pending_loc;
    global::show_lang_sel = false;
    ++global::start_language;
    global::setting.set("lang", pending_loc);
    global::sm->_stop_voice();

    const Room* next = at_start ? room_after_languages() : find_room("rm_pc_subs");
    if (!next) next = &main_menu();
    if (next) room_goto_ext(*next);
}

void obj_langsel::draw() const {
    if (!loading_) return;
    draw_nine_slice(plate_, Box::around({room_width / 2, 245}, 660, 190), {40, 40, 40, 39});
    text_.draw({room_width / 2, room_height * 0.35});
    draw_progress(empty_, full_, progress_.share(), {(room_width - empty_.width()) / 2, 260});
}

// --- a language -------------------------------------------------------------------------------------------------

void obj_btn_lang::set(std::string_view code, bool is_suggested) {
    loc = code;
    suggested = is_suggested;
    load = is_language_ready(code);
    set_picture(load_sprite("ui/button_big.png"));
    no_net_ = load_sprite("menu/lang/spr_nowifi.png");
    missing_ = load_sprite("menu/lang/spr_dl.png");
    current_ = load_sprite("menu/lang/spr_sl.png");
    const auto [name, size] = t_lang(code);
    caption_ = {name, size, global::buttons_text_color, width() * 0.95, loc};
    xscale = yscale = suggested ? button_scale * 1.06 : button_scale;
}

void obj_btn_lang::act() {
    if (exists<obj_load_error>()) return;
    tell_language_step("lang_room", "press_lang", loc);
    auto& list = *first<obj_langsel>();
    list.pending_loc = loc;
    if (load)
        list.apply();
    else
        list.fetch();
}

void obj_btn_lang::step() {
    Base::step();
    glow_ = glow_ + 0.02 < 1 ? glow_ + 0.02 : 0;
}

void obj_btn_lang::draw() const {
    if (suggested) {
        const double strength = (std::cos(2 * std::numbers::pi * glow_) + 1) / 2;
        draw_picture(picture(), 0, {x, y, xscale * 1.06, yscale * 1.14}, {global::buttons_text_color, strength});
    }
    const bool is_current = loc == global::locale, has_mark = is_current || !load;
    const Placement name{has_mark ? x - 8 * xscale : x, y, xscale, yscale};
    if (!load && !device::facts().online) {
        ShaderScope gray("shd_desaturateL");
        draw_self();
        caption_.draw(name);
        draw_picture(no_net_, 0, {x, y, xscale * 0.7, yscale * 0.7}, {white, 0.6});
        return;
    }
    draw_self();
    caption_.draw(name);
    // Two marks are drawn smaller, so that both fit on the button.
    const bool both = is_current && !load;
    const double aside = both ? 13 * yscale : 0, size = both ? 0.65 : 1;
    if (!load) draw_picture(missing_, 0, {x + 88 * xscale, y + aside, size * xscale, size * yscale});
    if (is_current) draw_picture(current_, 0, {x + 88 * xscale, y - aside, size * xscale, size * yscale});
}

void obj_btn_langroom::create() {
    set_picture(load_sprite("ui/button_big.png"));
    const auto [name, size] = t_lang(global::locale);
    name_ = {name, size, global::buttons_text_color, width() * 0.95};
}
void obj_btn_langroom::act() { room_goto_ext(rm_lang); }
void obj_btn_langroom::draw() const {
    draw_self();
    name_.draw({x, y - 4 * yscale, xscale, yscale}); // in the middle of its face, above the rim
}
