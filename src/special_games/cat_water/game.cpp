// The game itself: how fast the cat runs, what it meets, how a level ends, and when the hand helps.
#include "assets/loaders.h"
#include "core/developer.h"
#include "core/rooms.h"
#include "core/settings.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "framework/answers.h"
#include "framework/curves.h"
#include "framework/help_hand.h"
#include "framework/screen_frame.h"
#include "special_games/cat_water/garden.h"
#include "special_games/shared/gifts.h"

#include <fmt/format.h>

namespace {
// build_scene() takes the height of the cat and the path from the controller's own y, so creating
// it in the middle of the room puts the cat there too.
const GameRoom rm_endelles_cat{"rm_endelles_cat", {.discovery = "endelles_cat", .music = RoomMusic::cat}, [] {
                                   setup_view();
                                   global::setting.add("cat_water_launch_cnt");
                                   create<obj_cat_controller>(room_width / 2, room_height / 2, garden_depth::ground);
                               }};

constexpr int level_steps = 95 * second;
constexpr double sprinklers_default_time = 2 * second, obstacles_default_time = 0.8 * second;
/// What each level adds to the difficulty, from the second one on: uneven steps, together 1.
constexpr double harder[] = {0.05, 0.06, 0.07, 0.15, 0.1, 0.1, 0.1, 0.11, 0.26};

constexpr double room_for_one = 200; // side of the square that each thing has to itself
// Squares are compared, not distances: two things clash only when they are closer than 200 both
// across and down. A thing 150 to the side and 250 higher is out of the way.
bool is_free(Point at) {
    for (const auto& thing : all<obj_garden_thing>())
        if (Box::around(at, room_for_one, room_for_one).touches(Box::around(thing.place(), room_for_one, room_for_one)))
            return false;
    return true;
}

/// A free place above the screen, higher up when it is crowded there.
template <class Column> std::optional<Point> choose_coords(Column column) {
    for (int tries = 0; tries < 30; ++tries) {
        // Integer division gives three tries at each height: 150 above the screen for tries 0 to
        // 2, 200 for 3 to 5, and so on up to 600 for the last three.
        const Point at{double(column()), view_box().top - 150 - 50 * (tries / 3)};
        if (is_free(at)) return at;
    }
    return {};
}
}

// --- the scene --------------------------------------------------------------------------------------------------

void obj_cat_controller::create() {
    for (const auto* name :
         {"bush", "flower1", "flower2", "gnome", "jug", "lawnmower", "sand", "stone1", "stone2", "stone3", "starfish",
          "drop", "bowl_0", "fish_0", "fish_1", "fish_2", "grass1", "grass2", "grass3"})
        cat_water.picture(name); // loaded now, so that nothing has to load during the run
    for (const auto* name : {"fish", "whale", "drops"}) cat_water_moving.picture(name);
    build_scene();
    cat_game_time = level_steps;
    // The first sprinkler takes 2.65 * 2 = 5.3 seconds, counted only in steps where run() gets
    // past its check of the speed.
    sprinklers_time_ = 2.65 * sprinklers_default_time;
    obstacles_time_ = obstacles_default_time;

    global::sm->play_file("cat_runner_enter", {.voice = true});
}

void obj_cat_controller::build_scene() {
    ::create<obj_answers>(0, 0);
    const Box view = view_box();
    const double middle = room_width / 2;
    road = ::create<obj_road_drawer>(middle, y, garden_depth::path);
    cat = ::create<obj_cat_water>(middle, y, garden_depth::cat);
    umbrella = ::create<obj_umbrella>(middle, cat->y - 100, garden_depth::cat);
    has_manners(*cat, {.voice = "cat"});        // though it shows its back
    has_manners(*umbrella, {.touched = [] {}}); // it turns to the finger
    // Laid from the bottom up. A tile's height is known only once it has picked its picture, so it
    // is created first and then lifted by that height; its top edge is where the next tile begins.
    for (double top = view.bottom; top > view.top - 300;) {
        auto& tile = ::create<obj_grass>(middle, top, garden_depth::grass);
        tile.y = top -= tile.height();
        has_manners(tile, {.touched = [] {}}); // ground, though it is laid in pieces
    }
    for (const double edge : {view.left, view.right}) ::create<obj_side_bushes>(edge, view.top, garden_depth::cat);
    joystick = ::create<obj_joystick>(view.left + 150, view.bottom - 75, garden_depth::controls);
    fen = ::create<obj_fen>(0, 0, garden_depth::controls);
    bar = ::create<obj_cat_progress_bar>(view.left + 60, view.top + 237.5, garden_depth::bar);

    ::create<obj_home>(view.right - 55, view.top + 55, buttons_depth).taps_leave = true;
    if (special_game_gifts.add_button) special_game_gifts.add_button();
    ::create<obj_all_help>(0, 0).ask = [this] { return hint(); };
}

