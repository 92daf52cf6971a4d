// The wheel of cards, and the cat that turns it.
#pragma once

#include "daily_rewards/cards/dealer.h"
#include "framework/curves.h"
#include "framework/drag.h"

#include <array>

/// A closed card beside the wheel.
struct obj_dr_roulette_gift : Object<obj_dr_roulette_gift> {
    CostType pool = CostType::free; // which list its card is dealt from

    void start_idle(); // hops once
    void reset();
    /// Replaces a card that was won: starts small and grows once the won one has been looked at.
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
    std::array<Ref<obj_dr_roulette_gift>, gift_count> gifts; // counter-clockwise, starting at the right
    bool is_roll = false;

    /// False if it is already turning.
    bool roll();
    /// Number of the card its arrow points at.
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
    bool expects_fish = false; // a fish is on its way

    bool is_in_idle() const { return skeleton().animation() == "idle"; }
    /// Ready for a fish, with nothing else going on.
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
    bool is_spare_ = false; // another fish already lies in its place
};

/// Up to five fish look out of it.
struct obj_dr_roulette_bag : Object<obj_dr_roulette_bag, mtObj> {
    void put_fish(int place);
    void update_cnt(int eaten = 0);

    void create() override;
    void press() override;
    void draw() const override;

  private:
    Picture number_; // how many fish are left
};
