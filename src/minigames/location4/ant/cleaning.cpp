// Cleaning up: the lid comes off, and tweezers pick up the litter that the child taps. An ant that is tapped gets a
// little ride.
#include "assets/game_folder.h"
#include "core/developer.h"
#include "core/rooms.h"
#include "core/view.h"
#include "framework/controller.h"
#include "framework/curves.h"
#include "framework/looks.h"
#include "framework/props.h"
#include "framework/screen_space.h"
#include "minigames/location4/ant/colony.h"

#include <fmt/format.h>

namespace {
constexpr GameFolder folder{"games/tesk_4/ant/mini1/", "games/tesk_4/ant/mini1/snd_ants_game1_"};
constexpr int pieces = 9, litter_pictures = 5;

struct obj_ant_mini1_garbage : Object<obj_ant_mini1_garbage, mtObj> {
    // Set only when the tweezers accept the piece. It lies there until they grip it, and another
    // tap in that time must not count again.
    bool is_taked = false;

    void show(int picture);
    void press() override;
    // What the tweezers wear while they carry this piece.
    std::string skin;
};

struct obj_ant_mini1 : Object<obj_ant_mini1, obj_ant_parent> {
    bool is_taked = false;

    void pressed_callback();
    void drop_down();
    void create() override;

  private:
    bool is_pickuped_on_path_ = false; // it was once picked up on its way, and has been in a hurry since
};

/// The tweezers.
struct obj_ant_mini1_grab_controller : Object<obj_ant_mini1_grab_controller> {
    bool is_work() const { return state_ != resting; }
    /// Returns false while they are busy or the lid is on.
    bool take(Instance&, std::string_view skin);
    /// They come for this piece as soon as they can.
    void keep_in_mind(obj_ant_mini1_garbage&);

    void create() override;
    void step() override;
    void pose_ready() override;

  private:
    void lift();
    void lifted();
    void lean();
    bool may_stand_tilted() const;
    // Litter goes through all of these in order and back to resting. With an ant, carrying_out is
    // left out: gripping lasts until it has been put down.
    enum { resting, appearing, gripping, carrying_out, disappearing } state_ = resting;
    Ref<Instance> current_obj_;
    // Pieces tapped while the tweezers were busy, in the order of the taps. They are kept as
    // references, so one that is gone by its turn is passed over.
    std::vector<Ref<obj_ant_mini1_garbage>> next_;
    // A copy, because the skin is put on only later, when the tips close.
    std::string skin_to_set_;
    AnimationCurve move_curve_{1, 0.05};
    Point from_;
};

struct obj_controller_ant_game1 : Object<obj_controller_ant_game1, obj_parrent_game_controller> {
    void create() override;
    void fresh_start() override;
    void key(input::Key) override;
    Hint idle_hint() override;

