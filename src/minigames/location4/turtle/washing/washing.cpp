// Washing the turtle: leaves off, dirt off, soap, water, towel; then she walks out, and the next dirty turtle comes.
#include "minigames/location4/turtle/washing/washing.h"

#include "core/rooms.h"
#include "core/sounds.h"
#include "engine/graphics/draw.h"
#include "framework/answers.h"
#include "framework/looks.h"

#include <fmt/format.h>

namespace {
// Runs the bath as a cycle. start_picking() sets out a new turtle with dirt, leaves and soap, and
// her etap decides which tool works. During soaping, rinsing and drying the tools call wash(),
// which paints a mask for the eye and rubs a grid for the count. Once enough of the grid is done,
// a growing circle paints the rest, and step() reports to stage_is_done(), which puts the tool
// away and starts the next stage. After drying she walks out, and start_picking() begins again.
const MinigameRoom rm_turtle_game3{"rm_turtle_game3", "turtle", 3, [] { create<obj_controller_turtle_game3>(0, 0); }};

constexpr std::string_view shell_bone = "bone25";
constexpr double enough = 0.85; // of the shell; the rest gets done by itself
constexpr double turtle_depth = -1000;

/// Her skin, and the one that shows where the tool has been. A towel wipes away what the shower has left.
struct Look {
    std::string_view skin, painted;
    bool wipes = false;
};
// Indexed by Etap, so the rows must keep the order of the enum. The painted look of soaping is the
// skin of rinsing, so nothing jumps when the stage changes. Drying is the reverse: the clean skin
// lies below, and the wet look over it is wiped off.
constexpr Look looks[] = {{"dirty", {}}, {"dirty", "soapy"}, {"soapy", "wet"}, {"clean", "wet", true}, {"clean", {}}};

/// Puts one thing each on a random number of bones, picked at random.
template <class Thing> void lay(std::vector<std::string> bones, int least, int most, double depth) {
    shuffle(bones);
    // `most` must not exceed the number of bones, or resize() would add empty names, and a thing
    // without a bone is never moved onto the shell.
    bones.resize(random_int(least, most));
    // They start far outside the view, until pose_ready() moves them to their bones.
    for (const auto& bone : bones) create<Thing>(-1000, -1000, depth).bone = bone;
}
}

// --- one thing after the other ----------------------------------------------------------------------------------

void obj_controller_turtle_game3::create() {
    Base::create();
    // One each for start_brushing(), start_soaping(), start_rinsing() and finish().
    max_progress = 4;
    win_delay = 2 * second; // time for her to walk out
    has_manners(put_decor(washing_folder.picture("soup_und"), {636, 126.5}, -400), {});
    put_decor(washing_folder.picture("table"), {740, 388}, turtle_depth - 50);
    start_picking();
    say("tesk4_game3_turtle_1");
    say_next("tesk4_game3_turtle_leaves");
}

void obj_controller_turtle_game3::start_picking() {
    // The old turtle has to go before the new one is created, since turtle() takes the first it
    // finds. Her touch areas go with her because their callbacks point to her.
    destroy_all<obj_turtle_mini3>();
    destroy_all<obj_tap_collider>();
    destroy_all<obj_turtle_3_washer>();
    ::create<obj_turtle_mini3>(460, 370, turtle_depth);
    std::vector<std::string> bones;
    for (int n = 1; n <= 4; ++n) bones.push_back(fmt::format("spot{}", n));
    lay<obj_turtle_3_dirt>(bones, 3, 3, turtle_depth - 2);
    // Leaves may lie where dirt does.
    for (int n = 1; n <= 15; ++n) bones.push_back(fmt::format("leaf_{}", n));
    // The list now holds 4 + 15 = 19 bones, enough for nine leaves.
    lay<obj_turtle_3_trash>(bones, 5, 9, turtle_depth - 4);
    bring_soap();
}
void obj_controller_turtle_game3::start_brushing() {
    ::create<obj_turtle_3_brush>(867, 405, turtle_depth - 100).enter({view_box().right + 100, 405});
    say_once("tesk4_game3_turtle_brush");
    success();
}
void obj_controller_turtle_game3::start_soaping() {
    // The brush is not a washer, so stage_is_done() does not put it away. It must exist here:
    // start_brushing() has to come first.
    first<obj_turtle_3_brush>()->leave_to(Point{view_box().right + 100, 405});
    turtle().begin(obj_turtle_mini3::soaping);
    say_once("tesk4_game3_turtle_soap");
    success();
}
void obj_controller_turtle_game3::start_rinsing() {
    turtle().begin(obj_turtle_mini3::rinsing);
    bring_shower();
    say_once("tesk4_game3_turtle_water");
    success();
}
/// Brings no success yet: for the progress bar, shower and towel are one step.
void obj_controller_turtle_game3::start_drying() {
    turtle().begin(obj_turtle_mini3::drying);
    bring_towel();
    say_once("tesk4_game3_turtle_towel");
}
void obj_controller_turtle_game3::finish() {
    turtle().begin(obj_turtle_mini3::clean);
    turtle().walk_out();
    success();
}

void obj_controller_turtle_game3::stage_is_done() {
    // Must happen before the switch, because the next stage changes etap and the tool that has
    // just finished would no longer match.
    for (auto& tool : all<obj_turtle_3_washer>())
        if (tool.stage() == turtle().etap) tool.put_away();
    switch (turtle().etap) {
    case obj_turtle_mini3::soaping: return start_rinsing();
    case obj_turtle_mini3::rinsing: return start_drying();
    default: finish();
    }
}

