// Whatever the advertising service answers, the screen is free again afterwards and the sound goes on.
#include "core/events.h"
#include "core/housekeeping.h"
#include "core/navigation.h"
#include "core/platform.h"
#include "core/remote.h"
#include "core/rooms.h"
#include "core/settings.h"
#include "framework/screen_space.h"
#include "headless.h"
#include "services/mediation.h"

#include <gtest/gtest.h>

namespace {
const GameRoom rm_play{"rm_play", {.banner = Banner::middle_top}, [] {}};
const GameRoom rm_home{
    "rm_home", {.interstitial_before = true, .no_interstitial_after = true, .banner = Banner::none}, [] {}};

void answer(std::string what, double sta) {
    device::send_message({"ads", std::move(what), Json::Fields{{"sta", sta}}});
}

/// A network that answers as it is told: correctly, wrongly, late or never.
struct Network : AdService {
    enum Mood { well, wrongly, late, never } mood = well;
    bool banner = false, visible = false;
    int shown = 0;
    void add_banner() override {
        banner = true;
        answer("banner load", 1);
    }
    void remove_banner() override { banner = visible = false; }
    void show_banner(bool on) override { visible = banner && on; }
    bool has_banner() const override { return banner; }
    bool banner_visible() const override { return visible; }
    double banner_width() const override { return 400; }
    double banner_height() const override { return 60; }
    void load_interstitial() override { answer("inter load", 1); }
    void show_interstitial() override {
        ++shown;
        if (mood == well) answer("inter close", 1);
        if (mood == wrongly) answer(shown % 2 ? "inter close" : "inter show", shown % 2 ? 7 : 0);
    }
};

struct MediationTest : testing::Test {
    Headless game;
    Network network;
    std::vector<std::string> events;
    EventSink sink;
    void SetUp() override {
        startup_set();
        set_platform<AdService>(&network);
        global::inter_number_for_event_ab = 0;
        sink = set_event_sink([this](const auto& name, const auto& values) { events.push_back(name + values); });
        create<obj_mtPool>(0, 0);
        create<obj_mediation>(0, 0);
        create<obj_screan_switcher>(0, 0);
        game.go_to("rm_play");
        game.steps(60);
        global::inter_limit_count = 100;
    }
    void TearDown() override {
        set_platform<AdService>(nullptr);
        set_event_sink(sink);
        global::inter_limit_count = 3;
        global::inter_only_loyal = 0;
    }
    bool travel(const Room& to) {
        room_goto_ext(to);
        return game.until([] { return !first<obj_screan_switcher>()->swetching(); }, 70 * 60) && current_room() == &to;
    }
};

TEST_F(MediationTest, AHundredRoomChangesNeverStayCovered) {
    for (int i = 0; i < 100; ++i) {
        network.mood = Network::Mood(i / 2 % 4);
        ASSERT_TRUE(travel(i % 2 ? rm_play : rm_home)) << "change " << i;
        if (network.mood == Network::late) answer("inter close", 1);
        game.steps(i % 10 == 9 ? 31 * 60 : 30);
    }
    EXPECT_GT(network.shown, 4);
}

TEST_F(MediationTest, AdvertsKeepTheirRules) {
    global::inter_limit_count = 2;
    ASSERT_TRUE(travel(rm_home));
    EXPECT_EQ(network.shown, 1);
    ASSERT_TRUE(travel(rm_play));
    ASSERT_TRUE(travel(rm_home));
    EXPECT_EQ(network.shown, 1) << "thirty seconds between two";
    game.steps(31 * 60);
    ASSERT_TRUE(travel(rm_play));
    global::dont_show_inter = true;
    ASSERT_TRUE(travel(rm_home));
    EXPECT_EQ(network.shown, 1) << "asked not to, once";
    for (int i = 0; i < 4; ++i) {
        game.steps(31 * 60);
        ASSERT_TRUE(travel(rm_play));
        ASSERT_TRUE(travel(rm_home));
    }
    EXPECT_EQ(network.shown, 2) << "no more than the limit";
    EXPECT_EQ(std::ranges::count(events, "ads_counter{\"before_inter\":\"1\"}"), 1);
    EXPECT_EQ(std::ranges::count(events, "ads_counter{\"after_inter\":\"2\"}"), 1);
}

TEST_F(MediationTest, AnAdvertThatNeverEndsIsNotTheLast) {
    network.mood = Network::never;
    game.go_to("rm_home"); // without the bushes, as after a pause
    EXPECT_EQ(network.shown, 1);
    game.steps(91 * 60);
    network.mood = Network::well;
    ASSERT_TRUE(travel(rm_play));
    ASSERT_TRUE(travel(rm_home));
    EXPECT_EQ(network.shown, 2);
}

TEST_F(MediationTest, TheBannerLiesWhereTheRoomWantsIt) {
    ASSERT_TRUE(banner_rect());
    EXPECT_NEAR(banner_rect()->middle().x, 512, 1);
    EXPECT_TRUE(network.visible);
    first<obj_mediation>()->hide_banner();
    device::send_message({"app", "resumed", {}});
    game.steps(4 * 60);
    EXPECT_FALSE(network.visible) << "the game wants it out of the way";
    first<obj_mediation>()->show_banner();
    EXPECT_TRUE(network.visible);
    ASSERT_TRUE(travel(rm_home));
    EXPECT_FALSE(network.visible);
    EXPECT_FALSE(banner_rect());
    game.steps(16 * 60);
    EXPECT_FALSE(network.banner) << "a hidden banner goes";
}

TEST_F(MediationTest, RemoteAnswersAreBelievedWithinReason) {
    struct Remote : RemoteConfiguration {
        std::optional<double> number(std::string_view key) const override {
            return key == "auto_next" ? 0 : key == "new_year" ? 99 : RemoteConfiguration::number(key);
        }
    } remote;
    set_platform<RemoteConfiguration>(&remote);
    device::send_message({"remote_config", "", Json::Fields{{"fetch", 1}}});
    game.steps(3);
    EXPECT_EQ(global::auto_next, 0);
    EXPECT_EQ(global::new_year, 1);
    EXPECT_EQ(global::banner_timeout, 30);
    set_platform<RemoteConfiguration>(nullptr);
    global::auto_next = 1;
}

TEST_F(MediationTest, WhoStaysAwayTooLongSeesNoMoreAdverts) {
    global::inter_only_loyal = 1;
    network.mood = Network::never;
    room_goto_ext(rm_home);
    game.steps(60);
    device::set_now(device::now() + 150.0 / 86400);
    answer("inter close", 1);
    game.steps(60);
    EXPECT_TRUE(global::inter_loyal_map.data.inter_disable);
    EXPECT_FALSE(first<obj_mediation>()->interstitial_due(rm_home, rm_play));
}
}
