// colony.js draws the home from the same colony.json that tells this file where ants can walk.
#include "minigames/location4/ant/colony.h"

#include "assets/game_folder.h"
#include "core/developer.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/math/polygon.h"
#include "engine/system/json.h"
#include "framework/answers.h"
#include "framework/looks.h"
#include "framework/props.h"
#include "framework/screen_frame.h"

namespace {
// Builds the ants' home from a JSON plan and sends the ants walking through it. Creating the home
// puts its picture layers, digs chambers and tunnels into move_grid and fills zones; ants read
// both through colony(), so the home has to exist before an ant looks for a way. An ant's step()
// counts search_new_zone_time down, reaching zero starts a walk to another zone, and path_end()
// begins the next countdown. Flasks, lid and strip have functions of their own, so a game can put
// just the parts it plays with.
constexpr GameFolder folder{"games/tesk_4/ant/"};
constexpr double tunnel_radius = 6;

std::vector<Point> points_of(const Json& list) {
    std::vector<Point> points;
    for (const Json& point : list.list()) points.push_back({point[0].number(), point[1].number()});
    return points;
}

/// Whether a flask would hide the face of an ant that stands there.
bool is_behind_flask(Point at) {
    // For the flask at {275, 275.2} this covers x between 219 and 331 and everything higher up
    // than y = 315.2.
    return std::ranges::any_of(obj_shared_objects_creator::flask_places,
                               [at](Point foot) { return std::abs(at.x - foot.x) < 56 && at.y < foot.y + 40; });
}
/// The places where all of an ant can be seen, with no part of it in the earth above its chamber.
std::vector<Point> with_head_room(std::vector<Point> places, std::span<const Point> floor) {
    // The point 11 above the ant has to lie inside the outline too, which drops places right under
    // the ceiling.
    std::erase_if(places, [&](Point at) { return !inside(floor, at - Point{0, 11}) || is_behind_flask(at); });
    return places;
}

/// A knock at their home: they all start, and one of them answers.
void knock() {
    for (auto& ant : all<obj_ant_parent>()) nudge(ant);
    global::sm->play_file("calls/ant");
}

void put_layers() {
    constexpr Point middle{535, 340};
    struct Layer {
        std::string_view picture;
        Point aside;
        double depth;
    };
    constexpr Layer layers[] = {{"formicarium_7", {2, -9}, -10},
                                {"form", {}, -11},
                                {"form_up", {}, -1000}, // in front of the ants' feet
                                {"form_glass_back_2", {2, 84}, -1100},
                                {"form_glass_front_2", {3, 103}, -1900}};
    for (const auto& [picture, aside, depth] : layers) {
        const Point at = middle + aside;
        auto& layer = put_decor(folder.picture(picture), at, depth);
        // Layers at -10 and -11 pass and answer a knock; the ones from -1000 on stand in front and
        // get no touch handler here.
        const bool is_behind_ants = depth > -100;
        if (is_behind_ants) has_manners(layer, {.touched = knock});
    }
    first<obj_decor>()->need_shadow = true;
}
}

// --- the home ---------------------------------------------------------------------------------------------------

void obj_shared_objects_creator::create() {
    put_layers();
    const Json plan = load_json("games/tesk_4/ant/colony.json");
    for (const Json& zone : plan["zones"].list()) {
        const auto floor = points_of(zone["floor"]);
        move_grid.dig_floor(floor);
        // The grid gets the whole outline while walk_pos keeps the filtered places, so a path may
        // cross a spot that is not picked as a goal.
        zones.push_back(
            {with_head_room(create_coords(floor), floor), {zone["entry"][0].number(), zone["entry"][1].number()}});
    }
    constexpr double half_an_ant = 36; // whole ants walk behind the glass
    // Leaves x from 242 to 827. The index is fixed, so the sand must stay the fourth zone in the
    // plan.
    std::erase_if(zones[arena_zone_ind].walk_pos,
                  [](Point at) { return at.x < arena.left + half_an_ant || at.x > arena.right - half_an_ant; });
    for (const Json& tunnel : plan["tunnels"].list()) move_grid.dig_tunnel(points_of(tunnel), tunnel_radius);
}

void obj_shared_objects_creator::key(input::Key key) {
    if (developer_key(key) == '\n') shows_grid_ = !shows_grid_;
}
void obj_shared_objects_creator::draw() const {
    if (shows_grid_) move_grid.draw_earth({black, 0.3});
}

std::vector<Point> places_on_sand() {
    // Narrower than arena: the corners keep 47 from its left side and 34 from its right one.
    static constexpr Point polygon[] = {{260, 468}, {822, 470}, {829, 512}, {253, 513}};
    return create_coords(polygon);
}

// --- ants -------------------------------------------------------------------------------------------------------

void obj_ant_parent::create() {
    set_picture(folder.picture("ant"));
    walk_animation = "o1_run";
    // Each further ant adds 25 steps: a count of 3 gives 50, a count of 8 gives 175.
    search_new_zone_time = 25 * (count<obj_ant_parent>() - 1); // they set out one after another, not all in a heap
}

// This also cancels the planned trip: the countdown in step() rests until stay_for_now() starts it
// again.
void obj_ant_parent::wait() {
    stand();
    leave_path();
    need_move = false;
    search_new_zone_time = -1;
}
// Leaves search_new_zone_time alone, so after wait() an ant strolls in its zone without plans to
// leave it.
void obj_ant_parent::stroll_after(int steps) {
    stand();
    rest(steps);
    need_move = true;
}
void obj_ant_parent::stay_for_now() { search_new_zone_time = random_int(25 * second, 35 * second); }

