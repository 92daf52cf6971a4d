// Where the houses of places 2 to 4 stand, and how the three places differ.
#include "menus/places.h"

#include "assets/loaders.h"
#include "core/view.h"
#include "framework/props.h"
#include "menus/animal_house.h"

#include <fmt/format.h>

struct MenuPlace {
    struct House {
        std::string_view animal, picture;
        Point middle;    // middle of the visible house; every house has its origin in the room's middle
        Point sad_badge; // measured from the cloud over its roof
    };
    int location;
    std::string_view folder, sounds;
    std::vector<House> houses;
};

namespace {
// From a house's middle. Both sit at its foot, because horns, ears and roof tell who lives there.
constexpr Point new_badge{-66, 60}, skin_panel{-61, -54};

const MenuPlace pond{2,
                     "sprites/menu/",
                     "game/tesk_2/tesk_menu/",
                     {
                         {"sheep", "houses_sheep", {334, 197}, {-64, 23}},
                         {"ox", "houses_ox", {578, 183}, {-41, -67}},
                         {"donkey", "houses_donkey", {789, 233}, {47, -48}},
                         {"bee", "houses_bee", {95, 301}, {-21, -37}},
                         {"duck", "houses_duck", {280, 415}, {103, -8}},
                         {"cat", "houses_cat", {859, 467}, {3, -9}},
                     }};
const MenuPlace savanna{3,
                        "sprites/menu/tesk3/",
                        "game/tesk_3/",
                        {
                            {"ostrich", "houses_ostrich", {512, 278.5}, {44, -12}},
                            {"fish", "houses_fish", {449, 427}, {63, -23}},
                            {"lama", "houses_lama", {736, 285}, {46, -13}},
                            {"pigeon", "houses_pigeon", {910, 425}, {36, -11}},
                            {"goat", "houses_koza", {317, 254}, {40, -15}},
                            {"rabbit", "houses_rabbit", {115, 367}, {40, -16}},
                        }};
const MenuPlace jungle{4,
                       "sprites/menu/tesk_4/",
                       "game/tesk_4/",
                       {
                           {"ant", "ant", {638, 187}, {51, -17}},
                           {"chameleon", "chameleon", {178, 300}, {54, -12}},
                           {"snake", "snake", {645, 353}, {61, 0}},
                           {"spider", "spider", {409, 300}, {70, -9}},
                           {"turtle", "turtle", {853, 425}, {54, -12}},
                       }};

void open(const MenuPlace& place) { create<obj_sub_menu_control>(0, 0).build(place); }
const GameRoom rm_menu_2{"rm_menu_2", menu_facts(2), [] { open(pond); }};
const GameRoom rm_menu_3{"rm_menu_3", menu_facts(3), [] { open(savanna); }};
const GameRoom rm_menu_4{"rm_menu_4", menu_facts(7), [] { open(jungle); }}; // 4 to 6 are special games
}

void obj_sub_menu_control::build(const MenuPlace& menu) {
    make_place(menu.location);
    if (menu.location == 2) put_decor(load_sprite("sprites/menu/tesk2_bg_anim.json"), room_middle, -5);
    double depth = -100; // the pond with the fish lies in front of all other houses
    for (const auto& row : menu.houses) {
        auto& house = ::create<obj_anim_house>(room_middle.x, room_middle.y, row.animal == "fish" ? -400 : depth--);
        house.animal = get_stc_by_animal_name(row.animal);
        house.set_picture(load_sprite(fmt::format("{}{}.json", menu.folder, row.picture)));
        house.tap_point = row.middle;
        house.new_game_off = row.middle - room_middle + new_badge;
        house.skin_panel_off = row.middle - room_middle + skin_panel;
        house.sad_indicator_off = row.sad_badge;
        house.sound_folder = menu.sounds;
        house.is_downloaded = can_play(*house.animal);
        house.closed = is_closed(*house.animal);
        house.sad_indicator = !is_done(*house.animal);
        house.skeleton().play(house.sad_indicator ? "sad" : "joy");
        house.update_skin();
        if (house.closed) show_lock(house, *house.animal, row.middle, house.depth - 1);
    }
    say_hello();
    make_reward_buttons();
}

std::vector<Hint> obj_sub_menu_control::hints() const {
    std::vector<Hint> sad, usable;
    for (auto& house : all<obj_anim_house>()) {
        if (!house.is_usable()) continue;
        usable.push_back({.from = house.tap_point});
        if (!is_done(*house.animal)) sad.push_back({.from = house.tap_point});
    }
    if (!sad.empty()) return sad;
    return all_complete_game() ? usable : std::vector<Hint>{{.from = first<obj_menu_btn_home>()}};
}
