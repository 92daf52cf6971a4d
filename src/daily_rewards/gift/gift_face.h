// The face of the gift: a ring and a clock show how long the child still has to wait.
#pragma once

#include "core/dialogs.h"

class GiftFace {
  public:
    GiftFace();
    /// Shows the minutes left of the whole wait. At 0 the clock shrinks away.
    void show(double left, double wait);
    bool is_ready() const { return left_ <= 0; }
    void without_clock() { clock_size_ = 0; }

    void step();
    /// `halo`: how strongly it glows.
    void draw(const Placement&, double alpha, double halo = 0) const;

  private:
    double left_ = 0, share_ = 0;
    double clock_size_ = 1;
    Picture button_, gift_, plate_, rim_, groove_, ring_;
    Caption time_;
};
