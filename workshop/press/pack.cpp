// A skyline packer: each rectangle goes where its top lies lowest.
#include "pack.h"

#include <algorithm>
#include <numeric>
#include <optional>

namespace {

class Skyline {
  public:
    Skyline(int width, int height) : height_(height), tops_(width, 0) {}

    std::optional<Spot> place(const Area& size) {
        const int width = int(tops_.size());
        int best_x = -1, best_y = height_ - size.height + 1;
        for (int x = 0; x + size.width <= width;) {
            const auto from = tops_.begin() + x;
            const int y = *std::max_element(from, from + size.width);
            if (y < best_y) best_x = x, best_y = y;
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

void fill_pages(Layout& layout, const std::vector<Area>& sizes, Order order) {
    do {
        const int number = int(layout.pages.size());
        long area = 0;
        for (auto n : order) area += long(sizes[n].width) * sizes[n].height;
        Area page{0, 0, 4, 4};
        Order left;
        for (;;) {
            if (long(page.width) * page.height >= area) {
                left = fill(page, sizes, order, layout.spots, number);
                if (left.empty()) break;
            }
            if (page.width >= largest_page && page.height >= largest_page) break;
            (page.width > page.height ? page.height : page.width) *= 2;
        }
        if (long(page.width) * page.height < area) left = fill(page, sizes, order, layout.spots, number);
        layout.pages.push_back(page);
        order = left;
    } while (!order.empty());
}

} // namespace

Layout lay_out(const std::vector<Area>& sizes, int least_pages) {
    Layout layout;
    layout.spots.resize(sizes.size());
    Order order(sizes.size());
    std::iota(order.begin(), order.end(), 0);
    std::stable_sort(order.begin(), order.end(), [&](auto a, auto b) { return sizes[a].height > sizes[b].height; });

    std::vector<Order> groups(std::max(1, least_pages));
    for (std::size_t n = 0; n < order.size(); ++n) groups[n % groups.size()].push_back(order[n]);
    for (const auto& group : groups) fill_pages(layout, sizes, group);
    return layout;
}
