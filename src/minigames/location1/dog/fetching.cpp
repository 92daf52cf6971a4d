// The child throws toys, and the dog brings them back.
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "minigames/location1/dog/dog.h"

#include <fmt/format.h>

#include <deque>

namespace {
constexpr int toy_count = 6;
/// The dog's animations with each toy in its mouth.
constexpr std::string_view carrying[toy_count] = {"RunKolco", "RunTrapka",  "RunBotinok",
                                                  "RunPalka", "RunTarelka", "RunBall"};

/// The dog cannot reach a toy above this line.
double high_line() { return view_point(0, 33).y; }

/// Thrown, it flies, bounces off the edges and lands. Let go near its place, it glides back.
struct obj_toy : Object<obj_toy, obj_dragable> {
    enum class State { at_home, flying, landed, carried } state = State::at_home;
    int ind = 0;

    /// Goes into the dog's mouth, even out of the child's hand.
    void be_taken();
    /// Drops out of the mouth into its place.
    void be_delivered(Point mouth);

    void create() override;
    void step() override;
    void pressed() override;
    Point held_place(Point wanted) const override;
    void drag() override;
    bool released() override;

  private:
    bool is_far(double margin) const;
    void throw_it();
    void fly();
    void land();
    std::deque<Point> path_toy_; // where it has just been in the hand
    int duration_ = 0;           // steps since the child took it away from its place
    int breath_ = 0;
    double ximp_ = 0, yimp_ = 0; // units per step
    double all_distance_ = 0;    // length of the swing; the toy flies as far
    double pos_released_y_ = 0;  // where it lands
    bool is_change_direction_ = false;
};

struct obj_fetching_dog : Object<obj_fetching_dog, obj_dog> {
    /// Called when the child holds a toy out for so long that the dog comes for it.
    void come_for(obj_toy&);
    /// Called when a toy has landed or the last one is delivered.
    void fetch_next();

    void create() override;
    void step() override;

  private:
    void follow_hand();
    void take();
    void deliver();
    enum { nothing, following, fetching, returning } job_ = nothing;
    bool waits_ = false; // sits until a toy that is held too high comes down
    Ref<obj_toy> toy_;
};

struct obj_controller_dog_game2 : Object<obj_controller_dog_game2, obj_parrent_game_controller> {
    void create() override {
        Base::create();
        max_progress = toy_count;
        show_shrub(-4);
        for (int n = 0; n < toy_count; ++n) {
            auto& toy = ::create<obj_toy>((0.165 + 0.13 * n) * room_width, 0.85 * room_height);
            toy.ind = n;
            toy.set_picture(load_sprite(fmt::format("games/dog/mini2/spr_dog_mini2_item_{}.png", n + 1)));
        }
        ::create<obj_fetching_dog>(room_width / 2 + random_int(-100, 100), room_height / 2 + random_int(-100, 100));
        say("g1_dog_bring");
    }

