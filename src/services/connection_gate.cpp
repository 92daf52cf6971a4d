// When the gate appears, how its bar fills, and the ways out of it.
#include "services/connection_gate.h"

#include "assets/download_panels.h"
#include "assets/loaders.h"
#include "assets/texts.h"
#include "core/at_start.h"
#include "core/build_rules.h"
#include "core/navigation.h"
#include "core/remote.h"
#include "core/rooms.h"
#include "core/settings.h"
#include "core/view.h"
#include "engine/graphics/draw.h"

namespace {

const GameRoom rm_fake_load{"rm_fake_load",
                            {.discovery = "rm_fake_load",
                             .counted_as = "",
                             .music = RoomMusic::unchanged,
                             .banner = Banner::none,
                             .is_pause = true},
                            [] {
                                setup_view();
                                create<obj_game_internet_requirer>(room_middle.x, room_middle.y, -10000);
                            }};

/// Lets the bushes open first.
struct obj_gate_to_come : Object<obj_gate_to_come> {
    void step() override {
        const auto* bushes = first<obj_screan_switcher>();
        if (bushes && bushes->swetching()) return;
        destroy(*this);
        pause_window(&rm_fake_load);
    }
};

const AtStart comes_before_games{[] {
    world::after_rooms([] {
        if (!std::exchange(global::create_internet_requierer, false)) return;
        const bool asked_for = global::play_with_internet_test == 1 && global::build.may_need_connection;
        if (asked_for) create<obj_gate_to_come>(0, 0);
    });
}};

/// Only adverts need a connection.
bool is_connected() { return !global::ad || device::facts().online; }
}

void obj_game_internet_requirer::create() {
    mt_global = true;
    panel_ = load_sprite("ui/subs_panel_d.png");
    sign_ = load_sprite("menu/lang/spr_nowifi.png");
    empty_ = load_sprite("menu/lang/spr_progressbar_0.png"), full_ = load_sprite("menu/lang/spr_progressbar_1.png");
    text_ = {myloc("internet_to_play"), 26, global::buttons_text_color, 0.75 * panel_.width()};

    const int chance = 90 - 20 * global::game_internet_requirer_chance_cnt++;
    can_load_game_ = !global::ad || random_real(0, 100) <= chance;
    const double load_time = !global::ad ? 1 : random_real(2, 5) + (can_load_game_ ? random_real(3, 5) : 0);
    prg_spd_ = 1 / (load_time * second);
    prg_stop_value_ = random_real(0.45, 0.57);
    sound::pause_all();
}

void obj_game_internet_requirer::step() {
    if (loading) fill();
    if (check_off_-- != 0) return;
    if (is_connected())
        retry();
    else
        check_off_ = 3 * second;
}

void obj_game_internet_requirer::fill() {
    if (can_load_game_ || prg <= prg_stop_value_) {
        prg += prg_spd_;
    } else if (is_connected()) {
        prg_spd_ *= 2.5;
        prg += 3 * prg_spd_;
    } else if (--off_time_ <= 0) {
        return stop();
    }
    prg = std::min(prg, 1.0);
    if (prg < 1) return;
    loading = false;
    leave_pause();
}

void obj_game_internet_requirer::stop() {
    loading = false;
    error = true;
    check_off_ = 3 * second;
    const auto add = [&](double px, double py, std::string_view picture, auto does) {
        ::create<obj_dlg_btn>(px, py, depth - 1).set({.spr = load_sprite(picture), .callback = does});
    };
    add(panel().right - 25, panel().top + 25, "ui/spr_capthca_close.png", [this] { close(); });
    add(612, panel().bottom - 90, "ui/home_button.png", [this] { close(); });
    add(412, panel().bottom - 90, "ui/retry.png", [this] { retry(); });
}

void obj_game_internet_requirer::retry() {
    off_time_ = 30;
    loading = true;
    error = false;
    destroy_all<obj_dlg_btn>();
}

void obj_game_internet_requirer::close() {
    error = false;
    leave_pause(go_back_to_menu);
}
void obj_game_internet_requirer::global_press() {
    if (error && !panel().grown(30).has(finger())) close();
}
void obj_game_internet_requirer::room_end(bool) {
    sound::resume_all();
    global::bg_ads = {};
}

Box obj_game_internet_requirer::panel() const { return Box::around(room_middle, panel_.width(), panel_.height()); }

void obj_game_internet_requirer::draw() const {
    draw_stretched(global::bg_ads, 0, view_box());
    if (!error) return draw_progress(empty_, full_, prg, {room_middle.x - empty_.width() / 2, 260});
    draw_picture(panel_, 0, {room_middle.x, room_middle.y});
    draw_picture(sign_, 0, {room_middle.x, panel().top + 80});
    text_.draw({room_middle.x, room_middle.y - 25});
}
