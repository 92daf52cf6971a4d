// Building the pigeon's cage: eleven parts come out of the strip, and finally the pigeon from the window moves in.
#include "framework/building.h"
#include "assets/game_folder.h"

#include "core/rooms.h"
#include "core/sounds.h"
#include "engine/world/hits.h"
#include "framework/controller.h"
#include "framework/props.h"
#include "minigames/location3/pigeon/pigeon.h"

#include <fmt/format.h>

namespace {
constexpr GameFolder folder{"games/pigeon/mini3/sprites/", "games/pigeon/mini3/sounds/snd_"};
constexpr int parts = 11;

/// Stands in for a front part of the finished cage, so that the pigeon can go in behind it.
struct obj_pigeon_3_fake_cage_item : Object<obj_pigeon_3_fake_cage_item> {};

struct obj_pigeon_cage_mini3 : Object<obj_pigeon_cage_mini3, obj_building> {
    void create() override;
    Part part(int n) const override {
        const bool is_latch = n == parts - 1;
        return {.picture = fmt::format("games/pigeon/mini3/sprites/item_{}", n),
                .place = place(),
                .fin_scale = is_latch ? 1.6 : 1, // or a hand would hide it
                .behind = fmt::format("games/pigeon/mini3/sprites/item_{}_bg", n)};
    }
    /// Anywhere on the cage, or close beside it.
    bool fits(const obj_building_part& one) const override { return gap(one.bounds(), bounds()) < 200; }
    void installs(int n) override;
    void complete() override;
    /// Closes the cage for the next pigeon.
    void close();
    void open_door(std::function<void()> then);

  private:
    Ref<obj_pigeon_3_fake_cage_item> door_;
};

struct obj_pigeon_window : Object<obj_pigeon_window, obj_pigeon> {
    void move_in();
    void create() override;
    void step() override;

  private:
    void hop_inside();
    double inside_ = 0; // its depth in the cage
};

struct obj_controller_pigeon_game3 : Object<obj_controller_pigeon_game3, obj_parrent_game_controller> {
    Ref<obj_pigeon_cage_mini3> cage;

    void create() override;
    void fresh_start() override;
    Hint idle_hint() override { return cage->next_part(); }
};
const MinigameRoom rm_pigeon_game3{
    "rm_pigeon_game3",  "pigeon",         3, [] { create<obj_controller_pigeon_game3>(0, 0); },
    Banner::middle_top, Gifts::below_home};

void obj_controller_pigeon_game3::create() {
    Base::create();
    max_progress = parts + 1;
    constexpr struct {
        std::string_view picture;
        Point at;
    } workshop[] = {{"shkaf", {-85, 410}},    {"stol", {513, 501}},    {"pila2", {928, 480}},
                    {"cleshi_1", {443, 246}}, {"kluch", {114, 196}},   {"pila", {339, 132}},
                    {"lineika", {839, 426}},  {"korobka", {911, 322}}, {"in_instruments", {581, 165}},
                    {"gvosdi", {357, 113}}};
    double depth = -100;
    for (const auto& [picture, at] : workshop) {
        auto& thing = put_decor(folder.picture(picture), at, depth--);
        const auto clinks = [&thing] { nudge(thing), folder.play_again("tool"); };
        if (picture == "shkaf" || picture == "stol") continue;
        auto& whole = ::create<obj_tap_collider>(at.x, at.y, thing.depth); // also between the arms of the pliers
        whole.hit_box = thing.bounds().moved(-at.x, -at.y);
        whole.callback = clinks;
    }
    ::create<obj_pigeon_window_decor>(829, 175, -103).set_picture(folder.picture("window"));
    cage = ::create<obj_pigeon_cage_mini3>(512, 340, -340);
    auto& plan = ::create<obj_tap_collider>(398, 182, -90); // it hangs on the wall and shows the finished cage
    plan.cover(200, 176);
    plan.callback = [this] { nudge(*cage), folder.play_again("tool"); };
    ::create<obj_pigeon_window>(775, 305);
    say("pigeons_g3_cell");
}
void obj_controller_pigeon_game3::fresh_start() {
    cage->close();
    cage->clear();
    destroy_all<obj_pigeon_window>();
    ::create<obj_pigeon_window>(775, 305);
}

// --- the cage ---------------------------------------------------------------------------------------------------

void obj_pigeon_cage_mini3::create() {
    set_picture(folder.picture("pigeons_stroitelstvo_kletki_1"));
    build(0, parts - 1);
}
void obj_pigeon_cage_mini3::installs(int n) {
    const bool last = n == parts - 1;
    folder.play(last ? "bell" : "cage_detail_matching");
}
void obj_pigeon_cage_mini3::complete() {
    constexpr struct {
        std::string_view slot, picture;
        Point at;
        double nearer;
    } before[] = {{"stenka_pered", "item_4", {508, 329}, 10},
                  {"krisha", "item_9_0", {507.5, 180}, 11},
                  {"dverza_petlia", "door", {524.5, 340}, 11},
                  {"zashelka_k", "zashelka_petlia", {448.5, 362}, 12}};
    for (const auto& [slot, picture, at, nearer] : before) {
        skeleton().set_attachment(slot, "");
        auto& one = ::create<obj_pigeon_3_fake_cage_item>(at.x, at.y, depth - nearer);
        one.set_picture(folder.picture(picture));
        if (picture == "door") door_ = one;
    }
    first<obj_pigeon_window>()->move_in();
}
void obj_pigeon_cage_mini3::close() {
    destroy_all<obj_pigeon_3_fake_cage_item>();
    for (const auto slot : {"stenka_pered", "krisha", "dverza_petlia", "zashelka_k"}) skeleton().release_slot(slot);
}
void obj_pigeon_cage_mini3::open_door(std::function<void()> then) {
    door_->play_then("action", [door = door_, then = std::move(then)] {
        door->skeleton().play("idle_2");
        then();
    });
}

// --- the pigeon -------------------------------------------------------------------------------------------------

void obj_pigeon_window::create() {
    Base::create();
    if (one_in(2)) xscale = -1;
}
void obj_pigeon_window::step() {
    Base::step();
    depth = inside_ ? inside_ : -400;
}

/// Hops down from the window, flies over the table to the cage, and hops in.
void obj_pigeon_window::move_in() {
    jump_to(place() + Point{100, 100}, [this] {
        const Point before_the_door{440, 500};
        fly_over(before_the_door, [this] {
            stand();
            xscale = -std::abs(xscale);
            skeleton().play("o2_idle");
            first<obj_pigeon_cage_mini3>()->open_door([this] { hop_inside(); });
        });
    });
}
void obj_pigeon_window::hop_inside() {
    global::sm->play_file("games/pigeon/mini1/sounds/snd_pigeon_flaps_its_wings_and_hums");
    jump_to(place() + Point{80, -140}, [this] {
        skeleton().play("o1_idle");                          // with its face in sight
        inside_ = first<obj_pigeon_cage_mini3>()->depth - 9; // behind the front of the cage
        minigame()->success();
    });
}
}
