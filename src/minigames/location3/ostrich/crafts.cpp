// Feather crafts: the child covers a boa, a handbag and a fan with plumes, and then colours them.
#include "assets/game_folder.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "framework/controller.h"
#include "framework/curves.h"
#include "framework/drag.h"
#include "framework/help_hand.h"
#include "framework/props.h"
#include "minigames/location3/cheer.h"

namespace {
// Three crafts are made in turn by one obj_ostrich3_boa, whose state runs from coming through
// assembling, colouring and proud to leaving, and then starts over with the next row of the table.
// While assembling, each feather that lands advances the slot index and asks for the next one,
// until the slots run out and colouring begins. Paint arrives by a press on a feather or by the
// craft's own look at the fingers in step(), and both end in paint(), which takes the palette's
// selected colour. The objects find each other with first<>(), so the palette and the outline must
// exist before the first craft has flown in.
constexpr GameFolder folder{"games/ostrich/mini3/sprites/", "games/ostrich/mini3/sounds/snd_"};

constexpr std::string_view ostrich_call = "games/ostrich/mini1/sounds/snd_ostrich_sound";

/// All places are relative to that of the craft.
struct Slot {
    Point at;
    // Subtracted from the craft's depth, where a smaller depth lies in front: with the craft at
    // -320, a value of 101 puts the feather at -421.
    double nearer; // how much nearer than the craft
    double angle;  // of the feather in it
};
struct Ornament {
    std::string_view picture;
    Point at;
    double nearer;
    bool is_alive = false;
};
struct Craft {
    std::string_view picture;
    double y;                // where it is while the child works on it
    std::vector<Slot> slots; // in the order in which they are filled
    std::vector<Ornament> ornaments;
};
// The order of rows is the order of play: gone() moves on by stepping a pointer through this
// array, so a Craft from elsewhere must not be given to begin().
const Craft crafts[] = {
    {"boa",
     320,
     {{{-115, 70}, 101, 125},
      {{-142, 6}, 104, 93},
      {{-124, -58}, 107, 61},
      {{-84, -108}, 109, 31},
      {{100, -108}, 109, -31},
      {{140, -58}, 111, -61},
      {{158, 6}, 114, -93},
      {{131, 70}, 117, -125}},
     {{"boa_lady", {8, -8}, 130, true}, {"boa_ball", {-101, 113}, 180}, {"boa_ball", {145, 61}, 180}}},
    {"women_bag",
     316,
     {{{-95, 104}, 101, 168},
      {{-22, 114}, 102, 176},
      {{52, 114}, 103, 184},
      {{125, 104}, 104, 192},
      {{-62, 64}, 108, 172},
      {{92, 64}, 109, 188},
      {{15, 66}, 110, 180}},
     {{"crossbar_bag", {15, -8}, 120},
      {"boa_ball", {-125, -8}, 125},
      {"boa_ball", {15, -16}, 125},
      {"boa_ball", {155, -8}, 125}}},
    {"fan",
     393,
     {{{-161, -82}, 100, 62},
      {{-131, -129}, 103, 44},
      {{-89, -165}, 106, 26},
      {{2, -185}, 108, 0},
      {{93, -161}, 100, -26},
      {{134, -121}, 103, -44},
      {{161, -78}, 106, -62}},
     {}},
};

// Serves both as the starting place and as the limit for leaving. The test in step() is a strict
// "greater than", so a craft that has just been put exactly here doesn't count as gone.
constexpr double beside_the_view = 310; // where a craft is out of sight
constexpr int bounces = 16;             // steps

/// Stands in the basket, flies to its slot from anywhere near the craft, and can be coloured there.
struct obj_ostrich3_stylus : Object<obj_ostrich3_stylus, obj_dragable> {
    double slot_angle = 0;

    // White means untouched, so white must not become one of the palette's colours: a feather
    // painted with it would not be counted, and the craft could not be finished.
    bool is_coloured() const { return tint != white; }

