// The dancing snake: she rises out of her basket, notes fall, and each note that is tapped makes her sway to its side.
#include "assets/game_folder.h"
#include "assets/music.h"
#include "core/developer.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/particles/particles.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/props.h"

#include <fmt/format.h>

namespace {
constexpr GameFolder folder{"games/tesk_4/snake/mini3/"};
constexpr int notes_to_tap = 29;

/// The child's own tune, note by note, in half tones above the lowest. It fits the charmer's and climbs as joy grows.
constexpr int tune[notes_to_tap] = {0, 3,  5, 7, 5, 3,  0,  3,  5,  7,  10, 7,  5,  7, 10,
                                    7, 12, 7, 5, 7, 10, 12, 10, 12, 15, 12, 10, 12, 17};
constexpr int tones[] = {0, 3, 7}; // of the three notes as they are recorded

struct obj_snake_mini3_snake_3 : Object<obj_snake_mini3_snake_3> {
    bool started = false; // her basket is open
    void open();
    void turn_left() { turn(&Move::left); }
    void turn_right() { turn(&Move::right); }

    void create() override;
    void on_alarm(int) override { need_return_ = true; }
    void key(input::Key pressed) override {
        if (developer_key(pressed) == 'e') skeleton().speed = -skeleton().speed;
    }
    void animation_end(std::string_view name, int track) override;

  private:
    /// How a wish to go to one side changes the move that is playing.
    struct Wish {
        std::string_view begins = {}; // starts another move
        int way = 0;                  // 1 forwards, -1 backwards, 0 as before
        bool goes_on = false;         // through the middle and on to the other side
    };
    /// One row for each pose and for each move between two poses, which may also be played backwards.
    struct Move {
        std::string_view name;
        Wish left, right;
        std::string_view end, start; // the poses at either end
        std::string_view beyond;     // the move that leads on from the middle
    };
    static const Move moves[];
    const Move* now() const;
    void turn(Wish Move::*);
    void rest_in(std::string_view pose);
    void rested(std::string_view pose);

    bool need_change_ = false, need_return_ = false;
};

/// Lets notes fall on both sides until enough of them have been tapped.
struct obj_snake_mini3_melody_controller_2 : Object<obj_snake_mini3_melody_controller_2> {
    void start_melody();
    void reduce_note();
    /// Sounds, sparks and the band's answer.
    void tapped(int note, Point at);

    void create() override { depth = -1980; }
    void on_alarm(int which) override;
    void step() override { sparks_.step(); }
    void draw() const override { sparks_.draw(); }

  private:
    enum { left, right, quick_again };
    int interval_[2]{};
    int note_amount_ = 0; // notes still to be tapped
    int tapped_ = 0;
    bool double_ = false; // a quick extra note has just come
    Particles sparks_{"particles/snake.json"};
};

/// Drum and radio play along: each tapped note makes the one on its side jump, higher and higher. Touched, they sound.
struct obj_snake_mini3_band : Object<obj_snake_mini3_band, obj_decor> {
    void play_along(double joy) { time_ = 0, joy_ = joy; }
    void plays(std::string_view instrument);

    void step() override;

  private:
    double joy_ = 0; // 0 to 1
    double time_ = 1;
};

struct obj_snake_mini3_note : Object<obj_snake_mini3_note, mtObj> {
    bool can_press = true;
    bool is_in_reach() const { return can_press && y > view_box().top + 100 && y < view_box().bottom - 250; }

    void create() override;
    void press() override;
    void step() override;

  private:
    int spr_ind_ = 0;
    int age_ = 0;
};

struct obj_controller_snake_game3 : Object<obj_controller_snake_game3, obj_parrent_game_controller> {
    Ref<obj_tap_collider> lid;

