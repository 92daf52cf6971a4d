// The sled race: nobody gets lost, every animal that is tapped rides along, and seven of them bring everybody home.
#include "ear.h"
#include "game_ground.h"
#include "player.h"
#include "special_games/new_year/race.h"
#include "special_games/second_level.h"

#include "core/settings.h"
#include "core/sounds.h"
#include "framework/help_hand.h"

#include <gtest/gtest.h>

#include <set>

namespace {
const SecondLevel all_aboard{"rm_new_year", [] { return sled_race().taked_animals == snow_animals; }};

struct SledRace : testing::Test {
    GameGround game{{.glances = true}};
    obj_new_year_race_main* race = nullptr;
    SledRace() {
        game.go_to("rm_new_year");
        race = first<obj_new_year_race_main>();
    }

    /// Waits until the next animal has fully come in.
    obj_new_year_animal& next() {
        const bool came = game.until([&] { return race->waiting() && race->waiting()->has_come_in(); }, 30 * 60);
        EXPECT_TRUE(came);
        return *race->waiting();
    }
    void take(obj_new_year_animal& animal) {
        game.tap(animal.place() + Point{0, -60});
        EXPECT_TRUE(animal.taken);
    }
    void let_go_by(obj_new_year_animal& animal) {
        const Ref<obj_new_year_animal> gone = animal;
        EXPECT_TRUE(game.until([&] { return !gone; }, 30 * 60));
    }
};

TEST_F(SledRace, SevenAnimalsFillTheBarAndLeadToTheCartoonAndHome) {
    global::setting.set("new_year_action_launch_cnt", 0);
    std::set<std::string_view> names;
    for (int n = 0; n < snow_animals; ++n) {
        auto& animal = next();
        names.insert(animal.who.animal->name);
        take(animal);
        game.tap(animal.place() + Point{0, -60}); // one tap is enough
    }
    EXPECT_EQ(names.size(), std::size_t(snow_animals));
    EXPECT_TRUE(game.until([&] { return race->forward->end_race; }, 10 * 60));
    EXPECT_EQ(count<obj_new_year_animal_sit>(), snow_animals);
    EXPECT_TRUE(first<obj_new_year_prog_race>()->lock);
    const Box kept = camera();
    game.steps(30);
    EXPECT_EQ(camera(), kept) << "they run out of the picture";

    const auto plays = [](std::string_view room) { return [=] { return current_room()->name == room; }; };
    EXPECT_TRUE(game.until(plays("rm_new_year_action"), 3 * 60));
    EXPECT_TRUE(global::sm->_is_playing("games/new_year/sounds/tesk_new_year_bg")) << "its music goes on";
    EXPECT_EQ(global::setting.number("new_year_action_launch_cnt"), 1);
    EXPECT_TRUE(game.until(plays("rm_main_menu"), 60 * 60));
    EXPECT_EQ(game.faults(), 0);
}

TEST_F(SledRace, WhoIsLeftBehindComesAgainInItsOtherLookAndTheHandHelps) {
    auto* hand = first<obj_all_help>();
    const auto shows_it = [&] { return hand->hint() != nullptr; };
    std::vector<Passenger> passed;
    for (int n = 0; n < snow_animals; ++n) {
        auto& animal = next();
        EXPECT_EQ(game.until(shows_it, 30), n > 0) << "the first one comes without help";
        passed.push_back(animal.who);
        let_go_by(animal);
    }
    for (const Passenger& before : passed) {
        auto& again = next();
        EXPECT_EQ(again.who.animal, before.animal);
        EXPECT_EQ(again.who.look, before.in_other_look().look);
        let_go_by(again);
    }
    take(next());
    EXPECT_FALSE(hand->hint());
    game.steps(120);
    let_go_by(next());
    EXPECT_FALSE(game.until(shows_it, 30)) << "one miss needs no help";
}

TEST_F(SledRace, AChildThatTouchesWhereTheAnimalJustWasHasItToo) {
    for (const int late : {0, 20, 40}) {
        auto& animal = next();
        game.steps(30);
        const Point seen = on_screen(animal.place() + Point{0, -60});
        game.steps(late);
        game.tap(in_room(seen));
        EXPECT_TRUE(animal.taken) << late << " steps late";
        let_go_by(animal);
    }
    auto& animal = next();
    game.tap(in_room({100, 300}));
    game.tap(first<obj_home>()->place());
    EXPECT_FALSE(animal.taken) << "nobody meant it";
}

TEST_F(SledRace, WhoIsTakenWhileItComesInNeitherGreetsNorReminds) {
    let_go_by(next()); // so the next one would remind
    ASSERT_TRUE(game.until([&] { return race->waiting() && race->waiting()->bounds().left < camera().right - 30; }));
    auto& animal = *race->waiting();
    game.tap({camera().right - 10, animal.bounds().middle().y});
    ASSERT_TRUE(animal.taken);
    ASSERT_FALSE(animal.has_come_in());
    const Ear ear;
    ASSERT_TRUE(game.until([&] { return animal.bounds().right < camera().right - 100; }));
    EXPECT_EQ(animal.skeleton().speed, 0);
    for (const auto& sound : ear.sounds) EXPECT_FALSE(sound.ends_with("_action")) << sound;
    EXPECT_EQ(ear.voices, std::vector<std::string>{});
}

TEST_F(SledRace, TheTeamIsQuickDownhillSlowUphillAndNeverStops) {
    game.steps(200);
    double slowest = 99, fastest = 0;
    for (int n = 0; n < 60 * 60; ++n) {
        game.steps();
        const double speed = race->forward->speed();
        slowest = std::min(slowest, speed), fastest = std::max(fastest, speed);
        const auto& sled = *race->sled;
        ASSERT_LT(std::abs(sled.y - sled.yprevious), 16) << "a step in the road";
    }
    EXPECT_GE(slowest, 4.8);
    EXPECT_LE(fastest, 14.4);
    EXPECT_GT(fastest, 10);
}

TEST(SledRaceCartoon, CanBeSkippedFromTheSecondTimeOn) {
    GameGround game;
    global::setting.set("new_year_action_launch_cnt", 0);
    const auto buttons = [&] {
        game.go_to("rm_new_year_action");
        game.steps(20);
        return count<obj_btn>();
    };
    EXPECT_EQ(buttons(), 0);
    EXPECT_EQ(buttons(), 1);
    game.tap(first<obj_btn>()->place());
    EXPECT_TRUE(game.until([] { return current_room()->name == "rm_main_menu"; }, 5 * 60));
}
}
