// JSON comes back as it was written, and hostile text is rejected before it costs anything.
#include "engine/system/json.h"

#include <cmath>
#include <gtest/gtest.h>
#include <limits>
#include <random>

namespace {
TEST(JsonTest, ReadsAndWritesTheSameText) {
    for (const char* text : {R"({"stars":7,"name":"Kuh \"Käthe\"\n","list":[1,2.5,-3,true,null],"none":{},"empty":[]})",
                             "0.1", "-12", "123456789012345", "1e+300", R"("牛")", "[[[]]]"}) {
        const auto value = parse_json(text);
        ASSERT_TRUE(value) << text;
        EXPECT_EQ(value->dump(), text);
    }
}

TEST(JsonTest, EveryNumberComesBack) {
    std::mt19937_64 random(3);
    std::vector<double> numbers{0.1 + 0.2, 5e-324, std::numeric_limits<double>::max(), 1e15 + 0.5, 9007199254740993.0};
    while (numbers.size() < 2000) {
        const double n = std::bit_cast<double>(random());
        if (std::isfinite(n)) numbers.push_back(n);
    }
    for (const double n : numbers) EXPECT_EQ(parse_json(Json(n).dump())->number(), n);
    EXPECT_EQ(Json(std::nan("")).dump(), "null");
}

TEST(JsonTest, WhatIsMissingReadsAsItsDefault) {
    const Json cow = *parse_json(R"({"name":"cow","age":4,"toys":["ball"],"age":5})");
    EXPECT_EQ(cow["age"].number(), 5) << "the last of two";
    EXPECT_EQ(cow.fields().size(), 3u);
    EXPECT_EQ(cow["age"].text("?"), "?");
    EXPECT_EQ(cow["toys"][0].text(), "ball");
    EXPECT_TRUE(cow["toys"][7]["deeper"].is_null());
    EXPECT_EQ(cow["name"].number(3), 3);
}

TEST(JsonTest, RefusesWhatIsNoJsonOrTooMuch) {
    for (const std::string& text :
         {std::string("{"), std::string("1 2"), std::string("[1,]"), std::string("1e999"), std::string("NaN"),
          std::string("\"\xff\""), std::string(65, '['), "\"" + std::string(1 << 20, 'x') + "\"", std::string()}) {
        std::string why;
        EXPECT_FALSE(parse_json(text, {}, &why)) << text.substr(0, 20);
        EXPECT_FALSE(why.empty());
    }
}

TEST(JsonTest, DamagedTextNeverHurts) {
    const std::string sound = R"({"a":[1,2.5e3,{"b":"\u00e4\n"}],"c":{"d":null,"e":[true,false]},"f":"x"})";
    std::mt19937 random(11);
    int read = 0;
    for (int round = 0; round < 20'000; ++round) {
        std::string text = sound;
        for (int hits = 1 + random() % 4; hits > 0; --hits) {
            const std::size_t at = random() % text.size();
            if (random() % 3 == 0)
                text.erase(at, random() % 8);
            else
                text[at] = random() % 2 ? char(random()) : "{}[]\",:0e"[random() % 9];
            if (text.empty()) text = " ";
        }
        const auto value = parse_json(text);
        if (!value) continue;
        ++read;
        EXPECT_EQ(parse_json(value->dump()), value) << text;
    }
    EXPECT_GT(read, 100);
}
}
