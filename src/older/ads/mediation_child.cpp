// When the earlier service shows an advert, and the two rooms that it knows.
#include "older/ads/mediation_child.h"

#include "assets/loaders.h"
#include "assets/music.h"
#include "core/navigation.h"
#include "core/platform.h"
#include "core/settings.h"
#include "engine/sound/sound.h"
#include "framework/screen_frame.h"
#include "menus/menu_screen.h"
#include "older/older_room.h"
#include "services/mediation.h"

namespace {

// Shows banners and full-screen adverts in two rooms that lead to each other. Alarms do the
// timing: on_alarm() asks the service for something, and message() takes its answer and sets the
// next alarm. The button gives show_interstitial() the change of room as a callback, which
// interstitial_over() runs once the advert closes, fails or takes too long.
struct AdRoom {
    std::string_view name, next;
    Banner banner;
};
constexpr AdRoom ads_list[] = {{"rm_parental", "rm_menu", Banner::left_top},
                               {"rm_menu", "rm_parental", Banner::middle_bottom}};
// Null for no room as well as for a room outside the table. The button and place() use the result
// unchecked, so they depend on being in one of the two rooms.
const AdRoom* ad_room(const Room* room) {
    const auto row = std::ranges::find_if(ads_list, [&](const AdRoom& one) { return room && one.name == room->name; });
    return row == std::end(ads_list) ? nullptr : row;
}

/// Goes to the other of the two rooms, with an advert in between.
struct obj_btn_next_ad_room : Object<obj_btn_next_ad_room, obj_btn> {
    void create() override { set_picture(load_sprite("ui/spr_next.png")); }
    void act() override {
        const Room* next = find_room(ad_room(current_room())->next);
        first<mediation_child>()->show_interstitial([next] { room_goto_ext(*next); });
    }
};

void set_up() {
    set_older_scene();
    create<obj_btn_next_ad_room>(room_width / 2, room_height / 2, -1);
    create<mediation_child>(0, 0);
}
const GameRoom rm_parental{"rm_parental", older_facts(), set_up};
const GameRoom rm_menu{"rm_menu", older_facts(), set_up};
}

void mediation_child::create() {
    alarm[add_banner] = 5 * second;
    alarm[load_inter] = 30 * second;
}

void mediation_child::room_start(bool) {
    // Undone in room_end().
    deactivate_all<obj_mediation>();
    const auto* keeper = first<obj_music_new>();
    // Between the two rooms the banner returns almost at once; coming from elsewhere it waits for
    // 40.
    alarm[place_banner] = keeper && ad_room(keeper->pre_room) ? 1 : 40;
}
void mediation_child::room_end(bool) {
    platform<AdService>().show_banner(false);
    // This alarm runs only while an advert is open and the sound is paused. interstitial_over()
    // stops it before the callback changes the room.
    if (alarm[give_up] >= 0) sound::resume_all(); // an open advert ends with the room
    activate_all<obj_mediation>();
}

void mediation_child::on_alarm(int which) {
    auto& ads = platform<AdService>();
    switch (which) {
    case add_banner:
        if (global::ad) ads.add_banner();
        return;
    case place_banner: return place();
    case load_inter:
        if (global::ad) ads.load_interstitial();
        return;
    case spacing_over: time_inter_ = true; return;
    case give_up: return interstitial_over();
    }
}

void mediation_child::place() {
    auto& ads = platform<AdService>();
    if (!global::ad) return;
    if (!ads.has_banner()) {
        // An alarm that is already running is left alone, so the 15 seconds after a failed load
        // are not cut short.
        if (alarm[add_banner] < 0) alarm[add_banner] = 1;
        return;
    }
    const Banner place = ad_room(current_room())->banner;
    make_room_for_banner(place);
    ads.place_banner(place);
    ads.show_banner(true);
}
void mediation_child::show_interstitial(std::function<void()> then) {
    // Needs adverts switched on, the pause since the last one over and one loaded. Otherwise the
    // child goes on at once, and if none was loaded, loading is tried again in 2 seconds.
    if (!global::ad || !time_inter_ || !int_load_) {
        if (!int_load_) alarm[load_inter] = 2 * second;
        return then();
    }
    callback_ = std::move(then);
    // Cleared together, so the next one needs both a new load and the 30 seconds that begin when
    // this one is over.
    time_inter_ = int_load_ = false;
    // In case no answer ever comes; without it the game would stay silent and the callback would
    // wait forever.
    alarm[give_up] = 60 * second;
    sound::pause_all();
    platform<AdService>().show_interstitial();
}

/// Whatever happened to the advert, the game goes on.
void mediation_child::interstitial_over() {
    alarm[give_up] = -1;
    alarm[load_inter] = 2 * second;
    alarm[spacing_over] = 30 * second;
    sound::resume_all();
    // Emptied before the call, so if the end is reported again, the room is not changed a second
    // time.
    if (const auto then = std::exchange(callback_, {})) then();
}

void mediation_child::draw_screen() const { draw_banner_frame(); }

void mediation_child::message(const device::Message& message) {
    if (message.service != "ads") return;
    const bool success = message.data["sta"].number() == 1;
    if (message.what == "banner load") {
        alarm[success ? place_banner : add_banner] = success ? 10 : 15 * second;
    } else if (message.what == "inter load") {
        int_load_ = success;
        if (!success) alarm[load_inter] = 15 * second;
    } else if (message.what == "inter close" || (message.what == "inter show" && !success)) {
        // A successful "inter show" is not the end: the advert is open then, and its closing is
        // still to come.
        interstitial_over();
    }
}
