// Drying the wool: three wet tufts on the table flap in the stream of the hair dryer until they are fluffy.
#include "engine/graphics/draw.h"
#include "framework/tool.h"
#include "minigames/location3/lama/toy/toy.h"

namespace {
constexpr Point table_places[tufts_of_wool] = {{725, 306}, {520, 306}, {315, 306}};
constexpr int drying_time = 1.5 * second;
constexpr double most_bend = 20, most_tilt = 10;
constexpr double basket_back = buttons_depth + 1080, basket_front = basket_back - 5;

struct obj_lama4_st_2_water_wool : Object<obj_lama4_st_2_water_wool, obj_dragable> {
    enum { in_basket, comes, in_table, is_dried, leaves, in_basket_and_dryed } state = in_basket;
    int place_on_table = -1;

    void create() override;
    bool released() override;
    void step() override;
    void draw() const override;

    /// Called in each step in which the dryer blows on it; `bend` is how far that pushes it up or down.
    void blow(double bend);
    bool is_wet_on_table() const { return state == in_table && drying_counter_ <= drying_time; }
    Point basket_place;

  private:
    void lie_on_table();
    void dry_wool();
    int drying_counter_ = 0;
    int my_pos_ = 0;                      // its position in the wave
    double my_posx_ = 0, targ_pos_x_ = 0; // its bend, now and soon
    double flapping_ = 0;                 // 0 lies still, 1 flaps
    bool blown_ = false;                  // in this step
};

struct obj_lama4_st_2_hair_dryer : Object<obj_lama4_st_2_hair_dryer, obj_tool> {
    void create() override;
    bool may_take() const override;
    void drag() override;
    void step() override;

