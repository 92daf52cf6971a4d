// What a house does when it is touched, and how it shows the state of its animal.
#include "menus/animal_house.h"

#include "assets/loaders.h"
#include "core/housekeeping.h"
#include "core/records.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "framework/looks.h"
#include "menus/main_menu.h"

namespace {
constexpr Ink veil{black, 0.27};
constexpr Color red_dot{0xff0000};
}

void obj_anim_house::create() {
    mt_prec = true;
    sad_mark_ = load_sprite("sprites/spr_sad_mark.png");
    new_badge_ = load_sprite("sprites/spr_new_game.png");
}

void obj_anim_house::tap() {
    if (!animal) return;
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
    if (new_game) draw_picture(new_badge_, 0, {x + new_game_off.x, y + new_game_off.y, 0.65, 0.65});
    if (!has_skeleton()) return draw_marks_on_main_menu();
    if (!sad_indicator || !is_usable()) return;
    const auto cloud = skeleton().bone("huge_cloud", placement());
    const Point at = (cloud ? Point{cloud->x, cloud->y} : place()) + sad_indicator_off;
    draw_picture(sad_mark_, 0, {at.x, at.y, xscale * 0.6, yscale * 0.6});
}

void obj_anim_house::draw_marks_on_main_menu() const {
    if (!is_downloaded) return draw_picture(picture(), 0, placement(), veil);
    if (sad_indicator) {
        const double beside = std::max(x - width() / 2 - 10, view_box().left + sad_mark_.width() / 4);
        const Point at = Point{beside, y - height() / 4} + sad_indicator_off;
        draw_picture(sad_mark_, 0, {at.x, at.y, 0.5, 0.5});
    }
    if (!looks_are_due(*animal)) return;
    const Point corner{x + width() / 2 - 26, y - height() / 2 + 22};
    draw_disk(corner, 13, {white});
    draw_disk(corner, 10, {red_dot});
}
