// How pigeons hop and sound.
#include "minigames/location3/pigeon/pigeon.h"

#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/sounds.h"
#include "framework/looks.h"

#include <fmt/format.h>

namespace {
constexpr GameFolder folder{"games/pigeon/mini1/sounds/snd_"};
// across drives x. The others drive y, one for each kind of leap, and rise_ tells step which of
// them to read.
enum { across, up, down, on_the_spot = 4 }; // channels of the jump's curve
}

void sound_like_a_pigeon(bool walks) {
    if (walks)
        folder.play("pigeon_walks");
    else if (one_in(1000))
        folder.play("rumbling_pigeons");
}

void wear_any_color(Instance& pigeon) { pigeon.skeleton().set_skin(fmt::format("skin_{}", random_int(0, 2))); }

void obj_pigeon::create() {
    set_picture(load_sprite(pigeon_skeleton));
    wear_any_color(*this);
    skeleton().play("o1_idle");
}

// The callback is also the sign that a jump is on: with an empty one jumps() stays false and step
// never moves the pigeon along the curve.
void obj_pigeon::leap(Point to, int rise, std::function<void()> then) {
    stand();
    from_ = place(), to_ = to;
    rise_ = rise;
    landed_ = std::move(then);
    jump_curve_.clear();
    right_anim(*this, "o1_jump");
}
// y grows downwards, so going from y 400 to 350 takes up, while 400 to 400 takes down.
void obj_pigeon::jump_to(Point to, std::function<void()> then) {
    leap(to, to.y < y ? up : down, std::move(then));
    turn(*this, to);
}
void obj_pigeon::fly_over(Point to, std::function<void()> then) {
    folder.play("pigeon_flaps_its_wings_and_hums");
    // flies() looks for this name. It is put back before then() runs, so a flight started there
    // keeps its own o1_fly.
    walk_animation = "o1_fly";
    hop_to(to, 3, 80, [this, then = std::move(then)] {
        walk_animation = "o1_walk";
        then();
    });
}
void obj_pigeon::flutter(std::function<void()> then) {
    jump_curve_.curv_spd = 0.055;
    skeleton().speed = 1.85;
    leap(place() - Point{0, 30}, on_the_spot, std::move(then));
    folder.play_again("pigeon_flaps_its_wings_and_hums");
}

void obj_pigeon::step() {
    sound_like_a_pigeon(walks() && !flies());
    if (!jumps()) return Base::step();
    jump_curve_.move();
    move_to({mix(from_.x, to_.x, jump_curve_.evaluate(across)), mix(from_.y, to_.y, jump_curve_.evaluate(rise_))});
    if (jump_curve_.curv_pos < 1) return;
    // Ends the 1.85 that flutter sets.
    skeleton().speed = 1;
    // landed_ is emptied before the call, so jumps() is already false inside it, and a leap
    // started there is not wiped out afterwards.
    std::exchange(landed_, {})();
}

void obj_pigeon_window_decor::step() { global::sm->play_file("games/pigeon/mini2/sounds/snd_window_creak"); }
