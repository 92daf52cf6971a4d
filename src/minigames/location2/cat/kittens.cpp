// Kittens keep jumping out of the basket. The child carries them back to their mother.
#include "assets/game_folder.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/help_hand.h"
#include "framework/win_show/win_show.h"
#include "minigames/location2/cat/cat.h"

namespace {
// Runs a round in which three kittens leave a basket one by one and must be dragged back to the
// mother cat. The controller's alarm keeps rearming itself and picks who jumps; the kitten then
// leaps, climbs down and wanders, each leg ending in an alarm that chooses the next. Dragging it
// against the mother sends it flying home, and only the landing reports a success. Controller,
// mother and outlines don't get told of changes: they read each kitten's state, so its flags,
// place and current animation must stay in step.
constexpr GameFolder folder{"games/tesk_2/cat/mini3/", "game/tesk_2/cat/mini_game3/"};

/// The front of the basket. Its back and the cushion are behind the cats.
struct obj_cat_basket : Object<obj_cat_basket> {
    void create() override { set_picture(folder.picture("spr_cat_mini3_rag")); }
};

struct obj_mother_cat : Object<obj_mother_cat, obj_cat> {
    void create() override;
    void step() override;
    void animation_end(std::string_view name, int) override;
};

struct obj_mini_cat : Object<obj_mini_cat, obj_dragable> {
    // Turns true as soon as a dragged kitten touches the mother, while it is still flying to its
    // place.
    bool on_mother = true;
    bool immun = false;             // it stays for a while
    bool kitten_jumped_out = false; // it goes again only while all the others are home

    // A kitten flying back still counts as away, so it can't be sent out again before it has
    // landed.
    bool is_home() const { return on_mother && !is_flying(); }
    /// Whether it is about to jump out.
    bool is_on_rim() const { return motion() == "action_5"; }
    void climb_onto_rim();
    bool is_about() const { return may_take() && !mouse_down; }
    void jump_out();
    void wait_for_help();

    void create() override;
    void step() override;
    void path_end() override;
    void on_alarm(int) override;
    // Not during the leap, though on_mother is already false by then.
    bool may_take() const override { return !on_mother && motion() != "action_0"; }
    void pressed() override;
    void drag() override;
    bool released() override;

  private:
    enum { next_leg, may_go_again };
    std::string_view motion() const { return skeleton().animation(); }
    void walk_to(Point);
    void choose_way();
    void settle();

    const double move_speed_ = random_real(1.8, 2.9); // units per step
    int curr_track_ = 0;                              // while it climbs down: 0 left of the basket, 1 right
    int move_to_bott_ = -1;                           // the next leg of its way down; -1 for none
};

/// A pale outline beside the mother marks the place of a missing kitten.
struct obj_kitten_gap : Object<obj_kitten_gap> {
    // Must be set right after creation, since the first step without a kitten destroys the
    // outline.
    Ref<obj_mini_cat> whose;

    void create() override {
        set_picture(folder.picture("sprites/gap"));
        alpha = 0;
    }
    void step() override {
        if (!whose) return destroy(*this);
        if (whose->place() == whose->home())
            obj_disapear(*this);
        else
            appear_obj(*this);
    }
};

struct obj_controller_cat_game3 : Object<obj_controller_cat_game3, obj_parrent_game_controller> {
    void create() override {
        Base::create();
        max_progress = 3;
        ::create<obj_cat_basket>(room_middle.x, room_middle.y + 1, -(room_middle.y + 1));
        // Lower depths lie in front. From back to front, relative to -room_middle.y: basket back
        // +2, mother +1, outlines +0.5, kittens 0, basket front -1, kitten on the rim -2.
        put_decor(folder.picture("sprites/basket_back"), {room_middle.x, room_middle.y + 1}, -(room_middle.y - 2));
        ::create<obj_mother_cat>(room_middle.x, room_middle.y + 1, -(room_middle.y - 1));
        add_decors({"games/tesk_2/cat/mini3/sprites/"},
                   {{"banki1", {-160, 489}}, {"banki2", {-14, 573}}, {"banki4", {1129, 201}}, {"banki3", {1190, 274}}});
        fresh_start();
        alarm[0] = 2.5 * second; // the first one can hardly wait
        say("cat_g3");
    }
    void fresh_start() override {
        destroy_all<obj_mini_cat>();
        // The offsets from the middle are -40, 20 and 80, so the first kitten climbs out to the
        // left and the last to the right. The one in the middle never starts on the rim.
        for (int n = 0; n < 3; ++n) {
            auto& kitten = ::create<obj_mini_cat>(room_middle.x - 40 + 60 * n, room_middle.y + 60, -room_middle.y);
            kitten.set_picture(folder.picture("spr_cat_mini3_minicat{}", n == 1 ? "" : "1"));
            kitten.skeleton().play("idle");
            ::create<obj_kitten_gap>(kitten.x, kitten.y, kitten.depth + 0.5).whose = kitten;
        }
        (one_in(2) ? first<obj_mini_cat>() : last<obj_mini_cat>())->climb_onto_rim();
    }
    // Replaces the pending try. While the level is done or the reward is showing, let_one_jump
    // only asks again every second.
    void success() override {
        Base::success();
        if (level_done()) alarm[0] = 2 * second;
    }
    // The returned delay rearms the alarm, so it must stay above zero or the jumping would stop
    // for good.
    void on_alarm(int) override { alarm[0] = let_one_jump(); }
    int let_one_jump();

