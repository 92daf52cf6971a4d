// How particles move, and how springs move them.
#include "older/web/verlet.h"

namespace {
/// Both ends move by their share, the lighter one more.
void bring_apart(verlet_part& a, verlet_part& b, double wanted, double strength) {
    const Point way = b.place() - a.place();
    const double now = distance(a.place(), b.place()), inv_mass = a.inv_mass() + b.inv_mass();
    // Ends at the same place give no direction, and two static ends have nothing to move; both
    // would divide by zero.
    if (now == 0 || inv_mass == 0) return;
    // With distance 12, 10 wanted and both masses 1, the share is 1/12, so each end moves by 1.
    const double share = (now - wanted) / (now * inv_mass) * strength;
    a.move_to(a.place() + way * (share * a.inv_mass()));
    b.move_to(b.place() - way * (share * b.inv_mass()));
}
}

void verlet_part::step() {
    constexpr double seconds = 1.0 / second;
    // A life of 0 means no limit. After destroy() the step ends at once.
    if (life_ > 0 && (life_ -= seconds) <= 0) return destroy(*this);
    apply_force({0, gravity_force * mass()});
    // Must be worked out before prev_pos changes, since vel() reads it.
    const Point next = place() + vel() * drag + forces_ * (inv_mass() * seconds * seconds);
    // Done for static particles too: they have no speed and gather no forces, so they do not shoot
    // off when freed.
    prev_pos = place();
    forces_ = {};
    if (!is_static_) move_to(next);
}

void verlet_part::apply_explosion_impulse(Point middle, double explosion_radius, double intensity) {
    const double away = distance(middle, place());
    // Large particles must be closer to be reached, by their own radius.
    if (away == 0 || away > explosion_radius - radius) return;
    apply_impulse((place() - middle) * ((1 - away / explosion_radius) * intensity / away));
}

void verlet_part::constrain_in_bounds(const Box& box) {
    const Box inner = box.grown(-radius);
    // The box must be at least two radii wide and high, as clamp() needs ordered limits. prev_pos
    // stays, so the speed past the edge is lost.
    move_to({std::clamp(x, inner.left, inner.right), std::clamp(y, inner.top, inner.bottom)});
}

void verlet_part::solve_collision(verlet_part& other) {
    const double touching = radius + other.radius;
    if (distance(place(), other.place()) < touching) bring_apart(*this, other, touching, 1);
}

void verlet_spring::join(verlet_part& a, verlet_part& b) {
    part_a = a, part_b = b;
    // length() reads both ends, so they must be set first.
    rest_distance = length();
}

void verlet_spring::end_step() {
    if (!part_a || !part_b) return;
    const bool is_short = length() < rest_distance;
    // Pulling springs rest while short, pushing ones while not; both_ways matches neither and
    // always corrects.
    if (works == (is_short ? pulls : pushes)) return;
    bring_apart(*part_a, *part_b, rest_distance, strength);
}
