// The earlier places of the animals: all of them can be entered, and those that have yet to be downloaded show it.
#include "assets/download_panels.h"
#include "menus/animal_house.h"
#include "menus/menu_ground.h"

#include <gtest/gtest.h>

namespace {
struct OlderPlaces : testing::Test {
    MenuGround game;
    const AnimalHooks hooks = animal_hooks;

    void SetUp() override {
        animal_hooks.unlocked = [](const Animal&) { return true; };
    }
    void TearDown() override { animal_hooks = hooks; }
    void enter(int location) {
        game.go_to("rm_older_menu_" + std::to_string(location));
        game.until([] { return !first<obj_screan_switcher>()->swetching(); });
    }
    static obj_anim_house& house_of(const Animal& animal) {
        for (auto& house : all<obj_anim_house>())
            if (house.animal == &animal) return house;
        throw std::runtime_error("no house of " + std::string(animal.name));
    }
};

TEST_F(OlderPlaces, EachHouseLeadsToItsAnimal) {
    for (const int location : {2, 3})
        for (Animal& animal : animals_of(location)) {
            SCOPED_TRACE(animal.name);
            animal.end_game = 1;
            enter(location);
            game.tap(house_of(animal).tap_point);
            const bool second = animal.name == "sheep" || animal.name == "duck";
            EXPECT_TRUE(game.comes_to("rm_" + std::string(animal.name) + (second ? "_game2" : "_game1")));
        }
    EXPECT_EQ(game.faults(), 0);
}

TEST_F(OlderPlaces, WhoIsStillOnTheWayStandsStillOverABar) {
    game.lose({"games/lama"});
    enter(3);
    game.steps(2);
    const auto& lama = house_of(*get_stc_by_animal_name("lama"));
    EXPECT_FALSE(lama.has_skeleton() || lama.mt_enable);
    ASSERT_EQ(count<obj_prog_download>(), 1);
    EXPECT_TRUE(first<obj_prog_download>()->visible);
    game.tap(lama.place());
    game.steps(60);
    EXPECT_EQ(current_room()->name, "rm_older_menu_3");
}
}
