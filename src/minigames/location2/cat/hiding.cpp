// Hide and seek: kittens run off and hide behind things in the barn. A tap lifts a thing, a tap on the kitten sends it
// home. This room is not on the cat's road.
#include "assets/game_folder.h"
#include "core/developer.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/touch.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "engine/world/hits.h"
#include "framework/answers.h"
#include "framework/claims.h"
#include "framework/controller.h"
#include "framework/curves.h"
#include "framework/help_hand.h"
#include "framework/looks.h"
#include "framework/motion.h"
#include "framework/props.h"
#include "framework/win_show/win_show.h"

#include <fmt/format.h>

namespace {
constexpr GameFolder folder{"games/tesk_2/cat/mini3_alt/sprites/", "games/tesk_2/cat/mini3_alt/sound/snd_"};

void softly(sound::Handle sound) { sound::set_gain(sound, 0.5); }

struct Hideout {
    std::string_view picture, sound_name;
    Point at;
    double size;
    std::vector<int> allowed_ids; // where a kitten may go from here
};
const Hideout hideouts[] = {
    {"barrier_7", "empty_bucket", {190, 347}, 1, {1, 2}},       {"barrier_4", "hay", {240, 499}, 0.9, {0, 2, 4}},
    {"barrier_6", "water_bucket", {420, 354}, 1, {0, 1, 4, 5}}, {"barrier_1", "watering_can", {928, 448}, 1, {4, 5}},
    {"barrier_2", "box_apples", {617, 495}, 1, {2, 3, 5, 1}},   {"barrier_5", "toolbox", {759, 311}, 1, {3, 4, 2}}};

struct obj_cat5_kitty;

/// A tap lifts it. It comes down by itself, unless there is a kitten behind it.
struct obj_cat5_barrier : Object<obj_cat5_barrier, mtObj> {
    int number = 0;
    bool is_missed = false;    // lifted, or on its way down
    bool barrier_hide = false; // it may come down in front of its kitten

    void stand_for(int hideout);
    obj_cat5_kitty* cat_behind_barrier() const;
    void step() override;
    void press() override;
    void global_release() override;
    void draw() const override;

  private:
    void come_to_rest();
    Point pressed_at_;
    AnimationCurve move_curve_{"15", 0.02};
};

struct obj_cat5_kitty : Object<obj_cat5_kitty, mtObj> {
    enum class State { free, jumping_off, going, hidden, revealed, returning } state = State::free;
    Ref<obj_cat5_barrier> current_barrier; // no other kitten hides here in the meantime
    bool is_fist_hide = false;             // has hidden at least once
    bool is_in_mother = false;             // was found and is back home

    bool is_away() const { return state != State::free && !is_in_mother; }
    void start_anew();
    void reveal();
    /// Stays put while the hand points at it.
    void stay(int steps) { timer_change_barrier_ += steps, timer_delay_idle_ += steps; }
    void freeze() { skeleton().speed = 0, timer_delay_idle_ = 2 * second; }
    void go_home();

    void create() override;
    void step() override;
    void end_step() override;
    void press() override;
    void global_release() override;
    void animation_end(std::string_view name, int) override;

  private:
    Point pressed_at_;
    bool find_barrier();
    void go(Point to, double speed, std::string_view animation);
    void arrive();
    void hide();
    bool gathers_strength() const;

    Flight way_;
    int rests_ = 3; // how often it rests before it runs off
    int timer_change_barrier_ = 5 * second, timer_delay_idle_ = 2 * second;
};

struct obj_cat5_mother_cat : Object<obj_cat5_mother_cat> {
    LastingSound worried{folder.sound("mommy_worried")};

    void create() override;
    void step() override;
};

struct obj_controller_cat_game5 : Object<obj_controller_cat_game5, obj_parrent_game_controller> {
    int founded_cat_num = 0; // since the room was entered

    void create() override {
        Base::create();
        max_progress = 3;
        put_decor(folder.picture("basket_back"), {514, 258}, -200);
        put_decor(folder.picture("busket"), {514, 258}, -261);
        for (int n = 0; n < int(std::size(hideouts)); ++n)
            ::create<obj_cat5_barrier>(hideouts[n].at.x, hideouts[n].at.y, -hideouts[n].at.y).stand_for(n);
        ::create<obj_cat5_mother_cat>(502, 200, -201);
        for (const double x : {460, 520, 580}) ::create<obj_cat5_kitty>(x, 260, -202);
        say("cat_game3_enter");
    }
    void fresh_start() override {
        for (auto& kitten : all<obj_cat5_kitty>()) kitten.start_anew();
    }
    std::string background() const override { return "games/tesk_2/cat/rm_cat_game5.png"; }

