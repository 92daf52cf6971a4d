// From where cards are dealt: lists of parts by day, free and premium, and the cards that were not opened yet.
#pragma once

#include "daily_rewards/model/catalogue.h"

#include <array>

enum class RewardDay { free_pool = 1, premium_pool, free_first, premium_first, free_deck, premium_deck };
enum class CostType { free = 0, premium = 1, none = -5 };

using RewardList = std::vector<daily_rewards_reward>;

/// Reads the lists; once a launch, after the collection.
void load_day_plans();
/// Of one day: what may be dealt now, or everything as it was written. What the child has is no longer there, what lies
/// in the deck is only there, and what cannot be used yet waits: looks of an animal that is not the child's or was
/// never played, and whatever needs a content pack that has not arrived.
RewardList daily_rewards_get_rewards_(RewardDay, bool all = false);
/// From now on these cards wait in the deck, each once. One write: they are in no other list at the same moment. There
/// they stay when they are won, though they no longer count: should the collection be damaged, they can be turned
/// again.
void add_to_deck(const RewardList& free, const RewardList& premium);
/// Of a list that is free or premium; `none` for a part that is in no list.
CostType daily_rewards_get_reward_cost_type(const daily_rewards_reward&);

namespace global {
/// What this version shows in its collections.
inline std::vector<std::string> allowed_skins;                              // animals
inline std::vector<std::pair<std::string, std::vector<int>>> allowed_facts; // group without number, numbers
inline std::vector<int> allowed_colorings;
}
/// Once at the launch, and again when the pack of pictures to colour arrives.
void set_allowed_rewards();
