// What there is to collect, and how the child's collection is saved.
#include "daily_rewards/model/catalogue.h"

#include "core/animals.h"
#include "core/build_rules.h"
#include "core/events.h"
#include "core/housekeeping.h"
#include "core/lists.h"
#include "core/settings.h"
#include "engine/system/device.h"
#include "engine/system/log.h"

#include <algorithm>
#include <set>

namespace {
// Builds the whole list of groups in code, then lays the saved parts over it, so the code decides
// what exists and the file only what was won. Everything here works on that one `collection`, and
// the spans and pointers handed out lead straight into it; they hold until
// daily_rewards_init_on_launch replaces it. Both ways of winning go through take(), which changes
// flags and sets off the effects but leaves the saving to its caller.
constexpr auto rewards_file = "content/daily_rewards/all_rewards.json";
// The order counts: the old facts groups are made for the first 17 names, chicken to rabbit, so a
// new animal belongs after those.
constexpr std::string_view animals[] = {"chicken", "cow",    "dog",   "pig",     "horse", "cat",      "duck",   "bee",
                                        "donkey",  "ox",     "sheep", "ostrich", "fish",  "lama",     "pigeon", "goat",
                                        "rabbit",  "spider", "snake", "turtle",  "ant",   "chameleon"};

std::vector<RewardGroup> collection;
/// Won in a newer version of the game, and kept for when that one runs again.
std::vector<Json> unknown_rewards;

// Serves as the number of fact groups, lama 0 to 4 for instance, and as the number of parts in the
// old group per animal.
int facts_of(std::string_view animal) { return animal == "lama" || animal == "goat" ? 5 : animal == "pigeon" ? 4 : 3; }

// "animal_parts" and "cow" make the id "animal_parts_cow", with parts numbered from 0. The group
// keeps only a view of the category, so pass a literal or something else that outlives the
// collection.
void add(std::vector<RewardGroup>& all, std::string_view category, const std::string& item, int parts, bool taked,
         bool active = true) {
    RewardGroup group{std::string(category) + "_" + item, category, active, {}};
    for (int value = 0; value < parts; ++value) group.parts.push_back({group.id, value, taked});
    all.push_back(std::move(group));
}
}

// Parts that start as taken here are the gifts that every child gets at launch. Ids must stay
// unique, because lookups stop at the first match.
std::vector<RewardGroup> daily_rewards_init_default_rewards() {
    std::vector<RewardGroup> all;
    for (const auto a : animals)
        add(all, "animal_parts", std::string(a), 4, equals_to_oneof(a, "pig", "sheep", "lama", "turtle"),
            !equals_to_oneof(a, "spider", "snake", "ant"));
    for (const auto a : animals)
        add(all, "animal_skins", std::string(a), 4, false, equals_to_oneof(a, "dog", "horse", "duck"));
    for (int n = 0; n < colouring_pages; ++n) add(all, "colorings", "coloring_" + std::to_string(n), 4, n == 2);
    // The hours are read back from this name when the part is won, so it has to begin with the
    // number.
    add(all, "no_ads", "3_hour", 1, false, false);
    // Facts were once won per animal, not one by one; old collections still hold those groups.
    for (const auto a : std::span(animals).first(17))
        add(all, "animal_facts", std::string(a), facts_of(a), false, false);
    for (const auto a : animals)
        for (int n = 0; n < facts_of(a); ++n)
            add(all, "animal_facts", std::string(a) + "_" + std::to_string(n), 3, a == "chicken" && n == 2);
    return all;
}

// --- asking -----------------------------------------------------------------------------------------------------

std::span<RewardGroup> reward_groups() { return collection; }

std::vector<std::string_view> daily_rewards_get_categories() {
    return {"animal_parts", "animal_skins", "colorings", "no_ads", "animal_facts"};
}

RewardParts daily_rewards_get_array_by_group_id(std::string_view group_id) {
    const auto group = std::ranges::find(collection, group_id, &RewardGroup::id);
    return group == collection.end() ? RewardParts{} : RewardParts{group->parts};
}

