// What a house does when it is touched, and how it shows the state of its animal.
#include "menus/animal_house.h"

#include "assets/loaders.h"
#include "core/housekeeping.h"
#include "core/records.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "framework/looks.h"
#include "menus/exit/exit_overlay.h"
#include "menus/main_menu.h"
#include "menus/mark.h"

namespace {
constexpr Ink veil{black, 0.27};

/// A red dot on the main menu: the animal has a new look.
struct obj_look_mark : Object<obj_look_mark, obj_mark> {
    void create() override { hit_box = Box::around({}, 26, 26); }
    void draw() const override {
        draw_disk(place(), 13, {white});
        draw_disk(place(), 10, {0xff0000});
    }
};
}

void obj_anim_house::create() {
    mt_prec = true;
    put_marks();
}

void obj_anim_house::tap() {
    if (!animal || exists<obj_exit>()) return;
    const bool on_main_menu = exists<obj_new_main_menu_controller>();
    SkinTimer* timer = global::timer_anim.data.of(animal->name);
    if (timer && animal->location == 2 && !on_main_menu) timer->click_panel = true;
    if (closed) return answer_locked(*animal);

    play_click();
    if (!is_downloaded) return answer_missing(animal->pack_folder, on_main_menu);

    // Only a strip that has really opened may stand between the child and the animal.
    const bool offered = menu_hooks.offer_looks(*this);
    if (timer) {
        timer->view |= offered;
        timer->started = true;
        if (auto* stash = first<obj_variable_stash>()) stash->save_timers_soon();
    }
    if (!offered) enter_animal(*animal, animal->end_game);
}

void obj_anim_house::update_skin() {
    if (!animal || !is_usable()) return;
    const std::string_view chosen = worn_skin(*animal);
    if (!has_skeleton()) return set_picture(main_menu_picture(*animal, chosen == "skin"));
    skeleton().set_skin(chosen == "default" || !skeleton().has_skin(chosen) ? "animal" : chosen);
}

void obj_anim_house::pose_ready() {
    if (closed || !has_skeleton() || !skeleton().passed(1)) return;
    const auto sound = sound_folder + std::string(skeleton().animation()) + "_" + std::to_string(animal->id_game);
    if (global::sm->play_file(sound, {.loop = true})) global::sm->_set_gain(sound, 0.5, 0);
}

void obj_anim_house::draw() const {
    draw_self();
    if (!has_skeleton() && !is_downloaded) draw_picture(picture(), 0, placement(), veil);
}

void obj_anim_house::put_marks() {
    put_mark(*this, load_sprite("sprites/spr_new_game.png"),
             [this](obj_mark& star) { star.show(new_game, place() + new_game_off, 0.65); });
    put_mark(*this, load_sprite("sprites/spr_sad_mark.png"), [this](obj_mark& cloud) { settle_sad_mark(cloud); });
    put_mark<obj_look_mark>(*this, {}, [this](obj_mark& dot) {
        const bool on_main_menu = !has_skeleton();
        dot.show(on_main_menu && is_downloaded && looks_are_due(*animal),
                 {x + width() / 2 - 26, y - height() / 2 + 22});
    });
}

void obj_anim_house::settle_sad_mark(obj_mark& cloud) const {
    if (has_skeleton()) {
        const auto roof = skeleton().bone("huge_cloud", placement());
        const Point above = roof ? Point{roof->x, roof->y} : place();
        return cloud.show(sad_indicator && is_usable(), above + sad_indicator_off, 0.6 * xscale);
    }
    const double beside = std::max(x - width() / 2 - 10, view_box().left + cloud.picture().width() / 4);
    cloud.show(sad_indicator && is_downloaded, Point{beside, y - height() / 4} + sad_indicator_off, 0.5);
}
