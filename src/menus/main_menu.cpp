// Where everything stands on the main menu, and which house a tap is meant for.
#include "menus/main_menu.h"

#include "assets/download_panels.h"
#include "assets/downloader.h"
#include "assets/loaders.h"
#include "core/developer.h"
#include "core/dialogs.h"
#include "core/housekeeping.h"
#include "core/navigation.h"
#include "core/records.h"
#include "core/remote.h"
#include "core/rooms.h"
#include "core/settings.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "engine/particles/particles.h"
#include "engine/world/hits.h"
#include "menus/animal_house.h"
#include "menus/exit/exit_overlay.h"
#include "menus/layout.h"
#include "menus/mark.h"

#include <fmt/format.h>

namespace {
const GameRoom rm_main_menu{"rm_main_menu", menu_facts(), [] {
                                if (const Room* first = menu_hooks.before_main_menu()) return go_to_room(*first);
                                create<obj_new_main_menu_controller>(room_width / 2, 256, -1);
                            }};

struct HousePlace {
    std::string_view animal;
    Point at;
    double scale, radius;
    std::optional<Point> in_winter = {}; // where the snow moves it
    Point sad_badge = {};                // moves the sad mark to its roof if it would hide the face next door
};
constexpr HousePlace houses[] = {
    {"horse", {107, 470}, 1.1, 74, Point{108, 460}},
    {"cow", {573, 175}, 1, 62},
    {"pig", {349, 354}, 1, 69, Point{360, 337}},
    {"chicken", {256, 504}, 1, 61},
    {"dog", {90, 216}, 1, 78, Point{105, 176}},
    {"bee", {97, 351}, 1, 57, Point{207, 358}},
    {"sheep", {853, 169}, 1, 67, Point{850, 176}},
    {"ox", {932, 497}, 1, 74},
    {"donkey", {492, 330}, 1, 62},
    {"duck", {218, 381}, 1, 68, Point{271, 399}, {70, -27}},
    {"cat", {773, 389}, 1, 68, Point{778, 401}},
    {"rabbit", {410, 205}, 1, 94, Point{419, 204}},
    {"goat", {735, 95}, 1, 69},
    {"ostrich", {399, 469}, 1, 84},
    {"lama", {722, 242}, 1, 95},
    {"pigeon", {600, 390}, 1, 70, {}, {45, -14}},
    {"fish", {882, 283}, 1, 53},
    {"ant", {795, 515}, 1, 66},
    {"chameleon", {945, 366}, 1, 60},
    {"snake", {589, 271}, 1, 48},
    {"spider", {975, 191}, 1, 57},
    {"turtle", {310, 102}, 1, 42},
};
constexpr int most_sad_houses = 3;
/// What stands lower on the screen is nearer.
constexpr double depth_at(Point p) { return -2 - p.y / 1000; }

constexpr MenuGame pig_race{"pig_race", "pig_1", {219, 56}, {99, 97}, "pig_runner", "rm_pig_race"};
constexpr MenuGame shooting_pigs{
    "shooting_pigs", "pig_2", {938, 66}, {106, -23}, "shoting_pigs", "rm_shooting_pigs1", "games/shooting_pigs", 0.9};
constexpr MenuGame shooting_pigs_in_winter{
    "shooting_pigs", "pig_2", {930, 70}, {106, -23}, "shoting_pigs", "rm_shooting_pigs1", "games/shooting_pigs"};
constexpr MenuGame archive{"arhive", "dog_1", {661, 497}, {37, -68}, "arhive", "rm_archive", "games/archive"};
constexpr MenuGame cat_water{"cat_water", "kisa", {530, 505}, {61, -75}, "cat_water", "rm_endelles_cat"};
constexpr MenuGame gallery{"gallery",       "pallete", {243, 236}, {61, -75}, "gallery", "rm_daily_reward_gallery",
                           "games/zuvantic"};
constexpr MenuGame new_year{"new_year", "new_year_menu", {89, 310},        {61, -75},
                            "new_year", "rm_new_year",   "games/new_year", 0.8};
constexpr const MenuGame* games[] = {&pig_race, &shooting_pigs, &archive, &cat_water, &gallery};
constexpr const MenuGame* games_in_winter[] = {&pig_race, &shooting_pigs_in_winter, &archive, &cat_water, &gallery,
                                               &new_year};

struct obj_menu_snow : Object<obj_menu_snow> {
    Particles flakes{"particles/snow.json"};

    void create() override {
        const Box view = view_box();
        flakes.burst({"flake", {view.left, view.top - 350, view.right, view.bottom}}, 1);
        flakes.stream({"flake", {view.left - view.width(), view.top - 100, view.right + view.width(), view.top}});
    }
    void step() override { flakes.step(); }
    void draw() const override { flakes.draw(); }
};
}

void obj_new_main_menu_controller::create() {
    Base::create();
    global::last_menu = nullptr;
    global::setting.add("menu_enter_cnt");
    set_picture(load_sprite(global::new_year_lvl ? "sprites/new_menu_spr/bg_snow.png" : "sprites/new_menu_spr/bg.png"));

    if (auto* parents = create_named("obj_btn_pc", view_box().left + 40, view_box().top + 40, depth - 100))
        parents->xscale = parents->yscale = 1.0 / 6;
    make_houses();
    make_items();
    restore_layout();
    if (is_developer()) ::create<obj_layout_editor>(0, 0);
    make_reward_buttons();
    if (global::new_year_lvl) ::create<obj_menu_snow>(0, 0, -70);
}

