// Water, swimming, diving.
#include "minigames/location3/fish/pond.h"

#include "assets/game_folder.h"
#include "core/sounds.h"
#include "engine/math/polygon.h"
#include "framework/answers.h"
#include "framework/points.h"
#include "framework/props.h"
#include "framework/walkers.h"

// --- the scene --------------------------------------------------------------------------------------------------
void obj_fish_pond::create() {
    Base::create();
    put_decor(pond_folder.picture("flowers"), {129, 515}, layer::flowers);
    ::create<obj_fish_layer>(512, 291, layer::water).set_picture(pond_folder.picture("lake_up"));
    auto& lake = ::create<obj_fish_layer>(512, 291, layer::lake);
    lake.set_picture(pond_folder.picture("lake_down"));
    has_manners(lake, {.touched = [this] { ripple(first<obj_answers>()->finger()); }});
    rings_ = ::create<obj_fish_spray>(0, 0, layer::water - 0.5);
    drops_ = ::create<obj_fish_spray>(0, 0, layer::splashes);
    bubbles_ = ::create<obj_fish_spray>(0, 0, layer::bubbles);
}
void obj_fish_pond::put_lilies() const {
    for (const Point at : {Point{222, 236}, Point{300, 200}, Point{770, 200}})
        put_decor(pond_folder.picture("lily"), at, layer::water - 1).xscale = at.x < 250 ? -1 : 1;
}
void obj_fish_pond::splash(Point at, int drops) { drops_->particles.emit("drop", at, drops); }
void obj_fish_pond::ripple(Point at) {
    global::sm->play_file("games/fish/mini1/sounds/snd_finger_in_water", {.overlap = true});
    rings_->particles.emit("ring", at, 3);
    splash(at, 4);
}
void obj_fish_pond::blow_bubbles(Point at) { bubbles_->particles.emit("bubble", at, 5); }

std::optional<Point> water_below(Point let_go, std::span<const Point> open_water) {
    static constexpr Point points_lake[] = {{263, 114}, {495, 69},  {758, 112}, {878, 216}, {910, 292}, {872, 328},
                                            {745, 350}, {712, 425}, {618, 470}, {335, 444}, {142, 327}, {134, 211}};
    if (inside(open_water, let_go)) return let_go;
    if (!inside(points_lake, let_go)) return {};
    return lake_middle + Point(random_real(-180, 200), random_real(-50, 65));
}

// --- the water --------------------------------------------------------------------------------------------------
void obj_fish_layer::create() { xscale = yscale = 1.05; }
void obj_fish_layer::fall(int step) {
    const std::string n = std::to_string(step);
    play_then("action_" + n, [this, n] { skeleton().play("idle_" + n); });
}
void obj_fish_layer::rise(int step) {
    play_then("rev_action_" + std::to_string(step),
              [this, step] { skeleton().play(step == 0 ? "idle" : "idle_" + std::to_string(step - 1)); });
}

// --- the fish ---------------------------------------------------------------------------------------------------
void obj_pond_fish::create() {
    static constexpr std::string_view colors[] = {"default", "blue", "pink", "yellow", "green"};
    set_picture(pond_folder.picture("fish_anim"));
    number_ = (count<obj_pond_fish>() - 1) % int(std::size(colors));
    skeleton().set_skin(colors[number_]);
    skeleton().set_frame(random_int(0, int(skeleton().frames()) - 1)); // so that they don't all blink at once
    xscale = yscale = fish_size;
}

void obj_pond_fish::grow_to(double size) {
    yscale = toward_by(yscale, size, 0.01);
    xscale = std::copysign(yscale, xscale);
}
std::vector<Point> obj_pond_fish::own_corner(Point aquarium) const {
    static constexpr Point corners[] = {{-80, -22}, {2, -26}, {82, -20}, {-40, 34}, {44, 34}};
    const Point middle = aquarium + corners[number_];
    return {middle - Point{9, 3}, middle, middle + Point{9, 3}};
}

void obj_pond_fish::look_at(Point there) { xscale = std::abs(xscale) * (there.x < x ? -1 : 1); }

void obj_pond_fish::swim_to(const Spot& to, double speed, std::function<void()> then) {
    skeleton().keep_playing("idle");
    to_ = to.now();
    look_at(to_);
    way_.start(place(), to, speed, std::move(then));
}
void obj_pond_fish::stay() {
    need_move = false;
    way_.stop();
    skeleton().keep_playing("idle");
}

Point obj_pond_fish::next_place() const {
    return open_place(*this, &obj_pond_fish::goal, 450 * yscale, [this] { return select_coord(walk_pos, place()); });
}
void obj_pond_fish::wander() {
    swim_to(next_place(), 0.4, [this] {
        moving_timer_ = random_int(5, 20);
        arrived();
    });
}

void obj_pond_fish::step() {
    Base::step();
    if (mouse_down || is_flying()) return way_.stop();
    if (need_move && !way_.running() && moving_timer_-- <= 0) wander();
    if (!way_.running()) return;
    way_.step(*this);
    if (!blows_bubbles || timer_for_bubble_-- > 0) return;
    timer_for_bubble_ = random_int(30, 50);
    pond().blow_bubbles({x + 27 * (xscale > 0 ? 1 : -1), y - 10});
}

void obj_pond_fish::dive(std::vector<Point> places_in_lake) {
    walk_pos = std::move(places_in_lake);
    need_move = can_drag = false;
    lie_at(layer::splashes);
    play_then("action_1", [this] {
        skeleton().play("idle");
        need_move = true;
    });
}
void obj_pond_fish::animation_event(std::string_view, int) {
    global::sm->play_file(diving_sound);
    pond().splash(place(), 25);
    lie_at(layer::in_lake);
}
