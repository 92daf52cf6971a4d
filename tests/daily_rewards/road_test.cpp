// From an empty save to the first complete new look of an animal, as a child would get there. With ROAD=road.png in
// front, the test draws the way.
#include "core/view.h"
#include "daily_rewards/cards/card.h"
#include "daily_rewards/cards/reveal.h"
#include "daily_rewards/gift/gift_button.h"
#include "daily_rewards/model/gift_records.h"
#include "framework/controller.h"
#include "framework/win_show/win_show.h"
#include "menus/menu_ground.h"
#include "sheet.h"

#include <gtest/gtest.h>

#include <cstdlib>

namespace {
struct Road : testing::Test {
    const char* picture = std::getenv("ROAD");
    MenuGround game{{.pictures = picture != nullptr}};
    Sheet sheet;
    std::set<std::string> seen;

    /// Draws each new thing on the way.
    void watch(const std::string& caption) {
        if (picture && seen.insert(caption).second) sheet.add(game, caption);
    }
    static std::string whole_look() {
        for (RewardGroup& group : reward_groups())
            if (group.category == "animal_skins" && daily_rewards_check_reward_comlete(group.parts)) return group.id;
        return {};
    }

    /// Wins a game and lets its stars fly.
    void play() {
        if (!minigame()) game.go_to(minigame_room("cow", count_minigames("cow"))->name);
        game.steps(30);
        create<obj_controller_reward_show>(0, 0);
        const bool has_gifts = exists<obj_daily_rewards_v2_gift_button>();
        for (int n = 1; n < 8 && has_gifts; ++n) game.steps(24), watch("stars " + std::to_string(n));
        ASSERT_TRUE(game.until([] { return exists<obj_dancing_animal>(); }, 1200));
        game.steps(60);
        watch("a level is won");
    }
    /// Waits for the next present, opens everything in it, and goes where that leads.
    void open_present() {
        game.go_to("rm_main_menu");
        auto* gift = first<obj_daily_rewards_v2_gift_button>();
        if (!gift) return watch("the first visit");
        device::set_now(std::max(device::now(), global::gift_button_time_struct.data.next_open_time));
        ASSERT_TRUE(game.until([&] { return gift->is_ready(); }, 60));
        game.steps(150);
        watch("the present calls");
        open(*gift);
    }
    /// Cards that were left behind when a reward led away are waiting in the deck.
    void open_deck() {
        game.go_to("rm_main_menu");
        game.steps(150);
        for (auto& button : all<obj_reward_button>())
            if (button.name() == "obj_daily_rewards_v2_deck") return open(button);
    }
    void open(const obj_reward_button& button) {
        const auto* introduced = first<obj_tap_zone_block>();
        if (introduced && introduced->button.get() != &button) { // another button is being introduced first
            game.tap(introduced->button->place());
            game.steps(60);
            return;
        }
        game.tap(button.place());
        ASSERT_TRUE(game.until([] { return exists<obj_card_table>(); }, 300));
        ASSERT_TRUE(game.until([&] { return turns_all_cards(); }, 20000));
    }
    bool turns_all_cards() {
        if (auto* reveal = first<obj_daily_rewards_visual_puzzle>()) {
            if (!reveal->hint()) return false;
            const std::string look = whole_look();
            watch(look.empty() ? "the whole animal" : look);
            game.tap(reveal->hint().from.now());
            return false;
        }
        auto* table = first<obj_card_table>();
        if (!table) return global::screen_switch_end;
        if (!table->can_turn()) return false;
        watch("five cards");
        for (auto& card : all<Card>())
            if (!card.open && view_box().has(card.place())) {
                game.tap(card.place());
                game.steps(70);
                watch("what was in it");
                break;
            }
        return false;
    }
};

TEST_F(Road, LeadsToAWholeNewLookInAFewDays) {
    int presents = 0;
    for (; presents < 80 && whole_look().empty(); ++presents) {
        play();
        open_present();
        open_deck();
        if (HasFatalFailure()) break;
    }
    EXPECT_FALSE(whole_look().empty());
    EXPECT_LT(presents, 40);
    game.steps(120);
    watch("and there it is");
    if (picture) sheet.save(picture);
    RecordProperty("presents", presents);
}
}
