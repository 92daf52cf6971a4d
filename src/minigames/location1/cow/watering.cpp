// Watering the cow's meadow: grass grows where the can pours, and the cow comes to graze.
#include "assets/loaders.h"
#include "core/rooms.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/drag.h"
#include "framework/looks.h"
#include "framework/props.h"
#include "minigames/location1/cow/cow.h"

namespace {
constexpr double beside_bar = 0.3 * room_width; // here the cow stands clear of the progress bar

/// The nearest place where grass may grow: a strip that reaches further up in its right half.
Point on_meadow(Point p) {
    const Point corner = view_point(15, 55), end = view_point(85, 85), rise = view_point(50, 45);
    if (Box{rise.x, rise.y, end.x, end.y}.has(p)) return p;
    return {std::clamp(p.x, corner.x, end.x), std::clamp(p.y, corner.y, end.y)};
}

/// It waters where it is let go, or flies where the child taps.
struct obj_watering_can : Object<obj_watering_can, obj_dragable> {
    bool at_work = false; // on its way to water, or pouring

    void create() override;
    /// From the can's middle to the ground that it waters.
    Point spout() const { return {-width() / 2, height() / 2}; }
    void water(Point ground);

    Point held_place(Point wanted) const override;
    bool released() override;
    void came_home() override { depth = -y; }
    void animation_end(std::string_view, int) override;

  private:
    Point meant_ground() const;
};

struct obj_cow_watering_palcer : Object<obj_cow_watering_palcer, obj_tap_errand> {
    /// Whether nothing grows there yet.
    static bool is_free(Point tap);
    std::optional<Point> spot_for(Point tap) override;
    bool go(Point ground) override;
};

/// Water on the ground. A plant comes out of it.
struct obj_water : Object<obj_water> {
    void create() override;
    void step() override;
    void animation_end(std::string_view, int) override;
    void on_alarm(int) override { appear_ = false; }

  private:
    bool appear_ = true;
};

struct obj_plant : Object<obj_plant> {
    bool ready_to_eat = false;

    void create() override;
    void step() override;

  private:
    double random_scale_ = random_real(0.5, 0.7);
    bool mirrored_ = one_in(2);
};

/// What the cow has torn off goes into her mouth.
struct obj_mouthful : Object<obj_mouthful, obj_decor> {
    Ref<Instance> eater;
    void step() override;
};

/// A thirsty seedling shows what the water is for, and makes way once something grows there.
struct obj_seedling : Object<obj_seedling, obj_decor> {
    void create() override;
    void step() override;
    bool is_watered() const;
};

/// Wanders over the meadow until something grows.
struct obj_grazing_cow : Object<obj_grazing_cow, obj_cow> {
    void create() override;
    void step() override;
    void on_alarm(int) override;

  private:
    void go_to(obj_plant&);
    void graze();
    void bite();

    Walker way_;
    int move_speed_ = random_int(2, 3);
    Ref<obj_plant> current_plant_;
    bool eats_ = false;
};

struct obj_controller_cow_game3 : Object<obj_controller_cow_game3, obj_parrent_game_controller> {
    Ref<obj_watering_can> watering_can_inst;

    void create() override {
        Base::create();
        max_progress = 10;
        show_shrub(-1);
        ::create<obj_grazing_cow>(room_width / 2 + random_int(-170, 170), 0.7 * room_height);
        watering_can_inst = ::create<obj_watering_can>(165, room_height - 75); // clear of the progress bar
        ::create<obj_cow_watering_palcer>(1, 1);
        say("g3_cow_meadow");
    }

