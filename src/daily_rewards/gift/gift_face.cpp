// Drawing the gift, its ring and its clock.
#include "daily_rewards/gift/gift_face.h"

#include "assets/loaders.h"
#include "engine/graphics/draw.h"

#include <fmt/format.h>

namespace {
Picture icon(std::string_view name) { return load_sprite(fmt::format("ui/icon_daily/{}.png", name)); }

/// Places a part of the face `dy` below its middle.
Placement part(const Placement& face, double dy, double size) {
    return {face.x, face.y + dy * face.yscale, face.xscale * size, face.yscale * size};
}
}

GiftFace::GiftFace()
    : button_(icon("icon_btn_solo")), gift_(icon("icon_gift")), plate_(icon("icon_time")), rim_(icon("icon_cd_2")),
      groove_(icon("icon_cd_1")), ring_(icon("icon_cd_0")), time_("", 52, global::buttons_text_color) {}

void GiftFace::show(double left, double wait) {
    left_ = std::max(left, 0.0);
    share_ = wait > 0 ? std::min(left_ / wait, 1.0) : 0;
    if (is_ready()) return;
    clock_size_ = 1;
    const int minutes = int(left_);
    time_.text = fmt::format("{:02}:{:02}", minutes / 60, minutes % 60);
}

void GiftFace::step() {
    if (is_ready()) clock_size_ = std::max(clock_size_ - 0.1, 0.0);
}

void GiftFace::draw(const Placement& at, double alpha, double halo) const {
    if (halo > 0) {
        ShaderScope glow("one_color");
        glow.set("r_c", {1}).set("g_c", {1}).set("b_c", {0.4f}).set("alpha", {float(0.8 * halo * alpha)});
        draw_picture(button_, 0, part(at, 0, 1.13));
    }
    const Ink ink{white, alpha};
    draw_picture(button_, 0, at, ink);
    draw_picture(gift_, 0, part(at, -8, 1), ink);
    if (clock_size_ <= 0) return;
    const Placement ring = part(at, 0, clock_size_);
    draw_picture(rim_, 0, ring, ink);
    draw_picture(groove_, 0, ring, ink);
    {
        ShaderScope runs_out("ring_left");
        runs_out.set("middle", {float(at.x), float(at.y)}).set("left", {float(share_)});
        draw_picture(ring_, 0, ring, ink);
    }
    draw_picture(plate_, 0, part(at, 96, clock_size_), ink);
    time_.draw(part(at, 96, clock_size_), alpha);
}
