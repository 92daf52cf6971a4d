// Muddy pigs: each one that the child puts into the bath jumps out clean.
#include "assets/loaders.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "engine/particles/particles.h"
#include "engine/world/hits.h"
#include "framework/answers.h"
#include "framework/controller.h"
#include "framework/props.h"
#include "minigames/location1/pig/pig.h"

namespace {
struct obj_bath : Object<obj_bath> {
    void create() override;
    void step() override;
    void draw() const override;

    /// Where a pig can swim without climbing the rim.
    Box water() const { return Box::around(place() + Point{0, 60}, 140, 110); }

  private:
    void bubble(int how_many);
    Particles bubbles_{"particles/pig.json"};
    int count_ = 0; // steps since the last bubble
};

Point on_the_meadow_or_in_the_bath(const obj_pig& pig) {
    const auto& bath = *first<obj_bath>();
    const auto banner = banner_rect();
    const double top = std::max((banner ? banner->bottom : 0) + pig.height(), 0.4 * room_height);
    const Box meadow{0.15 * room_width, top, bath.bounds().left - pig.width() / 2, 0.85 * room_height};
    const Box zone = pig.state == obj_pig::State::bathing ? bath.water() : meadow;
    return {double(random_int(zone.left, zone.right)), double(random_int(zone.top, zone.bottom))};
}

struct obj_controller_pig_game3 : Object<obj_controller_pig_game3, obj_parrent_game_controller> {
    static constexpr int pigs_count = 5;

    void create() override {
        Base::create();
        max_progress = pigs_count;
        const auto& bath = ::create<obj_bath>(room_width - 200, room_height - 260, -2);
        show_shrub(bath.depth + 1);
        for (int i = 0; i < pigs_count; ++i) {
            auto& pig = ::create<obj_pig>(room_width / 2, room_height / 2);
            pig.zone = on_the_meadow_or_in_the_bath;
            pig.move_to(pig.free_place());
            pig.in_mud = true;
        }
        say("g4_pigs_wash");
    }

    void fresh_start() override {
        for (auto& pig : all<obj_pig>()) {
            pig.in_mud = true;
            if (pig.state == obj_pig::State::bathing) pig.jump_out();
            if (pig.state == obj_pig::State::wandering) pig.wander();
        }
    }

    Hint idle_hint() override {
        for (auto& pig : all<obj_pig>()) {
            if (!pig.in_mud || !pig.can_drag || pig.mouse_down) continue;
            pig.rest(5 * second); // it waits long enough for a small hand to catch it
            return {.gesture = Hint::drag, .from = {pig, {0, -50}}, .to = first<obj_bath>(), .carries = true};
        }
        // All of them are in the water: splashing a pig gets it clean sooner.
        for (auto& pig : all<obj_pig>())
            if (pig.in_mud && pig.state == obj_pig::State::bathing) return {.from = {pig, {0, -40}}};
        return {};
    }
};
const MinigameRoom rm_pig_game3{"rm_pig_game3", "pig", 3, [] { create<obj_controller_pig_game3>(0, 0); }};

void obj_bath::create() {
    set_picture(load_sprite("games/pig/mini3/spr_pigs_mini3_bath.png"));
    has_manners(*this, {.touched = [this] {
        nudge(*this);
        bubble(12);
        global::sm->play_file("game/snd_pigs_mini3_swim", {.overlap = true});
    }});
}
void obj_bath::bubble(int how_many) {
    const Box box = bounds();
    bubbles_.burst({.type = "bubble", .area = {box.left + 50, box.top + 100, box.right - 50, box.bottom - 50}},
                   how_many);
}
void obj_bath::step() {
    for (auto& pig : all<obj_pig>()) {
        if (pig.hops() && one_in(4)) bubbles_.emit("bubble", pig.place() + Point{random_real(-50, 50), -30});
        if (!pig.mouse_down || !pig.was_led() || !touches(pig, *this)) continue;
        const Box pool = water();
        pig.bathe({std::clamp(pig.x, pool.left, pool.right), std::clamp(pig.y, pool.top, pool.bottom)});
    }
    if (count_++ == 10) {
        count_ = 0;
        bubble(1);
    }
    bubbles_.step();
}
void obj_bath::draw() const {
    draw_self();
    bubbles_.draw();
}
}
