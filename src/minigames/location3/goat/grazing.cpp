// Goats to the meadow: the child lifts them over the fence, then taps plants for them. Some of those taste horrible.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/help_hand.h"
#include "framework/looks.h"
#include "framework/points.h"
#include "framework/walkers.h"
#include "minigames/location3/goat/goat.h"

namespace {
constexpr GameFolder folder{"games/goat/mini4/sprites/", "games/goat/mini4/sounds/snd_goat_g4_"};
constexpr int goats = 3, meals = 2; // each
constexpr double goat_scale = 0.7;
constexpr double strolling = 0.7, hungry = 1.1; // how fast they walk
constexpr double out_of_the_pen = 300;          // a goat that is let go further right has left the pen
// Clear of the progress bar.
constexpr Point homes[goats] = {{182, 226}, {262, 322}, {184, 428}}; // spread out to show each face
constexpr Point strolls[] = {{-14, 0}, {0, -8}, {12, 6}};
constexpr Point meadow[] = {{411, 289}, {366, 507}, {864, 503}, {866, 418}, {915, 417},
                            {942, 245}, {793, 236}, {698, 242}, {416, 247}};

struct obj_goat_plant : Object<obj_goat_plant, mtObj> {
    bool bad_plant = false, is_have_goat = false;

    void grow(bool bad);
    void press() override;
    void step() override;

  private:
    int sways_ = 0;   // steps left to sway
    double size_ = 0; // plants come up once a goat is out, since until then the goats are what matters
};

/// Wanders in the pen, where it can be picked up, and later in the meadow, where it goes to the plants that are tapped.
struct obj_goat_mini4 : Object<obj_goat_mini4, obj_dragable> {
    std::vector<Point> walk_pos;
    bool ready = false; // it is in the meadow
    int is_hungry = meals;

    void create() override;
    void pressed() override;
    bool released() override;
    void came_home() override { stand(random_int(30, 60)); }
    void step() override;
    void pose_ready() override;

    bool is_out() const { return !mt_enable; }
    bool can_go() const { return ready && !busy_ && is_hungry > 0; }
    void to_plant(obj_goat_plant&);
    /// Stands still for the hand that shows how to pick it up.
    void wait() { stand(5 * second); }

  private:
    void stand(int steps);
    void walk_to(Point, double speed, std::function<void()> then);
    void taste(obj_goat_plant&);
    Point next_place() const;
    void done();
    Point goal() const { return way_.running() ? to_ : place(); }
    Flight way_;
    Point to_;
    Ref<obj_goat_plant> current_plant_;
    int rest_ = random_int(5, 20);
    bool busy_ = false;
    LastingSound steps_{goat_steps};
};

struct obj_controller_goat_game4 : Object<obj_controller_goat_game4, obj_parrent_game_controller> {
    std::vector<Point> walk_pos_1 = create_coords(meadow);
    LastingSound sounds_of_the_pen{goat_pen};

    void create() override;
    void step() override {
        Base::step();
        sounds_of_the_pen.play(true);
    }
    void fresh_start() override;
    Hint idle_hint() override;
    bool pen_is_empty() const;

