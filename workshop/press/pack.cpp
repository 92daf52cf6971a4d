// A skyline packer: each rectangle goes where its top lies lowest.
#include "pack.h"

#include <algorithm>
#include <numeric>
#include <optional>

namespace {

// The skyline holds, for each column of the page, the y below which everything is free. Gaps under
// an overhang are given up, so one number for each column is enough.
class Skyline {
  public:
    Skyline(int width, int height) : height_(height), tops_(width, 0) {}

    std::optional<Spot> place(const Area& size) {
        const int width = int(tops_.size());
        // Starting one past the lowest y that still fits makes the single test below check the
        // page height too. As it is strict, the leftmost of equal places wins.
        int best_x = -1, best_y = height_ - size.height + 1;
        for (int x = 0; x + size.width <= width;) {
            const auto from = tops_.begin() + x;
            const int y = *std::max_element(from, from + size.width);
            if (y < best_y) best_x = x, best_y = y;
            // Starting further right on the same step covers the same columns and more, so it
            // can't lie lower. With tops 5 5 5 5 0 0 0 0 0 0, a width of 6 is tried at x = 0 (y =
            // 5) and then at x = 4 (y = 0).
            const int step = tops_[x]; // nothing changes until the skyline does
            while (x < width && tops_[x] == step) ++x;
        }
        if (best_x < 0) return std::nullopt;
        std::fill_n(tops_.begin() + best_x, size.width, best_y + size.height);
        return Spot{0, best_x, best_y};
    }

  private:
    int height_;
    std::vector<int> tops_;
};

using Order = std::vector<std::size_t>;

/// Places as many as fit and returns those that do not.
Order fill(const Area& page, const std::vector<Area>& sizes, const Order& order, std::vector<Spot>& spots, int number) {
    Skyline skyline(page.width, page.height);
    Order left;
    for (auto n : order) {
        if (auto spot = skyline.place(sizes[n]))
            spots[n] = {number, spot->x, spot->y};
        else
            left.push_back(n);
    }
    return left;
}

struct Page {
    Area size;
    std::vector<Spot> spots;
};

/// The smallest page that takes them all, if one does.
std::optional<Page> smallest_page(const std::vector<Area>& sizes, const Order& order, std::vector<Spot> spots,
                                  int number) {
    constexpr int step = 32;
    std::optional<Page> best;
    // Each width is tried at full height. Spots is a private copy, and a width that fits rewrites
    // every spot in the order, so leftovers of a failed try don't matter.
    for (int width = step; width <= largest_page; width += step) {
        if (!fill({0, 0, width, largest_page}, sizes, order, spots, number).empty()) continue;
        int height = 4; // both sides can be halved twice
        // Rounds the lowest edge up to a multiple of 4: 37 becomes 40, 36 stays.
        for (auto n : order) height = std::max(height, (spots[n].y + sizes[n].height + 3) / 4 * 4);
        if (!best || long(width) * height < long(best->size.width) * best->size.height)
            best = Page{{0, 0, width, height}, spots};
    }
    return best;
}

void fill_pages(Layout& layout, const std::vector<Area>& sizes, Order order) {
    // While the rest doesn't fit one page, a full-size page takes what it can. No rectangle may
    // exceed largest_page on either side, since the loop ends only when the rest fits.
    while (true) {
        const int number = int(layout.pages.size());
        if (auto page = smallest_page(sizes, order, layout.spots, number)) {
            layout.pages.push_back(page->size);
            layout.spots = std::move(page->spots);
            return;
        }
        layout.pages.push_back({0, 0, largest_page, largest_page});
        order = fill(layout.pages.back(), sizes, order, layout.spots, number);
    }
}

} // namespace

Layout lay_out(const std::vector<Area>& sizes, int least_pages) {
    Layout layout;
    layout.spots.resize(sizes.size());
    Order order(sizes.size());
    std::iota(order.begin(), order.end(), 0);
    std::stable_sort(order.begin(), order.end(), [&](auto a, auto b) { return sizes[a].height > sizes[b].height; });

    std::vector<Order> groups(std::max(1, least_pages));
    // Dealt out in turn, so each group gets tall and low ones: five over two groups gives ranks 0,
    // 2, 4 and 1, 3. An empty group still gets a page, 32 by 4.
    for (std::size_t n = 0; n < order.size(); ++n) groups[n % groups.size()].push_back(order[n]);
    for (const auto& group : groups) fill_pages(layout, sizes, group);
    return layout;
}
