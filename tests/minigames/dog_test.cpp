// Guarding carrots, fetching toys and digging with the dog.
#include "minigames/try_out.h"

#include "core/view.h"
#include "ear.h"
#include "framework/drag.h"
#include "framework/looks.h"

namespace {
struct DogTest : AnimalTest {
    Instance* rabbit_that(std::string_view does) {
        for (auto* rabbit : all_named("obj_rabbit"))
            if (rabbit->skeleton().animation().ends_with(does) && view_box().grown(-50).has(rabbit->place()))
                return rabbit;
        return nullptr;
    }
};

TEST_F(DogTest, ARabbitThatHasItsCarrotIsNoSuccess) {
    game.go_to("rm_dog_game1");
    ASSERT_TRUE(game.until([&] { return rabbit_that("_kopat"); }));
    all_named("obj_guard_dog")[0]->move_to({512, 300});
    game.tap(rabbit_that("_kopat")->bounds().middle());
    ASSERT_TRUE(game.until([] { return global::progress > 0; }, 100)) << "the dog was too slow";
    EXPECT_EQ(all_named("obj_carrot").size(), 12u);
    ASSERT_TRUE(game.until([&] { return rabbit_that("_carrot"); }));
    auto* thief = rabbit_that("_carrot");
    const double saved = global::progress; // one bark may drive off two rabbits
    game.tap(thief->bounds().middle());
    EXPECT_TRUE(game.until([&] { return thief->skeleton().animation().ends_with("_jump"); }, 200));
    EXPECT_EQ(global::progress, saved);
}

TEST_F(DogTest, ABarkInTheVeryMomentTheCarrotComesOut) {
    game.go_to("rm_dog_game1");
    ASSERT_TRUE(game.until([&] { return all_named("obj_carrot").size() == 11; }));
    auto& dog = named("obj_guard_dog");
    dog.move_to(named("obj_carrot_hole").place());
    dog.alarm[0] = -1; // it must not walk on in this very step
    dog.skeleton().play("Laet");
    game.steps();
    EXPECT_FALSE(rabbit_that("_jump_carrot")) << "it flees without the carrot";
}

TEST_F(DogTest, ALostBedIsPlantedAnew) {
    game.go_to("rm_dog_game1");
    destroy(named("obj_guard_dog"));
    ASSERT_TRUE(game.until([&] { return all_named("obj_carrot").empty(); }, 5 * 60 * 60));
    EXPECT_TRUE(game.until([&] { return all_named("obj_carrot").size() == 12; }));
    EXPECT_TRUE(game.until([&] { return rabbit_that("_kopat"); }));
}

TEST_F(DogTest, ItBarksWhenItIsTouched) {
    for (const auto& [room, dog] :
         {std::pair{"rm_dog_game2", "obj_fetching_dog"}, {"rm_dog_game3", "obj_digging_dog"}}) {
        game.go_to(room);
        Ear ear;
        game.steps(60);
        game.tap(bone_place(named(dog), "muzzle"));
        EXPECT_TRUE(std::ranges::count(ear.sounds, "calls/dog")) << room;
    }
}

TEST_F(DogTest, AToyIsThrownOrTakenOutOfTheHand) {
    game.go_to("rm_dog_game2");
    game.steps(60);
    auto& toy = *first<obj_dragable>();
    const auto lead = [&](Point to) {
        game.press(toy.home());
        game.steps();
        game.drag(to, 10);
    };
    lead(toy.home() + Point{30, -60});
    game.release();
    game.steps(60);
    EXPECT_EQ(toy.place(), toy.home());
    EXPECT_EQ(global::progress, 0) << "it was only moved a little";

    lead({500, 100});
    game.steps(300);
    EXPECT_TRUE(toy.mouse_down) << "too high for the dog, which waits";
    game.drag({500, 300});
    EXPECT_TRUE(game.until([] { return global::progress == 1; }, 300));
    game.release();

    for (const Point to : {Point{-50, 200}, Point{1000, -100}, Point{900, 560}}) {
        ASSERT_TRUE(game.until([&] { return toy.can_drag && toy.alpha >= 1; }));
        const double before = global::progress;
        lead(to);
        game.release();
        EXPECT_TRUE(game.until([&] { return global::progress == before + 1; }, 600)) << to.x;
    }
}

TEST_F(DogTest, DigsEachHillThatIsTouchedWhileItRuns) {
    game.go_to("rm_dog_game3");
    game.steps(60);
    auto& dog = named("obj_digging_dog");
    dog.move_to({512, 150});
    std::vector<Ref<Instance>> touched;
    for (auto* hill : all_named("obj_hillock"))
        if (touched.size() < 3 && !dog.bounds().has(hill->place())) touched.push_back(hill);
    for (const auto& hill : touched) game.tap(hill->place());
    EXPECT_TRUE(game.until([&] { return std::ranges::none_of(touched, [](auto& hill) { return bool(hill); }); }, 900));
}

TEST_F(DogTest, TheFirstHoleIsNeverEmpty) {
    for (std::uint64_t seed = 1; seed <= 8; ++seed) {
        seed_random(seed);
        game.go_to("rm_dog_game3");
        ASSERT_TRUE(game.until([] { return bool(minigame()->idle_hint()); }));
        game.tap(minigame()->idle_hint().from.now());
        EXPECT_TRUE(game.until([] { return global::progress == 1; }, 400)) << seed;
        EXPECT_TRUE(game.until([&] { return all_named("obj_hillock").size() == 8; }, 400));
    }
}
}
