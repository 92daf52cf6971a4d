// The winter land: sky, northern lights, snowy hills whose houses change each time they come by, clouds.
#include "assets/loaders.h"
#include "core/view.h"
#include "engine/math/random.h"
#include "special_games/new_year/race.h"

#include <fmt/format.h>

namespace {
/// Something on a hill.
struct Thing {
    std::string_view picture;
    double x;        // measured from the hill's middle
    double up;       // how far up the hill it stands: 0 at the foot, 1 at the top; above 1 it stands behind the hill
    double scale;    // negative: mirrored
    double turn = 0; // degrees
};
// From far to near. Each time a hill comes by, it shows about half of its things.
constexpr Thing hill0[]{
    {"spr_stone_1596", 160, 1.02, -1},   {"spr_tree_6", -205, 0.86, 0.8},    {"spr_house_2", -70, 0.74, 0.9},
    {"spr_tree_1", 60, 0.8, 0.8},        {"spr_flashlight", 8, 0.64, 0.6},   {"spr_house_2", 175, 0.66, -0.72},
    {"spr_tree_4", -265, 0.6, 1},        {"spr_flashlight", 105, 0.52, 0.6}, {"spr_snowman", -160, 0.48, 0.75},
    {"spr_flashlight", -110, 0.44, 0.7}, {"spr_tree_4", 285, 0.42, -1.1},    {"spr_snowman", 40, 0.4, -0.8},
    {"spr_flashlight", 190, 0.3, 0.75},
};
constexpr Thing hill1[]{
    {"spr_stone_1596", -150, 1.02, 1}, {"spr_tree_5", 20, 0.9, 0.75},    {"spr_tree_6", -120, 0.86, 0.8},
    {"spr_tree_7", 130, 0.84, 0.8},    {"spr_house_1", -40, 0.72, 0.9},  {"spr_tree_5", 215, 0.7, -0.9},
    {"spr_tree_1", -220, 0.7, 0.9},    {"spr_house_2", 110, 0.6, 0.8},   {"spr_flashlight", 35, 0.54, 0.65},
    {"spr_stone_2597", 190, 0.52, 1},  {"spr_snowman", -130, 0.5, 0.75}, {"spr_tree_7", -290, 0.5, 1},
    {"spr_ice", 20, 0.36, 1},          {"spr_snowman", -40, 0.4, -0.7},  {"spr_flashlight", -180, 0.36, 0.7},
    {"spr_snowman", 230, 0.34, 0.85},  {"spr_tree_5", 315, 0.34, 1.05},  {"spr_tree_1", -345, 0.26, -1.1},
};
constexpr Thing hill2[]{
    {"spr_stone_1596", -90, 1.02, 1},    {"spr_stone_2597", 120, 1.02, -1}, {"spr_tree_7", 10, 0.92, 0.75},
    {"spr_tree_3", -150, 0.86, 0.8},     {"spr_tree_6", 160, 0.82, 0.8},    {"spr_house_1", -80, 0.74, 0.85},
    {"spr_tree_7", 235, 0.68, -0.9},     {"spr_house_2", 75, 0.66, -0.85},  {"spr_tree_4", -235, 0.68, 0.9},
    {"spr_flashlight", -5, 0.6, 0.6},    {"spr_snowman", 150, 0.5, 0.75},   {"spr_house_1", -185, 0.5, -0.95},
    {"spr_flashlight", -105, 0.46, 0.7}, {"spr_tree_7", 290, 0.46, 1},      {"spr_ice", 35, 0.4, 1.1},
    {"spr_tree_6", -300, 0.44, 1},       {"spr_snowman", -50, 0.36, -0.8},  {"spr_flashlight", 215, 0.36, 0.75},
    {"spr_tree_1", 345, 0.28, 1.1},      {"spr_tree_4", -350, 0.26, -1.1},  {"spr_tree_7", -260, 0.2, 1.15},
};
constexpr Thing hill3[]{
    {"spr_stone_1596", -60, 1.02, 1, -8}, {"spr_stone_2597", 90, 1.02, 1, 5}, {"spr_tree_3", 20, 0.94, 0.7},
    {"spr_tree_7", -110, 0.9, 0.75},      {"spr_tree_2", 130, 0.88, 0.75},    {"spr_tree_3", -180, 0.8, -0.8},
    {"spr_house_1", -45, 0.76, 0.85},     {"spr_tree_6", 200, 0.76, 0.85},    {"spr_house_2", 90, 0.7, 0.85},
    {"spr_flashlight", 25, 0.62, 0.6},    {"spr_tree_5", -245, 0.64, 0.9},    {"spr_house_1", -160, 0.58, -0.9},
    {"spr_tree_3", 260, 0.58, 0.95},      {"spr_flashlight", -90, 0.5, 0.65}, {"spr_snowman", 150, 0.5, 0.75},
    {"spr_tree_2", -300, 0.46, -1},       {"spr_house_2", 215, 0.42, -0.95},  {"spr_snowman", -30, 0.4, -0.75},
    {"spr_flashlight", 85, 0.38, 0.7},    {"spr_tree_7", 315, 0.4, 1.05},     {"spr_tree_3", -225, 0.34, 1.05},
    {"spr_flashlight", -140, 0.3, 0.75},  {"spr_tree_6", 355, 0.26, -1.1},    {"spr_tree_2", -360, 0.24, 1.1},
    {"spr_tree_3", 285, 0.2, 1.15},       {"spr_tree_1", -290, 0.16, 1.2},
};

/// An endless field of snow in front of the hills. Its height is that of its edge.
struct obj_snow_field : Object<obj_snow_field, obj_layer> {
    double wood = 0; // how high trees stand along that edge
};

/// How much of a thing shows that stands behind the road and the fields: 0 if all of it is hidden by snow or trees.
double part_in_sight(Point foot, double high, double depth) {
    double edge = sled_race().road->height(foot.x);
    for (const auto& field : all<obj_snow_field>())
        if (field.depth < depth) edge = std::min(edge, field.y - field.wood);
    return 1 - (foot.y - edge) / high;
}

/// A hill is drawn as a wave, and its height is computed the same way, so everything stands on the snow.
struct obj_new_year_hill : Object<obj_new_year_hill, obj_layer> {
    void compose(std::string_view ground, std::span<const Thing>);
    void renew() override;
    void end_step() override;
    void draw() const override;

