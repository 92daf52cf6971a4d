// Where cards come from: lists of parts by day, free and premium, and the deck of cards that were not opened yet.
#pragma once

#include "daily_rewards/model/catalogue.h"

#include <array>

enum class RewardDay { free_pool = 1, premium_pool, free_first, premium_first, free_deck, premium_deck };
enum class CostType { free = 0, premium = 1, none = -5 };

using RewardList = std::vector<daily_rewards_reward>;

/// Reads the lists. Once per launch, after the collection.
void load_day_plans();
/// The list of one day: what may be dealt now, or with `all` the whole list as it was written. Left out are parts that
/// the child has, cards that wait in the deck (unless it is the deck's own list), and what cannot be used yet: looks of
/// an animal that was not won or never played with, and anything whose content pack has not arrived.
RewardList daily_rewards_get_rewards_(RewardDay, bool all = false);
/// Moves these cards to the deck, without doubles. It is a single write, so no card is in two lists at any moment.
/// Cards stay in the deck even after they are won, though they no longer count: if the collection is ever damaged,
/// they can be turned again.
void add_to_deck(const RewardList& free, const RewardList& premium);
/// Which list the part is in, free or premium; `none` if it is in neither.
CostType daily_rewards_get_reward_cost_type(const daily_rewards_reward&);

namespace global {
/// What this version shows in its collections.
inline std::vector<std::string> allowed_skins;                              // animals
inline std::vector<std::pair<std::string, std::vector<int>>> allowed_facts; // group without number, numbers
inline std::vector<int> allowed_colorings;
}
/// Once at launch, and again when the pack of colouring pages arrives.
void set_allowed_rewards();