  private:
    void strew_litter();
};
const MinigameRoom rm_ant_game1{
    "rm_ant_game1", "ant", 1, [] { create<obj_controller_ant_game1>(0, 0); }, Banner::left_top, Gifts::below_home};

// --- the game ---------------------------------------------------------------------------------------------------

void obj_controller_ant_game1::create() {
    Base::create();
    // One step for the lid and one for each of the nine pieces, 10 in all. Rides for ants do not
    // count.
    max_progress = 1 + pieces;
    ::create<obj_shared_objects_creator>(0, 0, grid_depth);
    ::create<obj_ant_mini1_grab_controller>(800, 287.5, -1550);
    put_flasks();
    put_ants<obj_ant_mini1>();
    fresh_start();
    say("ants_g1_1");
    say_next("ants_g1_2");
}

void obj_controller_ant_game1::fresh_start() {
    // A lid may still be on from the last game, and while one exists neither litter nor ants can
    // be picked up.
    destroy_all<obj_ant_mini1_roof>();
    put_lid().may_open([this] {
        success();
        say_once("ants_g1_3");
    });
    strew_litter();
}

void obj_controller_ant_game1::strew_litter() {
    destroy_all<obj_ant_mini1_garbage>();
    std::vector<int> pictures; // each picture is used at least once
    // The first five pieces get pictures 0 to 4, the other four get random ones.
    for (int n = 0; n < pieces; ++n) pictures.push_back(n < litter_pictures ? n : random_int(0, litter_pictures - 1));
    const auto sand = places_on_sand();
    std::vector<Point> places;
    // Tries for places 55 apart and, if fewer than nine come back, again with 5 percent less:
    // 52.25, then about 49.6. It must not stop early, since the loop below reads nine places.
    for (double apart = 55; std::ssize(places) < pieces; apart *= 0.95)
        places = get_unique_rand_coords(sand, pieces, apart);
    for (int n = 0; n < pieces; ++n)
        ::create<obj_ant_mini1_garbage>(places[n].x, places[n].y, -places[n].y).show(pictures[n]);
}

Hint obj_controller_ant_game1::idle_hint() {
    // The lid comes first, because tapping litter does nothing while it is on. Then there is no
    // hint until the tweezers rest.
    if (auto* lid = first<obj_ant_mini1_roof>()) return {Hint::tap, {lid, {0, -30}}};
    if (first<obj_ant_mini1_grab_controller>()->is_work()) return {};
    for (auto& piece : all<obj_ant_mini1_garbage>())
        if (!piece.is_taked) return {Hint::tap, piece};
    return {};
}

void obj_controller_ant_game1::key(input::Key key) {
    const Point mouse = developer_mouse();
    if (developer_key(key) == 'a') ::create<obj_ant_mini1>(mouse.x, mouse.y);
}

void obj_ant_mini1_garbage::show(int picture) {
    set_picture(folder.picture("garbage_{}", picture));
    // Pictures are numbered from 0 and skins from 1, so garbage_0 goes with the skin garbage1.
    skin = fmt::format("garbage{}", picture + 1);
    hit_box = this->picture().box().grown(10);
    xscale = yscale = 1.1;
}
void obj_ant_mini1_garbage::press() {
    auto& tweezers = *first<obj_ant_mini1_grab_controller>();
    if (is_taked || exists<obj_ant_mini1_roof>()) return;
    folder.play_again("trash");
    // When the tweezers are busy the piece is only remembered, not marked or counted. Their step()
    // presses it again later, and that time it goes through here as a fresh tap.
    if (!tweezers.take(*this, skin)) return tweezers.keep_in_mind(*this);
    is_taked = true;
    minigame()->success();
}

// --- the tweezers -----------------------------------------------------------------------------------------------

void obj_ant_mini1_grab_controller::create() {
    set_picture(folder.picture("pincet"));
    skeleton().hold_at_end(true);
    skeleton().speed = 0;
    alpha = 0;
    angle = 30;
}

bool obj_ant_mini1_grab_controller::take(Instance& what, std::string_view skin) {
    if (is_work() || exists<obj_ant_mini1_roof>()) return false;
    current_obj_ = what;
    skin_to_set_ = skin;
    move_to(what.place());
    skeleton().play("pick_up");
    // Holds the first pose while they fade in; lift() lets the animation run.
    skeleton().speed = 0;
    state_ = appearing;
    return true;
}

void obj_ant_mini1_grab_controller::keep_in_mind(obj_ant_mini1_garbage& piece) {
    nudge(piece);
    const auto is_it = [&](const auto& other) { return other.get() == &piece; };
    // Tapping the same piece again while it waits does not queue it twice.
    if (std::ranges::none_of(next_, is_it)) next_.push_back(piece);
    minigame()->helped();
}

void obj_ant_mini1_grab_controller::step() {
    // A piece that is accepted changes the state and ends the loop; one that is gone is dropped
    // and the next is tried. The entry is copied and removed before press(), because press() may
    // itself work on the list.
    while (state_ == resting && !next_.empty()) {
        const Ref piece = next_.front();
        next_.erase(next_.begin());
        if (piece) piece->press();
    }
    lean();
    if (state_ == appearing && appear_obj(*this, 0.125)) lift();
    if (state_ == carrying_out) {
        constexpr double over_the_glass = 190;
        x = mix(from_.x, view_box().right + 200, move_curve_.evaluate());
        // The rise takes the first half of the way and then stays level. A quarter of the way
        // along it is about 134 up, from the half on the full 190.
        y = from_.y - over_the_glass * std::sin(radians(90 * std::min(2 * move_curve_.curv_pos, 1.0)));
        if (at_least(move_curve_.curv_pos, 1)) {
            // The piece has been invisible since the grip and is destroyed only beyond the right
            // edge. It may already be gone after a fresh start.
            if (current_obj_) destroy(*current_obj_);
            state_ = disappearing;
        }
        move_curve_.move();
    }
    // Skin and depth are put back only when they can no longer be seen. Resting comes last and
    // lets the next step() fetch a piece that waits.
    if (state_ == disappearing && obj_disapear(*this, 0.125)) {
        skeleton().set_skin("default");
        depth = -1550;
        state_ = resting;
    }
}

void obj_ant_mini1_grab_controller::lift() {
    state_ = gripping;
    skeleton().speed = 1;
    play_then("pick_up", [this] { lifted(); });
}
/// Litter is carried out to the right, but an ant is put down again.
void obj_ant_mini1_grab_controller::lifted() {
    if (current_obj_ && current_obj_->as<obj_ant_mini1_garbage>()) {
        state_ = carrying_out;
        depth = -1700;
        from_ = place();
        move_curve_.clear();
        return;
    }
    // The state stays at gripping while they go down, since pose_ready() needs it to show the ant
    // again. The ant walks on only after that.
    play_then("pick_down", [this] {
        state_ = disappearing;
        if (auto* ant = current_obj_ ? current_obj_->as<obj_ant_mini1>() : nullptr) ant->drop_down();
    });
}
/// The thing in their grip changes hands as the tips close or open.
void obj_ant_mini1_grab_controller::pose_ready() {
    // Pose 10 is passed once on the way up and once on the way down. In pick_up the thing is
    // hidden and the tweezers put on its skin; in pick_down it shows again and the skin goes back
    // to default.
    if (state_ != gripping || !skeleton().passed(10)) return;
    const bool takes = skeleton().animation() == "pick_up" && current_obj_;
    if (current_obj_) current_obj_->visible = !takes;
    skeleton().set_skin(takes ? skin_to_set_ : "default");
}

/// They stand upright where they would reach under the banner if they were tilted.
bool obj_ant_mini1_grab_controller::may_stand_tilted() const {
    const auto banner = banner_rect();
    // Where the upper end is when they are tilted: at (400, 300) it would be (385, -65). Being to
    // the right of the banner or below it is enough to keep the tilt.
    const Point upper_end = place() + Point{-15, -365};
    return !banner || upper_end.x >= banner->right || upper_end.y >= banner->bottom;
}
// Goes 15 percent of the remaining way each step, so that they turn smoothly: from 30 towards 0 it
// is 25.5, then about 21.7.
void obj_ant_mini1_grab_controller::lean() { angle = mix(angle, may_stand_tilted() ? 30 : 0, 0.15); }

// --- ants -------------------------------------------------------------------------------------------------------

void obj_ant_mini1::create() {
    Base::create();
    constexpr double behind_litter = -100; // if both are under the finger, the litter is meant
    auto& touch = ::create<obj_tap_collider>(x, y, behind_litter);
    touch.cover(picture().width() + 40, picture().height() + 30);
    touch.follow_inst = this;
    touch.callback = [this] { pressed_callback(); };
}

void obj_ant_mini1::pressed_callback() {
    const Box sand{205, 437, 863, 529};
    // A negative xscale means that the ant looks to the right, and the skin has to match so that
    // it does not turn round in the grip.
    const bool looks_right = xscale < 0;
    if (is_taked || !sand.has(place())) return;
    // Unlike litter, an ant is not remembered when the tweezers are busy; the tap is simply lost.
    if (!first<obj_ant_mini1_grab_controller>()->take(*this, looks_right ? "ant1" : "ant")) return;
    is_taked = true;
    // Once true it stays true, even if the ant is next picked up off the path.
    is_pickuped_on_path_ |= on_path();
    folder.play_again("catch");
    wait();
}

void obj_ant_mini1::drop_down() {
    is_taked = false;
    // An ant that was taken off its path sets out for its zone again. If it was not, or no walk
    // comes about, it stays where it was put down and strolls off after a while.
    if (is_pickuped_on_path_ && walk_path_to(colony().zones[zone].pxy, 3)) return;
    stay_for_now();
    stroll_after(random_int(5, 10));
}
}
