// Washing the sheep: soap all over, a shower, a good shake; then its wool is shorn into a basket.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/particles/particles.h"
#include "framework/controller.h"
#include "framework/coverage.h"
#include "framework/looks.h"
#include "framework/tool.h"

namespace {
constexpr GameFolder folder{"games/tesk_2/sheep/mini3/", "game/tesk_2/sheep/moyka/sheep_"};
constexpr double sheep_depth = buttons_depth + 100;
constexpr Point sheep_place{room_width / 2, room_height / 2 + 50};

/// Never drawn: its shape tells where there is sheep to be washed.
struct obj_just_sheep : Object<obj_just_sheep> {
    CoverageGrid sheep_grid;

    void create() override {
        set_picture(load_sprite("sprites/obj_just_sheep.png"));
        sheep_grid.lay_over(*this, {.cell = 32});
    }
    void draw() const override {}
};

struct obj_sheep3_bubbles : Object<obj_sheep3_bubbles> { // a blob of foam
    void create() override {
        set_picture(load_sprite("sprites/obj_sheep3_bubbles.png"));
        frame = random_int(0, picture().frames() - 1);
        frame_speed = 0;
    }
};

/// Bubbles and flakes of wool in the air.
struct obj_sheep_game3_bubble : Object<obj_sheep_game3_bubble> {
    Particles particles{"particles/sheep.json"};

    void step() override { particles.step(); }
    void draw() const override { particles.draw(); }
};

struct obj_soap : Object<obj_soap, obj_tool> {
    void create() override;
    void drag() override;
};

struct obj_sheep_shower : Object<obj_sheep_shower, obj_tool> {
    void create() override;
    void drag() override;
    void step() override;
};

struct obj_hair_clipper : Object<obj_hair_clipper, obj_tool> {
    void create() override;
    void step() override;
};

/// One curl. It stays invisible while it is on the sheep, whose own picture shows it there.
struct obj_kudr : Object<obj_kudr> {
    std::string bone;
    bool trimmed = false;

    void fly_to_basket();
    void path_end() override;
};

struct obj_sheep_game3_basket_bck : Object<obj_sheep_game3_basket_bck, obj_decor> {};
struct obj_sheep_game3_basket_fr : Object<obj_sheep_game3_basket_fr, obj_decor> {};

struct obj_sheep_game3 : Object<obj_sheep_game3> {
    void create() override;
    void step() override;
    void shake();
    void grow_curls();
    void walk_off();
    void pose_ready() override; // the curls ride on their bones
    void path_end() override { destroy(*this); }
};

struct obj_controller_sheep_game3 : Object<obj_controller_sheep_game3, obj_parrent_game_controller> {
    Ref<obj_sheep_game3> sheep;

    void create() override {
        Base::create();
        max_progress = 4;
        ::create<obj_sheep_game3_bubble>(0, 0, sheep_depth - 3);
        fresh_start();
        say("sheep_g3.1");
    }

    void fresh_start() override {
        clear_props();
        destroy_all<obj_just_sheep>();
        ::create<obj_just_sheep>(sheep_place.x - 55, sheep_place.y);
        if (sheep) sheep->walk_off();
        sheep = ::create<obj_sheep_game3>(sheep_place.x, sheep_place.y, sheep_depth);
    }
    void clear_props() {
        destroy_all<obj_kudr>();
        destroy_all<obj_sheep_game3_basket_fr>();
        destroy_all<obj_sheep_game3_basket_bck>();
        for (auto& tool : all<obj_tool>())
            if (!tool.is_leaving()) tool.leave();
    }

