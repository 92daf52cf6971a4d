// Deals reward cards. A dealt card is in the deck from the first moment and leaves it only when it is opened, so no
// card can get lost, however the game ends.
#pragma once

#include "daily_rewards/model/pools.h"
#include "engine/graphics/picture.h"
#include "engine/math/numbers.h"

#include <functional>

struct CardSlot {
    Point at;
    CostType pool = CostType::free; // where cards come from, as long as that has any
    double scale = 1;
};

enum class CardSource {
    present, // with a button that closes it
    pig,     // stays until the pig has said goodbye
    wheel
};

struct CardDeal {
    CardSource source = CardSource::present;
    std::vector<CardSlot> slots;
    Point from; // where the cards jump out
    double depth = 0;
    /// Called when all cards are closed and gone and the child stays here, not when a reward leads it away.
    std::function<void()> over = {};
    double pace = 4;     // of the cards' flight
    Picture behind = {}; // the picture behind the cards; if empty, a blurred copy of the screen
};

/// Picks the next rewards from a list: mostly parts of things the child has begun to collect.
RewardList select_rewards(RewardList from, int count = 1);

/// Deals new cards, fewer than there are slots when the pools run dry. False if nothing is left to win: then no card
/// comes and `over` is never called.
bool create_rewards(const CardDeal&);
/// Deals the cards that wait in the deck, as many as there are slots.
bool create_rewards_ext(const CardDeal&);

/// How many cards can still be dealt, not counting the deck. At 0 the buttons that bring cards disappear.
int reward_count();
/// How many cards wait in the deck.
int deck_count();
