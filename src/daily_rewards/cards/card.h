// The cards on the table: they jump out, wait until all of them have landed, and are turned over one by one.
#pragma once

#include "core/dialogs.h"
#include "daily_rewards/cards/dealer.h"
#include "framework/curves.h"
#include "framework/help_hand.h"

struct obj_card_table;

struct obj_daily_rewards_v2_gift_card_animated : Object<obj_daily_rewards_v2_gift_card_animated, mtObj> {
    daily_rewards_reward reward_data;
    bool is_subs = false; // from the premium list; that only changes its look
    bool open = false;
    Ref<obj_card_table> table;

    void init_reward(const daily_rewards_reward&, CostType);
    /// After so many steps, jumps out of `from` and into its slot.
    void jump(Point from, const CardSlot&, int wait, double pace);
    /// Lies beyond the edge of the screen from the start, until there is room for it.
    void wait_at(const CardSlot&);
    void card_shift(Point to);
    /// Gives the card to the child and shows what it is.
    void open_card();
    bool lies() const { return off_time_ <= 0 && !gift_seq_.is_playing(); }

    void create() override;
    void press() override;
    void step() override;

  private:
    void try_get_card();
    void dress();
    void show_reward();

    seq_struct gift_seq_{30};
    int off_time_ = 0;
};
using Card = obj_daily_rewards_v2_gift_card_animated;

/// The background of the cards. Once all are turned, a tap beside them closes it.
struct obj_card_table : Object<obj_card_table, obj_blur> {
    CardSource source = CardSource::present;
    std::vector<Ref<Card>> cards;
    Ref<Card> next; // tapped while another one had the child's attention: it turns as soon as it can

    bool can_turn() const; // all cards have landed, and nothing is being shown
    /// A touch on what a card shows may be meant for a card beside that.
    void choose_at(Point);
    void turn_next();
    bool all_open() const;
    /// Closes as soon as nothing is being shown. Cards that were not turned wait in the deck.
    void close_soon(int steps = 1) { off_close_ = off_close_ < 0 ? steps : off_close_; }
    /// A turned card leaves, and another one may need its place.
    void make_room(const Card& left);
    /// Takes the child to what it has won.
    void leave_for(const std::string& group_id);

    void create() override;
    void press() override;
    void step() override;
    void destroyed() override;

  private:
    Hint hint() const;
    Ref<obj_all_help> hand_; // the room's own hand, borrowed while the cards are on the table
    double hand_depth_ = 0;
    Ref<obj_dlg_btn> close_button_;
    int off_close_ = -1;
};
