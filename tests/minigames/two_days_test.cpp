// A child's first two days, starting at the logo. The child cannot read: it does what the hand shows, and by itself it
// only taps things that call for it on the screen.
#include "minigames/try_out.h"

#include "assets/language_room.h"
#include "collections/colouring/book.h"
#include "collections/colouring/page.h"
#include "collections/facts/facts.h"
#include "core/animals.h"
#include "core/dialogs.h"
#include "core/records.h"
#include "core/start.h"
#include "daily_rewards/cards/card.h"
#include "daily_rewards/gift/gift_button.h"
#include "daily_rewards/model/catalogue.h"
#include "engine/system/files.h"
#include "framework/help_hand.h"
#include "framework/pause.h"
#include "menus/animal_house.h"
#include "menus/main_menu.h"
#include "special_games/shared/level_bar.h"

#include <filesystem>

namespace {
constexpr int minute = 60 * second;

bool is_in(std::string_view room) { return current_room()->name == room && global::screen_switch_end; }
bool is_in_a_minigame() { return facts(*current_room()).game > 0; }
int won_cards() {
    int won = 0;
    for (const RewardGroup& group : reward_groups())
        won += int(std::ranges::count(group.parts, true, &daily_rewards_reward::taked));
    return won;
}

class Child {
  public:
    explicit Child(Headless& game) : game_(game) {}

    /// Follows the hand until `done`. Meanwhile the child must never be left alone with a still screen.
    void plays_until(const std::string& what, const std::function<bool()>& done, int minutes = 15) {
        SCOPED_TRACE(what);
        const auto end = world::now() + minutes * minute;
        const auto is_shown = [] { return first<obj_all_help>() && first<obj_all_help>()->hint(); };
        while (!done()) {
            ASSERT_LT(world::now(), end) << "it is still in " << current_room()->name;
            if (looks_on()) {
                game_.steps(5);
                continue;
            }
            if (is_in("rm_rate_mini_game")) { // no hand chooses for the child: it taps one of the faces that hop
                game_.tap({362, 450});
                game_.steps(60);
                continue;
            }
            ASSERT_TRUE(game_.until([&] { return done() || looks_on() || is_shown(); }, 2 * minute / 3))
                << "no hand came in " << current_room()->name;
            if (is_shown() && !done()) player_.follow();
        }
    }
    /// The hand shows the ways out of the menu in turn; the child takes one of this kind.
    template <class Kind> void takes_the_way_to(const std::string& what, const std::function<bool()>& done) {
        likes_ = [](const Hint& shown) {
            auto* one = shown.from.object();
            return !one || one->as<Kind>() || !is_in("rm_main_menu");
        };
        plays_until(what, done);
        likes_ = {};
    }
    void taps(Instance* thing) {
        ASSERT_TRUE(thing) << "it is not there in " << current_room()->name;
        game_.tap(thing->place());
        game_.steps(30);
    }
    /// Goes to a special game, the museum or the gallery, from anywhere. A button that is being introduced takes every
    /// tap, and the hand shows it.
    void visits(std::string_view room) {
        for (int tries = 0; !is_in(room); ++tries) {
            ASSERT_LT(tries, 20) << "no way to " << room << " from " << current_room()->name;
            ASSERT_NO_FATAL_FAILURE(goes_home());
            if (is_panel_open() || exists<obj_tap_zone_block>())
                player_.follow();
            else
                for (auto& item : all<obj_main_menu_item_>())
                    if (item.game->room == room) taps(&item);
            game_.until([] { return global::screen_switch_end; }, minute);
        }
    }
    void goes_home() {
        for (int tries = 0; !is_in("rm_main_menu"); ++tries) {
            ASSERT_LT(tries, 20) << "no way home from " << current_room()->name;
            if (global::screen_switch_end) taps(way_home());
            game_.steps(60);
        }
    }

  private:
    static bool looks_on() {
        const auto* bushes = first<obj_screan_switcher>();
        return (bushes && bushes->swetching()) || exists<obj_controller_reward_show>() || is_in("rm_action") ||
               current_room() == &rm_start;
    }
    static Instance* way_home() {
        for (auto& button : all<obj_pause_btn>())
            if (button.type == obj_pause_btn::home) return &button;
        for (auto& one : all<mtObj>())
            if (one.name().ends_with("ome") || one.name() == "obj_goto_gallery_btn") return &one;
        return nullptr;
    }

