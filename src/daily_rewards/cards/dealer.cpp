// Chooses the next cards and puts them on the table.
#include "daily_rewards/cards/dealer.h"

#include "core/view.h"
#include "daily_rewards/cards/card.h"

namespace {
struct Dealt {
    daily_rewards_reward part;
    CostType pool;
};
using Cards = std::vector<Dealt>;

void remove(RewardList& from, const RewardList& what) {
    std::erase_if(from, [&](const auto& one) {
        return std::ranges::any_of(what, [&](const auto& other) { return one.is(other); });
    });
}

/// One of the two sources of cards, free or premium: what is to be dealt first, and the rest.
struct Pool {
    CostType type;
    RewardList first, rest;

    Pool(CostType type, RewardDay first_day, RewardDay rest_day)
        : type(type), first(daily_rewards_get_rewards_(first_day)), rest(daily_rewards_get_rewards_(rest_day)) {
        remove(rest, first);
    }
    Cards take(int count) {
        RewardList taken(first.begin(), first.begin() + std::min(count, int(first.size())));
        const RewardList more = select_rewards(rest, count - int(taken.size()));
        taken.insert(taken.end(), more.begin(), more.end());
        remove(first, taken), remove(rest, taken);
        Cards cards;
        for (const auto& part : taken) cards.push_back({part, type});
        return cards;
    }
};

int count_of(const std::vector<CardSlot>& slots, CostType pool) {
    return int(std::ranges::count(slots, pool, &CardSlot::pool));
}
void add(Cards& to, const Cards& more) { to.insert(to.end(), more.begin(), more.end()); }

void lay_out(const CardDeal& deal, const Cards& cards, int between) {
    auto& table = create<obj_card_table>(room_width / 2, room_height / 2, deal.depth + 5);
    table.source = deal.source;
    table.callback = deal.over;
    if (deal.behind) {
        table.set_picture(deal.behind);
        table.alpha = 1; // it is there already
    }
    for (int i = 0; i < int(cards.size()); ++i) {
        const CardSlot& slot = deal.slots[i];
        auto& card = create<obj_daily_rewards_v2_gift_card_animated>(slot.at.x, slot.at.y, deal.depth);
        card.table = table;
        card.init_reward(cards[i].part, cards[i].pool);
        if (slot.at.x > view_box().right)
            card.wait_at(slot);
        else
            card.jump(deal.from, slot, i * between, deal.pace);
        table.cards.push_back(card);
    }
}
}

RewardList select_rewards(RewardList from, int count) {
    constexpr int mostly = 80; // per cent
    shuffle(from);
    RewardList begun, untouched;
    for (const auto& part : from) {
        const RewardParts group = daily_rewards_get_array_by_group_id(part.group_id);
        if (daily_rewards_check_reward_comlete(group)) continue;
        (std::ranges::any_of(group, &daily_rewards_reward::taked) ? begun : untouched).push_back(part);
    }
    const bool begun_first = untouched.empty() || random_int(0, 100) <= mostly;
    RewardList& wanted = begun_first ? begun : untouched;
    const RewardList& others = begun_first ? untouched : begun;
    const int missing = std::clamp(count - int(wanted.size()), 0, int(others.size()));
    wanted.insert(wanted.end(), others.begin(), others.begin() + missing);
    shuffle(wanted);
    if (int(wanted.size()) > count) wanted.resize(std::max(count, 0));
    return wanted;
}

bool create_rewards(const CardDeal& deal) {
    using enum RewardDay;
    Pool free{CostType::free, free_first, free_pool}, premium{CostType::premium, premium_first, premium_pool};
    const int free_slots = count_of(deal.slots, CostType::free);
    const int premium_slots = count_of(deal.slots, CostType::premium);
    Cards first = free.take(free_slots), then = premium.take(premium_slots);
    // If one source runs short, the other fills in.
    add(first, premium.take(free_slots - int(first.size())));
    add(then, free.take(premium_slots - int(then.size())));
    shuffle(first), shuffle(then);
    add(first, then);
    if (first.empty()) return false;

    RewardList to_deck[2];
    for (const auto& card : first) to_deck[card.pool == CostType::premium].push_back(card.part);
    add_to_deck(to_deck[0], to_deck[1]);
    lay_out(deal, first, 7);
    return true;
}

bool create_rewards_ext(const CardDeal& deal) {
    Cards cards;
    for (const auto& part : daily_rewards_get_rewards_(RewardDay::free_deck)) cards.push_back({part, CostType::free});
    for (const auto& part : daily_rewards_get_rewards_(RewardDay::premium_deck))
        cards.push_back({part, CostType::premium});
    if (cards.size() > deal.slots.size()) cards.resize(deal.slots.size());
    if (cards.empty()) return false;
    lay_out(deal, cards, 5);
    return true;
}

int reward_count() {
    using enum RewardDay;
    int count = 0;
    for (const RewardDay day : {free_pool, premium_pool, free_first, premium_first})
        count += int(daily_rewards_get_rewards_(day).size());
    return count;
}
int deck_count() {
    return int(daily_rewards_get_rewards_(RewardDay::free_deck).size() +
               daily_rewards_get_rewards_(RewardDay::premium_deck).size());
}
