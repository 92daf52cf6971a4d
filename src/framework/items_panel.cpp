// Items in a sliding strip.
#include "framework/items_panel.h"

#include "assets/loaders.h"
#include "engine/graphics/draw.h"
#include "engine/math/curve.h"
#include "framework/screen_frame.h"
#include "framework/screen_space.h"
#include "framework/win_show/win_show.h"

namespace {
constexpr double slide = 1 / 33.0;       // share of the way in a step
constexpr double growth = 0.07;          // of an item in a step
constexpr double off_the_bar = 16;       // the tray
constexpr double rim = 12;               // of the tray, with a little air
constexpr double corners = 30;           // of its picture
constexpr double lowest = 54;            // item that it is made for
constexpr int breath_after_the_show = 5; // steps
}

// --- an item ----------------------------------------------------------------------------------------------------

void obj_panel_item::drag() {
    xscale = yscale = toward_by(yscale, fin_scale, growth);
    if (panel && x - panel->strip().left > panel->carried_away) panel->hide();
}
bool obj_panel_item::released() {
    const Ref<obj_panel_item> me = *this;
    const Ref<obj_items_panel> from = panel;
    const bool is_back = from && from->strip().has(place());
    if (!was_led() || is_back || !use()) {
        if (from) from->show();
        return false;
    }
    if (!from) return true;
    if (from->goes_when_used) from->hide();
    if (me) from->pop_my_item(*this);
    return true;
}

// --- the strip --------------------------------------------------------------------------------------------------

void obj_items_panel::create() {
    mt_global = true;
    tray_ = load_sprite("sprites/spr_items_tray.png");
}

void obj_items_panel::add(obj_panel_item& item) {
    item.panel = *this;
    const double most = std::max(item.fin_scale, 1.0); // small parts appear as large as in the hand
    item.s_scale = std::min((column().width() - 2 * rim) / item.picture().width(), most);
    item.xscale = item.yscale = item.s_scale;
    item.y = 2 * room_height; // it comes up from below
    items_.push_back(item);
}
void obj_items_panel::pop_my_item(obj_panel_item& item) {
    std::erase(items_, Ref(item));
    item.panel = {};
}

obj_panel_item* obj_items_panel::offered() const {
    if (hidden_ || shown_ < 1) return nullptr;
    for (const auto& item : items_)
        if (item && item->can_drag && !item->mouse_down && view_box().has(item->place())) return item.get();
    return nullptr;
}

void obj_items_panel::come_back(int steps) {
    hide();
    time_ = steps;
}

bool obj_items_panel::is_out_of_sight() const { return hidden_ && same(shown_, 0); }

Box obj_items_panel::strip() const {
    static const Curve* ease = find_curve("11");
    const Box view = view_box();
    const double left = view.left - panel_width * (1 - (ease ? read(*ease, 0, shown_) : shown_));
    return {left, view.top, left + panel_width, view.bottom};
}

Box obj_items_panel::column() const {
    Box now = strip();
    const auto* bar = first<obj_progress_bar>();
    if (bar && delta_x > 0) now.left += bar->bounds().right + off_the_bar - view_box().left;
    return now;
}
Box obj_items_panel::tray() const {
    const Box around = column();
    return {around.left, top_ - 2 * rim, around.right, bottom_ + 2 * rim};
}

void obj_items_panel::step() {
    const bool celebrates = exists<obj_controller_reward_show>() && time_ <= breath_after_the_show;
    if (time_ > 0 && !celebrates && --time_ == 0) {
        show();
        if (came_back) came_back();
    }
    shown_ = toward_by(shown_, hidden_ ? 0 : 1, slide);
    std::erase_if(items_, [](const auto& item) { return !item; });
    arrange();
}

/// Where one shows at a time, the next one grows in the tray once that stands still again: nothing hangs beside the
/// tray, and none leaves with it.
void obj_items_panel::take_turns(obj_panel_item& item) {
    if (item.mouse_down || item.is_flying()) return;
    const bool has_come = item.alpha > 0;
    const bool is_next = strip().has(item.home()) && (has_come || !hidden_ || is_out_of_sight());
    item.alpha = is_next;
    if (has_come || !is_next) return;
    item.move_to(item.home());
    if (shown_ > slide) item.xscale = item.yscale = 0.1 * item.s_scale;
}

void obj_items_panel::arrange() {
    const Box now = strip();
    const double x = column().middle().x;
    double top = now.bottom, bottom = now.top;
    const double share = shown_ <= slide ? 1 : 0.15; // everything is in place before it slides in
    double y = now.top + delta_y;
    if (const auto banner = banner_rect(); banner && !place_full && banner->touches({now.left, now.top, now.right, y}))
        y = banner->bottom + delta_y;
    for (const auto& item : items_) {
        const double half =
            place_full ? now.height() / 2 - delta_y : (item->picture().height() * item->s_scale + 25) / 2 - delta_yy;
        y += half;
        item->set_home({x, y});
        if (place_full) take_turns(*item);
        if (now.has({x, y})) {
            const double reach = std::max(item->picture().height() * item->s_scale, lowest) / 2;
            top = std::min(top, y - reach), bottom = std::max(bottom, y + reach);
        }
        if (!item->mouse_down) item->xscale = item->yscale = toward_by(item->yscale, item->s_scale, growth);
        if (item->can_drag && !item->mouse_down) item->move_to({x, mix(item->y, y, share)});
        y += half;
    }
    if (top > bottom) return;
    top_ = mix(top_, top, share), bottom_ = mix(bottom_, bottom, share);
}

void obj_items_panel::global_press() {
    if (!strip().has(finger()) || is_on_frame_button(finger())) return;
    obj_panel_item* nearest = nullptr;
    const auto away = [&](const obj_panel_item& item) { return std::abs(item.y - finger().y); };
    for (const auto& item : items_)
        if (item && item->can_drag && !item->mouse_down && (!nearest || away(*item) < away(*nearest)))
            nearest = item.get();
    if (!nearest || nearest->bounds().has(finger())) return; // an item under the finger is taken by itself
    const double height = nearest->bounds().height();
    if (away(*nearest) < std::max(0.95 * height, height / 2 + 80)) give(mt_devId_p, *nearest);
}

void obj_items_panel::draw() const {
    const Box seen = tray(), borders{corners, corners, corners, corners};
    draw_nine_slice(tray_, {seen.left, seen.top + 5, seen.right, seen.bottom + 5}, borders, {black, panel_alpha / 2});
    draw_nine_slice(tray_, seen, borders);
}
