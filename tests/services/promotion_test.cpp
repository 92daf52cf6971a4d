// Other games are shown only where there is room and permission, and the way to their stores leads through the gate.
#include "collections/colouring/book.h"
#include "core/events.h"
#include "core/view.h"
#include "daily_rewards/cards/dealer.h"
#include "daily_rewards/model/catalogue.h"
#include "engine/graphics/draw.h"
#include "menus/menu_ground.h"
#include "offers.h"
#include "services/parents/gate.h"
#include "services/promotion/offer.h"

#include <gtest/gtest.h>

namespace {
struct Promotions : testing::Test {
    MenuGround game{{.glances = true}};
    Offers offers;

    void open_menu() {
        offers.begin();
        game.steps();
        game.go_to("rm_main_menu");
        game.steps(150);
    }
    static std::vector<Instance*> named(std::string_view kind) {
        std::vector<Instance*> found;
        for (auto& any : all<Instance>())
            if (any.name() == kind) found.push_back(&any);
        return found;
    }
    static std::vector<Instance*> icons() { return named("obj_static_promo_btn"); }
    static Instance* strip() { return find("obj_static_promo_panel"); }
    static Instance* badge() { return find("obj_ipromo"); }
    static Instance* find(std::string_view kind) {
        const auto found = named(kind);
        return found.empty() ? nullptr : found.front();
    }
    void tap(Point at) {
        game.tap(at);
        game.steps(20);
    }
    void answer(bool right) {
        for (auto& button : all<obj_captcha_btn>())
            if (button.done == right) return tap(button.place());
        FAIL() << "no gate";
    }
};

TEST_F(Promotions, TheStripNeedsAdvertsAConnectionAndPromotions) {
    struct Case {
        bool ad, online;
        int panel, badge;
        bool shows;
    };
    for (const Case& c : std::vector<Case>{{true, true, 3, 0, true},
                                           {false, true, 3, 0, false},
                                           {true, false, 3, 0, false},
                                           {true, true, 0, 0, false},
                                           {true, true, 3, 1, false}}) {
        global::ad = c.ad;
        device::change_facts().online = c.online;
        offers.panel = c.panel, offers.badge = c.badge;
        global::setting.set("menu_enter_cnt", 0); // there is room for it without presents
        open_menu();
        EXPECT_EQ(strip() != nullptr, c.shows);
        EXPECT_EQ(badge() != nullptr, c.ad && c.online && c.badge);
    }
    global::ad = true;
}

TEST_F(Promotions, ThreeIconsStandAndMorePassThrough) {
    for (const int count : {1, 2, 3, 4, 6}) {
        offers.panel = count;
        global::setting.set("menu_enter_cnt", 0);
        open_menu();
        ASSERT_EQ(int(icons().size()), count);
        const double before = icons()[0]->x;
        game.steps(3);
        EXPECT_NEAR(icons()[0]->x - before, count > 3 ? 2 : 0, 0.001);
        game.steps(1000);
        // They never bunch up, no matter how long they circle.
        std::vector<double> places;
        for (const auto* icon : icons()) places.push_back(icon->x);
        std::ranges::sort(places);
        for (std::size_t n = 1; n < places.size(); ++n) EXPECT_GT(places[n] - places[n - 1], 85);
        if (count <= 3) continue;
        const auto in_the_middle = [](const Instance* icon) { return std::abs(icon->x - 512) < 60; };
        const auto now = icons();
        Instance* icon = *std::ranges::find_if(now, in_the_middle);
        game.press({500, strip()->y});
        game.steps(2);
        const double held = icon->x;
        game.drag({470, strip()->y});
        game.steps(30);
        EXPECT_NEAR(icon->x, held - 30, 0.001) << "it follows the finger, and waits with it";
        game.release();
        game.steps(5);
        EXPECT_FALSE(exists<obj_captcha>()) << "a drag is no tap";
    }
}

TEST_F(Promotions, AnIconLeadsOutOnlyThroughTheGate) {
    offers.panel = 3;
    open_menu();
    const auto tap_icon = [&] { tap(icons()[1]->place()); };
    device::change_facts().online = false;
    tap_icon();
    EXPECT_FALSE(exists<obj_captcha>()) << "there is no connection";
    device::change_facts().online = true;
    game.steps(300);
    tap_icon();
    answer(false);
    EXPECT_TRUE(offers.opened.empty());
    tap_icon();
    answer(true);
    EXPECT_EQ(offers.opened, std::vector{offers.link});
    // Once a game is installed, the remaining ones are shown.
    offers.panel = 1;
    offers.installed.insert(extract_bundle(offers.link));
    game.steps(30);
    EXPECT_EQ(icons().size(), 1u);
}

TEST_F(Promotions, TheBadgeComesOutFirstAndTakesTheStripsPlace) {
    offers.panel = 3;
    open_menu();
    ASSERT_TRUE(strip());
    offers.badge = 1;
    ASSERT_TRUE(game.until([] { return badge() && !strip(); }, 600));
    const auto tap_handle = [&] { tap({badge()->x - 15, badge()->y}); };
    tap_handle();
    EXPECT_FALSE(exists<obj_captcha>());
    EXPECT_NEAR(badge()->x, view_box().right - 140, 1);
    tap_handle();
    answer(true);
    EXPECT_EQ(offers.opened.size(), 1u);
    game.steps(240);
    EXPECT_NEAR(badge()->x, view_box().right, 1) << "it goes in again";
    offers.badge = 0;
    tap_handle(), tap_handle();
    answer(true);
    EXPECT_TRUE(game.until([] { return !badge() && strip(); }, 300)) << "it had nothing more to show";
}

TEST_F(Promotions, WhatComesFromOutsideIsLookedAt) {
    const std::string icon = files::read("UI/static_promo/panel_icon_0.png").value();
    for (const auto link : {"", "http://shop.example/", "file:///etc/passwd", "javascript:alert(1)", "https://a b",
                            "https://a\nb", "intent://x"})
        EXPECT_FALSE(sound_offer({link, icon})) << link;
    EXPECT_FALSE(sound_offer({"https://" + std::string(3000, 'a'), icon}));
    std::string torn = icon.substr(0, icon.size() / 2), huge = icon;
    huge.replace(16, 8, std::string("\0\0\x20\0\0\0\x20\0", 8)); // 8192 pixels on each side
    for (const std::string& bad : {std::string(), std::string("no picture"), torn, huge}) {
        const auto offer = sound_offer({offers.link, bad, 1e300});
        ASSERT_TRUE(offer);
        EXPECT_EQ(offer->icon.file(), "sprites/spr_promo_icon.png");
        EXPECT_EQ(offer->pause, 10);
    }
    EXPECT_EQ(sound_offer({offers.link, icon})->icon.width(), 560);
    global::build = android_build;
    EXPECT_EQ(extract_bundle("market://details?id=com.example.game&from=a"), "com.example.game");
    global::build = usual_build;
    EXPECT_EQ(extract_bundle("https://shop.example/app/id1234?from=a"), "1234");
    EXPECT_EQ(game.faults(), 0);
}

// --- the film between two pages -----------------------------------------------------------------------------------

struct PromotionFilm : Promotions {
    void SetUp() override { global::rm_after_paint = find_room("rm_pc_subs"); }
    void TearDown() override { global::rm_after_paint = nullptr; }
    bool is_over() { return game.comes_to("rm_pc_subs"); }
};

TEST_F(PromotionFilm, WithoutAFilmTheChildGoesStraightOn) {
    offers.has_film = false;
    global::paint_enter_count = 2;
    game.go_to("rm_zu_promo");
    EXPECT_TRUE(is_over());
    EXPECT_EQ(global::paint_enter_count, 0);
}

TEST_F(PromotionFilm, ItsEndCardLeadsBackOrThroughTheGate) {
    for (const bool installs : {false, true}) {
        game.go_to("rm_zu_promo");
        game.steps(30);
        const Point cross = named("obj_zu_btn").front()->place();
        tap(cross); // skips to the end card
        tap(cross); // the end card's own cross is not there yet
        game.steps(40);
        ASSERT_EQ(current_room()->name, "rm_zu_promo");
        if (installs) {
            tap(named("obj_zu_btn").back()->place());
            EXPECT_TRUE(offers.opened.empty());
            answer(true);
            EXPECT_EQ(offers.opened, std::vector<std::string>{"zuvantic"});
        } else {
            tap(cross);
        }
        EXPECT_TRUE(is_over());
        game.until([] { return global::screen_switch_end; });
    }
}

// --- cards for installed games ------------------------------------------------------------------------------------

TEST_F(Promotions, AnInstalledGameBringsTwentyCardsThatStay) {
    global::setting.set("menu_enter_cnt", 5);
    open_menu();
    Instance* button = find("obj_btn_offerwall");
    ASSERT_TRUE(button);
    const int in_deck = deck_count();
    create_named("obj_offerwall_dlg", 512, 287.5, -6000);
    game.steps(20);
    tap(named("obj_dlg_btn").front()->place());
    answer(false);
    EXPECT_TRUE(find("obj_offerwall_dlg")) << "the panel is still there";
    tap(named("obj_dlg_btn").front()->place());
    answer(true);
    EXPECT_EQ(offers.opened, std::vector<std::string>{"offered game"});
    EXPECT_FALSE(find("obj_offerwall_dlg"));

    offers.done_games = offers.games;
    device::send_message({"offerwall", "game_install_after_url", Json::Fields{{"game_bundle", "com.example"}}});
    game.steps(2);
    EXPECT_EQ(deck_count(), in_deck + 20);
    EXPECT_FALSE(find("obj_btn_offerwall")) << "all offers are done";
    load_day_plans();
    EXPECT_EQ(deck_count(), in_deck + 20) << "also after the next start";
}
}
