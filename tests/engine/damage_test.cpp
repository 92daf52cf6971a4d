// Damaged files cost a line in the log and their own part of the picture, never the game.
#include "engine/graphics/pixels.h"
#include "engine/math/curve.h"
#include "engine/particles/particles.h"
#include "engine/skeleton/skeleton.h"
#include "scratch_content.h"

#include <gtest/gtest.h>
#include <random>

namespace {
constexpr std::string_view fish = R"({
  "size": [100, 80], "origin": [50, 70],
  "bones": [{ "name": "root" }, { "name": "fin", "parent": "root", "x": 9, "turn": 20, "scale": [1, 2] }],
  "slots": [{ "name": "body", "bone": "root", "attachment": "body", "blend": "additive" },
            { "name": "fin", "bone": "fin", "attachment": "mesh", "color": "ff00ff80" }],
  "skins": { "default": {
    "body": { "body": { "region": "body", "turn": 45 }, "hull": { "box": [0, 0, 9, 0, 9, 9] } },
    "fin": { "mesh": { "region": "body", "uv": [0, 0, 1, 0, 1, 1], "triangles": [0, 1, 2],
                       "weights": [[["root", 0, 0, 1]], [["fin", 0, 0, 0.5], ["root", 9, 9, 0.5]], [["fin", 9, 0, 1]]] } } } },
  "aims": [{ "bone": "fin", "target": "root" }],
  "mixes": [{ "from": "swim", "to": "swim", "seconds": 0.2 }],
  "animations": { "swim": { "frames": 20,
    "bones": { "fin": { "turn": [[0, 0, "smooth"], [10, 40, [0.2, 0, 0.8, 1]], [20, 0]], "scale": [[0, 1, 1]] } },
    "slots": { "body": { "attachment": [[0, "hull"], [9, null]], "color": [[0, "ffffffff"]] } },
    "order": [[5, ["fin", "body"]]], "events": [[12, "splash"]] } }
})";
constexpr std::string_view atlas = "density 2\npage fish.png 40 20\nregion body 0 0 30 20 4 0 40 20\n";

/// Plays and draws whatever was loaded.
void use(std::string_view file) {
    Skeleton skeleton(load_picture(file));
    std::vector<SkeletonNews> news;
    for (const auto name : skeleton.animations()) {
        skeleton.play(name);
        for (int i = 0; i < 25; ++i) {
            skeleton.speed = i * 0.4 - 3;
            skeleton.advance(news);
            skeleton.pose();
            skeleton.covers({50, 50, -1, 0.5, 30}, {55, 50});
            skeleton.slots_at({}, {});
        }
    }
}

std::string replaced(std::string text, std::string_view from, std::string_view to) {
    const auto at = text.find(from);
    EXPECT_NE(at, std::string::npos) << from;
    return text.replace(at, from.size(), to);
}

/// The marks, words and numbers of a JSON text or an atlas, each with the blanks that follow it.
std::vector<std::string> words_of(const std::string& text) {
    constexpr std::string_view marks = "[]{}:,", blanks = " \n";
    std::vector<std::string> words;
    for (std::size_t at = 0; at < text.size();) {
        std::size_t end = at + 1;
        if (text[at] == '"')
            end = text.find('"', end) + 1;
        else if (marks.find(text[at]) == marks.npos)
            end = std::min(text.find_first_of("[]{}:, \n", at), text.size());
        end = std::min(text.find_first_not_of(blanks, end), text.size());
        words.push_back(text.substr(at, end - at));
        at = end;
    }
    return words;
}

struct DamageTest : testing::Test {
    ScratchContent content;
    int files = 0;

    std::string put_fish(std::string_view json, std::string_view its_atlas) {
        const std::string name = "fish" + std::to_string(++files);
        content.put(name + ".json", json);
        content.put(name + ".atlas", its_atlas);
        return name + ".json";
    }
    void SetUp() override { content.put("fish.png", write_png(40, 20, std::vector<std::uint8_t>(40 * 20 * 4, 200))); }
};

