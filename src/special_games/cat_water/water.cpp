// What stands beside the path: sprinklers and their drops, things that stop them, and the bowl of fish.
#include "core/sounds.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "engine/world/hits.h"
#include "framework/looks.h"
#include "special_games/cat_water/garden.h"

namespace {

sound::Handle play(std::string_view name, double gain, double pitch = 1) {
    const auto playing = cat_water.play_again(name);
    sound::set_gain(playing, gain);
    sound::set_pitch(playing, pitch);
    return playing;
}
}

// --- sprinklers -------------------------------------------------------------------------------------------------

void obj_sprinkler::create() {
    const int level = garden().level;
    // Levels 1 and 2 have only fish, levels 3 and 4 add the whale, and from level 5 the starfish
    // comes too.
    shape_ = level <= 2 ? fish : level <= 4 ? choose({fish, whale}) : choose({fish, starfish, whale});
    arm_ = random_int(0, 6) % 5;
    alarm[0] = 0.5 * second;
    if (shape_ == starfish) {
        set_picture(cat_water.picture("starfish"));
    } else {
        set_picture(cat_water_moving.picture(shape_ == fish ? "fish" : "whale"));
        xscale = yscale = 0.5;
        skeleton().speed = random_real(1, 3);
    }
    // Has to come after the scale is set, since it turns over whatever scale is there.
    if (x < room_width / 2) xscale = -xscale;
}

void obj_sprinkler::step() {
    Base::step();
    const double level_with_cat = garden().cat->bounds().top - (shape_ == whale ? 30 : 0);
    // From here on it is called in each step, which changes nothing more: freezing also switches
    // off the alarm, and only on_alarm() would set it again.
    if (y >= level_with_cat) freeze();
}

void obj_sprinkler::freeze() {
    shoots_ = false;
    skeleton().speed = 0;
    alarm[0] = -1;
}
void freeze_sprinklers() {
    for (auto& one : all<obj_sprinkler>()) one.freeze();
}

void obj_sprinkler::on_alarm(int) {
    // The lower limit holds the pace at 1 until level_coef passes 1.5, at level 7. At 2 it is
    // 1.33, and the pause of 0.5 seconds shrinks to 0.375.
    const double pace = std::clamp(garden().level_coef / 1.5, 1.0, 10.0);
    const bool outside = std::abs(x - room_width / 2) > 300;
    const double bend = outside ? 0.035 : 0.075;
    alarm[0] = 0.5 * second / pace;
    switch (shape_) {
    case fish:
        // Aims along the line between two bones as the animation has them now. curves stays 0, so
        // these drops keep their direction.
        spit(bone_place(*this, "bone7"), ::direction(bone_place(*this, "hvost"), bone_place(*this, "rot")));
        return;
    case whale: spit(bone_place(*this, "bone3"), 90).curves = bend; return;
    case starfish: {
        constexpr Point tips[] = {{16, -17}, {20, 4}, {-1, 12}, {-21, 2}, {-16, -16}};
        spit(place() + tips[arm_], 90).curves = bend;
        // Three drops leave one arm 0.1 seconds apart; only the third gets past this line, to move
        // on to the next arm and set the longer pause.
        if (++burst_ < 3) return void(alarm[0] = 0.1 * second);
        burst_ = 0;
        arm_ = (arm_ + 1) % 5;
        alarm[0] = 0.75 * second / pace;
    }
    }
}

obj_drop& obj_sprinkler::spit(Point from, double direction) const {
    from = from + toward(direction, 1);
    auto& drop = ::create<obj_drop>(from.x, from.y, garden_depth::water);
    drop.direction = drop.angle = direction;
    play("spit", 0.3, random_real(4.5, 5.5));
    return drop;
}

// --- drops ------------------------------------------------------------------------------------------------------

void obj_drop::create() {
    set_picture(cat_water.picture("drop"));
    speed = 10;
}

void obj_drop::step() {
    Base::step();
    const Box view = view_box();
    // Far above the screen is still allowed, because drops spat upwards come back down in a curve.
    if (x < view.left || x > view.right || y > view.bottom || y < view.top - 1000) return destroy(*this);
    const Point feet{room_width / 2, view.bottom + 300};
    // Makes a fixed part of the turn that is left: with curves at 0.075 and 100 degrees to go, 7.5
    // in this step and a little less in the next.
    direction += curves * turn_between(direction, ::direction(place(), feet));
    angle = direction;
}

