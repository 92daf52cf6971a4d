// The pen, and the way into it.
#include "minigames/location3/rabbit/rabbit.h"

#include "core/sounds.h"
#include "framework/props.h"

void build_pen(Point pen, bool mirrored) {
    const double side = mirrored ? -1 : 1;
    add_decors({"games/rabbit/mini3/sprites/"},
               {{"cage_back", pen, side}, {"cage_front", pen - Point{4 * side, 12}, side}});
    last<obj_decor>()->depth = -pen.y - 2;
}

/// They look to the left, so each that comes stands on the left of the others, and a little farther back.
PenPlace place_in_pen(Point pen, int inside) {
    return {pen + Point{34.0 - 48 * inside, 48}, -pen.y - 1.8 + 0.4 * inside};
}

void jump_into_pen(obj_default_walking_animal& rabbit, Point place, std::function<void()> then) {
    global::sm->play_file("games/rabbit/mini1/sounds/snd_rabbit_jumps_into_cage", {.overlap = true});
    rabbit.hop_to(place, 2, 70, [&rabbit, then = std::move(then)] {
        rabbit.xscale = std::abs(rabbit.xscale);
        rabbit.skeleton().play(one_in(3) ? "basket_hide" : "o1_idle");
        if (then) then();
    });
}
