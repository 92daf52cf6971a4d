// Furnishing the terrarium: four things go to their places in any order, while two turtles walk about.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/developer.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "framework/controller.h"
#include "framework/items_panel.h"
#include "framework/points.h"
#include "framework/props.h"
#include "framework/walkers.h"

#include <fmt/format.h>
#include <iterator>

namespace {
constexpr GameFolder folder{"games/tesk_4/turtle/mini2/"};
constexpr Point places[] = {{758, 513}, {540, 309}, {773, 329}, {703, 168}}; // of bowl, cave, fern and lamp
constexpr int things = std::size(places), lamp = 3;
/// Where the turtles walk: in front of cave and fern. One has the left part and one the right, so that neither hides
/// the other, nor the strip a head.
constexpr Point sand[][4] = {{{398, 412}, {415, 450}, {440, 430}, {458, 408}},
                             {{682, 408}, {722, 430}, {752, 404}, {700, 448}}};

/// Each thing has two tracks: one for putting it up, and one for the outline of its place.
struct obj_turtle_2_constructor : Object<obj_turtle_2_constructor> {
    Ref<obj_items_panel> panel;

    void install(int thing);
    void show(int thing) { skeleton().play(fmt::format("idle{}", thing + 1), mark_of(thing)); }
    void hide(int thing) { skeleton().stop(mark_of(thing)); }
    void clear();

    void create() override { set_picture(folder.picture("terrarium_build")); }
    void pose_ready() override;
    void key(input::Key) override;

  private:
    static int track_of(int thing) { return thing + 1; }
    static int mark_of(int thing) { return thing + 6; }
};

struct obj_turtle_2_panel_item : Object<obj_turtle_2_panel_item, obj_panel_item> {
    int item_ind = 0;
    Ref<obj_turtle_2_constructor> my_constructor;

    void create() override { spd = 20; }
    void pressed() override { my_constructor->show(item_ind); }
    void came_home() override { my_constructor->hide(item_ind); } // even after a tap
    bool use() override;
};

struct obj_turtle_mini2 : Object<obj_turtle_mini2, obj_default_walking_animal> {
    void touch_turtle();
    /// Jumps for joy, unless it runs.
    void be_glad(int jumps = 2);

    void create() override;
    void step() override;

  private:
    bool runs_ = false;
    LastingSound steps_{folder.sound("snd_turtle_game2_walk")};
};

struct obj_controller_turtle_game2 : Object<obj_controller_turtle_game2, obj_parrent_game_controller> {
    Ref<obj_turtle_2_constructor> terrarium;
    Ref<obj_items_panel> panel;

    void create() override;
    void fresh_start() override;
    Hint idle_hint() override;

