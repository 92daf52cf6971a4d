// The land behind the road: hills whose trees change each time they come by, clouds, and the sky.
#include "assets/loaders.h"
#include "core/view.h"
#include "engine/math/random.h"
#include "special_games/pig_race/race.h"

#include <fmt/format.h>

#include <array>

namespace {
constexpr std::array trees{"spr_trees1",   "spr_trees2",   "spr_trees3",   "spr_trees4",
                           "spr_ap_tree0", "spr_ap_tree1", "spr_back_tree"};
constexpr std::array bushes{"spr_bush0", "spr_bush1", "spr_bush2",      "spr_bush3",
                            "spr_bush6", "spr_bush7", "spr_bush_frnt0", "spr_bush_frnt1"};
template <class Names> Picture grown(const Names& names) {
    return load_sprite(fmt::format("saved_sprites/{}.png", choose_from(names)));
}

/// A hill is drawn as a wave, and its height is computed the same way, so its trees stand on the ground.
struct obj_pigHill : Object<obj_pigHill, obj_layer> {
    int most_trees = 0;
    void renew() override;
    void draw() const override;

  private:
    struct Tree {
        Picture picture;
        Point at; // measured from the middle of the hill's foot
        double xscale, yscale;
    };
    std::vector<Tree> trees_;
};

struct Hill {
    const char* picture;
    int trees;
    double scale, depth, follows, foot;
};
constexpr Hill hills[]{
    {"spr_hill", 7, 0.8, 9, 0.75, 215},  {"spr_hill2", 5, 0.7, 8, 0.7, 215},   {"spr_hill3", 6, 0.85, 9, 0.75, 215},
    {"spr_hill", 6, 0.42, 14, 0.95, 84}, {"spr_hill2", 5, 0.45, 13, 0.9, 84},  {"spr_hill3", 5, 0.46, 14, 0.95, 84},
    {"spr_hill2", 5, 0.4, 13, 0.9, 84},  {"spr_hill3", 5, 0.42, 14, 0.95, 84}, {"spr_hill2", 5, 0.48, 13, 0.9, 84},
};

/// Drawn down to the road, which hides the rest of it.
struct obj_firstHill : Object<obj_firstHill, obj_layer> {
    void draw() const override;
};

/// Endless meadows: the right end of each picture continues at its left end.
struct Meadow {
    const char* picture;
    double y, depth, follows, follows_up;
};
constexpr Meadow meadows[]{{"fhill2", 100, 3, 0.4, 0.86}, {"fhill", 36, 12, 0.9, 0.97}};

struct Clouds {
    double depth, drift, scale, follows_up;
};
constexpr Clouds clouds[]{{19, 0.1, 0.25, 0.98}, {15, 0.3, 0.45, 0.95}, {10, 0.5, 0.6, 0.9}};

/// How high the hill is at this point, as a share of its full height.
double crest(double share) { return 0.5 - 0.5 * std::cos(2 * std::numbers::pi * share); }
}

void obj_pigHill::renew() {
    const double wide = picture().width(), high = picture().height();
    trees_.clear();
    for (int n = random_int(most_trees / 2.0, most_trees); n > 0; --n) {
        const bool tall = !one_in(3);
        const double share = random_real(0.24, 0.76);
        const double ground = high * crest(share);
        const double size = random_real(0.7, 1.05);
        trees_.push_back({tall ? grown(trees) : grown(bushes),
                          {wide * (share - 0.5), -ground * random_real(0.7, 0.97)},
                          one_in(2) ? size : -size,
                          size});
    }
    std::ranges::sort(trees_, {}, [](const Tree& one) { return one.at.y; });
}

/// Leaves out the empty corners, and the foot that meadows hide, so that fewer pixels are painted.
void obj_pigHill::draw() const {
    constexpr int columns = 16;
    constexpr double seen = 0.86;
    const Box shape = picture().box();
    std::array<Corner, 2 * (columns + 1)> strip;
    for (int n = 0; n <= columns; ++n) {
        const double share = double(n) / columns;
        const double top = std::clamp(0.98 - crest(share) * 1.04, 0.0, seen); // a little above the crest
        const double across = x + mix(shape.left, shape.right, share) * xscale;
        strip[2 * n] = {{across, y + mix(shape.top, shape.bottom, top) * yscale}, {share, top}, {}};
        strip[2 * n + 1] = {{across, y + mix(shape.top, shape.bottom, seen) * yscale}, {share, seen}, {}};
    }
    draw_strip(picture(), 0, strip);
    for (const Tree& tree : trees_)
        draw_picture(tree.picture, 0,
                     {x + tree.at.x * xscale, y + tree.at.y * yscale, tree.xscale * xscale, tree.yscale * yscale});
}

void obj_firstHill::draw() const {
    const Box all = bounds();
    const obj_road& road = *first<obj_pigRaceMain>()->road;
    constexpr double below_edge = 20;
    double hidden = all.top;
    for (double at = camera().left; at <= camera().right + 48; at += 48)
        hidden = std::max(hidden, road.height(at) + below_edge);
    const double seen = std::min(hidden, all.bottom) - all.top;
    draw_part(picture(), 0, {0, 0, all.width(), seen}, {all.left, all.top});
}

void make_land() {
    const Point moved = camera().middle() - room_middle;
    create<obj_skyPR>(room_middle.x, room_middle.y, race_depth::sky).set_picture(pig_race.picture("spr_skyPR"));

    // The race begins far from the room's middle, so a layer that lags behind the camera has to start farther ahead.
    const auto stand = [&](obj_layer& layer, double x_on_screen, double follows) {
        layer.follows = follows;
        layer.xstart = x_on_screen + moved.x * (1 - follows);
    };
    double near = -100, far = -100;
    for (const Hill& row : hills) {
        auto& hill = create<obj_pigHill>(0, room_middle.y + row.foot, row.depth);
        hill.set_picture(pig_race.picture(row.picture));
        hill.xscale = hill.yscale = row.scale;
        hill.most_trees = row.trees;
        const Box shape = hill.picture().box();
        hill.hit_box = Box{shape.left - 40, shape.top - 200, shape.right + 40, 0};
        double& next = row.scale < 0.6 ? far : near;
        stand(hill, next, row.follows);
        next += hill.width() * 0.62 + random_real(0, 160);
        hill.follows_up = row.scale < 0.6 ? 0.97 : 0.93;
        hill.round_varies = 300;
        hill.renew();
    }
    for (const Meadow& row : meadows)
        for (int n = 0; n < 2; ++n) {
            auto& one = create<obj_firstHill>(0, room_middle.y + row.y, row.depth);
            one.set_picture(pig_race.picture(row.picture));
            stand(one, room_middle.x + n * one.width(), row.follows);
            one.follows_up = row.follows_up;
            one.round = 2 * one.width();
        }
    for (const Clouds& row : clouds)
        for (int n = 0; n < 3; ++n) {
            auto& cloud = create<obj_layer>(0, random_real(40, 200), row.depth);
            cloud.set_picture(load_sprite(fmt::format("sprites/spr_pig_race_cloud_{}.png", random_int(0, 2))));
            cloud.xscale = cloud.yscale = row.scale;
            stand(cloud, random_real(-200, 1300), 1);
            cloud.follows_up = row.follows_up;
            cloud.drift = row.drift;
            cloud.round_varies = 300;
        }
}
