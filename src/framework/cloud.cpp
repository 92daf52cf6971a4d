// Thoughts in a row.
#include "framework/cloud.h"

#include "assets/loaders.h"
#include "engine/graphics/draw.h"
#include "framework/screen_space.h"

namespace {
constexpr double row_width = 225, row_height = 104; // room for pictures inside the cloud
constexpr std::string_view anchor = "bone3";

void draw_halo(const Picture& picture, Placement at, double alpha) {
    const double pulse = 1.15 + 0.05 * std::sin(double(world::now()) / 8);
    at.xscale *= pulse, at.yscale *= pulse;
    ShaderScope one_color("one_color");
    one_color.set("r_c", {1}).set("alpha", {float(0.5 * alpha)});
    for (const Point side : {Point{-2.5, 0}, {2.5, 0}, {0, -2.5}, {0, 2.5}})
        draw_picture(picture, 0, {at.x + side.x, at.y + side.y, at.xscale, at.yscale});
}
}

void obj_games_cloud::create() {
    set_picture(load_sprite("sprites/cloud_for_games/oblako.json"));
    hit_box = picture().box().grown(-12); // its breathing must not push it away from the screen's edge
    visible = false;
}

void obj_games_cloud::show(const std::vector<Picture>& pictures) {
    const auto same_thought = [](const Thought& one, const Picture& other) { return one.picture == other; };
    if (is_shown() && std::ranges::equal(thoughts_, pictures, same_thought)) return;
    thoughts_.clear();
    for (const Picture& picture : pictures) thoughts_.push_back({picture});
    arrange(1);
    if (is_shown()) return;
    hiding_ = false;
    visible = true;
    skeleton().play("start");
    follow();
}

void obj_games_cloud::take(const Picture& picture) {
    const auto one = std::ranges::find(thoughts_, picture, &Thought::picture);
    if (one != thoughts_.end()) thoughts_.erase(one);
}

void obj_games_cloud::hide() {
    if (!is_shown()) return;
    hiding_ = true;
    skeleton().play("finish");
}

void obj_games_cloud::animation_end(std::string_view, int) {
    if (!hiding_) return skeleton().keep_playing("idle");
    hiding_ = visible = false;
    if (had_target_ && !my_target) destroy(*this);
}

void obj_games_cloud::step() {
    if (had_target_ && !my_target) hide();
    follow();
    arrange(0.15);
}

/// Three nestle together, the middle one lower, where the cloud is deepest; so each can be larger.
void obj_games_cloud::arrange(double share) {
    const bool nestle = thoughts_.size() == 3;
    const double place = nestle ? 84 : row_width / std::max(double(thoughts_.size()), 1.0);
    const double width = nestle ? 96 : 0.92 * place;
    Point at{place * (1 - double(thoughts_.size())) / 2, nestle ? -20.0 : 0.0};
    for (Thought& one : thoughts_) {
        const double fit =
            std::min(width / std::max(one.picture.width(), 1.0), row_height / std::max(one.picture.height(), 1.0));
        one.at = mix(one.at, at, share);
        one.scale = mix(one.scale, fit, share);
        at = {at.x + place, nestle ? 14 - at.y : 0};
    }
}

void obj_games_cloud::follow() {
    if (!my_target) return;
    had_target_ = true;
    move_to(my_target->place() + Point{offset_x, offset_y});
    depth = my_target->depth + 1;
    const Box box = bounds(), clear = keep_clear(box, view_box(), true);
    x += clear.left - box.left, y += clear.top - box.top;
    if (!all_dispose) return;
    for (const auto& other : all<obj_games_cloud>())
        if (other.all_dispose && other.visible) y = std::max(y, other.y);
}

void obj_games_cloud::pose_ready() { skeleton().shift_bone("bone", mini_cloud_x_offset, mini_cloud_y_offset); }

void obj_games_cloud::draw() const {
    draw_self();
    const auto middle = skeleton().bone(anchor, placement());
    if (!middle) return;
    // A flat or narrow cloud must not squash its thoughts.
    const double wide = std::abs(middle->xscale), size = std::max(wide, std::abs(middle->yscale));
    for (const Thought& one : thoughts_) {
        const Point in_picture = one.picture.box().middle(); // centred, wherever the picture's origin is
        const double scale = size * one.scale;
        const Placement at{middle->x + one.at.x * wide - in_picture.x * scale,
                           middle->y + one.at.y * std::abs(middle->yscale) - in_picture.y * scale, scale, scale};
        if (wanted_ && one.picture == wanted_) draw_halo(one.picture, at, alpha);
        draw_picture(one.picture, 0, at, {white, alpha});
    }
}
