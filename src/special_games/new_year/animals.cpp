// The animals beside the road, and how they get into the sled.
#include "core/sounds.h"
#include "special_games/new_year/race.h"

#include <fmt/format.h>

namespace {
using Look = SnowAnimal::Look;
constexpr Look frozen{.still = true, .rests = false}, meets_us{.walks = true, .rests = false}, calls{.rests = false};

/// In the order of their seats, nearest first.
constexpr SnowAnimal all_snow_animals[snow_animals]{
    {.name = "pig", .seat = {-136, -46}, .lower = 15, .looks = {frozen, meets_us}, .own_files = true},
    {.name = "cat", .seat = {-80, -46}, .lower = 15, .looks = {frozen, meets_us}},
    {.name = "sheep", .seat = {-196, -46}, .lower = 45, .own_files = true},
    {.name = "donkey", .seat = {-108, -90}, .looks = {{}, meets_us}, .turns_at = 110, .has_cart = true},
    {.name = "dog", .seat = {-166, -100}, .lower = 15, .turns_at = 60},
    {.name = "cow", .seat = {-226, -86}, .looks = {calls, {}}, .own_files = true},
    {.name = "horse", .seat = {-54, -90}, .look_count = 1},
};

constexpr double below_road = 80;
constexpr int tilt_steps = 16;
constexpr double leap_steps = 36, leap_height = 95;
constexpr std::string_view leaps_in = "type_0_action_0", sits = "type_1_idle_0";

Picture snow_skeleton(const SnowAnimal& animal, int file) {
    return snow_folder.picture("snow_{}_{}", animal.name, file);
}
}

std::deque<Passenger> new_passengers() {
    std::deque<Passenger> queue;
    for (const SnowAnimal& animal : all_snow_animals) {
        queue.push_back({&animal, one_in(3) ? 1 % animal.look_count : 0});
        for (const int file : {0, animal.own_files ? 1 : 0, 2}) snow_skeleton(animal, file); // loads it before the race
    }
    shuffle(queue);
    return queue;
}

// --- beside the road --------------------------------------------------------------------------------------------

std::string obj_new_year_animal::does(std::string_view what) const { return fmt::format("type_{}_{}", who.look, what); }

void obj_new_year_animal::settle(Passenger passenger) {
    who = passenger;
    mt_global = true;
    set_picture(snow_skeleton(*who.animal, who.animal->own_files ? who.look : 0));
    xscale = yscale = new_year_sc;
    if (who.animal->has_cart && who.look == 0) xscale = -xscale;
    skeleton().set_skin("animal");
    skeleton().play(does("idle_0"));
    skeleton().speed = look().still ? 0 : 1;
}

void obj_new_year_animal::step() {
    if (look().walks && greets_ && !taken) x -= 0.25;
    y = sled_race().road->height(x) + below_road + who.animal->lower;
    if (!greets_ && !taken && bounds().right < camera().right) greet();
    if (greets_ && bounds().right < camera().left) hush();
}

void obj_new_year_animal::greet() {
    greets_ = true;
    skeleton().speed = 1;
    skeleton().play(does("action_0"));
    call();
    sled_race().comes_in();
}
void obj_new_year_animal::animation_end(std::string_view name, int) {
    if (taken || name != does("action_0")) return;
    if (look().rests) return skeleton().play(does("idle_1"));
    if (bounds().right > camera().left) call();
}

std::string obj_new_year_animal::voice() const { return fmt::format("snow_{}_{}_action", who.animal->name, who.look); }

/// Without its cap, the pig keeps quiet.
void obj_new_year_animal::call() const {
    if (who.animal->name != "pig" || who.look != 0) sound::set_gain(snow_folder.play_again(voice()), 0.47);
}
void obj_new_year_animal::hush() const { global::sm->_stop(snow_folder.sound(voice())); }

/// The picture of the things that stay behind when it has gone.
std::string obj_new_year_animal::left_behind() const {
    const auto now = skeleton().animation();
    if (now == does("idle_1") || (now == does("idle_0") && who.animal->has_cart)) return std::string(now);
    if (now == does("idle_0") || !who.animal->turns_at) return does(look().rests ? "idle_1" : "idle_0");
    if (who.look == 1) return std::string(now);
    return does(skeleton().frame() < who.animal->turns_at ? "idle_0" : "idle_1");
}

void obj_new_year_animal::press() {
    if (taken) return;
    create_sitting();
    taken = true;
    hush();
    const std::string pose = left_behind();
    skeleton().set_skin("default");
    skeleton().play(pose);
    skeleton().set_frame(skeleton().frames());
    skeleton().speed = 0;
    sled_race().was_tapped();
}

/// A small child aims slowly while the animal goes by, so touching the place where it just was counts as well.
void obj_new_year_animal::global_press() {
    constexpr int a_moment = 45; // steps
    Box touched = bounds().grown(20);
    touched.right += a_moment * sled_race().forward->speed();
    if (touched.has(finger()) && !is_on_frame_button(finger())) press();
}

void obj_new_year_animal::pose_ready() {
    if (!taken || !who.animal->has_cart) return;
    cart_tilts_ = std::min(cart_tilts_ + 1, tilt_steps);
    const double share = double(cart_tilts_) / tilt_steps;
    if (auto cart = skeleton().bone_in_parent("cart6")) {
        cart->y -= (who.look == 1 ? 6 : 3.5) * share;
        cart->angle = mix(cart->angle, 7, share);
        skeleton().set_bone("cart6", *cart);
    }
}

// --- into the sled ----------------------------------------------------------------------------------------------

void obj_new_year_animal::create_sitting() {
    ::create<obj_new_year_animal_sit>(x, y, sled_depth::leaping).leap_from(*this);
    if (who.animal->name == "pig" && who.look == 1) global::hat = true;
    sound::set_gain(snow_folder.play_again("snd_animal_setup"), 0.6);
    first<obj_new_year_powder>()->particles.emit("plop", {x, y}, 14);
}

void obj_new_year_animal_sit::leap_from(const obj_new_year_animal& animal) {
    animal_ = animal.who.animal;
    from_ = animal.place() - sled_race().sled->place();
    xscale = yscale = new_year_sc;
    set_picture(snow_skeleton(*animal_, 2));
    if (skeleton().has_skin("hat") && animal.who.look == 1) skeleton().set_skin("hat");
    skeleton().play(leaps_in);
}

void obj_new_year_animal_sit::ride() {
    auto& sled = *sled_race().sled;
    const Point seat = sled.placement().to_room({animal_->seat.x / sled.xscale, animal_->seat.y / sled.yscale});
    const bool in_the_air = leap_ < 1;
    if (in_the_air) leap_ = std::min(leap_ + 1 / leap_steps, 1.0);
    move_to(mix(sled.place() + from_, seat, leap_));
    y -= 4 * leap_height * leap_ * (1 - leap_);
    angle = sled.angle * leap_;
    if (!in_the_air || leap_ < 1) return;
    depth = sled.depth + 1 + int(animal_ - all_snow_animals); // behind the sled's side
    sled.jolt();
}

/// The animal counts only once it sits.
void obj_new_year_animal_sit::animation_end(std::string_view name, int) {
    if (name != leaps_in) return;
    skeleton().play(sits);
    sled_race().sits();
}
