// Whatever is tapped, and in whatever order: nothing outside the game opens without the right answer at the gate.
#include "core/navigation.h"
#include "core/settings.h"
#include "core/view.h"
#include "game_ground.h"
#include "offers.h"
#include "player.h"
#include "services/parents/gate.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <map>

namespace {
constexpr int minute = 60 * second;
constexpr std::string_view corner = "rm_pc_subs";

/// Sees each answer before that takes effect.
struct obj_gate_guard : Object<obj_gate_guard> {
    int gates = 0, ways_out = 0;

    void create() override { persistent = true; }
    void begin_step() override {
        is_answered_ = false;
        for (const auto& button : all<obj_captcha_btn>()) is_answered_ |= button.done && button.is_one_btn_pressed();
        // It holds until the bushes have opened, whatever room the test has gone to in the meantime.
        may_enter_corner_ = is_answered_ || (may_enter_corner_ && !global::screen_switch_end);
        const bool is_open = exists<obj_captcha>();
        gates += is_open && !was_open_;
        was_open_ = is_open;
    }
    void room_end(bool) override { from_ = current_room() ? current_room()->name : ""; }
    void room_start(bool) override {
        may_enter_corner_ |= from_ == "rm_lang"; // that room is behind the corner
        EXPECT_TRUE(may_enter_corner_ || current_room()->name != corner) << "from " << from_;
    }
    void goes_out(const std::string& where) {
        ++ways_out;
        EXPECT_TRUE(is_answered_ || current_room()->name == corner) << where << " from " << current_room()->name;
    }

  private:
    bool is_answered_ = false, was_open_ = false, may_enter_corner_ = false;
    std::string from_;
};

/// Taps wildly at everything that can be touched, and guesses at the gate. It picks a kind first: a menu has many
/// houses but only one way out.
void tap_what_is_there(Headless& game, std::string_view room, int steps) {
    for (const auto end = world::now() + steps; world::now() < end; game.steps(random_int(1, 40))) {
        std::map<std::string_view, std::vector<Point>> kinds;
        for (const auto& one : all<mtObj>())
            if (one.visible && view_box().has(one.place())) kinds[one.name()].push_back(one.place());
        const auto answers = kinds.find("obj_captcha_btn");
        if (answers != kinds.end() && !one_in(4))
            game.tap(choose_from(answers->second));
        else if (!kinds.empty())
            game.tap(choose_from(std::next(kinds.begin(), random_int(0, int(kinds.size()) - 1))->second));
        if (one_in(60)) game.back();
        if (current_room()->name != room && one_in(10)) game.go_to(room), game.steps(90); // until all has come
    }
}

TEST(WaysOut, AMonkeyFindsNone) {
    const int minutes = std::getenv("LONG_CHECK") ? 60 : 10;
    constexpr std::string_view rooms[] = {"rm_main_menu", "rm_main_menu", "rm_zu_promo", "rm_main_menu",
                                          "rm_age_input", "rm_menu_1",    "rm_coloring", "rm_cow_game1"};
    GameGround game;
    game.begin();
    Offers offers;
    offers.begin();
    auto& guard = create<obj_gate_guard>(0, 0);
    offers.on_way_out = [&] { guard.goes_out(offers.opened.back()); };
    int turn = 0;
    for (const auto end = world::now() + std::uint64_t(minutes) * minute; world::now() < end; ++turn) {
        global::setting.set("menu_enter_cnt", turn % 2 ? 5 : 0); // with and without presents
        offers.badge = random_int(0, 1), offers.panel = random_int(0, 6);
        const std::string_view room = rooms[std::size_t(turn) % std::size(rooms)];
        game.go_to(room);
        game.steps(90);
        if (turn % 8 == 7) pause_window(), game.steps(2);
        tap_what_is_there(game, current_room()->name, minute / 6);
        if (global::last_pause_room) leave_pause(), game.steps(2);
        play_like_a_monkey(game, room, minute / 12);
    }
    EXPECT_GT(guard.gates, minutes) << "it hardly came to the gate";
    const std::set<std::string> places(offers.opened.begin(), offers.opened.end());
    EXPECT_GE(places.size(), minutes < 60 ? 1 : 5) << "it guessed too few answers";
    EXPECT_EQ(game.faults(), 0);
}
}
