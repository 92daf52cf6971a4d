// At the bench: the child opens two clean flasks, fills them with the little pump, and closes them with sponges.
#include "core/sounds.h"
#include "framework/curves.h"
#include "framework/drag.h"
#include "framework/props.h"
#include "minigames/location4/ant/water.h"

namespace {
constexpr Point middle{512, 287.5};
constexpr double flasks_depth = -1000;

struct obj_ant_4_colb : Object<obj_ant_4_colb> {
    // The order matters: wants() looks for the state that comes next, all_are() compares with less
    // than, and become() uses the state as an index into its table.
    enum State { corked, open, filled, closed } state = corked;
    // Both flasks are created at the middle of the picture, so their place says nothing about
    // where they stand. Tools aim at this point instead.
    Point mouth;

    // The state changes only when the animation is over. Until then busy_ keeps the flask from
    // being chosen for another step.
    bool wants(State next) const { return !busy_ && state + 1 == next; }
    /// Opens, fills or closes the flask.
    void become(State);

  private:
    void done();
    bool busy_ = false;
};

struct obj_ant_4_pomp : Object<obj_ant_4_pomp, obj_dragable> {
    void draw_water();
    void create() override;
    bool released() override;
    void came_home() override;

  private:
    void squeeze(obj_ant_4_colb&);
};

struct obj_ant_4_paralon : Object<obj_ant_4_paralon, obj_dragable> {
    bool released() override;
};

/// The flask that is ready for this state and has its mouth nearest.
obj_ant_4_colb* flask_for(obj_ant_4_colb::State next, Point from) {
    obj_ant_4_colb* found = nullptr;
    for (auto& flask : all<obj_ant_4_colb>())
        if (flask.wants(next) && (!found || distance(from, flask.mouth) < distance(from, found->mouth))) found = &flask;
    return found;
}
// Flasks that are further along count too: with one filled and one closed, all are filled.
bool all_are(obj_ant_4_colb::State state) {
    for (const auto& flask : all<obj_ant_4_colb>())
        if (flask.state < state) return false;
    return true;
}
}

void build_bench() {
    constexpr struct {
        std::string_view picture;
        double x;
    } flasks[] = {{"colb_clean_0", 572.7}, {"colb_clean_1", 419.6}};
    for (const auto& [picture, x] : flasks) {
        auto& flask = create<obj_ant_4_colb>(middle.x, middle.y, flasks_depth);
        flask.set_picture(water_folder.picture(picture));
        // The flask rests on the start of its opening animation with the speed at 0; become() sets
        // it going.
        flask.skeleton().hold_at_end(true);
        flask.skeleton().play("open");
        flask.skeleton().speed = 0;
        flask.mouth = {x, 317.1};
        auto& touch = create<obj_tap_collider>(x, 417.1, flasks_depth - 1);
        touch.cover(100, 320);
        touch.callback = [&flask, &touch] {
            // The tap area goes at the first tap, so the flask is opened once. bench_hint() also
            // relies on this: a tap area that still exists means a corked flask.
            destroy(touch);
            flask.become(obj_ant_4_colb::open);
        };
    }
    create<obj_ant_4_pomp>(840, 424, flasks_depth + 5);
    put_decor(water_folder.picture("watter_glass"), middle, flasks_depth - 10);
    put_decor(water_folder.picture("podstavka"), {490.6, 514.1}, flasks_depth - 100);
    put_decor(water_folder.picture("podstavka2"), {160.9, 530.7}, flasks_depth - 100);
}

Hint bench_hint() {
    if (auto* corked = first<obj_tap_collider>()) return {Hint::tap, corked};
    auto& pump = *first<obj_ant_4_pomp>();
    // The hint follows the order of the work: corks, then water, then sponges. While the pump
    // draws water there is no hint, since it cannot be dragged. The goal is 83 below the mouth
    // because released() measures from a point 83 above the pump.
    if (auto* empty = flask_for(obj_ant_4_colb::filled, pump.place()))
        return pump.can_drag
                   ? Hint{.gesture = Hint::drag, .from = pump, .to = empty->mouth + Point{0, 83}, .carries = true}
                   : Hint{};
    auto* sponge = first<obj_ant_4_paralon>();
    auto* full = flask_for(obj_ant_4_colb::closed, middle);
    if (!sponge || !full || !sponge->can_drag) return {};
    return {.gesture = Hint::drag, .from = sponge, .to = full->mouth, .carries = true};
}

