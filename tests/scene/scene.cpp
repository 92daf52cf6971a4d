// One room with a little of everything that the engine draws, seen as a player sees it.
#include "headless.h"

#include "engine/graphics/draw.h"
#include "engine/world/input.h"
#include "engine/world/world.h"

#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>
#include <iterator>

namespace {
const Color finger_colors[] = {0xe53935, 0xfb8c00, 0xfdd835, 0x43a047, 0x1e88e5};

struct obj_backdrop : Object<obj_backdrop> {
    void draw() const override {
        draw_box(camera(), {0xbfe3f5});
        draw_box({0, 330, 1024, 575}, {0x9ccf62});
    }
};

/// Walks back and forth.
struct obj_walker : Object<obj_walker> {
    void create() override {
        set_picture(load_picture("sprites/spr_cow_mini3_cow_front.json"));
        skeleton().play("Walk");
        speed = 2;
        direction = 180;
    }
    void step() override {
        if (x < 250 || x > 800) speed = -speed;
        xscale = speed > 0 ? 1 : -1;
        depth = -y;
    }
};

/// Paints wherever there are fingers, each in its own colour.
struct obj_paper : Object<obj_paper> {
    mutable Surface paper{400, 150, 2};

    void end_step() override {
        TargetScope target(paper, {x, y});
        for (int i = 0; i < input::most_fingers; ++i)
            if (input::finger(i).down) draw_disk(input::in_room(input::finger(i)), 14, {finger_colors[i]});
    }
    void draw() const override {
        draw_box({x, y, x + 400, y + 150}, {white});
        draw_picture(paper.picture(), 0, {x, y});
    }
};

struct obj_greetings : Object<obj_greetings> {
    struct Greeting {
        const char *text, *language;
    };
    static constexpr Greeting greetings[] = {{"مرحبا أيتها البقرة", "ar"},
                                             {"नमस्ते गाय, क्या हाल है", "hi"},
                                             {"สวัสดีเจ้าวัว กินหญ้าไหม", "th"},
                                             {"你好，奶牛！", "zh"}};
    std::vector<Picture> lines;

    void create() override {
        for (const auto& [text, language] : greetings)
            lines.push_back(text_picture(
                text, {.size = 36, .outline = 3, .outline_color = 0x37474f, .widest_line = 230, .language = language}));
    }
    void draw_screen() const override {
        double at = 130;
        for (const Picture& line : lines) draw_picture(line, 0, {at, 80}), at += 255;
    }
};

const Room rm_scene{"rm_scene", [] {
                        set_camera({0, 0, 1024, 575});
                        create<obj_backdrop>(0, 0, 1);
                        create<obj_greetings>(0, 0);
                        create<obj_paper>(312, 400);
                        create<obj_walker>(700, 380);
                    }};
const Room rm_elsewhere{"rm_elsewhere", [] { create<obj_backdrop>(0, 0); }};

/// The screen as one number. The picture is kept under build/ for anybody who wants to see it.
std::size_t shown(Headless& player, const std::string& name) {
    std::filesystem::create_directories("build/scene");
    const std::string path = "build/scene/" + name + ".png";
    player.save_picture(path);
    std::ifstream file(path, std::ios::binary);
    return std::hash<std::string>()({std::istreambuf_iterator<char>(file), {}});
}

struct SceneTest : testing::Test {
    Headless player{{.pictures = true}};
    void SetUp() override { player.go_to("rm_scene"); }
    void TearDown() override { EXPECT_EQ(player.faults(), 0); }
};

TEST_F(SceneTest, AHeldRoomGoesOnAsIfNothingHadBeen) {
    player.steps(101);
    const auto undisturbed = shown(player, "walking");
    restart_room();
    player.steps(1 + 100);
    EXPECT_NE(shown(player, "a_step_before"), undisturbed);
    hold_and_go_to_room(rm_elsewhere); // happens after its 101st step
    player.steps(50);
    EXPECT_EQ(count<obj_walker>(), 0);
    shown(player, "elsewhere");
    go_to_room(rm_scene);
    player.steps();
    EXPECT_EQ(shown(player, "resumed"), undisturbed);
}

TEST_F(SceneTest, FiveFingersPaintAtOnce) {
    const auto place = [](int finger, double y) { return Point{352.0 + finger * 80, y}; };
    for (int i = 0; i < 5; ++i) player.press(place(i, 420), i);
    player.steps();
    for (int n = 1; n <= 12; ++n) {
        for (int i = 0; i < 5; ++i) player.press(place(i, 420 + n * 8), i);
        player.steps();
    }
    for (int i = 0; i < 5; ++i) player.release(i);
    player.steps();
    shown(player, "fingers");

    const Surface& paper = first<obj_paper>()->paper;
    for (int i = 0; i < 5; ++i) {
        const Point middle = place(i, 470) - Point{312, 400};
        const auto pixel = paper.read(Box::around(middle, 0.5, 0.5));
        ASSERT_EQ(pixel.size(), 4u);
        EXPECT_NEAR(pixel[0], finger_colors[i].red, 2) << "finger " << i;
        EXPECT_NEAR(pixel[1], finger_colors[i].green, 2) << "finger " << i;
        EXPECT_NEAR(pixel[2], finger_colors[i].blue, 2) << "finger " << i;
        EXPECT_EQ(pixel[3], 255);
        EXPECT_EQ(paper.read(Box::around(middle + Point{35, 0}, 0.5, 0.5))[3], 0) << "between the fingers";
    }
}

TEST_F(SceneTest, EveryScriptHasItsLetters) {
    // A letter that no font has becomes a box with its number: wide, and the same size for all.
    for (const Picture& line : first<obj_greetings>()->lines) {
        EXPECT_GT(line.width(), 100);
        EXPECT_LT(line.width(), 250);
        EXPECT_GT(line.height(), 36);
    }
}
}
