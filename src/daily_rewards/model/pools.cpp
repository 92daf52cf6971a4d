// The lists that cards come from, and what the collections may show.
#include "daily_rewards/model/pools.h"

#include "assets/downloader.h"
#include "core/animals.h"
#include "core/record.h"
#include "core/records.h"

#include <algorithm>
#include <numeric>

namespace {
// Keeps one list of cards for each RewardDay, taken from the child's saved plan where it has that
// day and from the shipped plan otherwise. daily_rewards_get_rewards_ narrows a list to what can
// be dealt now, and add_to_deck puts cards into the two decks and saves them. The lists hold bare
// references; whether a card is won is asked of the collection, which must therefore be filled
// before load_day_plans.
constexpr auto saved_plan = "content/daily_rewards/rews.txt";
constexpr auto packaged_plan = "daily_rewards/rews.json";
// Relies on premium_deck being the last day; days are numbered from 1, and loading leaves slot 0
// of `lists` empty.
constexpr int days = int(RewardDay::premium_deck);

/// The saved plan; its days replace the shipped ones.
Json plan;
std::array<RewardList, days + 1> lists;

RewardList& list_of(RewardDay day) { return lists[int(day)]; }
std::string member(RewardDay day) { return "day_" + std::to_string(int(day)); }
bool has(const RewardList& list, const daily_rewards_reward& part) {
    return std::ranges::any_of(list, [&](const auto& one) { return one.is(part); });
}
bool is_in_deck(const daily_rewards_reward& part) {
    return has(list_of(RewardDay::free_deck), part) || has(list_of(RewardDay::premium_deck), part);
}

/// An entry is either one part, or a group's name for all its parts.
void add_entry(const Json& entry, RewardList& to) {
    // "animal_parts_cow" becomes four cards, one per part; a name without a group adds nothing.
    if (entry.is_text()) {
        for (const auto& part : daily_rewards_get_array_by_group_id(entry.text()))
            to.push_back({part.group_id, part.value});
        return;
    }
    daily_rewards_reward part;
    if (from_json(entry, part) && !has(to, part)) to.push_back({part.group_id, part.value});
}

bool is_taken(const daily_rewards_reward& part) {
    const auto* own = find_reward(part);
    return own && own->taked;
}

/// "animal_facts_cow_2" belongs to the cow.
Animal* animal_of(std::string_view group_id, std::string_view category) {
    // `category` ends in an underscore here: without "animal_facts_", "cow_2" remains, and the cut
    // at the next underscore gives "cow". A name without a further underscore stays whole.
    const std::string_view item = group_id.substr(category.size());
    return get_stc_by_animal_name(item.substr(0, item.find('_')));
}

// Pictures depend on allowed_colorings, so set_allowed_rewards has to run before cards are asked
// for.
bool is_usable(const std::string& group) {
    if (group.starts_with("colorings_coloring_")) {
        const int number = std::atoi(group.c_str() + std::string_view("colorings_coloring_").size());
        return std::ranges::count(global::allowed_colorings, number) > 0;
    }
    if (group.starts_with("animal_facts_")) return is_pack_ready("games/archive");
    for (const std::string_view category : {"animal_parts_", "animal_skins_"}) {
        if (!group.starts_with(category)) continue;
        const Animal* animal = animal_of(group, category);
        if (!animal || !is_pack_present(*animal)) return false;
        // A look is of use only for an animal that the child has won whole and also discovered.
        return category == "animal_parts_" || (is_group_complete("animal_parts_" + std::string(animal->name)) &&
                                               global::discovered_struct.check_discover(animal->name, false));
    }
    return true;
}

/// An older version kept unturned cards on the table in a file of their own.
void take_cards_from_table() {
    constexpr auto table = "content/daily_rewards/temp_deck";
    RewardList left, free, premium;
    if (!load_struct(left, table)) return;
    // The cost is looked up in the day lists, so they must be loaded by now. A card that is in
    // none of them goes to the free deck.
    for (const auto& card : left)
        (daily_rewards_get_reward_cost_type(card) == CostType::premium ? premium : free).push_back(card);
    add_to_deck(free, premium);
    // Deleted only after the decks are saved. If the game ends in between, the next launch reads
    // the table again, and add_to_deck skips the cards it already has.
    files::delete_save(table);
}
}

void load_day_plans() {
    plan = {};
    load_struct(plan, saved_plan);
    const Json packaged = load_json(packaged_plan);
    for (int day = 1; day <= days; ++day) {
        const std::string name = member(RewardDay(day));
        lists[day].clear();
        // A day is taken whole from one plan or the other, never mixed; even an empty saved day
        // replaces the shipped one.
        for (const Json& entry : (plan.has(name) ? plan : packaged)[name].list()) add_entry(entry, lists[day]);
    }
    take_cards_from_table();
}

RewardList daily_rewards_get_rewards_(RewardDay day, bool all) {
    if (all) return list_of(day);
    const bool is_deck = day >= RewardDay::free_deck;
    RewardList due;
    std::string_view group; // parts of one group mostly stand together in the list
    bool usable = false;
    for (const auto& part : list_of(day)) {
        // A card in a deck has been dealt, so the other lists no longer offer it. The decks
        // themselves skip this test, or they would always come out empty.
        if (is_taken(part) || (!is_deck && is_in_deck(part))) continue;
        // Asked again only when the group changes, which spares repeated searches; a group that
        // returns later in the list is simply checked anew.
        if (group != part.group_id) group = part.group_id, usable = is_usable(part.group_id);
        if (usable) due.push_back(part);
    }
    return due;
}

void add_to_deck(const RewardList& free, const RewardList& premium) {
    const auto add = [](RewardDay day, const RewardList& cards) {
        RewardList& deck = list_of(day);
        // Both decks are searched, and the free one is filled first, so a card given in both lists
        // ends up only there.
        for (const auto& card : cards)
            if (!is_in_deck(card)) deck.push_back({card.group_id, card.value});
        Json::List written;
        for (const auto& card : deck)
            written.push_back(Json::Fields{{"group_id", card.group_id}, {"value", card.value}});
        // Only the deck days are written into the plan, so the other days can still follow the
        // shipped one.
        plan.set(member(day), std::move(written));
    };
    add(RewardDay::free_deck, free);
    add(RewardDay::premium_deck, premium);
    save_struct(plan, saved_plan);
}

// The free lists are asked first, so a card that stands in both kinds is free.
CostType daily_rewards_get_reward_cost_type(const daily_rewards_reward& part) {
    using enum RewardDay;
    for (const RewardDay day : {free_pool, free_first, free_deck})
        if (has(list_of(day), part)) return CostType::free;
    for (const RewardDay day : {premium_pool, premium_first, premium_deck})
        if (has(list_of(day), part)) return CostType::premium;
    return CostType::none;
}

// Can be repeated: it runs at launch and whenever a pack arrives, and sets each list afresh.
void set_allowed_rewards() {
    global::allowed_skins = {"horse", "dog", "duck"};
    global::allowed_facts.clear();
    for (const Animal& animal : get_all_stc())
        global::allowed_facts.emplace_back("animal_facts_" + std::string(animal.name), std::vector{0, 1, 2, 3, 4});
    // Without the pack only these eleven pages are open; with it, all from 0 to colouring_pages -
    // 1.
    global::allowed_colorings = {4, 5, 7, 8, 10, 12, 13, 15, 16, 17, 18};
    if (!is_pack_ready("games/zuvantic")) return;
    global::allowed_colorings.resize(colouring_pages);
    std::iota(global::allowed_colorings.begin(), global::allowed_colorings.end(), 0);
}
