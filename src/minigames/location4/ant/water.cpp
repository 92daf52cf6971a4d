// Fresh water for the ants: its stages, and the two of them that are played at the ants' home.
#include "minigames/location4/ant/water.h"

#include "assets/loaders.h"
#include "core/navigation.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "framework/props.h"
#include "minigames/location4/ant/colony.h"

#include <fmt/format.h>

namespace {
// Plays the water game as a row of stages, each with its own background, builder and hint. show()
// builds a stage; when its work is done, go_on_to() notes the next one, and step() waits and then
// changes the scene behind the closing bushes. The first stage has the old flasks tapped out of
// the home, and the last has new ones dragged into their outlines.
const MinigameRoom rm_ant_game4{
    "rm_ant_game4", "ant", 4, [] { create<obj_controller_ant_game4>(0, 0); }, Banner::left_top, Gifts::below_home};

struct WaterStage {
    std::string_view background, voice;
    void (*build)();
    Hint (*hint)();
};
// Indexed by Stage, so the rows must keep the order of that enum.
constexpr WaterStage stages[] = {{"rm_ant_game4", "", build_old_flasks, old_flasks_hint},
                                 {"rm_ant_game4_1", "ants_g4_2", build_bench, bench_hint},
                                 {"rm_ant_game4", "ants_g4_5", build_new_flasks, new_flasks_hint}};

/// The outline of a missing flask.
struct obj_ant_4_colb_siluet : Object<obj_ant_4_colb_siluet> {
    Point foot; // where the flask stands

    void step() override;

  private:
    int time_ = random_int(0, 56); // out of step with the other one
};

struct obj_ant_4_panel_item : Object<obj_ant_4_panel_item, obj_panel_item> {
    bool use() override;
};

void build_home() {
    create<obj_shared_objects_creator>(0, 0, grid_depth);
    put_lid();
    put_ants<obj_ant_parent>();
}
}

// --- the stages -------------------------------------------------------------------------------------------------

void obj_controller_ant_game4::create() {
    Base::create();
    max_progress = 10; // two flasks: out, opened, filled, closed, in
    // Has to exist before show(), which builds each stage through it.
    scene_ = ::create<obj_stage_curtain>(0, 0);
    show(old_flasks);
    say("ants_g4_1");
}

void obj_controller_ant_game4::show(Stage stage) {
    stage_ = stage;
    // Drops a change that is still pending, so a fresh start is not overtaken by it.
    next_.reset();
    scene_->show(stages[stage].build);
    first<obj_menu_bg>()->load_include_bg(fmt::format("games/tesk_4/ant/{}.png", stages[stage].background));
    if (!stages[stage].voice.empty()) say_once(stages[stage].voice);
}
void obj_controller_ant_game4::fresh_start() { show(old_flasks); }

void obj_controller_ant_game4::go_on_to(Stage next, int steps) {
    next_ = next;
    wait_ = steps;
}
/// The bushes may still be opening from when the child came into the room.
void obj_controller_ant_game4::step() {
    // The wait runs just while a change is pending.
    if (!next_ || --wait_ > 0) return;
    auto* bushes = first<obj_screan_switcher>();
    if (!bushes) return show(*next_);
    // If the bushes are still moving, next_ stays set and the next step tries again. Emptying it
    // here makes the switch start once, and the callback keeps its own copy of the stage.
    if (!bushes->swetching()) bushes->fake_switch([this, next = *std::exchange(next_, {})] { show(next); });
}
void obj_controller_ant_game4::room_end(bool held) {
    // The callback from step() points to this controller and must not run once the room has gone.
    if (auto* bushes = first<obj_screan_switcher>(); bushes && !held) bushes->drop_callback();
}
Hint obj_controller_ant_game4::idle_hint() {
    const auto* bushes = first<obj_screan_switcher>();
    // No hint while a change is pending or under way, as the things it would point at may be gone.
    return next_ || (bushes && bushes->swetching()) ? Hint{} : stages[stage_].hint();
}

// --- the old flasks ---------------------------------------------------------------------------------------------

void build_old_flasks() {
    build_home();
    put_flasks();
    for (auto& flask : all<obj_ant_colb>()) {
        flask.grow_stale();
        auto& touch = create<obj_tap_collider>(flask.x, 140.3, buttons_depth + 5);
        touch.cover(80, 300);
        touch.callback = [&flask, &touch] {
            // Goes first, so a second tap cannot lift the same flask again.
            destroy(touch);
            water_folder.play_again("flask");
            flask.lift([&flask] {
                destroy(flask);
                minigame()->success();
                // Asked after this flask is destroyed: whichever of the two is out last moves the
                // game on.
                if (!exists<obj_ant_colb>()) water_game().go_on_to(obj_controller_ant_game4::bench);
            });
        };
    }
}
Hint old_flasks_hint() { return {Hint::tap, first<obj_tap_collider>()}; }

// --- the new flasks ---------------------------------------------------------------------------------------------

void build_new_flasks() {
    build_home();
    auto& strip = put_strip();
    for (const Point foot : colony().flask_places) {
        auto& outline = create<obj_ant_4_colb_siluet>(foot.x, foot.y - 100, flask_depth);
        outline.set_picture(water_folder.picture("water_kontur"));
        // The outline's own place is 100 higher, so the foot is kept for putting the real flask
        // there.
        outline.foot = foot;
        auto& flask = create<obj_ant_4_panel_item>(0, 0, strip_depth - 1);
        flask.set_picture(water_folder.picture("water"));
        add_to(strip, flask, 1);
    }
}

Hint new_flasks_hint() {
    return {.gesture = Hint::drag,
            .from = first<obj_items_panel>()->offered(),
            .to = any_one<obj_ant_4_colb_siluet>(),
            .carries = true};
}

void obj_ant_4_colb_siluet::step() {
    const double beat = 57;
    // Counts its own steps from a random start within the 57 of a beat, fading between 0.35 and 1.
    alpha = 0.675 + 0.325 * std::cos(2 * std::numbers::pi * ++time_ / beat);
}

bool obj_ant_4_panel_item::use() {
    // The flasks are alike, so either fits whichever outline is nearest.
    auto* outline = nearest<obj_ant_4_colb_siluet>(place());
    if (!outline || distance(place(), outline->place()) >= 125) return false;
    ::create<obj_ant_colb>(outline->foot.x, outline->foot.y, flask_depth).set_in([] { minigame()->success(); });
    water_folder.play_again("set_up");
    // This item is still counted, so 1 means the strip is about to be empty.
    if (count<obj_ant_4_panel_item>() == 1) panel->hide();
    // Gone at once, while success waits for the flask to settle; the other flask cannot be put in
    // the same place meanwhile.
    destroy(*outline);
    destroy(*this);
    return true;
}