    // --- soap first, then one stage after the other --------------------------------------------------------------
    void start_rinsing() {
        clear_props();
        first<obj_just_sheep>()->sheep_grid.clear();
        sheep->skeleton().play("idle_1");
        ::create<obj_sheep_shower>(room_width / 2, room_height / 2, sheep_depth - 50);
        say_once("sheep_g3.2");
    }
    void start_shaking() {
        clear_props();
        sheep->shake();
    }
    void start_shearing() {
        clear_props();
        const Point basket{0.2 * room_width, 0.85 * room_height};
        put_decor<obj_sheep_game3_basket_bck>(load_sprite("sprites/obj_sheep_game3_basket_bck.png"), basket,
                                              sheep_depth);
        put_decor<obj_sheep_game3_basket_fr>(load_sprite("sprites/obj_sheep_game3_basket_fr.png"), basket,
                                             sheep_depth - 5);
        ::create<obj_hair_clipper>(840, 440, sheep_depth - 50);
        sheep->grow_curls();
        folder.play("idle_2");
        say_once("sheep_g3.4");
    }

    Hint idle_hint() override {
        std::vector<Point> places;
        if (auto* clipper = first<obj_hair_clipper>()) {
            for (const auto& curl : all<obj_kudr>())
                if (!curl.trimmed) places.push_back(curl.place());
            return clipper->shows(places);
        }
        if (auto* shower = first<obj_sheep_shower>()) {
            for (const auto& foam : all<obj_sheep3_bubbles>()) places.push_back(foam.bounds().middle());
            return shower->shows(places);
        }
        auto* soap = first<obj_soap>();
        return soap ? soap->shows(first<obj_just_sheep>()->sheep_grid.spots_left()) : Hint{};
    }
};
const MinigameRoom rm_sheep_game3{
    "rm_sheep_game3", "sheep",          3, [] { create<obj_controller_sheep_game3>(0, 0); },
    Banner::left_top, Gifts::below_home};

obj_controller_sheep_game3& game() { return *first<obj_controller_sheep_game3>(); }

// --- the sheep comes and goes -----------------------------------------------------------------------------------
void obj_sheep_game3::create() {
    set_picture(folder.picture("sheep"));
    folder.play("action_0");
    play_then("action_0", [this] {
        skeleton().play("idle_0");
        ::create<obj_soap>(845, 72, depth - 10);
    });
}
void obj_sheep_game3::step() {
    if (skeleton().animation().starts_with("idle") && skeleton().passed(1))
        global::sm->play_file("game/tesk_2/sheep/mini2/jewelry_idle");
}
void obj_sheep_game3::walk_off() {
    skeleton().play("walks");
    follow(Path({{place()}, {{view_box().left - 300, y}}}), 8);
}

// --- soap -------------------------------------------------------------------------------------------------------
void obj_soap::create() {
    Base::create();
    set_picture(load_sprite("sprites/obj_soap.png"));
    xscale = yscale = 0.7;
    hit_box = {-90, -70, 84, 56};
    spd = a_step(35);
}
void obj_soap::drag() {
    auto& grid = first<obj_just_sheep>()->sheep_grid;
    const auto foam = [](const std::vector<CoverageGrid::Cell>& cells) {
        for (const auto& cell : cells)
            ::create<obj_sheep3_bubbles>(cell.box.left + random_int(-5, 5), cell.box.top + random_int(-5, 5),
                                         sheep_depth - 1);
    };
    foam(grid.rub(*this));
    if (grid.share() > 0.85) // white all over: foam spreads to an ear or a hoof that was left out
        for (const Point spot : grid.spots_left()) foam(grid.rub(*this, Box::around(spot, 1, 1)));
    if (grid.left() >= 5) return;
    game().start_rinsing();
    game().success();
}

// --- shower -----------------------------------------------------------------------------------------------------
void obj_sheep_shower::create() {
    Base::create();
    set_picture(folder.picture("spr_sheep_mini3_shower"));
    hit_box = {50, -130, 450, 50};
    grip = {180, -90}, tip = {100, -20};
    at_rest = "idle", at_work = "action";
    noise.emplace("game/tesk_2/sheep/moyka/shower_action");
    spd = a_step(35);
}
void obj_sheep_shower::drag() {
    const Box jet = Box::around(tip_place(), 80, 80);
    auto& bubbles = first<obj_sheep_game3_bubble>()->particles;
    for (const auto& foamy : first<obj_just_sheep>()->sheep_grid.rub(*this, jet))
        if (jet.touches(foamy.box)) bubbles.burst({.type = "bubble_particle", .area = jet}, random_int(1, 3));
    for (auto& foam : all<obj_sheep3_bubbles>())
        if (foam.bounds().touches(jet)) destroy(foam);
    constexpr int few = 12; // they run off with the water, one after the other
    if (count<obj_sheep3_bubbles>() <= few && exists<obj_sheep3_bubbles>()) destroy(*first<obj_sheep3_bubbles>());
}
void obj_sheep_shower::step() {
    Base::step();
    if (is_leaving() || count<obj_sheep3_bubbles>() >= 3) return;
    destroy_all<obj_sheep3_bubbles>();
    folder.play("idle_1");
    spd = a_step(20);
    leave_to(Point{room_width, room_height}, [] {
        game().start_shaking();
        game().success();
    });
}

void obj_sheep_game3::shake() {
    folder.play("action_2");
    play_then("action_2", [] {
        game().success();
        game().start_shearing();
    });
}

// --- clipper ----------------------------------------------------------------------------------------------------
void obj_sheep_game3::grow_curls() {
    skeleton().play("idle_3");
    for (const auto bone : skeleton().bones()) {
        if (!bone.starts_with("kudr") && !bone.starts_with("hvost")) continue; // curls and the tail
        auto& curl = ::create<obj_kudr>(room_width / 2, room_height / 2, sheep_depth - 1);
        curl.bone = bone;
        curl.set_picture(load_sprite("sprites/spr_" + curl.bone + ".png"));
        curl.alpha = 0;
    }
}
void obj_sheep_game3::pose_ready() {
    for (auto& curl : all<obj_kudr>())
        if (!curl.trimmed) curl.move_to(bone_place(*this, curl.bone));
}

void obj_hair_clipper::create() {
    Base::create();
    set_picture(load_sprite("sprites/obj_hair_clipper.json"));
    hit_box = {-130, -120, 95, 95};
    grip = {-36, -56}, tip = {-100, -100};
    at_rest = "idle_0", at_work = "idle_1";
    noise.emplace("game/tesk_2/sheep/moyka/razor_idle_1");
    spd = a_step(35);
}
void obj_hair_clipper::step() {
    Base::step();
    if (!can_drag) return; // it cuts nothing on its way home
    for (auto& curl : all<obj_kudr>()) {
        if (curl.trimmed || !touches(curl.bounds(), tip_place(), 30)) continue;
        game().sheep->skeleton().set_attachment(curl.bone, "");
        first<obj_sheep_game3_bubble>()->particles.emit("kudr_particle", curl.place() - Point{0, 25}, 10);
        curl.fly_to_basket();
    }
}

void obj_kudr::fly_to_basket() {
    trimmed = true;
    minigame()->helped();
    alpha = 1;
    const Point basket = first<obj_sheep_game3_basket_fr>()->place();
    const auto near_basket = [&](double top, double bottom) {
        return Point{double(random_int(basket.x - 20, basket.x + 30)),
                     double(random_int(basket.y + top, basket.y + bottom))};
    };
    std::vector<PathPoint> way{{place()}, {{1.4 * basket.x, 0.2 * room_height}}, {near_basket(-40, -20), 0.5}};
    if (bone == "hvost") way.push_back({near_basket(0, 20), 0.5});
    follow(Path(std::move(way), true), 30);
}
void obj_kudr::path_end() {
    for (const auto& curl : all<obj_kudr>())
        if (!curl.trimmed || curl.on_path()) return;
    minigame()->success();
}
}
