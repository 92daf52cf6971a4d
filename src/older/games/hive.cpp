// Building the hive part by part, each carried from the grass. When it is finished, honey drips from it into the jar.
#include "assets/game_folder.h"
#include "engine/world/hits.h"
#include "framework/drag.h"
#include "framework/looks.h"
#include "framework/props.h"
#include "older/games/older_game.h"

#include <fmt/format.h>

namespace {
// Runs two phases on one progress count: ten successes for the parts, then five for caught drops.
// The controller's step() drives both: while the hive waits it puts out one part, and once the
// hive is built it keeps a jar and one falling drop in the room until the level is done. The
// hive's next selects the part's picture, the sound and the animation, and busy covers the time
// from a part's release to the end of its install animation.
constexpr GameFolder folder{"games/tesk_2/bee/mini1/spr_", "game/tesk_2/uley/uley_"};
constexpr int parts = 10, drops = 5;

struct obj_older_hive : Object<obj_older_hive> {
    int next = 0; // the part it is waiting for
    bool busy = false;

    /// The place that blinks.
    Point next_place() const { return bone_place(*this, "next_place"); }
    // next reaches parts only when the last install animation has ended, so no honey falls while
    // the tenth part is still being fitted.
    bool is_built() const { return next == parts; }
    void install() {
        folder.play("install_{}", next);
        // next keeps the old number while the animation plays and goes up at its end. After part 3
        // the hive shows blink_4; after part 9 next becomes 10 and the hive stays on idle_9, since
        // no part follows.
        play_then(fmt::format("install_{}", next), [this] {
            busy = false;
            skeleton().play(++next < parts ? fmt::format("blink_{}", next) : fmt::format("idle_{}", parts - 1));
        });
        minigame()->success();
    }
    void create() override {
        set_picture(folder.picture("beehive"));
        skeleton().play("blink_0");
        xscale = yscale = 0.7;
    }
};

/// A black silhouette of the missing part.
struct obj_dress_shadow : Object<obj_dress_shadow> {
    void create() override {
        tint = black;
        alpha = 0.3;
    }
};

struct obj_beehive_part : Object<obj_beehive_part, obj_dragable> {
    Ref<obj_dress_shadow> shadow; // the silhouette it belongs to

    void create() override {
        set_picture(folder.picture("beehive_{}", first<obj_older_hive>()->next));
        xscale = yscale = first<obj_older_hive>()->yscale;
        alpha = 0;
        spd = a_step(30);
        shadow = put_decor<obj_dress_shadow>(picture(), place(), depth + 1);
        shadow->xscale = shadow->yscale = yscale;
    }
    // The silhouette is an object of its own, so it has to be taken away together with its part.
    void destroyed() override {
        if (shadow) destroy(*shadow);
    }
    void step() override {
        appear_obj(*this);
        Base::step();
    }
    bool released() override {
        auto& hive = *first<obj_older_hive>();
        if (!touches(bounds(), hive.next_place(), 60)) return false;
        // Set before the flight, and needed after it: the part is gone once install() has been
        // called, but next has not gone up yet, so without busy the controller would put out the
        // same part again.
        hive.busy = true;
        fly_to(hive.next_place(), [this, &hive] {
            hive.install();
            destroy(*this);
        });
        return true;
    }
};

struct obj_honey_jar : Object<obj_honey_jar, obj_dragable> {
    void create() override { set_picture(GameFolder{"games/tesk_2/bee/mini3/"}.picture("spr_bee_mini3_jug_empty")); }
    // The jar follows sideways and keeps its own height.
    Point held_place(Point wanted) const override { return {clear_place(wanted).x, y}; }
    bool released() override { return true; }
};
struct obj_honey : Object<obj_honey> {
    void create() override { set_picture(GameFolder{"older/"}.picture("honey")); }
    void step() override {
        y += 3;
        if (y > room_height + 100) return destroy(*this);
        if (!touches(*this, *first<obj_honey_jar>())) return;
        minigame()->success();
        destroy(*this);
    }
};

struct obj_controller_older_hive : Object<obj_controller_older_hive, obj_controller_rabbit_game1537> {
    void create() override {
        Base::create();
        max_progress = parts + drops;
        fresh_start();
        say("bees_g1");
    }
    void fresh_start() override {
        destroy_all<obj_older_hive>();
        destroy_all<obj_honey_jar>();
        ::create<obj_older_hive>(700, 300, -100);
    }
    void step() override {
        Base::step();
        const auto& hive = *first<obj_older_hive>();
        if (!hive.is_built() && !hive.busy && !exists<obj_beehive_part>()) ::create<obj_beehive_part>(260, 420, -600);
        if (!hive.is_built() || level_done()) return;
        if (!exists<obj_honey_jar>()) ::create<obj_honey_jar>(400, 480, -500);
        // One drop falls at a time: the next appears after this one is caught or has fallen 100
        // units below the room. A missed drop costs nothing.
        if (!exists<obj_honey>()) ::create<obj_honey>(hive.x + random_int(-150, 150), hive.y, -200);
    }
    Hint idle_hint() override {
        if (auto* part = first<obj_beehive_part>(); part && part->can_drag)
            return {.gesture = Hint::drag, .from = part, .to = first<obj_older_hive>()->next_place(), .carries = true};
        if (const auto* honey = first<obj_honey>(); auto* jar = first<obj_honey_jar>())
            if (honey) return {.gesture = Hint::drag, .from = jar, .to = Point{honey->x, jar->y}, .carries = true};
        return {};
    }
    std::string background() const override { return "games/tesk_2/bee/rm_bee_game1.png"; }
};
const OlderRoom<obj_controller_older_hive> rm_older_hive{"rm_older_hive"};
}
