// Six pigeons that eat and then drink once a tap has filled their troughs. Two at a time sit on the bench.
#include "assets/game_folder.h"
#include "framework/points.h"
#include "framework/props.h"
#include "minigames/location3/pigeon/pigeon.h"
#include "older/games/older_game.h"

#include <fmt/format.h>

namespace {
// Lets the pigeons stroll until something gives them an errand: the controller sends one to or
// from the bench, or a pigeon's own timer calls lunch_time(). A meal goes from there through a
// walk and a jump to eat(), then by alarm 0 to eaten(), which frees the place and jumps away.
// need_move is the shared flag: it is false for the whole errand and stroll() sets it again. Each
// pigeon eats first and drinks second, and the drink reports its success.
constexpr GameFolder folder{"games/pigeon/mini1/sprites/pigeon_", "games/pigeon/mini1/sounds/snd_"};
// One pigeon's share of a trough; a tap fills in two, one for each place.
constexpr double meal = 0.5;

struct obj_pigeon_mini1_;

/// A place for one pigeon to eat.
struct EatingPlace {
    Point at;
    double facing;         // -1: facing right
    std::string_view side; // "o1" seen from the front, "o2" from behind
    Ref<obj_pigeon_mini1_> taken = {};
};

/// A tap fills it. It has room for two.
struct obj_older_trough : Object<obj_older_trough, mtObj> {
    std::vector<EatingPlace> places;
    double amount = 0;

    virtual void show() = 0;
    void press() override {
        // A trough that still holds something ignores taps, so amount is never more than two
        // meals.
        if (amount > 0) return;
        amount = 2 * meal;
        show();
    }
    void take_meal() {
        amount -= meal;
        // Set to exactly 0, because the drinker's show() and the hints compare amount with 0
        // directly.
        if (at_most(amount, 0)) amount = 0, show();
    }
    EatingPlace* free_place();
};
struct obj_older_feeder : Object<obj_older_feeder, obj_older_trough> {
    Ref<obj_decor> grain;
    void create() override {
        set_picture(folder.picture("feeder"));
        places = {{{407, 487}, 1, "o2"}, {{286, 436}, -1, "o1"}};
        // The grain must exist before show(), which switches it on and off.
        grain = put_decor(GameFolder{"games/pigeon/mini1/sprites/"}.picture("zerno_1"), {x - 8, y - 13}, depth - 1);
        show();
    }
    void show() override {
        grain->visible = amount > 0;
        if (amount > 0) folder.play_again("feeding_the_trough");
    }
};
struct obj_older_drinker : Object<obj_older_drinker, obj_older_trough> {
    void create() override {
        set_picture(folder.picture("drinker"));
        places = {{{619, 486}, -1, "o2"}, {{576, 444}, -1, "o1"}};
    }
    void show() override {
        if (amount == 0) return skeleton().play("idle_0");
        folder.play_again("pouring_water_into_the_drinker");
        // amount is read when the animation ends, not when it starts, so the trough settles on the
        // picture that is right by then.
        play_then("action", [this] { skeleton().play(amount > 0 ? "idle_1" : "idle_0"); });
    }
};

struct obj_pigeon_mini1_ : Object<obj_pigeon_mini1_, obj_pigeon> {
    bool hungry = true, thirst = true, on_bench = false;

    bool is_idle() const { return need_move && !jumps(); }
    /// Jumps onto the bench, or back down.
    void jump_on();
    void jump_from(double how_far);

    void create() override;
    void step() override;

  private:
    void stroll();
    void lunch_time();
    void eat(obj_older_trough&, EatingPlace&);
    void eaten(obj_older_trough&, EatingPlace&);
    int want_eat_timer_ = random_int(4 * second, 5 * second);
    std::function<void()> eaten_; // called when alarm[0] rings
    // Empties eaten_ before the call, so each meal ends once. Alarm 0 may only be set together
    // with eaten_, since calling an empty std::function throws.
    void on_alarm(int) override { std::exchange(eaten_, {})(); }
};

std::vector<Point> yard() {
    static constexpr Point corners[] = {{87, 289},  {297, 179}, {550, 147}, {958, 353}, {959, 415}, {920, 422},
                                        {878, 417}, {760, 408}, {569, 435}, {445, 438}, {74, 405}};
    return create_coords(corners);
}
// A random point on the line along the bench, stopping nine tenths of the way to its second end.
Point on_bench_somewhere() { return mix(Point{732, 85}, {863, 143}, random_real(0, 0.9)); }

struct obj_controller_pigeon_game1_1 : Object<obj_controller_pigeon_game1_1, obj_controller_rabbit_game1537> {
    int time = 45; // until one pigeon jumps onto the bench or down

