// What is special about the donkey's wishes, its basket and its rides.
#include "minigames/try_out.h"

#include "framework/drag.h"

namespace {
struct DonkeyTest : AnimalTest {
    static std::vector<obj_dragable*> things() {
        std::vector<obj_dragable*> found;
        for (auto& one : all<obj_dragable>()) found.push_back(&one);
        return found;
    }
    bool plays(std::string_view animation) {
        return game.until([&] { return named("obj_donkey").skeleton().animation() == animation; }, 600);
    }
    static Point on(const Instance& one) { return one.bounds().middle(); }
};

TEST_F(DonkeyTest, EatsOnlyWhatItThinksOf) {
    constexpr Point muzzle{590, 330};
    game.go_to("rm_donkey_game1");
    for (int eaten = 0; eaten < 5; ++eaten) {
        ASSERT_TRUE(plays("idle_1"));
        for (auto* food : things()) {
            const auto before = things().size();
            const Ref<obj_dragable> offered = *food;
            bring(on(*food), muzzle);
            if (things().size() < before) break;
            EXPECT_EQ(named("obj_donkey").skeleton().animation(), "sadness");
            ASSERT_TRUE(plays("idle_1")) << "it still thinks of the same";
            game.steps(60);
            EXPECT_EQ(offered->place(), offered->home());
        }
        ASSERT_EQ(global::progress, eaten + 1) << "nothing on the bench is what it thinks of";
    }
    ASSERT_TRUE(game.until([] { return exists<obj_controller_reward_show>(); }, 200));
    EXPECT_EQ(things().size(), 5u);
}

TEST_F(DonkeyTest, NoBunchIsLostOrDoubled) {
    constexpr Point barrel{730, 420}, ground{500, 520}, beside_it{560, 480};
    game.go_to("rm_donkey_game2");
    game.steps(5);
    bring(on(*things().front()), {500, 420});
    EXPECT_EQ(things().size(), 5u) << "taken before the donkey was there";
    ASSERT_TRUE(plays("idle"));
    for (auto* bunch : things()) bring(on(*bunch), {430, 420}); // the next one follows while the last is still falling
    ASSERT_TRUE(game.until([] { return global::progress == 5; }, 300));
    EXPECT_TRUE(plays("walk"));
    ASSERT_TRUE(plays("idle"));

    const Point basket = named("obj_donkey").place() + Point{-30, 110};
    bring(basket, ground);
    game.steps(90);
    EXPECT_TRUE(things().empty()) << "it did not go back into the basket";
    for (int n = 0; n < 5; ++n) {
        EXPECT_FALSE(exists<obj_controller_reward_show>());
        game.press(basket);
        game.steps(2);
        game.tap(basket + Point{100, -60}, 1);
        EXPECT_EQ(things().size(), n + 1u) << "a second finger took another one";
        game.drag(n ? barrel : beside_it);
        game.release();
        game.steps(150);
    }
    EXPECT_TRUE(game.until([] { return exists<obj_controller_reward_show>(); }, 200));
    EXPECT_EQ(minigame()->max_progress, 5) << "from now on it is the yard alone";
}

TEST_F(DonkeyTest, ChildrenRideInTurnAndTheLastRideIsFinished) {
    constexpr Point saddle{540, 330};
    game.go_to("rm_donkey_game3");
    game.steps(30);
    const std::string first_look(things().front()->skeleton().skin());
    for (int ride = 1; ride <= 4; ++ride) {
        ASSERT_EQ(things().size(), 4u);
        bring(on(*things()[1]) - Point{30, 0}, saddle);
        EXPECT_EQ(things().size(), 4u) << "not its turn";
        ASSERT_TRUE(game.until([] { return bool(minigame()->idle_hint()); })); // the last rider is still on its way
        bring(on(*things().front()), saddle);
        EXPECT_EQ(things().size(), 3u);
        ASSERT_TRUE(plays("action_1"));
        game.steps(60);
        bring(on(*things().front()), {540, 400});
        EXPECT_EQ(things().size(), 3u) << "the donkey is away";
        ASSERT_TRUE(plays("idle"));
        EXPECT_FALSE(exists<obj_controller_reward_show>());
    }
    bring(on(*things().front()), saddle);
    EXPECT_EQ(things().size(), 4u) << "a fifth ride began";
    EXPECT_TRUE(game.until([] { return exists<obj_controller_reward_show>(); }, 240))
        << "the rider is in the line again";
    EXPECT_EQ(things().front()->skeleton().skin(), first_look) << "all four are back in their order";
}
}
