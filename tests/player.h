// A player that cannot read: it waits for the hand and does with a finger what the hand shows.
#pragma once

#include "framework/hint.h"
#include "headless.h"

#include <functional>

class Player {
  public:
    struct Manner {
        bool waits = false;  // for the hand in its own time; others look at it a moment after each try
        bool copies = false; // looks on until the hand is on its way, then presses where it began
        int slowness = 1;    // how many times longer a movement takes
        double slips = 0;    // units beside the mark, at most
        /// Where the hand shows but an example, the test knows better.
        std::function<Hint(const Hint&)> means;
        /// What others do while its finger is down.
        std::function<void()> meanwhile;
    };
    Player(Headless& game, Manner manner) : game_(game), manner_(std::move(manner)) {}
    explicit Player(Headless& game) : Player(game, Manner{}) {}

    /// Waits for a hint and follows it. False when none came.
    bool follow();
    /// Does it with the finger, whoever the hint is from.
    void act(const Hint&);
    /// Until the win show, within so many steps of the game. `after_each` runs after each try.
    bool win(int most_steps = 10 * 60 * 60, const std::function<void()>& after_each = {});

  private:
    Point beside(Point) const;
    void lead(const Spot& to);
    Headless& game_;
    Manner manner_;
};

/// A child that does what the hand does in the same moment, in games that wait for nobody. Call step() instead of the
/// game's steps().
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

/// Random fingers for so many steps, with pauses, returns and Home between. Stays in the room, or comes back to it.
void play_like_a_monkey(Headless&, std::string_view room, int steps);
