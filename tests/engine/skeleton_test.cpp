// A skeleton's animations keep their promises at any speed, and its pose is what is seen and touched.
#include "engine/app.h"
#include "engine/graphics/draw.h"
#include "engine/graphics/pixels.h"
#include "engine/skeleton/skeleton.h"
#include "engine/world/world.h"
#include "scratch_content.h"

#include <gtest/gtest.h>

namespace {
// A body of 40 x 20 units whose left half is empty, an arm at its right end, and a hidden patch over the body.
constexpr std::string_view puppet = R"({
  "size": [100, 80], "origin": [50, 70],
  "bones": [
    { "name": "root" },
    { "name": "body", "parent": "root", "y": 30 },
    { "name": "arm", "parent": "body", "x": 20 },
    { "name": "hand", "parent": "arm", "x": 10 },
    { "name": "target", "parent": "root", "x": 20, "y": 100 }
  ],
  "slots": [
    { "name": "body", "bone": "body", "attachment": "body" },
    { "name": "patch", "bone": "body", "attachment": "patch", "color": "ff000000" },
    { "name": "item", "bone": "hand" }
  ],
  "skins": {
    "default": {
      "body": { "body": { "region": "body" }, "bare": { "region": "body" } },
      "patch": { "patch": { "region": "body" } },
      "item": { "apple": { "region": "body", "scale": [0.1, 0.1] } }
    },
    "red": { "body": { "body": { "region": "body" } } }
  },
  "animations": {
    "wave": { "frames": 10, "events": [[4, "high"]],
      "bones": { "arm": { "turn": [[0, 0], [10, 90]] } },
      "slots": { "item": { "attachment": [[0, "apple"]] } } },
    "sit": { "frames": 7, "bones": { "body": { "move": [[0, 0, -10]] } } },
    "nod": { "frames": 5, "bones": { "hand": { "turn": [[0, 30]] } } }
  }
})";
// The region's numbers are pixels, two to a unit. The piece of 40 x 40 sits 40 pixels from the
// left in a whole of 80 x 40, which gives the body of 40 x 20 units with its empty left half.
constexpr std::string_view atlas = "density 2\npage puppet.png 80 40\nregion body 40 0 40 40 40 0 80 40\n";

struct SkeletonTest : testing::Test {
    ScratchContent content;
    void SetUp() override {
        content.put("puppet.json", puppet);
        content.put("puppet.atlas", atlas);
        // White and opaque, so that a slot's colour comes out unmixed and touches depend on the
        // regions alone.
        std::vector<std::uint8_t> page(80 * 40 * 4, 255);
        content.put("puppet.png", write_png(80, 40, page));
    }
    // The animation has begun but no step is taken yet, so the first advance leads to frame 1.
    Skeleton make(std::string_view animation = "wave") {
        Skeleton skeleton(load_picture("puppet.json"));
        skeleton.play(animation);
        return skeleton;
    }
};

// Takes one step and returns how many animations ended in it, on whatever track; with a name it
// counts the news of that name instead.
int step(Skeleton& skeleton, std::string_view wanted = {}) {
    std::vector<SkeletonNews> news;
    skeleton.advance(news);
    skeleton.pose();
    return int(std::count_if(news.begin(), news.end(), [&](const SkeletonNews& n) {
        return wanted.empty() ? n.kind == SkeletonNews::end : n.name == wanted;
    }));
}

TEST_F(SkeletonTest, EachPassHasEachFrameOnce) {
    for (const double speed : {1.0, 0.1, 0.3, 1.85, 2.5, 7.0, 10.0, 20.0, -1.0, -0.8, -3.0}) {
        Skeleton skeleton = make();
        skeleton.speed = speed;
        int ends = 0, events = 0;
        // Frames 0 and 11 lie outside the steps 1 to 10 and must be passed once in each round all
        // the same.
        std::array<int, 12> cues{};
        for (int i = 0; i < 1000; ++i) {
            std::vector<SkeletonNews> news;
            skeleton.advance(news);
            for (const auto& one : news) ++(one.kind == SkeletonNews::end ? ends : events);
            for (int n = 0; n < int(cues.size()); ++n) cues[n] += skeleton.passed(n);
        }
        // 1000 steps at speed 1 are 100 rounds of 10 frames, and 0.3 gives 30. Speed 20 would make
        // 2000, but a step tells at most one end, hence the limit of 1000.
        EXPECT_EQ(ends, std::min(1000, int(std::lround(100 * std::abs(speed))))) << speed;
        // The 1000 steps may stop within a round, between its event and its end, so the counts may
        // differ by one.
        EXPECT_NEAR(events, ends, 1) << speed;
        for (const int cue : cues) EXPECT_NEAR(cue, ends, 1) << speed;
    }
}

