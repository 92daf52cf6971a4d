// Ducks shake off feathers, the wind plays with them, and the child gathers them in a basket.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/developer.h"
#include "core/rooms.h"
#include "core/view.h"
#include "engine/particles/particles.h"
#include "engine/world/hits.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/looks.h"
#include "framework/points.h"
#include "framework/props.h"
#include "framework/walkers.h"

namespace {
constexpr GameFolder folder{"games/tesk_2/duck/mini4/", "game/tesk_2/duck/"};
constexpr Point walk_arr[] = {{151, 302}, {254, 267}, {569, 253}, {726, 250}, {802, 268},
                              {780, 317}, {678, 364}, {670, 495}, {398, 475}, {161, 492}};

struct obj_duck4_basket_bck : Object<obj_duck4_basket_bck> {};
struct obj_duck4_basket_fr : Object<obj_duck4_basket_fr> {};

/// A tap sends it into the basket. Now and then a gust carries it off. It can be caught in the air, too.
struct obj_duck_mini4_feather : Object<obj_duck_mini4_feather, obj_dragable> {
    bool in_basket = false; // or on its way there

    void create() override;
    void press() override;
    void pose_ready() override;
    void on_alarm(int) override;
    void pressed() override { press_place_ = finger(); }
    void drag() override;
    bool released() override;
    void blow();

  private:
    void sink_to_ground();
    void land(Point);
    void wait_for_gust(double share = 1) { alarm[0] = random_int(5 * second, 9 * second) * share; }
    void go_to_basket();
    Point press_place_;
    double ground_y_ = 0;
    int x_shift_ = -1; // the direction of the next gust
};

/// Sheds a feather, and the next one once that is in the basket.
struct obj_duck_mini4 : Object<obj_duck_mini4, obj_default_walking_animal> {
    Ref<obj_duck_mini4_feather> feather;

    void create() override;
    void step() override;
    void draw() const override;