    void create() override;
    void press() override;
    bool released() override;
    void step() override;
};

constexpr Color colors[] = {0xfddd18, 0x3d95e9, 0xa8dd20, 0xcc3333, 0xf77c14, 0x8f8f8f};
// Measured before scaling: colour 0 lies at -163, colour 1 at -98 and colour 5 at 162.
constexpr double first_color = -163, color_apart = 65; // in the palette's picture, from its middle downwards

/// Comes in from the right when there is something to colour. One colour is always selected.
struct obj_ostrich3_palette : Object<obj_ostrich3_palette, mtObj> {
    void show(bool);
    Color color() const { return colors[chosen_]; }

    void create() override;
    void press() override;
    void step() override;
    void draw() const override;

  private:
    double hidden_x() const { return view_box().right + 60; }
    bool is_shown_ = false;
    int chosen_ = 0;
    Picture ring_;
};

/// The thing being made. It comes in from the right, is covered with feathers and coloured, swells with pride and
/// leaves. With each feather it bounces, and those who look on are happier.
struct obj_ostrich3_boa : Object<obj_ostrich3_boa> {
    void begin(const Craft&);
    // The second circle reaches beyond the first for slots at the rim: the fan's top slot is 185
    // from the middle, so a feather is also accepted up to about 275 above it.
    bool is_near(Point p) const { return distance(p, place()) < 200 || distance(p, place() + next_slot().at) < 90; }
    // Valid only while index_stylus_ is below the number of slots. Once the last feather has
    // landed the two are equal, and the unchecked index would run past the end.
    const Slot& next_slot() const { return craft_->slots[index_stylus_]; }
    void take(obj_ostrich3_stylus&);
    void paint(obj_ostrich3_stylus&);
    bool is_coloured_now() const { return state_ == colouring; }

    void step() override;

  private:
    enum { coming, assembling, colouring, proud, leaving } state_ = coming;
    void ask_for_feather();
    void rejoice(std::size_t done, bool aloud);
    void assembled();
    void paint_under_fingers();
    void leave();
    void gone();
    void carry_all();