TEST_F(SkeletonTest, TheNthStepIsFrameN) {
    Skeleton skeleton = make();
    for (int n = 1; n <= 10; ++n) {
        EXPECT_EQ(step(skeleton), n == 10);
        EXPECT_EQ(skeleton.frame(), n);
        EXPECT_TRUE(skeleton.passed(n));
        EXPECT_NEAR(skeleton.bone_in_parent("arm")->angle, 9 * n, 1e-4);
    }
    skeleton.speed = 0; // done at the end of an animation, this keeps the last frame
    EXPECT_EQ(step(skeleton), 0);
    EXPECT_EQ(skeleton.frame(), 10);
    skeleton.speed = 1;
    step(skeleton);
    // The last frame is followed by frame 1, not by 0, so that a round takes 10 steps.
    EXPECT_EQ(skeleton.frame(), 1);

    skeleton.set_frame(9);
    EXPECT_EQ(step(skeleton), 1) << "the end follows the last frame";
    skeleton.hold_at_end(true);
    skeleton.play("wave"); // the track still holds at the end
    int ends = 0;
    for (int i = 0; i < 50; ++i) ends += step(skeleton);
    EXPECT_EQ(ends, 1);
    EXPECT_EQ(skeleton.frame(), 10);
}

TEST_F(SkeletonTest, WhatIsMissingStillEnds) {
    Skeleton skeleton = make("fly");
    EXPECT_EQ(content.faults.size(), 1);
    EXPECT_EQ(skeleton.animation(), "fly");
    // An unknown animation ends with its first step, and a frame as far off as 315 counts as
    // passed, so that whatever waits for it goes on.
    EXPECT_EQ(step(skeleton), 1);
    EXPECT_TRUE(skeleton.passed(315));
    EXPECT_EQ(step(skeleton), 0);

    content.faults.clear();
    Skeleton nothing(load_picture("none.json"));
    nothing.play("fly");
    EXPECT_EQ(step(nothing), 1);
    EXPECT_EQ(content.faults.size(), 1) << "of the file alone";

    Skeleton still(load_picture("puppet.png"));
    still.play("fly");
    still.set_attachment("body", "none");
    EXPECT_EQ(step(still), 0);
    EXPECT_EQ(content.faults.size(), 1);
}

TEST_F(SkeletonTest, TracksPlaySideBySide) {
    Skeleton skeleton = make("wave");
    skeleton.play("nod", 3);
    skeleton.play("sit", 1);
    std::vector<SkeletonNews> news;
    // One list for all ten steps, as advance adds to what is there.
    for (int i = 0; i < 10; ++i) skeleton.advance(news);
    std::string told;
    for (const auto& one : news) told += std::string(one.name) + std::to_string(one.track) + " ";
    // The event comes at step 4, the ends at 5, 7 and 10. At step 10 wave and the second round of
    // nod end together, and the lower track is told first.
    EXPECT_EQ(told, "high0 nod3 sit1 wave0 nod3 ");
    skeleton.pose();
    EXPECT_NEAR(skeleton.bone_in_parent("arm")->angle, 90, 1e-4);
    EXPECT_NEAR(skeleton.bone_in_parent("hand")->angle, 30, 1e-4);
    EXPECT_NEAR(skeleton.bone_in_parent("body")->y, 20, 1e-4);
    skeleton.stop(1);
    skeleton.pose();
    EXPECT_NEAR(skeleton.bone_in_parent("body")->y, 30, 1e-4);
}

