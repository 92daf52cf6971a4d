// Mud on the meadow: pigs love to wallow in it, and the child covers it with sand.
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/help_hand.h"
#include "framework/props.h"
#include "framework/walkers.h"
#include "minigames/location1/pig/pig.h"

#include <functional>

namespace {

struct obj_mud : Object<obj_mud, mtObj> {
    bool filled = false;     // with sand, or a shovelful is on its way
    bool to_destroy = false; // it is fading under the sand
    Ref<obj_pig> busy;       // the pig that is running here or wallowing

    void invite(obj_pig&);

    void create() override;
    void step() override;
    void on_alarm(int) override; // the pig has had enough
    void press() override;

  private:
    Wobble wobble_;
};

struct obj_heap_sand : Object<obj_heap_sand, mtObj> {
    void create() override;
    void step() override { appear_obj(*this); }
    /// Hands out the shovel, as soon as that is there.
    void press() override;
    void global_release() override;
    void shovel_is_back();

  private:
    bool is_asked_ = false; // while the shovel was away
};

/// Stands in the sand. It fills itself when taken, and empties itself when let go over mud or sent there by a tap.
struct obj_pig_2_new_shovel : Object<obj_pig_2_new_shovel, obj_dragable> {
    enum class State { empty, digging, full, bringing, pouring } state = State::empty;
    Ref<obj_mud> taped_mud; // where it goes next

    bool is_home() const { return place() == home(); }
    void send_to(obj_mud&);

    void create() override;
    void step() override;
    void pressed() override;
    Point held_place(Point wanted) const override;
    bool released() override;
    void came_home() override;

  private:
    void go_on();
    void dig();
    void action_with_mud(obj_mud&);
    void pour();
    Ref<obj_mud> targ_mud_;
};

/// The sand on a puddle: it grows while it is being poured, then both fade.
struct obj_sand_2 : Object<obj_sand_2> {
    Ref<obj_mud> mud_inst;

    void create() override {
        set_picture(load_sprite("games/pig/mini2/grains.png"));
        xscale = yscale = 0;
    }
    void step() override {
        xscale = yscale = std::min(xscale + 0.025, 1.0);
        if (mud_inst && !mud_inst->to_destroy) return;
        if (obj_disapear(*this, 0.02)) destroy(*this);
    }
};

/// Nothing of that kind is near: clean pigs do not stand on puddles.
template <class T> bool is_clear_of(Point p) {
    for (const auto& one : all<T>())
        if (distance(one.place(), p) < 120) return false;
    return true;
}
template <class T> Point clear_of(const std::function<Point()>& draw) {
    Point p = draw();
    for (int tries = 0; tries < 12 && !is_clear_of<T>(p); ++tries) p = draw();
    return p;
}
Point over_the_meadow(const obj_pig&) {
    return clear_of<obj_mud>([] {
        return Point{double(random_int(0.2 * room_width, 0.75 * room_width)),
                     double(random_int(0.35 * room_height, 0.85 * room_height))};
    });
}

struct obj_controller_pig_game2 : Object<obj_controller_pig_game2, obj_parrent_game_controller> {
    void create() override {
        Base::create();
        max_progress = 8;
        show_shrub();
        const Box view = view_box();
        const Point sand{view.right - 105, view.middle().y + 75};
        auto& sign = put_decor(load_sprite("games/pig/mini2/sign.png"), sand + Point{14, -134}, -299);
        sign.xscale = sign.yscale = 0.85; // between Home and the heap
        ::create<obj_heap_sand>(sand.x, sand.y, -300);
        ::create<obj_pig_2_new_shovel>(sand.x, sand.y, -400);
        for (int i = 0; i < 5; ++i) {
            auto& pig = ::create<obj_pig>(room_width / 2, room_height / 2);
            pig.zone = over_the_meadow;
            pig.move_to(pig.free_place());
            pig.mt_enable = false;
        }
        alarm[0] = say("g4_pigs_dirt", 2 * second);
    }

    /// Adds another puddle where there is room for it.
    void on_alarm(int) override {
        alarm[0] = 2 * second;
        if (count<obj_mud>() >= 3) return;
        auto& mud = ::create<obj_mud>(0, 0, -1);
        // Two columns and three rows always leave room for the next one.
        const auto somewhere = [] {
            return clear_of<obj_pig>([] {
                return Point{room_width / 2 + (one_in(2) ? -215 : 185) + random_int(-25, 25),
                             room_height / 2 - 38 + 131 * random_int(0, 2) + random_int(-5, 5)};
            });
        };
        const auto far_apart = [&] { return open_place(mud, &obj_mud::place, room_width, somewhere); };
        if (!place_free<obj_mud>(mud, far_apart)) destroy(mud);
    }

    void step() override {
        for (auto& pig : all<obj_pig>()) {
            if (!pig.want_swim || pig.state != obj_pig::State::wandering) continue;
            const auto is_free = [](const obj_mud& mud) { return !mud.busy && !mud.filled; };
            const auto free = nearest_first<obj_mud>(pig.place(), is_free);
            if (!free.empty()) free.front()->invite(pig);
        }
    }