    void create() override;
    void fresh_start() override;
    Hint idle_hint() override;
};
const MinigameRoom rm_snake_game3{
    "rm_snake_game3",      "snake",          3, [] { create<obj_controller_snake_game3>(0, 0); },
    Banner::middle_bottom, Gifts::below_home};

// --- the scene --------------------------------------------------------------------------------------------------
obj_tap_collider& put_basket() {
    create<obj_snake_mini3_snake_3>(512, 390, -1450);
    create<obj_snake_mini3_melody_controller_2>(0, 0);
    auto& lid = create<obj_tap_collider>(512, 270, buttons_depth + 5);
    lid.hit_box = Box{-135, -120, 135, 120}; // the whole basket counts, and the lid on it
    lid.callback = [] { first<obj_snake_mini3_snake_3>()->open(); };
    return lid;
}

void set_music(double gain, double milliseconds) {
    if (const auto* music = first<obj_music_new>()) sound::set_gain(music->bg_music, gain, milliseconds);
}

void obj_controller_snake_game3::create() {
    Base::create();
    max_progress = 1 + notes_to_tap; // opening the basket counts, too
    ::create<obj_snake_mini3_band>(212, 396, -300).plays("drum");
    ::create<obj_snake_mini3_band>(872, 398, -300).plays("radio");
    lid = put_basket();
    say("tesk4_game4_sneyk_help");
    say_next("tesk4_game4_sneyk_lid");
}

void obj_controller_snake_game3::fresh_start() {
    destroy_all<obj_tap_collider>();
    destroy_all<obj_snake_mini3_snake_3>();
    destroy_all<obj_snake_mini3_melody_controller_2>();
    global::sm->_stop(folder.sound("melody"));
    set_music(1, 1000);
    lid = put_basket();
}

Hint obj_controller_snake_game3::idle_hint() {
    if (!first<obj_snake_mini3_snake_3>()->started) return {.from = lid.get()};
    for (auto& note : all<obj_snake_mini3_note>())
        if (note.is_in_reach()) return {.from = note};
    return {};
}

// --- the dance --------------------------------------------------------------------------------------------------
constexpr std::string_view in_middle = "idle_center";

const obj_snake_mini3_snake_3::Move obj_snake_mini3_snake_3::moves[] = {
    // name, wish for the left, wish for the right, pose at the end, pose at the start, move beyond the middle
    {"idle_center", {.begins = "center_left"}, {.begins = "center_right"}, in_middle},
    {"idle_left", {}, {.begins = "left_right"}, "idle_left"},
    {"idle_right", {.begins = "right_left"}, {}, "idle_right"},
    {"center_left", {.way = 1}, {.way = -1, .goes_on = true}, "idle_left", in_middle, "center_right"},
    {"center_right", {.way = -1, .goes_on = true}, {.way = 1}, "idle_right", in_middle, "center_left"},
    {"right_left", {.way = 1}, {.way = -1}, "idle_left", "idle_right"},
    {"left_right", {.way = -1}, {.way = 1}, "idle_right", "idle_left"},
    {"left_center", {.way = -1}, {.goes_on = true}, in_middle, "idle_left", "center_right"},
    {"right_center", {.goes_on = true}, {.way = -1}, in_middle, "idle_right", "center_left"},
};
constexpr double return_time = 0.9 * second;
constexpr double lively = 1.5, drifting = 0.3;

void obj_snake_mini3_snake_3::create() {
    set_picture(folder.picture("snake_dance"));
    skeleton().play("peeping");
}

void obj_snake_mini3_snake_3::open() {
    if (std::exchange(started, true)) return;
    global::sm->_stop_voice();
    minigame()->say("tesk4_game4_sneyk_note");
    set_music(0.05, 0);
    global::sm->play_file(folder.sound("melody"), {.loop = true});
    folder.play_again("snd_snake_game3_lid");
    skeleton().play("start");
}

const obj_snake_mini3_snake_3::Move* obj_snake_mini3_snake_3::now() const {
    const auto* move = std::ranges::find(moves, skeleton().animation(), &Move::name);
    return move == std::end(moves) ? nullptr : move;
}

void obj_snake_mini3_snake_3::turn(Wish Move::*side) {
    alarm[0] = -1;
    need_change_ = need_return_ = false;
    const Move* move = now();
    if (!move) return; // she has not risen yet
    const Wish& wish = move->*side;
    auto& dance = skeleton();
    const bool goes_back = wish.way ? wish.way < 0 : dance.speed < 0;
    if (!wish.begins.empty()) dance.play(wish.begins);
    if (goes_back && dance.frame() == 0) dance.set_frame(0.1); // at frame 0, playing backwards would start from the end
    dance.speed = goes_back ? -lively : lively;
    need_change_ = wish.goes_on && (goes_back ? move->start : move->end) == in_middle;
}

void obj_snake_mini3_snake_3::animation_end(std::string_view name, int) {
    if (!started) return;
    if (name == "start") {
        first<obj_snake_mini3_melody_controller_2>()->start_melody();
        rest_in(in_middle);
        return minigame()->success();
    }
    const Move& move = *now();
    if (move.start.empty()) return rested(name);
    const auto pose = skeleton().speed < 0 ? move.start : move.end;
    if (pose != in_middle || !std::exchange(need_change_, false)) return rest_in(pose);
    skeleton().speed = lively;
    skeleton().play(move.beyond);
}

void obj_snake_mini3_snake_3::rest_in(std::string_view pose) {
    skeleton().speed = 1;
    skeleton().play(pose);
    if (pose != in_middle) alarm[0] = return_time;
}

/// Called when she has held a pose for a while. From a side she drifts back to the middle.
void obj_snake_mini3_snake_3::rested(std::string_view pose) {
    if (pose == in_middle) {
        skeleton().speed = 1;
    } else if (std::exchange(need_return_, false)) {
        skeleton().speed = drifting;
        skeleton().play(pose == "idle_left" ? "left_center" : "right_center");
    } else if (alarm[0] < 0) {
        alarm[0] = return_time;
    }
}

// --- the melody -------------------------------------------------------------------------------------------------
void obj_snake_mini3_melody_controller_2::start_melody() {
    note_amount_ = notes_to_tap;
    const bool left_first = one_in(2);
    interval_[left] = (left_first ? 2.2 : 2.64) * second;
    interval_[right] = (left_first ? 2.64 : 2.2) * second;
    for (const int side : {left, right}) alarm[side] = interval_[side];
}

void obj_snake_mini3_melody_controller_2::on_alarm(int which) {
    if (which == quick_again) {
        double_ = false;
        return;
    }
    ::create<obj_snake_mini3_note>(512 + (which == left ? -280 : 280) + random_int(-20, 20), view_box().top - 50,
                                   -1600);
    alarm[which] = interval_[which];
    if (double_ || random_int(0, 100) >= 10) return;
    double_ = true;
    alarm[which] = 22;
    alarm[quick_again] = 5 * second;
}

void obj_snake_mini3_melody_controller_2::reduce_note() {
    if (--note_amount_ <= 0) alarm[left] = alarm[right] = -1;
}

void obj_snake_mini3_melody_controller_2::tapped(int note, Point at) {
    const int now = std::min(tapped_++, notes_to_tap - 1);
    const double joy = double(now) / notes_to_tap;
    sound::set_pitch(folder.play_again("snd_snake_game3_note_{}", note), std::exp2((tune[now] - tones[note]) / 12.0));
    sparks_.burst({fmt::format("note_{}", note), Box::around(at, 14, 10)}, 100);
    if (joy > 0.3) sparks_.burst({fmt::format("note_{}", (note + 1) % 3), Box::around(at, 70, 60)}, int(120 * joy));
    for (auto& one : all<obj_snake_mini3_band>())
        if (joy > 0.6 || (one.x < 512) == (at.x < 512)) one.play_along(joy);
}

void obj_snake_mini3_band::plays(std::string_view instrument) {
    set_picture(folder.picture(instrument));
    has_manners(*this, {.touched = [this, instrument] {
        folder.play_again(instrument);
        play_along(0.4);
    }});
}
void obj_snake_mini3_band::step() {
    Base::step();
    if (time_ >= 1) return;
    time_ = std::min(time_ + 1.0 / 40, 1.0);
    const double jumps = joy_ > 0.3 ? 2 : 1;
    const double hop = std::abs(std::sin(jumps * M_PI * time_));
    y = ystart - mix(12, 44, joy_) * hop * (1 - time_ / 3);
    angle = mix(4, 14, joy_) * std::sin(2 * jumps * M_PI * time_);
}

void obj_snake_mini3_note::create() {
    spr_ind_ = random_int(0, 2);
    set_picture(folder.picture("note_{}", spr_ind_));
    angle = random_int(-25, 25);
}

void obj_snake_mini3_note::press() {
    if (!std::exchange(can_press, false)) return;
    auto& snake = *first<obj_snake_mini3_snake_3>();
    if (xstart < 512)
        snake.turn_left();
    else
        snake.turn_right();
    first<obj_snake_mini3_melody_controller_2>()->tapped(spr_ind_, place());
    minigame()->success();
}

/// The note drops in quickly, then sinks slowly enough to be caught.
void obj_snake_mini3_note::step() {
    if (can_press) {
        age_ = std::min(age_ + 1, 10);
        y += mix(27.5, 6, age_ / 10.0);
        if (y > view_box().bottom + 100) destroy(*this);
    } else if (obj_disapear(*this, 0.15)) {
        first<obj_snake_mini3_melody_controller_2>()->reduce_note();
        destroy(*this);
    }
}
}
