// Feeding the ants: the bag pours heaps of food onto the sand. Each ant eats seven pieces, and two ants share a heap.
#include "assets/game_folder.h"
#include "core/developer.h"
#include "core/rooms.h"
#include "core/view.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/looks.h"
#include "framework/props.h"
#include "framework/win_show/win_show.h"
#include "minigames/location4/ant/colony.h"

namespace {
constexpr GameFolder folder{"games/tesk_4/ant/mini2/", "games/tesk_4/ant/mini2/snd_ants_game2_"};
constexpr int meals = 7, ants_a_heap = 2;
constexpr double open_top = 366; // the top of the glass box, which the bag pours into
constexpr Point tipped_mouth{-22, -40};

struct obj_ant_mini2_food;

struct obj_ant_mini2_food_part : Object<obj_ant_mini2_food_part> {
    int ind = 0; // the kind of food, 0 or 1
    Ref<obj_ant_mini2_food> papa;
    bool is_claimed = false;

    /// After this many steps it falls from the mouth of the bag, behind the front glass, to where it was created.
    void fall(int steps);
    bool lies() const { return !falls_; }
    void step() override;

  private:
    bool falls_ = false;
    int wait_ = 0;
    double speed_ = 0;
};

/// A heap of food, which disappears with its last piece.
struct obj_ant_mini2_food : Object<obj_ant_mini2_food> {
    void create() override;
    void step() override;
    void draw() const override {}
    /// The nearest piece that no ant is after.
    obj_ant_mini2_food_part* get_closed_part(Point) const;
    bool has_room() const;
    /// Removes the heap, unless it is still being poured: that one is kept for the next level.
    void clear_away();
};

struct obj_ant_mini2 : Object<obj_ant_mini2, obj_ant_parent> {
    bool is_hungry = true;
    int eated_cnt = 0;
    Ref<obj_ant_mini2_food> current_food;

    void search_food();
    void fresh_start();
    void step() override;
    void path_end() override;

  private:
    void run_to(obj_ant_mini2_food_part&);
    void eat();
    void eaten();
    Ref<obj_ant_mini2_food_part> current_food_part_;
    bool is_busy_ = false; // it is running to a piece or eating it
};

struct obj_ant_mini2_food_bag_2 : Object<obj_ant_mini2_food_bag_2, obj_dragable> {
    void create() override;
    bool released() override;
    void draw() const override;