    void create() override {
        Base::create();
        max_progress = 6;
        add_decors({"games/pigeon/mini1/sprites/"},
                   {{"bench", {827, 156}}, {"broom", {987, 188}}, {"cart", {145, 160}, -1}});
        ::create<obj_older_drinker>(640, 493, -493);
        ::create<obj_older_feeder>(369, 510, -510);
        for (int n = 0; n < max_progress; ++n)
            ::create<obj_pigeon_mini1_>(room_width / 2 + random_int(-150, 150),
                                        room_height / 2 + random_int(-125, 125));
        say("pigeons_g1_feed");
    }
    void step() override {
        Base::step();
        if (--time > 0) return;
        time = 280;
        std::vector<obj_pigeon_mini1_*> sitting, others;
        // Pigeons on an errand go in neither list, so one that is still on its way up is not
        // counted as sitting. With fewer than two sitting and another one free, one goes up;
        // otherwise one comes down.
        for (auto& pigeon : all<obj_pigeon_mini1_>())
            if (pigeon.is_idle()) (pigeon.on_bench ? sitting : others).push_back(&pigeon);
        if (sitting.size() < 2 && !others.empty())
            choose_from(others)->jump_on();
        else if (!sitting.empty())
            choose_from(sitting)->jump_from(100);
    }
    void fresh_start() override {
        for (auto& pigeon : all<obj_pigeon_mini1_>()) pigeon.hungry = pigeon.thirst = true;
    }
    Hint idle_hint() override {
        const bool hungry = std::ranges::any_of(all_pigeons(), &obj_pigeon_mini1_::hungry);
        // The feeder comes first, but only while some pigeon is hungry; otherwise the hint goes to
        // the drinker if that is empty.
        if (auto& feeder = *first<obj_older_feeder>(); hungry && feeder.amount == 0)
            return {.from = {feeder, {0, -25}}};
        if (auto& drinker = *first<obj_older_drinker>(); drinker.amount == 0) return {.from = {drinker, {0, -25}}};
        return {};
    }
    std::string background() const override { return "games/pigeon/rm_pigeon_game1.png"; }

  private:
    static std::vector<obj_pigeon_mini1_*> all_pigeons() {
        std::vector<obj_pigeon_mini1_*> found;
        for (auto& pigeon : all<obj_pigeon_mini1_>()) found.push_back(&pigeon);
        return found;
    }
};
const OlderRoom<obj_controller_pigeon_game1_1> rm_older_pigeons{"rm_older_pigeons"};

EatingPlace* obj_older_trough::free_place() {
    double left = amount;
    for (const auto& place : places)
        if (place.taken) left -= meal;
    for (auto& place : places)
        if (!place.taken && left > 0) return &place;
    return nullptr;
}

void obj_pigeon_mini1_::create() {
    Base::create();
    walk_pos = yard();
    stroll();
}
void obj_pigeon_mini1_::stroll() {
    need_move = true;
    stand();
    rest(random_int(28, 62));
}
void obj_pigeon_mini1_::step() {
    Base::step();
    // On the bench or on an errand a pigeon gets 300 less: eating at y 487 it has depth -787,
    // which is lower than the feeder's -510, while a plain -487 would be higher.
    depth = on_bench || !need_move ? -y - 300 : -y;
    if (is_idle() && --want_eat_timer_ <= 0) lunch_time();
}

void obj_pigeon_mini1_::jump_on() {
    need_move = false;
    const Point seat = on_bench_somewhere();
    // It takes off 100 units below the seat, on the side it comes from: for a seat at {800, 110}
    // and a pigeon at x 600 that is {700, 210}.
    const Point take_off = seat + Point{x < seat.x ? -100.0 : 100.0, 100};
    walk_to(take_off, move_speed, [this, seat] {
        jump_to(seat, [this] {
            on_bench = true;
            walk_pos = {on_bench_somewhere(), on_bench_somewhere(), on_bench_somewhere()};
            stroll();
        });
    });
}
void obj_pigeon_mini1_::jump_from(double how_far) {
    need_move = false;
    // Both axes lead towards the middle of the room.
    jump_to(place() + Point{x > room_middle.x ? -how_far : how_far, y > room_middle.y ? -how_far : how_far}, [this] {
        // Only a pigeon that comes down from the bench needs the yard's path again; one that jumps
        // away from a trough still has it.
        if (std::exchange(on_bench, false)) walk_pos = yard();
        stroll();
    });
}

void obj_pigeon_mini1_::lunch_time() {
    // Set before the early returns, so a pigeon that finds nothing asks again in 4 to 5 seconds
    // and not in every step.
    want_eat_timer_ = random_int(4 * second, 5 * second);
    if (!hungry && !thirst) return;
    obj_older_trough& trough = hungry ? static_cast<obj_older_trough&>(*first<obj_older_feeder>())
                                      : static_cast<obj_older_trough&>(*first<obj_older_drinker>());
    EatingPlace* free = trough.free_place();
    if (!free) return;
    if (on_bench) { // and look again from there
        // No place is reserved yet. With the timer at 1 the pigeon looks again in its first idle
        // step after landing.
        want_eat_timer_ = 1;
        return jump_from(100);
    }
    need_move = false;
    // Reserved when it sets out, not when it arrives, so that no second pigeon heads for the same
    // place.
    free->taken = this;
    // For the place {407, 487} and a pigeon at {500, 400} this gives {462, 432}: 55 units away on
    // each axis, on the pigeon's own side.
    const Point take_off = free->at + Point{x < free->at.x ? -55.0 : 55.0, y < free->at.y ? -55.0 : 55.0};
    walk_to(take_off, 0.55,
            [this, &trough, free] { jump_to(free->at, [this, &trough, free] { eat(trough, *free); }); });
}
void obj_pigeon_mini1_::eat(obj_older_trough& trough, EatingPlace& place) {
    // abs() drops the direction it came with, so facing alone decides the sign and the size stays.
    xscale = std::abs(xscale) * place.facing;
    skeleton().play(fmt::format("{}_{}", place.side, hungry ? "eat" : "drinks"));
    alarm[0] = random_int(150, 220);
    eaten_ = [this, &trough, &place] { eaten(trough, place); };
}
void obj_pigeon_mini1_::eaten(obj_older_trough& trough, EatingPlace& place) {
    place.taken = {};
    trough.take_meal();
    // The first meal finds hungry true, clears it and counts nothing. The second finds it false,
    // clears thirst and reports the success.
    if (!std::exchange(hungry, false)) {
        thirst = false;
        minigame()->success();
    }
    jump_from(35);
}
}
