// Where the animals of the yard go, and how long they rest.
#include "menus/yard/yard_animals.h"

#include "assets/loaders.h"
#include "framework/answers.h"
#include "framework/looks.h"

namespace {
constexpr double walking = 1, running = 4; // units a step

double idle_duration() { return random_int(1, 3) * second; }

constexpr Point pig_places[] = {{625, 525}, {725, 400}, {650, 375}, {825, 498}};
constexpr int pond = 3;
struct Leg {
    int from, to;
    double runs; // how often
};
constexpr Leg legs[] = {{0, 1, 0.25},   {0, pond, 1}, {1, 0, 0},      {1, 2, 0},
                        {1, pond, 0.5}, {2, 1, 0},    {pond, 0, 0.5}, {pond, 1, 0}};

constexpr std::array bird_zones{Box{375, 390, 500, 450}, Box{500, 390, 650, 450}, Box{450, 450, 625, 525}};
}

void obj_anim::update_skin() {
    if (!animal) return;
    const auto chosen = worn_skin(*animal);
    if (skeleton().skin() != chosen && skeleton().has_skin(chosen)) skeleton().set_skin(chosen);
}

// --- the pig ----------------------------------------------------------------------------------------------------

void obj_yard_pig::create() {
    has_manners(*this, {.voice = "pig"});
    walk_ = {load_sprite("menu/anim/pig_front.json"), load_sprite("menu/anim/pig_back.json")};
    pond_ = load_sprite("menu/anim/pig_pound.json");
    move_to(pig_places[run_point_]);
    set_picture(walk_.front);
    xscale = -0.8, yscale = 0.8;
    skeleton().play("Idle");
    alarm[0] = second;
}

void obj_yard_pig::step() {
    Base::step();
    update_skin(); // each of its pictures begins without
    if (walk_.step(*this)) arrive();
}

void obj_yard_pig::arrive() {
    if (run_point_ == pond) {
        set_picture(pond_);
        skeleton().play("Swim2");
    } else {
        walk_.stop(*this);
    }
    alarm[0] = idle_duration() * (run_point_ == 0 ? 2 : 1);
}

void obj_yard_pig::on_alarm(int) {
    std::vector<Leg> ways;
    for (const Leg& leg : legs)
        if (leg.from == run_point_) ways.push_back(leg);
    const Leg way = choose_from(ways);
    run_point_ = way.to;
    const bool runs = random_real(0, 1) < way.runs;
    walk_.head_for(*this, pig_places[way.to], runs ? running : walking, runs ? "Run" : "Walk");
}

// --- the flock --------------------------------------------------------------------------------------------------

void obj_yard_bird::settle(std::string_view which) {
    has_manners(*this, {.voice = "chicken"});
    const std::string file = "menu/anim/chicken_" + std::string(which);
    walk = {load_sprite(file + "f.json"), load_sprite(file + "b.json")};
    set_picture(walk.front);
    xscale = yscale = 0.7;
    skeleton().play("Idle");
    alarm[0] = second;
}

void obj_yard_bird::step() {
    Base::step();
    update_skin();
    if (!walk.step(*this)) return;
    walk.stop(*this, choose({"Idle", "Eat"}));
    alarm[0] = 2 * idle_duration();
}

void obj_yard_bird::on_alarm(int) {
    visible = true;
    const Box& zone = choose_from(bird_zones);
    const Point to{double(random_int(zone.left, zone.right)), double(random_int(zone.top, zone.bottom))};
    walk.head_for(*this, to, walking);
}

void obj_yard_hen::create() {
    has_manners(*this, {.voice = "chicken"});
    set_picture(load_sprite("menu/anim/chicken_0.json"));
    xscale = yscale = 0.35;
    skeleton().play("Idle");
    alarm[0] = second;
}
void obj_yard_hen::on_alarm(int) {
    const bool calls = skeleton().animation() == "Idle" && one_in(2);
    skeleton().play(calls ? "Shoot" : "Idle");
    alarm[0] = calls ? second : 3 * idle_duration();
}
