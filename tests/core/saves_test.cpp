// Saves survive a kill at any moment, and damaged files cost no more than they must.
#include "core/animals.h"
#include "core/events.h"
#include "core/records.h"
#include "core/settings.h"
#include "headless.h"

#include <gtest/gtest.h>

#include <csignal>
#include <sys/wait.h>
#include <unistd.h>

namespace {
constexpr double hour = 1.0 / 24;

TEST(Saves, SurviveAKillAtAnyMoment) {
    Headless game;
    startup_set();
    global::setting.set("filler", std::string(20000, 'x'));
    files::finish_saves();
    double last = 0;
    for (int kills = 0; kills < 25; ++kills) {
        const pid_t child = fork();
        if (child == 0) {
            for (double n = last + 1;; ++n) global::setting.set("number", n);
        }
        Json found;
        while (load_struct(found, "settings.dat") && found["number"].number() <= last) usleep(200);
        usleep(170 * kills);
        kill(child, SIGKILL);
        waitpid(child, nullptr, 0);

        ASSERT_TRUE(load_struct(found, "settings.dat")) << "after kill " << kills;
        EXPECT_GT(found["number"].number(), last);
        EXPECT_TRUE(found["progress"].is_fields());
        last = found["number"].number();
    }
}

TEST(Saves, KeepWhatCanBeSavedOfAFile) {
    struct Case {
        std::string_view stored;
        int stars;
    };
    const Case cases[] = {
        {R"({"current_stars":7})", 7},
        {R"({"current_stars":7,"file_name":"settings.dat"})", 7},
        {R"({"current_stars":-3})", 0},
        {R"({"current_stars":1e300})", 0},
        {R"({"current_stars":"many"})", 0},
        {R"({"current_stars":)", 0},
        {"[7]", 0},
        {"", 0},
    };
    for (const Case& c : cases) {
        Headless game;
        files::write_save("stars_struct.map", c.stored);
        Record<Stars> stars("stars_struct.map");
        stars.load();
        EXPECT_EQ(stars.data.current_stars, c.stars) << c.stored;
        stars.save();
        EXPECT_FALSE(files::save_exists("settings.dat")) << "a record writes its own file only";
    }
}

TEST(Saves, APreviousCopyComesBeforeTheDefaults) {
    for (const std::string_view damaged : {"{cut", "", "{}", "[]", "0", "null", R"({"other":1})"}) {
        Headless game;
        Record<Stars> stars("stars_struct.map");
        stars.data.current_stars = 5;
        stars.save();
        startup_set();
        global::setting.set("lang", "de");
        files::finish_saves();

        files::write_save("stars_struct.map", damaged);
        stars.data = {};
        EXPECT_TRUE(stars.load()) << damaged;
        EXPECT_EQ(stars.data.current_stars, 5) << damaged;
        files::write_save("settings.dat", damaged);
        startup_set();
        EXPECT_EQ(global::setting.text("lang"), "de") << damaged;
    }
}

TEST(Settings, BeginCountAndForgetAfterAnHour) {
    Headless game;
    const double begin = device::now();
    startup_set();
    EXPECT_EQ(global::start, 1);
    EXPECT_EQ(global::setting.text("lang"), "XX");
    global::setting.set("progress", "g2", 1);
    global::setting.set("action", "g2", 1);

    device::set_now(begin + 0.98 * hour);
    startup_set();
    EXPECT_EQ(global::start, 2);
    EXPECT_TRUE(is_done(*get_stc_by_animal_name("cow")));

    device::set_now(begin + 2 * hour);
    startup_set();
    EXPECT_FALSE(is_done(*get_stc_by_animal_name("cow")));
    EXPECT_TRUE(global::setting.flag("action", "g2")) << "its film was seen all the same";
}

TEST(Settings, MendWhatAFileLacks) {
    for (const std::string_view stored :
         {R"({"start":4,"last_launch":1})", R"({"start":"x","last_launch":1,"progress":5,"lang":3,"sound":"loud"})",
          "{", R"([1,2])"}) {
        Headless game;
        files::write_save("settings.dat", stored);
        startup_set();
        EXPECT_GE(global::start, 1);
        EXPECT_TRUE(global::sound);
        EXPECT_EQ(global::locale, "en");
        EXPECT_FALSE(is_done(*get_stc_by_animal_id(22)));
    }
}

TEST(Settings, AskForALanguageWhenOneMustBeChosen) {
    struct Case {
        std::string_view device, chosen;
        bool pack, asks;
        std::string_view locale;
    };
    const Case cases[] = {
        {"en", "XX", true, false, "en"},   {"ru", "XX", true, true, "en"},  {"zz", "XX", true, true, "en"},
        {"ru", "de", true, false, "de"},   {"ru", "de", false, true, "de"}, {"ru", "en", false, false, "en"},
        {"en", "../x", true, false, "en"},
    };
    for (const Case& c : cases) {
        Headless game({.language = std::string(c.device)});
        startup_set();
        global::setting.set("lang", c.chosen);
        language_pack_present = [&](std::string_view) { return c.pack; };
        startup_set();
        EXPECT_EQ(global::show_lang_sel, c.asks) << c.device << " " << c.chosen;
        EXPECT_EQ(global::locale, c.locale);
        language_pack_present = {};
    }
}

TEST(Animals, GoOnWhereTheyWereLeft) {
    Headless game;
    files::write_save("save_lvl_log.json",
                      R"([{"name":"cow","id_game":2,"end_game":3},{"name":"pig","end_game":99},{"name":"yeti"}])");
    load_continue_log();
    EXPECT_EQ(get_stc_by_animal_name("cow")->end_game, 3);
    EXPECT_EQ(get_stc_by_animal_name("pig")->end_game, 3);
    for (Animal& animal : get_all_stc()) animal.end_game = 1;

    files::write_save("selected_skins/stc_duck", R"({"selected_skin":"skin_duck_0"})");
    files::write_save("selected_skins/stc_dog", R"({"selected_skin":"../../secret"})");
    init_animal_relation();
    EXPECT_EQ(get_stc_by_animal_name("duck")->data.selected_skin, "skin_duck_0");
    EXPECT_EQ(get_stc_by_animal_name("dog")->data.selected_skin, "default");
}
}
