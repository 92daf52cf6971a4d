// Flights, walks, jumps, falls and wobbles.
#include "framework/motion.h"

#include "core/view.h"
#include "engine/math/curve.h"
#include "framework/looks.h"

void Flight::start(Point from, const Spot& to, double speed, std::function<void()> then) {
    from_ = from;
    goal_ = to;
    to_ = to.now();
    position_ = height_ = 0;
    const double units = speed / a_step(1);
    pace_ = units / std::max(distance(from, to_), units);
    then_ = std::move(then);
    running_ = true;
}

bool Flight::step(Instance& who) {
    if (!running_) return false;
    if (goal_) to_ = goal_.now(); // otherwise it flies on to where that was last
    position_ = std::min(position_ + pace_, 1.0);
    static const Curve* ease = find_curve("8");
    if (less(position_, 1)) {
        const double share = ease ? read(*ease, 0, position_) : position_;
        who.move_to(mix(from_, to_, share) - Point{0, 4 * height_ * share * (1 - share)});
        return false;
    }
    who.move_to(to_); // mix() may miss it by a hair, and games ask whether a thing is at home
    running_ = false;
    if (const auto then = std::exchange(then_, {})) then();
    return true;
}

void Walker::head_for(Instance& who, Point to, double speed, std::string_view animation) {
    to_ = to;
    speed_ = speed;
    walking_ = true;
    const bool comes = to.y > who.y + tolerance;
    who.set_picture(comes ? front : back);
    const bool mirrored = comes ? to.x >= who.x : to.x <= who.x;
    who.xscale = std::abs(who.xscale) * (mirrored ? -1 : 1);
    who.skeleton().keep_playing(animation);
    out_of_step(who);
}
void Walker::stop(Instance& who, std::string_view animation) {
    walking_ = false;
    who.skeleton().keep_playing(animation);
    out_of_step(who);
}
bool Walker::step(Instance& who) {
    if (!walking_) return false;
    const double left = distance(who.place(), to_);
    walking_ = left > speed_;
    who.move_to(walking_ ? mix(who.place(), to_, speed_ / left) : to_);
    return !walking_;
}

bool Jump::step(Instance& who) {
    if (!running()) return false;
    who.x += sideways_;
    height_ += 0.65 * (rise_-- - 0.5);
    return !running();
}

bool Fall::step(Instance& who) {
    if (!running_) return false;
    who.y += speed_;
    speed_ += gains_;
    running_ = who.bounds().top <= view_box().bottom;
    return !running_;
}

double Wobble::step(double strength) {
    if (left_ > 0) --left_;
    return 1 + strength * std::sin(left_ * std::numbers::pi / 10);
}