  private:
    void shake();
    const int feather_spawn_timer_ = random_int(3.75 * second, 4.5 * second);
    int feather_spawn_time_ = feather_spawn_timer_ * random_real(0, 1.5);
    int step_feather_ = 0; // how long fluff keeps flying
    Particles fluff_{"particles/duck.json"};
};

struct obj_controller_duck_game4 : Object<obj_controller_duck_game4, obj_parrent_game_controller> {
    void create() override {
        Base::create();
        max_progress = 12;
        const auto walk_pos = create_coords(walk_arr);
        for (int n = 0; n < 3; ++n)
            ::create<obj_duck_mini4>(210 + 190 * n + random_real(-10, 10), random_real(350, 450)).walk_pos = walk_pos;
        ::create<obj_duck4_basket_bck>(840, 430, -500).set_picture(load_sprite("sprites/obj_duck4_basket_bck.png"));
        ::create<obj_duck4_basket_fr>(840, 467, -505).set_picture(load_sprite("sprites/obj_duck4_basket_fr.png"));
        say("duck_g4");
    }
    void fresh_start() override { destroy_all<obj_duck_mini4_feather>(); }
    void key(input::Key) override;
    Hint idle_hint() override {
        std::vector<obj_duck_mini4_feather*> loose;
        for (auto& feather : all<obj_duck_mini4_feather>())
            if (feather.can_drag) loose.push_back(&feather);
        if (loose.empty()) return {};
        return {.gesture = Hint::drag,
                .from = choose_from(loose),
                .to = first<obj_duck4_basket_bck>()->place(),
                .carries = true};
    }
};
const MinigameRoom rm_duck_game4{"rm_duck_game4", "duck", 4, [] { create<obj_controller_duck_game4>(0, 0); }};

/// Developers can call the wind, or a feather to the mouse.
void obj_controller_duck_game4::key(input::Key key) {
    if (developer_key(key) == 'e')
        for (auto& feather : all<obj_duck_mini4_feather>())
            if (feather.can_drag && !feather.mouse_down) feather.blow();
    const Point mouse = developer_mouse();
    if (developer_key(key) == 'q') ::create<obj_duck_mini4_feather>(mouse.x, mouse.y);
}

// --- ducks ------------------------------------------------------------------------------------------------------
void obj_duck_mini4::create() {
    set_picture(folder.picture("plumage"));
    skeleton().set_skin(worn_skin("duck"));
    skeleton().play("o1_idle");
    need_move = true;
    rest(random_int(5, 20));
}
void obj_duck_mini4::step() {
    Base::step();
    fluff_.step();
    if (step_feather_ > 0 && step_feather_-- <= 15) fluff_.emit("fluff", {x, y - 75});
    if (feather && !feather->in_basket) return;
    if (feather_spawn_time_-- <= 0) shake();
}
void obj_duck_mini4::draw() const {
    draw_self();
    fluff_.draw();
}
void obj_duck_mini4::shake() {
    feather_spawn_time_ = feather_spawn_timer_;
    stand();
    need_move = false;
    step_feather_ = 15 + 7; // the fluff starts a moment later
    const double behind = xscale > 0 ? 0 : 180;
    fluff_.tune("fluff", "direction", behind - 90, behind + 90);
    folder.play_again("collecting_feathers");
    feather = ::create<obj_duck_mini4_feather>(x + random_int(-20, 30), y - random_int(30, 60), depth - 1);
    play_then(from_side_of(*this, "o1_action"), [this] {
        stand();
        rest(random_int(5, 20));
        need_move = true;
    });
}

// --- feathers ---------------------------------------------------------------------------------------------------
void obj_duck_mini4_feather::create() {
    set_picture(folder.picture("wind"));
    skeleton().set_skin("f" + std::to_string(random_int(1, 5)));
    skeleton().play("idle");
    sink_to_ground();
}
/// Its place stays on the ground while a gust plays with the picture; a finger finds it where it is seen.
void obj_duck_mini4_feather::pose_ready() {
    const Point seen = bone_place(*this, "feather") - place();
    hit_box = Box::around({seen.x * xscale, seen.y}, 90, 90);
}
void obj_duck_mini4_feather::press() {
    if (!can_drag && !in_basket) {
        const Point seen = bone_place(*this, "feather");
        land({seen.x, ground_y_});
        move_to(seen);
    }
    Base::press();
}
/// Lands beside the duck, where it can be seen.
void obj_duck_mini4_feather::sink_to_ground() {
    const double aside = random_int(80, 110) * (one_in(2) ? 1 : -1);
    spd = 1.5;
    ground_y_ = y + random_int(45, 60);
    fly_to(Point{std::clamp(x + aside, 150.0, 740.0), ground_y_}, [this] { land(place()); });
}
void obj_duck_mini4_feather::land(Point there) {
    skeleton().play("idle");
    move_to(there);
    set_home(there);
    lie_at(-(y + 75)); // in front of any duck standing there
    spd = 7;
    can_drag = true;
    wait_for_gust();
}

void obj_duck_mini4_feather::on_alarm(int) {
    if (in_basket) return;
    if (mouse_down || is_flying()) return wait_for_gust(1 / 3.0);
    blow();
}
void obj_duck_mini4_feather::blow() {
    constexpr int distances[] = {250, 200, 215, 295}; // how far each of the skeleton's gusts carries it
    const Box view = view_box();
    const int gust = random_int(0, 3);
    const auto end = [&] { return x + distances[gust] * x_shift_; };
    if (end() > view.right - 300 || end() < view.left + 120) x_shift_ = -x_shift_;
    xscale = x_shift_;
    can_drag = false;
    play_then("action_" + std::to_string(gust), [this, lands = end()] { land({lands, y}); });
}

void obj_duck_mini4_feather::drag() {
    const Box basket = first<obj_duck4_basket_bck>()->bounds();
    if (Box{basket.left, basket.top, basket.right, basket.bottom + 25}.has(finger())) go_to_basket();
}
/// What was only tapped, or put down right beside the basket, belongs in it.
bool obj_duck_mini4_feather::released() {
    constexpr double beside = 50;
    const bool is_meant = gap(bounds(), first<obj_duck4_basket_bck>()->bounds()) < beside;
    if (distance(finger(), press_place_) >= 10 && !is_meant) return false;
    go_to_basket();
    return true;
}
void obj_duck_mini4_feather::go_to_basket() {
    in_basket = true;
    const auto& back = *first<obj_duck4_basket_bck>();
    const Box box = back.bounds();
    const Point inside{double(random_int(box.left + 45, box.right - 50)), double(random_int(box.top + 30, box.bottom))};
    hop_into(back, inside, [] { minigame()->success(); });
}
}
