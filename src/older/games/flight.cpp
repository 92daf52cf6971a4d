// The spider's endless way down. Bees fly up across its path, and turn round when they bump into it.
#include "assets/loaders.h"
#include "engine/world/hits.h"
#include "minigames/location4/spider/descent.h"
#include "older/games/older_game.h"

namespace {
// Sends bees in from beyond the right edge, 3 to 6 seconds apart, that cross to the left while
// rising. A bee that touches the spider strikes it, turns round and leaves at double pace; it is
// destroyed once it is 250 units outside the view. The controller runs the spider game underneath
// and keeps its clock from running down.
struct obj_spider_4_enemy_fly : Object<obj_spider_4_enemy_fly> {
    void create() override {
        set_picture(load_sprite("games/tesk_2/bee/mini3/spr_bee.json"));
        skeleton().play("flight_0");
        xscale = yscale = 0.85;
        hit_box = Box{-100, -100, 50, 15};
    }
    void step() override {
        x -= 7 * xscale * pace_;
        y -= 1.6 * pace_;
        if (!view_box().grown(250).has(place())) return destroy(*this);
        auto* spider = first<obj_spider_4>();
        // A pace above 1 marks a bee that has already struck, so one bee strikes at most once.
        if (pace_ > 1 || !spider || !touches(*this, *spider)) return;
        x += 50 * xscale;
        xscale = -xscale;
        pace_ = 2;
        spider->be_struck(xscale > 0 ? 1 : -1, 0);
    }

  private:
    double pace_ = 1; // it flees faster than it came
};

struct obj_controller_older_flight : Object<obj_controller_older_flight, obj_controller_spider_game4> {
    void create() override {
        Base::create();
        alarm[1] = 1;
    }
    void step() override {
        // Raised before Base::step() reads it, so the time left is at least ten seconds there.
        play_time = std::max(play_time, 10 * second);
        Base::step();
    }
    void on_alarm(int which) override {
        // Alarm 0 belongs to the base game and is passed on; the bees use alarm 1, which sets
        // itself again.
        if (which == 0) return Base::on_alarm(which);
        alarm[which] = random_int(3, 6) * second;
        ::create<obj_spider_4_enemy_fly>(view_box().right + 100, random_int(330, 600), -1600);
    }
};
const OlderRoom<obj_controller_older_flight> rm_older_flight{"rm_older_flight"};
}
