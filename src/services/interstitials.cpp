// When a full-screen advert shows. The cover that hides the game while it waits for one always goes away again.
#include "core/events.h"
#include "core/housekeeping.h"
#include "core/navigation.h"
#include "core/platform.h"
#include "core/remote.h"
#include "core/settings.h"
#include "engine/sound/sound.h"
#include "services/mediation.h"

namespace {
constexpr int delay_between = 30 * second;
constexpr int longest_show = 60 * second; // after that, the service must have forgotten to say that it is over
constexpr double day = 24 * 3600;         // seconds

void uncover() {
    if (auto* switcher = first<obj_screan_switcher>()) switcher->uncover();
}
}

bool obj_mediation::interstitial_due(const Room& to, const Room& from) const {
    if (!global::ad || !facts(to).interstitial_before || facts(from).no_interstitial_after) return false;
    if (global::inter_only_loyal && global::inter_loyal_map.data.inter_disable) return false;
    return int_loaded_ && int_timer_ && global::inter_number_for_event_ab < global::inter_limit_count;
}

void obj_mediation::room_start(bool) {
    if (!global::ad) {
        platform<AdService>().remove_banner();
        return uncover();
    }
    banner_hidden_ = false;
    place_banner();
    const Room& here = *current_room();
    const bool wanted = !std::exchange(global::dont_show_inter, false) && room_pre_;
    if (wanted && interstitial_due(here, *room_pre_)) return start_interstitial();
    if (facts(here).interstitial_before && !int_loaded_ && alarm[load_inter] < 0) alarm[load_inter] = 10;
    uncover();
}

void obj_mediation::room_end(bool held) {
    if (!held) room_pre_ = current_room();
}

void obj_mediation::start_interstitial() {
    ++global::inter_number_for_event_ab;
    int_loaded_ = int_timer_ = false;
    alarm[give_up] = longest_show;
    sound::pause_all();
    send_event("ads_counter", "before_inter", inter_number_);
    send_event("ads_counter", "before_inter", "tick");
    if (global::inter_only_loyal) {
        global::inter_loyal_map.data.show_time = device::now();
        global::inter_loyal_map.save();
    }
    platform<AdService>().show_interstitial();
}

void obj_mediation::interstitial_loaded(bool success) {
    int_loaded_ = success;
    if (success) return;
    if (device::facts().online) send_event("ads_counter", "no_fill ", "inter"); // with its blank, too
    alarm[load_inter] = 15 * second;
}

void obj_mediation::interstitial_over(bool shown) {
    if (shown) {
        send_event("ads_counter", "after_inter", inter_number_++);
        send_event("ads_counter", "after_inter", "tick");
        check_loyalty();
    }
    int_loaded_ = false;
    alarm[give_up] = -1;
    alarm[load_inter] = 10;
    alarm[spacing_over] = delay_between;
    sound::resume_all();
    uncover();
}

void obj_mediation::check_loyalty() {
    LoyalMap& map = global::inter_loyal_map.data;
    if (!global::inter_only_loyal || map.show_time == 0) return;
    const bool back = device::now() - map.show_time < global::inter_loyalty_cooldown / day;
    send_event("ads_counter", "loyal", back ? "user_is_back" : "inter_disabled");
    map.inter_disable |= !back;
    map.show_time = 0;
    global::inter_loyal_map.save();
}
