// A small but complete minigame: four apples for a hungry pig. The tests play it, and you can start from here when you
// write a new one.
#include "assets/loaders.h"
#include "core/rooms.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/props.h"

namespace {
struct obj_hungry_pig : Object<obj_hungry_pig> {
    Ref<Instance> meal;
    LastingSound munching{"game/snd_pigs_mini1_eat"};

    void create() override { set_picture(load_sprite("sprites/spr_pigs_mini2_pig_mud_front.json")); }
    void step() override { munching.play(bool(meal)); }

    void eat(Instance& food) {
        meal = food;
        play_then("Eat", [this] {
            destroy(*meal);
            skeleton().play("Idle");
            minigame()->success();
            minigame()->win_now();
        });
    }
};

struct obj_apple : Object<obj_apple, obj_dragable> {
    void create() override {
        set_picture(load_sprite("games/pig/mini1/spr_pigs_mini1_product_1.png"));
        alpha = 0;
    }
    void step() override {
        appear_obj(*this);
        Base::step();
    }
    bool released() override {
        auto& pig = *first<obj_hungry_pig>();
        if (pig.meal || distance(place(), pig.place()) > 100) return false;
        can_drag = false;
        pig.eat(*this);
        return true;
    }
};

struct obj_controller_test_game1 : Object<obj_controller_test_game1, obj_parrent_game_controller> {
    void create() override {
        Base::create();
        max_progress = 4;
        holds_win = true; // until the last apple is eaten up
        ::create<obj_hungry_pig>(700, 360, -1);
        fresh_start();
        say("g4_pigs_feed");
    }
    void fresh_start() override {
        for (int i = 0; i < 4; ++i) ::create<obj_apple>(250 + 60 * i, 300 + 60 * (i % 2), -2);
    }
    Hint idle_hint() override {
        if (first<obj_hungry_pig>()->meal) return {};
        return {.gesture = Hint::drag, .from = any_one<obj_apple>(), .to = first<obj_hungry_pig>(), .carries = true};
    }
    std::string background() const override { return "sprites/bg/rm_pc.png"; }
};

const MinigameRoom rm_test_game1{"rm_test_game1", "pig", 1, [] { create<obj_controller_test_game1>(0, 0); }};
}
