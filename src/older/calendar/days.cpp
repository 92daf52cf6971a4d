// Reading and writing the calendar's plan.
#include "older/calendar/days.h"

#include "core/record.h"

#include <cstdlib>

namespace {
// Loads the plan of days, preferring the saved one to the packaged one, and looks up or gives out
// what a day holds. Loading drops unknown parts and rebuilds the rest from group and value, so no
// won marks come in from the file.
constexpr auto saved_plan = "content/daily_rewards/days.txt";
constexpr auto packaged_plan = "daily_rewards/days.json";

// Takes the first digits, so "day_12" gives 12. Days are found by number because the map sorts by
// text, with "day_10" before "day_2".
int number_of(const std::string& day) {
    const auto digits = day.find_first_of("0123456789");
    return digits == std::string::npos ? 0 : std::atoi(day.c_str() + digits);
}
}

DaysPlan daily_rewards_load_days() {
    Json stored;
    if (!load_struct(stored, saved_plan)) stored = load_json(packaged_plan);
    DaysPlan plan;
    from_json(stored, plan);
    for (auto& [day, parts] : plan) {
        std::erase_if(parts, [](const auto& part) { return !find_reward(part); });
        for (auto& part : parts) part = {part.group_id, part.value}; // the collection knows which ones are won
    }
    return plan;
}
void daily_rewards_save_days(const DaysPlan& plan) {
    save_struct(plan.empty() ? DaysPlan{{"day_1", {}}} : plan, saved_plan); // an empty file would count as damaged
}

RewardList daily_rewards_get_for_day(int day, const DaysPlan& plan) {
    for (const auto& [name, parts] : plan)
        if (number_of(name) == day) return parts;
    return {};
}

void daily_rewards_get_reward(int days, const DaysPlan& plan) {
    for (int day = 1; day <= days; ++day)
        for (const auto& part : daily_rewards_get_for_day(day, plan)) daily_rewards_mark_reward_as_taked(part);
}
