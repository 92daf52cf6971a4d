// Cleaning the pen: the benches go out, the rake gathers the old hay, fresh hay is spread, and the goat comes in.
#include "assets/game_folder.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "framework/controller.h"
#include "framework/curves.h"
#include "framework/points.h"
#include "framework/tool.h"
#include "minigames/location3/goat/goat.h"

#include <fmt/format.h>

namespace {
constexpr GameFolder folder{"games/goat/mini3/sprites/", "games/goat/mini3/sounds/snd_goat_g3_"};
constexpr double front = buttons_depth + 500; // depth of the things that stand there
constexpr double behind_all = 1000;
constexpr int few = 7;          // pieces of old hay that can be left to fade by themselves
constexpr double enough = 0.85; // share of the floor under fresh hay

/// Glimmers for as long as the thing is waiting to be used.
class Glow {
  public:
    void set_picture(std::string_view name) { picture_ = folder.picture(name); }
    void step() { pulse_.move(true); }
    void draw(const Instance&) const;

  private:
    Picture picture_;
    AnimationCurve pulse_{12, 0.025};
};

/// There are some 270 of these, so each step has to cost next to nothing.
struct obj_goat5_hay : Object<obj_goat5_hay> {
    enum { wait_raken, follow, fall, nothing, fades } state = wait_raken;
    Point on_rake{double(random_int(-30, 30)), double(random_int(-30, 30))};
    int fall_amount = random_int(15, 22);
    double str = 0.1; // how fast it fades
    int rustles = 0;  // steps left, after a finger touched it

    void become_old();
    void become_fresh();
    void step() override;
};

struct obj_goat3_item : Object<obj_goat3_item, obj_dragable> {
    std::string_view my_snd;
    Glow bg;

    void press() override;
    void step() override;
    void draw() const override;
};

struct obj_goat_3_raken : Object<obj_goat_3_raken, obj_tool> {
    Glow bg;
    bool is_opportunity_collect = false;

    void create() override;
    bool waits_for_its_turn() const override { return exists<obj_goat3_item>(); }
    bool may_take() const override { return !waits_for_its_turn(); }
    void pressed() override { is_opportunity_collect = true; }
    void drag() override;
    bool released() override;
    void came_home() override { is_opportunity_collect = true; }
    bool works() const override;
    void step() override;
    void draw() const override;
    bool is_full() const;

  private:
    void leave_for_good();
    void carry_out(std::function<void()> then);
};

struct obj_goat3_main_hay : Object<obj_goat3_main_hay, obj_dragable> {
    bool disapper = false;

    void create() override { set_picture(folder.picture("normal_hey")); }
    void drag() override;
    void came_home() override { destroy(*this); }
    void step() override;
};

struct obj_goat3_hay_stack : Object<obj_goat3_hay_stack, mtObj> {
    bool gives() const;
    void press() override;
    void step() override;

  private:
    AnimationCurve pulse_{12, 0.025};
};

struct obj_controller_goat_game3 : Object<obj_controller_goat_game3, obj_parrent_game_controller> {
    std::vector<Point> good_hay_coord; // places that still need fresh hay

    double good_hay_fill_percent() const;
    void rake_is_done();

    std::string background() const override { return "games/goat/rm_goat_game2.png"; } // the same barn
    void create() override;
    void fresh_start() override;
    void on_alarm(int) override { say_once("goat_g4_clean2"); }
    Hint idle_hint() override;

