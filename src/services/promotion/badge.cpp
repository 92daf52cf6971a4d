// A tab at the right edge of the main menu. The first tap slides it out to show another game; the second leads there.
#include "assets/loaders.h"
#include "core/developer.h"
#include "core/dialogs.h"
#include "core/navigation.h"
#include "core/service.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "services/parents/gate.h"
#include "services/promotion/offer.h"

namespace {
constexpr double slide = 140;

struct obj_ipromo_control : Object<obj_ipromo_control> {
    bool initialize = is_developer();

    void poll_after(double seconds) { alarm[0] = seconds * second; }

    void create() override;
    void message(const device::Message&) override;
    void room_start(bool) override { poll_after(1); }
    void on_alarm(int) override;
};
const Service<obj_ipromo_control> shows_badge{{.begins = Begins::with_first_room, .depth = -1}};

struct obj_ipromo : Object<obj_ipromo, mtObj> {
    bool can_click = false; // it has slid out

    void create() override;
    void destroyed() override;
    void press() override;
    void path_end() override;
    void on_alarm(int which) override;
    void step() override { alpha = std::min(alpha + 0.05, 1.0); }
    void draw() const override;

  private:
    enum { slide_back, next };
    void slide_to(double to, double speed);
    void show_next();
    Offer offer_;
};

void obj_ipromo_control::create() {
    persistent = true;
    promotions().start(PromotionPlace::badge);
}
void obj_ipromo_control::message(const device::Message& message) {
    if (message.service != "promotion" || message.what != "badge") return;
    initialize = true;
    poll_after(2);
}
void obj_ipromo_control::on_alarm(int) {
    poll_after(5);
    const bool is_due = initialize && may_promote() && global::screen_switch_end && !exists<obj_ipromo>() &&
                        promotions().count(PromotionPlace::badge) > 0;
    if (is_due) ::create<obj_ipromo>(view_box().right, room_height / 2, -1000);
}

void obj_ipromo::create() {
    set_picture(load_sprite("sprites/spr_promo_badge.png"));
    alpha = 0;
    show_next();
}
void obj_ipromo::destroyed() {
    if (auto* control = first<obj_ipromo_control>()) control->poll_after(offer_.pause);
    consider_strip(2 * second);
}

void obj_ipromo::show_next() {
    if (auto next = next_offer(PromotionPlace::badge))
        offer_ = std::move(*next);
    else
        destroy(*this);
}

void obj_ipromo::press() {
    if (on_path() || is_panel_open()) return;
    if (!can_click) return slide_to(xstart - slide, 30);
    alarm[slide_back] = 3 * second;
    leave_the_game(*this, [this] {
        platform<StoreService>().open_link(offer_.link);
        alarm[next] = 2 * second;
    });
}
void obj_ipromo::slide_to(double to, double speed) { follow(Path({{{x, y}}, {{to, ystart}}}), speed); }
void obj_ipromo::path_end() {
    can_click = !can_click;
    if (can_click) alarm[slide_back] = 3 * second;
}
void obj_ipromo::on_alarm(int which) {
    if (which == slide_back) return slide_to(xstart, 20);
    if (is_panel_open())
        alarm[next] = second; // a grown-up may be about to answer the gate
    else
        show_next();
}

void obj_ipromo::draw() const {
    const double size = 108 / offer_.icon.height();
    draw_picture(offer_.icon, 0, {x + slide / 2, y, size, size}, {white, alpha});
    draw_self();
}
}