std::vector<RewardGroup*> daily_rewards_get_by_category(std::string_view category) {
    std::vector<RewardGroup*> found;
    for (RewardGroup& group : collection)
        if (group.category == category) found.push_back(&group);
    // Sorted as text, so "colorings_coloring_10" comes before "colorings_coloring_2". Only the
    // pointers move; the collection keeps its order.
    std::ranges::sort(found, {}, &RewardGroup::id);
    return found;
}

// Only the id and the value are compared; the flags of `reference` play no part, so a bare card
// from a deck will do.
daily_rewards_reward* find_reward(const daily_rewards_reward& reference) {
    for (auto& part : daily_rewards_get_array_by_group_id(reference.group_id))
        if (part.value == reference.value) return &part;
    return nullptr;
}

bool daily_rewards_check_reward_comlete(RewardParts parts) {
    return std::ranges::all_of(parts, &daily_rewards_reward::taked);
}
// An id without a group gives an empty span and therefore counts as complete.
bool is_group_complete(std::string_view group_id) {
    return daily_rewards_check_reward_comlete(daily_rewards_get_array_by_group_id(group_id));
}
bool daily_rewards_get_group_is_new(RewardParts parts) {
    return std::ranges::all_of(parts, [](const auto& part) { return part.taked && part.is_new; });
}
void daily_rewards_set_group_is_new(RewardParts parts, bool is_new) {
    bool changed = false;
    for (auto& part : parts) {
        // A part that isn't won can't be new, so it gets false whatever is asked. The old value is
        // kept to write the file only after a real change.
        const bool before = std::exchange(part.is_new, part.taked && is_new);
        changed |= before != part.is_new;
    }
    if (changed) daily_rewards_save_rewards();
}

bool is_one_animal_unlock(int location) {
    return location <= 2 || std::ranges::any_of(animals_of(location), is_unlocked);
}

// --- keeping ----------------------------------------------------------------------------------------------------

void daily_rewards_save_rewards() {
    // Parts not yet won are written too; load_collection tells by their absence that the file is
    // older than the list.
    std::vector<Json> list;
    for (const RewardGroup& group : collection)
        for (const auto& part : group.parts) list.push_back(to_json(part));
    list.insert(list.end(), unknown_rewards.begin(), unknown_rewards.end());
    save_struct(list, rewards_file);
}

// --- winning ----------------------------------------------------------------------------------------------------

namespace {
void report_unlock(const RewardGroup& group) {
    constexpr std::pair<std::string_view, std::string_view> words[] = {
        {"animal_parts", "games"}, {"animal_skins", "skin"}, {"colorings", "zuvantic"}, {"animal_facts", "facts"}};
    // Categories without a word here, such as "no_ads", go unreported.
    const auto word = std::ranges::find(words, group.category, &std::pair<std::string_view, std::string_view>::first);
    if (word == std::end(words)) return;
    const std::string item = group.id.substr(group.category.size() + 1);
    if (group.category != "animal_facts") return send_event("daily_events", "unlock_items", word->second, item);
    // "animal_facts_cow_2" has become "cow_2" and is sent as "cow" and "2". The old group
    // "animal_facts_cow" leaves "cow" with no underscore, so nothing is sent.
    const auto number = item.rfind('_');
    if (number == std::string::npos) return;
    send_event("daily_events", "unlock_items", word->second, item.substr(0, number), item.substr(number + 1));
}

void open_ad_free_time(const daily_rewards_reward& part) {
    // For "no_ads_3_hour" the reading starts at "3_hour" and stops at the underscore, which gives
    // 3. Time is counted in days, so the end lies 3 / 24 = 0.125 after now.
    const double hours = std::atof(part.group_id.c_str() + std::string_view("no_ads_").size());
    const double now = device::now();
    global::setting.set(part.group_id + "_" + std::to_string(part.value),
                        Json(Json::Fields{{"get_date", now}, {"end_date", now + hours / 24}}));
}

// Call it only for a part that isn't taken yet: a second call would start the ad-free time again
// and repeat the report. Both callers check this and save afterwards.
void take(RewardGroup& group, daily_rewards_reward& part) {
    part.taked = part.is_new = true;
    part.is_need_scroll |= group.category == "animal_facts";
    if (group.category == "no_ads") open_ad_free_time(part);
    // The flag is set above, so this part counts too: of four parts, the first three stop here and
    // the fourth goes on to the look and the report.
    if (!daily_rewards_check_reward_comlete(group.parts)) return;
    if (group.category == "animal_skins") set_new_skin(group.id.substr(group.category.size() + 1), 0);
    report_unlock(group);
}
}