  private:
    void place_things();
    void rustle(Point) const;
    void strew_hay();
    std::size_t good_hay_coord_lenght_ = 0;
    double offset_next_button_ = 974; // the right edge of the floor
};
const MinigameRoom rm_goat_game3{"rm_goat_game3", "goat", 3, [] { create<obj_controller_goat_game3>(0, 0); }};

obj_controller_goat_game3& game() { return *first<obj_controller_goat_game3>(); }

// --- the pen ----------------------------------------------------------------------------------------------------

void obj_controller_goat_game3::create() {
    Base::create();
    max_progress = 6;
    add_decors({"games/goat/mini2/sprites/"}, {{"cveti", {669, 138}}, {"sennica", {832, 245}}});
    put_decor(folder.picture("goat_seno_ch13_03"), {-30, 590}, buttons_depth + 7);
    auto& floor = ::create<obj_tap_collider>(room_width / 2, 490, behind_all);
    floor.cover(room_width, 172);
    floor.callback = [this, &floor] { rustle(floor.finger()); };
    fresh_start();
    say("goat_g4_clean1");
}
/// Whoever reaches into the hay hears it, even when it is not yet its turn.
void obj_controller_goat_game3::rustle(Point at) const {
    bool heard = false;
    for (auto& hay : all<obj_goat5_hay>()) {
        if (hay.rustles > 0 || distance(hay.place(), at) > 60) continue;
        hay.rustles = 24;
        heard = true;
    }
    if (heard) folder.play_again("hay");
}

/// Later rounds keep the floor under the Next button free.
void obj_controller_goat_game3::fresh_start() {
    for (auto& hay : all<obj_goat5_hay>()) hay.state = obj_goat5_hay::fades, hay.str = 0.2;
    destroy_all<obj_goat3_item>();
    destroy_all<obj_goat_3_raken>();
    destroy_all<obj_goat3_hay_stack>();
    destroy_all<obj_goat3_main_hay>();
    destroy_all<obj_goat_window>();
    place_things();
    strew_hay();
    offset_next_button_ = 849;
}

void obj_controller_goat_game3::place_things() {
    constexpr struct {
        std::string_view picture;
        Point at;
        std::string_view sound;
    } things[] = {{"bench_0", {295, 512}, "bench"}, {"bench_1", {835, 415}, "bench"}, {"bucket", {605, 414}, "bucked"}};
    double depth = front;
    for (const auto& [name, at, sound] : things) {
        auto& thing = ::create<obj_goat3_item>(at.x, at.y, depth--);
        thing.set_picture(folder.picture(name));
        thing.bg.set_picture(fmt::format("{}_0", name));
        thing.my_snd = sound;
    }
    ::create<obj_goat_3_raken>(480, 275, depth--);
    ::create<obj_goat3_hay_stack>(140, 490, depth--).set_picture(folder.picture("goat_seno_ch13_04"));
    ::create<obj_goat_window>(room_width / 2, room_height / 2, depth).wait_for_goat();
}

void obj_controller_goat_game3::strew_hay() {
    const double edge = offset_next_button_;
    const Point floor[] = {{166, 411},  {378, 558}, {728, 560}, {edge, 556},
                           {edge, 419}, {524, 416}, {465, 450}, {402, 412}};
    auto places = create_coords(floor);
    for (const Point at : get_unique_rand_coords(places, 120, 15)) ::create<obj_goat5_hay>(at.x, at.y).become_old();
    std::ranges::copy(create_coords(floor), std::back_inserter(places));
    good_hay_coord = get_unique_rand_coords(places, 500, 20);
    good_hay_coord_lenght_ = good_hay_coord.size();
}

double obj_controller_goat_game3::good_hay_fill_percent() const {
    return good_hay_coord_lenght_ ? 1 - double(good_hay_coord.size()) / good_hay_coord_lenght_ : 0;
}

void obj_controller_goat_game3::rake_is_done() {
    success();
    alarm[0] = 37;
}

Hint obj_controller_goat_game3::idle_hint() {
    for (auto& thing : all<obj_goat3_item>())
        if (thing.can_drag) return {.from = Spot(thing, {-10, -15})};
    if (auto* rake = first<obj_goat_3_raken>()) {
        std::vector<Point> old;
        for (const auto& hay : all<obj_goat5_hay>())
            if (hay.state == obj_goat5_hay::wait_raken) old.push_back(hay.place());
        return rake->shows(old);
    }
    auto& stack = *first<obj_goat3_hay_stack>();
    if (!stack.gives()) return {};
    Hint spreading{.gesture = Hint::drag, .from = stack, .brings = folder.picture("normal_hey")};
    for (std::size_t n = 0; n < 6; ++n) spreading.by_way_of.push_back(good_hay_coord[n * good_hay_coord.size() / 6]);
    spreading.to = spreading.by_way_of.back();
    return spreading;
}

void Glow::draw(const Instance& who) const {
    const double strength = pulse_.evaluate(3);
    Placement there = who.placement();
    there.xscale *= 1 + 0.01 * strength, there.yscale *= 1 + 0.01 * strength;
    draw_picture(picture_, 0, there, {white, strength * who.alpha});
}

// --- the benches ------------------------------------------------------------------------------------------------

void obj_goat3_item::press() {
    if (!can_drag) return;
    folder.play_again(my_snd);
    depth = buttons_depth + 1;
    fly_to({{view_box().right + 150, y}}, [this] {
        destroy(*this);
        game().success();
        if (!exists<obj_goat3_item>()) game().say_once("goat_g4_clean3");
    });
}
void obj_goat3_item::step() {
    Base::step();
    bg.step();
}
void obj_goat3_item::draw() const {
    if (can_drag) bg.draw(*this);
    Base::draw();
}

// --- the rake ---------------------------------------------------------------------------------------------------

void obj_goat_3_raken::create() {
    Base::create();
    set_picture(folder.picture("raker"));
    bg.set_picture("raker_0");
    tip = {0, 120};
    grip = {0, -30};
    noise.emplace(folder.sound("rake"));
    spd = 14; // the child wants it back soon
}
bool obj_goat_3_raken::is_full() const {
    for (const auto& hay : all<obj_goat5_hay>())
        if (hay.state == obj_goat5_hay::follow) return true;
    return false;
}
bool obj_goat_3_raken::works() const { return mouse_down && (x != xprevious || y != yprevious); }

void obj_goat_3_raken::drag() {
    int waiting = 0;
    for (const auto& hay : all<obj_goat5_hay>()) waiting += hay.state == obj_goat5_hay::wait_raken;
    if (waiting >= few) return;
    for (auto& hay : all<obj_goat5_hay>())
        if (hay.state == obj_goat5_hay::wait_raken) hay.state = obj_goat5_hay::fades;
    leave_for_good();
}
void obj_goat_3_raken::leave_for_good() {
    const auto gone = [this] {
        destroy(*this);
        game().rake_is_done();
    };
    is_opportunity_collect = false;
    if (is_full())
        carry_out(gone);
    else
        fly_to(home(), gone);
}
bool obj_goat_3_raken::released() {
    is_opportunity_collect = false;
    if (!is_full()) return false;
    carry_out([this] { move_back(); });
    return true;
}
void obj_goat_3_raken::carry_out(std::function<void()> then) {
    fly_to({{view_box().right + 150, y}}, [then = std::move(then)] {
        for (auto& hay : all<obj_goat5_hay>())
            if (hay.state == obj_goat5_hay::follow) destroy(hay);
        then();
    });
}
void obj_goat_3_raken::step() {
    Base::step();
    bg.step();
}
void obj_goat_3_raken::draw() const {
    if (can_drag && !mouse_down && may_take()) bg.draw(*this);
    Base::draw();
}

// --- hay --------------------------------------------------------------------------------------------------------

// Pieces with the same picture get the same depth, so that they can be drawn in one go.
void obj_goat5_hay::become_old() {
    const int kind = random_int(6, 12);
    set_picture(folder.picture("bad_hay_{}", kind));
    depth = -390 - 0.1 * kind;
}
/// Sorted into rows: lower on the screen is nearer.
void obj_goat5_hay::become_fresh() {
    const int kind = random_int(6, 9);
    set_picture(folder.picture("goat_seno_ch{:02}", kind));
    depth = -30 * std::ceil((y + fall_amount) / 30) - 0.1 * kind;
    state = fall;
    angle = random_real(-5, 5);
    xscale = yscale = random_real(0.9, 1);
}

void obj_goat5_hay::step() {
    if (rustles > 0) angle += rustles-- % 8 < 4 ? 3 : -3;
    if (state == nothing) return;
    if (state == fades && obj_disapear(*this, str)) return destroy(*this);
    if (state == fall) {
        y += 2;
        fall_amount -= 2;
        if (fall_amount > 0) return;
        state = nothing;
        if (one_in(11) || !global::sm->_is_playing(folder.sound("hay")))
            sound::set_pitch(folder.play_again("hay"), 1 + random_real(0.2, 0.5));
        return;
    }
    const auto* rake = first<obj_goat_3_raken>();
    if (!rake) return;
    if (state == wait_raken && rake->is_opportunity_collect && distance(place(), rake->tip_place()) < 60)
        state = follow;
    if (state != follow) return;
    move_to(rake->tip_place() + on_rake);
    depth = rake->depth;
}

bool obj_goat3_hay_stack::gives() const {
    return !exists<obj_goat_3_raken>() && !exists<obj_goat3_main_hay>() && less(game().good_hay_fill_percent(), enough);
}
void obj_goat3_hay_stack::press() {
    if (!gives()) return nudge(*this);
    sound::set_pitch(folder.play("hay"), 1.5);
    give(mt_devId_p, ::create<obj_goat3_main_hay>(x, y, depth - 10));
}

/// Swells now and then while it is waiting to be used.
void obj_goat3_hay_stack::step() {
    pulse_.move(true);
    xscale = yscale = gives() ? pulse_.evaluate(1) : 1;
}

/// Drops hay wherever it passes.
void obj_goat3_main_hay::drag() {
    const Point drops = place() + Point{-12, 16};
    std::erase_if(game().good_hay_coord, [&](Point spot) {
        if (distance(spot, drops) >= 65) return false;
        ::create<obj_goat5_hay>(spot.x + random_int(-7, 7), spot.y - random_int(15, 22)).become_fresh();
        return true;
    });
    if (less(game().good_hay_fill_percent(), enough)) return;
    let_go();
    can_drag = false;
    disapper = true;
    game().success();
    first<obj_goat_window>()->action();
}
void obj_goat3_main_hay::step() {
    Base::step();
    if (disapper && obj_disapear(*this, 0.025)) destroy(*this);
}
}
