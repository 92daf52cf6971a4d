// The places by the pond and in the savanna as they used to be.
#include "menus/places.h"

#include "assets/download_panels.h"
#include "assets/loaders.h"
#include "core/developer.h"
#include "core/dialogs.h"
#include "core/settings.h"
#include "core/sounds.h"
#include "framework/props.h"
#include "menus/animal_house.h"
#include "menus/main_menu.h"
#include "older/older_room.h"

#include <fmt/format.h>

namespace {

/// An animal by the pond. It always starts with the same game.
struct obj_anim_new : Object<obj_anim_new, obj_anim_house> {
    // Replaced from the Home entry once make_house() has returned.
    int first_game = 1;

    void press() override {
        if (!is_usable()) return tap(); // which tells the child why
        play_click();
        enter_animal(*animal, first_game);
    }
};

/// By the pond.
struct obj_menu_control1 : Object<obj_menu_control1, obj_sub_menu_control> {
    void create() override;
};

/// In the savanna. Animals that still have to be downloaded are still pictures, with a bar below them.
struct obj_menu_control2 : Object<obj_menu_control2, obj_sub_menu_control> {
    void create() override;
    void key(input::Key) override;
};

const GameRoom rm_older_menu_2{"rm_older_menu_2", older_facts(), [] { create<obj_menu_control1>(0, 0); }};
const GameRoom rm_older_menu_3{"rm_older_menu_3", older_facts(), [] { create<obj_menu_control2>(0, 0); }};

struct Home {
    std::string_view animal;
    Point tap_point;
    int first_game = 1;
    // Used only in the savanna; by the pond the file name comes from the number of the animal's
    // game.
    std::string_view picture = {};
};
// The order matters: each house gets a depth one lower than the house before it, starting at -100.
constexpr Home by_the_pond[] = {
    {"sheep", {335, 160}, 2}, {"ox", {620, 161}},      {"donkey", {837, 196}},
    {"bee", {125, 262}},      {"duck", {336, 408}, 2}, {"cat", {877, 420}},
};
constexpr Home in_the_savanna[] = {
    {"ostrich", {512, 278.5}, 1, "houses_ostrich"}, {"fish", {449, 427}, 1, "houses_fish"},
    {"lama", {736, 285}, 1, "houses_lama"},         {"pigeon", {910, 425}, 1, "houses_pigeon"},
    {"goat", {317, 254}, 1, "menu_houses_koza"},    {"rabbit", {115, 367}, 1, "houses_rabbit"},
};

// Sets up what both places share. The house is put at the middle of the room, and tap_point says
// where on the screen its animal is. The name must be a known one, as the animal is used
// unchecked.
template <class House> House& make_house(const Home& home, const std::string& picture, double depth) {
    auto& house = create<House>(room_middle.x, room_middle.y, depth);
    house.animal = get_stc_by_animal_name(home.animal);
    house.tap_point = home.tap_point;
    house.is_downloaded = can_play(*house.animal);
    // An offset from the house, which stands at the middle, so the mark ends up 90 right of the
    // tap point and 80 above it. For the sheep at (335, 160) that is (425, 80).
    house.new_game_off = home.tap_point - room_middle + Point{90, -80};
    // The picture has to be set before the pose, because the skeleton comes with it.
    house.set_picture(load_sprite(picture));
    house.skeleton().play(is_done(*house.animal) ? "joy" : "sad");
    return house;
}

void obj_menu_control1::create() {
    Base::create();
    make_place(2);
    put_decor(load_sprite("sprites/menu/tesk2_bg_anim.json"), room_middle, -5);
    double depth = -100;
    for (const Home& home : by_the_pond) {
        const int id = get_stc_by_animal_name(home.animal)->id_game;
        auto& house = make_house<obj_anim_new>(home, fmt::format("sprites/menu/spr_menu_new_g{}.json", id), depth--);
        house.first_game = home.first_game;
        house.sound_folder = "game/tesk_2/tesk_menu/";
        house.closed = is_closed(*house.animal);
        house.update_skin();
        if (house.closed) show_lock(house, *house.animal, home.tap_point, house.depth - 1);
        // The same conversion as for the new-game mark: the bar lands 90 below the tap point.
        if (!is_pack_present(*house.animal))
            show_download_at(house, house.animal->pack_folder, home.tap_point - room_middle + Point{0, 90});
    }
    say_hello();
    make_reward_buttons();
}

void obj_menu_control2::create() {
    Base::create();
    make_place(3);
    double depth = -100;
    for (const Home& home : in_the_savanna) {
        // The fish gets a fixed depth, and the counter isn't touched for it: ostrich -100, fish
        // -400, lama -101.
        auto& house = make_house<obj_anim_house>(home, fmt::format("sprites/menu/tesk3/{}.json", home.picture),
                                                 home.animal == "fish" ? -400 : depth--);
        house.sound_folder = "game/tesk_3/";
        house.update_skin();
        if (is_pack_present(*house.animal)) continue;
        // The still picture replaces the one set in make_house(), and the house moves from the
        // middle of the room to the tap point. The bar is added last, so that it is placed by the
        // new picture and position.
        house.set_picture(main_menu_picture(*house.animal, false));
        house.move_to(home.tap_point);
        house.mt_enable = false;
        show_download_under(house, house.animal->pack_folder);
    }
    say_hello();
    make_reward_buttons();
}

void obj_menu_control2::key(input::Key key) {
    // Other keys end here. The developer's key sets the stored progress of this place's animals to
    // 0; the poses on the screen were chosen in make_house() and are not changed here.
    if (developer_key(key) != 'z') return;
    for (const Animal& animal : animals_of(3)) global::setting.set("progress", game_key(animal.id_game), 0);
}
}
