// The cat opens the pigeons' cage, and out they fly. The child brings them back.
#include "assets/game_folder.h"
#include "core/rooms.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/props.h"
#include "minigames/location3/pigeon/pigeon.h"

namespace {
constexpr GameFolder folder{"games/pigeon/mini4/sprites/", "games/pigeon/mini4/sounds/snd_"};
constexpr int pigeons = 3;
constexpr double in_cage = -50; // depth
constexpr Point cage_at{811, 307.5};

/// The perches, and three ways to reach each of them.
constexpr struct {
    Point perch;
    std::array<std::array<Point, 2>, 3> ways;
} flights[] = {{{212, 322}, {{{{{640, 140}, {330, 150}}}, {{{600, 240}, {420, 130}}}, {{{660, 130}, {250, 190}}}}}},
               {{372, 208}, {{{{{650, 130}, {480, 130}}}, {{{600, 330}, {450, 300}}}, {{{660, 190}, {520, 120}}}}}},
               {{540, 300}, {{{{{690, 130}, {590, 150}}}, {{{620, 130}, {430, 180}}}, {{{600, 190}, {660, 120}}}}}}};

struct obj_pigeon_mini4 : Object<obj_pigeon_mini4, obj_dragable> {
    void start_fly(int perch);
    void create() override;
    void pressed() override { set_home(place()); }
    bool released() override;
    void came_home() override { lie_at(in_cage); }
    void step() override;
    void path_end() override;

  private:
    Point inside_; // its place in the cage
    int perch_ = 0;
    int timer_ = 1000 - random_int(50, 300), time_ = timer_; // steps until it looks the other way
    bool was_out_ = false;
};

struct obj_pigeon_cage_mini4 : Object<obj_pigeon_cage_mini4> {
    void open();
    void try_close();
    void clear();
    void create() override;
    void on_alarm(int) override { let_one_out(); }

  private:
    void let_one_out();
    std::vector<int> arr_{0, 1, 2}; // the perches, in the order in which they are taken
    int ind_ = 0, cnt_ = 0;
};

struct obj_pigeon_4_cat : Object<obj_pigeon_4_cat> {
    void come_in(int steps);
    void create() override;
    void on_alarm(int) override;
    void pose_ready() override;
};

struct obj_controller_pigeon_game4 : Object<obj_controller_pigeon_game4, obj_parrent_game_controller> {
    void create() override;
    void fresh_start() override;
    Hint idle_hint() override;

