// Sweet honey: honeycombs fall out of the wax, and the child moves the jar under them.
#include "assets/game_folder.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "engine/graphics/draw.h"
#include "engine/world/hits.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/looks.h"
#include "framework/props.h"

namespace {
constexpr GameFolder folder{"games/tesk_2/bee/mini3/spr_bee_mini3_", "game/tesk_2/bee/"};
constexpr double honeycomb_width = 101, honeycomb_height = 113, wall_size = 33;

/// The middles of the cells that honeycombs may fall out of; a larger display shows more of them.
std::vector<Point> cells_in_view() {
    std::vector<Point> cells{{271, 88}, {208, 199}, {343, 202}, {406, 85}, {478, 202},
                             {541, 88}, {616, 202}, {751, 202}, {676, 88}, {814, 85}};
    const bool is_wide = global::view_width > room_width + 1.5 * (honeycomb_width + wall_size);
    const bool is_high = std::abs(global::view_delta_h) >= honeycomb_height + wall_size;
    const auto add = [&](std::initializer_list<Point> more) { cells.insert(cells.end(), more); };
    if (is_wide) add({{70, 202}, {136, 88}, {952, 88}, {886, 205}});
    if (is_high) add({{205, -32}, {337, -29}, {478, -32}, {610, -29}, {748, -26}});
    if (is_wide && is_high) add({{67, -29}, {883, -32}});
    return cells;
}

constexpr std::string_view drops[] = {"drop_0", "drop_1", "drop_2"};

struct obj_jug;
struct obj_honeycomb : Object<obj_honeycomb> {
    bool hangs() const { return skeleton().frame() < 60; }
    /// The honey that drips ahead of it does not run through the jar.
    void drip_into(const obj_jug&);
    void create() override;
};

/// A caught honeycomb melts into the honey.
struct obj_melting_honeycomb : Object<obj_melting_honeycomb> {
    void create() override;
    void step() override;
};

/// Honey that falls out of the frame where a child touches it.
struct obj_honey : Object<obj_honey> {
    void create() override { set_picture(folder.picture("honey")); }
    void step() override;

  private:
    double speed_ = 0;
};

/// Moves only to the left and right, and no faster than its top speed.
struct obj_jug : Object<obj_jug, obj_dragable> {
    Picture honey, shadow;

    void create() override;
    void step() override;
    Point held_place(Point wanted) const override;
    bool released() override { return true; }
    void draw() const override;
    /// Whether a drop has reached the honey in the glass, or its bottom.
    bool has_caught(Point drop) const {
        return bounds().has(drop) && drop.y > bounds().bottom - std::max(honey_height(), 20.0);
    }

  private:
    double honey_height() const { return first<obj_progress_bar>()->progress * honey.height(); }
};

struct obj_bee_mini3_honeycomb_bunch : Object<obj_bee_mini3_honeycomb_bunch, mtObj> {
    void create() override;
    void press() override;
    void step() override { y = first<obj_menu_bg>()->bounds().top; }
};

struct obj_controller_bee_game3 : Object<obj_controller_bee_game3, obj_parrent_game_controller> {
    std::vector<Point> cells_center_coords;
    Point past_honeycomb;

    /// Called when the honeycomb was caught or lost.
    void next();

