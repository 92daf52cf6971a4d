// How the cat runs, gets wet, dries and eats; and the hair dryer.
#include "core/sounds.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "special_games/cat_water/garden.h"
#include "special_games/shared/gifts.h"

namespace {
constexpr double share = 0.1; // every move and turn covers this share of what is left, each step
constexpr double sees_bowl = 150, reaches_bowl = 75;
}

void obj_cat_water::create() {
    set_picture(cat_water_moving.picture("cat_jet_water"));
    xscale = yscale = 0.75;
    hit_box = Box{-50, -92, 50, 92}; // without ears and tail, which are always moving
    row_ = y = view_box().bottom - 90;
    play("dry_run");
}

void obj_cat_water::step() {
    if (std::exchange(fix_after_eat_, false)) after_meal();
    skeleton().speed = plays("starts_to_run") ? garden().spd / 5 : plays("dries") ? 3 : 1;
    if (follow_plate_)
        go_to_plate();
    else
        follow_road();
    kick_up_dust();
}

void obj_cat_water::lean_to(Point there) { angle += share * turn_between(angle, ::direction(place(), there) - 90); }

// --- running ----------------------------------------------------------------------------------------------------

void obj_cat_water::follow_road() {
    const auto& road = *garden().road;
    x = mix(x, road.point(road.first_above(y)).x, share);
    y = mix(y, row_, share);
    lean_to(road.point(road.first_above(y - 80)));
    for (auto& bowl : all<obj_cat_plate>()) {
        if (!bowl.full() || distance(place(), bowl.place()) >= sees_bowl) continue;
        plate_ = bowl;
        follow_plate_ = garden().cat_stop = true;
        return;
    }
}

void obj_cat_water::kick_up_dust() {
    dust_.step();
    const double speed = garden().spd;
    if (speed < 2) return;
    const Point paws = placement().to_room({0, 92});
    if (world::now() % 7 == 0) dust_.emit("paw", paws + Point{random_real(-20, 20), 0}, 2);
    if (hp < dry && world::now() % 4 == 0) dust_.emit("drip", paws + Point{random_real(-34, 34), -50}, 1);
}

// --- water ------------------------------------------------------------------------------------------------------

void obj_cat_water::stop() {
    if (plays("stops") || plays("wet_stends")) return;
    garden().fen->fade = garden().cat_stop = true;
    play("stops");
    freeze_sprinklers();
}

void obj_cat_water::animation_end(std::string_view name, int) {
    auto& dryer = *garden().fen;
    if (name == "gets_wet") return play(hp == 0 || dryer.fade ? "stops" : "wet_run");
    if (name == "stops") return play(exists<obj_game_over>() ? "wet_stends" : "dries");
    if (name == "starts_to_run") return play("dry_run");
    if (name != "dries") return;
    hp = dry;
    dryer.come_back_empty();
    garden().cat_stop = follow_plate_; // a bowl waits for a cat that has seen it
    play("starts_to_run");
}

void obj_cat_water::pose_ready() { blows_.play(plays("dries")); }

void obj_cat_water::draw() const {
    dust_.draw();
    draw_self();
}

// --- eating -----------------------------------------------------------------------------------------------------

void obj_cat_water::go_to_plate() {
    if (!plate_) {
        follow_plate_ = garden().cat_stop = false;
        return;
    }
    move_to(mix(place(), plate_->place() + Point{0, 72}, share));
    lean_to(plate_->place());
    if (!is_eating() && distance(place(), plate_->place()) < reaches_bowl) start_eating();
}

void obj_cat_water::start_eating() {
    eat_stp_ = 0;
    play(hp < dry ? "wet_eating" : "eating");
    garden().bar->run_empty();
    freeze_sprinklers();
    if (special_game_gifts.give_star) special_game_gifts.give_star(on_screen(garden().bar->place()));
}

void obj_cat_water::animation_event(std::string_view name, int) {
    if (name != "eat" || eat_stp_ < 0 || !plate_) return;
    cat_water.play_again("food");
    eat_stp_ = ++plate_->eaten;
    if (plate_->full()) return;
    eat_stp_ = -1;
    follow_plate_ = false;
    fix_after_eat_ = true;
    play(hp < dry ? "wet_stends" : "dry_stands");
}

void obj_cat_water::after_meal() {
    garden().cat_level_up();
    cat_water.play("new");
    if (hp == dry) {
        garden().cat_stop = false;
        return play("starts_to_run");
    }
    garden().fen->block = 60;
    garden().fen->fade = true;
    play("dries");
}

// --- the hair dryer ---------------------------------------------------------------------------------------------

void obj_fen::create() {
    set_picture(cat_water.picture("fen_hole"));
    const Box view = view_box(), shape = picture().box();
    move_to({view.right - shape.right - 44, view.bottom - shape.bottom - 44});
    xscale = yscale = 1.1;
}

void obj_fen::step() {
    fullness = std::min(fullness + 1, 100);
    block = std::max(block - 1, 0);
    alpha = toward_by(alpha, fade ? 0 : 1, 0.1);
}

bool obj_fen::help_bool() const {
    const auto& cat = *garden().cat;
    return fullness == 100 && cat.hp < obj_cat_water::dry && !fade && block == 0 && !cat.follow_plate();
}

void obj_fen::press() {
    if (!help_bool()) return;
    auto& cat = *garden().cat;
    fade = garden().cat_stop = true;
    if (cat.plays("wet_run")) cat.play("stops");
    if (cat.plays("wet_stends")) cat.play("dries");
    freeze_sprinklers();
}

void obj_fen::come_back_empty() {
    fade = false;
    fullness = 0;
}

/// While in use it is drawn beside the cat, not in its corner.
void obj_fen::draw() const {
    draw_dryer(placement(), alpha);
    const auto& cat = *garden().cat;
    if (!cat.plays("dries")) return;
    const double sway = 12 * std::sin(cat.skeleton().frame() / 12);
    draw_dryer({cat.x + 100, cat.y - 30 + sway, 0.8, 0.8, sway / 2}, 1);
}

/// A hole in it shows how full it is.
void obj_fen::draw_dryer(const Placement& there, double alpha) const {
    constexpr Color blue{0x24b7f7};
    const double window = 20 * there.yscale;
    if (alpha <= 0) return;
    const Point middle{there.x, there.y};
    draw_sector(middle, window, 0, 360, {blue, alpha}, {white, alpha});
    const double full = std::floor(fullness / 5.0) * 18;
    if (full > 0) draw_sector(middle, window, 90, 90 + full, {blue, alpha}, {blue, alpha});
    draw_at(there, {white, alpha});
}
