// Which cards come next.
#include "daily_rewards/cards/dealer.h"

bool create_rewards(const CardDeal&) { return false; }
bool create_rewards_ext(const CardDeal&) { return false; }
int reward_count() {
    return int(daily_rewards_get_rewards_(RewardDay::free_pool).size() +
               daily_rewards_get_rewards_(RewardDay::free_first).size() +
               daily_rewards_get_rewards_(RewardDay::premium_pool).size() +
               daily_rewards_get_rewards_(RewardDay::premium_first).size());
}
int deck_count() {
    return int(daily_rewards_get_rewards_(RewardDay::free_deck).size() +
               daily_rewards_get_rewards_(RewardDay::premium_deck).size());
}
bool is_dealing() { return false; }
