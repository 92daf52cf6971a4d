// The end of a level: the vegetables fly into the cart, and balloons rise for the child to pop.
#include "assets/loaders.h"
#include "framework/looks.h"
#include "framework/motion.h"
#include "framework/props.h"
#include "special_games/pig_race/race.h"

#include <fmt/format.h>

#include <array>

namespace {
/// Vegetables that fly over together: where in the cart they show, and which of its slots they fill.
struct Row {
    std::string_view bone;
    int vegetable;
    std::vector<std::string_view> slots;
};
const std::array<Row, obj_pigFinish::rows> load_rows{{
    {"bone246", 1, {"11_carrot_5", "11_carrot_4", "11_carrot_6"}},
    {"bone247", 1, {"11_carrot_7", "11_carrot_8", "11_carrot_9"}},
    {"bone83", 2, {"10_beet", "10_beet2"}},
    {"bone104", 0, {"10_cabbage2"}},
    {"bone125", 2, {"10_beet3"}},
    {"bone146", 0, {"10_cabbage3"}},
}};

struct obj_drop_food_finish : Object<obj_drop_food_finish> {
    Flight flight;
    void step() override {
        angle += 9;
        flight.step(*this);
    }
};

struct obj_baloon : Object<obj_baloon, mtObj> {
    void create() override;
    void press() override;
    void end_step() override;

  private:
    double rises_ = random_real(3, 4.5), sway_ = random_real(0, 360);
};
}

// --- the cart ---------------------------------------------------------------------------------------------------

void obj_pigFinish::create() {
    set_picture(pig_race.picture("pig_mini_game"));
    skeleton().play("finish_1");
    for (const Row& row : load_rows)
        for (const auto slot : row.slots) skeleton().set_attachment(slot, "");
    auto& line = ::create<obj_decor>(x - 350, y - 50, race_depth::things);
    line.set_picture(load_sprite("sprites/spr_finish.png"));
    first<obj_pigRaceMain>()->road->carry(line);
}

void obj_pigFinish::load(Point from) {
    if (vegetable_ == rows) return;
    const int row = vegetable_++;
    auto& flying = ::create<obj_drop_food_finish>(from.x, from.y, depth - 1);
    flying.set_picture(vegetable(load_rows[row].vegetable));
    flying.flight.start(from, bone_place(*this, load_rows[row].bone), a_step(distance(from, place()) / 24),
                        [this, row, &flying] {
                            show(row);
                            destroy(flying);
                        });
    flying.flight.rise(130);
}

void obj_pigFinish::show(int row) {
    for (const auto slot : load_rows[row].slots) skeleton().release_slot(slot);
    dust().emit("sparkle", {x, y - 90}, 4);
}

// --- balloons ---------------------------------------------------------------------------------------------------

void let_balloons_rise() {
    const Box view = camera();
    for (int n = 0; n < 25; ++n)
        create<obj_baloon>(random_real(60, view.width() - 60), view.height() + random_real(60, 480),
                           race_depth::balloons - n);
}

void obj_baloon::create() {
    set_picture(load_sprite("saved_sprites/spr_pigbaloon/spr_pigbaloon.png"));
    frame = random_int(0, 2);
    frame_speed = 0;
    xscale = yscale = random_real(0.55, 0.75);
}

bool is_on_balloon(Point finger) {
    for (const auto& one : all<obj_baloon>())
        if (one.bounds().has(finger)) return true;
    return false;
}

/// Balloons speed up, but stay slow enough to catch. Some are left for as long as the pig is watching.
void obj_baloon::end_step() {
    ystart -= rises_;
    rises_ += 0.015;
    sway_ += 4;
    pin_to_screen(*this);
    x += 8 * std::sin(radians(sway_));
    angle = 5 * std::cos(radians(sway_));
    if (bounds().bottom < camera().top) destroy(*this);
}

void obj_baloon::press() {
    pig_race.play_again("baloon");
    dust().emit(fmt::format("scrap_{}", int(frame)), {x, y - 20}, 12);
    destroy(*this);
}
