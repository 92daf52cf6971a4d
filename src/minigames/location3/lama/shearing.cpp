// Shearing three lamas: the clippers cut off their wool, and a bare finger sweeps it into the basket.
#include "assets/game_folder.h"
#include "core/rooms.h"
#include "core/view.h"
#include "engine/particles/particles.h"
#include "framework/controller.h"
#include "framework/help_hand.h"
#include "framework/looks.h"
#include "framework/tool.h"
#include "framework/win_show/win_show.h"
#include "minigames/location3/lama/lama.h"

namespace {
constexpr GameFolder folder{"games/lama/mini3/sprites/", "games/lama/mini3/sounds/"};
constexpr double wool_scale = 0.9; // the lama's scale, too
constexpr double sweeps = 50;      // how near to the finger the wool has to be
constexpr double lama_y = 340, between_rows = lama_y + 150;
constexpr double out_of_sight = 140; // to the right of the view

/// One curl. It stays invisible while it is on the lama, whose own picture shows it there.
struct obj_lama3_kudr : Object<obj_lama3_kudr> {
    std::string bone;
    Flight flight;
    enum { hangs, falls, lies, flies, is_in_basket, fades } state = hangs;

    bool is_on_the_floor() const { return state == falls || state == lies; }
    void go_to_floor();
    void go_to_basket();
    void step() override;
};

struct obj_lama3_character : Object<obj_lama3_character> {
    Flight way;
    LastingSound steps{"games/lama/mini2/sounds/lama_game2_step"};
    enum { comes, stands, is_bare, leaves } state = comes;

    void create() override;
    void step() override;
    void pose_ready() override; // the curls move with its bones
    void animation_end(std::string_view, int) override;
    void shed_wool(obj_lama3_kudr&);
};

struct obj_lama3_shave_machine : Object<obj_lama3_shave_machine, obj_tool> {
    void create() override;
    bool may_take() const override;
    void drag() override;
    void draw() const override;

  private:
    bool meets(const obj_lama3_kudr&) const;
    Particles flakes_{"particles/lama.json"};
    void step() override {
        Base::step();
        flakes_.step();
    }
};

struct obj_lama3_busket : Object<obj_lama3_busket, obj_decor> {};

struct obj_controller_lama_game3 : Object<obj_controller_lama_game3, obj_parrent_game_controller> {
    LamaMeadow meadow;

    void create() override {
        Base::create();
        max_progress = 6; // three lamas, each shorn and then swept up after
        ::create<obj_lama3_shave_machine>(257, 336, buttons_depth + 990);
        put_decor<obj_lama3_busket>(folder.picture("basket_front"), {876, 444},
                                    buttons_depth + 880); // lamas pass behind it
        put_decor(folder.picture("basket_back"), {871, 419}, buttons_depth + 890);
        say("lama_g3_cut");
    }
    void step() override;
    Hint idle_hint() override;

