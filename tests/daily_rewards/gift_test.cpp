// Stars bring the present closer, presents open anywhere, and a child who ignores them just plays on.
#include "core/records.h"
#include "core/sounds.h"
#include "daily_rewards/cards/card.h"
#include "daily_rewards/gift/button_row.h"
#include "daily_rewards/gift/gift_button.h"
#include "daily_rewards/gift/stars.h"
#include "daily_rewards/model/gift_records.h"
#include "framework/controller.h"
#include "framework/help_hand.h"
#include "framework/win_show/win_show.h"
#include "menus/menu_ground.h"
#include "special_games/cat_water/garden.h"
#include "special_games/shared/gifts.h"

#include <gtest/gtest.h>

namespace {
using Gift = obj_daily_rewards_v2_gift_button;

struct GiftTest : testing::Test, MenuGround {
    void SetUp() override {
        global::setting.set("menu_enter_cnt", 2);
        global::gift_button_time_struct.data = {};
        global::stars_struct.data = {};
        global::menu_gifts_help_tap.data = {};
    }

    /// Makes the next present take this long.
    void wait_for(int minutes) {
        auto& timer = global::gift_button_time_struct;
        timer.data.open_cnt = 8;
        timer.data.next_open_time = device::now() + minutes / 1440.0;
        timer.save();
    }
    void enter(std::string_view room) {
        go_to(room);
        steps(5);
    }
    /// Of the cow's games.
    static std::string_view last_game() { return minigame_room("cow", count_minigames("cow"))->name; }
    void win() { create<obj_controller_reward_show>(0, 0); }
    bool fireworks() {
        return until([] { return exists<obj_fire_show>(); }, 1000);
    }
    /// Closes all the cards again, until the child is back.
    bool come_back() {
        return until(
            [&] {
                if (auto* table = first<obj_card_table>(); table && table->can_turn()) table->close_soon();
                return !is_panel_open() && !global::last_pause_room && global::screen_switch_end;
            },
            2000);
    }
};

TEST_F(GiftTest, StarsOfAGameGatherBesideHomeAndGoToTheGiftAfterTheLast) {
    wait_for(60);
    global::stars_struct.add_stars(7);
    enter("rm_cow_game1");
    auto& counter = *first<obj_daily_rewards_level_star_indicator>();
    win();
    steps(10);
    EXPECT_EQ(global::stars_struct.data.current_stars, 10) << "won at once";
    EXPECT_EQ(counter.shown, 7) << "but they still fly";
    ASSERT_TRUE(fireworks());
    EXPECT_EQ(counter.shown, 10);
    EXPECT_NEAR(minutes_to_gift(), 60, 1);

    enter(last_game());
    win();
    ASSERT_TRUE(fireworks());
    EXPECT_EQ(global::stars_struct.data.current_stars, 0);
    EXPECT_EQ(first<obj_daily_rewards_level_star_indicator>()->shown, 0);
    EXPECT_NEAR(minutes_to_gift(), 47, 1) << "a minute for each of thirteen stars";
    EXPECT_FALSE(exists<obj_daily_rewards_v2_gift_button_doll>());
    EXPECT_EQ(first<Gift>()->alpha, 1);
}

TEST_F(GiftTest, ThePresentCallsWhenTheLastStarHasComeToIt) {
    wait_for(2);
    enter(last_game());
    steps(600);
    global::sm->_stop_voice();
    win();
    const auto calls = [] { return global::sm->_is_playing("tesk_gift"); };
    ASSERT_TRUE(until(calls, 1000));
    const auto* doll = first<obj_daily_rewards_v2_gift_button_doll>();
    EXPECT_LT(doll ? doll->alpha : 0, 1) << "its clock still runs";
}

TEST_F(GiftTest, APauseWhileStarsFlyHoldsThemAndTheFireworksStillCome) {
    wait_for(60);
    for (int moment = 5; moment < 130; moment += 30) {
        enter(last_game());
        win();
        steps(moment);
        ASSERT_TRUE(pause_window());
        steps(100);
        leave_pause();
        EXPECT_TRUE(fireworks()) << moment;
        EXPECT_EQ(global::stars_struct.data.current_stars, 0);
    }
}

TEST_F(GiftTest, AMilestoneSpendsAllStarsAndAThousandStillLandInTime) {
    wait_for(90);
    global::stars_struct.add_stars(1233);
    enter("rm_pig_race");
    special_game_gifts.give_star({200, 50});
    int trails = 0;
    EXPECT_TRUE(until(
        [&] {
            trails = std::max(trails, count<obj_daily_rewards_v2_fly_star>());
            return !exists<obj_daily_rewards_v2_gift_button_doll>();
        },
        600));
    EXPECT_GT(trails, 1);
    EXPECT_LT(minutes_to_gift(), 0);
    steps(60);
    EXPECT_TRUE(first<Gift>()->is_ready());
}

TEST_F(GiftTest, TheCatsStarsStartAtItsBar) {
    enter("rm_endelles_cat");
    first<obj_cat_controller>()->cat_game_time = 10; // the bowl comes, and fills the bar
    ASSERT_TRUE(until([] { return exists<obj_daily_rewards_v2_fly_star>(); }, 2000));
    EXPECT_LT(distance(first<obj_daily_rewards_v2_fly_star>()->place(), first<obj_cat_progress_bar>()->place()), 1);
}

TEST_F(GiftTest, AClockSetBackCostsOneTurn) {
    auto& gift = global::gift_button_time_struct;
    gift.data = {};
    EXPECT_EQ(gift.get_progress(), 1);
    gift.open();
    const double turn = gift.get_ready_time() / (24 * 60.0);
    device::set_now(device::now() - 3);
    EXPECT_NEAR(gift.get_progress(), 0, 0.01);
    device::set_now(device::now() + turn / 2);
    EXPECT_NEAR(gift.get_progress(), 0.5, 0.01);
    device::set_now(device::now() + turn / 2 + 1.0 / 86400);
    EXPECT_GE(gift.get_progress(), 1);
}

TEST_F(GiftTest, AnEndBetweenGiftAndStarsNeitherLosesNorSpendsThemTwice) {
    const auto start_again = [] { load_records(), load_gift_records(); };
    wait_for(60);
    global::stars_struct.add_stars(5);
    global::gift_button_time_struct.data.stars += 5; // saved, but the stars have not been taken yet
    global::gift_button_time_struct.reduce_timer(5);
    start_again();
    EXPECT_EQ(global::stars_struct.data.current_stars, 0);
    start_again();
    global::stars_struct.add_stars(3);
    start_again();
    EXPECT_EQ(global::stars_struct.data.current_stars, 3);
}

TEST_F(GiftTest, APresentFromAGameLeadsBackIntoIt) {
    enter("rm_cow_game1");
    global::progress = 2;
    const auto* game = minigame();
    tap(first<Gift>()->place());
    ASSERT_TRUE(until([] { return exists<obj_card_table>(); }, 600));
    ASSERT_TRUE(come_back());
    EXPECT_EQ(minigame(), game);
    EXPECT_EQ(global::progress, 2);
    EXPECT_EQ(deck_count(), 5);
    steps(2);
    EXPECT_FALSE(first<Gift>()->is_ready());
    EXPECT_NEAR(minutes_to_gift(), 5, 0.2);
}

TEST_F(GiftTest, TheMenuIntroducesEachButtonOnceAndNobodyGetsStuck) {
    go_to("rm_main_menu");
    ASSERT_TRUE(until([] { return exists<obj_tap_zone_block>(); }, 600));
    auto& gift = *first<Gift>();
    const Hint* hint = first<obj_all_help>()->hint();
    ASSERT_TRUE(hint);
    EXPECT_EQ(hint->from.object(), &gift);
    tap({100, 470});
    steps(60);
    EXPECT_EQ(current_room()->name, "rm_main_menu") << "that may have been a slip";
    tap(gift.place());
    ASSERT_TRUE(until([] { return exists<obj_card_table>(); }, 600));
    EXPECT_FALSE(exists<obj_tap_zone_block>());
    ASSERT_TRUE(come_back());
    const auto& row = *first<obj_daily_rewards_v2_menu_controller>();
    EXPECT_EQ(row.buttons.front().get(), &gift);
    const auto next_lesson = [&] {
        go_to("rm_main_menu");
        steps(600);
        return exists<obj_tap_zone_block>() ? first<obj_tap_zone_block>()->button->name() : "";
    };
    EXPECT_EQ(next_lesson(), "") << "one a visit";
    load_gift_records(); // the game starts again
    EXPECT_NE(next_lesson(), "");
    EXPECT_NE(next_lesson(), Gift::static_kind().name);
}

TEST_F(GiftTest, AButtonThatWasOpenedNeedsNoLesson) {
    global::had_a_lesson = true;
    enter("rm_main_menu");
    tap(first<Gift>()->place());
    tap({100, 470});
    ASSERT_TRUE(until([] { return current_room()->name != "rm_main_menu" && global::screen_switch_end; }, 300));
    EXPECT_TRUE(global::menu_gifts_help_tap.data.objs.empty()) << "the child had left before it opened";

    global::had_a_lesson = false;
    enter("rm_cow_game1");
    tap(first<Gift>()->place());
    ASSERT_TRUE(until([] { return exists<obj_card_table>(); }, 600));
    ASSERT_TRUE(come_back());
    wait_for(-1);
    go_to("rm_main_menu");
    ASSERT_TRUE(until([] { return exists<obj_tap_zone_block>(); }, 600)) << "this visit has had no lesson yet";
    EXPECT_NE(first<obj_tap_zone_block>()->button->name(), Gift::static_kind().name);
}

TEST_F(GiftTest, ALessonLetsAChildGoThatWantsSomethingElse) {
    const auto is_dark = [] { return exists<obj_tap_zone_block>(); };
    for (const bool touches : {true, false}) {
        load_gift_records();
        global::menu_gifts_help_tap.data = {};
        go_to("rm_main_menu");
        ASSERT_TRUE(until(is_dark, 600));
        for (int n = 0; n < 2 && touches; ++n) tap({100, 470}), steps(10);
        EXPECT_TRUE(until([&] { return !is_dark(); }, touches ? 60 : 22 * second));
        EXPECT_FALSE(global::menu_gifts_help_tap.get_obj_help(*first<Gift>())) << "it counts as given";
    }
    tap({100, 470});
    EXPECT_TRUE(until([] { return current_room()->name != "rm_main_menu"; }, 120));
}

TEST_F(GiftTest, AClockThatIsSetBackDoesNotLeaveTheMenuDark) {
    wait_for(-1);
    go_to("rm_main_menu");
    ASSERT_TRUE(until([] { return exists<obj_tap_zone_block>(); }, 600));
    device::set_now(device::now() - 1);
    EXPECT_TRUE(until([] { return !exists<obj_tap_zone_block>(); }, 60));
    device::set_now(device::now() + 1);
    EXPECT_TRUE(until([] { return exists<obj_tap_zone_block>(); }, 600)) << "introduced when it is there again";
}

TEST_F(GiftTest, BeforeTheSecondVisitThereIsNothing) {
    global::setting.set("menu_enter_cnt", 0);
    for (const auto room : {"rm_main_menu", "rm_cow_game1", "rm_pig_race"}) {
        enter(room);
        EXPECT_FALSE(exists<obj_reward_button>()) << room;
    }
}
}
