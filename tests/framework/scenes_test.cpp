// What the kit offers for whole scenes: wishes, claims, bars that refill themselves, curtains.
#include "assets/loaders.h"
#include "ear.h"
#include "engine/graphics/draw.h"
#include "engine/graphics/late_pictures.h"
#include "framework/answers.h"
#include "framework/claims.h"
#include "framework/help_hand.h"
#include "framework/slot_bar.h"
#include "framework/stage_curtain.h"
#include "framework/wishes.h"
#include "game_ground.h"

#include <gtest/gtest.h>

namespace {
struct obj_controller_wish_game : Object<obj_controller_wish_game, obj_parrent_game_controller> {
    void create() override {
        Base::create();
        max_progress = 5;
    }
    std::string background() const override { return "sprites/bg/rm_pc.png"; }
};
const GameRoom rm_wishes{"rm_wishes", {}, [] { create<obj_controller_wish_game>(0, 0); }};

struct obj_gourmet : Object<obj_gourmet, obj_wishing_animal> {
    int meals = 0;
    void create() override {
        Base::create();
        walk_pos = {{300, 300}, {360, 300}};
        has_manners(*this, {.voice = "cow"});
        wish_for_all(2);
    }
    void fed() override { ++meals; }
};

struct SceneTest : testing::Test {
    GameGround game;
    Ear ear;
    void SetUp() override { game.go_to("rm_wishes"); }
    void bring(Point from, Point to) {
        game.press(from);
        game.steps();
        game.drag(to);
        game.release();
        game.steps(90);
    }
};

TEST_F(SceneTest, AnAnimalEatsWhatItWishesForAndNothingElse) {
    for (int food : {0, 1}) {
        auto& heap = create<obj_food_heap>(400 + 100 * food, 500);
        heap.holds(food, {});
        heap.hit_box = Box::around({}, 60, 60);
    }
    auto& animal = create<obj_gourmet>(300, 300);
    for (int meal = 1; meal <= 2; ++meal) {
        ASSERT_TRUE(game.until([&] { return animal.wanted_food() >= 0; }, 1200));
        const int wish = animal.wanted_food();
        animal.rest(1000);
        bring({400.0 + 100 * !wish, 500}, animal.place());
        EXPECT_EQ(animal.meals, meal - 1);
        EXPECT_EQ(std::ranges::count(ear.sounds, "calls/cow_no"), meal);
        EXPECT_FALSE(exists<obj_wished_food>()) << "back in its heap";
        bring(wish_hint().from.now(), animal.place());
        EXPECT_EQ(animal.meals, meal);
        EXPECT_EQ(global::progress, meal);
        EXPECT_EQ(animal.wanted_food(), -1) << "it wants to walk first";
    }
    game.steps(600);
    EXPECT_EQ(animal.wanted_food(), -1) << "it has had everything";
}

TEST_F(SceneTest, AnAnimalWaitsForTheFoodThatTheChildHolds) {
    auto& heap = create<obj_food_heap>(400, 500);
    heap.holds(0, {});
    heap.hit_box = Box::around({}, 60, 60);
    auto& animal = create<obj_gourmet>(300, 300);
    animal.wanted_food_list = {0};
    ASSERT_TRUE(game.until([&] { return animal.wanted_food() == 0; }, 1200));
    game.press(heap.place());
    game.steps(10 * second);
    EXPECT_EQ(animal.wanted_food(), 0);
    game.release();
    game.steps(60);
    ASSERT_TRUE(game.until([&] { return animal.walks(); }, 1200));
    bring(heap.place(), animal.place());
    EXPECT_EQ(animal.meals, 1) << "it has only just set off";
}

TEST_F(SceneTest, TheHandBringsAPieceThatTheChildMayTakeOver) {
    auto& heap = create<obj_food_heap>(300, 450);
    heap.holds(0, load_sprite("games/pig/mini1/spr_pigs_mini1_product_1.png"));
    heap.hit_box = Box::around({}, 60, 60);
    auto& hand = *first<obj_all_help>();
    hand.ask = [&] { return Hint{.gesture = Hint::drag, .from = heap, .to = Point{700, 200}, .brings = heap.food}; };
    hand.hurry(1);
    ASSERT_TRUE(game.until([&] { return hand.x > 500; }, 600));
    EXPECT_TRUE(heap.visible);
    game.press(hand.place());
    game.steps(2);
    ASSERT_TRUE(exists<obj_wished_food>());
    EXPECT_TRUE(first<obj_wished_food>()->mouse_down);
}

TEST_F(SceneTest, AClaimEndsWithEitherOfTheTwo) {
    struct obj_nut : Object<obj_nut> {};
    struct obj_squirrel : Object<obj_squirrel> {
        Ref<obj_nut> nut;
    };
    const auto any = [](auto&) { return true; };
    auto& near = create<obj_nut>(100, 0);
    auto& far = create<obj_nut>(200, 0);
    auto& one = create<obj_squirrel>(0, 0);
    auto& other = create<obj_squirrel>(0, 0);
    EXPECT_EQ(claim(one, &obj_squirrel::nut, any), &near);
    EXPECT_EQ(claim(other, &obj_squirrel::nut, any), &far);
    destroy(one);
    EXPECT_TRUE(is_free(near, &obj_squirrel::nut));
    destroy(far);
    EXPECT_EQ(claim(other, &obj_squirrel::nut, any), &near);
}

TEST_F(SceneTest, ABarRefillsThePlaceThatBecameFree) {
    auto& bar = create<obj_slot_bar>(0, 0);
    bar.slots = {{100, 500}, {200, 500}, {300, 500}};
    std::vector<int> seen;
    bar.bring = [&](int which, Point at) -> obj_dragable& {
        seen.push_back(which);
        return create<obj_dragable>(at.x, at.y);
    };
    bar.fill({1, 2, 3, 4});
    game.steps(3);
    ASSERT_TRUE(bar.is_full());
    bar.shown()[1]->move_to({600, 100}); // it is in the child's hand, but its place is still taken
    game.steps(3);
    EXPECT_EQ(seen.size(), 3u);
    destroy(*bar.shown()[1]);
    game.steps(3);
    EXPECT_EQ(bar.shown()[1]->place(), (Point{200, 500}));
    destroy(*bar.shown()[0]);
    game.steps(3);
    EXPECT_EQ(bar.shown().size(), 2u) << "nothing is left";
    std::ranges::sort(seen);
    EXPECT_EQ(seen, (std::vector<int>{1, 2, 3, 4}));
}

TEST_F(SceneTest, ACurtainTakesTheWholeSceneWithIt) {
    struct obj_prop : Object<obj_prop> {};
    auto& curtain = create<obj_stage_curtain>(512, 288, buttons_depth);
    curtain.show([] { create<obj_prop>(1, 0); });
    create<obj_prop>(2, 0);
    deactivate(create<obj_prop>(3, 0));
    const Ref<Instance> over_all = create<Instance>(0, 0, buttons_depth - 10);
    int built = 0;
    for (int n = 0; n < 2; ++n) curtain.change([&] { ++built, create<obj_prop>(4, 0); }); // the second is too early
    game.steps(3);
    EXPECT_EQ(built, 1);
    activate_all<obj_prop>();
    ASSERT_EQ(count<obj_prop>(), 1);
    EXPECT_EQ(first<obj_prop>()->x, 4);
    EXPECT_TRUE(over_all && exists<obj_home>() && exists<obj_menu_bg>());
}

TEST(StageCurtain, StaysClosedUntilTheNewScenesPicturesAreThere) {
    GameGround game({.pictures = true});
    game.go_to("rm_wishes");
    late_pictures::allow(true);
    auto& curtain = create<obj_stage_curtain>(512, 288, buttons_depth);
    curtain.set_picture(load_sprite("games/lama/mini4/sprites/hay.json"));
    curtain.covers_at = 14;
    curtain.change(
        [] { create<Instance>(0, 0).set_picture(load_sprite("games/pig/mini1/spr_pigs_mini1_product_1.png")); });
    game.steps(100);
    EXPECT_EQ(curtain.skeleton().speed, 0) << "nothing was drawn yet";
    while (!all_pictures_came()) game.draw();
    EXPECT_TRUE(game.until([&] { return !curtain.is_moving(); }, 100));
    late_pictures::allow(false);
}

TEST_F(SceneTest, ThingsHopOverTheRimIntoABasket) {
    auto& basket = create<Instance>(700, 400, -50);
    basket.hit_box = Box::around({}, 200, 100);
    auto& egg = create<obj_dragable>(200, 400, -10);
    bool lies = false;
    egg.hop_into(basket, {690, 410}, [&] { lies = true; });
    double top = 400;
    while (!lies) game.steps(), top = std::min(top, egg.y);
    EXPECT_LE(top, 350);
    EXPECT_EQ(egg.place(), (Point{690, 410}));
    EXPECT_EQ(egg.depth, -51);
}
}
