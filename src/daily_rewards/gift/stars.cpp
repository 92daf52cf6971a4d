// How the stars look: the counter, the trails, and the gift they fly into.
#include "daily_rewards/gift/stars.h"

#include "assets/loaders.h"
#include "core/records.h"
#include "core/sounds.h"
#include "daily_rewards/gift/gift_button.h"
#include "daily_rewards/model/gift_records.h"
#include "engine/graphics/draw.h"

namespace {
constexpr double star_size = 0.75;
constexpr double pulse = 0.15;

void play(std::string_view name) {
    global::sm->play_file("games/daily_rewards/" + std::string(name), {.overlap = true});
}
}

// --- the counter ------------------------------------------------------------------------------------------------

void obj_daily_rewards_level_star_indicator::create() {
    set_picture(load_sprite("sprites/spr_star_counter.png"));
    xscale = yscale = star_size;
    add_star(global::stars_struct.data.current_stars);
    get_in_curve_.curv_pos = 1;
}
void obj_daily_rewards_level_star_indicator::add_star(int n) {
    shown += n;
    number_.text = std::to_string(shown);
    if (n > 0) get_in_curve_.clear();
}
void obj_daily_rewards_level_star_indicator::step() {
    if (!exists<obj_daily_rewards_v2_gift_button>()) return destroy(*this);
    xscale = yscale = star_size + pulse * get_in_curve_.evaluate(0);
    get_in_curve_.move();
}
void obj_daily_rewards_level_star_indicator::draw() const {
    draw_self();
    number_.draw({x, bounds().bottom - 19 * yscale, yscale, yscale});
}

// --- a trail ----------------------------------------------------------------------------------------------------

void obj_daily_rewards_v2_fly_star::create() {
    from_ = to_ = at_ = on_screen(place());
    const Box here = Box::around(at_, 4, 4);
    sparks_ = trail_.stream({.type = "spark", .area = here, .count = 4});
    sparkles_ = trail_.stream({.type = "sparkle", .area = here.grown(12), .count = 1});
    play("tesk_gifts_new_menu_star_fly");
}
void obj_daily_rewards_v2_fly_star::step() {
    trail_.step();
    if (landed_) { // the trail ends
        if (trail_.count() == 0) destroy(*this);
        return;
    }
    if (target) to_ = on_screen(target->place());
    at_ = {mix(from_.x, to_.x, curve_.evaluate(x_channel)), mix(from_.y, to_.y, curve_.evaluate(y_channel))};
    trail_.move_stream(sparks_, Box::around(at_, 4, 4));
    trail_.move_stream(sparkles_, Box::around(at_, 28, 28));
    landed_ = at_least(curve_.curv_pos, 1);
    curve_.move();
    if (!landed_) return;
    trail_.stop_all();
    play("tesk_gifts_new_menu_box_filling");
    if (arrives) arrives();
}
void obj_daily_rewards_v2_fly_star::draw() const { trail_.draw(in_room({})); }

// --- the double of the gift -------------------------------------------------------------------------------------

void obj_daily_rewards_v2_gift_button_doll::create() {
    xscale = yscale = gift_size;
    from_ = to_ = on_screen(place());
    get_in_curve_.curv_pos = 1;
}
void obj_daily_rewards_v2_gift_button_doll::glide_to(Point on_screen) {
    to_ = on_screen;
    glided_ = 0;
}
void obj_daily_rewards_v2_gift_button_doll::show_wait(double minutes) {
    left_ = minutes;
    face_.show(left_, global::gift_button_time_struct.get_ready_time());
    if (face_.is_ready()) face_.without_clock();
}
void obj_daily_rewards_v2_gift_button_doll::reduce_cooldown(int minutes, bool last) {
    const bool waited = left_ > 0;
    left_ = std::max(left_ - minutes, 0.0);
    face_.show(left_, global::gift_button_time_struct.get_ready_time());
    if (waited) global::sm->play_file("games/daily_rewards/snd_daily_box_tup_clock_speed");
    get_in_curve_.clear();
    burst_.burst({.type = "burst", .area = Box::around(on_screen(place()), 40, 40)}, 30);
    if (!last) return;
    fades_ = true;
    if (left_ <= 0) return; // the gift button itself calls now
    global::sm->_stop_voice();
    global::sm->play_file(random_int(1, 5) <= 3 ? "daily_gift_speed_up_1" : "daily_gift_speed_up_2", {.voice = true});
}
/// In the middle of the screen it is large.
double obj_daily_rewards_v2_gift_button_doll::size() const {
    return from_ == to_ ? gift_size : mix(gift_size, 0.7, qcurve(glided_));
}
void obj_daily_rewards_v2_gift_button_doll::step() {
    face_.step();
    burst_.step();
    glided_ = std::min(glided_ + 0.035, 1.0);
    xscale = yscale = size() + pulse * get_in_curve_.evaluate(0);
    get_in_curve_.move();
    if (!fades_) return;
    alpha = std::max(alpha - 0.075, 0.0);
    if (alpha > 0) return;
    const auto then = gone;
    destroy(*this);
    if (then) then();
}
void obj_daily_rewards_v2_gift_button_doll::end_step() { move_to(in_room(mix(from_, to_, qcurve(glided_)))); }
void obj_daily_rewards_v2_gift_button_doll::draw() const {
    face_.draw(placement(), alpha);
    burst_.draw(in_room({}));
}
