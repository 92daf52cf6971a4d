// The collection: animals, their looks, pictures to colour and facts, each in parts that are won one by one.
#pragma once

#include <functional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

/// Pages of the colouring book; workshop/README.md tells how to add one.
constexpr int colouring_pages = 39;

struct daily_rewards_reward {
    std::string group_id;
    int value = 0;
    bool taked = false, is_new = false, is_need_scroll = false;
    void fields(auto& f) {
        f("group_id", group_id), f("value", value, 0, 1000), f("taked", taked), f("is_new", is_new);
        f("is_need_scroll", is_need_scroll);
    }
    bool is(const daily_rewards_reward& other) const { return group_id == other.group_id && value == other.value; }
};
using RewardParts = std::span<daily_rewards_reward>;

struct RewardGroup {
    std::string id; // "animal_parts_cow"
    std::string_view category;
    bool active = true; // part of the present offer
    std::vector<daily_rewards_reward> parts;
};

/// The collection of a new child.
std::vector<RewardGroup> daily_rewards_init_default_rewards();

// --- the child's own collection; what is asked for is the real thing, not a copy --------------------------------
std::span<RewardGroup> reward_groups();
std::vector<std::string_view> daily_rewards_get_categories();
/// Empty if no group has this id.
RewardParts daily_rewards_get_array_by_group_id(std::string_view group_id);
/// A category's groups, sorted by name.
std::vector<RewardGroup*> daily_rewards_get_by_category(std::string_view category = "colorings");
daily_rewards_reward* find_reward(const daily_rewards_reward& reference);

/// Whether all parts are won; also true for an empty list.
bool daily_rewards_check_reward_comlete(RewardParts);
bool is_group_complete(std::string_view group_id);
/// Whether all parts are won but have not been seen yet.
bool daily_rewards_get_group_is_new(RewardParts);
void daily_rewards_set_group_is_new(RewardParts, bool is_new = true);
/// Whether at least one animal of this location can be visited.
bool is_one_animal_unlock(int location);

// --- keeping it -------------------------------------------------------------------------------------------------
/// Once per launch, before anything asks for the collection.
void daily_rewards_init_on_launch();
void daily_rewards_save_rewards();

/// Gives this part to the child. False if there is no such part.
bool daily_rewards_mark_reward_as_taked(const daily_rewards_reward& reference);
/// The same for every part of some groups at once.
void daily_rewards_take_groups(const std::function<bool(const RewardGroup&)>& which);
/// No cards are dealt on this system, so everything is open and nothing that deals cards appears.
bool daily_rews_off();

/// An hour or more without adverts, won as a part.
bool no_ads_rewards_check();
