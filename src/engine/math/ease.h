// How a value goes from one key to the next, in curves and animations alike.
#pragma once

#include "engine/system/json.h"

#include <optional>

class Ease {
  public:
    Ease() = default;
    /// "linear", "step", "smooth", "in", "out" or [x1, y1, x2, y2]. Null means linear; anything else gives nothing.
    static std::optional<Ease> read(const Json&);

    /// 0 at 0 and 1 at 1; "step" is 0 up to the next key.
    double at(double share) const;

  private:
    enum Kind { linear, step, smooth, in, out, cubic } kind_ = linear;
    double x1_ = 0, y1_ = 0, x2_ = 1, y2_ = 1;
};
