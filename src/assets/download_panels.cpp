// Bars and panels about packs and the connection.
#include "assets/download_panels.h"

#include "assets/downloader.h"
#include "assets/loaders.h"
#include "assets/texts.h"
#include "core/navigation.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/graphics/draw.h"

namespace {
constexpr double most_fake = 0.9;
constexpr double bar_scale = 0.38;
constexpr int patience = 4 * second;
}

ShownProgress::ShownProgress() : fake_(random_real(0.1, 0.2)) {}
void ShownProgress::step(double real) {
    real_ = std::clamp(real, 0.0, 1.0);
    fake_ = std::min(fake_ + random_real(0.0017, 0.0025), most_fake);
}
double ShownProgress::share() const {
    return less(fake_, most_fake) ? std::max(fake_, real_) : most_fake + (1 - most_fake) * real_;
}

void draw_progress(const Picture& empty, const Picture& full, double share, Point at, double scale) {
    const Placement place{at.x, at.y, scale, scale};
    draw_picture(empty.with_origin({}), 0, place);
    draw_part(full, 0, {0, 0, full.width() * share, full.height()}, place);
}

// --- the small bar ----------------------------------------------------------------------------------------------

void obj_prog_download::create() {
    set_picture(load_sprite("sprites/spr_status_bar.png"));
    fill_ = load_sprite("sprites/spr_status_bar_color.png");
    xscale = yscale = bar_scale;
    frame_speed = 0;
    visible = false;
}

void obj_prog_download::step() {
    if (!follow_obj || is_pack_ready(pack)) return destroy(*this);
    const bool running = global::resources_name == pack;
    if (running && !visible) progress = {};
    visible = running;
    const auto* downloader = first<obj_downloader>();
    if (running && downloader) progress.step(downloader->pr_max > 0 ? downloader->pr_cur / downloader->pr_max : 0);
}

void obj_prog_download::end_step() {
    if (follow_obj) move_to(follow_obj->place() + Point{xoff, yoff});
}

void obj_prog_download::draw() const {
    draw_self();
    // The right end of the filling rides on its tip.
    const double share = progress.share(), width = fill_.width(), height = fill_.height();
    draw_part(fill_, 2, {width * (1 - share), 0, width, height},
              {x - width / 2 * xscale, y - height / 2 * yscale, xscale, yscale});
    draw_picture(picture(), 1, placement());
}

void show_download_at(Instance& place, std::string_view pack, Point aside) {
    if (is_pack_ready(pack)) return;
    auto& bar = create<obj_prog_download>(place.x, place.y, place.depth - 70);
    bar.pack = pack;
    bar.follow_obj = place;
    bar.xoff = aside.x, bar.yoff = aside.y;
}
void show_download_under(Instance& place, std::string_view pack) {
    show_download_at(place, pack, {0, place.height() * 5 / 8});
}

// --- waiting ----------------------------------------------------------------------------------------------------

void obj_load_anim::create() {
    Base::create();
    set_picture(load_sprite("ui/mid_frame.png"));
    xscale = 0.8, yscale = 0.6;
    empty_ = load_sprite("menu/lang/spr_progressbar_0.png");
    full_ = load_sprite("menu/lang/spr_progressbar_1.png");
    text_ = {t_load(), 30, global::buttons_text_color, width() * 0.9};
}

void obj_load_anim::step() {
    if (!global::screen_switch_end) return;
    prg = std::min(prg + 0.2, 1.0);
    if (at_least(prg, 1)) return destroy(*this);
    if (is_pack_ready(pack)) return;
    prg = 0;
    ++idle_;
    const auto* downloader = first<obj_downloader>();
    if (!pack.empty() && downloader && downloader->resources_loading()) idle_ = 0; // its turn may still come
    for (const auto& bar : all<obj_prog_download>())
        if (bar.pack == pack && bar.visible) prg = bar.progress.fake_prg(), idle_ = 0;
    if (idle_ > patience) destroy(*this);
}

void obj_load_anim::draw() const {
    draw_self();
    text_.draw({x, y - 25});
    draw_progress(empty_, full_, prg, {x - empty_.width() * 0.4, y + 10}, 0.8);
}

// --- no connection ----------------------------------------------------------------------------------------------

void obj_btn_ok::create() {
    set_picture(load_sprite("ui/button_big_sh.png"));
    xscale = yscale = 0.7;
    const auto [text, size] = t_ok();
    caption = {text, size, global::buttons_text_color, picture().width() * 0.95};
}
void obj_btn_ok::act() {
    if (const auto then = callback) then();
}
void obj_btn_ok::on_alarm(int) {
    if (device::facts().online) return act();
    press_itself_after(3);
}
void obj_btn_ok::draw() const {
    draw_self();
    caption.draw(placement());
}

void obj_oops_not_internet::create() {
    Base::create();
    set_picture(load_sprite("ui/mid_frame.png"));
    xscale = yscale = 0.78;
    cloud_ = load_sprite("menu/lang/spr_connerror.png");
    text_ = {t_conn_error(), 24, global::buttons_text_color, width() * 0.9};
    ok_ = ::create<obj_btn_ok>(x, y + 110, depth - 1);
    ok_->press_itself_after(1);
    ok_->callback = [this] { destroy(*this); };
    global::sm->_stop_voice();
}
void obj_oops_not_internet::destroyed() {
    Base::destroyed();
    if (ok_) destroy(*ok_);
}

void obj_oops_not_internet::draw() const {
    draw_self();
    draw_picture(cloud_, 0, {x, y});
    text_.draw({x, y - 125});
}