  private:
    struct Item {
        Picture picture;
        Placement on_hill; // at scale 1
        bool behind, shown;
        double strength = 0; // 0 for things of which only the tip would show
    };
    Placement place_of(const Item&) const;
    std::vector<Item> items_;
};

struct Hill {
    int table;
    double scale, depth, follows, foot;
};
constexpr Hill hills[]{
    {0, 0.7, 9, 0.75, 215}, {3, 0.3, 14, 0.95, 92},  {1, 0.6, 8, 0.7, 215},   {2, 0.35, 13, 0.88, 100},
    {2, 0.7, 9, 0.75, 220}, {0, 0.35, 13, 0.9, 100}, {3, 0.6, 8, 0.7, 220},   {1, 0.3, 14, 0.92, 96},
    {3, 0.5, 14, 0.95, 96}, {3, 0.3, 14, 0.9, 96},   {0, 0.55, 13, 0.9, 104}, {1, 0.6, 14, 0.95, 100},
};

/// Endless snow: the right end of each picture continues at its left end.
struct Snow {
    std::string_view picture;
    double y, depth, follows, follows_up;
    double wood = 0;
};
constexpr Snow fields[]{{"fhill2", 110, sled_depth::near_snow, 0.4, 0.86},
                        {"fhill", 44, sled_depth::far_snow, 0.9, 0.97, 55}};

struct Clouds {
    int count;
    double depth, drift, scale, follows_up;
};
constexpr Clouds clouds[]{{8, sled_depth::far_clouds, 0.1, 0.2, 0.98},
                          {4, sled_depth::middle_clouds, 0.3, 0.35, 0.95},
                          {2, sled_depth::near_clouds, 0.5, 0.5, 0.9}};
}

void obj_new_year_hill::compose(std::string_view ground, std::span<const Thing> things) {
    set_picture(snow_folder.picture(ground));
    const double wide = picture().width(), high = picture().height();
    for (const Thing& thing : things) {
        const double crest = high * (0.5 + 0.5 * std::cos(2 * std::numbers::pi * thing.x / wide));
        const double size = std::abs(thing.scale);
        items_.push_back({snow_folder.picture(thing.picture),
                          {thing.x, -crest * std::min(thing.up, 0.95), thing.scale, size, thing.turn},
                          thing.up > 1,
                          false});
    }
}

void obj_new_year_hill::renew() {
    for (Item& item : items_) item.shown = one_in(2);
}

Placement obj_new_year_hill::place_of(const Item& item) const {
    const Placement& on = item.on_hill;
    return {x + on.x * xscale, y + on.y * yscale, on.xscale * xscale, on.yscale * yscale, on.angle};
}

