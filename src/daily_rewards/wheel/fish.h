// The fish that a child finds in the games. Each one pays for one turn of the wheel.
#pragma once

#include "core/touch.h"
#include "framework/curves.h"

#include <functional>

/// Fish that were found and not eaten yet.
int fish_count();
/// Adds a fish. The next one hides in the first minigame that is entered a minute later.
void take_cookie();
/// `deal` gives a card in return for a fish, and says whether there was one. If the game ends halfway, the child still
/// has either the fish or the card.
bool pay_with_fish(const std::function<bool()>& deal);

/// Lives as long as the game, and hides a fish in each new minigame until one is found.
struct obj_cookie_controller : Object<obj_cookie_controller> {
    void create() override;
    void room_start(bool resumed) override;
    void step() override;
    void key(input::Key) override;
};

/// A hidden fish. It says it is there, it glows, and now and then the hand taps it.
struct obj_cookie : Object<obj_cookie, mtObj> {
    void create() override;
    void press() override;
    void step() override;
    void draw() const override;

  private:
    mtObj* seen_under_finger() const;
    void announce();
    void listen();
    void beckon();
    void stay_clear();

    seq_struct sc_seq_{45};
    bool taked_ = false, said_ = false;
    int quiet_ = 0; // steps without a voice
    int says_ = 0;  // steps until it has told that it is there
    int htime_ = 0; // until the hand points at it
    Point place_;
};
