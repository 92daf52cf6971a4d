// The button that once turned a whole page white again, on the colouring screen.
#include "assets/loaders.h"
#include "collections/colouring/page.h"
#include "collections/colouring/screen.h"
#include "engine/graphics/draw.h"
#include "older/older_room.h"

namespace {
// A button that stops the playback and then undoes the page step by step until its count of hits
// is 0. Without a scene, or with a count of 0, it is drawn grey and ignores presses.
struct obj_clear_coloring : Object<obj_clear_coloring, obj_btn> {
    bool is_active() const { return exists<obj_scene>() && first<obj_scene>()->scene_hit_cnt > 0; }

    void create() override { set_picture(load_sprite("ui/spr_clear.png")); }
    void press() override {
        if (is_active()) Base::press();
    }
    void act() override {
        first<obj_bntPlayStop>()->stop();
        // The loop below relies on undo() lowering scene_hit_cnt to come to an end. press() goes
        // on only while is_active(), so there is a scene to take here.
        auto& page = *first<obj_scene>();
        while (page.scene_hit_cnt > 0) page.undo();
        page.report("clear");
    }
    void draw() const override {
        if (is_active()) return draw_self();
        ShaderScope gray("shd_desaturateL");
        draw_self();
    }
};

const GameRoom rm_older_coloring{"rm_older_coloring", older_facts(), [] {
                                     setup_view();
                                     create<obj_coloring_controller>(room_width / 2, room_height / 2, 100);
                                     create<obj_clear_coloring>(540, 100, -40);
                                 }};
}
