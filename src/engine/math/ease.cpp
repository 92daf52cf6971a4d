// The eases between keys.
#include "engine/math/ease.h"

#include <algorithm>
#include <cmath>

// Reads an ease from JSON and bends a share of the way by it. Names and lists both end up as a
// kind_, which at() switches on; only a list uses the four handle numbers.
std::optional<Ease> Ease::read(const Json& json) {
    // In the order of Kind, because the index found becomes the kind.
    static constexpr std::string_view names[] = {"linear", "step", "smooth", "in", "out"};
    Ease ease;
    if (json.is_null()) return ease;
    if (json.is_list()) {
        if (json.list().size() != 4) return {};
        for (const Json& handle : json.list())
            if (!handle.is_number() || std::abs(handle.number()) > 100) return {};
        ease.kind_ = cubic;
        // With x kept within 0 to 1 the curve never runs backward in x, which the halving in at()
        // needs; y may overshoot.
        ease.x1_ = std::clamp(json[0].number(), 0.0, 1.0), ease.y1_ = json[1].number();
        ease.x2_ = std::clamp(json[2].number(), 0.0, 1.0), ease.y2_ = json[3].number();
        return ease;
    }
    const auto name = std::find(std::begin(names), std::end(names), json.text());
    if (name == std::end(names)) return {};
    ease.kind_ = Kind(name - std::begin(names));
    return ease;
}

double Ease::at(double t) const {
    switch (kind_) {
    case linear: return t;
    case step: return t < 1 ? 0 : 1;
    case smooth: return t * t * (3 - 2 * t);
    case in: return t * t;
    case out: return t * (2 - t);
    case cubic: break;
    }
    if (t <= 0 || t >= 1) return t <= 0 ? 0 : 1;
    const auto along = [](double a, double b, double s) { return s * (3 * (1 - s) * ((1 - s) * a + s * b) + s * s); };
    double low = 0, high = 1;
    // Halves the range until along x it meets t, to within 1/2^24.
    for (int i = 0; i < 24; ++i) {
        const double middle = (low + high) / 2;
        (along(x1_, x2_, middle) < t ? low : high) = middle;
    }
    return along(y1_, y2_, low);
}
