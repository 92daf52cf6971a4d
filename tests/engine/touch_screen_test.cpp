// What a touch screen reports becomes fingers. The screen of tests/program/ has only a mouse.
#include "engine/app.h"
#include "engine/graphics/draw.h"
#include "engine/world/input.h"
#include "engine/world/world.h"
#include "headless.h"

#include <SDL.h>
#include <gtest/gtest.h>

namespace {
struct obj_quitter : Object<obj_quitter> {
    void step() override { app::quit(); }
};

struct TouchScreen : testing::Test {
    Headless game{{.width = 2000, .height = 500}};

    void SetUp() override {
        ASSERT_EQ(SDL_Init(SDL_INIT_EVENTS), 0);
        set_camera({0, 0, 1000, 500}); // half as wide as the window, so there is black on both sides
        create<obj_quitter>(0, 0);     // each run lasts one step
    }
    void TearDown() override {
        input::release_all();
        game.steps(2);
    }
    /// `at` is a place in the window, 0 to 1.
    static void send(Uint32 type, SDL_FingerID id, Point at) {
        SDL_Event event{.tfinger = {.type = type, .fingerId = id, .x = float(at.x), .y = float(at.y)}};
        SDL_PushEvent(&event);
    }
    static bool is_down_at(int finger, Point at) {
        return input::finger(finger).down && distance(input::in_room(input::finger(finger)), at) < 0.1;
    }
};

TEST_F(TouchScreen, EachFingerKeepsItsNumberWhileOthersComeAndGo) {
    send(SDL_FINGERDOWN, 900, {0.25, 0});
    send(SDL_FINGERDOWN, 17, {0.5, 0.5});
    app::run();
    EXPECT_TRUE(is_down_at(0, {0, 0}));
    EXPECT_TRUE(is_down_at(1, {500, 250}));

    send(SDL_FINGERUP, 900, {0.25, 0});
    send(SDL_FINGERMOTION, 17, {0.7, 0.8});
    app::run();
    EXPECT_TRUE(input::finger(0).released);
    EXPECT_TRUE(is_down_at(1, {900, 400}));
}

TEST_F(TouchScreen, ASixthFingerDisturbsNobodyAndALostFocusLiftsAll) {
    for (int n = 0; n < 6; ++n) send(SDL_FINGERDOWN, n, {0.5, 0.1 * n});
    send(SDL_FINGERUP, 5, {0.5, 0.5});
    app::run();
    for (int n = 0; n < 5; ++n) EXPECT_TRUE(is_down_at(n, {500, 50.0 * n})) << n;

    SDL_Event lost{.window = {.type = SDL_WINDOWEVENT, .event = SDL_WINDOWEVENT_FOCUS_LOST}};
    SDL_PushEvent(&lost);
    app::run();
    for (int n = 0; n < 5; ++n) EXPECT_FALSE(input::finger(n).down) << n;
}
}