// --- running ----------------------------------------------------------------------------------------------------

void obj_cat_controller::step() {
    if (!cat->plays("dries")) count_down();
    if (cat_stop)
        brake();
    else
        run();
}

void obj_cat_controller::count_down() {
    // While the cat eats, current_prg is left to the bar's own step(), which may be emptying it;
    // writing here would undo that. The upper limit matters once cat_game_time falls below zero
    // and the sum passes 1.
    if (!cat->is_eating()) bar->current_prg = std::min(1 - double(cat_game_time) / level_steps, 1.0);
    // The clock goes on below zero, so if no place is free the bowl is tried again in each counted
    // step. bowl_stands_ then holds back a second one until cat_level_up().
    if (cat_game_time-- <= 0 && !bowl_stands_) bowl_stands_ = place_bowl();
}

void obj_cat_controller::run() {
    const double fastest = 5 * level_coef;
    // From a standstill at level 1 this takes 34 steps to reach 5; with level_coef at 2 the top
    // speed is 10.
    spd = std::min(spd + 0.15, fastest);
    if (const auto steps = cat_water.play("run")) sound::set_gain(steps, 0.5);
    // Both timers wait until the cat is past half its top speed, so things do not pile up above
    // the screen while the ground hardly moves.
    if (at_most(spd, fastest / 2)) return;

    if (--sprinklers_time_ <= 0) {
        sprinklers_time_ = sprinklers_default_time / level_coef;
        if (const auto at = choose_coords([] { return choose({126.0, 256.0, 768.0, 898.0}); }))
            ::create<obj_sprinkler>(at->x, at->y, garden_depth::cat);
    }
    if (--obstacles_time_ <= 0) {
        obstacles_time_ = obstacles_default_time / level_coef;
        // Two turns in five stay empty. At the start this makes an obstacle about every 0.8 / 0.6
        // = 1.3 seconds.
        if (random_real(0, 1) < 0.4) return;
        const double bush = cat_water.picture("bush").width(), path = 155;
        // Called anew for each try of choose_coords, so a later try may also change sides. It
        // keeps one bush's width from the screen's edge, where the hedge is, and 155 from the
        // middle, where the path winds.
        const auto beside_path = [&] {
            return one_in(2) ? random_int(view_box().left + bush, room_width / 2 - path)
                             : random_int(room_width / 2 + path, view_box().right - bush);
        };
        if (const auto at = choose_coords(beside_path)) ::create<obj_obstacle>(at->x, at->y, garden_depth::cat);
    }
}

/// Slows down faster in front of a bowl, so that the bowl stops just above the cat.
void obj_cat_controller::brake() {
    global::sm->_stop(cat_water.sound("run"));
    // At the bowl each step keeps 70 percent: 5, 3.5, 2.45, so the ground moves less than 12 units
    // more. Otherwise 0.4 is taken off in each step, and from 5 it moves about 29.
    spd = cat->follow_plate() ? mix(spd, 0, 0.3) : std::max(spd - 0.4, 0.0);
}

// --- levels -----------------------------------------------------------------------------------------------------

/// Puts it beside the path, at the lowest free place that is still out of sight.
bool obj_cat_controller::place_bowl() {
    const double out_of_sight = view_box().top - 50;
    for (int n = road->first_above(out_of_sight); road->point(n).y > out_of_sight - 450; ++n)
        for (const int side : {-100, 100}) {
            const Point at = road->point(n) + Point{double(side), 0};
            if (!is_free(at)) continue;
            ::create<obj_cat_plate>(at.x, at.y, garden_depth::bowl);
            return true;
        }
    return false;
}

void obj_cat_controller::cat_level_up() {
    ++level;
    bar->write_level(level);
    bowl_stands_ = false;
    cat_game_time = level_steps;
    // Level 2 takes harder[0], so level 5 stands at 1 + 0.05 + 0.06 + 0.07 + 0.15 = 1.33. Level 10
    // takes the last entry and reaches 2; after that the difficulty stays.
    if (level - 2 < int(std::size(harder))) level_coef = std::min(level_coef + harder[level - 2], 2.0);
}