    /// On a bare meadow the hand shows what the can is for; later it shows that a tap is enough.
    Hint idle_hint() override {
        auto& can = *watering_can_inst;
        if (!can.can_drag) return {};
        const auto* seedling = thirstiest();
        if (!seedling) return {};
        if (exists<obj_water>() || exists<obj_plant>()) return {.from = seedling->place()};
        return {.gesture = Hint::drag, .from = can, .to = seedling->place() - can.spout(), .carries = true};
    }
    /// One where the can would not pour over the cow, if there is any.
    const obj_seedling* thirstiest() const {
        const auto& can = *watering_can_inst;
        const Box cow = first<obj_grazing_cow>()->bounds();
        const auto is_free = [](const obj_seedling& one) { return obj_cow_watering_palcer::is_free(one.place()); };
        const auto free = nearest_first<obj_seedling>(view_point(45, 80), is_free);
        for (const auto* one : free)
            if (!cow.touches(Box::around(one->place() - can.spout(), can.width(), can.height()))) return one;
        return free.empty() ? nullptr : free.front();
    }
    void step() override {
        if (count<obj_seedling>() >= 4) return;
        auto& seedling = ::create<obj_seedling>(0, 0);
        const auto somewhere = [] { // beside the resting can, however wide the view is
            const double x = random_real(0.3 * room_width, view_point(80, 0).x);
            return on_meadow({x, view_point(0, random_int(74, 85)).y});
        };
        if (!place_free<obj_seedling>(seedling, somewhere, 30)) destroy(seedling);
    }
};
const MinigameRoom rm_cow_game3{"rm_cow_game3", "cow", 3, [] { create<obj_controller_cow_game3>(0, 0); }};

const obj_seedling* thirsty_at(Point tap) {
    for (const auto& one : all<obj_seedling>())
        if (!one.is_watered() && one.bounds().grown(12).has(tap)) return &one;
    return nullptr;
}
bool obj_cow_watering_palcer::is_free(Point tap) {
    const auto& can = *first<obj_watering_can>();
    const bool is_thirsty = thirsty_at(tap);
    if (can.bounds().has(tap) && (can.can_drag || !is_thirsty)) return false;
    if (is_thirsty) return true;
    const Point above = tap - can.spout(); // where the can would hang
    const auto is_far = [above](const Instance* one) { return !one || distance(one->place(), above) >= 130; };
    return is_far(nearest<obj_plant>(above)) && is_far(nearest<obj_water>(above));
}
std::optional<Point> obj_cow_watering_palcer::spot_for(Point tap) {
    if (first<obj_watering_can>()->mouse_down || !is_free(tap)) return {};
    const auto* seedling = thirsty_at(tap);
    if (!seedling && who_is_at(tap) == first<obj_grazing_cow>()) return {}; // she answers herself
    play_pick_up();
    return on_meadow(seedling ? seedling->place() : tap);
}
bool obj_cow_watering_palcer::go(Point ground) {
    auto& can = *first<obj_watering_can>();
    if (can.at_work || can.mouse_down) return false;
    can.water(ground);
    return true;
}

void obj_seedling::create() {
    set_picture(load_sprite("sprites/spr_cow_mini3_seedling.png"));
    xscale = yscale = 1.2;
    alpha = 0;
}
bool obj_seedling::is_watered() const {
    const auto grows_on = [this](const Instance* one) { return one && distance(one->place(), place()) < 110; };
    return grows_on(nearest<obj_water>(place())) || grows_on(nearest<obj_plant>(place()));
}
void obj_seedling::step() {
    depth = -y;
    if (!is_watered()) return Base::step();
    if (obj_disapear(*this)) destroy(*this);
}

void obj_watering_can::create() {
    set_picture(load_sprite("sprites/spr_cow_mini3_watering_can.png"));
    frame_speed = 0;
    spd = a_step(35);
    depth = -y;
    held_depth = buttons_depth + 3; // no button: what it flies over can be tapped
}
Point obj_watering_can::held_place(Point wanted) const {
    const Point low = view_point(8, 30), high = view_point(85, 90);
    return clear_place({std::clamp(wanted.x, low.x, high.x), std::clamp(wanted.y, low.y, high.y)});
}
bool obj_watering_can::released() {
    if (distance(place(), home()) < 50) return false;
    water(on_meadow(meant_ground()));
    return true;
}
/// A child aims the water at a thirsty seedling, or puts the whole can on it. Between two, the better hit counts.
Point obj_watering_can::meant_ground() const {
    const Point below = place() + spout();
    const auto* aimed_at = thirsty_at(below);
    const auto* covered = thirsty_at(place());
    if (!covered) covered = thirsty_at(finger());
    if (!covered) return aimed_at ? aimed_at->place() : below;
    const bool aims = aimed_at && distance(below, aimed_at->place()) < distance(place(), covered->bounds().middle());
    return aims ? aimed_at->place() : covered->place();
}

void obj_watering_can::water(Point ground) {
    at_work = true;
    minigame()->helped();
    depth = held_depth;
    fly_to(ground - spout(), [this] {
        frame_speed = 0.15;
        global::sm->play_file("game/snd_cow_mini3_water", {.overlap = true});
        const Point below = place() + spout();
        ::create<obj_water>(below.x, below.y);
    });
}
void obj_watering_can::animation_end(std::string_view, int) {
    frame = frame_speed = 0;
    at_work = false;
    first<obj_cow_watering_palcer>()->next();
    if (!at_work) move_back();
}

void obj_water::create() {
    set_picture(load_sprite("sprites/spr_cow_mini3_water.png"));
    frame_speed = 0.15;
    alpha = 0;
    depth = 60 - y; // flat on the ground, under anyone standing there
}
void obj_water::step() {
    if (appear_)
        appear_obj(*this);
    else if (obj_disapear(*this, 0.02))
        destroy(*this);
}
void obj_water::animation_end(std::string_view, int) {
    frame_speed = 0;
    frame = picture().frames() - 1;
    alarm[0] = 4 * second;
    ::create<obj_plant>(x, y);
}

void obj_plant::create() {
    set_picture(load_sprite("sprites/spr_cow_mini3_grass.png"));
    frame = random_int(0, picture().frames() - 1);
    frame_speed = 0;
    xscale = yscale = 0;
    depth = -y;
    global::sm->play_file("game/snd_cow_mini3_flower");
}
void obj_plant::step() {
    yscale = std::min(yscale + 0.005, random_scale_);
    xscale = mirrored_ ? -yscale : yscale;
    ready_to_eat = at_least(yscale, random_scale_);
}

void obj_mouthful::step() {
    move_to(place() + (bone_place(*eater, "muzzle") - place()) * 0.2);
    xscale *= 0.86, yscale *= 0.86;
    if (yscale < 0.06) destroy(*this);
}

void obj_grazing_cow::create() {
    Base::create();
    way_ = {load_sprite("sprites/spr_cow_mini3_cow_front.json"), load_sprite("sprites/spr_cow_mini3_cow_back.json")};
    set_picture(way_.front);
    alarm[0] = 1;
}

void obj_grazing_cow::on_alarm(int) {
    const double to_x = random_int(beside_bar, 0.6 * room_width);
    // Behind the seedlings, which stay visible.
    way_.head_for(*this, {to_x, double(random_int(0.5 * room_height, 0.6 * room_height))}, move_speed_);
}

void obj_grazing_cow::step() {
    depth = -y;
    // The more there is to eat, the faster she walks.
    const double haste = count<obj_plant>() > 1 ? 1.6 : 1;
    skeleton().speed = haste;
    if (eats_) {
        if (skeleton().passed(0.2 * skeleton().frames())) bite();
        return;
    }
    if (one_in(167)) moo();
    if (current_plant_ && way_.walking()) way_.head_for(*this, way_.target(), haste * move_speed_);
    const bool arrived = way_.step(*this);
    if (arrived) way_.stop(*this);
    if (!current_plant_) {
        if (auto* plant = nearest<obj_plant>(place()))
            go_to(*plant);
        else if (arrived)
            alarm[0] = random_int(10, 60);
    } else if (!way_.walking()) {
        set_picture(way_.front);
        xscale = current_plant_->x < x ? 1 : -1;
        if (current_plant_->ready_to_eat) graze();
    }
}

void obj_grazing_cow::go_to(obj_plant& plant) {
    constexpr double beside = 148.5, behind = 60; // so that she hides no seedling
    current_plant_ = plant;
    alarm[0] = -1;
    // From the nearer side, unless that puts her half off the screen or under the progress bar.
    const bool from_left = plant.x > 0.75 * room_width || (x < plant.x && plant.x - beside > beside_bar);
    const double whole = height() + 15; // her horns stay in the view
    way_.head_for(*this, {plant.x + (from_left ? -beside : beside), std::max(plant.y - behind, whole)}, move_speed_);
}

void obj_grazing_cow::graze() {
    eats_ = true;
    play_then("Eat", [this] {
        bite();
        eats_ = false;
        way_.stop(*this);
        alarm[0] = 1;
    });
}
void obj_grazing_cow::bite() {
    if (!current_plant_) return;
    global::sm->play_file("game/snd_cow_mini3_eat");
    const auto& plant = *current_plant_;
    auto& mouthful = put_decor<obj_mouthful>(plant.picture(), plant.place(), depth - 1);
    mouthful.eater = *this;
    mouthful.frame = plant.frame, mouthful.frame_speed = 0;
    mouthful.alpha = 1;
    mouthful.xscale = plant.xscale, mouthful.yscale = plant.yscale;
    destroy(*current_plant_);
    minigame()->success();
}
}
