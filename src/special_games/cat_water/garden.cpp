// What comes towards the cat: the path, the lawn, the hedges.
#include "special_games/cat_water/garden.h"

#include "assets/loaders.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "engine/system/log.h"
#include "framework/curves.h"

#include <fmt/format.h>

namespace {
constexpr double between_points = 23;
constexpr int points_a_tile = 9;
constexpr double middle = room_width / 2;
}

void obj_move_down_parent::step() {
    y += garden().spd;
    if (y > view_box().bottom + 100) destroy(*this);
}

// --- the path ---------------------------------------------------------------------------------------------------

void obj_road_drawer::create() {
    seed_ = random_int(0, 1e9);
    log_book::note(fmt::format("cat_ranner_seed _ {}", seed_));
    foot_ = view_box().bottom + 300;
    for (int n = 0; n < 2; ++n) tiles_[n] = load_sprite(fmt::format("sprites/spr_cat_road_{}.png", n));
}

void obj_road_drawer::step() { off += garden().spd; }

/// Three waves on top of each other.
Point obj_road_drawer::point(int number) const {
    constexpr struct {
        int period;
        double width;
    } waves[] = {{6, between_points / 1.3}, {5, between_points / 2}, {15, between_points / 4}};
    double sway = 0;
    // The noise depends only on the number and the seed, so a point keeps its sideways place as it
    // comes down. The three limits, about 17.7, 11.5 and 5.75, add up to 35 either way.
    for (const auto& wave : waves) sway += nx_noise(number, wave.period, wave.width, -wave.width, seed_);
    return {middle + sway, foot_ - between_points * (number + 1) + off};
}

int obj_road_drawer::first_above(double height) const {
    // Undoes the height formula of point(): with foot_ + off at 1000 and a height of 500, 500 / 23
    // gives 21, and point 21 lies at 494 while point 20 is still at 517. Heights below the path's
    // start give 0.
    return std::max(0, int(std::floor((foot_ + off - height) / between_points)));
}

void obj_road_drawer::draw() const {
    const Box view = view_box();
    const double half = tiles_[0].width() / 2;
    // Rounded down to a whole tile, so drawing begins at or below the screen's edge and each tile
    // keeps its picture, tile % 2, as it comes down.
    for (int tile = first_above(view.bottom + between_points) / points_a_tile;; ++tile) {
        const int first = tile * points_a_tile;
        if (point(first).y < view.top) return;
        std::vector<Corner> band;
        // One row more than the tile has, so its top row is the bottom row of the next tile and
        // the bends join.
        for (int n = 0; n <= points_a_tile; ++n) {
            const Point at = point(first + n);
            const double up = 1 - double(n) / points_a_tile;
            band.push_back({{at.x - half, at.y}, {0, up}});
            band.push_back({{at.x + half, at.y}, {1, up}});
        }
        draw_strip(tiles_[tile % 2], 0, band);
    }
}

// --- the lawn ---------------------------------------------------------------------------------------------------

void obj_grass::create() {
    const Picture turf = cat_water.picture("grass{}", random_int(1, 3));
    set_picture(turf.with_origin({turf.width() / 2, 0}));
}

void obj_grass::step() {
    y += garden().spd;
    if (y <= view_box().bottom) return;
    // Jumps above the topmost tile, which fits only if the grass pictures are equally high.
    // create() comes after, since it may change the picture that height() is taken from.
    y -= count<obj_grass>() * height();
    create();
}

/// As wide as the widest screen. Each tile overlaps the next one a little, so that no seam shows.
void obj_grass::draw() const {
    const double wide = width() - 0.5, high = 1 + 0.5 / height();
    for (const int side : {-1, 0, 1}) draw_at({x + side * wide, y, side ? -1.0 : 1.0, high});
}

// --- the hedges -------------------------------------------------------------------------------------------------

void obj_side_bushes::create() {
    set_picture(cat_water.picture("bush"));
    const double high = height();
    for (int n = 0; n < view_box().bottom / high + 5; ++n) {
        const double down = (0.7 * high + random_int(4, 16)) * n;
        bushes_list_.push_back({{double(random_int(-30, 20)), down}, random_real(0.9, 1)});
        // After the loop this is the last bush's place plus one height: the distance by which
        // step() sends a bush back up.
        my_height_ = down + high;
    }
}

void obj_side_bushes::step() {
    for (Bush& bush : bushes_list_) {
        bush.at.y += garden().spd;
        if (y + bush.at.y > view_box().bottom + height() / 2) bush.at.y -= my_height_;
    }
}

void obj_side_bushes::draw() const {
    for (const Bush& bush : bushes_list_) draw_at({x + bush.at.x, y + bush.at.y, bush.scale, bush.scale});
}
