// How eggs tumble: balls that fall, push each other and lie in a basket that moves.
#pragma once

#include "engine/math/numbers.h"

#include <vector>

struct TumblingEgg {
    static constexpr double radius = 20;
    enum class Where { above, inside, beside }; // relative to the basket; it changes only over the rim

    Point at, speed; // units per step
    double angle = 0, spin = 0;
    Where where = Where::above;
};

/// A basket's place is the middle of its bottom. The walls lean outward.
struct BasketShape {
    static constexpr double half_bottom = 74, height = 90, half_top = half_bottom + height * 0.577; // 30 degrees
};

/// One step, while the basket moves from one place to another. No egg leaves through the sides or sinks into the floor,
/// none stays on the rim, and the same steps always give the same result.
void tumble(const std::vector<TumblingEgg*>&, Point basket_from, Point basket_to, const Box& room);
