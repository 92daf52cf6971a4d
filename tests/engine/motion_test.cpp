// Curves, paths, particles and hits: the small geometry that every game relies on.
#include "engine/math/curve.h"
#include "engine/math/polygon.h"
#include "engine/math/random.h"
#include "engine/particles/particles.h"
#include "engine/world/hits.h"
#include "scratch_content.h"

#include <gtest/gtest.h>

namespace {
TEST(CurveTest, TheGamesCurvesKeepTheirEnds) {
    const files::Roots before = files::roots();
    files::set_roots({"src/framework", "", ""});
    const struct {
        const char* curve;
        int channel;
        double first, last;
    } ends[] = {
        {"1", 0, 0, 1},        {"5", 0, 1, 1},    {"6", 0, 0, 1},     {"6", 1, 0, 1},     {"6", 2, 0, 1},
        {"8", 0, 0, 1},        {"8", 1, 0, 1},    {"8", 2, 0, 0.2},   {"8", 3, 0, 1},     {"8", 4, 0, 1},
        {"8", 5, 0, 1},        {"8", 6, 0, 1},    {"8", 7, 0, 1},     {"9", 0, 0, 1},     {"9", 1, 0, 1},
        {"9", 2, 0, 1},        {"9", 4, 0, 0},    {"11", 0, 0, 1},    {"12", 1, 1, 1},    {"12", 2, 0, 0},
        {"12", 3, 0, 0},       {"13", 0, 0, 0},   {"17", 0, 0, 1},    {"18", 0, 0, 1},    {"18", 1, 0, 1},
        {"19", 0, 0, 1},       {"20", 0, 1, 1},   {"25", 0, 0, 1},    {"25", 1, 0, 1},    {"26", 0, 0, 1},
        {"swap", 0, 0, 1},     {"swap", 1, 0, 0}, {"wheel", 0, 0, 1}, {"wheel", 1, 0, 1}, {"wheel", 2, 0, 1},
        {"card_hop", 0, 0, 0},
    };
    for (const auto& [name, channel, first, last] : ends) {
        const Curve* curve = find_curve(name);
        ASSERT_TRUE(curve) << name;
        EXPECT_EQ(read(*curve, channel, 0), first) << name << ' ' << channel;
        EXPECT_EQ(read(*curve, channel, 1), last) << name << ' ' << channel;
        EXPECT_EQ(read(*curve, channel, 1.01), last) << name << ' ' << channel;
    }
    const Curve& move = *find_curve("move");
    EXPECT_EQ(&move, find_curve("8"));
    EXPECT_EQ(read(move, 0, 0.5), 0.5);
    EXPECT_GT(read(move, 3, 0.7), 1) << "a hop goes over the top";
    EXPECT_EQ(read(move, 20, 0.5), 0);
    EXPECT_FALSE(find_curve("99"));
    for (double at = 0.26; at < 0.8; at += 0.01) EXPECT_EQ(read(*find_curve("lift"), 0, at), 1);
    const Curve& elastic = *find_curve("elastic");
    EXPECT_EQ(read(elastic, channel(elastic, "bonus_particles"), 1), 1);

    double bar = 0; // the progress bar adds the speed that it reads to this in each step
    int steps = 0;
    for (double timer = 0.005; bar < 1; timer += 0.005, ++steps) bar += read(*find_curve("10"), 0, timer);
    EXPECT_NEAR(steps, 50, 15) << "a success fills its part in under a second";
    files::set_roots(before);
}

TEST(PathTest, LeadsThroughItsPoints) {
    const Path path({{{0, 0}}, {{30, 40}, 3}, {{30, 40}}, {{30, 140}}});
    EXPECT_EQ(path.length(), 150);
    EXPECT_EQ(path.at(1 / 6.0), (Point{15, 20}));
    EXPECT_EQ(path.at(1), (Point{30, 140}));
    EXPECT_EQ(path.speed_at(1 / 6.0), 2);
    const Path bend({{{0, 0}}, {{100, 100}}, {{200, 0}}}, true);
    EXPECT_LT(distance(bend.at(0.5), {100, 100}), tolerance);
    EXPECT_GT(bend.length(), 2 * std::hypot(100, 100));
    EXPECT_EQ(Path(std::vector<PathPoint>{{{5, 6}}}).at(0.3), (Point{5, 6}));
}

TEST(ParticlesTest, LiveDieAndGiveBirth) {
    ScratchContent content;
    content.put("bath.json", R"({
      "bubble": { "life": 10, "speed": 2, "direction": 90, "at_death": { "type": "spark", "count": 5 } },
      "spark": { "life": [3, 6], "speed": [1, 2], "direction": [0, 360], "picture": "spark" },
      "rain": { "life": 5, "each_step": { "type": "spark", "count": -2 } } })");
    const auto counts = [](int steps) {
        seed_random(5);
        Particles bath("bath.json");
        bath.emit("bubble", {0, 0}, 4);
        bath.stream({.type = "rain", .area = {0, 0, 9, 9}, .count = 0.5});
        std::vector<int> counts;
        for (int i = 0; i < steps; ++i) {
            if (i == 8) bath.stop_all();
            bath.step();
            counts.push_back(bath.count());
        }
        return counts;
    };
    EXPECT_EQ(counts(40), counts(40)) << "the same seed, the same bath";
    EXPECT_EQ(counts(40).back(), 0);

