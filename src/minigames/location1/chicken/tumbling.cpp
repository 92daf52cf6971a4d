// Each egg moves on its own; then all are pushed apart until none overlaps another, a wall or the floor. The distance
// that it really moved becomes its speed, so whatever stops an egg takes its swing as well.
#include "minigames/location1/chicken/tumbling.h"

namespace {
using Where = TumblingEgg::Where;
constexpr double r = TumblingEgg::radius;
constexpr int parts = 2, rounds = 6; // per step; of pushing apart
// Eggs move in several parts per step, so that egg and wall never close in by more than half an egg at once.
constexpr double gravity = 0.1, hold = 0.4, fastest = 16;
constexpr double leap = 5, leap_outside = 3; // the fastest that a push can throw an egg up

void keep_off_rim(TumblingEgg& egg, Point basket) {
    for (const int side : {-1, 1}) {
        const Point rim = basket + Point{side * BasketShape::half_top, -BasketShape::height};
        const double far = distance(rim, egg.at);
        if (far >= r) continue;
        const Point away = far > 0 ? (egg.at - rim) * (1 / far) : Point{0, -1};
        egg.at = rim + away * r;
        if (std::abs(away.x) < 0.5) egg.at.x -= side * 0.5; // an egg balanced on the rim rolls in
    }
}

/// The wall seen from inside the basket, or from outside with -1.
void keep_off_wall(TumblingEgg& egg, Point basket, int side, int seen_from) {
    constexpr Point into{-0.866, -0.5};
    const Point normal = Point{side * into.x, into.y} * seen_from;
    const Point from_foot = egg.at - basket - Point{side * BasketShape::half_bottom, 0};
    const double gap = from_foot.x * normal.x + from_foot.y * normal.y;
    if (gap < r) egg.at = egg.at + normal * (r - gap);
}

void keep_off_basket(TumblingEgg& egg, Point basket) {
    const Point from_bottom = egg.at - basket;
    if (from_bottom.y < -BasketShape::height) {
        egg.where = Where::above;
        return keep_off_rim(egg, basket);
    }
    if (egg.where == Where::above)
        egg.where = std::abs(from_bottom.x) < BasketShape::half_top ? Where::inside : Where::beside;
    if (egg.where == Where::inside) {
        keep_off_wall(egg, basket, -1, 1);
        keep_off_wall(egg, basket, 1, 1);
        egg.at.y = std::min(egg.at.y, basket.y - r);
    } else {
        keep_off_wall(egg, basket, from_bottom.x < 0 ? -1 : 1, -1);
    }
}

void push_apart(TumblingEgg& one, TumblingEgg& other) {
    const double far = distance(one.at, other.at);
    if (far >= 2 * r) return;
    const Point away = far > 0 ? (other.at - one.at) * (1 / far) : Point{0, -1};
    one.at = one.at - away * (r - far / 2);
    other.at = other.at + away * (r - far / 2);
}

void move_apart(const std::vector<TumblingEgg*>& eggs, Point basket, const Box& room) {
    for (std::size_t n = 0; n < eggs.size(); ++n)
        for (std::size_t m = n + 1; m < eggs.size(); ++m) push_apart(*eggs[n], *eggs[m]);
    for (auto* egg : eggs) {
        keep_off_basket(*egg, basket);
        egg->at.x = std::clamp(egg->at.x, room.left + r, room.right - r);
        egg->at.y = std::min(egg->at.y, room.bottom - r);
    }
}
}

void tumble(const std::vector<TumblingEgg*>& eggs, Point basket_from, Point basket_to, const Box& room) {
    const double drift = basket_to.x - basket_from.x;
    std::vector<Point> before(eggs.size());
    for (int part = 1; part <= parts; ++part) {
        for (std::size_t n = 0; n < eggs.size(); ++n) {
            TumblingEgg& egg = *eggs[n];
            before[n] = egg.at;
            egg.speed.y += (egg.where == Where::inside ? hold : gravity) / parts;
            egg.at = egg.at + egg.speed * (1.0 / parts);
        }
        for (int round = 0; round < rounds; ++round)
            move_apart(eggs, mix(basket_from, basket_to, double(part) / parts), room);
        for (std::size_t n = 0; n < eggs.size(); ++n) {
            TumblingEgg& egg = *eggs[n];
            egg.speed = (egg.at - before[n]) * parts;
            if (const double pace = std::hypot(egg.speed.x, egg.speed.y); pace > fastest)
                egg.speed = egg.speed * (fastest / pace);
            const bool lies_inside = egg.where == Where::inside;
            egg.speed.y = std::max(egg.speed.y, lies_inside ? -leap : -leap_outside);
            if (!lies_inside) continue;
            egg.speed.x = mix(egg.speed.x, drift, 0.25); // the floor of the basket carries it along
            egg.spin = (drift - egg.speed.x) * 2;
        }
    }
    for (auto* egg : eggs) egg->angle += egg->spin;
}
