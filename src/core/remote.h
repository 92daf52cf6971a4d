// Switches that a remote-configuration service may set. Until it answers, each has the value given here.
#pragma once

#include <functional>
#include <optional>
#include <string_view>

namespace global {
inline double btn_3sec = 0;          // 2: the Home button must be held for three seconds
inline double new_year = 1;          // the winter race: 0 never, 1 in winter, 2 always
inline double inter_limit_count = 3; // most full-screen adverts in a run
inline double inter_only_loyal = 0;
inline double inter_loyalty_cooldown = 120; // seconds
inline double auto_next = 1;                // after the win show the game goes on by itself
inline double pause_menu = 1;               // Home opens the pause
inline double daily_rewards_on = 1;
inline double play_with_internet_test = 2; // 1: some games ask for a connection
inline double animals_rate = 1;            // after its film an animal is rated once
inline double new_menu = 1;
inline double prio = -4; // a newer version: 1 is offered at once, 0 now and then, -4 not yet known
// Registered and reported, but without any effect. Some are registered with another number; that does no harm.
inline double banner_timeout = 31, playable_ads = 0, intro_on = 0, playable_inter_timeout = 20;
inline double voice_disable_ads = 0, presentation_on_off = 2, remove_pig = 1;
}

struct RemoteKey {
    std::string_view name;
    double registered; // the service's answer before it has fetched anything
    double& value;
    double low, high; // answers outside this range are ignored
    bool read = true;
};
const std::vector<RemoteKey>& remote_keys();

/// The service's number for a key, or nothing.
using RemoteService = std::function<std::optional<double>(std::string_view key)>;

/// Accepts the answer for a key and reports it.
void firebase_answer(std::string_view key, const RemoteService&, bool is_default = false);
