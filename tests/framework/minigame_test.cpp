// A minigame is won by doing what it hints at, with praise on the way, and after a celebration the next one follows.
#include "core/remote.h"
#include "core/sounds.h"
#include "ear.h"
#include "engine/graphics/draw.h"
#include "framework/drag.h"
#include "framework/help_hand.h"
#include "framework/pause.h"
#include "game_ground.h"
#include "player.h"

#include <gtest/gtest.h>

#include <set>

namespace {
struct HeardSounds : Ear {
    /// The numbers of the step and the praise heard since the last call; 0 for none.
    std::pair<int, int> last() {
        std::pair<int, int> heard;
        for (const auto& name : std::exchange(sounds, {}))
            if (name.starts_with("progress/snd_progress_")) heard.first = std::stoi(name.substr(22));
        for (const auto& name : std::exchange(voices, {}))
            if (name.starts_with("gc_inspiration_")) heard.second = std::stoi(name.substr(15));
        return heard;
    }
};

struct MinigameTest : testing::Test {
    GameGround game;
    void SetUp() override { game.go_to("rm_test_game1"); }
    void TearDown() override { global::auto_next = 1, global::btn_3sec = 0, global::pause_menu = 1; }
};

TEST_F(MinigameTest, TheHintsLeadThroughTheWinToTheNextRoom) {
    HeardSounds heard;
    const int faults = game.faults();
    ASSERT_TRUE(Player(game).win());
    EXPECT_EQ(std::ranges::count(heard.sounds, "progress/snd_progress_4"), 1);
    EXPECT_EQ(global::progress, 0);
    EXPECT_TRUE(minigame()->idle_hint()) << "the next level lies there already";
    minigame()->success();
    EXPECT_EQ(global::progress, 0) << "nothing counts meanwhile";
    ASSERT_TRUE(game.until([] { return current_room() == minigame_room("pig", 2); }, 60 * 20));
    EXPECT_EQ(game.faults(), faults);
}

TEST_F(MinigameTest, OneTaskIsToldAtATime) {
    ASSERT_TRUE(global::sm->_is_playing("g4_pigs_feed"));
    minigame()->say("g4_pigs_feed");
    EXPECT_TRUE(global::sm->_is_playing("g4_pigs_feed"));
    minigame()->say("g3_cow_milk");
    EXPECT_TRUE(global::sm->_is_playing("g3_cow_milk"));
    EXPECT_FALSE(global::sm->_is_playing("g4_pigs_feed"));
    minigame()->say_next("g4_pigs_feed");
    game.steps(10);
    EXPECT_TRUE(global::sm->_is_playing("g3_cow_milk")) << "the next one waits";
    EXPECT_TRUE(game.until([] { return global::sm->_is_playing("g4_pigs_feed"); }, 10 * 60));
}

TEST_F(MinigameTest, WithoutAutomaticAdvanceNextWaits) {
    global::auto_next = 0;
    EXPECT_FALSE(exists<obj_next>());
    ASSERT_TRUE(Player(game).win());
    ASSERT_TRUE(game.until([] { return !exists<obj_controller_reward_show>(); }, 60 * 20));
    game.steps(60);
    EXPECT_EQ(current_room()->name, "rm_test_game1");
    auto& next = *first<obj_next>();
    const Point corner = next.place();
    next.stand_clear();
    EXPECT_EQ(next.place(), corner) << "it is not in its own way";
    game.tap(next.place());
    EXPECT_TRUE(game.until([] { return current_room() == minigame_room("pig", 2); }, 60 * 5));
}

TEST(WonLevel, StaysInSightUntilTheShowIsOver) {
    GameGround game({.pictures = true});
    game.go_to("rm_test_game1");
    global::auto_next = 0;
    const auto seen = [&] {
        game.draw();
        Surface screen(200, 112);
        {
            const TargetScope into(screen);
            draw_picture(screen_picture(200), 0, {});
        }
        return screen.read({0, 0, 200, 112});
    };
    const auto shows_apples = [&] {
        const auto with = seen();
        for (auto& one : all<Instance>()) one.visible ^= one.name() == "obj_apple";
        const auto without = seen();
        for (auto& one : all<Instance>()) one.visible ^= one.name() == "obj_apple";
        return with != without;
    };
    ASSERT_TRUE(Player(game).win());
    game.steps(60);
    EXPECT_FALSE(shows_apples()) << "those of the next level";
    ASSERT_TRUE(game.until([] { return !exists<obj_controller_reward_show>(); }, 60 * 20));
    game.steps(20);
    EXPECT_TRUE(shows_apples());
    global::auto_next = 1;
}

TEST(WonLevel, HoldsNothingThatIsOnItsWay) {
    GameGround game({.pictures = true});
    game.go_to("rm_test_game1");
    auto& apple = *first<obj_dragable>();
    auto& hand = *first<obj_all_help>();
    const auto kept = [] {
        auto& level = create<obj_won_level>(0, 0);
        Surface screen(level.width(), level.height());
        {
            const TargetScope into(screen);
            draw_picture(level.picture(), 0, {});
        }
        destroy(level);
        return screen.read({0, 0, screen.width(), screen.height()});
    };
    const auto holds_apple = [&] {
        const auto with = kept();
        apple.visible = false;
        const auto without = kept();
        apple.visible = true;
        return with != without;
    };
    game.steps(2);
    EXPECT_FALSE(holds_apple()) << "it has hardly come";
    game.steps(60);
    EXPECT_TRUE(holds_apple());
    hand.show({.gesture = Hint::drag, .from = apple, .to = Point{500, 200}, .carries = true});
    ASSERT_TRUE(game.until([&] { return !apple.visible; }, 200)) << "the hand has it";
    EXPECT_TRUE(holds_apple());
    game.press(apple.place());
    game.drag({500, 200});
    ASSERT_TRUE(apple.mouse_down);
    EXPECT_FALSE(holds_apple());
    game.release();
    game.steps(5);
    ASSERT_TRUE(apple.is_flying());
    EXPECT_FALSE(holds_apple());
    EXPECT_TRUE(apple.visible && same(apple.alpha, 1)) << "it is left out of the picture only";
}

TEST_F(MinigameTest, NoHandComesOnceTheLastThingHasCounted) {
    const auto hand_is_seen = [] { return first<obj_all_help>()->hint() != nullptr; };
    ASSERT_TRUE(game.until(hand_is_seen, 20 * 60));
    for (int n = 0; n < 4; ++n) minigame()->success();
    game.steps(1);
    EXPECT_FALSE(hand_is_seen());
    EXPECT_FALSE(game.until(hand_is_seen, 20 * 60));
}

TEST_F(MinigameTest, PraiseFallsOnTheRightSuccesses) {
    const struct {
        int successes;
        std::set<int> praised;
    } cases[] = {{3, {1, 2}}, {4, {}}, {8, {3, 5}}, {12, {4, 8}}, {14, {4, 5, 9, 10}}};
    HeardSounds heard;
    for (const auto& [successes, praised] : cases) {
        minigame()->max_progress = successes;
        global::progress = 0;
        for (int n = 1; n <= successes; ++n) {
            minigame()->success();
            const auto [step, praise] = heard.last();
            EXPECT_EQ(step, std::min(n, 12));
            EXPECT_EQ(praise >= 5 && praise <= 7, n == successes) << n << " of " << successes;
            EXPECT_EQ(praise != 0, n == successes || praised.contains(n)) << n << " of " << successes;
        }
        minigame()->success();
        EXPECT_EQ(heard.last(), std::pair(0, 0)) << "one more than needed is silent";
        EXPECT_EQ(global::progress, successes);
    }
}

TEST_F(MinigameTest, TheWinWaitsForItsTime) {
    auto& level = *minigame();
    level.holds_win = false;
    level.max_progress = 2;
    level.win_delay = 20;
    level.success();
    level.win_now();
    game.steps(50);
    EXPECT_FALSE(exists<obj_controller_reward_show>()) << "one is missing";
    ASSERT_TRUE(game.until([] { return !global::sm->is_speaking(); }, 10 * 60));
    level.success();
    game.steps(20);
    EXPECT_FALSE(exists<obj_controller_reward_show>());
    game.steps(1);
    EXPECT_TRUE(exists<obj_controller_reward_show>());
    EXPECT_TRUE(global::sm->_have_inspiration_voice()) << "the praise is heard to its end";
}

TEST_F(MinigameTest, HomeMayWantToBeHeld) {
    global::btn_3sec = 2;
    game.go_to("rm_test_game1");
    const Point home = first<obj_home>()->place();
    game.tap(home);
    game.steps(60);
    EXPECT_EQ(current_room()->name, "rm_test_game1");
    game.press(home);
    game.steps(100);
    game.drag({500, 300});
    game.drag(home);
    game.steps(100);
    EXPECT_EQ(current_room()->name, "rm_test_game1") << "a finger that slid away does not hold it";
    game.release();
    game.steps();
    game.press(home);
    game.steps(182);
    EXPECT_EQ(current_room()->name, "room_pause");
}
}