bool obj_ant_parent::walk_path_to(Point there, double speed) {
    const auto way = colony().move_grid.find(place(), there);
    // Looked up before anything changes: if there is no way, the ant keeps its present walk and
    // countdown.
    if (way.empty()) return false;
    // Has to come before follow(), as it leaves whatever path the ant is on.
    wait();
    skeleton().keep_playing(walk_animation);
    std::vector<PathPoint> points;
    for (const Point at : way) points.push_back({at});
    follow(Path(std::move(points)), speed);
    return true;
}

void obj_ant_parent::search_zone(int wanted, double speed) {
    const auto& zones = colony().zones;
    // Draws until the zone differs from the present one, so the plan needs at least two. A new ant
    // has zone -1 and may draw any.
    for (const int last = int(zones.size()) - 1; wanted < 0;)
        if (const int other = random_int(0, last); other != zone) wanted = other;
    if (!walk_path_to(zones[wanted].pxy, speed)) return stay_for_now();
    // Changes on setting off, not on arrival: is_in_arena() is already true while the ant is still
    // on its way to the sand.
    zone = wanted;
    walk_pos = zones[zone].walk_pos;
}

void obj_ant_parent::step() {
    Base::step();
    // The countdown is already -1 when search_zone() runs, so a new time set in there is kept.
    if (search_new_zone_time >= 0 && search_new_zone_time-- == 0) search_zone();
}

void obj_ant_parent::path_end() {
    stay_for_now();
    stroll_after(random_int(10, 20));
}

void obj_ant_parent::end_step() {
    // A path without length would make the division below fail.
    if (!on_path() || path().length() <= 0) return;
    const double far_enough_to_look = 6;
    turn(*this, path().at(path_position + far_enough_to_look / path().length()));
}

// --- flasks and lid ---------------------------------------------------------------------------------------------

void put_flasks() {
    for (const Point at : colony().flask_places) create<obj_ant_colb>(at.x, at.y, flask_depth);
}

void obj_ant_colb::create() {
    set_picture(folder.picture("colb_setup"));
    skeleton().hold_at_end(true);
    skeleton().play("pick_down");
    // Jumps to the end of the animation and freezes there, so the flask appears already standing.
    skeleton().set_frame(skeleton().frames() - 1);
    skeleton().speed = 0;
    has_manners(*this, {.touched = [this] {
        nudge(*this);
        folder.play_again("mini4/snd_ants_game4_set_up"); // it clinks
    }});
}
void obj_ant_colb::grow_stale() {
    skeleton().play("pick_up");
    skeleton().speed = 0;
    swelling_ = 270;
}
void obj_ant_colb::step() {
    if (swelling_ > 0) --swelling_;
    // One swell takes 20 steps, from scale 1 up to 1.1 and back. At 0 the cosine is 1, so the
    // flask rests at its normal size.
    xscale = yscale = 1.05 - 0.05 * std::cos(swelling_ * std::numbers::pi / 10);
}
void obj_ant_colb::lift(std::function<void()> then) {
    // create() and grow_stale() stop the animation; at speed 0 it would not reach its end and then
    // would not be called.
    skeleton().speed = 1;
    play_then("pick_up", std::move(then));
}
void obj_ant_colb::set_in(std::function<void()> then) {
    skeleton().speed = 1;
    play_then("pick_down", std::move(then));
}

obj_ant_mini1_roof& put_lid() { return create<obj_ant_mini1_roof>(510, 370, lid_depth); }

void obj_ant_mini1_roof::create() {
    set_picture(folder.picture("form_top"));
    skeleton().speed = 0;
    hit_box = Box{-340, -80, 390, 70};
}
void obj_ant_mini1_roof::may_open(std::function<void()> then) {
    opened_ = std::move(then);
    skeleton().set_skin("opens");
}
void obj_ant_mini1_roof::press() {
    if (!opened_) {
        const Box handle = Box::around(place() + Point{28, 24}, 120, 50);
        if (handle.has(finger())) nudge(*this), folder.play_again("mini4/snd_ants_game4_set_up"); // it is shut
        return;
    }
    // opened_ stays set until the animation ends, so another press would start the opening again.
    mt_enable = false;
    folder.play_again("mini1/snd_ants_game1_lid");
    skeleton().speed = 1;
    play_then("action", [this] {
        // Taken out first, since opened_ belongs to the lid that is destroyed before the call.
        const auto then = std::exchange(opened_, {});
        destroy(*this);
        then();
    });
}

// --- the strip --------------------------------------------------------------------------------------------------

obj_items_panel& put_strip() {
    const double left = view_box().left, right = 197;
    const auto* bar = first<obj_progress_bar>();
    auto& strip = create<obj_items_panel>(0, 0, strip_depth);
    strip.panel_width = right - left;
    strip.delta_x = (bar ? bar->bounds().right + 7.5 : left + 70) - left;
    strip.delta_y = 15;
    strip.carried_away = 2 * room_width;
    strip.goes_when_used = false;
    return strip;
}
void add_to(obj_items_panel& strip, obj_panel_item& item, double size) {
    strip.add(item);
    item.fin_scale = size;
    const double air = 20; // room for the rim of the tray, too
    // With a panel_width of 197 and a delta_x of 70, 107 remain: a picture 214 wide lies there at
    // 0.5, or at size if that is smaller.
    item.s_scale = std::min(size, (strip.panel_width - strip.delta_x - air) / item.picture().width());
}
