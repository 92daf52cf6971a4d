// Reindeer, sled and reins.
#include "core/developer.h"
#include "core/navigation.h"
#include "core/sounds.h"
#include "core/view.h"
#include "framework/curves.h"
#include "framework/props.h"
#include "special_games/new_year/race.h"

namespace {
constexpr double track = 26; // from the road's upper edge down to their feet
constexpr double hooves = 62 * new_year_sc, runners = 360 * new_year_sc;
constexpr double middle_behind = 165, sled_behind = 310;
constexpr double end_speed = 20;
constexpr int first_row = 3; // seats

constexpr std::string_view standing = "type_1_idle_0", walking = "type_1_action_0", running = "type_1_action_1",
                           jolting = "type_0_action_0";

void harness(Instance& deer) {
    deer.set_picture(snow_folder.picture("sled_deer_2"));
    deer.xscale = deer.yscale = new_year_sc;
    deer.skeleton().play(standing);
    deer.skeleton().set_mix(walking, running, 1);
    deer.skeleton().set_mix(running, walking, 1);
}

void mutter(Instance& deer) {
    snow_folder.play("snd_deer_muttering");
    nudge(deer);
}

void throw_up_snow(std::string_view type, Point at, int count = 1) {
    first<obj_new_year_powder>()->particles.emit(type, at, count);
}
}

void obj_on_snow::stand_on_road(double rear, double front) {
    const Footing ground = sled_race().road->footing(x + rear, x + front);
    y = ground.y + track;
    angle += std::clamp(turn_between(angle, ground.angle), -2.0, 2.0);
}

// --- the first reindeer -----------------------------------------------------------------------------------------

void obj_new_year_racer_forward::create() {
    harness(*this);
    stand_on_road(-hooves, hooves);
    chase_.jump_to(place());
}

void obj_new_year_racer_forward::press() { mutter(*this); }

void obj_new_year_racer_forward::run_off() {
    move_max = end_speed;
    rise_ = leaves_ = true;
}

void obj_new_year_racer_forward::step() {
    if (is_developer()) move += 0.4 * (input::key_down(input::Key::right) - input::key_down(input::Key::left));
    choose_speed();
    x += speed();
    stand_on_road(-hooves, hooves);
    choose_gait();
    if (end_race) {
        if (--end_race_time_ < 0) go_to_room(*find_room("rm_new_year_action"));
        return;
    }
    end_race = leaves_ && at_least(move, end_speed);
    end_race_time_ = 1.8 * second;
    if (end_race) return;
    // Keeps the whole team in sight on steep hills, and the passengers clear of the bar when going downhill.
    const double sled = sled_race().sled->y;
    chase_.step({x, mix(y, sled, sled < y ? 0.9 : 0.5)});
}

/// Slower uphill and past a waiting animal, faster downhill.
void obj_new_year_racer_forward::choose_speed() {
    const double climbs = turn_between(0, angle);
    const auto* animal = sled_race().waiting();
    const bool meets = animal && animal->x - x < 700 && animal->x > camera().left;
    if (rise_)
        speed_dumping_ = mix(speed_dumping_, 0, 0.03);
    else if (climbs > 10 || meets)
        speed_dumping_ = mix(speed_dumping_, -0.4 * move_max, 0.03);
    else if (climbs < -10)
        speed_dumping_ = mix(speed_dumping_, 0.8 * move_max, 0.045);
    else
        speed_dumping_ = mix(speed_dumping_, 0.2 * move_max, 0.027);
    if (!rise_) return;
    rise_ = less(move, move_max);
    if (rise_) move += 0.1;
}

void obj_new_year_racer_forward::choose_gait() {
    const bool runs = leaves_ || at_least(speed(), 0.47 * 1.8 * move_max);
    first<obj_new_year_snowfall>()->blow(speed());
    if (speed() <= 0) return skeleton().keep_playing(standing);
    skeleton().keep_playing(runs ? running : walking);
    global::sm->_stop(snow_folder.sound(runs ? "snow_deer_walk" : "snow_deer_run"));
    snow_folder.play(runs ? "snow_deer_run" : "snow_deer_walk");
    sound::set_gain(snow_folder.play("snd_sleigh_in_the_snow"), 0.25);
    if (runs) throw_up_snow("hoof", {x + random_real(-50, 40), y + random_real(-4, 6)});
}

// --- the second one ---------------------------------------------------------------------------------------------

void obj_new_year_racer_middle::create() { harness(*this); }
void obj_new_year_racer_middle::press() { mutter(*this); }

