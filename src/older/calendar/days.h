// What the calendar gives on which day. The days' editor writes it, and the child's collection never changes by
// reading.
#pragma once

#include "daily_rewards/model/pools.h"

#include <map>

/// By the names of the days: "day_1" is the first.
using DaysPlan = std::map<std::string, RewardList>;

/// As it was saved last, else as the game was shipped. What no collection has is left out.
DaysPlan daily_rewards_load_days();
void daily_rewards_save_days(const DaysPlan&);

/// Empty for a day that the plan lacks.
RewardList daily_rewards_get_for_day(int day, const DaysPlan&);
/// All of the first so many days becomes the child's.
void daily_rewards_get_reward(int days, const DaysPlan&);
