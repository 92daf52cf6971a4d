// Counting the frames of an animation.
#include "engine/skeleton/play_head.h"

#include "engine/math/numbers.h"

// Moves a position through a run of frames in either direction and remembers the stretch that the
// last step covered, so that passed() can tell which frames lay in it. start() sets the length of
// the run, and advance() carries what went beyond the end into the next pass, so that loops keep
// their time. jump() forgets the stretch, so nothing counts as passed until the next step.
void PlayHead::start(double frames) {
    frames_ = frames;
    beyond_ = 0;
    jump(0);
}

void PlayHead::start_at_end(double frames) {
    start(frames);
    beyond_ = frames;
}

void PlayHead::jump(double frame) {
    at_ = std::clamp(frame, 0.0, frames_);
    pass_ = at_ > 0 ? running : fresh;
    way_ = -1;
}

bool PlayHead::advance(double speed) {
    way_ = -1;
    direction_ = speed < 0 ? -1 : 1;
    const double first = speed < 0 ? frames_ : 0, last = frames_ - first;
    const bool came_to_end = pass_ == over && at_ == last;
    if (speed == 0 || (came_to_end && hold_at_end)) return false;

    began_ = came_to_end || pass_ == fresh;
    from_ = began_ ? first : at_;
    // With 10 frames at speed 4 the steps reach 4, 8 and 10 with 2 left over; the next pass begins
    // with 0 + 4 + 2 = 6.
    const double to = from_ + speed + (began_ ? beyond_ * direction_ : 0);
    beyond_ = (to - last) * direction_;
    pass_ = at_least(beyond_, 0) ? over : running;
    at_ = pass_ == over ? last : to;
    beyond_ = pass_ == over ? std::fmod(beyond_, frames_) : 0;
    way_ = std::abs(at_ - from_);
    return pass_ == over;
}

bool PlayHead::passed(double frame) const {
    const double way = (std::clamp(frame, 0.0, frames_) - from_) * direction_;
    return (began_ ? at_least(way, 0) : less(0, way)) && at_most(way, way_);
}