// Also true for a part that was won before; then nothing changes and nothing is saved.
bool daily_rewards_mark_reward_as_taked(const daily_rewards_reward& reference) {
    const auto group = std::ranges::find(collection, reference.group_id, &RewardGroup::id);
    if (group == collection.end()) {
        log_book::note("Daily_Reward_Error wrong group id " + reference.group_id);
        return false;
    }
    const auto part = std::ranges::find(group->parts, reference.value, &daily_rewards_reward::value);
    if (part == group->parts.end()) return false;
    if (!part->taked) {
        take(*group, *part);
        daily_rewards_save_rewards();
    }
    return true;
}

// `which` is asked once per group, before any of its parts is taken, so it may judge by what the
// child had until now. However many parts are won, the file is written once.
void daily_rewards_take_groups(const std::function<bool(const RewardGroup&)>& which) {
    bool changed = false;
    for (RewardGroup& group : collection) {
        if (!which(group)) continue;
        for (auto& part : group.parts) {
            if (part.taked) continue;
            take(group, part);
            changed = true;
        }
    }
    if (changed) daily_rewards_save_rewards();
}

bool daily_rews_off() { return !global::build.deals_cards; }

bool no_ads_rewards_check() {
    const double now = device::now();
    return std::ranges::any_of(daily_rewards_get_by_category("no_ads"), [&](const RewardGroup* group) {
        return std::ranges::any_of(group->parts, [&](const daily_rewards_reward& part) {
            const Json time = global::setting.value(part.group_id + "_" + std::to_string(part.value));
            // Without a saved time the start falls back to 1e9, far beyond today, so the answer is
            // no. A clock set back to before the start also ends the ad-free time.
            return time["get_date"].number(1e9) <= now && now < time["end_date"].number();
        });
    });
}

// --- a launch ---------------------------------------------------------------------------------------------------

namespace {
/// False when the file lacks a part that this version has.
bool load_collection() {
    // Needs the default collection in place, because entries are matched against it. Those with an
    // unknown id or value are set aside and written back at each save; unreadable ones are
    // dropped.
    unknown_rewards.clear();
    std::vector<Json> stored;
    if (!load_struct(stored, rewards_file)) return false;
    // A set of pointers, so an entry that stands twice in the file counts once and can't hide a
    // missing part.
    std::set<const daily_rewards_reward*> found;
    for (const Json& entry : stored) {
        daily_rewards_reward one;
        if (!from_json(entry, one) || one.group_id.empty()) continue;
        if (daily_rewards_reward* part = find_reward(one))
            *part = one, found.insert(part);
        else
            unknown_rewards.push_back(entry);
    }
    std::size_t parts = 0;
    for (const RewardGroup& group : collection) parts += group.parts.size();
    return found.size() == parts;
}
}

void daily_rewards_init_on_launch() {
    collection = daily_rewards_init_default_rewards();
    std::vector<daily_rewards_reward> gifts; // what everybody has
    // Noted before loading, since the saved flags then replace the default ones.
    for (const RewardGroup& group : collection)
        std::ranges::copy_if(group.parts, std::back_inserter(gifts), &daily_rewards_reward::taked);
    const bool is_complete = load_collection();
    // On a first launch the gifts are already taken in the fresh list, so nothing happens and they
    // don't show as new. Only one that the saved collection holds as not won is taken here, and
    // becomes new.
    for (const auto& gift : gifts) daily_rewards_mark_reward_as_taked(gift); // an older collection may lack them
    if (!is_complete) daily_rewards_save_rewards();
    animal_hooks.unlocked = [](const Animal& animal) {
        return is_group_complete("animal_parts_" + std::string(animal.name));
    };
}
