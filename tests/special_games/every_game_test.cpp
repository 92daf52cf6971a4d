// What every special game must withstand.
#include "game_ground.h"
#include "player.h"
#include "special_games/second_level.h"
#include "special_games/shared/level_bar.h"
#include "witness.h"

#include "core/records.h"
#include "core/sounds.h"
#include "engine/graphics/draw.h"
#include "framework/pause.h"

#include <cstdlib>

namespace {
bool is_long() { return std::getenv("LONG_CHECK") != nullptr; }
constexpr int minute = 60 * second;

struct Visit {
    std::string_view room;
    int seed = 1;
    friend std::ostream& operator<<(std::ostream& out, const Visit& one) { return out << one.room; }
};
std::vector<Visit> visits(int seeds) {
    std::vector<Visit> all;
    for (const auto* name : {"rm_shooting_pigs1", "rm_pig_race", "rm_new_year", "rm_endelles_cat"})
        for (int seed = 1; find_room(name) && seed <= seeds; ++seed) all.push_back({name, seed});
    return all;
}
std::string visit_name(const testing::TestParamInfo<Visit>& one) {
    return std::string(one.param.room) + "_" + std::to_string(one.param.seed);
}

bool is_at_second_level() {
    const auto own = SecondLevel::table().find(current_room()->name);
    if (own != SecondLevel::table().end()) return own->second();
    const auto* bar = first<obj_level_bar>();
    return bar && bar->level >= 2;
}

struct SpecialGame : testing::TestWithParam<Visit> {
    GameGround game{{.glances = true, .seed = std::uint64_t(GetParam().seed)}};
};

struct Hand : SpecialGame {};
TEST_P(Hand, LeadsToTheSecondLevel) {
    Witness witness;
    game.go_to(GetParam().room);
    Copycat copycat(game);
    int steps = 0;
    for (; steps < 10 * minute && !is_at_second_level(); ++steps) {
        copycat.step();
        if (steps % 10 == 0) witness.look();
    }
    EXPECT_LT(steps, 10 * minute) << "not reached by doing what the hand does";
    RecordProperty("seconds", steps / second);
    for (int n = 0; n < 60; ++n) game.steps(10), witness.look();
    witness.expect_finished();
    EXPECT_EQ(game.faults(), 0);
}
INSTANTIATE_TEST_SUITE_P(Every, Hand, testing::ValuesIn(visits(is_long() ? 5 : 1)), visit_name);

TEST(SpecialGames, OnlySlingshotAndPigRaceCountAsEndless) {
    GameGround game;
    for (const Visit& visit : visits(1)) {
        global::action_counter_lifetime.data = {};
        game.go_to(visit.room);
        EXPECT_EQ(global::action_counter_lifetime.data.any_endeless_game_enter,
                  visit.room == "rm_shooting_pigs1" || visit.room == "rm_pig_race")
            << visit;
    }
}

TEST(SpecialGames, TheirAnimalsAnswerATouch) {
    struct Row {
        std::string_view room, animal, sound;
    };
    for (const Row& row : {Row{"rm_shooting_pigs1", "obj_shooting_pig", "calls/pig"},
                           {"rm_new_year", "obj_new_year_racer_forward", "games/new_year/sounds/snd_deer_muttering"},
                           {"rm_endelles_cat", "obj_cat_water", "calls/cat"}}) {
        SCOPED_TRACE(row.room);
        GameGround game;
        game.go_to(row.room);
        game.steps(200);
        const Instance* animal = nullptr;
        for (auto& one : all<Instance>())
            if (one.name() == row.animal) animal = &one;
        ASSERT_TRUE(animal);
        EXPECT_FALSE(global::sm->_is_playing(row.sound));
        game.press(animal->bounds().middle());
        game.steps();
        EXPECT_TRUE(global::sm->_is_playing(row.sound));
    }
}

struct Monkey : SpecialGame {};
TEST_P(Monkey, DoesNoHarm) {
    game.go_to(GetParam().room);
    play_like_a_monkey(game, GetParam().room, is_long() ? 10 * minute : minute / 2);
    EXPECT_EQ(game.faults(), 0);
}
INSTANTIATE_TEST_SUITE_P(Every, Monkey, testing::ValuesIn(visits(1)), visit_name);

struct Home : SpecialGame {};
TEST_P(Home, PausesAndGivesTheGameBack) {
    game.go_to(GetParam().room);
    game.steps(300);
    const Box seen = camera();
    const int things = count<Instance>();
    game.resize(1024, 768);
    game.tap(first<obj_home>()->place());
    ASSERT_TRUE(game.until([] { return exists<obj_pause_btn>(); }, 60)) << "Home opens no pause";
    game.steps(60);
    for (const auto& button : all<obj_pause_btn>())
        if (button.type == obj_pause_btn::play) game.tap(button.place());
    ASSERT_TRUE(game.until([&] { return current_room()->name == GetParam().room; }, 120));
    EXPECT_LT(distance(camera().middle(), seen.middle()), 400) << "it ran on meanwhile";
    EXPECT_EQ(camera().width(), seen.width());
    EXPECT_NEAR(count<Instance>(), things, 40);
    game.steps(60);
    EXPECT_TRUE(camera().has(first<obj_home>()->place())) << "Home is out of sight";
    EXPECT_EQ(game.faults(), 0);
}
INSTANTIATE_TEST_SUITE_P(Every, Home, testing::ValuesIn(visits(1)), visit_name);

/// Lies behind everything, and shows through any hole.
struct Abyss : Object<Abyss> {
    static constexpr Color color{0xff00ff};
    void draw() const override { draw_box(camera(), {color}); }
};
int pixels_of_the_abyss() {
    const Picture screen = screen_picture(840);
    Surface seen(screen.width(), screen.height());
    {
        const TargetScope into(seen);
        draw_picture(screen, 0, {});
    }
    const auto bytes = seen.read({0, 0, screen.width(), screen.height()});
    int count = 0;
    for (std::size_t n = 0; n < bytes.size(); n += 4)
        count += bytes[n] > 200 && bytes[n + 1] < 60 && bytes[n + 2] > 200;
    return count;
}
struct Land : testing::TestWithParam<Visit> {};
TEST_P(Land, HasNoHoles) {
    for (const auto& [width, height] : {std::pair{400, 300}, {840, 360}}) {
        GameGround game{{.pictures = true, .width = width, .height = height, .seed = 4}};
        game.go_to(GetParam().room);
        create<Abyss>(0, 0, 1e6);
        Copycat copycat(game);
        for (int n = 0; n < (is_long() ? 10 : 1) * minute / 2; ++n) {
            copycat.step();
            if (n % 60 > 0) continue;
            game.draw();
            ASSERT_EQ(pixels_of_the_abyss(), 0) << "after " << n << " steps, " << width << " wide";
        }
    }
}
INSTANTIATE_TEST_SUITE_P(Every, Land, testing::ValuesIn(visits(1)), visit_name);

/// Nothing may pile up in an hour; a minute is enough for things that come and go.
struct Hour : SpecialGame {};
TEST_P(Hour, LeavesNothingBehind) {
    game.go_to(GetParam().room);
    Copycat copycat(game);
    const auto most_in_a_minute = [&] {
        int most = 0;
        for (int n = 0; n < minute; ++n) copycat.step(), most = std::max(most, count<Instance>());
        return most;
    };
    most_in_a_minute();
    const int before = std::max(most_in_a_minute(), most_in_a_minute());
    for (int n = 0; n < (is_long() ? 55 : 3); ++n) most_in_a_minute();
    EXPECT_LE(std::min(most_in_a_minute(), most_in_a_minute()), before * 1.3 + 10);
    EXPECT_EQ(game.faults(), 0);
}
INSTANTIATE_TEST_SUITE_P(Every, Hour, testing::ValuesIn(visits(1)), visit_name);
}
