// Presents open, cards turn, and each card is either in the deck or belongs to the child.
#include "core/platform.h"
#include "core/records.h"
#include "core/view.h"
#include "daily_rewards/cards/card.h"
#include "daily_rewards/cards/present.h"
#include "daily_rewards/cards/reveal.h"
#include "ear.h"
#include "menus/menu_ground.h"
#include "menus/menu_screen.h"
#include "services/mediation.h"

#include <gtest/gtest.h>

namespace {
using Reveal = obj_daily_rewards_visual_puzzle;

int taken() {
    int n = 0;
    for (const auto& group : reward_groups())
        n += int(std::ranges::count(group.parts, true, &daily_rewards_reward::taked));
    return n;
}

void take_all_but(std::string_view group_id, int left = 0) {
    for (const auto& part : daily_rewards_get_array_by_group_id(group_id))
        if (left-- <= 0) daily_rewards_mark_reward_as_taked(part);
}
/// Leaves nothing else to win.
void leave_only(const std::set<std::string_view>& groups) {
    daily_rewards_take_groups([&](const RewardGroup& group) { return !groups.contains(group.id); });
}

struct CardsTest : testing::Test, MenuGround {
    int over = 0;
    std::function<void()> count_end = [this] { ++over; };

    void SetUp() override { go_to("rm_main_menu"); }

