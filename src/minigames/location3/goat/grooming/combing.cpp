// Combing the goat: 48 tangled tufts that take three strokes each.
#include "core/view.h"
#include "framework/looks.h"
#include "framework/tool.h"
#include "minigames/location3/goat/grooming/grooming.h"

#include <fmt/format.h>

namespace {
// Turns brush strokes into smooth wool. Each slanting drag hands the brush's bounds to the goat's
// comb(), which counts strokes on the tufts there; step() then turns and fades them, and
// pose_ready() writes this into the skeleton and notes where the tufts are. comb() and the hint
// use the places noted at the last pose. Once enough tufts are combed, the brush is blocked, the
// others fade by themselves, and success is reported.
constexpr int tufts = 48, strokes = 3;
constexpr double stroke_step = 0.02; // of the way from tangled to smooth

struct Tuft {
    std::string bone;   // the slot has the same name
    double tangled = 0; // degrees away from its smooth position
    double lerp_coef = 0;
    int action = 0; // strokes so far
    double alpha = 1;
    Point at;

    // Each stroke moves the goal by a third: after the first it is 0.333, which steps of 0.02 pass
    // at 0.34, on the 17th step.
    bool is_moving() const { return less(lerp_coef, double(action) / strokes); }
    bool is_combed() const { return action == strokes && !is_moving(); }
};

struct obj_goat_2_wool_goat : Object<obj_goat_2_wool_goat> {
    bool is_smooth = false; // enough is combed, so the rest falls into place by itself

    void create() override;
    void step() override;
    void pose_ready() override;
    /// Strokes every tuft there that has finished its last stroke. Returns false if there is none.
    bool comb(const Box& brush);
    double share() const;
    std::vector<Point> tangled() const;
    void be_pleased();

  private:
    std::vector<Tuft> tufts_;
};

struct obj_goat_2_brush : Object<obj_goat_2_brush, obj_tool> {
    bool block = false; // the job is done

    void create() override;
    bool may_take() const override { return !block; }
    bool works() const override { return mouse_down && combs_ > 0; }
    void drag() override;
    void step() override;

  private:
    int combs_ = 0;   // steps for which it still looks and sounds busy
    double tilt_ = 0; // how far it leans
};

obj_goat_2_wool_goat& goat() { return *first<obj_goat_2_wool_goat>(); }

// --- the goat ---------------------------------------------------------------------------------------------------

void obj_goat_2_wool_goat::create() {
    set_picture(grooming_folder.picture("goat_obslugivanie"));
    xscale = yscale = 1.1;
    skeleton().play("idle_0");
    for (int n = 1; n <= tufts; ++n) {
        const double side = n % 2 ? 1 : -1;
        // Odd and even tufts lean opposite ways, by 60 to 160 degrees: tuft 1 gets 60 + 25 * 2 =
        // 110, tuft 2 gets -(60 + 25 * 4) = -160.
        tufts_.push_back({.bone = fmt::format("goat_wool_1_{}", n), .tangled = side * (60 + 25 * (n * 7 % 5))});
    }
}
void obj_goat_2_wool_goat::step() {
    for (auto& tuft : tufts_) {
        if (tuft.is_moving()) tuft.lerp_coef += stroke_step;
        // Fades out in about 20 steps; be_pleased() sets is_smooth, which takes the uncombed tufts
        // along.
        if (is_smooth || tuft.is_combed()) tuft.alpha = std::max(tuft.alpha - 0.05, 0.0);
    }
}
void obj_goat_2_wool_goat::pose_ready() {
    for (auto& tuft : tufts_) {
        auto bone = skeleton().bone_in_parent(tuft.bone);
        if (!bone) continue;
        // What is left of the tangle is added to the bone's angle: 110 degrees at a lerp_coef of
        // 0.34 still adds 72.6.
        bone->angle += tuft.tangled * (1 - tuft.lerp_coef);
        skeleton().set_bone(tuft.bone, *bone);
        skeleton().set_slot_color(tuft.bone, white, tuft.alpha);
        tuft.at = bone_place(*this, tuft.bone);
    }
}
bool obj_goat_2_wool_goat::comb(const Box& brush) {
    bool found = false;
    for (auto& tuft : tufts_) {
        if (tuft.action == strokes || !brush.grown(12).has(tuft.at)) continue;
        found = true;
        // A tuft still turning gains no stroke but has set found, so the brush keeps looking busy
        // over it.
        if (!tuft.is_moving()) ++tuft.action;
    }
    return found;
}
double obj_goat_2_wool_goat::share() const { return double(std::ranges::count_if(tufts_, &Tuft::is_combed)) / tufts; }
std::vector<Point> obj_goat_2_wool_goat::tangled() const {
    std::vector<Point> places;
    for (const auto& tuft : tufts_)
        if (tuft.action < strokes) places.push_back(tuft.at);
    return places;
}
void obj_goat_2_wool_goat::be_pleased() {
    is_smooth = true;
    play_then("action_0", [this] { skeleton().play("idle_0"); });
}

// --- the brush --------------------------------------------------------------------------------------------------

void obj_goat_2_brush::create() {
    Base::create();
    set_picture(grooming_folder.picture("shetka"));
    at_rest = "o1_idle", at_work = "action_0";
    noise.emplace(grooming_folder.sound("combout"));
}
/// Only slanting strokes count.
void obj_goat_2_brush::drag() {
    const double across = x - xprevious, down = y - yprevious;
    if (across != 0 && down != 0) {
        // Down to the right leans it by -12, up to the left by 12; the other two slants comb as
        // well but keep the last lean.
        if ((across > 0) == (down > 0)) tilt_ = across > 0 ? -12 : 12;
        if (goat().comb(bounds())) combs_ = 15;
    }
    // 0.825 of 48 is 39.6, so 40 combed tufts are needed. Tufts finish turning in step(), so the
    // drag that notices this may come after the last stroke.
    if (less(goat().share(), 0.825)) return;
    block = true;
    move_back();
    goat().be_pleased();
    grooming().success();
}
void obj_goat_2_brush::step() {
    Base::step();
    // Goes on below zero, which works() treats as idle.
    --combs_;
    angle = mix(angle, mouse_down ? tilt_ : 0, 0.2);
}

// --- the stage --------------------------------------------------------------------------------------------------

void build() {
    constexpr struct {
        std::string_view picture;
        Point at;
    } scenery[] = {{"seno_r", {672, 480}}, {"goat_mini1_vilu", {470, 256}}, {"sennica", {832, 245}},
                   {"cveti", {669, 138}},  {"cleshi", {839, 160}},          {"bench_0", {288, 512}},
                   {"bench_1", {864, 512}}};
    double depth = -11;
    for (const auto& [picture, at] : scenery) put_decor(grooming_folder.picture(picture), at, depth--);
    // Nothing here calls wait_for_goat(), so it stays just a window.
    create<obj_goat_window>(room_width / 2, room_height / 2, -10);
    create<obj_goat_2_wool_goat>(525, 340, -340);
    create<obj_goat_2_brush>(274, 472, -472);
}
Hint hint() {
    auto* brush = first<obj_goat_2_brush>();
    return brush && !brush->block ? brush->shows(goat().tangled()) : Hint{};
}
}

GameStage combing() { return {"goat_g2_comb", build, hint}; }
