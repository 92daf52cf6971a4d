// Which chapter a room belongs to, where the buttons stand, and what some rooms need to know before they open.
#include "developer/chooser.h"

#include "assets/loaders.h"
#include "core/developer.h"
#include "core/navigation.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "menus/menu_screen.h"

#include <map>

namespace {
constexpr auto button_picture = "ui/button_big.png";
constexpr Color paper{0xdfe9f2}, chapter_ink{0xb01010}, room_ink{0x0d5c1c};
constexpr int letter_height = 24;

struct Chapter {
    std::string_view name;
    std::vector<std::string_view> patterns;
};
/// A room belongs to the first chapter that lists a part of its name.
const std::vector<Chapter> chapters{
    {"older", {"rm_older_"}},
    {"games_solo", {"rm_shooting_pigs1", "rm_new_year", "rm_pig_race", "rm_endelles_cat"}},
    {"tesk_1", {"chicken_", "horse_", "dog_", "cow_", "pig_"}},
    {"tesk_2", {"sheep_", "donkey_", "ox_", "cat_", "duck_", "bee_"}},
    {"tesk_3", {"ostrich_", "lama_", "pigeon_", "fish_", "rabbit_", "goat_"}},
    {"tesk_4", {"ant_", "snake_", "spider_", "chameleon_", "turtle_"}},
    {"menus", {"menu"}},
    {"pc", {"pc", "lang", "subs"}},
    {"others", {""}},
};
std::string open_chapter; // its name, remembered until the game ends

std::map<std::string, std::vector<const Room*>> rooms_by_chapter() {
    std::vector<const Room*> left = all_rooms();
    std::ranges::sort(left, {}, &Room::name);
    std::map<std::string, std::vector<const Room*>> found;
    for (const Chapter& chapter : chapters)
        for (const auto pattern : chapter.patterns)
            std::erase_if(left, [&](const Room* room) {
                if (room->name.find(pattern) == std::string_view::npos) return false;
                found[std::string(chapter.name)].push_back(room);
                return true;
            });
    return found;
}

std::vector<const Room*> rooms_of(const Animal& animal) {
    std::vector<const Room*> all;
    for (const Room* room : all_rooms())
        if (facts(*room).animal == animal.name) all.push_back(room);
    std::ranges::sort(all, {}, &Room::name);
    for (const auto shared : {"rm_action", "rm_rate_mini_game"}) all.push_back(find_room(shared));
    return all;
}

/// Splits a long name into two lines, at an underscore near its middle.
Picture name_picture(std::string name, std::size_t longest) {
    if (name.size() > longest)
        if (const auto gap = name.rfind('_', name.size() / 2 + 2); gap != std::string::npos && gap > 2)
            name.insert(gap + 1, "\n");
    return text_picture(name, {.size = letter_height});
}
void draw_name(const Instance& on, const Picture& name, Color color) {
    const double size = std::min({0.7, 0.87 * on.width() / name.width(), 0.72 * on.height() / name.height()});
    draw_picture(name, 0, {on.x, on.y, size, size}, {color});
}

/// How large the buttons for so many rooms are, and how many fit below each other.
struct Columns {
    double scale;
    int rows;

    explicit Columns(std::size_t rooms) {
        for (scale = 0.75;; scale -= 0.05) {
            rows = std::max(1, int(std::round((view_box().bottom - 130) / (110 * scale))));
            if (place(int(rooms) - 1).x + 112 * scale < view_box().right || scale < 0.4) return;
        }
    }
    Point place(int n) const { return {100 + n / rows * 225 * scale, 130 + n % rows * 110 * scale}; }
};

void open_room(const Room& room, Animal* for_whom) {
    Animal* animal = get_stc_by_animal_name(facts(room).animal);
    if (!animal) animal = for_whom ? for_whom : global::current_animal_struct;
    if (!animal) animal = &get_all_stc().front();
    if (!is_pack_present(*animal)) return answer_missing(animal->pack_folder, true);
    set_current_animal(animal);
    if (facts(room).is_pause)
        pause_window(&room); // a pause needs a room underneath
    else
        room_goto_ext(room);
}

const GameRoom room_test{"room_test", makers_room, [] {
                             setup_view();
                             create<obj_test_menu_con>(0, 0, 10);
                         }};
}

void obj_test_menu_con::create() {
    constexpr int in_a_row = 8;
    const double apart = 0.55 * load_sprite(button_picture).width();
    const auto put = [&](int n, double top) -> auto& {
        return ::create<obj_test_menu_ch>(70 + n % in_a_row * apart, top + n / in_a_row * 60);
    };
    int n = 0;
    for (auto& [name, rooms] : rooms_by_chapter()) put(n++, 120).show(name, rooms);
    n = 0;
    for (Animal& animal : get_all_stc()) put(n++, 260).show(std::string(animal.name), rooms_of(animal), &animal);
    for (auto& chapter : all<obj_test_menu_ch>())
        if (chapter.name == open_chapter) return chapter.unfold();
}
void obj_test_menu_con::draw() const { draw_box(view_box(), {paper}); }

void obj_test_menu_ch::show(std::string its_name, std::vector<const Room*> rooms, Animal* whose) {
    name = std::move(its_name);
    rms = std::move(rooms);
    animal = whose;
    set_picture(load_sprite(button_picture));
    xscale = yscale = 0.5;
    name_ = name_picture(name, 20);
}

void obj_test_menu_ch::unfold() {
    open = true;
    open_chapter = name;
    for (auto& other : all<obj_test_menu_ch>()) other.visible = &other == this;
    move_to({512, 50});
    const Columns columns(rms.size());
    for (int n = 0; n < int(rms.size()); ++n) {
        const Point at = columns.place(n);
        auto& button = ::create<obj_test_menu_el>(at.x, at.y);
        button.xscale = button.yscale = columns.scale;
        button.show(*rms[n], animal);
    }
}
void obj_test_menu_ch::fold() {
    open = false;
    open_chapter.clear();
    destroy_all<obj_test_menu_el>();
    move_to({xstart, ystart});
    for (auto& other : all<obj_test_menu_ch>()) other.visible = true;
}
void obj_test_menu_ch::draw() const {
    draw_self();
    draw_name(*this, name_, chapter_ink);
}

void obj_test_menu_el::show(const Room& room, Animal* whose) {
    my_room = &room;
    animal = whose;
    set_picture(load_sprite(button_picture));
    name_ = name_picture(std::string(room.name), 16);
}
void obj_test_menu_el::press() { open_room(*my_room, animal); }
void obj_test_menu_el::draw() const {
    draw_self();
    draw_name(*this, name_, room_ink);
}
