// Two files, each a list with a row of numbers and names for each thing on the menu.
#include "menus/layout.h"

#include "core/developer.h"
#include "engine/system/files.h"
#include "engine/system/json.h"
#include "engine/system/log.h"
#include "menus/animal_house.h"
#include "menus/main_menu.h"

namespace {
constexpr auto houses_file = "posinion_animal.json", games_file = "posinion_minigame.json";

// A house's row: x, y, scale, reach of a touch. A game's row has more columns, which the editor leaves alone:
constexpr int shown = 4, name = 5, scale = 16, columns = 17;

bool is_sound(const Json& x, const Json& y, const Json& size) {
    const auto within = [](const Json& n, double low, double high) {
        return n.is_number() && n.number() >= low && n.number() <= high;
    };
    return within(x, -400, 1400) && within(y, -400, 1000) && within(size, 0.05, 10);
}
void put(Instance& one, const Json& row, int size_column) {
    one.move_to({row[0].number(), row[1].number()});
    one.xscale = one.yscale = row[size_column].number();
}
Json::List read_rows(std::string_view file) {
    const auto text = files::read_save(file);
    const auto rows = text ? parse_json(*text) : std::nullopt;
    return rows ? rows->list() : Json::List{};
}

Json row_of(const obj_anim_house& house) { return Json::List{house.x, house.y, house.xscale, house.radius_button}; }
Json row_of(const obj_main_menu_item_& item) {
    Json::List row(columns, Json(0));
    const MenuGame& game = *item.game;
    row[0] = item.x, row[1] = item.y, row[2] = game.badge.x, row[3] = game.badge.y, row[shown] = 1;
    row[name] = row[8] = game.name, row[6] = game.picture, row[7] = game.launch_counter, row[9] = game.room;
    row[scale] = item.xscale;
    return row;
}
template <class T> void save_rows(std::string_view file) {
    Json::List rows;
    for (auto& one : all<T>()) rows.push_back(row_of(one));
    files::write_save(file, Json(rows).dump());
}
}

void restore_layout() {
    const Json::List houses = read_rows(houses_file);
    const auto sound_row = [](const Json& row) { return is_sound(row[0], row[1], row[2]) && row[3].is_number(); };
    if (int(houses.size()) == count<obj_anim_house>() && std::ranges::all_of(houses, sound_row)) {
        auto row = houses.begin();
        for (auto& house : all<obj_anim_house>()) {
            put(house, *row, 2);
            house.radius_button = (*row++)[3].number();
        }
    }
    for (const Json& row : read_rows(games_file))
        for (auto& item : all<obj_main_menu_item_>()) {
            if (row[name].text() != item.game->name || !is_sound(row[0], row[1], row[scale])) continue;
            put(item, row, scale);
            if (!row[shown].number()) destroy(item);
        }
}

void obj_layout_editor::step() {
    const input::Finger& button = input::right_button();
    const Point at = input::in_room(button);
    if (button.pressed)
        for (auto& one : all<mtObj>())
            if ((one.as<obj_anim_house>() || one.as<obj_main_menu_item_>()) && one.bounds().has(at))
                held_ = one, grip_ = one.place() - at;
    if (!button.down) held_ = {};
    if (!held_) return;
    held_->move_to(at + grip_);
    const int notches = input::wheel();
    held_->xscale = held_->yscale = std::max(held_->xscale + 0.02 * notches, 0.1);
}

void obj_layout_editor::key(input::Key key) {
    if (developer_key(key) != 's') return;
    save_rows<obj_anim_house>(houses_file);
    save_rows<obj_main_menu_item_>(games_file);
    log_book::note("Save animal position");
}
