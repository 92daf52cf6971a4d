// A language can be chosen, downloaded and spoken, whatever the connection does in the meantime.
#include "assets/language_error.h"
#include "assets/language_room.h"
#include "assets/music.h"
#include "assets/text_tables.h"
#include "assets/texts.h"
#include "core/events.h"
#include "core/navigation.h"
#include "core/settings.h"
#include "engine/system/files.h"
#include "engine/system/json.h"
#include "scratch_packs.h"

#include <filesystem>
#include <sstream>

namespace fs = std::filesystem;

namespace {
/// A download runs until the test ends it.
struct Slow : PackService {
    PackState state = PackState::running;
    bool no_room = false;
    int number = 0;
    // Nothing counts as present, so a language has to be asked for through download().
    bool check(std::string_view) const override { return false; }
    int download(std::string_view) override { return ++number; }
    PackProgress progress(int request) const override {
        // Older requests look cancelled; only the newest one follows `state`.
        return {request == number ? state : PackState::cancelled, 10, 100, no_room};
    }
    // Without effect: a request that was given up goes on following `state`, so it can still end
    // late.
    void cancel(int) override {}
};

struct LanguagesTest : ScratchPacks {
    // Starts a fresh game with the given device language and goes to the list; `at_start` tells
    // whether the language choice is expected at startup. A test may call it twice, since start()
    // builds everything anew. A failed ASSERT in here leaves only this function, not the test.
    void open(const std::string& device_language, bool at_start) {
        start({.glances = true, .language = device_language});
        startup_set();
        ASSERT_EQ(global::show_lang_sel, at_start);
        create<obj_music_new>(0, 0);
        create<obj_mtPool>(0, 0);
        global::screen_switch_end = true;
        game->go_to("rm_lang");
        game->steps(20);
    }
    void TearDown() override {
        // These globals outlive the game, so the next test would inherit them.
        global::show_all_langs = false;
        global::locale = "en";
        ScratchPacks::TearDown();
    }
    void tap(const Instance& button) {
        game->tap(button.place());
        game->steps(15);
    }
    static obj_btn_lang* button(std::string_view code) {
        for (auto& one : all<obj_btn_lang>())
            if (one.loc == code) return &one;
        return nullptr;
    }
    static obj_btn_retry* choice(obj_btn_retry::State state) {
        for (auto& one : all<obj_btn_retry>())
            if (one.state == state) return &one;
        return nullptr;
    }
    /// The version that this build of the content wants.
    static std::string wanted_version(std::string_view pack) {
        // Words are taken in threes of pack, version and bytes: "langs/de 3 5000" yields "3" for
        // langs/de. A pack that is not listed, or no list at all, yields "1".
        std::istringstream lines(files::read("packs.txt").value_or(""));
        for (std::string known, version, bytes; lines >> known >> version >> bytes;)
            if (known == pack) return version;
        return "1";
    }
    bool chosen(std::string_view code) {
        return game->until([&] { return global::locale == code; }, 3000);
    }
};

TEST_F(LanguagesTest, EachIsChosenFromTheList) {
    open("en", false);
    for (const std::string_view code : global::lang_list) {
        const std::string pack = "langs/" + std::string(code);
        // English comes with the linked content; the others need an archive whose marker bears the
        // wanted version.
        if (code != "en") put(pack, {{"gc_hello.ogg", "x"}, {"pack.txt", wanted_version(pack) + "\n"}});
        game->go_to("rm_lang");
        game->steps(20);
        ASSERT_EQ(count<obj_btn_lang>(), int(global::lang_list.size()));
        ASSERT_TRUE(button(code));
        tap(*button(code));
        ASSERT_TRUE(chosen(code)) << code;
        EXPECT_TRUE(is_language_ready(code));
        EXPECT_EQ(global::setting.text("lang"), code);
    }
    game->go_to("rm_lang");
    game->steps(20);
    EXPECT_EQ(first<obj_btn_lang>()->loc, global::lang_list.back()) << "the present one stands first";
}

TEST_F(LanguagesTest, AFetchThatIsCutOffGoesOnByItself) {
    open("de", true);
    ASSERT_TRUE(exists<obj_load_error>()) << "the device's language was fetched unasked, but there is no such pack yet";
    EXPECT_EQ(count<obj_btn_retry>(), 3);

    // With this overload the archive holds the large picture, so the fetch is still under way
    // after the 15 steps of tap() and can be cut off.
    put("langs/de", wanted_version("langs/de"));
    tap(*choice(obj_btn_retry::retry));
    EXPECT_FALSE(exists<obj_load_error>());
    fs::rename(source, root / "away");
    device::change_facts().online = false;
    game->steps(20);
    ASSERT_TRUE(exists<obj_load_error>());
    game->steps(20 * 60);
    EXPECT_EQ(global::locale, "en");

    // The archives are back before the connection is, so that the next attempt finds the pack.
    fs::rename(root / "away", source);
    device::change_facts().online = true;
    EXPECT_TRUE(chosen("de")) << "nobody has to press anything";
}

TEST_F(LanguagesTest, WhoCannotWaitPlaysEnglishOrChoosesAnother) {
    open("de", true);
    game->steps(20);
    tap(*choice(obj_btn_retry::other_language));
    EXPECT_EQ(first<obj_btn_lang>()->loc, "de");
    tap(*button("fr"));
    game->steps(10);
    ASSERT_TRUE(exists<obj_load_error>());
    EXPECT_EQ(count<obj_btn_retry>(), 0) << "the message first";
    // The buttons appear only after this tap; choice() would yield nullptr before it.
    game->tap({40, 40});
    game->steps();
    tap(*choice(obj_btn_retry::play_english));
    EXPECT_TRUE(chosen("en"));
    EXPECT_EQ(global::setting.text("lang"), "en");
    EXPECT_FALSE(exists<obj_load_error>());
}

TEST_F(LanguagesTest, ALateLanguageIsWelcomeUntilAnotherIsChosen) {
    auto made = std::make_unique<Slow>();
    // Taken before the move: the object itself stays where it is, so the test can steer it while
    // the game uses it.
    Slow& slow = *made;
    set_remote_assets(std::move(made));
    open("de", true);
    // 61 seconds at 60 steps each, one more than the minute after which the waiting ends.
    game->steps(61 * 60);
    ASSERT_TRUE(exists<obj_load_error>()) << "a minute is long enough";
    slow.state = PackState::complete;
    game->steps(2);
    EXPECT_EQ(global::locale, "de");

    // Set back before open(), or the second fetch would be complete at once.
    slow.state = PackState::running;
    open("de", true);
    game->steps(61 * 60);
    tap(*choice(obj_btn_retry::other_language));
    ASSERT_EQ(count<obj_btn_lang>(), int(global::lang_list.size()));
    // The parent has left this request behind, but Slow reports its end all the same; neither a
    // failure nor a success may close the list or change the language.
    for (const PackState late : {PackState::failed, PackState::complete}) {
        slow.state = late;
        game->steps(100);
        EXPECT_EQ(count<obj_btn_lang>(), int(global::lang_list.size())) << "the parent has turned away from it";
        EXPECT_EQ(global::locale, "en");
    }
    set_remote_assets(nullptr);
}

TEST_F(LanguagesTest, ALanguageThatFoundNoRoomComesOnceThereIsSome) {
    auto made = std::make_unique<Slow>();
    Slow& disk = *made;
    set_remote_assets(std::move(made));
    // Set before the tap, so the very first answer is a failure for lack of room.
    disk.state = PackState::failed, disk.no_room = true;
    open("en", false);
    tap(*button("de"));
    game->steps(30 * second);
    EXPECT_TRUE(exists<obj_load_error>()) << "parents need time to make room";
    disk.state = PackState::complete, disk.no_room = false;
    EXPECT_TRUE(chosen("de"));
    set_remote_assets(nullptr);
}

TEST_F(LanguagesTest, ALanguageThatComesJustBeforeTheRetryIsAppliedOnce) {
    auto made = std::make_unique<Slow>();
    Slow& slow = *made;
    set_remote_assets(std::move(made));
    open("de", true);
    // With the switcher a change of room takes time, in which a second change could be asked for.
    create<obj_screan_switcher>(0, 0);
    ASSERT_TRUE(game->until([] { return exists<obj_load_error>(); }, 61 * second));
    game->steps(9 * second - 8); // the retry falls into the time in which the bushes close
    // Compared below: an increase of 1 shows that arrival and retry did not both apply the
    // language, which would give 2.
    const auto before = global::start_language;
    slow.state = PackState::complete;
    game->steps(3 * second);
    EXPECT_EQ(global::start_language, before + 1);
    EXPECT_EQ(current_room()->name, "rm_main_menu");
    set_remote_assets(nullptr);
}

TEST(Texts, AreThereInEveryLanguage) {
    for (const auto& [table, json] : text_tables()) {
        const auto keys = parse_json(json);
        ASSERT_TRUE(keys) << table;
        for (const auto& [key, texts] : keys->fields())
            for (const std::string_view code : global::lang_list)
                EXPECT_FALSE(texts[code].text().empty()) << table << " " << key << " " << code;
    }
    global::locale = "de";
    EXPECT_EQ(myloc("settings"), "Einstellungen");
    // Keys are case-sensitive, and an unknown one yields an empty text.
    EXPECT_EQ(myloc("Settings"), "");
    EXPECT_EQ(scr_daily_rewards_loc("day"), "Tag");
    EXPECT_EQ(t_load(), "Wird geladen ...");
    // An unknown code falls back to English, not to the German set above.
    EXPECT_EQ(t_load("zz"), "Downloading...");
    EXPECT_EQ(t_lang("uk").size, 24);
    EXPECT_EQ(t_lang("").text, "English");
    global::locale = "en";
}
}
