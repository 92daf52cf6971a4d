// Every house and every special game does the one right thing when it is tapped, whatever its state.
#include "assets/download_panels.h"
#include "assets/texts.h"
#include "core/dialogs.h"
#include "core/remote.h"
#include "engine/graphics/draw.h"
#include "engine/system/files.h"
#include "framework/help_hand.h"
#include "menu_ground.h"
#include "menus/animal_house.h"
#include "menus/exit/exit_overlay.h"
#include "menus/full_device.h"
#include "menus/main_menu.h"
#include "player.h"

#include <gtest/gtest.h>

namespace {
struct Menu : testing::Test {
    MenuGround game{{.glances = true}};
    void enter() {
        game.go_to("rm_main_menu");
        game.until([] { return !first<obj_screan_switcher>()->swetching(); });
    }
    void TearDown() override { global::new_year = 1; }

    obj_anim_house& house(std::string_view animal) {
        for (auto& one : all<obj_anim_house>())
            if (one.animal->name == animal) return one;
        throw std::runtime_error("no house of " + std::string(animal));
    }
    template <class Panel> bool shows_alone() {
        return count<Panel>() == 1 && count<obj_blur>() == 1 && current_room()->name == "rm_main_menu";
    }
};

TEST_F(Menu, EachHouseLeadsToWhereItsAnimalGoesOn) {
    for (Animal& animal : get_all_stc()) {
        SCOPED_TRACE(animal.name);
        animal.end_game = 2;
        enter();
        game.tap(house(animal.name).place());
        EXPECT_TRUE(game.comes_to("rm_" + std::string(animal.name) + "_game2"));
        EXPECT_EQ(global::current_animal_struct, &animal);
    }
}

TEST_F(Menu, AHouseWithoutItsPackWaitsForItOrTellsOfTheConnection) {
    std::set<std::string, std::less<>> all;
    for (const Animal& animal : get_all_stc()) all.insert(animal.pack_folder);
    game.lose(all);
    for (const Animal& animal : get_all_stc()) {
        if (is_pack_present(animal)) continue;
        SCOPED_TRACE(animal.name);
        enter();
        game.tap(house(animal.name).place());
        ASSERT_TRUE(shows_alone<obj_load_anim>());
        EXPECT_EQ(first<obj_load_anim>()->pack, animal.pack_folder);
        game.tap(house("cow").place()); // next to the panel
        EXPECT_EQ(current_room()->name, "rm_main_menu");
        enter();
        device::change_facts().online = false;
        game.tap(house(animal.name).place());
        EXPECT_TRUE(shows_alone<obj_oops_not_internet>());
        device::change_facts().online = true;
    }
}

TEST_F(Menu, TheWaitLastsAsLongAsAnyPackIsOnItsWay) {
    game.lose({"games/tesk_2/ox", "games/lama"});
    enter();
    ASSERT_EQ(global::resources_name, "games/tesk_2/ox");
    game.tap(house("lama").place());
    game.steps(20 * second);
    EXPECT_TRUE(shows_alone<obj_load_anim>());
    device::change_facts().online = false;
    EXPECT_TRUE(game.until([] { return !is_panel_open(); }, 10 * second)) << "nothing is on its way any more";
}

TEST_F(Menu, AFullDeviceTellsHowMuchRoomIsMissing) {
    game.packs->bytes_lacking = 61e6;
    game.lose({"games/tesk_2/ox", "games/lama"});
    enter();
    game.steps(600);
    room_goto_ext(*find_room("rm_pc_subs"));
    ASSERT_TRUE(game.until([] { return exists<obj_full_device>(); }, 120)) << "parents are told without asking";
    EXPECT_TRUE(global::screen_switch_end) << "and not in front of leaves";
    game.draw();
    for (const bool is_full : {true, false}) {
        game.packs->bytes_lacking = is_full ? 61e6 : 0;
        enter();
        game.tap(house("lama").place());
        EXPECT_EQ(shows_alone<obj_full_device>(), is_full);
        EXPECT_EQ(exists<obj_load_anim>(), !is_full) << "it comes as soon as there is room";
    }
    EXPECT_NE(t_no_room(61e6).find("70 MB"), std::string::npos);
}

TEST_F(Menu, AFolderThatCannotBeWrittenPromisesNoDownload) {
    game.packs->cannot_write = true;
    game.lose({"games/lama"});
    enter();
    game.steps(300);
    game.tap(house("lama").place());
    EXPECT_TRUE(shows_alone<obj_full_device>());
}

TEST_F(Menu, AnAnimalWithoutRoomsKeepsNobodyWaitingForEver) {
    Animal unicorn{"unicorn", 99, 1, true, "games/tesk_2/sheep", {}, 1};
    enter();
    obj_anim_house& home = house("cow");
    home.animal = &unicorn;
    home.is_downloaded = false;
    game.steps();
    game.tap(home.place());
    game.steps(60);
    EXPECT_TRUE(shows_alone<obj_load_anim>());
    EXPECT_TRUE(game.until([] { return !is_panel_open(); }, 60 * 6));
    game.tap(house("pig").place());
    EXPECT_TRUE(game.comes_to("rm_pig_game" + std::to_string(house("pig").animal->end_game)));
}

TEST_F(Menu, EachSpecialGameOpensWhenItsPackIsThere) {
    global::new_year = 2;
    game.steps();
    enter();
    ASSERT_EQ(count<obj_main_menu_item_>(), 6);
    for (int n = 0; n < 6; ++n) {
        enter();
        const MenuGame& item = *nth<obj_main_menu_item_>(n)->game;
        SCOPED_TRACE(item.name);
        make_sure_of_room(std::string(item.room));
        if (!item.pack.empty()) {
            game.lose({std::string(item.pack)});
            game.tap(item.at);
            EXPECT_TRUE(shows_alone<obj_load_anim>());
            game.lose({});
            enter();
        }
        game.tap(item.at);
        game.steps(2);
        EXPECT_EQ(global::create_internet_requierer, item.name != "arhive" && item.name != "gallery");
        EXPECT_TRUE(game.comes_to(item.room));
    }
}

TEST_F(Menu, ItsMusicGoesOnInTheGalleryButNotInTheMuseumOrWithPresents) {
    for (const std::string_view room :
         {"rm_daily_reward_gallery", "rm_archive", "rm_dr_roulette", "rm_dr_run_gift", "rm_whats_new"}) {
        enter();
        game.go_to(room);
        const bool is_gallery = room == "rm_daily_reward_gallery";
        EXPECT_EQ(global::sm->_is_playing("snd_menu"), is_gallery) << room;
        EXPECT_EQ(sound::playing(first<obj_music_new>()->bg_music), !is_gallery) << room;
    }
}

TEST_F(Menu, ASlideIsNoTapOnASpecialGame) {
    make_sure_of_room("rm_pig_race");
    enter();
    game.press(first<obj_main_menu_item_>()->place());
    game.steps();
    game.drag(first<obj_main_menu_item_>()->place() + Point{30, 0});
    game.release();
    game.steps(60);
    EXPECT_EQ(current_room()->name, "rm_main_menu");
}

TEST_F(Menu, TheHandPointsAtWhatCanBePlayed) {
    enter();
    ASSERT_TRUE(game.until([] { return first<obj_all_help>()->hint() != nullptr; }, 600));
    game.tap(first<obj_all_help>()->hint()->from.now());
    EXPECT_TRUE(game.until([] { return current_room()->name != "rm_main_menu"; }, 120));
}

TEST_F(Menu, BackClosesWhatIsOpenThenAsksOnceMore) {
    game.lose({"games/lama"});
    enter();
    game.tap(house("lama").place());
    game.back();
    EXPECT_FALSE(is_panel_open());
    EXPECT_FALSE(exists<obj_exit>());
    game.back();
    ASSERT_TRUE(exists<obj_exit>());
    game.tap(house("ox").place());
    game.steps(3 * second);
    EXPECT_FALSE(exists<obj_exit>()) << "it goes by itself";
    EXPECT_EQ(current_room()->name, "rm_main_menu");
    game.back();
    game.tap({512, 287});
    EXPECT_TRUE(global::sm->_is_playing("gc_bye_bye") || global::sm->_is_playing("gc_come_again"));
    EXPECT_EQ(game.faults(), 0);
}

TEST_F(Menu, DevelopersMoveHousesAndTheMenuKeepsTheirPlaces) {
    global::build = makers_build;
    enter();
    const auto share = [](Point p) {
        return Point{(p.x - camera().left) / camera().width(), (p.y - camera().top) / camera().height()};
    };
    const Point goal = house("goat").place() + Point{-40, 20};
    input::report_right_button(true, share(house("goat").place()));
    game.steps();
    input::report_right_button(true, share(goal));
    input::report_wheel(-5);
    game.steps();
    input::report_right_button(false, share(goal));
    input::report_key(input::letter('s'), true);
    game.steps(2);
    global::build = usual_build;
    enter();
    EXPECT_LT(distance(house("goat").place(), goal), 0.01);
    EXPECT_NEAR(house("goat").xscale, 0.9, 0.001);
    files::write_save("posinion_animal.json", "[[1,2]]");
    enter();
    EXPECT_GT(distance(house("goat").place(), goal), 10) << "half a layout is none";
}

TEST_F(Menu, RandomFingersBreakNothing) {
    for (const auto room : {"rm_main_menu", "rm_menu_1", "rm_menu_2", "rm_menu_3", "rm_menu_4"}) {
        SCOPED_TRACE(room);
        play_like_a_monkey(game, room, 60 * 20);
        EXPECT_EQ(game.faults(), 0);
    }
}
}
