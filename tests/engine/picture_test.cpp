// Pictures from files, good and damaged, and text in every kind of script.
#include "engine/graphics/draw.h"
#include "engine/graphics/graphics.h"
#include "engine/graphics/pixels.h"
#include "engine/graphics/plain_png.h"
#include "scratch_content.h"

#include <gtest/gtest.h>
#include <random>

namespace {
/// A PNG file with the workshop's own text right after its header.
std::string png_with(const std::string& words, int width, int height, std::vector<std::uint8_t> pixels = {}) {
    // A call without pixels gets an opaque white image, while a shorter list keeps its bytes and
    // is filled up with 255.
    pixels.resize(std::size_t(width) * height * 4, 255);
    std::string file = write_png(width, height, pixels);
    // The chunk's type, then the keyword with the zero byte that ends it, then the words. The zero
    // needs a string of its own because a literal joined to a std::string ends at its first zero.
    const std::string body = "tEXttollivane" + std::string(1, '\0') + words;
    // A chunk's length leaves out the four letters of its type: "density 2" makes a body of 4 + 9
    // + 1 + 9 = 23 bytes, so the number is 19.
    const auto size = std::uint32_t(body.size() - 4);
    const std::string number{char(size >> 24), char(size >> 16), char(size >> 8), char(size)};
    // The signature takes 8 bytes and the header chunk 25, so 33 is the first place where another
    // chunk may stand.
    return file.insert(33, number + body + "sums"); // nobody checks the checksum
}

TEST(PictureTest, FilesTellDensityOriginAndFrames) {
    ScratchContent content;
    content.put("plain.png", write_png(9, 6, std::vector<std::uint8_t>(9 * 6 * 4, 255)));
    content.put("strip.png", png_with("density 2 origin -40 30.5 frames 3", 60, 10));

    const Picture plain = load_picture("plain.png");
    EXPECT_EQ(plain.width(), 9);
    // Without a text the origin is the middle in whole units: half of 9 is 4.5 and counts as 4.
    EXPECT_EQ(plain.origin(), (Point{4, 3}));
    EXPECT_EQ(plain.frames(), 1);

    const Picture strip = load_picture("strip.png");
    // 60 pixels in 3 frames are 20 for one, and density 2 makes that 10 units. The 10 rows become
    // 5 units in the same way.
    EXPECT_EQ(strip.width(), 10);
    EXPECT_EQ(strip.height(), 5);
    EXPECT_EQ(strip.frames(), 3);
    EXPECT_EQ(strip.origin(), (Point{-40, 30.5}));
    EXPECT_EQ(strip.with_origin({1, 1}).box(), (Box{-1, -1, 9, 4}));
    EXPECT_EQ(load_strip("plain.png", 3).width(), 3);
    EXPECT_EQ(load_picture("strip.png"), strip) << "read once as long as it is held";
    EXPECT_TRUE(content.faults.empty());
}

/// This works even without graphics, as here.
TEST(PictureTest, CoversWhatIsMoreThanHalfOpaque) {
    ScratchContent content;
    std::vector<std::uint8_t> pixels(4 * 2 * 4);
    // Every fourth byte is an alpha, so these belong to pixels 0, 1 and 2 of the row. The first
    // two are frame 0, the third begins frame 1, and all others stay transparent.
    pixels[3] = 128, pixels[7] = 127, pixels[11] = 255; // the first row of two frames
    // At density 0.5 a pixel is 2 units wide and high, which makes a frame of 2 x 2 pixels 4 x 4
    // units.
    content.put("strip.png", png_with("density 0.5 origin 0 0 frames 2", 4, 2, pixels));
    const Picture strip = load_picture("strip.png");
    EXPECT_TRUE(picture_covers(strip, 0, {1, 1}));
    EXPECT_FALSE(picture_covers(strip, 0, {3, 1}));
    EXPECT_FALSE(picture_covers(strip, 0, {1, 3}));
    EXPECT_TRUE(picture_covers(strip, 1, {1, 1}));
    EXPECT_FALSE(picture_covers(strip, 1, {4, 1}));
    // -0.1 must not be rounded towards zero, for that would land on pixel 0, which is opaque.
    EXPECT_FALSE(picture_covers(strip, 0, {-0.1, 1}));
    EXPECT_FALSE(picture_covers({}, 0, {}));
    const Placement shrunk{50, 50, 0, 0}; // a plant that has been cut
    EXPECT_FALSE(picture_covers(strip, 0, shrunk.from_room({50, 50})));
}

/// Our own reader handles everything that libpng may write: five ways to store a row, of which it takes the shortest.
TEST(PictureTest, EveryPixelComesBackAsItWasWritten) {
    constexpr int width = 61, height = 120;
    std::mt19937 random(7);
    std::vector<std::uint8_t> pixels;
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width * 4; ++x) {
            // The patterns differ in how a byte relates to its left and upper neighbours, so that
            // one way of storing rows cannot suit them all. They change after 8 rows, and row 40
            // begins the round again.
            const int ways[] = {int(random()), x * x, y * y * 7, x * y + int(random() % 3), 20 * (x / 16) + 9 * y};
            pixels.push_back(std::uint8_t(ways[y / 8 % 5]));
        }
    const std::string file = write_png(width, height, pixels);
    const auto read = read_plain_png(file);
    ASSERT_TRUE(read);
    EXPECT_EQ(read->bytes, pixels);
    EXPECT_FALSE(read_plain_png(file.substr(0, file.size() / 2)));
}

