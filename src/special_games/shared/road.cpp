// How the road is shaped and drawn.
#include "special_games/shared/road.h"

#include "engine/math/random.h"
#include "framework/curves.h"

#include <array>

// --- laying -----------------------------------------------------------------------------------------------------

/// Long hills with shorter ones and bumps on them. A race begins in a valley.
double obj_road::hill(int point, bool first) const {
    return nx_noise(point, 15, first ? 150 : 100, first ? 550 : 400, seed_) + nx_noise(point, 10, -100, 100, seed_) +
           nx_noise(point, 4, -25, 25, seed_);
}

void obj_road::lay_start(int parts, std::uint64_t seed) {
    seed_ = int(std::uint32_t(seed));
    heights_ = {hill(0, true)};
    const double level = hill(1);
    for (int n = 0; n < parts; ++n) {
        parts_.push_back({random_int(0, double(tops.size()) - 1), 1, {}});
        heights_.insert(heights_.end(), 2, level);
    }
    next_point_ = 1;
}

void obj_road::lay(bool flat) {
    for (int n = 0; n < 2; ++n) heights_.push_back(flat ? end_height() : hill(next_point_++));
    parts_.push_back({random_int(0, double(tops.size()) - 1), next_point_, {}});
}

void obj_road::carry(Instance& thing) { parts_.back().things.push_back(thing); }

int obj_road::part_at(double at) const { return int(std::floor((at - x) / part_width)); }

double obj_road::end_angle() const {
    const double rise = heights_.end()[-3] - heights_.back();
    return std::atan2(rise, part_width) * 180 / std::numbers::pi;
}

// --- standing on it ---------------------------------------------------------------------------------------------

/// The slope at one of the heights, in units per half part. Where the road turns from up to down, or becomes flat, it
/// is level, so no curve overshoots the heights it joins.
double obj_road::slope(int at) const {
    if (at <= 0 || at >= int(heights_.size()) - 1) return 0;
    const double before = heights_[at] - heights_[at - 1], after = heights_[at + 1] - heights_[at];
    return before * after <= 0 ? 0 : 2 * before * after / (before + after);
}

double obj_road::height(double at) const {
    if (heights_.empty()) return y;
    const double halves = std::clamp((at - x_of(first_)) / (part_width / 2), 0.0, double(heights_.size() - 1));
    const int from = std::min(int(halves), int(heights_.size()) - 2);
    const double t = halves - from, u = 1 - t;
    return heights_[from] * u * u * (1 + 2 * t) + slope(from) * t * u * u + heights_[from + 1] * t * t * (1 + 2 * u) -
           slope(from + 1) * t * t * u;
}

Footing obj_road::footing(double left, double right) const {
    const Point rear{left, height(left)}, front{right, height(right)};
    return {(rear.y + front.y) / 2, ::direction(rear, front)};
}

// --- taking up --------------------------------------------------------------------------------------------------

void obj_road::Part::clear() {
    for (auto& thing : things)
        if (thing) destroy(*thing);
    things.clear();
}

void obj_road::take_up_behind(double behind) {
    while (parts() > 1 && x_of(first_) < behind) {
        parts_.front().clear();
        parts_.pop_front();
        heights_.erase(heights_.begin(), heights_.begin() + 2);
        ++first_;
    }
}

void obj_road::rewind(int part) {
    part = std::clamp(part, first_, next_part() - 1);
    while (next_part() - 1 > part) {
        parts_.back().clear();
        parts_.pop_back();
        heights_.resize(heights_.size() - 2);
    }
    parts_.back().clear();
    next_point_ = parts_.back().next_point;
}

// --- drawing ----------------------------------------------------------------------------------------------------

namespace {
constexpr int columns = 8; // of a part
}

/// A band of the picture, between two heights below the road's upper edge.
template <class Edge>
void obj_road::draw_band(int part, const Picture& picture, double from, double to, Color color, Edge edge) const {
    std::array<Corner, 2 * (columns + 1)> strip;
    for (int n = 0; n <= columns; ++n) {
        const double share = double(n) / columns, at = x_of(part) + part_width * share;
        const double top = height(at), across = mix(from, to, share);
        const auto [upper, lower] = edge(top);
        strip[2 * n] = {{at, upper}, {across, 0}, {color, alpha}};
        strip[2 * n + 1] = {{at, lower}, {across, 1}, {color, alpha}};
    }
    draw_strip(picture, 0, strip);
}

void obj_road::draw() const {
    const int from = std::max(first_, part_at(camera().left)), to = std::min(next_part() - 1, part_at(camera().right));
    const double front_bottom = front_below + front.height() * front_stretch, bottom = camera().bottom;
    for (int part = from; part <= to; ++part) {
        const Picture& top = tops[parts_[part - first_].top];
        draw_band(part, top, 0, 1, tint, [&](double y) { return std::pair(y, y + top.height()); });
    }
    for (int part = from; part <= to; ++part) {
        const double fifth = ((part % 5) + 5) % 5 / 5.0;
        draw_band(part, front, fifth, fifth + 0.2, tint,
                  [&](double y) { return std::pair(y + front_below, y + front_bottom); });
    }
    for (int part = from; earth && part <= to; ++part)
        draw_band(part, pixel_picture(), 0, 0, *earth,
                  [&](double y) { return std::pair(y + front_bottom - 1, std::max(bottom, y + front_bottom)); });
}
