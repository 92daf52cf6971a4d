// Deals reward cards. A dealt card lies in the deck from the first moment and leaves it only when it is opened, so that
// no card can be lost, whatever ends the game.
#pragma once

#include "daily_rewards/model/pools.h"
#include "engine/graphics/picture.h"
#include "engine/math/numbers.h"

#include <functional>

struct CardSlot {
    Point at;
    CostType pool = CostType::free; // from which the card comes as long as there are any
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
    /// All cards are closed and gone, and the child stays here. Not called when a reward leads it away.
    std::function<void()> over = {};
    double pace = 4;     // of their flight
    Picture behind = {}; // what the screen shows behind them, if not itself as a soft picture
};

/// What comes next out of a list: mostly parts of what the child has begun to collect.
RewardList select_rewards(RewardList from, int count = 1);

/// New cards from the pools, fewer than slots when the pools run dry. False when nothing is left to win: then there is
/// no card, and `over` will not be called.
bool create_rewards(const CardDeal&);
/// The cards that wait in the deck, as many as there are slots.
bool create_rewards_ext(const CardDeal&);

/// How many cards can still be dealt, those in the deck not counted. At 0 the buttons that bring cards go.
int reward_count();
/// How many wait in the deck.
int deck_count();
