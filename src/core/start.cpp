// From the logo to the first room.
#include "core/start.h"

#include "core/animals.h"
#include "core/build_rules.h"
#include "core/developer.h"
#include "core/housekeeping.h"
#include "core/navigation.h"
#include "core/records.h"
#include "core/rooms.h"
#include "core/service.h"
#include "core/settings.h"
#include "core/view.h"
#include "engine/app.h"
#include "engine/graphics/draw.h"
#include "engine/system/files.h"
#include "engine/system/log.h"

namespace {

const GameRoom start_room{
    "rm_start",
    {.music = RoomMusic::unchanged, .no_interstitial_after = true, .banner = Banner::none, .no_downloads = true},
    [] {
        setup_view();
        create<obj_start>(room_width / 2, room_height / 2);
    }};

const Service<obj_start_async_handler> hears_links{{.begins = Begins::with_logo}};
const Service<obj_push_reciver> hears_notifications{{.begins = Begins::with_logo}};
const Service<obj_variable_stash> keeps_house{{.begins = Begins::with_records}};
const Service<obj_mtPool> hands_out_touches;
const Service<obj_powersave> saves_power;
const Service<obj_screan_switcher> changes_rooms{{.depth = -14999}};

/// Players who had the game before the fourth place was added are shown it once, unless they already know its spider.
const Room* news_of_the_update() {
    constexpr auto due = "what_new__update_0004";
    const Room* news = find_room("rm_whats_new");
    const Animal* spider = get_stc_by_animal_name("spider");
    if (!news || global::setting.number(due) != 1 || !is_pack_present(*spider) || !is_unlocked(*spider)) return nullptr;
    if (global::discovered_struct.check_discover("spider", false)) return nullptr;
    global::setting.set(due, 0);
    return news;
}

const Room* first_room() {
    const Room* languages = find_room("rm_lang");
    if (global::show_lang_sel && languages) return languages;
    if (const Room* news = news_of_the_update()) return news;
    const Room* gift = find_room("rm_dr_run_gift");
    if (global::pig_push == 2 && !global::pig_gift_button_time_struct.data.taked_today && gift) return gift;
    return &main_menu();
}
}
const Room* room_after_languages() {
    const Room* news = news_of_the_update();
    return news ? news : &main_menu();
}
const Room& rm_start = start_room;

void obj_start::create() {
    global::remote_init = global::need_to_season_room = false;
    global::pig_push = -1;
    set_picture(load_picture("sprites/logo/logo.json"));
    skeleton().play(has_skeleton() && !skeleton().animations().empty() ? skeleton().animations().front() : "logo");
    skeleton().hold_at_end(true);
    // Only android copies its packaged files first, and reports when that is done.
    assets_ready_ = !global::build.copies_files_first;
    begin_services(Begins::with_logo);
    if (is_developer()) {
        make_services();
        alarm[route] = 1;
    } else if (files::exists("sound/snd_start_logo.ogg")) {
        jingle_ = sound::play("sound/snd_start_logo.ogg");
    }
}

void obj_start::animation_end(std::string_view, int) {
    if (std::exchange(logo_over_, true)) return;
    if (assets_ready_) return make_services();
    alarm[copied_by_now] = 60 * second;
}

void obj_start::message(const device::Message& message) {
    if (message.service == "assets") go_on(); // "copied" or "failed": then it goes on with what is there
}

void obj_start::go_on() {
    if (std::exchange(assets_ready_, true)) return;
    first_copy_ = !files::save_exists("first_start.txt");
    if (first_copy_) files::write_save("first_start.txt", "kek"); // any text will do
    if (logo_over_) make_services();
}

void obj_start::make_services() {
    if (std::exchange(made_, true)) return;
    startup_set();
    for (const Begins next : {Begins::with_sounds, Begins::with_records, Begins::with_game}) begin_services(next);
    alarm[pause] = first_copy_ ? 3 * second : 10;
}

void obj_start::step() {
    if (global::remote_init && logo_over_ && alarm[route] > 2) alarm[route] = 1;
}

void obj_start::on_alarm(int which) {
    if (which == pause) {
        if (alarm[route] < 0) alarm[route] = first_copy_ && !global::remote_init ? 3 * second : 10;
        return;
    }
    if (which == copied_by_now) return go_on(); // no message came, and no child should wait longer
    begin_services(Begins::with_first_room);
    sound::stop(jingle_);
    if (const Room* room = first_room())
        room_goto_ext(*room);
    else
        log_book::fault("there is no room to begin with");
}

void obj_start::draw() const {
    draw_box(view_box(), {white});
    draw_self();
}

void obj_start_async_handler::message(const device::Message& message) {
    if (message.service != "links") return;
    log_book::note("link = " + message.what);
    // A child that is already playing is not led away, now or later.
    if (current_room() != &rm_start && current_room() != &main_menu()) return;
    const auto event = message.what.rfind("event_");
    global::need_to_season_room |= event != std::string::npos && message.what.substr(event + 6) == "season/";
}

void obj_push_reciver::message(const device::Message& message) {
    if (message.service != "notifications" || message.data["push_id"].text() != "pig_push") return;
    global::pig_push = current_room() == &rm_start ? 2 : 1;
}

void obj_powersave::create() {
    persistent = true;
    mt_global = true;
    stay_awake();
}
void obj_powersave::step() {
    ++untouched_;
    app::be_calm(untouched_ > 10 * second && !is_held() && room_facts().is_menu);
}
void obj_powersave::stay_awake() {
    untouched_ = 0;
    device::keep_awake(true);
    alarm[0] = 120 * second;
}
void obj_powersave::on_alarm(int) {
    device::keep_awake(false);
    alarm[0] = 120 * second;
}