  private:
    void put_pigeons();
};
const MinigameRoom rm_pigeon_game4{"rm_pigeon_game4", "pigeon", 4, [] { create<obj_controller_pigeon_game4>(0, 0); },
                                   Banner::middle_top};

void obj_controller_pigeon_game4::create() {
    Base::create();
    max_progress = pigeons;
    ::create<obj_pigeon_cage_mini4>(cage_at.x, cage_at.y, -100);
    ::create<obj_pigeon_4_cat>(room_width / 2, room_height / 2, -101).come_in(1);
    put_pigeons();
}
void obj_controller_pigeon_game4::put_pigeons() {
    for (const Point at : {Point{755, 305}, Point{790, 303}, Point{830, 308}})
        ::create<obj_pigeon_mini4>(at.x, at.y, in_cage);
}
void obj_controller_pigeon_game4::fresh_start() {
    first<obj_pigeon_cage_mini4>()->clear();
    destroy_all<obj_pigeon_mini4>();
    put_pigeons();
    first<obj_pigeon_4_cat>()->come_in(150);
}
Hint obj_controller_pigeon_game4::idle_hint() {
    std::vector<obj_pigeon_mini4*> outside;
    for (auto& pigeon : all<obj_pigeon_mini4>())
        if (pigeon.mt_enable && pigeon.can_drag) outside.push_back(&pigeon);
    if (outside.empty()) return {};
    return {.gesture = Hint::drag,
            .from = Spot(*choose_from(outside), {0, -30}),
            .to = first<obj_pigeon_cage_mini4>(),
            .carries = true};
}

// --- the cat ----------------------------------------------------------------------------------------------------

void obj_pigeon_4_cat::create() {
    set_picture(folder.picture("kisa"));
    skeleton().set_skin("animal");
    skeleton().hold_at_end(true);
}
void obj_pigeon_4_cat::come_in(int steps) {
    skeleton().play("type_2_action_0");
    skeleton().speed = 0;
    alarm[0] = steps;
}
void obj_pigeon_4_cat::on_alarm(int) {
    skeleton().speed = 1;
    folder.play("cat_came_cage");
}
void obj_pigeon_4_cat::pose_ready() {
    if (skeleton().passed(78)) first<obj_pigeon_cage_mini4>()->open();
    if (skeleton().passed(95)) minigame()->say("pigeon_game4_enter");
}

// --- the cage ---------------------------------------------------------------------------------------------------

void obj_pigeon_cage_mini4::create() {
    set_picture(folder.picture("cage"));
    auto& between_its_bars = ::create<obj_tap_collider>(x, y, depth + 1);
    between_its_bars.cover(200, 330);
    between_its_bars.callback = [this, &between_its_bars] {
        auto& cat = *first<obj_pigeon_4_cat>();
        if (who_is_at(between_its_bars.finger()) == &cat) return answer_touch(cat);
        nudge(*this), folder.play_again("cage_rattles");
    };
    clear();
}
void obj_pigeon_cage_mini4::clear() {
    skeleton().play("idle_0");
    shuffle(arr_);
    ind_ = cnt_ = 0;
    alarm[0] = -1;
}
void obj_pigeon_cage_mini4::open() {
    play_then("action_0", [this] {
        skeleton().play("idle_1");
        let_one_out();
    });
}
void obj_pigeon_cage_mini4::let_one_out() {
    nth<obj_pigeon_mini4>(ind_)->start_fly(arr_[ind_]);
    if (++ind_ < pigeons) alarm[0] = 75;
}
void obj_pigeon_cage_mini4::try_close() {
    if (++cnt_ == pigeons) play_then("action_1", [this] { skeleton().play("idle_0"); });
}

// --- the pigeons ------------------------------------------------------------------------------------------------

void obj_pigeon_mini4::create() {
    set_picture(folder.picture("pigeon_{}", random_int(1, 3)));
    xscale = choose({-1, 1});
    spd = 10;
    mt_enable = false;
    inside_ = place();
}

void obj_pigeon_mini4::start_fly(int perch) {
    was_out_ = true;
    perch_ = perch;
    const auto& [end, ways] = flights[perch];
    const auto& way = choose_from(ways);
    follow(Path({{place()}, {way[0]}, {way[1]}, {end}}, true), 10);
    skeleton().speed = 1.2;
    play_then("action_start", [this] { skeleton().play("idle_1"); });
}
void obj_pigeon_mini4::path_end() {
    skeleton().speed = 1;
    play_then("action_end", [this] { skeleton().play("idle_0"); });
    lie_at(in_cage);
    mt_enable = true;
}

/// Let go near the cage, it flies to its own place inside. If it was only tapped, it flies a round for fun.
bool obj_pigeon_mini4::released() {
    if (!was_led()) {
        mt_enable = false;
        start_fly(perch_);
        return true;
    }
    if (distance(place(), cage_at - Point{30, 30}) > 210) return false;
    mt_enable = false;
    fly_to(inside_, [this] {
        lie_at(in_cage);
        first<obj_pigeon_cage_mini4>()->try_close();
        minigame()->success();
    });
    return true;
}

void obj_pigeon_mini4::step() {
    Base::step();
    if (on_path()) {
        folder.play("pigeon_flies");
        xscale = path().at(path_position + 0.01).x > x ? -1 : 1;
        if (path_position > 0.1) depth = -150;
    }
    if (was_out_) return;
    sound_like_a_pigeon(false);
    if (--time_ > 0) return;
    time_ = timer_;
    xscale = -xscale;
}
}
