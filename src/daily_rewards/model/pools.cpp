// The lists that cards come from, and what the collections may show.
#include "daily_rewards/model/pools.h"

#include "assets/downloader.h"
#include "core/animals.h"
#include "core/record.h"
#include "core/records.h"

#include <numeric>

namespace {
constexpr auto saved_plan = "content/daily_rewards/rews.txt";
constexpr auto packaged_plan = "daily_rewards/rews.json";

std::string member(RewardDay day) { return "day_" + std::to_string(int(day)); }

Json read_plan() {
    Json saved;
    return load_struct(saved, saved_plan) ? saved : load_json(packaged_plan);
}

/// An entry is one part, or a group's name for all its parts.
void add_entry(const Json& entry, RewardList& to) {
    if (entry.is_text()) {
        for (const auto& part : daily_rewards_get_array_by_group_id(entry.text()))
            to.push_back({part.group_id, part.value});
        return;
    }
    daily_rewards_reward part;
    if (from_json(entry, part)) to.push_back(std::move(part));
}
RewardList rewards_of(const Json& plan, RewardDay day) {
    RewardList list;
    for (const Json& entry : plan[member(day)].list()) add_entry(entry, list);
    return list;
}
}

RewardList daily_rewards_get_rewards_(RewardDay day, bool all) {
    RewardList list = rewards_of(read_plan(), day);
    if (all) return list;
    std::erase_if(list, [](const auto& one) {
        const auto* part = find_reward(one);
        return part && part->taked;
    });
    return daily_rewards_check_requirments(list);
}

void daily_rewards_save_day(RewardDay day, const RewardList& list) {
    Json plan = read_plan();
    plan.set(member(day), to_json(list));
    save_struct(plan, saved_plan);
}

CostType daily_rewards_get_reward_cost_type(const daily_rewards_reward& part) {
    using enum RewardDay;
    constexpr std::pair<RewardDay, CostType> days[] = {
        {free_pool, CostType::free},       {free_first, CostType::free},       {free_deck, CostType::free},
        {premium_pool, CostType::premium}, {premium_first, CostType::premium}, {premium_deck, CostType::premium}};
    const Json plan = read_plan();
    for (const auto& [day, cost] : days)
        for (const auto& one : rewards_of(plan, day))
            if (one.is(part)) return cost;
    return CostType::none;
}

RewardList daily_rewards_check_requirments(const RewardList& list) {
    constexpr std::string_view looks = "animal_skins_";
    RewardList free;
    for (const auto& part : list) {
        const bool is_look = part.group_id.starts_with(looks);
        const std::string animal = is_look ? part.group_id.substr(looks.size()) : "";
        const bool waits = is_look && (!is_group_complete("animal_parts_" + animal) ||
                                       !global::discovered_struct.check_discover(animal, false));
        if (!waits) free.push_back(part);
    }
    return free;
}

void set_allowed_rewards() {
    global::allowed_skins = {"horse", "dog", "duck"};
    global::allowed_facts.clear();
    for (const Animal& animal : get_all_stc())
        global::allowed_facts.emplace_back("animal_facts_" + std::string(animal.name), std::vector{0, 1, 2, 3, 4});
    global::allowed_colorings = {4, 5, 7, 8, 10, 12, 13, 15, 16, 17, 18};
    if (!is_pack_ready("games/zuvantic")) return;
    global::allowed_colorings.resize(39);
    std::iota(global::allowed_colorings.begin(), global::allowed_colorings.end(), 0);
}
