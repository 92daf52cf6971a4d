// A strip with the icons of other games at the top of the main menu. If there are more than three, they scroll by, and
// a finger can push them.
#include "assets/download_panels.h"
#include "assets/loaders.h"
#include "core/developer.h"
#include "core/dialogs.h"
#include "core/service.h"
#include "core/sounds.h"
#include "core/view.h"
#include "daily_rewards/gift/reward_button.h"
#include "engine/graphics/draw.h"
#include "menus/animal_house.h"
#include "menus/main_menu.h"
#include "services/parents/gate.h"
#include "services/promotion/offer.h"

#include <fmt/format.h>

namespace {
constexpr int in_a_row = 3;
constexpr double icon_side = 90, spacing = 94.5, padding = 2, rim = 4.5;
constexpr double behind_the_presents = -2400; // what dims the menu for the presents covers the strip, too

Picture part(std::string_view name) { return load_sprite(fmt::format("UI/static_promo/{}.png", name)); }

struct obj_SPromo : Object<obj_SPromo> {
    bool initialize = is_developer();

    void create() override;
    void message(const device::Message&) override;
    void room_start(bool) override { alarm[0] = second; }
    void on_alarm(int) override;
};
const Service<obj_SPromo> shows_strip{{.begins = Begins::with_first_room, .depth = -1}};

struct obj_static_promo_panel : Object<obj_static_promo_panel, mtObj> {
    bool move_icons = false; // the strip scrolls by itself
    bool des = false;        // it fades away

    /// Centred where it was created.
    void func_init(int icons);
    void func_create_icon(const Offer&, int index);

    void create() override;
    void global_press() override;
    void global_release() override { move_icons = scrolls_; }
    void on_alarm(int) override;
    void step() override;
    void draw() const override;

  private:
    void func_move_icons(double by);
    int icon_count_ = 0;
    bool scrolls_ = false;
    double pressed_x_ = 0;
    Picture label_ = part("spromo_ads_label");
};

struct obj_static_promo_btn : Object<obj_static_promo_btn, mtObj> {
    Ref<obj_static_promo_panel> panel;
    Offer offer;

    void press() override { prev_x_ = finger().x; }
    void global_release() override;
    void on_alarm(int) override;
    void draw() const override;

