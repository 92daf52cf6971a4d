// Covering mud with sand from a flat shovel: tap the mud, or drop the shovel there.
#include "assets/loaders.h"
#include "core/sounds.h"
#include "engine/world/hits.h"
#include "framework/drag.h"
#include "framework/props.h"
#include "older/games/older_game.h"

namespace {

// Covers patches of mud along two ways that meet in fill(): a tap makes the shovel fly to the mud,
// and a dropped shovel looks for open mud under its blade. fill() creates the sand, which falls,
// spreads and turns flat, and then sets fades so that both disappear. filled reserves a patch as
// soon as the shovel is meant for it, and the shovel's state keeps taps from calling it while it
// is carried or on its way home.
struct obj_sand_mud : Object<obj_sand_mud, mtObj> {
    bool filled = false; // or a shovel is on its way
    bool fades = false;

    void fill(double above);
    void create() override {
        set_picture(load_sprite("sprites/spr_pigs_mini2_mud.png"));
        frame = random_int(0, picture().frames() - 1);
        frame_speed = 0;
        alpha = 0;
    }
    void step() override {
        if (!fades)
            appear_obj(*this);
        else if (obj_disapear(*this))
            destroy(*this);
    }
    void press() override;
};

/// Falls from above, spreads out and fades together with the mud.
struct obj_sand : Object<obj_sand> {
    static constexpr int spread = 1, flat = 2; // frames; it starts as a heap
    Ref<obj_sand_mud> mud;
    double sinks = 0; // units left to fall

    void create() override {
        set_picture(load_sprite("older/sand.png"));
        frame_speed = 0;
        alpha = 0;
    }
    void step() override {
        if (frame == flat) {
            // The mud can be gone before the sand has faded, so the Ref is tested in each step.
            if (mud) mud->fades = true;
            if (obj_disapear(*this)) destroy(*this);
            return;
        }
        // One unit per step: after fill(20) it spreads when 20 steps have passed, after fill(0) at
        // once.
        if (sinks > 0)
            ++y, --sinks;
        else
            frame = spread;
        // Once the sand is fully visible and spread, it waits half a second before it turns flat.
        // The test for a negative alarm keeps a running one from being set again.
        if (appear_obj(*this) && frame == spread && alarm[0] < 0) alarm[0] = second / 2;
    }
    void on_alarm(int) override { frame = flat; }
};

struct obj_shovel : Object<obj_shovel, obj_dragable> {
    enum State { resting, carried, going_home } state = resting;

    void bring_to(obj_sand_mud& mud) {
        // A tap that comes while the shovel is away is dropped before the mud is marked, so that
        // patch stays open.
        if (state != resting) return;
        take();
        mud.filled = true;
        spd = a_step(20);
        // The mud is still there on arrival: it is destroyed only after its sand has set fades,
        // and with filled set nothing else makes sand for it.
        fly_to(mud.place(), [this, &mud] {
            mud.fill(0);
            go_home();
        });
    }
    void create() override {
        set_picture(load_sprite("older/shovel.png"));
        frame_speed = 0;
        came_home();
    }
    void pressed() override { take(); }
    bool released() override {
        const double w = width(), h = height();
        // The blade reaches further to the right and upwards from the shovel's position. With a
        // width of 200 and a height of 100 at {500, 400} the box is {480, 320, 620, 420}.
        const Box blade{x - 0.1 * w, y - 0.8 * h, x + 0.6 * w, y + 0.2 * h};
        const auto is_open = [&](const obj_sand_mud& mud) { return !mud.filled && touches_ellipse(mud, blade); };
        const auto below = nearest_first<obj_sand_mud>(place(), is_open);
        // This sand starts 20 units up and falls onto the mud. With no open mud under the blade
        // the shovel just goes home.
        if (!below.empty()) below.front()->fill(20);
        go_home();
        return true;
    }
    // create() calls this too, so the start and each return leave the same state, and the mirrored
    // xscale from take() is undone here.
    void came_home() override {
        state = resting;
        xscale = yscale = 1.3;
        frame = 0;
    }

  private:
    void take() {
        state = carried;
        xscale = -1.3;
        frame = 1;
        global::sm->play_file("game/snd_pigs_mini2_take_sand", {.overlap = true});
    }
    void go_home() {
        state = going_home;
        frame = 0;
        spd = a_step(35);
        move_back();
    }
};

void obj_sand_mud::press() {
    if (!filled) first<obj_shovel>()->bring_to(*this);
}
void obj_sand_mud::fill(double above) {
    filled = true;
    auto& sand = ::create<obj_sand>(x, y - above, depth - 1);
    sand.mud = this;
    sand.sinks = above;
    global::sm->play_file("game/snd_pigs_mini2_fill", {.overlap = true});
    minigame()->success();
}

struct obj_controller_older_sand : Object<obj_controller_older_sand, obj_controller_rabbit_game1537> {
    void create() override {
        Base::create();
        put_decor(load_sprite("games/pig/mini2/spr_pigs_mini2_heap_sand.png"), {880, 360}, -300);
        ::create<obj_shovel>(880, 360, -400);
        alarm[0] = 1;
        say("g4_pigs_dirt");
    }
    void on_alarm(int) override {
        // Set again before the return below; otherwise no more mud would come after the first time
        // three patches were there. Patches that are fading still count.
        alarm[0] = 2 * second;
        if (count<obj_sand_mud>() >= 3) return;
        auto& mud = ::create<obj_sand_mud>(0, 0, -1);
        const auto somewhere = [] { return Point{double(random_int(250, 620)), double(random_int(250, 500))}; };
        // If no free place is found the new patch is removed, and the next alarm tries again two
        // seconds later.
        if (!place_free<obj_sand_mud>(mud, somewhere)) destroy(mud);
    }
    Hint idle_hint() override {
        auto& shovel = *first<obj_shovel>();
        const auto open = nearest_first<obj_sand_mud>({}, [](const obj_sand_mud& mud) { return !mud.filled; });
        if (open.empty() || shovel.state != obj_shovel::resting) return {};
        return {.from = open.front()};
    }
};
const OlderRoom<obj_controller_older_sand> rm_older_sand{"rm_older_sand"};
}