  private:
    double tilt_ = 0;
};

int nearest_free_place(Point from) {
    bool taken[tufts_of_wool] = {};
    for (const auto& wool : all<obj_lama4_st_2_water_wool>())
        if (wool.place_on_table >= 0) taken[wool.place_on_table] = true;
    int best = -1;
    for (int n = 0; n < tufts_of_wool; ++n)
        if (!taken[n] && (best < 0 || distance(from, table_places[n]) < distance(from, table_places[best]))) best = n;
    return best;
}

// --- a tuft -----------------------------------------------------------------------------------------------------

void obj_lama4_st_2_water_wool::create() {
    set_picture(wool_folder.picture("2/fur_very_wet"));
    xscale = yscale = 0.75;
    basket_place = place();
}

bool obj_lama4_st_2_water_wool::released() {
    if (state == is_dried) {
        if (distance(place(), basket_place) >= 150) return false;
        state = leaves;
        fly_to(basket_place, [this] {
            state = in_basket_and_dryed;
            mt_enable = false;
            lie_at((basket_back + basket_front) / 2);
            toy_game().wool_is_ready();
        });
        return true;
    }
    if (distance(place(), room_middle) >= 325) return false;
    place_on_table = nearest_free_place(place());
    state = comes;
    fly_to(table_places[place_on_table], [this] { lie_on_table(); });
    return true;
}
void obj_lama4_st_2_water_wool::lie_on_table() {
    state = in_table;
    mt_enable = false;
    set_home(place());
    lie_at(buttons_depth + 1050);
    sound::set_pitch(wool_folder.play_again("squelch"), rising(place_on_table));
}

void obj_lama4_st_2_water_wool::blow(double bend) {
    minigame()->helped();
    blown_ = true;
    ++drying_counter_;
    targ_pos_x_ = std::clamp(bend, -most_bend, most_bend);
}
void obj_lama4_st_2_water_wool::step() {
    Base::step();
    const bool is_large = state == comes || state == in_table || state == is_dried;
    xscale = yscale = toward_by(yscale, is_large ? 1 : 0.75, 0.05);

    const bool blown = std::exchange(blown_, false);
    const double bend = blown ? targ_pos_x_ : 0;
    my_posx_ = toward_by(my_posx_, bend, most_bend / 10);
    flapping_ = std::clamp(flapping_ + (blown ? 0.1 : -0.1), 0.0, 1.0);
    my_pos_ += blown ? 5 : 2;
    if (state == in_table && drying_counter_ > drying_time && flapping_ == 0) dry_wool();
}
void obj_lama4_st_2_water_wool::dry_wool() {
    state = is_dried;
    set_picture(wool_folder.picture("2/drying_lama"));
    play_then("action", [this] {
        skeleton().play("idle_1");
        mt_enable = can_drag = true;
    });
}

/// While it is wet, it is like a cloth in the wind: its left end flaps most, the right one slightly against it.
void obj_lama4_st_2_water_wool::draw() const {
    if (has_skeleton() || flapping_ == 0) return Base::draw();
    constexpr int columns = 121;
    const Box box = bounds();
    std::vector<Corner> strip;
    for (int i = 0; i <= columns; ++i) {
        const double along = double(i) / columns;
        const double wave = 0.6 * std::sin(radians(6.0 * ((my_pos_ + i) % columns + 1)));
        const double up = flapping_ * (my_posx_ * (2 - 3 * along) + 15 * (2.2 - 3 * along) * wave);
        const double x = mix(box.left, box.right, along);
        strip.push_back({{x, box.top - up}, {along, 0}, {white, alpha}});
        strip.push_back({{x, box.bottom - up}, {along, 1}, {white, alpha}});
    }
    draw_strip(picture(), 0, strip);
}

// --- the dryer --------------------------------------------------------------------------------------------------

void obj_lama4_st_2_hair_dryer::create() {
    Base::create();
    set_picture(wool_folder.picture("2/hair_dryer"));
    noise.emplace(wool_folder.sound("dryer"));
    tip = {-60, 0};
    grip = {70, 20};
}
/// Only once all the wool is on the table, and until it is dry.
bool obj_lama4_st_2_hair_dryer::may_take() const {
    bool is_needed = false;
    for (const auto& wool : all<obj_lama4_st_2_water_wool>()) {
        if (wool.state < wool.in_table) return false;
        is_needed |= wool.is_wet_on_table();
    }
    return is_needed;
}
void obj_lama4_st_2_hair_dryer::drag() {
    if (!may_take()) return move_back();
    const obj_lama4_st_2_water_wool* nearest = nullptr;
    for (auto& wool : all<obj_lama4_st_2_water_wool>()) {
        const Point away = place() - wool.place();
        if (!wool.is_wet_on_table() || std::abs(away.x) >= 150 || std::abs(away.y) >= 150) continue;
        if (!nearest || distance(place(), wool.place()) < distance(place(), nearest->place())) nearest = &wool;
        if (x > wool.bounds().left + 50) wool.blow(away.y / 5);
    }
    if (nearest) tilt_ = std::clamp((nearest->y - y) / 3.5, -most_tilt, most_tilt), angle = tilt_;
}
void obj_lama4_st_2_hair_dryer::step() {
    tilt_ = 0;
    Base::step();
    if (tilt_ == 0) angle -= std::clamp(angle, -most_tilt / 5, most_tilt / 5);
}

// --- the stage --------------------------------------------------------------------------------------------------

void build() {
    put(2, "chair", {936, 276}, buttons_depth + 1140);
    put(2, "basket_st_2", {160, 460}, basket_back);
    put(2, "basket_st_2_front", {160, 460}, basket_front);
    open_basket<obj_lama4_st_2_water_wool>({160, 470});
    create<obj_lama4_st_2_hair_dryer>(890, 275, buttons_depth + 1020); // at its nozzle, around which it tilts
    constexpr Point places[] = {{198, 444}, {156, 418}, {132, 450}};
    for (int n = 0; n < tufts_of_wool; ++n)
        create<obj_lama4_st_2_water_wool>(places[n].x, places[n].y, basket_back - 1 - n);
}

Hint hint() {
    for (auto& wool : all<obj_lama4_st_2_water_wool>()) {
        if (!wool.can_drag || !wool.mt_enable) continue;
        if (wool.state == wool.in_basket)
            return {.gesture = Hint::drag, .from = wool, .to = room_middle, .carries = true};
        if (wool.state == wool.is_dried)
            return {.gesture = Hint::drag, .from = wool, .to = wool.basket_place, .carries = true};
    }
    auto& dryer = *first<obj_lama4_st_2_hair_dryer>();
    if (!dryer.may_take()) return {};
    // Up and down in front of one tuft, until that is dry.
    std::vector<Point> waving;
    for (const auto& wool : all<obj_lama4_st_2_water_wool>())
        for (int n = 0; n < 6 && waving.size() < 6 && wool.is_wet_on_table(); ++n)
            waving.push_back(wool.place() + Point{0, n % 2 ? 60.0 : -60.0});
    return dryer.shows(waving);
}
}

GameStage drying_stage() { return {"lama_g4_toys4", build, hint}; }
