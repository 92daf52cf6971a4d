// Fish hide in the games; each of them turns the cat's wheel once and brings a card.
#include "assets/loaders.h"
#include "core/records.h"
#include "core/sounds.h"
#include "core/view.h"
#include "daily_rewards/cards/card.h"
#include "daily_rewards/cards/reveal.h"
#include "daily_rewards/gift/button_row.h"
#include "daily_rewards/wheel/fish.h"
#include "daily_rewards/wheel/wheel.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/stage_curtain.h"
#include "framework/win_show/win_show.h"
#include "menus/menu_ground.h"
#include "player.h"

#include <gtest/gtest.h>

namespace {
constexpr double minute = 1 / 1440.0;

struct WheelTest : testing::Test, MenuGround {
    void SetUp() override {
        global::setting.set("menu_enter_cnt", 2);
        global::pig_gift_button_time_struct.data = {};
        restart();
    }
    /// As if the game had been closed and opened again.
    static void restart() {
        destroy_all<obj_cookie_controller>();
        create<obj_cookie_controller>(0, 0);
    }
    static void find(int fish) {
        while (fish-- > 0) take_cookie();
    }
    static void wait(double minutes) { device::set_now(device::now() + minutes * minute); }
    bool hides_in(std::string_view room) {
        go_to(room);
        steps(2);
        return exists<obj_cookie>();
    }
    /// Turns the card that was won, looks at it, and returns to the wheel or to the main menu.
    bool look_at_card() {
        return until(
            [this] {
                auto* table = first<obj_card_table>();
                auto* reveal = first<obj_daily_rewards_visual_puzzle>();
                if (reveal && reveal->hint()) destroy(*reveal);
                if (table && table->can_turn())
                    for (const auto& card : table->cards)
                        if (card && !card->open) tap(card->place());
                return !is_panel_open();
            },
            1500);
    }
};

TEST_F(WheelTest, AFishHidesInEachGameUntilOneIsFound) {
    EXPECT_TRUE(hides_in("rm_chicken_game1"));
    ASSERT_TRUE(hides_in("rm_cow_game1")) << "who passes it by finds another one";
    ASSERT_TRUE(until(
        [] {
            return first<obj_all_help>()->hint() && first<obj_all_help>()->hint()->from.object() == first<obj_cookie>();
        },
        3000));
    const Point there = first<obj_cookie>()->place();
    tap(there);
    tap(there);
    EXPECT_TRUE(until([] { return !exists<obj_cookie>(); }, 30));
    EXPECT_EQ(fish_count(), 1) << "once";
    EXPECT_FALSE(hides_in("rm_pig_game1"));
    wait(1.1);
    EXPECT_TRUE(hides_in("rm_pig_game1"));
    find(1);
    wait(-365 * 1440);
    EXPECT_TRUE(hides_in("rm_pig_game1")) << "the clock was set back";
    EXPECT_FALSE(hides_in("rm_menu_1"));
    restart();
    EXPECT_EQ(fish_count(), 2);
}

TEST_F(WheelTest, WhoTriesInVainIsShownTheTaskAndNotTheFish) {
    ASSERT_TRUE(hides_in("rm_cow_game1"));
    auto* hand = first<obj_all_help>();
    ASSERT_TRUE(until([&] { return hand->hint(); }, 3000));
    ASSERT_TRUE(until([&] { return !hand->hint(); }, 3000)); // now it would be the fish's turn
    steps(60);
    hand->show_task_soon();
    EXPECT_FALSE(hand->show_beside({.from = *first<obj_cookie>()}));
}

TEST_F(WheelTest, AToolBesideAFishIsTakenWhereItLies) {
    struct obj_brush : Object<obj_brush, obj_dragable> {
        void create() override { set_picture(load_sprite("sprites/obj_cookie.png")); }
    };
    ASSERT_TRUE(hides_in("rm_lama_game4"));
    auto& fish = *first<obj_cookie>();
    fish.angle = 0;
    const double width = fish.width();
    auto& brush = create<obj_brush>(fish.x + width, fish.y, fish.depth + 10);
    tap(brush.place() - Point{width / 2 - 6, 0});
    EXPECT_EQ(fish_count(), 0);
    tap(fish.place());
    EXPECT_EQ(fish_count(), 1);
}

TEST_F(WheelTest, AFishStaysWhenTheSceneChanges) {
    for (const auto room : {"rm_goat_game2", "rm_lama_game4", "rm_pigeon_game2", "rm_ant_game4"}) {
        ASSERT_TRUE(hides_in(room));
        first<obj_stage_curtain>()->show([] {});
        EXPECT_TRUE(exists<obj_cookie>()) << room;
    }
}

TEST_F(WheelTest, AFishIsQuietWhileNobodyCanTakeIt) {
    ASSERT_TRUE(hides_in("rm_cow_game1"));
    const auto speaks = [] { return global::sm->_is_playing("tesk_wheel_feed"); };
    ASSERT_TRUE(until(speaks, 3000));
    create<obj_controller_reward_show>(0, 0);
    global::sm->_stop_voice();
    EXPECT_FALSE(until(speaks, 100));
    ASSERT_TRUE(until([] { return !exists<obj_controller_reward_show>(); }, 3000));
    EXPECT_TRUE(until(speaks, 3000)) << "its sentence was cut short";
}

TEST_F(WheelTest, EveryGameHasThreePlacesOnTheScreenAndBesideItsButtons) {
    for (const Room* room : all_rooms()) {
        if (facts(*room).game <= 0) continue;
        std::set<std::pair<double, double>> places;
        for (int tries = 0; tries < 60 && places.size() < 3; ++tries) {
            if (places.empty()) go_to(room->name);
            destroy_all<obj_cookie>();
            first<obj_cookie_controller>()->room_start(false);
            ASSERT_TRUE(exists<obj_cookie>()) << room->name;
            const auto& fish = *first<obj_cookie>();
            places.insert({fish.x, fish.y});
            const Box box = fish.bounds();
            EXPECT_TRUE(box.left >= 0 && box.top >= 0 && box.right <= room_width && box.bottom <= room_height)
                << room->name;
            for (const auto& button : all<obj_btn>())
                EXPECT_FALSE(box.touches(button.bounds())) << room->name << " " << button.name();
        }
        EXPECT_EQ(places.size(), 3u) << room->name;
    }
}

TEST_F(WheelTest, FollowingTheHandTurnsEachFishIntoACard) {
    find(2);
    go_to("rm_dr_roulette");
    Player player(*this);
    for (int left = 1; left >= 0; --left) {
        ASSERT_TRUE(player.follow());
        ASSERT_TRUE(until([] { return first<obj_dr_roulette>()->is_roll; }, 400));
        EXPECT_EQ(fish_count(), left + 1) << "paid when there is a card";
        ASSERT_TRUE(until([] { return exists<obj_card_table>(); }, 400));
        EXPECT_EQ(fish_count(), left);
        EXPECT_EQ(deck_count(), 1);
        ASSERT_TRUE(look_at_card());
        EXPECT_EQ(deck_count(), 0);
    }
    EXPECT_TRUE(until([] { return current_room()->name == "rm_main_menu"; }, 1500)) << "no fish is left";
}

TEST_F(WheelTest, TurnsInWholeSlotsAndNeverEndsWhereItBegan) {
    find(200);
    go_to("rm_dr_roulette");
    auto& wheel = *first<obj_dr_roulette>();
    std::set<int> ends;
    for (int turn = 0; turn < 100; ++turn) {
        const int before = wheel.gift_at_mark();
        const double from = wheel.angle;
        ASSERT_TRUE(wheel.roll());
        ASSERT_FALSE(wheel.roll());
        int lasts = 0;
        while (wheel.is_roll) steps(), ++lasts;
        EXPECT_GT(lasts, 200);
        EXPECT_LT(lasts, 300);
        const double turned = from - wheel.angle;
        EXPECT_GT(turned, 3 * 360);
        EXPECT_EQ(std::fmod(turned, 45), 0);
        EXPECT_NE(wheel.gift_at_mark(), before);
        ends.insert(wheel.gift_at_mark());
        destroy_all<obj_card_table>();
        steps(2);
    }
    EXPECT_EQ(ends.size(), 8u);
}

TEST_F(WheelTest, TheBagGivesOutMoreThanItShows) {
    find(7);
    go_to("rm_dr_roulette");
    steps(5);
    const auto& fish = *first<obj_dr_roulette_cookie>();
    EXPECT_EQ(count<obj_dr_roulette_cookie>(), 5);
    press(fish.place() + Point{0, -12});
    steps(2);
    drag({500, 100});
    EXPECT_EQ(count<obj_dr_roulette_cookie>(), 6) << "another one looks out of the bag";
    release();
    EXPECT_TRUE(until([] { return count<obj_dr_roulette_cookie>() == 5; }, 200)) << "nobody ate it";
    EXPECT_TRUE(first<obj_dr_roulette_cat>()->is_hungry());
    EXPECT_EQ(fish_count(), 7);
}

/// Two hands take fish at the same time, drop them anywhere and tap the cards.
TEST_F(WheelTest, WildHandsTurnEachFishIntoOneCard) {
    const auto cards = [] {
        int all = deck_count();
        for (const auto& group : reward_groups())
            all += int(std::ranges::count(group.parts, true, &daily_rewards_reward::taked));
        return all;
    };
    for (int seed = 0; seed < 3; ++seed) {
        SCOPED_TRACE(seed);
        constexpr int fish = 7;
        const int before = cards();
        find(fish);
        go_to("rm_dr_roulette");
        const auto play_wildly = [&] {
            for (const int finger : {0, 1}) {
                const Point anywhere{random_real(0, 900), random_real(100, 575)};
                const auto* reveal = first<obj_daily_rewards_visual_puzzle>();
                if (reveal && reveal->hint()) return destroy(*first<obj_daily_rewards_visual_puzzle>());
                if (!input::finger(finger).down) {
                    const auto* thing = one_in(3) ? nullptr : any_one<obj_dragable>();
                    press(thing && !is_panel_open() ? thing->place() : anywhere, finger);
                } else if (one_in(2)) {
                    drag(one_in(3) ? anywhere : obj_dr_roulette_cat::mouth, 4, finger);
                } else {
                    release(finger);
                }
            }
        };
        EXPECT_TRUE(until(
            [&] {
                play_wildly();
                return current_room()->name == "rm_main_menu";
            },
            60 * 200));
        for (const int finger : {0, 1}) release(finger);
        steps(60);
        EXPECT_EQ(fish_count(), 0);
        EXPECT_EQ(cards(), before + fish);
    }
}

TEST_F(WheelTest, AnEndOfTheGameLeavesEitherTheFishOrTheCard) {
    find(3);
    const CardDeal deal{.source = CardSource::wheel, .slots = {{{512, 287}}}};
    go_to("rm_dr_roulette");
    pay_with_fish([&] {
        restart();
        EXPECT_EQ(fish_count(), 3) << "no card yet";
        return false;
    });
    EXPECT_EQ(fish_count(), 3);
    pay_with_fish([&] {
        create_rewards(deal);
        restart();
        EXPECT_EQ(fish_count(), 2);
        return true;
    });
    restart();
    EXPECT_EQ(fish_count(), 2);
    EXPECT_EQ(deck_count(), 1);
}

TEST_F(WheelTest, TheMenuLeadsToTheWheelAndToThePigWhileThereIsSomethingToGet) {
    const auto has = [](std::string_view kind) {
        for (const auto& button : first<obj_daily_rewards_v2_menu_controller>()->buttons)
            if (button->name() == kind) return true;
        return false;
    };
    constexpr auto wheel = "obj_daily_rewards_v2_roulette_button", pig = "obj_daily_rewards_v2_pig_gift_button";
    go_to("rm_menu_1");
    EXPECT_FALSE(has(wheel));
    EXPECT_TRUE(has(pig));
    find(1);
    global::pig_gift_button_time_struct.open();
    go_to("rm_menu_1");
    EXPECT_TRUE(has(wheel));
    EXPECT_FALSE(has(pig));
    for (auto& button : all<obj_reward_button>())
        if (button.name() == wheel) button.act();
    EXPECT_TRUE(comes_to("rm_dr_roulette"));
}
}
