// Outlines and blurred copies, read back from what they draw.
#include "engine/graphics/draw.h"
#include "headless.h"
#include "older/kit/kit.h"

#include <gtest/gtest.h>

namespace {
struct OlderDrawing : testing::Test {
    Headless game{{.pictures = true}};

    /// A red square of 40 in the middle of a clear one of 80.
    static Picture square() {
        Surface sheet(80, 80);
        const TargetScope into(sheet);
        draw_box({20, 20, 60, 60}, {0xff0000});
        return sheet.copy().with_origin({40, 40});
    }
    /// Red, green, blue and alpha this far to the right of the picture's origin.
    static std::vector<std::uint8_t> beside_middle(const Picture& picture, double away) {
        Surface seen(1, 1);
        {
            const TargetScope into(seen, {away, 0});
            draw_picture(picture, 0, {});
        }
        return seen.read({0, 0, 1, 1});
    }
};
const std::vector<std::uint8_t> all_red{255, 0, 0, 255}, all_blue{0, 0, 255, 255};

TEST_F(OlderDrawing, AnOutlineSurroundsThePictureAndLeavesItSharp) {
    for (const double blur : {0, 2}) {
        const Picture lined = outline_sprite_get(square(), {.width = 10, .color = 0x0000ff, .blur = blur});
        EXPECT_EQ(beside_middle(lined, 18), all_red) << blur;
        EXPECT_EQ(beside_middle(lined, 24), all_blue) << blur;
        EXPECT_EQ(beside_middle(lined, 35)[3], 0) << blur;
    }
}

TEST_F(OlderDrawing, ABlurSoftensOnlyTheEdge) {
    const Picture soft = blur_area(square(), 8);
    EXPECT_EQ(beside_middle(soft, 0), all_red);
    EXPECT_LT(beside_middle(soft, 18)[3], 240);
    EXPECT_GT(beside_middle(soft, 21)[3], 15);
    EXPECT_EQ(beside_middle(soft, 38)[3], 0);
}
}