/// Things come and go quickly, so that nothing stands there like a ghost.
void obj_new_year_hill::end_step() {
    Base::end_step();
    const bool is_seen = bounds().touches(camera());
    for (Item& item : items_) {
        const Placement at = place_of(item);
        const double part = part_in_sight({at.x, at.y}, item.picture.height() * at.yscale, depth);
        const double due = part > (item.strength > 0 ? 0.45 : 0.6);
        item.strength = is_seen ? toward_by(item.strength, due, 0.08) : due;
    }
}

void obj_new_year_hill::draw() const {
    if (!bounds().touches(camera())) return;
    const auto show = [this](bool behind) {
        for (const Item& item : items_)
            if (item.shown && item.behind == behind && item.strength > 0)
                draw_picture(item.picture, 0, place_of(item), {white, item.strength});
    };
    show(true);
    draw_self();
    show(false);
}

void make_winter_land() {
    create<obj_skyPR>(room_middle.x, room_middle.y, sled_depth::sky)
        .set_picture(snow_folder.picture("spr_new_yaer_sky"));

    for (int n = 0; n < 5; ++n) {
        auto& light = create<obj_layer>(60 + 230 * n, random_real(60, 130), sled_depth::lights);
        light.set_picture(snow_folder.picture("northern_lights_{}", n));
        light.follows = 1, light.follows_up = 0.95;
        light.drift = random_real(0.2, 0.35);
        light.round_varies = 200;
    }
    for (int n = 0; n < 15; ++n) {
        auto& star = create<obj_layer>(random_real(-100, 1100), random_real(0, 190), sled_depth::stars);
        star.set_picture(snow_folder.picture("stars_sky"));
        star.follows = 1, star.follows_up = 0.98;
        star.drift = random_real(0.05, 0.1);
        star.round_varies = 200;
    }

    constexpr std::span<const Thing> tables[]{hill0, hill1, hill2, hill3};
    double near = 0, far = -100;
    for (const Hill& row : hills) {
        double& next = row.follows < 0.8 ? near : far;
        auto& hill = create<obj_new_year_hill>(next, room_middle.y + row.foot, row.depth);
        hill.xscale = hill.yscale = row.scale;
        hill.compose(fmt::format("new_year_hill_{}", row.table), tables[row.table]);
        const Box shape = hill.picture().box();
        hill.hit_box = Box{shape.left - 40, shape.top - 200, shape.right + 40, 0};
        hill.follows = row.follows, hill.follows_up = row.follows < 0.8 ? 0.93 : 0.97;
        hill.round_varies = 300;
        hill.renew();
        next += hill.picture().width() * row.scale * 0.7 + random_real(0, 160);
    }
    for (const Snow& row : fields)
        for (int n = 0; n < 2; ++n) {
            auto& field = create<obj_snow_field>(0, room_middle.y + row.y, row.depth);
            field.set_picture(snow_folder.picture(row.picture));
            field.x = field.xstart = room_middle.x + n * field.width();
            field.follows = row.follows, field.follows_up = row.follows_up;
            field.round = 2 * field.width();
            field.wood = row.wood;
        }
    for (const Clouds& row : clouds)
        for (int n = 0; n < row.count; ++n) {
            auto& cloud = create<obj_layer>(random_real(-200, 1300), random_real(30, 180), row.depth);
            cloud.set_picture(load_sprite(fmt::format("sprites/spr_new_year_cloud_{}.png", random_int(0, 2))));
            cloud.xscale = cloud.yscale = row.scale;
            cloud.alpha = 0.75;
            cloud.follows = 1, cloud.follows_up = row.follows_up;
            cloud.drift = row.drift;
            cloud.round_varies = 300;
        }
}

// --- the finish of the developers -------------------------------------------------------------------------------

namespace {
struct Placed {
    std::string_view picture;
    Point at;
};
constexpr Placed elka_hill[]{
    {"new_year_hill_last", {0, 0}}, {"wood_white_1", {393, -149}},  {"wood_white_3", {-108, -184}},
    {"boxes2", {105, -95}},         {"wood_white_2", {-256, -143}}, {"fir_tree", {89, -183}},
    {"bush2", {-339, -46}},         {"bush1", {-293, 148}},         {"boxes1", {137, 129}},
    {"candel", {178, 108}},         {"hill_last", {-478, 249}},
};
}
void obj_new_year_last_hill::create() {
    for (const Placed& one : elka_hill) pictures_.push_back(snow_folder.picture(one.picture));
}
void obj_new_year_last_hill::step() { x += input::key_down(input::Key::up) - input::key_down(input::Key::down); }
void obj_new_year_last_hill::draw() const {
    for (std::size_t n = 0; n < pictures_.size(); ++n)
        draw_picture(pictures_[n], 0, {x + elka_hill[n].at.x, y + elka_hill[n].at.y});
}
