// How the level bar fills.
#include "special_games/shared/level_bar.h"

#include "assets/loaders.h"
#include "core/sounds.h"
#include "engine/graphics/draw.h"
#include "engine/math/curve.h"
#include "framework/screen_space.h"
#include "special_games/shared/camera.h"

#include <fmt/format.h>

namespace {
constexpr double pace = 0.05; // share of every change and every flight per step, so both take 20 steps
enum { fill_ease, flight_x, flight_y, flight_scale };

double shape(int channel, double position) {
    static const Curve* curve = find_curve("level_bar");
    return curve ? read(*curve, channel, position) : position;
}
}

void obj_level_bar::create() {
    set_picture(load_sprite("sprites/spr_status_bar.png"));
    fill_ = load_sprite("sprites/spr_status_bar_color.png");
    panel_ = load_sprite("sprites/spr_LVLplanel.png");
    frame_speed = 0;
    write_level();
}

void obj_level_bar::write_level() {
    text_ = text_picture(fmt::format("LVL {}", level),
                         {.size = 30, .color = 0xfff8ec, .outline = 2.5, .outline_color = 0x23689c});
}

void obj_level_bar::next_level() {
    ++level;
    lock = false;
    progressAdd = -1;
    write_level();
}

void obj_level_bar::fly(const Picture& picture, Point from, double worth) {
    flying_.push_back({picture, on_screen(from), 0, worth});
}

double obj_level_bar::expected() const {
    double sum = progress + progressAdd;
    if (moves_) sum += start_ + change_ - progress;
    for (const auto& one : flying_) sum += one.worth;
    return std::clamp(sum, 0.0, 1.0);
}

// --- filling ----------------------------------------------------------------------------------------------------

void obj_level_bar::step() {
    if (settles_ > 0) --settles_, clear_the_banner();
    if (shows_level) panel_up_ = std::min(panel_up_ + 2 * yscale, 40 * yscale);
    fly_on();
    if (lock) {
        progressAdd = 0;
        return;
    }
    if (at_least(progress, 1) && progressAdd >= 0) full();
    if (lock) return;
    take_up();
    move_on();
}

void obj_level_bar::clear_the_banner() {
    const auto banner = banner_rect();
    if (!banner || global::baner_pos == Banner::middle_bottom) return;
    const Box on_screen = banner->moved(-global::view_delta_w, -global::view_delta_h);
    if (on_screen.grown(5).touches(bounds())) y += 10;
}

/// Whatever the running change has not shown yet becomes part of the new one.
void obj_level_bar::take_up() {
    if (progressAdd == 0) return;
    if (moves_) change_ += start_ - progress;
    change_ = std::clamp(progress + change_ + progressAdd, 0.0, 1.0) - progress;
    start_ = progress;
    position_ = 0;
    progressAdd = 0;
    moves_ = !same(change_, 0);
    if (!moves_) return void(change_ = 0);
    const int tone = int(std::lround((progress + change_) * 10)) + 1;
    const bool up = change_ > 0;
    global::sm->play_file(fmt::format("{0}/snd_{0}_{1}", up ? "progress" : "regress", tone));
}

void obj_level_bar::move_on() {
    if (!moves_) return;
    position_ += pace;
    progress = std::clamp(start_ + change_ * shape(fill_ease, position_), 0.0, 1.0);
    if (!at_least(position_, 1)) return;
    progress = start_ + change_;
    change_ = 0;
    moves_ = false;
}

void obj_level_bar::fly_on() {
    for (auto& one : flying_) {
        one.position += pace;
        if (at_least(one.position, 1)) progressAdd += one.worth;
    }
    std::erase_if(flying_, [](const Flying& one) { return at_least(one.position, 1); });
}

// --- drawing ----------------------------------------------------------------------------------------------------

double obj_level_bar::full_length() const { return (fill_.width() - 8) * xscale; }

void obj_level_bar::draw_fill() const {
    const Box body = bounds();
    const double left = body.left + 8 * xscale, right = body.left + 20 * xscale + full_length() * progress;
    const double top = body.top + 12 * yscale, bottom = body.bottom - 12 * yscale;
    const double from = 1 - progress; // the rounded right end always shows
    const Corner corners[] = {
        {{left, top}, {from, 0}}, {{left, bottom}, {from, 1}}, {{right, top}, {1, 0}}, {{right, bottom}, {1, 1}}};
    draw_strip(fill_, 2, corners);
}

void obj_level_bar::draw_screen() const {
    const Box body = bounds();
    if (shows_level) {
        const Box panel = panel_.box();
        const Point corner{body.left, y - panel_up_};
        draw_picture(panel_, 0, {corner.x - panel.left * xscale, corner.y - panel.bottom * yscale, xscale, yscale});
        draw_picture(text_, 0,
                     {corner.x + panel_.width() * xscale / 2, corner.y - panel_.height() * yscale / 2, xscale, yscale});
    }
    draw_picture(picture(), 0, placement());
    if (progress > 0) draw_fill();
    if (overlay)
        draw_picture(overlay, 0, placement());
    else
        draw_picture(picture(), 1, placement());
    draw_picture(icon, 0, {body.left, y, xscale, yscale});
    const Point end{body.left + 5 + full_length() * progress, y};
    for (const auto& one : flying_) {
        const double at = one.position, size = shape(flight_scale, at);
        draw_picture(
            one.picture, 0,
            {mix(one.from.x, end.x, shape(flight_x, at)), mix(one.from.y, end.y, shape(flight_y, at)), size, size});
    }
}