/// Changes its gait a moment after the first one.
void obj_new_year_racer_middle::end_step() {
    const auto& lead = *sled_race().forward;
    x = lead.x - middle_behind;
    stand_on_road(-hooves, hooves);
    const auto gait = lead.skeleton().animation();
    if (change_anim_timer_ < 0 && gait != skeleton().animation()) change_anim_timer_ = 7;
    if (change_anim_timer_ >= 0 && --change_anim_timer_ < 0) skeleton().keep_playing(gait);
    if (gait == running) throw_up_snow("hoof", {x + random_real(-50, 40), y + random_real(-4, 6)});
}

// --- the sled ---------------------------------------------------------------------------------------------------

void obj_new_year_racer_back::create() {
    set_picture(snow_folder.picture("sled"));
    xscale = yscale = new_year_sc;
    skeleton().play(standing);
    bench_ = ::create<Instance>(x, y, depth + first_row + 0.5);
    bench_->set_picture(snow_folder.picture("sled_bench"));
    bench_->xscale = bench_->yscale = new_year_sc;
}

/// The driver laughs when he is touched, and now and then without a reason.
void obj_new_year_racer_back::press() {
    sound::set_gain(snow_folder.play("snd_santa_muttering"), 0.8);
    jolt();
}
void obj_new_year_racer_back::step() {
    if (one_in(1000)) sound::set_gain(snow_folder.play("snd_santa_muttering"), 0.8);
}

void obj_new_year_racer_back::jolt() {
    skeleton().play(jolting);
    throw_up_snow("plop", {x - runners / 2, y}, 14);
}
void obj_new_year_racer_back::animation_end(std::string_view name, int) {
    if (name == jolting) skeleton().play(standing);
}

void obj_new_year_racer_back::end_step() {
    const auto& lead = *sled_race().forward;
    x = lead.x - sled_behind;
    stand_on_road(-runners, 0);
    bench_->move_to(place());
    bench_->angle = angle;
    for (auto& animal : all<obj_new_year_animal_sit>()) animal.ride();
    const Point end = placement().to_room({-runners / xscale, 0});
    if (lead.speed() > 3) throw_up_snow("runner", end + Point{random_real(-12, 12), 0}, int(lead.speed() / 4));
}

// --- reins ------------------------------------------------------------------------------------------------------

namespace {
/// Hangs from a bone of the sled or a reindeer to a bone of the one in front, and sags in the middle.
void draw_rein(const Instance& from, std::string_view from_bone, const Instance& to, std::string_view to_bone,
               Color color, double sag) {
    const auto start = from.skeleton().bone(from_bone, from.placement());
    const auto end = to.skeleton().bone(to_bone, to.placement());
    if (!start || !end) return;
    const Point low{(start->x + end->x) / 2, (start->y + end->y) / 2 + sag};
    Point before{start->x, start->y};
    for (int n = 1; n <= 8; ++n) {
        const double t = n / 8.0;
        const Point next{simple_bezier(start->x, low.x, end->x, t), simple_bezier(start->y, low.y, end->y, t)};
        draw_line(before, next, {color}, 2.5);
        before = next;
    }
}
}

void obj_new_year_racer_back::draw() const {
    const auto& lead = *sled_race().forward;
    const auto& middle = *first<obj_new_year_racer_middle>();
    constexpr Color leather{0x5a3a2c}, ribbon{0xd8343c};
    draw_rein(*this, "sled_reins1", lead, "deer2_reins1", leather, 45);
    draw_rein(*this, "sled_reins1", middle, "deer2_reins1", leather, 45);
    draw_rein(*this, "sled_reins2", middle, "deer2_reins2", ribbon, 20);
    draw_rein(middle, "deer2_reins2", lead, "deer2_reins2", ribbon, 20);
    draw_self();
}

// --- snow -------------------------------------------------------------------------------------------------------

void obj_new_year_snowfall::create() {
    const double width = global::view_width, height = global::view_height;
    particles_.burst({.type = "flake", .area = {-width / 4, -100, 2 * width, height}}, 700);
    particles_.stream({.type = "flake", .area = {-width / 4, -100, 2 * width, -20}, .count = 7});
}
void obj_new_year_snowfall::blow(double speed) {
    const double wind = speed <= 0 ? 0 : speed < 6 ? 0.01 : speed < 11 ? 0.04 : 0.08;
    particles_.tune("flake", "gravity", wind);
}
void obj_new_year_snowfall::draw() const { particles_.draw({camera().left, camera().top}); }
