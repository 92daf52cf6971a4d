// Packs arrive whole or not at all, whatever happens on the way and whatever the archive holds.
#include "assets/downloader.h"
#include "assets/pack_job.h"
#include "assets/packs.h"
#include "core/rooms.h"
#include "engine/graphics/picture.h"
#include "engine/sound/sound.h"
#include "engine/system/files.h"
#include "scratch_packs.h"

#include <fstream>
#include <thread>

namespace fs = std::filesystem;

namespace {
// The downloader may work in the first room and must rest in the second; the fixture starts each
// test in the first.
const GameRoom rm_meadow{"rm_meadow", {}, [] {}};
const GameRoom rm_no_packs{"rm_no_packs", {.no_downloads = true}, [] {}};

struct PacksTest : ScratchPacks {
    // start() fills this folder with links but leaves packs.txt out, so a test can write its own
    // there without touching the shipped one.
    const fs::path content = root / "content";
    int request = 0; // the last one of fetch()

    void SetUp() override {
        start({.content = content});
        fs::create_directories(content);
        game->go_to("rm_meadow");
    }
    // Runs the game until the request ends, for at most 2000 steps; if it is not over by then, the
    // result is `running`. The number stays in `request` for tests that ask why it failed.
    PackState fetch(const std::string& pack) {
        request = remote_assets().download(pack);
        game->until([&] { return remote_assets().progress(request).state != PackState::running; }, 2000);
        return remote_assets().progress(request).state;
    }
};

TEST_F(PacksTest, APackArrivesWithTrueProgress) {
    put("games/lama");
    const int request = remote_assets().download("games/lama");
    double before = 0;
    while (remote_assets().progress(request).state == PackState::running) {
        game->steps();
        const PackProgress now = remote_assets().progress(request);
        EXPECT_GE(now.downloaded_size, before);
        EXPECT_LE(now.downloaded_size, now.total_size);
        EXPECT_TRUE(remote_assets().check("games/lama") == (now.state == PackState::complete));
        before = now.downloaded_size;
    }
    // The sizes count bytes of the archive, not of the unpacked files.
    EXPECT_EQ(before, fs::file_size(source / "games/lama.zip"));
    EXPECT_TRUE(files::read("games/lama/mini1/a.png") == large());
    // Picture, sound and marker; the fetched archive itself is gone.
    EXPECT_EQ(files_under(packs), 3);
}

TEST_F(PacksTest, AnInterruptedPackGoesOnWhereItWas) {
    put("games/lama");
    int request = remote_assets().download("games/lama");
    game->steps(5);
    const double came = remote_assets().progress(request).downloaded_size;
    ASSERT_GT(came, 0);
    fs::rename(source, root / "away");
    game->steps(2);
    EXPECT_EQ(remote_assets().progress(request).state, PackState::failed);
    fs::rename(root / "away", source);

    request = remote_assets().download("games/lama");
    game->steps();
    // After a single step there is at least as much as before, so the fetch did not begin again at
    // 0.
    EXPECT_GE(remote_assets().progress(request).downloaded_size, came);
    remote_assets().cancel(request);
    game->steps(50);
    EXPECT_FALSE(remote_assets().check("games/lama"));

    put("games/lama", "2"); // another version has come out by now
    // The part kept from version 1 must not be joined to the rest of this archive. No packs.txt
    // names a version here, so 2 is as good as 1.
    EXPECT_EQ(fetch("games/lama"), PackState::complete);
    EXPECT_TRUE(files::read("games/lama/pack.txt")->starts_with("2\n"));
}

TEST_F(PacksTest, ContentThatIsNotWholeIsNoticed) {
    const fs::path folder = root / "shipped";
    EXPECT_EQ(missing_content(folder), "sizes.txt");
    fs::create_directories(folder);
    // Each line holds the size and then the name, which may contain spaces. "moo" has 3 bytes and
    // "lala" 4, so both fit; shrinking the picture to 1 byte makes it count as missing.
    std::ofstream(folder / "sizes.txt") << "3 cow.png\n4 a tune.ogg\n";
    std::ofstream(folder / "cow.png") << "moo";
    EXPECT_EQ(missing_content(folder), "a tune.ogg");
    std::ofstream(folder / "a tune.ogg") << "lala";
    EXPECT_EQ(missing_content(folder), "");
    fs::resize_file(folder / "cow.png", 1);
    EXPECT_EQ(missing_content(folder), "cow.png");
}

TEST_F(PacksTest, HostileArchivesLeaveNothingBehind) {
    // This pack lives inside the folder of games/a. It is fetched first, so that the failures of
    // games/a can be seen to leave it alone.
    put("games/a/inner");
    std::ofstream(content / "packs.txt") << "games/a 1\ngames/a/inner 1\n";
    ASSERT_EQ(fetch("games/a/inner"), PackState::complete);
    const int before = files_under(root);

    const std::vector<std::pair<std::string, std::vector<PackedFile>>> cases{
        {"leads out", {{"../../x.png", "x"}}},
        {"absolute", {{"/tmp/x.png", "x"}}},
        {"backslash", {{"..\\x.png", "x"}}},
        {"a program", {{"x.so", "x"}}},
        {"a link", {{"x.png", "/etc/passwd", S_IFLNK | 0777}}},
        {"a device", {{"x.png", "", S_IFCHR | 0666}}},
        {"a file as a folder", {{"x.png", "x"}, {"x.png/y.png", "y"}}},
        {"another pack's folder", {{"inner/mini1/a.png", "x"}}},
    };
    for (auto [what, files] : cases) {
        // Every case gets a valid marker, so only the odd entry can be the reason for the failure.
        files.push_back({"pack.txt", "1\n"});
        put("games/a", files);
        EXPECT_EQ(fetch("games/a"), PackState::failed) << what;
        EXPECT_FALSE(remote_assets().progress(request).cannot_write) << what;
        // Removed before counting, as root holds the source folder too.
        fs::remove(source / "games/a.zip");
        EXPECT_EQ(files_under(root), before) << what;
    }
    put("games/a", {{"x.png", "x"}});
    EXPECT_EQ(fetch("games/a"), PackState::failed) << "without its marker";
    put("games/a", "0");
    EXPECT_EQ(fetch("games/a"), PackState::failed) << "for another version of the game";

    put("games/a");
    { // flip a bit in one byte of the picture
        // Opened for reading as well, since writing alone would empty the file. Three bytes are
        // overwritten in place, so the archive keeps its size; the closing brace brings them to
        // the disk before the fetch.
        std::fstream archive(source / "games/a.zip", std::ios::in | std::ios::out | std::ios::binary);
        archive.seekp(1'000'000);
        archive.put(char(large()[999'000] + 1)).put('?').put('!');
    }
    EXPECT_EQ(fetch("games/a"), PackState::failed) << "damaged";
    std::ofstream(source / "games/a.zip") << "no archive at all";
    EXPECT_EQ(fetch("games/a"), PackState::failed);
    // The three files of the inner pack; nothing is left of the failed ones.
    EXPECT_EQ(files_under(packs), 3);
    put("games/a");
    EXPECT_EQ(fetch("games/a"), PackState::complete);
    EXPECT_TRUE(remote_assets().check("games/a/inner"));
}

TEST_F(PacksTest, AFullDiskKeepsItsReserve) {
    put("games/lama");
    const auto job = [&](std::uint64_t reserve) {
        return PackJob({.pack = "games/lama", .source = source, .packs = packs, .reserve = reserve});
    };
    PackJob interrupted = job(0);
    // After four pieces of work only the unfinished archive is on the disk.
    for (int n = 0; n < 4; ++n) interrupted.work();
    EXPECT_EQ(files_under(packs), 1);
    // The reserve leaves 1 MB to use, while the archive takes about 3 MB. The job fails and also
    // clears away the part that the first one left.
    PackJob late = job(fs::space(packs).available - 1'000'000);
    while (late.work()) {}
    EXPECT_EQ(late.state, PackState::failed);
    EXPECT_TRUE(late.no_room);
    EXPECT_EQ(files_under(packs), 0);
}

TEST_F(PacksTest, AFolderThatIsNotOursIsLeftAlone) {
    put("games/lama");
    PackJob theirs({.pack = "games/lama", .source = source, .packs = packs});
    // `theirs` has begun and stays alive, so its unfinished file is still in use.
    theirs.work();
    for (const std::errc reason : {std::errc::device_or_resource_busy, std::errc::no_space_on_device}) {
        // `refusal` hands the job an error to meet. Whichever it is, the job ends without deleting
        // the other one's file.
        PackJob ours({.pack = "games/lama", .source = source, .packs = packs, .refusal = make_error_code(reason)});
        while (ours.work()) {}
        EXPECT_TRUE(ours.no_room || ours.cannot_write);
        EXPECT_EQ(files_under(packs), 1);
    }
}

TEST_F(PacksTest, RoomIsAskedForBeforeAnyFolderIsMade) { // on a full disk that would fail
    put("games/lama");
    const fs::path later = root / "home/packs";
    // A reserve as large as the whole disk can never be met. `later` does not exist, and asking
    // for room must create neither it nor its parent.
    PackJob job({.pack = "games/lama", .source = source, .packs = later, .reserve = fs::space(root).capacity});
    job.work();
    EXPECT_TRUE(job.no_room);
    EXPECT_FALSE(fs::exists(root / "home"));

    // The third word is the number of bytes that the pack needs.
    std::ofstream(content / "packs.txt") << "games/lama 1 " << fs::space(root).capacity << "\n";
    files::set_roots({content, later, files::roots().saves});
    EXPECT_GT(remote_assets().lacking(std::array<std::string_view, 1>{"games/lama"}), 0);
}

TEST_F(PacksTest, AFolderThatTakesNothingIsToldUntilAPackComes) {
    for (const ContentPack& pack : global::for_load()) put(std::string(pack.path), {{"pack.txt", "1\n"}});
    fs::remove_all(packs);
    std::ofstream{packs}; // a file in its place stops root, too
    create<obj_downloader>(0, 0);
    game->steps(600);
    EXPECT_TRUE(cannot_write_packs());
    EXPECT_EQ(room_lacking(), 0);

    fs::remove(packs);
    ASSERT_TRUE(game->until([] { return is_pack_ready("games/lama"); }, 2000));
    EXPECT_FALSE(cannot_write_packs());
}

TEST_F(PacksTest, APackThatWasDamagedLaterIsFetchedAnew) {
    put("games/lama");
    const std::string picture = packs / "games/lama/mini1/a.png";
    // The first two are seen from the files alone. In the last two the game finds out while
    // loading, as the noise is no picture and "tune" is no sound.
    const std::function<void()> damages[] = {
        [&] { fs::remove(picture); },
        [&] { fs::resize_file(picture, 100); },
        [] { load_picture("games/lama/mini1/a.png"); }, // the right size, but filled with noise
        [] { sound::play("games/lama/sounds/b.ogg"); },
    };
    for (const auto& damage : damages) {
        ASSERT_EQ(fetch("games/lama"), PackState::complete);
        damage();
        EXPECT_FALSE(remote_assets().check("games/lama"));
        ASSERT_EQ(fetch("games/lama"), PackState::complete);
        EXPECT_EQ(fs::file_size(picture), large().size());
    }
}

TEST_F(PacksTest, TheDownloaderFetchesAllOneAfterAnother) {
    for (const ContentPack& pack : global::for_load())
        if (pack.path != "games/tesk_2/ox") put(std::string(pack.path), {{"a.png", "x"}, {"pack.txt", "1\n"}});
    auto& downloader = create<obj_downloader>(0, 0);
    std::vector<std::string_view> arrived;
    // The callback refers to a local, so the list has to be cleared before the test ends.
    when_pack_arrives.push_back([&](const ContentPack& pack) { arrived.push_back(pack.path); });

    game->go_to("rm_no_packs");
    game->steps(300);
    EXPECT_FALSE(downloader.resources_loading());
    EXPECT_TRUE(is_pack_ready_for(6)) << "the sheep comes with the game";
    EXPECT_FALSE(is_pack_ready_for(8));

    game->go_to("rm_meadow");
    // The ox is asked for first, though it has no archive yet; the donkey is then the first to
    // arrive.
    EXPECT_EQ(global::resources_name, "games/tesk_2/ox");
    ASSERT_TRUE(game->until([&] { return arrived.size() == 18; }, 3000)) << "one that is missing holds up no other";
    EXPECT_EQ(arrived.front(), "games/tesk_2/donkey");
    EXPECT_TRUE(is_pack_ready_for(8));
    game->steps(2);

    device::change_facts().online = false;
    put("games/tesk_2/ox");
    game->steps(600);
    EXPECT_FALSE(is_pack_ready_for(7));
    device::change_facts().online = true;
    EXPECT_TRUE(game->until([&] { return is_pack_ready_for(7); }, 3000));
    EXPECT_FALSE(downloader.have_not_completed_downloads());
    when_pack_arrives.clear();
}

TEST_F(PacksTest, ANewRequestEndsTheOldOne) {
    put("games/lama");
    put("langs/de");
    const int old = remote_assets().download("games/lama"), young = remote_assets().download("langs/de");
    game->steps(100);
    EXPECT_EQ(remote_assets().progress(old).state, PackState::cancelled);
    EXPECT_EQ(remote_assets().progress(young).state, PackState::complete);
    EXPECT_FALSE(remote_assets().check("games/lama"));
    // Cancelling an old number must not touch the request that replaced it.
    remote_assets().cancel(old);
    EXPECT_EQ(remote_assets().progress(young).state, PackState::complete);
}

TEST_F(PacksTest, AThreadOfItsOwnDoesTheSame) {
    const auto wait_until = [&](auto holds) {
        // The thread works in real time and not by steps, so each round sleeps for 1 ms. After
        // 20000 rounds, which is 20 seconds or more, the wait is given up.
        for (int n = 0; n < 20000 && !holds(); ++n) {
            game->steps();
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        return holds();
    };
    put("games/lama");
    put("games/goat");
    fetch_packs_aside();
    remote_assets().cancel(remote_assets().download("games/lama"));
    const int request = remote_assets().download("games/goat");
    EXPECT_TRUE(wait_until([&] { return remote_assets().progress(request).state == PackState::complete; }));
    EXPECT_TRUE(remote_assets().check("games/goat"));
    EXPECT_FALSE(remote_assets().check("games/lama"));
    fs::rename(source, root / "away");
    EXPECT_TRUE(wait_until([] { return !device::facts().online; })) << "the folder is the connection";
    // Back to working within the steps, which the other tests count on.
    fetch_packs_aside(false);
}
}
