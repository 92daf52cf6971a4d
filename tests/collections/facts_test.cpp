// The museum: facts that were won can be opened, are told to the end and go back; the row comes to rest at a board.
#include "collections/facts/facts.h"
#include "daily_rewards/cards/showing.h"
#include "daily_rewards/model/catalogue.h"
#include "framework/help_hand.h"
#include "menus/menu_ground.h"
#include "player.h"

#include <gtest/gtest.h>

namespace {
using Card = obj_animal_facts_fact;

struct FactsTest : testing::Test, MenuGround {
    FactsTest() : MenuGround({.pictures = std::getenv("SEE") != nullptr}) {}

    void win(std::string_view animal, int fact, int parts = 3) {
        auto all =
            daily_rewards_get_array_by_group_id("animal_facts_" + std::string(animal) + "_" + std::to_string(fact));
        for (int n = 0; n < parts; ++n) all[n].taked = all[n].is_new = true;
    }
    void enter() {
        go_to("rm_archive");
        steps(300);
    }
    static Card& card(std::string_view animal, int fact) {
        for (auto& one : all<Card>())
            if (one.animal == animal && one.value == fact) return one;
        throw std::out_of_range(std::string(animal));
    }
    static std::string in_the_middle() {
        for (auto& board : all<obj_animal_facts_board>())
            if (same(board.x, 512)) return board.animal;
        return "nobody";
    }
    void tap_on(Instance& one) {
        tap(one.place());
        steps(30);
    }
    void see(const char* name) {
        if (const char* folder = std::getenv("SEE")) draw(), save_picture(std::string(folder) + "/" + name + ".png");
    }
};

TEST_F(FactsTest, ASecretOpensPlaysToItsEndAndGoesBack) {
    win("dog", 0), win("dog", 1, 2), win("dog", 2, 1);
    enter();
    see("board");
    ASSERT_EQ(in_the_middle(), "dog") << "who has something new comes first";
    auto& open = card("dog", 0);
    EXPECT_TRUE(open.is_new);
    tap_on(open);
    ASSERT_TRUE(open.plays());
    EXPECT_FALSE(daily_rewards_get_group_is_new(daily_rewards_get_array_by_group_id("animal_facts_dog_0")));
    steps(60);
    see("open");
    press({800, 300}), drag({300, 300}), release();
    EXPECT_TRUE(open.plays()) << "the row does not move under it";
    EXPECT_TRUE(until([&] { return open.rests(); }, 1500)) << "nobody has to close it";
    EXPECT_NEAR(open.xscale, Card::rest_scale, 0.001);

    tap_on(open);
    back();
    ASSERT_TRUE(until([&] { return open.rests(); }, 60));
    steps(5);
    steps(120);
    EXPECT_EQ(current_room()->name, "rm_archive") << "the back key closed only the card";
    tap_on(card("dog", 1));
    EXPECT_TRUE(card("dog", 1).rests()) << "two parts of three";
}

TEST_F(FactsTest, TheRowRestsAtABoardHoweverItIsPushed) {
    enter();
    const std::string first_one = in_the_middle();
    for (const double to : {200.0, 700.0, -300.0, 480.0}) {
        press({600, 560}), steps(2);
        drag({to, 560}, 12), release();
        steps(240);
        EXPECT_NE(in_the_middle(), "nobody") << to;
    }
    for (int n = 0; n < 30; ++n)
        for (auto& arrow : all<obj_animal_facts_scroll_arrow>())
            if (arrow.xscale < 0) tap_on(arrow), steps(90);
    for (auto& arrow : all<obj_animal_facts_scroll_arrow>()) EXPECT_EQ(arrow.no_back, arrow.xscale < 0);
    EXPECT_NE(in_the_middle(), first_one);
}

TEST_F(FactsTest, ASecretThatWasJustWonIsToldAtOnce) {
    for (int fact = 0; fact < 3; ++fact) win("pig", fact);
    go_to_reward("animal_facts_pig_1");
    EXPECT_TRUE(until([] { return exists<Card>() && card("pig", 1).plays(); }, 600));
    EXPECT_EQ(in_the_middle(), "pig");
    EXPECT_TRUE(card("pig", 0).rests() && card("pig", 2).rests());
}

TEST_F(FactsTest, WildHandsDoNoHarm) {
    for (const auto animal : {"dog", "goat", "lama", "pigeon"})
        for (int fact = 0; fact < 3; ++fact) win(animal, fact);
    play_like_a_monkey(*this, "rm_archive", 60 * second);
    EXPECT_EQ(faults(), 0);
}
}
