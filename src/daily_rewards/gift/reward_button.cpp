// How a reward button appears, calls the child and disappears.
#include "daily_rewards/gift/reward_button.h"

#include "assets/downloader.h"
#include "assets/loaders.h"
#include "core/dialogs.h"
#include "core/navigation.h"
#include "core/settings.h"
#include "core/sounds.h"
#include "core/view.h"
#include "daily_rewards/cards/dealer.h"
#include "daily_rewards/gift/button_row.h"
#include "daily_rewards/model/gift_records.h"
#include "engine/graphics/draw.h"
#include "framework/help_hand.h"
#include "menus/menu_screen.h"

namespace {
constexpr int between_calls = 5 * second;

Hint tap_twice(Instance& button) {
    const Point so_that_it_shows{0, button.height() / 4};
    return {.gesture = Hint::double_tap, .from = Spot(button, so_that_it_shows)};
}
}

bool has_rewards() {
    return !daily_rews_off() && global::setting.number("menu_enter_cnt") >= 2 && is_pack_ready("games/daily_rewards");
}

bool obj_reward_button::is_active() const { return reward_count() > 0; }

void obj_reward_button::create() {
    set_picture(load_sprite("ui/icon_daily/icon_btn_solo.png"));
    attention_ = load_sprite("ui/icon_daily/icon_attention.png");
    scale_me(1);
}

void obj_reward_button::act() {
    scale_me(1); // it may have been touched while it pulsed
    // The child is on its way to something else.
    if (!global::screen_switch_end) return;
    if (is_ready()) {
        destroy_all<obj_tap_zone_block>();
        was_introduced();
    }
    open();
}

void obj_reward_button::was_introduced() {
    global::menu_gifts_help_tap.set_obj_helped(*this);
    if (std::exchange(help_here, false)) global::had_a_lesson = true;
}

void obj_reward_button::step() {
    Base::step();
    if (is_panel_open()) {
        is_checked_ = false; // cards may be dealt there
    } else if (!std::exchange(is_checked_, true) && !is_active()) {
        return destroy(*this);
    }
    if (calls_in_ > 0) --calls_in_;
    if (calls_in_ != 0 || !calls() || !global::screen_switch_end || is_panel_open()) return;
    if (const auto* block = first<obj_tap_zone_block>(); block && block->button != this) return; // another one's turn
    if (help_here && menu_hooks.shows_looks()) return; // the lesson would darken them
    if (global::sm->is_speaking())
        calls_in_ = second / 2;
    else
        call();
}

void obj_reward_button::call() {
    calls_in_ = -1;
    say();
    auto* row = first<obj_daily_rewards_v2_menu_controller>();
    if (!row) return;
    row->track(*this);
    if (!help_here) {
        if (auto* hand = first<obj_all_help>()) hand->show(tap_twice(*this));
        return;
    }
    calls_in_ = between_calls;
    if (!exists<obj_tap_zone_block>()) ::create<obj_tap_zone_block>(x, y).show(*this);
}

void obj_reward_button::draw() const {
    draw_self();
    for (const Element& element : elements) draw_element(element);
    if (need_attention) draw_attention();
}

void obj_reward_button::draw_element(const Element& element) const {
    const Point at{x + element.at.x * xscale, y + element.at.y * yscale};
    const double size = element.still ? my_sc_new : xscale;
    draw_picture(element.picture, 0, {at.x, at.y, size, size}, {tint, alpha});
}

// --- the introduction -------------------------------------------------------------------------------------------

void obj_tap_zone_block::create() { hit_box = Box{-5000, -5000, 5000, 5000}; }

void obj_tap_zone_block::show(obj_reward_button& shown) {
    button = shown;
    depth = shown.depth;
    --shown.depth;
    auto* hand = first<obj_all_help>();
    if (!hand) return;
    hand->ask_instead(*this, [this] { return button ? tap_twice(*button) : Hint{}; });
    hand->show(tap_twice(shown));
}

/// The first touch beside the button may be a slip: the button answers it.
void obj_tap_zone_block::press() {
    if (std::exchange(was_touched_, true)) return lift();
    if (auto* row = first<obj_daily_rewards_v2_menu_controller>(); row && button) row->track(*button);
}

void obj_tap_zone_block::lift() {
    lifts_ = true;
    mt_enable = false;
    if (button) button->was_introduced();
}

void obj_tap_zone_block::step() {
    // A clock that was set back may have taken the gift away again.
    if (!button || !button->is_ready()) return destroy(*this);
    if (!lifts_ && stays_-- <= 0) lift();
    draw_shd_a_ = std::clamp(draw_shd_a_ + (lifts_ ? -0.04 : 0.08), 0.0, 0.75);
    if (lifts_ && draw_shd_a_ <= 0) destroy(*this);
}

void obj_tap_zone_block::destroyed() {
    if (button) ++button->depth;
    if (auto* hand = first<obj_all_help>()) hand->cancel();
}

void obj_tap_zone_block::draw() const { draw_box(view_box(), {black, draw_shd_a_}); }
