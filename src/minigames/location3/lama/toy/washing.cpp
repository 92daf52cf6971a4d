// Washing the wool: into the foam, then into the water, then into the basket.
#include "assets/loaders.h"
#include "core/sounds.h"
#include "engine/particles/particles.h"
#include "engine/sound/sound.h"
#include "framework/answers.h"
#include "minigames/location3/lama/toy/toy.h"

namespace {
constexpr Point foam_bowl{385, 332}, water_bowl{623, 460}, end_basket{861, 355};
constexpr double foam_depth = buttons_depth + 1550, water_depth = buttons_depth + 1430,
                 end_depth = buttons_depth + 1670, start_depth = buttons_depth + 1790;
constexpr Point over_bowl{0, -75};
constexpr double reach = 200;

struct obj_lama4_st_1_dirty_wool : Object<obj_lama4_st_1_dirty_wool, obj_dragable> {
    Point end_position;
    double end_wool_depth = 0;
    enum { is_dirty, is_washed, is_watered, in_end_basket } state = is_dirty;
    bool in_play = false; // from its first touch until it lies in the last basket

    void create() override;
    bool may_take() const override;
    void press() override;
    void pressed() override;
    bool released() override;
    void came_home() override;
    void step() override;
    void animation_event(std::string_view, int) override;
    void draw() const override;
    Point next_place() const;

  private:
    void dive(std::string_view animation, double depth, std::function<void()> then);
    Particles bubbles_{"particles/lama.json"};
    bool foams_ = false;
};

/// Foam rising from a part of the bowl.
struct obj_lama4_st_1_foam : Object<obj_lama4_st_1_foam> {
    Particles foam{"particles/lama.json"};

