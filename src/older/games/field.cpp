// Vegetables on a field: where the can pours, one grows.
#include "assets/loaders.h"
#include "engine/graphics/draw.h"
#include "framework/drag.h"
#include "framework/props.h"
#include "older/games/older_game.h"

namespace {
/// Fades in and rises out of the ground while it grows.
struct obj_ox_vegetable : Object<obj_ox_vegetable> {
    // The random frame picks one picture from the sheet, and with frame_speed at 0 it stays on
    // that one. Scale starts at a tenth and alpha at 0, so nothing shows until step() has run for
    // a while.
    void create() override {
        set_picture(load_sprite("older/vegetables.png"));
        frame = random_int(0, picture().frames() - 1);
        frame_speed = 0;
        alpha = 0;
        xscale = yscale = 0.1;
    }
    void step() override {
        appear_obj(*this);
        // Growth adds 0.015 to a scale of 0.1, so full size takes about 60 steps and lifts it
        // about 18 units, within the limit of 30. Success is reported in the one step that reaches
        // full size; after that this return keeps it from counting again.
        if (at_least(yscale, 1)) return;
        xscale = yscale += 0.015;
        y = std::max(y - 0.3, ystart - 30);
        if (at_least(yscale, 1)) minigame()->success();
    }
};

/// A test version of the can: it is drawn in pieces, some of them hidden, with its position and shape marked.
struct obj_cow_3_water_can_new : Object<obj_cow_3_water_can_new, obj_dragable> {
    void create() override {
        set_picture(load_sprite("older/water_can.json"));
        for (int n = 1; n <= 6; ++n) skeleton().set_attachment("semena_" + std::to_string(n), "");
        skeleton().set_attachment("voda", "");
        hit_box = Box{-70, -150, 20, 20};
    }
    bool released() override {
        const Point below{x - 90, y + 30};
        // The pouring spot lies to the left of the can's own position and below it, and that spot
        // has to be on the field. The count includes vegetables that are still growing, so pouring
        // stops at max_progress and not some steps later.
        if (!Box{150, 230, 800, 540}.has(below) || count<obj_ox_vegetable>() >= minigame()->max_progress) return false;
        can_drag = false;
        skeleton().release_slot("voda");
        global::sm->play_file("game/snd_cow_mini3_water", {.overlap = true});
        // The spot is captured by value, so the vegetable comes up where the can poured, once the
        // animation has ended.
        play_then("pours", [this, below] {
            ::create<obj_ox_vegetable>(below.x, below.y, -below.y);
            skeleton().set_attachment("voda", "");
            skeleton().play("idle");
            move_back();
        });
        return true;
    }
    void draw() const override {
        Base::draw();
        draw_box_outline(bounds(), {0xff0000});
        draw_ring(place(), 10, {0xff0000});
    }
};

struct obj_controller_older_field : Object<obj_controller_older_field, obj_controller_rabbit_game1537> {
    void create() override {
        Base::create();
        ::create<obj_cow_3_water_can_new>(920, 500, -600);
        say("g3_cow_meadow");
    }
    // Clearing the field also brings the count back to zero, which lets the can pour again.
    void fresh_start() override { destroy_all<obj_ox_vegetable>(); }
    Hint idle_hint() override {
        auto& can = *first<obj_cow_3_water_can_new>();
        if (!can.can_drag) return {};
        const Point grip{-25, -65};
        const int grown = count<obj_ox_vegetable>();
        // Beds fill rows of three: with 4 grown this is column 1, row 1, so {480, 350}. Adding
        // {90, -30} below undoes the offset in released() and gives the place the can must be
        // dropped at.
        const Point bed{320.0 + 160 * (grown % 3), 240.0 + 110 * (grown / 3)};
        return {.gesture = Hint::drag, .from = {can, grip}, .to = bed + Point{90, -30} + grip, .carries = true};
    }
    std::string background() const override { return "games/tesk_2/ox/rm_ox_game1.png"; }
};
const OlderRoom<obj_controller_older_field> rm_older_field{"rm_older_field"};
}
