// The fish pond: carrying, feeding, and the big clean-up.
#include "minigames/try_out.h"

#include "core/remote.h"
#include "framework/drag.h"
#include "framework/win_show/win_show.h"

namespace {
struct FishPond : AnimalTest {};

TEST_F(FishPond, AFishFallsInOverTheWholeLakeAndNowhereElse) {
    game.go_to("rm_fish_game1");
    const Point corner{730, 390}; // a corner of the aquarium without fish
    bring(corner, {300, 520}, 120);
    EXPECT_EQ(global::progress, 0) << "on the grass";
    bring(corner, {500, 280}, 120);
    EXPECT_EQ(global::progress, 1);
    bring(corner, {190, 250}, 120);
    EXPECT_EQ(global::progress, 2) << "at the shore";

    const auto held = [] {
        for (auto& one : all<obj_dragable>())
            if (one.mouse_down) return true;
        return false;
    };
    game.press(corner);
    game.steps(2);
    game.drag({600, 260}, 200); // as slow as a small child
    EXPECT_TRUE(held());
    game.steps(3 * 60);
    EXPECT_FALSE(held()) << "held still it leaps in by itself";
    EXPECT_EQ(global::progress, 3);

    game.release();
    game.press(corner);
    game.steps(30);
    EXPECT_TRUE(held());
    game.steps(60);
    EXPECT_FALSE(held()) << "the finger has only taken it and rests";
}

TEST_F(FishPond, FiveCrumbsAtATimeFeedFiveFish) {
    game.go_to("rm_fish_game2");
    const Point bag{848, 448};
    const auto food = [] { return all_named("obj_fish2_food").size(); };
    bring(bag, {300, 530}, 120);
    EXPECT_EQ(food(), 0u) << "it flies back into the bag";
    for (int n = 0; n < 7; ++n) {
        game.press(bag);
        game.steps(2);
        game.drag({450.0 + 20 * n, 280}, 3);
        game.release();
        game.steps(1);
        EXPECT_LE(food(), 5u);
    }
    EXPECT_TRUE(game.until([] { return exists<obj_controller_reward_show>(); })) << "somebody stays hungry";
    game.steps(60);
    EXPECT_EQ(food(), 0u);
}

TEST_F(FishPond, TheNetTakesAFishBackWhereItCameFrom) {
    game.go_to("rm_fish_game3");
    game.steps(60);
    const auto fish = all_named("obj_fish_character_mini3");
    const auto net = [] { return all_named("obj_butterfly_naet").at(0)->place(); };
    const auto in_aquarium = [&] {
        return std::count_if(fish.begin(), fish.end(), [](auto* one) { return one->y > 400; });
    };
    const auto catch_one = [&](const Instance& one, Point let_go) {
        game.press(net());
        game.steps(2);
        game.drag(one.place() + Point{90, 0});
        game.drag(let_go);
        game.release();
        game.steps(3 * 60);
    };
    const Point hoop_over_it{352 + 90, 448};
    for (const Point off : {Point{360, 50}, Point{165, 0}, Point{-165, 0}, Point{0, -115}}) {
        catch_one(*fish[0], hoop_over_it + off);
        EXPECT_EQ(in_aquarium(), 0) << off.x << ", " << off.y;
    }
    int inside = 0;
    for (const Point off : {Point{}, Point{-145, 0}, Point{140, 50}}) { // all of the glass that is seen
        catch_one(*fish[inside], hoop_over_it + off);
        EXPECT_EQ(in_aquarium(), ++inside) << off.x << ", " << off.y;
    }
    EXPECT_EQ(global::progress, 0) << "only all five are a success";
}

TEST_F(FishPond, TheNetLetsAFishGoWhereverWaterIsSeen) {
    game.go_to("rm_fish_game3");
    play_to(4, 60);
    game.steps(60);
    const auto in_lake = [] {
        const auto fish = all_named("obj_fish_character_mini3");
        return std::ranges::count_if(fish, [](auto* one) { return one->depth > buttons_depth + 150; });
    };
    for (const Point hoop : {Point{180, 290}, {860, 290}, {300, 130}}) {
        const auto before = in_lake();
        const Hint shown = minigame()->idle_hint();
        game.press(shown.from.now());
        game.steps(2);
        game.drag(shown.by_way_of.front());
        game.drag(hoop + Point{90, -46});
        game.release();
        game.steps(3 * 60);
        EXPECT_EQ(in_lake(), before + 1) << hoop.x << ", " << hoop.y;
    }
}

TEST_F(FishPond, ThePumpTakesOneStrokeAtATime) {
    game.go_to("rm_fish_game3");
    Player player(game);
    for (int fish = 0; fish < 5; ++fish) player.follow(), game.steps(2 * 60);
    ASSERT_EQ(global::progress, 1);
    game.steps(60);
    const Point pump{890, 390};
    int falls = 0;
    std::string before = "idle";
    for (int n = 0; n < 150; ++n) { // taps without a pause
        game.tap(pump, 1);
        const std::string now(all_named("obj_fish_layer").at(0)->skeleton().animation());
        falls += now != before && now.starts_with("action");
        before = now;
    }
    game.steps(5 * 60);
    EXPECT_EQ(falls, 5);
    EXPECT_EQ(global::progress, 2);
}

TEST_F(FishPond, ACleanPondCanBeCleanedAgain) {
    game.go_to("rm_fish_game3");
    global::auto_next = 0;
    const auto stays = [](const Hint& shown) { return shown.from.object() == first<obj_next>() ? Hint{} : shown; };
    for (int level = 0; level < 2; ++level) {
        EXPECT_TRUE(Player(game, {.means = stays}).win()) << level;
        ASSERT_TRUE(game.until([] { return !exists<obj_controller_reward_show>(); }));
    }
    global::auto_next = 1;
}
}