    Headless& game_;
    std::function<bool(const Hint&)> likes_;
    Player player_{game_, {.waits = true, .means = [this](const Hint& shown) {
                               if (likes_ && !likes_(shown)) return Hint{};
                               return Means::in(current_room()->name)(shown);
                           }}};
};

struct TwoDays : testing::TestWithParam<int> {
    const std::string saves = testing::TempDir() + "tollivane-two-days-" + std::to_string(::getpid());
    void SetUp() override { std::filesystem::remove_all(saves); }
    void TearDown() override { std::filesystem::remove_all(saves); }
};

TEST_P(TwoDays, FromTheLogoToTheNextPresent) {
    std::string animal, page;
    int cards = 0;
    {
        Headless game({.pictures = true, // the game decides by the drawn picture what colour is there
                       .seed = std::uint64_t(GetParam()),
                       .language = "zz", // not one of the game's languages
                       .date = {2024, 6, 3, 10, 0, 0},
                       .saves = saves});
        Child child(game);
        game.go_to("rm_start");
        ASSERT_TRUE(game.until([] { return exists<obj_btn_lang>() && global::screen_switch_end; }, minute));
        for (auto& one : all<obj_btn_lang>())
            if (one.suggested) child.taps(&one);
        ASSERT_TRUE(game.until([] { return is_in("rm_main_menu"); }, minute));

        ASSERT_NO_FATAL_FAILURE(child.takes_the_way_to<obj_anim_house>("an animal", is_in_a_minigame));
        animal = facts(*current_room()).animal;
        ASSERT_NO_FATAL_FAILURE(child.plays_until(
            "its film", [] { return is_in("rm_action"); }, 40));
        ASSERT_NO_FATAL_FAILURE(
            child.plays_until("the question how it was", [] { return is_in("rm_rate_mini_game"); }));
        ASSERT_NO_FATAL_FAILURE(child.plays_until("the menu", [] { return is_in("rm_main_menu"); }));
        EXPECT_TRUE(global::animal_rating.animal_rated(get_stc_by_animal_name(animal)->id_game));

        ASSERT_NO_FATAL_FAILURE(child.plays_until("the first present", [] { return exists<obj_card_table>(); }));
        ASSERT_NO_FATAL_FAILURE(child.plays_until("all its cards", [] { return !exists<obj_card_table>(); }));

        ASSERT_NO_FATAL_FAILURE(child.visits("rm_daily_reward_gallery"));
        ASSERT_NO_FATAL_FAILURE(child.plays_until("a page", [] { return exists<obj_scene>(); }));
        ASSERT_NO_FATAL_FAILURE(child.plays_until("a page that lives", [] { return first<obj_scene>()->lives(); }));
        page = first<obj_scene>()->page();

        ASSERT_NO_FATAL_FAILURE(child.visits("rm_archive"));
        const auto tells = [] {
            for (auto& fact : all<obj_animal_facts_fact>())
                if (fact.plays()) return true;
            return false;
        };
        ASSERT_NO_FATAL_FAILURE(child.plays_until("a fact", tells));
        ASSERT_TRUE(game.until([] { return obj_animal_facts_fact::all_rest(); }, minute));

        ASSERT_NO_FATAL_FAILURE(child.visits("rm_pig_race"));
        Copycat copycat(game);
        for (int n = 0; n < 10 * minute && first<obj_level_bar>()->level < 2; ++n) copycat.step();
        EXPECT_EQ(first<obj_level_bar>()->level, 2);
        cards = won_cards();
        EXPECT_EQ(game.faults(), 0);
    }
    Headless game({.language = "zz", .date = {2024, 6, 4, 8, 0, 0}, .saves = saves});
    Child child(game);
    game.go_to("rm_start");
    ASSERT_TRUE(game.until([] { return is_in("rm_main_menu"); }, minute)) << "the language is asked again";
    EXPECT_TRUE(global::animal_rating.animal_rated(get_stc_by_animal_name(animal)->id_game));
    EXPECT_EQ(won_cards(), cards);
    EXPECT_TRUE(files::save_exists(coloring_preview(page)));
    ASSERT_TRUE(exists<obj_daily_rewards_v2_gift_button>());
    EXPECT_TRUE(first<obj_daily_rewards_v2_gift_button>()->is_ready());
    ASSERT_NO_FATAL_FAILURE(child.plays_until("the next present", [] { return exists<obj_card_table>(); }));
    EXPECT_EQ(game.faults(), 0);
}

TEST_P(TwoDays, NobodyIsLeftAloneWhoOnlyFollowsTheHand) {
    Headless game({.pictures = true, .seed = std::uint64_t(GetParam()), .saves = saves});
    Child child(game);
    game.go_to("rm_start");
    for (const auto end = world::now() + 60 * minute; world::now() < end;) {
        const Room* room = current_room();
        const auto bored = world::now() + 5 * minute; // a room without an end is left at some point
        const auto has_changed = [&] { return current_room() != room || world::now() > bored; };
        ASSERT_NO_FATAL_FAILURE(child.plays_until("another room", has_changed));
        if (current_room() != room) continue;
        ASSERT_NO_FATAL_FAILURE(child.goes_home());
    }
    EXPECT_EQ(game.faults(), 0);
}
INSTANTIATE_TEST_SUITE_P(Seed, TwoDays, testing::Range(1, std::getenv("LONG_CHECK") ? 21 : 2));
}