TEST_F(SkeletonTest, PairsFlowIntoEachOther) {
    Skeleton skeleton = make("wave");
    // Half a second is 30 steps. The pair has a direction: wave into sit says nothing about sit
    // into wave, which the end of this test relies on.
    skeleton.set_mix("wave", "sit", 0.5);
    skeleton.set_mix("sit", "sit", 0.5);
    for (int i = 0; i < 10; ++i) step(skeleton);
    skeleton.play("sit");
    for (int i = 0; i < 15; ++i) step(skeleton);
    // Halfway through the mix the arm has half of the 90 where wave stopped, as wave does not run
    // on meanwhile, and the body has half of sit's -10.
    EXPECT_NEAR(skeleton.bone_in_parent("arm")->angle, 45, 0.01);
    EXPECT_NEAR(skeleton.bone_in_parent("body")->y, 25, 0.01);
    skeleton.play("sit"); // blends from its current pose
    step(skeleton);
    // The new mix begins from the 45 just reached, not from the 90, and loses a thirtieth of it in
    // a step.
    EXPECT_NEAR(skeleton.bone_in_parent("arm")->angle, 45 * 29 / 30.0, 0.01);
    for (int i = 0; i < 29; ++i) step(skeleton);
    EXPECT_NEAR(skeleton.bone_in_parent("arm")->angle, 0, 0.01);
    skeleton.play("wave");
    EXPECT_EQ(step(skeleton), 0);
    EXPECT_NEAR(skeleton.bone_in_parent("body")->y, 30, 0.01) << "a pair without a mix cuts";
}

TEST_F(SkeletonTest, BonesAreReadAndWritten) {
    Skeleton skeleton = make("nod");
    const Placement mirrored{200, 100, -2, 2, 90};
    step(skeleton);
    const auto hand = skeleton.bone("hand", mirrored);
    ASSERT_TRUE(hand);
    // 30 to the right and upwards: mirrored to the left, turned down, doubled.
    EXPECT_NEAR(hand->x, 140, 0.01);
    // Both distances are doubled to 60. The turn by 90 makes left into down, which gives 100 + 60
    // here, and up into left, which gave 200 - 60 for x.
    EXPECT_NEAR(hand->y, 160, 0.01);
    EXPECT_NEAR(hand->angle, 60, 0.01) << "30 mirrored is -30";
    EXPECT_NEAR(hand->xscale, -2, 0.01);
    EXPECT_NEAR(hand->yscale, 2, 0.01);

    for (int i = 0; i < 3; ++i) {
        step(skeleton);
        // Each step poses the arm anew at its own 20, so the 5 is added once.
        skeleton.shift_bone("arm", 5, 1);
        EXPECT_EQ(skeleton.bone_in_parent("arm")->x, 25) << "shifts do not add up";
    }
    skeleton.put_bone("hand", mirrored, {7, 8});
    EXPECT_NEAR(skeleton.bone("hand", mirrored)->x, 7, 0.01);
    EXPECT_NEAR(skeleton.bone("hand", mirrored)->y, 8, 0.01);
    EXPECT_FALSE(skeleton.bone("tail", mirrored));
}

TEST_F(SkeletonTest, WhatTheGamePutsIntoASlotStays) {
    Skeleton skeleton = make("wave");
    EXPECT_EQ(skeleton.attachment("item"), "apple");
    skeleton.set_attachment("item", "");
    skeleton.set_attachment("body", "bare");
    skeleton.set_slot_color("patch", Color(7, 255, 0), 0.5);
    skeleton.play("sit");
    step(skeleton);
    skeleton.play("wave");
    // The red skin has no "bare" for the body, so it must come from the default skin.
    skeleton.set_skin("red");
    step(skeleton);
    EXPECT_EQ(skeleton.attachment("item"), "");
    EXPECT_EQ(skeleton.attachment("body"), "bare");
    EXPECT_EQ(skeleton.slot_color("patch"), Color(7, 255, 0));
    EXPECT_EQ(skeleton.slot_alpha("patch"), 0.5);
    // Released, the slot follows wave again at once, without another step.
    skeleton.release_slot("item");
    EXPECT_EQ(skeleton.attachment("item"), "apple");
    EXPECT_EQ(content.faults, std::vector<std::string>());
}

