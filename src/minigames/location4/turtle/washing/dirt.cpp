// Leaves to pick off the shell, and dirt to brush off.
#include "minigames/location4/turtle/washing/washing.h"

#include "engine/graphics/draw.h"
#include "engine/sound/sound.h"

#include <fmt/format.h>

namespace {
constexpr int pieces = 4;
constexpr double reach = 50;              // how far the brush works around its tip
// Being larger than reach, it leaves a band from 50 to 65 where nothing changes, so a brush
// trembling at the edge of a spot doesn't take piece after piece.
constexpr double away = 1.3 * reach;      // the brush has to get this far away before its next stroke counts
constexpr Box table{747, 375, 1267, 485}; // the brush casts a shadow here
}

// --- leaves -----------------------------------------------------------------------------------------------------

void obj_turtle_3_trash::create() {
    set_picture(washing_folder.picture("trash_{}", random_int(0, 5)));
    angle = random_int(0, 359);
    can_drag = false; // until she stands still
}
/// Leaves lie on one another, and the child means the one that it sees under its finger.
void obj_turtle_3_trash::press() {
    obj_turtle_3_trash* meant = this;
    // The touch can arrive at a leaf whose picture isn't under the finger. Then a draggable leaf
    // that is there gets it, the last one found if there are several.
    if (!covers(*this, finger()))
        for (auto& other : all<obj_turtle_3_trash>())
            if (other.can_drag && covers(other, finger())) meant = &other;
    if (meant == this) return Base::press();
    // This leaf gives up the touch, by setting its id to -1, as it hands it on, so that one finger
    // doesn't hold two leaves.
    first<obj_mtPool>()->give(std::exchange(mt_devId_p, -1), *meant);
}
void obj_turtle_3_trash::pressed() {
    bone.clear();
    washing_folder.play_again("leaves");
}
/// It falls, wherever it is let go.
bool obj_turtle_3_trash::released() {
    // A falling leaf can't be caught again, stops beckoning and is passed over in press().
    can_drag = false;
    minigame()->helped();
    fall_.start(7, 0.05);
    return true;
}
void obj_turtle_3_trash::step() {
    Base::step();
    const bool beckons = can_drag && !mouse_down;
    xscale = yscale = 1.2 + (beckons ? 0.1 * std::sin(0.12 * double(world::now())) : 0);
    if (!fall_.step(*this)) return;
    destroy(*this);
    // Asked after destroy(), so that the last leaf to land doesn't count itself.
    if (!exists<obj_turtle_3_trash>()) washing().start_brushing();
}

// --- dirt -------------------------------------------------------------------------------------------------------

void obj_turtle_3_dirt::create() {
    const int type = random_int(0, 2);
    for (int n = 0; n < pieces; ++n) pieces_.push_back(washing_folder.picture("dirt_{}_{}", type, n));
}
void obj_turtle_3_dirt::draw() const {
    for (const auto& piece : pieces_) draw_picture(piece, 0, placement(), {white, alpha});
}

void obj_turtle_3_dirt::brush(Point from, Point to) {
    // The second test catches a quick stroke that crosses the spot but ends beyond reach.
    const bool met = distance(place(), to) < reach || touches(Box::around(place(), 1.4 * reach, 1.4 * reach), from, to);
    if (met && can_interact_ && !pieces_.empty()) {
        can_interact_ = false;
        auto& part = ::create<obj_turtle_3_dirt_part>(x, y, depth - 5);
        part.set_picture(pieces_.back());
        pieces_.pop_back();
        minigame()->helped();
        // Spots with 2 and 3 pieces left, this one already taken off, give -1 + 2 + 1 = 2 before
        // it.
        int gone = -1; // before this one
        for (const auto& dirt : all<obj_turtle_3_dirt>()) gone += pieces - int(dirt.pieces_left());
        part.jump(gone);
    }
    // Comes after the taking, so a stroke that sweeps across and ends beyond 65 makes the spot
    // ready for the next one at once.
    if (distance(place(), to) > away) can_interact_ = true;
}

// The more pieces are gone, the higher, wider and shriller the jump: after 6, lively is 0.5, the
// upward speed 7 and the turtle's joy int(1.5) = 1.
void obj_turtle_3_dirt_part::jump(int how_many_before) {
    const double lively = how_many_before / 12.0;
    fall_.start(-mix(3, 11, lively), 0.6);
    aside_ = random_real(1, 4) * choose({-1, 1});
    spin_ = aside_ * mix(1, 4, lively);
    sound::set_pitch(washing_folder.play_again("clod"), mix(0.9, 1.7, lively));
    turtle().enjoy(int(3 * lively));
}
void obj_turtle_3_dirt_part::step() {
    x += aside_;
    angle += spin_;
    if (!fall_.step(*this)) return;
    destroy(*this);
    if (exists<obj_turtle_3_dirt_part>()) return;
    for (const auto& dirt : all<obj_turtle_3_dirt>())
        if (dirt.pieces_left() > 0) return;
    // Spots brushed bare are kept until the last piece has landed, because brush() counts their
    // missing pieces too.
    destroy_all<obj_turtle_3_dirt>();
    washing().start_soaping();
}

// --- the brush --------------------------------------------------------------------------------------------------

void obj_turtle_3_brush::create() {
    Base::create();
    set_picture(washing_folder.picture("brush"));
    skeleton().hold_at_end(true); // it makes one stroke each time it changes direction
    shadow_ = washing_folder.picture("brush_sh");
    tip = {-24, -9};
    grip = {46, 4};
}

void obj_turtle_3_brush::drag() {
    const Point from = Point{xprevious, yprevious} + tip, to = tip_place();
    if (!covers(turtle(), to))
        skeleton().keep_playing("idle");
    else if (to.x != from.x)
        skeleton().keep_playing(to.x < from.x ? "brush" : "brush2");
    if (covers(turtle(), to) && to != from) washing_folder.play("brush");
    // Told to the dirt off the shell as well, since a spot has to notice that the brush went away.
    for (auto& dirt : all<obj_turtle_3_dirt>()) dirt.brush(from, to);
}
bool obj_turtle_3_brush::released() {
    skeleton().play("idle");
    return false;
}

/// Its shadow lies on the table, unless the brush is far above it.
void obj_turtle_3_brush::draw() const {
    const Point below = place() + Point{-3, 27};
    const Box shade = Box::around(below, shadow_.width(), shadow_.height()), lies = push_into(shade, table);
    // How far the shadow had to be moved to lie on the table. It fades with that: at 40 it has
    // half its strength, at 80 none.
    const double lifted = distance(shade.middle(), lies.middle());
    if (lifted < 80 && below.y <= lies.middle().y + 10)
        draw_picture(shadow_, 0, {lies.middle().x, lies.middle().y}, {white, alpha * (1 - lifted / 80)});
    Base::draw();
}

// Up to three rounds over the spots, leaving out those with too few pieces for another stroke. The
// step aside is about 88 long, more than away, so each return counts as a new stroke.
Hint obj_turtle_3_brush::hint() {
    constexpr Point beside{78, 40};
    std::vector<Point> way;
    for (int strokes = 0; strokes < 3; ++strokes)
        for (const auto& dirt : all<obj_turtle_3_dirt>())
            if (int(dirt.pieces_left()) > strokes) way.insert(way.end(), {dirt.place(), dirt.place() + beside});
    return way.empty() ? Hint{} : shows(way);
}
