// What hens do wherever they are: wander, run, peck, cluck.
#include "minigames/location1/chicken/chicken.h"

#include "assets/loaders.h"
#include "core/sounds.h"
#include "framework/walkers.h"

#include <fmt/format.h>

void obj_chicken::be(int kind) {
    kind_ = kind;
    way_ = {load_sprite(fmt::format("sprites/spr_chicken{}_front.json", kind)),
            load_sprite(fmt::format("sprites/spr_chicken{}_back.json", kind))};
    set_picture(way_.front);
    wander();
}

void obj_chicken::step() {
    Base::step();
    if (!mouse_down) depth = -y;
    if (way_.step(*this)) std::exchange(then_, {})();
}

void obj_chicken::on_alarm(int) {
    run_to(free_place(), move_speed, "Walk", [this] { rest(random_int(10, 60)); });
}
Point obj_chicken::free_place() const {
    return open_place(*this, &obj_chicken::goal, 150, [this] {
        return Point{random_real(zone.left, zone.right), random_real(zone.top, zone.bottom)};
    });
}
void obj_chicken::rest(int steps) {
    way_.stop(*this);
    alarm[0] = steps;
}
void obj_chicken::face_viewer() {
    set_picture(way_.front);
    xscale = 1;
    rest(-1);
}
void obj_chicken::run_to(Point to, double speed, std::string_view animation, std::function<void()> then) {
    alarm[0] = -1;
    way_.head_for(*this, to, speed, animation);
    then_ = std::move(then);
}

void obj_chicken::peck_at(Point thing) {
    const bool seen_from_behind = picture() == way_.back; // the picture from behind looks the other way
    xscale = (x > thing.x) != seen_from_behind ? 1 : -1;
    way_.stop(*this, "Eat");
}
void obj_chicken::cluck() const { global::sm->play_file(kind_ == 1 ? "game/snd_chickens_2" : "game/snd_chickens_1"); }
