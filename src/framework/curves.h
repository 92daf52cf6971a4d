// Values that follow curves: a position on a curve, several values keyed over time, noise for hills and roads.
#pragma once

#include "engine/math/curve.h"
#include "engine/math/numbers.h"

#include <functional>
#include <span>
#include <string_view>
#include <vector>

/// Walks along a curve from 0 to 1, a step at a time.
class AnimationCurve {
  public:
    explicit AnimationCurve(int number, double step = 0);
    /// An animal's own curves have names, in a curves.json beside its games.
    explicit AnimationCurve(std::string_view name, double step = 0);

    double curv_pos = 0, curv_spd;

    /// The channel's value here; 0 for a curve or a channel that does not exist.
    double evaluate(int channel = 0) const;
    double evaluate(int channel, double position);
    /// Returns the new position, which stops a little past 1, or starts over there.
    double move(bool wrap = false);
    void clear() { curv_pos = 0; }

  private:
    const Curve* curve_;
};

/// A value with keys in time. The way from one key to the next has the shape of a channel; the last shape serves all
/// remaining ways.
struct seq_element {
    std::vector<double> keys{0}, values{0};
    int curve = 8;
    std::vector<int> chanels{0};

    double calculate(double frame) const;
};

/// Values that change together:
///
///     seq_struct pulse{30};
///     pulse.add_element({{0, 15, 30}, {1, 1.2, 1}});
///     pulse.start_play();
///     ... in each step: pulse.play(); xscale = yscale = pulse.value(0);
class seq_struct {
  public:
    explicit seq_struct(double lenght = 60, double spd = 1, std::function<void()> callback_func = {});

    /// False, and a line in the log, when it does not have as many values as keys.
    bool add_element(seq_element);
    void start_play();
    /// One step. The last one shows the end exactly and then calls back.
    void play();
    bool is_playing() const { return playing_; }
    double value(int element) const { return values_[element]; }

  private:
    std::vector<seq_element> elements_;
    std::vector<double> values_;
    double lenght_, spd_, frame_ = 0;
    std::function<void()> callback_;
    bool playing_ = false;
};

constexpr double qcurve(double t) { return t * t * t * (t * (6 * t - 15) + 10); }
constexpr double simple_bezier(double p0, double p1, double p2, double t) {
    return (1 - t) * (1 - t) * p0 + 2 * t * (1 - t) * p1 + t * t * p2;
}
/// Above -1 and up to 1, always the same for the same numbers.
double noise(int x, int seed);
/// Changes smoothly from one value to the next, one each `period`.
double nx_noise(int i, int period, double vmax, double vmin, int seed);