  private:
    double prev_x_ = 0;
    Picture outline_ = part("spromo_icon_outline");
};

void remove_all() {
    destroy_all<obj_static_promo_panel>();
    destroy_all<obj_static_promo_btn>();
}

// --- when there is one ------------------------------------------------------------------------------------------

template <class Kind> bool covers_any(const Box& place) {
    for (const auto& one : all<Kind>())
        if (one.bounds().grown(-10).touches(place)) return true; // pictures have a little air around them
    return false;
}
/// At the top, or below the child's presents if the screen is tall enough. It must not cover anything of the menu.
std::optional<Point> free_place(int icons) {
    const double width = std::min(icons, in_a_row) * (spacing + 2 * padding) + rim;
    for (const double down : {65, 160}) {
        const Point at{room_middle.x, view_box().top + down};
        const Box place = Box::around(at, width, icon_side);
        if (!covers_any<obj_reward_button>(place) && !covers_any<obj_anim_house>(place) &&
            !covers_any<obj_main_menu_item_>(place))
            return at;
    }
    return {};
}

void obj_SPromo::create() {
    persistent = true;
    promotions().start(PromotionPlace::panel);
}
void obj_SPromo::message(const device::Message& message) {
    initialize |= message.service == "promotion" && message.what == "panel";
}
void obj_SPromo::on_alarm(int) {
    auto& service = promotions();
    if (!initialize || !may_promote() || service.count(PromotionPlace::badge) > 0) return;
    std::vector<Offer> offers;
    for (int left = std::min(service.count(PromotionPlace::panel), 20); left > 0; --left)
        if (auto offer = next_offer(PromotionPlace::panel)) offers.push_back(std::move(*offer));
    const auto place = free_place(int(offers.size()));
    if (offers.empty() || !place) return;
    remove_all();
    auto& strip = ::create<obj_static_promo_panel>(place->x, place->y, behind_the_presents);
    strip.func_init(int(offers.size()));
    for (int i = 0; i < int(offers.size()); ++i) strip.func_create_icon(offers[i], i);
}

// --- the strip --------------------------------------------------------------------------------------------------

void obj_static_promo_panel::create() {
    set_picture(part("spromo_panel"));
    mt_global = true;
    alarm[0] = 5 * second;
}

void obj_static_promo_panel::func_init(int icons) {
    icon_count_ = icons;
    scrolls_ = move_icons = icons > in_a_row;
    double width = std::min(icons, in_a_row) * (spacing + 2 * padding) + rim;
    x = xstart - width / 2;
    if (icons == 1) width *= 1.4;
    hit_box = Box{0, -icon_side / 2 - rim, width, icon_side / 2 + rim};
}

void obj_static_promo_panel::func_create_icon(const Offer& offer, int index) {
    constexpr double shares[in_a_row][in_a_row] = {{0.5}, {0.275, 0.725}, {0.185, 0.5, 0.815}};
    // Those that have come around once stand a little farther apart.
    const double at = scrolls_ ? index * (spacing + padding) : shares[icon_count_ - 1][index] * bounds().width();
    auto& icon = ::create<obj_static_promo_btn>(x + at, y, depth - 1);
    icon.panel = *this;
    icon.offer = offer;
    icon.set_picture(offer.icon);
    icon.xscale = icon.yscale = icon_side / offer.icon.height();
}

void obj_static_promo_panel::global_press() {
    if (!move_icons || is_panel_open() || !bounds().has(finger())) return;
    move_icons = false;
    pressed_x_ = finger().x;
}

void obj_static_promo_panel::on_alarm(int) {
    // Not while a grown-up may be about to answer the gate.
    des = !is_panel_open() && promotions().count(PromotionPlace::badge) > 0;
    alarm[0] = 5 * second;
}

void obj_static_promo_panel::step() {
    if (des) {
        alpha -= 0.1;
        for (auto& icon : all<obj_static_promo_btn>()) icon.alpha = alpha;
        if (at_most(alpha, 0)) return remove_all();
    }
    if (move_icons) return func_move_icons(2 / 3.0);
    if (!scrolls_ || !is_held()) return;
    if (!bounds().has(finger())) {
        move_icons = true;
        return;
    }
    func_move_icons(finger().x - std::exchange(pressed_x_, finger().x));
}

/// Icons that leave the strip on one side come back on the other, behind the last one.
void obj_static_promo_panel::func_move_icons(double by) {
    std::vector<Ref<obj_static_promo_btn>> icons;
    for (auto& icon : all<obj_static_promo_btn>()) icon.x += by, icons.push_back(icon);
    if (icons.empty()) return;
    const Box strip = bounds();
    const double between = spacing + 2 * padding;
    const auto place_of = [](const auto& icon) { return icon->x; };
    for (auto& icon : icons) {
        if (by > 0 && icon->bounds().left >= strip.right)
            icon->x = place_of(*std::ranges::min_element(icons, {}, place_of)) - between;
        if (by < 0 && icon->bounds().right <= strip.left)
            icon->x = place_of(*std::ranges::max_element(icons, {}, place_of)) + between;
    }
}

void obj_static_promo_panel::draw() const {
    const Box strip = bounds();
    draw_nine_slice(picture(), strip, {40, 15, 40, 15}, {white, alpha});
    draw_picture(label_, 0, {strip.right - 12, strip.top + 2, 1, 1, -15}, {white, alpha});
}

// --- an icon ----------------------------------------------------------------------------------------------------

void obj_static_promo_btn::global_release() {
    const bool is_tap = panel && !panel->des && std::abs(finger().x - prev_x_) < 10 && panel->bounds().has(finger());
    if (!is_tap || is_panel_open()) return;
    if (!device::facts().online) return void(::create<obj_oops_not_internet>(room_middle.x, room_middle.y, -10000));
    play_click();
    leave_the_game(*this, [this] {
        platform<StoreService>().open_link(offer.link);
        alarm[0] = 5;
    });
}

/// Once its game is installed, the strip shows the remaining ones.
void obj_static_promo_btn::on_alarm(int) {
    if (!platform<StoreService>().is_installed(offer.app)) {
        alarm[0] = second / 4;
        return;
    }
    remove_all();
    consider_strip(1);
}

void obj_static_promo_btn::draw() const {
    if (!panel) return;
    const auto edges = [](const Box& b) {
        return ShaderScope::Values{float(b.left), float(b.top), float(b.right), float(b.bottom)};
    };
    const Box strip = panel->bounds().grown(-rim);
    const auto in_strip = [&](ShaderScope& shader) {
        shader.set("v_rect", edges(strip)).set("radius", {31}).set("softness", {1});
    };
    {
        ShaderScope window("shd_round_rect_mask");
        in_strip(window);
        window.set("v_rect_2", edges(bounds())).set("radius_2", {22.5});
        draw_self();
    }
    ShaderScope window("shd_round_rect_mask");
    in_strip(window);
    const double size = icon_side / outline_.height();
    draw_picture(outline_, 0, {x, y, size, size}, {white, alpha});
}
}

void consider_strip(int steps) {
    if (auto* control = first<obj_SPromo>()) control->alarm[0] = steps;
}
