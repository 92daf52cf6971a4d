// Which region a finger means, and where a region is broadest.
#include "collections/colouring/regions.h"

#include <charconv>

int region_of(std::string_view slot) {
    constexpr std::string_view begin = "slot";
    if (!slot.starts_with(begin)) return no_region;
    slot.remove_prefix(begin.size());
    if (slot.starts_with('_')) slot.remove_prefix(1);
    int region = no_region;
    std::from_chars(slot.data(), slot.data() + slot.size(), region);
    return region < most_regions ? std::max(region, no_region) : no_region;
}

RegionSizes sizes_of(const RegionMap& map) {
    RegionSizes sizes{};
    for (const int region : map.cells)
        if (region != no_region) ++sizes[region];
    return sizes;
}

int region_under(const RegionMap& finger, const RegionSizes& whole) {
    const RegionSizes here = sizes_of(finger);
    int best = no_region;
    double best_share = 0;
    for (int region = 0; region < most_regions; ++region) {
        const double share = double(here[region]) / std::max(whole[region], 1);
        if (share > best_share) best = region, best_share = share;
    }
    return best;
}

namespace {
struct Run {
    int first = 0, length = 0;
    int middle() const { return first + (length - 1) / 2; }
};

/// The first of the longest runs between `from` and `to`, without `to` itself.
template <class Test> Run longest_run(int from, int to, Test is_set) {
    Run best, run;
    for (int at = from; at < to; ++at) {
        if (!is_set(at))
            run.length = 0;
        else if (run.length++ == 0)
            run.first = at;
        if (run.length > best.length) best = run;
    }
    return best;
}
}

std::optional<Point> middle_of(int region, const RegionMap& map) {
    const auto in_row = [&](int y, int from) {
        return longest_run(from, map.width, [&](int x) { return map.at(x, y) == region; });
    };
    const auto in_column = [&](int x, int from) {
        return longest_run(from, map.height, [&](int y) { return map.at(x, y) == region; });
    };
    Run row, column;
    int row_at = 0, column_at = 0;
    for (int y = 0; y < map.height; ++y)
        if (const Run run = in_row(y, 0); run.length > row.length) row = run, row_at = y;
    for (int x = 0; x < map.width; ++x)
        if (const Run run = in_column(x, 0); run.length > column.length) column = run, column_at = x;
    if (row.length == 0) return {};
    if (row.length > column.length)
        return Point{double(row.middle()), double(in_column(row.middle(), row_at).middle())};
    return Point{double(in_row(column.middle(), column_at).middle()), double(column.middle())};
}
