// After a film there are five faces, and one answer for each animal.
#include "core/animals.h"
#include "core/dialogs.h"
#include "core/events.h"
#include "core/records.h"
#include "game_ground.h"
#include "services/counters.h"

#include <gtest/gtest.h>

namespace {
const Room rm_yard{"rm_rating_yard", [] {}};

struct RatingTest : testing::Test {
    GameGround game;
    void SetUp() override {
        global::animal_rating.data = {};
        global::last_menu = &rm_yard;
        set_current_animal(get_stc_by_animal_name("cow"));
        game.go_to("rm_rate_mini_game");
        game.steps(30);
    }
    void TearDown() override { global::last_menu = nullptr; }
    bool leaves() {
        return game.until([] { return current_room() == &rm_yard; }, 300);
    }
    bool rated() { return global::animal_rating.animal_rated(2); }
};

TEST_F(RatingTest, TheSecondFaceGivesTwoAndNoOtherCounts) {
    game.tap({362, 450});
    game.steps(22);
    game.tap({812, 450});
    ASSERT_TRUE(leaves());
    load_records();
    EXPECT_EQ(global::animal_rating.data.animals[1], 2);
    EXPECT_EQ(game.faults(), 0);
}
TEST_F(RatingTest, WhoClosesItIsAskedAgain) {
    game.tap(last<obj_dlg_btn>()->place());
    ASSERT_TRUE(leaves());
    EXPECT_FALSE(rated());
}
TEST_F(RatingTest, SoIsWhoGoesBack) {
    game.back();
    ASSERT_TRUE(leaves());
    EXPECT_FALSE(rated());
}
TEST_F(RatingTest, CountsAsATaskThatWasBegun) {
    create<obj_analytics>(0, 0);
    std::string sent;
    const EventSink before = set_event_sink([&](auto& name, auto& values) { sent += name + values; });
    game.go_to("rm_rate_mini_game");
    EXPECT_NE(sent.find(R"(funnel{"rate_mini_task_":{"enter":)"), std::string::npos) << sent;
    set_event_sink(before);
}
TEST_F(RatingTest, WithoutAnAnimalThereIsNothingToAsk) {
    set_current_animal(nullptr);
    game.go_to("rm_rate_mini_game");
    EXPECT_TRUE(leaves());
}
}
