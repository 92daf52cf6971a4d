// Saves survive a crash at any moment, and no name leads out of the three root folders.
#include "engine/app.h"
#include "engine/system/claim.h"
#include "engine/system/files.h"
#include "engine/system/log.h"

#include <chrono>
#include <csignal>
#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>
#include <random>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

namespace fs = std::filesystem;

namespace {
struct FilesTest : testing::Test {
    std::string root = fs::temp_directory_path() / ("tollivane-files-" + std::to_string(::getpid()));

    void SetUp() override {
        put("content/ui/home.png", "shipped");
        put("content/ui/next.png", "shipped");
        put("packs/ui/home.png", "from a pack");
        put("packs/ui/more.png", "from a pack");
        put("secret", "not ours");
        files::set_roots({root + "/content", root + "/packs", root + "/saves"});
    }
    void TearDown() override { fs::remove_all(root); }
    void put(const std::string& name, const std::string& text) {
        fs::create_directories(fs::path(root + "/" + name).parent_path());
        std::ofstream(root + "/" + name) << text;
    }
};

TEST_F(FilesTest, PacksAddToTheContentAndReplaceNothing) {
    EXPECT_EQ(files::read("ui/home.png"), "shipped");
    EXPECT_EQ(files::read("ui/more.png"), "from a pack");
    EXPECT_EQ(files::list("ui"), (std::vector<std::string>{"home.png", "more.png", "next.png"}));
    EXPECT_FALSE(files::read("ui"));
    EXPECT_FALSE(files::exists("ui/none.png"));
}

TEST_F(FilesTest, TheContentIsFoundBesideTheProgramOrWhereItWasInstalled) {
    ::setenv("XDG_DATA_DIRS", (root + "/none:" + root + "/share").c_str(), 1);
    EXPECT_EQ(files::find_content(root, "farm"), fs::canonical(root + "/content"));
    EXPECT_EQ(files::find_content(root + "/bin", "farm"), "");
    put("share/games/farm/content/curves.json", "{}");
    EXPECT_EQ(files::find_content(root + "/elsewhere", "farm"), fs::canonical(root + "/share/games/farm/content"));
    ::unsetenv("XDG_DATA_DIRS");
}

TEST_F(FilesTest, NoNameLeadsOut) {
    for (const char* name : {"../secret", "ui/../../secret", "/etc/passwd", "", "a\\b", "a\nb", ".."}) {
        EXPECT_FALSE(files::is_safe_name(name)) << name;
        EXPECT_FALSE(files::read(name)) << name;
        EXPECT_FALSE(files::write_save(name, "x")) << name;
    }
    EXPECT_TRUE(files::is_safe_name("a..b/c.txt"));
    EXPECT_EQ(files::read_save("../secret"), std::nullopt);
}

TEST_F(FilesTest, ThePreviousCopyIsKept) {
    ASSERT_TRUE(files::write_save("star/stars.dat", "1"));
    EXPECT_FALSE(files::read_previous_save("star/stars.dat"));
    ASSERT_TRUE(files::write_save("star/stars.dat", "2"));
    EXPECT_EQ(files::read_save("star/stars.dat"), "2");
    EXPECT_EQ(files::read_previous_save("star/stars.dat"), "1");
    files::set_save_aside("star/stars.dat");
    EXPECT_FALSE(files::save_exists("star/stars.dat"));
    EXPECT_EQ(files::read_previous_save("star/stars.dat"), "1");
    files::delete_save("star/stars.dat");
    EXPECT_FALSE(files::read_previous_save("star/stars.dat"));
}

TEST_F(FilesTest, ASaveCostsNoFrameAndKeepsItsPlace) {
    using namespace std::chrono;
    const auto begin = steady_clock::now();
    for (int i = 0; i < 50; ++i) {
        files::write_save("deck", std::to_string(i));
        files::write_save("rewards", std::to_string(i));
        EXPECT_EQ(files::read_save("deck"), std::to_string(i));
    }
    EXPECT_LT(steady_clock::now() - begin, 50ms);
    files::delete_save("deck");
    EXPECT_FALSE(files::save_exists("deck"));
    EXPECT_FALSE(files::read_save("deck"));
    files::finish_saves();
    EXPECT_FALSE(fs::exists(root + "/saves/deck"));
    EXPECT_EQ(files::read_save("rewards"), "49");
}

TEST_F(FilesTest, AFullDiskLosesNothingWhileTheGameRuns) {
    const int faults = log_book::faults();
    files::write_save("page.png", "white");
    files::finish_saves();
    const std::string draft = root + "/saves/page.png.new";
    fs::create_symlink("/dev/full", draft);
    files::write_save("page.png", "red");
    while (log_book::faults() == faults) ::usleep(100); // another thread finds the disk full
    EXPECT_FALSE(fs::is_symlink(draft));
    EXPECT_EQ(files::read_save("page.png"), "red");
    files::finish_saves(); // there is room again by now
    std::ifstream file(root + "/saves/page.png");
    EXPECT_EQ(std::string(std::istreambuf_iterator(file), {}), "red");
}

TEST_F(FilesTest, OnAFullDiskNoSaveOvertakesAnother) {
    const auto on_disk = [&](const std::string& name) {
        std::ifstream file(root + "/saves/" + name);
        return std::string(std::istreambuf_iterator(file), {});
    };
    files::write_save("cards", "none");
    files::write_save("fish", "swims");
    files::finish_saves();

    rlimit usual{};
    ::getrlimit(RLIMIT_FSIZE, &usual);
    const rlimit full{1 << 20, usual.rlim_max}; // there is room for short texts only
    const std::string cards(2 << 20, 'a');
    std::signal(SIGXFSZ, SIG_IGN);
    ::setrlimit(RLIMIT_FSIZE, &full);
    files::write_save("cards", cards);
    files::write_save("fish", "eaten");
    files::finish_saves();
    files::write_save("stars", "3");
    files::finish_saves();
    EXPECT_EQ(on_disk("fish"), "swims") << "or the fish would be gone, and its card with it";
    EXPECT_EQ(on_disk("stars"), "");
    EXPECT_EQ(files::read_save("fish"), "eaten");

    ::setrlimit(RLIMIT_FSIZE, &usual);
    files::finish_saves();
    EXPECT_TRUE(on_disk("cards") == cards);
    EXPECT_EQ(on_disk("fish") + on_disk("stars"), "eaten3");
}

TEST_F(FilesTest, AFileOfSomebodyElseHoldsUpNoOther) {
    fs::create_directories(root + "/saves/cards"); // where the file should be
    files::write_save("cards", "one");
    files::write_save("fish", "eaten");
    files::finish_saves();
    EXPECT_TRUE(fs::exists(root + "/saves/fish"));
    EXPECT_EQ(files::read_save("cards"), "one");
}

TEST_F(FilesTest, TwoProgramsNeverShareAFolder) {
    const std::string home = root + "/home", ready = root + "/ready";
    const pid_t first = ::fork();
    if (first == 0) {
        claim::take(home);
        for (std::ofstream{ready};; ::usleep(1000)) claim::somebody_asked();
    }
    while (!fs::exists(ready)) ::usleep(1000);
    EXPECT_EQ(claim::take(home), claim::Owner::one_that_came);
    ::kill(first, SIGKILL);
    ::waitpid(first, nullptr, 0);
    EXPECT_EQ(claim::take(home), claim::Owner::us) << "a killed game keeps nobody out";
    EXPECT_FALSE(claim::somebody_asked());
}

TEST_F(FilesTest, AFolderThatComesLateBelongsToTheQuicker) {
    const std::string disk = root + "/disk", home = disk + "/home", started = root + "/started",
                      ready = root + "/ready";
    std::ofstream{disk}; // no folder can be made inside a file
    files::set_roots({"", "", home + "/saves"});
    files::finish_saves();
    const pid_t slower = ::fork();
    if (slower == 0) {
        claim::take(home);
        for (std::ofstream{started}; !fs::exists(ready);) ::usleep(1000);
        claim::take_late();
        files::write_save("stars", "2");
        files::write_save("cards", "2");
        files::finish_saves();
        files::log_line("events.log", "2", 100);
        ::_exit(claim::is_lost() && files::read_save("stars") == "2" ? 0 : 1);
    }
    while (!fs::exists(started)) ::usleep(1000);
    EXPECT_EQ(claim::take(home), claim::Owner::us);
    fs::remove(disk);
    files::write_save("stars", "1");
    files::finish_saves();
    EXPECT_FALSE(fs::exists(disk)) << "it is nobody's yet";
    claim::take_late();
    files::finish_saves();
    std::ofstream{ready};
    int result = -1;
    ::waitpid(slower, &result, 0);
    EXPECT_EQ(result, 0) << "it plays on, and forgets nothing until it ends";
    EXPECT_EQ(files::read_save("stars"), "1");
    EXPECT_EQ(std::distance(fs::directory_iterator(home + "/saves"), {}), 1);
}

TEST_F(FilesTest, ALockThatCannotBeOpenedKeepsNobodyFromSaving) {
    const std::string home = root + "/home";
    fs::create_directories(home + "/in_use"); // no file, as if it were somebody else's
    files::set_roots({"", "", home + "/saves"});
    EXPECT_EQ(claim::take(home), claim::Owner::us);
    files::write_save("stars", "1");
    files::finish_saves();
    EXPECT_TRUE(fs::exists(home + "/saves/stars"));
}

TEST_F(FilesTest, ASecondStartFollowsNoLink) {
    const std::string home = root + "/home", ready = root + "/ready";
    const pid_t first = ::fork();
    if (first == 0) {
        claim::take(home);
        std::ofstream{ready};
        while (!fs::is_symlink(home + "/asked_for")) ::usleep(1000);
        ::sleep(1); // it ends while the second one waits for an answer
        ::_exit(0);
    }
    while (!fs::exists(ready)) ::usleep(1000);
    fs::create_symlink(root + "/secret", home + "/asked_for");
    claim::take(home);
    ::waitpid(first, nullptr, 0);
    EXPECT_GT(fs::file_size(root + "/secret"), 0u);
}

TEST_F(FilesTest, WithoutAHomeSavesLastAsLongAsTheGame) {
    ::setenv("XDG_DATA_HOME", (root + "/secret/home").c_str(), 1); // no folder can be made inside a file
    const std::string home = app::save_folder("a game");
    ::unsetenv("XDG_DATA_HOME");
    EXPECT_TRUE(home.starts_with("/")) << "never where the game was started from";
    files::set_roots({"", "", home + "/saves"});
    EXPECT_TRUE(files::write_save("stars", "3"));
    files::finish_saves();
    EXPECT_EQ(files::read_save("stars"), "3");
}

TEST_F(FilesTest, AKillLeavesOneWholeText) {
    const std::string texts[] = {std::string(300'000, 'a'), std::string(200'000, 'b')};
    ASSERT_TRUE(files::write_save("s.dat", texts[0]));
    files::finish_saves();
    std::mt19937 random(7);
    for (int round = 0; round < 40; ++round) {
        const pid_t child = ::fork();
        if (child == 0)
            for (int i = 0;; ++i) files::write_save("s.dat", texts[i % 2]);
        const auto before = files::read_save("s.dat");
        while (files::read_save("s.dat") == before) ::usleep(100);
        ::usleep(random() % 5000);
        ::kill(child, SIGKILL);
        ::waitpid(child, nullptr, 0);
        for (const auto& found : {files::read_save("s.dat"), files::read_previous_save("s.dat")})
            ASSERT_TRUE(!found || *found == texts[0] || *found == texts[1]) << "torn";
        ASSERT_TRUE(files::save_exists("s.dat"));
    }
}

TEST(LogTest, AFaultCountsOnceARoom) {
    std::vector<std::string> lines;
    auto before = log_book::listen([&](std::string_view line, bool fault) {
        if (fault) lines.emplace_back(line);
    });
    const int faults = log_book::faults();
    log_book::fault("no\ncow");
    log_book::fault("no\ncow");
    log_book::new_page();
    log_book::fault("no\ncow");
    log_book::listen(std::move(before));
    EXPECT_EQ(log_book::faults() - faults, 2);
    EXPECT_EQ(lines, (std::vector<std::string>{"no cow", "no cow"}));
}
}