  private:
    void pour(Point heap);
};

struct obj_controller_ant_game2 : Object<obj_controller_ant_game2, obj_parrent_game_controller> {
    void create() override;
    void fresh_start() override;
    void key(input::Key) override;
    Hint idle_hint() override;
};
const MinigameRoom rm_ant_game2{
    "rm_ant_game2", "ant", 2, [] { create<obj_controller_ant_game2>(0, 0); }, Banner::left_top, Gifts::below_home};

// --- the game ---------------------------------------------------------------------------------------------------

void obj_controller_ant_game2::create() {
    Base::create();
    max_progress = ants;
    ::create<obj_shared_objects_creator>(0, 0, grid_depth);
    put_flasks();
    put_ants<obj_ant_mini2>();
    const double between_edge_and_sand = (view_box().left + 260) / 2;
    ::create<obj_ant_mini2_food_bag_2>(between_edge_and_sand + 70, 582.5, buttons_depth + 10);
    say("ants_g2");
}

void obj_controller_ant_game2::fresh_start() {
    for (auto& heap : all<obj_ant_mini2_food>()) heap.clear_away();
    for (auto& ant : all<obj_ant_mini2>()) ant.fresh_start();
}

/// Shows where to pour more food, as long as there is an ant without a heap.
Hint obj_controller_ant_game2::idle_hint() {
    auto& bag = *first<obj_ant_mini2_food_bag_2>();
    int waiting = 0, room = 0;
    for (const auto& ant : all<obj_ant_mini2>()) waiting += ant.is_hungry && !ant.current_food;
    for (const auto& heap : all<obj_ant_mini2_food>()) room += heap.has_room();
    if (!bag.can_drag || waiting == 0 || room > 0) return {};
    Point best{340, 500};
    const auto space = [](Point p) {
        const auto* heap = nearest<obj_ant_mini2_food>(p);
        return heap ? distance(p, heap->place()) : room_width;
    };
    for (double x = 340; x <= 780; x += 110)
        if (space({x, 500}) > space(best) + 1) best.x = x;
    const Point grip{-80, -80};
    return {.gesture = Hint::drag, .from = {bag, grip}, .to = Point{best.x, open_top} + grip, .carries = true};
}

void obj_controller_ant_game2::key(input::Key key) {
    const Point mouse = developer_mouse();
    if (developer_key(key) == 'a') ::create<obj_ant_mini2>(mouse.x, mouse.y);
    if (developer_key(key) == 'c') ::create<obj_ant_mini2_food>(mouse.x, mouse.y);
    if (developer_key(key) == 'u')
        for (auto& ant : all<obj_ant_mini2>()) ant.fresh_start();
}

// --- the bag ----------------------------------------------------------------------------------------------------

void obj_ant_mini2_food_bag_2::create() {
    set_picture(folder.picture("feed"));
    skeleton().speed = 0;
    hit_box = Box{-150, -150, -10, -10};
}

/// Anywhere over the ants' home will do; the food always falls onto the sand.
bool obj_ant_mini2_food_bag_2::released() {
    const Box sand{280, 467, 823, 519};
    const double top_of_home = 131;
    if (x < sand.left - 60 || x > sand.right + 200 || bounds().middle().y < top_of_home) return false;
    const Point heap{std::clamp(x, sand.left, sand.right), std::clamp(y, sand.top, sand.bottom)};
    fly_to(Point{heap.x, open_top} - tipped_mouth, [this, heap] { pour(heap); });
    return true;
}

void obj_ant_mini2_food_bag_2::pour(Point heap) {
    ::create<obj_ant_mini2_food>(heap.x, heap.y);
    folder.play_again("feed");
    skeleton().speed = 1;
    play_then("action", [this] {
        skeleton().play("action");
        skeleton().speed = 0;
        move_back();
    });
}

void obj_ant_mini2_food_bag_2::draw() const {
    draw_shadow(*this, {0, 1});
    Base::draw();
}

// --- the food ---------------------------------------------------------------------------------------------------

void obj_ant_mini2_food::create() {
    struct Grain {
        double dx, dy;
        int kind;
    };
    static constexpr Grain grains[] = {{8, 2, 1},  {3, 1, 0},   {-1, 2, 1},  {15, 2, 1},  {-2, -5, 1},
                                       {7, -3, 1}, {-15, 3, 1}, {-10, 0, 0}, {-7, -2, 1}, {-5, 0, 0},
                                       {5, -5, 0}, {10, -3, 0}, {16, 0, 0},  {22, 1, 0}};
    constexpr int bag_tips = 16; // steps that the bag takes to tip
    for (int n = 0; const auto& [dx, dy, kind] : grains) {
        auto& piece = ::create<obj_ant_mini2_food_part>(x + dx - 1, y + dy - 2, -(y + dy - 2));
        piece.set_picture(folder.picture("food_{}", kind));
        piece.ind = kind;
        piece.papa = *this;
        piece.fall(bag_tips + 2 * n++);
    }
}
void obj_ant_mini2_food_part::fall(int steps) {
    constexpr double behind_the_front_glass = -1200;
    falls_ = true;
    wait_ = steps;
    visible = false;
    depth = behind_the_front_glass;
    y = std::min(ystart, open_top);
}
void obj_ant_mini2_food_part::step() {
    if (!falls_ || wait_-- > 0) return;
    visible = true;
    y = std::min(y + (speed_ += 0.7), ystart);
    if (y < ystart) return;
    falls_ = false;
    depth = -y;
}
void obj_ant_mini2_food::step() {
    for (const auto& piece : all<obj_ant_mini2_food_part>())
        if (piece.papa == this) return;
    destroy(*this);
}

obj_ant_mini2_food_part* obj_ant_mini2_food::get_closed_part(Point from) const {
    const auto free = [this](const auto& piece) { return piece.papa == this && piece.lies() && !piece.is_claimed; };
    const auto found = nearest_first<obj_ant_mini2_food_part>(from, free);
    return found.empty() ? nullptr : found.front();
}
void obj_ant_mini2_food::clear_away() {
    std::vector<obj_ant_mini2_food_part*> pieces;
    for (auto& piece : all<obj_ant_mini2_food_part>())
        if (piece.papa == this) pieces.push_back(&piece);
    if (!std::ranges::all_of(pieces, &obj_ant_mini2_food_part::lies)) return;
    for (auto* piece : pieces) destroy(*piece);
    destroy(*this);
}
bool obj_ant_mini2_food::has_room() const {
    int eaters = 0;
    for (const auto& ant : all<obj_ant_mini2>()) eaters += ant.current_food == this;
    return eaters < ants_a_heap && get_closed_part(place());
}

// --- the ants ---------------------------------------------------------------------------------------------------

/// Not while the win is celebrated: no meal counts then, and an ant that got full would be missing in the next level.
void obj_ant_mini2::search_food() {
    if (!is_hungry || is_busy_ || exists<obj_controller_reward_show>()) return;
    if (current_food)
        if (auto* piece = current_food->get_closed_part(place())) return run_to(*piece);
    current_food = {};
    for (auto* heap : nearest_first<obj_ant_mini2_food>(place(), [](const auto& one) { return one.has_room(); })) {
        if (!is_in_arena()) return search_zone(obj_shared_objects_creator::arena_zone_ind, 4);
        if (on_path()) return;
        current_food = *heap;
        return run_to(*heap->get_closed_part(place()));
    }
}

void obj_ant_mini2::run_to(obj_ant_mini2_food_part& piece) {
    wait();
    is_busy_ = true;
    piece.is_claimed = true;
    current_food_part_ = piece;
    walk_to(piece.place(), 2 * move_speed, [this] { eat(); });
}

void obj_ant_mini2::eat() {
    stand();
    if (!current_food_part_) return eaten();
    skeleton().set_attachment("food_eat_1", current_food_part_->ind == 0 ? "food_open6" : "food_open1");
    destroy(*current_food_part_);
    folder.play("eat");
    skeleton().speed = std::min(1.2 + 0.15 * eated_cnt, 1.8); // it tastes better and better
    play_then(from_side_of(*this, "o1_eat"), [this] {
        skeleton().speed = 1;
        ++eated_cnt;
        eaten();
    });
}

void obj_ant_mini2::eaten() {
    is_busy_ = false;
    stay_for_now();
    stroll_after(15);
    if (eated_cnt < meals) return search_food();
    if (!is_hungry) return;
    is_hungry = false; // and it keeps its place at the heap: a third one would eat what its neighbour needs
    minigame()->success();
}

/// Each of them looks around once a second, but not all in the same step, as finding a way takes time.
void obj_ant_mini2::step() {
    Base::step();
    if (!current_food && (world::now() + 7 * serial()) % second == 0) search_food();
}
void obj_ant_mini2::path_end() {
    Base::path_end();
    search_food();
}

void obj_ant_mini2::fresh_start() {
    is_hungry = true;
    eated_cnt = 0;
    current_food = {};
    if (!std::exchange(is_busy_, false)) return;
    stay_for_now();
    stroll_after(15);
}
}