    bool all_cat_first_hide() const {
        for (const auto& kitten : all<obj_cat5_kitty>())
            if (!kitten.is_fist_hide) return false;
        return true;
    }
    Hint idle_hint() override;
    void key(input::Key) override;
};
const GameRoom rm_cat_game5{"rm_cat_game5", {.animal = "cat", .game = 5, .aside = true, .discovery = "cat"}, [] {
                                create<obj_controller_cat_game5>(0, 0);
                            }};

obj_controller_cat_game5& game() { return *first<obj_controller_cat_game5>(); }

bool is_one_barrier_move() {
    for (const auto& barrier : all<obj_cat5_barrier>())
        if (barrier.is_missed) return true;
    return false;
}

Hint obj_controller_cat_game5::idle_hint() {
    using State = obj_cat5_kitty::State;
    constexpr Point belly{0, -45};
    std::vector<obj_cat5_kitty*> hidden;
    for (auto& kitten : all<obj_cat5_kitty>()) {
        if (kitten.state == State::revealed) {
            kitten.stay(3 * second);
            return {.from = {kitten, belly}};
        }
        if (kitten.state == State::hidden) hidden.push_back(&kitten);
    }
    if (hidden.empty() || !all_cat_first_hide() || is_one_barrier_move()) {
        first<obj_all_help>()->hurry(second / 2);
        return {};
    }
    auto& kitten = *choose_from(hidden);
    kitten.stay(3 * second);
    return {.from = {kitten, belly}};
}

// --- what they hide behind --------------------------------------------------------------------------------------
void obj_cat5_barrier::stand_for(int hideout) {
    number = hideout;
    set_picture(folder.picture(hideouts[number].picture));
    xscale = yscale = hideouts[number].size;
}
obj_cat5_kitty* obj_cat5_barrier::cat_behind_barrier() const {
    for (auto& kitten : all<obj_cat5_kitty>())
        if (kitten.current_barrier == this) return &kitten;
    return nullptr;
}
/// A finger that goes on from there means to bring the kitten home.
bool was_led(const mtObj& touched, Point pressed_at) { return distance(touched.finger(), pressed_at) > 60; }

void obj_cat5_barrier::press() {
    pressed_at_ = finger();
    for (auto& kitten : all<obj_cat5_kitty>())
        if (kitten.state == obj_cat5_kitty::State::revealed && !is_missed) // first the one that is already found
            nudge(*this), answer_touch(kitten);
    if (is_one_barrier_move() || !game().all_cat_first_hide()) return;
    is_missed = true;
    move_curve_.clear();
    folder.play_again("catch_cat_{}", hideouts[number].sound_name);
    auto* kitten = cat_behind_barrier();
    if (!kitten || kitten->state != obj_cat5_kitty::State::hidden) return void(folder.play("mistake"));
    kitten->reveal();
    mt_enable = game().founded_cat_num > 0; // the first kitten stays uncovered until it is tapped
}
void obj_cat5_barrier::global_release() {
    if (auto* kitten = cat_behind_barrier(); kitten && was_led(*this, pressed_at_)) kitten->go_home();
}
void obj_cat5_barrier::step() {
    if (!is_missed) return;
    constexpr double lifted = 0.257, lowers = 0.791, height = 150;
    move_curve_.move();
    if (auto* kitten = cat_behind_barrier(); kitten && !barrier_hide) {
        if (move_curve_.curv_pos > lowers) move_curve_.curv_pos = lifted;
        if (kitten->state == obj_cat5_kitty::State::hidden) kitten->reveal(); // it arrived while this was lifted
    }
    y = ystart - height * move_curve_.evaluate();
    if (at_least(move_curve_.curv_pos, 1)) come_to_rest();
}
/// It hangs on a rope from the roof.
void obj_cat5_barrier::draw() const {
    const Point knot{x, bounds().top + 12}, roof{x, view_box().top - 10};
    if (y < ystart) draw_line(roof, knot, {0x94643a}, 9), draw_line(roof, knot, {0xd9a86a}, 5);
    Base::draw();
}
void obj_cat5_barrier::come_to_rest() {
    if (auto* kitten = cat_behind_barrier(); kitten && barrier_hide) kitten->freeze();
    is_missed = barrier_hide = false;
    y = ystart;
    mt_enable = true;
}

// --- kittens ----------------------------------------------------------------------------------------------------
void obj_cat5_kitty::create() {
    set_picture(folder.picture("anim_kitty"));
    has_manners(*this, {.voice = "kitten"});
    skeleton().set_skin(fmt::format("skin_{}", random_int(1, 3)));
    skeleton().play("idle");
}
void obj_cat5_kitty::start_anew() {
    is_fist_hide = is_in_mother = false;
    rests_ = 1;
}
void obj_cat5_kitty::animation_end(std::string_view, int) {
    if (state == State::free && !is_in_mother && !exists<obj_controller_reward_show>()) --rests_;
}

void obj_cat5_kitty::step() {
    switch (state) {
    case State::free:
        if (rests_ <= 0 && !is_in_mother) find_barrier();
        break;
    case State::hidden:
        if (timer_change_barrier_-- <= 0 && find_barrier()) timer_change_barrier_ = 5 * second;
        break;
    case State::revealed:
        first<obj_all_help>()->hurry(second); // it shows itself only for a moment, so help comes at once
        softly(folder.play(skeleton().animation() == "idle_2" ? "lick_tail" : "lick_paw"));
        if (!game().founded_cat_num || timer_delay_idle_-- > 0) break;
        timer_delay_idle_ = 2 * second;
        current_barrier->barrier_hide = true;
        state = State::hidden;
        break;
    default:
        if (!gathers_strength()) way_.step(*this);
    }
}
bool obj_cat5_kitty::gathers_strength() const {
    return skeleton().animation().ends_with("_jump") && skeleton().frame() < 8;
}
void obj_cat5_kitty::end_step() {
    if (skeleton().animation().ends_with("_jump") && skeleton().passed(10)) depth = buttons_depth + 150;
    if (current_barrier && touches(*this, *current_barrier)) depth = current_barrier->depth + 2;
}

/// At most the two nearest free ones: out of all at first, later out of those next to its own.
std::vector<obj_cat5_barrier*> next_barriers(Point from, const obj_cat5_barrier* own) {
    const auto may_hide = [own](const obj_cat5_barrier& one) {
        if (one.is_missed || !is_free(one, &obj_cat5_kitty::current_barrier)) return false;
        if (!own) return true;
        const auto& beside = hideouts[own->number].allowed_ids;
        return std::ranges::find(beside, one.number) != beside.end();
    };
    auto found = nearest_first<obj_cat5_barrier>(from, may_hide);
    found.resize(std::min<std::size_t>(found.size(), 2));
    return found;
}
bool obj_cat5_kitty::find_barrier() {
    const auto found = next_barriers(place(), current_barrier.get());
    if (found.empty()) return false;
    auto& next = *choose_from(found);
    const bool is_first_jump = !current_barrier;
    current_barrier = next;
    state = is_first_jump ? State::jumping_off : State::going;
    const Point beside{0, !is_first_jump ? 20.0 : y > next.y ? 0.0 : -100.0};
    go(next.place() + beside, distance(place(), next.place()) * 2 / 140 * 1.2, "o1_jump");
    softly(folder.play_again("jump_cat"));
    return true;
}
void obj_cat5_kitty::go(Point to, double speed, std::string_view animation) {
    skeleton().speed = 1;
    skeleton().play(animation);
    turn(*this, to, true);
    way_.start(place(), to, speed, [this] { arrive(); });
}
void obj_cat5_kitty::arrive() {
    if (state == State::jumping_off) {
        state = State::going;
        go(current_barrier->place() + Point{0, 20}, 0.8, "o1_run");
    } else if (state == State::going) {
        hide();
    } else {
        state = State::free;
        xscale = std::abs(xscale);
        depth = -202;
        skeleton().play("idle");
        minigame()->success();
    }
}
void obj_cat5_kitty::hide() {
    state = State::hidden;
    is_fist_hide = true;
    skeleton().play(one_in(2) ? "idle_1" : "idle_2");
    freeze();
}
void obj_cat5_kitty::reveal() {
    state = State::revealed;
    skeleton().speed = 1;
}
/// Where it peeps out from behind something, that is lifted.
void obj_cat5_kitty::press() {
    pressed_at_ = finger();
    if (state == State::hidden)
        current_barrier->press();
    else
        go_home();
}
void obj_cat5_kitty::global_release() {
    if (was_led(*this, pressed_at_)) go_home();
}
void obj_cat5_kitty::go_home() {
    if (state != State::revealed) return;
    ++game().founded_cat_num;
    for (const auto lick : {"lick_tail", "lick_paw"}) global::sm->_stop(folder.sound(lick));
    current_barrier = {};
    is_in_mother = true;
    state = State::returning;
    go({xstart, ystart}, 5, "go_mother");
}

// --- their mother -----------------------------------------------------------------------------------------------
void obj_cat5_mother_cat::create() {
    set_picture(folder.picture("mommy_1"));
    skeleton().set_mix("idle", "action_1", 0.5);
    skeleton().set_mix("action_1", "idle", 0.5);
    skeleton().play("idle");
}
void obj_cat5_mother_cat::step() {
    bool misses_one = false;
    for (const auto& kitten : all<obj_cat5_kitty>()) misses_one |= kitten.is_away();
    worried.play(misses_one);
    skeleton().keep_playing(misses_one ? "action_1" : "idle");
}

// --- for developers ---------------------------------------------------------------------------------------------
/// Red lines show where a kitten may go from the last thing pressed; white ones show what is next to the first.
struct obj_test_search_barier : Object<obj_test_search_barier, mtObj> {
    Ref<obj_cat5_barrier> pressed_last;

    void create() override { mt_global = true; }
    void global_press() override {
        for (auto& barrier : all<obj_cat5_barrier>())
            if (covers(barrier, finger())) pressed_last = barrier;
    }
    void draw() const override {
        if (!pressed_last) return;
        for (const auto* next : next_barriers(pressed_last->place(), pressed_last.get()))
            draw_line(next->place(), pressed_last->place(), {0xff0000, 0.5}, 8);
        for (const int beside : hideouts[0].allowed_ids) draw_line(hideouts[0].at, hideouts[beside].at, {}, 3);
    }
};
void obj_controller_cat_game5::key(input::Key key) {
    if (developer_key(key) == 'b') ::create<obj_test_search_barier>(0, 0, buttons_depth);
}
}
