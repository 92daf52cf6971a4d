// The one random generator. It is seeded at the start; a run with the same seed and the same touches is the same run.
#pragma once

#include <cstdint>
#include <initializer_list>
#include <utility>
#include <vector>

void seed_random(std::uint64_t seed);

/// A whole number from low to high, both included. Fractional bounds are rounded inward, crossed ones are put in order.
int random_int(double low, double high);
/// A real number from low up to, not including, high.
double random_real(double low, double high);
/// True once in n times on average.
bool one_in(int n);

template <class T> T choose(std::initializer_list<T> from) {
    return from.begin()[random_int(0, double(from.size()) - 1)];
}
template <class List> auto& choose_from(List& list) { return list[random_int(0, double(list.size()) - 1)]; }

template <class List> void shuffle(List& list) {
    for (int i = int(list.size()) - 1; i > 0; --i) std::swap(list[i], list[random_int(0, i)]);
}