  private:
    void sweep() const;
    void put_away() const;
};
const MinigameRoom rm_lama_game3{"rm_lama_game3", "lama", 3, [] { create<obj_controller_lama_game3>(0, 0); }};

// --- the lama ---------------------------------------------------------------------------------------------------

void obj_lama3_character::create() {
    set_picture(folder.picture("lama_character"));
    xscale = yscale = wool_scale;
    skeleton().play("walk");
    for (const auto& slot : skeleton().slots()) {
        if (!slot.name.starts_with("kudr_") || slot.at_rest.empty()) continue;
        auto& curl = ::create<obj_lama3_kudr>(x, y, buttons_depth + 500);
        curl.bone = slot.bone;
        curl.set_picture(folder.picture(slot.at_rest));
        curl.xscale = curl.yscale = wool_scale;
        curl.visible = false;
    }
    way.start(place(), Point{612, y}, 1.9, [this] {
        state = stands;
        skeleton().play("idle");
    });
}
void obj_lama3_character::step() {
    way.step(*this);
    steps.play(way.running());
}
void obj_lama3_character::pose_ready() {
    if (state == leaves) return; // the curls that are still hanging belong to the next one
    for (auto& curl : all<obj_lama3_kudr>())
        if (curl.state == obj_lama3_kudr::hangs) curl.move_to(bone_place(*this, curl.bone));
}
void obj_lama3_character::shed_wool(obj_lama3_kudr& curl) {
    skeleton().set_attachment(curl.bone, "");
    curl.go_to_floor();
    for (const auto& other : all<obj_lama3_kudr>())
        if (other.state == obj_lama3_kudr::hangs) return;
    state = is_bare;
    minigame()->success();
}
void obj_lama3_character::animation_end(std::string_view, int) {
    if (state != is_bare) return;
    state = leaves;
    skeleton().play("walk");
    way.start(place(), {{view_box().left - 200, y + 100}}, 1.5, [this] { destroy(*this); });
}

// --- its wool ---------------------------------------------------------------------------------------------------

void obj_lama3_kudr::go_to_floor() {
    const auto& lama = *last<obj_lama3_character>();
    const bool in_front = one_in(2);
    depth = lama.depth + (in_front ? -100 : 100);
    const Point floor(x + random_int(-75, 30), lama.y + (in_front ? random_int(180, 190) : random_int(115, 125)));
    visible = true;
    state = falls;
    flight.start(place(), floor, 3, [this] { state = lies; });
}
void obj_lama3_kudr::go_to_basket() {
    const auto& basket = *first<obj_lama3_busket>();
    state = flies;
    depth = basket.depth + 1;
    flight.start(place(), basket.place() + Point(random_int(-15, 15), -38), 6, [this] {
        state = is_in_basket;
        sound::set_pitch(folder.play_again("lama_game3_basket"), random_real(1, 1.4));
    });
}
void obj_lama3_kudr::step() {
    flight.step(*this);
    if (state == falls) angle -= 5;
    if (state == fades && obj_disapear(*this, 0.05)) destroy(*this);
}

// --- the clippers -----------------------------------------------------------------------------------------------

void obj_lama3_shave_machine::create() {
    Base::create();
    set_picture(folder.picture("shaving_machine"));
    at_rest = "idle_0", at_work = "idle_1";
    tip = {71, 0};
    noise.emplace(folder.sound("lama_game3_razor"));
}
bool obj_lama3_shave_machine::may_take() const {
    const auto* lama = last<obj_lama3_character>();
    return lama && lama->state == obj_lama3_character::stands;
}
/// The blade is at its right end. A fast stroke also cuts whatever it jumped across between two steps.
bool obj_lama3_shave_machine::meets(const obj_lama3_kudr& curl) const {
    const Point before{xprevious, yprevious};
    if (distance(before, place()) > 50 && touches(curl.bounds(), before, place())) return true;
    return curl.x > x + 52 && curl.x < x + 90 && touches(*this, curl);
}
void obj_lama3_shave_machine::drag() {
    auto* lama = last<obj_lama3_character>();
    for (auto& curl : all<obj_lama3_kudr>()) {
        if (curl.state != obj_lama3_kudr::hangs || !meets(curl)) continue;
        lama->shed_wool(curl);
        flakes_.burst({.type = "flake", .area = {x + 70, y - 34, x + 84, y + 10}}, 6);
        folder.play_again("lama_game3_hair");
    }
    if (!may_take()) move_back();
}
void obj_lama3_shave_machine::draw() const {
    Base::draw();
    flakes_.draw();
}

// --- the game ---------------------------------------------------------------------------------------------------

void obj_controller_lama_game3::step() {
    meadow.step();
    sweep();
    put_away();
    // The next lama comes while the last one is still leaving.
    const auto* lama = last<obj_lama3_character>();
    const bool is_free = (!lama || lama->state == obj_lama3_character::leaves) && !exists<obj_lama3_kudr>();
    if (is_free && !level_done() && !exists<obj_controller_reward_show>())
        ::create<obj_lama3_character>(view_box().right + out_of_sight, lama_y, buttons_depth + 898);
}
/// Any finger will do, except the one holding the clippers.
void obj_controller_lama_game3::sweep() const {
    const auto& clippers = *first<obj_lama3_shave_machine>();
    for (int n = 0; n < input::most_fingers; ++n) {
        if (!input::finger(n).down || (clippers.mouse_down && n == clippers.mt_devId_p)) continue;
        const Point at = input::in_room(input::finger(n));
        for (auto& curl : all<obj_lama3_kudr>())
            if (curl.is_on_the_floor() && distance(curl.place(), at) < sweeps) {
                curl.go_to_basket();
                first<obj_all_help>()->cancel();
            }
    }
}
void obj_controller_lama_game3::put_away() const {
    if (!exists<obj_lama3_kudr>()) return;
    for (const auto& curl : all<obj_lama3_kudr>())
        if (curl.state != obj_lama3_kudr::is_in_basket) return;
    for (auto& curl : all<obj_lama3_kudr>()) curl.state = obj_lama3_kudr::fades;
    first<obj_parrent_game_controller>()->success();
}

/// In three rows from the top down, to and fro.
std::vector<Point> all_over(std::vector<Point> curls) {
    constexpr int rows = 3;
    if (curls.empty()) return {};
    std::ranges::sort(curls, {}, &Point::y);
    const double top = curls.front().y, height = curls.back().y - top + 1;
    std::vector<Point> way;
    for (int row = 0; row < rows; ++row) {
        const double middle = top + height * (row + 0.5) / rows;
        double left = room_width, right = 0;
        for (const Point curl : curls) {
            if (int((curl.y - top) / height * rows) != row) continue;
            left = std::min(left, curl.x), right = std::max(right, curl.x);
        }
        if (left > right) continue;
        way.insert(way.end(), {{row % 2 ? right : left, middle}, {row % 2 ? left : right, middle}});
    }
    return way;
}

Hint obj_controller_lama_game3::idle_hint() {
    std::vector<Point> hanging, lying;
    for (const auto& curl : all<obj_lama3_kudr>()) {
        if (curl.state == obj_lama3_kudr::hangs) hanging.push_back(curl.place());
        if (curl.is_on_the_floor()) lying.push_back(curl.place());
    }
    auto& clippers = *first<obj_lama3_shave_machine>();
    if (clippers.may_take()) return clippers.shows(all_over(hanging));
    if (!hanging.empty() || lying.empty()) return {};
    // The wool lies in two rows, behind the lama and in front: the hand goes along one and back along the other.
    const auto front = std::ranges::partition(lying, [](Point p) { return p.y < between_rows; });
    const std::span back(lying.begin(), front.begin());
    std::ranges::sort(back, {}, &Point::x);
    std::ranges::sort(front, std::greater{}, &Point::x);
    Hint sweeping{.gesture = Hint::drag, .from = lying.front(), .to = lying.back()};
    if (!back.empty() && !front.empty()) sweeping.by_way_of = {back.back(), front.front()};
    return sweeping;
}
}