  private:
    void create_turtle_panel_items();
    void let_turtles_in();
};
const MinigameRoom rm_turtle_game2{"rm_turtle_game2", "turtle", 2, [] { create<obj_controller_turtle_game2>(0, 0); },
                                   Banner::middle_top};

// --- the scene --------------------------------------------------------------------------------------------------

void obj_controller_turtle_game2::create() {
    Base::create();
    max_progress = things;
    panel = ::create<obj_items_panel>(0, 0, -1000);
    panel->panel_width = 250 + progress_bar_offset;
    panel->delta_x = 70 + progress_bar_offset;
    panel->goes_when_used = false;
    terrarium = ::create<obj_turtle_2_constructor>(room_width / 2, room_height / 2, -1);
    terrarium->panel = panel;
    create_turtle_panel_items();
    let_turtles_in();
    say("turtle_g2");
}

void obj_controller_turtle_game2::create_turtle_panel_items() {
    for (int n = 0; n < things; ++n) {
        auto& thing = ::create<obj_turtle_2_panel_item>(0, 0, -1001 - n);
        thing.item_ind = n;
        thing.my_constructor = terrarium;
        thing.set_picture(folder.picture("item_{}", n));
        panel->add(thing);
    }
}

void obj_controller_turtle_game2::let_turtles_in() {
    for (int n = 0; n < 2; ++n) {
        auto& turtle = ::create<obj_turtle_mini2>(430 + 280 * n, 425 + random_int(-15, 15));
        turtle.walk_pos = create_coords(sand[n]);
        auto& touch = ::create<obj_tap_collider>(turtle.x, turtle.y, -900 - n);
        touch.hit_box = Box{-110, -115, 110, 15};
        touch.follow_inst = turtle;
        touch.callback = [&turtle] { turtle.touch_turtle(); };
    }
}

void obj_controller_turtle_game2::fresh_start() {
    create_turtle_panel_items();
    panel->come_back();
    terrarium->clear();
    win_delay = 100; // from the second home on it may be looked at a little longer
}

Hint obj_controller_turtle_game2::idle_hint() {
    auto* thing = panel->offered();
    if (!thing) return {};
    return {.gesture = Hint::drag,
            .from = thing,
            .to = places[thing->as<obj_turtle_2_panel_item>()->item_ind],
            .carries = true};
}

// --- the furniture ----------------------------------------------------------------------------------------------

bool obj_turtle_2_panel_item::use() {
    // What stands may be let go anywhere on the sand. The lamp has to be held up.
    if (item_ind == lamp && distance(place(), places[lamp]) >= 300) {
        global::sm->play_file("game/snd_thing_touched");
        return false;
    }
    my_constructor->install(item_ind);
    destroy(*this);
    return true;
}

void obj_turtle_2_constructor::install(int thing) {
    folder.play_again("snd_turtle_game2_installation_action_{}", thing + 1);
    skeleton().hold_at_end(true, track_of(thing));
    play_then(
        fmt::format("action{}", thing + 1),
        [this] {
            minigame()->success();
            for (auto& turtle : all<obj_turtle_mini2>()) turtle.be_glad();
            if (panel->has_items())
                panel->show();
            else
                panel->hide();
        },
        track_of(thing));
}
/// The outline of a place stays until the thing covers it.
void obj_turtle_2_constructor::pose_ready() {
    for (int thing = 0; thing < things; ++thing)
        if (const int track = track_of(thing); skeleton().passed(skeleton().frames(track) / 2, track)) hide(thing);
}
void obj_turtle_2_constructor::clear() {
    for (int thing = 0; thing < things; ++thing) {
        skeleton().stop(track_of(thing));
        hide(thing);
    }
}
/// Developers can put everything up, and remove the outlines.
void obj_turtle_2_constructor::key(input::Key key) {
    const int digit = developer_key(key) - '0';
    if (digit < 0 || digit > things) return;
    if (digit > 0) return hide(digit - 1);
    for (int thing = 0; thing < things; ++thing) {
        skeleton().hold_at_end(true, track_of(thing));
        skeleton().play(fmt::format("action{}", thing + 1), track_of(thing));
    }
}

// --- the turtles ------------------------------------------------------------------------------------------------

void obj_turtle_mini2::create() {
    set_picture(load_sprite("games/tesk_4/turtle/mini1/sprites/turtle_fon_terrarium_korm_01.json"));
    Base::create();
    need_move = true;
    rest(random_int(5, 20));
    move_speed = 0.3;
}
void obj_turtle_mini2::step() {
    Base::step();
    steps_.play(walks());
}
/// It runs off, and nothing can stop it.
void obj_turtle_mini2::touch_turtle() {
    global::sm->play_file("calls/turtle");
    if (runs_) return;
    runs_ = true;
    skeleton().speed = 2;
    walk_to(select_coord(walk_pos, place()), 0.6, [this] {
        runs_ = false;
        skeleton().speed = 1;
        stand();
    });
}
void obj_turtle_mini2::be_glad(int jumps) {
    if (runs_) return;
    if (jumps == 0) return stand();
    hop_to(place() + Point{jumps % 2 ? 10.0 : -10.0, 0}, 0.5, 24, [this, jumps] { be_glad(jumps - 1); });
}
}
