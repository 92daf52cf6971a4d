// The earlier advertising service: it serves its two rooms, and the game goes on whatever the network answers.
#include "core/navigation.h"
#include "core/platform.h"
#include "core/settings.h"
#include "game_ground.h"
#include "older/ads/mediation_child.h"
#include "services/mediation.h"

#include <gtest/gtest.h>

namespace {
void answer(std::string what, double sta) {
    device::send_message({"ads", std::move(what), Json::Fields{{"sta", sta}}});
}
struct Network : AdService {
    bool answers = true, banner = false, visible = false;
    int shown = 0;
    Banner place = Banner::none;
    void add_banner() override { banner = true, answer("banner load", 1); }
    void remove_banner() override { banner = visible = false; }
    void place_banner(Banner at) override { place = at; }
    void show_banner(bool on) override { visible = banner && on; }
    bool has_banner() const override { return banner; }
    void load_interstitial() override { answer("inter load", 1); }
    void show_interstitial() override {
        ++shown;
        if (answers) answer("inter close", 1);
    }
};

TEST(MediationChild, ServesItsRoomsAndNeverKeepsTheChildWaitingForGood) {
    GameGround game;
    Network network;
    set_platform<AdService>(&network);
    game.begin();
    create<obj_mediation>(0, 0);
    const auto go_on = [&](std::string_view to, int most) {
        game.tap({512, 287});
        return game.until([&] { return current_room()->name == to && global::screen_switch_end; }, most);
    };
    game.go_to("rm_parental");
    game.steps(40 * 60);
    EXPECT_TRUE(network.visible);
    EXPECT_EQ(network.place, Banner::left_top);
    EXPECT_FALSE(exists<obj_mediation>());

    ASSERT_TRUE(go_on("rm_menu", 300));
    EXPECT_EQ(network.shown, 1);
    game.steps(40 * 60);
    EXPECT_EQ(network.place, Banner::middle_bottom);
    network.answers = false;
    EXPECT_FALSE(go_on("rm_parental", 50 * 60)) << "the advert covers the screen";
    EXPECT_TRUE(game.until([] { return current_room()->name == "rm_parental"; }, 20 * 60));
    EXPECT_EQ(network.shown, 2);

    game.go_to("rm_main_menu");
    EXPECT_TRUE(exists<obj_mediation>());
    EXPECT_FALSE(network.visible);
    set_platform<AdService>(nullptr);
}
}