Hint obj_controller_turtle_game3::idle_hint() {
    for (auto& leaf : all<obj_turtle_3_trash>())
        if (leaf.can_drag) return {.from = leaf};
    // A brush on its way out still exists, and would otherwise keep the hint from the washers.
    if (auto* brush = first<obj_turtle_3_brush>(); brush && !brush->is_leaving()) return brush->hint();
    // While a stage finishes by itself no tool may be taken, and the hint stays empty.
    for (auto& tool : all<obj_turtle_3_washer>())
        if (tool.may_take()) return tool.shows(turtle().spots_left());
    return {};
}

// --- the turtle -------------------------------------------------------------------------------------------------

void obj_turtle_mini3::create() {
    set_picture(washing_folder.picture("turtle_cleaning"));
    begin(dirty);
    auto& face = ::create<obj_tap_collider>(x, y, turtle_depth - 1);
    face.cover(130, 140);
    face.callback = [this] { be_tickled(); };
    face_ = face;
    auto& feet = ::create<obj_tap_collider>(x, y, turtle_depth + 1);
    feet.hit_box = Box{-120, 85, 190, 155}; // below the middle of her shell, with the tail
    feet.callback = face.callback;
    feet_ = feet;
    washing_folder.play("go_out");
    play_then("action", [this] {
        skeleton().play("idle");
        grid_.lay_over(*this, {.cell = 15, .by_middle = true});
        // Remembered relative to the shell, so that the grid can ride along. With the bounds at
        // (300, 250) and the shell at (460, 370) it is (-160, -120); if the shell moves to x 465,
        // the grid moves to 305.
        grid_at_ = Point{bounds().left, bounds().top} - shell();
        for (auto& leaf : all<obj_turtle_3_trash>()) leaf.can_drag = true;
    });
}

void obj_turtle_mini3::begin(Etap next) {
    etap = next;
    // Lets the tool of the new stage work, since wants() is false while the circle spreads.
    flood_ = 0;
    next_joy_ = 0.2;
    grid_.clear();
    skeleton().set_skin(looks[etap].skin);
    mask_.wipes = looks[etap].wipes;
    // When wiping, the painted look has to cover everything at first; otherwise it starts from
    // nothing.
    if (mask_.wipes)
        mask_.fill();
    else
        mask_.clear();
}

std::vector<CoverageGrid::Cell> obj_turtle_mini3::wash(const Instance& tool, std::optional<Box> part) {
    mask_.paint(tool);
    auto done = part ? grid_.rub(tool, *part) : grid_.rub(tool);
    // She enjoys it at shares above 0.2, 0.5 and 0.8. Soaping gives joy 0, rinsing 1 and drying 2.
    if (grid_.share() > next_joy_) {
        next_joy_ += 0.3;
        enjoy(etap - 1);
    }
    // From now on wants() is false and the tools stop calling wash(), so the circle is not set
    // back to 30.
    if (grid_.share() > enough) flood_ = 30;
    return done;
}

void obj_turtle_mini3::enjoy(int how_much) {
    // Keeps a joy from cutting off her walk in or out, or another joy.
    if (skeleton().animation() != "idle") return;
    play_then(fmt::format("joy_{}", std::clamp(how_much, 0, 2)), [this] { skeleton().play("idle"); });
}

void obj_turtle_mini3::be_tickled() {
    global::sm->play_file("calls/turtle");
    enjoy(1);
}

void obj_turtle_mini3::step() {
    if (flood_ == 0) return;
    flood_ *= 1.125;
    mask_.paint(mask_.middle, flood_);
    // From 30, growing by an eighth each step, this is passed on the 26th step, at about 641. The
    // next stage calls begin(), which sets the radius to 0 and ends the growth.
    if (flood_ > 615) washing().stage_is_done(); // it has covered the whole mask
}

Point obj_turtle_mini3::shell() const { return bone_place(*this, shell_bone); }

void obj_turtle_mini3::pose_ready() {
    mask_.middle = shell();
    if (face_) face_->move_to(bone_place(*this, "muzzle"));
    if (feet_) feet_->move_to(shell());
    grid_.move_to(shell() + grid_at_);
    const auto ride = [this](auto& thing) {
        // A leaf that was taken off has no bone and must not be pulled back to the shell.
        if (!thing.bone.empty()) thing.move_to(bone_place(*this, thing.bone));
    };
    for (auto& dirt : all<obj_turtle_3_dirt>()) ride(dirt);
    for (auto& leaf : all<obj_turtle_3_trash>()) ride(leaf);
    over_.reset();
    if (looks[etap].painted.empty()) return;
    // Copied afresh each time, so that the second look has exactly the pose of the first.
    over_ = skeleton();
    over_->set_skin(looks[etap].painted);
    over_->set_attachment("shadow", ""); // she already has one
}

void obj_turtle_mini3::draw() const {
    draw_self();
    if (!over_) return;
    // Needs a name to last until the drawing below is done; a temporary would end at once.
    const PaintedScope only_there(mask_, looks[etap].painted == "wet");
    draw_skeleton(*over_, placement());
}

void obj_turtle_mini3::walk_out() {
    washing_folder.play("go_out");
    // The inner callback holds no pointer to her, because start_picking() destroys her.
    play_then("idle2", [this] { play_then("action2", [] { washing().start_picking(); }); });
}
