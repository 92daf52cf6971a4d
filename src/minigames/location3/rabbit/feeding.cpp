// Feeding the rabbits: each thinks of a food, and once it has had all three it hops into its pen.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "core/rooms.h"
#include "framework/controller.h"
#include "framework/props.h"
#include "framework/wishes.h"
#include "minigames/location3/rabbit/rabbit.h"

#include <fmt/format.h>

namespace {
constexpr int foods = 3;
constexpr Point pen{900, 240};
// Each rabbit has its own part of the meadow, clear of the progress bar, so that no thought covers another or a face.
constexpr Point pastures[] = {{245, 395}, {445, 345}, {645, 415}};
// Added to a pasture, these are the spots a rabbit wanders between. The first pasture, (245, 395),
// gives (227, 419), (245, 367) and (263, 407).
constexpr Point hops[] = {{-18, 24}, {0, -28}, {18, 12}};

struct obj_rabbit_mini1 : Object<obj_rabbit_mini1, obj_wishing_animal> {
    std::optional<PenPlace> in_pen;

    void create() override;
    void step() override;
    // The sideways offset turns with the rabbit: when facing() is 1 the mouth is 35 to the left of
    // its place, when it is -1 it is 35 to the right.
    Point mouth() const override { return place() + Point{-35 * facing(), -65}; }
    std::string eating_animation(int food) override;
    void fed() override;

  private:
    LastingSound hopping_{hopping_sound}, chewing_{"games/rabbit/mini1/sounds/snd_rabbit_chews"};
};

struct obj_rabbit_food_heap : Object<obj_rabbit_food_heap, obj_food_heap> {
    obj_wished_food& piece() override {
        auto& one = Base::piece();
        one.spd = 10;
        one.mouth_spd = 3;
        return one;
    }
};

struct obj_controller_rabbit_game1 : Object<obj_controller_rabbit_game1, obj_parrent_game_controller> {
    void create() override;
    void fresh_start() override;
    Hint idle_hint() override { return wish_hint(); }
};
const MinigameRoom rm_rabbit_game1{"rm_rabbit_game1", "rabbit", 1, [] { create<obj_controller_rabbit_game1>(0, 0); }};

void obj_controller_rabbit_game1::create() {
    Base::create();
    // Three pastures with three foods each make 9 steps of progress, one for each wish.
    max_progress = int(std::size(pastures)) * foods;
    win_delay = 3.5 * second; // time for the last rabbit to hop into the pen

    constexpr GameFolder folder{"games/rabbit/mini1/sprites/"};
    add_decors(folder,
               {{"bush_0", {0, 352}}, {"bush_1", {1170, 308}}, {"bush_bot_0", {84, 592}}, {"bush_bot_1", {909, 542}}});
    build_pen(pen, true);
    for (int n = 0; n < foods; ++n) {
        auto& heap = ::create<obj_rabbit_food_heap>(325 + 175 * n, 500, -500);
        heap.set_picture(folder.picture("rabbit_food_{}_0", n));
        heap.hit_box = heap.picture().box().grown(8);
        heap.holds(n, folder.picture("rabbit_food_{}", n));
    }
    fresh_start();
    say("rabbit_g1_feed1");
}

void obj_controller_rabbit_game1::fresh_start() {
    // The old rabbits go first, because rabbits_in_pen() counts the rabbits that exist and would
    // give the new ones places farther along. Pen and heaps stay as create() made them.
    destroy_all<obj_rabbit_mini1>();
    for (const Point pasture : pastures) {
        auto& rabbit = ::create<obj_rabbit_mini1>(pasture.x, pasture.y);
        for (const Point hop : hops) rabbit.walk_pos.push_back(pasture + hop);
        rabbit.wish_for_all(foods);
    }
}

void obj_rabbit_mini1::create() {
    set_picture(load_sprite(rabbit_skeleton));
    Base::create();
    move_speed = 1.4;
    walk_animation = "o1_jump";
    reach = 130;
    cloud_offset = {40, -176};
    cloud_scale = {0.52, 0.64};
}

void obj_rabbit_mini1::step() {
    Base::step();
    // Comes after Base::step() so that the pen's depth has the last word. It applies from the
    // moment the place is given, so the rabbit is already between the two halves of the pen while
    // it hops in.
    if (in_pen) depth = in_pen->depth;
    hopping_.play(walks());
    chewing_.play(is_eating());
}

// Besides naming the animation this dresses the rabbit in the skin for that food; fed() puts the
// default skin back.
std::string obj_rabbit_mini1::eating_animation(int food) {
    skeleton().set_skin(fmt::format("skin_{}", food));
    return "o1_eat";
}

void obj_rabbit_mini1::fed() {
    skeleton().set_skin("default");
    // Called after each food, so only the last one, which leaves the list empty, sends the rabbit
    // home.
    if (!wanted_food_list.empty()) return;
    need_move = false;
    walk_to({750, 400}, move_speed, [this] {
        // The rabbits are counted before in_pen is set, so this one does not count itself. The
        // first gets place 0 at (934, 288), the second (886, 288), the third (838, 288).
        in_pen = place_in_pen(pen, rabbits_in_pen<obj_rabbit_mini1>());
        jump_into_pen(*this, in_pen->at);
    });
}
}
