// The goats' window.
#include "minigames/location3/goat/goat.h"

#include "assets/loaders.h"
#include "core/sounds.h"
#include "framework/controller.h"

// While it is just a window, it idles and action() does nothing; after wait_for_goat(), action()
// plays the goat's jump and pose_ready() reports success during it.
void obj_goat_window::create() {
    set_picture(load_sprite("games/goat/mini3/sprites/goat_zahodit.json"));
    skeleton().play("idle_1");
}
void obj_goat_window::wait_for_goat() {
    is_just_window = false;
    skeleton().play("idle_0");
}
void obj_goat_window::action() {
    if (is_just_window) return;
    global::sm->play_file("games/goat/mini3/sounds/goat_in_the_window_action");
    play_then("action", [this] { skeleton().play("idle_0"); });
}
void obj_goat_window::step() {
    outside_.play(true);
    goat_.play(!is_just_window);
}
void obj_goat_window::pose_ready() {
    // Success comes at frame 315, while the jump is still playing.
    if (skeleton().animation() == "action" && skeleton().passed(315)) minigame()->success();
}
