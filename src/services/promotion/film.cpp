// Between two colouring pages: a short film about an app full of such pages. At its end a phone and a button come up.
#include "assets/loaders.h"
#include "assets/texts.h"
#include "collections/colouring/book.h"
#include "core/blur.h"
#include "core/buttons.h"
#include "core/developer.h"
#include "core/dialogs.h"
#include "core/navigation.h"
#include "core/platform.h"
#include "core/rooms.h"
#include "core/settings.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "framework/help_hand.h"
#include "services/parents/gate.h"

namespace {
constexpr int rises = 33;        // steps until the end card is in place
constexpr double rises_by = 17;  // units a step
constexpr int patience = 5 * 60; // steps the film has to begin within

struct obj_zu_btn : Object<obj_zu_btn, obj_btn_2> {
    std::function<void()> ev;
    Caption caption;
    void act() override { ev(); }
    void draw() const override {
        draw_self();
        caption.draw({x, y - 4, xscale, yscale}, alpha); // above the rim
    }
};

struct obj_zu_promo_control : Object<obj_zu_promo_control> {
    void create() override;
    void message(const device::Message&) override;
    void on_alarm(int which) override;
    void key(input::Key) override;
    void step() override;
    void draw() const override;

  private:
    enum { say, give_up };
    void begin();
    void close();
    void end_film();
    void leave();
    double risen() const { return (move_ - 3) * rises_by; }

    int move_ = 0; // steps of the end card, 0 while the film plays
    Ref<obj_zu_btn> cross_, install_;
    Picture still_, ads_, phone_;
};
const GameRoom rm_zu_promo{
    "rm_zu_promo",
    {.music = RoomMusic::own, .no_interstitial_after = true, .banner = Banner::none, .queues_changes = true},
    [] { create<obj_zu_promo_control>(0, 0); }};

const Room& way_on() { return global::rm_after_paint ? *global::rm_after_paint : room_of_the_gallery(); }

void obj_zu_promo_control::create() {
    setup_view();
    global::paint_enter_count = 0;
    const bool has_film = platform<VideoPlayer>().open("content/promo_video/zu_promo.mp4");
    // The screen is still opening, so this has to be a plain change of rooms.
    if (!has_film && !is_developer()) return go_to_room(way_on());
    ads_ = load_sprite("sprites/spr_zu_ads.png"), phone_ = load_sprite("sprites/spr_zu_phone.png");
    cross_ = ::create<obj_zu_btn>(view_box().right - 67, view_box().top + 52, depth - 1);
    cross_->set_picture(load_sprite("sprites/spr_zu_close.png"));
    cross_->ev = [this] { close(); };
    alarm[give_up] = patience;
    if (!has_film) end_film(); // developers see the end card all the same
}

void obj_zu_promo_control::message(const device::Message& message) {
    if (message.service != "video_player") return;
    if (message.what == "ready") begin();
    if (message.what == "end" && move_ == 0) end_film();
    if (message.what == "error") leave();
}
void obj_zu_promo_control::on_alarm(int which) {
    if (which == give_up) return leave();
    global::sm->play_file("promo_zu_0", {.voice = true});
}
void obj_zu_promo_control::key(input::Key key) {
    if (key == input::Key::back && !is_panel_open()) close();
}

void obj_zu_promo_control::begin() {
    alarm[give_up] = -1;
    platform<VideoPlayer>().start();
    global::sm->play_file("snd_zu_msc", {.loop = true, .music = true});
    alarm[say] = 20;
}

/// The first close skips the film, the second the end card.
void obj_zu_promo_control::close() {
    if (move_ == 0)
        end_film();
    else
        leave();
}

void obj_zu_promo_control::end_film() {
    alarm[give_up] = alarm[say] = -1;
    still_ = get_blur_back(138);
    platform<VideoPlayer>().close();
    move_ = 1;
    cross_->alpha = 0;
    cross_->mt_enable = false;
    install_ = ::create<obj_zu_btn>(room_width / 2, view_box().bottom + 230, depth - 1);
    install_->set_picture(load_sprite("sprites/spr_zu_install.png"));
    install_->caption = {myloc("install"), 34, global::buttons_text_color};
    install_->ev = [this] {
        leave_the_game(*this, [this] {
            platform<StoreService>().open_page("zuvantic");
            leave();
        });
    };
    global::sm->_stop_voice();
    global::sm->play_file("promo_zu_1", {.voice = true});
    ::create<obj_all_help>(0, 0).ask = [this] { return cross_->mt_enable ? Hint{.from = *cross_} : Hint{}; };
}

void obj_zu_promo_control::leave() {
    platform<VideoPlayer>().close();
    global::sm->_stop_all(true);
    room_goto_ext(way_on());
}

void obj_zu_promo_control::step() {
    if (move_ == 0) return;
    if (move_ < rises) {
        ++move_;
        install_->y = install_->ystart - std::max(risen(), 0.0);
        return;
    }
    cross_->alpha = std::min(cross_->alpha + 0.1, 1.0);
    cross_->mt_enable = cross_->alpha > 0.7;
}

void obj_zu_promo_control::draw() const {
    const Box view = view_box();
    draw_box(view, {black});
    if (still_) {
        draw_stretched(still_, 0, view);
        draw_box(view, {black, std::min(move_, 3) / 10.0});
    } else {
        draw_stretched(platform<VideoPlayer>().picture(), 0, view);
    }
    draw_picture(ads_, 0, {view.left + 45, view.top + 28});
    draw_picture(phone_, 0, {room_width / 2, view.bottom - risen()});
}
}
