// A grown-up enters a year of birth: once per run, for the service that asked, and for nobody else.
#include "core/events.h"
#include "core/view.h"
#include "menus/menu_ground.h"
#include "offers.h"
#include "services/parents/age_list.h"
#include "services/parents/gate.h"

#include <gtest/gtest.h>

namespace {
struct Age : testing::Test {
    MenuGround game{{.glances = true, .date = {2026, 5, 4, 10, 0, 0}}};
    Offers offers;
    std::vector<std::string> events;
    EventSink before = set_event_sink([this](const auto& name, const auto& what) { events.push_back(name + what); });

    ~Age() override { set_event_sink(before); }
    static void ask(std::string what) { device::send_message({"consent", std::move(what), {}}); }
    void tap(Point at) {
        game.tap(at);
        game.steps(20);
    }
    obj_age_input_list& list() { return *first<obj_age_input_list>(); }
    void roll(int rows) {
        for (; rows != 0; rows -= rows > 0 ? 1 : -1) tap(list().place() + Point{0, rows > 0 ? 60.0 : -60.0});
    }
};
constexpr Point year{512, 287}, confirm{512, 427}, ok{597, 442}, cancel{427, 442};

TEST_F(Age, IsAskedOnceBeforeTheMenuAndToldToTheServiceOnly) {
    create_named("obj_age_input_controller", 0, 0);
    ask("age_gate");
    game.steps(2);
    game.go_to("rm_main_menu");
    ASSERT_TRUE(game.comes_to("rm_age_input"));
    game.steps(2);
    tap(confirm); // nothing has been chosen, so the list opens
    tap(ok);      // dashes are not a year
    ASSERT_TRUE(exists<obj_age_input_list>());
    roll(1); // 2012
    tap(ok);
    ASSERT_FALSE(exists<obj_age_input_list>());
    tap(year); // opens again at that year, and without dashes
    roll(25);
    tap(cancel);
    tap(confirm);
    ASSERT_TRUE(game.comes_to("rm_main_menu"));
    EXPECT_EQ(offers.ages, std::vector{14});
    const std::string adult = R"(ads_counter{"age_gate":{"adult":"1"}})";
    EXPECT_TRUE(std::ranges::count(events, adult));
    for (const auto& event : events) EXPECT_EQ(event.find("\"14\""), event.npos) << event;

    ask("age_gate");
    game.steps(2);
    game.go_to("rm_main_menu");
    game.steps(5);
    EXPECT_EQ(current_room()->name, "rm_main_menu");
}

TEST_F(Age, TheListAlwaysRestsOnAYear) {
    game.go_to("rm_age_input");
    tap(year);
    const auto rests = [&] {
        game.steps(60);
        int chosen = -1;
        list().chosen = [&](int age) { chosen = age; };
        list().ok(); // ignored while the list is moving
        EXPECT_GE(chosen, 0);
        game.steps(2);
        tap(year);
        return chosen;
    };
    list().age_list_set_start_year(20);
    tap(year + Point{0, 39});
    EXPECT_EQ(rests(), 20);
    list().age_list_set_start_year(20);
    tap(year + Point{0, 40});
    EXPECT_EQ(rests(), 21);
    for (int n = 0; n < 60; ++n) {
        const int from = random_int(0, 120);
        list().age_list_set_start_year(from);
        game.press(year + Point{0, double(random_int(-90, 90))});
        game.steps();
        game.drag(year + Point{0, double(random_int(-250, 250))}, random_int(1, 12));
        game.release();
        const int age = rests();
        EXPECT_TRUE(age >= 0 && age <= 120) << age;
    }
    list().age_list_set_start_year(3);
    game.press(year + Point{0, -80});
    game.drag(year + Point{0, 250}, 3);
    game.release();
    EXPECT_EQ(rests(), 0) << "thrown beyond the first row";
}

TEST_F(Age, ConsentIsReportedOnceAnInstallation) {
    create_named("obj_age_input_controller", 0, 0);
    for (int n = 0; n < 3; ++n) ask("consent_get"), game.steps(2);
    EXPECT_EQ(std::ranges::count_if(events, [](const auto& e) { return e.find("\"consent\"") != e.npos; }), 1);
}

TEST(AgeWithoutPages, ShowsNoLink) {
    MenuGround game;
    game.go_to("rm_age_input");
    for (const auto& button : all<obj_btn>()) EXPECT_NE(button.name(), "obj_age_input_link");
}

TEST_F(Age, ThePrivacyPageIsBehindTheGate) {
    game.go_to("rm_age_input");
    game.steps(2);
    tap({view_box().left + 60, view_box().top + 30});
    EXPECT_TRUE(offers.opened.empty());
    ASSERT_TRUE(exists<obj_captcha>());
    for (auto& button : all<obj_captcha_btn>())
        if (button.done) {
            tap(button.place());
            break;
        }
    EXPECT_EQ(offers.opened.size(), 1u);
}
}