/// The umbrella is checked first, since what is under it stays dry.
void obj_drop::end_step() {
    auto& umbrella = *garden().umbrella;
    if (touches_exactly(*this, umbrella)) {
        play("drop_3", 0.4, random_real(1.1, 1.5));
        umbrella.shake();
        // Points away from the umbrella's place; a hit straight above it gives 90 - 90 = 0, so the
        // splash stands as drawn.
        return splash("drops_on_the_umbrella", ::direction(umbrella.place(), place()) - 90, random_real(0.85, 1.15));
    }
    for (auto& thing : all<obj_obstacle>()) {
        if (!thing.stops_drops || !touches_exactly(*this, thing)) continue;
        play("drop", 0.5, 3);
        return splash("drops_on_the_cat", ::direction(thing.place(), place()) - 90);
    }
    if (touches(*this, *garden().cat)) wet_the_cat();
}

void obj_drop::splash(std::string_view animation, double towards, double size) {
    auto& splash = ::create<obj_splash>(x, y, garden_depth::water);
    splash.skeleton().play(animation);
    splash.angle = towards;
    // size comes on top of the scale from obj_splash::create(): 0.3 * 1.15 = 0.345 at the most.
    splash.xscale = splash.yscale = splash.xscale * size;
    destroy(*this);
}

void obj_drop::wet_the_cat() {
    auto& cat = *garden().cat;
    // Such a drop makes no splash and flies on.
    if (garden().fen->fade || cat.follow_plate() || exists<obj_game_over>()) return;
    if (cat.hp == obj_cat_water::dry) {
        // std::exchange gives the old value, so the voice comes only at the first wetting of the
        // visit; the opening one is stopped so that the two do not overlap.
        if (!std::exchange(cat.first_wet, true)) {
            global::sm->_stop("cat_runner_enter");
            global::sm->play_file("cat_runner_dryer", {.voice = true});
        }
        cat.play("gets_wet");
    }
    // Ten drops take a dry cat from 100 to 0.
    cat.hp = std::max(cat.hp - 10, 0);
    sound::set_gain(cat_water.play("cat_{}", random_int(0, 2)), 0.5);
    play("drop", 0.5, 6);
    if (cat.hp == 0) cat.stop();
    // Last, because it destroys the drop. direction + 90 is the way back, direction + 180, less
    // the same 90 as in end_step().
    splash("drops_on_the_cat", direction + 90);
}

void obj_splash::create() {
    set_picture(cat_water_moving.picture("drops"));
    xscale = yscale = 0.3;
}

// --- things beside the path -------------------------------------------------------------------------------------

void obj_obstacle::create() {
    struct Thing {
        std::string_view picture;
        bool stops_drops = false;
    };
    const auto thing = choose<Thing>({{"bush", true},
                                      {"flower1"},
                                      {"flower2"},
                                      {"gnome", true},
                                      {"jug"},
                                      {"lawnmower", true},
                                      {"sand"},
                                      {"stone1"},
                                      {"stone2"},
                                      {"stone3"}});
    set_picture(cat_water.picture(thing.picture));
    stops_drops = thing.stops_drops;
    if (x > room_width / 2) xscale = -1;
}

// --- the bowl ---------------------------------------------------------------------------------------------------

void obj_cat_plate::create() {
    set_picture(cat_water.picture("bowl_0"));
    xscale = yscale = 0.5;
    // Filled backwards, fish_2 first, so that the index is the order of eating and draw() can
    // start at eaten.
    for (int n = 0; n < fish; ++n) fish_[n] = cat_water.picture("fish_{}", fish - 1 - n);
}

void obj_cat_plate::draw() const {
    constexpr Point places[fish] = {{16, -11}, {10, -65}, {-57, -28}}; // in the order in which they are eaten
    draw_self();
    for (int n = eaten; n < fish; ++n) {
        const Point at = placement().to_room(places[n]);
        draw_picture(fish_[n], 0, {at.x, at.y, xscale, yscale});
    }
}
