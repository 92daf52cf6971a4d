// The pigeon post: the child finds the pigeon with the tube on its leg and puts it on the pole. Then the child writes a
// letter, and the pigeon flies away with it.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/rooms.h"
#include "engine/graphics/draw.h"
#include "engine/world/hits.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/help_hand.h"
#include "framework/items_panel.h"
#include "framework/looks.h"
#include "framework/points.h"
#include "framework/props.h"
#include "framework/stage_curtain.h"
#include "minigames/location3/pigeon/pigeon.h"

#include <fmt/format.h>

namespace {
constexpr GameFolder folder{"games/pigeon/mini2/sprites/", "games/pigeon/mini2/sounds/"};
// Each step uses up one item from the panel. One more item, the sixth, is for the courier.
constexpr int letter_steps = 5;

struct obj_pigeon_pole : Object<obj_pigeon_pole> {
    // Where a pigeon's feet go. The first pole stands at (562, 419), so its top is (544, 257).
    Point top() const { return place() + Point{-18, -162}; }
    void glide(Point to) { way_.start(place(), to, 3); }

    void create() override { set_picture(folder.picture("spr_pole")); }
    void step() override { way_.step(*this); }

  private:
    Flight way_;
};

// --- the cages --------------------------------------------------------------------------------------------------

struct obj_pigeon_mini2_cage_door : Object<obj_pigeon_mini2_cage_door, mtObj> {
    // Open means that the last picture is showing, which comes later than the call of open(): step
    // first has to go through the middle picture.
    bool is_open() const { return ind_ == 2; }
    void open();
    /// Shows that the door is shut.
    void blink() { blinks_ = 2; }

    void create() override { show(0); }
    void press() override;
    void on_alarm(int) override { first<obj_all_help>()->hurry(0); } // the hand immediately shows what comes next
    void step() override;

  private:
    void show(int picture);
    // Set as soon as opening begins, while ind_ is the picture now showing, 0 to 2.
    bool opens_ = false;
    int ind_ = 0, blinks_ = 0;
    AnimationCurve my_curve_{12, 0.025};
};
/// A tap anywhere between the pigeons counts as one on the door, and later as one on the nearest pigeon. A finger that
/// opened the door and leads on takes the pigeon along.
struct obj_pigeon_mini2_cage_bk : Object<obj_pigeon_mini2_cage_bk, mtObj> {
    Ref<obj_pigeon_mini2_cage_door> door;
    void press() override;
    void step() override;

  private:
    void take_pigeon_at(Point);
    Point pressed_at_;
};

// Walks between random points of its half of the cage, resting in between, until a finger takes
// it. Any pigeon can be dragged once its door is open, but only the one with the tube may stay on
// the pole.
struct obj_pigeon_mini2 : Object<obj_pigeon_mini2, obj_dragable> {
    std::vector<Point> walk_pos; // empty for the one on the perch
    Ref<obj_pigeon_mini2_cage_door> my_door;
    bool have_tubus = false;

    void take_tube();
    void create() override;
    bool may_take() const override;
    void pressed() override;
    bool released() override;
    void came_home() override { stand(); }
    void step() override;

  private:
    void stand();
    void sit_on_pole();
    Flight way_;
    // Steps left before the next walk. The first rest is short, so the cages come to life soon;
    // stand() sets the longer ones.
    int rest_ = random_int(5, 20);
};

// --- the letter -------------------------------------------------------------------------------------------------

struct obj_pigeon_2_mail : Object<obj_pigeon_2_mail> {
    // False while an action plays, and for good after the last one. Items and hints check it
    // before they turn to the letter.
    bool rests = true;

    /// Uses the next thing on it.
    void set();
    void create() override;
    void step() override;

  private:
    // How many actions are done, and so the number of the next one.
    int ind_ = 0;
    double st_ = 0; // units per step while it slides away
};

struct obj_pigeon_2_item : Object<obj_pigeon_2_item, obj_panel_item> {
    Picture bg;
    bool use() override;
    void draw() const override;
};

/// Sits on its pole until it gets the letter.
struct obj_pigeon_courier : Object<obj_pigeon_courier> {
    void post();
    bool waits() const { return state_ == sits; }
    void create() override;
    void step() override;