void obj_new_main_menu_controller::make_houses() {
    int sad = 0;
    for (const HousePlace& row : houses) {
        const Point at = global::new_year_lvl ? row.in_winter.value_or(row.at) : row.at;
        auto& house = ::create<obj_anim_house>(at.x, at.y, depth_at(at));
        house.animal = get_stc_by_animal_name(row.animal);
        house.set_picture(main_menu_picture(*house.animal, false));
        house.xscale = house.yscale = row.scale;
        house.radius_button = row.radius;
        house.mt_enable = false; // the menu's controller decides which house a touch means
        house.is_downloaded = can_play(*house.animal);
        house.update_skin();
        house.skin_panel_off = {-house.width() / 2, -house.height() / 2 - 12}; // over the roof
        house.sad_indicator = !is_done(*house.animal) && sad < most_sad_houses && one_in(2);
        house.sad_indicator_off = row.sad_badge;
        sad += house.sad_indicator;
        if (!is_pack_present(*house.animal)) show_download_under(house, house.animal->pack_folder);
        if (SkinTimer* timer = global::timer_anim.data.of(row.animal)) timer->ended |= timer->click_panel;
    }
}

Picture main_menu_picture(const Animal& animal, bool in_new_look) {
    return load_sprite(fmt::format("sprites/new_menu_spr/{}{}.png", animal.name, in_new_look ? "_skin" : ""));
}

void obj_new_main_menu_controller::make_items() {
    const std::span<const MenuGame* const> shown =
        global::new_year_lvl ? std::span<const MenuGame* const>(games_in_winter) : games;
    for (const MenuGame* game : shown)
        ::create<obj_main_menu_item_>(game->at.x, game->at.y, depth_at(game->at)).settle(*game);
}

void obj_new_main_menu_controller::step() {
    for (auto& house : all<obj_anim_house>())
        if (!house.is_downloaded) house.is_downloaded = can_play(*house.animal);
    if (global::need_to_season_room && global::screen_switch_end) open_by_link();
}

void obj_new_main_menu_controller::open_by_link() {
    global::need_to_season_room = false;
    for (auto& item : all<obj_main_menu_item_>())
        if (item.game == &new_year && item.game->can_open()) item.launch();
}

void obj_new_main_menu_controller::press() {
    if (is_panel_open()) return;
    obj_anim_house* meant = nullptr;
    double closest = 0;
    for (auto& house : all<obj_anim_house>()) {
        const double far = distance(house.place(), finger());
        if (far < house.radius_button && (!meant || far < closest)) meant = &house, closest = far;
    }
    // A touch farther out still counts if it hits the visible house.
    if (!meant)
        for (auto& house : all<obj_anim_house>())
            if (house.is_downloaded && covers(house, finger())) meant = &house;
    if (meant) meant->tap();
}

void obj_new_main_menu_controller::key(input::Key key) {
    if (key == input::Key::back) step_back_from_menu();
}

std::vector<Hint> obj_new_main_menu_controller::hints() const {
    std::vector<Hint> wanted, possible;
    for (auto& house : all<obj_anim_house>())
        if (house.sad_indicator && house.is_downloaded) wanted.push_back({.from = house});
    for (auto& item : all<obj_main_menu_item_>()) {
        if (!item.game->can_open()) continue;
        possible.push_back({.from = item});
        const auto counter = fmt::format("{}_launch_cnt", item.game->launch_counter);
        if (global::setting.has(counter) && global::setting.number(counter) <= 0) wanted.push_back({.from = item});
    }
    return wanted.empty() ? possible : wanted;
}

// --- special games ----------------------------------------------------------------------------------------------

bool MenuGame::can_open() const { return find_room(room) && (pack.empty() || is_pack_ready(pack)); }

void obj_main_menu_item_::create() {
    mt_prec = true;
    put_mark(*this, load_sprite("sprites/spr_new_game.png"),
             [this](obj_mark& star) { star.show(new_game, place() + game->badge, 0.75); });
}

void obj_main_menu_item_::settle(const MenuGame& shown) {
    game = &shown;
    set_picture(load_sprite(fmt::format("sprites/new_menu_spr/{}.png", shown.picture)));
    xscale = yscale = shown.scale;
    if (!shown.pack.empty()) show_download_under(*this, shown.pack);
}

void obj_main_menu_item_::press() { pressed_at_ = mt_mouse_x; }

void obj_main_menu_item_::global_release() {
    const bool slid = std::abs(mt_mouse_x - pressed_at_) >= 10;
    if (slid || is_panel_open() || exists<obj_exit>()) return;
    play_click();
    if (!game->can_open()) return answer_missing(game->pack, true);
    alarm[0] = 1;
}

void obj_main_menu_item_::launch() {
    const Room& room = *find_room(game->room);
    if (!room_goto_ext(room)) return;
    global::create_internet_requierer = !facts(room).is_menu; // not for the museum or the gallery
    if (!global::setting.flag("first_location_sel")) global::setting.set("first_location_sel", 1);
    global::game_launch_time_struct.remember_launch_time(room);
}

void obj_main_menu_item_::draw() const {
    draw_self();
    if (!game->can_open()) draw_picture(picture(), 0, placement(), {black, 0.27});
}
