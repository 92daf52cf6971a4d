// A whole minigame built on the framework, won by a finger that does what the hints say.
#include "core/remote.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "finger.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/pause.h"
#include "framework/props.h"
#include "framework/win_show/win_show.h"
#include "game_ground.h"

#include <gtest/gtest.h>

// --- the minigame: four apples for a hungry pig -----------------------------------------------------------------
namespace {
struct obj_eater : Object<obj_eater> {
    Ref<Instance> meal;
    LastingSound munching{"game/snd_pigs_mini1_eat"};

    void create() override { set_picture(load_picture("sprites/spr_pigs_mini2_pig_mud_front.json")); }
    void eat(Instance& food) {
        meal = food;
        skeleton().play("Eat");
    }
    void step() override { munching.play(bool(meal)); }
    void animation_end(std::string_view, int) override {
        if (!meal) return;
        destroy(*meal);
        skeleton().play("Idle");
        minigame()->success();
        if (minigame()->level_done()) minigame()->win_now();
    }
};

struct obj_apple : Object<obj_apple, obj_dragable> {
    void create() override { set_picture(load_picture("games/pig/mini1/spr_pigs_mini1_product_1.png")); }
    void taken() override { global::sm->play_file("game/snd_pigs_mini1_swap_1"); }
    bool drop() override {
        auto& pig = *first<obj_eater>();
        if (pig.meal || distance(place(), pig.place()) > 100) return false;
        pig.eat(*this);
        can_drag = false;
        return true;
    }
};

struct obj_controller_test_game1 : Object<obj_controller_test_game1, obj_parrent_game_controller> {
    void create() override {
        Base::create();
        max_progress = 4;
        holds_win = true;
        ::create<obj_eater>(700, 360, -1);
        fresh_start();
        say("g4_pigs_feed");
    }
    void fresh_start() override {
        destroy_all<obj_apple>();
        for (int i = 0; i < 4; ++i) ::create<obj_apple>(250 + 60 * i, 300 + 60 * (i % 2), -2);
    }
    Hint idle_hint() override {
        if (first<obj_eater>()->meal) return {};
        return {.gesture = Hint::drag, .from = any_one<obj_apple>(), .to = first<obj_eater>(), .carries = true};
    }
    std::string background() const override { return "sprites/bg/rm_pc.png"; }
};
const MinigameRoom room{"rm_test_game1", "pig", 1, [] { create<obj_controller_test_game1>(0, 0); }};
const GameRoom main_menu{"rm_main_menu", {}, [] {}};

// --- and what is expected of the ground it stands on ------------------------------------------------------------
struct MinigameTest : testing::Test {
    GameGround game;
    void SetUp() override { game.go_to("rm_test_game1"); }
    void TearDown() override { global::auto_next = 1; }
    bool win() {
        return game.until(
            [&] {
                if (const Hint hint = minigame()->idle_hint()) follow(game, hint);
                return exists<obj_controller_reward_show>();
            },
            60 * 60);
    }
};

TEST_F(MinigameTest, TheHintsLeadThroughTheWinToTheNextRoom) {
    ASSERT_TRUE(win());
    EXPECT_EQ(count<obj_apple>(), 4) << "the next level lies there already";
    EXPECT_EQ(global::progress, 0);
    ASSERT_TRUE(game.until([] { return current_room() == &main_menu; }, 60 * 20));
    EXPECT_EQ(game.faults(), 0);
}
}