TEST(PictureTest, DamagedFilesCostOneLine) {
    ScratchContent content;
    const std::string good = write_png(8, 8, std::vector<std::uint8_t>(8 * 8 * 4, 255));
    std::string huge = good;
    // The width stands at byte 16, behind the signature, the chunk's length and its type.
    huge.replace(16, 4, {0, 0, 0x20, 1}); // 8193 pixels wide
    const std::pair<const char*, std::string> files[] = {
        {"empty.png", ""},
        {"text.png", "This is no picture."},
        {"head.png", good.substr(0, 20)},
        {"huge.png", huge},
        {"density.png", png_with("density 0", 8, 8)},
        {"density2.png", png_with("density much", 8, 8)},
        {"frames.png", png_with("density 1 frames 9", 8, 8)},
        {"frames2.png", png_with("density 1 frames -1", 8, 8)},
    };
    for (const auto& [name, bytes] : files) {
        content.put(name, bytes);
        content.faults.clear();
        EXPECT_FALSE(load_picture(name)) << name;
        // The second try fails as well but adds no fault: the count below covers both calls and is
        // still 1.
        EXPECT_FALSE(load_picture(name)) << name;
        EXPECT_EQ(content.faults.size(), 1u) << name;
    }
    EXPECT_FALSE(load_picture("missing.png"));
    EXPECT_FALSE(load_picture("../secret.png"));
}

struct DrawnPictureTest : testing::Test {
    void SetUp() override { ASSERT_TRUE(graphics::open_off_screen()); }
    void TearDown() override { graphics::close(); }

    // The page is made before SetUp opens the graphics and goes after TearDown has closed them, so
    // it has to exist without them at both ends.
    Surface page{40, 40};
    void draw(const Picture& picture) {
        page.clear();
        const TargetScope into(page);
        draw_stretched(picture, 0, {0, 0, 40, 40});
    }
};

TEST_F(DrawnPictureTest, CutPixelsGiveAStandIn) {
    ScratchContent content;
    std::string file = png_with("density 2", 64, 64);
    // The closing chunk takes the last 12 bytes, so a cut of 60 reaches into the pixel data but
    // leaves the header and the text whole. The size is therefore still known: 64 / 2 = 32.
    content.put("cut.png", file.substr(0, file.size() - 60));
    const Picture cut = load_picture("cut.png");
    EXPECT_EQ(cut.width(), 32);
    draw(cut);
    EXPECT_GT(page.read({20, 20, 21, 21})[3], 0);
    EXPECT_TRUE(picture_covers(cut, 0, {}));
    EXPECT_EQ(content.faults.size(), 1u);
}

TEST_F(DrawnPictureTest, PicturesOutliveTheGraphics) {
    const std::size_t before = graphics::texture_bytes();
    Picture made = picture_from_png(write_png(30, 30, std::vector<std::uint8_t>(30 * 30 * 4, 255)));
    draw(made);
    EXPECT_GT(graphics::texture_bytes(), before + 30 * 30 * 4);
    graphics::close();
    draw(made); // nothing happens
    ASSERT_TRUE(graphics::open_off_screen());
    // A texture made under the old graphics is of no use here, so the picture must be able to fill
    // a new one by itself.
    draw(made);
    EXPECT_EQ(page.read({20, 20, 21, 21})[3], 255);
    const std::size_t held = graphics::texture_bytes();
    made = {};
    EXPECT_LT(graphics::texture_bytes(), held);
}

