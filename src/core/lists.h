// Small helpers for lists that are missing from the standard library.
#pragma once

#include "engine/math/numbers.h"
#include "engine/math/random.h"

#include <optional>
#include <vector>

template <class T, class... Others> constexpr bool equals_to_oneof(const T& value, const Others&... candidates) {
    return ((value == candidates) || ...);
}

/// The index of the first point closer than `closer_than`, or -1.
inline int array_index_of_diff(const std::vector<Point>& points, Point to, double closer_than = 90) {
    for (std::size_t i = 0; i < points.size(); ++i)
        if (distance(points[i], to) < closer_than) return int(i);
    return -1;
}

/// Deals values in random order, each as often as it was put in, and then nothing until it is refilled.
template <class T> class Bag {
  public:
    void fill(const std::vector<T>& values, const std::vector<int>& counts = {}) {
        left_.clear();
        for (std::size_t i = 0; i < values.size(); ++i)
            left_.insert(left_.end(), i < counts.size() && counts[i] > 1 ? counts[i] : 1, values[i]);
        shuffle(left_);
    }
    std::optional<T> draw() {
        if (left_.empty()) return {};
        T value = std::move(left_.back());
        left_.pop_back();
        return value;
    }
    bool empty() const { return left_.empty(); }

  private:
    std::vector<T> left_;
};
