// Curves, keys and noise.
#include "framework/curves.h"

#include "engine/system/log.h"

#include <cstdint>
#include <string>

// Turns positions and times into values. An AnimationCurve looks its curve up once, while a
// seq_element does so whenever it is between two keys and goes straight if there is none. A
// seq_struct takes its elements first, then start_play(), then play() in each step, which
// refreshes what value() returns.
AnimationCurve::AnimationCurve(std::string_view name, double step) : curv_spd(step), curve_(find_curve(name)) {}
AnimationCurve::AnimationCurve(int number, double step) : AnimationCurve(std::to_string(number), step) {}

double AnimationCurve::evaluate(int channel) const { return curve_ ? read(*curve_, channel, curv_pos) : 0; }
double AnimationCurve::evaluate(int channel, double position) {
    curv_pos = position;
    return evaluate(channel);
}
double AnimationCurve::move(bool wrap) {
    // Wrapping happens before the step: with 0.25 the positions go 0.75, 1, 0.25, and 0 is not
    // returned.
    if (wrap && at_least(curv_pos, 1)) curv_pos = 0;
    return curv_pos = std::clamp(curv_pos + curv_spd, 0.0, 1.01);
}

double seq_element::calculate(double frame) const {
    std::size_t i = 0;
    while (i + 1 < keys.size() && keys[i + 1] <= frame) ++i;
    // Holds the first value before the first key and the last one after the last. Past this line
    // the two keys differ, so the division is sound.
    if (i + 1 == keys.size() || frame <= keys[i]) return values[i];
    const Curve* shape = find_curve(std::to_string(curve));
    const double share = (frame - keys[i]) / (keys[i + 1] - keys[i]);
    return mix(values[i], values[i + 1], shape ? read(*shape, chanels[std::min(i, chanels.size() - 1)], share) : share);
}

seq_struct::seq_struct(double lenght, double spd, std::function<void()> callback_func)
    : lenght_(lenght), spd_(spd), callback_(std::move(callback_func)) {}

bool seq_struct::add_element(seq_element element) {
    if (element.keys.empty() || element.keys.size() != element.values.size()) {
        log_book::fault("wrong keys values");
        return false;
    }
    values_.push_back(element.values.front());
    elements_.push_back(std::move(element));
    return true;
}

void seq_struct::start_play() {
    playing_ = true;
    frame_ = 0;
}
void seq_struct::play() {
    if (!playing_) return;
    frame_ = std::min(frame_, lenght_);
    playing_ = less(frame_, lenght_);
    for (std::size_t i = 0; i < elements_.size(); ++i) values_[i] = elements_[i].calculate(frame_);
    // Advances before the callback, which may call start_play() without losing its frame 0. With
    // length 30 and speed 4 the last frames are 28 and 30.
    frame_ += spd_;
    if (!playing_ && callback_) callback_();
}

double noise(int x, int seed) {
    std::uint32_t n = std::uint32_t(x) + std::uint32_t(x) * std::uint32_t(seed);
    n ^= n << 13;
    // 31 bits divided by 2^30 give 0 to just below 2.
    const std::uint32_t mixed = (n * (n * n * 15731 + 789221) + 1376312589) & 0x7fffffff;
    return 1 - mixed / 1073741824.0;
}
double nx_noise(int i, int period, double vmax, double vmin, int seed) {
    const int cell = i / period;
    // With period 10, i = 25 lies halfway between noise(2) and noise(3).
    const double smooth = mix(noise(cell, seed), noise(cell + 1, seed), qcurve(double(i % period) / period));
    return mix(vmin, vmax, (smooth + 1) / 2);
}
