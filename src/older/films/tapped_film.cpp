// A film that stops in the middle until the child taps; a hand shows when.
#include "assets/loaders.h"
#include "core/animals.h"
#include "core/sounds.h"
#include "core/touch.h"
#include "engine/graphics/draw.h"
#include "framework/movie/film.h"
#include "older/older_room.h"

namespace {
struct obj_tapped_scene : Object<obj_tapped_scene, obj_action_scene> {
    bool can_action = false; // the film is waiting
    bool action = false;     // the child has tapped

    void animation_end(std::string_view name, int track) override {
        can_action |= name == "idle";
        if (name != "idle" || action) Base::animation_end(name, track);
    }
};

/// Grey and crossed out while a tap would do nothing.
struct obj_action_help : Object<obj_action_help, mtObj> {
    Ref<obj_tapped_scene> scene;

    void create() override;
    void global_press() override { scene->action |= scene->can_action; }
    void step() override;
    void draw() const override;

  private:
    static constexpr int pressed = 10, taps = 17; // frames
    Picture cross_;
};

const GameRoom rm_older_action{
    "rm_older_action", older_facts(RoomMusic::movie), [] {
        setup_view();
        // Only films of the first two places have a middle part.
        const Animal* star = global::current_animal_struct;
        if (!star || star->location > 2) set_current_animal(get_stc_by_animal_name("horse"));
        auto& scene = create<obj_tapped_scene>(room_width / 2, room_height / 2);
        const Box view = view_box();
        create<obj_action_help>(mix(view.left, view.right, 0.45), view.bottom - 170, -1).scene = scene;
    }};

void obj_action_help::create() {
    set_picture(load_sprite("sprites/help/sprite_hand_anm.json"));
    cross_ = load_sprite("sprites/spr_red_cross.png");
    xscale = yscale = 0.7;
    mt_global = true;
    skeleton().play("action_0");
}
void obj_action_help::step() {
    visible = !scene->action;
    skeleton().speed = scene->can_action ? 1 : 0;
    if (!scene->can_action) skeleton().set_frame(pressed);
    if (visible && skeleton().passed(taps)) global::sm->play_file("action/tap_success", {.overlap = true});
}
void obj_action_help::draw() const {
    if (scene->can_action) return draw_self();
    {
        ShaderScope gray("shd_desaturateL");
        draw_self();
    }
    const Box hand = bounds();
    draw_picture(cross_, 0, {mix(hand.left, hand.right, 0.6), hand.middle().y});
}
}