    void rise_from(const Box& area, double count) {
        foam.burst({.type = "small_bubble", .area = area, .shape = Area::ellipse}, 20);
        foam.stream({.type = "foam", .area = area, .shape = Area::ellipse, .count = count});
    }
    void step() override { foam.step(); }
    void draw() const override { foam.draw(); }
};
struct obj_lama4_st_1_foam_bowl : Object<obj_lama4_st_1_foam_bowl, obj_decor> {
    LastingSound bubbling{wool_folder.sound("bubble")};
    void step() override { bubbling.play(true); }
};

void obj_lama4_st_1_dirty_wool::create() {
    set_picture(wool_folder.picture("1/lama_wool"));
    skeleton().play("idle_0");
}
/// They are washed one at a time.
bool obj_lama4_st_1_dirty_wool::may_take() const {
    for (const auto& other : all<obj_lama4_st_1_dirty_wool>())
        if (&other != this && other.in_play) return false;
    return state != in_end_basket;
}
/// The tuft in play may have gone back into the basket, behind those that wait.
void obj_lama4_st_1_dirty_wool::press() {
    for (auto& other : all<obj_lama4_st_1_dirty_wool>())
        if (&other != this && other.in_play && !other.mouse_down && other.bounds().has(finger()))
            return give(std::exchange(mt_devId_p, -1), other, other.place());
    Base::press();
}
void obj_lama4_st_1_dirty_wool::pressed() {
    in_play = true;
    if (state == is_dirty) skeleton().keep_playing("dirt_idle");
}
Point obj_lama4_st_1_dirty_wool::next_place() const {
    return state == is_dirty ? foam_bowl + over_bowl : state == is_washed ? water_bowl + over_bowl : end_position;
}
bool obj_lama4_st_1_dirty_wool::released() {
    const Point target = state == is_dirty ? foam_bowl : state == is_washed ? water_bowl : end_basket;
    if (distance(place(), target) >= reach) return false;
    fly_to(next_place(), [this] {
        set_home(place());
        if (state == is_dirty) return dive("gfoam", foam_depth - 2, [this] { state = is_washed; });
        if (state == is_washed)
            return dive("water", water_depth - 1, [this] {
                state = is_watered;
                fly_to(water_bowl + Point{0, -30}, [this] { // it stays in the water until somebody takes it
                    set_home(place());
                    can_drag = true;
                });
                toy_game().say_once("lama_g4_toys3");
            });
        state = in_end_basket;
        in_play = false;
        skeleton().play("water_idle");
        skeleton().speed = 0;
        lie_at(end_wool_depth);
        toy_game().wool_is_ready();
    });
    return true;
}
void obj_lama4_st_1_dirty_wool::dive(std::string_view animation, double depth, std::function<void()> then) {
    lie_at(depth);
    skeleton().speed = 1.5;
    play_then(animation, [this, animation, then = std::move(then)] {
        skeleton().speed = 1;
        skeleton().play(animation == "gfoam" ? "gfoam_idle" : "water_idle");
        can_drag = true;
        then();
    });
}
void obj_lama4_st_1_dirty_wool::came_home() {
    if (state == is_dirty) skeleton().play("idle_0");
}
void obj_lama4_st_1_dirty_wool::animation_event(std::string_view name, int) {
    if (name == "foam_dive" || name == "water_dive")
        sound::set_pitch(global::sm->play_file("games/lama/mini4/sounds/lama_game4_gurgle", {.overlap = true}),
                         skeleton().speed * rising(toy_game().done_here()));
    if (name == "foam_end_dive") foams_ = true;
    if (name == "water_dive") foams_ = false;
}
void obj_lama4_st_1_dirty_wool::step() {
    Base::step();
    const bool moves_fast = distance({xprevious, yprevious}, place()) > 50;
    const Box around{x - 54, y - 64, x + 52, y + 64};
    if (foams_ && visible)
        bubbles_.burst({.type = "bubble", .area = around, .shape = Area::ellipse}, moves_fast ? 5 : 1);
    bubbles_.step();
}
void obj_lama4_st_1_dirty_wool::draw() const {
    Base::draw();
    bubbles_.draw();
}

void build() {
    put(0, "busket_back", {198, 458}, start_depth);
    put(0, "busket_front", {205, 486}, buttons_depth + 1730);
    open_basket<obj_lama4_st_1_dirty_wool>({205, 480});
    put(1, "busket_back_stg_1", end_basket, end_depth);
    put(1, "busket_front_stg_1", {863, 404}, buttons_depth + 1610);
    auto& foam = put_decor<obj_lama4_st_1_foam_bowl>(wool_folder.picture("1/blue_back_spr"), foam_bowl, foam_depth);
    put(1, "blue_front_spr", {386, 372}, foam_depth - 5);
    auto& water = put(1, "green_back_spr", water_bowl, water_depth);
    const auto gurgles = [](Instance& bowl) {
        has_manners(bowl, {.touched = [&bowl] {
                        nudge(bowl);
                        global::sm->play_file("games/lama/mini4/sounds/lama_game4_gurgle", {.overlap = true});
                    }});
    };
    gurgles(foam);
    gurgles(water);
    put(1, "green_front_spr", {623, 500}, water_depth - 5);
    const auto [x, y] = foam_bowl;
    create<obj_lama4_st_1_foam>(x, y, foam_depth - 1).rise_from({x - 80, y - 12, x + 80, y + 3}, 2);
    create<obj_lama4_st_1_foam>(x, y, foam_depth - 3).rise_from({x - 93, y + 3, x + 93, y + 27}, 1);

    constexpr struct {
        Point start, end;
    } places[tufts_of_wool] = {{{207, 422}, {863, 365}}, {{175, 438}, {807, 370}}, {{226, 450}, {920, 368}}};
    for (int n = 0; n < tufts_of_wool; ++n) {
        const auto& [start, end] = places[n];
        auto& wool = create<obj_lama4_st_1_dirty_wool>(start.x, start.y, start_depth - 1 - n);
        wool.end_position = end;
        wool.end_wool_depth = end_depth - 1 - n;
    }
}

Hint hint() {
    for (auto& wool : all<obj_lama4_st_1_dirty_wool>())
        if (wool.can_drag && wool.may_take())
            return {.gesture = Hint::drag, .from = wool, .to = wool.next_place(), .carries = true};
    return {};
}
}

GameStage washing_stage() { return {"lama_g4_toys2", build, hint}; }