  private:
    void create_plantes();
};
const MinigameRoom rm_goat_game4{"rm_goat_game4", "goat", 4, [] { create<obj_controller_goat_game4>(0, 0); }};

void obj_controller_goat_game4::create() {
    Base::create();
    max_progress = goats + goats * meals;
    add_decors(folder, {{"zabor_back", {370, 175}},
                        {"zabor_front", {275, 475}},
                        {"goat_kust122", {37, 542}},
                        {"goat_mini1_vilu", {288, 96}},
                        {"goat_mini1_basket", {-163, 286}}});
    fresh_start();
    say("goat_g2_walking");
}

void obj_controller_goat_game4::fresh_start() {
    destroy_all<obj_goat_mini4>();
    destroy_all<obj_goat_plant>();
    for (const Point at : homes) {
        auto& goat = ::create<obj_goat_mini4>(at.x, at.y);
        for (const Point stroll : strolls) goat.walk_pos.push_back(at + stroll);
    }
    create_plantes();
}

/// Plants as many as there is room for: always more good ones than bad ones, and enough for all the goats.
void obj_controller_goat_game4::create_plantes() {
    const auto places = get_unique_rand_coords(walk_pos_1, 50, 98);
    const int count = int(places.size()), bad = std::min((count - 1) / 2, count - goats * meals);
    for (int n = 0; n < count; ++n) ::create<obj_goat_plant>(places[n].x, places[n].y, -places[n].y).grow(n < bad);
}

bool obj_controller_goat_game4::pen_is_empty() const {
    for (const auto& goat : all<obj_goat_mini4>())
        if (!goat.ready) return false;
    return true;
}

Hint obj_controller_goat_game4::idle_hint() {
    std::vector<obj_goat_mini4*> inside;
    bool someone_goes = false;
    for (auto& goat : all<obj_goat_mini4>()) {
        if (!goat.ready && goat.can_drag) inside.push_back(&goat);
        someone_goes |= goat.can_go();
    }
    if (!inside.empty()) {
        auto& goat = *choose_from(inside);
        goat.wait();
        return {.gesture = Hint::drag, .from = Spot(goat, {0, -60}), .to = {room_middle}, .carries = true};
    }
    std::vector<obj_goat_plant*> good;
    for (auto& plant : all<obj_goat_plant>())
        if (!plant.bad_plant && !plant.is_have_goat) good.push_back(&plant);
    if (!someone_goes || good.empty()) return {};
    return {.from = Spot(*choose_from(good), {0, -15})};
}

// --- the plants -------------------------------------------------------------------------------------------------

void obj_goat_plant::grow(bool bad) {
    bad_plant = bad;
    set_picture(folder.picture("plant_{}_{}", random_int(0, 2), int(bad)));
    hit_box = Box::around({0, -20}, 110, 110); // so that leaves in front of a plant's middle leave it within reach
}
void obj_goat_plant::press() {
    sways_ = 30;
    global::sm->play_file("games/goat/mini3/sounds/snd_goat_g3_hay");
    if (is_have_goat) return;
    const auto free = nearest_first<obj_goat_mini4>(place(), [](const auto& goat) { return goat.can_go(); });
    if (free.empty()) return;
    is_have_goat = true;
    free.front()->to_plant(*this);
}
void obj_goat_plant::step() {
    bool someone_is_out = false;
    for (const auto& goat : all<obj_goat_mini4>()) someone_is_out |= goat.is_out();
    if (someone_is_out) size_ = mix(size_, 1, 0.06);
    xscale = yscale = size_;
    if (sways_ > 0) --sways_;
    angle = 0.5 * sways_ * std::sin(0.6 * sways_);
}

// --- the goats --------------------------------------------------------------------------------------------------

void obj_goat_mini4::create() {
    set_picture(load_sprite(goat_skeleton));
    yscale = goat_scale;
    stand(rest_);
}

void obj_goat_mini4::stand(int steps) {
    skeleton().speed = 1;
    way_.stop();
    rest_ = steps;
    if (is_out()) return right_anim(*this, "o1_idle");
    skeleton().keep_playing("o1_idle");
    xscale = -goat_scale; // facing the plants beyond the fence
}
void obj_goat_mini4::walk_to(Point to, double speed, std::function<void()> then) {
    to_ = to;
    way_.start(place(), to, speed, std::move(then));
    skeleton().speed = speed / strolling;
    skeleton().keep_playing("o1_walk");
    turn(*this, to);
}

void obj_goat_mini4::pressed() { stand(0); }
bool obj_goat_mini4::released() {
    if (x <= out_of_the_pen) return false;
    auto& game = *first<obj_controller_goat_game4>();
    walk_pos = game.walk_pos_1;
    mt_enable = false;
    fly_to(nearest_point(place(), walk_pos), [this, &game] {
        ready = true;
        stand(random_int(30, 60));
        game.say_once("goat_g2_walking_2");
        if (game.pen_is_empty()) first<obj_all_help>()->hurry(second);
    });
    game.success();
    return true;
}

void obj_goat_mini4::step() {
    Base::step();
    steps_.play(way_.running());
    if (mouse_down || is_flying()) return;
    depth = -y;
    if (way_.running())
        way_.step(*this);
    else if (!busy_ && visible && --rest_ <= 0)
        walk_to(next_place(), strolling, [this] { stand(random_int(70, 150)); });
}

/// Away from the others, to keep all faces visible.
Point obj_goat_mini4::next_place() const {
    return open_place(*this, &obj_goat_mini4::goal, 190, [this] { return select_coord(walk_pos, place()); });
}

/// Walks to the nearer side of the plant, if there is room for it in the view and beside the other goats.
void obj_goat_mini4::to_plant(obj_goat_plant& plant) {
    busy_ = true;
    current_plant_ = plant;
    const Point aside = plant.bad_plant ? Point{118, -45} : Point{98, -15};
    const Point left = plant.place() + Point{-aside.x, aside.y}, right = plant.place() + aside;
    const auto is_taken = [this](Point there) {
        for (const auto& other : all<obj_goat_mini4>())
            if (&other != this && other.is_out() && distance(other.goal(), there) < 130) return true;
        return false;
    };
    const bool fits_right = right.x<view_box().right - 80, nearer_right = x> plant.x;
    const bool goes_right = fits_right && (is_taken(right) == is_taken(left) ? nearer_right : is_taken(left));
    walk_to(goes_right ? right : left, hungry, [this] { taste(*current_plant_); });
}
/// It turns to the plant with its face in sight.
void obj_goat_mini4::taste(obj_goat_plant& plant) {
    skeleton().speed = 1;
    xscale = x > plant.x ? goat_scale : -goat_scale;
    if (plant.bad_plant) {
        plant.is_have_goat = false;
        return play_then("o1_cry", [this] { done(); });
    }
    folder.play_again("eat");
    play_then("o1_eating", [this] {
        --is_hungry;
        done();
        minigame()->success();
    });
}
void obj_goat_mini4::pose_ready() {
    const auto plays = skeleton().animation();
    if (plays.ends_with("_eating") && skeleton().passed(goat_bites) && current_plant_) destroy(*current_plant_);
    if (plays.ends_with("_cry") && skeleton().passed(65)) folder.play_again("disgust");
}
void obj_goat_mini4::done() {
    busy_ = false;
    stand(random_int(30, 60));
}
}