    /// The toys are shown one after the other.
    Hint idle_hint() override {
        for (auto& toy : all<obj_toy>())
            if (toy.state != obj_toy::State::at_home || !toy.can_drag) return {};
        return {.gesture = Hint::drag,
                .from = nth<obj_toy>(int(global::progress) % toy_count),
                .to = room_middle,
                .carries = true};
    }
};
const MinigameRoom rm_dog_game2{"rm_dog_game2", "dog", 2, [] { create<obj_controller_dog_game2>(0, 0); }};

// --- in the hand ------------------------------------------------------------------------------------------------
void obj_toy::create() {
    alpha = 0;
    spd = a_step(35);
    held_depth = buttons_depth + 15;
}
void obj_toy::pressed() {
    path_toy_.clear();
    duration_ = 0;
    play_pick_up();
}
Point obj_toy::held_place(Point wanted) const {
    Box zone = view_box();
    zone.bottom *= 0.875;
    return clear_place(wanted, zone);
}
void obj_toy::drag() {
    if (path_toy_.size() == 6) path_toy_.pop_front();
    path_toy_.push_back(place());
    if (!is_far(0) || ++duration_ <= 2 * second) return;
    duration_ = 0;
    first<obj_fetching_dog>()->come_for(*this);
}
bool obj_toy::is_far(double margin) const {
    return std::abs(x - xstart) > width() + margin || std::abs(y - ystart) > height() + margin;
}

bool obj_toy::released() {
    play_pick_up();
    if (!is_far(30)) return false;
    throw_it();
    return true;
}

void obj_toy::step() {
    Base::step();
    if (state == State::carried) return;
    appear_obj(*this);
    if (!mouse_down && !is_flying()) depth = -y;
    if (state == State::flying) fly();
    const bool waits = state == State::at_home && place() == home();
    breath_ = waits ? (breath_ + 1) % 100 : 0;
    xscale = yscale = 0.95 - 0.05 * std::cos(breath_ * std::numbers::pi / 50);
}

// --- in the air -------------------------------------------------------------------------------------------------
void obj_toy::throw_it() {
    state = State::flying;
    can_drag = is_change_direction_ = false;
    if (path_toy_.size() < 2) return land();
    all_distance_ = 0;
    for (std::size_t n = 1; n < path_toy_.size(); ++n) all_distance_ += distance(path_toy_[n - 1], path_toy_[n]);
    const Point last = path_toy_.back(), before = path_toy_[path_toy_.size() - 2];
    const Point push = last == before ? Point{} : toward(::direction(before, last), all_distance_ / 20);
    ximp_ = push.x;
    yimp_ = same(push.y, 0) ? 5 : push.y;

    pos_released_y_ = std::clamp(y + all_distance_ / 3, y + 50, y + 300);
    const bool beside_banner = top_banner_height() > 0 && y < view_box().top + top_banner_height() - 20;
    if (pos_released_y_ < high_line() || beside_banner) { // too high for the dog, so it drops
        pos_released_y_ = high_line() + 70;
        yimp_ = 10;
    } else {
        pos_released_y_ = std::min(pos_released_y_, ystart - 45);
    }
}

void obj_toy::fly() {
    constexpr double grav = 2;
    const Box box = bounds(), view = view_box();
    if (yimp_ < 0 && keep_clear(box).top > box.top) yimp_ /= -2;
    if (!is_change_direction_ && (box.left <= view.left || box.right >= view.right)) {
        is_change_direction_ = true;
        ximp_ /= -2;
        yimp_ = -4;
    }
    x = std::clamp(x + ximp_, view.left + width() / 2, view.right - width() / 2);
    y += yimp_ + grav;
    yimp_ += all_distance_ * 1.5 / 160;
    if (y > pos_released_y_ || bounds().bottom > ystart - 45) land();
}
void obj_toy::land() {
    state = State::landed;
    first<obj_fetching_dog>()->fetch_next();
}

// --- in the dog's mouth -----------------------------------------------------------------------------------------
void obj_toy::be_taken() {
    let_go();
    state = State::carried;
    can_drag = false;
    alpha = 0;
    move_to(home());
}
void obj_toy::be_delivered(Point mouth) {
    state = State::at_home;
    alpha = 1;
    move_to(mouth);
    move_back();
}

void obj_fetching_dog::create() {
    Base::create();
    zone = {0.23 * room_width, 271, room_width - 200, 0.8 * room_height};
}

void obj_fetching_dog::come_for(obj_toy& held) {
    if (job_ == following || job_ == returning) return;
    job_ = following;
    waits_ = false;
    toy_ = held;
    yelp();
}
void obj_fetching_dog::step() {
    Base::step();
    if (job_ == following) follow_hand();
}
void obj_fetching_dog::follow_hand() {
    if (!toy_->mouse_down) { // it is flying and will be fetched, or it is back in its place
        job_ = nothing;
        return fetch_next();
    }
    const bool is_high = toy_->y < high_line();
    if (is_high && waits_) return;
    waits_ = false;
    const Point goal = toy_->place() + Point{0, is_high ? 240.0 : 0};
    if (distance(place(), goal) > 30) return run_to(goal, [] {});
    if (!is_high) return take();
    waits_ = true;
    sit();
}

void obj_fetching_dog::fetch_next() {
    if (job_ == returning) return;
    const auto landed = nearest_first<obj_toy>(place(), [](auto& one) { return one.state == obj_toy::State::landed; });
    if (landed.empty()) {
        job_ = nothing;
        return wander();
    }
    if (job_ == nothing) yelp();
    job_ = fetching;
    toy_ = landed.front();
    run_up_to(toy_->place(), [this] { take(); });
}
void obj_fetching_dog::take() {
    job_ = returning;
    toy_->be_taken();
    run_up_to(
        toy_->home(), [this] { deliver(); }, carrying[toy_->ind]);
}
void obj_fetching_dog::deliver() {
    toy_->be_delivered(bone_place(*this, "muzzle"));
    minigame()->success();
    job_ = nothing;
    fetch_next();
}
}