// --- help -------------------------------------------------------------------------------------------------------

/// Every other time the hand shows the dryer, if the cat is wet. Otherwise it takes the lever and catches some drops,
/// if there are any.
Hint obj_cat_controller::hint() {
    if (fen->help_bool() && !dryer_was_shown_) {
        dryer_was_shown_ = true;
        return {.from = Spot(fen.get())};
    }
    if (cat->follow_plate() || umbrella->turns_itself) return {};
    if (!exists<obj_drop>()) {
        first<obj_all_help>()->hurry(20);
        return {};
    }
    // Cleared only when the lever is really shown, so a moment without drops does not let the
    // dryer be shown twice in a row.
    dryer_was_shown_ = false;
    // obj_umbrella knows this hint by the knob it starts from, and turns to the nearest drop while
    // the hand presses.
    return {.gesture = Hint::hold, .from = Spot(joystick->knob.get()), .rests = 80};
}

// --- the level bar ----------------------------------------------------------------------------------------------

void obj_cat_progress_bar::create() {
    set_picture(load_sprite("sprites/spr_status_bar_cat.png"));
    fill_ = load_sprite("sprites/spr_status_bar_color_cat.png");
    panel_ = load_sprite("sprites/spr_LVLplanel.png");
    frame_speed = 0;
    xscale = yscale = 0.9;
    write_level(1);
}

void obj_cat_progress_bar::write_level(int level) {
    text_ =
        text_picture(fmt::format("LVL {}", level),
                     {.size = 28, .color = 0xfff8ec, .outline = 2.5, .outline_color = 0x23689c, .widest_line = 109});
}

void obj_cat_progress_bar::run_empty() {
    from_ = current_prg;
    position_ = 0;
}

// position_ rests at 1; run_empty() sets it to 0, and then about ten steps bring the bar down from
// from_.
void obj_cat_progress_bar::step() {
    if (position_ >= 1) return;
    position_ = std::min(position_ + 0.1, 1.0);
    static AnimationCurve ease{18};
    current_prg = from_ * (1 - ease.evaluate(0, position_));
}

void obj_cat_progress_bar::draw() const {
    const Box body = bounds();
    const double size = 0.65 * yscale;
    const Point panel{body.right + 27 * xscale, body.top + 35 * yscale - panel_.height() / 2 * size};
    const Box shape = panel_.box();
    const Point corner{panel.x - shape.middle().x * size, panel.y - shape.middle().y * size};
    draw_picture(panel_, 0, {corner.x, corner.y, size, size});
    draw_picture(text_, 0, {panel.x + 3, panel.y, size, size});

    draw_picture(picture(), 0, placement());
    const double left = body.left + 10, right = body.right - 10, low = body.bottom - 5;
    const double high = low - (fill_.height() - 15) * current_prg;
    // The picture is cut off, not squeezed: at 0.25 the upper corners take 0.75 of its height, so
    // only its lowest quarter shows.
    const Corner corners[] = {{{left, low}, {0, 1}},
                              {{right, low}, {1, 1}},
                              {{left, high}, {0, 1 - current_prg}},
                              {{right, high}, {1, 1 - current_prg}}};
    if (current_prg > 0) draw_strip(fill_, 0, corners);
    draw_picture(picture(), 1, placement());
}

// --- the end ----------------------------------------------------------------------------------------------------

void obj_game_over::create() {
    words_ = text_picture("Game over!");
    // Larger depths lie farther back, so the home button stays bright in front of the dark screen.
    depth = buttons_depth + 1;
}
void obj_game_over::draw() const {
    draw_box(camera(), {black, 0.6});
    draw_picture(words_, 0, {room_middle.x, room_middle.y});
}

// --- for developers ---------------------------------------------------------------------------------------------

void obj_cat_controller::key(input::Key pressed) {
    switch (developer_key(pressed)) {
    case ' ': return fen->press();
    // Above top speed this lasts only until the next run(), which trims spd to 5 * level_coef.
    case 'u': spd += 1; return;
    case 'd': spd = std::max(spd - 1, 0.0); return;
    case 'l': return cat_level_up();
    case 'c': place_bowl(); return;
    case 'p': umbrella->turns_itself = !umbrella->turns_itself; return;
    default: return;
    }
}