TEST_F(SkeletonTest, TouchesFollowThePose) {
    Skeleton skeleton = make("sit");
    step(skeleton);
    // The right half of the body covers x 0 to 20, and 10 to 30 units above the origin.
    EXPECT_EQ(skeleton.bounds({100, 100}), (Box{100, 70, 120, 90}));
    EXPECT_EQ(skeleton.bounds({100, 100, -1, 2}), (Box{80, 40, 100, 80}));
    EXPECT_TRUE(skeleton.covers({100, 100}, {110, 80}));
    EXPECT_FALSE(skeleton.covers({100, 100}, {90, 80}));
    EXPECT_TRUE(skeleton.covers({100, 100, -1, 1}, {90, 80}));
    // Seen from the skeleton, turned by 90, the place 20 to the left and 10 up is 10 to the right
    // and 20 up, inside the body.
    EXPECT_TRUE(skeleton.covers({100, 100, 1, 1, 90}, {80, 90}));
    // The topmost comes first, and a hidden slot is listed as well.
    EXPECT_EQ(skeleton.slots_at({100, 100}, {110, 80}), (std::vector<std::string_view>{"patch", "body"}));

    skeleton.set_origin({40, 70});
    EXPECT_EQ(skeleton.bounds({100, 100}).left, 110) << "the skeleton goes with its picture";
    skeleton.set_attachment("item", pixel_picture(), 0, {0, -50, 4, 4});
    EXPECT_EQ(skeleton.bounds({100, 100}).top, 100 - 20 - 50 + pixel_picture().box().top * 4);
}

TEST_F(SkeletonTest, WhatFollowsAnAnimationIsDoneUnlessAnotherBegan) {
    auto& one = create<Instance>(0, 0);
    one.set_picture(load_picture("puppet.json"));
    std::string done;
    one.play_then("nod", [&] { one.play_then("sit", [&] { done += "sat "; }); });
    const auto steps = [](int n) {
        while (n-- > 0) world::step();
    };
    // Nod takes 5 steps and sit 7, so after 11 one is still missing.
    steps(5 + 6);
    EXPECT_EQ(done, "");
    steps(20);
    EXPECT_EQ(done, "sat ");
    one.play_then("nod", [&] { done += "nodded "; });
    // Another animation on the same track drops what was to follow nod.
    one.skeleton().play("sit");
    steps(20);
    EXPECT_EQ(done, "sat ");
    done.clear();
    one.play_then("nod", [&] { done += "nodded "; });
    one.play_then(
        "sit", [&] { done += "sat "; }, 1);
    steps(20);
    EXPECT_TRUE(done == "nodded sat " || done == "sat nodded ") << done << ": each track has its own";
    // The actions refer to variables of this test, so the world has to be emptied before they go.
    world::clear();
}

TEST_F(SkeletonTest, SlotColorsReachTheScreenUntouched) {
    ASSERT_TRUE(app::open({.mode = app::Mode::pictures, .width = 64, .height = 64}));
    {
        // The skeleton and the surface live in a block of their own, so that they go before the
        // app closes.
        Skeleton skeleton = make();
        skeleton.set_slot_color("body", Color(7, 255, 0));
        skeleton.set_attachment("item", load_picture("puppet.json"), 0, {0, 15, 0.5, 0.5});
        Surface surface(40, 40);
        {
            const TargetScope target(surface);
            draw_skeleton(skeleton, {0, 40});
        }
        // The right half of the body covers x 0 to 20, and 20 to 40 units above the origin.
        EXPECT_EQ(surface.read({10, 10, 11, 11}), (std::vector<std::uint8_t>{7, 255, 0, 255}));
        EXPECT_EQ(surface.read({25, 10, 26, 11})[3], 0);
        // The puppet in the hand is half as large and 15 lower: its body lies at x 30 to 40 and 25
        // to 35 units above the origin, so y 10 is inside.
        EXPECT_EQ(surface.read({35, 10, 36, 11})[3], 255) << "a skeleton in the hand of another";
    }
    app::close();
}
}
