// Everything drawn is read back pixel by pixel.
#include "engine/graphics/draw.h"
#include "engine/graphics/graphics.h"
#include "engine/graphics/late_pictures.h"
#include "engine/graphics/mesh.h"
#include "engine/graphics/pixels.h"
#include "engine/graphics/renderer.h"
#include "engine/graphics/shader.h"
#include "engine/math/random.h"
#include "engine/system/log.h"
#include "engine/world/world.h"

#include "scratch_content.h"

#include <gtest/gtest.h>
#include <thread>

namespace {
using Pixel = std::array<int, 4>;
constexpr std::uint32_t red = 0xff0000, green = 0x00ff00, blue = 0x0000ff, yellow = 0xffff00;

struct DrawTest : testing::Test {
    static void SetUpTestSuite() {
        std::string why;
        ASSERT_TRUE(graphics::open_off_screen(&why)) << why;
    }
    static void TearDownTestSuite() { graphics::close(); }

    Surface page{40, 40};
    int faults = log_book::faults();
    void TearDown() override { EXPECT_EQ(log_book::faults(), faults); }
};

Pixel pixel(const Surface& surface, double x, double y) {
    const auto bytes = surface.read({x, y, x + 1, y + 1});
    return {bytes[0], bytes[1], bytes[2], bytes[3]};
}

Pixel solid(std::uint32_t rgb) { return {int(rgb >> 16), int(rgb >> 8 & 255), int(rgb & 255), 255}; }

bool near(const Pixel& a, const Pixel& b) {
    for (std::size_t i = 0; i < 4; ++i)
        if (std::abs(a[i] - b[i]) > 2) return false;
    return true;
}
#define EXPECT_PIXEL(surface, x, y, wanted) EXPECT_PRED2(near, pixel(surface, x, y), Pixel(wanted)) << x << ", " << y

/// Equal squares in rows and columns.
Picture checks(std::vector<std::vector<std::uint32_t>> rows, int side, double density = 1, int frames = 1) {
    std::vector<std::uint8_t> bytes;
    for (const auto& row : rows)
        for (int y = 0; y < side; ++y)
            for (const Color color : row)
                for (int x = 0; x < side; ++x) bytes.insert(bytes.end(), {color.red, color.green, color.blue, 255});
    return picture_from_pixels(int(rows[0].size()) * side, int(rows.size()) * side, bytes, density, frames);
}

TEST_F(DrawTest, PlacementTurnsAndMirrors) {
    const Picture picture = checks({{red, green}, {blue, yellow}}, 8); // its origin is in the middle
    struct Case {
        Placement at;
        std::array<std::uint32_t, 4> seen; // top left, top right, bottom left, bottom right
    };
    for (const Case& c :
         {Case{{20, 20}, {red, green, blue, yellow}}, Case{{20, 20, -1, 1}, {green, red, yellow, blue}},
          Case{{20, 20, 1, -1}, {blue, yellow, red, green}}, Case{{20, 20, 1, 1, 90}, {green, yellow, red, blue}},
          Case{{20, 20, -1, 1, 90}, {red, blue, green, yellow}}}) {
        SCOPED_TRACE(testing::Message() << c.at.xscale << " " << c.at.yscale << " " << c.at.angle);
        page.clear();
        {
            const TargetScope into(page);
            draw_picture(picture, 0, c.at);
        }
        EXPECT_PIXEL(page, 15, 15, solid(c.seen[0]));
        EXPECT_PIXEL(page, 24, 15, solid(c.seen[1]));
        EXPECT_PIXEL(page, 15, 24, solid(c.seen[2]));
        EXPECT_PIXEL(page, 24, 24, solid(c.seen[3]));
        EXPECT_PIXEL(page, 30, 20, Pixel{});
    }
}

TEST_F(DrawTest, PartsKeepTheirPlaceAndSize) {
    const Picture picture = checks({{red, green}, {blue, yellow}}, 16, 2); // 16 units wide, two pixels each
    {
        const TargetScope into(page, {100, 100});
        draw_part(picture, 0, {8, 0, 16, 16}, {100, 100});
        draw_stretched(picture, 0, {120, 100, 140, 104});
    }
    EXPECT_PIXEL(page, 0, 0, solid(green));
    EXPECT_PIXEL(page, 7, 15, solid(yellow));
    EXPECT_PIXEL(page, 8, 0, Pixel{});
    EXPECT_PIXEL(page, 39, 3, solid(yellow));
    EXPECT_PIXEL(page, 39, 4, Pixel{});
}

TEST_F(DrawTest, NineSliceKeepsItsCorners) {
    const Picture frame = checks({{red, green, red}, {green, blue, green}, {red, green, red}}, 4);
    {
        const TargetScope into(page);
        draw_nine_slice(frame, {0, 0, 40, 20}, {4, 4, 4, 4});
        draw_nine_slice(frame, {0, 30, 4, 34}, {4, 4, 4, 4}); // smaller than its corners
    }
    EXPECT_PIXEL(page, 2, 2, solid(red));
    EXPECT_PIXEL(page, 37, 17, solid(red));
    EXPECT_PIXEL(page, 20, 2, solid(green));
    EXPECT_PIXEL(page, 2, 10, solid(green));
    EXPECT_PIXEL(page, 20, 10, solid(blue));
    EXPECT_PIXEL(page, 0, 30, solid(red));
    EXPECT_PIXEL(page, 3, 33, solid(red));
    EXPECT_PIXEL(page, 5, 32, Pixel{});
}

TEST_F(DrawTest, FramesShowNothingOfTheirNeighbours) {
    const Picture strip = checks({{red, blue, green}}, 16, 1, 3);
    {
        const TargetScope into(page);
        draw_picture(strip, 1, {10, 10});
        draw_picture(strip, 4.7, {30, 10, 0.25, 0.25});
        draw_picture(strip, -1, {30, 30});
    }
    for (int x : {2, 10, 17}) EXPECT_PIXEL(page, x, 10, solid(blue));
    for (int x : {28, 31}) EXPECT_PIXEL(page, x, 10, solid(blue));
    EXPECT_PIXEL(page, 30, 30, solid(green));
}

TEST_F(DrawTest, BlendsMixWithWhatIsThere) {
    struct Case {
        Blend blend;
        Pixel on_white, on_nothing;
    };
    for (const Case& c :
         {Case{Blend::normal, {255, 127, 127, 255}, {255, 0, 0, 128}},
          Case{Blend::additive, {255, 255, 255, 255}, {255, 0, 0, 128}},
          Case{Blend::subtractive, {255, 255, 255, 127}, {}}, Case{Blend::off, {255, 0, 0, 128}, {255, 0, 0, 128}}}) {
        SCOPED_TRACE(int(c.blend));
        page.clear();
        {
            const TargetScope into(page);
            draw_box({0, 0, 20, 40}, {white});
            const BlendScope blend(c.blend);
            draw_box({0, 0, 40, 40}, {red, 0.5});
        }
        EXPECT_PIXEL(page, 10, 10, c.on_white);
        EXPECT_PIXEL(page, 30, 10, c.on_nothing);
    }
}

TEST_F(DrawTest, SurfacesAreReadCopiedAndKept) {
    {
        const TargetScope into(page, {1000, 0});
        draw_box({1000, 0, 1010, 10}, {green});
        Surface inner(4, 4);
        {
            const TargetScope deeper(inner);
            draw_box({0, 0, 4, 4}, {blue});
        }
        draw_picture(inner.picture(), 0, {1020, 0});
    }
    const Picture copy = page.copy({0, 0, 20, 20});
    page.clear(red, 1);
    {
        const TargetScope into(page);
        draw_picture(copy, 0, {20, 20});
        draw_picture(picture_from_png(page.png({0, 0, 40, 40})), 0, {0, 40, 0.5, 0.5});
    }
    EXPECT_PIXEL(page, 5, 5, solid(red));
    EXPECT_PIXEL(page, 25, 25, solid(green));
    EXPECT_PIXEL(page, 35, 35, solid(red));
    EXPECT_EQ(copy.width(), 20);
    EXPECT_TRUE(picture_covers(copy, 0, {5, 5}));
    EXPECT_FALSE(picture_covers(copy, 0, {15, 5}));

    const auto corner = page.read({-1, -1, 1, 1}); // there is nothing outside
    ASSERT_EQ(corner.size(), 16u);
    EXPECT_EQ(corner[3], 0);
    EXPECT_EQ(corner[15], 255);
}

TEST_F(DrawTest, EdgesOfShapesFade) {
    {
        const TargetScope into(page);
        draw_box({2, 2, 10, 10}, {white});
        draw_box({20, 2, 30.5, 10}, {white});
        draw_disk({20, 28}, 8, {white});
    }
    EXPECT_PIXEL(page, 9, 9, solid(0xffffff));
    EXPECT_PIXEL(page, 10, 9, Pixel{});
    EXPECT_PIXEL(page, 30, 5, (Pixel{255, 255, 255, 128}));
    EXPECT_PIXEL(page, 20, 28, solid(0xffffff));
    const auto bytes = page.read({10, 18, 30, 38});
    double area = 0;
    for (std::size_t i = 3; i < bytes.size(); i += 4) area += bytes[i] / 255.0;
    EXPECT_NEAR(area, std::numbers::pi * 64, 2);
}

// --- shaders ----------------------------------------------------------------------------------------------------

TEST_F(DrawTest, AColourReachesTheShaderUntouched) {
    const Program program = compile("void main() { color = vec4(tint.rgb, 1); }");
    {
        const TargetScope into(page);
        renderer::set_shading(std::make_shared<Shading>(Shading{&program}));
        for (int n = 0; n < 200; ++n)
            draw_picture(pixel_picture(), 0, {double(n % 40), double(n / 40)}, {{std::uint8_t(n), 255, 0}, 0.3});
        renderer::set_shading(nullptr);
    }
    for (int n = 0; n < 200; ++n) EXPECT_EQ(pixel(page, n % 40, n / 40), (Pixel{n, 255, 0, 255}));
}

TEST_F(DrawTest, ShadersTakeNumbersAndPictures) {
    Surface paint(20, 20);
    {
        const TargetScope into(paint);
        draw_box({0, 0, 10, 20}, {white});
    }
    {
        const TargetScope into(page, {100, 0});
        ShaderScope masked("shd_doika");
        masked.set("mask", paint.picture()).set("maskable", {110, 10, 130, 30});
        draw_box({100, 0, 140, 40}, {green});
        {
            ShaderScope plain("one_color");
            plain.set("r_c", {1}).set("alpha", {1});
            draw_box({130, 0, 140, 10}, {green});
        }
        draw_box({100, 0, 140, 40}, {blue}); // the mask is back, with its old values
    }
    EXPECT_PIXEL(page, 12, 12, solid(blue));
    EXPECT_PIXEL(page, 25, 15, Pixel{});
    EXPECT_PIXEL(page, 5, 15, Pixel{});
    EXPECT_PIXEL(page, 35, 5, solid(red));
}

TEST_F(DrawTest, EveryShaderOfTheGameCompiles) {
    const TargetScope into(page);
    for (const auto& [name, text] : shader_texts) const ShaderScope shader(name);
}

TEST_F(DrawTest, ADamagedShaderDrawsAsWithoutIt) {
    EXPECT_THROW(compile("void main() { color = nonsense; }"), std::runtime_error);
    {
        const TargetScope into(page);
        ShaderScope none("there_is_none");
        none.set("r_c", {1}).set("mask", pixel_picture());
        draw_box({0, 0, 40, 40}, {green});
    }
    EXPECT_EQ(log_book::faults(), ++faults);
    EXPECT_PIXEL(page, 5, 5, solid(green));
}

// --- the frame --------------------------------------------------------------------------------------------------

TEST_F(DrawTest, TheFrameShowsTheCameraAndItsLayer) {
    const Box before = camera();
    set_camera({500, 100, 600, 150});
    EXPECT_EQ(graphics::frame_in_window(200, 200), (Box{0, 50, 200, 150}));
    graphics::begin_frame(200, 200);
    draw_box({500, 100, 550, 150}, {green});
    {
        const ScreenLayerScope layer;
        draw_box({50, 0, 100, 50}, {blue});
    }
    for (int i = 0; i < 10; ++i) draw_picture(pixel_picture(), 0, {500.0 + i, 100});
    graphics::end_frame();
    EXPECT_EQ(graphics::draw_calls(), 1); // everything is drawn from one white pixel

    const Picture small = screen_picture(20);
    EXPECT_EQ(small.height(), 10);
    {
        const TargetScope into(page);
        draw_picture(small, 0, {});
    }
    EXPECT_PIXEL(page, 5, 5, solid(green));
    EXPECT_PIXEL(page, 15, 5, solid(blue));
    set_camera(before);
}

/// A ring of many colours, with soft edges on the outside and around its clear middle.
Picture ring() {
    constexpr int side = 160;
    std::vector<std::uint8_t> pixels;
    for (int y = 0; y < side; ++y)
        for (int x = 0; x < side; ++x) {
            const double from_middle = distance({double(x), double(y)}, {side / 2.0, side / 2.0});
            const double alpha = std::clamp((25 - std::abs(from_middle - 53)) / 3, 0.0, 1.0);
            pixels.insert(pixels.end(), {std::uint8_t(x), std::uint8_t(y), std::uint8_t(x * y), to_byte(alpha)});
        }
    return picture_from_pixels(side, side, pixels);
}

/// Only changes since the last frame are drawn, and only where they can be seen. It must look as if everything was.
TEST_F(DrawTest, AFrameShowsNothingOfTheLastOne) {
    const Box before = camera(), all{0, 0, 200, 100};
    set_camera(all);
    struct Thing {
        Picture picture;
        Placement at;
        Ink ink;
        Blend blend;
    };
    const std::array pictures{checks({{red, green}, {blue, yellow}}, 10), checks({{yellow}}, 30), ring()};
    const std::array blends{Blend::additive, Blend::subtractive, Blend::off};
    const auto random_thing = [&] {
        return Thing{choose_from(pictures),
                     {random_real(-10, 210), random_real(-10, 110), random_real(-2, 2), random_real(0.5, 2),
                      one_in(2) ? 0 : random_real(0, 360)},
                     {white, one_in(2) ? 1 : random_real(0.2, 1)},
                     one_in(5) ? choose_from(blends) : Blend::normal};
    };
    std::vector<Thing> things;
    while (things.size() < 40) things.push_back(random_thing());
    Surface painted(20, 20), shown(200, 100), wanted(200, 100);

    for (int frame = 0; frame < 60; ++frame) {
        const auto any = [&] { return things.begin() + random_int(0, double(things.size()) - 1); };
        if (frame % 3 == 0) *any() = random_thing();
        if (frame % 7 == 0) things.erase(any());
        if (frame % 7 == 3) things.insert(any(), random_thing());
        if (frame % 10 == 0) {
            const TargetScope into(painted);
            draw_box({0, 0, 20, 20}, {frame % 20 ? red : blue});
        }
        const auto draw = [&] {
            for (const Thing& one : things) {
                const BlendScope blend(one.blend);
                draw_picture(one.picture, 0, one.at, one.ink);
            }
            draw_picture(painted.picture(), 0, {90, 40});
            if (frame % 20 > 14) return;
            ShaderScope masked("shd_doika");
            const float moved = frame % 20 < 12 ? 0 : 5;
            masked.set("mask", painted.picture()).set("maskable", {20 + moved, 20, 60 + moved, 60});
            draw_picture(pictures[0], 0, {20, 20});
        };
        graphics::begin_frame(200, 100);
        draw();
        graphics::end_frame();
        {
            const Picture screen = screen_picture(200);
            const TargetScope into(shown);
            draw_picture(screen, 0, {});
        }
        {
            const TargetScope into(wanted);
            draw_box(all.grown(2), {black});
            draw();
            const BlendScope opaque(Blend::additive); // the screen is, whatever was erased
            draw_box(all.grown(2), {black});
        }
        ASSERT_EQ(shown.read(all), wanted.read(all)) << "frame " << frame;
    }
    set_camera(before);
}

TEST_F(DrawTest, ShadersMeasureFromTheLayerTheyDrawOn) {
    const Box before = camera();
    set_camera({500, 100, 600, 150});
    const auto masked = [](Point corner, Color color) {
        ShaderScope shader("shd_doika");
        shader.set("mask", pixel_picture());
        shader.set("maskable", {float(corner.x), float(corner.y), float(corner.x + 20), float(corner.y + 50)});
        draw_box(Box{0, 0, 100, 50}.moved(corner.x - 20, corner.y), {color});
    };
    graphics::begin_frame(100, 100);
    masked({520, 100}, green);
    {
        const ScreenLayerScope layer;
        masked({60, 0}, blue);
    }
    graphics::end_frame();
    {
        const Picture screen = screen_picture(100);
        const TargetScope into(page);
        draw_picture(screen, 0, {-10, 0});
        draw_picture(screen, 0, {-40, 20});
    }
    EXPECT_PIXEL(page, 20, 10, solid(green));
    EXPECT_PIXEL(page, 5, 10, solid(0));
    EXPECT_PIXEL(page, 30, 30, solid(blue));
    EXPECT_PIXEL(page, 10, 30, solid(0));
    set_camera(before);
}

TEST_F(DrawTest, NoWindowAsksForMoreThanThePicturesHold) {
    graphics::begin_frame(4096, 2300);
    draw_box(camera(), {green});
    graphics::end_frame();
    EXPECT_LT(graphics::texture_bytes(), 12u << 20);
}

TEST_F(DrawTest, BehindACoveredScreenPicturesMayComeLate) {
    const ScratchContent content;
    std::vector<std::uint8_t> pixels;
    for (int i = 0; i < 64; ++i) pixels.insert(pixels.end(), {0, 255, 0, 255});
    content.put("leaf.png", write_png(8, 8, pixels));
    late_pictures::allow(true);
    let_pictures_come_late(true);
    EXPECT_FALSE(all_pictures_came());
    const Picture leaf = load_picture("leaf.png"), other = load_strip("leaf.png", 2);
    const auto frame = [&] {
        graphics::begin_frame(100, 50);
        draw_stretched(leaf, 0, camera(), {white, 0.0}); // still invisible
        draw_stretched(leaf, 0, camera());
        const TargetScope into(page);
        draw_stretched(other, 1, {0, 0, 40, 40});
    };
    frame();
    graphics::end_frame();
    EXPECT_PIXEL(page, 5, 5, solid(green)) << "what is drawn once must be whole";
    for (int frames = 0; !all_pictures_came(); ++frames) {
        ASSERT_LT(frames, 10'000);
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
        frame();
        graphics::end_frame();
    }
    const TargetScope into(page);
    draw_picture(screen_picture(20), 0, {});
    EXPECT_PIXEL(page, 15, 5, solid(green));
    let_pictures_come_late(false);
    late_pictures::allow(false);
}

struct obj_badge : Object<obj_badge> {
    void draw_screen() const override { draw_box({50, 0, 100, 50}, {blue}); }
};

TEST_F(DrawTest, ObjectsDrawOnTheScreenLayerToo) {
    const Box before = camera();
    set_camera({-300, 0, -200, 50});
    create<obj_badge>(0, 0);
    graphics::begin_frame(100, 50);
    world::draw();
    graphics::end_frame();
    {
        const TargetScope into(page);
        draw_picture(screen_picture(20), 0, {});
    }
    EXPECT_PIXEL(page, 5, 5, solid(0));
    EXPECT_PIXEL(page, 15, 5, solid(blue));
    world::clear();
    set_camera(before);
}
}
