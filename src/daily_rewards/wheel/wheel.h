// The wheel of cards, and who turns it.
#pragma once

#include "daily_rewards/cards/dealer.h"
#include "framework/curves.h"
#include "framework/drag.h"

#include <array>

/// A closed card beside the wheel.
struct obj_dr_roulette_gift : Object<obj_dr_roulette_gift> {
    CostType pool = CostType::free; // from which it is dealt

    void start_idle(); // hops once
    void reset();
    /// In the place of one that was won: small at first, it waits until that one has been looked at.
    void spin_in() { grows_ = true, xscale = yscale = 0; }
    bool rests() const { return !hops_ && !grows_; }

    void create() override;
    void step() override;

  private:
    AnimationCurve hop_{"card_hop", 0.03};
    bool hops_ = false;
    bool grows_ = false;
};

struct obj_dr_roulette : Object<obj_dr_roulette> {
    static constexpr int gift_count = 8;
    static constexpr int gift_ang = 360 / gift_count;
    std::array<Ref<obj_dr_roulette_gift>, gift_count> gifts; // counter-clockwise, the first to the right
    bool is_roll = false;

    /// False while it turns already.
    bool roll();
    /// The card that its arrow points at.
    int gift_at_mark() const;

    void create() override;
    void step() override;
    void key(input::Key) override;

  private:
    void create_roulette_gifts();
    void deal();

    int roll_power_ = 0, roll_start_ang_ = 0; // degrees
    int roll_channel_ = -1;
    AnimationCurve roll_curve_{"wheel"};
};

/// Eats a fish and turns the wheel.
struct obj_dr_roulette_cat : Object<obj_dr_roulette_cat> {
    static constexpr Point mouth{767, 466};
    bool expects_fish = false; // one is on its way

    bool is_in_idle() const { return skeleton().animation() == "idle"; }
    /// Waits for a fish, and nothing else goes on.
    bool is_hungry() const;
    void eat();

    void create() override;
    void end_step() override;

  private:
    void push();
};

struct obj_dr_roulette_cookie : Object<obj_dr_roulette_cookie, obj_dragable> {
    int in_bag = 0; // its place there

    void create() override;
    bool may_take() const override;
    void pressed() override;
    bool released() override;
    void came_home() override;

  private:
    bool is_spare_ = false; // another one lies in its place already
};

/// Up to five fish look out of it.
struct obj_dr_roulette_bag : Object<obj_dr_roulette_bag, mtObj> {
    void put_fish(int place);
    void update_cnt(int eaten = 0);

    void create() override;
    void press() override;
    void draw() const override;

  private:
    Picture number_; // of the fish that are left
};
