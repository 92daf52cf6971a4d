// How the list of years rolls.
#include "services/parents/age_list.h"

#include "assets/loaders.h"
#include "assets/texts.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "engine/system/device.h"

namespace {
constexpr double space = 80; // from row to row
constexpr int years = 120;
constexpr double fastest = 90, slows_by = 2;
constexpr Box window{-90, -100, 90, 100}; // where touches count

double sign(double n) { return n > 0 ? 1 : n < 0 ? -1 : 0; }
double nearest_row(double offset) { return std::round(offset / space); }
/// How far the list rolls until it stops, if it starts at a speed that takes this many steps to run out.
double way_of(double steps) { return (std::abs(steps) - 1) * steps; }

/// OK and Cancel: words on the list's frame.
struct obj_age_input_btn : Object<obj_age_input_btn, obj_btn> {
    std::function<void()> callback;
    Caption caption;
    void create() override {
        hit_box = Box::around({}, 150, 70);
        mt_enable = false;
        alarm[0] = 5; // the finger that opened the list may still be down
    }
    void on_alarm(int) override { mt_enable = true; }
    void act() override { callback(); }
    void draw() const override { caption.draw(placement()); }
};
}

int this_year() { return device::date(device::now()).year; }

void obj_age_input_list::create() {
    set_picture(load_sprite("sprites/spr_age_window.png"));
    hit_box = Box{-5000, -5000, 5000, 5000}; // nothing behind it is touched
    header_ = {age_text("year"), 44, 0x5a3a22};
    const auto add = [&](double dx, std::string_view text, std::function<void()> then) {
        auto& button = ::create<obj_age_input_btn>(x + dx, y + 155, depth - 1);
        button.caption = caption_within(135, 50, age_text(text), 30, 0x1f8fd8);
        button.callback = std::move(then);
    };
    add(-85, "cancel", [this] { destroy(*this); });
    add(85, "ok", [this] { ok(); });
    for (Caption& row : rows_) row.size = 46, row.language = "en";
    age_list_set_start_year();
}
void obj_age_input_list::destroyed() { destroy_all<obj_age_input_btn>(); }

void obj_age_input_list::age_list_set_start_year(std::optional<int> age) {
    first_choose_ = !age;
    total_years_ = first_choose_ ? years + 1 : years;
    age_ = age.value_or(dashes);
    offset_ = age_ * space;
    write_rows();
}

std::string obj_age_input_list::label(int row) const {
    if (is_dashes(row)) return "----";
    return std::to_string(this_year() - row + (first_choose_ && row > dashes));
}

void obj_age_input_list::write_rows() {
    for (int row = std::max(age_ - 2, 0); row <= std::min(age_ + 2, total_years_); ++row) {
        Caption& year = rows_[row % 5];
        year.text = label(row);
        year.color = row == age_ ? black : Color(0x808080);
    }
}

void obj_age_input_list::ok() {
    if (md_ || scr_spd_ != 0 || is_dashes(age_)) return;
    const auto then = chosen;
    const int age = age_ - (first_choose_ && age_ > dashes);
    destroy(*this);
    if (then) then(age);
}

// --- under the finger -------------------------------------------------------------------------------------------

void obj_age_input_list::press() {
    if (!window.moved(x, y).has(finger())) return;
    md_ = true, scroll_ = false;
    drag_from_ = finger();
    last_y_ = finger().y;
}

void obj_age_input_list::step() {
    const double end = total_years_ * space;
    if (md_) {
        scr_spd_ = (std::exchange(last_y_, finger().y) - finger().y) * 2;
        if ((at_most(offset_, 0) && scr_spd_ < 0) || (at_least(offset_, end) && scr_spd_ > 0)) scr_spd_ = 0;
        scroll_ |= distance(finger(), drag_from_) > 10;
    }
    if (scr_spd_ != 0) {
        const double slower = scr_spd_ - slows_by * sign(scr_spd_);
        scr_spd_ = slower * scr_spd_ < 0 ? 0 : slower;
        offset_ += scr_spd_;
        if (offset_ <= 0 || offset_ >= end) {
            offset_ = std::clamp(offset_, 0.0, end);
            scr_spd_ = sign(scr_spd_);
        }
    }
    age_ = int(nearest_row(offset_));
    write_rows();
}

void obj_age_input_list::global_release() {
    if (!std::exchange(md_, false)) return;
    come_to_rest_after(scroll_ ? thrown() : tapped());
}

obj_age_input_list::Glide obj_age_input_list::thrown() const {
    const double steps = std::trunc(std::clamp(scr_spd_, -fastest, fastest) / slows_by);
    const double way = way_of(steps);
    if (nearest_row(offset_ + way) == nearest_row(offset_)) return {0, 0};
    return {way, steps};
}

/// A tap above or below the middle brings the next row to the middle.
obj_age_input_list::Glide obj_age_input_list::tapped() const {
    const double from_middle = finger().y - y;
    const double shift = std::trunc((from_middle + sign(from_middle) * space / 2) / space) * space;
    double steps = 0;
    while (std::abs(way_of(steps)) < std::abs(shift)) steps += sign(shift);
    return {way_of(steps), steps};
}

/// Finds a nearby glide that would end just beside a row, and moves the list by that difference at once.
void obj_age_input_list::come_to_rest_after(Glide glide) {
    double steps = glide.steps;
    double beside = std::fmod(offset_ + glide.way, space);
    if (beside > space / 2) beside -= space;
    if (beside < -space / 2) beside += space;
    const double side = sign(beside);
    double best = space, best_steps = 0;
    while (std::abs(best) >= std::abs(beside) && best != 0) {
        best = beside, best_steps = steps;
        steps -= side;
        beside = best + way_of(steps) - way_of(best_steps);
    }
    offset_ -= best;
    scr_spd_ = slows_by * best_steps;
}

// --- what shows -------------------------------------------------------------------------------------------------

void obj_age_input_list::draw() const {
    draw_box(view_box(), {black, 0.5});
    draw_self();
    header_.draw({x, y - 180});
    {
        ShaderScope soft_window("shd_round_rect_mask");
        soft_window.set("v_rect", {float(x - 90), float(y - 115), float(x + 90), float(y + 115)}).set("softness", {20});
        for (int row = std::max(age_ - 2, 0); row <= std::min(age_ + 2, total_years_); ++row)
            rows_[row % 5].draw({x, y + row * space - offset_});
    }
    for (const double line : {-41, 40}) draw_line({x - 70, y + line}, {x + 68, y + line}, {black}, 4);
}