    void create() override;
    void on_alarm(int) override;
    Hint idle_hint() override;
    bool is_on_its_way(Instance& one) const override {
        return one.as<obj_honeycomb>() || one.as<obj_honey>() || Base::is_on_its_way(one); // they drip and fall
    }
};
const MinigameRoom rm_bee_game3{
    "rm_bee_game3", "bee", 3, [] { create<obj_controller_bee_game3>(0, 0); }, Banner::none, Gifts::below_home};

void obj_controller_bee_game3::create() {
    Base::create();
    max_progress = 10;
    auto& jug = ::create<obj_jug>(500, 0.8 * room_height, buttons_depth + 15);
    auto& handle = ::create<obj_tap_collider>(jug.x, jug.y, jug.depth + 0.5);
    handle.hit_box = jug.picture().box();
    handle.follow_inst = jug;
    handle.callback = [&handle, &jug] { give(handle.mt_devId_p, jug, jug.place()); };
    ::create<obj_bee_mini3_honeycomb_bunch>(0, 0, first<obj_menu_bg>()->depth - 1);
    cells_center_coords = cells_in_view();
    next();
    say("bees_g3");
}
void obj_controller_bee_game3::next() {
    destroy_all<obj_honeycomb>();
    alarm[0] = 5;
}
/// Never the same row or column twice running, so that the jar has to move.
void obj_controller_bee_game3::on_alarm(int) {
    const Point cell = choose_from(cells_center_coords), past = std::exchange(past_honeycomb, cell);
    if (cell.x == past.x || cell.y == past.y) {
        alarm[0] = 5;
        return;
    }
    ::create<obj_honeycomb>(cell.x, cell.y, first<obj_jug>()->depth + 1);
    folder.play_again("bee");
}
Hint obj_controller_bee_game3::idle_hint() {
    auto& jug = *first<obj_jug>();
    const auto* comb = first<obj_honeycomb>();
    if (!comb || !comb->hangs()) return {};
    return {.gesture = Hint::drag, .from = jug, .to = Point{comb->x, jug.y}, .carries = true};
}

void obj_honeycomb::create() {
    set_picture(folder.picture("honeycomb"));
    play_then("action", [] { first<obj_controller_bee_game3>()->next(); });
}
void obj_honeycomb::drip_into(const obj_jug& jar) {
    for (const std::string_view drop : drops)
        if (jar.has_caught(bone_place(*this, drop))) skeleton().set_attachment(drop, "");
}

void obj_melting_honeycomb::create() {
    constexpr int hanging_still = 115;
    set_picture(folder.picture("honeycomb"));
    skeleton().play("action");
    skeleton().set_frame(hanging_still);
    skeleton().speed = 0;
    for (const std::string_view drop : drops) skeleton().set_attachment(drop, "");
}
void obj_melting_honeycomb::step() {
    constexpr double sinks = 9;
    const auto& jar = *first<obj_jug>();
    const Box glass = jar.bounds();
    x = toward_by(x, (glass.left + glass.right) / 2, sinks);
    y = toward_by(y, glass.bottom - honeycomb_height / 2, sinks);
    if (y > glass.top + honeycomb_height / 2 && obj_disapear(*this)) destroy(*this);
}

// --- the frame --------------------------------------------------------------------------------------------------
void obj_bee_mini3_honeycomb_bunch::create() {
    set_picture(folder.picture("honeycomb_bunch"));
    mt_prec = true;
}
void obj_bee_mini3_honeycomb_bunch::press() {
    folder.play_again("honey");
    ::create<obj_honey>(finger().x, finger().y, first<obj_jug>()->depth + 2);
    auto* comb = first<obj_honeycomb>();
    if (comb && Box::around(comb->place(), honeycomb_width, honeycomb_height).has(finger())) nudge(*comb);
}
void obj_honey::step() {
    speed_ += 0.3;
    y += speed_;
    if (first<obj_jug>()->has_caught(place()) || y > view_box().bottom + height()) destroy(*this);
}

// --- the jar ----------------------------------------------------------------------------------------------------
void obj_jug::create() {
    set_picture(folder.picture("jug_empty"));
    honey = folder.picture("jug_full");
    shadow = folder.picture("jug_shadow");
    const Box whole = picture().box();
    hit_box = Box{23, 0, 154, 162}.moved(whole.left, whole.top);
    held_depth = depth;
    alpha = 0.8;
}
void obj_jug::step() {
    appear_obj(*this);
    Base::step();
    auto* comb = first<obj_honeycomb>();
    if (!comb) return;
    comb->drip_into(*this);
    if (!touches_exactly(*comb, bounds())) return;
    const Point there = bone_place(*comb, "comb");
    ::create<obj_melting_honeycomb>(there.x, there.y, comb->depth);
    sound::set_pitch(folder.play_again("comb_lands"), 1 + 0.04 * global::progress); // merrier each time
    first<obj_controller_bee_game3>()->next();
    minigame()->success();
}
Point obj_jug::held_place(Point wanted) const {
    constexpr double move_speed = 25, beside_buttons = 85;
    const double half = picture().width() / 2;
    const double least = view_box().left + half - hit_box->left,
                 most = view_box().right - beside_buttons - half - hit_box->right;
    return {std::clamp(toward_by(x, wanted.x, move_speed), least, most), ystart};
}
void obj_jug::draw() const {
    const Box glass = bounds();
    draw_picture(shadow, 0, {x + 7.5, glass.bottom}, {white, alpha});
    const double high = honey_height();
    draw_part(honey, 0, {0, honey.height() - high, honey.width(), honey.height()},
              {glass.left, glass.bottom - high, glass.width() / honey.width(), 1}, {white, alpha});
    draw_self();
}
}