    /// Looks at anything that has just become complete, but does not follow it to its place.
    bool cards_lie() {
        return until(
            [this] {
                if (exists<Reveal>() && first<Reveal>()->hint()) tap_picture("ui/spr_capthca_close.png");
                return exists<obj_card_table>() && first<obj_card_table>()->can_turn();
            },
            400);
    }
    static Card* closed_card() {
        for (auto& card : all<Card>())
            if (!card.open && view_box().has(card.place())) return &card;
        return nullptr;
    }
    bool turn(int cards) {
        while (cards-- > 0) {
            if (!cards_lie() || !closed_card()) return false;
            tap(closed_card()->place());
        }
        return true;
    }
    bool all_is_over(int times = 1) {
        return until([&] { return (!exists<obj_card_table>() || cards_lie()) && over == times; }, 600);
    }
    /// Taps the nearest picture from that file.
    void tap_picture(std::string_view file) {
        const obj_dlg_btn* found = nullptr;
        for (const auto& button : all<obj_dlg_btn>())
            if (button.picture().file() == file && (!found || button.depth < found->depth)) found = &button;
        ASSERT_TRUE(found) << file;
        tap(found->place());
    }
};

TEST_F(CardsTest, AGiftBringsFivePartsAndEnds) {
    const int before = taken();
    ASSERT_TRUE(open_present(PresentFrom::gift, count_end));
    EXPECT_FALSE(open_present(PresentFrom::gift)) << "one at a time";
    ASSERT_TRUE(cards_lie());
    EXPECT_EQ(deck_count(), 5) << "dealt, and not to be lost";
    EXPECT_TRUE(turn(5));
    EXPECT_TRUE(all_is_over());
    EXPECT_EQ(taken(), before + 5);
    EXPECT_EQ(deck_count(), 0);
    EXPECT_FALSE(is_panel_open());
}

TEST_F(CardsTest, ACardThatIsTappedTooEarlyTurnsNext) {
    ASSERT_TRUE(open_present(PresentFrom::gift, count_end));
    ASSERT_TRUE(until([] { return count<Card>() == 5 && last<Card>()->bounds().width() > 20; }, 600));
    auto& first_one = *last<Card>(); // the others are still on their way
    tap(first_one.place());
    ASSERT_TRUE(until([&] { return first_one.open; }, 120));
    ASSERT_TRUE(until([] { return exists<Reveal>(); }, 120));
    auto& then = *first<Card>();
    tap(then.place());
    EXPECT_FALSE(then.open);
    EXPECT_TRUE(until([&] { return then.open; }, 400)) << "nobody has to tap twice";
}

TEST_F(CardsTest, WhatIsNotTurnedWaitsInTheDeck) {
    ASSERT_TRUE(open_present(PresentFrom::gift, count_end));
    EXPECT_TRUE(turn(2));
    ASSERT_TRUE(cards_lie());
    tap_picture("ui/spr_capthca_close.png");
    EXPECT_TRUE(all_is_over());
    EXPECT_EQ(deck_count(), 3);

    RewardList many = daily_rewards_get_rewards_(RewardDay::free_pool);
    many.resize(11);
    add_to_deck(many, {});
    const int before = taken();
    ASSERT_TRUE(open_present(PresentFrom::deck, count_end));
    EXPECT_TRUE(turn(14)) << "those that wait beyond the edge come in, too";
    EXPECT_TRUE(all_is_over(2));
    EXPECT_EQ(taken(), before + 14);
}

TEST_F(CardsTest, AGameGoesOnAfterThePresent) {
    go_to("rm_pig_game1");
    steps(60);
    const auto* game = nth<Instance>(3);
    ASSERT_TRUE(open_present(PresentFrom::gift, count_end));
    ASSERT_TRUE(cards_lie());
    EXPECT_NE(current_room()->name, "rm_pig_game1");
    EXPECT_TRUE(turn(5));
    EXPECT_TRUE(all_is_over());
    EXPECT_EQ(current_room()->name, "rm_pig_game1");
    EXPECT_EQ(nth<Instance>(3), game) << "as it was";
}

TEST_F(CardsTest, TheLastPartLeadsToTheAnimal) {
    leave_only({"animal_parts_cow"});
    take_all_but("animal_parts_cow", 1);
    go_to("rm_pig_game1");
    ASSERT_TRUE(open_present(PresentFrom::gift, count_end));
    ASSERT_TRUE(cards_lie());
    EXPECT_EQ(count<Card>(), 1) << "nothing else is left";
    tap(closed_card()->place());
    ASSERT_TRUE(until([] { return exists<Reveal>() && first<Reveal>()->hint(); }, 300));
    steps(20);
    tap(first<Reveal>()->hint().from.now());
    EXPECT_TRUE(comes_to("rm_cow_game1"));
    EXPECT_TRUE(global::daily_goto_name.empty());
    EXPECT_EQ(over, 0);

    ASSERT_TRUE(until([] { return global::screen_switch_end; }, 300));
    ASSERT_TRUE(open_present(PresentFrom::gift, count_end));
    EXPECT_TRUE(until([&] { return over == 1; }, 300)) << "an empty present closes, too";
    EXPECT_EQ(current_room()->name, "rm_cow_game1");
}

/// An advertising service that always has one ready.
struct Adverts : AdService {
    int shown = 0;
    Adverts() { set_platform<AdService>(this); }
    ~Adverts() override { set_platform<AdService>(nullptr); }
    static void answer(std::string what) { device::send_message({"ads", std::move(what), Json::Fields{{"sta", 1}}}); }
    void load_interstitial() override { answer("inter load"); }
    void show_interstitial() override { ++shown, answer("inter close"); }
};

TEST_F(CardsTest, AnAnimalThatIsWonInItsOwnPlaceOpensAtOnce) {
    Adverts adverts;
    create<obj_mediation>(0, 0);
    for (int location = 1; location <= 4; ++location) {
        const auto animals = animals_of(location);
        const auto closed = std::ranges::find_if(animals, is_closed);
        ASSERT_NE(closed, animals.end());
        const std::string animal(closed->name);
        SCOPED_TRACE(animal);
        const std::string group = "animal_parts_" + animal;
        take_all_but(group, 1);
        add_to_deck({daily_rewards_get_array_by_group_id(group).front()}, {});
        global::dont_show_inter = true; // on the way out of the last game
        go_to("rm_menu_" + std::to_string(location));
        ASSERT_TRUE(until([] { return global::screen_switch_end; }, 300));
        ASSERT_TRUE(open_present(PresentFrom::deck, count_end));
        ASSERT_TRUE(turn(1));
        ASSERT_TRUE(until([] { return exists<Reveal>() && first<Reveal>()->hint(); }, 300));
        steps(20);
        const Ear ear;
        tap(first<Reveal>()->hint().from.now());
        EXPECT_TRUE(comes_to("rm_" + animal + "_game1"));
        EXPECT_EQ(std::ranges::count(ear.voices, "animal_not_available_short"), 0);
        EXPECT_EQ(adverts.shown, 0) << "between a child and what it has just won";
    }
}

TEST_F(CardsTest, MostlyGoesOnWithWhatIsBegun) {
    daily_rewards_mark_reward_as_taked({"animal_parts_cow", 0});
    const RewardList pool = daily_rewards_get_rewards_(RewardDay::free_pool);
    int begun = 0;
    for (int n = 0; n < 1000; ++n) begun += select_rewards(pool).front().group_id == "animal_parts_cow";
    EXPECT_NEAR(begun, 800, 60);
    EXPECT_EQ(select_rewards(pool, 10000).size(), pool.size());
    EXPECT_TRUE(select_rewards({{"animal_parts_pig", 0}, {"animal_parts_yeti", 0}}, 2).empty());
}

TEST_F(CardsTest, ThePigComesOnceADay) {
    go_to("rm_dr_run_gift");
    const int before = taken();
    const auto follow = [&] {
        const auto* hand = first<obj_all_help>();
        if (const Hint hint = hand->due_hint()) tap(hint.from.now());
        return exists<obj_card_table>();
    };
    ASSERT_TRUE(until(follow, 900));
    EXPECT_EQ(count<Card>(), 7);
    EXPECT_EQ(global::pig_gift_button_time_struct.data.taked_today, 1);
    EXPECT_TRUE(turn(7));
    ASSERT_TRUE(cards_lie());
    EXPECT_TRUE(until([] { return current_room()->name == "rm_main_menu"; }, 1500));
    EXPECT_EQ(taken(), before + 7);
}

TEST_F(CardsTest, ThePigPromisesPresentsOnlyAsLongAsThereAreAny) {
    const auto promises = [&] {
        const Ear ear;
        go_to("rm_dr_run_gift");
        EXPECT_TRUE(until([] { return exists<obj_present>(); }, 300));
        steps(60);
        tap(last<obj_present>()->place());
        if (reward_count() > 0) { EXPECT_TRUE(turn(7)); }
        EXPECT_TRUE(until([] { return current_room()->name == "rm_main_menu"; }, 1500));
        return std::ranges::count(ear.voices, "tesk_gift_pig_tomorrow") > 0;
    };
    EXPECT_TRUE(promises());
    daily_rewards_take_groups([](const RewardGroup&) { return true; });
    EXPECT_FALSE(promises());
}

/// Two hands tap wherever something lies, at any moment, with a palm on the screen.
TEST_F(CardsTest, WildHandsLoseNoCardAndGetToTheEnd) {
    const auto tap_wildly = [&] {
        press(view_box().middle() + Point{0, 200}, 2);
        for (const int finger : {0, 1}) {
            if (input::finger(finger).down) {
                release(finger);
                continue;
            }
            std::vector<Point> lies_there{{random_real(0, 900), random_real(0, 575)}}; // clear of the Home button
            for (auto& one : all<mtObj>())
                if (view_box().has(one.place()) && !one.as<obj_btn>()) lies_there.push_back(one.place());
            press(choose_from(lies_there), finger);
        }
    };
    for (int seed = 0; seed < 8; ++seed) {
        SCOPED_TRACE(seed);
        const bool by_pig = seed % 2;
        const int before = taken() + deck_count(), ends = over;
        go_to(by_pig ? "rm_dr_run_gift" : "rm_pig_game1");
        steps(60);
        ASSERT_TRUE(by_pig || open_present(PresentFrom::gift, count_end));
        ASSERT_TRUE(until(
            [&] {
                const bool may_leave = exists<Reveal>() && first<Reveal>()->hint(); // to the animal that was won
                if (may_leave)
                    tap_picture("ui/spr_capthca_close.png");
                else
                    tap_wildly();
                return by_pig ? current_room()->name == "rm_main_menu" : over > ends;
            },
            60 * 90));
        for (const int finger : {0, 1, 2}) release(finger);
        steps(60);
        EXPECT_EQ(taken() + deck_count(), before + (by_pig ? 7 : 5));
        EXPECT_FALSE(is_panel_open());
    }
}

TEST_F(CardsTest, WhoGoesHomeFromThePigFindsItsCardsInTheDeck) {
    go_to("rm_dr_run_gift");
    steps(60 * 60);
    EXPECT_EQ(count<obj_present>(), 3) << "it waits for who does nothing";
    tap(last<obj_present>()->place());
    ASSERT_TRUE(cards_lie());
    tap(closed_card()->place());
    steps(10);
    back();
    ASSERT_TRUE(comes_to("rm_main_menu"));
    steps(60);
    EXPECT_EQ(deck_count(), 6);
    EXPECT_FALSE(is_panel_open());
    EXPECT_TRUE(open_present(PresentFrom::deck, count_end));
    EXPECT_TRUE(turn(6));
    EXPECT_TRUE(all_is_over());
}
}
