// Where everything stands in the yard, and what moves there.
#include "menus/yard/yard.h"

#include "assets/loaders.h"
#include "core/records.h"
#include "core/sounds.h"
#include "core/view.h"
#include "framework/answers.h"
#include "menus/mark.h"
#include "menus/yard/yard_animals.h"

#include <fmt/format.h>

namespace {

const GameRoom rm_menu_1{"rm_menu_1", menu_facts(1), [] { create<obj_menu_control>(0, 0); }};

struct Stable {
    std::string_view animal;
    Box button;
    Point inside, outside, think, light;
    Point sad_badge, lock, new_badge, skin_panel; // the first is measured from the thought, the others from the button
};
constexpr Stable stables[] = {
    {"horse",
     Box::around({235, 300}, 160, 170),
     {269, 326},
     {279, 320},
     {162, 220},
     {272, 327},
     {43, -19},
     {-5, -20},
     {63, 28},
     {-77, -16}},
    {"cow",
     Box::around({400, 300}, 160, 170),
     {378, 301},
     {382, 301},
     {488, 189},
     {380, 298},
     {53, -34},
     {-10, -3},
     {58, 48},
     {6, 67}},
    {"chicken",
     Box::around({850, 265}, 150, 190),
     {839, 307},
     {656, 420},
     {776, 188},
     {833, 306},
     {45, -22},
     {-9, 26},
     {-84, 79},
     {1, 110}},
    {"pig",
     {555, 235, 745, 397},
     {640, 337},
     {619, 482},
     {646, 173},
     {697, 322},
     {58, -45},
     {0, -16},
     {-68, 56},
     {48, 7}},
    {"dog",
     Box::around({345, 485}, 220, 140),
     {332, 492},
     {420, 551},
     {202, 374},
     {336, 494},
     {40, -33},
     {-5, -5},
     {61, 53},
     {-96, 20}},
};

// --- scenery ----------------------------------------------------------------------------------------------------

struct obj_tesk_sky : Object<obj_tesk_sky> {
    void create() override { set_picture(load_sprite("sprites/spr_sky.png")); }
};

struct obj_tesk_flag : Object<obj_tesk_flag> {
    void create() override {
        set_picture(load_sprite("menu/anim/flag.json"));
        xscale = yscale = 0.7;
    }
};

struct obj_tesk_cloud : Object<obj_tesk_cloud> {
    void create() override {
        set_picture(load_sprite(fmt::format("sprites/spr_cloud_{}.png", random_int(1, 2))));
        y = random_int(40, 100);
    }
    void step() override {
        if (++x <= view_box().right) return;
        x = view_box().left - 0.95 * width();
        y = random_int(40, 100);
    }
};

/// A soft light that wanders over the stables of animals that miss the child.
struct obj_light : Object<obj_light> {
    std::vector<const Stable*> light_is;

    void shine_on_next() {
        const Stable* before = shown_;
        do shown_ = choose_from(light_is);
        while (shown_ == before && light_is.size() > 1);
        set_picture(load_sprite(fmt::format("menu/img/light_{}.png", get_stc_by_animal_name(shown_->animal)->id_game)));
        move_to(shown_->light);
        rise_ = fade;
    }
    void create() override { alpha = 0; }
    void step() override {
        if (rise_ == 0) return;
        alpha = std::clamp(alpha + rise_, 0.0, 1.0);
        if (alpha > 0 && alpha < 1) return;
        const double dark = 2 - (double(light_is.size()) - 1) / 10;
        alarm[0] = (rise_ > 0 ? 0.5 : dark) * second;
        rise_ = 0;
    }
    void on_alarm(int) override {
        if (alpha > 0)
            rise_ = -fade;
        else
            shine_on_next();
    }