    Particles bath("bath.json");
    bath.emit("bubble", {0, 0}, 4);
    for (int i = 0; i < 10; ++i) bath.step();
    EXPECT_EQ(bath.count(), 4);
    bath.step();
    EXPECT_EQ(bath.count(), 20);
    EXPECT_EQ(content.faults, std::vector<std::string>());
}

struct obj_plank : Object<obj_plank> {};

TEST(HitsTest, FindWhatTouches) {
    const Box box{0, 0, 10, 10};
    EXPECT_TRUE(touches(box, {13, 14}, 5));
    EXPECT_FALSE(touches(box, {13, 14}, 4.9));
    EXPECT_TRUE(touches(box, {-5, 5}, Point{15, 5}));
    EXPECT_TRUE(touches(box, {-5, 0}, Point{5, -5}) == false);
    EXPECT_TRUE(touches(box, {4, 4}, Point{5, 5})) << "all of it inside";
    EXPECT_EQ(gap(box, {13, 14, 20, 20}), 5);
    EXPECT_EQ(gap(box, {5, 5, 20, 20}), 0);

    const Point nook[] = {{0, 0}, {10, 0}, {10, 10}, {5, 5}, {0, 10}};
    EXPECT_TRUE(inside(nook, {2, 7}));
    EXPECT_TRUE(inside(nook, {5, 0})) << "the border belongs to it";
    EXPECT_TRUE(inside(nook, {7.5, 7.5}));
    EXPECT_FALSE(inside(nook, {5, 6}));

    auto& plank = create<obj_plank>(0, 0);
    plank.hit_box = Box{-50, -2, 50, 2};
    plank.angle = 45;
    EXPECT_TRUE(touches_exactly(plank, Box{25, -35, 35, -25}));
    EXPECT_FALSE(touches_exactly(plank, Box{25, 25, 35, 35})) << "in its box, beside its shape";
    EXPECT_TRUE(touches_exactly(plank, {-30, 30}, 3));
    EXPECT_TRUE(touches_ellipse(plank, {-30, 15, 30, 25}));
    EXPECT_FALSE(touches_ellipse(plank, {-16, 15, 44, 25})) << "only a corner of its box";
    auto& other = create<obj_plank>(40, 40);
    other.hit_box = plank.hit_box;
    other.angle = 45;
    EXPECT_TRUE(touches(plank, other));
    EXPECT_FALSE(touches_exactly(plank, other));
    world::clear();
}
}
