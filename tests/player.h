// A player that cannot read: it waits for the hand and copies with a finger what the hand shows.
#pragma once

#include "framework/hint.h"
#include "headless.h"

#include <functional>

class Player {
  public:
    struct Manner {
        bool waits = false;  // for the hand to come by itself; other players ask for the hint a moment after each try
        bool copies = false; // watches until the hand is on its way, then presses where it began
        int slowness = 1;    // how many times longer a movement takes
        double slips = 0;    // how far it misses, in units, at most
        /// Says what to do instead, where the hand only shows an example.
        std::function<Hint(const Hint&)> means;
        /// What other fingers do while this one is down.
        std::function<void()> meanwhile;
    };
    Player(Headless& game, Manner manner) : game_(game), manner_(std::move(manner)) {}
    explicit Player(Headless& game) : Player(game, Manner{}) {}

    /// Waits for a hint and follows it. False when none came.
    bool follow();
    /// Does with the finger what the hint says, wherever that came from.
    void act(const Hint&);
    /// Plays until the win show, for this many steps of the game at most. `after_each` runs after each try.
    bool win(int most_steps = 10 * 60 * 60, const std::function<void()>& after_each = {});

  private:
    Point beside(Point) const;
    void lead(const Spot& to);
    Headless& game_;
    Manner manner_;
};

/// A child that moves together with the hand, in games that wait for nobody. Call step() instead of the game's
/// steps().
class Copycat {
  public:
    explicit Copycat(Headless& game) : game_(game) {}
    void step();

  private:
    bool hand_presses() const;
    void go_on();
    Headless& game_;
    Hint doing_;
    std::vector<Spot> way_; // still to go, the next one last
    int held_ = -1;         // steps, or -1 when its finger is up
    bool waits_ = false;    // until the hand shows something else
};

/// Random fingers for this many steps, with pauses, returns and Home in between. Stays in the room or comes back to it.
void play_like_a_monkey(Headless&, std::string_view room, int steps);