  private:
    static constexpr double fade = 0.04;
    const Stable* shown_ = nullptr;
    double rise_ = 0;
};

// --- those who live there ---------------------------------------------------------------------------------------

void make_flock(const Stable& home, Animal& chicken) {
    auto& rooster = create<obj_yard_bird>(home.outside.x, home.outside.y);
    rooster.animal = &chicken;
    rooster.settle("c");
    for (const auto& [which, at] : {std::pair{"1", Point{420, 500}}, {"2", Point{460, 540}}}) {
        auto& hen = create<obj_yard_bird>(at.x, at.y);
        hen.settle(which);
        hen.visible = false;
    }
    create<obj_yard_hen>(830, 333); // on the half door
}

void let_out(const Stable& home, Animal& animal) {
    if (home.animal == "chicken") return make_flock(home, animal);
    if (home.animal == "pig") {
        create<obj_yard_pig>(0, 0).animal = &animal;
        return;
    }
    auto& one = create<obj_anim>(home.outside.x, home.outside.y);
    one.animal = &animal;
    one.set_picture(load_sprite(fmt::format("menu/anim/outside_{}.json", animal.id_game)));
    one.update_skin();
    has_manners(one, {.voice = std::string(animal.name)});
}

void keep_waiting(const Stable& home, Animal& animal, obj_btn_game& button) {
    auto& one = create<obj_anim>(home.inside.x, home.inside.y);
    one.animal = &animal;
    one.set_picture(load_sprite(fmt::format("menu/img/inside_{}.png", animal.id_game)));
    auto& thought = create<obj_think>(home.think.x, home.think.y, -700);
    thought.set_picture(load_sprite(fmt::format("menu/img/think_{}.png", animal.id_game)));
    thought.stable = button;
    thought.sad_indicator_off = home.sad_badge;
}
}

void obj_menu_control::create() {
    Base::create();
    make_place(1);
    make_scenery();
    std::vector<const Stable*> waiting;
    for (const Stable& home : stables) {
        Animal& animal = *get_stc_by_animal_name(home.animal);
        const Point middle = home.button.middle();
        auto& button = ::create<obj_btn_game>(middle.x, middle.y, -600); // its mark lies on the house, under thoughts
        button.animal = &animal;
        button.hit_box = home.button.moved(-middle.x, -middle.y);
        button.new_game_off = home.new_badge;
        button.skin_panel_off = home.skin_panel;
        button.closed = is_closed(animal);
        if (!is_done(animal)) waiting.push_back(&home);
        if (button.closed)
            show_lock(button, animal, middle + home.lock, -3);
        else if (is_done(animal))
            let_out(home, animal);
        else
            keep_waiting(home, animal, button);
    }
    if (!waiting.empty()) {
        auto& light = ::create<obj_light>(0, 0, -1);
        light.light_is = waiting;
        light.shine_on_next();
    }
    ::create<obj_answers>(0, 0).things_answer = false; // who stands outside opens nothing, but calls
    make_reward_buttons();
}

void obj_menu_control::make_scenery() {
    ::create<obj_tesk_sky>(room_width / 2, room_height / 2, 2);
    for (const double x : {-100, 400, 1000}) ::create<obj_tesk_cloud>(x, 0, 1);
    ::create<obj_tesk_flag>(307, 95, -1);
}

std::vector<Hint> obj_menu_control::hints() const {
    std::vector<Hint> all_stables;
    for (auto& button : all<obj_btn_game>()) all_stables.push_back({.from = button});
    return all_stables;
}

// --- a stable ---------------------------------------------------------------------------------------------------

void obj_btn_game::create() {
    put_mark(*this, load_sprite("sprites/spr_new_game.png"),
             [this](obj_mark& star) { star.show(new_game, place() + new_game_off, 0.65); });
}

void obj_btn_game::press() {
    Base::press();
    if (SkinTimer* timer = global::timer_anim.data.of(animal->name)) timer->click_panel = true;
}

void obj_btn_game::act() {
    if (closed) return answer_locked(*animal);
    if (!can_play(*animal)) return answer_missing(animal->pack_folder, true);
    enter_animal(*animal, 1); // in the yard always from the start; houses go on where the child left off
}

void obj_think::create() {
    xscale = yscale = 0.9;
    put_mark(*this, load_sprite("sprites/spr_sad_mark.png"),
             [this](obj_mark& cloud) { cloud.show(true, place() + sad_indicator_off, 0.5 * xscale); });
    st_pos_ = random_int(-8, 8);
    st_dif_ = choose({0.5, -0.5});
}
void obj_think::press() {
    if (SkinTimer* timer = global::timer_anim.data.of(stable->animal->name)) timer->click_panel = true;
    play_click();
    stable->act();
}
void obj_think::step() {
    st_pos_ += st_dif_;
    y = ystart + st_pos_;
    if (std::abs(st_pos_) > 8) st_dif_ = -st_dif_;
}