  private:
    void fly_out();
    // While it sits or posts it stays on top of the pole; only when it flies does it follow way_.
    enum { sits, posts, flies } state_ = sits;
    Flight way_;
};

// Leads the round through two scenes. In stage_0 a pigeon with the tube is brought to the pole,
// which calls pigeon_is_on_pole and changes the scene. In stage_1 the panel's items go to the
// letter one after another, and once the letter has slid away the last one goes to the courier.
// skin has to be set before stage_1, because the courier reads it when it is created.
struct obj_controller_pigeon_game2 : Object<obj_controller_pigeon_game2, obj_parrent_game_controller> {
    Ref<obj_stage_curtain> curtain;
    Ref<obj_items_panel> panel;
    std::string skin; // of the pigeon with the tube

    void create() override;
    void fresh_start() override;
    Hint idle_hint() override;
    void pigeon_is_on_pole();

  private:
    void stage_0();
    void stage_1();
    void put_cage(Point back, bool mirrored, std::span<const Point> floor, Point perch);
};
const MinigameRoom rm_pigeon_game2{"rm_pigeon_game2", "pigeon", 2, [] { create<obj_controller_pigeon_game2>(0, 0); }};

obj_controller_pigeon_game2& game() { return *first<obj_controller_pigeon_game2>(); }

void obj_controller_pigeon_game2::create() {
    Base::create();
    // One point for the pigeon on the pole, five for the letter and two for the courier, when it
    // takes off and when it arrives: 8. A later round has no pigeon to find and needs 7.
    max_progress = 1 + letter_steps + 2;
    curtain = ::create<obj_stage_curtain>(room_width / 2, room_height / 2, buttons_depth + 1);
    curtain->set_picture(folder.picture("bushes"));
    curtain->sound = "games/pigeon/mini2/sounds/snd_screan_bushes";
    curtain->show([this] { stage_0(); });
    say("pigeons_g2_letters_enter");
    say_next("pigeon_game2_task1");
}

/// Later rounds skip straight to the letter.
void obj_controller_pigeon_game2::fresh_start() {
    max_progress = letter_steps + 2;
    skin = fmt::format("skin_{}", random_int(0, 2));
    curtain->show([this] { stage_1(); });
    panel->come_back();
}

void obj_controller_pigeon_game2::pigeon_is_on_pole() {
    success();
    curtain->change([this] {
        stage_1();
        say("pigeons_g2_letters_task");
    });
}

// The pigeon with the tube comes first: a shut door is pointed at before the pigeon is. Without
// such a pigeon the hint is about the panel's item, which belongs on the letter as long as there
// is one and on the pole after that. An empty hint means that there is nothing to do just now.
Hint obj_controller_pigeon_game2::idle_hint() {
    if (curtain->is_moving()) return {};
    for (auto& pigeon : all<obj_pigeon_mini2>()) {
        if (!pigeon.have_tubus) continue;
        if (!pigeon.my_door->is_open()) return {.from = Spot(*pigeon.my_door, {-57, 2})};
        if (!pigeon.can_drag) return {};
        return {.gesture = Hint::drag,
                .from = Spot(pigeon, {0, -40}),
                .to = first<obj_pigeon_pole>()->top() - Point{0, 40},
                .carries = true};
    }
    auto* item = panel ? panel->offered() : nullptr;
    auto* letter = first<obj_pigeon_2_mail>();
    if (!item || (letter && !letter->rests)) return {};
    return {.gesture = Hint::drag,
            .from = item,
            .to = letter ? letter->place() : first<obj_pigeon_pole>()->top(),
            .carries = true};
}

// --- finding the pigeon -----------------------------------------------------------------------------------------

void obj_controller_pigeon_game2::stage_0() {
    static constexpr Point left[] = {{203, 456}, {288, 434}, {349, 460}, {260, 475}},
                           right[] = {{777, 460}, {845, 421}, {908, 454}, {840, 477}};
    put_cage({278, 340}, false, left, {274, 285}); // clear of the progress bar
    put_cage({845, 340}, true, right, {844, 285});
    ::create<obj_pigeon_pole>(562, 419, -419);
    auto& chosen = *any_one<obj_pigeon_mini2>();
    chosen.take_tube();
    // Read only after take_tube, which gives the pigeon a new skin. The courier wears the same
    // one, so that it looks like the pigeon the child found.
    skin = chosen.skeleton().skin();
}

/// Two pigeons walk in each cage, each on its own side, so that the legs of both can be seen.
std::vector<Point> half_of(std::vector<Point> floor, bool left, double middle) {
    // Leaves a gap of 50 around the middle: with the middle at 278, the left pigeon keeps points
    // up to 253 and the right one those from 303.
    std::erase_if(floor, [&](Point there) { return left ? there.x > middle - 25 : there.x < middle + 25; });
    return floor;
}

// Smaller depths are drawn in front. With back.y at 340 the back wall gets -250, the front -501
// and the door -597. The pigeons use -y, from -285 on the perch to about -477 on the floor, and so
// stay between the walls.
void obj_controller_pigeon_game2::put_cage(Point back, bool mirrored, std::span<const Point> floor, Point perch) {
    const Point front = back - Point{0, 11};
    auto& behind = ::create<obj_pigeon_mini2_cage_bk>(back.x, back.y, -back.y + 90);
    behind.set_picture(folder.picture("cage_back"));
    behind.xscale = mirrored ? -1 : 1;
    put_decor(folder.picture("cage_front"), front, -(back.y + 161));
    auto& door = ::create<obj_pigeon_mini2_cage_door>(front.x, front.y, -(back.y + 257));
    behind.door = door;
    for (int n = 0; n < 3; ++n) {
        const bool sits = n == 2;
        // The walkers start at floor points 0 and 2, which lie on the left and the right side of
        // the cage.
        const Point at = sits ? perch : floor[2 * n];
        auto& pigeon = ::create<obj_pigeon_mini2>(at.x, at.y, -at.y);
        pigeon.my_door = door;
        pigeon.skeleton().set_skin(fmt::format("skin_{}", sits ? random_int(0, 2) : n));
        // The one on the perch gets no points, and that is what keeps it from walking.
        if (!sits) pigeon.walk_pos = half_of(create_coords(floor), n == 0, back.x);
        if (sits && !mirrored) pigeon.xscale = -1;
    }
}

void obj_pigeon_mini2_cage_door::show(int picture) {
    constexpr struct {
        std::string_view name;
        Point origin, from_cage;
    } looks[] = {{"spr_door_closed", {119, 43}, {57, 107}},
                 {"spr_door_middle", {84, 54}, {59, 113}},
                 {"spr_door_open", {107, 47}, {155, 110}}};
    // The offset is counted from the start position and not from the current one, so the pictures
    // don't add up their shifts. In the left cage, whose front is at (278, 329), the closed door
    // lies at (335, 436) and the open one at (433, 439).
    const auto& [name, origin, from_cage] = looks[ind_ = picture];
    set_picture(load_sprite(fmt::format("games/pigeon/mini2/sprites/{}.png", name), {.xo = origin.x, .yo = origin.y}));
    move_to(Point{xstart, ystart} + from_cage); // xstart, ystart: the middle of the cage's front
}
// Only starts the opening; step changes the pictures. Further calls do nothing, so the sound and
// the task come once. The task is spoken only if the pigeon with the tube is behind this door.
void obj_pigeon_mini2_cage_door::open() {
    if (opens_) return;
    opens_ = true;
    blinks_ = 0;
    folder.play_again("snd_cage_opening");
    for (const auto& pigeon : all<obj_pigeon_mini2>())
        if (pigeon.have_tubus && pigeon.my_door == this) {
            game().say("pigeon_game2_task2");
            alarm[0] = 30;
        }
}
void obj_pigeon_mini2_cage_door::step() {
    if (opens_ && !is_open()) show(ind_ + 1);
    // An open door takes no more touches, so that it doesn't get in the way of the pigeons and the
    // cage behind it.
    mt_enable = !is_open();
    // Each full run of the curve uses up one blink, and the curve starts over.
    if (at_least(my_curve_.move(), 1)) blinks_ = std::max(blinks_ - 1, 0), my_curve_.clear();
    const double moves = blinks_ > 0;
    xscale = yscale = moves ? my_curve_.evaluate(1) : 1;
    angle = moves * 10 * my_curve_.evaluate(2);
}

// The finger is passed on to the cage behind, which can then hand it to a pigeon if it moves on
// without being lifted.
void obj_pigeon_mini2_cage_door::press() {
    open();
    for (auto& cage : all<obj_pigeon_mini2_cage_bk>())
        if (cage.door == this) first<obj_mtPool>()->give(mt_devId_p, cage);
}
void obj_pigeon_mini2_cage_bk::press() {
    pressed_at_ = finger();
    if (door->is_open())
        take_pigeon_at(finger());
    else
        door->open();
}
// The finger has to move more than 20 first, so a plain tap that opens the door takes nothing. The
// search starts from where the finger went down, not from where it is now, and is repeated while
// the finger is held and no pigeon was found.
void obj_pigeon_mini2_cage_bk::step() {
    constexpr double trembling = 20;
    if (is_held() && door->is_open() && distance(finger(), pressed_at_) > trembling) take_pigeon_at(pressed_at_);
}
void obj_pigeon_mini2_cage_bk::take_pigeon_at(Point seen) {
    constexpr double beside = 80;
    // A pigeon's place is at its feet, but a child taps the body above them. A tap at (203, 416)
    // looks around (203, 456).
    const Point feet = seen + Point{0, 40};
    const auto near = nearest_first<obj_pigeon_mini2>(feet, [&](const obj_pigeon_mini2& pigeon) {
        return pigeon.my_door == door && pigeon.can_drag && distance(pigeon.place(), feet) < beside;
    });
    // The cage gives up its finger in the same move, so that the finger doesn't belong to both.
    if (!near.empty()) give(std::exchange(mt_devId_p, -1), *near.front(), near.front()->place());
}

void obj_pigeon_mini2::create() {
    set_picture(load_sprite(pigeon_skeleton));
    skeleton().play(one_in(2) ? "o1_idle" : "o2_idle");
    mt_prec = true;
}
// The new picture brings its own skeleton, so the animation and the skin have to be set after it.
void obj_pigeon_mini2::take_tube() {
    have_tubus = true;
    set_picture(folder.picture("pigeons"));
    skeleton().play("o1_idle");
    wear_any_color(*this);
}

// A grab at a pigeon behind a shut door is turned down, and the door blinks to show why.
bool obj_pigeon_mini2::may_take() const {
    if (!my_door->is_open()) my_door->blink();
    return my_door->is_open();
}
// Home is wherever the pigeon was picked up, since it may have walked away from its last one.
// stand() ends the walk, which would otherwise go on from there after the drag.
void obj_pigeon_mini2::pressed() {
    set_home(place());
    stand();
}
// The distance is checked before the tube: a pigeon without it is refused only when it was really
// brought to the pole, within 200 of the top.
bool obj_pigeon_mini2::released() {
    const Point top = first<obj_pigeon_pole>()->top();
    if (distance(place(), top) > 200) return false;
    if (!have_tubus) {
        refuse(*this);
        return false;
    }
    fly_to(top, [this] { sit_on_pole(); });
    return true;
}
void obj_pigeon_mini2::sit_on_pole() {
    // This also makes step return early. Otherwise it would set the depth to -y, about -257, and
    // the pigeon would fall behind the pole at -419.
    mt_enable = false;
    walk_pos.clear();
    lie_at(first<obj_pigeon_pole>()->depth - 1);
    skeleton().play("o1_idle");
    xscale = -1;
    game().pigeon_is_on_pole();
}

void obj_pigeon_mini2::stand() {
    way_.stop();
    rest_ = random_int(90, 140);
    right_anim(*this, "o1_idle");
}
void obj_pigeon_mini2::step() {
    Base::step();
    // While it is held, flying or on the pole, something else decides its place and depth.
    if (mouse_down || is_flying() || !mt_enable) return;
    depth = -y;
    sound_like_a_pigeon(way_.running());
    if (way_.running()) {
        way_.step(*this);
    } else if (!walk_pos.empty() && --rest_ <= 0) {
        const Point to = select_coord(walk_pos, place());
        way_.start(place(), to, 0.14, [this] { stand(); });
        skeleton().keep_playing("o1_walk");
        turn(*this, to);
    }
}

// --- writing the letter -----------------------------------------------------------------------------------------

/// The pigeon leaves through the window, so one half of that is behind it and the other in front.
void obj_controller_pigeon_game2::stage_1() {
    // The wall at -4 lies between the window at -2 and its other half at -13. The pole is created
    // before the courier, which asks for its top at once.
    auto& wall = *first<obj_menu_bg>();
    wall.load_include_bg("games/pigeon/mini2/sprites/post_office.png");
    wall.depth = -4;
    const struct {
        std::string_view picture;
        Point at;
        double depth;
    } things[] = {{"mini2/sprites/window", {829, 173.5}, -2},
                  {"mini3/sprites/shkaf", {-85, 410}, -10},
                  {"mini3/sprites/stol", {513, 531}, -11},
                  {"mini2/sprites/window2", {829, 173.5}, -13}};
    for (const auto& [picture, at, depth] : things)
        put_decor(load_sprite(png_or_json(fmt::format("games/pigeon/{}", picture))), at, depth);
    ::create<obj_pigeon_window_decor>(0, 0);

    ::create<obj_pigeon_pole>(870, 405, -405);
    ::create<obj_pigeon_courier>(0, 0, -406);
    ::create<obj_pigeon_2_mail>(470, 287, -999);

    panel = ::create<obj_items_panel>(0, 0, -1000);
    panel->place_full = true;
    panel->delta_x = 45 + progress_bar_offset;
    panel->panel_width = 200 + panel->delta_x;
    // Runs to letter_steps inclusive, for six items. The letter doesn't check which one it is
    // given but goes by its own count, so they are added in the order of the actions.
    for (int n = 0; n <= letter_steps; ++n) {
        auto& item = ::create<obj_pigeon_2_item>(0, 0, -1001 - n);
        item.set_picture(folder.picture("pigeon_2_item_{}", n));
        item.bg = folder.picture("pigeon_2_item_{}_bg", n);
        panel->add(item);
    }
}

/// One thing at a time: anything brought while the letter is busy goes back.
bool obj_pigeon_2_item::use() {
    if (!touches(bounds(), room_middle, 200)) return false;
    if (auto* letter = first<obj_pigeon_2_mail>()) {
        if (!letter->rests) return false;
        letter->set();
    } else {
        first<obj_pigeon_courier>()->post();
    }
    destroy(*this);
    return true;
}
void obj_pigeon_2_item::draw() const {
    // The background stays away while the item is dragged, and is drawn first so that it lies
    // under the item.
    if (!mouse_down) draw_picture(bg, 0, placement(), {tint, alpha});
    Base::draw();
}

void obj_pigeon_2_mail::create() {
    set_picture(folder.picture("letter"));
    // Holds the letter still until set() lets the first action run.
    skeleton().speed = 0;
}
// Must be called only while rests is true: that keeps ind_ below letter_steps and inside sounds.
// After action_4 the count becomes 5, rests stays false, and the letter slides away while the pole
// comes in.
void obj_pigeon_2_mail::set() {
    static constexpr std::string_view sounds[letter_steps] = {"snd_rustling_of_paper",
                                                              "snd_writing_a_letter_with_a_pen", "snd_put_a_stamp",
                                                              "snd_folding_a_letter", "snd_folding_an_envelope"};
    rests = false;
    skeleton().speed = 1;
    folder.play_again(sounds[ind_]);
    play_then(fmt::format("action_{}", ind_), [this] {
        skeleton().play(fmt::format("idle_{}", ind_));
        minigame()->success();
        if (++ind_ < letter_steps) {
            rests = true;
            return game().panel->show();
        }
        st_ = 2;
        auto& pole = *first<obj_pigeon_pole>();
        pole.glide(pole.place() - Point{0.35 * room_width, 0});
    });
}
// Slides faster and faster: 2, then 5, then 8 units per step. The panel offers the last item only
// when the letter is out of view, so that use() no longer finds a letter and turns to the courier.
void obj_pigeon_2_mail::step() {
    if (st_ == 0) return;
    x -= st_;
    st_ += 3;
    if (bounds().right > view_box().left) return;
    game().panel->show();
    destroy(*this);
}

void obj_pigeon_courier::create() {
    set_picture(folder.picture("pigeons"));
    skeleton().set_skin(game().skin);
    skeleton().play("o1_idle");
    xscale = -1;
    move_to(first<obj_pigeon_pole>()->top());
}
void obj_pigeon_courier::post() {
    state_ = posts;
    folder.play_again("snd_put_the_bundle_in_the_tube");
    play_then("o1_post", [this] { fly_out(); });
}
void obj_pigeon_courier::fly_out() {
    state_ = flies;
    skeleton().play("o2_fly");
    minigame()->success();
    constexpr Point behind_the_wall{1045, 150}; // through the middle of the window
    way_.start(place(), behind_the_wall, 2.6, [] { minigame()->success(); });
}
void obj_pigeon_courier::step() {
    // Asks for the top anew in each step, because the pole may be gliding and has to carry the
    // pigeon along.
    if (state_ != flies) return move_to(first<obj_pigeon_pole>()->top());
    folder.play("snd_pigeon_flies_away");
    way_.step(*this);
    // On its way right it starts in front of the furniture, from x 621 passes behind it but still
    // before the wall, and from 784 is behind the wall at -4 and before the window at -2.
    depth = x < 621 ? -500 : x < 784 ? -6 : -3;
}
}
