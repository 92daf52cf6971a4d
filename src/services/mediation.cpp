// What the game tells and asks the advertising service: set-up, messages, remote switches.
#include "services/mediation.h"

#include "core/at_start.h"
#include "core/developer.h"
#include "core/events.h"
#include "core/languages.h"
#include "core/navigation.h"
#include "core/platform.h"
#include "core/remote.h"
#include "core/service.h"
#include "core/settings.h"
#include "core/start.h"
#include "framework/screen_space.h"

namespace {

std::string base64(std::string_view text) {
    constexpr std::string_view letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
    std::string out;
    for (std::size_t i = 0; i < text.size(); i += 3) {
        unsigned bits = 0;
        for (std::size_t k = 0; k < 3; ++k) bits = bits << 8 | (i + k < text.size() ? std::uint8_t(text[i + k]) : 0);
        for (std::size_t k = 0; k < 4; ++k) out += i + k <= text.size() ? letters[bits >> (18 - 6 * k) & 63] : '=';
    }
    return out;
}

const Service<obj_mediation> adverts{{.depth = -15000}};

const AtStart asked_by_the_core{[] {
    interstitials.due = [](const Room& to, const Room& from) {
        const auto* ads = first<obj_mediation>();
        return ads && ads->interstitial_due(to, from);
    };
    interstitials.show_banner = [](bool on) {
        if (auto* ads = first<obj_mediation>()) {
            if (on)
                ads->show_banner();
            else
                ads->hide_banner();
        }
    };
}};
}

std::optional<double> RemoteConfiguration::number(std::string_view key) const {
    const auto row = std::ranges::find(remote_keys(), key, &RemoteKey::name);
    return row == remote_keys().end() ? std::nullopt : std::optional(row->registered);
}

void obj_mediation::create() {
    persistent = true;
    global::inter_loyal_map.load();
    alarm[read_remote] = 1;
    alarm[load_inter] = alarm[add_banner] = 10;
}

void obj_mediation::on_alarm(int which) {
    auto& ads = platform<AdService>();
    switch (which) {
    case add_banner:
        if (global::ad)
            ads.add_banner();
        else
            ads.remove_banner();
        break;
    case spacing_over: int_timer_ = true; break;
    case load_inter:
        if (!int_loaded_ && global::ad) ads.load_interstitial();
        break;
    case place_again:
        if (!banner_hidden_) place_banner();
        if (--places_left_ > 0) alarm[place_again] = second;
        break;
    case read_remote: read_remote_switches(false); break;
    case remove_banner: ads.remove_banner(); break;
    case give_up: interstitial_over(false); break;
    }
}

void obj_mediation::read_remote_switches(bool as_defaults) {
    auto& remote = platform<RemoteConfiguration>();
    const auto ask = [&](std::string_view key) { return remote.number(key); };
    for (const RemoteKey& key : remote_keys())
        if (key.read) firebase_answer(key.name, ask, as_defaults);
    if (is_developer()) global::pause_menu = global::animals_rate = 1;
    if (as_defaults) return;
    send_event("other", "a/b_test_events", "3sec_button_sep_21", global::btn_3sec);
    remote.set_user_property("playable_ads", EventValue(global::playable_ads).text);
    remote.set_user_property("intro_on", EventValue(global::intro_on).text);
    remote.set_user_property("inter_limit_count", EventValue(global::inter_limit_count).text);
    check_loyalty();
}

void obj_mediation::message(const device::Message& message) {
    const bool success = message.data["sta"].number() == 1;
    if (message.service == "app" && message.what == "resumed") {
        places_left_ = 3;
        alarm[place_again] = second;
    } else if (message.service == "remote_config") {
        const bool fetched = message.data["fetch"].number() != 0;
        global::remote_init |= fetched;
        if (fetched)
            alarm[read_remote] = 1;
        else
            wait_for_defaults();
    } else if (message.service != "ads") {
        return;
    } else if (message.what == "inter load") {
        interstitial_loaded(success);
    } else if (message.what == "inter close") {
        interstitial_over(success);
    } else if (message.what == "inter show" && !success) {
        interstitial_over(false);
    } else if (message.what == "banner load") {
        banner_loaded(success);
    } else if (message.what == "banner info") {
        banner_reported_ = false;
        if (platform<AdService>().banner_visible()) report_banner();
    } else {
        network_report(message);
    }
}

void obj_mediation::wait_for_defaults() {
    if (default_countdown_ < 0) default_countdown_ = 100 * second;
}
void obj_mediation::key(input::Key pressed) {
    if (is_developer() && pressed == input::Key::control) wait_for_defaults();
}

void obj_mediation::step() {
    global::playable_ads = 0; // whatever the service answers
    if (default_countdown_ > 0 && --default_countdown_ == 0 && !global::remote_init) read_remote_switches(true);
    if (!platform<AdService>().banner_visible()) return;
    if (++banner_steps_ % (60 * second) != 0) return;
    send_event("ads_counter", "banner_show_time", banner_steps_ / (60 * second));
    send_event("ads_counter", "banner_show_time", "tick");
}

void obj_mediation::network_report(const device::Message& message) {
    const Json& d = message.data;
    const auto text = [&](std::string_view key) { return d[key].is_text() ? d[key].text() : d[key].dump(); };
    if (message.what == "ads_config") {
        const std::string codes = "ban=" + text("banner") + " int=" + text("inter");
        send_event("other", "ads_config", text("init"), text("board"), codes);
        send_event("other", "ads_config", text("init"), codes);
        const bool banner_only = d["banner"].number() == 2 && d["inter"].number() == 0;
        platform<RemoteConfiguration>().set_user_property("ads_config", banner_only ? "4" : text("init"));
    } else if (message.what == "ads_config_error") {
        const std::string& response = d["response"].text();
        if (response.empty())
            send_event("other", "ads_config_empty", text("board"), text("sdk"));
        else
            send_event("other", "ads_config_error", text("board"), text("sdk"), base64(response));
    } else if (message.what == "ads_config_mismatch") {
        send_event("other", "ads_config_mismatch", text("board"), text("sdk"), text("board_srv"), text("sdk_srv"));
    }
}
