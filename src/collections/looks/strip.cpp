// When a house offers looks, and what a tap on them does.
#include "collections/looks/strip.h"

#include "assets/downloader.h"
#include "assets/loaders.h"
#include "core/at_start.h"
#include "core/events.h"
#include "core/records.h"
#include "core/remote.h"
#include "core/sounds.h"
#include "core/view.h"
#include "daily_rewards/model/catalogue.h"
#include "daily_rewards/model/pools.h"
#include "engine/graphics/draw.h"
#include "menus/animal_house.h"
#include "menus/yard/yard_animals.h"

#include <fmt/format.h>

namespace {
constexpr double icon_width = 64 * 0.7, pitch = icon_width + 12 * 0.7;
constexpr double glide_speed = 0.11; // share of the way per step
constexpr int time_to_see_it = 10;
constexpr std::string_view looks[] = {"default", "0"};

/// The new look is complete, and the child has played with the animal for a while.
bool has_looks(const Animal& animal) {
    const SkinTimer* timer = global::timer_anim.data.of(animal.name);
    return global::daily_rewards_on && timer && timer->ended && is_pack_ready("games/daily_rewards") &&
           std::ranges::find(global::allowed_skins, animal.name) != global::allowed_skins.end() &&
           is_group_complete(fmt::format("animal_skins_{}", animal.name));
}

/// A second tap on the house means that the child wants to go in.
bool offer_looks(const obj_anim_house& house) {
    const auto* open = first<daily_rewards_menu_skin_panel2>();
    if (!has_looks(*house.animal) || (open && open->animal == house.animal)) return false;
    const Point at = house.place() + house.skin_panel_off;
    create<daily_rewards_menu_skin_panel2>(at.x, at.y, house.depth - 1).settle(*house.animal);
    return true;
}

const AtStart fills_hooks{[] {
    menu_hooks.has_looks = has_looks;
    menu_hooks.offer_looks = offer_looks;
    menu_hooks.shows_looks = [] { return exists<daily_rewards_menu_skin_panel2>(); };
}};
}

void daily_rewards_menu_skin_panel2::settle(Animal& whose) {
    animal = &whose;
    set_picture(load_sprite("sprites/spr_skin_panel.png"));
    mark_ = load_sprite("sprites/spr_skin_panel_selector.png");
    for (int i = 0; i < 2; ++i)
        heads_[i] =
            load_sprite(fmt::format("games/daily_rewards/skins_panel/skin_head_{}_{}.png", animal->name, looks[i]));
    const Box shown{0, -picture().height() / 2, picture().width(), picture().height() / 2};
    x = std::clamp(x, view_box().left + 8, view_box().right - width() - 8);
    hit_box = shown.grown(8); // so that small fingers may miss a little
    chosen_ = get_animation_skin_name_for_skin(animal->data.selected_skin) == "skin";
    mark_x_ = place_of(chosen_).x;
}

Point daily_rewards_menu_skin_panel2::place_of(int look) const {
    return {x + (pitch * (look + 1) - icon_width / 2) * xscale, y};
}

void daily_rewards_menu_skin_panel2::press() {
    send_event("daily_rewards_folder", std::string(animal->name), "change_appearance");
    if (gliding_ || alarm[0] >= 0) return;
    play_click();
    chosen_ = finger().x > (place_of(0).x + place_of(1).x) / 2;
    from_ = mark_x_;
    glide_ = 0;
    gliding_ = true;
}

/// Closes only in the next step, so that the house under the finger still knows that it was open.
void daily_rewards_menu_skin_panel2::global_press() { closing_ = !bounds().has(finger()); }

void daily_rewards_menu_skin_panel2::step() {
    if (closing_) return destroy(*this);
    if (!gliding_) return;
    if (glide_ >= 1) return wear();
    glide_ = std::min(glide_ + glide_speed, 1.0);
    mark_x_ = std::lerp(from_, place_of(chosen_).x, glide_);
}

void daily_rewards_menu_skin_panel2::wear() {
    gliding_ = false;
    animal->data.selected_skin = fmt::format("skin_{}_{}", animal->name, looks[chosen_]);
    scr_save_selected_skins();
    for (auto& house : all<obj_anim_house>()) house.update_skin();
    for (auto& one : all<obj_anim>()) one.update_skin();
    alarm[0] = time_to_see_it;
}

void daily_rewards_menu_skin_panel2::on_alarm(int) { enter_animal(*animal, animal->end_game); }

void daily_rewards_menu_skin_panel2::draw() const {
    draw_self();
    draw_picture(mark_, 0, {mark_x_, y, xscale, yscale});
    for (int i = 0; i < 2; ++i) draw_picture(heads_[i], 0, {place_of(i).x, y, 0.35 * xscale, 0.35 * yscale});
}
