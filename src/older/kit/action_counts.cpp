// Counts what was seen and used.
#include "older/kit/action_counts.h"

#include "core/events.h"
#include "engine/system/json.h"
#include "engine/system/log.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

// Keeps two counters for each named thing, how often it was seen and how often it was used, and
// reports their ratio per level. Counting finds a thing by its name, while reporting goes by
// position, so the order of the names decides the numbers in the events. A report also clears the
// counters, so the next one covers only what happened since.
anal_action_cnt__saw_cnt_struct::anal_action_cnt__saw_cnt_struct(std::vector<std::string> names, std::string first_part,
                                                                 std::string second_part, bool numbered)
    : first_part_(std::move(first_part)), second_part_(std::move(second_part)), numbered_(numbered) {
    for (auto& name : names) things_.push_back({std::move(name)});
}

anal_action_cnt__saw_cnt_struct::Thing* anal_action_cnt__saw_cnt_struct::find(std::string_view name,
                                                                              std::string_view complaint) {
    // With duplicate names the first one gets all the counts. An unknown name is logged and yields
    // null, which the callers skip.
    const auto found = std::ranges::find(things_, name, &Thing::name);
    if (found != things_.end()) return &*found;
    log_book::note(fmt::format("{} {}", complaint, name));
    return nullptr;
}

void anal_action_cnt__saw_cnt_struct::add_action_cnt(std::string_view name) {
    if (auto* thing = find(name, "Anal_Pig_Race_Error_Name_action")) ++thing->actions;
}
void anal_action_cnt__saw_cnt_struct::add_sawed_cnt(std::string_view name) {
    if (auto* thing = find(name, "Anal_Pig_Race_Error_Name_sawed")) ++thing->sightings;
}

std::optional<double> anal_action_cnt__saw_cnt_struct::get_action_percent(int thing) const {
    const auto& [name, actions, sightings] = things_.at(thing);
    if (sightings == 0) return {};
    // Two actions in three sightings give round(13.33) / 20 = 0.65. The result passes 1 if a thing
    // is used more often than it is seen.
    return std::round(20.0 * actions / sightings) / 20;
}

void anal_action_cnt__saw_cnt_struct::send_analytics(int level) {
    for (int n = 0; n < int(things_.size()); ++n) {
        const std::string number = numbered_ ? std::to_string(n + 1) : "";
        if (const auto share = get_action_percent(n))
            send_event("other", fmt::format("pig_race_{}", level), first_part_ + number + second_part_, *share);
        // Cleared even if no event was sent, so actions without a sighting don't carry over to the
        // next level.
        things_[n].actions = things_[n].sightings = 0;
    }
}

std::string anal_action_cnt__saw_cnt_struct::toString() const {
    Json::List all;
    for (const auto& [name, actions, sightings] : things_) all.push_back(Json::List{name, actions, sightings});
    return Json(all).dump();
}
