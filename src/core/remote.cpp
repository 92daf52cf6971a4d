// The remote keys, in the order in which they are read.
#include "core/remote.h"

#include "core/build_rules.h"
#include "core/events.h"
#include "engine/system/device.h"
#include "engine/system/log.h"

const std::vector<RemoteKey>& remote_keys() {
    using namespace global;
    static const std::vector<RemoteKey> keys{
        {"banner_timeout", 30, banner_timeout, 0, 1e6},
        {"playable_ads", 0, playable_ads, 0, 1},
        {"intro_on", 0, intro_on, 0, 1},
        {"btn_3sec", 0, btn_3sec, 0, 2},
        {"playable_inter_timeout", 20, playable_inter_timeout, 0, 1e6},
        {"new_year", 1, new_year, 0, 2},
        {"inter_limit_count", 3, inter_limit_count, 0, 100},
        {"inter_loyalty_cooldown", 120, inter_loyalty_cooldown, 0, 1e6},
        {"inter_only_loyal", 0, inter_only_loyal, 0, 1},
        {"auto_next", 1, auto_next, 0, 1},
        {"pause_menu", 1, pause_menu, 0, 1},
        {"voice_disable_ads", 1, voice_disable_ads, 0, 1},
        {"prio", 0, prio, 0, 1},
        {"daily_rewards_on", 1, daily_rewards_on, 0, 1},
        {"presentation_on_off", 2, presentation_on_off, 0, 2},
        {"play_with_internet_test", 2, play_with_internet_test, 0, 2},
        {"remove_pig", 1, remove_pig, 0, 1},
        {"animals_rate", 1, animals_rate, 0, 1},
        {"new_menu", 1, new_menu, 0, 1, false},
    };
    return keys;
}

void firebase_answer(std::string_view key, const RemoteService& service, bool is_default) {
    const auto& keys = remote_keys();
    const auto row = std::ranges::find(keys, key, &RemoteKey::name);
    if (row == keys.end()) return;
    std::optional<double> answer;
    if (service) answer = service(key);
    std::string text = is_default ? "default_" : "";
    text += answer ? EventValue(*answer).text : "undefined";
    if (global::start == 1) send_event("Received_remote_first_launch", key, text);
    if (is_default || global::build.reports_remote_switches) send_event("Received_remote", key, text);
    const double number = answer.value_or(row->low - 1);
    if (number >= row->low && number <= row->high)
        row->value = number;
    else
        log_book::note("remote_ " + std::string(key) + " error");
}