    Hint idle_hint() override {
        const auto& shovel = *first<obj_pig_2_new_shovel>();
        const auto is_open = [](const obj_mud& mud) { return !mud.filled && at_least(mud.alpha, 1); };
        const auto open = nearest_first<obj_mud>({}, is_open);
        const bool digs = shovel.state == obj_pig_2_new_shovel::State::digging;
        if (open.empty() || !shovel.can_drag || shovel.mouse_down || digs) return {};
        // At first the hand carries sand to the mud, to show what it is for; later a tap is enough.
        if (global::progress < 2)
            return {
                .gesture = Hint::drag, .from = {first<obj_dragable>(), {40, -40}}, .to = open.front(), .carries = true};
        return {.from = open.front()};
    }
};
const MinigameRoom rm_pig_game2{"rm_pig_game2", "pig", 2, [] { create<obj_controller_pig_game2>(0, 0); }};

// --- pigs in the mud --------------------------------------------------------------------------------------------
void obj_mud::create() {
    set_picture(load_sprite("sprites/spr_pigs_mini2_mud.png"));
    frame = random_int(0, picture().frames() - 1);
    frame_speed = 0;
    alpha = 0;
}
void obj_mud::invite(obj_pig& pig) {
    busy = &pig;
    pig.want_swim = false;
    pig.run_to(place(), pig.move_speed, [this, &pig] {
        pig.wallow();
        alarm[0] = 2 * second;
    });
}
void obj_mud::step() {
    xscale = yscale = wobble_.step(0.08);
    if (busy && busy->state == obj_pig::State::running && filled) { // the sand was quicker
        busy->want_swim = true;
        busy->wander();
        busy = {};
    }
    if (!to_destroy) {
        appear_obj(*this);
    } else if (obj_disapear(*this, 0.02)) {
        destroy(*this);
    } else if (busy && alpha < 0.5) {
        on_alarm(0);
    }
}
void obj_mud::on_alarm(int) {
    if (busy) busy->leave_mud();
    busy = {};
}

// --- a shovel of sand -------------------------------------------------------------------------------------------
void obj_heap_sand::create() {
    set_picture(load_sprite("games/pig/mini2/spr_pigs_mini2_heap_sand.png"));
    alpha = 0;
}
void obj_heap_sand::press() {
    auto& shovel = *first<obj_pig_2_new_shovel>();
    is_asked_ = !shovel.is_home();
    if (!is_asked_) give(mt_devId_p, shovel);
}
void obj_heap_sand::shovel_is_back() {
    if (std::exchange(is_asked_, false) && is_held()) press();
}
/// A quick finger has led to the mud what was not there yet.
void obj_heap_sand::global_release() {
    if (!std::exchange(is_asked_, false)) return;
    for (auto& mud : all<obj_mud>())
        if (mud.bounds().has(finger())) first<obj_pig_2_new_shovel>()->send_to(mud);
}
void obj_mud::press() {
    if (filled) return;
    wobble_.start();
    global::sm->play_file("game/snd_pigs_mini2_pig_dirty", {.overlap = true});
    first<obj_pig_2_new_shovel>()->send_to(*this);
}

void obj_pig_2_new_shovel::create() {
    set_picture(load_sprite("games/pig/mini2/shovel.json"));
    alpha = 0;
}
void obj_pig_2_new_shovel::step() {
    appear_obj(*this);
    Base::step();
}

void obj_pig_2_new_shovel::pressed() {
    if (state == State::empty)
        dig();
    else
        play_pick_up();
}
void obj_pig_2_new_shovel::send_to(obj_mud& mud) {
    first<obj_all_help>()->withdraw(); // it may be carrying the shovel
    taped_mud = &mud;
    go_on();
}
void obj_pig_2_new_shovel::go_on() {
    if (!taped_mud || taped_mud->filled) return;
    if (state == State::full) action_with_mud(*taped_mud);
    if (state == State::empty && is_home()) dig();
}

void obj_pig_2_new_shovel::dig() {
    state = State::digging;
    skeleton().speed = 2;
    global::sm->play_file("game/snd_pigs_mini2_take_sand", {.overlap = true});
    play_then("action_0", [this] {
        state = State::full;
        skeleton().speed = 1;
        skeleton().play("idle_1");
        go_on();
    });
}
Point obj_pig_2_new_shovel::held_place(Point wanted) const {
    // It stays in the sand until it is full, then it hurries after the finger.
    return state == State::full ? mix(place(), clear_place(wanted), 0.4) : home();
}
bool obj_pig_2_new_shovel::released() {
    if (state != State::full) { // a quick finger let go before the shovel was full
        for (auto& mud : all<obj_mud>())
            if (mud.bounds().has(finger())) send_to(mud);
        return true;
    }
    if (!was_led()) return false;
    for (auto* mud : nearest_first<obj_mud>(place(), [](const obj_mud& one) { return !one.filled; })) {
        if (!touches(*this, *mud)) continue;
        action_with_mud(*mud);
        return true;
    }
    return false;
}

void obj_pig_2_new_shovel::action_with_mud(obj_mud& mud) {
    state = State::bringing;
    taped_mud = {};
    targ_mud_ = &mud;
    mud.filled = true;
    depth = held_depth;
    fly_to(mud.place() + Point{30, -40}, [this] { pour(); });
}
void obj_pig_2_new_shovel::pour() {
    state = State::pouring;
    global::sm->play_file("game/snd_pigs_mini2_fill", {.overlap = true});
    minigame()->success();
    ::create<obj_sand_2>(targ_mud_->x, targ_mud_->y, targ_mud_->depth - 1).mud_inst = targ_mud_;
    play_then("action_1", [this] {
        state = State::empty;
        skeleton().play("idle_0");
        targ_mud_->to_destroy = true;
        mt_enable = false; // meanwhile the heap is asked for it
        move_back();
    });
}
void obj_pig_2_new_shovel::came_home() {
    depth = -400;
    mt_enable = true;
    go_on();
    if (state == State::empty) first<obj_heap_sand>()->shovel_is_back();
}
}
