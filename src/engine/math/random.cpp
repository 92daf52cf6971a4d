// The generator behind random.h: SplitMix64, small and good enough for a game.
#include "engine/math/random.h"

#include <cmath>

namespace {
std::uint64_t state = 1;

std::uint64_t next() {
    std::uint64_t z = state += 0x9e3779b97f4a7c15;
    z = (z ^ z >> 30) * 0xbf58476d1ce4e5b9;
    z = (z ^ z >> 27) * 0x94d049bb133111eb;
    return z ^ z >> 31;
}
/// From 0 up to, not including, 1.
double share() { return double(next() >> 11) * 0x1p-53; }
}

void seed_random(std::uint64_t seed) { state = seed; }

int random_int(double low, double high) {
    low = std::ceil(low), high = std::floor(high);
    if (high < low) std::swap(low, high);
    return int(low + std::floor(share() * (high - low + 1)));
}

double random_real(double low, double high) { return low + (high - low) * share(); }

bool one_in(int n) { return random_int(1, n) == 1; }
