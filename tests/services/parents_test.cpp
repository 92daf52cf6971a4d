// Nobody gets past the gate without the right answer, and a parent's settings are kept.
#include "core/platform.h"
#include "core/settings.h"
#include "core/view.h"
#include "menus/menu_ground.h"
#include "services/parents/gate.h"

#include <gtest/gtest.h>

#include <set>

namespace {
struct Shop : StoreService {
    std::vector<MakerPage> opened;
    int asked = 0;
    bool has_page_of_maker(MakerPage) const override { return true; }
    void open_page_of_maker(MakerPage page) override { opened.push_back(page); }
    void ask_for_rating() override { ++asked; }
};

struct Parents : testing::Test {
    Shop shop;
    MenuGround game{{.glances = true}};

    void SetUp() override {
        set_platform<StoreService>(&shop);
        go_to("rm_main_menu");
    }
    void TearDown() override { set_platform<StoreService>(nullptr); }

    void go_to(std::string_view room) {
        game.go_to(room);
        settle();
    }
    void settle() {
        game.until([] { return global::screen_switch_end; }, 300);
        game.steps(2);
    }
    Instance& one(std::string_view kind) {
        for (auto& any : all<Instance>())
            if (any.name() == kind) return any;
        throw std::runtime_error("no " + std::string(kind));
    }
    void tap(Point at) {
        game.tap(at);
        game.steps(25);
    }
    void tap(std::string_view kind) { tap(one(kind).place()); }
    void answer(bool right) {
        for (auto& button : all<obj_captcha_btn>())
            if (button.done == right) return tap(button.place());
    }
    void enter_corner() {
        tap("obj_btn_pc");
        answer(true);
        ASSERT_TRUE(game.comes_to("rm_pc_subs"));
        settle();
    }
    static bool on_menu() { return current_room()->name == "rm_main_menu"; }
};

TEST_F(Parents, EachSumHasFourAnswersAndOneIsRight) {
    std::set<int> sums;
    for (int n = 0; n < 60; ++n) {
        auto& gate = create<obj_captcha>(512, 288, -5005);
        std::set<int> values;
        int right = 0;
        for (const auto& button : all<obj_captcha_btn>()) {
            values.insert(button.value);
            if (button.done) ++right, sums.insert(button.value);
        }
        EXPECT_EQ(values.size(), 4u);
        EXPECT_EQ(right, 1);
        EXPECT_TRUE(*values.begin() >= 2 && *values.rbegin() <= 10);
        destroy(gate);
        game.steps();
    }
    EXPECT_GT(sums.size(), 5u);
}

TEST_F(Parents, EverythingButTheRightAnswerClosesTheGate) {
    const std::function<void()> ways[] = {
        [&] { answer(false); },
        [&] { tap("obj_captcha_btn_close"); },
        [&] { tap("obj_btn_pc"); }, // it is behind the backdrop now
        [&] { game.back(), game.steps(5); },
    };
    for (const auto& way : ways) {
        tap("obj_btn_pc");
        ASSERT_EQ(count<obj_captcha>(), 1);
        tap({512, 300}); // the card itself
        ASSERT_EQ(count<obj_captcha>(), 1);
        way();
        EXPECT_EQ(count<obj_captcha>() + count<obj_captcha_btn>() + count<obj_blur>(), 0);
        game.steps(120);
        EXPECT_TRUE(on_menu());
    }
}

TEST_F(Parents, WhoAskedForTheGateGoesOnAfterTheRightAnswerOnly) {
    int passed = 0;
    Instance& asker = one("obj_btn_pc");
    captcha(asker, [&] { ++passed, captcha_destroy(); });
    answer(false);
    EXPECT_EQ(passed, 0);
    captcha(asker, [&] { ++passed, captcha_destroy(); });
    answer(true);
    EXPECT_EQ(passed, 1);
    EXPECT_FALSE(is_panel_open());
    EXPECT_TRUE(on_menu());
}

TEST_F(Parents, SwitchesWorkAtOnceAndAreKept) {
    enter_corner();
    ASSERT_TRUE(global::sm->_is_playing("snd_menu"));
    ASSERT_TRUE(global::sm->_is_playing("open_parents_section"));
    tap("obj_btn_sound");
    EXPECT_FALSE(global::sound);
    EXPECT_FALSE(global::sm->is_speaking());
    EXPECT_TRUE(global::sm->_is_playing("snd_menu"));
    tap("obj_btn_music");
    EXPECT_FALSE(global::sm->_is_playing("snd_menu"));
    startup_set();
    EXPECT_FALSE(global::sound || global::music);
    tap("obj_btn_music");
    tap("obj_btn_sound");
    EXPECT_TRUE(global::sm->_is_playing("snd_menu"));
    EXPECT_TRUE(global::sound && global::music);
}

TEST_F(Parents, RatingIsAskedOnTheWayInAndNotAfterTheLanguages) {
    enter_corner();
    EXPECT_EQ(shop.asked, 1);
    tap("obj_btn_langroom");
    ASSERT_TRUE(game.comes_to("rm_lang"));
    settle();
    game.back();
    ASSERT_TRUE(game.comes_to("rm_pc_subs"));
    settle();
    EXPECT_EQ(shop.asked, 1);
    game.back();
    EXPECT_TRUE(game.comes_to("rm_main_menu"));
    EXPECT_EQ(game.faults(), 0);
}

TEST_F(Parents, LinksLeadToTheMakersPages) {
    enter_corner();
    tap("obj_other_games");
    for (auto& any : all<Instance>())
        if (any.name() == "obj_hyperlink_button") tap(any.place());
    const std::vector all_pages{MakerPage::other_games, MakerPage::terms_of_use, MakerPage::privacy_policy};
    EXPECT_EQ(shop.opened, all_pages);

    set_platform<StoreService>(nullptr);
    go_to("rm_pc_subs");
    for (auto& any : all<Instance>())
        EXPECT_TRUE(any.name() != "obj_other_games" && any.name() != "obj_hyperlink_button");
}
}