/// Bytes are flipped and ends cut off: nothing may crash, and anything that opens can be drawn and touched.
TEST_F(DrawnPictureTest, NoDamageCrashes) {
    ScratchContent content;
    std::mt19937 random(7);
    std::vector<std::uint8_t> pixels(24 * 16 * 4);
    for (auto& byte : pixels) byte = std::uint8_t(random());
    const std::string good = png_with("density 2 origin 3 4 frames 3", 24, 16, pixels);
    for (int run = 0; run < 600; ++run) {
        std::string bad = good;
        // One to four bytes are hit. The header ends at byte 33 and the text chunk at 84, so the
        // first 90 bytes hold both.
        for (unsigned n = random() % 4 + 1; n > 0; --n) // half of them in the header and the text
            bad[random() % (n % 2 ? 90 : bad.size())] = char(random());
        if (run % 3 == 0) bad.resize(random() % bad.size());
        const Picture picture = picture_from_png(bad);
        draw(picture);
        // The file has 3 frames, and numbers from 0 to 4 also ask for some beyond the last. The
        // picture may be empty too.
        picture_covers(picture, int(random() % 5), {1, 1});
    }
}

// --- texts ------------------------------------------------------------------------------------------------------

struct Script {
    const char *language, *text;
    bool leftward = false;
};
std::ostream& operator<<(std::ostream& out, const Script& script) { return out << script.language; }

struct TextTest : testing::TestWithParam<Script> {};

TEST_P(TextTest, IsWrappedIntoItsLine) {
    TextStyle style{.size = 20, .language = GetParam().language};
    const Picture line = text_picture(GetParam().text, style);
    // A limit of 0.6 of the width needs two lines, as 1 / 0.6 is about 1.7; the height must
    // therefore lie between 1.5 and 2.5 of one line.
    style.widest_line = line.width() * 0.6;
    const Picture wrapped = text_picture(GetParam().text, style);
    EXPECT_LE(wrapped.width(), style.widest_line + 5); // the width of the pen comes on top
    EXPECT_GT(wrapped.height(), line.height() * 1.5);
    EXPECT_LT(wrapped.height(), line.height() * 2.5);
    EXPECT_NEAR(wrapped.origin().x, wrapped.width() / 2, 1);
}

/// Text starts on the side where its script does: full stops at the end are on the other side, low on the line.
TEST_P(TextTest, RunsTheWayOfItsScript) {
    const Picture text =
        text_picture(std::string(GetParam().text) + ".......", {.size = 40, .language = GetParam().language});
    // Counts covered points in a strip above the full stops, on a grid of half units: 40 units
    // across and 12 high are 80 x 24 points. An end where it finds none is the end with the dots.
    const auto ink = [&](double from, double to) {
        int count = 0;
        for (double x = from; x < to; x += 0.5)
            for (double y = -12; y < 0; y += 0.5) count += picture_covers(text, 0, {x, y});
        return count;
    };
    const double end = text.width() / 2;
    EXPECT_EQ(ink(-end, -end + 40) == 0, GetParam().leftward);
    EXPECT_EQ(ink(end - 40, end) == 0, !GetParam().leftward);
}

INSTANTIATE_TEST_SUITE_P(Scripts, TextTest,
                         testing::Values(Script{"en", "Install our games"}, Script{"ar", "ثبّت ألعابنا واحصل", true},
                                         Script{"fa", "بازی‌های ما را نصب کنید", true},
                                         Script{"hi", "हमारे खेल इंस्टॉल करें"}, Script{"th", "ติดตั้งเกมของเราแล้ว"},
                                         Script{"zh", "安装我们的游戏每个游戏"}),
                         [](const auto& script) { return std::string(script.param.language); });

TEST(TextStyleTest, AWordIsNeverBroken) {
    TextStyle style{.size = 20};
    const double wide = text_picture("Datenschutz", style).width();
    // One word offers no place for a break, so it is made smaller until it fits: half as wide and
    // about half as high.
    style.widest_line = wide / 2;
    const Picture small = text_picture("Datenschutz", style);
    EXPECT_NEAR(small.width(), wide / 2, 3);
    EXPECT_LT(small.height(), 20); // one line
}

TEST(TextStyleTest, KeepsTheBreaksOfTheText) {
    const double line = text_picture("Lainnya").height();
    EXPECT_GT(text_picture("Permainan\nlainnya").height(), line * 1.5);
    EXPECT_FALSE(text_picture(""));
    EXPECT_FALSE(text_picture(" "));
    EXPECT_TRUE(text_picture("\xff\xfe broken")); // bytes that are not text
}
}