    struct Part {
        Ref<Instance> thing;
        Point at;
    };
    std::vector<Part> parts_; // ornaments and feathers, which move with it
    const Craft* craft_ = nullptr;
    // Also the number of feathers that have landed, since it grows only on landing.
    std::size_t index_stylus_ = 0;
    double size_ = 1;
    int bounce_ = 0; // steps left to bounce with a new feather
    Flight flight_;
    AnimationCurve pride_{20, 1 / (1.4 * second)};
    LastingSound moving_{folder.sound("the_subject_leaves")};
};

/// The outline for the next feather pulses.
struct obj_ostrich3_shadow_draw : Object<obj_ostrich3_shadow_draw> {
    void draw() const override;
};

struct obj_controller_ostrich_game3 : Object<obj_controller_ostrich_game3, obj_parrent_game_controller> {
    void create() override;
    void fresh_start() override;
    Hint idle_hint() override;
};
const MinigameRoom rm_ostrich_game3{"rm_ostrich_game3", "ostrich", 3,
                                    [] { create<obj_controller_ostrich_game3>(0, 0); }};

// --- the scene --------------------------------------------------------------------------------------------------
void obj_controller_ostrich_game3::create() {
    Base::create();
    max_progress = 2 * std::size(crafts); // each is first assembled, then coloured
    auto& chick = put_decor<obj_onlooker>(folder.picture("onlooker"), {236, 300}, -100);
    chick.skeleton().set_skin("window");
    chick.skeleton().play("idle");
    chick.call = ostrich_call, chick.pitch = 1.5;
    auto& mirror = ::create<obj_tap_collider>(868, 252); // who looks in it is pleased
    mirror.cover(110, 220);
    mirror.callback = [] {
        for (auto& one : all<obj_onlooker>()) one.cheer(0.3, true);
    };
    // The back at -400 and the front at -448 enclose the waiting feather at -420, which therefore
    // seems to stand inside.
    put_decor(folder.picture("basket_osrt_3_back"), {212, 317}, -400);
    put_decor(folder.picture("basket_osrt_3"), {212, 448}, -448);
    ::create<obj_ostrich3_palette>(0, room_height / 2 + 30, -1000);
    auto& shadow = ::create<obj_ostrich3_shadow_draw>(0, 0);
    shadow.set_picture(folder.picture("feather_gap"));
    shadow.visible = false;
    fresh_start();
    say("ostrich_g3_decor_1");
}

// Since gone() destroys the craft object after the last row, a new round needs a new one. Its
// depth of -320 is the base for everything attached to it.
void obj_controller_ostrich_game3::fresh_start() { ::create<obj_ostrich3_boa>(0, 0, -320).begin(crafts[0]); }

// A feather that can be dragged wins at once; otherwise one of the uncoloured ones is picked, and
// only during colouring. While a craft comes, swells or leaves there is no hint.
Hint obj_controller_ostrich_game3::idle_hint() {
    const auto* craft = first<obj_ostrich3_boa>();
    std::vector<obj_ostrich3_stylus*> plain;
    for (auto& feather : all<obj_ostrich3_stylus>()) {
        if (feather.can_drag) return {Hint::drag, feather, craft->place() + craft->next_slot().at, {}, true};
        if (!feather.is_coloured()) plain.push_back(&feather);
    }
    // The test for feathers must come first: after the last craft both feathers and craft are
    // gone, and there would be nothing to ask for its state.
    if (plain.empty() || !craft->is_coloured_now()) return {};
    const auto* feather = choose_from(plain);
    return {.from = feather->place() + toward(90 + feather->angle, 55)}; // no other feather covers this spot
}

// --- the craft --------------------------------------------------------------------------------------------------
void obj_ostrich3_boa::begin(const Craft& craft) {
    craft_ = &craft;
    state_ = coming;
    index_stylus_ = 0;
    set_picture(folder.picture(craft.picture));
    // The ornaments are created at this place without their offsets; carry_all() spreads them out
    // on the next step.
    move_to({view_box().right + beside_the_view, craft.y});
    for (const Ornament& ornament : craft.ornaments) {
        const Picture picture = folder.picture(ornament.picture);
        const double nearer = depth - ornament.nearer;
        if (ornament.is_alive) {
            auto& lady = put_decor<obj_onlooker>(picture, place(), nearer);
            lady.skeleton().play("idle");
            lady.call = ostrich_call;
            parts_.push_back({lady, ornament.at});
        } else {
            parts_.push_back({put_decor(picture, place(), nearer), ornament.at});
        }
    }
    // The first feather is requested only on arrival, because the outline is placed once from the
    // craft's position and doesn't travel with it.
    flight_.start(place(), Point{590, craft.y}, 4, [this] {
        state_ = assembling;
        ask_for_feather();
    });
}

// Movement and size are settled before carry_all(), so that the parts follow within the same step.
// The check for leaving comes last, since it may replace the parts or destroy this object.
void obj_ostrich3_boa::step() {
    flight_.step(*this);
    if (state_ == proud) {
        pride_.move();
        size_ = pride_.evaluate();
        if (at_least(pride_.curv_pos, 1)) leave();
    }
    // Half a sine wave: the count drops from 16 to 15 first, giving about 1.012, peaks at 1.06
    // when 8 are left, and ends at exactly 1 with 0 left, so nothing has to reset the size.
    if (bounce_ > 0) size_ = 1 + 0.06 * std::sin(radians(180.0 * --bounce_ / bounces));
    if (state_ == colouring) paint_under_fingers();
    if (state_ == leaving) x += 15;
    moving_.play(state_ == coming || state_ == leaving);
    carry_all();
    if (x > view_box().right + beside_the_view) gone();
}
// Offsets grow with the size, so that parts stay attached: at 1.06 the slot at {-115, 70} moves to
// {-121.9, 74.2}. The scale of each part is overwritten here, so a part can't keep one of its own.
void obj_ostrich3_boa::carry_all() {
    xscale = yscale = size_;
    for (const Part& part : parts_) {
        part.thing->move_to(place() + part.at * size_);
        part.thing->xscale = part.thing->yscale = size_;
    }
}

void obj_ostrich3_boa::ask_for_feather() {
    auto& shadow = *first<obj_ostrich3_shadow_draw>();
    // Visibility doubles as the answer to whether a slot is still open.
    shadow.visible = index_stylus_ < craft_->slots.size();
    if (!shadow.visible) return assembled();
    const Slot& slot = next_slot();
    shadow.move_to(place() + slot.at);
    shadow.angle = slot.angle;
    // Two behind the feather to come, yet still in front of the craft: -419 against -421 and -320
    // for the boa's first slot.
    shadow.depth = depth - slot.nearer + 2;
    ::create<obj_ostrich3_stylus>(212, 372, -420).slot_angle = slot.angle;
}

void obj_ostrich3_boa::take(obj_ostrich3_stylus& feather) {
    const Slot& slot = next_slot();
    minigame()->helped();
    // The slot lives in the constant table, so the reference is still good when the feather lands.
    // The index must not change before then.
    feather.fly_to(place() + slot.at, [this, &feather, &slot] {
        feather.lie_at(depth - slot.nearer);
        // The large box that took in the basket would catch touches meant for neighbouring
        // feathers.
        feather.hit_box = {};
        feather.mt_prec = true; // they overlap, so the exact shape counts
        parts_.push_back({feather, slot.at});
        // Uses the index before it grows, so the first feather gets step 0. The next line raises
        // it, and only then may another feather be requested, or the same slot would be filled
        // twice.
        sound::set_pitch(folder.play_again("feather_in_slot"), rising(int(index_stylus_)));
        rejoice(++index_stylus_, false);
        ask_for_feather();
    });
}

// The onlookers' joy is the share done: the first of the boa's eight feathers gives 0.125, the
// last gives 1. A bounce still under way starts again from the beginning.
void obj_ostrich3_boa::rejoice(std::size_t done, bool aloud) {
    bounce_ = bounces;
    for (auto& one : all<obj_onlooker>()) one.cheer(double(done) / craft_->slots.size(), aloud);
}

void obj_ostrich3_boa::assembled() {
    state_ = colouring;
    folder.play_again("assembled_the_product");
    first<obj_ostrich3_palette>()->show(true);
    // The first of two successes per craft; leave() reports the second. Together they make up
    // max_progress, 6 for three crafts.
    minigame()->success();
}

/// A finger may slide from feather to feather.
void obj_ostrich3_boa::paint_under_fingers() {
    for (int n = 0; n < input::most_fingers; ++n) {
        if (!input::finger(n).down) continue;
        const Point at = input::in_room(input::finger(n));
        // Where feathers overlap, the one with the smallest depth is in front and gets the paint.
        obj_ostrich3_stylus* top = nullptr;
        for (auto& feather : all<obj_ostrich3_stylus>())
            if (covers(feather, at) && (!top || feather.depth < top->depth)) top = &feather;
        // Without the comparison of colours, a resting finger would paint again on every step,
        // repeating the sound and restarting the bounce.
        if (top && top->tint != first<obj_ostrich3_palette>()->color()) paint(*top);
    }
}
void obj_ostrich3_boa::paint(obj_ostrich3_stylus& feather) {
    // A press on a feather already in place leads here in any state, so those outside colouring
    // are ignored.
    if (state_ != colouring) return;
    auto& palette = *first<obj_ostrich3_palette>();
    feather.tint = palette.color();
    minigame()->helped();
    // Counted anew each time, because a feather may be painted over: with 7 of 8 coloured,
    // changing one of the 7 still gives 7.
    int coloured = 0;
    for (const auto& other : all<obj_ostrich3_stylus>()) coloured += other.is_coloured();
    sound::set_pitch(folder.play_again("feather_painting"), rising(coloured - 1));
    const bool all_are = coloured == int(craft_->slots.size());
    rejoice(coloured, all_are);
    if (!all_are) return;
    state_ = proud;
    // rejoice() has just started a bounce, which would overwrite the size from the pride curve in
    // step().
    bounce_ = 0;
    // The same curve serves every craft, so it has to be rewound.
    pride_.clear();
    palette.show(false);
}

void obj_ostrich3_boa::leave() {
    // The curve is no longer read after this, so its last value must not stay behind as the size.
    size_ = 1;
    state_ = leaving;
    first<obj_all_help>()->reset_timer();
    minigame()->success();
}

void obj_ostrich3_boa::gone() {
    // The feathers are among the parts. They must go before the next craft begins, or they would
    // be counted as coloured feathers of that one.
    for (const Part& part : parts_) destroy(*part.thing);
    parts_.clear();
    const Craft* next = craft_ + 1;
    if (next == std::end(crafts))
        destroy(*this);
    else
        begin(*next);
}

void obj_ostrich3_shadow_draw::draw() const {
    // Swings between 0.98 and 1.14.
    const double size = 1.06 + 0.08 * std::sin(world::now() * 0.1);
    draw_picture(picture(), 0, {x, y, size, size, angle});
}

// --- a feather --------------------------------------------------------------------------------------------------
void obj_ostrich3_stylus::create() {
    set_picture(folder.picture("feather"));
    hit_box = Box{-100, -60, 100, 130}; // includes the basket
}
// The same touch means dragging for a feather that is still loose, and painting for one that is
// not.
void obj_ostrich3_stylus::press() {
    if (can_drag)
        Base::press();
    else
        first<obj_ostrich3_boa>()->paint(*this);
}
bool obj_ostrich3_stylus::released() {
    auto& craft = *first<obj_ostrich3_boa>();
    if (!craft.is_near(place())) return false;
    craft.take(*this);
    return true;
}
/// Once out of the basket, it turns to the angle of its slot, and goes on turning there if it came too fast.
void obj_ostrich3_stylus::step() {
    Base::step();
    const bool is_in_basket = can_drag && !mouse_down;
    // A fifth of the remaining turn per step, fast at first and then gentle: towards 125 it goes
    // 0, 25, 45, 61. A feather let go too far away straightens up again in the basket.
    angle += 0.2 * turn_between(angle, is_in_basket ? 0 : slot_angle);
}

// --- the palette ------------------------------------------------------------------------------------------------
void obj_ostrich3_palette::create() {
    set_picture(folder.picture("palette"));
    ring_ = folder.picture("outline");
    xscale = yscale = 0.8;
    x = hidden_x();
}
void obj_ostrich3_palette::show(bool on) {
    is_shown_ = on;
    // Hiding keeps the chosen colour and says nothing; a new random colour is selected only on
    // showing.
    if (!on) return;
    chosen_ = random_int(0, std::size(colors) - 1);
    if (minigame()->say_once("ostrich_game3_task2_1", 1) > 0) minigame()->say_next("ostrich_game3_task2_2");
}
void obj_ostrich3_palette::press() {
    // Undoes the scale and the offset that draw() applies. A touch 26.4 above the middle is -33 in
    // the picture, 130 below the first colour, and 130 / 65 selects colour 2.
    const double down = (finger().y - y) / yscale - first_color;
    // Touches above the first colour or below the last select that end.
    chosen_ = std::clamp(int(std::round(down / color_apart)), 0, int(std::size(colors)) - 1);
    play_click();
}
void obj_ostrich3_palette::step() {
    const double goal = is_shown_ ? 960 : hidden_x();
    // Eight per step, with min and max stopping it exactly at the goal; otherwise it would tremble
    // around it.
    x = x < goal ? std::min(x + 8, goal) : std::max(x - 8, goal);
}
void obj_ostrich3_palette::draw() const {
    draw_self();
    // The ring vanishes as soon as the palette starts to slide out.
    if (is_shown_) draw_picture(ring_, 0, {x, y + yscale * (first_color + color_apart * chosen_), xscale, yscale});
}
}
