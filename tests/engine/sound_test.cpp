// Sounds keep time with the game, with an audio device and without.
#include "engine/sound/sound.h"
#include "engine/sound/speaker.h"
#include "engine/system/files.h"
#include "engine/system/log.h"

#include <chrono>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>
#include <random>
#include <thread>
#include <unistd.h>

namespace {
void steps(int n) {
    while (n--) sound::step();
}

/// The same rules hold either way; true plays on a device that nobody hears.
struct SoundTest : testing::TestWithParam<bool> {
    void SetUp() override {
        files::set_roots({"tests/engine/files", "", ""});
        if (!GetParam()) return;
        ::setenv("ALSOFT_DRIVERS", "null", 1);
        ASSERT_TRUE(speaker::open());
    }
    // The order matters: a sound that still plays uses its file, and both have to be gone before
    // the device closes.
    void TearDown() override {
        sound::stop_all();
        sound::forget_unused();
        speaker::close();
    }
};
INSTANTIATE_TEST_SUITE_P(Devices, SoundTest, testing::Bool(),
                         [](auto& info) { return info.param ? "Speaker" : "Silence"; });

TEST_P(SoundTest, LastsAsLongAsItsFile) {
    EXPECT_NEAR(sound::length("beep.ogg"), 0.4, 0.001);
    EXPECT_NEAR(sound::length("tune.ogg"), 3, 0.001);
    // 0.4 seconds are 24 steps of a sixtieth, and double pitch needs 12.
    const auto beep = sound::play("beep.ogg"), fast = sound::play("beep.ogg", {.pitch = 2});
    const auto loop = sound::play("tune.ogg", {.loop = true});
    steps(12);
    EXPECT_TRUE(sound::playing(beep));
    EXPECT_NEAR(sound::position(beep), 0.2, 1e-9);
    steps(12);
    EXPECT_FALSE(sound::playing(beep) || sound::playing(fast));
    sound::stop(beep), sound::set_gain(beep, 1), sound::set_pitch({}, 2); // harmless
    steps(200);
    EXPECT_TRUE(sound::playing(loop));
    // 12 + 12 + 200 steps are 3.73 seconds, one round of the tune and 0.73 of the next.
    EXPECT_NEAR(sound::position(loop), 224 / 60.0 - 3, 1e-3);
    sound::set_position(loop, 2.5);
    EXPECT_EQ(sound::position(loop), 2.5);
}

TEST_P(SoundTest, GainGlides) {
    const auto tune = sound::play("tune.ogg", {.gain = 1.5});
    // The glide from 1.5 to 0.5 takes 500 ms or 30 steps, so 15 bring it to the middle. The later
    // 20 go past its end, where it stays at 0.5.
    sound::set_gain(tune, 0.5, 500);
    steps(15);
    EXPECT_NEAR(sound::gain(tune), 1, 1e-9);
    steps(20);
    EXPECT_EQ(sound::gain(tune), 0.5);
}

TEST_P(SoundTest, OneGoesOnWhileAllArePaused) {
    const auto a = sound::play("tune.ogg"), b = sound::play("tune.ogg");
    sound::pause_all();
    sound::resume(b);
    const auto click = sound::play("beep.ogg");
    steps(30);
    EXPECT_TRUE(sound::playing(a));
    EXPECT_EQ(sound::position(a), 0);
    EXPECT_NEAR(sound::position(b), 0.5, 1e-9);
    // The beep has had 0.5 seconds for its 0.4. That it is over shows that it ran, while a paused
    // sound still counts as playing.
    EXPECT_FALSE(sound::playing(click)) << "what begins during the pause plays";
    sound::resume_all();
    steps(30);
    EXPECT_NEAR(sound::position(a), 0.5, 1e-9);
}

TEST_P(SoundTest, AHeldRoomKeepsItsSoundsStill) {
    const auto cow = sound::play("tune.ogg"), music = sound::play("tune.ogg", {.through_rooms = true});
    // Sounds that go through rooms are left out of the freeze.
    const auto frozen = sound::freeze();
    EXPECT_EQ(frozen, std::vector{cow});
    sound::resume_all(); // something in the other room calls this
    steps(30);
    EXPECT_EQ(sound::position(cow), 0);
    EXPECT_NEAR(sound::position(music), 0.5, 1e-9);
    // A frozen sound ignores resume_all and waits for thaw with the list that freeze gave.
    sound::thaw(frozen);
    steps(30);
    EXPECT_NEAR(sound::position(cow), 0.5, 1e-9);
}

TEST(SpeakerTest, StreamsAreHeardToTheirEnd) {
    ::setenv("ALSOFT_DRIVERS", "null", 1);
    ASSERT_TRUE(speaker::open());
    {
        speaker::Voice voice(OggReader::open("tests/engine/files/tune.ogg"), false);
        // 3 seconds at pitch 8 take 0.375. Less than 0.3 would mean that the voice said it was
        // done before its last samples were heard; the wide upper limit leaves room for a slow
        // machine.
        voice.set_pitch(8);
        voice.run(true);
        const auto begun = std::chrono::steady_clock::now();
        while (voice.step()) std::this_thread::sleep_for(std::chrono::milliseconds(5));
        const std::chrono::duration<double> took = std::chrono::steady_clock::now() - begun;
        EXPECT_GT(took.count(), 0.3);
        EXPECT_LT(took.count(), 3);
    }
    speaker::close();
}

TEST(OggTest, DamagedFilesCostOneLine) {
    // The number of the process keeps runs side by side out of each other's folder.
    const std::string folder = std::filesystem::temp_directory_path() / ("tollivane-ogg-" + std::to_string(::getpid()));
    std::filesystem::create_directories(folder);
    files::set_roots({folder, "", ""});
    std::ofstream(folder + "/text.ogg") << "no sound at all";
    const int before = log_book::faults();
    // Six tries on two bad names leave two faults, one for each name.
    for (int i = 0; i < 3; ++i) {
        EXPECT_FALSE(sound::play("text.ogg"));
        EXPECT_FALSE(sound::play("none.ogg"));
    }
    EXPECT_EQ(log_book::faults() - before, 2);

    files::set_roots({"tests/engine/files", "", ""});
    const std::string whole = *files::read("beep.ogg");
    std::mt19937 random(5);
    std::vector<std::int16_t> samples(4096);
    for (int round = 0; round < 1000; ++round) {
        std::string bytes = whole;
        // hits starts at 0 to 7 and counts down through 0, so one to eight bytes are overwritten.
        for (int hits = random() % 8; hits >= 0; --hits) bytes[random() % bytes.size()] = char(random());
        if (random() % 4 == 0) bytes.resize(random() % bytes.size());
        std::ofstream(folder + "/bad.ogg", std::ios::binary) << bytes;
        if (const auto file = OggReader::open(folder + "/bad.ogg")) {
            // A read that does not fill the buffer ends the loop, so a damaged file has to come to
            // an end too. Then the reader must still be able to go back to the middle.
            while (file->read(samples) == samples.size()) {}
            file->seek(file->length / 2);
            file->read(samples);
        }
    }
    std::filesystem::remove_all(folder);
}
}