TEST_F(DamageTest, EachCostsOneLine) {
    use(put_fish(fish, atlas));
    ASSERT_EQ(content.faults, std::vector<std::string>()) << "whole, it is fine";

    const struct {
        const char *from, *to, *tells;
    } damages[] = {
        {R"("parent": "root")", R"("parent": "fin")", "bone 'fin'"}, // its own parent
        {R"("slots": [)", R"("slots": [{ "bone": "nose" },)", "bone 'nose'"},
        {R"("region": "body")", R"("region": "wing")", "region 'wing'"},
        {R"("x": 9)", R"("x": 1e300)", "1e+300"},
        {R"([0, 1, 2])", R"([0, 1, 3])", "mesh"},
        {R"("attachment": "body")", R"("attachment": "bady")", "bady"},
        {R"([[0, "hull"])", R"([[0, "hill"])", "hill"},
        {R"("ff00ff80")", R"("pink")", "pink"},
        {R"([10, 40,)", R"([-10, 40,)", "-10"},
        {R"("smooth")", R"("jumpy")", "jumpy"},
        {R"("splash"]] } })", R"("splash"]] } )", "line"}, // cut short
    };
    for (const auto& [from, to, tells] : damages) {
        content.faults.clear();
        use(put_fish(replaced(std::string(fish), from, to), atlas));
        ASSERT_EQ(content.faults.size(), 1) << to;
        EXPECT_NE(content.faults[0].find(tells), std::string::npos) << content.faults[0];
    }
    for (const auto& [from, to] : {std::pair{"fish.png", "lost.png"}, {"0 0 30 20", "20 0 30 20"}}) {
        content.faults.clear();
        use(put_fish(fish, replaced(std::string(atlas), from, to)));
        ASSERT_FALSE(content.faults.empty());
    }
}

TEST_F(DamageTest, BytesGoneWildNeverCrash) {
    const std::string bubbles = R"({ "bubble": { "picture": "fish.png", "frame": "random", "size": [0.4, 0.9],
        "color": ["ffffff", "aaddff"], "alpha": [0, 1, 0], "life": [4, 6], "speed": 2, "direction": [60, 120],
        "at_death": { "type": "bubble", "count": 2 }, "each_step": { "type": "bubble", "count": -3 } } })";
    const std::string curves =
        R"({ "8": { "name": "move", "channels": [{ "name": "x", "keys": [[0, 0, "in"], [1, 1]] }] } })";
    std::mt19937 random(7);
    // Swaps some words for others, so that most files can still be read but make no sense.
    const auto wild = [&](const std::string& text) {
        const std::vector<std::string> words = words_of(text);
        std::vector<std::string> texts, numbers{"1e300", "-1", "null", "[]", "{}", "\"fin\""};
        for (const auto& word : words)
            if (word[0] == '"')
                texts.push_back(word);
            else if (std::isdigit(word[0]))
                numbers.push_back(word);
        std::string made;
        for (const auto& word : words) {
            const auto& others = word[0] == '"' ? texts : numbers;
            const bool is_mark = std::ispunct(word[0]) && word[0] != '"' && word[0] != '-';
            made += is_mark || random() % 40 ? word : others[random() % others.size()];
        }
        if (random() % 20 == 0)
            made.resize(random() % made.size());
        else if (random() % 20 == 0)
            made[random() % made.size()] = char(random());
        return made;
    };
    for (int i = 0; i < 400; ++i) {
        log_book::new_page();
        use(put_fish(wild(std::string(fish)), i % 2 ? std::string(atlas) : wild(std::string(atlas))));

        const std::string name = "bubbles" + std::to_string(i);
        content.put(name, wild(bubbles));
        Particles particles(name);
        particles.emit("bubble", {5, 5}, 3);
        for (int n = 0; n < 12; ++n) particles.step();

        if (i % 10) continue;
        ScratchContent other;
        other.put("curves.json", wild(curves));
        if (const Curve* curve = find_curve("8"))
            for (const double at : {-1.0, 0.0, 0.5, 1.0}) read(*curve, 0, at);
    }
    EXPECT_GT(content.faults.size(), 100);
}
}
