// What the dog does in all of its games.
#include "minigames/location1/dog/dog.h"

#include "assets/loaders.h"
#include "framework/screen_space.h"

// The dog alternates between walking and waiting: alarm[0] starts a stroll to a random point, and
// then_ holds what happens on arrival. Games break into this with run_to() or run_up_to(), which
// cancel the alarm and replace then_.
void obj_dog::create() {
    way_ = {load_sprite("games/dog/spr_dog_mini1_dog_front.json"),
            load_sprite("games/dog/spr_dog_mini1_dog_rear.json")};
    set_picture(way_.front);
    mt_enable = false; // touches pass through the dog to whatever is behind it
    wander();
}

void obj_dog::step() {
    depth = -y;
    // then_ is emptied before the call, because the callback may start another run and set a new
    // one.
    if (way_.step(*this)) std::exchange(then_, {})();
}

void obj_dog::end_step() {
    if (skeleton().skin() != skin_name) skeleton().set_skin(skin_name); // each new picture starts without the skin
    voice_.play(barks() || yelp_ > 0);
    if (yelp_ > 0) --yelp_;
}

void obj_dog::rest(int steps) {
    way_.stop(*this);
    alarm[0] = steps;
}

void obj_dog::on_alarm(int) {
    const double top = zone.top + top_banner_height();
    const Point there(random_int(zone.left, zone.right), random_int(top, zone.bottom));
    way_.head_for(*this, there, move_speed);
    then_ = [this] {
        if (!one_in(3)) return rest(random_int(10, 60));
        sit();
        if (one_in(4)) bark();
        // This must follow sit(), whose rest(-1) switches the alarm off.
        alarm[0] = random_int(1, 3) * second;
    };
}

void obj_dog::run_to(Point to, std::function<void()> then, std::string_view animation) {
    alarm[0] = -1;
    way_.head_for(*this, to, run_move_speed, animation);
    then_ = std::move(then);
}

void obj_dog::run_up_to(Point thing, std::function<void()> then, std::string_view animation) {
    constexpr double nose = 60, beside_bar = 0.3 * room_width;
    const auto there = [this, thing, then] {
        face(thing);
        then();
    };
    // The dog stops on the side it comes from: for a thing at 500, beyond beside_bar, at 440 from
    // the left or 560 from the right.
    run_to(thing + Point{x > thing.x || thing.x < beside_bar ? nose : -nose, 0}, there, animation);
}
void obj_dog::face(Point thing) {
    const bool looks_left = picture() == way_.front;
    // Unmirrored, the front picture looks left and the rear one right.
    xscale = (thing.x < x) == looks_left ? 1 : -1;
}

void obj_dog::sit() {
    rest(-1);
    set_picture(load_sprite("games/dog/spr_dog_mini1_dog_sit.json"));
    skeleton().keep_playing("Idle");
}
void obj_dog::bark() { skeleton().keep_playing("Laet"); }

double top_banner_height() {
    const auto banner = banner_rect();
    return banner && global::baner_pos != Banner::middle_bottom ? banner->bottom - view_box().top : 0;
}
