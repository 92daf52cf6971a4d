// The cards on the table: they jump out, wait until all of them lie there, and are turned one by one.
#pragma once

#include "core/dialogs.h"
#include "daily_rewards/cards/dealer.h"
#include "framework/curves.h"
#include "framework/help_hand.h"

struct obj_card_table;

struct obj_daily_rewards_v2_gift_card_animated : Object<obj_daily_rewards_v2_gift_card_animated, mtObj> {
    daily_rewards_reward reward_data;
    bool is_subs = false; // from a premium list, which only shows in its look
    bool open = false;
    Ref<obj_card_table> table;

    void init_reward(const daily_rewards_reward&, CostType);
    /// Out of `from` and into its slot, after so many steps.
    void jump(Point from, const CardSlot&, int wait, double pace);
    /// Lies there from the start, beyond the edge of the screen, until there is room for it.
    void wait_at(const CardSlot&);
    void card_shift(Point to);
    /// It is the child's from now on, and shows what it is.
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

/// What lies behind the cards. A tap beside them closes it as soon as all are turned.
struct obj_card_table : Object<obj_card_table, obj_blur> {
    CardSource source = CardSource::present;
    std::vector<Ref<Card>> cards;

    bool can_turn() const; // all lie there, and nothing is being shown
    bool all_open() const;
    /// As soon as nothing is being shown. What is not turned waits in the deck.
    void close_soon(int steps = 1) { off_close_ = off_close_ < 0 ? steps : off_close_; }
    /// The card has been turned and leaves: another one may need its place.
    void make_room(const Card& left);
    /// The child goes to what it has won.
    void leave_for(const std::string& group_id);

    void create() override;
    void press() override;
    void step() override;
    void destroyed() override;

  private:
    Hint hint() const;
    Ref<obj_all_help> hand_; // the room's own, as long as the cards lie here
    double hand_depth_ = 0;
    Ref<obj_dlg_btn> close_button_;
    int off_close_ = -1;
};
