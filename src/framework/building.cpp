// Blink, install, rest, and on to the next part.
#include "framework/building.h"

#include "assets/loaders.h"
#include "engine/graphics/draw.h"
#include "framework/controller.h"

#include <fmt/format.h>

namespace {
constexpr int rest = 16; // steps
constexpr double strip_depth = -1000;
constexpr double beside_the_bar = 75 + obj_parrent_game_controller::progress_bar_offset;
}

void obj_building::build(int first, int last) {
    first_ = first, last_ = last;
    if (!panel) {
        panel = ::create<obj_items_panel>(0, 0, strip_depth);
        panel->place_full = true;
        panel->panel_width = 200 + beside_the_bar;
        panel->delta_x = beside_the_bar;
    }
    panel->came_back = [me = Ref(*this)] {
        if (me) me->wakes();
    };
    offer_parts();
    ind = first_;
    blink();
}

void obj_building::offer_parts() {
    for (int n = first_; n <= last_; ++n) {
        const Part made = part(n);
        auto& one = ::create<obj_building_part>(0, 0, strip_depth - 1 - n);
        one.set_picture(load_sprite(png_or_json(made.picture)));
        if (!made.behind.empty()) one.behind = load_sprite(png_or_json(made.behind));
        one.item_ind = n;
        one.my_place = made.place;
        one.fin_scale = made.fin_scale;
        one.building = *this;
        panel->add(one);
    }
}

void obj_building::clear() {
    destroy_all<obj_building_part>();
    offer_parts();
    panel->come_back();
    ind = first_;
    skeleton().hold_at_end(false);
    blink();
    skeleton().speed = 0;
}

std::string obj_building::named(std::string_view what) const { return fmt::format("{}{}_{}", stage, what, ind); }

void obj_building::blink() {
    state_ = blinking;
    skeleton().play(named("blink"));
}

/// At its own place, or at the one that blinks: with two fingers one part may have overtaken another.
bool obj_building::fits(const obj_building_part& one) const {
    return distance(one.place(), one.my_place) < reach || distance(one.place(), part(ind).place) < reach;
}

bool obj_building::take(obj_building_part& one) {
    if (!can_install() || !fits(one)) return false;
    destroy(one);
    install();
    return true;
}

void obj_building::install() {
    state_ = installing;
    skeleton().speed = 1;
    installs(ind);
    play_then(named("install"), [this] {
        skeleton().speed = 1;
        skeleton().play(named("idle"));
        state_ = ind == last_ ? done : resting;
        if (state_ == resting) alarm[0] = rest;
        ++ind;
        installed();
    });
}

void obj_building::installed() {
    minigame()->success();
    if (panel->has_items())
        panel->show();
    else
        panel->hide(), complete();
}

void obj_building::play_closing(std::function<void()> then) {
    skeleton().hold_at_end(true);
    play_then("action", std::move(then));
}

Hint obj_building::next_part() const {
    auto* one = panel && can_install() ? panel->offered() : nullptr;
    if (!one) return {};
    const auto next = skeleton().bone("next_place", placement());
    return {.gesture = Hint::drag,
            .from = one,
            .to = next ? Point{next->x, next->y} : one->as<obj_building_part>()->my_place,
            .carries = true,
            .carried_size = one->fin_scale};
}

void obj_building_part::draw() const {
    if (!mouse_down) draw_picture(behind, 0, placement(), {tint, alpha});
    Base::draw();
}