// --- flasks -----------------------------------------------------------------------------------------------------

void obj_ant_4_colb::become(State next) {
    constexpr struct {
        std::string_view animation, sound;
    } ways[] = {{}, {"open", "cork"}, {"fill", "fill"}, {"close", "cork_on"}};
    busy_ = true;
    water_folder.play_again(ways[next].sound);
    skeleton().speed = 1;
    // The state is set before done() runs, since done() looks at it to see what has just been
    // finished.
    play_then(ways[next].animation, [this, next] {
        state = next;
        busy_ = false;
        done();
        minigame()->success();
    });
}

void obj_ant_4_colb::done() {
    if (state == open) {
        // Counted before the new sponge exists, so the first lies at 133.4 and the second at
        // 200.5.
        const double beside = count<obj_ant_4_paralon>() * 67.1;
        const Point popped{34, -113};
        auto& sponge = ::create<obj_ant_4_paralon>(133.4 + beside, 472.7, flasks_depth - 2);
        sponge.set_picture(water_folder.picture("gubka1"));
        // Created at its resting place, the sponge is put above the mouth it popped out of and
        // travels back from there. For the first flask that is (606.7, 204.1).
        sponge.move_to(mouth + popped);
        sponge.move_back();
    }
    // Only the last flask to reach a state gets past this, so the pump first draws water when both
    // are open, and the game goes on when both are closed.
    if (!all_are(state)) return;
    if (state == open) {
        minigame()->say_once("ants_g4_3");
        first<obj_ant_4_pomp>()->draw_water();
    }
    if (state == filled) minigame()->say_once("ants_g4_4");
    if (state == closed) water_game().go_on_to(obj_controller_ant_game4::new_flasks, 15);
}

// --- the pump ---------------------------------------------------------------------------------------------------

void obj_ant_4_pomp::create() {
    set_picture(water_folder.picture("pomp"));
    hit_box = Box::around({}, 130, 230);
    skeleton().hold_at_end(true);
    skeleton().play("action_0");
    skeleton().speed = 0;
    // Stays locked until draw_water() has finished, and that is first called when all flasks are
    // open.
    can_drag = false;
}
void obj_ant_4_pomp::draw_water() {
    can_drag = false;
    sound::set_pitch(water_folder.play_again("pipette"), 1.5);
    skeleton().speed = 2;
    play_then("action_0", [this] { can_drag = true; });
}
bool obj_ant_4_pomp::released() {
    const Point nearer_to_the_mouth{0, -83};
    auto* flask = flask_for(obj_ant_4_colb::filled, place() + nearer_to_the_mouth);
    // The pump may be dropped up to 225 away from the mouth. Returning false means that it was not
    // used.
    if (!flask || distance(place() + nearer_to_the_mouth, flask->mouth) > 225) return false;
    // The pump stops 88 above the mouth, so that its tip meets it: for a mouth at 317.1 it flies
    // to 229.1.
    const Point tip{0, 88};
    fly_to(flask->mouth - tip, [this, flask = Ref(*flask)] { squeeze(*flask); });
    return true;
}
void obj_ant_4_pomp::squeeze(obj_ant_4_colb& flask) {
    lie_at(flasks_depth + 5); // its tip goes behind the neck of the flask
    flask.become(obj_ant_4_colb::filled);
    skeleton().speed = 1;
    // It goes home only when the squeeze is over; came_home() then decides about more water.
    play_then("action_1", [this] { move_back(); });
}
/// Back in its place it draws water again, as long as there is a flask left to fill.
void obj_ant_4_pomp::came_home() {
    can_drag = false;
    if (!all_are(obj_ant_4_colb::filled)) draw_water();
}

// --- sponges ----------------------------------------------------------------------------------------------------

bool obj_ant_4_paralon::released() {
    auto* flask = flask_for(obj_ant_4_colb::closed, place());
    if (!flask || distance(place(), flask->mouth) >= 120) return false;
    // The flask takes over with its closing animation, so the loose sponge can go at once.
    flask->become(obj_ant_4_colb::closed);
    destroy(*this);
    return true;
}
