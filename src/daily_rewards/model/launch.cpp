// What happens to the collection when the game starts.
#include "assets/downloader.h"
#include "core/at_start.h"
#include "core/housekeeping.h"
#include "core/settings.h"
#include "daily_rewards/model/catalogue.h"
#include "daily_rewards/model/gift_records.h"
#include "daily_rewards/model/pools.h"
#include "engine/system/device.h"

namespace {
/// One group, or a series of numbered ones.
struct Groups {
    std::string_view name;
    int first = -1, last = -1;

    bool has(std::string_view id) const {
        if (first < 0) return id == name;
        for (int n = first; n <= last; ++n)
            if (id == std::string(name) + std::to_string(n)) return true;
        return false;
    }
};

/// An update of the game. Its key in the settings is -1 for children who started with it or later, 1 for those who had
/// an older version; once its rewards are marked as new, the key is 0 or 2.
struct Update {
    std::string_view key;
    std::vector<Groups> brought;  // marked as new for those who had an older version
    std::vector<Groups> stay_new; // marked as new for those who started with it
};
const std::vector<Update>& updates() {
    static const std::vector<Update> all{
        {"is_update_0001",
         {{"animal_parts_chameleon"},
          {"animal_parts_turtle"},
          {"animal_parts_ant"},
          {"animal_parts_spider"},
          {"animal_parts_snake"},
          {"colorings_coloring_", 15, 19}},
         {{"animal_parts_ant"}, {"animal_parts_spider"}, {"animal_parts_snake"}}},
        {"is_update_0002",
         {{"animal_parts_ant"},
          {"animal_parts_spider"},
          {"animal_parts_snake"},
          {"colorings_coloring_", 20, 21},
          {"animal_facts_snake_", 0, 2},
          {"animal_facts_chameleon_", 0, 2},
          {"animal_facts_turtle_", 0, 2}},
         {{"animal_parts_ant"}, {"animal_parts_spider"}}},
        {"is_update_0003",
         {{"animal_parts_ant"}, {"animal_parts_spider"}, {"animal_facts_ant_", 0, 2}, {"colorings_coloring_", 22, 27}},
         {{"animal_parts_spider"}}},
        {"is_update_0004", {{"animal_parts_spider"}, {"animal_facts_spider_", 0, 2}, {"colorings_coloring_", 28, 36}}},
        {"is_update_0005", {{"colorings_coloring_37"}}},
        {"is_update_0006", {{"colorings_coloring_38"}}},
    };
    return all;
}

/// The latest update whose key is `mark`; all such keys are then set to `done`.
const Update* latest_marked(int mark, int done) {
    const Update* latest = nullptr;
    for (const Update& update : updates()) {
        if (global::setting.number(update.key) != mark) continue;
        global::setting.set(update.key, done);
        latest = &update;
    }
    return latest;
}

/// Where no cards are dealt, the child has everything from the start, and only what an update brought is new.
void give_everything() {
    const Update* began_with = latest_marked(-1, 0);
    const Update* updated_to = latest_marked(1, 2);
    daily_rewards_take_groups([](const RewardGroup&) { return true; });
    if (!began_with && !updated_to) return;
    const auto& fresh = updated_to ? updated_to->brought : began_with->stay_new;
    for (RewardGroup& group : reward_groups()) {
        const bool is_new = std::ranges::any_of(fresh, [&](const Groups& some) { return some.has(group.id); });
        for (auto& part : group.parts) part.is_new = is_new;
    }
    daily_rewards_save_rewards();
}

/// Where cards are dealt, the turtle is a gift of the first update.
void show_the_turtle() {
    const std::string_view key = updates().front().key;
    const double mark = global::setting.number(key);
    if (mark != 1 && mark != -1) return;
    global::setting.set(key, mark == 1 ? 2 : 0);
    daily_rewards_set_group_is_new(daily_rewards_get_array_by_group_id("animal_parts_turtle"));
}

/// Some looks were completed in an older version where only the first part counted; the other parts are added here.
void complete_older_looks() {
    if (!std::exchange(global::check_skin_parts_v2, false)) return;
    daily_rewards_take_groups(
        [](const RewardGroup& group) { return group.category == "animal_skins" && group.parts.front().taked; });
}

const AtStart runs_at_launch{[] {
    at_launch([] {
        load_gift_records();
        daily_rewards_init_on_launch();
        load_day_plans();
        set_allowed_rewards();
        if (daily_rews_off())
            give_everything();
        else
            show_the_turtle();
        complete_older_looks();
    });
    when_pack_arrives.emplace_back([](const ContentPack&) { set_allowed_rewards(); });
}};
}
