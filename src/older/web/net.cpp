// Nodes and threads.
#include "older/web/web.h"

#include "assets/loaders.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "framework/curves.h"

namespace {
// Also false when there is no editor, so nodes and threads can be drawn without one.
bool shows_how() {
    const auto* editor = first<obj_cloth_manager>();
    return editor && editor->debug;
}
}

void obj_particle::create() {
    Base::create();
    radius = 6;
    gravity_force = 50;
    // New nodes hang still while the net is built or loaded. Later fresh_start() or the editor's
    // keys free them.
    set_static(true);
}
void obj_particle::end_step() {
    constrain_in_bounds(view_box());
    // The number's picture is redone only when the number changes, as after a deletion. While
    // numbers are hidden, shown_ is left alone, so the picture is made once they show.
    if (shows_how() && std::exchange(shown_, ind) != ind)
        number_ = text_picture(std::to_string(ind), {.size = 16, .color = 0});
}
void obj_particle::draw() const {
    if (!shows_how() && !need_static) return;
    draw_disk(place(), radius, {tint});
    if (shows_how()) draw_picture(number_, 0, {x, y + 14});
}

// --- threads ----------------------------------------------------------------------------------------------------

void obj_spring_max_dist::create() {
    // A thread resists only being stretched; when its ends come closer than the rest distance, it
    // is slack.
    works = pulls;
    texture_ = load_sprite("sprites/spr_spiderweb.png");
}
void obj_spring_max_dist::connect(obj_particle& a, obj_particle& b) {
    join(a, b);
    const Point middle = mix(a.place(), b.place(), 0.5);
    // The control point lies above the middle, halfway to the height of the upper end. For ends at
    // y 100 and 200 the middle is 150 and the control point 125.
    control_at({middle.x, mix(middle.y, std::min(a.y, b.y), 0.5)});
}
void obj_spring_max_dist::control_at(Point there) {
    move_to(there);
    // step() uses this offset to carry the control point along with part_a; part_b does not move
    // it.
    bend_ = part_a->place() - there;
}
void obj_spring_max_dist::unspin() {
    // An inactive thread does not pull. cf is the share already spun, from 0 to 1.
    active = false;
    cf = 0;
}

std::array<Point, 9> obj_spring_max_dist::points() const {
    const Point a = part_a->place(), b = part_b->place();
    // Runs from part_b at index 0 to part_a at index 8. The curve itself starts at part_b too, so
    // the first two points coincide, and draw() skips that empty piece.
    std::array<Point, 9> points{b};
    for (int i = 0; i < 7; ++i)
        points[i + 1] = {simple_bezier(b.x, x, a.x, i / 7.0), simple_bezier(b.y, y, a.y, i / 7.0)};
    points[8] = a;
    return points;
}
Box obj_spring_max_dist::tap_box() const {
    const Point a = part_a->place();
    // Spans the two ends and ignores the bend. The margin gives even a level thread a box 30 high.
    return Box{a.x, a.y, a.x, a.y}.with(part_b->place()).grown(15);
}

void obj_spring_max_dist::step() {
    if (!md) move_to(part_a->place() - bend_);
    // The spider has just finished. The thread starts to pull at its present length, so nothing
    // jerks, and the wanted length is kept for tighten().
    if (!active && cf == 1) {
        active = true;
        st_rest_ = rest_distance;
        st_rest2_ = rest_distance = length();
        gcf_ = 0;
    }
    if (gcf_ < 1) tighten();
    acf_ = std::clamp(acf_ + acf_a_, 0.4, 0.9);
    // clamp() returns exactly the limit, so the comparison holds and the glow of an unspun thread
    // turns back there.
    if (acf_ == 0.4 || acf_ == 0.9) acf_a_ = -acf_a_;
}
/// Once spun, the thread pulls its ends together, and then they all stay there.
void obj_spring_max_dist::tighten() {
    // Takes about 40 steps. A thread spun at length 120 with rest distance 100 is at 110 halfway.
    gcf_ = std::min(gcf_ + 0.025, 1.0);
    rest_distance = mix(st_rest2_, st_rest_, gcf_);
    if (gcf_ < 1) return;
    part_a->set_static(true);
    part_b->set_static(true);
    // The spider waits while its thread is at cf 1. Without this call it would never count the
    // success or walk on.
    for (auto& spider : all<obj_spider_mini1_old>()) spider.reset();
}
void obj_spring_max_dist::end_step() {
    if (active) Base::end_step();
}

void obj_spring_max_dist::draw() const {
    constexpr Color orange{255, 160, 64};
    const double wide = 0.375 * texture_.height(); // to each side
    const auto points = this->points();
    for (std::size_t i = points.size() - 1; i > 0; --i) {
        const Point from = points[i], to = points[i - 1];
        if (from == to) continue;
        // Pieces are spun from part_a on. At cf 0.25 the limit is 6, so pieces 8 and 7 are
        // finished and 6 to 1 still orange.
        const Ink ink = !active && i <= 8 * (1 - cf) ? Ink{orange, acf_} : Ink{};
        const Point aside = toward(::direction(from, to) + 90, wide);
        // A short piece shows only a part of the texture, so the pattern is not squeezed; a piece
        // longer than the texture stretches it.
        const double part = std::min(distance(from, to) / texture_.width(), 1.0);
        const Corner strip[] = {{from + aside, {0, 0}, ink},
                                {from - aside, {0, 1}, ink},
                                {to + aside, {part, 0}, ink},
                                {to - aside, {part, 1}, ink}};
        draw_strip(texture_, 0, strip);
    }
    if (shows_how()) draw_box(Box::around(place(), 10, 10), {});
    if (shows_how() && can_collide()) draw_box_outline(tap_box(), {});
}
