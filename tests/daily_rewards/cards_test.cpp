// Presents open, cards turn, and each card is either in the deck or the child's.
#include "core/view.h"
#include "daily_rewards/cards/card.h"
#include "daily_rewards/cards/present.h"
#include "daily_rewards/cards/reveal.h"
#include "menus/menu_ground.h"

#include <gtest/gtest.h>

namespace {
using Reveal = obj_daily_rewards_visual_puzzle;

int taken() {
    int n = 0;
    for (const auto& group : reward_groups())
        n += int(std::ranges::count(group.parts, true, &daily_rewards_reward::taked));
    return n;
}

struct CardsTest : testing::Test, MenuGround {
    int over = 0;

    void SetUp() override { go_to("rm_main_menu"); }
    bool cards_lie() {
        return until([] { return exists<obj_card_table>() && first<obj_card_table>()->can_turn(); }, 300);
    }
    /// Until nothing of the cards is left; turns at most so many.
    bool turn(int most = 100) {
        return until(
            [&] {
                if (auto* reveal = first<Reveal>(); reveal && reveal->hint())
                    tap(reveal->hint().from.now() + Point{0, 0});
                if (auto* table = first<obj_card_table>(); table && table->can_turn() && most > 0)
                    for (auto& card : all<Card>())
                        if (!card.open && view_box().has(card.place())) {
                            tap(card.place());
                            --most;
                            break;
                        }
                return !exists<obj_card_table>() ||
                       (most == 0 && !exists<Reveal>() && first<obj_card_table>()->can_turn());
            },
            6000);
    }
};

TEST_F(CardsTest, AGiftBringsFivePartsAndEnds) {
    const int before = taken();
    ASSERT_TRUE(open_present(PresentFrom::gift, [&] { ++over; }));
    EXPECT_FALSE(open_present(PresentFrom::gift)) << "one at a time";
    ASSERT_TRUE(cards_lie());
    EXPECT_EQ(deck_count(), 5) << "dealt, and not to be lost";
    EXPECT_TRUE(turn());
    EXPECT_EQ(taken(), before + 5);
    EXPECT_EQ(deck_count(), 0);
    EXPECT_EQ(over, 1);
    EXPECT_FALSE(is_panel_open());
}
}
