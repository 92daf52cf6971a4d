// The places of the animals: those that are awake let the child in, the others say that they are not.
#include "assets/download_panels.h"
#include "core/dialogs.h"
#include "core/remote.h"
#include "framework/answers.h"
#include "menu_ground.h"
#include "menus/animal_house.h"
#include "menus/yard/yard.h"
#include "menus/yard/yard_animals.h"

#include <gtest/gtest.h>

namespace {
struct Places : testing::Test {
    MenuGround game;
    std::string locked;
    const AnimalHooks hooks = animal_hooks;

    void SetUp() override {
        animal_hooks.unlocked = [this](const Animal& animal) { return animal.name != locked; };
    }
    void TearDown() override { animal_hooks = hooks; }
    void enter(const Animal& of) {
        game.go_to("rm_menu_" + std::to_string(of.location));
        game.until([] { return !first<obj_screan_switcher>()->swetching(); });
    }
    /// Where to tap the animal.
    static Point door(const Animal& animal) {
        for (auto& house : all<obj_anim_house>())
            if (house.animal == &animal) return house.tap_point;
        for (auto& button : all<obj_btn_game>())
            if (button.animal == &animal) return button.place();
        throw std::runtime_error("no house of " + std::string(animal.name));
    }
};

TEST_F(Places, EachHouseLeadsToItsAnimal) {
    for (Animal& animal : get_all_stc()) {
        SCOPED_TRACE(animal.name);
        animal.end_game = 2;
        enter(animal);
        game.tap(door(animal));
        const int game_number = animal.location == 1 ? 1 : 2;
        EXPECT_TRUE(game.comes_to("rm_" + std::string(animal.name) + "_game" + std::to_string(game_number)));
        EXPECT_EQ(global::last_menu->name, "rm_menu_" + std::to_string(animal.location));
    }
    EXPECT_EQ(game.faults(), 0);
}

TEST_F(Places, WhoIsStillAsleepSaysSoAndLetsNobodyIn) {
    for (const Animal& animal : get_all_stc()) {
        SCOPED_TRACE(animal.name);
        locked = animal.name;
        enter(animal);
        const std::string here(current_room()->name);
        game.tap(door(animal));
        EXPECT_TRUE(game.until([] { return global::sm->_is_playing("animal_not_available_short"); }, 20));
        game.steps(60);
        EXPECT_EQ(current_room()->name, here);
    }
}

TEST_F(Places, AMissingPackIsToldAsAMissingConnection) {
    game.lose({"games/fish"});
    const Animal& fish = *get_stc_by_animal_name("fish");
    enter(fish);
    game.tap(door(fish));
    EXPECT_TRUE(exists<obj_oops_not_internet>());
}

TEST_F(Places, AThoughtIsAsGoodAsItsStable) {
    enter(*get_stc_by_animal_name("cow"));
    ASSERT_EQ(count<obj_think>(), 5);
    obj_think& thought = *nth<obj_think>(3);
    const std::string animal(thought.stable->animal->name);
    game.tap(thought.place());
    EXPECT_TRUE(game.comes_to("rm_" + animal + "_game1"));
}

TEST_F(Places, TheStableOfThePigOpensDownToItsFoot) {
    const Animal& pig = *get_stc_by_animal_name("pig");
    enter(pig);
    game.tap({650, 390});
    EXPECT_TRUE(game.comes_to("rm_pig_game1"));
}

TEST_F(Places, WhoWasPlayedWithWalksInTheYard) {
    for (const Animal& animal : animals_of(1)) global::setting.set("progress", game_key(animal.id_game), 1);
    enter(*get_stc_by_animal_name("cow"));
    EXPECT_FALSE(exists<obj_think>());
    double farthest = 0;
    game.until(
        [&] {
            farthest = std::max(farthest, distance(first<obj_yard_pig>()->place(), {625, 525}));
            return false;
        },
        60 * 60);
    EXPECT_GT(farthest, 150);
    EXPECT_EQ(count<obj_yard_bird>(), 3);
    EXPECT_EQ(game.faults(), 0);
}

TEST_F(Places, WhoWalksInTheYardCallsWhenTouched) {
    for (const Animal& animal : animals_of(1)) global::setting.set("progress", game_key(animal.id_game), 1);
    enter(*get_stc_by_animal_name("cow"));
    const auto is_stable = [](Point p) {
        for (auto& stable : all<obj_btn_game>())
            if (stable.bounds().has(p)) return true;
        return false;
    };
    std::set<std::string> heard;
    for (int n = 0; n < count<obj_anim>(); ++n) {
        const obj_anim& one = *nth<obj_anim>(n);
        const std::string call = "calls/" + std::string(one.animal ? one.animal->name : "chicken");
        const Box box = one.bounds();
        for (int part = 0; part < 100 && one.visible; ++part) {
            const Point there = {box.left + box.width() * (part % 10) / 9, box.top + box.height() * (part / 10) / 9};
            if (who_is_at(there) != &one || is_stable(there)) continue;
            game.tap(there), game.steps(2);
            EXPECT_TRUE(global::sm->_is_playing(call)) << call << " " << one.name();
            heard.insert(call);
            game.steps(120);
            break;
        }
    }
    EXPECT_EQ(heard.size(), 5u);
    EXPECT_EQ(current_room()->name, "rm_menu_1");
}
}