    Hint idle_hint() override {
        std::vector<obj_mini_cat*> about;
        for (auto& kitten : all<obj_mini_cat>())
            if (kitten.is_about()) about.push_back(&kitten);
        if (about.empty()) {
            first<obj_all_help>()->hurry(second);
            return {};
        }
        // The chosen kitten is made to sit, so that the hand doesn't point at one walking away.
        auto& kitten = *choose_from(about);
        kitten.wait_for_help();
        return {.gesture = Hint::drag, .from = kitten, .to = first<obj_mother_cat>(), .carries = true};
    }
};
const MinigameRoom rm_cat_game3{"rm_cat_game3", "cat", 3, [] { create<obj_controller_cat_game3>(0, 0); }};

/// The kitten that is already standing on the rim, or else any.
obj_mini_cat& next_to_jump() {
    // Once this one leaps, its animation is no longer action_5, and later picks are random.
    for (auto& kitten : all<obj_mini_cat>())
        if (kitten.is_on_rim()) return kitten;
    return *any_one<obj_mini_cat>();
}

/// Returns the number of steps until the next try.
int obj_controller_cat_game3::let_one_jump() {
    if (level_done() || exists<obj_controller_reward_show>()) return second;
    int away = 0;
    for (const auto& kitten : all<obj_mini_cat>()) away += !kitten.is_home();
    // Also true with no kittens at all (0 == 0), which keeps next_to_jump from dereferencing
    // nothing.
    if (away == count<obj_mini_cat>()) return 4 * second;
    auto& kitten = next_to_jump();
    // No kitten goes twice while another is away, or a slow child would never get them all home.
    if (!kitten.is_home() || kitten.immun || (kitten.kitten_jumped_out && away)) return 10;
    // Its earlier return was counted, so that point is taken back. A first jump costs nothing:
    // progress stands for kittens that have been out and are home again.
    if (kitten.kitten_jumped_out && global::progress > 0) --global::progress;
    kitten.jump_out();
    return random_real(4, 5) * second;
}

// --- the mother -------------------------------------------------------------------------------------------------
void obj_mother_cat::create() {
    Base::create();
    set_picture(folder.picture("spr_cat_mini3_cat"));
    skeleton().play("idle");
}
void obj_mother_cat::step() {
    Base::step();
    // Once near the start of each animation. The list below has to hold every animation that
    // animation_end can choose, or an old sound would run on under the new one.
    if (!skeleton().passed(1)) return;
    for (const std::string_view mood : {"action_0", "action_1", "action_2", "idle"})
        global::sm->_stop("game/tesk_2/cat/mini_game3/mommy_1_" + std::string(mood));
    folder.play_again("mommy_1_{}", skeleton().animation());
}
/// She is startled when one jumps out, then worried until all are back, then relieved.
void obj_mother_cat::animation_end(std::string_view name, int) {
    // Moods change only when an animation ends. One kitten out and back gives idle, action_0,
    // action_1 until it is back, action_2, idle.
    bool all_home = true;
    for (const auto& kitten : all<obj_mini_cat>()) all_home &= kitten.on_mother;
    if (all_home)
        skeleton().play(name == "idle" || name == "action_2" ? "idle" : "action_2");
    else
        skeleton().play(name == "idle" ? "action_0" : "action_1");
}

// --- a kitten ---------------------------------------------------------------------------------------------------
void obj_mini_cat::create() {
    hit_box = {-65, -100, 65, 65};
    has_manners(*this, {.voice = "kitten"});
    held_depth = buttons_depth + 5;
}
void obj_mini_cat::step() {
    Base::step();
    // The lower on the screen, the nearer to the front. Held and leaping kittens keep their own
    // depths above the scene.
    if (!on_mother && !mouse_down && motion() != "action_0") depth = -y;
}
void obj_mini_cat::climb_onto_rim() {
    // The sign serves both as the facing and as the side of the rim; jump_out reads it again.
    xscale = x < room_middle.x ? -1 : 1;
    move_to(room_middle + Point{116 * xscale, 35});
    lie_at(-room_middle.y - 2); // in front of the basket
    skeleton().play("action_5");
}
void obj_mini_cat::jump_out() {
    on_mother = false;
    can_drag = kitten_jumped_out = true;
    lie_at(buttons_depth + 10);
    // Must be read before action_0 starts below, as is_on_rim looks at the current animation.
    curr_track_ = is_on_rim() ? xscale > 0 : random_int(0, 1);
    move_to_bott_ = 0;
    const int side = curr_track_ ? 1 : -1;
    xscale = side;
    play_then("action_0", [this] {
        folder.play("kity_3_action_1");
        skeleton().play("action_1");
        alarm[next_leg] = 1;
    });
    const double clear_of_bar = 185;
    // The limit matters only on the left: from x = 400, a leap of 230 would end at 170 and is held
    // at 185.
    follow(Path({{place()}, {std::max(clear_of_bar, x + side * random_int(200, 250)), y - 150}}), 10);
}
void obj_mini_cat::path_end() {
    // During the leap the end of action_0 starts the walk instead, so a path that ends early is
    // ignored.
    if (!on_mother && motion() != "action_0") alarm[next_leg] = 1;
}
void obj_mini_cat::on_alarm(int which) {
    if (which == may_go_again)
        immun = false;
    else if (!on_mother && !mouse_down)
        choose_way();
}

void obj_mini_cat::walk_to(Point to) {
    skeleton().keep_playing(to.y < y ? "action_1" : "action_2");
    xscale = to.x > x ? 1 : -1;
    follow(Path({{place()}, {to}}), move_speed_);
}
/// Climbs down beside the basket, then wanders about on the floor.
void obj_mini_cat::choose_way() {
    // First index is the leg, second the side. A kitten that leapt left heads for (237, 251), then
    // (225, 419), then wanders. If it is already below the middle at the first leg, it goes
    // straight to (237, 419) and the second is skipped.
    constexpr Point down[2][2] = {{{237, 251}, {866, 254}}, {{225, 419}, {832, 390}}};
    const bool is_high = y < room_middle.y;
    if (move_to_bott_ >= 0) {
        const Point leg = down[move_to_bott_][curr_track_];
        const double low = down[1][curr_track_].y;
        move_to_bott_ = is_high && move_to_bott_ == 0 ? 1 : -1;
        return walk_to({leg.x, is_high ? leg.y : low});
    }
    // Let go high up by the child: it drops 150 first, then takes the way down on the nearer side.
    if (is_high) {
        move_to_bott_ = 0;
        curr_track_ = x < room_middle.x ? 0 : 1;
        return walk_to(place() + Point{double(random_int(-100, 100)), 150});
    }
    // Wandering stays below the basket's lower edge.
    const double top = first<obj_cat_basket>()->bounds().bottom;
    walk_to({double(random_int(0.15 * room_width, 0.85 * global::view_width + global::view_delta_w)),
             double(random_int(top, 0.9 * room_height))});
}

/// Sits down while the hand shows what to do with it.
void obj_mini_cat::wait_for_help() {
    leave_path();
    skeleton().play("idle");
    // It walks on by itself if nobody takes it within four seconds.
    alarm[next_leg] = 4 * second;
}

void obj_mini_cat::pressed() {
    // Both the pending leg and the current path must go, or it would walk out of the child's hand.
    alarm[next_leg] = -1;
    leave_path();
    skeleton().play("action_3");
    folder.play("kity_3_action_3");
}
void obj_mini_cat::drag() {
    if (!touches_exactly(*first<obj_mother_cat>(), skeleton().bounds(placement()))) return;
    // Set before the flight, so that a next_leg alarm still pending can't start a walk.
    on_mother = immun = true;
    alarm[may_go_again] = 11 * second;
    spd = a_step(6 * move_speed_);
    fly_to(home(), [this] { settle(); });
}
bool obj_mini_cat::released() {
    alarm[next_leg] = 1;
    if (was_led()) minigame()->missed();
    return true;
}
void obj_mini_cat::settle() {
    // Back to the depth it was created with, behind the basket's front.
    lie_at(-room_middle.y);
    xscale = 1;
    folder.play("kity_3_action_4");
    play_then("action_4", [this] {
        skeleton().play("idle");
        folder.play("kity_3_idle");
    });
    minigame()->success();
}
}
