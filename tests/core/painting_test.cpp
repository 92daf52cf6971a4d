// The screen is painted piece by piece, and only where it changed. It must look as if all of it had been drawn at once.
#include "engine/graphics/draw.h"
#include "game_ground.h"
#include "player.h"

#include <fmt/format.h>
#include <gtest/gtest.h>

namespace {
/// Draws pictures that last no longer than the call.
struct obj_spendthrift : Object<obj_spendthrift> {
    void draw() const override {
        for (int n = 0; n < 4; ++n)
            draw_picture(text_picture(fmt::format("{} {}", n, world::now())), 0, {200.0 * n, 300});
        const Surface empty(30, 30);
        ShaderScope masked("shd_doika");
        masked.set("mask", empty.picture()).set("maskable", {500, 200, 600, 300});
        draw_box({450, 200, 650, 300}, {white});
    }
};

constexpr int width = 1280, height = 720;
const Box all{0, 0, width, height};

std::vector<std::uint8_t> painted(Headless& game) {
    game.draw();
    const Picture picture = screen_picture(width);
    Surface surface(width, height);
    {
        const TargetScope into(surface);
        draw_picture(picture, 0, {});
    }
    return surface.read(all);
}

std::vector<std::uint8_t> drawn_at_once() {
    const Box& view = camera();
    Surface surface(view.width(), view.height(), width / view.width());
    {
        const TargetScope into(surface, {view.left, view.top});
        draw_box(view.grown(2), {black});
        world::draw();
        const BlendScope opaque(Blend::additive); // the screen is, whatever was erased
        draw_box(view.grown(2), {black});
    }
    return surface.read({0, 0, view.width(), view.height()});
}

int largest_difference(const std::vector<std::uint8_t>& a, const std::vector<std::uint8_t>& b) {
    int largest = 0;
    for (std::size_t i = 0; i < a.size(); ++i) largest = std::max(largest, std::abs(a[i] - b[i]));
    return largest;
}

class PaintedRoom : public testing::TestWithParam<std::string> {};

TEST_P(PaintedRoom, LooksAsIfDrawnAtOnce) {
    GameGround game({.pictures = true, .width = width, .height = height});
    game.begin();
    game.go_to(GetParam());
    create<obj_spendthrift>(0, 0, -20000);
    Copycat child(game);
    for (int frame = 0; frame < 30; ++frame) {
        for (int step = 0; step < 15; ++step) child.step();
        const auto shown = painted(game);
        ASSERT_LE(largest_difference(shown, drawn_at_once()), 2) << "frame " << frame;
    }
}
INSTANTIATE_TEST_SUITE_P(Each, PaintedRoom, testing::Values("rm_main_menu", "rm_cow_game1", "rm_goat_game2"),
                         [](const auto& one) { return one.param; });
}
