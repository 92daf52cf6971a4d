// From where cards are dealt: lists of parts by day, free and premium, and the cards that were not opened yet.
#pragma once

#include "daily_rewards/model/catalogue.h"

#include <array>

enum class RewardDay { free_pool = 1, premium_pool, free_first, premium_first, free_deck, premium_deck };
enum class CostType { free = 0, premium = 1, none = -5 };

using RewardList = std::vector<daily_rewards_reward>;

/// Of one day: without what the child has and what must wait, or everything as it was written.
RewardList daily_rewards_get_rewards_(RewardDay, bool all = false);
/// Writes a day anew: the cards that wait in the deck.
void daily_rewards_save_day(RewardDay, const RewardList&);
CostType daily_rewards_get_reward_cost_type(const daily_rewards_reward&);
/// An animal's looks wait until the animal is the child's and was played once.
RewardList daily_rewards_check_requirments(const RewardList&);

namespace global {
/// What this version shows in its collections.
inline std::vector<std::string> allowed_skins;                              // animals
inline std::vector<std::pair<std::string, std::vector<int>>> allowed_facts; // group without number, numbers
inline std::vector<int> allowed_colorings;
}
/// Once at the launch, and again when the pack of pictures to colour arrives.
void set_allowed_rewards();
