// What the calendar gives on which day. The editor of days writes this plan; reading it never changes the child's
// collection.
#pragma once

#include "daily_rewards/model/pools.h"

#include <map>

/// Keyed by the name of the day, starting at "day_1".
using DaysPlan = std::map<std::string, RewardList>;

/// The plan as it was last saved, or else as it was shipped, without anything the collection does not know.
DaysPlan daily_rewards_load_days();
void daily_rewards_save_days(const DaysPlan&);

/// Empty if the plan lacks this day.
RewardList daily_rewards_get_for_day(int day, const DaysPlan&);
/// Gives the child everything from the first so many days.
void daily_rewards_get_reward(int days, const DaysPlan&);
